import { expect, it } from 'vitest'
import { grantUndecided } from './granted'

it.each([
  { decided: [0, ''], granted: [120, 60] },
  { decided: [undefined, null], granted: [120, 60] },
  { decided: [100, 0], granted: [100, 0] },
  { decided: ['0', '55.5'], granted: ['0', '55.5'] },
  { decided: [100, ''], granted: [100, 60] },
])('grants $granted where $decided were decided', ({ decided, granted }) => {
  const oils = decided.map((approvalNumber, line) => ({ approvalNumber, applyNumber: [120, 60][line] }))
  grantUndecided(oils)
  expect(oils.map((oil) => oil.approvalNumber)).toEqual(granted)
})
