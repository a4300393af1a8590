import { randomUUID } from 'node:crypto'
import { type Context, Hono } from 'hono'
import { getCookie, setCookie } from 'hono/cookie'
import { type Answer, type Asked, type Endpoints, Refusal } from './answers.ts'
import { areas } from './areas.ts'
import { serveFiles } from './files.ts'
import { type Account, newFleet } from './fleet.ts'

/** These answer without a login. */
const open = [
  '/auth/api/loginEnhanced',
  '/auth/api/phoneLogin',
  '/auth/api/retrievePassword',
  '/veriCode/api/send',
]

async function fieldsOf(context: Context): Promise<Asked> {
  if (context.req.method === 'GET') return context.req.query()
  const type = context.req.header('Content-Type') ?? ''
  if (type.includes('json')) return context.req.json().catch(() => ({}))
  if (type.includes('form')) return context.req.parseBody()
  return {}
}

/**
 * The stand-in server: the API below "/pb/", the file server and the object store, all in memory. Each one made has
 * a fleet of its own.
 */
export function createApp() {
  const app = new Hono()
  const fleet = newFleet()
  const logins = new Map<string, Account>()

  const answer = (path: string, work: Answer) => async (context: Context) => {
    const account = logins.get(getCookie(context, 'JSESSIONID') ?? '')
    if (!account && !open.includes(path)) return context.json({ code: 401, message: '请重新登录' }, 401)
    try {
      const data = await work(await fieldsOf(context), account ?? fleet.nobody, context)
      return data instanceof Response ? data : context.json({ code: '200', data: data ?? null, message: '' })
    } catch (failure) {
      if (failure instanceof Refusal)
        return context.json({ code: failure.code, message: failure.message, data: null })
      throw failure
    }
  }
  const endpoints: Endpoints = {
    get: (path, work) => app.get(`/pb${path}`, answer(path, work)),
    post: (path, work) => app.post(`/pb${path}`, answer(path, work)),
  }

  /** Logs an account in: the cookie that the client sends from now on stands for it. */
  fleet.letIn = (context, account) => {
    const login = randomUUID()
    logins.set(login, account)
    setCookie(context, 'JSESSIONID', login, { path: '/', httpOnly: true, sameSite: 'Lax' })
  }
  fleet.letOut = (context) => logins.delete(getCookie(context, 'JSESSIONID') ?? '')

  for (const area of areas) area(endpoints, fleet)
  serveFiles(app, endpoints, fleet)

  const unwritten = answer('', (_asked, _account, context) => {
    console.log(
      `nobody has written ${context.req.method} ${context.req.path} yet: answered with an empty success`,
    )
    return null
  })
  app.all('/pb/*', unwritten)
  app.onError((error, context) => {
    console.error(error)
    return context.json({ code: 500, message: error.message }, 500)
  })
  return app
}
