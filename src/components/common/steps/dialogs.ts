import { closeDialog, showConfirmDialog, showDialog } from 'vant'
import { effectScope, watch } from 'vue'
import { usePopup } from '../../../app/popups'
import { t } from '../../../i18n'

/** There is one dialog: another one takes its place. */
let closePrevious = () => {}
let lastAnswer: Promise<boolean> = Promise.resolve(true)
/** Goes on once the user has closed it: what opens meanwhile would lie over it. */
export const afterDialog = (goOn: () => unknown) => lastAnswer.then(goOn)

/** Shows a dialog that the back key closes, as does leaving the screen by any way. Tells whether the user confirmed. */
export function openDialog(show: () => Promise<unknown>) {
  closePrevious()
  const scope = effectScope(true)
  lastAnswer = new Promise<boolean>((answer) =>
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
      closePrevious = () => answer(false)
      show().then(
        () => answer(true),
        () => answer(false),
      )
    }),
  )
  return lastAnswer.finally(() => scope.stop())
}

/** Asks the user. */
export const askToConfirm = (message: string, title = '') =>
  openDialog(() => showConfirmDialog({ title: t(title), message: t(message), closeOnPopstate: false }))

/** Tells the user something that they must not miss. */
export const showAlert = (message: string) =>
  openDialog(() => showDialog({ message: t(message), closeOnPopstate: false }))
