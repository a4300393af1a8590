import { serve } from '@hono/node-server'
import { createApp } from './app.ts'
import { serveClient } from './client.ts'

const app = createApp()
serveClient(app)

// It has a sample fleet whose passwords everybody knows: nobody else on the network gets there.
const hostname = '127.0.0.1'
serve({ fetch: app.fetch, port: Number(process.env.PORT) || 8080, hostname }, ({ port }) =>
  console.log(`\nNavora is at http://localhost:${port}/`),
)
