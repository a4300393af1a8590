import type { Page } from '@playwright/test'
import { button, expect, loseAnswer, openAt, record, test } from './app'

const row = (page: Page, name: string) => page.locator('.nv-file:visible', { hasText: name })

async function openFolder(page: Page, name = '澜沧 7 机务资料') {
  await openAt(page, '#/clouddisk')
  await row(page, name).click()
  await expect(page.locator('.van-nav-bar__title', { hasText: name })).toBeVisible()
}
const file = (name: string) => ({ name, mimeType: 'text/plain', buffer: Buffer.from(name) })
const pick = (page: Page, names: string[]) => page.locator('input[type=file]').setInputFiles(names.map(file))

test('downloads all files of a folder, and counts each one when it is complete', async ({ page, signIn }) => {
  await signIn('chenlixin')
  await openFolder(page)
  const saved = new Set<string>()
  page.on('download', async (download) => {
    if (!(await download.failure())) saved.add(download.suggestedFilename())
  })
  await page.goBack()
  await row(page, '澜沧 7 机务资料').getByRole('checkbox').click()
  await button(page, '下载').click()
  await openAt(page, '#/clouddisk/transmission')
  await expect(page.getByText(/下载完成\(2\d\)/)).toBeVisible({ timeout: 20_000 })
  await expect(page.getByText(/等待下载\(/)).toHaveCount(0)
  await expect.poll(() => saved.size).toBeGreaterThan(24)
})

test('adds a file to its folder once, although the answer was lost', async ({ page, signIn }) => {
  await signIn('chenlixin')
  await openFolder(page)
  // The server adds it, and the answer is lost.
  await page.route('**/addDiskFiles', loseAnswer, { times: 1 })
  await pick(page, ['甲板日志.txt'])
  await page.locator('.van-dialog').getByText('确认', { exact: true }).click()
  await openAt(page, '#/clouddisk/transmission')
  await page.getByText('上传列表').click()
  await button(page, '重试').click()
  await expect(page.getByText('上传完成(1)')).toBeVisible()
  await openFolder(page)
  await expect(row(page, '甲板日志')).toHaveCount(1)
})

test('pauses uploads until the connection is back and the user has logged in again', async ({
  page,
  signIn,
  context,
}) => {
  await signIn('chenlixin')
  await openFolder(page, '设备说明书')
  const sent = record(page)
  await context.setOffline(true)
  await pick(page, ['1.txt', '2.txt', '3.txt', '4.txt', '5.txt'])
  const dialog = page.getByRole('dialog').filter({ hasText: '服务器失去连接' })
  await dialog.getByRole('button').click()
  await expect(dialog).toBeHidden()
  // The first upload fails. Then a single request checks the connection for all files.
  await page.waitForTimeout(500)
  // The folder may still be loading.
  expect(sent.filter(({ name }) => name !== 'getDiskFilePage')).toHaveLength(2)
  await expect(dialog).toBeHidden()

  await context.clearCookies()
  await context.setOffline(false)
  await page.getByPlaceholder('请输入您的账号').fill('chenlixin')
  await page.getByPlaceholder('请输入登录密码').fill('navora2026')
  await page.getByRole('checkbox', { name: '我已阅读' }).locator('.van-icon').click()
  await page.getByRole('button', { name: '登 录' }).click()
  for (const name of ['1.txt', '5.txt']) await expect(row(page, name)).toHaveCount(1)
})

test('uploads one file at a time, so that other requests can get through', async ({ page, signIn }) => {
  await signIn('chenlixin')
  await openFolder(page)
  await page.route('**/uploadFiles', () => {})
  await pick(
    page,
    ['1', '2', '3', '4', '5', '6', '7', '8', '9', '10', '11'].map((name) => `${name}.txt`),
  )
  await expect(page.getByText('只添加了前 9 个')).toBeVisible()
  await page.locator('.van-dialog').getByText('确认', { exact: true }).click()
  await openAt(page, '#/clouddisk/transmission')
  await page.getByText('上传列表').click()
  await expect(page.getByText('等待上传(9)')).toBeVisible()
  await expect(page.getByText('已上传0%')).toHaveCount(1)
})

test('loads two pictures at a time, and gives up stalled ones', async ({ page, signIn }) => {
  await signIn('chenlixin')
  await page.clock.install()
  const requested = new Set<string>()
  await page.route('**/files/**', (route) => {
    requested.add(route.request().url())
  })
  const ids = Array.from({ length: 60 }, (_, at) => `appendix-${2 * at}`)
  await openAt(page, `#/public/file?appendixIds=${ids}`)
  await expect(page.getByText('.png').nth(6)).toBeVisible()
  await expect.poll(() => requested.size).toBe(2)
  // No further pictures start while these are stalled. In the end they are given up.
  await page.clock.runFor('15:00')
  expect(requested.size).toBe(2)
  await page.clock.runFor('06:00')
  await expect.poll(() => requested.size).toBe(4)
  // Pictures that are no longer visible make room for those of the next screen.
  await openAt(page, '#/clouddisk')
  await row(page, '澜沧 7 机务资料').click()
  await expect.poll(() => requested.size).toBe(6)
})

test('shows and saves a picture whose name contains URL characters', async ({ page, signIn }) => {
  await signIn('chenlixin')
  await openFolder(page, '设备说明书')
  const dot =
    'iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNk+M9QDwADhgGAWjR9awAAAABJRU5ErkJggg=='
  const picture = { name: '1#主机 50%.png', mimeType: 'image/png', buffer: Buffer.from(dot, 'base64') }
  await page.locator('input[type=file]').setInputFiles(picture)
  await row(page, '1#主机 50%.png').click()
  const shown = page.locator('img[alt="1#主机 50%.png"]')
  await expect.poll(() => shown.evaluate((image: HTMLImageElement) => image.naturalWidth)).toBe(1)

  const sent = record(page)
  const saved = page.waitForEvent('download')
  await button(page, '保存到相册').dblclick()
  expect((await saved).suggestedFilename()).toContain('主机 50')
  await expect(page.getByText('保存成功')).toBeVisible()
  expect(sent.filter(({ name }) => name === 'singleDownLoadFile')).toHaveLength(1)
})

/** Runs the client as a native app, on a phone that stores files as long as there is space. */
async function runAsNativeApp(page: Page) {
  await page.addInitScript(() => {
    const files = new Map<string, string>()
    const album: string[] = []
    const phone = { files, album, room: Number.POSITIVE_INFINITY }
    type Options = { path: string; data: string }
    const methods: Record<string, (options: Options) => unknown> = {
      stat: ({ path }) => files.get(path) ?? Promise.reject(new Error('no such file')),
      writeFile({ path }) {
        files.set(path, '')
        return { uri: `file:///${path}` }
      },
      async appendFile({ path, data }) {
        if (data.length > phone.room) throw new Error('the phone is full')
        // Other files have time to take the same name.
        await new Promise((later) => setTimeout(later, 100))
        files.set(path, files.get(path) + atob(data))
      },
      deleteFile: ({ path }) => files.delete(path),
      getAlbumsPath: () => ({ path: '/media' }),
      savePhoto: ({ path }) => album.push(path),
    }
    // The native bridge keeps one byte for each letter of the names in a form.
    const { send } = XMLHttpRequest.prototype
    const short = (name: string) =>
      name.replace(/./g, (letter) => String.fromCharCode(letter.charCodeAt(0) & 255))
    XMLHttpRequest.prototype.send = function (body) {
      const form = new FormData()
      if (body instanceof FormData)
        body.forEach((value, field) => {
          if (typeof value === 'string') form.append(field, value)
          else form.append(field, value, short(value.name))
        })
      return send.call(this, body instanceof FormData ? form : body)
    }
    const headers = [...Object.keys(methods), 'createAlbum'].map((name) => ({ name, rtype: 'promise' }))
    Object.assign(window, {
      phone,
      androidBridge: {},
      Capacitor: {
        PluginHeaders: ['Filesystem', 'Media'].map((name) => ({ name, methods: headers })),
        nativePromise: async (_plugin: string, name: string, options: Options) => methods[name]?.(options),
      },
    })
  })
  await page.reload()
  return <Answer>(look: (phone: { files: Map<string, string>; album: string[]; room: number }) => Answer) =>
    page.evaluate(`(${look})(phone)`) as Promise<Answer>
}

test('gives downloads with the same name different file names, saves pictures in the album, and handles a full phone', async ({
  page,
  signIn,
}) => {
  await signIn('chenlixin')
  await openFolder(page, '设备说明书')
  const phone = await runAsNativeApp(page)
  await openFolder(page, '设备说明书')
  await pick(page, ['日志.txt'])
  await expect(row(page, '日志.txt')).toHaveCount(1)
  await pick(page, ['日志.txt'])
  await expect(row(page, '日志.txt')).toHaveCount(2)
  const select = async (index: number) => row(page, '日志.txt').nth(index).getByRole('checkbox').click()
  await select(0)
  await select(1)
  await button(page, '下载').click()
  await expect
    .poll(() => phone(({ files }) => [...files]))
    .toEqual([
      ['日志.txt', expect.stringMatching(/txt$/)],
      ['日志 (1).txt', expect.stringMatching(/txt$/)],
    ])

  await phone((its) => {
    its.room = 0
  })
  await select(0)
  await button(page, '下载').click()
  await openAt(page, '#/clouddisk/transmission')
  await expect(page.getByText('下载失败，请重新下载')).toBeVisible()
  await expect(page.getByText('下载完成(2)')).toBeVisible()
  expect(await phone(({ files }) => files.size)).toBe(2)

  await phone((its) => {
    its.room = 1e9
  })
  await openFolder(page)
  await row(page, '舵机间进油阀').click()
  await button(page, '保存到相册').click()
  await expect(page.getByText('保存成功')).toBeVisible()
  expect(await phone(({ album, files }) => [album.length, files.size])).toEqual([1, 2])
})
