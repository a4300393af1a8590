import { billOperateHis } from '../../api/approval'
import {
  type Enquiry,
  type PurchaseGroup,
  type PurchaseLine,
  purMaEnquiryInfo,
  purMapEnquiryInfo,
  purSpEnquiryInfo,
} from '../../api/purchase'
import type { Envelope } from '../../api/request'
import { t } from '../../i18n'
import { documentOf } from '../common/documents/documentOf'
import { type FieldRow, halves, known, sent } from '../common/rows/fields'
import { deviceRows, materialRows, period, publicationRows, suppliers } from './rows'

/** The enquiry for one kind of goods. */
interface EnquiryKind {
  title: string
  ask: (query: { enquiryId: string }) => Promise<Envelope<Enquiry>>
  /** What its operations stand under. */
  billType: string
  facts: (enquiry: Enquiry, opening: string, period?: string) => FieldRow[]
  files: string
  suppliers: string
  head: (group: PurchaseGroup) => FieldRow[]
  name: (line: PurchaseLine) => string | null | undefined
  line: (line: PurchaseLine) => FieldRow[]
}

/** When the quotations for an enquiry may be compared. */
const openings: Record<string, string> = {
  1: '随时打开',
  2: '联合密码打开',
  3: '全部报价或到期打开',
}

const enquiryOf = (kind: EnquiryKind) =>
  documentOf<Enquiry>({
    title: kind.title,
    ask: (enquiryId) => kind.ask({ enquiryId }),
    keys: (_enquiry, id) => ({ id }),
    operations: (id) => billOperateHis.commonBillOperateHis({ id, billType: kind.billType }),
    sheets: (enquiry) => [
      {
        title: 'oil.oilApply.basicInfo',
        facts: kind.facts(
          enquiry,
          t(openings[enquiry.openParityWay ?? ''] ?? ''),
          period(enquiry.inquiryEffectiveStart, enquiry.inquiryEffectiveEnd) ?? undefined,
        ),
        files: { label: kind.files, ids: enquiry.appendixId },
      },
      {
        title: kind.suppliers,
        groups: suppliers(
          (enquiry.vendorList ?? []).map((one) => ({
            ...one,
            name: one.vendorName,
            total: one.afterDiscountLower,
          })),
        ),
      },
      {
        title: 'cg.voyagePurchase.enquiryDetail',
        groups: (enquiry.deviceList ?? []).map((group) => ({
          head: kind.head(group),
          lines: (group.partList ?? []).map((line) => ({
            title: { label: '', value: kind.name(line), empty: '' },
            rows: kind.line(line),
          })),
        })),
      },
    ],
  })

export const SpareInquiryDetail = enquiryOf({
  title: 'cg.sparePurchase.spareInquiryDetail',
  ask: purSpEnquiryInfo.selectDetail,
  billType: 'PURCHASE-SP-TYPE-ENQUIRY',
  facts: (enquiry, opening, period) => [
    sent('wb.plan.vesselName', enquiry.vesselName),
    sent('cg.sparePurchase.title', enquiry.title),
    sent('cg.oilPurchase.purchaseType', enquiry.purchaseType),
    sent('cg.sparePurchase.openWay', opening),
    { label: 'cg.oilPurchase.inquiryStartEnd', value: period },
    sent('cg.sparePurchase.demandPlace', enquiry.demandPlace),
    sent('cg.sparePurchase.demandDate', enquiry.demandDate),
    { label: 'cg.oilPurchase.remark', value: enquiry.remark },
  ],
  files: 'common.appends',
  suppliers: 'cg.sparePurchase.supplier',
  head: (group) => deviceRows(group, sent),
  name: (line) => line.spName,
  line: (line) => [
    ...halves(
      sent('cg.sparePurchase.partsDeviceName', line.partsDeviceName),
      known('cg.sparePurchase.measurementUnit', line.measurementUnit),
      known('cg.sparePurchase.spCode', line.spCode),
      known('cg.sparePurchase.applQuantity', line.applQuantity),
      known('cg.sparePurchase.drawNumber', line.drawNumber),
      known('cg.sparePurchase.brandName', line.brandName),
      known('cg.sparePurchase.specification', line.specification),
      known('cg.sparePurchase.verifyQuantity', line.verifyQuantity),
    ),
    known('cg.oilPurchase.remark', line.remark),
    { label: 'cg.oilPurchase.appendix', files: line.appendixId },
  ],
})

/** What the enquiries for materials and for publications say of themselves. */
const goodsFacts: EnquiryKind['facts'] = (enquiry, opening, period) => [
  { label: 'cg.sparePurchase.vesselName', value: enquiry.vesselName },
  { label: 'cg.materialPurchase.title', value: enquiry.title },
  { label: 'cg.materialPurchase.purchaseTypeName', value: enquiry.purchaseTypeName },
  {
    label: 'cg.materialPurchase.openParityWay',
    value: opening,
    empty: enquiry.openParityWay ? '' : '--',
  },
  { label: 'cg.oilPurchase.inquiryStartEnd', value: period },
  { label: 'cg.sparePurchase.demandPlace', value: enquiry.demandPlace },
  { label: 'cg.sparePurchase.demandDate', value: enquiry.demandDate },
  { label: 'cg.sparePurchase.remark', value: enquiry.remark },
]

export const MaterialInquiryDetail = enquiryOf({
  title: 'cg.materialPurchase.materialInquiryDetail',
  ask: purMaEnquiryInfo.selectDetail,
  billType: 'PURCHASE-MAT-TYPE-ENQUIRY',
  facts: goodsFacts,
  files: 'cg.oilPurchase.appendix',
  suppliers: 'cg.materialPurchase.supplier',
  head: (group) => [{ label: 'cg.materialPurchase.maTypeName', value: group.maTypeName }],
  name: (line) => line.materialName,
  line: (line) => [
    ...materialRows(line),
    ...halves(
      sent('cg.materialPurchase.applQuantity', line.applQuantity),
      sent('cg.sparePurchase.enquiryBrandName', line.enquiryBrandName),
      sent('cg.materialPurchase.verifyQuantity', line.verifyQuantity),
      { label: 'cg.oilPurchase.appendix', files: line.appendixId },
    ),
    sent('cg.sparePurchase.remark', line.remark),
  ],
})

export const VoyageInquiryDetail = enquiryOf({
  title: 'cg.voyagePurchase.mapInquiryDetail',
  ask: purMapEnquiryInfo.selectDetail,
  billType: 'PURCHASE-MAP-TYPE-ENQUIRY',
  facts: goodsFacts,
  files: 'cg.oilPurchase.appendix',
  suppliers: 'cg.sparePurchase.supplier',
  head: (group) => [{ label: 'cg.materialPurchase.maTypeName', value: group.mcTypeName }],
  name: (line) => line.mcName,
  line: (line) => [
    ...publicationRows(line),
    ...halves(sent('cg.voyagePurchase.verifyQuantity', line.verifyQuantity)),
    sent('cg.sparePurchase.remark', line.remark),
    { label: 'cg.oilPurchase.appendix', files: line.appendixId },
  ],
})
