import type { Plugin } from 'vite'

/** Moves the style sheets to the end of the body, so that the logo above them is rendered without waiting for them. */
export const firstPaint = (): Plugin => ({
  name: 'first-paint',
  apply: 'build',
  transformIndexHtml: {
    order: 'post',
    handler(html) {
      const links = html.match(/\s*<link rel="stylesheet"[^>]*>/g) ?? []
      const withoutLinks = links.reduce((rest, link) => rest.replace(link, ''), html)
      return withoutLinks.replace(/\s*<\/body>/, (end) => links.join('') + end)
    },
  },
})
