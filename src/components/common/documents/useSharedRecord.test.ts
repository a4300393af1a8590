import { expect, it } from 'vitest'
import { reactive } from 'vue'
import { TransportError } from '../../../api/request'
import type { LoadedRecord } from './useRecord'
import { type SharedRecord, useSharedRecord } from './useSharedRecord'

/** A form, and the server's version of its document. */
function formOf<Data extends object>(stored: Data) {
  const copy = () => structuredClone(stored)
  const record = reactive({ fetchLatest: async () => copy() }) as unknown as LoadedRecord<Data>
  const { merge, send } = useSharedRecord(record)
  record.data = copy()
  return { form: record.data, stored, merge, send }
}
/** Sends the form, but its answer is lost. */
const loseAnswer = (send: SharedRecord['send']) =>
  send(async () => {
    throw new TransportError('', undefined, undefined, true)
  }).catch(() => {})
const check = (id: number, remark = '') => ({ id, remark })
const group = (...checks: { id?: number; remark: string }[]) => ({ checks })

it('merges what several people have entered, added and deleted, in any order of lines', async () => {
  const { form, stored, merge } = formOf({
    appendixIds: '1,2',
    groups: [group(check(1), check(2), check(3)), group(check(4)), { name: 'empty', ...group() }],
  })
  form.appendixIds = '2,3'
  form.groups[0].checks[0].remark = 'mine'
  form.groups[0].checks.splice(1, 1)
  form.groups[2].checks.push({ remark: 'new' } as never)
  form.groups.push(group({ remark: 'also new' }) as never)

  // A group may get its id with the first save.
  const savedGroup = { id: 9, ...group(check(2), check(1)) }
  stored.groups = [
    group(check(5, 'theirs')),
    group(check(4, 'theirs')),
    { name: 'empty', ...group() },
    savedGroup,
  ]
  // The second time as before another attempt to save, with a further change by a colleague.
  for (const files of ['4', '4,5']) {
    stored.appendixIds = `1,2,${files}`
    await merge()
    expect(form).toEqual({
      appendixIds: `2,3,${files}`,
      groups: [
        { id: 9, ...group(check(1, 'mine')) },
        group(check(4, 'theirs')),
        { name: 'empty', ...group({ remark: 'new' }) },
        group({ remark: 'also new' }),
        group(check(5, 'theirs')),
      ],
    })
  }
})

it('keeps a value that the user has restored, and adds no line twice, after an answer was lost', async () => {
  /** New lines have a value in common. */
  const newCheck = (remark: string) => ({ type: 'new', remark })
  const { form, stored, merge, send } = formOf(group(check(1, 'as it was')))
  form.checks[0].remark = 'a slip'
  form.checks.push(newCheck('2'), newCheck('refused'))
  await merge()
  await loseAnswer(send)
  // The server may give all lines new ids and format numbers. Colleagues have added lines, one of which is blank.
  const blank = { id: 5, ...newCheck('') }
  stored.checks = [check(2, 'a slip'), check(3, 'theirs'), blank, { id: 4, ...newCheck('2.00') }]
  form.checks[0].remark = 'as it was'
  form.checks[2].remark = 'corrected'
  await merge()
  expect(form).toEqual(
    group(
      check(2, 'as it was'),
      { id: 4, ...newCheck('2') },
      newCheck('corrected'),
      check(3, 'theirs'),
      blank,
    ),
  )
})

it('takes over a value that a colleague has restored, and lines in a list that was missing', async () => {
  const { form, stored, merge } = formOf<{ result: string; spares?: object[] }>({ result: 'passed' })
  const spares = [{ id: 1 }]
  for (const result of ['failed', 'passed']) {
    Object.assign(stored, { result, spares })
    await merge()
    expect(form).toEqual({ result, spares })
  }
})

it('keeps what the user has restored or deleted if a request arrives late, and numbers that the server formats', async () => {
  const blank = { isNewAdd: true, remark: '' }
  const { form, stored, merge, send } = formOf({ price: '95', lines: [] as object[] })
  form.price = '950'
  form.lines.push({ ...blank, remark: 'first' }, { ...blank })
  await loseAnswer(send)
  form.price = '95'
  form.lines.splice(0, 1)
  await merge()
  // It arrives while the user is asked whether to send the document again.
  const lines = [
    { ...blank, id: 1, remark: 'first' },
    { ...blank, id: 2 },
  ]
  Object.assign(stored, { price: '950.00', lines })
  await merge()
  expect(form).toEqual({ price: '95', lines: [lines[1]] })
})

it("doesn't take a colleague's line for one that was blank when its answer was lost, but adds a spare part only once", async () => {
  const { form, stored, merge, send } = formOf({ checks: [] as object[], spares: [] as object[] })
  form.checks.push({ isNewAdd: true, remark: '' })
  form.spares.push({ id: 'stock', spId: 'ring', quantity: 2 })
  await loseAnswer(send)
  Object.assign(form.checks[0], { remark: 'bilge pump' })
  stored.checks = [{ id: 1, isNewAdd: true, remark: 'lights' }]
  stored.spares = [{ id: 'own', spId: 'ring', quantity: 3 }]
  await merge()
  expect(form).toEqual({
    checks: [{ isNewAdd: true, remark: 'bilge pump' }, stored.checks[0]],
    spares: [{ id: 'own', spId: 'ring', quantity: 2 }],
  })
})

it('keeps a part that the user has deleted and added again, although its answer was lost', async () => {
  const { form, stored, merge } = formOf({ spares: [{ id: 1, spId: 'ring' }] })
  form.spares.splice(0, 1)
  // Parts are added on the server, not in the form.
  stored.spares = [{ id: 2, spId: 'ring' }]
  await merge()
  expect(form).toEqual(stored)
})
