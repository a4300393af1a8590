import { getRequestListener } from '@hono/node-server'
import type { Hono } from 'hono'
import type { Plugin } from 'vite'

// A file in the object store has a slash before its key, so its address has two.
const served = /^\/(pb\/|files\/|saas\/|fleetMap\/|\/)/

/** Puts the stand-in server behind the development server; a change in its code starts it anew. */
export function standInServer(): Plugin {
  return {
    name: 'stand-in-server',
    apply: 'serve',
    configureServer(vite) {
      if (process.env.VITEST) return
      let made: { module: unknown; app: Hono } | undefined
      vite.middlewares.use(async (request, response, next) => {
        if (!served.test(request.url ?? '')) return next()
        const module = await vite.ssrLoadModule('/backend/app.ts')
        if (made?.module !== module) made = { module, app: module.createApp() }
        await getRequestListener(made.app.fetch)(request, response)
      })
    },
  }
}
