import { reactive } from 'vue'
import { cloudDiskFolder } from '../api/cloudDisk'
import { type AppendixRecord, appendix } from '../api/files'
import { rowsOf } from '../api/request'
import { keepAnswer } from '../keepAnswer'
import { saveData } from '../platform/download'
import {
  appendixRecord,
  fileAddress,
  getModelId,
  saveRecords,
  uploadCloudDiskFilesRequest,
} from '../utils/attachments'
import { Format } from '../utils/dates'
import { isImage, sizeTextToBytes } from '../utils/files'
import { userInfo } from './account'
import { store, stored } from './storage'

/** A file on its way into the cloud disk or out of it, as the phone's storage keeps it. */
export interface TransferTask {
  /** 0 waits, 2 is under way, 1 is done, 3 has failed. */
  status: 0 | 1 | 2 | 3
  fileName: string
  folderId: string
  compId: string
  /** As the server words it. */
  size: string | number
  localUrl: string
  fileUrl: string
  createDate: string
  /** "0" is a download, "1" an upload. */
  taskType: '0' | '1'
  /** In percent, with two decimals. */
  progress: number
  appendixId: string
  /** The size in bytes, as far as its text tells. */
  floatSize: number
}

type ListName = 'uploadTasks' | 'downloadTasks' | 'uploadHistorys' | 'downloadHistorys'

/** The newest first. Each is stored under its own name, whole, whenever one comes or goes. */
const lists = reactive<Record<ListName, TransferTask[]>>({
  uploadTasks: [],
  downloadTasks: [],
  uploadHistorys: [],
  downloadHistorys: [],
})
const write = (name: ListName) => store(name, lists[name])

/** Whose transfers the lists hold. */
let owner: string | undefined
/** What each user has begun to upload: the files are in memory only. */
const begun: Record<string, TransferTask[]> = {}

/**
 * The transfers of the user, which go on whatever screen is shown. After a restart the downloads and what is done are
 * found again; an upload has lost its file. Nobody finds what belongs to another account: that is put aside until its
 * user is back.
 */
export function userTransfers() {
  const userId = userInfo().userId ?? ''
  if (userId === owner) return lists
  owner = userId
  begun[userId] ??= []
  const former = stored<string>('transfersOf') ?? userId
  for (const name of Object.keys(lists) as ListName[]) {
    if (former !== userId) {
      store(`${name} ${former}`, stored(name) ?? [])
      store(name, stored(`${name} ${userId}`) ?? [])
      localStorage.removeItem(`${name} ${userId}`)
    }
    lists[name] = name === 'uploadTasks' ? begun[userId] : rowsOf(stored<TransferTask[]>(name))
  }
  store('transfersOf', userId)
  return lists
}

function add(name: 'uploadTasks' | 'downloadTasks', task: Partial<TransferTask>) {
  userTransfers()[name].unshift({
    status: 0,
    fileName: '',
    folderId: '',
    compId: '',
    size: '',
    localUrl: '',
    fileUrl: '',
    createDate: '',
    taskType: '1',
    progress: 0,
    appendixId: '',
    floatSize: 0,
    ...task,
  })
  write(name)
  return lists[name][0]
}

/** Where a transfer stands until it is done, and from then on. */
const listsOf = ({ taskType }: TransferTask): [ListName, ListName] =>
  taskType === '1' ? ['uploadTasks', 'uploadHistorys'] : ['downloadTasks', 'downloadHistorys']

function remove(name: ListName, task: TransferTask) {
  const at = lists[name].indexOf(task)
  if (at >= 0) lists[name].splice(at, 1)
  write(name)
}

/** Takes a transfer out of its list, wherever it stands by now. One that is under way goes on. */
export const deleteTask = (task: TransferTask) => remove(listsOf(task)[task.status === 1 ? 1 : 0], task)

function finish(task: TransferTask) {
  const [tasks, history] = listsOf(task)
  userTransfers()
  task.status = 1
  task.createDate = Format(new Date(), 'yyyy-MM-dd hh:mm:ss')
  if (!lists[history].includes(task)) lists[history].unshift(task)
  write(history)
  remove(tasks, task)
}

/** What gives up the run of a transfer. */
const runs = new WeakMap<TransferTask, AbortController>()

/**
 * Runs a transfer, in place of a run that has got stuck. Each of its steps belongs to the user who began it: nothing is
 * filed in the name of somebody who has logged in since.
 */
async function run(
  task: TransferTask,
  work: (step: <Answer>(send: (signal: AbortSignal) => Promise<Answer>) => Promise<Answer>) => Promise<void>,
) {
  runs.get(task)?.abort()
  const stop = new AbortController()
  runs.set(task, stop)
  const { signal } = stop
  const { userId } = userInfo()
  task.status = 2
  try {
    await work(async (send) => {
      const answer = await send(signal)
      if (signal.aborted || userInfo().userId !== userId) throw new Error('this run is over')
      return answer
    })
    finish(task)
  } catch {
    if (!signal.aborted) task.status = 3
  }
}

/**
 * What an upload sends, and what the server has of it already: after a failure it goes on from there. What is being
 * saved or filed isn't sent a second time when the user loses patience: a file would stand in its folder twice.
 */
interface Upload {
  file: File
  record?: AppendixRecord
  save?: () => Promise<string[]>
  putIntoFolder?: () => Promise<unknown>
}
const uploads = new WeakMap<TransferTask, Upload>()

/** Begins to upload a file into a folder; nothing without a login. */
export function addUploadTask(file: File, folderId: string) {
  const { userId, compId } = userInfo()
  if (!userId) return
  const task = add('uploadTasks', { fileName: file.name, folderId, compId: compId ?? '' })
  uploads.set(task, { file })
  runUploadTask(task)
  return task
}

/** Sends the file, saves it as an attachment and puts that into the folder. */
export function runUploadTask(task: TransferTask) {
  const upload = uploads.get(task)
  if (!upload) return
  return run(task, async (step) => {
    if (!upload.record) {
      const { data } = await step((signal) =>
        uploadCloudDiskFilesRequest(upload.file, getModelId('cloudDisk') ?? '', task, { timeout: 0, signal }),
      )
      if (!data?.appendixPath) throw new Error(`${task.fileName} was not stored`)
      const own = { appendixType: 'B', fromTableName: 'common_appendix', uid: userInfo().userId ?? '' }
      upload.record = appendixRecord({ ...data, url: data.appendixPath }, own)
    }
    const { record } = upload
    task.progress = 80
    upload.save ??= keepAnswer(() => saveRecords([record]))
    const appendixIds = await step(upload.save)
    task.progress = 90
    const { folderId, compId } = task
    const placed = { appendixIds, folderId, compId, filePath: record.appendixPath }
    upload.putIntoFolder ??= keepAnswer(() => cloudDiskFolder.addDiskFiles(placed))
    await step(upload.putIntoFolder)
    task.size = record.appendixSize
    task.fileUrl = fileAddress(record.appendixPath)
    task.progress = 100
  })
}

/** Begins to download a file by its attachment. */
export function addDownloadTask(appendixId: string, fileName: string, folderId: string) {
  const task = add('downloadTasks', { fileName, folderId, size: 0, taskType: '0', appendixId })
  startDownloadTask(task)
  return task
}

/** Pictures are saved under the name that they have on the file server. */
const nameToSave = ({ fileName, fileUrl }: TransferTask) =>
  isImage(fileName) ? fileUrl.slice(fileUrl.lastIndexOf('/') + 1).split('?')[0] : fileName

/** Asks where the file is, unless that is known, and fetches it. */
export async function startDownloadTask(task: TransferTask) {
  const { appendixId } = task
  await run(task, async (step) => {
    if (!task.fileUrl) {
      const { data } = await step(() => appendix.getFileList({ appendixIds: appendixId }))
      const [file] = rowsOf(data)
      if (!file?.appendixPath) throw new Error(`${task.fileName} was not found`)
      task.fileName = file.appendixName ?? task.fileName
      task.fileUrl = fileAddress(file.appendixPath)
      task.compId = file.compId ?? ''
      task.size = file.appendixSize ?? ''
      task.floatSize = sizeTextToBytes(task.size)
      task.progress = 5
      write('downloadTasks')
    }
    const file = await step((signal) =>
      appendix.singleDownLoadFile(
        appendixId,
        ({ loaded }) => {
          const part = 0.05 + 0.95 * (loaded / task.floatSize || 0)
          task.progress = Math.max(task.progress, Math.round(Math.min(part, 0.99) * 10_000) / 100)
        },
        { timeout: 0, signal },
      ),
    )
    task.localUrl = await step(() => saveData(file, nameToSave(task)))
  })
  if (task.status === 3) write('downloadTasks')
}
