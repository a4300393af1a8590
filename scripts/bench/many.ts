import type { Page } from '@playwright/test'
import { median, slowProcessor } from './pages.ts'

const few = 20
const many = 1000

/** Opens the list of transfers. Gives the time until its files are shown. Runs in the page. */
async function openTransfers() {
  // One way at a time: the former one back may not have ended.
  await window.drawn(() => document.querySelector('.shield, .progress') === null)
  const opened = performance.now()
  location.hash = '/clouddisk/transmission'
  const shown = await window.drawn(() => document.querySelector('.nv-file') !== null)
  history.back()
  await window.drawn(() => document.querySelector('.nv-task') !== null)
  return shown - opened
}

/** Takes the kind that the wheel has been turned to. Gives the time until its devices are shown. Runs in the page. */
async function askForDevices() {
  const asked = performance.now()
  const wheels = [...document.querySelectorAll<HTMLElement>('.van-picker__confirm')]
  wheels.find((wheel) => wheel.offsetParent)?.click()
  return (await window.drawn(() => document.querySelector('.nv-sheet .nv-card') !== null)) - asked
}

/** How long a slow phone takes to show what has been transferred, and the devices among which a repair chooses. */
export async function measureMany(page: Page) {
  await slowProcessor(page)
  async function transfers(length: number) {
    const done = Array.from({ length }, (_, at) => ({
      status: 1,
      taskType: '0',
      fileName: `检修记录 ${at}.pdf`,
      size: '212KB',
      createDate: '2026-03-18 09:30:00',
    }))
    await page.evaluate((list) => localStorage.setItem('downloadHistorys', JSON.stringify(list)), done)
    await page.reload({ waitUntil: 'networkidle' })
    const times: number[] = []
    for (let round = 0; round < 6; round++) times.push(await page.evaluate(openTransfers))
    // At first its piece of the client is fetched too.
    return median(times.slice(1))
  }

  let wanted = 0
  await page.route('**/supplyDeviceInfo/**/selectPage*', (route) => {
    const records = Array.from({ length: wanted }, (_, at) => ({
      deviceId: `${at}`,
      deviceName: `舱底泵 ${at}`,
    }))
    return route.fulfill({ json: { code: '200', data: { records, total: wanted } } })
  })
  async function devices(length: number) {
    wanted = length
    const times: number[] = []
    for (let round = 0; round < 6; round++) {
      await page.getByRole('textbox', { name: '设备分类' }).tap()
      // The same kind again asks for nothing.
      await page
        .locator('.van-picker-column__item:visible')
        .nth(round % 2)
        .tap()
      times.push(await page.evaluate(askForDevices))
    }
    return median(times)
  }

  const finished = { few: await transfers(few), many: await transfers(many) }
  await page.evaluate(() => {
    location.hash = '/repair/applyForm?parentsType=zx'
  })
  await page.getByRole('textbox', { name: '船舶名称' }).tap()
  await page.locator('.van-picker__confirm:visible').tap()
  await page.getByRole('tab', { name: '修理项目明细' }).tap()
  await page.getByRole('button', { name: '新增设备' }).tap()
  await page.locator('.van-field:visible', { hasText: '设备名称' }).tap()
  return { transfers: finished, devices: { few: await devices(few), many: await devices(many) } }
}
