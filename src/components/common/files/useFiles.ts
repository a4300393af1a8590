import { computed, onScopeDispose, type Ref, reactive, ref, shallowRef, watch } from 'vue'
import { type Appendix, appendix, type Progress, type StoredFile } from '../../../api/files'
import { rowsOf } from '../../../api/request'
import { ensureFileServerKnown } from '../../../app/account'
import { type Owner, saveFiles, uploadOnce } from '../../../app/attachments'
import { showUploadProgress } from '../../../app/sending'
import { Format } from '../../../utils/dates'
import { useFilesInForm } from '../forms/useForm'
import { type ShownFile, toShownFile } from './files'

/** The record that attachments belong to, and how they are saved. */
export interface AttachmentOwner extends Omit<Owner, 'vesselId'> {
  /** The category under which the files are stored; "certificate" puts them into the object store. */
  modelId: string
  vesselId?: string | null
}

interface PickedFile extends ShownFile {
  source: File
  controller: AbortController
}
/** Splits comma-separated ids. The server may send a single id as a number. */
export const idsIn = (ids: unknown) =>
  String(ids ?? '')
    .split(',')
    .filter(Boolean)
const asAppendix = (file: File): Appendix => ({
  appendixName: file.name,
  appendixSize: `${(file.size / 1024).toFixed(2)}KB`,
  createDate: Format(new Date(), 'yyyy-MM-dd hh:mm:ss'),
})

async function listFiles(appendixIds: string) {
  await ensureFileServerKnown()
  return appendix.getFileList({ appendixIds })
}

/** The attachments with the given comma-separated ids. Call `read` to load them; after that they follow the ids. */
export function useFileList(
  ids: Ref<string | null | undefined>,
  convert = (file: Appendix) => toShownFile(file),
) {
  const files = shallowRef<ShownFile[]>([])
  const state = ref<'idle' | 'loading' | 'loaded' | 'failed'>('idle')
  let lastRequestId = 0
  async function read() {
    const requestId = ++lastRequestId
    const appendixIds = ids.value
    state.value = 'loading'
    const answer = appendixIds ? await listFiles(appendixIds).catch(() => undefined) : {}
    if (requestId !== lastRequestId) return
    const rows = answer?.data ?? []
    const hasLoaded = answer && Array.isArray(rows)
    state.value = hasLoaded ? 'loaded' : 'failed'
    // After a failure, keep the known files that still belong to the record.
    const currentIds = idsIn(appendixIds)
    files.value = hasLoaded
      ? rowsOf(rows).map(convert)
      : files.value.filter(({ id }) => id && currentIds.includes(id))
  }
  watch(ids, () => state.value !== 'idle' && read())
  return { files, state, read }
}

/**
 * The attachments of a record in a form. Picked and deleted files are only saved when the form is sent; `ids` then gets
 * the new ids.
 */
export function useFiles(
  ids: Ref<string | null | undefined>,
  options: () => AttachmentOwner,
  convert = (file: Appendix) => toShownFile(file, options().urlOf),
) {
  const { files: stored, state, read } = useFileList(ids, convert)
  const picked = ref<PickedFile[]>([])
  const pickedFile = (file: File): PickedFile => ({
    ...convert(asAppendix(file)),
    url: URL.createObjectURL(file),
    source: file,
    controller: new AbortController(),
  })
  /** Frees the memory of the files, which their object URLs keep, and aborts their uploads. */
  const release = (files: PickedFile[]) => {
    for (const { url, controller } of files) {
      URL.revokeObjectURL(url)
      controller.abort()
    }
  }
  function removePicked(files: PickedFile[]) {
    picked.value = picked.value.filter((file) => !files.includes(file))
    release(files)
  }
  onScopeDispose(() => release(picked.value))
  /** The URLs of stored files that are deleted with the next save. */
  const deletedUrls = ref<string[]>([])
  const remaining = computed(() => stored.value.filter((file) => !deletedUrls.value.includes(file.url)))

  const findPicked = (file: ShownFile) => picked.value.find(({ url }) => url === file.url)
  async function upload(file: PickedFile, onProgress = (_fraction: number) => {}) {
    file.failed = false
    file.progress = 0
    try {
      const updateProgress: Progress = ({ loaded, total }) => {
        file.progress = total ? loaded / total : 0
        onProgress(file.progress)
      }
      const uploaded = await uploadOnce(
        file.source,
        options().modelId,
        updateProgress,
        file.controller.signal,
      )
      file.progress = undefined
      return uploaded
    } catch (failure) {
      file.failed = true
      throw failure
    }
  }

  async function save() {
    if (!picked.value.length && !deletedUrls.value.length) return
    const files = [...picked.value]
    const { modelId, ...record } = options()
    const owner = { ...record, vesselId: record.vesselId ?? '' }
    // One after the other: if several uploads failed, the user would get a message for each.
    const uploaded: StoredFile[] = []
    const totalSize = files.reduce((sum, { source }) => sum + source.size, 0)
    let uploadedSize = 0
    for (const file of files) {
      const { size } = file.source
      uploaded.push(
        await upload(file, (fraction) => showUploadProgress((uploadedSize + fraction * size) / totalSize)),
      )
      uploadedSize += size
    }
    const urlsToDelete = [...deletedUrls.value]
    const currentIds = idsIn(ids.value)
    const remainingFiles = remaining.value
    const deletedIds = stored.value.filter(({ url }) => urlsToDelete.includes(url)).map(({ id }) => id)
    const remainingIds = currentIds.filter((id) => !deletedIds.includes(id))
    const addedIds = await saveFiles(
      files.map(({ source }) => source),
      { ...owner, modelId },
    )
    // Files that the user has removed while they were being saved are left out.
    const added = files.flatMap((file, index) => {
      const saved = { ...asAppendix(file.source), ...uploaded[index], appendixId: addedIds[index] }
      return picked.value.includes(file) ? convert(saved) : []
    })
    // Shown at once, even if the list can't be reloaded.
    stored.value = [...remainingFiles, ...added]
    // What was picked or deleted meanwhile is kept for the next save.
    removePicked(files)
    deletedUrls.value = deletedUrls.value.filter((url) => !urlsToDelete.includes(url))
    ids.value = [...remainingIds, ...added.map(({ id }) => id)].join()
  }
  const markChanged = useFilesInForm(save)

  return reactive({
    state,
    read,
    files: computed<ShownFile[]>(() => [...remaining.value, ...picked.value]),
    count: computed(
      () =>
        (state.value === 'loaded' ? remaining.value.length : idsIn(ids.value).length) + picked.value.length,
    ),
    pick(files: File[]) {
      picked.value.push(...files.map(pickedFile))
      markChanged()
    },
    remove(file: ShownFile) {
      const pickedOne = findPicked(file)
      if (pickedOne) removePicked([pickedOne])
      else deletedUrls.value.push(file.url)
      markChanged()
    },
    retry(file: ShownFile) {
      const pickedOne = findPicked(file)
      if (pickedOne) upload(pickedOne).catch(() => {})
    },
  })
}
export type EditedFiles = ReturnType<typeof useFiles>
