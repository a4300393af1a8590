import { flushPromises, mount } from '@vue/test-utils'
import { setToastDefaultOptions } from 'vant'
import { beforeEach, expect, it, vi } from 'vitest'
import { defineComponent, h, ref } from 'vue'
import { type Appendix, appendix } from '../../../api/files'
import { i18n } from '../../../i18n'
import { useForm } from '../forms/useForm'
import FileList from './FileList.vue'
import FilesBlock from './FilesBlock.vue'

// A message of the kit would close only when the test's window has gone.
vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] })

const list = vi.spyOn(appendix, 'getFileList')
const upload = vi.spyOn(appendix, 'uploadFiles')
const save = vi.spyOn(appendix, 'saveFiles')
const stored = (name: string): Appendix => ({ appendixName: name, appendixPath: `files/${name}` })
const nameIn = (form: FormData) => (form.get('fileName') as File).name
beforeEach(() => {
  list.mockReset().mockResolvedValue({ data: [stored('a.pdf'), stored('b.pdf')] })
  upload.mockReset().mockImplementation(async (form) => ({ data: stored(nameIn(form)) }))
  save.mockReset().mockImplementation(async (body) => ({
    data: body?.newAppendixs.map((record) => `new ${record.appendixName}`),
  }))
})

/** A form for a record with two attachments, and a second place that has none yet. */
async function open() {
  const [ids, others] = [ref('1,2'), ref('')]
  const work = vi.fn(async () => ids.value)
  const own = { appendixType: 'v', fromTableName: 'job', modelId: 'maintain', vesselId: 's1' }
  let send = async () => {}
  const screen = defineComponent(() => {
    const form = useForm()
    send = async () => {
      await form.send(work, { kind: 'save', screensToClose: 0 })
    }
    return () =>
      [ids, others].map((place) =>
        h(FilesBlock, {
          label: 'files',
          own,
          modelValue: place.value,
          'onUpdate:modelValue': (now) => (place.value = now ?? ''),
        }),
      )
  })
  const page = mount(screen, { global: { plugins: [i18n] } })
  await flushPromises()
  const shown = () => page.findComponent(FileList).props('files')
  const named = (name: string) => shown().find((file) => file.name === name)
  return {
    work,
    ids,
    others,
    named,
    names: () => shown().map((file) => file.name),
    remove: (name: string) => page.findComponent(FileList).vm.$emit('remove', named(name)),
    pick: (name: string, place = 0) =>
      page.findAllComponents({ name: 'van-uploader' })[place].props('afterRead')({
        file: new File(['…'], name),
      }),
    send: () => send().then(flushPromises),
    leave: () => page.unmount(),
  }
}

localStorage.setItem('systemFileUrl', 'https://files/')
// None is left to go when the page has gone.
setToastDefaultOptions({ duration: 0 })

it('sends a record with what is left and what was added, and nothing before', async () => {
  const form = await open()
  form.pick('new.pdf')
  form.remove('a.pdf')
  await flushPromises()
  expect(form.names()).toEqual(['b.pdf', 'new.pdf'])
  expect(save).not.toHaveBeenCalled()
  await form.send()
  expect(await form.work.mock.results[0].value).toBe('new b.pdf,new new.pdf')
  expect(save.mock.calls[0][0]?.newAppendixs[0]).toMatchObject({ fromTableName: 'job', vesselId: 's1' })
})

it('shows what was saved with the record although its list can no longer be read', async () => {
  const form = await open()
  list.mockRejectedValue(new Error('offline'))
  form.pick('new.pdf')
  form.remove('a.pdf')
  await form.send()
  expect(form.names()).toEqual(['b.pdf', 'new.pdf'])
  // What is deleted then takes nothing else along.
  form.remove('new.pdf')
  await form.send()
  expect(form.ids.value).toBe('new b.pdf')
})

it('loses no attachment that it never got to know when another one is deleted', async () => {
  list.mockRejectedValue(new Error('offline'))
  const form = await open()
  form.pick('new.pdf')
  await form.send()
  form.remove('new.pdf')
  await form.send()
  expect(form.ids.value).toBe('1,2')
})

it('loses no attachment to an answer that lacks its ids', async () => {
  const form = await open()
  form.remove('a.pdf')
  for (const data of [undefined, [], ['']]) {
    save.mockResolvedValueOnce({ data })
    await form.send()
    expect(form.ids.value).toBe('1,2')
  }
  expect(form.work).not.toHaveBeenCalled()
  await form.send()
  expect(form.ids.value).toBe('new b.pdf')
})

it('keeps what is picked and deleted while others are being saved', async () => {
  const form = await open()
  let answer = () => {}
  save.mockImplementationOnce(
    () =>
      new Promise((done) => {
        answer = () => done({ data: ['3'] })
      }),
  )
  form.remove('a.pdf')
  const sent = form.send()
  await flushPromises()
  form.remove('b.pdf')
  form.pick('late.pdf')
  list.mockResolvedValue({ data: [stored('b.pdf')] })
  answer()
  await sent
  expect(form.names()).toEqual(['late.pdf'])
  await form.send()
  expect(form.ids.value).toBe('new late.pdf')
})

it('tells which file did not arrive, and uploads the others only once', async () => {
  const form = await open()
  form.pick('good.pdf')
  form.pick('bad.pdf')
  upload.mockImplementation(async (data) => {
    if (nameIn(data) === 'bad.pdf') throw new Error('offline')
    return { data: stored(nameIn(data)) }
  })
  await form.send()
  expect(form.named('bad.pdf')?.failed).toBe(true)
  expect(form.named('good.pdf')?.failed).toBeFalsy()
  expect(form.work).not.toHaveBeenCalled()
  upload.mockClear().mockImplementation(async (data) => ({ data: stored(nameIn(data)) }))
  await form.send()
  expect(upload.mock.calls.map(([data]) => nameIn(data))).toEqual(['bad.pdf'])
  expect(form.ids.value).toBe('1,2,new good.pdf,new bad.pdf')
})

it('saves the files of each place once, though one failed while another was on its way', async () => {
  const form = await open()
  form.pick('first.pdf')
  form.pick('second.pdf', 1)
  let arrive = () => {}
  upload.mockRejectedValueOnce(new Error('offline')).mockImplementation(async (data) => {
    if (nameIn(data) === 'second.pdf')
      await new Promise<void>((go) => {
        arrive = go
      })
    return { data: stored(nameIn(data)) }
  })
  await form.send()
  const again = form.send()
  await flushPromises()
  arrive()
  await again
  expect(save).toHaveBeenCalledTimes(2)
  expect([form.ids.value, form.others.value]).toEqual(['1,2,new first.pdf', 'new second.pdf'])
})

it('keeps a picked picture in memory until it is removed or saved, or its screen goes', async () => {
  const released = vi.spyOn(URL, 'revokeObjectURL')
  const form = await open()
  const pick = async (name: string) => {
    form.pick(name)
    await flushPromises()
    return form.named(name)?.url
  }
  const removed = await pick('removed.png')
  const saved = await pick('saved.png')
  form.remove('removed.png')
  expect(released.mock.calls).toEqual([[removed]])
  upload.mockRejectedValueOnce(new Error('offline'))
  await form.send()
  expect(released).toHaveBeenCalledTimes(1)
  await form.send()
  expect(released).toHaveBeenLastCalledWith(saved)
  const left = await pick('left.png')
  form.leave()
  expect(released.mock.calls).toEqual([[removed], [saved], [left]])
})

it('uploads one file after the other, and none for a form that was left', async () => {
  const form = await open()
  for (const name of ['1.png', '2.png', '3.png', '4.png']) form.pick(name)
  let arrive = () => {}
  upload.mockImplementation(
    (data) =>
      new Promise((done) => {
        arrive = () => done({ data: stored(nameIn(data)) })
      }),
  )
  form.send()
  await flushPromises()
  expect(upload).toHaveBeenCalledTimes(1)
  arrive()
  await flushPromises()
  expect(upload).toHaveBeenCalledTimes(2)
  form.leave()
  arrive()
  await flushPromises()
  expect(upload).toHaveBeenCalledTimes(2)
  expect(upload.mock.calls.map(([, , signal]) => signal?.aborted)).toEqual([true, true])
})
