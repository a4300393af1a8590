import { serve } from '@hono/node-server'
import { serveStatic } from '@hono/node-server/serve-static'
import { createApp } from './app.ts'

const app = createApp()
app.use('/*', serveStatic({ root: 'dist' }))

serve({ fetch: app.fetch, port: Number(process.env.PORT) || 8080 }, ({ port }) => {
  console.log(
    `Navora is at http://localhost:${port}/  (open it in a phone-sized window; the README names the accounts)`,
  )
})
