import type { Page } from '@playwright/test'
import { button, confirm, expect, record, test } from './app'

const cards = (page: Page) => page.locator('.nv-card')

test('sends a document change from the office to the ship, archives it, and sends a reminder for an overdue report', async ({
  page,
  signIn,
}) => {
  const sent: string[] = []
  page.on('request', (request) => {
    const [, name] = request.url().match(/txFileOperationInfo\/(?:api\/(\w+)|query\/prompt)/) ?? []
    if (name) sent.push(`${name} ${request.postData()}`)
  })
  await signIn('chenlixin')
  await page.goto('/#/system/home')
  const documents = page.locator('.van-cell', { hasText: '体系文件' })
  await expect(documents).toContainText('2')
  await documents.click()
  await page.getByText('文件修改程序').click()
  await expect(page.getByText('待处理 (2)')).toBeVisible()

  const change = cards(page).filter({ hasText: '封闭处所进入许可证' })
  await change.getByRole('button', { name: '发送' }).click()
  await page.locator('.van-dialog').getByText('取消').click()
  expect(sent).toEqual([])
  await change.getByRole('button', { name: '发送' }).click()
  await confirm(page)
  await expect(page.getByText('发送成功')).toBeVisible()
  await expect(page.getByText('待处理 (1)')).toBeVisible()
  await expect(change).toHaveCount(0)

  const openList = async (account: string, path: string) => {
    await signIn(account)
    await page.goto(`/#/systemFunction/${path}`)
  }
  await openList('zhouhaitao', 'circulation')
  // If the server rejects it, it stays in the list with a message.
  await page.route('**/receive', (route) => route.fulfill({ json: { code: 'ISM_001' } }), { times: 1 })
  for (const outcome of ['接收失败', '接收成功']) {
    await change.getByRole('button', { name: '接收' }).click()
    await confirm(page)
    await expect(page.getByText(outcome)).toBeVisible()
    if (outcome === '接收失败') await confirm(page)
  }
  await expect(change).toHaveCount(0)

  await openList('chenlixin', 'circulation')
  const returned = change.filter({ hasText: '澜沧 7' })
  await returned.getByRole('button', { name: '存档' }).click()
  await confirm(page)
  await expect(page.getByText('存档成功')).toBeVisible()
  await expect(returned).toHaveCount(0)
  expect(sent).toEqual([
    'sendShip id=template-1&opid=change-1',
    'receive id=change-1-lancang7',
    'receive id=change-1-lancang7',
    'archive id=change-1-lancang7',
  ])

  await page.goto('/#/systemFunction/warn')
  const reminded = page.waitForRequest(/promptFillOperation\?id=late-0$/)
  await button(page, '催办').first().click()
  await confirm(page)
  await reminded
  await expect(page.getByText('催办成功')).toBeVisible()

  // The office sees which ships haven't received it yet.
  await page.goto('/#/systemFile/fileChangeList')
  await page.getByText('待处理 (1)').click()
  await page.getByText(/^待跟踪 \(/).click()
  await change.first().getByRole('button', { name: '查看接收情况' }).click()
  await expect(page.locator('.van-nav-bar', { hasText: '接收情况' })).toBeVisible()
  await expect(cards(page).filter({ hasText: '已接收' })).toHaveCount(1)
  await page.goBack()
  await expect(page.getByText(/^待跟踪 \(/).first()).toBeVisible()
})

test('lets an approver approve a change, and says if a user lacks the right to see changes', async ({
  page,
  signIn,
}) => {
  await signIn('chenlixin')
  await page.goto('/#/systemFile/home')
  await page.getByText('文件修改程序').click()
  await button(page, '审核通过').click()
  await page.getByText('完成', { exact: true }).click()
  await expect(page.locator('.van-nav-bar', { hasText: '体系文件' })).toBeVisible()
  await page.getByText('文件修改程序').click()
  await expect(button(page, '发送')).toHaveCount(2)

  // Without a task, the approval isn't offered.
  await page.route(/WaitDealWithByPage|selectFileOperationChangeInfoByPage/, async (route) => {
    const answer = await (await route.fetch()).json()
    for (const one of answer.data.records) Object.assign(one, { statusFlag: '1010', taskId: '' })
    await route.fulfill({ json: answer })
  })
  for (const list of ['systemFile/fileChangeList', 'systemFunction/circulation']) {
    await page.goto(`/#/${list}`)
    await page.reload()
    await expect(cards(page).first()).toBeVisible()
    await expect(button(page, '审核通过')).toHaveCount(0)
  }
  await page.unrouteAll()

  const grantOnly = (...names: string[]) =>
    page.evaluate((rights) => {
      const children = rights.map((name) => ({ name }))
      localStorage.setItem('rules', JSON.stringify([{ name: 'ismManager', children }]))
    }, names)
  await grantOnly('IsmFileLook')
  await page.goto('/#/system/home')
  await expect(page.getByText('体系运行')).toBeVisible()
  await expect(page.locator('.van-cell')).toHaveText(['体系文件', '体系运行'])
  await page.locator('.van-cell', { hasText: '体系文件' }).click()
  await page.getByText('文件修改程序').click()
  await expect(page.getByText('无权限使用此功能')).toBeVisible()
  await grantOnly('IsmFileChangeLook')
  await page.goto('/#/systemFile/fileChangeList')
  await expect(cards(page).first()).toBeVisible()
  await expect(button(page, '发送')).toHaveCount(0)
})

test('goes up one folder with the back key, loads further pages only in online mode, and filters the archive', async ({
  page,
  signIn,
}) => {
  await signIn('chenlixin')
  await page.evaluate(() => localStorage.setItem('isOnline', 'false'))
  await page.goto('/#/systemFile/file/list')
  const title = page.locator('.van-nav-bar__title')
  await page.getByText('程序文件').click()
  await page.getByText('航行安全').click()
  await expect(cards(page)).toHaveCount(10)
  await cards(page).last().scrollIntoViewIfNeeded()
  await expect(page.getByText('没有更多了')).toBeHidden()
  await page.goBack()
  await expect(title).toHaveText('程序文件')
  await page.goBack()
  await expect(title).toHaveText('体系文件')
  await expect(page.getByText('安全管理手册')).toBeVisible()

  await page.evaluate(() => localStorage.setItem('isOnline', 'true'))
  await page.getByText('程序文件').click()
  await page.getByText('航行安全').click()
  for (const rows of [10, 20, 23]) {
    await expect(cards(page)).toHaveCount(rows)
    await cards(page).last().scrollIntoViewIfNeeded()
  }
  await expect(page.getByText('没有更多了')).toBeVisible()

  // In the archive, folders are filtered by another date than the reports in them.
  await page.goto('/#/systemFunction/reportArchiving')
  const sent = record(page)
  const parent = () => sent.filter((one) => one.name === 'getArchiveInfoByPage').at(-1)?.fields.parentDirId
  const expectFilter = async (heading: string) => {
    await page.getByText('筛选', { exact: true }).click()
    await expect(page.locator('.nv-filter h3')).toHaveText(heading)
    await page.goBack()
    await expect(page.locator('.nv-filter')).toBeHidden()
  }
  await page.getByText('澜沧 7').click()
  await page.getByText('应急演练').click()
  await expectFilter('修改日期')
  await page
    .getByText(/^\d{4} 年$/)
    .first()
    .click()
  await expect(cards(page).first()).toBeVisible()
  await expectFilter('存档日期')
  await page.goBack()
  await expect(title).toHaveText('应急演练')
  await expect.poll(parent).toBe('lancang7-emergency')
  await expectFilter('修改日期')
  await page.goBack()
  await expect(title).toHaveText('澜沧 7')
  await page.goBack()
  await expect(title).toHaveText('报表存档')
})

test('downloads the file of a document on a tap, and says if it is missing', async ({ page, signIn }) => {
  await signIn('chenlixin')
  await page.goto('/#/systemFunction/circulation')
  const document = cards(page).first().getByRole('heading')
  const saved = page.waitForEvent('download')
  await document.click()
  expect((await saved).suggestedFilename()).toMatch(/^[^/]+\.pdf$/)

  await page.route('**/getFileList*', (route) => route.fulfill({ json: { code: '200', data: [] } }))
  await document.click()
  await expect(page.getByText('获取文件信息失败')).toBeVisible()
})
