import type { Page } from '@playwright/test'
import { expect, openAt, test } from './app'

type Method = (options: Record<string, unknown>) => unknown

/** Runs the client as an Android app: with its native bridge, and a phone that answers calls. */
async function runAsAndroidApp(page: Page, phone: Record<string, Record<string, Method>>) {
  const headers = Object.entries(phone).map(([name, methods]) => ({
    name,
    methods: Object.keys(methods).map((method) => ({ name: method, rtype: 'promise' })),
  }))
  await page.exposeFunction('askPhone', (plugin: string, method: string, options: Record<string, unknown>) =>
    phone[plugin]?.[method]?.(options),
  )
  await page.addInitScript((PluginHeaders) => {
    const bridge = {
      onmessage: (_answer: { data: string }) => {},
      async postMessage(call: string) {
        const { callbackId, pluginId, methodName, options } = JSON.parse(call)
        const data = await Object(window).askPhone(pluginId, methodName, options)
        bridge.onmessage({ data: JSON.stringify({ callbackId, pluginId, methodName, success: true, data }) })
      },
    }
    Object.assign(window, { androidBridge: bridge, Capacitor: { Plugins: {}, PluginHeaders } })
  }, headers)
  await page.addInitScript({
    path: 'node_modules/@capacitor/android/capacitor/src/main/assets/native-bridge.js',
  })
}

test('restores a remembered password after a restart, and forgets it when the user asks for it', async ({
  page,
}) => {
  const secureStorage = new Map<unknown, unknown>()
  await runAsAndroidApp(page, {
    SecureStorage: {
      internalSetItem: ({ prefixedKey, data }) => void secureStorage.set(prefixedKey, data),
      internalGetItem: ({ prefixedKey }) => ({ data: secureStorage.get(prefixedKey) ?? null }),
      internalRemoveItem: ({ prefixedKey }) => ({ success: secureStorage.delete(prefixedKey) }),
    },
  })
  await page.addInitScript(() => localStorage.setItem('xieyi', 'ok'))
  const password = page.getByPlaceholder('请输入登录密码')
  const remember = page.getByRole('checkbox', { name: '记住密码' })
  async function logIn() {
    await page.getByRole('checkbox', { name: '我已阅读并同意' }).locator('.van-icon').click()
    await page.getByRole('button', { name: '登 录' }).click()
    await expect(page.locator('.nv-home')).toBeVisible()
  }
  async function restartLoggedOut() {
    await openAt(page, '#/user')
    await page.getByText('退出登录').click()
    await page.getByText('退出', { exact: true }).click()
    await expect(password).toBeVisible()
    await page.reload()
  }

  await page.goto('/')
  await page.getByPlaceholder('请输入您的账号').fill('chenlixin')
  await password.fill('navora2026')
  await remember.click()
  await logIn()
  await restartLoggedOut()
  await expect(password).toHaveValue('navora2026')

  await remember.click()
  await logIn()
  await restartLoggedOut()
  await expect(password).toHaveValue('')
  expect(secureStorage.size).toBe(0)
})

test('lets the user take a picture or select any file', async ({ page, signIn }) => {
  await runAsAndroidApp(page, {})
  await signIn('chenlixin')
  await openAt(page, '#/spares/SparesApplyAdd')
  // Android opens the camera only for such a field.
  const camera = page.locator('input[capture][accept="image/*"]')
  await expect(page.locator('.van-uploader', { has: camera })).toContainText('拍照上传')
  await expect(page.locator('input[type=file][accept="*"]')).toHaveCount(1)
  await camera.setInputFiles({ name: 'JPEG_1.jpg', mimeType: 'image/jpeg', buffer: Buffer.from('…') })
  await expect(page.getByText('JPEG_1.jpg')).toBeVisible()
})
