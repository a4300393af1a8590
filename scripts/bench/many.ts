import type { Page } from '@playwright/test'
import { median, slowProcessor } from './pages.ts'

const few = 20
const many = 1000

/** Opens the list of transfers and returns the time until its files are shown. Runs in the page. */
async function openTransfers() {
  // The previous navigation may not have ended.
  await window.waitUntil(() => document.querySelector('.shield, .progress') === null)
  const start = performance.now()
  location.hash = '/clouddisk/transmission'
  const shown = await window.waitUntil(() => document.querySelector('.nv-file') !== null)
  history.back()
  await window.waitUntil(() => document.querySelector('.nv-task') !== null)
  return shown - start
}

/** Confirms the picked device type and returns the time until its devices are shown. Runs in the page. */
async function loadDevices() {
  const start = performance.now()
  const buttons = [...document.querySelectorAll<HTMLElement>('.van-picker__confirm')]
  buttons.find((button) => button.offsetParent)?.click()
  return (await window.waitUntil(() => document.querySelector('.nv-sheet .nv-card') !== null)) - start
}

/** Measures how long a slow phone takes to show few and many finished transfers, and few and many devices to pick. */
export async function measureMany(page: Page) {
  await slowProcessor(page)
  async function measureTransfers(length: number) {
    const history = Array.from({ length }, (_, index) => ({
      status: 1,
      taskType: '0',
      fileName: `检修记录 ${index}.pdf`,
      size: '212KB',
      createDate: '2026-03-18 09:30:00',
    }))
    await page.evaluate((list) => localStorage.setItem('downloadHistorys', JSON.stringify(list)), history)
    await page.reload({ waitUntil: 'networkidle' })
    const times: number[] = []
    for (let round = 0; round < 6; round++) times.push(await page.evaluate(openTransfers))
    // The first run also loads the chunk.
    return median(times.slice(1))
  }

  let deviceCount = 0
  await page.route('**/supplyDeviceInfo/**/selectPage*', (route) => {
    const records = Array.from({ length: deviceCount }, (_, index) => ({
      deviceId: `${index}`,
      deviceName: `舱底泵 ${index}`,
    }))
    return route.fulfill({ json: { code: '200', data: { records, total: deviceCount } } })
  })
  async function measureDevices(length: number) {
    deviceCount = length
    const times: number[] = []
    for (let round = 0; round < 6; round++) {
      await page.getByRole('textbox', { name: '设备分类' }).tap()
      // Picking the same type again would send no request.
      await page
        .locator('.van-picker-column__item:visible')
        .nth(round % 2)
        .tap()
      times.push(await page.evaluate(loadDevices))
    }
    return median(times)
  }

  const transfers = { few: await measureTransfers(few), many: await measureTransfers(many) }
  await page.evaluate(() => {
    location.hash = '/repair/applyForm?parentsType=zx'
  })
  await page.getByRole('textbox', { name: '船舶名称' }).tap()
  await page.locator('.van-picker__confirm:visible').tap()
  await page.getByRole('tab', { name: '修理项目明细' }).tap()
  await page.getByRole('button', { name: '新增设备' }).tap()
  await page.locator('.van-field:visible', { hasText: '设备名称' }).tap()
  return { transfers, devices: { few: await measureDevices(few), many: await measureDevices(many) } }
}
