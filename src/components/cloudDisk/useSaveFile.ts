import { showSuccessToast } from 'vant'
import { t } from '../../i18n'
import { fetchFile, showErrorOnce } from '../../utils/download'

/** Returns a function that saves the current file to the phone. While it is saving, further taps are ignored. */
export function useSaveFile(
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
