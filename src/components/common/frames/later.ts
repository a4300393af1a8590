import { type AsyncComponentLoader, type Component, defineAsyncComponent } from 'vue'
import { count } from '../../../api/request'
import { standing } from '../../../app/visits'
import { tryAgain } from '../steps/sure'

/**
 * A part of a screen that is large: it comes when it is first shown, and is under way like a request until then. Who
 * still waits for it when it is lost is told, and can have it asked for again.
 */
export function later<Part extends Component>(fetchPart: AsyncComponentLoader<Part>) {
  const come: AsyncComponentLoader<Part> = async () => {
    const stillStands = standing()
    count(1)
    try {
      return await fetchPart()
    } catch (failure) {
      if (!stillStands()) throw failure
    } finally {
      count(-1)
    }
    if (await tryAgain()) return come()
    throw new Error('nobody waits for it any more')
  }
  return defineAsyncComponent(come)
}
