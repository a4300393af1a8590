import { reactive } from 'vue'
import { cloudDiskFolder } from '../api/cloudDisk'
import { type AppendixRecord, appendix, type Progress, system } from '../api/files'
import { rowsOf, showRequestError, TransportError, withoutErrorDialog } from '../api/request'
import { memoizeAsync } from '../async'
import { saveFile } from '../platform/download'
import { Format } from '../utils/dates'
import { isImage, nameInAddress, sizeTextToBytes } from '../utils/files'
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
import { warnBeforeReload } from './popups'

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

const listNames = ['uploadTasks', 'downloadTasks', 'uploadHistorys', 'downloadHistorys'] as const
type ListName = (typeof listNames)[number]
/** The newest first. */
type Lists = Record<ListName, TransferTask[]>

const userNow = () => userInfo().userId ?? ''

/** What each user of this run has begun, and what they had before. It goes on whoever is logged in. */
const held: Record<string, Lists> = {}
/** A client that is loaded anew has lost what was picked: what is still being sent, and of this user also what failed. */
const hasUploads = () =>
  Boolean(held[userNow()]?.uploadTasks.length) ||
  Object.values(held).some(({ uploadTasks }) => uploadTasks.some(({ status }) => status !== 3))
warnBeforeReload(hasUploads)

/** Whose lists stand under their own names in the phone's storage; those of others are put aside there. */
let owner: string | undefined
const keyOf = (name: ListName, userId: string) => (userId === owner ? name : `${name} ${userId}`)

/** So many of each list outlast a restart: a phone's storage is small, and others need it too. */
const remembered = 1000

/** Each list is stored whole. Many files at a time would keep the phone busy with that: it waits a moment. */
const unwritten = new Map<string, [name: ListName, userId: string]>()
let writing = 0
function write(name: ListName, userId: string) {
  unwritten.set(`${name} ${userId}`, [name, userId])
  writing ||= window.setTimeout(writeAll, 250)
}
function writeAll() {
  clearTimeout(writing)
  writing = 0
  for (const [name, userId] of unwritten.values())
    writeJson(keyOf(name, userId), held[userId][name].slice(0, remembered))
  unwritten.clear()
}
addEventListener('pagehide', writeAll)

/** Puts the former user's lists aside, and those of this one in their place. */
function takeOver(userId: string) {
  const former = readJson<string>('transfersOf') ?? userId
  const lists = listNames.map((name) => [name, readJson(name), readJson(`${name} ${userId}`)] as const)
  // There may be no room for a list twice, and none may stand there without its owner.
  for (const name of listNames) {
    removeStored(name)
    removeStored(`${name} ${userId}`)
  }
  writeJson('transfersOf', userId)
  for (const [name, theirs, own] of lists) {
    writeJson(name, own ?? [])
    writeJson(keyOf(name, former), theirs ?? [])
  }
}

/**
 * The transfers of the user, which go on whatever screen is shown. After a restart the downloads and what is done are
 * found again; an upload has lost its file. Nobody finds what belongs to another account.
 */
export function userTransfers() {
  const userId = userNow()
  if (userId === owner) return held[userId]
  writeAll()
  owner = userId
  if (readJson('transfersOf') !== userId) takeOver(userId)
  const listOf = (name: ListName) => rowsOf(readJson<TransferTask[]>(name))
  const lists = {
    uploadTasks: [],
    // What was on its way when the client stopped isn't any more: it says so, and can be begun again.
    downloadTasks: listOf('downloadTasks').map((task): TransferTask => ({ ...task, status: 3 })),
    uploadHistorys: listOf('uploadHistorys'),
    downloadHistorys: listOf('downloadHistorys'),
  }
  held[userId] ??= reactive(lists)
  return held[userId]
}

function add(name: 'uploadTasks' | 'downloadTasks', task: Partial<TransferTask>) {
  const lists = userTransfers()
  lists[name].unshift({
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
  write(name, owner ?? '')
  return lists[name][0]
}

/** Where a transfer stands until it is done, and from then on. */
const listsOf = ({ taskType }: TransferTask): [ListName, ListName] =>
  taskType === '1' ? ['uploadTasks', 'uploadHistorys'] : ['downloadTasks', 'downloadHistorys']

function remove(name: ListName, task: TransferTask, userId: string) {
  const list = held[userId][name]
  const at = list.indexOf(task)
  if (at >= 0) list.splice(at, 1)
  write(name, userId)
}

/** Takes a transfer out of its list, wherever it stands by now. One that is under way goes on, one that waits never. */
export function deleteTask(task: TransferTask) {
  userTransfers()
  if (task.status === 0) runs.get(task)?.abort()
  remove(listsOf(task)[task.status === 1 ? 1 : 0], task, owner ?? '')
}

function finish(task: TransferTask, userId: string) {
  const [tasks, history] = listsOf(task)
  const done = held[userId][history]
  runs.get(task)?.abort()
  task.status = 1
  task.createDate = Format(new Date(), 'yyyy-MM-dd hh:mm:ss')
  if (!done.includes(task)) done.unshift(task)
  write(history, userId)
  remove(tasks, task, userId)
}

/**
 * One file at a time each way: on a slow link it comes sooner than beside others, and a browser keeps few connections to
 * one server, which others need. What is sent doesn't wait behind a folder that is being fetched.
 */
const inTurn = { '0': limitConcurrency(1), '1': limitConcurrency(1) }

/** What the user has been told since they began a transfer: a folder's files may all fail alike. */
let told = ''

/** Whether the link had gone, as soon as it is there: one asks for all that wait for it. */
let link: Promise<boolean> | undefined
let goOn = () => {}
const isReached = () =>
  withoutErrorDialog(system.getComanyMgrUrl).then(
    () => true,
    (failure) => !(failure instanceof TransportError && !failure.status),
  )
async function waitForLink() {
  let hadGone = false
  while (!(await isReached())) {
    hadGone = true
    await new Promise<void>((go) => {
      goOn = go
      setTimeout(go, 30_000)
    })
  }
  link = undefined
  if (hadGone) told = ''
  return hadGone
}
addEventListener('online', () => goOn())

/**
 * Waits for what a transfer lacked, its user or the link, and tells whether it can go on. What was refused has failed,
 * and so has what broke off while others get through.
 */
async function canGoOn(failure: unknown) {
  if (!(failure instanceof TransportError)) return false
  if (failure.isBack) return failure.isBack
  if (failure.message !== told) showRequestError(failure)
  told = failure.message
  if (failure.status) return false
  link ??= waitForLink()
  return link
}

/** What gives up the run of a transfer. */
const runs = new WeakMap<TransferTask, AbortController>()

/** Gives up a transfer that has got stuck: it can be begun again. */
export function giveUp(task: TransferTask) {
  runs.get(task)?.abort()
  task.status = 3
}

/**
 * Runs a transfer, in place of a run that has got stuck. Whatever it sends is sent by the user who began it: nothing is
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
  const userId = userNow()
  userTransfers()
  const isOver = new Promise<never>((_, refuse) =>
    signal.addEventListener('abort', () => refuse(new Error('this run is over'))),
  )
  isOver.catch(() => {})
  const unlessOver = <Answer>(answer: Answer) => Promise.race([isOver, answer])
  task.status = 0
  // What a former user has under way holds up no other.
  for (const [id, { uploadTasks, downloadTasks }] of Object.entries(held))
    if (id !== userId) [...uploadTasks, ...downloadTasks].filter(({ status }) => status === 2).forEach(giveUp)
  told = ''
  goOn()
  try {
    await inTurn[task.taskType](async () => {
      for (let isDone = false; !isDone; ) {
        await unlessOver(link)
        task.status = 2
        try {
          const working = work(async (send) => {
            if (userNow() !== userId) throw new Error('somebody else has logged in')
            return unlessOver(withoutErrorDialog(() => send(signal)))
          })
          // What the phone still writes holds up nothing once it is given up.
          await unlessOver(working)
          isDone = true
        } catch (failure) {
          if (!signal.aborted) task.status = 0
          if (userNow() !== userId || !(await unlessOver(canGoOn(failure)))) throw failure
        }
      }
    })
    finish(task, userId)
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
  uid: string
  record?: AppendixRecord
  save?: () => Promise<string[]>
  putIntoFolder?: () => Promise<unknown>
}
const uploads = new WeakMap<TransferTask, Upload>()

async function isFiled(folderId: string, appendixId: string) {
  const { data } = await cloudDiskFolder.getDiskFilePage({ currentPage: 1, pageSize: 100_000, folderId })
  return rowsOf(data?.records).some((file) => String(file.appendixId) === String(appendixId))
}

/** Begins to upload a file into a folder; nothing without a login. */
export function addUploadTask(file: File, folderId: string) {
  const { userId, compId } = userInfo()
  if (!userId) return
  const task = add('uploadTasks', { fileName: file.name, folderId, compId: compId ?? '' })
  uploads.set(task, { file, uid: userId })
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
        uploadCloudDiskFilesRequest(upload.file, getModelId('cloudDisk') ?? '', task, signal),
      )
      if (!data?.appendixPath) throw new Error(`${task.fileName} was not stored`)
      const own = { appendixType: 'B', fromTableName: 'common_appendix', uid: upload.uid }
      upload.record = appendixRecord({ ...data, url: data.appendixPath }, own)
    }
    const { record } = upload
    task.progress = 80
    upload.save ??= memoizeAsync(() => saveRecords([record]))
    const appendixIds = await step(upload.save)
    task.progress = 90
    const { folderId, compId } = task
    const placed = { appendixIds, folderId, compId, filePath: record.appendixPath }
    let isTried = false
    upload.putIntoFolder ??= memoizeAsync(async () => {
      // It may have been filed though nobody said so.
      if (isTried && (await isFiled(folderId, appendixIds[0]))) return
      isTried = true
      await withoutErrorDialog(() => cloudDiskFolder.addDiskFiles(placed))
    })
    await step(upload.putIntoFolder)
    task.appendixId = appendixIds[0]
    task.size = record.appendixSize
    task.fileUrl = fileUrlOf(record.appendixPath)
    task.progress = 100
  })
}

/** Begins to download a file by its attachment, or takes up again what had begun and isn't on its way any more. */
export function addDownloadTask(appendixId: string, fileName: string, folderId: string) {
  const begun = userTransfers().downloadTasks.find((one) => one.appendixId === appendixId)
  if (begun) {
    if (begun.status === 3) startDownloadTask(begun)
    return begun
  }
  const task = add('downloadTasks', { fileName, folderId, size: 0, taskType: '0', appendixId })
  startDownloadTask(task)
  return task
}

/** Pictures are saved under the name that they have on the file server. */
const nameToSave = ({ fileName, fileUrl }: TransferTask) =>
  isImage(fileName) ? nameInAddress(fileUrl) : fileName

/** What is being saved isn't fetched a second time when the user loses patience. */
const saving = new WeakMap<TransferTask, Promise<string>>()
function save(task: TransferTask, bytes: Blob) {
  const saved = saveFile(bytes, nameToSave(task)).finally(() => saving.delete(task))
  saving.set(task, saved)
  return saved
}

/** Asks where the file is, unless that is known, and fetches it. */
export async function startDownloadTask(task: TransferTask) {
  const { appendixId } = task
  const userId = userNow()
  await run(task, async (step) => {
    if (!task.fileUrl) {
      const { data } = await step(() => appendix.getFileList({ appendixIds: appendixId }))
      await step(ensureFileServerKnown)
      const [file] = rowsOf(data)
      if (!file?.appendixPath) throw new Error(`${task.fileName} was not found`)
      task.fileName = file.appendixName ?? task.fileName
      task.fileUrl = fileUrlOf(file.appendixPath)
      task.compId = file.compId ?? ''
      task.size = file.appendixSize ?? ''
      task.floatSize = sizeTextToBytes(task.size)
      task.progress = 5
      write('downloadTasks', userId)
    }
    const hear: Progress = ({ loaded }) => {
      const part = 0.05 + 0.95 * (loaded / task.floatSize || 0)
      task.progress = Math.max(task.progress, Math.round(Math.min(part, 0.99) * 10_000) / 100)
    }
    const bytes = () =>
      step((signal) => appendix.singleDownLoadFile(appendixId, task.fileName, hear, signal, task.floatSize))
    task.localUrl = await (saving.get(task) ?? save(task, await bytes()))
  })
  if (task.status === 3) write('downloadTasks', userId)
}
