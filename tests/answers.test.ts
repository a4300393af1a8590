import type { Page, Route } from '@playwright/test'
import { expect, openAt, test } from './app'

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true })
const dialog = (page: Page) => page.locator('.van-dialog:visible')
const answer = (page: Page, word: string) => dialog(page).getByText(word, { exact: true }).click()

/** The report that all of this is done to, as the server has it. */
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

/** What becomes of the first try. */
const fates = {
  'is refused': (route: Route) => route.fulfill({ json: { code: 'X' } }),
  'never arrives': (route: Route) => route.abort(),
  async 'arrives and is not answered'(route: Route) {
    await route.fetch()
    await route.abort()
  },
}

/** What has happened to the report since it was opened. */
const before: Record<string, (page: Page, content: string) => Promise<unknown>> = {
  nothing: async () => {},
  async 'a save of their own'(page, content) {
    await button(page, '新增项目').last().click()
    await page.getByLabel('检查项目及要求').fill(content)
    await button(page, '保存').click()
    await expect(page.getByText('保存成功')).toBeVisible()
  },
  async "a colleague's change"(page, content) {
    const report = await stored(page)
    report.detailInfoList[1].detailList.push({ checkContent: content })
    await ask(page, 'api/saveOrSubmitReport', { ...report, appendixIds: 'appendix-1', wetherSubmit: null })
  },
}

for (const [fate, meet] of Object.entries(fates))
  test(`what is sent and ${fate} is told as the server holds it, and can be finished`, async ({
    page,
    signIn,
  }) => {
    test.slow()
    await signIn('linguodong')
    const isRefused = fate === 'is refused'
    const hasArrived = fate.startsWith('arrives')
    for (const [since, happen] of Object.entries(before))
      for (const kind of ['save', 'new', 'step'])
        await test.step(`${kind} after ${since}`, async () => {
          const own = `${kind}, ${since}`
          await openAt(page, `#/maintain/checkEdit?id=${id}`)
          await happen(page, `before ${own}`)
          const name = page.getByLabel('填写人')
          await name.fill(own)
          if (kind === 'new') {
            await button(page, '新增项目').first().click()
            await page.getByLabel('检查项目及要求').fill(own)
          }
          const send = () => button(page, kind === 'step' ? '提交' : '保存').click()
          await page.route('**/saveOrSubmitReport', meet, { times: 1 })
          await send()

          const isTaken = kind === 'step' && hasArrived
          const told = isTaken ? '该单据已处理' : isRefused ? /失败/ : '服务器失去连接'
          await expect(dialog(page)).toContainText(told)
          await answer(page, '确认')
          expect((await stored(page)).statusFlag === '10').toBe(isTaken)
          if (!isTaken) {
            await expect(name).toHaveValue(own)
            await send()
            if (kind === 'new' && !isRefused) {
              await expect(dialog(page)).toContainText('可能已经送达')
              await answer(page, hasArrived ? '取消' : '确认')
            }
            if (kind !== 'new' || !hasArrived) await expect(page.getByText(/成功/).last()).toBeVisible()
          }

          await expect
            .poll(() => stored(page))
            .toMatchObject({ fillerDutyName: own, statusFlag: kind === 'step' ? '10' : '05' })
          const added = contents(await stored(page))
          expect(added.filter((content) => content === own)).toHaveLength(kind === 'new' ? 1 : 0)
          expect(new Set(added).size).toBe(added.length)
          await openAt(page, '#/home')
          if (await dialog(page).isVisible()) await answer(page, '确认')
          await expect(page.locator('.nv-home')).toBeVisible()
          await ask(page, 'api/returnReport', { id })
        })
  })
