import axios from 'axios'
import { beforeEach, expect, it, vi } from 'vitest'
import { appendix } from '../api/files'
import { downloadFile, downloadUrl } from './download'

vi.mock('../settings', () => ({ settings: { server: 'https://ships.example:8443/pb/' } }))
const list = vi.spyOn(appendix, 'getFileList')
const fetchFile = vi.spyOn(appendix, 'singleDownLoadFile').mockResolvedValue(new Blob())
const axiosRequest = vi.spyOn(axios, 'request').mockResolvedValue({ data: new Blob() })
const click = vi.spyOn(HTMLAnchorElement.prototype, 'click').mockReturnValue()
const clickedLinks = () =>
  click.mock.contexts.map((link) => [String(link), (link as HTMLAnchorElement).download])
const fetchedUrls = () => axiosRequest.mock.calls.map(([config]) => config.url)
beforeEach(() => vi.clearAllMocks())

it.each([
  ['https://files.example/a.pdf', 'https://files.example/a.pdf'],
  ['files\\2024\\a.pdf', 'https://ships.example:8443/files/2024/a.pdf'],
  ['/saas/a.pdf', 'https://ships.example:8443//saas/a.pdf'],
  ['javascript:alert(1)', 'https://ships.example:8443/javascript:alert(1)'],
])('downloads the attachment %s', async (appendixPath, url) => {
  list.mockResolvedValue({ data: [{ appendixPath }, { appendixPath: 'second.pdf' }] })
  await downloadFile('1,2', 'https://files.example/ignored.pdf')
  expect(fetchedUrls()).toEqual([url])
})

it('lets the browser save files of its own origin, and loads and saves the others itself', async () => {
  await downloadUrl('/files/page.html', 'page.html')
  expect(clickedLinks()).toEqual([[`${location.origin}/files/page.html`, 'page.html']])
  expect(fetchedUrls()).toEqual([])

  const page = 'https://files.example/page.html'
  // A second tap doesn't load it again. U+202E would make the name look like "planexe.pdf".
  await Promise.all([downloadUrl(page, 'plan\u202efdp.exe', '1'), downloadUrl(page, 'plan.exe', '1')])
  expect(fetchFile).toHaveBeenCalledTimes(1)
  expect(clickedLinks()[1]).toEqual([expect.stringMatching(/^blob:/), 'planfdp.exe'])
  await downloadUrl(page)
  expect(clickedLinks()[2]).toEqual([expect.stringMatching(/^blob:/), 'page.html'])
})

it('only downloads web URLs', async () => {
  for (const url of ['javascript:alert(1)', ' JavaScript:alert(1)', 'data:text/html,hello', '', null])
    await downloadFile('', url)
  list.mockResolvedValue({ data: [] })
  await downloadFile('1', 'https://files.example/a.pdf')
  list.mockRejectedValue({ code: '500' })
  await downloadFile('1', 'https://files.example/a.pdf')
  expect([clickedLinks(), fetchedUrls()]).toEqual([[], []])
})
