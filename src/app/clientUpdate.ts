import { isScreenLoading } from './navigation'
import { leaveScreen } from './popups'

/** The script with which a page starts the client. Its name says which pieces there are. */
const entryScriptOf = (page: Document) =>
  page.querySelector('script[type=module][src^="./assets/"]')?.getAttribute('src')

/**
 * Loads the client anew where the server has another one, unless that has been tried. Gives whether the user knows by
 * then why something is missing.
 */
async function reloadClient() {
  const answer = await fetch(location.pathname, { cache: 'no-store' })
  const served = entryScriptOf(new DOMParser().parseFromString(await answer.text(), 'text/html'))
  if (!served || [entryScriptOf(document), history.state?.renewed].includes(served)) return false
  await leaveScreen(() => {
    history.replaceState({ ...history.state, renewed: served }, '')
    location.reload()
  }, true)
  return true
}

let isPrefetching = false
/** Fetches pieces of the client that nobody has asked for yet: without them the user goes on undisturbed. */
export async function prefetch(fetchPieces: () => Promise<unknown>[]) {
  isPrefetching = true
  await Promise.allSettled(fetchPieces())
  isPrefetching = false
}

let reloadAttempt: Promise<boolean> | undefined
/** What to do about a piece of the client that doesn't come: after an update the server no longer has the former ones. */
export function reloadIfUpdated() {
  if (isPrefetching && !isScreenLoading.value) return
  reloadAttempt ??= reloadClient()
    .catch(() => false)
    .finally(() => {
      reloadAttempt = undefined
    })
}
/** Resolves to true where a failure needs no words, since the client is being loaded anew. */
export const pendingReload = () => reloadAttempt
