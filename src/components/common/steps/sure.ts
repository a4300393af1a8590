import { closeDialog, showConfirmDialog, showDialog } from 'vant'
import { effectScope, watch } from 'vue'
import { usePopup } from '../../../app/popups'
import { t } from '../../../i18n'

/** There is one dialog: another one takes its place. */
let giveWay = () => {}
let answered: Promise<boolean> = Promise.resolve(true)
/** Goes on once the user has closed it: what opens meanwhile would lie over it. */
export const whenRead = (goOn: () => unknown) => answered.then(goOn)

/** Shows a dialog that the back key closes, as does leaving the screen by any way. Tells whether the user confirmed. */
export function ask(show: () => Promise<unknown>) {
  giveWay()
  const scope = effectScope(true)
  answered = new Promise<boolean>((answer) =>
    scope.run(() => {
      const asking = usePopup()
      asking.value = true
      watch(
        asking,
        () => {
          closeDialog()
          answer(false)
        },
        { flush: 'sync' },
      )
      giveWay = () => answer(false)
      show().then(
        () => answer(true),
        () => answer(false),
      )
    }),
  )
  return answered.finally(() => scope.stop())
}

/** Asks the user. */
export const sure = (message: string, title = '') =>
  ask(() => showConfirmDialog({ title: t(title), message: t(message), closeOnPopstate: false }))

/** Tells the user something that they must not miss. */
export const notice = (message: string) =>
  ask(() => showDialog({ message: t(message), closeOnPopstate: false }))
