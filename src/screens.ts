import type { Component } from 'vue'
import type { Router } from 'vue-router'
import { loggedIn } from './app/account'
import Login from './components/user/Login.vue'
import { allTexts } from './i18n'
import { type RouteName, routes } from './routes'

/** The areas that exist, each a piece of the client of its own. */
const areas = import.meta.glob<Record<string, Component>>('./components/*/index.ts')
const areaOf = (name: string) => areas[`./components/${name}/index.ts`]

/** These are fetched when they are first used; the others as soon as the first screen has time. */
const onDemand = ['agreements', 'cloudDisk', 'oil', 'summary', 'waste']
const patience = 120_000

async function screenOf(name: RouteName, area: string) {
  const tooLong = new Promise<never>((_, refuse) =>
    setTimeout(() => refuse(new Error(`${area} is late`)), patience),
  )
  const [screens] = await Promise.race([Promise.all([areaOf(area)?.(), allTexts()]), tooLong])
  return screens?.[name] ?? (await import('./components/common/NotBuilt.vue')).default
}

export function addScreens(router: Router) {
  // Straight to the login: the router's way of refusing a screen would cost the start a tenth of its time.
  router.addRoute({ path: '/', redirect: () => ({ name: loggedIn() ? 'Home' : 'Login' }) })
  router.addRoute({ path: '/:nowhere(.*)', redirect: '/' })
  for (const [name, [path, area, kept]] of Object.entries(routes)) {
    router.addRoute({
      path,
      name,
      meta: { kept },
      // Without it the path with two slashes is never found.
      strict: path.includes('//'),
      component: name === 'Login' ? Login : () => screenOf(name as RouteName, area),
    })
  }
}

/** Fetches what is part of the client from the start, so that later taps find it there. */
export function fetchAreas() {
  const wait = window.requestIdleCallback ?? setTimeout
  const names = new Set(Object.values(routes).map(([, area]) => area as string))
  for (const name of names) if (!onDemand.includes(name)) wait(() => areaOf(name)?.().catch(() => {}))
  wait(() => allTexts().catch(() => {}))
}
