import { beforeEach, expect, it, vi } from 'vitest'
import { saveFile, savePicture } from './download'

const phone = vi.hoisted(() => ({
  files: new Map<string, Buffer>(),
  album: [] as unknown[],
  freeSpace: Infinity,
}))
vi.mock('./nativeApp', () => ({ isNativeApp: true }))
vi.mock('@capacitor/filesystem', () => ({
  Directory: { Documents: 'DOCUMENTS', Cache: 'CACHE' },
  Filesystem: {
    stat: async ({ path }: { path: string }) =>
      phone.files.get(path) ?? Promise.reject(new Error('no such file')),
    writeFile: async ({ path }: { path: string }) => {
      phone.files.set(path, Buffer.alloc(0))
      return { uri: `file:///${path}` }
    },
    appendFile: async ({ path, data }: { path: string; data: string }) => {
      phone.freeSpace -= data.length
      if (phone.freeSpace < 0) throw new Error('the phone is full')
      phone.files.set(
        path,
        Buffer.concat([phone.files.get(path) ?? Buffer.alloc(0), Buffer.from(data, 'base64')]),
      )
    },
    deleteFile: async ({ path }: { path: string }) => {
      phone.files.delete(path)
    },
  },
}))
vi.mock('@capacitor-community/media', () => ({
  Media: {
    getAlbumsPath: async () => ({ path: '/media' }),
    createAlbum: async () => Promise.reject(new Error('it exists')),
    savePhoto: async ({ path, albumIdentifier }: { path: string; albumIdentifier: string }) => {
      phone.album.push([albumIdentifier, path, phone.files.get(path.slice(8))?.toString()])
    },
  },
}))
beforeEach(() => {
  phone.files.clear()
  phone.freeSpace = Infinity
})
const names = () => [...phone.files.keys()]

it('saves complete files on a phone, and numbers those with the same name even if they are saved at once', async () => {
  const bytes = Buffer.from(Array.from({ length: 7_000_001 }, (_, index) => index % 251))
  const save = (data: string | Buffer<ArrayBuffer>) => saveFile(new Blob([data]), 'plan.v2.pdf')
  expect(await save('first')).toBe('file:///plan.v2.pdf')
  expect(await Promise.all(['second', bytes].map(save))).toEqual([
    'file:///plan.v2 (1).pdf',
    'file:///plan.v2 (2).pdf',
  ])
  expect(phone.files.get('plan.v2 (1).pdf')?.toString()).toBe('second')
  expect(phone.files.get('plan.v2 (2).pdf')?.equals(bytes)).toBe(true)
  // Phones don't distinguish upper and lower case.
  await Promise.all(['Log.txt', 'log.txt'].map((name) => saveFile(new Blob(['…']), name)))
  expect(names()).toContain('log (1).txt')
  await saveFile(new Blob(['…']), '../log')
  expect(names()).toContain('.._log')
  // A phone allows names of up to 255 bytes.
  await saveFile(new Blob(['…']), `${'关于船舶安全'.repeat(20)}.pdf`)
  expect(names().at(-1)).toMatch(/^(关于船舶安全){13}.*\.pdf$/)
  expect(Buffer.from(names().at(-1) ?? '').length).toBeLessThan(250)
})

it('leaves no partial file behind if the phone is full', async () => {
  phone.freeSpace = 5_000_000
  await expect(saveFile(new Blob([Buffer.alloc(7_000_000)]), 'plan.pdf')).rejects.toThrow('full')
  expect(names()).toEqual([])
})

it('saves an image in the album and deletes the temporary file', async () => {
  await savePicture(new Blob(['pixels']), '1#deck.png')
  expect(phone.album).toEqual([['/media/Navora', 'file:///picture.png', 'pixels']])
  expect(names()).toEqual([])
})
