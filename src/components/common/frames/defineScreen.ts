import {
  type Component,
  type ComponentCustomOptions,
  type DefineSetupFnComponent,
  defineComponent,
  h,
} from 'vue'
import type { RouteName } from '../../../routes'

/** What a component is handed, also one that is written for any kind of record. */
export type PropsOf<Drawn> = Drawn extends new (
  ...given: never
) => { $props: infer Props }
  ? Props
  : Drawn extends (props: infer Props, ...rest: never) => unknown
    ? Props
    : object

/** A screen of its own from a component that several share: `given` sets it apart, the rest comes as it is opened. */
export function defineScreen<Drawn extends Component, Given extends Partial<PropsOf<Drawn>>>(
  component: Drawn,
  given: Given,
  keepAliveFor?: RouteName[],
) {
  const { props = {}, ...options } = component as ComponentCustomOptions & { props?: object }
  const handed = Object.entries(props).filter(([name]) => !(name in given))
  return defineComponent({
    requiredArgs: options.requiredArgs,
    keepAliveFor: keepAliveFor ?? options.keepAliveFor,
    argsNotFromUrl: options.argsNotFromUrl,
    props: Object.fromEntries(handed),
    setup: (own) => () => h(component, { ...own, ...given }),
  }) as unknown as DefineSetupFnComponent<Omit<PropsOf<Drawn>, keyof Given>>
}
