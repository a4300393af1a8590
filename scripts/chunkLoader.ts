import type { Plugin } from 'vite'

/** Has the client itself bring the files of its pieces, in place of the bundler's own script. */
export function chunkLoader(): Plugin {
  let isFound = false
  return {
    name: 'whole-pieces',
    apply: 'build',
    // The bundler doesn't name the file of a piece that needs no other.
    config: () => ({
      build: {
        modulePreload: {
          polyfill: false,
          resolveDependencies: (piece, files, { hostType }) =>
            hostType === 'html' ? files : [...new Set([piece, ...files])],
        },
      },
    }),
    transform: {
      filter: { id: /vite\/preload-helper/ },
      handler() {
        isFound = true
        return `export { loadChunk as __vitePreload } from '/src/chunks.ts'`
      },
    },
    buildEnd(failure) {
      if (!failure && !isFound) this.error('the bundler no longer says where pieces are fetched')
    },
  }
}
