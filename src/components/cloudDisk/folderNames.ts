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

/** Changes something in the folder on show. Where nobody answers, the list tells what has become of it. */
export const change = <What>(
  write: (what: What) => Promise<unknown>,
  what: What,
  renew: () => Promise<unknown>,
  done: () => unknown = renew,
) =>
  takeStep(() => write(what), {
    about: JSON.stringify(what),
    look: () => renew().then(() => undefined),
    refused: tellReason,
    done,
    screens: 0,
  })

/** Lets the user add a folder to the one on show. What they typed last is there again the next time. */
export function useNewFolder(
  parentFolderId: () => string,
  field: { placeholder: string; maxlength?: number },
  renew: () => Promise<unknown>,
) {
  const name = ref(t('cloudDisk.newFolder'))
  return async () => {
    if (!(await askText(name, { title: 'cloudDisk.newFolder', ...field }))) return
    const fault = nameFault(name.value)
    if (fault) return notice(fault)
    change(cloudDiskFolder.createDiskFolder, { parentFolderId: parentFolderId(), name: name.value }, renew)
  }
}
