import { moneyFormat } from '../../utils/money'
import type { Group } from '../common/DocumentPage.vue'
import { sent } from '../common/fields'

/** From when to when quotations are taken. */
export const period = (start?: string | null, end?: string | null) => start && `${start}~${end ?? ''}`

/** The suppliers that were asked, with what they want in all. */
export const suppliers = (
  asked: { name?: string | null; total: unknown; statusName?: string | null; remark?: string | null }[],
): Group[] =>
  asked.length
    ? [
        {
          lines: asked.map((one) => ({
            title: { label: '', value: one.name },
            rows: [
              { label: 'cg.oilPurchase.totalPrice', value: moneyFormat(one.total) },
              sent('cg.oilPurchase.status', one.statusName),
              { label: 'cg.oilPurchase.remark', value: one.remark },
            ],
          })),
        },
      ]
    : []
