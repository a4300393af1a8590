import type { Page, Route } from '@playwright/test'
import { button, expect, fillInDelivery, loseAnswer, openAt, openTask, record, test } from './app'

const dialog = (page: Page) => page.locator('.van-dialog:visible')
const tapInDialog = (page: Page, word: string) => dialog(page).getByText(word, { exact: true }).click()

/** The id of the report that each case sends. */
const id = 'maintain-checkreport-edit'
interface Report {
  statusFlag: string
  fillerDutyName: string
  templateId: string
  detailInfoList: { detailList: { checkContent: string }[] }[]
}
const ask = (page: Page, path: string, body?: object): Promise<Report> =>
  page.evaluate(
    async ([path, body]) => {
      const headers = { 'Content-Type': 'application/json' }
      const sent = await fetch(`/pb/maintainCheckedReport/${path}`, {
        headers,
        ...(body && { method: 'POST', body: JSON.stringify(body) }),
      })
      return (await sent.json()).data
    },
    [path, body] as const,
  )
const stored = (page: Page) => ask(page, `query/getInfoById?id=${id}`)
const contents = ({ detailInfoList }: Report) =>
  detailInfoList.flatMap(({ detailList }) => detailList.map(({ checkContent }) => checkContent))

/** What happens to the first request of each case. */
const outcomes = {
  'the server rejects it': (route: Route) => route.fulfill({ json: { code: 'X' } }),
  'it never arrives': (route: Route) => route.abort(),
  'its answer is lost': loseAnswer,
}

/** What has happened to the report before the case begins. */
const preparations: Record<string, (page: Page, content: string) => Promise<unknown>> = {
  'opening it': async () => {},
  async 'adding and saving a check'(page, content) {
    await button(page, '新增项目').last().click()
    await page.getByLabel('检查项目及要求').last().fill(content)
    // The message of the previous case may still be visible.
    await expect(page.locator('.van-toast:visible')).toHaveCount(0)
    await button(page, '保存').click()
    await expect(page.locator('.van-toast:visible', { hasText: '保存成功' })).toBeVisible()
  },
  async "a colleague's save"(page, content) {
    const report = await stored(page)
    report.detailInfoList[1].detailList.push({ checkContent: content })
    await ask(page, 'api/saveOrSubmitReport', { ...report, appendixIds: 'appendix-1', wetherSubmit: null })
  },
}

for (const [outcome, handle] of Object.entries(outcomes))
  test(`saves and submits a report exactly once if at first ${outcome}`, async ({ page, signIn }) => {
    await signIn('linguodong')
    const isRejected = outcome === 'the server rejects it'
    const hasArrived = outcome === 'its answer is lost'
    for (const [preparation, prepare] of Object.entries(preparations))
      for (const kind of ['save', 'new', 'step'])
        await test.step(`${kind} after ${preparation}`, async () => {
          const input = `${kind}, ${preparation}`
          await openAt(page, `#/maintain/checkEdit?id=${id}`)
          await prepare(page, `before ${input}`)
          const name = page.getByLabel('填写人')
          await name.fill(input)
          if (kind === 'new') {
            await button(page, '新增项目').first().click()
            await page.getByLabel('检查项目及要求').first().fill(input)
          }
          const send = () => button(page, kind === 'step' ? '提交' : '保存').click()
          await page.route('**/saveOrSubmitReport', handle, { times: 1 })
          await send()

          const isTaken = kind === 'step' && hasArrived
          const message = isTaken ? '刚才的提交已送达' : isRejected ? /失败/ : '服务器失去连接'
          await expect(dialog(page)).toContainText(message)
          await tapInDialog(page, '确认')
          expect((await stored(page)).statusFlag === '10').toBe(isTaken)
          if (!isTaken) {
            await expect(name).toHaveValue(input)
            await send()
            if (kind === 'new' && !isRejected) {
              await expect(dialog(page)).toContainText('可能已经送达')
              await tapInDialog(page, hasArrived ? '取消' : '确认')
            }
            if (kind !== 'new' || !hasArrived) await expect(page.getByText(/成功/).last()).toBeVisible()
          }

          await expect
            .poll(() => stored(page))
            .toMatchObject({ fillerDutyName: input, statusFlag: kind === 'step' ? '10' : '05' })
          const added = contents(await stored(page))
          expect(added.filter((content) => content === input)).toHaveLength(kind === 'new' ? 1 : 0)
          expect(new Set(added).size).toBe(added.length)
          await openAt(page, '#/home')
          await expect(page.locator('.nv-home')).toBeVisible()
          await ask(page, 'api/returnReport', { id })
        })
  })

test('says that a colleague has already submitted a report when it is saved, and keeps the input', async ({
  page,
  signIn,
}) => {
  await signIn('linguodong')
  await openAt(page, `#/maintain/checkEdit?id=${id}`)
  const name = page.getByLabel('填写人')
  await name.fill('轮机长')
  await ask(page, 'api/saveOrSubmitReport', { ...(await stored(page)), wetherSubmit: true })
  await button(page, '保存').click()
  await expect(dialog(page)).toContainText('该单据已处理')
  await tapInDialog(page, '确认')
  await expect(name).toHaveValue('轮机长')
})

const confirmPicker = (page: Page) => page.locator('.van-picker__confirm:visible').click()
const expectLostConnection = (page: Page) => expect(dialog(page)).toContainText('服务器失去连接')

test('recognises that a renewal and a partial receipt have arrived although the answer was lost', async ({
  page,
  signIn,
}) => {
  const sendWithLostAnswer = async (name: string, list: RegExp) => {
    await page.route(`**/${name}`, loseAnswer, { times: 1 })
    await button(page, name === 'changeCrt' ? '保存' : '入库').click()
    await expect(dialog(page)).toContainText('该单据已处理')
    await tapInDialog(page, '确认')
    await expect(page).toHaveURL(list)
  }
  await signIn('chenlixin')
  await openTask(page, '船舶证书即将到期')
  for (const day of ['签发日期', '到期日期']) {
    await page.getByLabel(day, { exact: true }).click()
    await confirmPicker(page)
  }
  await sendWithLostAnswer('changeCrt', /Task/)
  await expect(page.locator('.nv-task', { hasText: '船舶证书即将到期' })).toHaveCount(0)

  await signIn('linguodong')
  await page.goto('/#/Task')
  await page.locator('.nv-task', { hasText: '备件待入库' }).first().click()
  await fillInDelivery(page, '0', '未到')
  // A confirmation alone changes no place, neither to that of another part nor to one that was cancelled.
  const tree = page.locator('.nv-tree:visible')
  const [first, last] = [page.getByLabel('库位').first(), page.getByLabel('库位').last()]
  for (const [location, ...taps] of [
    [last, '1 层', '确定'],
    [first, '3 层', '取消'],
    [first, '确定'],
  ] as const) {
    await location.click()
    for (const text of taps) await tree.getByText(text, { exact: true }).last().click()
  }
  await expect(last).toHaveValue('机舱备件库>B 区>1 层')
  await expect(first).toHaveValue('机舱备件库>B 区>2 层')
  await page.locator('.van-collapse-item').first().getByLabel('供船数量').fill('0.004')
  // A colleague's receipt isn't mistaken for the user's own.
  const showColleaguesReceipt = async (route: Route) => {
    const read = await route.fetch()
    const body = await read.json()
    body.data.details[0].details[0].notInStoreQuantity -= 3
    await route.fulfill({ response: read, json: body })
  }
  await page.route(
    '**/inStore',
    async (route) => {
      await page.route('**/selectDetail*', showColleaguesReceipt, { times: 1 })
      await outcomes['it never arrives'](route)
    },
    { times: 1 },
  )
  await button(page, '入库').click()
  await expectLostConnection(page)
  await tapInDialog(page, '确认')
  await sendWithLostAnswer('inStore', /Task/)

  await page.locator('.nv-task', { hasText: '备件待入库' }).first().click()
  await expect(page.getByLabel('供船数量').first()).toHaveValue('11.996')
})

test('ignores a second tap while a sheet closes: nothing is added twice, nor tapped in the form below', async ({
  page,
  signIn,
}) => {
  await signIn('zhouhaitao')
  const sent = record(page)
  await openAt(page, '#/spares/SparesApplyEdit?id=sparepart-appl-confirm')
  const sheet = page.locator('.nv-sheet:visible')
  for (const wait of [0, 100, 250, 400, 550]) {
    await page.getByRole('button', { name: '添加设备' }).click()
    await sheet.getByRole('checkbox').first().click()
    const confirm = sheet.getByRole('button', { name: '确定' })
    const { x, y, width, height } = (await confirm.boundingBox()) ?? { x: 0, y: 0, width: 0, height: 0 }
    const answered = page.waitForResponse('**/getOneById*')
    await confirm.tap()
    await answered
    await page.waitForTimeout(wait)
    await page.touchscreen.tap(x + width / 2, y + height / 2)
    await expect(sheet).toBeHidden()
  }
  expect(sent.filter(({ name }) => ['updatePur', 'confirm'].includes(name)).map(({ name }) => name)).toEqual(
    Array(5).fill('updatePur'),
  )
})

test('finds a new checklist although the answer to its first save was lost, and adds later input to it', async ({
  page,
  signIn,
}) => {
  await signIn('zhouhaitao')
  await openAt(page, '#/systemSecurity/shipSelfSecurity/list')
  await page.getByText('新增', { exact: true }).click()
  await expect(page.getByLabel('船舶名称')).toHaveValue('澜沧 7')
  await page.getByLabel('检查季度').click()
  await confirmPicker(page)
  await page.getByLabel('检查项目').click()
  await page.locator('.van-picker-column__item', { hasText: '防污染' }).click()
  await confirmPicker(page)
  await button(page, '确定').click()
  const remark = page.getByLabel('备注').first()
  await remark.fill('第一次')
  await page.route('**/crewSelfInspectionInfo/api/save', loseAnswer, { times: 1 })
  await button(page, '保存').click()
  await expectLostConnection(page)
  await tapInDialog(page, '确认')
  await remark.fill('后来写的')
  await button(page, '保存').click()
  await expect(dialog(page)).toContainText('可能已经送达')
  await tapInDialog(page, '确认')
  await expect(page.locator('.van-nav-bar', { hasText: '编辑船舶自查' })).toBeVisible()
  await expect(remark).toHaveValue('后来写的')
})

test('asks before a selected proof is lost when a notice is received', async ({ page, signIn }) => {
  await signIn('chenlixin')
  await page.goto('/#/notice/list')
  await page.locator('.nv-card', { hasText: '主机滑油消耗异常' }).click()
  await page.getByRole('tab', { name: '学习反馈' }).click()
  const proof = { name: '学习记录.txt', mimeType: 'text/plain', buffer: Buffer.from('…') }
  await page.locator('input[type=file]').setInputFiles(proof)
  await page.getByRole('tab', { name: '基本信息' }).click()
  await button(page, '接收').click()
  await expect(dialog(page)).toContainText('尚未提交')
  await tapInDialog(page, '继续填写')
  await button(page, '接收').click()
  await tapInDialog(page, '离开')
  await expect(dialog(page)).toContainText('操作成功')
})

test('lets the user correct and delete the checks that they added, also after a save', async ({
  page,
  signIn,
}) => {
  await signIn('linguodong')
  // The server may no longer mark which checks the user has added.
  await page.route('**/getInfoById?*', async (route) => {
    const read = await route.fetch()
    const body = (await read.text()).replaceAll('"isNewAdd":true', '"isNewAdd":false')
    await route.fulfill({ response: read, body })
  })
  await openAt(page, `#/maintain/checkEdit?id=${id}`)
  const text = page.getByLabel('检查项目及要求')
  const save = async () => {
    await button(page, '保存').click()
    await expect(page.locator('.van-toast:visible', { hasText: '保存成功' })).toBeVisible()
    await expect(page.locator('.van-toast:visible')).toHaveCount(0)
    return contents(await stored(page))
  }
  const former = contents(await stored(page))
  await button(page, '新增项目').last().click()
  await text.fill('应急消防磅')
  expect(await save()).toEqual([...former, '应急消防磅'])
  await text.fill('应急消防泵')
  expect(await save()).toEqual([...former, '应急消防泵'])
  await page.locator('.van-collapse-item', { has: text }).getByRole('button', { name: '删除' }).click()
  expect(await save()).toEqual(former)
})
