import { ref } from 'vue'
import { cloudDiskFolder } from '../../api/cloudDisk'
import { t } from '../../i18n'
import { askText } from '../common/steps/askText'
import { notice } from '../common/steps/sure'
import { takeStep } from '../common/steps/takeStep'

/** What is wrong with the name of a folder. */
export function nameFault(name: string) {
  if (!name) return 'cloudDisk.folderCannotBeEmpty'
  if (name.length > 20) return 'cloudDisk.TheFolderCanBeFilledWithUpToTwentyBytes'
}

/** Tells the user why the server refused, such as a name that exists. */
export const tellReason = (failure: unknown) =>
  notice(Object(failure).message || 'showMessage.dragAndDropFailure')

/** Lets the user add a folder to the one on show. What they typed last is there again the next time. */
export function useNewFolder(
  parentFolderId: () => string,
  field: { placeholder: string; maxlength?: number },
  done: () => unknown,
) {
  const name = ref(t('cloudDisk.newFolder'))
  return async () => {
    if (!(await askText(name, { title: 'cloudDisk.newFolder', ...field }))) return
    const fault = nameFault(name.value)
    if (fault) return notice(fault)
    const folder = { parentFolderId: parentFolderId(), name: name.value }
    takeStep(() => cloudDiskFolder.createDiskFolder(folder), { refused: tellReason, done, screens: 0 })
  }
}
