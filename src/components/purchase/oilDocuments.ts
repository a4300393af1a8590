import { billOperateHis } from '../../api/approval'
import {
  type OilDocument,
  type OilHeader,
  type OilLine,
  purchaseOilEnquiryInfo,
  purchaseOilOfferInfo,
  purchaseOilPurchasInfo,
  purchaseOilSettleInfo,
} from '../../api/purchase'
import { getCompanyCurrency } from '../../app/options'
import { figureOf, moneyFormat } from '../../utils/money'
import { documentOf, ungrouped } from '../common/documents/documentOf'
import { withoutResults } from '../common/documents/withoutResults'
import type { Total } from '../common/frames/TotalList.vue'
import { attached, type FieldRow, fact, halves } from '../common/rows/fields'
import { rounded } from './amounts'
import { suppliers } from './rows'

// The documents for oil come in parts: what they say of themselves, and a line for each oil.

const oils = (
  { details }: OilDocument,
  title: (oil: OilLine) => FieldRow,
  rows: (oil: OilLine) => FieldRow[],
) => ungrouped(details?.map((oil) => ({ title: title(oil), rows: rows(oil) })))

/** What enquiries and quotations say of the delivery that is wanted. */
const wanted = (info: OilHeader) => [
  fact('cg.oilPurchase.purchaseType', info.purchaseType, { none: '' }),
  fact('cg.oilPurchase.expectedInstallation', info.applyFuelDate, { none: '' }),
  fact('cg.oilPurchase.expectedLocation', info.applyFuelPlace),
]

const oilName = ({ oilName }: OilLine) => fact('', oilName, { none: '' })

export const OilInquiryDetail = documentOf<OilDocument>({
  title: 'cg.oilPurchase.oilInquiryDetail',
  ask: (id) => purchaseOilEnquiryInfo.getEnquiryInfo({ id }),
  keys: ({ info }) => ({ id: info?.id }),
  sheets(enquiry) {
    const info = enquiry.info ?? {}
    return [
      {
        title: 'oil.oilApply.basicInfo',
        facts: [
          fact('wb.plan.vesselName', info.vesselName, { none: '' }),
          fact('cg.oilPurchase.voyageNo', info.voyageNumber, { none: '' }),
          ...wanted(info),
          fact('cg.oilPurchase.inquiryStart', info.inquiryEffectiveStart, { none: '' }),
          fact('cg.oilPurchase.inquiryEnd', info.inquiryEffectiveEnd, { none: '' }),
          fact('cg.oilPurchase.remark', info.remark),
        ],
        files: { label: 'cg.oilPurchase.appendix', ids: info.appendixFlag },
      },
      {
        title: 'cg.oilPurchase.oilSupplier',
        groups: suppliers(
          (enquiry.supplierDetails ?? []).map((one) => ({
            ...one,
            name: one.vendorName,
            total: one.totalOffer,
          })),
        ),
      },
      {
        title: 'cg.voyagePurchase.enquiryDetail',
        groups: oils(enquiry, oilName, (oil) => [
          ...halves(
            fact('cg.oilPurchase.oilMarkReal', oil.oilMarkReal, { none: '' }),
            fact('cg.oilPurchase.oilUnitName', oil.oilUnitName, { none: '' }),
            fact('cg.oilPurchase.approvalNumber', oil.approvalNumber, { none: '' }),
            fact('cg.oilPurchase.enquiryQuantity', oil.enquiryQuantity, { none: '' }),
          ),
          fact('cg.oilPurchase.remark', oil.remark),
          attached('cg.oilPurchase.appendix', oil.appendixId),
        ]),
      },
    ]
  },
})

export const OilQuotationDetail = documentOf<OilDocument>({
  title: 'cg.oilPurchase.oilQuotationDetail',
  ask: (id) => purchaseOilOfferInfo.getOneById({ id }),
  sheets(quotation) {
    const info = quotation.info ?? {}
    return [
      {
        title: 'oil.oilApply.basicInfo',
        facts: [
          fact('wb.plan.vesselName', info.vesselName, { none: '' }),
          fact('cg.oilPurchase.voyageNo', info.voyageNumber, { none: '' }),
          fact('cg.oilPurchase.oilSupplier', info.vendorName, { none: '' }),
          ...wanted(info),
          fact(
            'cg.oilPurchase.inquiryStartEnd',
            `${info.inquiryEffectiveStart ?? ''}~${info.inquiryEffectiveEnd ?? ''}`,
            { none: '' },
          ),
          fact('cg.oilPurchase.contacts', info.linkPerson, { none: '' }),
          fact('cg.oilPurchase.contactWay', info.linkWay, { none: '' }),
          fact('cg.oilPurchase.quotationValidity', info.offerValidityDate, { none: '' }),
          fact('cg.oilPurchase.currency', info.currency, { none: '' }),
          fact('cg.oilPurchase.invoiceType', info.invoice, { none: '' }),
          fact('cg.oilPurchase.fare', figureOf(info.transFee) && moneyFormat(info.transFee), { zero: '--' }),
          fact('cg.oilPurchase.remark', info.remark),
        ],
        files: { label: 'common.appends', ids: info.appendixFlag },
      },
      {
        title: 'cg.sparePurchase.quotationDetail',
        groups: oils(quotation, oilName, (oil) => [
          ...halves(
            fact('cg.oilPurchase.oilMarkReal', oil.oilMarkReal, { none: '' }),
            fact('cg.oilPurchase.unit', oil.oilUnitName, { none: '' }),
            fact('cg.oilPurchase.enquiryQuantity', oil.enquiryQuantity, { none: '' }),
            fact('cg.oilPurchase.quotationPrice', oil.unitPrice, { none: '' }),
          ),
          fact('cg.oilPurchase.discountQuotation', oil.discountUnitPrice, { none: '' }),
          fact('cg.oilPurchase.subtotalPrice', oil.totalPrice, { none: '', sum: true }),
          fact('cg.oilPurchase.remark', oil.remark, { none: '' }),
          attached('cg.oilPurchase.appendix', oil.appendixFlag),
        ]),
        totals: [
          { title: 'cg.oilPurchase.totalQuotation', value: info.totalPrice, unit: info.currency },
          { title: 'cg.oilPurchase.discount', value: info.discount },
          { title: 'cg.oilPurchase.discountTotal', value: info.discountTotalPrice, unit: info.currency },
        ],
      },
    ]
  },
})

/** What orders and statements say of the delivery, and of how it is paid. */
const delivery = (info: OilHeader) => [
  fact('cg.oilPurchase.addLocation', info.applyFuelPlace),
  fact('cg.oilPurchase.installationDate', info.applyFuelDate),
]
const terms = (info: OilHeader, freight: unknown) => [
  fact('cg.oilPurchase.linkman', info.linkPerson),
  fact('cg.oilPurchase.contact', info.linkWay),
  fact('cg.oilPurchase.originalCurrency', info.currency),
  fact('cg.oilPurchase.organizationCurrencyExchange', info.exchangeRate, { zero: '--' }),
  fact('cg.oilPurchase.freightOthers', freight, { zero: '--' }),
  fact('cg.oilPurchase.contractTemplate', info.contractType),
  fact('cg.oilPurchase.invoiceType', info.invoice),
]

export const OilPurchaseDetail = documentOf<OilDocument, 'currency'>({
  title: 'cg.oilPurchase.oilPurchaseDetail',
  ask: (id) => purchaseOilPurchasInfo.getOneById({ id }),
  about: ({ info }) => [info?.vesselName, info?.purchaseNo],
  keys: ({ info, taskId }) => ({ id: info?.id, workflowId: info?.workflowId, taskId }),
  operations: (id, order) =>
    withoutResults(
      billOperateHis.commonBillOperateHis({ id, workflowId: order?.info?.workflowId ?? undefined }),
    ),
  names: { currency: ({ info }) => getCompanyCurrency(info?.compId) },
  sheets(order, { currency }) {
    const info = order.info ?? {}
    const total = (title: string, amount: unknown, unit?: string | null): Total => ({
      title,
      value: (amount || undefined) as Total['value'],
      unit: unit || '--',
    })
    return [
      {
        title: '基本信息',
        facts: [
          fact('cg.oilPurchase.vesselName', info.vesselName),
          fact('cg.oilPurchase.voyageNo', info.voyageNumber),
          fact('cg.oilPurchase.oilSupplier', info.vendorName),
          fact('cg.oilPurchase.purchaseType', info.purchaseType),
          ...delivery(info),
          ...terms(info, info.transFee),
          fact('cg.oilPurchase.remark', info.remark),
        ],
        files: { label: 'cg.oilPurchase.appendix', ids: info.appendixFlag, mayBeGone: true },
      },
      {
        title: '采购明细',
        groups: oils(
          order,
          (oil) => fact('油品名称', oil.oilName),
          (oil) => [
            ...halves(
              fact('cg.oilPurchase.oilMarkReal', oil.oilMarkReal),
              fact('cg.oilPurchase.oilUnitName', oil.oilUnitName),
              fact('cg.oilPurchase.approvalNumber', oil.approvalNumber, { zero: '--' }),
              fact('cg.oilPurchase.purchaseAmount', oil.purchaseQuantity, { zero: '--' }),
              fact('cg.oilPurchase.pricing', oil.unitPrice, { zero: '--' }),
            ),
            fact('cg.oilPurchase.subtotal', oil.totalPrice, { zero: '--', sum: true }),
            fact('cg.oilPurchase.subject', oil.subject),
            fact('cg.oilPurchase.remark', oil.remark),
            attached('cg.oilPurchase.appendix', oil.appendixFlag, { mayBeGone: true }),
          ],
        ),
        totals: [
          total('cg.oilPurchase.purchaseAmountCurrency', info.taxTotalPrice, info.currency),
          total('cg.oilPurchase.organizeTotalAmountCurrencyPurchase', info.totalPrice, currency),
        ],
      },
    ]
  },
})

export const OilStatementDetail = documentOf<OilDocument, 'currency'>({
  title: 'cg.oilPurchase.oilStatementDetail',
  ask: (id) => purchaseOilSettleInfo.getOneById({ id }),
  about: ({ info }) => [info?.vesselName, info?.settleNo],
  keys: ({ info, workFlowId, taskId }) => ({ id: info?.id, workflowId: workFlowId, taskId }),
  names: { currency: ({ info }) => getCompanyCurrency(info?.compId) },
  sheets(statement, { currency }) {
    const info = statement.info ?? {}
    /** Nothing to pay shows as absent, and without a currency. */
    const total = (title: string, amount: Total['value'], unit?: string | null): Total =>
      amount ? { title, value: amount, unit: unit || '--' } : { title }
    return [
      {
        title: 'wb.common.basicInfo',
        facts: [
          fact('cg.applydetails.vesselName', info.vesselName),
          fact('cg.applydetails.vendorName', info.vendorName),
          fact('cg.applydetails.purchaseType', info.purchaseType),
          ...delivery(info),
          fact('cg.oilPurchase.voyageNo', info.voyageNumber),
          ...terms(info, figureOf(info.transFee) && rounded(info.transFee)),
          fact('cg.applydetails.applemark', info.remark),
        ],
        files: { label: 'wb.common.file', ids: info.appendixFlag },
      },
      {
        title: 'cg.materialPurchase.settlementDetails',
        groups: oils(
          statement,
          (oil) => fact('cg.oilPurchase.oilName', oil.oilName),
          (oil) => [
            ...halves(
              fact('cg.oilPurchase.oilMarkReal', oil.oilMarkReal),
              fact('cg.sparePurchase.subject', oil.subject, { none: '' }),
              fact('cg.sparePurchase.measurementUnit', oil.oilUnitName),
              fact('cg.sparePurchase.purchaseAmount', oil.purchaseQuantity, { zero: '--' }),
              fact('oil.oilQuality.retrofittingQuantity', oil.approvalNumber, { zero: '--' }),
              fact('cg.sparePurchase.listPrice', oil.unitPrice, { zero: '--' }),
              fact('cg.cgsparedetail.settlementPrice', figureOf(oil.unitPrice) && rounded(oil.unitPrice), {
                zero: '--',
              }),
            ),
            fact('cg.sparePurchase.subtotal', oil.totalPrice, { zero: '--', sum: true }),
            attached('cg.oilPurchase.appendix', oil.appendixFlag),
            fact('cg.sparePurchase.remark', oil.remark),
          ],
        ),
        totals: [
          total('cg.cgsmadetail.currencysettlement', info.taxTotalPrice, info.currency),
          total('cg.cgsmadetail.localsettlement', info.totalPrice, currency),
        ],
      },
    ]
  },
})
