import { nextTick, ref, watch } from 'vue'
import { startTimeout } from '../../../async'
import { limitConcurrency } from '../../../utils/limitConcurrency'

/** A browser keeps six connections to one server: pictures that come slowly leave most of them to everything else. */
const twoAtATime = limitConcurrency(2)

/** A slow link brings two large ones in this time. What hasn't come by then would hold up the others for good. */
const longestTurn = 1_200_000

/** Safari goes on fetching a picture whatever becomes of it: there one that isn't wanted any more keeps its turn. */
const canAbort = !navigator.vendor?.startsWith('Apple')

/** The address of a picture as soon as it is its turn. The next one follows when this one has come, or is let go. */
export function useImageQueue(wanted: () => string, picture: () => HTMLImageElement | null | undefined) {
  const address = ref('')
  watch(
    wanted,
    async (mine, _before, onCleanup) => {
      // What the phone holds itself needs no connection.
      const isHere = !mine || mine.startsWith('blob:')
      address.value = isHere ? mine : ''
      if (isHere) return
      let isOver = false
      let letGo = () => {}
      onCleanup(() => {
        isOver = true
        if (canAbort) letGo()
      })
      await twoAtATime(async () => {
        if (isOver) return
        address.value = mine
        await nextTick()
        const image = picture()
        if (!image) return
        const settled = new Promise((go) => {
          image.onload = image.onerror = go
          letGo = () => {
            image.removeAttribute('src')
            go(undefined)
          }
        })
        const came = startTimeout(longestTurn, letGo)
        await settled
        came()
      })
    },
    { immediate: true },
  )
  return address
}
