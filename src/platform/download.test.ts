import { expect, it, vi } from 'vitest'
import { saveData } from './download'

const files = vi.hoisted(() => new Map<string, Buffer>())
vi.mock('./container', () => ({ inContainer: true }))
vi.mock('@capacitor/filesystem', () => ({
  Directory: { Documents: 'DOCUMENTS' },
  Filesystem: {
    stat: async ({ path }: { path: string }) => files.get(path) ?? Promise.reject(new Error('no such file')),
    writeFile: async ({ path }: { path: string }) => {
      files.set(path, Buffer.alloc(0))
      return { uri: `file:///${path}` }
    },
    appendFile: async ({ path, data }: { path: string; data: string }) => {
      files.set(path, Buffer.concat([files.get(path) ?? Buffer.alloc(0), Buffer.from(data, 'base64')]))
    },
  },
}))

it('saves a large file whole on a phone, beside the one that has its name', async () => {
  const bytes = Buffer.from(Array.from({ length: 7_000_001 }, (_, at) => at % 251))
  await saveData(new Blob([bytes]), 'plan.v2.pdf')
  expect(await saveData(new Blob(['new']), 'plan.v2.pdf')).toBe('file:///plan.v2 (1).pdf')
  await saveData(new Blob(['…']), '../log')
  expect([...files.keys()]).toEqual(['plan.v2.pdf', 'plan.v2 (1).pdf', '.._log'])
  expect(files.get('plan.v2.pdf')?.equals(bytes)).toBe(true)
})
