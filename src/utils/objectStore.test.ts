import axios from 'axios'
import { expect, it, vi } from 'vitest'
import { file as fileServer } from '../api/files'
import { getUploadPath, storeCertificateFile } from './objectStore'

// The package's default build here is the one for Node, which can't upload a `File`.
vi.mock('ali-oss', () => vi.importActual('ali-oss/dist/aliyun-oss-sdk.js'))

it.each([
  ['certificate', new Date(2024, 2, 9), 'saas/c1/crew/certificate/20240309/appendix/'],
  ['stainOil', new Date(2024, 11, 25, 23, 59), 'saas/c1/oilManagement/stainOil/project/20241225/appendix/'],
  [
    'procurement.procurementSpare.applDetail',
    new Date(2024, 10, 5),
    'saas/c1/procurement/procurementSpare/applDetail/20241105/appendix/',
  ],
])('the uploads of %s have their own folder', (key, day, path) =>
  expect(getUploadPath(key, 'c1', day)).toBe(path),
)

it('logs an error for an unknown key or company', () => {
  const log = vi.spyOn(console, 'error').mockReturnValue()
  expect(['nothing', 'procurement', 'supply.nothing'].map((key) => getUploadPath(key, 'c1'))).toEqual([
    undefined,
    undefined,
    undefined,
  ])
  expect(getUploadPath('certificate', '')).toBeUndefined()
  expect(log).toHaveBeenLastCalledWith('OSS-Key需要传入compId', 'certificate')
})

it('uploads complete files under unique keys, with shared credentials', async () => {
  vi.useFakeTimers({ toFake: ['Date'], now: new Date(2024, 10, 5, 9, 5, 3) })
  const credentials = vi.spyOn(fileServer, 'interimCredentials').mockResolvedValue({
    data: { accessKeyId: 'id', accessKeySecret: 'secret', securityToken: 'token' },
  })
  vi.spyOn(fileServer, 'accessConfig').mockResolvedValue({
    data: { bucket: 'ships', endpoint: 'http://store.example' },
  })
  document.cookie = 'ossAccessConfig=%7Bbroken'
  const store = new Map<unknown, unknown>()
  const put = vi.spyOn(axios, 'request').mockImplementation(async ({ url, data }) => {
    store.set(url, data instanceof File && (await data.text()))
    return { status: 200, headers: {}, data: '' }
  })

  const files = [
    new File(['x'.repeat(1536)], 'report.final.pdf', { type: 'application/pdf' }),
    new File(['one'], 'image.jpg'),
    new File(['other'], 'image.jpg'),
  ]
  const storeAll = () => Promise.all(files.map((file) => storeCertificateFile(file, 'c1')))
  const records = await storeAll()

  const folder = '/saas/c1/crew/certificate/20241105/appendix/'
  expect(records[0]).toEqual({
    appendixName: 'report.final.pdf',
    appendixPath: `${folder}report.final-20241105090503.pdf`,
    appendixSize: '1.50KB',
    url: `https://ships.store.example${folder}report.final-20241105090503.pdf`,
  })
  expect(records[2].appendixPath).toBe(`${folder}image-20241105090504.jpg`)
  expect(records.map(({ url }) => store.get(url))).toEqual(['x'.repeat(1536), 'one', 'other'])
  expect(credentials).toHaveBeenCalledTimes(1)

  // A store on the client's own host may use HTTP if the client does.
  vi.spyOn(fileServer, 'accessConfig').mockResolvedValue({
    data: { bucket: 'ships', endpoint: `http://${location.hostname}:8080` },
  })
  expect((await storeAll())[0].url).toMatch(/^http:/)

  put.mockResolvedValue({ status: 403, headers: {}, data: '' })
  await expect(storeAll()).rejects.toThrow()
  expect(credentials).toHaveBeenCalledTimes(3)
})
