import { showSuccessToast } from 'vant'
import { appendix } from '../../api/files'
import { isForeignPage } from '../../api/request'
import { whileItMoves } from '../../api/whileItMoves'
import { t } from '../../i18n'
import { unlessTold } from '../../utils/download'
import { nameInAddress } from '../../utils/files'

/** The bytes of a file; without its attachment they come from its address, where that server lets the client read it. */
async function bytesOf(appendixId: string | undefined, url: string) {
  const name = nameInAddress(url)
  if (appendixId) return appendix.singleDownLoadFile(appendixId, name)
  const { default: axios } = await import('axios')
  const { data: file } = await whileItMoves({ url, responseType: 'blob' }, (what) =>
    axios.request<Blob>(what),
  )
  if (isForeignPage(file, name)) throw new Error(`${url} can't be read`)
  return file
}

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
      await saveAs(await bytesOf(appendixId, url), name)
      showSuccessToast(t('cloudDiskPng.savedSuccessfully'))
    } catch (failure) {
      unlessTold(failure, 'showMessage.failToSave')
    } finally {
      isSaving = false
    }
  }
}
