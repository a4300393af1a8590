import { getRequestListener } from '@hono/node-server'
import type { Hono } from 'hono'
import type { Plugin } from 'vite'

// The URL of a file in the object store starts with two slashes, because its key starts with one.
const standInPaths = /^\/(pb\/|files\/|saas\/|fleetMap\/|\/)/

/** Serves the stand-in server from Vite's development server. A change in its code restarts it with new samples. */
export function standInServer(): Plugin {
  return {
    name: 'stand-in-server',
    apply: 'serve',
    configureServer(vite) {
      if (process.env.VITEST) return
      let current: { module: unknown; app: Hono } | undefined
      vite.middlewares.use(async (request, response, next) => {
        if (!standInPaths.test(request.url ?? '')) return next()
        const module = await vite.ssrLoadModule('/backend/app.ts')
        if (current?.module !== module) current = { module, app: module.createApp() }
        await getRequestListener(current.app.fetch)(request, response)
      })
    },
  }
}
