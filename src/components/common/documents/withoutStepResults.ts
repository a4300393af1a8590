import type { OperationHistoryEntry } from '../../../api/approval'
import { type Envelope, rowsOf } from '../../../api/request'

/** The operations of documents that don't tell how a step ended: one that failed has its reason, and nothing else. */
export async function withoutStepResults(asked: Promise<Envelope<OperationHistoryEntry[]>>) {
  const { data } = await asked
  return {
    data: rowsOf(data).map(({ approveResult, verifyRemark, ...step }) => ({
      ...step,
      verifyRemark: String(approveResult) === '0' ? verifyRemark : '',
    })),
  }
}
