import { button, expect, openTask, test } from './app'

test('passes a maintenance report between users of both languages, back with a reason, and to its approval', async ({
  page,
  signIn,
}) => {
  const signInWith = async (language: 'zh' | 'en', account: string) => {
    await page.context().addCookies([{ name: 'language', value: language, url: page.url() }])
    await signIn(account)
  }
  const pick = async (field: string, choice: string) => {
    await page.getByLabel(field, { exact: true }).click()
    await page.locator('.van-picker-column__item').filter({ hasText: choice }).first().click()
    await page.locator('.van-picker__confirm:visible').click()
    await expect(page.locator('.van-picker')).toHaveCount(0)
  }
  const selectDevice = async (...path: string[]) => {
    await page.getByLabel('设备名称').click()
    for (const level of path) await page.locator('.nv-tree').getByText(level, { exact: true }).last().click()
    await button(page, '确定').click()
    await expect(page.getByLabel('设备名称')).toHaveValue(path.at(-1) ?? '')
  }

  // The engineer reports unplanned work, and corrects the device.
  await signIn('linguodong')
  await page.goto('/#/maintain/maintenanceAddReport')
  await pick('部门', '轮机部')
  await pick('设备主管', '轮机长')
  await selectDevice('发电设备', '应急发电机')
  await page.getByLabel('执行内容').fill('更换油封')
  await button(page, '保存').click()
  await expect(page.getByText('保存成功')).toBeVisible()
  await selectDevice('全部', '甲板机械', '锚机')
  await button(page, '提交').click()
  await expect(page.getByText('提交成功')).toBeVisible()

  // The captain uses the English client, and returns the report.
  await signInWith('en', 'zhouhaitao')
  await openTask(page, 'Lancang 7: Windlass')
  await expect(page).toHaveURL(/maintenanceReportList/)
  const url = page.url()
  await button(page, 'Return').click()
  await page.locator('textarea').fill('Which seal?')
  await page.getByText('Done', { exact: true }).click()
  await page.locator('.van-dialog__confirm').click()
  await expect(page).toHaveURL(/Task/)

  // The engineer sees the reason, and corrects the report.
  await signInWith('zh', 'linguodong')
  await openTask(page, '澜沧 7：锚机：Which seal?', 'message')
  await page.getByLabel('执行内容').fill('更换液压马达油封')
  await button(page, '提交').click()
  await expect(page).toHaveURL(/message/)
  await page.goto(url)
  await expect(page.getByText('已提交，待确认')).toBeVisible()
  await expect(button(page, '确认')).toHaveCount(0)

  // The form is still open on the captain's second phone.
  await signInWith('en', 'zhouhaitao')
  const second = await page.context().newPage()
  await second.goto(url)
  await expect(button(second, 'Confirm')).toBeVisible()
  await page.goto(url)
  await button(page, 'Confirm').click()
  await expect(page).toHaveURL(/home/)
  await button(second, 'Confirm').click()
  await expect(second.locator('.van-dialog')).toBeVisible()
  await second.close()
  await openTask(page, 'Lancang 7: Windlass')
  await button(page, 'Submit ashore').click()
  await expect(page).toHaveURL(/Task/)

  // The office sees Chinese texts, whatever the captain's phone has sent.
  await signInWith('zh', 'chenlixin')
  await openTask(page, '澜沧 7：锚机')
  await expect(page.getByText('更换液压马达油封')).toBeVisible()
  await expect(page.locator('.nv-facts').first()).toContainText('轮机部')
  await button(page, '批复通过').click()
  await expect(page).toHaveURL(/Task/)
  await page.goto(url)
  await expect(page.getByText('已完成')).toBeVisible()
})
