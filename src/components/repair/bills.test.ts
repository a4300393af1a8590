import { expect, it } from 'vitest'
import { acceptanceTurns, applicationTurns, type RepairKind, stageOf } from './bills'

const forms = { application: applicationTurns, acceptance: acceptanceTurns }
const rights = (words: string) => (right: string) => words.split(' ').includes(right.split('.')[1])

it.each<[keyof typeof forms, RepairKind, string, string, string | null, string | undefined]>([
  ['application', 'zx', '1', 'Add', null, 'draft'],
  ['application', 'zx', '7', 'Confirm', null, undefined],
  ['application', 'zx', '3', 'Confirm', null, 'handing'],
  ['application', 'hx', '9', '', 'task', 'decision'],
  ['application', 'hx', '9', 'Make Confirm', '', undefined],
  ['application', 'cx', '11', 'add', null, 'draft'],
  ['application', 'cx', '5', 'submit', null, 'handing'],
  ['application', 'cx', '7', 'add submit', null, undefined],
  ['application', 'cx', '7', '', 'task', 'decision'],
  ['acceptance', 'zx', '3', 'Make', null, undefined],
  ['acceptance', 'zx', '5', '', 'task', undefined],
  ['acceptance', 'cx', '5', '', 'task', 'decision'],
  ['acceptance', 'cx', '5', 'make submit', null, undefined],
])('%s %s at %s with the rights "%s" and the task %s: %s', (form, kind, statusFlag, words, taskId, stage) => {
  expect(stageOf(forms[form][kind], { statusFlag }, taskId, rights(words))).toBe(stage)
})

it('lets nobody decide on the costs of a yard without a task', () => {
  const info = { statusFlag: '4', firstAuditFlag: '2' }
  const stages = ['', 'task'].map((taskId) => stageOf(acceptanceTurns.cx, info, taskId, () => false))
  expect(stages).toEqual([undefined, 'decision'])
})
