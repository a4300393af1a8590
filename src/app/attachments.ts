import { type AppendixRecord, appendix, type Progress, type StoredFile } from '../api/files'
import { memoizeAsync } from '../async'
import { isWebUrl } from '../platform/browser'
import { encodePath, uuid } from '../utils/files'
import { limitConcurrency } from '../utils/limitConcurrency'
import { storeCertificateFile } from '../utils/objectStore'
import { readText } from '../utils/storage'
import { userInfo } from './account'

/** The folder on the file server for each kind of upload. */
export const MODELID_KEY_REGISTER: Record<string, string | undefined> = {
  electronicsignature: 'electronicsignature',
  certificate: 'certificate',
  notice: 'notice',
  cloudDisk: 'common',
}
export function getModelId(key: string) {
  const id = MODELID_KEY_REGISTER[key]
  if (!id) console.error('model不存在!', key)
  return id
}

/** The URL of a stored file. Without `ensureFileServerKnown` it may be only a path. */
export function fileUrlOf(path: string) {
  const server = readText('systemFileUrl')
  return server && !isWebUrl(path) ? server + encodePath(path) : path
}

function uploadForm(file: File, modelId: string) {
  const form = new FormData()
  form.append('fileName', file)
  form.append('companyId', userInfo().compId ?? '')
  form.append('modelId', modelId)
  return form
}

export const uploadFilesRequest = (
  file: File,
  modelId: string,
  onProgress?: Progress,
  signal?: AbortSignal,
) => appendix.uploadFiles(uploadForm(file, modelId), onProgress, signal)

/** The upload counts as 80 percent of the task: afterwards the file must be put into its folder. */
export const uploadCloudDiskFilesRequest = (
  file: File,
  modelId: string,
  task: { progress: number },
  signal?: AbortSignal,
) =>
  appendix.uploadFiles(
    uploadForm(file, modelId),
    ({ loaded, total }) => {
      task.progress = total ? Math.round((8000 * loaded) / total) / 100 : 0
    },
    signal,
  )

/** The record that files belong to. For some records `uid` is the user who adds the file, else a key of the file. */
export type Owner = Pick<AppendixRecord, 'appendixType' | 'fromTableName' | 'vesselId'> &
  Partial<Pick<AppendixRecord, 'uid'>> & {
    /** Returns the URL of a file that isn't stored on the file server. */
    urlOf?: (path: string) => string
  }

/** Each file keeps its key: if it is saved again after a lost answer, the server recognises it. */
const keys = new WeakMap<StoredFile, string>()
function keyOf(stored: StoredFile) {
  const key = keys.get(stored) ?? uuid()
  keys.set(stored, key)
  return key
}

export function appendixRecord(
  stored: StoredFile,
  { appendixType, fromTableName, vesselId, uid = keyOf(stored), urlOf = fileUrlOf }: Owner,
): AppendixRecord {
  const name = stored.appendixName ?? ''
  const path = stored.appendixPath ?? ''
  return {
    appendixName: name,
    appendixPath: path,
    appendixSize: stored.appendixSize ?? '',
    appendixType,
    fromTableName,
    vesselId,
    uid,
    url: stored.url ?? urlOf(path),
    name,
    status: 'success',
  }
}

/** Saves attachments and returns their ids in the same order. Throws if one is missing. */
export async function saveRecords(newAppendixs: AppendixRecord[]) {
  if (!newAppendixs.length) return []
  const { data } = await appendix.saveFiles({ newAppendixs, oldAppendixIds: '' })
  if (data?.length !== newAppendixs.length || !data.every(Boolean))
    throw new Error('not every attachment was saved')
  return data
}

/** Files that are uploaded and saved already: a second try after a failure skips them. */
const uploads = new WeakMap<File, () => Promise<StoredFile>>()
const savedIds = new WeakMap<File, string>()

/** Many uploads at once would use up the browser's connections: they and all other requests would time out. */
const oneAtATime = limitConcurrency(1)

async function upload(file: File, modelId: string, onProgress?: Progress, signal?: AbortSignal) {
  signal?.throwIfAborted()
  if (modelId === 'certificate')
    return storeCertificateFile(file, userInfo().compId ?? '', { onUploadProgress: onProgress, signal })
  const { data } = await uploadFilesRequest(file, modelId, onProgress, signal)
  if (!data?.appendixPath) throw new Error(`${file.name} was not stored`)
  return data
}

/** Uploads a file, unless `signal` aborts it first. Files of certificates go into the object store. */
export function uploadOnce(file: File, modelId: string, onProgress?: Progress, signal?: AbortSignal) {
  const uploadFile =
    uploads.get(file) ?? memoizeAsync(() => oneAtATime(() => upload(file, modelId, onProgress, signal)))
  uploads.set(file, uploadFile)
  return uploadFile()
}

/** Uploads files and saves them as attachments. Returns their ids in the order of the files. */
export async function saveFiles(picked: File[], { modelId, ...owner }: Owner & { modelId: string }) {
  const newFiles = picked.filter((file) => !savedIds.has(file))
  const stored = await Promise.all(newFiles.map((file) => uploadOnce(file, modelId)))
  const ids = await saveRecords(stored.map((file) => appendixRecord(file, owner)))
  newFiles.forEach((file, index) => {
    savedIds.set(file, ids[index])
  })
  return picked.flatMap((file) => savedIds.get(file) ?? [])
}
