import { memoizeAsync, startStallTimeout } from './async'

/** Downloads a file of the client into the browser's cache. Aborts after a minute without progress. */
async function fetchIntoCache(url: string) {
  const controller = new AbortController()
  const { reset, cancel } = startStallTimeout(60_000, () => controller.abort())
  try {
    const load = (cache?: RequestCache) => fetch(url, { signal: controller.signal, cache })
    // Servers and wifi logins may answer with a page of theirs instead.
    const isWrongFile = ({ ok, headers }: Response) => !ok || headers.get('Content-Type')?.includes('html')
    let response = await load()
    // The browser may have cached such a page.
    if (isWrongFile(response)) response = await load('reload')
    if (isWrongFile(response)) throw new Error(`${url} is missing`)
    const reader = response.body?.getReader()
    while (reader && !(await reader.read()).done) reset()
  } finally {
    cancel()
  }
}

/** Adds a style sheet after the existing ones: their order decides which of two rules wins. */
async function addStyleSheet(href: string) {
  const link = Object.assign(document.createElement('link'), { rel: 'stylesheet', crossOrigin: '' })
  document.body.append(link)
  try {
    await fetchIntoCache(href)
    await new Promise((resolve, reject) => Object.assign(link, { onload: resolve, onerror: reject, href }))
  } catch (failure) {
    link.remove()
    throw failure
  }
}

/** The style sheets in index.html. On a bad link they may have failed to load: then `loadChunk` adds them again. */
const pageStyleSheets = [...document.querySelectorAll<HTMLLinkElement>('link[rel=stylesheet]')].map(
  ({ href }) => href,
)
const isStyled = getComputedStyle(document.documentElement).getPropertyValue('--nv-ink') !== ''

/** Loads each file once. The entry script is there already, and usually the page's style sheets. */
const fileLoaders = new Map(
  [import.meta.url, ...(isStyled ? pageStyleSheets : [])].map((url) => [url, async () => {}]),
)
export function fetchChunkFile(url: string) {
  const load =
    fileLoaders.get(url) ?? memoizeAsync(() => (url.endsWith('.css') ? addStyleSheet : fetchIntoCache)(url))
  fileLoaders.set(url, load)
  return load()
}

/**
 * Every dynamic import calls this: `scripts/chunkLoader.ts` replaces Vite's loader with it in the build. `importChunk`
 * runs only after all files of the chunk are in the browser's cache: most browsers remember a failed `import()` and never
 * request its file again.
 */
export async function loadChunk<Chunk>(
  importChunk: () => Promise<Chunk>,
  files: string[] = [],
  importerUrl?: string,
) {
  try {
    await Promise.all(pageStyleSheets.map(fetchChunkFile))
    await Promise.all(files.map((file) => fetchChunkFile(new URL(file, importerUrl).href)))
    return await importChunk()
  } catch (failure) {
    dispatchEvent(new Event('vite:preloadError'))
    throw failure
  }
}
