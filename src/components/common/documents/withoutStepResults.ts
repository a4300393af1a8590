import type { OperationHistoryEntry } from '../../../api/approval'
import { type Envelope, rowsOf } from '../../../api/request'

/** For documents whose operation history shows no results: only the reason of a failed step is kept. */
export async function withoutStepResults(request: Promise<Envelope<OperationHistoryEntry[]>>) {
  const { data } = await request
  return {
    data: rowsOf(data).map(({ approveResult, verifyRemark, ...step }) => ({
      ...step,
      verifyRemark: String(approveResult) === '0' ? verifyRemark : '',
    })),
  }
}
