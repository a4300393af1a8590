import { beforeEach, expect, it, vi } from 'vitest'
import { appendix } from '../api/files'
import { leaveFiles, takeFiles } from './pendingFiles'

const save = vi.spyOn(appendix, 'saveFiles')
const own = { appendixType: 'v', fromTableName: 'spare', vesselId: 's1' }
beforeEach(() => {
  localStorage.clear()
  save.mockReset().mockResolvedValue({ data: ['7', '8'] })
})

it('gives what is left of the attachments to the record that they belong to, once', async () => {
  leaveFiles('apply-1', [{ appendixName: 'a.pdf' }, { appendixName: 'b.pdf' }] as never)
  expect(await takeFiles('apply-2', own)).toBeUndefined()
  expect(save).not.toHaveBeenCalled()
  expect(await takeFiles('apply-1', own)).toBe('7,8')
  expect(save.mock.calls[0][0]?.newAppendixs[0]).toMatchObject({ appendixName: 'a.pdf', ...own })
  expect(await takeFiles('apply-1', own)).toBeUndefined()
})

it('keeps them when the save fails, and knows a record that has none left', async () => {
  leaveFiles('apply-1', [{ appendixName: 'a.pdf' }] as never)
  save.mockRejectedValueOnce(new Error('offline'))
  await expect(takeFiles('apply-1', own)).rejects.toThrow()
  expect(await takeFiles('apply-1', own)).toBe('7,8')
  leaveFiles('apply-1', [])
  expect(await takeFiles('apply-1', own)).toBe('')
})
