import {
  type Component,
  type ComponentCustomOptions,
  type DefineSetupFnComponent,
  defineComponent,
  h,
} from 'vue'
import type { RouteName } from '../../../routes'

/** The props of a component, including generic ones. */
export type PropsOf<AnyComponent> = AnyComponent extends new (
  ...args: never
) => { $props: infer Props }
  ? Props
  : AnyComponent extends (props: infer Props, ...rest: never) => unknown
    ? Props
    : object

/**
 * Creates a screen from a component that several screens share. The remaining props are passed when the screen is
 * opened.
 */
export function defineScreen<
  SharedComponent extends Component,
  Fixed extends Partial<PropsOf<SharedComponent>>,
>(component: SharedComponent, fixedProps: Fixed, keepAliveFor?: RouteName[]) {
  const { props = {}, ...options } = component as ComponentCustomOptions & { props?: object }
  const remainingProps = Object.entries(props).filter(([name]) => !(name in fixedProps))
  return defineComponent({
    requiredArgs: options.requiredArgs,
    keepAliveFor: keepAliveFor ?? options.keepAliveFor,
    argsNotFromUrl: options.argsNotFromUrl,
    props: Object.fromEntries(remainingProps),
    setup: (passedProps) => () => h(component, { ...passedProps, ...fixedProps }),
  }) as unknown as DefineSetupFnComponent<Omit<PropsOf<SharedComponent>, keyof Fixed>>
}
