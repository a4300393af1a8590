import type { AddressInfo } from 'node:net'
import { serve } from '@hono/node-server'
import type { Page } from '@playwright/test'
import { Hono } from 'hono'
import { cors } from 'hono/cors'
import { createApp } from '../backend/app'
import { expect, openAt, test } from './app'

/** Uploads an attachment as any user could, and returns its id. */
async function attach(page: Page, name: string, content: string, server = '') {
  const post = async (path: string, body: object) =>
    (await (await page.request.post(`${server}/pb/appendix/api/${path}`, body)).json()).data
  const file = { name, mimeType: 'text/plain', buffer: Buffer.from(content) }
  const record = await post('uploadFiles', { multipart: { fileName: file } })
  return (await post('saveFiles', { data: { newAppendixs: [record] } }))[0]
}

test('runs no script from an attached drawing', async ({ page, context, signIn }) => {
  await signIn('linguodong')
  const script = 'localStorage.setItem("taken", localStorage.getItem("userInfo"))'
  const drawing = `<svg xmlns="http://www.w3.org/2000/svg"><script>${script}</script></svg>`
  const id = await attach(page, 'plan.svg', drawing)

  await signIn('chenlixin')
  await openAt(page, `#/public/file?appendixIds=${id}`)
  const saved = page.waitForEvent('download')
  await page.getByText('plan.svg').click()
  expect((await saved).suggestedFilename()).toBe('plan.svg')
  expect(context.pages()).toHaveLength(1)

  // The server doesn't render it at its own address either.
  const url = await page.locator('.nv-files img').getAttribute('src')
  const served = await page.request.get(url ?? '')
  expect(served.headers()).toMatchObject({
    'content-disposition': 'attachment',
    'x-content-type-options': 'nosniff',
  })
  expect(await page.evaluate(() => localStorage.getItem('taken'))).toBe(null)
})

test('offers no deletion on a file screen that was opened from a link', async ({ page, signIn }) => {
  await signIn('chenlixin')
  for (const screen of ['clouddisk/img?', 'public/fileshow?canEdit=true&']) {
    await openAt(page, `#/${screen}title=harmless&url=/files/1/harmless.pdf&fileId=file-8`)
    await expect(page.getByText('harmless')).toBeVisible()
    await expect(page.getByRole('button', { name: /^保存到/ })).toBeVisible()
    await expect(page.getByRole('button', { name: '删除' })).toHaveCount(0)
  }
})

test('runs no script from an attached page if the files are on another origin', async ({
  page,
  context,
  baseURL,
}) => {
  const app = new Hono()
  app.use('*', cors({ origin: baseURL ?? '', credentials: true }))
  // A file server that serves everything as it is.
  app.use('/files/*', async (context, next) => {
    await next()
    context.res.headers.delete('Content-Disposition')
  })
  app.route('/', createApp())
  const server = serve({ fetch: app.fetch, port: 0 })
  await new Promise((listening) => server.once('listening', listening))
  const origin = `http://localhost:${(server.address() as AddressInfo).port}`
  // The client as it is built for that server.
  await page.route('**/assets/index-*.js', async (route) => {
    const response = await route.fetch()
    const body = (await response.text()).replace(/([`'"])\/pb\/\1/, `"${origin}/pb/"`)
    await route.fulfill({ response, body })
  })

  await page.addInitScript(() => localStorage.setItem('xieyi', 'ok'))
  await page.goto('/')
  await page.getByPlaceholder('请输入您的账号').fill('chenlixin')
  await page.getByPlaceholder('请输入登录密码').fill('navora2026')
  await page.getByRole('checkbox', { name: '我已阅读' }).locator('.van-icon').click()
  await page.getByRole('button', { name: '登 录' }).click()
  await expect(page.locator('.nv-home')).toContainText('陈立新')

  const expectDownload = async (name: string) => {
    const saved = page.waitForEvent('download')
    await page.getByText(name).click()
    expect((await saved).suggestedFilename()).toContain(name)
    expect(context.pages()).toHaveLength(1)
  }
  const id = await attach(page, 'page.html', '<script>document.title = "taken"</script>', origin)
  await openAt(page, `#/public/file?appendixIds=${id}`)
  await expectDownload('page.html')
  await openAt(page, '#/clouddisk')
  await page.getByText('澜沧 7 机务资料').click()
  await expectDownload('现场情况说明')
  server.close()
})

test('loads no file from a foreign server that a link names', async ({ page, signIn }) => {
  await signIn('chenlixin')
  const requests: string[] = []
  await page.route('**://stranger.example/**', (route) => {
    requests.push(route.request().url())
    return route.abort()
  })
  for (const screen of ['clouddisk/img?', 'public/fileshow?canEdit=true&'])
    for (const file of ['notice.png', 'notice.pdf', 'notice.html']) {
      const title = `${screen.slice(0, 6)} ${file}`
      await openAt(page, `#/${screen}title=${title}&url=https://stranger.example/${file}&task=1`)
      await expect(page.getByText(title)).toBeVisible()
      await page.waitForTimeout(100)
      await expect(page.getByRole('button', { name: /保存|删除/ })).toHaveCount(0)
    }
  expect(requests).toEqual([])
  expect(page.context().pages()).toHaveLength(1)
})

test('shows files with unusual characters in their names', async ({ page, signIn }) => {
  await signIn('chenlixin')
  await openAt(page, '#/clouddisk')
  await page.getByText('设备说明书').click()
  // U+202E reverses the following characters, so that the second name would look like that of a PDF.
  const names = ['a.constructor', 'plan\u202efdp.exe', '图?b=c.png']
  const dot =
    'iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNk+M9QDwADhgGAWjR9awAAAABJRU5ErkJggg=='
  const files = names.map((name) => ({ name, mimeType: 'image/png', buffer: Buffer.from(dot, 'base64') }))
  await page.locator('input[type=file]').setInputFiles(files)
  await expect(page.getByText('a.constructor')).toBeVisible()
  await expect(page.getByText('planfdp.exe')).toBeVisible()
  await page.getByText('图?b=c.png').click()
  const shown = page.locator('img[alt="图?b=c.png"]')
  await expect.poll(() => shown.evaluate((image: HTMLImageElement) => image.naturalWidth)).toBe(1)
})
