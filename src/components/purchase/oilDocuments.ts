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
import { moneyFormat, twoDecimals } from '../../utils/money'
import { getCompanyCurrency } from '../../utils/options'
import type { Group } from '../common/documents/DocumentPage.vue'
import { documentOf } from '../common/documents/documentOf'
import { countFiles } from '../common/files/files'
import type { Total } from '../common/frames/TotalList.vue'
import { type FieldRow, halves, known, sent, some } from '../common/rows/fields'
import { suppliers } from './rows'

// The documents for oil come in parts: what they say of themselves, and a line for each oil.

const oils = (
  { details }: OilDocument,
  title: (oil: OilLine) => FieldRow,
  rows: (oil: OilLine) => FieldRow[],
): Group[] =>
  details?.length ? [{ lines: details.map((oil) => ({ title: title(oil), rows: rows(oil) })) }] : []

/** What enquiries and quotations say of the delivery that is wanted. */
const wanted = (info: OilHeader) => [
  sent('cg.oilPurchase.purchaseType', info.purchaseType),
  sent('cg.oilPurchase.expectedInstallation', info.applyFuelDate),
  known('cg.oilPurchase.expectedLocation', info.applyFuelPlace),
]

const oilName = ({ oilName }: OilLine) => ({ label: '', value: oilName, empty: '' })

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
          sent('wb.plan.vesselName', info.vesselName),
          sent('cg.oilPurchase.voyageNo', info.voyageNumber),
          ...wanted(info),
          sent('cg.oilPurchase.inquiryStart', info.inquiryEffectiveStart),
          sent('cg.oilPurchase.inquiryEnd', info.inquiryEffectiveEnd),
          known('cg.oilPurchase.remark', info.remark),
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
            sent('cg.oilPurchase.oilMarkReal', oil.oilMarkReal),
            sent('cg.oilPurchase.oilUnitName', oil.oilUnitName),
            sent('cg.oilPurchase.approvalNumber', oil.approvalNumber),
            sent('cg.oilPurchase.enquiryQuantity', oil.enquiryQuantity),
          ),
          known('cg.oilPurchase.remark', oil.remark),
          { label: 'cg.oilPurchase.appendix', files: oil.appendixId },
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
          sent('wb.plan.vesselName', info.vesselName),
          sent('cg.oilPurchase.voyageNo', info.voyageNumber),
          sent('cg.oilPurchase.oilSupplier', info.vendorName),
          ...wanted(info),
          sent(
            'cg.oilPurchase.inquiryStartEnd',
            `${info.inquiryEffectiveStart ?? ''}~${info.inquiryEffectiveEnd ?? ''}`,
          ),
          sent('cg.oilPurchase.contacts', info.linkPerson),
          sent('cg.oilPurchase.contactWay', info.linkWay),
          sent('cg.oilPurchase.quotationValidity', info.offerValidityDate),
          sent('cg.oilPurchase.currency', info.currency),
          sent('cg.oilPurchase.invoiceType', info.invoice),
          known('cg.oilPurchase.fare', Number(info.transFee) && moneyFormat(info.transFee)),
          known('cg.oilPurchase.remark', info.remark),
        ],
        files: { label: 'common.appends', ids: info.appendixFlag },
      },
      {
        title: 'cg.sparePurchase.quotationDetail',
        groups: oils(quotation, oilName, (oil) => [
          ...halves(
            sent('cg.oilPurchase.oilMarkReal', oil.oilMarkReal),
            sent('cg.oilPurchase.unit', oil.oilUnitName),
            sent('cg.oilPurchase.enquiryQuantity', oil.enquiryQuantity),
            sent('cg.oilPurchase.quotationPrice', oil.unitPrice),
          ),
          sent('cg.oilPurchase.discountQuotation', oil.discountUnitPrice),
          { ...sent('cg.oilPurchase.subtotalPrice', oil.totalPrice), sum: true },
          sent('cg.oilPurchase.remark', oil.remark),
          { label: 'cg.oilPurchase.appendix', files: oil.appendixFlag },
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
  known('cg.oilPurchase.addLocation', info.applyFuelPlace),
  known('cg.oilPurchase.installationDate', info.applyFuelDate),
]
const terms = (info: OilHeader, freight: unknown) => [
  known('cg.oilPurchase.linkman', info.linkPerson),
  known('cg.oilPurchase.contact', info.linkWay),
  known('cg.oilPurchase.originalCurrency', info.currency),
  known('cg.oilPurchase.organizationCurrencyExchange', info.exchangeRate),
  known('cg.oilPurchase.freightOthers', freight),
  known('cg.oilPurchase.contractTemplate', info.contractType),
  known('cg.oilPurchase.invoiceType', info.invoice),
]

export const OilPurchaseDetail = documentOf<
  OilDocument,
  { currency: string; files: number; lineFiles: (number | undefined)[] }
>({
  title: 'cg.oilPurchase.oilPurchaseDetail',
  ask: (id) => purchaseOilPurchasInfo.getOneById({ id }),
  about: ({ info }) => [info?.vesselName, info?.purchaseNo],
  keys: ({ info, taskId }) => ({ id: info?.id, workflowId: info?.workflowId, taskId }),
  operations: (id, order) =>
    billOperateHis.commonBillOperateHis({ id, workflowId: order?.info?.workflowId ?? undefined }),
  looks: {
    currency: ({ info }) => getCompanyCurrency(info?.compId),
    files: ({ info }) => countFiles(info?.appendixFlag),
    lineFiles: ({ details }) => Promise.all((details ?? []).map((oil) => countFiles(oil.appendixFlag))),
  },
  sheets(order, { currency, files, lineFiles }) {
    const info = order.info ?? {}
    const total = (title: string, amount: unknown, unit?: string | null): Total => ({
      title,
      value: some(amount) as Total['value'],
      unit: unit || '--',
    })
    return [
      {
        title: '基本信息',
        facts: [
          known('cg.oilPurchase.vesselName', info.vesselName),
          known('cg.oilPurchase.voyageNo', info.voyageNumber),
          known('cg.oilPurchase.oilSupplier', info.vendorName),
          known('cg.oilPurchase.purchaseType', info.purchaseType),
          ...delivery(info),
          ...terms(info, info.transFee),
          known('cg.oilPurchase.remark', info.remark),
        ],
        files: { label: 'cg.oilPurchase.appendix', ids: info.appendixFlag, count: files },
      },
      {
        title: '采购明细',
        groups: oils(
          order,
          (oil) => known('油品名称', oil.oilName),
          (oil) => [
            ...halves(
              known('cg.oilPurchase.oilMarkReal', oil.oilMarkReal),
              known('cg.oilPurchase.oilUnitName', oil.oilUnitName),
              known('cg.oilPurchase.approvalNumber', oil.approvalNumber),
              known('cg.oilPurchase.purchaseAmount', oil.purchaseQuantity),
              known('cg.oilPurchase.pricing', oil.unitPrice),
            ),
            { ...known('cg.oilPurchase.subtotal', oil.totalPrice), sum: true },
            known('cg.oilPurchase.subject', oil.subject),
            known('cg.oilPurchase.remark', oil.remark),
            {
              label: 'cg.oilPurchase.appendix',
              files: oil.appendixFlag,
              value: lineFiles?.[order.details?.indexOf(oil) ?? -1],
            },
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

export const OilStatementDetail = documentOf<OilDocument, { currency: string }>({
  title: 'cg.oilPurchase.oilStatementDetail',
  ask: (id) => purchaseOilSettleInfo.getOneById({ id }),
  about: ({ info }) => [info?.vesselName, info?.settleNo],
  keys: ({ info, workFlowId, taskId }) => ({ id: info?.id, workflowId: workFlowId, taskId }),
  looks: { currency: ({ info }) => getCompanyCurrency(info?.compId) },
  sheets(statement, { currency }) {
    const info = statement.info ?? {}
    /** Nothing to pay shows as absent, and without a currency. */
    const total = (title: string, amount: Total['value'], unit?: string | null): Total =>
      some(amount) ? { title, value: amount, unit: unit || '--' } : { title }
    return [
      {
        title: 'wb.common.basicInfo',
        facts: [
          known('cg.applydetails.vesselName', info.vesselName),
          known('cg.applydetails.vendorName', info.vendorName),
          known('cg.applydetails.purchaseType', info.purchaseType),
          ...delivery(info),
          known('cg.oilPurchase.voyageNo', info.voyageNumber),
          ...terms(info, Number(info.transFee) && twoDecimals(info.transFee)),
          known('cg.applydetails.applemark', info.remark),
        ],
        files: { label: 'wb.common.file', ids: info.appendixFlag },
      },
      {
        title: 'cg.materialPurchase.settlementDetails',
        groups: oils(
          statement,
          (oil) => known('cg.oilPurchase.oilName', oil.oilName),
          (oil) => [
            ...halves(
              known('cg.oilPurchase.oilMarkReal', oil.oilMarkReal),
              sent('cg.sparePurchase.subject', oil.subject),
              known('cg.sparePurchase.measurementUnit', oil.oilUnitName),
              known('cg.sparePurchase.purchaseAmount', oil.purchaseQuantity),
              known('oil.oilQuality.retrofittingQuantity', oil.approvalNumber),
              known('cg.sparePurchase.listPrice', oil.unitPrice),
              known('cg.cgsparedetail.settlementPrice', Number(oil.unitPrice) && twoDecimals(oil.unitPrice)),
            ),
            { ...known('cg.sparePurchase.subtotal', oil.totalPrice), sum: true },
            { label: 'cg.oilPurchase.appendix', files: oil.appendixFlag },
            known('cg.sparePurchase.remark', oil.remark),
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
