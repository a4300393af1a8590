import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { cloudDiskFolder } from '../api/cloudDisk'
import { appendix, type Progress, system } from '../api/files'
import { onRequestError, TransportError } from '../api/request'
import * as platform from '../platform/download'
import { readJson, writeJson } from '../utils/storage'
import {
  abortTask,
  addDownloadTask,
  addUploadTask,
  deleteTask,
  runUploadTask,
  startDownloadTask,
  TransferStatus,
  userTransfers,
} from './transfers'

const upload = vi.spyOn(appendix, 'uploadFiles')
const saveFiles = vi.spyOn(appendix, 'saveFiles')
const lookUp = vi.spyOn(appendix, 'getFileList')
const fetchFile = vi.spyOn(appendix, 'singleDownLoadFile')
const listFolder = vi.spyOn(cloudDiskFolder, 'getDiskFilePage')
const putIntoFolder = vi.spyOn(cloudDiskFolder, 'addDiskFiles')
const save = vi.spyOn(platform, 'saveFile').mockResolvedValue('blob:file')

const log = new File(['…'], 'log.txt')
const uploaded = { data: { appendixName: 'log.txt', appendixPath: 'files/log.txt', appendixSize: '2KB' } }
/** The list that is stored when the page is closed. */
function stored(name: string) {
  dispatchEvent(new Event('pagehide'))
  return readJson(name)
}
const nextTask = () => new Promise((resolve) => setTimeout(resolve))
const logIn = (userId: string) => writeJson('userInfo', { userId, compId: 'company' })

let user = 0
beforeEach(() => {
  vi.clearAllMocks()
  localStorage.clear()
  localStorage.setItem('systemFileUrl', 'https://files/')
  logIn(`user ${++user}`)
  upload.mockResolvedValue(uploaded)
  saveFiles.mockResolvedValue({ data: ['attachment'] })
  putIntoFolder.mockResolvedValue({})
  listFolder.mockResolvedValue({ data: { records: [] } })
})
// Stores pending changes now, or their timer would run in the next test.
afterEach(() => dispatchEvent(new Event('pagehide')))

it('shows the progress of a download, which never decreases, and restarts a failed one', async () => {
  const lists = userTransfers()
  const [file] = [{ appendixName: 'plan.png', appendixPath: 'a/9.png?t=1', appendixSize: '100B' }]
  lookUp.mockResolvedValue({ data: [file] })
  let received: Progress = () => {}
  let end = (_data?: Blob) => {}
  fetchFile.mockImplementation((_id, _name, onProgress = () => {}) => {
    received = onProgress
    return new Promise((resolve, reject) => {
      end = (data) => (data ? resolve(data) : reject(new Error('offline')))
    })
  })
  const arrive = (loaded: number) => {
    received({ loaded, bytes: loaded, lengthComputable: false })
    return lists.downloadTasks[0].progress
  }

  const task = addDownloadTask('attachment', 'plan', 'folder')
  await nextTask()
  expect([task.progress, arrive(50), arrive(100), arrive(10)]).toEqual([5, 52.5, 99, 99])
  end()
  await nextTask()
  expect(stored('downloadTasks')).toMatchObject([{ status: 3, progress: 99, fileName: 'plan.png' }])

  startDownloadTask(task)
  await nextTask()
  end(new Blob())
  await nextTask()
  expect(lookUp).toHaveBeenCalledTimes(1)
  expect(save).toHaveBeenCalledWith(expect.any(Blob), '9.png')
  expect(stored('downloadTasks')).toEqual([])
  expect(stored('downloadHistorys')).toMatchObject([{ status: 1, progress: 99, appendixId: 'attachment' }])
})

it('marks downloads that a reload has interrupted as failed', () => {
  writeJson('downloadTasks', [{ appendixId: 'attachment', status: 2, progress: 5 }])
  expect(userTransfers().downloadTasks).toMatchObject([{ status: 3, progress: 5 }])
})

it('continues a failed upload without repeating the finished steps', async () => {
  const lists = userTransfers()
  putIntoFolder.mockRejectedValueOnce({ code: 'DISK_001' })
  const task = addUploadTask(log, 'folder')
  await nextTask()
  expect(lists.uploadTasks).toMatchObject([{ status: 3, progress: 90 }])
  if (task) runUploadTask(task)
  await nextTask()
  expect([upload, saveFiles, putIntoFolder].map((sent) => sent.mock.calls.length)).toEqual([1, 1, 2])
  expect(lists.uploadTasks).toEqual([])
  expect(stored('uploadHistorys')).toMatchObject([{ progress: 100, fileUrl: 'https://files/files/log.txt' }])
})

it('puts a file into its folder once, even if the user restarts the upload meanwhile', async () => {
  let filed = (_answer: object) => {}
  putIntoFolder.mockReturnValueOnce(
    new Promise((answer) => {
      filed = answer
    }),
  )
  const task = addUploadTask(log, 'folder')
  await nextTask()
  if (task) runUploadTask(task)
  await nextTask()
  filed({})
  await nextTask()
  expect(putIntoFolder).toHaveBeenCalledTimes(1)
  expect(putIntoFolder).toHaveBeenCalledWith(expect.objectContaining({ appendixIds: ['attachment'] }))
  expect(userTransfers().uploadHistorys).toHaveLength(1)
})

it('uploads a file again if the user restarts a stuck upload, and puts it into its folder once', async () => {
  userTransfers()
  let late = (_answer: typeof uploaded) => {}
  upload.mockReturnValueOnce(
    new Promise((answer) => {
      late = answer
    }),
  )
  const task = addUploadTask(log, 'folder')
  if (task) runUploadTask(task)
  await nextTask()
  late(uploaded)
  await nextTask()
  expect(upload.mock.calls[0][2]?.aborted).toBe(true)
  expect(putIntoFolder).toHaveBeenCalledTimes(1)
  expect(userTransfers().uploadHistorys).toHaveLength(1)
})

it('stops an upload when another user logs in, and shows each user only their own transfers', async () => {
  const history = [{ fileName: 'downloaded before a reload' }]
  writeJson('downloadHistorys', history)
  // Adding a task first must not overwrite the stored lists.
  addUploadTask(log, 'folder')
  expect(userTransfers().downloadHistorys).toEqual(history)
  logIn('somebody else')
  await nextTask()
  expect(saveFiles).not.toHaveBeenCalled()
  const lists = userTransfers()
  expect([lists.downloadHistorys, lists.uploadTasks, stored('downloadHistorys')]).toEqual([[], [], []])
  logIn(`user ${user}`)
  expect(userTransfers().downloadHistorys).toEqual(history)
  runUploadTask(userTransfers().uploadTasks[0])
  await nextTask()
  expect(userTransfers().uploadHistorys).toMatchObject([{ fileName: 'log.txt' }])
})

it('warns before a reload if files are being sent, or if an upload of the current user has failed', async () => {
  const hasWarning = () => {
    const event = Object.defineProperty(new Event('beforeunload'), 'returnValue', { writable: true })
    dispatchEvent(event)
    return event.returnValue
  }
  let failUpload = () => {}
  upload.mockReturnValue(
    new Promise((_, reject) => {
      failUpload = () => reject(new Error('offline'))
    }),
  )
  addUploadTask(log, 'folder')
  await nextTask()
  logIn('somebody else')
  expect(hasWarning()).toBe(true)
  failUpload()
  await nextTask()
  expect(hasWarning()).toBeUndefined()
  logIn(`user ${user}`)
  expect(hasWarning()).toBe(true)
})

it('stores the newest thousand tasks', async () => {
  writeJson('uploadHistorys', Array(1000).fill({ fileName: 'old.txt' }))
  addUploadTask(log, 'folder')
  await nextTask()
  expect(userTransfers().uploadHistorys).toHaveLength(1001)
  const next = stored('uploadHistorys')
  expect(next).toHaveLength(1000)
  expect(next).toMatchObject({ 0: { fileName: 'log.txt' } })
})

it('looks into the folder before it repeats a request whose answer was lost', async () => {
  putIntoFolder.mockRejectedValueOnce(new Error('no answer'))
  listFolder.mockResolvedValueOnce({ data: { records: [{ appendixId: 'attachment' }] } })
  const task = addUploadTask(log, 'folder')
  await nextTask()
  if (task) runUploadTask(task)
  await nextTask()
  expect(putIntoFolder).toHaveBeenCalledTimes(1)
  expect(userTransfers().uploadHistorys).toHaveLength(1)
})

it('finishes a download for the user who started it, even if another one has logged in', async () => {
  const answers: ((data: Blob) => void)[] = []
  lookUp.mockResolvedValue({ data: [{ appendixName: 'plan.pdf', appendixPath: 'plan.pdf' }] })
  fetchFile.mockImplementation(() => new Promise((done) => answers.push(done)))
  const start = () => addDownloadTask('attachment', 'plan.pdf', 'folder')
  // A second tap returns the same task.
  expect(start()).toBe(start())
  await nextTask()
  logIn('somebody else')
  expect(userTransfers().downloadTasks).toEqual([])
  answers[0](new Blob())
  await nextTask()
  expect(stored('downloadHistorys')).toEqual([])
  logIn(`user ${user}`)
  const { downloadTasks, downloadHistorys } = userTransfers()
  expect([downloadTasks, downloadHistorys]).toMatchObject([[], [{ fileName: 'plan.pdf', status: 1 }]])
  expect([stored('downloadTasks'), stored('downloadHistorys')]).toMatchObject([
    [],
    [{ fileName: 'plan.pdf' }],
  ])
  expect([answers.length, save.mock.calls.length]).toEqual([1, 1])
})

it('runs one upload at a time, starts the next when one is aborted, and never starts a deleted one', async () => {
  upload.mockReturnValue(new Promise(() => {}))
  const tasks = Array.from({ length: 5 }, () => addUploadTask(log, 'folder'))
  const states = () => tasks.map((task) => task && TransferStatus[task.status])
  await nextTask()
  expect(states()).toEqual(['Running', 'Waiting', 'Waiting', 'Waiting', 'Waiting'])
  if (tasks[0]) abortTask(tasks[0])
  await nextTask()
  expect(states()).toEqual(['Failed', 'Running', 'Waiting', 'Waiting', 'Waiting'])
  if (tasks[4]) deleteTask(tasks[4])
  for (const task of tasks.slice(0, 4)) if (task) abortTask(task)
  await nextTask()
  expect(upload).toHaveBeenCalledTimes(2)
})

it('lets all transfers wait for the connection with one check and one error message', async () => {
  const offline = new TransportError('no link')
  const showError = vi.fn()
  onRequestError(showError)
  const checkConnection = vi.spyOn(system, 'getComanyMgrUrl').mockRejectedValue(offline)
  lookUp.mockRejectedValue(offline)
  upload.mockRejectedValue(offline)
  const startDownloads = () =>
    ['1', '2', '3', '4', '5'].map((id) => addDownloadTask(id, `${id}.pdf`, 'folder'))
  const tasks = [...startDownloads(), addUploadTask(log, 'folder')]
  const states = () => tasks.map((task) => task && TransferStatus[task.status])
  await nextTask()
  dispatchEvent(new Event('online'))
  await nextTask()
  expect(states()).toEqual(tasks.map(() => 'Waiting'))
  expect([checkConnection.mock.calls.length, showError.mock.calls]).toEqual([2, [['no link']]])

  // The connection is back. Transfers that fail all the same stay failed.
  checkConnection.mockResolvedValue({})
  upload.mockRejectedValue(new TransportError('too large', 413))
  lookUp.mockImplementation(async (query) => {
    if (query?.appendixIds === '1') throw offline
    return { data: [{ appendixName: 'plan.pdf', appendixPath: 'plan.pdf' }] }
  })
  fetchFile.mockResolvedValue(new Blob())
  dispatchEvent(new Event('online'))
  await nextTask()
  expect(states()).toEqual(['Failed', 'Done', 'Done', 'Done', 'Done', 'Failed'])
  expect(showError.mock.calls.flat().sort()).toEqual(['no link', 'no link', 'too large'])
  // Its task is reused.
  expect(startDownloads()[0]).toBe(tasks[0])
  await nextTask()
})

it('continues after the same user has logged in again, and fails for another one', async () => {
  const expired = (isSameUser: boolean) =>
    Object.assign(new TransportError('', 401), { pendingLogin: Promise.resolve(isSameUser) })
  upload
    .mockRejectedValueOnce(expired(true))
    .mockResolvedValueOnce(uploaded)
    .mockRejectedValueOnce(expired(false))
  saveFiles.mockRejectedValueOnce(expired(true))
  const tasks = [addUploadTask(log, 'folder'), addUploadTask(log, 'folder')]
  await nextTask()
  expect(tasks.map((task) => task?.status)).toEqual([TransferStatus.Done, TransferStatus.Failed])
  expect([upload, saveFiles, putIntoFolder].map((sent) => sent.mock.calls.length)).toEqual([3, 2, 1])
})

it('sends the id of the user who started an upload, and keeps the path if the file server is unknown', async () => {
  localStorage.removeItem('systemFileUrl')
  const appendixPath = 'files/1#主机 50%.png'
  upload.mockResolvedValue({ data: { appendixPath } })
  const task = addUploadTask(log, 'folder')
  await nextTask()
  expect(saveFiles.mock.calls[0][0]?.newAppendixs[0].uid).toBe(`user ${user}`)
  expect(task?.fileUrl).toBe(appendixPath)
})

it('saves a file once, even if the user restarts the download while it is being written', async () => {
  let written = (_address: string) => {}
  save.mockReturnValueOnce(
    new Promise((done) => {
      written = done
    }),
  )
  lookUp.mockResolvedValue({ data: [{ appendixName: 'plan.pdf', appendixPath: 'plan.pdf' }] })
  fetchFile.mockResolvedValue(new Blob())
  const task = addDownloadTask('attachment', 'plan.pdf', 'folder')
  await nextTask()
  abortTask(task)
  startDownloadTask(task)
  await nextTask()
  written('file:///plan.pdf')
  await nextTask()
  expect([fetchFile.mock.calls.length, save.mock.calls.length]).toEqual([1, 1])
  expect(userTransfers()).toMatchObject({ downloadTasks: [], downloadHistorys: [{ status: 1 }] })
})
