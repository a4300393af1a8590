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

/** What a screen is handed when it is opened: its props. */
export type Args = Record<string, unknown>

declare module 'vue' {
  interface ComponentCustomOptions {
    /** The arguments without which the screen can't stand: opened without one of them it goes back. */
    requiredArgs?: string[]
    /** The screens that are only asides of this one: back from them it stands as it was left. */
    keepAliveFor?: RouteName[]
    /** The arguments that it takes only from the screen that opens it, so that no link can make them up. */
    argsNotFromUrl?: string[]
  }
}
type Screen = ComponentCustomOptions & { props?: object }

/** Looking at files and deciding are asides of every screen. */
const childScreensOfAll: string[] = [
  'FilePage',
  'FileShowPage',
  'AuditOpinion',
  'ReturnReason',
  'returnReason',
]

/** One entry of the history, with what stands on the screen for it. */
interface Visit {
  id: number
  depth: number
  name: RouteName
  keepAliveFor: string[]
  args: Args
  /** Draws the screen. Every opening has one of its own, so that nothing of an earlier opening can show. */
  frame: Component
}

/** Hears of each step through the history, and may keep it from the router, whose own listener comes after it. */
let listener = (_step: PopStateEvent) => {}
export function onHistoryStep(listen: typeof listener) {
  listener = listen
}
addEventListener('popstate', (step) => listener(step))

/** The table of the screens is added at start-up: it stands above them. */
export const router = createRouter({ history: createWebHashHistory(), routes: [] })

/** Visits are numbered on from the clock, so that entries of an earlier launch never match. */
let lastVisitId = Date.now()
/** The arguments of the entries that can still be reached, by depth. A restart loses them. */
const argsByDepth: { id: number; args: Args }[] = []
/** The visits from the first one up to the one on show. */
const visits = shallowRef<Visit[]>([])

/** The visit on show. */
export const currentVisit = computed(() => visits.value.at(-1))
/** The one that it lies over. */
export const coveredVisit = computed(() => visits.value.at(-2))
/** Whether a visit outlives the next one, which is then only an aside of it. */
const isKeptAlive = (visit: Visit, above?: Visit) => !above || visit.keepAliveFor.includes(above.name)
/** The names of the frames that are kept alive. */
export const aliveFrames = computed(() =>
  visits.value
    .filter((one, at) => isKeptAlive(one, visits.value[at + 1]))
    .map((one) => String(one.frame.name)),
)

function createFrame(name: RouteName, screen: Screen, args: Args, isForgotten: boolean) {
  const missing =
    screen.requiredArgs?.find((one) => args[one] == null) ?? (isForgotten && 'what it was handed')
  const props = Object.fromEntries(
    Object.keys(screen.props ?? {}).map((prop) => [prop, args[prop] ?? undefined]),
  )
  return markRaw(
    defineComponent({
      name: `visit-${++lastVisitId}`,
      mounted() {
        if (!missing) return
        console.warn(`${name} goes back: it lacks ${missing}`)
        afterNavigation(() => goBack())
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
function readHistoryEntry() {
  const entry = history.state
  const before = currentVisit.value
  const numbered = entry.visit && !(entry.visit === before?.id && entry.position === position)
  const id: number = numbered ? entry.visit : ++lastVisitId
  const depth: number = numbered ? entry.depth : before ? before.depth + entry.position - position : 0
  position = entry.position
  if (!numbered) history.replaceState({ ...entry, visit: id, depth }, '')
  return { id, depth }
}

/** The visit on show, for those who must not depend on it. */
let latestVisit: Visit | undefined

/** `history.length` when the screen opened. What was added since was added by an iframe on it, such as the fleet map. */
let historyLengthAtOpen = 0

router.afterEach((to, _from, failure) => {
  if (failure) return
  const { id, depth } = readHistoryEntry()
  historyLengthAtOpen = history.length
  const at = visits.value.findIndex((one) => one.id === id)
  const known = at < 0 ? undefined : visits.value[at]
  const isReturn = known && known !== currentVisit.value && isKeptAlive(known, visits.value[at + 1])
  const screen = to.matched[0]?.components?.default as Screen
  const given = argsByDepth.find((one) => one?.id === id)?.args
  const inAddress = Object.entries(to.query).filter(([name]) => !screen.argsNotFromUrl?.includes(name))
  const args = { ...Object.fromEntries(inAddress), ...given }
  // Without what it was handed it would be another screen, such as that of a new record.
  const isForgotten = !given && history.state.inMemory === id
  const arrived = isReturn
    ? known
    : {
        id,
        depth,
        name: to.name as RouteName,
        keepAliveFor: [...childScreensOfAll, ...(screen.keepAliveFor ?? [])],
        args,
        frame: createFrame(to.name as RouteName, screen, args, isForgotten),
      }
  visits.value = [...visits.value.filter((one) => one.depth < depth), arrived]
  latestVisit = arrived
})
/** Returns a function that tells whether the screen that is on show now still exists, be it under another one. */
export function createAliveCheck() {
  const visit = latestVisit
  return () => !visit || aliveFrames.value.includes(String(visit.frame.name))
}

/**
 * True from a tap that leaves the screen until the next one has stood for a moment: the holder takes no taps then,
 * so that none that was meant for the old screen lands on the new one.
 */
export const isTapBlocked = ref(false)
/** True as long as a screen has been asked for and doesn't stand yet. */
export const isScreenLoading = ref(false)
let isUnderWay = false
let timer = 0
const waiting: (() => void)[] = []

/** Navigations wait for this: the page may still be on its way back to where the back key has taken it from. */
let historyRestored = Promise.resolve()
export function delayNavigation(returned: Promise<void>) {
  historyRestored = returned
}

/** Whether a tap has begun a step through the history that hasn't arrived yet. */
export const isNavigating = () => isUnderWay

/** Starts a navigation, unless one is under way. What fails is told to the router's error handler. */
function navigate(step: () => unknown) {
  if (isUnderWay) return
  clearTimeout(timer)
  isUnderWay = isTapBlocked.value = isScreenLoading.value = true
  historyRestored.then(step).catch(() => {})
}
/** Runs a step as soon as no navigation is under way. */
export function afterNavigation(step: () => void) {
  if (isUnderWay) waiting.push(step)
  else step()
}
function finishNavigation(failure?: NavigationFailure) {
  // Something else has been opened while the piece of the client that holds this one was being fetched.
  if (isNavigationFailure(failure, NavigationFailureType.cancelled)) return
  isUnderWay = false
  isTapBlocked.value = isScreenLoading.value
  clearTimeout(timer)
  timer = window.setTimeout(() => {
    isTapBlocked.value = isScreenLoading.value = false
  }, 250)
  for (const step of waiting.splice(0)) afterNavigation(step)
}
router.afterEach((_to, _from, failure) => finishNavigation(failure ?? undefined))
router.onError(() => finishNavigation())

function pushScreen(name: RouteName, args: Args, depth: number, replace: boolean) {
  const id = ++lastVisitId
  argsByDepth.length = Math.min(argsByDepth.length, depth)
  argsByDepth[depth] = { id, args }
  const given = Object.entries(args).filter(([, value]) => value != null)
  // What doesn't fit in whole stays out: after a restart the screen must not stand on half of it.
  const isPlain = !given.some(([, value]) => typeof value === 'object')
  // What takes longer is still being fetched: the user may do something else meanwhile.
  timer = window.setTimeout(() => {
    isUnderWay = isTapBlocked.value = false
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
type ArgsParameter<Name extends RouteName> =
  object extends ArgsOf<Name> ? [args?: ArgsOf<Name>] : [args: ArgsOf<Name>]
const currentDepth = () => currentVisit.value?.depth ?? 0

/** Opens a screen with its arguments. The plain ones stand in the address too and so outlive a restart. */
export const openScreen = <Name extends RouteName>(name: Name, ...[args]: ArgsParameter<Name>): void =>
  navigate(() => pushScreen(name, args ?? {}, currentDepth() + 1, false))

/** Opens what stands in a table of screens, such as a menu. */
export const openByName = (name: RouteName, args: object = {}) =>
  navigate(() => pushScreen(name, { ...args }, currentDepth() + 1, false))

/** Opens a screen in place of the one on show. */
export const replaceScreen = <Name extends RouteName>(name: Name, ...[args]: ArgsParameter<Name>): void =>
  navigate(() => pushScreen(name, args ?? {}, currentDepth(), true))

/** Browsers that know only their joint history of the page and its frames don't have it. */
const navigationApi: Navigation | undefined = window.navigation

/** Goes down the history. A browser drops the oldest of many entries: where none is left, nothing would happen. */
function goDown(steps: number, otherwise: () => unknown) {
  if (navigationApi?.currentEntry) {
    const entry = navigationApi.entries()[navigationApi.currentEntry.index - steps]
    if (!entry) return otherwise()
    const { committed, finished } = navigationApi.traverseTo(entry.key)
    return Promise.all([committed, finished])
  }
  const giveUp = () => {
    removeEventListener('popstate', came)
    isUnderWay = false
    navigate(otherwise)
  }
  const came = startTimeout(1200, giveUp)
  addEventListener('popstate', came, { once: true })
  router.go(-steps - Math.max(0, history.length - historyLengthAtOpen))
}

/** Goes back; to the home screen when there are not as many screens to go back to. */
export function goBack(steps = 1) {
  navigate(() => {
    const depth = currentDepth() - steps
    const before = visits.value.find((one) => one.depth === depth)
    // The history may have lost what the user still remembers.
    const anew = () =>
      before
        ? pushScreen(before.name, before.args, depth, true)
        : pushScreen('Home', {}, currentDepth(), true)
    return depth < 0 ? anew() : goDown(steps, anew)
  })
}

/** The screen that takes the place of the first entry, once the page has come down to it. */
let replacementForFirst: RouteName | undefined

/** Leaves everything behind: the screen becomes the first one, and nothing that was shown before can come back. */
export function resetHistoryTo(name: RouteName) {
  afterNavigation(() => {
    // Nobody's words are lost there, while any other screen still shows what the former user had.
    if (name === 'Login' && currentVisit.value?.name === name && !currentDepth()) return
    argsByDepth.length = 0
    visits.value = visits.value.slice(-1)
    if (!currentDepth()) return replaceScreen(name)
    navigate(() => {
      replacementForFirst = name
      goDown(currentDepth(), () => {
        replacementForFirst = undefined
        return pushScreen(name, {}, 0, true)
      })
    })
  })
}
router.beforeEach(() => {
  if (!replacementForFirst) return
  const name = replacementForFirst
  replacementForFirst = undefined
  return { name, replace: true, state: { visit: ++lastVisitId, depth: 0 } }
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
