import { serveStatic } from '@hono/node-server/serve-static'
import type { Hono } from 'hono'

/** Where the client for this server is built: `dist/` is left to the real one. */
export const clientFolder = '.standin'

export const serveClient = (app: Hono) => app.use('/*', serveStatic({ root: clientFolder }))
