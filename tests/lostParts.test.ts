import type { Page, Route } from '@playwright/test'
import {
  button,
  confirm,
  expect,
  fillInDelivery,
  holdRequests,
  loseAnswer,
  openTask,
  record,
  test,
} from './app'

// Spare parts and deliveries whose request or answer got lost.

const api = '/pb/sparepartApplInfo'
const read = async (page: Page, id: unknown) =>
  (await (await page.request.get(`${api}/query/getOneById?id=${id}`)).json()).data
const namesIn = ({ details }: { details: { details: { spName: string }[] }[] }) =>
  details.flatMap((group) => group.details.map((line) => line.spName))
const sheet = (page: Page) => page.locator('.nv-sheet:visible')
const inSheet = (page: Page, name: string) => sheet(page).getByRole('button', { name })

/** Picks a part from the catalogue. */
async function pickPart(page: Page, name: string) {
  await button(page, '添加设备').click()
  const quantity = sheet(page).locator('.nv-card').filter({ hasText: name }).getByRole('textbox')
  await quantity.fill('2')
  await quantity.blur()
}
/** The request arrives, but neither its answer nor the check after it. */
async function confirmWithoutAnswer(page: Page, endpoint: string) {
  await page.route(
    endpoint,
    async (route) => {
      await page.route('**/getOneById*', (check) => check.abort())
      await loseAnswer(route)
    },
    { times: 1 },
  )
  await inSheet(page, '确定').click()
  const lost = page.getByRole('dialog', { name: '服务器失去连接' })
  const again = page.getByRole('dialog', { name: '仍要再次提交吗' })
  await expect(lost.or(again)).toBeVisible()
  if (await again.isVisible()) await confirm(page)
  await expect(lost).toBeVisible()
  await confirm(page)
  await page.unroute('**/getOneById*')
}
async function startApplication(page: Page, ship?: string) {
  await page.goto('/#/spares/SparesApplyAdd')
  for (const [name, choice] of [
    ['船舶名称', ship],
    ['部门', '轮机部'],
  ]) {
    await page.locator('.van-field').filter({ hasText: name }).first().click()
    if (choice) await page.locator('.van-picker-column__item').filter({ hasText: choice }).last().click()
    await page.locator('.van-picker__confirm:visible').click()
  }
  await pickPart(page, '高压油管')
  await inSheet(page, '确定').click()
  await expect(sheet(page)).toHaveCount(0)
}

test('keeps what a colleague has filled in although a failed check has merged it', async ({
  page,
  signIn,
}) => {
  await signIn('linguodong')
  const sent = record(page)
  await page.goto('/#/spares/Apply')
  await startApplication(page)
  const id = sent.find(({ name }) => name === 'getOneById')?.fields.id
  const data = await read(page, id)
  data.info.title = '同事已填写'
  data.details[0].details[0].applQuantity = ''
  await page.request.post(`${api}/api/updatePur`, { data })
  await button(page, '提交').click()
  await confirm(page)
  await page.goBack()
  const compared = page.waitForResponse('**/getOneById*')
  await page.locator('.van-dialog').getByText('离开', { exact: true }).click()
  await compared
  await expect(page.locator('.nv-home')).toBeVisible()
  expect((await read(page, id)).info).toMatchObject({ title: '同事已填写', status: data.info.status })
})

test('gives no part of the former ship to another one', async ({ page, signIn }) => {
  await signIn('chenlixin')
  await startApplication(page, '澜沧 7')
  await pickPart(page, '第一道活塞环')
  await confirmWithoutAnswer(page, '**/updatePur')
  await inSheet(page, '取消').click()
  await page.locator('.van-field').filter({ hasText: '船舶名称' }).first().click()
  await page.locator('.van-picker-column__item').filter({ hasText: '泽远 16' }).last().click()
  await page.locator('.van-picker__confirm:visible').click()
  await confirm(page)
  await button(page, '保存').click()
  await expect(page.getByText('请选择备件')).toBeVisible()
})

test('submits no application while its ship is being changed', async ({ page, signIn }) => {
  await signIn('chenlixin')
  await startApplication(page, '澜沧 7')
  const ship = page.locator('.van-field').filter({ hasText: '船舶名称' }).first()
  async function changeShip() {
    await ship.click()
    await page.locator('.van-picker-column__item').filter({ hasText: '泽远 16' }).last().click()
    await page.locator('.van-picker__confirm:visible').click()
  }
  await page.route('**/getOneById*', (route) => route.abort(), { times: 1 })
  await changeShip()
  await expect(page.getByRole('dialog', { name: '服务器失去连接' })).toBeVisible()
  await confirm(page)
  await expect(ship.getByRole('textbox')).toHaveValue('澜沧 7')

  const sent = record(page)
  const release = await holdRequests(page, '**/getOneById*', { times: 1 })
  await changeShip()
  await button(page, '提交').dispatchEvent('click')
  release()
  await expect(page.getByRole('dialog', { name: '更换船舶将清空已选备件' })).toBeVisible()
  expect(sent.map(({ name }) => name)).toEqual(['getOneById'])
})

test('adds a part once: from the catalogue at the third try, and by hand in a new sheet', async ({
  page,
  signIn,
}) => {
  await signIn('linguodong')
  await page.goto('/#/spares/SparesApplyEdit?id=sparepart-sp-appl')
  await pickPart(page, '高压油管')
  for (const _ of [1, 2]) await confirmWithoutAnswer(page, '**/updatePur')
  await inSheet(page, '确定').click()
  await confirm(page)
  await expect(sheet(page)).toHaveCount(0)
  expect.soft(namesIn(await read(page, 'sparepart-sp-appl'))).toEqual(['机械密封', '高压油管'])

  async function describePart() {
    await button(page, '新增备件').click()
    await sheet(page).locator('.van-field').click()
    for (const name of ['甲板机械', '锚机', '确定'])
      await page.locator('.nv-tree:visible').getByText(name, { exact: true }).click()
    for (const label of ['备件名称', '备件号', '规格型号', '图纸编号'])
      await sheet(page).locator('.van-field').filter({ hasText: label }).locator('textarea').fill('止链器销')
    await sheet(page).locator('.van-field').filter({ hasText: '单位' }).click()
    await page.locator('.van-picker__confirm:visible').click()
  }
  await describePart()
  await confirmWithoutAnswer(page, '**/saveAddByEdit')
  await inSheet(page, '取消').click()
  await describePart()
  await inSheet(page, '确定').click()
  await expect(sheet(page)).toHaveCount(0)
  const names = namesIn(await read(page, 'sparepart-sp-appl'))
  expect(names.filter((name) => name === '止链器销')).toHaveLength(1)
})

/**
 * Lets the delivery contain one part twice for one device and once for another, in lines without an id. Returns what
 * stores 1 piece of each.
 */
async function removeLineIds(page: Page) {
  let stored = 0
  await page.route('**/selectDetail*', async (route) => {
    const response = await route.fetch()
    const body = await response.json()
    const { id, ...line } = body.data.details[0].details[0]
    const linesFor = (parentDeviceId: string, ...outstanding: number[]) => ({
      parentDeviceId,
      details: outstanding.map((quantity) => ({ ...line, notInStoreQuantity: quantity - stored })),
    })
    body.data.details = [linesFor('engine', 2, 3), linesFor('pump', 4)]
    await route.fulfill({ response, json: body })
  })
  return async (route: Route) => {
    stored = 1
    await route.abort()
  }
}

for (const hasIds of [true, false])
  test(`sends no partial delivery again after a try without a connection, ${hasIds ? 'with' : 'without'} line ids`, async ({
    page,
    signIn,
  }) => {
    const storeWithoutAnswer = hasIds ? loseAnswer : await removeLineIds(page)
    await signIn('linguodong')
    await openTask(page, '备件待入库')
    await fillInDelivery(page, '1', '其余未到')
    await page.route(
      '**/inStore',
      async (route) => {
        await page.route('**/pb/**', (other) => other.abort())
        await storeWithoutAnswer(route)
      },
      { times: 1 },
    )
    const store = button(page, '入库')
    await store.click()
    await confirm(page)
    await store.click()
    await expect(page.getByRole('dialog', { name: '仍要再次提交吗' })).toBeVisible()
    await confirm(page)
    await expect(page.getByRole('dialog', { name: '服务器失去连接' })).toBeVisible()
    await confirm(page)
    await page.unroute('**/pb/**')
    const sent = record(page)
    await store.click()
    await expect(page.getByText('该单据已处理')).toBeVisible()
    expect(sent.map(({ name }) => name)).not.toContain('inStore')
  })
