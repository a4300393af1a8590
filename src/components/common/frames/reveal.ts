import { type InjectionKey, inject, provide } from 'vue'

const revealKey: InjectionKey<() => void> = Symbol('reveal')

/** For containers that can be closed: `open` runs when a form has to show an invalid field inside. */
export function provideReveal(open: () => void) {
  const revealContainer = useReveal()
  provide(revealKey, () => {
    revealContainer?.()
    open()
  })
}

/** Returns a function that opens all containers around the calling component. */
export const useReveal = () => inject(revealKey, undefined)
