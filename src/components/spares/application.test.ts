import { expect, it } from 'vitest'
import { applicationScreen, withSpares } from './application'
import { amountOf } from './bills'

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
])('an application in state %s opens for %j on %s', (status, rights, screen) => {
  expect(applicationScreen({ status }, rights)).toBe(screen)
})

it('sums up what has a quantity and a price', () => {
  const line = (applQuantity?: number | string, applyUnitPrice?: number | string) => ({
    applQuantity,
    applyUnitPrice,
  })
  const groups = [
    { details: [line(2, 12.5), line(undefined, 40)] },
    { details: [line('3', '1.2'), line(0, 7)] },
  ]
  const amount = (of: typeof groups | null) => amountOf(of, 'applQuantity', 'applyUnitPrice').value
  expect([amount(groups), amount(null)]).toEqual(['28.60', '0.00'])
})

it('puts picked parts under their devices', () => {
  const part = (spId: string, parentDeviceId: string) => ({ spId, parentDeviceId })
  const groups = [{ parentDeviceId: 'engine', details: [part('ring', 'engine')] }]
  const joined = withSpares(groups, [part('seal', 'pump'), part('valve', 'engine'), part('shaft', 'pump')])
  const names = joined.map((group) => [group.parentDeviceId, ...group.details.map((line) => line.spId)])
  expect(names).toEqual([
    ['engine', 'ring', 'valve'],
    ['pump', 'seal', 'shaft'],
  ])
  // A pick that is refused must leave the form as it was.
  expect(groups[0].details).toHaveLength(1)
})
