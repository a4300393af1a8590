import { serveStatic } from '@hono/node-server/serve-static'
import type { Hono } from 'hono'

/** The build for this server. `dist/` is for the build for a real one. */
export const clientFolder = '.standin'

/** Serves the client's files. Browsers cache those in `/assets/`, whose names change with their content. */
export const serveClient = (app: Hono, root = clientFolder) =>
  app.use(
    '/*',
    serveStatic({
      root,
      onFound: (_file, { req, header }) =>
        header('Cache-Control', req.path.startsWith('/assets/') ? 'max-age=31536000' : 'no-cache'),
    }),
  )
