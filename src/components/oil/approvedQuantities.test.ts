import { expect, it } from 'vitest'
import type { OilApplyLine } from '../../api/oil'
import { fillApprovedQuantities } from './approvedQuantities'

it('sets missing approved quantities to the requested ones, but keeps a 0', () => {
  const oil = (approvalNumber: OilApplyLine['approvalNumber']) => ({ approvalNumber, applyNumber: 120 })
  const oils = [oil(undefined), null, oil(null), oil(''), oil(0), oil('0'), oil('55.5')] as OilApplyLine[]
  fillApprovedQuantities(oils)
  expect(oils.map((line) => line?.approvalNumber)).toEqual([120, undefined, 120, 120, 0, '0', '55.5'])
  expect(() => fillApprovedQuantities(null)).not.toThrow()
})
