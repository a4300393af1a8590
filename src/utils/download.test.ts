import { expect, it, vi } from 'vitest'
import { appendix } from '../api/files'
import { downloadFile } from './download'

vi.mock('../settings', () => ({ settings: { server: 'https://ships.example:8443/pb/' } }))
const list = vi.spyOn(appendix, 'getFileList')
const click = vi.spyOn(HTMLAnchorElement.prototype, 'click').mockReturnValue()
const loaded = () => click.mock.contexts.splice(0).map((link) => String(link))

it.each([
  ['https://files.example/a.pdf', 'https://files.example/a.pdf'],
  ['files\\2024\\a.pdf', 'https://ships.example:8443/files/2024/a.pdf'],
  ['/saas/a.pdf', 'https://ships.example:8443//saas/a.pdf'],
  ['javascript:alert(1)', 'https://ships.example:8443/javascript:alert(1)'],
])('finds the attachment %s', async (appendixPath, address) => {
  list.mockResolvedValue({ data: [{ appendixPath }, { appendixPath: 'second.pdf' }] })
  await downloadFile('1,2', 'https://files.example/ignored.pdf')
  expect(loaded()).toEqual([address])
})

it('loads nothing but files of the web', async () => {
  for (const url of ['javascript:alert(1)', ' JavaScript:alert(1)', 'data:text/html,hello', '', null])
    await downloadFile('', url)
  list.mockResolvedValue({ data: [] })
  await downloadFile('1', 'https://files.example/a.pdf')
  list.mockRejectedValue({ code: '500' })
  await downloadFile('1', 'https://files.example/a.pdf')
  expect(loaded()).toEqual([])

  await downloadFile(null, 'https://files.example/a.pdf')
  expect(loaded()).toEqual(['https://files.example/a.pdf'])
})
