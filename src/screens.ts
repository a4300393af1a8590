import type { Router } from 'vue-router'
import { pendingRequests } from './api/request'
import { isLoggedIn } from './app/account'
import { prefetch } from './app/clientUpdate'
import { isScreenLoading } from './app/navigation'
import { areas } from './areas'
import { memoizeAsync } from './async'
import Login from './components/user/Login.vue'
import { loadTexts } from './i18n'
import { type Area, type RouteName, routes } from './routes'
import { waitForIdle, waitForPaint } from './utils/idle'

/** The chunks of these areas are loaded when they are first used, the others in the background. */
const onDemand: Area[] = ['agreements', 'cloudDisk', 'oil', 'summary', 'waste']

/** Memoized: repeating `import()` for a loaded chunk would delay each navigation by a frame. */
const loadArea = Object.fromEntries(
  Object.entries(areas).map(([area, loadChunk]) => [area, memoizeAsync<object>(loadChunk)]),
)

async function loadScreen(name: RouteName, area: Area) {
  const [screens] = await Promise.all([loadArea[area](), loadTexts()])
  return screens[name as keyof typeof screens]
}

/** The screens that open when the URL names none. */
const startScreens: RouteName[] = ['Login', 'Home']

/** Adds the routes of all screens. If the URL names no screen, most are added after the first paint, to start faster. */
export function addRoutes(router: Router) {
  function add(name: RouteName) {
    const [path, area] = routes[name]
    router.addRoute({
      path,
      name,
      // Otherwise the router never matches the path with two slashes.
      strict: path.includes('//'),
      component: name === 'Login' ? Login : () => loadScreen(name, area),
    })
  }
  const others = (Object.keys(routes) as RouteName[]).filter((name) => !startScreens.includes(name))
  const addOthers = () => others.forEach(add)

  // The guard in main.ts would lead to the login, too, but makes the start 10 % slower.
  router.addRoute({ path: '/', redirect: () => ({ name: isLoggedIn() ? 'Home' : 'Login' }) })
  router.addRoute({ path: '/:unknown(.*)', redirect: '/' })
  startScreens.forEach(add)
  if (/^(#\/?)?$/.test(location.hash)) waitForPaint().then(addOthers)
  else addOthers()
}

/** Resolves when no request and no navigation is pending. */
async function waitUntilQuiet() {
  do await new Promise((resolve) => setTimeout(resolve, 300))
  while (pendingRequests.value || isScreenLoading.value)
  await waitForIdle()
}

/**
 * Loads the chunks of the areas in the background, so that later taps needn't wait: first those of the home screen, then one
 * after the other while nothing else is loading.
 */
export async function prefetchAreas() {
  await waitForIdle()
  await prefetch(() => [loadTexts(), loadArea.home()])
  const areaNames = new Set(Object.values(routes).map(([, area]) => area))
  for (const area of areaNames) {
    if (onDemand.includes(area)) continue
    await waitUntilQuiet()
    await prefetch(() => [loadArea[area]()])
  }
}
