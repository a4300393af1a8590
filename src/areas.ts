import type { AllowedComponentProps, Component, ComponentCustomProps, VNodeProps } from 'vue'
import type { PropsOf } from './components/common/frames/defineScreen'
import type { Area, AreaOf, RouteName } from './routes'

/** The screens that an area must export. */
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
/** The areas, each a piece of the client of its own. */
export const areas: { [Name in Area]: () => Promise<ScreensOf<Name>> } = areaChunks

type ScreenOf<Name extends RouteName> = Awaited<ReturnType<(typeof areaChunks)[AreaOf<Name>]>>[Name &
  keyof Awaited<ReturnType<(typeof areaChunks)[AreaOf<Name>]>>]
/** What every component takes. */
type BuiltInProps = VNodeProps & AllowedComponentProps & ComponentCustomProps

/**
 * What a screen is handed when it is opened: its props. A record of the server may lack the value of one that must be
 * given; then the screen goes back, if it needs it.
 */
export type ArgsOf<Name extends RouteName> = Name extends RouteName
  ? PassedArgs<PropsOf<ScreenOf<Name>>>
  : never
type PassedArgs<Props> = {
  [Arg in keyof Props as Arg extends keyof BuiltInProps ? never : Arg]: Props[Arg] | null | undefined
}
