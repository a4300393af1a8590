import { page, same } from '../../answers.ts'
import type { Area } from '../../area.ts'
import { day } from '../../dates.ts'
import type { Fleet } from '../../fleet/index.ts'
import { say } from '../../words.ts'
import { purchaseStates } from './lookups.ts'

const lists = [
  {
    path: 'purchaseOilPurchasInfo',
    kind: 'purchas',
    number: 'CG',
    firstId: 'oil-purchase-materials-purchase',
  },
  { path: 'purchaseOilSettleInfo', kind: 'bill', number: 'JS', firstId: 'oil-purchase-settle-code' },
] as const

function newOilDocuments({ ships, person }: Fleet, { kind, number, firstId }: (typeof lists)[number]) {
  const oils = [
    say('低硫燃料油 RMG380', 'Low-sulphur fuel oil RMG380'),
    say('船用轻柴油 DMA', 'Marine gas oil DMA'),
    say('气缸油 BN70', 'Cylinder oil BN70'),
  ]
  return Array.from({ length: 7 }, (_, index) => {
    const ship = ships[index % ships.length]
    const { status, statusName, statusNameEn } = purchaseStates[kind][Math.min(index + 1, 4)]
    const billNo = `${number}-Y2026-${String(64 - 3 * index).padStart(3, '0')}`
    return {
      id: index ? `${firstId}-${index}` : firstId,
      oilNameAndMark: oils[index % oils.length],
      vesselId: ship.vesselId,
      vesselName: ship.vesselName,
      voyageNumber: index === 2 ? '' : `V26${String(18 - index).padStart(2, '0')}`,
      makeUser: person('wanglei').staffName,
      makeDate: day(-9 * index),
      purchaseNo: billNo,
      settleNo: billNo,
      vendorName: say('蓝汀燃料供应', 'Lanting Bunkering'),
      totalPrice: index === 1 ? null : 1_463_000 - 1250.5 * index,
      statusFlag: status,
      status: say(statusName, statusNameEn),
    }
  })
}

/** Orders and statements for oil, which have fields of their own. */
export const oilOrders: Area = (endpoints, fleet) => {
  for (const list of lists) {
    const documents = newOilDocuments(fleet, list)
    const handlingOf = new Map(purchaseStates[list.kind].map(({ status, handling }) => [status, handling]))
    endpoints.get(`/${list.path}/query/getPageBy`, (asked) =>
      page(documents, asked, {
        statusFlagArr: ({ statusFlag }, wanted) => wanted === '0' || handlingOf.get(statusFlag) === wanted,
        vesselId: same('vesselId'),
        statusFlag: same('statusFlag'),
      }),
    )
  }
}
