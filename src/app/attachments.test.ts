import { expect, it, vi } from 'vitest'
import { appendix } from '../api/files'
import { saveFiles, uploadCloudDiskFilesRequest } from './attachments'

const owner = {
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
const nextTask = () => new Promise((resolve) => setTimeout(resolve))
const uploaded = () => upload.mock.calls.splice(0).map(([form]) => nameIn(form))

it('continues after a failure without sending anything twice, and returns the ids in the order of the files', async () => {
  const finishUpload: Record<string, () => void> = {}
  upload.mockImplementation(async (form) => {
    const name = nameIn(form)
    await new Promise<void>((resolve) => {
      finishUpload[name] = resolve
    })
    return { data: { appendixName: name, appendixPath: `files/${name}` } }
  })
  save.mockImplementation(async (body) => ({
    data: body?.newAppendixs.map((record) => `id of ${record.appendixName}`),
  }))

  upload.mockRejectedValueOnce(new Error('offline'))
  await expect(saveFiles([plan, photo], owner)).rejects.toThrow('offline')
  await nextTask()
  expect(uploaded()).toEqual(['plan.pdf', 'photo.jpg'])

  // The photo of the first try is still being uploaded.
  save.mockRejectedValueOnce(new Error('refused'))
  const second = saveFiles([plan, photo], owner)
  finishUpload['photo.jpg']()
  await nextTask()
  finishUpload['plan.pdf']()
  await expect(second).rejects.toThrow('refused')
  expect(uploaded()).toEqual(['plan.pdf'])

  expect(await saveFiles([plan, photo], owner)).toEqual(['id of plan.pdf', 'id of photo.jpg'])
  expect(uploaded()).toEqual([])
  // The server may have saved them the first time: it recognises them by their keys.
  const keys = save.mock.calls.map(([body]) => body?.newAppendixs.map(({ uid }) => uid))
  expect(keys).toEqual([keys[1], keys[0]])

  save.mockClear()
  const third = saveFiles([report, photo, plan], owner)
  finishUpload['report.doc']()
  expect(await third).toEqual(['id of report.doc', 'id of photo.jpg', 'id of plan.pdf'])
  expect(save.mock.calls.map(([body]) => body?.newAppendixs.length)).toEqual([1])
})

it('throws if the answer lacks the path or the id of a file', async () => {
  const files = [new File(['…'], 'a.pdf'), new File(['…'], 'b.pdf')]
  upload.mockResolvedValue({})
  await expect(saveFiles(files, owner)).rejects.toThrow()
  upload.mockResolvedValue({ data: { appendixPath: 'files/a.pdf' } })
  save.mockResolvedValue({ data: ['only one'] })
  await expect(saveFiles(files, owner)).rejects.toThrow()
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
