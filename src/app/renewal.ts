import { leave } from './popups'
import { awaited } from './visits'

/** The script with which a page starts the client. Its name says which pieces there are. */
const scriptOf = (page: Document) =>
  page.querySelector('script[type=module][src^="./assets/"]')?.getAttribute('src')

/**
 * Loads the client anew where the server has another one, unless that has been tried. Gives whether the user knows by
 * then why something is missing.
 */
async function loadAnew() {
  const answer = await fetch(location.pathname, { cache: 'no-store' })
  const served = scriptOf(new DOMParser().parseFromString(await answer.text(), 'text/html'))
  if (!served || [scriptOf(document), history.state?.renewed].includes(served)) return false
  await leave(() => {
    history.replaceState({ ...history.state, renewed: served }, '')
    location.reload()
  }, true)
  return true
}

let isInAdvance = false
/** Fetches pieces of the client that nobody has asked for yet: without them the user goes on undisturbed. */
export async function inAdvance(fetchPieces: () => Promise<unknown>[]) {
  isInAdvance = true
  await Promise.allSettled(fetchPieces())
  isInAdvance = false
}

let underWay: Promise<boolean> | undefined
/** What to do about a piece of the client that doesn't come: after an update the server no longer has the former ones. */
export function renew() {
  if (isInAdvance && !awaited.value) return
  underWay ??= loadAnew()
    .catch(() => false)
    .finally(() => {
      underWay = undefined
    })
}
/** Resolves to true where a failure needs no words, since the client is being loaded anew. */
export const renewing = () => underWay
