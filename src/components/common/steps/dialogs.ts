import { closeDialog, type DialogOptions, showConfirmDialog, showDialog } from 'vant'
import { effectScope, watch } from 'vue'
import { usePopup } from '../../../app/popups'
import { byLanguage, t } from '../../../i18n'

/** Vant shows one dialog at a time: a new one replaces the previous one, which then counts as cancelled. */
let cancelPrevious = () => {}
let lastAnswer: Promise<boolean> = Promise.resolve(true)
/** Runs `callback` once the user has closed the current dialog. Otherwise a toast, for example, would cover it. */
export const afterDialog = (callback: () => unknown) => lastAnswer.then(callback)

/** Shows a dialog. The back key and any navigation close it. Resolves to whether the user confirmed. */
export function openDialog(show: () => Promise<unknown>) {
  cancelPrevious()
  const scope = effectScope(true)
  lastAnswer = new Promise<boolean>((resolve) =>
    scope.run(() => {
      const isOpen = usePopup()
      isOpen.value = true
      watch(
        isOpen,
        () => {
          closeDialog()
          resolve(false)
        },
        { flush: 'sync' },
      )
      cancelPrevious = () => resolve(false)
      show().then(
        () => resolve(true),
        () => resolve(false),
      )
    }),
  )
  return lastAnswer.finally(() => scope.stop())
}

export const askToConfirm = (message: string, title = '', buttons?: DialogOptions) =>
  openDialog(() =>
    showConfirmDialog({ title: t(title), message: t(message), closeOnPopstate: false, ...buttons }),
  )

/** For messages that the user must not miss. A toast would disappear by itself. */
export const showAlert = (message: string) =>
  openDialog(() =>
    showDialog({
      message: t(message),
      confirmButtonText: byLanguage('确认', 'OK'),
      closeOnPopstate: false,
    }),
  )
