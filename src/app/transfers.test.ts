import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { cloudDiskFolder } from '../api/cloudDisk'
import { appendix, type Progress, system } from '../api/files'
import { onRequestError, TransportError } from '../api/request'
import * as platform from '../platform/download'
import { readJson, writeJson } from '../utils/storage'
import {
  addDownloadTask,
  addUploadTask,
  deleteTask,
  giveUp,
  runUploadTask,
  startDownloadTask,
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
/** What is stored once the page goes. */
function kept(name: string) {
  dispatchEvent(new Event('pagehide'))
  return readJson(name)
}
const moment = () => new Promise((go) => setTimeout(go))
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
// Nothing is left to be written when the page has gone.
afterEach(() => dispatchEvent(new Event('pagehide')))

it('tells how much of a download has arrived, never less than before, and takes it up again where it failed', async () => {
  const lists = userTransfers()
  const [file] = [{ appendixName: 'plan.png', appendixPath: 'a/9.png?t=1', appendixSize: '100B' }]
  lookUp.mockResolvedValue({ data: [file] })
  let received: Progress = () => {}
  let end = (_data?: Blob) => {}
  fetchFile.mockImplementation((_id, _name, onProgress = () => {}) => {
    received = onProgress
    return new Promise((done, refuse) => {
      end = (data) => (data ? done(data) : refuse(new Error('offline')))
    })
  })
  const arrive = (loaded: number) => {
    received({ loaded, bytes: loaded, lengthComputable: false })
    return lists.downloadTasks[0].progress
  }

  const task = addDownloadTask('attachment', 'plan', 'folder')
  await moment()
  expect([task.progress, arrive(50), arrive(100), arrive(10)]).toEqual([5, 52.5, 99, 99])
  end()
  await moment()
  expect(kept('downloadTasks')).toMatchObject([{ status: 3, progress: 99, fileName: 'plan.png' }])

  startDownloadTask(task)
  await moment()
  end(new Blob())
  await moment()
  expect(lookUp).toHaveBeenCalledTimes(1)
  expect(save).toHaveBeenCalledWith(expect.any(Blob), '9.png')
  expect(kept('downloadTasks')).toEqual([])
  expect(kept('downloadHistorys')).toMatchObject([{ status: 1, progress: 99, appendixId: 'attachment' }])
})

it('shows no download as on its way that a restart has ended', () => {
  writeJson('downloadTasks', [{ appendixId: 'attachment', status: 2, progress: 5 }])
  expect(userTransfers().downloadTasks).toMatchObject([{ status: 3, progress: 5 }])
})

it('goes on with a failed upload after what the server has already', async () => {
  const lists = userTransfers()
  putIntoFolder.mockRejectedValueOnce({ code: 'DISK_001' })
  const task = addUploadTask(log, 'folder')
  await moment()
  expect(lists.uploadTasks).toMatchObject([{ status: 3, progress: 90 }])
  if (task) runUploadTask(task)
  await moment()
  expect([upload, saveFiles, putIntoFolder].map((sent) => sent.mock.calls.length)).toEqual([1, 1, 2])
  expect(lists.uploadTasks).toEqual([])
  expect(kept('uploadHistorys')).toMatchObject([{ progress: 100, fileUrl: 'https://files/files/log.txt' }])
})

it('files an upload once, also when the user loses patience while it is being filed', async () => {
  let filed = (_answer: object) => {}
  putIntoFolder.mockReturnValueOnce(
    new Promise((answer) => {
      filed = answer
    }),
  )
  const task = addUploadTask(log, 'folder')
  await moment()
  if (task) runUploadTask(task)
  await moment()
  filed({})
  await moment()
  expect(putIntoFolder).toHaveBeenCalledTimes(1)
  expect(putIntoFolder).toHaveBeenCalledWith(expect.objectContaining({ appendixIds: ['attachment'] }))
  expect(userTransfers().uploadHistorys).toHaveLength(1)
})

it('sends a file again whose upload has got stuck, and files it once', async () => {
  userTransfers()
  let late = (_answer: typeof uploaded) => {}
  upload.mockReturnValueOnce(
    new Promise((answer) => {
      late = answer
    }),
  )
  const task = addUploadTask(log, 'folder')
  if (task) runUploadTask(task)
  await moment()
  late(uploaded)
  await moment()
  expect(upload.mock.calls[0][2]?.aborted).toBe(true)
  expect(putIntoFolder).toHaveBeenCalledTimes(1)
  expect(userTransfers().uploadHistorys).toHaveLength(1)
})

it('files nothing in the name of the next user, who finds none of it; the former one finds it again', async () => {
  const former = [{ fileName: 'from an earlier launch' }]
  writeJson('downloadHistorys', former)
  // Whatever is used first after a restart, it doesn't write over what is stored.
  addUploadTask(log, 'folder')
  expect(userTransfers().downloadHistorys).toEqual(former)
  logIn('somebody else')
  await moment()
  expect(saveFiles).not.toHaveBeenCalled()
  const lists = userTransfers()
  expect([lists.downloadHistorys, lists.uploadTasks, kept('downloadHistorys')]).toEqual([[], [], []])
  logIn(`user ${user}`)
  expect(userTransfers().downloadHistorys).toEqual(former)
  runUploadTask(userTransfers().uploadTasks[0])
  await moment()
  expect(userTransfers().uploadHistorys).toMatchObject([{ fileName: 'log.txt' }])
})

it('has the page ask before it goes for what is being sent, and for a failed file of its own user alone', async () => {
  const asks = () => {
    const going = Object.defineProperty(new Event('beforeunload'), 'returnValue', { writable: true })
    dispatchEvent(going)
    return going.returnValue
  }
  let refuse = () => {}
  upload.mockReturnValue(
    new Promise((_, fail) => {
      refuse = () => fail(new Error('offline'))
    }),
  )
  addUploadTask(log, 'folder')
  await moment()
  logIn('somebody else')
  expect(asks()).toBe(true)
  refuse()
  await moment()
  expect(asks()).toBeUndefined()
  logIn(`user ${user}`)
  expect(asks()).toBe(true)
})

it('keeps the newest thousand for the next start', async () => {
  writeJson('uploadHistorys', Array(1000).fill({ fileName: 'old.txt' }))
  addUploadTask(log, 'folder')
  await moment()
  expect(userTransfers().uploadHistorys).toHaveLength(1001)
  const next = kept('uploadHistorys')
  expect(next).toHaveLength(1000)
  expect(next).toMatchObject({ 0: { fileName: 'log.txt' } })
})

it('looks before it files an upload again that nobody answered for', async () => {
  putIntoFolder.mockRejectedValueOnce(new Error('no answer'))
  listFolder.mockResolvedValueOnce({ data: { records: [{ appendixId: 'attachment' }] } })
  const task = addUploadTask(log, 'folder')
  await moment()
  if (task) runUploadTask(task)
  await moment()
  expect(putIntoFolder).toHaveBeenCalledTimes(1)
  expect(userTransfers().uploadHistorys).toHaveLength(1)
})

it('finishes a download once, for whom it was begun, though somebody else has logged in', async () => {
  const answers: ((data: Blob) => void)[] = []
  lookUp.mockResolvedValue({ data: [{ appendixName: 'plan.pdf', appendixPath: 'plan.pdf' }] })
  fetchFile.mockImplementation(() => new Promise((done) => answers.push(done)))
  const begin = () => addDownloadTask('attachment', 'plan.pdf', 'folder')
  // A second tap finds it on its way.
  expect(begin()).toBe(begin())
  await moment()
  logIn('somebody else')
  expect(userTransfers().downloadTasks).toEqual([])
  answers[0](new Blob())
  await moment()
  expect(kept('downloadHistorys')).toEqual([])
  logIn(`user ${user}`)
  const { downloadTasks, downloadHistorys } = userTransfers()
  expect([downloadTasks, downloadHistorys]).toMatchObject([[], [{ fileName: 'plan.pdf', status: 1 }]])
  expect([kept('downloadTasks'), kept('downloadHistorys')]).toMatchObject([[], [{ fileName: 'plan.pdf' }]])
  expect([answers.length, save.mock.calls.length]).toEqual([1, 1])
})

it('leaves room for other requests, and none waits behind one that was given up, or is sent once deleted', async () => {
  upload.mockReturnValue(new Promise(() => {}))
  const tasks = Array.from({ length: 5 }, () => addUploadTask(log, 'folder'))
  const states = () => tasks.map((task) => task?.status)
  await moment()
  expect(states()).toEqual([2, 0, 0, 0, 0])
  if (tasks[0]) giveUp(tasks[0])
  await moment()
  expect(states()).toEqual([3, 2, 0, 0, 0])
  if (tasks[4]) deleteTask(tasks[4])
  for (const task of tasks.slice(0, 4)) if (task) giveUp(task)
  await moment()
  expect(upload).toHaveBeenCalledTimes(2)
})

it('has all transfers wait for the link, of which one asks, and tells once that it has gone', async () => {
  const gone = new TransportError('no link')
  const [tell, ask] = [vi.fn(), vi.spyOn(system, 'getComanyMgrUrl').mockRejectedValue(gone)]
  onRequestError(tell)
  lookUp.mockRejectedValue(gone)
  upload.mockRejectedValue(gone)
  const begin = () => ['1', '2', '3', '4', '5'].map((id) => addDownloadTask(id, `${id}.pdf`, 'folder'))
  const tasks = [...begin(), addUploadTask(log, 'folder')]
  const states = () => tasks.map((task) => task?.status)
  await moment()
  dispatchEvent(new Event('online'))
  await moment()
  expect(states()).toEqual([0, 0, 0, 0, 0, 0])
  expect([ask.mock.calls.length, tell.mock.calls]).toEqual([2, [['no link']]])

  // The link is back. What breaks off all the same has failed, as has what is refused.
  ask.mockResolvedValue({})
  upload.mockRejectedValue(new TransportError('too large', 413))
  lookUp.mockImplementation(async (query) => {
    if (query?.appendixIds === '1') throw gone
    return { data: [{ appendixName: 'plan.pdf', appendixPath: 'plan.pdf' }] }
  })
  fetchFile.mockResolvedValue(new Blob())
  dispatchEvent(new Event('online'))
  await moment()
  expect(states()).toEqual([3, 1, 1, 1, 1, 3])
  expect(tell.mock.calls.flat().sort()).toEqual(['no link', 'no link', 'too large'])
  // It isn't listed twice.
  expect(begin()[0]).toBe(tasks[0])
  await moment()
})

it('goes on when its user has logged in again, and with nobody else', async () => {
  const expired = (isBack: boolean) =>
    Object.assign(new TransportError('', 401), { isBack: Promise.resolve(isBack) })
  upload
    .mockRejectedValueOnce(expired(true))
    .mockResolvedValueOnce(uploaded)
    .mockRejectedValueOnce(expired(false))
  saveFiles.mockRejectedValueOnce(expired(true))
  const tasks = [addUploadTask(log, 'folder'), addUploadTask(log, 'folder')]
  await moment()
  expect(tasks.map((task) => task?.status)).toEqual([1, 3])
  expect([upload, saveFiles, putIntoFolder].map((sent) => sent.mock.calls.length)).toEqual([3, 2, 1])
})

it('names who began an upload, and leaves its path as it is until the file server is known', async () => {
  localStorage.removeItem('systemFileUrl')
  const appendixPath = 'files/1#主机 50%.png'
  upload.mockResolvedValue({ data: { appendixPath } })
  const task = addUploadTask(log, 'folder')
  await moment()
  expect(saveFiles.mock.calls[0][0]?.newAppendixs[0].uid).toBe(`user ${user}`)
  expect(task?.fileUrl).toBe(appendixPath)
})

it('saves a file once, also when the user loses patience while the phone writes it', async () => {
  let written = (_address: string) => {}
  save.mockReturnValueOnce(
    new Promise((done) => {
      written = done
    }),
  )
  lookUp.mockResolvedValue({ data: [{ appendixName: 'plan.pdf', appendixPath: 'plan.pdf' }] })
  fetchFile.mockResolvedValue(new Blob())
  const task = addDownloadTask('attachment', 'plan.pdf', 'folder')
  await moment()
  giveUp(task)
  startDownloadTask(task)
  await moment()
  written('file:///plan.pdf')
  await moment()
  expect([fetchFile.mock.calls.length, save.mock.calls.length]).toEqual([1, 1])
  expect(userTransfers()).toMatchObject({ downloadTasks: [], downloadHistorys: [{ status: 1 }] })
})
