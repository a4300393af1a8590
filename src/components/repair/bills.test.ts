/*
 * Checks how `stageOf` combines a bill's status, the user's rights and a workflow task. The cases
 * run against the real rule tables, so a changed state or right there can break them.
 */
import { expect, it } from 'vitest'
import { acceptanceStages, applicationStages, type RepairKind, stageOf } from './bills'

const forms = { application: applicationStages, acceptance: acceptanceStages }
/**
 * Compares only the part after the dot, and case matters: `Add` grants `RepairSelfApplyInfo.Add`
 * but not `repairYardApplyInfo.add`.
 */
const grants = (actions: string) => (right: string) => actions.split(' ').includes(right.split('.')[1])

// The same status differs by kind: 7 is a draft state for `zx`, but a `cx` application in state 7
// is with the office, where rights without a task give no stage.
it.each<[keyof typeof forms, RepairKind, string, string, string | null, string | undefined]>([
  ['application', 'zx', '1', 'Add', null, 'draft'],
  ['application', 'zx', '7', 'Confirm', null, undefined],
  ['application', 'zx', '3', 'Confirm', null, 'forward'],
  ['application', 'hx', '9', '', 'task', 'approval'],
  ['application', 'hx', '9', 'Make Confirm', '', undefined],
  ['application', 'cx', '11', 'add', null, 'draft'],
  ['application', 'cx', '5', 'submit', null, 'forward'],
  ['application', 'cx', '7', 'add submit', null, undefined],
  ['application', 'cx', '7', '', 'task', 'approval'],
  ['acceptance', 'zx', '3', 'Make', null, undefined],
  ['acceptance', 'zx', '5', '', 'task', undefined],
  ['acceptance', 'cx', '5', '', 'task', 'approval'],
  ['acceptance', 'cx', '5', 'make submit', null, undefined],
])(
  '%s %s in state %s, with the rights "%s" and the task %s: %s',
  (form, kind, statusFlag, actions, taskId, stage) => {
    expect(stageOf(forms[form][kind], { statusFlag }, taskId, grants(actions))).toBe(stage)
  },
)

// State 4 belongs to no stage of this kind, so the approval comes from `firstAuditFlag` alone.
it('lets only a user with a task approve the costs of a yard', () => {
  const info = { statusFlag: '4', firstAuditFlag: '2' }
  const stages = ['', 'task'].map((taskId) => stageOf(acceptanceStages.cx, info, taskId, () => false))
  expect(stages).toEqual([undefined, 'approval'])
})
