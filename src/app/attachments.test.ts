import { expect, it, vi } from 'vitest'
import { appendix } from '../api/files'
import { saveFiles, uploadCloudDiskFilesRequest } from './attachments'

const belonging = {
  modelId: 'maintain',
  appendixType: 'v',
  fromTableName: 'maintain_work_order',
  vesselId: '',
}
const [plan, photo, report] = ['plan.pdf', 'photo.jpg', 'report.doc'].map((name) => new File(['…'], name))

const upload = vi.spyOn(appendix, 'uploadFiles')
const save = vi.spyOn(appendix, 'saveFiles')
const nameIn = (form: FormData) => {
  const file = form.get('fileName')
  return file instanceof File ? file.name : ''
}
const moment = () => new Promise((go) => setTimeout(go))
const uploaded = () => upload.mock.calls.splice(0).map(([form]) => nameIn(form))

it('picks up where a failed save stopped, and keeps the ids in the order of the files', async () => {
  const waiting: Record<string, () => void> = {}
  upload.mockImplementation(async (form) => {
    const name = nameIn(form)
    await new Promise<void>((answer) => {
      waiting[name] = answer
    })
    return { data: { appendixName: name, appendixPath: `files/${name}` } }
  })
  save.mockImplementation(async (body) => ({
    data: body?.newAppendixs.map((record) => `id of ${record.appendixName}`),
  }))

  upload.mockRejectedValueOnce(new Error('offline'))
  await expect(saveFiles([plan, photo], belonging)).rejects.toThrow('offline')
  await moment()
  expect(uploaded()).toEqual(['plan.pdf', 'photo.jpg'])

  // The photo of the first try is still on its way.
  save.mockRejectedValueOnce(new Error('refused'))
  const second = saveFiles([plan, photo], belonging)
  waiting['photo.jpg']()
  await moment()
  waiting['plan.pdf']()
  await expect(second).rejects.toThrow('refused')
  expect(uploaded()).toEqual(['plan.pdf'])

  expect(await saveFiles([plan, photo], belonging)).toEqual(['id of plan.pdf', 'id of photo.jpg'])
  expect(uploaded()).toEqual([])
  // The server may have saved them the first time: it finds the same keys.
  const keys = save.mock.calls.map(([body]) => body?.newAppendixs.map(({ uid }) => uid))
  expect(keys).toEqual([keys[1], keys[0]])

  save.mockClear()
  const third = saveFiles([report, photo, plan], belonging)
  waiting['report.doc']()
  expect(await third).toEqual(['id of report.doc', 'id of photo.jpg', 'id of plan.pdf'])
  expect(save.mock.calls.map(([body]) => body?.newAppendixs.length)).toEqual([1])
})

it('loses no file silently when an answer lacks what it should name', async () => {
  const files = [new File(['…'], 'a.pdf'), new File(['…'], 'b.pdf')]
  upload.mockResolvedValue({})
  await expect(saveFiles(files, belonging)).rejects.toThrow()
  upload.mockResolvedValue({ data: { appendixPath: 'files/a.pdf' } })
  save.mockResolvedValue({ data: ['only one'] })
  await expect(saveFiles(files, belonging)).rejects.toThrow()
})

it.each([
  [0, 100, 0],
  [50, 100, 40],
  [100, 100, 80],
  [1, 3, 26.67],
  [5, 0, 0],
  [5, undefined, 0],
])('%i of %s bytes sent is a progress of %d', (loaded, total, progress) => {
  const task = { progress: -1 }
  upload.mockImplementation(async (_form, onProgress) => {
    onProgress?.({ loaded, total, bytes: loaded, lengthComputable: true })
    return {}
  })
  uploadCloudDiskFilesRequest(plan, 'common', task)
  expect(task.progress).toBe(progress)
})
