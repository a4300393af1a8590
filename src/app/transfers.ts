import { reactive } from 'vue'
import { cloudDiskFolder } from '../api/cloudDisk'
import { type AppendixRecord, appendix, type Progress, system } from '../api/files'
import { rowsOf, showRequestError, TransportError, withoutErrorDialog } from '../api/request'
import { memoizeAsync } from '../async'
import { saveFile } from '../platform/download'
import { Format } from '../utils/dates'
import { fileNameInUrl, isImage, sizeTextToBytes } from '../utils/files'
import { limitConcurrency } from '../utils/limitConcurrency'
import { readJson, removeStored, writeJson } from '../utils/storage'
import { ensureFileServerKnown, userInfo } from './account'
import {
  appendixRecord,
  fileUrlOf,
  getModelId,
  saveRecords,
  uploadCloudDiskFilesRequest,
} from './attachments'
import { warnBeforeReload } from './unsavedInput'

/** The numbers are stored on the users' devices. */
export enum TransferStatus {
  Waiting = 0,
  Done = 1,
  Running = 2,
  Failed = 3,
}

/** An upload into the cloud disk or a download from it, as it is stored on the device. */
export interface TransferTask {
  status: TransferStatus
  fileName: string
  folderId: string
  compId: string
  /** As the server formats it, such as "2KB". */
  size: string | number
  localUrl: string
  fileUrl: string
  createDate: string
  /** "0" is a download, "1" an upload. */
  taskType: '0' | '1'
  /** In percent, with two decimals. */
  progress: number
  appendixId: string
  /** `size` in bytes, as far as it can be parsed. */
  floatSize: number
}

const listNames = ['uploadTasks', 'downloadTasks', 'uploadHistorys', 'downloadHistorys'] as const
type ListName = (typeof listNames)[number]
/** Each list has the newest task first. */
type TransferLists = Record<ListName, TransferTask[]>

const currentUserId = () => userInfo().userId ?? ''

/** The lists of every user since the page was loaded: transfers go on when another user logs in. */
const listsByUser: Record<string, TransferLists> = {}

/** A reload loses the picked files: those still being sent, and the current user's failed ones, too. */
const hasUnsentFiles = () =>
  Boolean(listsByUser[currentUserId()]?.uploadTasks.length) ||
  Object.values(listsByUser).some(({ uploadTasks }) =>
    uploadTasks.some(({ status }) => status !== TransferStatus.Failed),
  )
warnBeforeReload(hasUnsentFiles)

/** This user's lists are stored as `uploadTasks` etc., those of other users as `uploadTasks <userId>`. */
let storageOwner: string | undefined
const storageKeyOf = (name: ListName, userId: string) =>
  userId === storageOwner ? name : `${name} ${userId}`

/** Tasks stored per list. The browser's storage is small. */
const maxStoredTasks = 1000

/** Lists that have changed. Each is stored as a whole, so we wait a moment: many files may change at once. */
const changedLists = new Map<string, [name: ListName, userId: string]>()
let storeTimer = 0
function storeSoon(name: ListName, userId: string) {
  changedLists.set(`${name} ${userId}`, [name, userId])
  storeTimer ||= window.setTimeout(storeChangedLists, 250)
}
function storeChangedLists() {
  clearTimeout(storeTimer)
  storeTimer = 0
  for (const [name, userId] of changedLists.values())
    writeJson(storageKeyOf(name, userId), listsByUser[userId][name].slice(0, maxStoredTasks))
  changedLists.clear()
}
addEventListener('pagehide', storeChangedLists)

/** Moves the stored lists of the previous user to keys with their id, and this user's to the plain keys. */
function changeStorageOwner(userId: string) {
  const previousUserId = readJson<string>('transfersOf') ?? userId
  const lists = listNames.map((name) => [name, readJson(name), readJson(`${name} ${userId}`)] as const)
  // First remove everything: the storage may have no room for two copies, and no list may end up with the wrong user.
  for (const name of listNames) {
    removeStored(name)
    removeStored(`${name} ${userId}`)
  }
  writeJson('transfersOf', userId)
  for (const [name, previousList, list] of lists) {
    writeJson(name, list ?? [])
    writeJson(storageKeyOf(name, previousUserId), previousList ?? [])
  }
}

/** The transfers of the current user. After a reload, downloads and finished tasks come from the storage. */
export function userTransfers() {
  const userId = currentUserId()
  if (userId === storageOwner) return listsByUser[userId]
  storeChangedLists()
  storageOwner = userId
  if (readJson('transfersOf') !== userId) changeStorageOwner(userId)
  const readList = (name: ListName) => rowsOf(readJson<TransferTask[]>(name))
  const lists = {
    // The picked files are lost.
    uploadTasks: [],
    // A reload has stopped them. The user can start them again.
    downloadTasks: readList('downloadTasks').map(
      (task): TransferTask => ({ ...task, status: TransferStatus.Failed }),
    ),
    uploadHistorys: readList('uploadHistorys'),
    downloadHistorys: readList('downloadHistorys'),
  }
  listsByUser[userId] ??= reactive(lists)
  return listsByUser[userId]
}

function addTask(name: 'uploadTasks' | 'downloadTasks', task: Partial<TransferTask>) {
  const lists = userTransfers()
  lists[name].unshift({
    status: TransferStatus.Waiting,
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
  storeSoon(name, storageOwner ?? '')
  return lists[name][0]
}

/** The list of a task until it is done, and the list afterwards. */
const listNamesOf = ({ taskType }: TransferTask): [ListName, ListName] =>
  taskType === '1' ? ['uploadTasks', 'uploadHistorys'] : ['downloadTasks', 'downloadHistorys']

function removeTask(name: ListName, task: TransferTask, userId: string) {
  const list = listsByUser[userId][name]
  const index = list.indexOf(task)
  if (index >= 0) list.splice(index, 1)
  storeSoon(name, userId)
}

/** Removes a task from its list. A running transfer continues, a waiting one never starts. */
export function deleteTask(task: TransferTask) {
  userTransfers()
  if (task.status === TransferStatus.Waiting) abortControllers.get(task)?.abort()
  const [tasks, history] = listNamesOf(task)
  removeTask(task.status === TransferStatus.Done ? history : tasks, task, storageOwner ?? '')
}

function finishTask(task: TransferTask, userId: string) {
  const [tasks, history] = listNamesOf(task)
  const finishedTasks = listsByUser[userId][history]
  abortControllers.get(task)?.abort()
  task.status = TransferStatus.Done
  task.createDate = Format(new Date(), 'yyyy-MM-dd hh:mm:ss')
  if (!finishedTasks.includes(task)) finishedTasks.unshift(task)
  storeSoon(history, userId)
  removeTask(tasks, task, userId)
}

/**
 * By task type: one download and one upload at a time. On a slow link each file arrives sooner that way, and the browser's
 * few connections to the server stay free for other requests.
 */
const queues = { '0': limitConcurrency(1), '1': limitConcurrency(1) }

/** The last error that the user has seen since they started a transfer: all files of a folder may fail with the same. */
let lastShownError = ''

/** While the server can't be reached, all transfers wait for this one check. */
let connectionCheck: Promise<boolean> | undefined
let checkAgain = () => {}
const isServerReachable = () =>
  withoutErrorDialog(system.getComanyMgrUrl).then(
    () => true,
    (failure) => !(failure instanceof TransportError && !failure.status),
  )
/** Resolves when the server can be reached: to true if it couldn't be at first. */
async function waitForConnection() {
  let wasOffline = false
  while (!(await isServerReachable())) {
    wasOffline = true
    await new Promise<void>((resolve) => {
      checkAgain = resolve
      setTimeout(resolve, 30_000)
    })
  }
  connectionCheck = undefined
  if (wasOffline) lastShownError = ''
  return wasOffline
}
addEventListener('online', () => checkAgain())

/**
 * After a failure: waits for the user's new login or for the connection, and returns whether to try again. Errors from the
 * server are final, and so is a lost connection if the server can be reached otherwise.
 */
async function canRetryAfter(failure: unknown) {
  if (!(failure instanceof TransportError)) return false
  if (failure.pendingLogin) return failure.pendingLogin
  if (failure.message !== lastShownError) showRequestError(failure)
  lastShownError = failure.message
  if (failure.status) return false
  connectionCheck ??= waitForConnection()
  return connectionCheck
}

const abortControllers = new WeakMap<TransferTask, AbortController>()

/** Aborts a transfer that is stuck and marks it as failed, so that the user can start it again. */
export function abortTask(task: TransferTask) {
  abortControllers.get(task)?.abort()
  task.status = TransferStatus.Failed
}

/**
 * Starts a new run of a task and aborts the previous one, which may be stuck. `unlessAborted` awaits an answer, but rejects
 * as soon as this run is aborted.
 */
function startRun(task: TransferTask) {
  abortControllers.get(task)?.abort()
  const controller = new AbortController()
  abortControllers.set(task, controller)
  const { signal } = controller
  const aborted = new Promise<never>((_, reject) =>
    signal.addEventListener('abort', () => reject(new Error('this run was aborted'))),
  )
  aborted.catch(() => {})
  return { signal, unlessAborted: <Answer>(answer: Answer) => Promise.race([aborted, answer]) }
}

/** Running transfers of other users would block the queue. */
function abortTasksOfOthers(userId: string) {
  for (const [id, { uploadTasks, downloadTasks }] of Object.entries(listsByUser))
    if (id !== userId)
      [...uploadTasks, ...downloadTasks]
        .filter(({ status }) => status === TransferStatus.Running)
        .forEach(abortTask)
}

/** Sends one request of a transfer. */
type Send = <Answer>(request: (signal: AbortSignal) => Promise<Answer>) => Promise<Answer>

/**
 * Queues a transfer, and repeats it until it succeeds or its failure is final. All its requests belong to the user who
 * started it: it fails if another one has logged in since, or the server would store the file under the wrong name.
 */
async function runTask(task: TransferTask, transfer: (send: Send) => Promise<void>) {
  const { signal, unlessAborted } = startRun(task)
  const userId = currentUserId()
  userTransfers()
  abortTasksOfOthers(userId)
  lastShownError = ''
  checkAgain()
  task.status = TransferStatus.Waiting
  const send: Send = async (request) => {
    if (currentUserId() !== userId) throw new Error('another user has logged in')
    return unlessAborted(withoutErrorDialog(() => request(signal)))
  }
  async function transferWithRetries(): Promise<void> {
    await unlessAborted(connectionCheck)
    task.status = TransferStatus.Running
    try {
      // `transfer` may still be writing the file when it is aborted: the next one doesn't wait for that.
      await unlessAborted(transfer(send))
    } catch (failure) {
      if (!signal.aborted) task.status = TransferStatus.Waiting
      if (currentUserId() !== userId || !(await unlessAborted(canRetryAfter(failure)))) throw failure
      return transferWithRetries()
    }
  }
  try {
    await queues[task.taskType](transferWithRetries)
    finishTask(task, userId)
  } catch {
    if (!signal.aborted) task.status = TransferStatus.Failed
  }
}

/**
 * The picked file, and what the server has done with it already: a retry continues from there. `save` and `putIntoFolder`
 * are memoized: if the user starts a stuck upload again, the file must not appear in its folder twice.
 */
interface Upload {
  file: File
  uid: string
  record?: AppendixRecord
  save?: () => Promise<string[]>
  putIntoFolder?: () => Promise<unknown>
}
const uploads = new WeakMap<TransferTask, Upload>()

async function isInFolder(folderId: string, appendixId: string) {
  const { data } = await cloudDiskFolder.getDiskFilePage({ currentPage: 1, pageSize: 100_000, folderId })
  return rowsOf(data?.records).some((file) => String(file.appendixId) === String(appendixId))
}

/** Starts an upload into a folder. Does nothing if nobody is logged in. */
export function addUploadTask(file: File, folderId: string) {
  const { userId, compId } = userInfo()
  if (!userId) return
  const task = addTask('uploadTasks', { fileName: file.name, folderId, compId: compId ?? '' })
  uploads.set(task, { file, uid: userId })
  runUploadTask(task)
  return task
}

/** Uploads the file, saves it as an attachment and puts that into the folder. */
export function runUploadTask(task: TransferTask) {
  const upload = uploads.get(task)
  if (!upload) return
  return runTask(task, async (send) => {
    if (!upload.record) {
      const { data } = await send((signal) =>
        uploadCloudDiskFilesRequest(upload.file, getModelId('cloudDisk') ?? '', task, signal),
      )
      if (!data?.appendixPath) throw new Error(`${task.fileName} was not stored`)
      const owner = { appendixType: 'B', fromTableName: 'common_appendix', uid: upload.uid }
      upload.record = appendixRecord({ ...data, url: data.appendixPath }, owner)
    }
    const { record } = upload
    task.progress = 80
    upload.save ??= memoizeAsync(() => saveRecords([record]))
    const appendixIds = await send(upload.save)
    task.progress = 90
    const { folderId, compId } = task
    const diskFile = { appendixIds, folderId, compId, filePath: record.appendixPath }
    let isRetry = false
    upload.putIntoFolder ??= memoizeAsync(async () => {
      // The first request may have succeeded although its answer was lost.
      if (isRetry && (await isInFolder(folderId, appendixIds[0]))) return
      isRetry = true
      await withoutErrorDialog(() => cloudDiskFolder.addDiskFiles(diskFile))
    })
    await send(upload.putIntoFolder)
    task.appendixId = appendixIds[0]
    task.size = record.appendixSize
    task.fileUrl = fileUrlOf(record.appendixPath)
    task.progress = 100
  })
}

/** Starts to download an attachment. If there is a task for it already, that one is returned, and restarted if it failed. */
export function addDownloadTask(appendixId: string, fileName: string, folderId: string) {
  const existing = userTransfers().downloadTasks.find((task) => task.appendixId === appendixId)
  if (existing) {
    if (existing.status === TransferStatus.Failed) startDownloadTask(existing)
    return existing
  }
  const task = addTask('downloadTasks', { fileName, folderId, size: 0, taskType: '0', appendixId })
  startDownloadTask(task)
  return task
}

/** Images keep the name that they have on the file server. */
const nameToSave = ({ fileName, fileUrl }: TransferTask) =>
  isImage(fileName) ? fileNameInUrl(fileUrl) : fileName

/** Files that are being written to the device: if the user restarts such a download, the file isn't loaded again. */
const pendingSaves = new WeakMap<TransferTask, Promise<string>>()
function save(task: TransferTask, bytes: Blob) {
  const saved = saveFile(bytes, nameToSave(task)).finally(() => pendingSaves.delete(task))
  pendingSaves.set(task, saved)
  return saved
}

/** Finds the file's URL unless it is known, downloads the file and saves it on the device. */
export async function startDownloadTask(task: TransferTask) {
  const { appendixId } = task
  const userId = currentUserId()
  await runTask(task, async (send) => {
    if (!task.fileUrl) {
      const { data } = await send(() => appendix.getFileList({ appendixIds: appendixId }))
      await send(ensureFileServerKnown)
      const [file] = rowsOf(data)
      if (!file?.appendixPath) throw new Error(`${task.fileName} was not found`)
      task.fileName = file.appendixName ?? task.fileName
      task.fileUrl = fileUrlOf(file.appendixPath)
      task.compId = file.compId ?? ''
      task.size = file.appendixSize ?? ''
      task.floatSize = sizeTextToBytes(task.size)
      task.progress = 5
      storeSoon('downloadTasks', userId)
    }
    const onProgress: Progress = ({ loaded }) => {
      const fraction = 0.05 + 0.95 * (loaded / task.floatSize || 0)
      task.progress = Math.max(task.progress, Math.round(Math.min(fraction, 0.99) * 10_000) / 100)
    }
    const download = () =>
      send((signal) =>
        appendix.singleDownLoadFile(appendixId, task.fileName, onProgress, signal, task.floatSize),
      )
    task.localUrl = await (pendingSaves.get(task) ?? save(task, await download()))
  })
  if (task.status === TransferStatus.Failed) storeSoon('downloadTasks', userId)
}
