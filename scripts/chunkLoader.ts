import type { Plugin } from 'vite'

/** Replaces Vite's preload helper by `loadChunk`, which retries chunks that didn't load. */
export function chunkLoader(): Plugin {
  let hasReplaced = false
  return {
    name: 'chunk-loader',
    apply: 'build',
    // By default, a chunk without dependencies isn't in this list.
    config: () => ({
      build: {
        modulePreload: {
          polyfill: false,
          resolveDependencies: (chunk, files, { hostType }) =>
            hostType === 'html' ? files : [...new Set([chunk, ...files])],
        },
      },
    }),
    transform: {
      filter: { id: /vite\/preload-helper/ },
      handler() {
        hasReplaced = true
        return `export { loadChunk as __vitePreload } from '/src/chunks.ts'`
      },
    },
    buildEnd(failure) {
      if (!failure && !hasReplaced) this.error('Vite has no module `preload-helper` any more')
    },
  }
}
