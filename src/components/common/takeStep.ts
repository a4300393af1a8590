import { sendOnce } from '../../app/sending'
import { back } from '../../app/visits'

/** Sends one step of a document. Then it is somebody else's turn and the screen is left; refused, it stays as it is. */
export async function takeStep(work: () => Promise<unknown>, refused: () => unknown, done?: () => unknown) {
  const sent = await sendOnce(work)
  if (!sent) return
  if (!sent.done) return refused()
  done?.()
  back()
}
