import type { AxiosRequestConfig } from 'axios'
import { beforeEach, expect, it, vi } from 'vitest'
import { loadTexts, t } from '../i18n'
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

/** Answers in place of the server; the rest of axios is the real one. */
const server = vi.hoisted(() => ({ answer: (_url?: string): unknown => undefined }))
vi.mock('axios', async (original) => {
  const real = await original<typeof import('axios')>()
  const settle = async (config: AxiosRequestConfig) => {
    const answer = Object(await server.answer(config.url))
    if (answer.status === 200) return { ...answer, config }
    const status = answer.status
    throw new real.AxiosError('failed', '', config as never, {}, status ? { ...answer, config } : undefined)
  }
  real.default.defaults.adapter = settle as never
  return real
})

const relogin = (isSameUser: boolean) => ({ pendingLogin: Promise.resolve(isSameUser), canWait: true })
const askForLogin = vi.fn()
onLoginExpired(askForLogin)
const showError = vi.fn()
onRequestError(showError)
beforeEach(async () => {
  vi.clearAllMocks()
  askForLogin.mockReset()
  await loadTexts()
})

const shownErrors = () => showError.mock.calls.flat()

it.each([{ code: '200', data: 1 }, { code: '' }, { code: 0 }, { code: null, data: 1 }, { data: null }])(
  'returns %j, an answer of the server',
  async (data) => {
    server.answer = () => ({ status: 200, data })
    expect(await request({})).toEqual(data)
  },
)

it("removes nulls from lists of records and whatever isn't a list, but keeps nulls among numbers", async () => {
  const lines = [null, { name: 'ring', children: '' }]
  const record = {
    details: lines,
    records: [null],
    deviceList: '',
    children: { id: '1' },
    months: [1, null, 3],
    periods: [['2602', [['days', 14]]]],
  }
  server.answer = () => ({ status: 200, data: { code: '200', data: [null, record] } })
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
])("reports a lost connection when %j arrives, which isn't from the server", async (data) => {
  server.answer = () => ({ status: 200, data })
  const failure = await request({ method: 'post' }).catch((error) => error)
  expect(mayHaveArrived(failure)).toBe(true)
  expect(shownErrors()).toEqual([t('服务器失去连接')])
})

it.each([{ code: 'AUTH_001', message: 'no' }, { code: '401' }, { code: 200 }])(
  'throws %j without an error dialog, because the screen tells the user',
  async (body) => {
    server.answer = () => ({ status: 200, data: body })
    const failure = await request({}).catch((error) => error)
    expect(failure).toEqual(body)
    expect(errorCodeOf(failure)).toBe(body.code)
    expect(shownErrors()).toEqual([])
    expect(askForLogin).not.toHaveBeenCalled()
  },
)

it.each([
  [401, { code: 401 }, undefined],
  [403, { code: 403 }, undefined],
  [403, { code: '403' }, 'network.403'],
  // The catalogue has no English text for 400.
  [400, {}, 'network.timeout'],
  [500, 'not even JSON', 'network.500'],
  [418, {}, 'network.timeout'],
  [undefined, {}, '服务器失去连接'],
])('after status %s with %j shows %s, or opens the login', async (status, data, text) => {
  server.answer = () => ({ status, data })
  await expect(request({})).rejects.toMatchObject({ status })
  expect(shownErrors()).toEqual(text ? [t(text)] : [])
  expect(askForLogin).toHaveBeenCalledTimes(text ? 0 : 1)
  expect(pendingRequests.value).toBe(0)
})

const json = (body: object) => new Blob([JSON.stringify(body)], { type: 'application/json' })
const page = new Blob(['<p>Harbour wifi</p>'], { type: 'text/html; charset=utf-8' })
const picture = new Blob(['{"code":"FILE_001"}'], { type: 'image/png' })
const settings = json({ code: 'A1', speed: 12 })

it.each([
  ['deck.png', picture, picture],
  ['plan.pdf', json({ code: 'FILE_001' }), { code: 'FILE_001' }],
  ['plan.pdf', page, t('服务器失去连接')],
  ['manual.html', page, page],
  ['settings.json', settings, settings],
  ['settings.json', json({ code: 'FILE_001', message: 'gone' }), { code: 'FILE_001', message: 'gone' }],
])('tells the file %s from an error that arrives in its place', async (name, data, result) => {
  server.answer = () => ({ status: 200, data })
  expect(
    await requestFile({}, name).catch((failure) =>
      failure.message && !failure.code ? failure.message : failure,
    ),
  ).toEqual(result)
})

it('repeats reads but not writes after an expired login', async () => {
  const expired = { status: 401, data: json({ code: 401 }) }
  const expireOnce = () => {
    const answers: object[] = [expired, { status: 200, data: { code: '200' } }]
    server.answer = () => answers.shift()
  }
  askForLogin.mockReturnValue(relogin(true))
  expireOnce()
  expect(await request({})).toEqual({ code: '200' })
  expireOnce()
  const failure = await request<never>({ method: 'post' }).catch((error) => error)
  expect([failure.status, mayHaveArrived(failure)]).toEqual([401, false])
  askForLogin.mockReturnValue(relogin(false))
  expireOnce()
  await expect(request({ url: '/another' })).rejects.toMatchObject({ status: 401 })
  expect(shownErrors()).toEqual([])
})

it('opens the login only once for a request that the user has no right to', async () => {
  const rights = '/roleMenu/query/getListByUserId'
  const ok = { status: 200, data: { code: '200' } }
  const forbidden = { status: 403, data: { code: 403 } }
  const answers: Record<string, object> = { '/allowed': ok, [rights]: ok }
  askForLogin.mockImplementation(() => {
    answers[rights] = ok
    startNewLogin(true)
    return relogin(true)
  })
  server.answer = (url) => answers[url ?? ''] ?? forbidden
  const send = (url: string, method = 'get', id = '') =>
    request({ url, method, params: { id } }).catch(() => {})
  const countLogins = async (...args: Parameters<typeof send>) => {
    askForLogin.mockClear()
    await send(...args)
    return askForLogin.mock.calls.length
  }
  expect([await countLogins('/read'), shownErrors()]).toEqual([1, [t('network.403')]])
  // A missing right is missing for every document.
  expect(await countLogins('/read', 'get', 'another')).toBe(0)
  expect([await countLogins('/write', 'post'), await countLogins('/write', 'post')]).toEqual([1, 0])
  // That stays so after the step has worked for another document.
  answers['/write'] = ok
  await send('/write', 'post')
  delete answers['/write']
  expect(await countLogins('/write', 'post')).toBe(0)
  expect(shownErrors()).toEqual(Array(4).fill(t('network.403')))
  // The same URL opens the login again when the login has really expired.
  delete answers[rights]
  expect(await countLogins('/write', 'post')).toBe(1)
  // Each expired login opens it.
  for (const _time of [1, 2]) {
    delete answers['/allowed']
    askForLogin.mockImplementationOnce(() => {
      answers['/allowed'] = ok
      startNewLogin(true)
      return relogin(true)
    })
    expect(await countLogins('/allowed')).toBe(1)
  }
  expect(shownErrors()).toHaveLength(4)
})

it('opens the login before it reports a request that could not be created', async () => {
  const order: string[] = []
  askForLogin.mockImplementationOnce(() => order.push('login'))
  showError.mockImplementationOnce((message) => order.push(message))
  const circular: Record<string, unknown> = {}
  circular.self = circular
  await expect(request({ method: 'post', data: circular })).rejects.toThrow()
  expect(order).toEqual(['login', t('请求出错')])
})

it('shows no error for requests of `withoutErrorDialog`, even late ones, but for all others', async () => {
  let disconnect: undefined | (() => void)
  server.answer = () =>
    new Promise((resolve) => {
      disconnect = () => resolve({})
    })
  const silentRequest = withoutErrorDialog(() => request<never>({})).catch(() => {})
  await vi.waitFor(() => expect(disconnect).toBeDefined())
  server.answer = () => ({})
  await request({}).catch(() => {})
  expect(shownErrors()).toEqual([t('服务器失去连接')])
  disconnect?.()
  await silentRequest
  expect(shownErrors()).toHaveLength(1)
})

it('keeps the new user logged in when a late 401 of the previous user arrives', async () => {
  let answerLate: undefined | (() => void)
  server.answer = () =>
    new Promise((resolve) => {
      answerLate = () => resolve({ status: 401, data: { code: 401 } })
    })
  const lateRequest = request({}).catch(() => {})
  await vi.waitFor(() => expect(answerLate).toBeDefined())
  startNewLogin()
  answerLate?.()
  await lateRequest
  expect(askForLogin).not.toHaveBeenCalled()
})
