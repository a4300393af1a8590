import { closeDialog, showConfirmDialog } from 'vant'
import { effectScope, watch } from 'vue'
import { usePopup } from '../../app/popups'
import { t } from '../../i18n'

/** Asks the user. The back key and leaving the screen by any way count as no. */
export function sure(message: string, title = '') {
  const scope = effectScope(true)
  const answered = new Promise<boolean>((answer) =>
    scope.run(() => {
      const asking = usePopup()
      asking.value = true
      const giveUp = () => {
        closeDialog()
        answer(false)
      }
      watch(asking, giveUp, { flush: 'sync' })
      showConfirmDialog({ title: t(title), message: t(message), closeOnPopstate: false }).then(
        () => answer(true),
        () => answer(false),
      )
    }),
  )
  return answered.finally(() => scope.stop())
}
