import { memoizeAsync, startStallTimeout } from './async'

/** Fetches a file of the client, unless it stands still. A page that stands in for one that has gone isn't it. */
async function fetchCompletely(address: string) {
  const stop = new AbortController()
  const { moved, over } = startStallTimeout(60_000, () => stop.abort())
  try {
    const ask = (cache?: RequestCache) => fetch(address, { signal: stop.signal, cache })
    const isOther = ({ ok, headers }: Response) => !ok || headers.get('Content-Type')?.includes('html')
    let file = await ask()
    // What once stood in for it may have been kept in its place.
    if (isOther(file)) file = await ask('reload')
    if (isOther(file)) throw new Error(`${address} has gone`)
    const bytes = file.body?.getReader()
    while (bytes && !(await bytes.read()).done) moved()
  } finally {
    over()
  }
}

/** Adds a style sheet behind those that are there: the order decides between two rules. */
async function addStyleSheet(href: string) {
  const sheet = Object.assign(document.createElement('link'), { rel: 'stylesheet', crossOrigin: '' })
  document.body.append(sheet)
  try {
    await fetchCompletely(href)
    await new Promise((come, refuse) => Object.assign(sheet, { onload: come, onerror: refuse, href }))
  } catch (failure) {
    sheet.remove()
    throw failure
  }
}

/** The style sheets that the page itself asks for: they may have been lost, too. */
const pageStyleSheets = [...document.querySelectorAll<HTMLLinkElement>('link[rel=stylesheet]')].map(
  ({ href }) => href,
)
const isStyled = getComputedStyle(document.documentElement).getPropertyValue('--nv-ink') !== ''

/** The files that have come or are on their way. */
const chunkFiles = new Map(
  [import.meta.url, ...(isStyled ? pageStyleSheets : [])].map((address) => [address, async () => {}]),
)
export function fetchChunkFile(address: string) {
  const file =
    chunkFiles.get(address) ??
    memoizeAsync(() => (address.endsWith('.css') ? addStyleSheet : fetchCompletely)(address))
  chunkFiles.set(address, file)
  return file()
}

/**
 * Runs a piece of the client once all its files have come: the browser then finds them among what it keeps. Nearly all
 * browsers remember a script that they were to run and that didn't come, and never ask for it again.
 */
export async function loadChunk<Piece>(run: () => Promise<Piece>, needs: string[] = [], importer?: string) {
  try {
    await Promise.all(pageStyleSheets.map(fetchChunkFile))
    await Promise.all(needs.map((file) => fetchChunkFile(new URL(file, importer).href)))
    return await run()
  } catch (failure) {
    dispatchEvent(new Event('vite:preloadError'))
    throw failure
  }
}
