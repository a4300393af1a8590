import { expect, it } from 'vitest'
import { applicationAmount, screenOf } from './application'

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
  expect(screenOf({ status }, rights)).toBe(screen)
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
  expect(applicationAmount(groups)).toBe('28.60')
  expect([applicationAmount(null), applicationAmount([{ details: null }])]).toEqual(['0.00', '0.00'])
})
