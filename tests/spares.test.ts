import type { Page, Route } from '@playwright/test'
import { button, confirm, expect, loseAnswer, record, test } from './app'

const list = '/#/spares/Apply'

test('saves a remark on a line before the approval', async ({ page, signIn }) => {
  await signIn('chenlixin')
  await page.goto('/#/Task')
  const task = page
    .locator('.nv-task')
    .filter({ hasText: '备件申请待审核' })
    .filter({ hasText: '空压机阀片' })
  await task.click()
  await page.getByRole('tab', { name: '申请明细' }).click()
  const remark = page.getByPlaceholder('请输入备注').first()
  await remark.fill('按新图纸订货')

  const sent = record(page)
  const names = () => sent.map((one) => one.name).filter((name) => name !== 'getFileList')
  const approve = page.getByRole('button', { name: '审核通过' })
  await page.locator('.nv-group .nv-clip').first().click()
  await expect(page.getByText('图纸.pdf')).toBeVisible()
  await page.goBack()
  await approve.click()
  await page.getByText('取消').click()
  await expect(remark).toHaveValue('按新图纸订货')
  expect(names()).toEqual([])

  await page.route('**/updatePur', (route) => route.fulfill({ json: { code: 'SPARE_001' } }), { times: 1 })
  await approve.click()
  await page.getByPlaceholder('请输入审核意见').fill('同意')
  await page.getByText('完成').click()
  await expect(page.getByText('操作失败')).toBeVisible()
  await page.getByText('完成').click()
  await expect(page).toHaveURL(/#\/Task/)
  await expect(task).toBeHidden()
  // The application is checked before the save, and after a rejection.
  const rejectedSave = ['getOneById', 'updatePur', 'getOneById']
  expect(names().slice(0, 6)).toEqual([...rejectedSave, 'getOneById', 'updatePur', 'handle'])
  expect(sent.find((one) => one.name === 'updatePur')?.fields).toMatchObject({
    info: { title: '空压机阀片', status: '8' },
    details: [{ deviceName: '1 号空压机', details: [{ remark: '按新图纸订货' }, { spName: '阀片弹簧' }] }],
  })
  expect(sent.find((one) => one.name === 'handle')?.fields).toEqual({
    taskId: expect.any(String),
    approved: true,
    auditMind: '同意',
    needReapply: false,
  })

  // The next approver can read the remark, but not change it.
  await signIn('gaomingyuan')
  await page.goto(list)
  await page.locator('.nv-card').filter({ hasText: '空压机阀片' }).first().click()
  await page.getByRole('tab', { name: '申请明细' }).click()
  await expect(page.getByText('按新图纸订货')).toBeVisible()
  await expect(remark).toBeHidden()
})

test('submits an application to the office, which returns it with a reason', async ({ page, signIn }) => {
  await signIn('zhouhaitao')
  await page.goto(list)
  const card = page
    .locator('.nv-card')
    .filter({ hasText: '发电机调压板' })
    .filter({ hasText: /待提交岸基|待审核/ })
  await card.click()
  const sent = record(page)
  const bodyOf = (name: string) => sent.find((one) => one.name === name)?.fields
  await page.getByRole('button', { name: '提交岸基' }).click()
  await expect(page).toHaveURL(/Apply$/)
  await expect(card).toBeHidden()
  const lines = [{ spName: '自动电压调节板' }]
  expect(bodyOf('submitToWorkflow')).toMatchObject({
    info: { applId: 'sparepart-appl-submit', status: '7' },
    details: [{ deviceName: '2 号发电柴油机', details: lines, children: lines }],
  })

  await signIn('chenlixin')
  await page.goto(list)
  await card.first().click()
  await page.getByRole('button', { name: '退回' }).click()
  const done = page.getByRole('button', { name: '完成' })
  await expect(done).toBeDisabled()
  await expect(page.getByText(/澜沧 7，备件申请 BJ-\d+-0394/)).toBeVisible()
  await page.getByPlaceholder('请输入退回原因').fill('请补充旧件铭牌照片')
  await done.click()
  await page.getByRole('button', { name: '确认' }).click()
  await expect(page).toHaveURL(/Apply$/)
  expect(bodyOf('handle')).toEqual({
    taskId: expect.any(String),
    approved: false,
    auditMind: '请补充旧件铭牌照片',
    needReapply: true,
  })
})

test('lets users who may submit an application also return it, without a workflow', async ({
  page,
  signIn,
}) => {
  await signIn('zhouhaitao')
  await page.goto('/#/spares/Apply/Detail?id=sparepart-appl-submit')
  const sent = record(page)
  await page.getByRole('button', { name: '退回' }).click()
  await page.getByPlaceholder('请输入退回原因').fill('型号有误')
  await page.getByText('完成').click()
  await page.getByRole('button', { name: '确认' }).click()
  await expect(page).toHaveURL(/home/)
  expect(sent.find((one) => one.name === 'back')?.fields).toEqual({
    taskId: '',
    operateUser: '船长 周海涛',
    auditMind: '型号有误',
    info: { applId: 'sparepart-appl-submit' },
  })
})

test("follows spare parts from the application to a partial receipt and the ship's stock", async ({
  page,
  signIn,
}) => {
  const button = (name: string) => page.getByRole('button', { name, exact: true })
  const field = (name: string) => page.locator('.van-field:visible').filter({ hasText: name }).last()
  const pick = async (name: string, choice: string) => {
    await field(name).click()
    await page.locator('.van-picker-column__item').filter({ hasText: choice }).last().click()
    await page.locator('.van-picker__confirm:visible').click()
  }
  const sent = record(page)
  const bodies = (name: string) => sent.filter((one) => one.name === name).map((one) => one.fields)

  await signIn('linguodong')
  await page.goto(list)
  await button('新增').click()
  await pick('船舶名称', '澜沧 7')
  await pick('部门', '轮机部')
  await field('标题').locator('textarea').fill('更换高压油管')

  // A failed request neither clears the selection nor duplicates it.
  await page.route('**/saveAdd', (route) => route.fulfill({ json: { code: 'SPARE_001' } }), { times: 1 })
  await page.getByRole('button', { name: '添加设备' }).click()
  const sheet = page.locator('.nv-sheet:visible')
  const part = (name: string) => sheet.locator('.nv-card').filter({ hasText: name })
  await part('高压油管').locator('input').fill('3')
  await part('高压油管').locator('input').blur()
  await expect(sheet.getByText('已选备件（1）')).toBeVisible()
  const confirm = sheet.getByRole('button', { name: '确定' })
  await confirm.click()
  await expect(page.getByText('操作失败')).toBeVisible()
  await confirm.click()
  await expect(sheet).toBeHidden()
  expect(bodies('saveAdd')).toHaveLength(2)

  // Selecting further parts keeps the input, and doesn't offer the same part again.
  await field('申请单价').locator('input').fill('1320')
  await page.getByRole('button', { name: '添加设备' }).click()
  await expect(part('缸套水封圈')).toBeVisible()
  await expect(part('高压油管')).toBeHidden()
  await part('缸套水封圈').locator('input').fill('6..')
  // The search for another part keeps the selection. A wrong quantity isn't sent, although its field is gone.
  await sheet.getByRole('searchbox').fill('高压')
  await sheet.getByText('搜索', { exact: true }).click()
  await expect(part('缸套水封圈')).toBeHidden()
  await expect(sheet.getByText('已选备件（1）')).toBeVisible()
  await confirm.click()
  await expect(sheet).toBeHidden()
  expect(bodies('updatePur')[0]).toMatchObject({
    details: [{ details: [{ applyUnitPrice: '1320' }, { applQuantity: '' }] }],
  })
  await expect(field('标题').locator('textarea')).toHaveValue('更换高压油管')
  await button('提交').click()
  await expect(page.getByText('请填写申请数量/申请单价')).toBeVisible()
  await button('确认').click()
  await page.locator('.van-collapse-item').filter({ hasText: '缸套水封圈' }).getByText('不能为空').click()
  await field('申请数量').locator('input').fill('6')
  await button('提交').click()
  await expect(page).toHaveURL(/Apply$/)
  expect(bodies('saveDiscard')).toEqual([])

  const card = page.locator('.nv-card').filter({ hasText: '更换高压油管' })
  await signIn('zhouhaitao')
  await page.goto(list)
  await card.click()
  await expect(page.getByText('3960.00')).toBeVisible()
  await button('确认').click()
  await expect(page.getByText('请填写申请数量/申请单价')).toBeVisible()
  await button('确认').last().click()
  await page.locator('.van-collapse-item').filter({ hasText: '缸套水封圈' }).click()
  await field('申请单价').locator('input').fill('95')
  await button('确认').click()
  await card.click()
  await button('提交岸基').click()
  await expect(page).toHaveURL(/Apply$/)
  for (const approver of ['chenlixin', 'gaomingyuan']) {
    await signIn(approver)
    await page.goto(list)
    await card.click()
    await button('审核通过').click()
    await page.getByText('完成').click()
    await expect(page).toHaveURL(/Apply$/)
  }

  // Option lists that failed to load are loaded again when they are opened.
  for (const list of ['supplyLocationInfo/query/selectList', 'staffListByVesselAndDeptId'])
    await page.route(`**/${list}*`, (route) => route.fulfill({ json: { code: 'SPARE_001' } }), { times: 1 })
  await signIn('linguodong')
  await page.goto('/#/Task')
  await page.locator('.nv-task').filter({ hasText: '高压油管、缸套水封圈' }).click()
  await pick('供应商', '恒迹轮机配件')
  await field('供船地点').locator('textarea').fill('舟山')
  await field('供船日期').click()
  await page.locator('.van-picker__confirm:visible').click()
  await page.getByRole('radio', { name: '否' }).click()
  await pick('验收人', '林国栋')
  const line = (name: string) => page.locator('.van-collapse-item').filter({ hasText: name })
  const selectLocation = async (name: string, ...path: string[]) => {
    await line(name).locator('.van-field').filter({ hasText: '库位' }).click()
    await page.locator('.nv-tree:visible .nv-way button').first().click()
    for (const level of path)
      await page.locator('.nv-tree:visible .van-cell').filter({ hasText: level }).click()
    await page.locator('.nv-tree:visible').getByText('确定').click()
  }
  await line('缸套水封圈').click()
  await selectLocation('缸套水封圈', '集控室')
  // "All places" can't be selected for a part.
  await selectLocation('高压油管', '全部库位')
  await button('入库').click()
  await expect(page.getByText('请填写供船数量/申请单价/库位')).toBeVisible()
  await button('确认').click()
  await selectLocation('高压油管', '机舱备件库', 'B 区', '2 层')
  await line('高压油管').locator('.van-field').filter({ hasText: '供船数量' }).locator('input').fill('2')
  await button('入库').click()
  await expect(page.getByText('部分入库请填写备注')).toBeVisible()
  await button('确认').click()
  await line('高压油管')
    .locator('.van-field')
    .filter({ hasText: '备注' })
    .locator('textarea')
    .fill('余下一根随下一航次')
  await button('入库').click()
  await expect(page).toHaveURL(/Task/)
  expect(bodies('inStore')[0]).toMatchObject({
    operateUser: '轮机长 林国栋',
    details: [
      {
        children: [
          { shipSupplyFlag: '1', resIndex: 1, locationId: 'engine-store,engine-store-B,engine-store-B-2' },
          { shipSupplyFlag: '2', resIndex: 2, locationId: 'control-room' },
        ],
      },
    ],
  })

  await page.goto('/#/spares/Stock')
  const bar = page.locator('.van-dropdown-menu__title')
  await bar.filter({ hasText: '甲板部' }).click()
  await page.locator('.van-dropdown-item__option').filter({ hasText: '轮机部' }).click()
  const stored = page.locator('.nv-card').filter({ hasText: '高压油管' })
  await expect(stored).toContainText('机舱备件库>B 区>2 层')
  const requestCount = () => sent.filter((one) => one.name === 'selectPage').length
  const before = requestCount()
  await bar.filter({ hasText: '全部库位' }).click()
  const location = (name: string) => page.locator('.van-dropdown-item .van-cell').filter({ hasText: name })
  await location('机舱备件库').click()
  await location('B 区').click()
  expect(requestCount()).toBe(before)
  await location('2 层').click()
  await expect(page.locator('.nv-card')).toHaveCount(1)
  await expect(stored).toBeVisible()
})

/** Opens the form for a new application and adds a part, which creates the application on the server. */
async function startApplication(page: Page) {
  await page.goto(list)
  await page.getByRole('button', { name: '新增' }).click()
  for (const name of ['船舶名称', '部门']) {
    await page.locator('.van-field').filter({ hasText: name }).click()
    await page.locator('.van-picker__confirm:visible').click()
  }
  await page.getByRole('button', { name: '添加设备' }).click()
  // Entering a quantity selects the part.
  const part = page.locator('.nv-sheet .nv-card').first()
  await part.getByRole('textbox').fill('2')
  await part.getByRole('checkbox').click()
  await expect(part.getByRole('checkbox')).toBeChecked()
  await page.locator('.nv-sheet').getByRole('button', { name: '确定' }).click()
  await expect(page.getByText('申请明细')).toBeVisible()
}

test('discards a new application when the user leaves it without saving', async ({ page, signIn }) => {
  await signIn('linguodong')
  const sent = record(page)
  await startApplication(page)

  // A part that isn't in the catalogue belongs to a device, not to a type of device.
  await page.getByText('新增备件', { exact: true }).click()
  const sheet = page.locator('.nv-sheet:visible')
  await sheet.locator('.van-field').click()
  const tree = page.locator('.nv-tree:visible')
  await tree.getByText('甲板机械').click()
  await tree.getByText('锚机', { exact: true }).click()
  await tree.getByText('确定').click()
  for (const [name, value] of Object.entries({
    备件名称: '止链器销',
    备件号: 'ZL-1',
    规格型号: 'M24',
    图纸编号: 'ZL-01',
  }))
    await sheet.locator('.van-field').filter({ hasText: name }).locator('textarea').fill(value)
  await sheet.locator('.van-field').filter({ hasText: '单位' }).click()
  await page.locator('.van-picker__confirm:visible').click()
  // The former input is saved first. If that fails, no part has been sent that could exist twice.
  const dialog = page.locator('.van-dialog:visible')
  await page.route('**/updatePur', (route) => route.abort(), { times: 1 })
  await sheet.getByRole('button', { name: '确定' }).click()
  await confirm(page)
  await expect(dialog).toHaveCount(0)
  // It exists, although the answer was lost.
  await page.route('**/saveAddByEdit', loseAnswer, { times: 1 })
  await sheet.getByRole('button', { name: '确定' }).click()
  await expect(dialog).toHaveText(/服务器失去连接/)
  await confirm(page)
  await expect(page.locator('.nv-group').filter({ hasText: '止链器销' })).toContainText('新')

  await page.route('**/saveDiscard', async (route) => {
    await new Promise((wait) => setTimeout(wait, 500))
    await route.continue()
  })
  const shown = page.waitForResponse('**/sparepartApplInfo/query/selectPage?*')
  await page.goBack()
  await page.locator('.van-dialog').getByText('离开', { exact: true }).click()
  await expect(page).toHaveURL(/Apply$/)
  const { records } = (await (await shown).json()).data
  const applId = sent.find((one) => one.name === 'getOneById')?.fields.id
  await expect
    .poll(() => sent.find((one) => one.name === 'saveDiscard')?.fields)
    .toEqual({
      auditMind: '',
      operateUser: '轮机长 林国栋',
      info: { applId },
    })
  expect(records.map((one: { applId: string }) => one.applId)).not.toContain(applId)
})

test('keeps a new application that a colleague has filled in, although its author leaves it without saving', async ({
  page,
  signIn,
}) => {
  await signIn('linguodong')
  const loaded = page.waitForResponse('**/sparepartApplInfo/query/getOneById?*')
  await startApplication(page)
  const read = (await loaded).url()
  const application = async () => (await (await page.request.get(read)).json()).data
  const data = await application()
  data.info.title = '同事已填写'
  await page.request.post('/pb/sparepartApplInfo/api/updatePur', { data })
  const checked = page.waitForResponse(read)
  await page.goBack()
  await page.locator('.van-dialog').getByText('离开', { exact: true }).click()
  await checked
  await expect(page).toHaveURL(/Apply$/)
  expect((await application()).info).toMatchObject({ title: '同事已填写', status: data.info.status })
})

test('keeps the input, and a part that has arrived, if the answer to the part was lost', async ({
  page,
  signIn,
}) => {
  await signIn('linguodong')
  await page.goto('/#/spares/SparesApplyEdit?id=sparepart-sp-appl')
  const remark = page.getByLabel('备注').first()
  await remark.fill('靠泊前送到')
  const part = page.locator('.nv-sheet .nv-card').first()
  const addPart = async (handle: (route: Route) => Promise<void>) => {
    await page.route('**/updatePur', handle, { times: 1 })
    await button(page, '添加设备').click()
    await part.getByRole('textbox').fill('2')
    await part.getByRole('checkbox').click()
    await button(page, '确定').click()
    await expect(page.locator('.van-dialog:visible')).toHaveText(/服务器失去连接/)
    await confirm(page)
  }
  const groups = page.locator('.nv-group:visible')
  const lines = await groups.count()

  // The connection is still down when the user gives up.
  for (const [handle, added] of [
    [(route: Route) => route.abort(), 0],
    [loseAnswer, 1],
  ] as const) {
    await addPart(async (route) => {
      await page.route('**/getOneById*', (check) => check.abort())
      await handle(route)
    })
    await button(page, '取消').click()
    await page.unroute('**/getOneById*')
    await button(page, '保存').click()
    // The price of the added part is missing.
    if (added) await confirm(page)
    await expect(groups).toHaveCount(lines + added)
    await expect(remark).toHaveValue('靠泊前送到')
  }
  // With a connection, it appears at once.
  await addPart(loseAnswer)
  await expect(part).toBeHidden()
})

test('adds a part only once when the user sends it again after its answer was lost', async ({
  page,
  signIn,
}) => {
  await signIn('linguodong')
  await page.goto('/#/spares/SparesApplyEdit?id=sparepart-sp-appl')
  const lines = page.locator('.van-collapse-item:visible')
  await expect(lines.first()).toBeVisible()
  const former = await lines.count()
  let answer = () => {}
  const checkStarted = new Promise<void>((resolve) =>
    page.route(
      '**/updatePur',
      async (sent) => {
        await page.route(
          '**/getOneById*',
          async (route) => {
            resolve()
            await new Promise<void>((go) => {
              answer = go
            })
            await route.continue()
          },
          { times: 1 },
        )
        await loseAnswer(sent)
      },
      { times: 1 },
    ),
  )
  await page.clock.install()
  await button(page, '添加设备').click()
  await page.locator('.nv-sheet .nv-card').first().getByRole('checkbox').click()
  await button(page, '确定').click()
  await checkStarted
  await page.clock.runFor(11_000)
  await confirm(page)
  const late = page.waitForResponse('**/getOneById*')
  answer()
  await late

  await button(page, '确定').click()
  await expect(page.locator('.van-dialog:visible')).toContainText('仍要再次提交吗')
  await confirm(page)
  await expect(page.locator('.nv-sheet:visible')).toHaveCount(0)
  await expect(lines).toHaveCount(former + 1)
})

test('deletes one line on a double tap, and adds no parts while a quantity is invalid', async ({
  page,
  signIn,
}) => {
  // As high as the form, so that only the lines move.
  await page.setViewportSize({ width: 390, height: 2000 })
  await signIn('linguodong')
  await page.goto('/#/spares/SparesApplyEdit?id=sparepart-sp-appl')
  const sent = record(page)
  const sheet = page.locator('.nv-sheet:visible')
  await button(page, '添加设备').click()
  for (const index of [0, 1, 2, 3]) await sheet.getByRole('checkbox').nth(index).click()
  await button(page, '确定').click()
  const lines = page.locator('.nv-group').last().locator('.van-collapse-item')
  await expect(lines).toHaveCount(4)

  // The next line moves under the finger. It can be deleted a moment later.
  const remove = lines.first().getByRole('button', { name: '删除', exact: true })
  await remove.dblclick()
  await expect(lines).toHaveCount(3)
  await page.waitForTimeout(1000)

  await lines.last().click()
  const quantity = lines.last().getByLabel('申请数量')
  await quantity.fill('5..')
  sent.length = 0
  const expectInvalid = async (addButton: string) => {
    await button(page, addButton).click()
    await expect(page.locator('.van-dialog:visible')).toContainText('申请数量必须为大于等于0的数字')
    await confirm(page)
  }
  await expectInvalid('新增备件')
  await expect(lines.getByText('必须为大于等于0的数字')).toBeVisible()
  await remove.click()
  await expect(lines).toHaveCount(2)
  // It is open as before.
  await expect(lines.last().getByRole('button', { name: '删除', exact: true })).toBeVisible()
  await expect(quantity).toHaveValue('5..')
  await expectInvalid('添加设备')
  expect(sent).toEqual([])
  await quantity.fill('5')
  await button(page, '添加设备').click()
  await expect(sheet).toBeVisible()
})

test('removes the parts of the former ship when an application changes to another one', async ({
  page,
  signIn,
}) => {
  await signIn('chenlixin')
  await page.goto('/#/spares/SparesApplyAdd')
  const sent = record(page)
  const bodies = (name: string) => sent.filter((one) => one.name === name).map((one) => one.fields)
  const pick = async (name: string, choice: string) => {
    await page.locator('.van-field').filter({ hasText: name }).first().click()
    await page.locator('.van-picker-column__item').filter({ hasText: choice }).last().click()
    await page.locator('.van-picker__confirm:visible').click()
  }
  const sheet = page.locator('.nv-sheet:visible')
  async function add(name: string) {
    await page.getByRole('button', { name: '添加设备' }).click()
    await sheet.locator('.nv-card').filter({ hasText: name }).getByRole('checkbox').click()
    await sheet.getByRole('button', { name: '确定' }).click()
    await expect(sheet).toBeHidden()
  }
  await pick('船舶名称', '澜沧 7')
  await pick('部门', '轮机部')
  await page.getByRole('button', { name: '添加设备' }).click()
  await sheet.locator('.van-field').filter({ hasText: '所属设备名称' }).click()
  const tree = page.locator('.nv-tree:visible')
  await tree.locator('.van-cell').nth(1).click()
  await tree.getByText('确定').click()
  await expect(sheet.locator('.nv-card').first()).toBeVisible()
  await sheet.getByRole('button', { name: '取消' }).click()
  await add('高压油管')

  const part = page.locator('.nv-group').filter({ hasText: '高压油管' })
  const ship = page.locator('.van-field').filter({ hasText: '船舶名称' }).locator('textarea')
  await pick('船舶名称', '泽远 16')
  await page.locator('.van-dialog__cancel').click()
  await expect(ship).toHaveValue('澜沧 7')
  await expect(part).toBeVisible()
  await pick('船舶名称', '泽远 16')
  await page.locator('.van-dialog__confirm').click()
  await expect(ship).toHaveValue('泽远 16')
  await expect(part).toBeHidden()

  // The catalogue of the other ship is complete again: the same part may be needed there. Until it has loaded, the parts
  // that the server still has for the former ship are ignored.
  await page.route('**/updatePur', (route) => route.abort(), { times: 1 })
  await page.getByRole('button', { name: '添加设备' }).click()
  await sheet.locator('.nv-card').filter({ hasText: '高压油管' }).getByRole('checkbox').click()
  await sheet.getByRole('button', { name: '确定' }).click()
  await expect(page.locator('.van-dialog:visible')).toHaveText(/服务器失去连接/)
  await confirm(page)
  await expect(ship).toHaveValue('泽远 16')
  await sheet.getByRole('button', { name: '确定' }).click()
  await confirm(page)
  await expect(sheet).toBeHidden()
  expect(bodies('selectApplPageList').at(-1)).toMatchObject({
    vesselId: 'zeyuan16',
    deviceTypeId: '',
    noStoreIds: '',
  })
  const moved = {
    info: { vesselId: 'zeyuan16', vesselName: '泽远 16' },
    details: [{ details: [{ vesselId: 'zeyuan16' }] }],
  }
  expect(bodies('updatePur')).toMatchObject([moved, moved])
})

test('lets the first approver select the cost subject of materials for all lines, and another one for a single line', async ({
  page,
  signIn,
}) => {
  await signIn('chenlixin')
  const sent = record(page)
  // The cost subjects are loaded again when the approver opens the picker.
  await page.route('**/financeCostSubject/**', (route) => route.fulfill({ json: { code: 'SYS_001' } }), {
    times: 1,
  })
  await page.goto('/#/material/apply')
  const card = page.locator('.nv-card').filter({ hasText: '甲板部季度物料' })
  await card.click()
  const approve = page.getByRole('button', { name: '审核通过' })
  await approve.click()
  await expect(page.getByText('请选择科目')).toBeVisible()

  const subject = page.locator('.van-field:visible').filter({ hasText: '所属科目' })
  const choose = async (name: string) => {
    await page.locator('.van-picker-column__item:visible').filter({ hasText: name }).click()
    await page.locator('.van-picker__confirm:visible').click()
  }
  await subject.first().click()
  await choose('物料费')
  await page.getByRole('tab', { name: '申请明细' }).click()
  await subject.nth(2).click()
  await choose('修理费')
  const quantity = page.locator('.van-field').filter({ hasText: '核定数量' }).first()
  await quantity.locator('input').fill('2')
  await approve.click()
  await page.getByText('完成').click()
  await expect(page).toHaveURL(/apply$/)
  await expect(card).toBeHidden()
  const saved = sent.find((one) => one.name === 'updatePur')?.fields
  expect(saved).toMatchObject({
    info: { subjectId: 'maintenance,stores,stores-deck' },
    details: [
      { details: [{ subjectId: 'maintenance,stores,stores-deck', verifyQuantity: '2' }] },
      {
        details: [{ subjectName: '船舶维护费/修理费/航修费' }, { subjectName: '船舶维护费/物料费/甲板物料' }],
      },
    ],
  })
  // Unchanged fields are approved with the value that they show.
  const groups = saved?.details as { details: Record<string, unknown>[] }[]
  const [, ...others] = groups.flatMap((group) => group.details)
  expect(others.map((line) => line.verifyQuantity)).toEqual(others.map((line) => line.applQuantity))
})

test('confirms a stock count on board and approves it in the office, which corrects the stock', async ({
  page,
  signIn,
}) => {
  await signIn('zhouhaitao')
  const sent = record(page)
  const counts = '/#/spares/inventoryVerification'
  const card = page.locator('.nv-card').filter({ hasText: '主机备件盘点' })
  // It is corrected while the captain has it open.
  let reads = 0
  await page.route('**/sparepartCheckStoreInfo/query/getOneById*', async (route) => {
    const answer = await (await route.fetch()).json()
    if (reads++) answer.data.details[0].details[0].remark = '已更正'
    await route.fulfill({ json: answer })
  })
  await page.goto(counts)
  for (const step of ['确认', '提交岸基']) {
    await card.click()
    await page.getByRole('button', { name: step }).click()
    await expect(page).toHaveURL(/inventoryVerification$/)
  }
  const confirmed = sent.find((one) => one.name === 'confirm')?.fields
  const lines = [
    { spName: '第一道活塞环', measurementUnit: '件', remark: '已更正' },
    { spName: '排气阀', changeQuantity: -1 },
  ]
  expect(confirmed).toMatchObject({
    taskId: '',
    auditMind: '',
    operateUser: '船长 周海涛',
    details: expect.arrayContaining([expect.objectContaining({ deviceName: '主机' })]),
  })
  expect(confirmed?.details).toMatchObject([{ details: lines, children: lines }, {}, {}, {}])

  for (const approver of ['chenlixin', 'gaomingyuan']) {
    await signIn(approver)
    await page.goto(counts)
    await card.click()
    await page.getByRole('button', { name: '审核通过' }).click()
    await page.getByText('完成').click()
    await expect(page).toHaveURL(/inventoryVerification$/)
    await expect(card).toBeHidden()
  }
  await page.goto('/#/spares/statistics')
  await expect(page.locator('.nv-card').filter({ hasText: '排气阀座圈' })).toBeVisible()
  const valve = page.locator('.nv-card').filter({ has: page.getByText('HR32-0318') })
  await expect(valve).toContainText('结存数量：1')
})

test('requires the signed receipt as a file before a delivery is confirmed', async ({ page, signIn }) => {
  await signIn('zhouhaitao')
  const sent = record(page)
  await page.goto('/#/spares/inStore/Detail?id=sparepart-in-store-submit')
  const confirmReceipt = page.locator('.nv-foot').getByRole('button', { name: '确认' })
  const expectRejected = async (text: string) => {
    await confirmReceipt.click()
    await expect(page.getByRole('dialog')).toContainText(text)
    await page.locator('.van-dialog__confirm').click()
  }
  await page.getByRole('radio', { name: '否' }).click()
  // It is corrected while the captain has it open.
  await page.route('**/selectDetail?*', async (route) => {
    const answer = await (await route.fetch()).json()
    answer.data.info.supplyPlace = '宁波'
    await route.fulfill({ json: answer })
  })
  await expectRejected('请提交签收单')
  const answer = page.locator('.van-field', { hasText: '签收单是否' })
  await expect(answer).toContainText('请提交签收单')
  await page.getByRole('radio', { name: '是' }).click()
  await expect(answer).not.toContainText('请提交签收单')
  await expectRejected('请上传附件')
  expect(sent.filter((one) => one.name === 'submitBill')).toEqual([])

  const file = { name: '签收单.txt', mimeType: 'text/plain', buffer: Buffer.from('收讫') }
  await page.locator('input[type=file]').setInputFiles(file)
  await confirmReceipt.click()
  await expect(page).toHaveURL(/home/)
  expect(sent.find((one) => one.name === 'submitBill')?.fields).toMatchObject({
    info: { submitFlag: '1', appendixId: expect.stringMatching(/./), supplyPlace: '宁波' },
    auditMind: '',
    operateUser: '',
  })
})

test('closes an incomplete delivery with a reason', async ({ page, signIn }) => {
  await signIn('linguodong')
  await page.goto('/#/spares/inStoreEdit?id=sparepart-in-store')
  const sent = record(page)
  await page.getByRole('button', { name: '强制关闭' }).click()
  await page.locator('textarea:visible').last().fill('供应商停产')
  await page.getByText('完成', { exact: true }).click()
  await page.locator('.van-dialog__confirm').click()
  await expect(page).toHaveURL(/home/)
  expect(sent.find((one) => one.name === 'forceClose')?.fields).toMatchObject({
    auditMind: '供应商停产',
    info: { inStoreId: 'sparepart-in-store' },
  })
})

test("shows this month's stock figures until the panel is reset", async ({ page, signIn }) => {
  await page.clock.setFixedTime('2026-03-07T10:00:00')
  await signIn('chenlixin')
  const sent = record(page)
  await page.goto('/#/spares/statistics')
  await expect(page.locator('.nv-card').first()).toBeVisible()
  const figures = () => sent.filter((one) => /Statistics/.test(one.name)).map((one) => one.fields)
  const month = { startDate: '2026-03-01+00:00:00', endDate: '2026-03-07+23:59:59', searchLevel: '1' }
  expect(figures()).toMatchObject([month, month])

  await page.locator('.van-dropdown-menu__title').filter({ hasText: '筛选' }).click()
  await page.getByText('重置').click()
  await expect.poll(figures).toHaveLength(4)
  expect(figures()[3]).toMatchObject({ startDate: '', endDate: '', bDate: '', status: '', queryStatus: '' })
})

test('loads locations again in the stock filter after a failure', async ({ page, signIn }) => {
  await signIn('chenlixin')
  await page.route('**/supplyLocationInfo/**', (route) => route.fulfill({ json: { code: 'SYS_001' } }))
  await page.goto('/#/spares/Stock')
  const bar = page.locator('.van-dropdown-menu__item')
  await bar.first().click()
  await page.locator('.van-dropdown-item__option', { hasText: '澜沧 7' }).click()
  await bar.last().click()
  const list = page.locator('.van-dropdown-item').last()
  await expect(list).toContainText('加载失败')
  await page.unrouteAll()
  await list.getByRole('button', { name: '重试' }).click()
  await expect(list).toContainText('机舱备件库')
})
