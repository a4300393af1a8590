import { ref, watch } from 'vue'
import { whenOverdue } from '../../../keepAnswer'
import { lanes } from '../../../utils/lanes'

/** A browser keeps six connections to one server: pictures that come slowly leave most of them to everything else. */
const inTurn = lanes(2)

/** A slow link brings two large ones in this time. What hasn't come by then would hold up the others for good. */
const patience = 1_200_000

/**
 * The address of a picture as soon as it is its turn. The next one follows when this one has `settled`, or is no longer
 * wanted: then the browser has to `letGo` of it.
 */
export function useInTurn(wanted: () => string, letGo: () => void) {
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
      const giveUp = () => {
        letGo()
        settled()
      }
      onCleanup(() => {
        isOver = true
        giveUp()
      })
      await inTurn(async () => {
        if (isOver) return
        address.value = mine
        const came = whenOverdue(patience, giveUp)
        await new Promise<void>((go) => {
          settled = go
        })
        came()
      })
    },
    { immediate: true },
  )
  return { address, settled: () => settled() }
}
