import { type AsyncComponentLoader, type Component, defineAsyncComponent } from 'vue'
import { count } from '../../../api/request'
import { tryAgain } from '../steps/sure'

/**
 * A part of a screen that is large: it comes when it is first shown, and is under way like a request until then. Where
 * it didn't come the user is told, and it is asked for again.
 */
export const later = <Part extends Component>(fetchPart: AsyncComponentLoader<Part>) =>
  defineAsyncComponent({
    loader() {
      count(1)
      return fetchPart().finally(() => count(-1))
    },
    onError: async (_failure, again, giveUp) => ((await tryAgain()) ? again() : giveUp()),
  })
