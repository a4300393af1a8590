import { billOperateHis } from '../../api/approval'
import { rowsOf } from '../../api/request'

/** What was done with navigation supplies. Their steps tell no result, and a reason only where one failed. */
export async function supplyOperations(id: string) {
  const { data } = await billOperateHis.commonBillOperateHis({ id })
  return {
    data: rowsOf(data).map(({ approveResult, verifyRemark, ...step }) => ({
      ...step,
      verifyRemark: String(approveResult) === '0' ? verifyRemark : '',
    })),
  }
}
