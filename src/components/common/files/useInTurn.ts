import { ref, watch } from 'vue'
import { lanes } from '../../../utils/lanes'

/** A browser keeps six connections to one server: pictures that come slowly leave most of them to everything else. */
const inTurn = lanes(2)

/** One that doesn't come holds up the others no longer than this. */
const patience = 60_000

/** The address of a picture as soon as it is its turn. The next one follows when this one has `settled`, or is gone. */
export function useInTurn(wanted: () => string) {
  const address = ref('')
  let settled = () => {}
  watch(
    wanted,
    async (mine, _before, onCleanup) => {
      // What the phone holds itself needs no connection.
      const isHere = !mine || mine.startsWith('blob:')
      address.value = isHere ? mine : ''
      if (isHere) return
      let isOver = false
      onCleanup(() => {
        isOver = true
        settled()
      })
      await inTurn(async () => {
        if (isOver) return
        address.value = mine
        await new Promise<void>((go) => {
          settled = go
          setTimeout(go, patience)
        })
      })
    },
    { immediate: true },
  )
  return { address, settled: () => settled() }
}
