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
import { kitFont } from './scripts/kitFont.ts'
import { pdfParts } from './scripts/pdfParts.ts'

const kit = 'node_modules/vant/es'
const styles = readdirSync(kit)
  .filter((control) => existsSync(`${kit}/${control}/style/index.mjs`))
  .map((control) => `vant/es/${control}/style/index`)

// Tests need what warns, also on a machine that is set up for production.
if (process.env.VITEST) process.env.NODE_ENV = 'test'

export default defineConfig(({ mode }) => ({
  base: './',
  plugins: [
    vue(),
    // The kit's controls are known to every template.
    components({ dirs: [], dts: false, resolvers: [VantResolver()] }),
    firstPaint(),
    firstTexts(),
    kitFont(),
    pdfParts(),
    chunkLoader(),
    standInServer(),
  ],
  // The development server would find these only while it compiles templates, and load the page anew each time.
  optimizeDeps: { include: ['vant/es', ...styles] },
  build: {
    // The phone apps ask for the same, as does the README.
    target: ['chrome111', 'safari16.4'],
    outDir: mode === 'standin' ? clientFolder : 'dist',
    chunkSizeWarningLimit: 1500,
    rolldownOptions: {
      output: {
        // A slow link waits longest for many small files: what the areas share is one.
        codeSplitting: {
          includeDependenciesRecursively: false,
          groups: [
            { name: 'core', tags: ['$initial'], priority: 1 },
            { name: 'floor', minShareCount: 2, test: /^(?!.*agreements)/ },
          ],
        },
      },
    },
  },
  test: {
    environment: 'happy-dom',
    // From Node 25 on there is one that keeps nothing, in place of the page's.
    execArgv: 'localStorage' in globalThis ? ['--no-experimental-webstorage'] : [],
    // A busy machine may be late.
    testTimeout: 20_000,
    include: ['{src,backend}/**/*.test.ts'],
    // Only so are its style files understood.
    server: { deps: { inline: ['vant'] } },
  },
}))
