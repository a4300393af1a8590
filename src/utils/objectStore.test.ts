import { expect, it, vi } from 'vitest'
import { file as fileServer } from '../api/files'
import { getUploadPath, storeCertificateFiles } from './objectStore'

// The tests' own build of the library is the one for servers, which takes no files.
vi.mock('ali-oss', () => vi.importActual('ali-oss/dist/aliyun-oss-sdk.js'))

it.each([
  ['certificate', new Date(2024, 2, 9), 'saas/c1/crew/certificate/20240309/appendix/'],
  ['stainOil', new Date(2024, 11, 25, 23, 59), 'saas/c1/oilManagement/stainOil/project/20241225/appendix/'],
  [
    'procurement.procurementSpare.applDetail',
    new Date(2024, 10, 5),
    'saas/c1/procurement/procurementSpare/applDetail/20241105/appendix/',
  ],
])('%s has its place in the store', (key, day, path) => expect(getUploadPath(key, 'c1', day)).toBe(path))

it('has no place for an unknown business or company', () => {
  const log = vi.spyOn(console, 'error').mockReturnValue()
  expect(['nothing', 'procurement', 'supply.nothing'].map((key) => getUploadPath(key, 'c1'))).toEqual([
    undefined,
    undefined,
    undefined,
  ])
  expect(getUploadPath('certificate', '')).toBeUndefined()
  expect(log).toHaveBeenLastCalledWith('OSS-Key需要传入compId', 'certificate')
})

it('puts every file whole into the store, also those with the same name', async () => {
  vi.useFakeTimers({ toFake: ['Date'], now: new Date(2024, 10, 5, 9, 5, 3) })
  vi.spyOn(fileServer, 'interimCredentials').mockResolvedValue({
    data: { accessKeyId: 'id', accessKeySecret: 'secret', securityToken: 'token' },
  })
  vi.spyOn(fileServer, 'accessConfig').mockResolvedValue({
    data: { bucket: 'ships', endpoint: 'http://store.example' },
  })
  document.cookie = 'ossAccessConfig=%7Bbroken'
  const store = new Map<unknown, unknown>()
  const put = vi.spyOn(globalThis, 'fetch').mockImplementation(async (address, options) => {
    store.set(address, options?.body instanceof File && (await options.body.text()))
    return new Response()
  })

  const files = [
    new File(['x'.repeat(1536)], 'report.final.pdf', { type: 'application/pdf' }),
    new File(['one'], 'image.jpg'),
    new File(['other'], 'image.jpg'),
  ]
  const records = await storeCertificateFiles(files, { compId: 'c1', vesselId: 'v1' })

  const folder = '/saas/c1/crew/certificate/20241105/appendix/'
  expect(records[0]).toMatchObject({
    appendixName: 'report.final.pdf',
    appendixPath: `${folder}report.final-20241105090503.pdf`,
    appendixSize: '1.50KB',
    vesselId: 'v1',
    url: `https://ships.store.example${folder}report.final-20241105090503.pdf`,
  })
  expect(records.map(({ url }) => store.get(url))).toEqual(['x'.repeat(1536), 'one', 'other'])

  put.mockImplementation(async () => new Response('', { status: 403 }))
  await expect(storeCertificateFiles(files, { compId: 'c1', vesselId: 'v1' })).rejects.toThrow()
})
