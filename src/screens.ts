import type { Router } from 'vue-router'
import { pendingRequests } from './api/request'
import { isLoggedIn } from './app/account'
import { prefetch } from './app/clientUpdate'
import { isScreenLoading } from './app/navigation'
import { areas } from './areas'
import { memoizeAsync } from './async'
import Login from './components/user/Login.vue'
import { allTexts } from './i18n'
import { type Area, type RouteName, routes } from './routes'
import { waitForIdle, waitForPaint } from './utils/idle'

/** These are fetched when they are first used; the others as soon as there is time. */
const onDemand: Area[] = ['agreements', 'cloudDisk', 'oil', 'summary', 'waste']

/** The areas, each fetched once: to ask the browser again for one that is there costs a tap a frame. */
const loadArea = Object.fromEntries(
  Object.entries(areas).map(([area, fetchPiece]) => [area, memoizeAsync<object>(fetchPiece)]),
)

async function loadScreen(name: RouteName, area: Area) {
  const [screens] = await Promise.all([loadArea[area](), allTexts()])
  return screens[name as keyof typeof screens]
}

/** What a start without an address leads to. */
const startScreens: RouteName[] = ['Login', 'Home']

/** Adds all screens. Where the start needs none but the first, the others follow once it has been drawn. */
export function addRoutes(router: Router) {
  function add(name: RouteName) {
    const [path, area] = routes[name]
    router.addRoute({
      path,
      name,
      // Without it the path with two slashes is never found.
      strict: path.includes('//'),
      component: name === 'Login' ? Login : () => loadScreen(name, area),
    })
  }
  const others = (Object.keys(routes) as RouteName[]).filter((name) => !startScreens.includes(name))
  const addOthers = () => others.forEach(add)

  // Straight to the login: the router's way of refusing a screen would cost the start a tenth of its time.
  router.addRoute({ path: '/', redirect: () => ({ name: isLoggedIn() ? 'Home' : 'Login' }) })
  router.addRoute({ path: '/:nowhere(.*)', redirect: '/' })
  startScreens.forEach(add)
  if (/^(#\/?)?$/.test(location.hash)) waitForPaint().then(addOthers)
  else addOthers()
}

/** Resolves when the user has waited for nothing for a moment. */
async function waitUntilQuiet() {
  do await new Promise((later) => setTimeout(later, 300))
  while (pendingRequests.value || isScreenLoading.value)
  await waitForIdle()
}

/**
 * Fetches what is part of the client from the start, so that later taps find it there: at once what the home screen
 * needs, then one area after the other whenever nothing else is under way.
 */
export async function prefetchAreas() {
  await waitForIdle()
  await prefetch(() => [allTexts(), loadArea.home()])
  const others = new Set(Object.values(routes).map(([, area]) => area))
  for (const name of others) {
    if (onDemand.includes(name)) continue
    await waitUntilQuiet()
    await prefetch(() => [loadArea[name]()])
  }
}
