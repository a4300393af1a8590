import { expect, it } from 'vitest'
import { addToGroups, applicationScreen } from './application'
import { totalOf } from './bills'

const [add, confirm, submit] = ['add', 'confirm', 'submit'].map((action) => `spaSparepartAppl.${action}`)

it.each([
  ['1', [add], 'SparesApplyEdit'],
  ['11', [add], 'SparesApplyEdit'],
  ['12', [add, submit], 'SparesApplyEdit'],
  ['11', [confirm, submit], 'SparesApplyDetail'],
  ['3', [confirm], 'SparesApplyEdit'],
  ['3', [add], 'SparesApplyDetail'],
  ['7', [add, confirm, submit], 'SparesApplyDetail'],
  [null, [add, confirm, submit], 'SparesApplyDetail'],
])('opens an application in state %s, for a user with the rights %j, on %s', (status, rights, screen) => {
  expect(applicationScreen({ status }, rights)).toBe(screen)
})

it('totals only lines with both a quantity and a price', () => {
  const line = (applQuantity?: number | string, applyUnitPrice?: number | string) => ({
    applQuantity,
    applyUnitPrice,
  })
  const groups = [
    { details: [line(2, 12.5), line(undefined, 40)] },
    { details: [line('3', '1.2'), line(0, 7)] },
  ]
  const amount = (value: typeof groups | null) => totalOf(value, 'applQuantity', 'applyUnitPrice').value
  expect([amount(groups), amount(null)]).toEqual(['28.60', '0.00'])
})

it('adds parts to the groups of their devices', () => {
  const part = (spId: string, parentDeviceId: string) => ({ spId, parentDeviceId })
  const groups = [{ parentDeviceId: 'engine', details: [part('ring', 'engine')] }]
  const result = addToGroups(groups, [part('seal', 'pump'), part('valve', 'engine'), part('shaft', 'pump')])
  const names = result.map((group) => [group.parentDeviceId, ...group.details.map((line) => line.spId)])
  expect(names).toEqual([
    ['engine', 'ring', 'valve'],
    ['pump', 'seal', 'shaft'],
  ])
  // The form must not change if the server rejects the request.
  expect(groups[0].details).toHaveLength(1)
})
