import { equals, notAfter, notBefore, pageOf } from '../../answers.ts'
import type { Area } from '../../area.ts'
import { dateInDays, documentNumber } from '../../dates.ts'
import { bilingual } from '../../words.ts'

const types = [
  [
    'SPAREPART',
    bilingual('备件采购', 'Spare parts'),
    bilingual('恒迹轮机配件（南通）有限公司', 'Hengji Engine Parts (Nantong)'),
  ],
  ['MATERIAL', bilingual('物料采购', 'Materials'), bilingual('东屿船舶用品', 'Dongyu Ship Supplies')],
  [
    'NAVIGATION',
    bilingual('航海资料采购', 'Publications'),
    bilingual('图海航海资料', 'Tuhai Nautical Charts'),
  ],
  ['OILPURCHASE', bilingual('油品采购', 'Oil'), bilingual('蓝汀燃料供应', 'Lanting Bunkering')],
]

/** The contracts with suppliers. */
export const purchaseContracts: Area = (endpoints, { ships, files }) => {
  const contracts = Array.from({ length: 14 }, (_, index) => {
    const [billTypeKey, billType, vendorName] = types[index % types.length]
    const { vesselId, vesselName } = ships[index % ships.length]
    return {
      billNo: documentNumber('CG', dateInDays(-6 * index), 311 - 9 * index),
      billTypeKey,
      billType,
      vendorName,
      vesselId,
      vesselName,
      purchaseAmount: index === 2 ? null : 81_695.3 - 1200 * index,
      makeDate: dateInDays(-6 * index),
      appendixIds: index % 3 ? '' : files.addSamples(bilingual('采购合同.pdf', 'Purchase contract.pdf')),
    }
  })
  endpoints.get('/purchaseContractInfo/query/getPageBy', (query) =>
    pageOf(contracts, query, {
      vesselId: equals('vesselId'),
      billTypeKey: equals('billTypeKey'),
      startDate: notBefore('makeDate'),
      endDate: notAfter('makeDate'),
    }),
  )
}
