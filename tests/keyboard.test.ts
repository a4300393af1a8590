import type { Locator, Page } from '@playwright/test'
import { expect, openAt, openTask, test } from './app'

/** Moves the focus to an element, using only the Tab key. */
async function tabTo(page: Page, target: Locator) {
  await expect(target).toBeVisible()
  await expect(async () => {
    await page.keyboard.press('Tab')
    await expect(target).toBeFocused({ timeout: 1 })
  }).toPass({ intervals: [0] })
}
async function press(page: Page, role: 'button' | 'checkbox' | 'tab', name: string | RegExp) {
  await tabTo(page, page.getByRole(role, { name }))
  await page.keyboard.press(role === 'checkbox' ? 'Space' : 'Enter')
}
const title = (page: Page, name: string) => page.getByRole('heading', { level: 1, name })

test('can be used with a keyboard alone, from login to logout', async ({ page }) => {
  await page.goto('/')
  await expect(page.getByRole('dialog', { name: '用户协议和隐私协议' })).toBeFocused()
  await press(page, 'button', '同意')
  await tabTo(page, page.getByPlaceholder('请输入您的账号'))
  await page.keyboard.type('chenlixin')
  await press(page, 'checkbox', /我已阅读并同意/)
  await tabTo(page, page.getByPlaceholder('请输入登录密码'))
  await page.keyboard.type('navora2026')
  await page.keyboard.press('Enter')

  await expect(title(page, '澜港船舶管理')).toBeFocused()
  await press(page, 'button', /备件申请待审核.*空压机阀片/)
  await expect(title(page, '备件申请详情')).toBeFocused()
  await press(page, 'tab', '申请明细')
  await press(page, 'button', '审核通过')
  await expect(page.getByPlaceholder('请输入审核意见')).toBeFocused()
  await page.keyboard.type('同意采购')
  await press(page, 'button', '完成')
  await expect(page.getByRole('status')).not.toBeEmpty()
  await expect(title(page, '澜港船舶管理')).toBeFocused()

  await press(page, 'tab', '个人')
  await press(page, 'button', '退出登录')
  await expect(page.getByRole('dialog', { name: '退出登录' })).toBeFocused()
  await page.keyboard.press('Escape')
  await expect(page.getByRole('button', { name: '退出登录' })).toBeFocused()
  await page.keyboard.press('Enter')
  await press(page, 'button', '退出')
  await expect(page.getByRole('button', { name: '登 录' })).toBeVisible()
})

test('fills in a form by keyboard, and describes the error of a field', async ({ page, signIn }) => {
  await signIn('chenlixin')
  await openAt(page, '#/spares/SparesApplyAdd')
  await press(page, 'button', /船舶名称/)
  const picker = page.getByRole('dialog', { name: '船舶名称' })
  await expect(picker).toBeFocused()
  await tabTo(page, picker.getByRole('button', { name: '澜沧 7' }))
  await page.keyboard.press('ArrowDown')
  await press(page, 'button', '确认')
  await expect(page.getByRole('button', { name: /船舶名称 北辰 23/ })).toBeFocused()

  await press(page, 'button', '提交')
  await press(page, 'button', '确认')
  await expect(page.getByRole('button', { name: /部门.*不能为空/ })).toBeVisible()
  const chooser = page.waitForEvent('filechooser')
  await press(page, 'button', '上传附件')
  await chooser
})

test('names the search button of a list and the fields of its filter for screen readers', async ({
  page,
  signIn,
}) => {
  await signIn('chenlixin')
  await openAt(page, '#/spares/Apply')
  await expect(page.getByRole('button', { name: '搜索' })).toHaveCount(1)
  await page.getByRole('button', { name: '筛选' }).tap()
  await page.getByRole('group', { name: '部门' }).getByRole('button', { name: '请选择' }).tap()
  await expect(page.getByRole('dialog', { name: '部门' })).toBeFocused()
})

test('shows no focus outline to users who only tap and type', async ({ page, signIn }) => {
  await signIn('chenlixin')
  await openTask(page, '空压机阀片')
  const approve = page.getByRole('button', { name: '审核通过' })
  await approve.tap()
  await page.getByRole('textbox').press('x')
  await page.goBack()
  await expect(approve).toBeFocused()
  await expect(approve).toHaveCSS('outline-style', 'none')
})

test("leaves the phone's keyboard closed when the back key opens a question", async ({ page, signIn }) => {
  await signIn('linguodong')
  await openAt(page, '#/maintain/report')
  await page.locator('.van-nav-bar__right').getByRole('button').tap()
  const field = page.getByLabel('执行内容')
  await field.tap()
  await field.fill('更换油封')
  await page.goBack()
  const question = page.getByRole('dialog')
  await expect(question).toBeFocused()
  await question.getByRole('button', { name: '继续填写' }).tap()
  await expect(question).toBeHidden()
  await expect(field).toHaveValue('更换油封')
  await expect(field).not.toBeFocused()
})
