import { isScreenLoading } from './navigation'
import { leaveScreen } from './unsavedInput'

/** The entry script of a page. Its name contains a hash, so it differs between two versions of the client. */
const entryScriptOf = (page: Document) =>
  page.querySelector('script[type=module][src^="./assets/"]')?.getAttribute('src')

/**
 * Reloads the page if the server has another version of the client, unless that has been tried before. Returns true if
 * the page reloads, or if the user was asked and stays: then no error needs to be shown.
 */
async function reloadClient() {
  const answer = await fetch(location.pathname, { cache: 'no-store' })
  const latestScript = entryScriptOf(new DOMParser().parseFromString(await answer.text(), 'text/html'))
  if (!latestScript || [entryScriptOf(document), history.state?.renewed].includes(latestScript)) return false
  await leaveScreen(() => {
    history.replaceState({ ...history.state, renewed: latestScript }, '')
    location.reload()
  }, true)
  return true
}

let isPrefetching = false
/** Loads chunks that no screen has requested yet. If they fail, the user isn't disturbed. */
export async function prefetch(loadChunks: () => Promise<unknown>[]) {
  isPrefetching = true
  await Promise.allSettled(loadChunks())
  isPrefetching = false
}

let reloadAttempt: Promise<boolean> | undefined
/** Called when a chunk fails to load: after an update the server no longer has the old ones. */
export function reloadIfUpdated() {
  if (isPrefetching && !isScreenLoading.value) return
  reloadAttempt ??= reloadClient()
    .catch(() => false)
    .finally(() => {
      reloadAttempt = undefined
    })
}
/** Resolves to true if the reload makes an error message needless. */
export const pendingReload = () => reloadAttempt
