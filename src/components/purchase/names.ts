import type { PurchaseDocument, PurchaseLine } from '../../api/purchase'
import { rowsOf } from '../../api/request'
import { type CostSubject, financeCostSubject, parameterCompany } from '../../api/shared'
import { ownCompany } from '../../app/account'
import { byLanguage } from '../../i18n'
import { loadingMark, useLookup, useName } from '../common/rows/useLookup'

/** The names that a company gives the keys of one of its lists: the user's own, where a document names none. */
export async function parameterNames(compId: string | null | undefined, constCode: string) {
  const { data } = await parameterCompany.parameterTenant({
    compId: compId || ownCompany().compId,
    constCode,
  })
  return new Map(
    rowsOf(data).map((entry) => [
      String(entry.parameterKey),
      byLanguage(entry.parameterValue, entry.parameterValueEn) ?? '',
    ]),
  )
}

const lists = { currencyId: 'CURRENCY', invoiceFlag: 'INVOICE_FLAG', settlementFlag: 'SETTLEMENT_FLAG' }
type Key = keyof typeof lists

/** The name behind a key of a document, in the list of a company. */
export const parameterName = async (
  document: { [key in Key]?: string | number | null },
  key: Key,
  compId?: string | null,
) => (await parameterNames(compId, lists[key])).get(String(document[key]))

/** The same while a document is on show, in the list of its company. */
export const useParameterName = (document: () => PurchaseDocument | undefined, key: Key) =>
  useName(document, (one) => parameterName(one, key, one.compId))

/** The cost subject of a line: the last of its ids names a leaf of the company's tree. */
export function useSubjects(document: () => PurchaseDocument | undefined) {
  const leaf = (nodes: CostSubject[], id?: string): CostSubject | undefined => {
    for (const node of nodes) {
      const found = node.children?.length ? leaf(node.children, id) : node.id === id && node
      if (found) return found
    }
  }
  const nameOf = useLookup(
    document,
    async () => {
      const { data } = await financeCostSubject.getListByCondition({ ...ownCompany(), subjectType: '0' })
      return (id?: string) => leaf(rowsOf(data), id)?.subjectName
    },
    () => loadingMark,
  )
  return ({ subjectId, subjectName }: PurchaseLine) => {
    if (!subjectId?.length) return subjectName
    const ids = Array.isArray(subjectId) ? subjectId : subjectId.split(',')
    return nameOf.value?.(ids.at(-1))
  }
}
