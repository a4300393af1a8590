import type { Plugin } from 'vite'

/** Puts the style sheets behind the mark, so that only what comes after them waits for them, and so does the script. */
export const firstPaint = (): Plugin => ({
  name: 'first-paint',
  apply: 'build',
  transformIndexHtml: {
    order: 'post',
    handler(page) {
      const sheets = page.match(/\s*<link rel="stylesheet"[^>]*>/g) ?? []
      const rest = sheets.reduce((left, sheet) => left.replace(sheet, ''), page)
      return rest.replace(/\s*<\/body>/, (end) => sheets.join('') + end)
    },
  },
  // Those that follow are put behind them: the order decides between two rules.
  renderChunk(code, { isEntry }) {
    if (!isEntry) return
    if (!code.includes('document.head.appendChild')) this.error('no place is found where sheets are added')
    return code.replaceAll('document.head.appendChild', 'document.body.appendChild')
  },
})
