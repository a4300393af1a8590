import { randomUUID } from 'node:crypto'
import type { Context } from 'hono'
import { getCookie, setCookie } from 'hono/cookie'
import type { Account } from './company.ts'

const cookie = 'JSESSIONID'

/** The logged-in accounts by the session id in the client's cookie. */
export function newLogins() {
  const accounts = new Map<string, Account>()
  return {
    accountOf: (context: Context) => accounts.get(getCookie(context, cookie) ?? ''),
    logIn(context: Context, account: Account) {
      const sessionId = randomUUID()
      accounts.set(sessionId, account)
      setCookie(context, cookie, sessionId, { path: '/', httpOnly: true, sameSite: 'Lax' })
    },
    logOut: (context: Context) => accounts.delete(getCookie(context, cookie) ?? ''),
  }
}
