import { serveStatic } from '@hono/node-server/serve-static'
import type { Hono } from 'hono'

/** Where the client for this server is built: `dist/` is left to the real one. */
export const clientFolder = '.standin'

/** Serves a client as the README has it: a piece has come with its first fetching, and isn't asked for again. */
export const serveClient = (app: Hono, root = clientFolder) =>
  app.use(
    '/*',
    serveStatic({
      root,
      onFound: (_file, { req, header }) =>
        header('Cache-Control', req.path.startsWith('/assets/') ? 'max-age=31536000' : 'no-cache'),
    }),
  )
