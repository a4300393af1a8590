import type { PurchaseDocument, PurchaseLine } from '../../api/purchase'
import { rowsOf } from '../../api/request'
import { type CostSubject, financeCostSubject, parameterCompany } from '../../api/shared'
import { ownCompany } from '../../app/account'
import { byLanguage } from '../../i18n'
import { loadingMark, useLookup, useName } from '../common/rows/useLookup'

/** Loads the names of a company's parameters, by key. Without a `compId`, the company is that of the user. */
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

const constCodes = { currencyId: 'CURRENCY', invoiceFlag: 'INVOICE_FLAG', settlementFlag: 'SETTLEMENT_FLAG' }
type ParameterField = keyof typeof constCodes

/** Looks up the name for a document's currency, invoice type or payment method. */
export const parameterName = async (
  document: { [key in ParameterField]?: string | number | null },
  key: ParameterField,
  compId?: string | null,
) => (await parameterNames(compId, constCodes[key])).get(String(document[key]))

/** The same as a ref, for the document of the current screen and its company. */
export const useParameterName = (document: () => PurchaseDocument | undefined, key: ParameterField) =>
  useName(document, (data) => parameterName(data, key, data.compId))

/** Returns a function for the name of a line's cost subject. A line has a path of ids, of which the last is a leaf. */
export function useSubjectNames(document: () => PurchaseDocument | undefined) {
  const findLeaf = (nodes: CostSubject[], id?: string): CostSubject | undefined => {
    for (const node of nodes) {
      const found = node.children?.length ? findLeaf(node.children, id) : node.id === id && node
      if (found) return found
    }
  }
  const findName = useLookup(
    document,
    async () => {
      const { data } = await financeCostSubject.getListByCondition({ ...ownCompany(), subjectType: '0' })
      return (id?: string) => findLeaf(rowsOf(data), id)?.subjectName
    },
    () => loadingMark,
  )
  return ({ subjectId, subjectName }: PurchaseLine) => {
    if (!subjectId?.length) return subjectName
    const ids = Array.isArray(subjectId) ? subjectId : subjectId.split(',')
    return findName.value?.(ids.at(-1))
  }
}
