import { posix } from 'node:path'
import type { Plugin } from 'vite'

/** The kit's icon font stands whole in its style sheet. Here it gets a file, so that the first screen needn't wait. */
export function kitFont(): Plugin {
  const inline = /(?<=src:)url\(["']?data:font\/woff2[^,]*,([^)"']+)["']?\)[^}]*(?=\})/
  return {
    name: 'kit-font',
    apply: 'build',
    generateBundle(_options, bundle) {
      for (const sheet of Object.values(bundle)) {
        if (sheet.type !== 'asset' || !sheet.fileName.endsWith('.css')) continue
        sheet.source = String(sheet.source).replace(inline, (_font, bytes) => {
          const source = Buffer.from(bytes, 'base64')
          const file = this.getFileName(this.emitFile({ type: 'asset', name: 'icons.woff2', source }))
          return `url(${posix.relative(posix.dirname(sheet.fileName), file)})format("woff2")`
        })
      }
    },
  }
}
