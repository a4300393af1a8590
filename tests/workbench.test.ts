import { expect, holdRequests, openAt, record, test } from './app'

test('opens the most used functions from Home, and the granted ones from the menu', async ({
  page,
  signIn,
}) => {
  await signIn('wanglei')
  const quick = page.locator('.nv-home nav a')
  await expect(quick).toHaveText(['维修保养', '备件管理', '修船管理', '船员管理'])
  const menu = page.locator('.van-grid-item')
  await page.getByText('功能', { exact: true }).click()
  await expect(menu).toHaveCount(3)
  const granted = await menu.allInnerTexts()

  for (const index of [1, 2, 2]) {
    await menu.nth(index).click()
    await expect(menu).toHaveCount(0)
    await page.goBack()
  }
  await page.getByText('首页', { exact: true }).click()
  await expect(quick).toHaveText([granted[2], granted[1]])
  // The phone may end the app at any time, so the counts are stored at once.
  expect(await page.evaluate(() => JSON.parse(localStorage.store))).toHaveLength(2)
  await page.reload()
  await expect(quick).toHaveText([granted[2], granted[1]])
})

test('loads each page of tasks once, and hides tasks of functions that the client lacks', async ({
  page,
  signIn,
}) => {
  await signIn('chenlixin')
  const sent = record(page)
  await page.getByText('更多').click()
  const tasks = page.locator('.nv-task')
  await expect(tasks.first()).toBeVisible()
  const end = page.getByText('没有更多了')
  while (!(await end.isVisible())) {
    await page.evaluate(() => document.querySelector('.holder')?.scrollTo(0, 1e6))
    await page.waitForTimeout(50)
  }
  await expect(page.getByText('服务商待评价')).toHaveCount(0)
  const requests = sent.filter(({ name, fields }) => name === 'noticeTasks' && fields.staffId)
  const pages = requests.map(({ fields }) => Number(fields.currentPage))
  expect(pages).toEqual(pages.map((_page, index) => index + 1))
  const total = await page.evaluate(async () => {
    const answer = await fetch('/pb/noticeTask/query/noticeTasks?currentPage=1&pageSize=10')
    return (await answer.json()).data.total
  })
  expect(pages.length).toBeLessThanOrEqual(Math.ceil(total / 10) + 1)

  // The user continues at once after going back: refreshing invisible rows must not delay the document.
  await tasks.nth(50).click()
  await expect(tasks).toHaveCount(0)
  const answer = await holdRequests(page, '**/noticeTasks?*')
  const [refresh] = await Promise.all([page.waitForRequest('**/noticeTasks?*'), page.goBack()])
  await tasks.nth(50).click()
  await expect(tasks).toHaveCount(0)
  sent.length = 0
  answer()
  await (await refresh.response())?.finished()
  await page.waitForTimeout(500)
  expect(sent.filter(({ name }) => name === 'noticeTasks')).toEqual([])
})

test('keeps the scroll position of the task list, and removes handled tasks', async ({ page, signIn }) => {
  await signIn('chenlixin')
  await page.getByText('更多').click()
  const tasks = page.locator('.nv-task')
  const title = '排船计划待审核'
  const task = tasks.filter({ hasText: title }).first()
  await expect(async () => {
    await tasks.last().scrollIntoViewIfNeeded()
    await expect(task).toBeVisible({ timeout: 200 })
  }).toPass()
  // In the middle, so that the tap itself doesn't scroll.
  await task.evaluate((one) => one.scrollIntoView({ block: 'center' }))
  const scrollPosition = () => page.evaluate(() => document.querySelector('.holder')?.scrollTop)
  const [before, waiting] = [await scrollPosition(), await tasks.filter({ hasText: title }).count()]
  expect(before).toBeGreaterThan(0)
  const badge = page.locator('.van-tabbar .van-badge')
  const count = Number(await badge.innerText())

  await task.click()
  await page.getByRole('button', { name: '审核通过' }).click()
  await page.getByText('完成', { exact: true }).click()
  await expect(badge).toHaveText(String(count - 1))
  await expect(tasks.filter({ hasText: title })).toHaveCount(waiting - 1)
  expect(await scrollPosition()).toBe(before)
})

test('shows Home without a connection and with malformed answers', async ({ page, signIn }) => {
  await signIn('chenlixin')
  const home = page.locator('.nv-home')
  const tasks = page.locator('.nv-task')
  await expect(tasks).not.toHaveCount(0)

  await page.route('**/pb/**', (route) => route.abort())
  await page.reload()
  await page.getByRole('button', { name: '确认' }).click()
  await expect(home).toContainText('陈立新，')
  await expect(page.getByText('暂无任务')).toBeHidden()
  await page.unroute('**/pb/**')
  await page.getByText('重试').click()
  await expect(tasks).not.toHaveCount(0)
  await expect(home.locator('.van-badge')).toBeVisible()

  const answer = (data: unknown) => ({ json: { code: '200', data } })
  const task = { businessType: 'CREW', messageTitle: '船员面试待审核', showTime: 20260318 }
  await page.route('**/noticeTasks?*', (route) => route.fulfill(answer({ records: [null, task], total: 1 })))
  await page.route('**/businessTypeAmount', (route) =>
    route.fulfill(answer([null, { businessType: 'CREW', amount: '3.7' }])),
  )
  for (const tab of ['任务', '首页']) {
    await page.locator('.van-tabbar-item', { hasText: tab }).click()
    await expect(tasks).toHaveText(['船员管理船员面试待审核'])
    await expect(page.locator('.van-tabbar .van-badge')).toHaveText('3')
  }
})

test('loads further tasks by itself if the first ones belong to other functions', async ({
  page,
  signIn,
}) => {
  await signIn('chenlixin')
  let isSettled = false
  await page.route('**/noticeTasks?*', (route) => {
    const number = Number(new URL(route.request().url()).searchParams.get('currentPage'))
    const task = {
      // Tasks of other functions are counted, but not shown.
      businessType: isSettled && number === 1 ? 'ISM' : 'CREW',
      businessCode: 'PURCHASE-SP-PURCHAS',
      businessId: 'any',
      messageTitle: `第${number}页`,
      messageContent: '船员面试待审核。'.repeat(60),
    }
    return route.fulfill({ json: { code: '200', data: { records: Array(10).fill(task), total: 20 } } })
  })
  await openAt(page, '#/Task')
  const tasks = page.locator('.van-list .nv-task')
  await expect(tasks).toHaveCount(10)
  await tasks.first().click()
  await expect(tasks).toHaveCount(0)
  isSettled = true
  await page.goBack()
  await expect(tasks.first()).toContainText('第2页')
})

test('shows an empty list of ships to users without ships', async ({ page, signIn }) => {
  await signIn('wanglei')
  await page.evaluate(() => localStorage.setItem('user', '{"staffName":"王磊","vessels":null}'))
  await page.goto('/#/user')
  await page.getByText('关联船舶').click()
  await expect(page.locator('.van-nav-bar__title')).toHaveText('关联船舶')
  await page.locator('.van-nav-bar__left').click()
  await expect(page.getByText('退出登录')).toBeVisible()
})

test('opens the document of a message at once, and marks the message as read', async ({ page, signIn }) => {
  await signIn('chenlixin')
  const count = page.locator('.nv-home .van-badge')
  const before = Number(await count.innerText())
  await page.getByRole('button', { name: '消息' }).click()
  const unread = page.locator('.nv-task:not(.is-read)')
  await expect(unread).toHaveCount(before)

  // Marking it may take long or fail: the document opens all the same, without an error message.
  await page.route('**/noticeNew?*', (route) => route.abort(), { times: 1 })
  const sent = record(page)
  await unread.first().click()
  await expect(page.locator('.nv-task')).toHaveCount(0)
  expect(sent.map((one) => one.name)).toContain('noticeNew')
  await page.goBack()
  await expect(unread).toHaveCount(before)
  await unread.first().click()
  await expect(page.locator('.nv-task')).toHaveCount(0)
  await page.goBack()
  await expect(unread).toHaveCount(before - 1)
  // Going back loads new messages.
  const returns = sent.filter(({ name, fields }) => name === 'noticeNews' && fields.currentPage === '1')
  expect(new Set(returns.map(({ fields }) => fields.showTime)).size).toBe(2)
})

test('receives a notice after its proof of study has been uploaded', async ({ page, signIn }) => {
  await signIn('chenlixin')
  await page.getByText('功能', { exact: true }).click()
  await page.getByText('通知通函').click()
  const notice = page.locator('.nv-card', { hasText: '进入封闭处所作业安全要求' })
  await notice.click()
  const receive = page.getByRole('button', { name: '接收', exact: true })
  await receive.click()
  await expect(page.getByText('未上传学习资料')).toBeVisible()
  await page.getByRole('button', { name: '确认' }).click()

  await page.getByRole('tab', { name: '学习反馈' }).click()
  const proof = { name: '签到表.txt', mimeType: 'text/plain', buffer: Buffer.from('全体船员') }
  await page.locator('input[type=file]').setInputFiles(proof)
  // Selected files survive a change of tabs and a failed save.
  await page.getByRole('tab', { name: '基本信息' }).click()
  await page.getByRole('tab', { name: '学习反馈' }).click()
  await expect(page.getByText('签到表.txt')).toBeVisible()
  const save = page.locator('.van-nav-bar__right')
  await page.route('**/uploadFiles', (route) => route.fulfill({ json: { code: 'FILE_001' } }), { times: 1 })
  await save.click()
  await expect(page.getByText('保存失败')).toBeVisible()
  await page.getByRole('button', { name: '确认' }).click()
  await save.click()
  await expect(page.getByText('保存失败')).toBeHidden()
  await page.getByRole('button', { name: '确认' }).click()

  await page.getByRole('tab', { name: '基本信息' }).click()
  await receive.click()
  await page.getByRole('button', { name: '确认' }).click()
  await expect(notice).toContainText('已接收')
})

test('shows an article without scripts, no wider than the phone, and opens its links outside the app', async ({
  page,
  signIn,
}) => {
  await signIn('wanglei')
  await page.getByText('功能', { exact: true }).click()
  await page.getByText('安全教育').click()
  await page.getByText('事故教训').click()
  await page.getByText('雾航中货船与渔船碰撞').first().click()
  const text = page.getByText('事发时海面有雾')
  await text.click()
  await page.getByText('点此查看').click()
  const picture = page.getByAltText('现场照片')
  await expect(picture).toBeVisible()
  expect((await picture.boundingBox())?.width).toBeLessThanOrEqual(390)
  expect(await page.evaluate(() => document.documentElement.scrollWidth)).toBe(390)
  await expect(page.locator('iframe')).toHaveCount(0)
  expect(await page.evaluate(() => document.body.dataset.hacked)).toBeUndefined()

  const url = page.url()
  await page.context().route('http://example.com/**', (route) => route.fulfill({ body: 'report' }))
  const outside = page.waitForEvent('popup')
  await page.getByText('事故调查报告').click()
  expect((await outside).url()).toContain('example.com/report')
  expect(page.url()).toBe(url)
})

test("requires a login after a logout, and keeps the user's stored rights", async ({ page, signIn }) => {
  await signIn('wanglei')
  await page.getByText('个人', { exact: true }).click()
  const logout = page.getByText('退出登录')
  await logout.click()
  await page.getByText('取消').click()
  await expect(page.getByText('取消')).toBeHidden()
  await logout.click()
  await page.getByText('退出', { exact: true }).click()
  await expect(page.getByRole('button', { name: '登 录' })).toBeVisible()
  await page.goto('/#/user')
  await expect(page).toHaveURL(/login/)
  const left = await page.evaluate(() => Object.keys(localStorage))
  expect(left).toEqual(expect.arrayContaining(['user', 'rules', 'systemFileUrl']))
  expect(left).not.toContain('userInfo')
})

test.describe('in English', () => {
  test.use({ locale: 'en-US' })

  test('shows English names and labels, and no missing text', async ({ page, signIn }) => {
    await signIn('chenlixin')
    const home = page.locator('.nv-home')
    await expect(home).toContainText('Chen Lixin')
    await expect(home.locator('nav a')).toHaveText(['Maintenance', 'Spare parts', 'Ship repair', 'Crew'])
    const titles = {
      task: 'Tasks',
      message: 'Messages',
      fun: 'Functions',
      'notice/list': 'Circulars',
      'newsNotice/list': 'Safety education',
      'newsNotice/newsDetail?type=notice': 'Notices',
      bigDataHome: 'BI statistics',
      retrievePassword: 'Retrieve password',
    }
    for (const [path, title] of Object.entries(titles)) {
      await page.goto(`/#/${path}`)
      await expect(page.locator('.nv-titlebar, .van-nav-bar__title')).toHaveText(title)
      await expect(page.locator('.progress')).toHaveCount(0)
      expect(await page.locator('body').innerText()).not.toMatch(/\b[a-z]\w*\.[a-z]\w*/)
    }
    await page.goto('/#/user')
    await expect(page.getByText('Technical Manager')).toBeVisible()
    await expect(page.getByText('Langang Ship Management')).toBeVisible()
  })
})

test('updates the date and the greeting of Home in the morning', async ({ page, signIn }) => {
  await page.clock.setFixedTime('2026-03-07T22:00:00+08:00')
  await signIn('chenlixin')
  const header = page.locator('.nv-home')
  await expect(header).toContainText('03月07日')
  await page.clock.setFixedTime('2026-03-08T07:00:00+08:00')
  await page.evaluate(() => document.dispatchEvent(new Event('visibilitychange')))
  await expect(header).toContainText('03月08日')
  await expect(header).toContainText('早')
})
