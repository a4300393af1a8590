import { serve } from '@hono/node-server'
import { createApp } from './app.ts'
import { serveClient } from './client.ts'

const app = createApp()
serveClient(app)

// Only for this computer, because the passwords of the sample accounts are public.
const hostname = '127.0.0.1'
const port = Number(process.env.PORT) || 8080
const server = serve({ fetch: app.fetch, port, hostname }, () =>
  console.log(`\nNavora is at http://localhost:${port}/ (account chenlixin, password navora2026)`),
)
server.on('error', (failure: NodeJS.ErrnoException) => {
  if (failure.code !== 'EADDRINUSE') throw failure
  console.error(`\nPort ${port} is taken. Name another in the environment variable PORT.`)
  process.exitCode = 1
})
