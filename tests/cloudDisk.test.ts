import type { Page } from '@playwright/test'
import { pdf } from '../backend/fleet/sampleFiles.ts'
import { button, confirm, expect, holdRequests, loseAnswer, openAt, record, test } from './app'

const row = (page: Page, name: string) => page.locator('.nv-file:visible', { hasText: name })
const transfers = (page: Page) => button(page, '传输列表').click()

/** The server carries out the next operation, but its answer is lost. */
const loseNextAnswer = (page: Page) => page.route('**/cloudDiskFolder/api/**', loseAnswer, { times: 1 })

async function openFolder(page: Page) {
  await openAt(page, '#/clouddisk')
  await row(page, '澜沧 7 机务资料').click()
  await expect(row(page, '坞修照片')).toBeVisible()
}

test('continues uploads on other screens, retries a rejected one, and shows them only to their own account', async ({
  page,
  signIn,
}) => {
  await signIn('chenlixin')
  await openFolder(page)
  await page.route('**/appendix/api/uploadFiles', (route) => route.fulfill({ json: { code: 'FILE_001' } }), {
    times: 1,
  })
  const release = await holdRequests(page, '**/addDiskFiles*')
  const file = (name: string) => ({ name, mimeType: 'text/plain', buffer: Buffer.from(name) })
  await page.locator('input[type=file]').setInputFiles([file('甲板日志.txt'), file('轮机日志.txt')])
  await expect(page.getByText('添加上传任务成功')).toBeVisible()

  await openAt(page, '#/fun')
  await expect(page.getByText('维修保养')).toBeVisible()
  release()
  await openFolder(page)
  await expect(page.locator('.van-badge')).toHaveText('1')
  await transfers(page)
  await page.getByText('上传列表').click()
  await expect(page.getByText('上传完成(1)')).toBeVisible()
  await expect(page.getByText('上传失败，请重新上传')).toBeVisible()
  await button(page, '重试').click()
  await expect(page.getByText('上传完成(2)')).toBeVisible()
  await page.goBack()
  await expect(row(page, '甲板日志.txt')).toHaveCount(1)
  await expect(row(page, '轮机日志.txt')).toHaveCount(1)

  const openTransfers = async () => {
    await openAt(page, '#/clouddisk/transmission')
    await page.getByText('上传列表').click()
  }
  await page.reload()
  await expect(row(page, '设备说明书')).toBeVisible()
  await openTransfers()
  await expect(page.getByText('上传完成(2)')).toBeVisible()
  await signIn('gaomingyuan')
  await openTransfers()
  await expect(page.getByRole('tabpanel', { name: '上传列表' })).toHaveText('暂无数据')
})

test('moves a file into a subfolder, but not to the root or the folder that contains it', async ({
  page,
  signIn,
}) => {
  await signIn('chenlixin')
  await openFolder(page)
  const move = async () => {
    await row(page, '舵机间进油阀').getByRole('checkbox').click()
    await button(page, '移动').click()
    await expect(page.getByText('(已选：企业云盘)')).toBeVisible()
  }
  await move()
  await button(page, '移动(1)').click()
  await expect(page.getByText('只有文件夹可以移动到根目录')).toBeVisible()
  await confirm(page)
  await row(page, '澜沧 7 机务资料').click()
  await expect(page.getByText('(已选：澜沧 7 机务资料)')).toBeVisible()
  await button(page, '移动(1)').click()
  await expect(page.getByText('文件已在目标文件夹中')).toBeVisible()
  await confirm(page)

  await move()
  await row(page, '澜沧 7 机务资料').click()
  await row(page, '坞修照片').click()
  await row(page, '船底板').click()
  // The back key goes up one folder, and the file is still to be moved.
  await page.goBack()
  await expect(page.getByText('(已选：坞修照片)')).toBeVisible()
  const sent = record(page)
  await button(page, '移动(1)').click()
  await expect(row(page, '第一季度安全检查报告.pdf')).toBeVisible()
  await expect(row(page, '舵机间进油阀')).toHaveCount(0)
  expect(sent.find(({ name }) => name === 'moveDiskItems')?.fields).toMatchObject([{ type: 'FILE' }])

  await row(page, '坞修照片').click()
  await expect(row(page, '舵机间进油阀')).toBeVisible()
  await page.goBack()
  await expect(row(page, '第一季度安全检查报告.pdf')).toBeVisible()
  await page.goBack()
  await expect(row(page, '设备说明书')).toBeVisible()
})

test('shows that a folder was created or deleted although the answer was lost', async ({ page, signIn }) => {
  await signIn('chenlixin')
  await openAt(page, '#/clouddisk')
  const confirmAndExpect = async (outcome: string) => {
    await confirm(page)
    await expect(page.getByRole('dialog').getByText(outcome)).toBeVisible()
    await confirm(page)
  }
  await loseNextAnswer(page)
  await button(page, '新建文件夹').click()
  await page.getByPlaceholder('请输入文件夹名称').fill('航次资料')
  await confirmAndExpect('服务器失去连接')
  await expect(row(page, '航次资料')).toBeVisible()
  await loseNextAnswer(page)
  await row(page, '空文件夹').getByRole('checkbox').click()
  await button(page, '删除').click()
  await confirmAndExpect('操作成功')
  await expect(row(page, '空文件夹')).toHaveCount(0)
})

test('deletes the picture that is shown, although another download has finished meanwhile', async ({
  page,
  signIn,
}) => {
  await signIn('chenlixin')
  await openFolder(page)
  const download = async (name: string) => {
    await row(page, name).getByRole('checkbox').click()
    await button(page, '下载').click()
    await expect(row(page, name).getByRole('checkbox')).not.toBeChecked()
  }
  const saved = page.waitForEvent('download')
  await download('舵机间进油阀')
  expect((await saved).suggestedFilename()).toMatch(/^舵机间进油阀.*png$/)
  const release = await holdRequests(page, '**/singleDownLoadFile*')
  await download('主甲板克令吊')
  await transfers(page)
  await row(page, '舵机间进油阀').click()
  await expect(button(page, '保存到相册')).toBeVisible()

  const arrived = page.waitForEvent('download')
  release()
  await arrived
  await button(page, '删除').click()
  await confirm(page)
  await expect(page.getByText('下载完成(1)')).toBeVisible()
  await expect(row(page, '主甲板克令吊')).toBeVisible()

  // Only the downloaded copy was deleted. Deleting the file on the disk works, too, although the answer is lost.
  await page.goBack()
  await row(page, '舵机间进油阀').click()
  await loseNextAnswer(page)
  await button(page, '删除').click()
  await confirm(page)
  await expect(row(page, '主甲板克令吊')).toBeVisible()
  await expect(row(page, '舵机间进油阀')).toHaveCount(0)
})

const pages = (page: Page) => page.locator('canvas')
const isDrawn = (page: Page, index: number) =>
  pages(page)
    .nth(index)
    .evaluate((canvas: HTMLCanvasElement) => {
      const { width, height } = canvas
      const bytes = width ? canvas.getContext('2d')?.getImageData(0, 0, width, height).data : undefined
      // Dark and opaque: an empty canvas is transparent.
      return bytes?.some((red, at) => at % 4 === 0 && red < 100 && bytes[at + 3] === 255) ?? false
    })

test('shows all fifty pages of a PDF, and keeps only the near ones in memory', async ({ page, signIn }) => {
  await signIn('chenlixin')
  await openFolder(page)
  await row(page, '第一季度安全检查报告.pdf').click()
  await expect(pages(page)).toHaveCount(50)
  await expect.poll(() => isDrawn(page, 0)).toBe(true)
  expect(await isDrawn(page, 49)).toBe(false)
  await pages(page).last().scrollIntoViewIfNeeded()
  await expect.poll(() => isDrawn(page, 49)).toBe(true)
  await expect.poll(() => isDrawn(page, 0)).toBe(false)

  // Pinching enlarges it.
  const fingers = await page.context().newCDPSession(page)
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', ...at: number[]) =>
    fingers.send('Input.dispatchTouchEvent', { type, touchPoints: at.map((x, id) => ({ x, y: 400, id })) })
  const widthNow = async () => (await pages(page).last().boundingBox())?.width ?? 0
  const width = await widthNow()
  await touch('touchStart', 150, 250)
  await touch('touchMove', 100, 300)
  await touch('touchEnd')
  await expect.poll(widthNow).toBeCloseTo(2 * width, -1)

  await page.setViewportSize({ width: 844, height: 390 })
  await expect(pages(page).last()).toBeInViewport()
})

test('shows further pages of a PDF after a retry when the connection was lost, and stops loading when it is closed', async ({
  page,
  signIn,
}) => {
  const file = Buffer.from(pdf(...Array.from({ length: 50 }, (_, at) => `${at} ${'log '.repeat(10_000)}`)))
  let connection: 'works' | 'fails' | 'stalls' = 'works'
  await page.route('**/files/**', (route) => {
    if (connection === 'fails') return route.abort()
    if (connection === 'stalls') return
    const [, from = 0, to = file.length - 1] =
      /=(\d+)-(\d+)/.exec(route.request().headers().range ?? '')?.map(Number) ?? []
    const body = file.subarray(from, to + 1)
    const headers = { 'Accept-Ranges': 'bytes', 'Content-Range': `bytes ${from}-${to}/${file.length}` }
    const status = body.length < file.length ? 206 : 200
    return route.fulfill({ status, headers, contentType: 'application/pdf', body })
  })
  await signIn('chenlixin')
  await openFolder(page)
  await row(page, '第一季度安全检查报告.pdf').click()
  await expect.poll(() => isDrawn(page, 0)).toBe(true)
  for (const at of [40, 20]) {
    connection = 'fails'
    await pages(page).nth(at).scrollIntoViewIfNeeded()
    const retry = page.getByRole('button', { name: '重试' })
    await expect(retry).toBeVisible()
    connection = 'works'
    await retry.click()
    await expect.poll(() => isDrawn(page, at)).toBe(true)
  }
  // Leaving the screen aborts its requests.
  connection = 'stalls'
  await pages(page).first().scrollIntoViewIfNeeded()
  await expect(page.locator('.progress')).toHaveCount(1)
  await page.goBack()
  await expect(row(page, '坞修照片')).toBeVisible()
  await expect(page.locator('.progress')).toHaveCount(0)
})
