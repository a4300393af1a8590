import { type AppendixRecord, appendix, type StoredFile } from '../api/files'
import { userInfo } from '../app/account'
import { uuid } from './files'

/** What the server files uploads under. */
const MODELID_KEY_REGISTER: Record<string, string> = {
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

/** The address of a stored file: its path on the file server, unless it is an address already. */
export const fileAddress = (path: string) =>
  /^https?:\/\//.test(path) ? path : (localStorage.getItem('systemFileUrl') ?? '') + path.replaceAll('\\', '/')

export function uploadFilesRequest(file: File, modelId: string) {
  const form = new FormData()
  form.append('fileName', file)
  form.append('companyId', userInfo().compId ?? '')
  form.append('modelId', modelId)
  return appendix.uploadFiles(form)
}

/** What a form's attachments have in common. */
interface Belonging {
  modelId: string
  appendixType: string
  fromTableName: string
  vesselId: string
}

function recordOf(stored: StoredFile, { appendixType, fromTableName, vesselId }: Belonging): AppendixRecord {
  const path = stored.appendixPath ?? ''
  const name = stored.appendixName ?? ''
  return {
    appendixName: name,
    appendixPath: path,
    appendixSize: stored.appendixSize ?? '',
    appendixType,
    fromTableName,
    vesselId,
    uid: uuid(),
    url: fileAddress(path),
    name,
    status: 'success',
  }
}

/** What has been uploaded and saved already: a second try after a failure doesn't do it again. */
const uploaded = new WeakMap<File, StoredFile>()
const saved = new WeakMap<File, string>()

/** Uploads what the user has picked, saves it, and gives the ids in the order of the files. */
export async function saveFiles(picked: File[], belonging: Belonging) {
  const fresh = picked.filter((file) => !saved.has(file))
  await Promise.all(
    fresh.map(async (file) => {
      if (uploaded.has(file)) return
      const { data } = await uploadFilesRequest(file, belonging.modelId)
      uploaded.set(file, data ?? {})
    }),
  )
  if (fresh.length) {
    const newAppendixs = fresh.map((file) => recordOf(uploaded.get(file) ?? {}, belonging))
    const { data } = await appendix.saveFiles({ newAppendixs, oldAppendixIds: '' })
    fresh.forEach((file, index) => {
      if (data?.[index]) saved.set(file, data[index])
    })
  }
  return picked.flatMap((file) => saved.get(file) ?? [])
}
