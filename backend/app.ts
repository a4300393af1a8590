import { type Context, Hono } from 'hono'
import { getCookie } from 'hono/cookie'
import { ApiError, type RequestFields } from './answers.ts'
import type { Endpoints, Handler } from './area.ts'
import { serveFleetMap } from './areas/certificates/fleetMap.ts'
import { serveFiles } from './areas/common/files.ts'
import { areas } from './areas/index.ts'
import { newFleet } from './fleet/index.ts'
import { inLanguage, type Language, newTranslationMemory } from './words.ts'

/** The language that the client speaks: that of its cookie, else the device's. */
function languageOf(context: Context): Language {
  const device = context.req.header('Accept-Language')?.split(',')[0]
  return (getCookie(context, 'language') ?? device ?? '').toLowerCase().includes('en') ? 'en' : 'zh'
}

/**
 * The stand-in server: the API below "/pb/", the file server and the object store, all in memory. Each one made has
 * a fleet of its own.
 */
export function createApp() {
  const app = new Hono()
  const fleet = newFleet()
  const memory = newTranslationMemory(fleet.names)

  /** A figure is told without what adding binary fractions leaves. */
  const told = (field: string, value: unknown) =>
    typeof value === 'number' ? Number(value.toFixed(6)) : memory.told(field, value)

  async function fieldsOf(context: Context): Promise<RequestFields> {
    if (context.req.method === 'GET') return context.req.query()
    const type = context.req.header('Content-Type') ?? ''
    if (type.includes('json')) return JSON.parse((await context.req.text()) || '{}', memory.heard)
    if (type.includes('form')) return context.req.parseBody()
    return {}
  }

  /** Wraps what an endpoint gives back, or why it refuses, as the client expects it. */
  const answer = (work: (context: Context) => unknown) => async (context: Context) => {
    const send = (envelope: { code: string; data: unknown; message: string }) =>
      context.body(inLanguage(languageOf(context), JSON.stringify(envelope, told)), 200, {
        'Content-Type': 'application/json',
      })
    try {
      const data = await work(context)
      return data instanceof Response ? data : send({ code: '200', data: data ?? null, message: '' })
    } catch (failure) {
      if (failure instanceof ApiError)
        return send({ code: failure.code, message: failure.message, data: null })
      throw failure
    }
  }

  const answerUser = (work: Handler) =>
    answer(async (context) => {
      const account = fleet.logins.whoAsks(context)
      if (!account) return context.json({ code: 401, message: '请重新登录' }, 401)
      const asked = await fieldsOf(context)
      // Who sails is shown what their own ship has.
      if (account.ship && context.req.method === 'GET') asked.vesselId = account.ship.vesselId
      return work(asked, account, context)
    })
  const endpoints: Endpoints = {
    get: (path, work) => app.get(`/pb${path}`, answerUser(work)),
    post: (path, work) => app.post(`/pb${path}`, answerUser(work)),
    postOpen: (path, work) =>
      app.post(
        `/pb${path}`,
        answer(async (context) => work(await fieldsOf(context), context)),
      ),
  }

  for (const area of areas) area(endpoints, fleet)
  fleet.tellNews()
  serveFleetMap(app)
  serveFiles(app, endpoints, fleet)

  const unwritten = answerUser((_asked, _account, context) => {
    console.log(
      `nobody has written ${context.req.method} ${context.req.path} yet: answered with an empty success`,
    )
  })
  app.all('/pb/*', unwritten)
  app.onError((error, context) => {
    console.error(error)
    return context.json({ code: 500, message: error.message }, 500)
  })
  return app
}
