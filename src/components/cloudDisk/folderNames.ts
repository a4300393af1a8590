import { ref } from 'vue'
import { cloudDiskFolder } from '../../api/cloudDisk'
import { t } from '../../i18n'
import { askText } from '../common/steps/askText'
import { showAlert } from '../common/steps/dialogs'
import { runStepCheck, type SendKind, takeStep } from '../common/steps/takeStep'

/** What is wrong with the name of a folder. */
export function folderNameError(name: string) {
  if (!name) return 'cloudDisk.folderCannotBeEmpty'
  if (name.length > 20) return 'cloudDisk.TheFolderCanBeFilledWithUpToTwentyBytes'
}

/** Tells the user why the server refused, such as a name that exists. */
export const showServerReason = (failure: unknown) =>
  showAlert(Object(failure).message || 'showMessage.dragAndDropFailure')

/** Changes something in the folder on show, which is read again: where nobody answers, it tells what has become of it. */
export const changeFolder = <What>(
  kind: SendKind,
  write: (what: What) => Promise<unknown>,
  what: What,
  renew: () => Promise<unknown>,
  done = () => {},
) =>
  takeStep(
    async () => {
      await write(what).catch(async (failure) => {
        await runStepCheck(() => renew().then(() => undefined))
        throw failure
      })
      await renew()
    },
    { kind, subject: JSON.stringify(what), onRefused: showServerReason, onSuccess: done, screensToClose: 0 },
  )

/** Lets the user add a folder to the one on show. What they typed last is there again the next time. */
export function useNewFolder(
  parentFolderId: () => string,
  field: { placeholder: string; maxlength?: number },
  renew: () => Promise<unknown>,
) {
  const name = ref(t('cloudDisk.newFolder'))
  return async () => {
    if (!(await askText(name, { title: 'cloudDisk.newFolder', ...field }))) return
    const fault = folderNameError(name.value)
    if (fault) return showAlert(fault)
    const folder = { parentFolderId: parentFolderId(), name: name.value }
    changeFolder('new', cloudDiskFolder.createDiskFolder, folder, renew)
  }
}
