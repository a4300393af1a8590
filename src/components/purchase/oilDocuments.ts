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
import { moneyFormat, toNumber } from '../../utils/money'
import { defineDocument, singleGroup } from '../common/documents/defineDocument'
import { withoutStepResults } from '../common/documents/withoutStepResults'
import type { Total } from '../common/frames/TotalList.vue'
import { type FieldRow, fieldRow, filesRow, halfRows } from '../common/rows/fields'
import { rounded } from './amounts'
import { supplierGroup } from './rows'

// Oil documents consist of a head, `info`, and a line for each kind of oil, `details`.

const oilLines = (
  { details }: OilDocument,
  title: (oil: OilLine) => FieldRow,
  rows: (oil: OilLine) => FieldRow[],
) => singleGroup(details?.map((oil) => ({ title: title(oil), rows: rows(oil) })))

/** The requested delivery, for enquiries and quotations. */
const requestedDeliveryRows = (info: OilHeader) => [
  fieldRow('cg.oilPurchase.purchaseType', info.purchaseType, { ifMissing: '' }),
  fieldRow('cg.oilPurchase.expectedInstallation', info.applyFuelDate, { ifMissing: '' }),
  fieldRow('cg.oilPurchase.expectedLocation', info.applyFuelPlace),
]

const oilTitle = ({ oilName }: OilLine) => fieldRow('', oilName, { ifMissing: '' })

export const OilInquiryDetail = defineDocument<OilDocument>({
  title: 'cg.oilPurchase.oilInquiryDetail',
  load: (id) => purchaseOilEnquiryInfo.getEnquiryInfo({ id }),
  keys: ({ info }) => ({ id: info?.id }),
  sheets(enquiry) {
    const info = enquiry.info ?? {}
    return [
      {
        title: 'oil.oilApply.basicInfo',
        facts: [
          fieldRow('wb.plan.vesselName', info.vesselName, { ifMissing: '' }),
          fieldRow('cg.oilPurchase.voyageNo', info.voyageNumber, { ifMissing: '' }),
          ...requestedDeliveryRows(info),
          fieldRow('cg.oilPurchase.inquiryStart', info.inquiryEffectiveStart, { ifMissing: '' }),
          fieldRow('cg.oilPurchase.inquiryEnd', info.inquiryEffectiveEnd, { ifMissing: '' }),
          fieldRow('cg.oilPurchase.remark', info.remark),
        ],
        files: { label: 'cg.oilPurchase.appendix', ids: info.appendixFlag },
      },
      {
        title: 'cg.oilPurchase.oilSupplier',
        groups: supplierGroup(
          (enquiry.supplierDetails ?? []).map((supplier) => ({
            ...supplier,
            name: supplier.vendorName,
            total: supplier.totalOffer,
          })),
        ),
      },
      {
        title: 'cg.voyagePurchase.enquiryDetail',
        groups: oilLines(enquiry, oilTitle, (oil) => [
          ...halfRows(
            fieldRow('cg.oilPurchase.oilMarkReal', oil.oilMarkReal, { ifMissing: '' }),
            fieldRow('cg.oilPurchase.oilUnitName', oil.oilUnitName, { ifMissing: '' }),
            fieldRow('cg.oilPurchase.approvalNumber', oil.approvalNumber, { ifMissing: '' }),
            fieldRow('cg.oilPurchase.enquiryQuantity', oil.enquiryQuantity, { ifMissing: '' }),
          ),
          fieldRow('cg.oilPurchase.remark', oil.remark),
          filesRow('cg.oilPurchase.appendix', oil.appendixId),
        ]),
      },
    ]
  },
})

export const OilQuotationDetail = defineDocument<OilDocument>({
  title: 'cg.oilPurchase.oilQuotationDetail',
  load: (id) => purchaseOilOfferInfo.getOneById({ id }),
  sheets(quotation) {
    const info = quotation.info ?? {}
    return [
      {
        title: 'oil.oilApply.basicInfo',
        facts: [
          fieldRow('wb.plan.vesselName', info.vesselName, { ifMissing: '' }),
          fieldRow('cg.oilPurchase.voyageNo', info.voyageNumber, { ifMissing: '' }),
          fieldRow('cg.oilPurchase.oilSupplier', info.vendorName, { ifMissing: '' }),
          ...requestedDeliveryRows(info),
          fieldRow(
            'cg.oilPurchase.inquiryStartEnd',
            `${info.inquiryEffectiveStart ?? ''}~${info.inquiryEffectiveEnd ?? ''}`,
            { ifMissing: '' },
          ),
          fieldRow('cg.oilPurchase.contacts', info.linkPerson, { ifMissing: '' }),
          fieldRow('cg.oilPurchase.contactWay', info.linkWay, { ifMissing: '' }),
          fieldRow('cg.oilPurchase.quotationValidity', info.offerValidityDate, { ifMissing: '' }),
          fieldRow('cg.oilPurchase.currency', info.currency, { ifMissing: '' }),
          fieldRow('cg.oilPurchase.invoiceType', info.invoice, { ifMissing: '' }),
          fieldRow('cg.oilPurchase.fare', toNumber(info.transFee) && moneyFormat(info.transFee), {
            ifZero: '--',
          }),
          fieldRow('cg.oilPurchase.remark', info.remark),
        ],
        files: { label: 'common.appends', ids: info.appendixFlag },
      },
      {
        title: 'cg.sparePurchase.quotationDetail',
        groups: oilLines(quotation, oilTitle, (oil) => [
          ...halfRows(
            fieldRow('cg.oilPurchase.oilMarkReal', oil.oilMarkReal, { ifMissing: '' }),
            fieldRow('cg.oilPurchase.unit', oil.oilUnitName, { ifMissing: '' }),
            fieldRow('cg.oilPurchase.enquiryQuantity', oil.enquiryQuantity, { ifMissing: '' }),
            fieldRow('cg.oilPurchase.quotationPrice', oil.unitPrice, { ifMissing: '' }),
          ),
          fieldRow('cg.oilPurchase.discountQuotation', oil.discountUnitPrice, { ifMissing: '' }),
          fieldRow('cg.oilPurchase.subtotalPrice', oil.totalPrice, { ifMissing: '', isTotal: true }),
          fieldRow('cg.oilPurchase.remark', oil.remark, { ifMissing: '' }),
          filesRow('cg.oilPurchase.appendix', oil.appendixFlag),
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

/** The delivery, for orders and statements. */
const deliveryRows = (info: OilHeader) => [
  fieldRow('cg.oilPurchase.addLocation', info.applyFuelPlace),
  fieldRow('cg.oilPurchase.installationDate', info.applyFuelDate),
]
const paymentRows = (info: OilHeader, freight: unknown) => [
  fieldRow('cg.oilPurchase.linkman', info.linkPerson),
  fieldRow('cg.oilPurchase.contact', info.linkWay),
  fieldRow('cg.oilPurchase.originalCurrency', info.currency),
  fieldRow('cg.oilPurchase.organizationCurrencyExchange', info.exchangeRate, { ifZero: '--' }),
  fieldRow('cg.oilPurchase.freightOthers', freight, { ifZero: '--' }),
  fieldRow('cg.oilPurchase.contractTemplate', info.contractType),
  fieldRow('cg.oilPurchase.invoiceType', info.invoice),
]

export const OilPurchaseDetail = defineDocument<OilDocument, 'currency'>({
  title: 'cg.oilPurchase.oilPurchaseDetail',
  load: (id) => purchaseOilPurchasInfo.getOneById({ id }),
  about: ({ info }) => [info?.vesselName, info?.purchaseNo],
  keys: ({ info, taskId }) => ({ id: info?.id, workflowId: info?.workflowId, taskId }),
  loadOperations: (id, order) =>
    withoutStepResults(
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
          fieldRow('cg.oilPurchase.vesselName', info.vesselName),
          fieldRow('cg.oilPurchase.voyageNo', info.voyageNumber),
          fieldRow('cg.oilPurchase.oilSupplier', info.vendorName),
          fieldRow('cg.oilPurchase.purchaseType', info.purchaseType),
          ...deliveryRows(info),
          ...paymentRows(info, info.transFee),
          fieldRow('cg.oilPurchase.remark', info.remark),
        ],
        files: { label: 'cg.oilPurchase.appendix', ids: info.appendixFlag, mayBeDeleted: true },
      },
      {
        title: '采购明细',
        groups: oilLines(
          order,
          (oil) => fieldRow('油品名称', oil.oilName),
          (oil) => [
            ...halfRows(
              fieldRow('cg.oilPurchase.oilMarkReal', oil.oilMarkReal),
              fieldRow('cg.oilPurchase.oilUnitName', oil.oilUnitName),
              fieldRow('cg.oilPurchase.approvalNumber', oil.approvalNumber, { ifZero: '--' }),
              fieldRow('cg.oilPurchase.purchaseAmount', oil.purchaseQuantity, { ifZero: '--' }),
              fieldRow('cg.oilPurchase.pricing', oil.unitPrice, { ifZero: '--' }),
            ),
            fieldRow('cg.oilPurchase.subtotal', oil.totalPrice, { ifZero: '--', isTotal: true }),
            fieldRow('cg.oilPurchase.subject', oil.subject),
            fieldRow('cg.oilPurchase.remark', oil.remark),
            filesRow('cg.oilPurchase.appendix', oil.appendixFlag, { mayBeDeleted: true }),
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

export const OilStatementDetail = defineDocument<OilDocument, 'currency'>({
  title: 'cg.oilPurchase.oilStatementDetail',
  load: (id) => purchaseOilSettleInfo.getOneById({ id }),
  about: ({ info }) => [info?.vesselName, info?.settleNo],
  keys: ({ info, workFlowId, taskId }) => ({ id: info?.id, workflowId: workFlowId, taskId }),
  names: { currency: ({ info }) => getCompanyCurrency(info?.compId) },
  sheets(statement, { currency }) {
    const info = statement.info ?? {}
    /** A total of zero is shown as missing, without a currency. */
    const total = (title: string, amount: Total['value'], unit?: string | null): Total =>
      amount ? { title, value: amount, unit: unit || '--' } : { title }
    return [
      {
        title: 'wb.common.basicInfo',
        facts: [
          fieldRow('cg.applydetails.vesselName', info.vesselName),
          fieldRow('cg.applydetails.vendorName', info.vendorName),
          fieldRow('cg.applydetails.purchaseType', info.purchaseType),
          ...deliveryRows(info),
          fieldRow('cg.oilPurchase.voyageNo', info.voyageNumber),
          ...paymentRows(info, toNumber(info.transFee) && rounded(info.transFee)),
          fieldRow('cg.applydetails.applemark', info.remark),
        ],
        files: { label: 'wb.common.file', ids: info.appendixFlag },
      },
      {
        title: 'cg.materialPurchase.settlementDetails',
        groups: oilLines(
          statement,
          (oil) => fieldRow('cg.oilPurchase.oilName', oil.oilName),
          (oil) => [
            ...halfRows(
              fieldRow('cg.oilPurchase.oilMarkReal', oil.oilMarkReal),
              fieldRow('cg.sparePurchase.subject', oil.subject, { ifMissing: '' }),
              fieldRow('cg.sparePurchase.measurementUnit', oil.oilUnitName),
              fieldRow('cg.sparePurchase.purchaseAmount', oil.purchaseQuantity, { ifZero: '--' }),
              fieldRow('oil.oilQuality.retrofittingQuantity', oil.approvalNumber, { ifZero: '--' }),
              fieldRow('cg.sparePurchase.listPrice', oil.unitPrice, { ifZero: '--' }),
              fieldRow(
                'cg.cgsparedetail.settlementPrice',
                toNumber(oil.unitPrice) && rounded(oil.unitPrice),
                {
                  ifZero: '--',
                },
              ),
            ),
            fieldRow('cg.sparePurchase.subtotal', oil.totalPrice, { ifZero: '--', isTotal: true }),
            filesRow('cg.oilPurchase.appendix', oil.appendixFlag),
            fieldRow('cg.sparePurchase.remark', oil.remark),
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
