import {
  type Component,
  type ComponentCustomOptions,
  computed,
  defineComponent,
  h,
  markRaw,
  onActivated,
  onDeactivated,
  ref,
  shallowRef,
} from 'vue'
import {
  createRouter,
  createWebHashHistory,
  isNavigationFailure,
  type NavigationFailure,
  NavigationFailureType,
} from 'vue-router'
import type { ArgsOf } from '../areas'
import { whenOverdue } from '../keepAnswer'
import type { RouteName } from '../routes'

/** What a screen is handed when it is opened: its props. */
export type Args = Record<string, unknown>

declare module 'vue' {
  interface ComponentCustomOptions {
    /** The arguments without which the screen can't stand: opened without one of them it goes back. */
    needs?: string[]
    /** The screens that are only asides of this one: back from them it stands as it was left. */
    keptFor?: RouteName[]
    /** The arguments that it takes only from the screen that opens it, so that no link can make them up. */
    handedOnly?: string[]
  }
}
type Screen = ComponentCustomOptions & { props?: object }

/** Looking at files and deciding are asides of every screen. */
const asides: string[] = ['FilePage', 'FileShowPage', 'AuditOpinion', 'ReturnReason', 'returnReason']

/** One entry of the history, with what stands on the screen for it. */
interface Visit {
  id: number
  depth: number
  name: RouteName
  keptFor: string[]
  args: Args
  /** Draws the screen. Every opening has one of its own, so that nothing of an earlier opening can show. */
  frame: Component
}

/** Hears of each step through the history, and may keep it from the router, whose own listener comes after it. */
let hear = (_step: PopStateEvent) => {}
export function onStep(listen: typeof hear) {
  hear = listen
}
addEventListener('popstate', (step) => hear(step))

/** The table of the screens is added at start-up: it stands above them. */
export const router = createRouter({ history: createWebHashHistory(), routes: [] })

/** Visits are numbered on from the clock, so that entries of an earlier launch never match. */
let last = Date.now()
/** The arguments of the entries that can still be reached, by depth. A restart loses them. */
const handed: { id: number; args: Args }[] = []
/** The visits from the first one up to the one on show. */
const trail = shallowRef<Visit[]>([])

/** The visit on show. */
export const here = computed(() => trail.value.at(-1))
/** The one that it lies over. */
export const under = computed(() => trail.value.at(-2))
/** Whether a visit outlives the next one, which is then only an aside of it. */
const isKeptFor = (visit: Visit, above?: Visit) => !above || visit.keptFor.includes(above.name)
/** The names of the frames that are kept alive. */
export const alive = computed(() =>
  trail.value.filter((one, at) => isKeptFor(one, trail.value[at + 1])).map((one) => String(one.frame.name)),
)

function frameOf(name: RouteName, screen: Screen, args: Args, isForgotten: boolean) {
  const missing = screen.needs?.find((one) => args[one] == null) ?? (isForgotten && 'what it was handed')
  const props = Object.fromEntries(
    Object.keys(screen.props ?? {}).map((prop) => [prop, args[prop] ?? undefined]),
  )
  return markRaw(
    defineComponent({
      name: `visit-${++last}`,
      mounted() {
        if (!missing) return
        console.warn(`${name} goes back: it lacks ${missing}`)
        whenSettled(() => back())
      },
      render: () => (missing ? undefined : h(screen as Component, props)),
    }),
  )
}

/** Where the page stands in the history; the router counts the entries. */
let position = 0

/**
 * The number and the depth of the entry that the page has come to. One that `open` didn't make, such as a typed
 * address, gets them here; an entry that was replaced still has its former number.
 */
function entryHere() {
  const entry = history.state
  const before = here.value
  const numbered = entry.visit && !(entry.visit === before?.id && entry.position === position)
  const id: number = numbered ? entry.visit : ++last
  const depth: number = numbered ? entry.depth : before ? before.depth + entry.position - position : 0
  position = entry.position
  if (!numbered) history.replaceState({ ...entry, visit: id, depth }, '')
  return { id, depth }
}

/** The visit on show, for those who must not depend on it. */
let latest: Visit | undefined

/** `history.length` when the screen opened. What was added since was added by an iframe on it, such as the fleet map. */
let lengthHere = 0

router.afterEach((to, _from, failure) => {
  if (failure) return
  const { id, depth } = entryHere()
  lengthHere = history.length
  const at = trail.value.findIndex((one) => one.id === id)
  const known = at < 0 ? undefined : trail.value[at]
  const isReturn = known && known !== here.value && isKeptFor(known, trail.value[at + 1])
  const screen = to.matched[0]?.components?.default as Screen
  const given = handed.find((one) => one?.id === id)?.args
  const inAddress = Object.entries(to.query).filter(([name]) => !screen.handedOnly?.includes(name))
  const args = { ...Object.fromEntries(inAddress), ...given }
  // Without what it was handed it would be another screen, such as that of a new record.
  const isForgotten = !given && history.state.inMemory === id
  const arrived = isReturn
    ? known
    : {
        id,
        depth,
        name: to.name as RouteName,
        keptFor: [...asides, ...(screen.keptFor ?? [])],
        args,
        frame: frameOf(to.name as RouteName, screen, args, isForgotten),
      }
  trail.value = [...trail.value.filter((one) => one.depth < depth), arrived]
  latest = arrived
})
/** Returns a function that tells whether the screen that is on show now still exists, be it under another one. */
export function standing() {
  const visit = latest
  return () => !visit || alive.value.includes(String(visit.frame.name))
}

/**
 * True from a tap that leaves the screen until the next one has stood for a moment: the holder takes no taps then,
 * so that none that was meant for the old screen lands on the new one.
 */
export const moving = ref(false)
/** True as long as a screen has been asked for and doesn't stand yet. */
export const awaited = ref(false)
let underWay = false
let timer = 0
const waiting: (() => void)[] = []

/** Navigations wait for this: the page may still be on its way back to where the back key has taken it from. */
let inPlace = Promise.resolve()
export function waitFor(returned: Promise<void>) {
  inPlace = returned
}

/** Whether a tap has begun a step through the history that hasn't arrived yet. */
export const isUnderWay = () => underWay

/** Starts a navigation, unless one is under way. What fails is told to the router's error handler. */
function once(step: () => unknown) {
  if (underWay) return
  clearTimeout(timer)
  underWay = moving.value = awaited.value = true
  inPlace.then(step).catch(() => {})
}
/** Runs a step as soon as no navigation is under way. */
export function whenSettled(step: () => void) {
  if (underWay) waiting.push(step)
  else step()
}
function settled(failure?: NavigationFailure) {
  // Something else has been opened while the piece of the client that holds this one was being fetched.
  if (isNavigationFailure(failure, NavigationFailureType.cancelled)) return
  underWay = false
  moving.value = awaited.value
  clearTimeout(timer)
  timer = window.setTimeout(() => {
    moving.value = awaited.value = false
  }, 250)
  for (const step of waiting.splice(0)) whenSettled(step)
}
router.afterEach((_to, _from, failure) => settled(failure ?? undefined))
router.onError(() => settled())

function go(name: RouteName, args: Args, depth: number, replace: boolean) {
  const id = ++last
  handed.length = Math.min(handed.length, depth)
  handed[depth] = { id, args }
  const given = Object.entries(args).filter(([, value]) => value != null)
  // What doesn't fit in whole stays out: after a restart the screen must not stand on half of it.
  const isPlain = !given.some(([, value]) => typeof value === 'object')
  // What takes longer is still being fetched: the user may do something else meanwhile.
  timer = window.setTimeout(() => {
    underWay = moving.value = false
  }, 500)
  return router.push({
    name,
    replace,
    force: true,
    query: isPlain ? Object.fromEntries(given.map(([field, value]) => [field, String(value)])) : {},
    state: { visit: id, depth, inMemory: isPlain ? 0 : id },
  })
}
/** The arguments of a screen; they may be left out where it needs none. */
type Given<Name extends RouteName> =
  object extends ArgsOf<Name> ? [args?: ArgsOf<Name>] : [args: ArgsOf<Name>]
const depthHere = () => here.value?.depth ?? 0

/** Opens a screen with its arguments. The plain ones stand in the address too and so outlive a restart. */
export const open = <Name extends RouteName>(name: Name, ...[args]: Given<Name>): void =>
  once(() => go(name, args ?? {}, depthHere() + 1, false))

/** Opens what stands in a table of screens, such as a menu. */
export const openNamed = (name: RouteName, args: object = {}) =>
  once(() => go(name, { ...args }, depthHere() + 1, false))

/** Opens a screen in place of the one on show. */
export const replace = <Name extends RouteName>(name: Name, ...[args]: Given<Name>): void =>
  once(() => go(name, args ?? {}, depthHere(), true))

/** Browsers that know only their joint history of the page and its frames don't have it. */
const ownHistory: Navigation | undefined = window.navigation

/** Goes down the history. A browser drops the oldest of many entries: where none is left, nothing would happen. */
function down(steps: number, otherwise: () => unknown) {
  if (ownHistory?.currentEntry) {
    const entry = ownHistory.entries()[ownHistory.currentEntry.index - steps]
    if (!entry) return otherwise()
    const { committed, finished } = ownHistory.traverseTo(entry.key)
    return Promise.all([committed, finished])
  }
  const giveUp = () => {
    removeEventListener('popstate', came)
    underWay = false
    once(otherwise)
  }
  const came = whenOverdue(1200, giveUp)
  addEventListener('popstate', came, { once: true })
  router.go(-steps - Math.max(0, history.length - lengthHere))
}

/** Goes back; to the home screen when there are not as many screens to go back to. */
export function back(steps = 1) {
  once(() => {
    const depth = depthHere() - steps
    const before = trail.value.find((one) => one.depth === depth)
    // The history may have lost what the user still remembers.
    const anew = () =>
      before ? go(before.name, before.args, depth, true) : go('Home', {}, depthHere(), true)
    return depth < 0 ? anew() : down(steps, anew)
  })
}

/** The screen that takes the place of the first entry, once the page has come down to it. */
let first: RouteName | undefined

/** Leaves everything behind: the screen becomes the first one, and nothing that was shown before can come back. */
export function startOver(name: RouteName) {
  whenSettled(() => {
    // Nobody's words are lost there, while any other screen still shows what the former user had.
    if (name === 'Login' && here.value?.name === name && !depthHere()) return
    handed.length = 0
    trail.value = trail.value.slice(-1)
    if (!depthHere()) return replace(name)
    once(() => {
      first = name
      down(depthHere(), () => {
        first = undefined
        return go(name, {}, 0, true)
      })
    })
  })
}
router.beforeEach(() => {
  if (!first) return
  const name = first
  first = undefined
  return { name, replace: true, state: { visit: ++last, depth: 0 } }
})

/** Runs when the screen stands again after an aside. */
export function onReturn(again: () => void) {
  // Whoever joins a screen that is on show, such as a tab at its first opening, isn't told of that arrival.
  let left = false
  onDeactivated(() => {
    left = true
  })
  onActivated(() => {
    if (left) again()
    left = false
  })
}
