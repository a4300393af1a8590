import type { Page, Route } from '@playwright/test'
import { button, confirm, expect, loseAnswer, openTask, record, test } from './app'

const cards = (page: Page) => page.locator('.nv-card')
const tab = (page: Page, name: string) => page.getByRole('tab', { name, exact: true })
const sheet = (page: Page) => page.locator('.nv-sheet:visible').last()
const field = (page: Page, label: string) => sheet(page).getByLabel(label, { exact: true })
/** Confirms a picker. The form below takes no taps until the picker has closed. */
const confirmPicker = async (page: Page) => {
  await page.locator('.van-picker__confirm:visible').click()
  await expect(page.locator('.van-picker:visible')).toHaveCount(0)
}
const pick = async (page: Page, label: string, option?: string) => {
  await field(page, label).click()
  if (option) await page.locator('.van-picker-column__item').filter({ hasText: option }).click()
  await confirmPicker(page)
}
const notification = (page: Page) => page.locator('.van-notify')
const expectBackAt = async (page: Page, list: string) => {
  await expect(page).toHaveURL(list)
  await expect(page.locator('.van-dialog:visible, .van-toast--loading')).toHaveCount(0)
}
const list = (type: string, kind: string) => `/#/repair/home/dataList?type=${type}&parentsType=${kind}`

test('applies for a crew repair item by item, approves and accepts it', async ({ page, signIn }) => {
  const sent = record(page)
  const requests = (name: string) => sent.filter((one) => one.name === name).map(({ fields }) => fields)

  await signIn('linguodong')
  await page.goto(list('sq', 'zx'))
  await button(page, '新增申请单').click()
  await button(page, '保存').click()
  await expect(notification(page)).toHaveText('报修日期不能为空')
  await page.getByLabel('报修日期').click()
  await confirmPicker(page)

  await tab(page, '修理项目明细').click()
  await button(page, '新增设备').click()
  await page.getByLabel('设备名称').click()
  await pick(page, '设备分类')
  await sheet(page).getByText('主机', { exact: true }).click()
  await sheet(page).getByRole('button', { name: '确定' }).click()
  await expect(page.locator('.nv-group > header')).toContainText('HR6320ZC')

  await button(page, '新增').click()
  await field(page, '工程项目').fill('更换排气阀')
  await field(page, '备件费用（元）').fill('120.5')
  await sheet(page).getByText('附件', { exact: true }).click()
  await sheet(page)
    .locator('input[type=file]')
    .setInputFiles({ name: '排气阀.txt', mimeType: 'text/plain', buffer: Buffer.from('磨损') })
  await page.goBack()
  await field(page, '消耗备件').click()
  await tab(page, '继续添加').click()
  // Entering a quantity selects the part.
  await page.locator('.nv-card:visible').filter({ hasText: 'HR32-0318' }).getByLabel('本次消耗数量').fill('2')
  // The back key closes one sheet at a time; the form stays open.
  await page.goBack()
  await expect(field(page, '消耗备件')).toHaveValue('1')
  await page.goBack()
  await expect(page.locator('.nv-sheet:visible')).toHaveCount(0)

  // A second item is deleted before it is saved, and a device without a name is left out.
  await button(page, '新增').click()
  await button(page, '删除').click()
  await confirm(page)
  await expect(page.locator('.nv-sheet:visible')).toHaveCount(0)
  await button(page, '新增设备').click()
  await button(page, '保存').click()
  await expect(page.getByText(/ZX-SQ-\d+-0101/)).toHaveCount(1)
  await expect(page).toHaveURL(/applyForm\?parentsType=zx&id=/)
  expect(requests('removeDetail')).toEqual([])
  expect(requests('saveFiles')).toMatchObject([{ newAppendixs: [{ uid: 'staff-linguodong' }] }])
  expect(requests('saveAdd')).toMatchObject([
    {
      info: { vesselId: 'lancang7', deptId: 'engine', applyUser: '林国栋' },
      details: [
        {
          deviceId: 'engine',
          addedFlag: true,
          children: [
            {
              projectName: '更换排气阀',
              spCost: '120.5',
              appendixIds: expect.stringMatching(/^appendix-\d+$/),
              addedFlagIds: expect.stringMatching(/^\d{11}$/),
              spDetails: [{ spCode: 'HR32-0318', outStoreQuantity: '2', id: '' }],
            },
          ],
        },
      ],
    },
  ])
  await button(page, '提交').click()
  await confirm(page)
  await expectBackAt(page, list('sq', 'zx'))
  expect(requests('saveAdd')).toHaveLength(1)

  await signIn('zhouhaitao')
  await openTask(page, '更换排气阀')
  await button(page, '确认').click()
  await expectBackAt(page, '/#/Task')
  for (const account of ['chenlixin', 'gaomingyuan']) {
    await signIn(account)
    await openTask(page, '更换排气阀')
    await button(page, '审核通过').click()
    await confirm(page)
    await expectBackAt(page, '/#/Task')
  }

  await signIn('linguodong')
  await page.goto(list('ys', 'zx'))
  await cards(page).filter({ hasText: '更换排气阀' }).click()
  await tab(page, '修理项目明细').click()
  await page.getByText('更换排气阀').click()
  await field(page, '备件费用（元）').fill('130.25')
  await field(page, '完工状态').click()
  await page.locator('.van-picker-column__item').filter({ hasText: '部分完成' }).click()
  await confirmPicker(page)
  await expect(page.getByText('是否将该项目添加到“待处理汇总”中？')).toBeVisible()
  await confirm(page)
  await expect(field(page, '完工状态')).toHaveValue('部分完成')
  await page.goBack()
  await button(page, '提交').click()
  await expect(notification(page)).toHaveText('工程类别不能为空')
  await page.getByText('更换排气阀').click()
  for (const label of ['工程类别', '单位', '完工日期', '验收日期']) await pick(page, label)
  await field(page, '实际数量').fill('2')
  await field(page, '验收人').fill('林国栋')
  await page.goBack()
  await tab(page, '基本信息').click()
  await expect(page.getByLabel('金额合计')).toHaveValue('130.25')
  await button(page, '提交').click()
  await confirm(page)
  await expectBackAt(page, list('ys', 'zx'))

  await page.goto('/#/repair/summaryRepaired')
  const unfinished = page.locator('.nv-group section').filter({ hasText: '更换排气阀' })
  await button(page, '修理').click()
  await expect(page.getByText('请先勾选已修理的项目')).toBeVisible()
  await confirm(page)
  expect(requests('complete')).toEqual([])
  await unfinished.locator('.van-checkbox__icon').click()
  await button(page, '修理').click()
  await expect(unfinished).toHaveCount(0)
  expect(requests('complete')).toEqual([[{ id: expect.stringMatching(/./) }]])
})

test('finds a new application in its list if the server returned no id, and discards it there', async ({
  page,
  signIn,
}) => {
  await signIn('linguodong')
  await page.goto(list('sq', 'zx'))
  await button(page, '新增申请单').click()
  await page.getByLabel('报修日期').click()
  await confirmPicker(page)
  await page.route('**/saveAdd', async (route) => {
    await route.fetch()
    await route.fulfill({ json: { code: '200', data: true } })
  })
  await button(page, '保存').click()
  await expectBackAt(page, list('sq', 'zx'))
  const application = cards(page).filter({ hasText: /ZX-SQ-\d+-0101/ })
  await application.click()
  const sent = record(page)
  await button(page, '废弃').click()
  await page.locator('.van-dialog input').fill('重复报修')
  await confirm(page)
  await expectBackAt(page, list('sq', 'zx'))
  await expect(application).toHaveCount(0)
  expect(sent.find(({ name }) => name === 'discard')?.fields).toMatchObject({ auditMind: '重复报修' })
})

test('clears the device when the ship changes, and the used spare parts when the device changes', async ({
  page,
  signIn,
}) => {
  await signIn('chenlixin')
  await page.goto('/#/repair/applyForm?parentsType=zx')
  await tab(page, '修理项目明细').click()
  await button(page, '新增设备').click()
  const device = page.locator('.van-field:visible').filter({ hasText: '设备名称' })
  await device.click()
  await expect(page.getByText('请选择船舶')).toBeVisible()

  const selectShip = async (name: string) => {
    await tab(page, '基本信息').click()
    await page.getByLabel('船舶名称').click()
    await page.locator('.van-picker-column__item').filter({ hasText: name }).click()
    await confirmPicker(page)
  }
  const selectDevice = async (kind: string, name: string) => {
    await tab(page, '修理项目明细').click()
    await device.click()
    await pick(page, '设备分类', kind)
    await sheet(page).getByText(name, { exact: true }).click()
    await sheet(page).getByRole('button', { name: '确定' }).click()
  }
  await selectShip('澜沧 7')
  await selectDevice('主推进', '主机')
  await button(page, '新增').click()
  await field(page, '工程项目').fill('更换排气阀')
  await field(page, '消耗备件').click()
  await tab(page, '继续添加').click()
  await sheet(page).getByText('排气阀', { exact: true }).click()
  await page.goBack()
  await expect(field(page, '消耗备件')).toHaveValue('1')
  await page.goBack()

  await selectDevice('发电', '1 号发电柴油机')
  await expect(page.getByText('更换设备将清除已选的备件')).toBeVisible()
  await page.locator('.van-dialog__cancel').click()
  await expect(device.getByRole('textbox')).toHaveValue('主机')
  await selectDevice('发电', '1 号发电柴油机')
  await confirm(page)
  await expect(device.getByRole('textbox')).toHaveValue('1 号发电柴油机')
  await page.getByText('更换排气阀').click()
  await expect(field(page, '消耗备件')).toHaveValue('0')
  await page.goBack()

  await selectShip('泽远 16')
  await expect(page.getByText('更换船舶将清除已选的设备')).toBeVisible()
  await confirm(page)
  await expect(page.getByLabel('船舶名称')).toHaveValue('泽远 16')
  await tab(page, '修理项目明细').click()
  await expect(device.getByRole('textbox')).toHaveValue('')
  await expect(page.getByText('更换排气阀')).toBeVisible()
})

test('creates an added item only once, and ignores deleted items that were incomplete', async ({
  page,
  signIn,
}) => {
  await signIn('linguodong')
  const sent = record(page)
  const saved = () => sent.filter(({ name }) => name === 'saveAcceptanceInfo').map(({ fields }) => fields)
  await page.goto(list('ys', 'hx'))
  await cards(page).first().click()
  await tab(page, '修理项目明细').click()
  const add = async () => {
    await page.locator('.nv-group').getByRole('button', { name: '新增' }).click()
    await field(page, '工程项目').fill('管路试压')
  }
  // An item with a sub-item, both incomplete.
  await add()
  await sheet(page).getByRole('button', { name: '新增' }).click()
  await page.goBack()
  await expect(page.locator('.nv-sheet:visible')).toHaveCount(1)
  await button(page, '删除').click()
  await confirm(page)
  await expect(page.locator('.nv-sheet:visible')).toHaveCount(0)

  await add()
  for (const label of ['工程类别', '单位', '完工状态', '完工日期', '验收日期']) await pick(page, label)
  await field(page, '实际数量').fill('1')
  await field(page, '验收人').fill('林国栋')
  await page.goBack()
  await expect(page.locator('.nv-sheet:visible')).toHaveCount(0)
  for (const times of [1, 2]) {
    await button(page, '保存').click()
    await expect.poll(() => saved().length).toBe(times)
    await expect(page.locator('.van-toast--loading')).toHaveCount(0)
  }
  const added = { project: '管路试压', completionState: '已完成', unitId: expect.stringMatching(/./) }
  expect(saved()).toMatchObject([
    { details: [{ children: [{}, { ...added, id: '' }] }] },
    { details: [{ children: [{}, { ...added, id: expect.stringMatching(/./) }] }] },
  ])
})

test('saves a photo that was picked for a new item after the answer to its first save was lost', async ({
  page,
  signIn,
}) => {
  await signIn('linguodong')
  await page.goto('/#/repair/applyForm?parentsType=zx&id=repair-self-apply-4')
  await tab(page, '修理项目明细').click()
  await button(page, '新增').first().click()
  await field(page, '工程项目').fill('换排气阀')
  await page.goBack()
  await page.route('**/saveEdit', loseAnswer, { times: 1 })
  await button(page, '保存').click()
  await confirm(page)

  await page.getByText('换排气阀').click()
  await sheet(page).getByText('附件', { exact: true }).click()
  const photo = { name: '排气阀.png', mimeType: 'image/png', buffer: Buffer.from('x') }
  await sheet(page).locator('input[type=file]').setInputFiles(photo)
  for (const openSheets of [1, 0]) {
    await page.goBack()
    await expect(page.locator('.nv-sheet:visible')).toHaveCount(openSheets)
  }
  const sent = record(page)
  await button(page, '保存').click()
  await confirm(page)
  await expect(page.getByText('操作成功')).toBeVisible()
  const item = { projectName: '换排气阀', appendixIds: expect.stringMatching(/./) }
  expect(sent.find(({ name }) => name === 'saveEdit')?.fields).toMatchObject({
    details: [{ children: expect.arrayContaining([expect.objectContaining(item)]) }],
  })
})

test('saves an added group of a yard repair unchanged, although it has no items', async ({
  page,
  signIn,
}) => {
  await signIn('linguodong')
  await page.route('**/getAcceptanceInfo*', async (route) => {
    const answer = await (await route.fetch()).json()
    answer.data.details.push({ addedFlag: '1', projectCost: '500.00', children: [] })
    await route.fulfill({ json: answer })
  })
  const sent = record(page)
  await page.goto(list('ys', 'cx'))
  await cards(page).first().click()
  await button(page, '保存').click()
  await expect
    .poll(() => sent.find(({ name }) => name === 'updateBudgetInfo')?.fields.details)
    .toContainEqual(expect.objectContaining({ projectCost: '500.00' }))
})

test('accepts only numbers for the water and power that a yard has used', async ({ page, signIn }) => {
  await signIn('linguodong')
  await page.goto(list('ys', 'cx'))
  await cards(page).first().click()
  for (const label of ['用水量', '用电量']) {
    await page.getByLabel(label).fill('很多')
    await button(page, '保存').click()
    await expect(notification(page)).toHaveText(`${label}必须为大于等于0的数字`)
    await page.getByLabel(label).fill('12.5')
  }
})

test('saves the costs of a yard repair before the approval, and shows them to the next approver', async ({
  page,
  signIn,
}) => {
  // The costs are read-only for users without the task.
  await signIn('gaomingyuan')
  await page.goto('/#/repair/acceptanceCheckForm?parentsType=cx&id=repair-yard-acceptance')
  await tab(page, '修理项目明细').click()
  await page.getByText('舵桨系统', { exact: true }).click()
  await expect(sheet(page)).toContainText('工程费用--')

  await signIn('chenlixin')
  const sent = record(page)
  const steps = () => sent.filter(({ name }) => ['updateBudgetInfo', 'handle'].includes(name))
  // For the approver, the list opens the form.
  const yards = '/#/repair/plant/plantRepairAcceptance'
  await page.goto(yards)
  await cards(page).filter({ hasText: '澜沧 7' }).click()
  await tab(page, '修理项目明细').click()
  const enter = async (project: string, cost: string, added?: string) => {
    await page.locator('.nv-group').getByText(project, { exact: true }).click()
    await expect(field(page, '工程项目')).toHaveCount(0)
    await field(page, '工程费用').fill(cost)
    if (added) await field(page, '追加费用').fill(added)
    await page.goBack()
    await expect(page.locator('.nv-sheet:visible')).toHaveCount(0)
  }
  await enter('进出坞及坞内服务', '100')
  await enter('舵桨系统', '50.5', '10')
  await tab(page, '费用').click()
  await expect(page.locator('.nv-facts:visible').filter({ hasText: '坞修工程' })).toContainText('小计160.50')

  await page.route('**/updateBudgetInfo', (route) => route.fulfill({ json: { code: 'REPAIR_001' } }), {
    times: 1,
  })
  const approve = async () => {
    await button(page, '审核通过').click()
    await page.locator('.van-dialog input').fill('同意')
    await confirm(page)
  }
  await approve()
  await expect(page.getByText('操作失败')).toBeVisible()
  expect(steps().map(({ name }) => name)).toEqual(['updateBudgetInfo'])
  await approve()
  await expectBackAt(page, yards)
  expect(steps().slice(1)).toMatchObject([
    {
      name: 'updateBudgetInfo',
      fields: {
        info: { costDetails: [{ projectCost: '150.50', projectCostAdd: '10.00', subtotals: '160.50' }, {}] },
        details: [{ projectCost: '150.50', children: [{ projectCost: '100' }, { projectCost: '50.5' }] }, {}],
      },
    },
    { name: 'handle', fields: { approved: true, auditMind: '同意', needReapply: false } },
  ])

  await signIn('gaomingyuan')
  await page.goto(yards)
  await cards(page).filter({ hasText: '澜沧 7' }).click()
  await expect(button(page, '审核通过')).toBeVisible()
  await tab(page, '费用').click()
  await expect(page.locator('.nv-facts:visible').filter({ hasText: '坞修工程' })).toContainText('小计160.50')
  await tab(page, '修理项目明细').click()
  await page.getByText('舵桨系统', { exact: true }).click()
  await expect(sheet(page)).toContainText('工程费用50.5追加费用10')
})

test('reloads an option list that was empty, and keeps the device if no other one is selected', async ({
  page,
  signIn,
}) => {
  const none = (route: Route) => route.fulfill({ json: { code: '200', data: [] } })
  const [types, devices] = ['**/supplyDeviceInfo/query/deviceTree*', '**/supplyDeviceInfo/query/selectPage*']
  await signIn('linguodong')
  await page.route(types, none)
  await page.goto('/#/repair/applyForm?parentsType=zx')
  await tab(page, '修理项目明细').click()
  await button(page, '新增设备').click()
  const device = page.getByRole('textbox', { name: '设备名称' })
  await device.click()
  await field(page, '设备分类').click()
  await expect(page.getByText('暂无选项，请联系公司添加')).toBeVisible()
  await page.unroute(types)
  await pick(page, '设备分类')
  await sheet(page).getByText('主机', { exact: true }).click()
  await button(page, '确定').click()
  await expect(device).toHaveValue('主机')

  let answer = () => {}
  await page.route(devices, async (route) => {
    await new Promise<void>((go) => {
      answer = go
    })
    await none(route)
  })
  await device.click()
  await pick(page, '设备分类', '甲板')
  await expect(sheet(page).locator('.van-loading')).toBeVisible()
  answer()
  await expect(sheet(page)).toContainText('暂无数据')
  await button(page, '确定').click()
  await expect(device).toHaveValue('主机')
  await page.unroute(devices)
  await device.click()
  await expect(sheet(page).getByRole('radio').first()).toBeVisible()
})

test('requires a reason when the captain returns an application', async ({ page, signIn }) => {
  await signIn('zhouhaitao')
  const sent = record(page)
  await page.goto(list('sq', 'zx'))
  await cards(page).first().click()
  await button(page, '退回').click()
  await confirm(page)
  await expect(notification(page)).toHaveText('退回原因不能为空')
  await button(page, '退回').click()
  await page.locator('.van-dialog input').fill('请补充照片')
  await confirm(page)
  await expectBackAt(page, list('sq', 'zx'))
  expect(sent.filter(({ name }) => name === 'back').map(({ fields }) => fields)).toEqual([
    { info: { id: 'repair-self-apply-3' }, auditMind: '请补充照片', operateUser: 'staff-zhouhaitao' },
  ])
})

test('shows the same costs by ship and by yard, also with missing values', async ({ page, signIn }) => {
  await signIn('chenlixin')
  const sent = record(page)
  await page.goto('/#/repair/home/costStatisticsMenu')
  await page.getByText('修理单位统计').click()
  const total = page.locator('.nv-totals dd')
  const ledgers = page.locator('.nv-group:visible')
  await expect(total).toHaveText('1,977,283.75元')
  await expect(ledgers).toHaveCount(6)
  await expect(ledgers.nth(1)).toContainText(/北辰 23346,726.25元北湾船厂346,726.25元青河船舶修理--/)
  await expect(ledgers.last()).toContainText('海岚 120.00元')

  await tab(page, '按修船厂费用统计').click()
  const yard = ledgers.filter({ has: page.locator('header', { hasText: '青河船舶修理' }) })
  await expect(yard).toContainText(/青河船舶修理.*元澜沧 73,865.25元北辰 23--/)

  await page.locator('.van-dropdown-menu__title').first().click()
  await page.locator('.van-dropdown-item').getByText('厂修', { exact: true }).click()
  await expect(total).not.toHaveText('1,977,283.75元')
  expect(sent.filter(({ name }) => name === 'getRepairShipyardCost').map(({ fields }) => fields)).toEqual([
    { repairType: 'voyage,yard', startDate: '', endDate: '', compId: 'langang' },
    { repairType: 'yard', startDate: '', endDate: '', compId: 'langang' },
  ])
})
