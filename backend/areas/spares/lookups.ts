import type { Area } from '../../area.ts'
import { approvalStates, state, toStateOption } from '../../states.ts'

export const receiptStates = [
  state('60', '待入库', 'To be received'),
  state('63', '部分入库', 'Partly received'),
  state('65', '待确认', 'To be confirmed'),
  state('67', '全部入库', 'Fully received'),
  state('61', '强制关闭', 'Closed by force'),
]
export const countStates = [
  state('1', '待盘点', 'To be counted'),
  state('3', '待确认', 'To be confirmed'),
  state('5', '待提交岸基', 'To be submitted ashore'),
  state('7', '审核中', 'In approval'),
  state('9', '已完成', 'Completed'),
]

/** The state filters of the lists of receipts, stock checks and material applications. */
export const sparesLookups: Area = (endpoints) => {
  const lists = {
    supplySparepartInStoreInfo: receiptStates,
    supplyMaterielInStoreInfo: receiptStates,
    sparepartCheckStoreInfo: countStates,
    supplyMaterielCheckStoreInfo: countStates,
    materielApplInfo: Object.values(approvalStates),
  }
  for (const [path, states] of Object.entries(lists))
    endpoints.get(`/${path}/query/getStatus`, () => states.map(toStateOption))
}
