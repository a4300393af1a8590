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
import { startTimeout } from '../async'
import type { RouteName } from '../routes'

/*
 * Navigation keeps a stack of visits on top of vue-router: one for each history entry from the first screen to the
 * current one.
 *
 * - `openScreen('CertDetail', { id })` adds a visit. The arguments become the props of the screen.
 * - Every visit has a component instance of its own, so a screen never shows data of the record opened before.
 * - Going back from a child screen restores its parent as it was left: App.vue keeps the parent alive, see
 *   `keepAliveFor`. Going back from any other screen creates the former one anew.
 * - Arguments are also written into the URL and so survive a reload of the page. If one of them is an object, all stay
 *   in memory only, and after a reload the screen goes back.
 * - Only one navigation runs at a time.
 *
 * What the back key does is decided in backNavigation.ts.
 */

/** The arguments with which a screen is opened: its props. */
export type Args = Record<string, unknown>

declare module 'vue' {
  interface ComponentCustomOptions {
    /** If one of these arguments is missing, the screen goes back at once. */
    requiredArgs?: string[]
    /** The child screens of this one: it stays alive while they cover it. */
    keepAliveFor?: RouteName[]
    /** These arguments are ignored in the URL, so that a link can't forge them. */
    argsNotFromUrl?: string[]
  }
}
type Screen = ComponentCustomOptions & { props?: object }

/** These are child screens of every screen. */
const commonChildScreens: string[] = [
  'FilePage',
  'FileShowPage',
  'AuditOpinion',
  'ReturnReason',
  'returnReason',
]

/** One entry of the history and its screen. */
interface Visit {
  id: number
  /** The position in the stack; 0 is the first screen. */
  depth: number
  name: RouteName
  keepAliveFor: string[]
  args: Args
  /** Renders the screen with its props. Each visit has its own, or Vue would reuse the instance of another visit. */
  frame: Component
}

/** Runs before the router's own listener, so it can keep an event from the router (`stopImmediatePropagation`). */
let popStateListener = (_event: PopStateEvent) => {}
export function onPopState(listener: typeof popStateListener) {
  popStateListener = listener
}
// Before `createRouter`: listeners run in the order in which they were added.
addEventListener('popstate', (event) => popStateListener(event))

/** `addRoutes` in screens.ts adds the routes: the screens import this module. */
export const router = createRouter({ history: createWebHashHistory(), routes: [] })

/** Starts at the current time, so that entries from before a reload never match a new visit. */
let lastVisitId = Date.now()
/** The arguments of each entry that can still be reached, forward ones included. A reload loses them. */
const argsByDepth: { id: number; args: Args }[] = []
/** From the first screen to the current one. */
const visits = shallowRef<Visit[]>([])

export const currentVisit = computed(() => visits.value.at(-1))
/** The visit below the current one. */
export const coveredVisit = computed(() => visits.value.at(-2))
const isKeptAlive = (visit: Visit, next?: Visit) => !next || visit.keepAliveFor.includes(next.name)
/** Component names for `<keep-alive include>`. */
export const aliveFrames = computed(() =>
  visits.value
    .filter((visit, index) => isKeptAlive(visit, visits.value[index + 1]))
    .map((visit) => String(visit.frame.name)),
)

function createFrame(name: RouteName, screen: Screen, args: Args, hasLostArgs: boolean) {
  const missing = screen.requiredArgs?.find((arg) => args[arg] == null) ?? (hasLostArgs && 'its arguments')
  const props = Object.fromEntries(
    Object.keys(screen.props ?? {}).map((prop) => [prop, args[prop] ?? undefined]),
  )
  return markRaw(
    defineComponent({
      name: `visit-${++lastVisitId}`,
      mounted() {
        if (!missing) return
        console.warn(`${name} goes back, since it was opened without ${missing}`)
        afterNavigation(() => goBack())
      },
      render: () => (missing ? undefined : h(screen as Component, props)),
    }),
  )
}

/** The router's number of the current history entry. */
let position = 0

/**
 * Returns the visit id and the depth of the current history entry. An entry that `pushScreen` didn't create, such as a
 * typed URL, gets them here. So does one that the router replaced: it still has the id of the former screen.
 */
function readHistoryEntry() {
  const entry = history.state
  const previous = currentVisit.value
  const hasId = entry.visit && !(entry.visit === previous?.id && entry.position === position)
  const id: number = hasId ? entry.visit : ++lastVisitId
  const depth: number = hasId ? entry.depth : previous ? previous.depth + entry.position - position : 0
  position = entry.position
  if (!hasId) history.replaceState({ ...entry, visit: id, depth }, '')
  return { id, depth }
}

/** The same as `currentVisit`, but not reactive: effects that send requests must not run again at each navigation. */
let latestVisit: Visit | undefined

/** `history.length` when the screen was opened. Iframes such as the fleet map add entries of their own later. */
let historyLengthAtOpen = 0

router.afterEach((to, _from, failure) => {
  if (failure) return
  const { id, depth } = readHistoryEntry()
  historyLengthAtOpen = history.length
  const index = visits.value.findIndex((visit) => visit.id === id)
  const existing = index < 0 ? undefined : visits.value[index]
  const isReturn =
    existing && existing !== currentVisit.value && isKeptAlive(existing, visits.value[index + 1])
  const screen = to.matched[0]?.components?.default as Screen
  const argsInMemory = argsByDepth.find((entry) => entry?.id === id)?.args
  const argsInUrl = Object.entries(to.query).filter(([name]) => !screen.argsNotFromUrl?.includes(name))
  const args = { ...Object.fromEntries(argsInUrl), ...argsInMemory }
  // Without its arguments it would be a different screen, for example an empty form for a new record.
  const hasLostArgs = !argsInMemory && history.state.inMemory === id
  const visit = isReturn
    ? existing
    : {
        id,
        depth,
        name: to.name as RouteName,
        keepAliveFor: [...commonChildScreens, ...(screen.keepAliveFor ?? [])],
        args,
        frame: createFrame(to.name as RouteName, screen, args, hasLostArgs),
      }
  visits.value = [...visits.value.filter((other) => other.depth < depth), visit]
  latestVisit = visit
})
/** Returns a function that tells whether the current screen still exists, even if a child screen covers it. */
export function createAliveCheck() {
  const visit = latestVisit
  return () => !visit || aliveFrames.value.includes(String(visit.frame.name))
}

/**
 * True from the tap that opens a screen until the new one has been visible for a moment. App.vue ignores taps then: a
 * second tap that was meant for the old screen would hit the new one.
 */
export const isTapBlocked = ref(false)
export const isScreenLoading = ref(false)
let isPending = false
let unblockTimer = 0
const pendingCallbacks: (() => void)[] = []

/** Navigations wait for this promise: after the back key the browser may still be returning to the current entry. */
let historyRestored = Promise.resolve()
export function delayNavigation(until: Promise<void>) {
  historyRestored = until
}

export const isNavigating = () => isPending

/** Starts a navigation; does nothing while another one is pending. `router.onError` handles failures. */
function navigate(start: () => unknown) {
  if (isPending) return
  clearTimeout(unblockTimer)
  isPending = isTapBlocked.value = isScreenLoading.value = true
  historyRestored.then(start).catch(() => {})
}
/** Runs the callback as soon as no navigation is pending. */
export function afterNavigation(callback: () => void) {
  if (isPending) pendingCallbacks.push(callback)
  else callback()
}
function finishNavigation(failure?: NavigationFailure) {
  // The user opened another screen while the chunk of this one was loading: that navigation is still pending.
  if (isNavigationFailure(failure, NavigationFailureType.cancelled)) return
  isPending = false
  // Blocks taps again if loading took more than 500 ms, see `pushScreen`.
  isTapBlocked.value = isScreenLoading.value
  clearTimeout(unblockTimer)
  unblockTimer = window.setTimeout(() => {
    isTapBlocked.value = isScreenLoading.value = false
  }, 250)
  for (const callback of pendingCallbacks.splice(0)) afterNavigation(callback)
}
router.afterEach((_to, _from, failure) => finishNavigation(failure ?? undefined))
router.onError(() => finishNavigation())

function pushScreen(name: RouteName, args: Args, depth: number, replace: boolean) {
  const id = ++lastVisitId
  argsByDepth.length = Math.min(argsByDepth.length, depth)
  argsByDepth[depth] = { id, args }
  const definedArgs = Object.entries(args).filter(([, value]) => value != null)
  // All arguments go into the URL or none: after a reload the screen must not open with only some of them.
  const fitsInUrl = !definedArgs.some(([, value]) => typeof value === 'object')
  // If it takes longer, a chunk is still downloading: the user may do something else meanwhile.
  unblockTimer = window.setTimeout(() => {
    isPending = isTapBlocked.value = false
  }, 500)
  return router.push({
    name,
    replace,
    force: true,
    query: fitsInUrl ? Object.fromEntries(definedArgs.map(([arg, value]) => [arg, String(value)])) : {},
    state: { visit: id, depth, inMemory: fitsInUrl ? 0 : id },
  })
}
/** Optional if the screen requires no arguments. */
type ArgsParameter<Name extends RouteName> =
  object extends ArgsOf<Name> ? [args?: ArgsOf<Name>] : [args: ArgsOf<Name>]
const currentDepth = () => currentVisit.value?.depth ?? 0

export const openScreen = <Name extends RouteName>(name: Name, ...[args]: ArgsParameter<Name>): void =>
  navigate(() => pushScreen(name, args ?? {}, currentDepth() + 1, false))

/** Like `openScreen`, but for names from a table such as a menu: the compiler can't check their arguments. */
export const openByName = (name: RouteName, args: object = {}) =>
  navigate(() => pushScreen(name, { ...args }, currentDepth() + 1, false))

/** Opens a screen in place of the current one. */
export const replaceScreen = <Name extends RouteName>(name: Name, ...[args]: ArgsParameter<Name>): void =>
  navigate(() => pushScreen(name, args ?? {}, currentDepth(), true))

/** Undefined in older browsers. Unlike `history`, it doesn't count the entries of iframes. */
const navigationApi: Navigation | undefined = window.navigation

/** Goes back in the history. Calls `fallback` if the entry no longer exists: browsers drop the oldest of many. */
function traverseBack(steps: number, fallback: () => unknown) {
  if (navigationApi?.currentEntry) {
    const entry = navigationApi.entries()[navigationApi.currentEntry.index - steps]
    if (!entry) return fallback()
    const { committed, finished } = navigationApi.traverseTo(entry.key)
    return Promise.all([committed, finished])
  }
  // If there is no such entry, `popstate` never fires.
  const cancelTimeout = startTimeout(1200, () => {
    removeEventListener('popstate', cancelTimeout)
    isPending = false
    navigate(fallback)
  })
  addEventListener('popstate', cancelTimeout, { once: true })
  const iframeEntries = Math.max(0, history.length - historyLengthAtOpen)
  router.go(-steps - iframeEntries)
}

/** Goes back, or to the home screen if there are fewer screens than `steps`. */
export function goBack(steps = 1) {
  navigate(() => {
    const depth = currentDepth() - steps
    const target = visits.value.find((visit) => visit.depth === depth)
    const reopen = () =>
      target
        ? pushScreen(target.name, target.args, depth, true)
        : pushScreen('Home', {}, currentDepth(), true)
    return depth < 0 ? reopen() : traverseBack(steps, reopen)
  })
}

/** Replaces the first history entry once the browser has gone back to it. */
let firstScreenReplacement: RouteName | undefined

/** Makes a screen the first and only one: the user can't go back to anything that was shown before. */
export function resetHistoryTo(name: RouteName) {
  afterNavigation(() => {
    // A reset would clear what has been typed into the login form.
    if (name === 'Login' && currentVisit.value?.name === name && !currentDepth()) return
    argsByDepth.length = 0
    visits.value = visits.value.slice(-1)
    if (!currentDepth()) return replaceScreen(name)
    navigate(() => {
      firstScreenReplacement = name
      traverseBack(currentDepth(), () => {
        firstScreenReplacement = undefined
        return pushScreen(name, {}, 0, true)
      })
    })
  })
}
router.beforeEach(() => {
  if (!firstScreenReplacement) return
  const name = firstScreenReplacement
  firstScreenReplacement = undefined
  return { name, replace: true, state: { visit: ++lastVisitId, depth: 0 } }
})

/** Runs the callback when the user comes back to this screen from a child screen. */
export function onReturn(callback: () => void) {
  // `onActivated` also runs at the first mount, except in components that are mounted later, such as a tab's.
  let wasLeft = false
  onDeactivated(() => {
    wasLeft = true
  })
  onActivated(() => {
    if (wasLeft) callback()
    wasLeft = false
  })
}
