import { flushPromises, mount } from '@vue/test-utils'
import { setToastDefaultOptions } from 'vant'
import { beforeEach, expect, it, vi } from 'vitest'
import { defineComponent, h, ref } from 'vue'
import { type Appendix, appendix } from '../../../api/files'
import { i18n } from '../../../i18n'
import { useForm } from '../forms/useForm'
import FileList from './FileList.vue'
import FilesBlock from './FilesBlock.vue'

// Otherwise Vant closes a toast after the test environment has been destroyed.
vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] })

const list = vi.spyOn(appendix, 'getFileList')
const upload = vi.spyOn(appendix, 'uploadFiles')
const save = vi.spyOn(appendix, 'saveFiles')
const stored = (name: string): Appendix => ({ appendixName: name, appendixPath: `files/${name}` })
const nameIn = (form: FormData) => (form.get('fileName') as File).name
beforeEach(() => {
  list.mockReset().mockResolvedValue({
    data: [
      { ...stored('a.pdf'), appendixId: '1' },
      { ...stored('b.pdf'), appendixId: '2' },
    ],
  })
  upload.mockReset().mockImplementation(async (form) => ({ data: stored(nameIn(form)) }))
  save.mockReset().mockImplementation(async (body) => ({
    data: body?.newAppendixs.map((record) => `new ${record.appendixName}`),
  }))
})

/** A form with two lists of files: the first has two attachments, the second none. */
async function openForm() {
  const [ids, otherIds] = [ref('1,2'), ref('')]
  const request = vi.fn(async () => ids.value)
  const owner = { appendixType: 'v', fromTableName: 'job', modelId: 'maintain', vesselId: 's1' }
  let send = async () => {}
  const screen = defineComponent(() => {
    const form = useForm()
    send = async () => {
      await form.send(request, { kind: 'save', screensToClose: 0 })
    }
    return () =>
      [ids, otherIds].map((model) =>
        h(FilesBlock, {
          label: 'files',
          owner,
          modelValue: model.value,
          'onUpdate:modelValue': (value) => (model.value = value ?? ''),
        }),
      )
  })
  const page = mount(screen, { global: { plugins: [i18n] } })
  await flushPromises()
  const shown = () => page.findComponent(FileList).props('files')
  const findFile = (name: string) => shown().find((file) => file.name === name)
  return {
    request,
    ids,
    otherIds,
    findFile,
    names: () => shown().map((file) => file.name),
    remove: (name: string) => page.findComponent(FileList).vm.$emit('remove', findFile(name)),
    pick: (name: string, listIndex = 0) =>
      page.findAllComponents({ name: 'van-uploader' })[listIndex].props('afterRead')({
        file: new File(['…'], name),
      }),
    send: () => send().then(flushPromises),
    close: () => page.unmount(),
  }
}

localStorage.setItem('systemFileUrl', 'https://files/')
// Toasts stay open, so that no timer is left after the test.
setToastDefaultOptions({ duration: 0 })

it('saves added and remaining files when the form is sent, not before', async () => {
  const form = await openForm()
  form.pick('new.pdf')
  form.remove('a.pdf')
  await flushPromises()
  expect(form.names()).toEqual(['b.pdf', 'new.pdf'])
  expect(save).not.toHaveBeenCalled()
  await form.send()
  expect(await form.request.mock.results[0].value).toBe('2,new new.pdf')
  expect(save.mock.calls[0][0]?.newAppendixs[0]).toMatchObject({ fromTableName: 'job', vesselId: 's1' })
})

it('shows the saved files even if their list can no longer be loaded', async () => {
  const form = await openForm()
  list.mockRejectedValue(new Error('offline'))
  form.pick('new.pdf')
  form.remove('a.pdf')
  await form.send()
  expect(form.names()).toEqual(['b.pdf', 'new.pdf'])
  // Deleting one of them keeps the others.
  form.remove('new.pdf')
  await form.send()
  expect(form.ids.value).toBe('2')
})

it('keeps attachments that have not been loaded when another one is deleted', async () => {
  list.mockRejectedValue(new Error('offline'))
  const form = await openForm()
  form.pick('new.pdf')
  await form.send()
  form.remove('new.pdf')
  await form.send()
  expect(form.ids.value).toBe('1,2')
})

it('keeps the attachments and does not send the form if the answer has no ids', async () => {
  const form = await openForm()
  form.pick('new.pdf')
  for (const data of [undefined, [], ['']]) {
    save.mockResolvedValueOnce({ data })
    await form.send()
    expect(form.ids.value).toBe('1,2')
  }
  expect(form.request).not.toHaveBeenCalled()
  await form.send()
  expect(form.ids.value).toBe('1,2,new new.pdf')
})

it('keeps files that are picked or deleted during a save for the next one', async () => {
  const form = await openForm()
  let answerSave = () => {}
  save.mockImplementationOnce(
    () =>
      new Promise((resolve) => {
        answerSave = () => resolve({ data: ['3'] })
      }),
  )
  form.remove('a.pdf')
  form.pick('first.pdf')
  const sent = form.send()
  await flushPromises()
  form.remove('b.pdf')
  form.pick('late.pdf')
  list.mockResolvedValue({
    data: [
      { ...stored('b.pdf'), appendixId: '2' },
      { ...stored('first.pdf'), appendixId: '3' },
    ],
  })
  answerSave()
  await sent
  expect(form.names()).toEqual(['first.pdf', 'late.pdf'])
  await form.send()
  expect(form.ids.value).toBe('3,new late.pdf')
})

it('marks the file whose upload failed, and uploads only that one again', async () => {
  const form = await openForm()
  form.pick('good.pdf')
  form.pick('bad.pdf')
  upload.mockImplementation(async (data) => {
    if (nameIn(data) === 'bad.pdf') throw new Error('offline')
    return { data: stored(nameIn(data)) }
  })
  await form.send()
  expect(form.findFile('bad.pdf')?.failed).toBe(true)
  expect(form.findFile('good.pdf')?.failed).toBeFalsy()
  expect(form.request).not.toHaveBeenCalled()
  upload.mockClear().mockImplementation(async (data) => ({ data: stored(nameIn(data)) }))
  await form.send()
  expect(upload.mock.calls.map(([data]) => nameIn(data))).toEqual(['bad.pdf'])
  expect(form.ids.value).toBe('1,2,new good.pdf,new bad.pdf')
})

it('saves the files of each list once, even if one failed while another was being uploaded', async () => {
  const form = await openForm()
  form.pick('first.pdf')
  form.pick('second.pdf', 1)
  let finishUpload = () => {}
  upload.mockRejectedValueOnce(new Error('offline')).mockImplementation(async (data) => {
    if (nameIn(data) === 'second.pdf')
      await new Promise<void>((resolve) => {
        finishUpload = resolve
      })
    return { data: stored(nameIn(data)) }
  })
  await form.send()
  const again = form.send()
  await flushPromises()
  finishUpload()
  await again
  expect(save).toHaveBeenCalledTimes(2)
  expect([form.ids.value, form.otherIds.value]).toEqual(['1,2,new first.pdf', 'new second.pdf'])
})

it('revokes the object URL of a picture when it is removed or saved, or the form is closed', async () => {
  const revoked = vi.spyOn(URL, 'revokeObjectURL')
  const form = await openForm()
  const pick = async (name: string) => {
    form.pick(name)
    await flushPromises()
    return form.findFile(name)?.url
  }
  const removed = await pick('removed.png')
  const saved = await pick('saved.png')
  form.remove('removed.png')
  expect(revoked.mock.calls).toEqual([[removed]])
  upload.mockRejectedValueOnce(new Error('offline'))
  await form.send()
  expect(revoked).toHaveBeenCalledTimes(1)
  await form.send()
  expect(revoked).toHaveBeenLastCalledWith(saved)
  const unsaved = await pick('unsaved.png')
  form.close()
  expect(revoked.mock.calls).toEqual([[removed], [saved], [unsaved]])
})

it('uploads files one after the other, and stops when the form is closed', async () => {
  const form = await openForm()
  for (const name of ['1.png', '2.png', '3.png', '4.png']) form.pick(name)
  let finishUpload = () => {}
  upload.mockImplementation(
    (data) =>
      new Promise((resolve) => {
        finishUpload = () => resolve({ data: stored(nameIn(data)) })
      }),
  )
  form.send()
  await flushPromises()
  expect(upload).toHaveBeenCalledTimes(1)
  finishUpload()
  await flushPromises()
  expect(upload).toHaveBeenCalledTimes(2)
  form.close()
  finishUpload()
  await flushPromises()
  expect(upload).toHaveBeenCalledTimes(2)
  expect(upload.mock.calls.map(([, , signal]) => signal?.aborted)).toEqual([true, true])
})
