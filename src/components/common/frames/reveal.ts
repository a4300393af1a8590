import { type InjectionKey, inject, provide } from 'vue'

const revealKey: InjectionKey<() => void> = Symbol('reveal')

/** What can be folded or closed says how it is opened: so a field in it that isn't in order comes to light. */
export function provideReveal(open: () => void) {
  const outer = useReveal()
  provide(revealKey, () => {
    outer?.()
    open()
  })
}

/** Opens whatever the calling component lies in. */
export const useReveal = () => inject(revealKey, undefined)
