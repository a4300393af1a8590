import { computed, onScopeDispose, type Ref, reactive, ref, shallowRef, watch } from 'vue'
import { type Appendix, appendix, type Progress, type StoredFile } from '../../../api/files'
import { rowsOf } from '../../../api/request'
import { ensureFileServerKnown } from '../../../app/account'
import { appendixRecord, type Owner, saveFiles, saveRecords, uploadOnce } from '../../../app/attachments'
import { showUploadProgress } from '../../../app/sending'
import { Format } from '../../../utils/dates'
import { useFilesInForm } from '../forms/useForm'
import { type ShownFile, shownFile } from './files'

/**
 * What files are saved as: the kind and table of their record, its ship, and what the server files them under. Those of
 * a "certificate" go into the object store.
 */
export interface FilesOf extends Omit<Owner, 'vesselId'> {
  modelId: string
  vesselId?: string | null
  /** After a deletion the others keep their ids. Elsewhere the record gets new attachments in their place. */
  keepsIds?: boolean
  /** The kind of these new attachments, where it is another one. */
  renewedType?: string
}

interface PickedFile extends ShownFile {
  file: File
  stop: AbortController
}
/** The server may send a single one as a number. */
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

/** The attachments behind the comma-separated ids of a record. They are asked for when they are to be seen. */
export function useFileList(
  ids: Ref<string | null | undefined>,
  shown = (file: Appendix) => shownFile(file),
) {
  const files = shallowRef<ShownFile[]>([])
  const state = ref<'unread' | 'loading' | 'loaded' | 'refused'>('unread')
  let turn = 0
  async function read() {
    const mine = ++turn
    const appendixIds = ids.value
    state.value = 'loading'
    const answer = appendixIds ? await listFiles(appendixIds).catch(() => undefined) : {}
    if (mine !== turn) return
    const rows = answer?.data ?? []
    const isRead = answer && Array.isArray(rows)
    state.value = isRead ? 'loaded' : 'refused'
    // What is known of its files stands, but nothing of another record's.
    const has = idsIn(appendixIds)
    files.value = isRead ? rowsOf(rows).map(shown) : files.value.filter(({ id }) => id && has.includes(id))
  }
  watch(ids, () => state.value !== 'unread' && read())
  return { files, state, read }
}

/**
 * The attachments of a record in a form. What the user picks and deletes is kept here until the form is sent: then it
 * is saved and the record gets its new ids.
 */
export function useFiles(
  ids: Ref<string | null | undefined>,
  own: () => FilesOf,
  shown = (file: Appendix) => shownFile(file, own().addressOf),
) {
  const { files: stored, state, read } = useFileList(ids, shown)
  const picked = ref<PickedFile[]>([])
  const pickedFile = (file: File): PickedFile => ({
    ...shown(asAppendix(file)),
    url: URL.createObjectURL(file),
    file,
    stop: new AbortController(),
  })
  /** A file that is shown from the phone's memory stays there until its address is given up. Nor is it sent any more. */
  const release = (files: PickedFile[]) => {
    for (const { url, stop } of files) {
      URL.revokeObjectURL(url)
      stop.abort()
    }
  }
  function drop(files: PickedFile[]) {
    picked.value = picked.value.filter((one) => !files.includes(one))
    release(files)
  }
  onScopeDispose(() => release(picked.value))
  /** The addresses of those that the record still has and the user doesn't want any more. */
  const deleted = ref<string[]>([])
  const left = computed(() => stored.value.filter((file) => !deleted.value.includes(file.url)))

  const pickedAs = (file: ShownFile) => picked.value.find(({ url }) => url === file.url)
  async function upload(one: PickedFile, tellForm = (_part: number) => {}) {
    one.failed = false
    one.progress = 0
    try {
      const tell: Progress = ({ loaded, total }) => {
        one.progress = total ? loaded / total : 0
        tellForm(one.progress)
      }
      const arrived = await uploadOnce(one.file, own().modelId, tell, one.stop.signal)
      one.progress = undefined
      return arrived
    } catch (failure) {
      one.failed = true
      throw failure
    }
  }

  async function save() {
    if (!picked.value.length && !deleted.value.length) return
    const mine = [...picked.value]
    const { modelId, keepsIds, renewedType, ...kind } = own()
    const owner = { ...kind, vesselId: kind.vesselId ?? '' }
    // Where one fails the others don't go on behind it: the user would be told of each.
    const arrived: StoredFile[] = []
    const whole = mine.reduce((sum, { file }) => sum + file.size, 0)
    let sofar = 0
    for (const one of mine) {
      const { size } = one.file
      arrived.push(await upload(one, (part) => showUploadProgress((sofar + part * size) / whole)))
      sofar += size
    }
    const gone = [...deleted.value]
    const had = idsIn(ids.value)
    // The server knows no deletion: the record gets new attachments for those that are left, where all are known.
    const rest = left.value
    const again = () =>
      rest.map(({ name, path, size }) =>
        appendixRecord(
          { appendixName: name, appendixPath: path, appendixSize: size },
          { ...owner, appendixType: renewedType ?? owner.appendixType },
        ),
      )
    const goneIds = stored.value.filter(({ url }) => gone.includes(url)).map(({ id }) => id)
    const keeps = keepsIds || !gone.length || state.value !== 'loaded'
    const kept = keeps ? had.filter((id) => !goneIds.includes(id)) : await saveRecords(again())
    const files = mine.map(({ file }) => file)
    const added = await saveFiles(files, { ...owner, modelId })
    const wanted = mine.flatMap((one, index) => {
      const file = { ...asAppendix(one.file), ...arrived[index], appendixId: added[index] }
      return picked.value.includes(one) ? shown(file) : []
    })
    // They stand as the record's own at once, whether or not its list can be read anew.
    stored.value = [...rest.map((file, index) => (keeps ? file : { ...file, id: kept[index] })), ...wanted]
    // What was picked or deleted meanwhile waits for the next time.
    drop(mine)
    deleted.value = deleted.value.filter((url) => !gone.includes(url))
    ids.value = [...kept, ...wanted.map(({ id }) => id)].join()
  }
  const tellForm = useFilesInForm(save)

  return reactive({
    state,
    read,
    files: computed<ShownFile[]>(() => [...left.value, ...picked.value]),
    count: computed(
      () => (state.value === 'loaded' ? left.value.length : idsIn(ids.value).length) + picked.value.length,
    ),
    pick(taken: File[]) {
      picked.value.push(...taken.map(pickedFile))
      tellForm()
    },
    remove(file: ShownFile) {
      const one = pickedAs(file)
      if (one) drop([one])
      else deleted.value.push(file.url)
      tellForm()
    },
    retry(file: ShownFile) {
      const one = pickedAs(file)
      if (one) upload(one).catch(() => {})
    },
  })
}
export type EditedFiles = ReturnType<typeof useFiles>
