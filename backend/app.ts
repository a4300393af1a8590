import { type Context, Hono } from 'hono'
import { getCookie } from 'hono/cookie'
import { ApiError, type RequestFields } from './answers.ts'
import type { Endpoints, Handler } from './area.ts'
import { serveFleetMap } from './areas/certificates/fleetMap.ts'
import { serveFiles } from './areas/common/files.ts'
import { areas } from './areas/index.ts'
import { newFleet } from './fleet/index.ts'
import { inLanguage, type Language, newTranslationMemory } from './words.ts'

/** The language from the client's cookie, or that of the device. */
function languageOf(context: Context): Language {
  const device = context.req.header('Accept-Language')?.split(',')[0]
  return (getCookie(context, 'language') ?? device ?? '').toLowerCase().includes('en') ? 'en' : 'zh'
}

/**
 * Creates a stand-in server: the API below "/pb/", the file server and the object store. All data is in memory and
 * belongs to this instance.
 */
export function createApp() {
  const app = new Hono()
  const fleet = newFleet()
  const translations = newTranslationMemory(fleet.names)

  /** Rounds numbers, because sums can have floating-point errors such as 0.30000000000000004. */
  const prepareValue = (field: string, value: unknown) =>
    typeof value === 'number' ? Number(value.toFixed(6)) : translations.rememberSent(field, value)

  async function fieldsOf(context: Context): Promise<RequestFields> {
    if (context.req.method === 'GET') return context.req.query()
    const type = context.req.header('Content-Type') ?? ''
    if (type.includes('json'))
      return JSON.parse((await context.req.text()) || '{}', translations.restoreReceived)
    if (type.includes('form')) return context.req.parseBody()
    return {}
  }

  /** Wraps the result of a handler, or the code of its `ApiError`, in the format that the client expects. */
  const respond = (handler: (context: Context) => unknown) => async (context: Context) => {
    const send = (envelope: { code: string; data: unknown; message: string }) =>
      context.body(inLanguage(languageOf(context), JSON.stringify(envelope, prepareValue)), 200, {
        'Content-Type': 'application/json',
      })
    try {
      const data = await handler(context)
      return data instanceof Response ? data : send({ code: '200', data: data ?? null, message: '' })
    } catch (failure) {
      if (failure instanceof ApiError)
        return send({ code: failure.code, message: failure.message, data: null })
      throw failure
    }
  }

  const respondToUser = (handler: Handler) =>
    respond(async (context) => {
      const account = fleet.logins.accountOf(context)
      if (!account) return context.json({ code: 401, message: '请重新登录' }, 401)
      const request = await fieldsOf(context)
      // A ship account only sees the records of its own ship.
      if (account.ship && context.req.method === 'GET') request.vesselId = account.ship.vesselId
      return handler(request, account, context)
    })
  const endpoints: Endpoints = {
    get: (path, handler) => app.get(`/pb${path}`, respondToUser(handler)),
    post: (path, handler) => app.post(`/pb${path}`, respondToUser(handler)),
    postPublic: (path, handler) =>
      app.post(
        `/pb${path}`,
        respond(async (context) => handler(await fieldsOf(context), context)),
      ),
  }

  for (const area of areas) area(endpoints, fleet)
  fleet.sendSampleMessages()
  serveFleetMap(app)
  serveFiles(app, endpoints, fleet)

  const missingEndpoint = respondToUser((_request, _account, context) => {
    console.log(`${context.req.method} ${context.req.path} isn't implemented: returned an empty success`)
  })
  app.all('/pb/*', missingEndpoint)
  app.onError((error, context) => {
    console.error(error)
    return context.json({ code: 500, message: error.message }, 500)
  })
  return app
}
