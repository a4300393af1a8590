import { listFields } from '../src/api/listFields'
import { type RouteName, routes } from '../src/routes'
import { expect, test } from './app'

/** The arguments that screens take from their URL. */
const argNames =
  'id taskId taskid billId purchaseId enquiryId servicerId vesselId crtId seafarerId dutyId tenancy year voyage'
const args = new URLSearchParams(argNames.split(' ').map((name) => [name, 'none']))

/** A record in which every list is replaced by something else. */
const listless = Object.fromEntries(listFields.map((name, index) => [name, ['', {}, [null]][index % 3]]))
const lines = Object.fromEntries(listFields.map((name) => [name, [null, listless]]))

const answers = {
  'sends no data': { json: { code: '200', data: null } },
  'sends lists without rows': { json: { code: '200', data: { records: [], total: 0 } } },
  'sends lines without fields': { json: { code: '200', data: { ...lines, total: 1 } } },
  'sends null instead of a line': { json: { code: '200', data: [null] } },
  'rejects everything': { json: { code: 'SYS_001', message: 'refused' } },
  fails: { status: 500, body: 'not even JSON' },
}

/** English, so that texts that exist in Chinese only are found, too. */
test.use({ locale: 'en-US' })

for (const [behaviour, answer] of Object.entries(answers)) {
  test(`opens every screen without errors when the server ${behaviour}`, async ({ page, signIn }) => {
    page.setDefaultTimeout(5000)
    await signIn('chenlixin')
    let screen = ''
    const faults: string[] = []
    page.on('pageerror', (error) => faults.push(`${screen}: ${error.message}`))
    page.on('console', (line) => {
      if (line.type() === 'error' && !line.text().startsWith('Failed to load'))
        faults.push(`${screen}: ${line.text()}`)
    })
    await page.route('**/pb/**', (route) => route.fulfill(answer))

    for (const name of Object.keys(routes) as RouteName[]) {
      screen = name
      const [path] = routes[name]
      await page.evaluate((hash) => {
        document.querySelector('.holder > *')?.classList.add('former')
        location.hash = hash
      }, `${path}?${args}`)
      await page
        .waitForFunction(() => {
          const current = document.querySelector('.holder > :not(.former)')
          return current?.textContent?.trim() && !document.querySelector('.progress')
        })
        .catch(() => faults.push(`${name}: stays blank or keeps loading`))
      const placeholders = page.locator('[placeholder]')
      const texts = [
        await page.innerText('body'),
        ...(await placeholders.evaluateAll((boxes) => boxes.map((box) => box.getAttribute('placeholder')))),
      ].join()
      // The user's name may be Chinese.
      const stored = await page.evaluate(() => JSON.stringify(localStorage))
      const chinese = (texts.match(/\p{Script=Han}+/gu) ?? []).filter((text) => !stored.includes(text))
      if (chinese.length) faults.push(`${name} says ${chinese}`)
    }
    expect(faults).toEqual([])
  })
}
