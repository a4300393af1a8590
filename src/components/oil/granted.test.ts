import { expect, it } from 'vitest'
import type { OilApplyLine } from '../../api/oil'
import { grantUndecided } from './granted'

it('grants what was applied for where nobody has decided, and takes a 0 for a decision', () => {
  const oil = (approvalNumber: OilApplyLine['approvalNumber']) => ({ approvalNumber, applyNumber: 120 })
  const oils = [oil(undefined), null, oil(null), oil(''), oil(0), oil('0'), oil('55.5')] as OilApplyLine[]
  grantUndecided(oils)
  expect(oils.map((one) => one?.approvalNumber)).toEqual([120, undefined, 120, 120, 0, '0', '55.5'])
  expect(() => grantUndecided(null)).not.toThrow()
})
