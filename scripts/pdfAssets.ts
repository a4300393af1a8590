import { readdirSync, readFileSync } from 'node:fs'
import type { Plugin } from 'vite'

const pdfjs = 'node_modules/pdfjs-dist'

/** Copies the fonts and decoders that PDF.js loads for some files. The development server finds them in the package. */
export const copyPdfAssets = (): Plugin => ({
  name: 'pdf-assets',
  apply: 'build',
  generateBundle() {
    for (const folder of ['cmaps', 'standard_fonts', 'wasm', 'iccs'])
      for (const name of readdirSync(`${pdfjs}/${folder}`))
        this.emitFile({
          type: 'asset',
          fileName: `pdf/${folder}/${name}`,
          source: readFileSync(`${pdfjs}/${folder}/${name}`),
        })
  },
})
