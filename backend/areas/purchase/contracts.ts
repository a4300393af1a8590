import { from, page, same, until } from '../../answers.ts'
import type { Area } from '../../area.ts'
import { day } from '../../dates.ts'
import { say } from '../../words.ts'

const types = [
  [
    'SPAREPART',
    say('备件采购', 'Spare parts'),
    say('恒迹轮机配件（南通）有限公司', 'Hengji Engine Parts (Nantong)'),
  ],
  ['MATERIAL', say('物料采购', 'Materials'), say('东屿船舶用品', 'Dongyu Ship Supplies')],
  ['NAVIGATION', say('航海资料采购', 'Publications'), say('图海航海资料', 'Tuhai Nautical Charts')],
  ['OILPURCHASE', say('油品采购', 'Oil'), say('蓝汀燃料供应', 'Lanting Bunkering')],
]

/** The contracts under which the ships are supplied. */
export const purchaseContracts: Area = (endpoints, { ships, files }) => {
  const contracts = Array.from({ length: 14 }, (_, index) => {
    const [billTypeKey, billType, vendorName] = types[index % types.length]
    const { vesselId, vesselName } = ships[index % ships.length]
    return {
      billNo: `CG-2026-${String(311 - 9 * index).padStart(4, '0')}`,
      billTypeKey,
      billType,
      vendorName,
      vesselId,
      vesselName,
      purchaseAmount: index === 2 ? null : 81_695.3 - 1200 * index,
      makeDate: day(-6 * index),
      appendixIds: index % 3 ? '' : files.samples(say('采购合同.pdf', 'Purchase contract.pdf')),
    }
  })
  endpoints.get('/purchaseContractInfo/query/getPageBy', (asked) =>
    page(contracts, asked, {
      vesselId: same('vesselId'),
      billTypeKey: same('billTypeKey'),
      startDate: from('makeDate'),
      endDate: until('makeDate'),
    }),
  )
}
