import type { AxiosRequestConfig } from 'axios'
import { beforeEach, expect, it, vi } from 'vitest'
import { allTexts, t } from '../i18n'
import { newLogin, onExpired, onTrouble, refusal, request, underWay } from './request'

/** Answers in the server's place; the rest of the HTTP library is the real one. */
const wire = vi.hoisted(() => ({ answer: (): unknown => undefined }))
vi.mock('axios', async (original) => {
  const real = await original<typeof import('axios')>()
  const settle = async (config: AxiosRequestConfig) => {
    const answer = Object(await wire.answer())
    if (answer.status === 200) return { ...answer, config }
    const status = answer.status
    throw new real.AxiosError('failed', '', config as never, {}, status ? { ...answer, config } : undefined)
  }
  real.default.defaults.adapter = settle as never
  return real
})

const toLogin = vi.fn()
onExpired(toLogin)
const tell = vi.fn()
onTrouble(tell)
beforeEach(async () => {
  vi.clearAllMocks()
  await allTexts()
})

const told = () => tell.mock.calls.flat()

it.each([{ code: '200', data: 1 }, { data: 1 }])('%j is a success', async (body) => {
  wire.answer = () => ({ status: 200, data: body })
  expect(await request({})).toEqual(body)
})

it.each([{ code: 'AUTH_001', message: 'no' }, { code: '401' }, { code: 200 }])(
  '%j is refused without a word, for the screen to tell',
  async (body) => {
    wire.answer = () => ({ status: 200, data: body })
    const failure = await request({}).catch((refused) => refused)
    expect(failure).toEqual(body)
    expect(refusal(failure)).toBe(body.code)
    expect(told()).toEqual([])
    expect(toLogin).not.toHaveBeenCalled()
  },
)

it.each([
  [401, { code: 401 }, undefined],
  [403, { code: 403 }, undefined],
  [403, { code: '403' }, 'network.403'],
  // English has no text for it.
  [400, {}, 'network.timeout'],
  [500, 'not even JSON', 'network.500'],
  [418, {}, 'network.timeout'],
  [undefined, {}, '服务器失去连接'],
])('status %s with %j tells the user %s, or goes to the login', async (status, data, text) => {
  wire.answer = () => ({ status, data })
  await expect(request({})).rejects.toMatchObject({ status })
  expect(told()).toEqual(text ? [t(text)] : [])
  expect(toLogin).toHaveBeenCalledTimes(text ? 0 : 1)
  expect(underWay.value).toBe(0)
})

const fileSaying = (words: object) => new Blob([JSON.stringify(words)], { type: 'application/json' })

it('knows what the server says in place of a file, and a file from its words', async () => {
  wire.answer = () => ({ status: 200, data: fileSaying({ code: 'FILE_001' }) })
  await expect(request({})).rejects.toEqual({ code: 'FILE_001' })
  wire.answer = () => ({ status: 401, data: fileSaying({ code: 401 }) })
  await expect(request({})).rejects.toMatchObject({ status: 401 })
  expect(toLogin).toHaveBeenCalledOnce()
  expect(told()).toEqual([])
  const picture = new Blob(['{"code":"FILE_001"}'], { type: 'image/png' })
  wire.answer = () => ({ status: 200, data: picture })
  expect(await request({})).toBe(picture)
})

it("takes another server's page for no answer", async () => {
  wire.answer = () => ({ status: 200, data: '\n<!DOCTYPE html><title>Harbour wifi</title>' })
  await expect(request({})).rejects.toThrow()
  expect(told()).toEqual([t('服务器失去连接')])
})

it('tells what it could not even send, once the login has taken the place of the screen', async () => {
  const order: string[] = []
  toLogin.mockImplementationOnce(() => order.push('login'))
  tell.mockImplementationOnce((text) => order.push(text))
  const circle: Record<string, unknown> = {}
  circle.itself = circle
  await expect(request({ method: 'post', data: circle })).rejects.toThrow()
  expect(order).toEqual(['login', t('请求出错')])
})

it('does not throw out a new user for the late answer to the former one', async () => {
  let release: undefined | (() => void)
  wire.answer = () =>
    new Promise((answer) => {
      release = () => answer({ status: 401, data: { code: 401 } })
    })
  const late = request({}).catch(() => {})
  await vi.waitFor(() => expect(release).toBeDefined())
  newLogin()
  release?.()
  await late
  expect(toLogin).not.toHaveBeenCalled()
})
