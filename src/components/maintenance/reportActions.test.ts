import { expect, it } from 'vitest'
import { stepsFor } from './reportActions'

const everything = ['write', 'confirm', 'submit', 'reply'].map((right) => `workOrderReport.${right}`)
const without = (right: string) => everything.filter((one) => one !== `workOrderReport.${right}`)
const [chief, captain, mate, electrician] = [
  { roleId: 'chiefEngineer', deptId: 'engine', dutyId: '3' },
  { roleId: 'captain', deptId: 'deck', dutyId: '1' },
  { roleId: 'chiefOfficer', deptId: 'deck', dutyId: '2' },
  { roleId: 'electrician', deptId: 'engine', dutyId: '' },
]
const nobody = {}

it.each([
  ['00', mate, everything, 'save submit'],
  ['00', mate, without('write'), ''],
  ['05', chief, everything, 'save submit'],
  ['06', chief, everything, 'save submit'],
  ['07', chief, everything, 'save submit'],
  ['05', mate, everything, ''],
  ['10', electrician, everything, 'return affirm'],
  ['10', captain, everything, 'return affirm'],
  ['10', mate, everything, ''],
  ['10', captain, without('confirm'), ''],
  ['30', mate, everything, 'return affirm'],
  ['45', electrician, everything, 'return affirm'],
  ['45', { roleId: 'bosun', deptId: 'deck', dutyId: '' }, everything, ''],
  ['15', nobody, everything, 'return submitShore'],
  ['35', nobody, without('submit'), ''],
  ['50', nobody, everything, 'return submitShore'],
  ['20', nobody, everything, 'return passed'],
  ['40', nobody, without('reply'), ''],
  ['55', nobody, everything, 'return passed'],
  ['25', chief, everything, ''],
  [undefined, chief, everything, ''],
])('a report in %s offers %j with %j: "%s"', (statusFlag, user, rights, steps) => {
  const report = { statusFlag, deviceManagerId: 'chiefEngineer', deptId: 'engine' }
  expect(stepsFor({ ...report, canReturn: true }, user, rights).join(' ')).toBe(steps)
  const withoutReturn = steps.replace('return ', '')
  expect(stepsFor({ ...report, canReturn: false }, user, rights).join(' ')).toBe(withoutReturn)
})

it('takes two absent keys for no match', () => {
  expect(stepsFor({ statusFlag: '05' }, nobody, everything)).toEqual([])
  expect(stepsFor({ statusFlag: '10' }, nobody, everything)).toEqual([])
})
