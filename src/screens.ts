import type { Router } from 'vue-router'
import { underWay } from './api/request'
import { loggedIn } from './app/account'
import { inAdvance } from './app/renewal'
import { awaited } from './app/visits'
import { areas } from './areas'
import Login from './components/user/Login.vue'
import { allTexts } from './i18n'
import { keepAnswer } from './keepAnswer'
import { type Area, type RouteName, routes } from './routes'
import { drawn, idle } from './utils/idle'

/** These are fetched when they are first used; the others as soon as there is time. */
const onDemand: Area[] = ['agreements', 'cloudDisk', 'oil', 'summary', 'waste']

/** The areas, each fetched once: to ask the browser again for one that is there costs a tap a frame. */
const pieces = Object.fromEntries(
  Object.entries(areas).map(([area, fetchPiece]) => [area, keepAnswer<object>(fetchPiece)]),
)

async function fetchScreen(name: RouteName, area: Area) {
  const [screens] = await Promise.all([pieces[area](), allTexts()])
  return screens[name as keyof typeof screens]
}

/** What a start without an address leads to. */
const first: RouteName[] = ['Login', 'Home']

/** Adds all screens. Where the start needs none but the first, the others follow once it has been drawn. */
export function addScreens(router: Router) {
  function add(name: RouteName) {
    const [path, area] = routes[name]
    router.addRoute({
      path,
      name,
      // Without it the path with two slashes is never found.
      strict: path.includes('//'),
      component: name === 'Login' ? Login : () => fetchScreen(name, area),
    })
  }
  const others = (Object.keys(routes) as RouteName[]).filter((name) => !first.includes(name))
  const addOthers = () => others.forEach(add)

  // Straight to the login: the router's way of refusing a screen would cost the start a tenth of its time.
  router.addRoute({ path: '/', redirect: () => ({ name: loggedIn() ? 'Home' : 'Login' }) })
  router.addRoute({ path: '/:nowhere(.*)', redirect: '/' })
  first.forEach(add)
  if (/^(#\/?)?$/.test(location.hash)) drawn().then(addOthers)
  else addOthers()
}

/** Resolves when the user has waited for nothing for a moment. */
async function quiet() {
  do await new Promise((later) => setTimeout(later, 300))
  while (underWay.value || awaited.value)
  await idle()
}

/**
 * Fetches what is part of the client from the start, so that later taps find it there: at once what the home screen
 * needs, then one area after the other whenever nothing else is under way.
 */
export async function fetchAreas() {
  await idle()
  await inAdvance(() => [allTexts(), pieces.home()])
  const others = new Set(Object.values(routes).map(([, area]) => area))
  for (const name of others) {
    if (onDemand.includes(name)) continue
    await quiet()
    await inAdvance(() => [pieces[name]()])
  }
}
