import { randomUUID } from 'node:crypto'
import type { Context } from 'hono'
import { getCookie, setCookie } from 'hono/cookie'
import type { Account } from './company.ts'

const cookie = 'JSESSIONID'

/** Who is logged in: the cookie that the client sends stands for an account. */
export function newLogins() {
  const accounts = new Map<string, Account>()
  return {
    whoAsks: (context: Context) => accounts.get(getCookie(context, cookie) ?? ''),
    letIn(context: Context, account: Account) {
      const login = randomUUID()
      accounts.set(login, account)
      setCookie(context, cookie, login, { path: '/', httpOnly: true, sameSite: 'Lax' })
    },
    letOut: (context: Context) => accounts.delete(getCookie(context, cookie) ?? ''),
  }
}
