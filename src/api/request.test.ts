import type { AxiosRequestConfig } from 'axios'
import { beforeEach, expect, it, vi } from 'vitest'
import { allTexts, t } from '../i18n'
import {
  errorCodeOf,
  mayHaveArrived,
  onLoginExpired,
  onRequestError,
  pendingRequests,
  request,
  requestFile,
  startNewLogin,
  withoutErrorDialog,
} from './request'

/** Answers in the server's place; the rest of the HTTP library is the real one. */
const wire = vi.hoisted(() => ({ answer: (_url?: string): unknown => undefined }))
vi.mock('axios', async (original) => {
  const real = await original<typeof import('axios')>()
  const settle = async (config: AxiosRequestConfig) => {
    const answer = Object(await wire.answer(config.url))
    if (answer.status === 200) return { ...answer, config }
    const status = answer.status
    throw new real.AxiosError('failed', '', config as never, {}, status ? { ...answer, config } : undefined)
  }
  real.default.defaults.adapter = settle as never
  return real
})

const relogin = (isBack: boolean) => ({ isBack: Promise.resolve(isBack), canWait: true })
const toLogin = vi.fn()
onLoginExpired(toLogin)
const tell = vi.fn()
onRequestError(tell)
beforeEach(async () => {
  vi.clearAllMocks()
  toLogin.mockReset()
  await allTexts()
})

const told = () => tell.mock.calls.flat()

it.each([{ code: '200', data: 1 }, { code: '' }, { code: 0 }, { code: null, data: 1 }, { data: null }])(
  'gives %j, which the server says',
  async (data) => {
    wire.answer = () => ({ status: 200, data })
    expect(await request({})).toEqual(data)
  },
)

it('has no holes among lines and nothing else in place of a list, while figures keep their places', async () => {
  const parts = [null, { name: 'ring', children: '' }]
  const lines = {
    details: parts,
    records: [null],
    deviceList: '',
    children: { id: '1' },
    months: [1, null, 3],
    periods: [['2602', [['days', 14]]]],
  }
  wire.answer = () => ({ status: 200, data: { code: '200', data: [null, lines] } })
  expect(await request({})).toEqual({
    code: '200',
    data: [
      {
        details: [{ name: 'ring', children: null }],
        records: [],
        deviceList: null,
        children: null,
        months: [1, null, 3],
        periods: [['2602', [['days', 14]]]],
      },
    ],
  })
})

it.each([
  '<!DOCTYPE html><title>Harbour wifi</title>',
  '<script>location="/login"</script>',
  '<?xml version="1.0"?><portal/>',
  'OK',
  '',
  null,
  { portal: '10.0.0.1' },
  [{ code: '200' }],
])('takes %j for the answer of somebody else', async (data) => {
  wire.answer = () => ({ status: 200, data })
  const failure = await request({ method: 'post' }).catch((refused) => refused)
  expect(mayHaveArrived(failure)).toBe(true)
  expect(told()).toEqual([t('服务器失去连接')])
})

it.each([{ code: 'AUTH_001', message: 'no' }, { code: '401' }, { code: 200 }])(
  '%j is refused without a word, for the screen to tell',
  async (body) => {
    wire.answer = () => ({ status: 200, data: body })
    const failure = await request({}).catch((refused) => refused)
    expect(failure).toEqual(body)
    expect(errorCodeOf(failure)).toBe(body.code)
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
  expect(pendingRequests.value).toBe(0)
})

const words = (said: object) => new Blob([JSON.stringify(said)], { type: 'application/json' })
const page = new Blob(['<p>Harbour wifi</p>'], { type: 'text/html; charset=utf-8' })
const picture = new Blob(['{"code":"FILE_001"}'], { type: 'image/png' })
const settings = words({ code: 'A1', speed: 12 })

it.each([
  ['deck.png', picture, picture],
  ['plan.pdf', words({ code: 'FILE_001' }), { code: 'FILE_001' }],
  ['plan.pdf', page, t('服务器失去连接')],
  ['manual.html', page, page],
  ['settings.json', settings, settings],
  ['settings.json', words({ code: 'FILE_001', message: 'gone' }), { code: 'FILE_001', message: 'gone' }],
])('knows whether what comes for %s is that file', async (name, data, result) => {
  wire.answer = () => ({ status: 200, data })
  expect(
    await requestFile({}, name).catch((failure) =>
      failure.message && !failure.code ? failure.message : failure,
    ),
  ).toEqual(result)
})

it('asks again for what was refused since the login had expired, and sends nothing again', async () => {
  const expired = { status: 401, data: words({ code: 401 }) }
  const answers = () => {
    const left: object[] = [expired, { status: 200, data: { code: '200' } }]
    wire.answer = () => left.shift()
  }
  toLogin.mockReturnValue(relogin(true))
  answers()
  expect(await request({})).toEqual({ code: '200' })
  answers()
  const failure = await request<never>({ method: 'post' }).catch((refused) => refused)
  expect([failure.status, mayHaveArrived(failure)]).toEqual([401, false])
  toLogin.mockReturnValue(relogin(false))
  answers()
  await expect(request({ url: '/another' })).rejects.toMatchObject({ status: 401 })
  expect(told()).toEqual([])
})

it('asks for one login only where a request is refused whoever is logged in', async () => {
  const rights = '/roleMenu/query/getListByUserId'
  const fine = { status: 200, data: { code: '200' } }
  const refused = { status: 403, data: { code: 403 } }
  const answers: Record<string, object> = { '/allowed': fine, [rights]: fine }
  toLogin.mockImplementation(() => {
    answers[rights] = fine
    startNewLogin(true)
    return relogin(true)
  })
  wire.answer = (url) => answers[url ?? ''] ?? refused
  const ask = (url: string, method = 'get', id = '') =>
    request({ url, method, params: { id } }).catch(() => {})
  const logins = async (...asked: Parameters<typeof ask>) => {
    toLogin.mockClear()
    await ask(...asked)
    return toLogin.mock.calls.length
  }
  expect([await logins('/read'), told()]).toEqual([1, [t('network.403')]])
  // Who lacks a right lacks it for every document.
  expect(await logins('/read', 'get', 'another')).toBe(0)
  expect([await logins('/write', 'post'), await logins('/write', 'post')]).toEqual([1, 0])
  // Nor does it help that the step has worked for another document.
  answers['/write'] = fine
  await ask('/write', 'post')
  delete answers['/write']
  expect(await logins('/write', 'post')).toBe(0)
  expect(told()).toEqual(Array(4).fill(t('network.403')))
  // Refused before, it may still lack no more than a login that has expired again.
  delete answers[rights]
  expect(await logins('/write', 'post')).toBe(1)
  // A login that expires is asked for each time.
  for (const _time of [1, 2]) {
    delete answers['/allowed']
    toLogin.mockImplementationOnce(() => {
      answers['/allowed'] = fine
      startNewLogin(true)
      return relogin(true)
    })
    expect(await logins('/allowed')).toBe(1)
  }
  expect(told()).toHaveLength(4)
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

it('is quiet about what is only looked at once more, however late that fails, and about nothing else', async () => {
  let breakOff: undefined | (() => void)
  wire.answer = () =>
    new Promise((answer) => {
      breakOff = () => answer({})
    })
  const look = withoutErrorDialog(() => request<never>({})).catch(() => {})
  await vi.waitFor(() => expect(breakOff).toBeDefined())
  wire.answer = () => ({})
  await request({}).catch(() => {})
  expect(told()).toEqual([t('服务器失去连接')])
  breakOff?.()
  await look
  expect(told()).toHaveLength(1)
})

it('does not throw out a new user for the late answer to the former one', async () => {
  let release: undefined | (() => void)
  wire.answer = () =>
    new Promise((answer) => {
      release = () => answer({ status: 401, data: { code: 401 } })
    })
  const late = request({}).catch(() => {})
  await vi.waitFor(() => expect(release).toBeDefined())
  startNewLogin()
  release?.()
  await late
  expect(toLogin).not.toHaveBeenCalled()
})
