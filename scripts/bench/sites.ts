import { randomBytes } from 'node:crypto'
import { readFileSync } from 'node:fs'
import type { AddressInfo } from 'node:net'
import { resolve } from 'node:path'
import { setTimeout as pause } from 'node:timers/promises'
import { gzipSync } from 'node:zlib'
import { serve } from '@hono/node-server'
import { VantResolver } from '@vant/auto-import-resolver'
import vue from '@vitejs/plugin-vue'
import { Hono } from 'hono'
import { compress } from 'hono/compress'
import components from 'unplugin-vue-components/vite'
import { build } from 'vite'
import { createApp } from '../../backend/app.ts'
import { serveClient } from '../../backend/client.ts'

const folders = { client: '.bench/client', bare: '.bench/bare' }
type Site = keyof typeof folders

/** Builds the client and the bare page, a minimal login form for comparison. */
export async function buildSites() {
  await build({ logLevel: 'warn', build: { outDir: folders.client } })
  await build({
    configFile: false,
    logLevel: 'warn',
    root: 'scripts/bench/bare',
    base: './',
    plugins: [vue(), components({ dirs: [], dts: false, resolvers: [VantResolver()] })],
    build: { outDir: resolve(folders.bare), emptyOutDir: true },
  })
}

/** The compressed size of the files that the first screen needs: `index.html` contains them all. */
export function initialSizeOf(site: Site) {
  const html = readFileSync(`${folders[site]}/index.html`, 'utf8')
  const files = html.match(/assets\/[^"]+\.(js|css)(?=")/g) ?? []
  return files.reduce((sum, file) => sum + gzipSync(readFileSync(`${folders[site]}/${file}`)).length, 0)
}

/** Serves a site with the stand-in server. `delay` (in ms) is added to each answer. */
export async function serveSite(site: Site, delay = 0) {
  const app = new Hono()
  app.use(compress())
  app.use('/pb/*', async (_context, next) => {
    await pause(delay)
    await next()
  })
  app.get('/bytes/:count', ({ req }) => new Response(randomBytes(Number(req.param('count')))))
  app.route('/', createApp())
  serveClient(app, folders[site])
  const server = serve({ fetch: app.fetch, port: 0, hostname: 'localhost' })
  await new Promise((resolve) => server.once('listening', resolve))
  const { port } = server.address() as AddressInfo
  return { url: `http://localhost:${port}/`, close: () => server.close() }
}
