import { posix } from 'node:path'
import type { Plugin } from 'vite'

/** Moves Vant's icon font from the style sheet to a file, so that the first screen needn't wait for it. */
export function extractIconFont(): Plugin {
  const inlineFont = /(?<=src:)url\(["']?data:font\/woff2[^,]*,([^)"']+)["']?\)[^}]*(?=\})/
  return {
    name: 'icon-font',
    apply: 'build',
    generateBundle(_options, bundle) {
      for (const sheet of Object.values(bundle)) {
        if (sheet.type !== 'asset' || !sheet.fileName.endsWith('.css')) continue
        sheet.source = String(sheet.source).replace(inlineFont, (_match, base64) => {
          const source = Buffer.from(base64, 'base64')
          const file = this.getFileName(this.emitFile({ type: 'asset', name: 'icons.woff2', source }))
          return `url(${posix.relative(posix.dirname(sheet.fileName), file)})format("woff2")`
        })
      }
    },
  }
}
