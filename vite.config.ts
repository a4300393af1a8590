import { existsSync, readdirSync } from 'node:fs'
import { VantResolver } from '@vant/auto-import-resolver'
import vue from '@vitejs/plugin-vue'
import components from 'unplugin-vue-components/vite'
import { defineConfig } from 'vitest/config'
import { clientFolder } from './backend/client.ts'
import { standInServer } from './backend/dev.ts'
import { chunkLoader } from './scripts/chunkLoader.ts'
import { firstPaint } from './scripts/firstPaint.ts'
import { firstTexts } from './scripts/firstTexts.ts'
import { extractIconFont } from './scripts/iconFont.ts'
import { copyPdfAssets } from './scripts/pdfAssets.ts'

const vantFolder = 'node_modules/vant/es'
const vantStyles = readdirSync(vantFolder)
  .filter((component) => existsSync(`${vantFolder}/${component}/style/index.mjs`))
  .map((component) => `vant/es/${component}/style/index`)

// Only the development build of Vue prints warnings, and some machines set NODE_ENV to production.
if (process.env.VITEST) process.env.NODE_ENV = 'test'

export default defineConfig(({ mode }) => ({
  base: './',
  plugins: [
    vue(),
    // Templates can use Vant's components without importing them.
    components({ dirs: [], dts: false, resolvers: [VantResolver()] }),
    firstPaint(),
    firstTexts(),
    extractIconFont(),
    copyPdfAssets(),
    chunkLoader(),
    standInServer(),
  ],
  // Otherwise the development server finds these one by one and reloads the page for each.
  optimizeDeps: { include: ['vant/es', ...vantStyles] },
  build: {
    // The same versions as in capacitor.config.ts and the README.
    target: ['chrome111', 'safari16.4'],
    outDir: mode === 'standin' ? clientFolder : 'dist',
    chunkSizeWarningLimit: 1500,
    rolldownOptions: {
      output: {
        // On a slow link many small files take longest, so what several areas share is one chunk.
        codeSplitting: {
          includeDependenciesRecursively: false,
          groups: [
            { name: 'core', tags: ['$initial'], priority: 1 },
            { name: 'shared', minShareCount: 2, test: /^(?!.*agreements)/ },
          ],
        },
      },
    },
  },
  test: {
    environment: 'happy-dom',
    // Node 25 has a localStorage of its own, which stores nothing. Tests need that of happy-dom.
    execArgv: 'localStorage' in globalThis ? ['--no-experimental-webstorage'] : [],
    // For busy machines.
    testTimeout: 20_000,
    include: ['{src,backend}/**/*.test.ts'],
    // Node can't import Vant's CSS files; Vite can.
    server: { deps: { inline: ['vant'] } },
  },
}))
