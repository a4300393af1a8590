import { flushPromises, mount } from '@vue/test-utils'
import { beforeEach, expect, it, vi } from 'vitest'
import { type Appendix, appendix } from '../../api/files'
import { i18n } from '../../i18n'
import FileList from '../common/FileList.vue'
import FilePage from './FilePage.vue'

const list = vi.spyOn(appendix, 'getFileList')
const upload = vi.spyOn(appendix, 'uploadFiles')
const save = vi.spyOn(appendix, 'saveFiles')
const stored = (name: string): Appendix => ({
  appendixId: `id of ${name}`,
  appendixName: name,
  appendixPath: `files/${name}`,
})
beforeEach(() => {
  list.mockReset().mockResolvedValue({ data: [stored('a.pdf'), stored('b.pdf')] })
  save.mockReset().mockImplementation(async (body) => ({
    data: body?.newAppendixs.map((record) => `saved ${record.appendixName}`),
  }))
})

async function open() {
  const page = mount(FilePage, {
    props: { appendixIds: '1,2', updataFile: true },
    global: { plugins: [i18n] },
  })
  await flushPromises()
  const shown = () => page.findComponent(FileList).props('files')
  return {
    names: () => shown().map((file) => file.name),
    remove: (place: number) => page.findComponent(FileList).vm.$emit('remove', shown()[place]),
    pick: (name: string) =>
      page.findComponent({ name: 'van-uploader' }).props('afterRead')({ file: new File(['…'], name) }),
    told: () => page.emitted('changeFile')?.flat().at(-1),
  }
}

it('keeps a file that is still being stored while another one is deleted', async () => {
  let answer = () => {}
  upload.mockImplementation(
    () =>
      new Promise((done) => {
        answer = () => done({ data: stored('new.pdf') })
      }),
  )
  const page = await open()
  page.pick('new.pdf')
  page.remove(0)
  await flushPromises()
  answer()
  await flushPromises()
  expect(page.names()).toEqual(['b.pdf', 'new.pdf'])
  expect(page.told()).toBe('saved b.pdf,saved new.pdf')
})

it('shows no change that the server has refused', async () => {
  upload.mockRejectedValue({ code: 'FILE_001' })
  save.mockRejectedValue({ code: 'FILE_002' })
  const page = await open()
  page.pick('new.pdf')
  page.remove(0)
  await flushPromises()
  expect(page.names()).toEqual(['a.pdf', 'b.pdf'])
  expect(page.told()).toBeUndefined()
})
