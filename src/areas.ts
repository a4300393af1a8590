import type { AllowedComponentProps, Component, ComponentCustomProps, VNodeProps } from 'vue'
import type { PropsOf } from './components/common/frames/defineScreen'
import type { Area, AreaOf, RouteName } from './routes'

/** The screens that the `index.ts` of an area must export. */
type ScreensOf<Name extends Area> = {
  [Screen in RouteName as AreaOf<Screen> extends Name ? Screen : never]: Component
}

const areaChunks = {
  agreements: () => import('./components/agreements'),
  business: () => import('./components/business'),
  certificates: () => import('./components/certificates'),
  cloudDisk: () => import('./components/cloudDisk'),
  crew: () => import('./components/crew'),
  dispatch: () => import('./components/dispatch'),
  home: () => import('./components/home'),
  maintenance: () => import('./components/maintenance'),
  oil: () => import('./components/oil'),
  public: () => import('./components/public'),
  purchase: () => import('./components/purchase'),
  repair: () => import('./components/repair'),
  safety: () => import('./components/safety'),
  spares: () => import('./components/spares'),
  summary: () => import('./components/summary'),
  system: () => import('./components/system'),
  user: () => import('./components/user'),
  waste: () => import('./components/waste'),
}
/** Each area is a chunk of its own. */
export const areas: { [Name in Area]: () => Promise<ScreensOf<Name>> } = areaChunks

type ScreenOf<Name extends RouteName> = Awaited<ReturnType<(typeof areaChunks)[AreaOf<Name>]>>[Name &
  keyof Awaited<ReturnType<(typeof areaChunks)[AreaOf<Name>]>>]
type BuiltInProps = VNodeProps & AllowedComponentProps & ComponentCustomProps

/**
 * The arguments of a screen: its props. Each may be null, since values from the server may be missing. The screen goes back
 * if it needs one of those (`requiredArgs`).
 */
export type ArgsOf<Name extends RouteName> = Name extends RouteName
  ? PassedArgs<PropsOf<ScreenOf<Name>>>
  : never
type PassedArgs<Props> = {
  [Arg in keyof Props as Arg extends keyof BuiltInProps ? never : Arg]: Props[Arg] | null | undefined
}
