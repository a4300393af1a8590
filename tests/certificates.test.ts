import type { Page } from '@playwright/test'
import { button, confirm, expect, holdRequests, loseAnswer, openTask, record, secondPhone, test } from './app'

const dataOf = (page: Page, path: string) =>
  page.evaluate(async (url) => (await (await fetch(url)).json()).data, `/pb${path}`)
const today = new Date().toLocaleDateString('sv-SE', { timeZone: 'Asia/Shanghai' })

/** Taps Save, expects an error message and closes it. */
async function expectSaveError(page: Page, message: string) {
  await button(page, '保存').click()
  await expect(page.getByRole('dialog').filter({ hasText: message })).toBeVisible()
  await button(page, '确认').click()
}
/** Selects an entry in a picker, by default the one that is preselected. */
async function pick(page: Page, label: string, entry?: string) {
  await page.getByLabel(label, { exact: true }).click()
  if (entry) await page.locator('.van-picker-column__item', { hasText: entry }).click()
  await page.locator('.van-picker__confirm').click()
}

test('renews a certificate from its task, with three files of which one fails at first', async ({
  page,
  signIn,
}) => {
  await signIn('chenlixin')
  const former = await dataOf(page, '/certificate/query/getCrtByPk?id=certificate-crtwarning')
  const sent = record(page)
  const bodies = (name: string) => sent.filter((one) => one.name === name).map((one) => one.fields)
  await openTask(page, '船舶证书即将到期')

  await pick(page, '签发日期')
  await pick(page, '到期日期')
  await page.getByLabel('换证费用').fill('12.5')
  await page.locator('input[type=file]').setInputFiles(
    ['正本.pdf', '附页.pdf', '附页.pdf'].map((name, index) => ({
      name,
      mimeType: 'application/pdf',
      buffer: Buffer.from('x'.repeat(1536 * (index + 1))),
    })),
  )
  await expectSaveError(page, '币种不能为空')
  await pick(page, '币种', '美元')

  const stored: string[] = []
  await page.route('**/saas/**', (route) => {
    const address = decodeURIComponent(route.request().url())
    const isFirst = !stored.some((one) => one.includes('正本'))
    if (route.request().method() === 'PUT') stored.push(address)
    if (!isFirst || !address.includes('正本')) return route.continue()
    return route.fulfill({ status: 403, headers: { 'Access-Control-Allow-Origin': '*' } })
  })
  await expectSaveError(page, '保存失败')
  await expect(page.locator('.nv-files li', { hasText: '上传失败' })).toHaveText([/正本/])
  expect(bodies('saveFiles').concat(bodies('changeCrt'))).toEqual([])

  await button(page, '保存').click()
  await expect(page.getByText('保存成功!')).toBeVisible()
  await expect(page).toHaveURL(/Task/)
  await expect(page.locator('.nv-task', { hasText: '船舶证书即将到期' })).toHaveCount(0)
  // Each has its own name, and only the failed one is uploaded twice.
  expect(new Set(stored).size).toBe(4)
  expect(stored).toHaveLength(4)
  const [{ newAppendixs }] = bodies('saveFiles') as [{ newAppendixs: { appendixSize: string }[] }]
  expect(newAppendixs.map((one) => one.appendixSize)).toEqual(['1.50KB', '3.00KB', '4.50KB'])
  const [renewal] = bodies('changeCrt')
  expect(renewal).toEqual({
    ...former,
    startDate: today,
    endDate: today,
    usefulLife: 0,
    validTime: ' ',
    replacementCost: '12.5',
    currencyId: 'USD',
    currency: '美元',
    currencyEn: 'USD',
    appendixFileUrls: expect.stringMatching(/^appendix-\d+(,appendix-\d+){2}$/),
    appendixUrls: '',
  })

  await page.goto('/#/cert/list')
  await page.locator('.nv-card', { hasText: former.crtName }).first().click()
  await page.getByText('附件').click()
  await expect(page.locator('.nv-files li')).toHaveText([/正本/, /附页/, /附页/])
})

test('sends a renewal again if it never arrived, also with another name', async ({ page, signIn }) => {
  await signIn('chenlixin')
  const release = await holdRequests(page, '**/getCrtListByCondition?*')
  await openTask(page, '船舶证书即将到期')
  // The form doesn't wait for the list.
  await pick(page, '签发日期')
  release()
  await pick(page, '到期日期')
  await page.getByLabel('中文名称').fill('防止空气污染证书')
  await page.route('**/changeCrt', (route) => route.abort(), { times: 1 })
  await expectSaveError(page, '服务器失去连接')
  await button(page, '保存').click()
  await expect(page.getByText('保存成功!')).toBeVisible()
})

test('renews a certificate once, although the form is open on a second phone', async ({ page, signIn }) => {
  await signIn('chenlixin')
  const other = await secondPhone(page)
  const sent = record(other)
  for (const phone of [other, page]) {
    await phone.goto('/#/cert/change?id=certificate-crtwarning')
    await pick(phone, '签发日期')
    await pick(phone, '到期日期')
  }
  await page.getByLabel('中文名称').fill('防止空气污染证书')
  await button(page, '保存').click()
  await expect(page.getByText('保存成功!')).toBeVisible()
  await expectSaveError(other, '该单据已处理')
  expect(sent.map((one) => one.name)).not.toContain('changeCrt')
  await other.context().close()

  await openTask(page, '船舶证书即将到期', 'message')
  await expect(page.getByText('该单据已处理，无需再次操作')).toBeVisible()
  await expect(page.locator('.nv-card')).toContainText(today)
  await expect(button(page, '保存')).toHaveCount(0)
})

test('lets users renew a certificate although they may not read the list', async ({ page, signIn }) => {
  await signIn('chenlixin')
  await page.route('**/getCrtListByCondition?*', (route) => route.fulfill({ json: { code: 'X' } }))
  await page.goto('/#/cert/change?id=certificate-crtwarning')
  await pick(page, '签发日期')
  await pick(page, '到期日期')
  await button(page, '保存').click()
  await expect(page.getByText('保存成功!')).toBeVisible()
})

const testAtIpAddress = test.extend({
  baseURL: ({ baseURL }, use) => use(baseURL?.replace('localhost', '127.0.0.1')),
})
testAtIpAddress('uploads a file when the client is opened by its IP address', async ({ page, signIn }) => {
  await signIn('chenlixin')
  await openTask(page, '船舶证书即将到期')
  await pick(page, '签发日期')
  await pick(page, '到期日期')
  await page.getByLabel('换证费用').fill('12.5')
  await pick(page, '币种', '美元')
  await page
    .locator('input[type=file]')
    .setInputFiles({ name: '正本.pdf', mimeType: 'application/pdf', buffer: Buffer.from('x') })
  await button(page, '保存').click()
  await expect(page.getByText('保存成功!')).toBeVisible()
})

test('completes a survey from its task, and then opens the next certificate on the tab with its surveys', async ({
  page,
  signIn,
}) => {
  await signIn('chenlixin')
  const sent = record(page)
  const id = 'certificate-surveydelay'
  const survey = await dataOf(page, `/certificateSurvey/query/getSurveyByPk?surveyId=${id}`)
  await openTask(page, '证书检验已超期')
  await expect(page.getByRole('heading', { name: '北辰 23：载重线证书年度检验' })).toBeVisible()
  await expectSaveError(page, '检验完成日期不能为空')
  await pick(page, '检验完成日期')
  await pick(page, '下次检验项目', '中间检验')
  await pick(page, '下次检验机构', '海事管理机构')
  await pick(page, '下次检验日期')
  await page.getByLabel('窗口期（前）').fill('0')
  await button(page, '保存').click()
  await expect(page).toHaveURL(/Task/)
  await expect(page.locator('.nv-task', { hasText: '证书检验已超期' })).toHaveCount(0)
  expect(sent.find((one) => one.name === 'saveCrtSurvey')?.fields).toEqual({
    currentSurvey: { ...survey, surveyFinishDate: today },
    nextSurvey: {
      crtId: survey.crtId,
      version: survey.version,
      surveyItemId: 'intermediate',
      surveyItem: '中间检验',
      surveyBodyId: 'msa',
      surveyBody: '海事管理机构',
      surveyDate: today,
      windowPeriodFront: '0',
      windowPeriodBack: '',
      remark: '',
    },
  })

  const surveys = page.getByRole('tab', { name: '检验信息' })
  const open = () => page.locator('.nv-card', { hasText: '国际载重线证书' }).first().click()
  await page.goto('/#/cert/list')
  await open()
  await expect(surveys).toHaveAttribute('aria-selected', 'true')
  await expect(page.getByRole('tabpanel', { name: '检验信息' }).getByRole('heading')).toHaveText([
    '中间检验',
    '年度检验',
  ])
  await page.goBack()
  await open()
  await expect(surveys).toHaveAttribute('aria-selected', 'false')
})

test('completes a survey only once, also from forms on other phones', async ({ page, signIn }) => {
  await signIn('chenlixin')
  const survey = await dataOf(page, '/certificateSurvey/query/getSurveyByPk?surveyId=certificate-surveydelay')
  const complete = async (phone: Page) => {
    await pick(phone, '检验完成日期')
    await pick(phone, '下次检验项目', '中间检验')
    await pick(phone, '下次检验机构')
    await pick(phone, '下次检验日期')
    await button(phone, '保存').click()
  }
  const expectMessage = (phone: Page, message: string) =>
    expect(phone.getByRole('dialog').filter({ hasText: message })).toBeVisible()

  // Two other phones have the form open: one opened it for the survey, one for the certificate.
  const others = [await secondPhone(page), await secondPhone(page)]
  const forms = ['surveyId=certificate-surveydelay', 'id=of-certificate-surveydelay']
  for (const [index, phone] of [...others, page].entries()) {
    await phone.goto(`/#/cert/check/complete?${forms[index] ?? forms[0]}`)
    await expect(button(phone, '保存')).toBeVisible()
  }

  await page.route('**/saveCrtSurvey', loseAnswer, { times: 1 })
  await page.route('**/getSurveyByPk?*', (route) => route.abort(), { times: 2 })
  await complete(page)
  await expectMessage(page, '服务器失去连接')
  await confirm(page)
  await page.unroute('**/getSurveyByPk?*')
  await button(page, '保存').click()
  await expectMessage(page, '该单据已处理')
  await confirm(page)
  await expect(page).toHaveURL(/home/)

  for (const phone of others) {
    await complete(phone)
    await expectMessage(phone, '该单据已处理')
    await phone.context().close()
  }
  await openTask(page, '证书检验已超期', 'message')
  await expect(page.getByText('该单据已处理，无需再次操作')).toBeVisible()
  await expect(page.locator('.nv-card')).toContainText(today)
  await expect(button(page, '保存')).toHaveCount(0)

  const { records } = await dataOf(
    page,
    `/certificateSurvey/query/getCrtSurveyListByCondition?crtId=${survey.crtId}&version=${survey.version}`,
  )
  expect(records.map((one: typeof survey) => one.surveyItem)).toEqual(['中间检验', '年度检验'])
})

test.describe('in English', () => {
  test.use({ locale: 'en-US' })

  test('sends no expiry date for a certificate that never expires, and the Chinese names of its options', async ({
    page,
    signIn,
  }) => {
    await signIn('chenlixin')
    const sent = record(page)
    await page.goto('/#/cert/add')
    await page.getByLabel('Chinese name').fill('压载水管理证书')
    await pick(page, 'Vessel', 'Nanyu 5')
    await pick(page, 'Certificate type', 'Class certificate')
    await pick(page, 'Issuing agency', 'Maritime authority')
    await pick(page, 'Date of issue')
    await pick(page, 'Expiry date')
    await page.getByText('Never expires').click()
    await expect(page.getByLabel('Expiry date')).toHaveCount(0)
    await button(page, 'Save').click()
    await expect(page.getByText('Saved successfully')).toBeVisible()
    expect(sent.filter((one) => one.name === 'interimCredentials')).toEqual([])
    expect(sent.find((one) => one.name === 'addCrt')?.fields).toMatchObject({
      vesselId: 'nanyu5',
      crtTypeId: 'class',
      crtType: '船级证书',
      issueDept: '海事管理机构',
      startDate: today,
      usefulLife: 1,
      endDate: '',
      windowPeriodFront: '',
      commonUseFlag: '1',
      appendixFileUrls: '',
    })
  })

  test("filters the company's certificates by state, and opens one", async ({ page, signIn }) => {
    await signIn('chenlixin')
    const sent = record(page)
    await page.goto('/#/cert/corporationCharterList')
    const names = page.locator('.nv-card-title')
    await expect(names).toHaveCount(8)
    await page.getByText('All statuses').click()
    await page
      .getByRole('menuitem', { name: 'Normal' })
      .or(page.locator('.van-cell', { hasText: 'Normal' }))
      .click()
    await expect(names).toHaveCount(6)
    expect(sent.at(-1)?.fields).toMatchObject({
      crtStatus: 'succes',
      currentPage: '1',
      orderColunm: 'crtName',
    })
    await page.locator('.nv-card', { hasText: 'Business Licence' }).click()
    await expect(page.locator('.nv-facts > div', { hasText: 'Validity period' })).toContainText(
      'Never expires',
    )
    await page.getByRole('tab', { name: 'Renewal history' }).click()
    await expect(names.filter({ visible: true })).toHaveText(['Business Licence'])
    await page.goBack()
    await expect(names).toHaveCount(6)
  })
})
