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
import { documentOf } from '../common/documents/documentOf'
import { attached, type FieldRow, fact, halves } from '../common/rows/fields'
import { openingOf } from './openings'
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
          openingOf(enquiry),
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
            title: fact('', kind.name(line)),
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
    fact('wb.plan.vesselName', enquiry.vesselName, { none: '' }),
    fact('cg.sparePurchase.title', enquiry.title, { none: '' }),
    fact('cg.oilPurchase.purchaseType', enquiry.purchaseType, { none: '' }),
    fact('cg.sparePurchase.openWay', opening, { none: '' }),
    fact('cg.oilPurchase.inquiryStartEnd', period),
    fact('cg.sparePurchase.demandPlace', enquiry.demandPlace, { none: '' }),
    fact('cg.sparePurchase.demandDate', enquiry.demandDate, { none: '' }),
    fact('cg.oilPurchase.remark', enquiry.remark),
  ],
  files: 'common.appends',
  suppliers: 'cg.sparePurchase.supplier',
  head: (group) => deviceRows(group, ''),
  name: (line) => line.spName,
  line: (line) => [
    ...halves(
      fact('cg.sparePurchase.partsDeviceName', line.partsDeviceName, { none: '' }),
      fact('cg.sparePurchase.measurementUnit', line.measurementUnit),
      fact('cg.sparePurchase.spCode', line.spCode),
      fact('cg.sparePurchase.applQuantity', line.applQuantity, { zero: '--' }),
      fact('cg.sparePurchase.drawNumber', line.drawNumber),
      fact('cg.sparePurchase.brandName', line.brandName),
      fact('cg.sparePurchase.specification', line.specification),
      fact('cg.sparePurchase.verifyQuantity', line.verifyQuantity, { zero: '--' }),
    ),
    fact('cg.oilPurchase.remark', line.remark),
    attached('cg.oilPurchase.appendix', line.appendixId),
  ],
})

/** What the enquiries for materials and for publications say of themselves. */
const goodsFacts: EnquiryKind['facts'] = (enquiry, opening, period) => [
  fact('cg.sparePurchase.vesselName', enquiry.vesselName),
  fact('cg.materialPurchase.title', enquiry.title),
  fact('cg.materialPurchase.purchaseTypeName', enquiry.purchaseTypeName),
  fact('cg.materialPurchase.openParityWay', opening, { none: enquiry.openParityWay ? '' : '--' }),
  fact('cg.oilPurchase.inquiryStartEnd', period),
  fact('cg.sparePurchase.demandPlace', enquiry.demandPlace),
  fact('cg.sparePurchase.demandDate', enquiry.demandDate),
  fact('cg.sparePurchase.remark', enquiry.remark),
]

export const MaterialInquiryDetail = enquiryOf({
  title: 'cg.materialPurchase.materialInquiryDetail',
  ask: purMaEnquiryInfo.selectDetail,
  billType: 'PURCHASE-MAT-TYPE-ENQUIRY',
  facts: goodsFacts,
  files: 'cg.oilPurchase.appendix',
  suppliers: 'cg.materialPurchase.supplier',
  head: (group) => [fact('cg.materialPurchase.maTypeName', group.maTypeName)],
  name: (line) => line.materialName,
  line: (line) => [
    ...materialRows(line),
    ...halves(
      fact('cg.materialPurchase.applQuantity', line.applQuantity, { none: '' }),
      fact('cg.sparePurchase.enquiryBrandName', line.enquiryBrandName, { none: '' }),
      fact('cg.materialPurchase.verifyQuantity', line.verifyQuantity, { none: '' }),
      attached('cg.oilPurchase.appendix', line.appendixId),
    ),
    fact('cg.sparePurchase.remark', line.remark, { none: '' }),
  ],
})

export const VoyageInquiryDetail = enquiryOf({
  title: 'cg.voyagePurchase.mapInquiryDetail',
  ask: purMapEnquiryInfo.selectDetail,
  billType: 'PURCHASE-MAP-TYPE-ENQUIRY',
  facts: goodsFacts,
  files: 'cg.oilPurchase.appendix',
  suppliers: 'cg.sparePurchase.supplier',
  head: (group) => [fact('cg.materialPurchase.maTypeName', group.mcTypeName)],
  name: (line) => line.mcName,
  line: (line) => [
    ...publicationRows(line),
    ...halves(fact('cg.voyagePurchase.verifyQuantity', line.verifyQuantity, { none: '' })),
    fact('cg.sparePurchase.remark', line.remark, { none: '' }),
    attached('cg.oilPurchase.appendix', line.appendixId),
  ],
})
