import { showSuccessToast } from 'vant'
import { t } from '../../i18n'
import { fetchFile, showErrorOnce } from '../../utils/download'

/** Saves the file on show, once however often it is asked for, and says so as soon as it is there. */
export function useSaving(
  file: () => { url: string; appendixId?: string },
  saveAs: (data: Blob, name: string) => Promise<unknown>,
) {
  let isSaving = false
  return async (name: string) => {
    if (isSaving) return
    isSaving = true
    try {
      const { url, appendixId } = file()
      await saveAs(await fetchFile(url, appendixId), name)
      showSuccessToast(t('cloudDiskPng.savedSuccessfully'))
    } catch (failure) {
      showErrorOnce(failure, 'showMessage.failToSave')
    } finally {
      isSaving = false
    }
  }
}
