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
})
