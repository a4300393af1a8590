import { expect, it } from 'vitest'
import { stepsFor } from './reportActions'

const allRights = ['write', 'confirm', 'submit', 'reply'].map((right) => `workOrderReport.${right}`)
const without = (right: string) => allRights.filter((name) => name !== `workOrderReport.${right}`)
const [chief, captain, mate, electrician] = [
  { roleId: 'chiefEngineer', deptId: 'engine', dutyId: '3' },
  { roleId: 'captain', deptId: 'deck', dutyId: '1' },
  { roleId: 'chiefOfficer', deptId: 'deck', dutyId: '2' },
  { roleId: 'electrician', deptId: 'engine', dutyId: '' },
]
const nobody = {}

it.each([
  ['00', mate, allRights, 'save submit'],
  ['00', mate, without('write'), ''],
  ['05', chief, allRights, 'save submit'],
  ['06', chief, allRights, 'save submit'],
  ['07', chief, allRights, 'save submit'],
  ['05', mate, allRights, ''],
  ['10', electrician, allRights, 'return affirm'],
  ['10', captain, allRights, 'return affirm'],
  ['10', mate, allRights, ''],
  ['10', captain, without('confirm'), ''],
  ['30', mate, allRights, 'return affirm'],
  ['45', electrician, allRights, 'return affirm'],
  ['45', { roleId: 'bosun', deptId: 'deck', dutyId: '' }, allRights, ''],
  ['15', nobody, allRights, 'return submitShore'],
  ['35', nobody, without('submit'), ''],
  ['50', nobody, allRights, 'return submitShore'],
  ['20', nobody, allRights, 'return passed'],
  ['40', nobody, without('reply'), ''],
  ['55', nobody, allRights, 'return passed'],
  ['25', chief, allRights, ''],
  [undefined, chief, allRights, ''],
])(
  'with status %s, the user %j with the rights %j can take the steps "%s"',
  (statusFlag, user, rights, steps) => {
    const report = { statusFlag, deviceManagerId: 'chiefEngineer', deptId: 'engine' }
    expect(stepsFor({ ...report, canReturn: true }, user, rights).join(' ')).toBe(steps)
    const withoutReturn = steps.replace('return ', '')
    expect(stepsFor({ ...report, canReturn: false }, user, rights).join(' ')).toBe(withoutReturn)
  },
)

it('never matches a missing role or department with another missing one', () => {
  expect(stepsFor({ statusFlag: '05' }, nobody, allRights)).toEqual([])
  expect(stepsFor({ statusFlag: '10' }, nobody, allRights)).toEqual([])
})
