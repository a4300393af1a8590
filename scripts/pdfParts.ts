import { readdirSync, readFileSync } from 'node:fs'
import type { Plugin } from 'vite'

const reader = 'node_modules/pdfjs-dist'

/** Puts beside the client what the PDF reader fetches for some files only. In development it is found where it is. */
export const pdfParts = (): Plugin => ({
  name: 'pdf-parts',
  apply: 'build',
  generateBundle() {
    for (const part of ['cmaps', 'standard_fonts', 'wasm', 'iccs'])
      for (const name of readdirSync(`${reader}/${part}`))
        this.emitFile({
          type: 'asset',
          fileName: `pdf/${part}/${name}`,
          source: readFileSync(`${reader}/${part}/${name}`),
        })
  },
})
