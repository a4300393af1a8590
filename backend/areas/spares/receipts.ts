import type { Area } from '../../area.ts'
import { state, word } from '../../states.ts'

const states = [
  state('60', '待入库', 'To be received'),
  state('63', '部分入库', 'Partly received'),
  state('67', '全部入库', 'Fully received'),
  state('61', '强制关闭', 'Closed by force'),
]

/** What arrives aboard: spare parts and materials. */
export const receipts: Area = (endpoints) => {
  for (const goods of ['Sparepart', 'Materiel'])
    endpoints.get(`/supply${goods}InStoreInfo/query/getStatus`, () => states.map(word))
}
