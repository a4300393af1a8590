import { ref } from 'vue'
import { cloudDiskFolder } from '../../api/cloudDisk'
import { t } from '../../i18n'
import { askText } from '../common/steps/askText'
import { showAlert } from '../common/steps/dialogs'
import { checkQuietly, type SendKind, takeStep } from '../common/steps/takeStep'

/** Returns an error message if a folder can't have this name. */
export function folderNameError(name: string) {
  if (!name) return 'cloudDisk.folderCannotBeEmpty'
  if (name.length > 20) return 'cloudDisk.TheFolderCanBeFilledWithUpToTwentyBytes'
}

/** Shows the server's reason for rejecting a request, such as a name that exists already. */
export const showServerReason = (failure: unknown) =>
  showAlert(Object(failure).message || 'showMessage.dragAndDropFailure')

/** Changes something in the current folder and reloads it, also after a failure: the change may have been made. */
export const changeFolder = <Change>(
  kind: SendKind,
  send: (change: Change) => Promise<unknown>,
  change: Change,
  reload: () => Promise<unknown>,
  onSuccess = () => {},
) =>
  takeStep(
    async () => {
      await send(change).catch(async (failure) => {
        await checkQuietly(reload)
        throw failure
      })
      await reload()
    },
    { kind, subject: JSON.stringify(change), onRejected: showServerReason, onSuccess, screensToClose: 0 },
  )

/** Returns a function that asks for a name and adds a folder. The name that was typed last is suggested again. */
export function useNewFolder(
  parentFolderId: () => string,
  field: { placeholder: string; maxlength?: number },
  reload: () => Promise<unknown>,
) {
  const name = ref(t('cloudDisk.newFolder'))
  return async () => {
    if (!(await askText(name, { title: 'cloudDisk.newFolder', ...field }))) return
    const error = folderNameError(name.value)
    if (error) return showAlert(error)
    const folder = { parentFolderId: parentFolderId(), name: name.value }
    changeFolder('new', cloudDiskFolder.createDiskFolder, folder, reload)
  }
}
