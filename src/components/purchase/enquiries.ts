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
import { defineDocument } from '../common/documents/defineDocument'
import { type FieldRow, fieldRow, filesRow, halfRows } from '../common/rows/fields'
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
  defineDocument<Enquiry>({
    title: kind.title,
    load: (enquiryId) => kind.ask({ enquiryId }),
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
            title: fieldRow('', kind.name(line)),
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
    fieldRow('wb.plan.vesselName', enquiry.vesselName, { ifMissing: '' }),
    fieldRow('cg.sparePurchase.title', enquiry.title, { ifMissing: '' }),
    fieldRow('cg.oilPurchase.purchaseType', enquiry.purchaseType, { ifMissing: '' }),
    fieldRow('cg.sparePurchase.openWay', opening, { ifMissing: '' }),
    fieldRow('cg.oilPurchase.inquiryStartEnd', period),
    fieldRow('cg.sparePurchase.demandPlace', enquiry.demandPlace, { ifMissing: '' }),
    fieldRow('cg.sparePurchase.demandDate', enquiry.demandDate, { ifMissing: '' }),
    fieldRow('cg.oilPurchase.remark', enquiry.remark),
  ],
  files: 'common.appends',
  suppliers: 'cg.sparePurchase.supplier',
  head: (group) => deviceRows(group, ''),
  name: (line) => line.spName,
  line: (line) => [
    ...halfRows(
      fieldRow('cg.sparePurchase.partsDeviceName', line.partsDeviceName, { ifMissing: '' }),
      fieldRow('cg.sparePurchase.measurementUnit', line.measurementUnit),
      fieldRow('cg.sparePurchase.spCode', line.spCode),
      fieldRow('cg.sparePurchase.applQuantity', line.applQuantity, { ifZero: '--' }),
      fieldRow('cg.sparePurchase.drawNumber', line.drawNumber),
      fieldRow('cg.sparePurchase.brandName', line.brandName),
      fieldRow('cg.sparePurchase.specification', line.specification),
      fieldRow('cg.sparePurchase.verifyQuantity', line.verifyQuantity, { ifZero: '--' }),
    ),
    fieldRow('cg.oilPurchase.remark', line.remark),
    filesRow('cg.oilPurchase.appendix', line.appendixId),
  ],
})

/** What the enquiries for materials and for publications say of themselves. */
const goodsFacts: EnquiryKind['facts'] = (enquiry, opening, period) => [
  fieldRow('cg.sparePurchase.vesselName', enquiry.vesselName),
  fieldRow('cg.materialPurchase.title', enquiry.title),
  fieldRow('cg.materialPurchase.purchaseTypeName', enquiry.purchaseTypeName),
  fieldRow('cg.materialPurchase.openParityWay', opening, { ifMissing: enquiry.openParityWay ? '' : '--' }),
  fieldRow('cg.oilPurchase.inquiryStartEnd', period),
  fieldRow('cg.sparePurchase.demandPlace', enquiry.demandPlace),
  fieldRow('cg.sparePurchase.demandDate', enquiry.demandDate),
  fieldRow('cg.sparePurchase.remark', enquiry.remark),
]

export const MaterialInquiryDetail = enquiryOf({
  title: 'cg.materialPurchase.materialInquiryDetail',
  ask: purMaEnquiryInfo.selectDetail,
  billType: 'PURCHASE-MAT-TYPE-ENQUIRY',
  facts: goodsFacts,
  files: 'cg.oilPurchase.appendix',
  suppliers: 'cg.materialPurchase.supplier',
  head: (group) => [fieldRow('cg.materialPurchase.maTypeName', group.maTypeName)],
  name: (line) => line.materialName,
  line: (line) => [
    ...materialRows(line),
    ...halfRows(
      fieldRow('cg.materialPurchase.applQuantity', line.applQuantity, { ifMissing: '' }),
      fieldRow('cg.sparePurchase.enquiryBrandName', line.enquiryBrandName, { ifMissing: '' }),
      fieldRow('cg.materialPurchase.verifyQuantity', line.verifyQuantity, { ifMissing: '' }),
      filesRow('cg.oilPurchase.appendix', line.appendixId),
    ),
    fieldRow('cg.sparePurchase.remark', line.remark, { ifMissing: '' }),
  ],
})

export const VoyageInquiryDetail = enquiryOf({
  title: 'cg.voyagePurchase.mapInquiryDetail',
  ask: purMapEnquiryInfo.selectDetail,
  billType: 'PURCHASE-MAP-TYPE-ENQUIRY',
  facts: goodsFacts,
  files: 'cg.oilPurchase.appendix',
  suppliers: 'cg.sparePurchase.supplier',
  head: (group) => [fieldRow('cg.materialPurchase.maTypeName', group.mcTypeName)],
  name: (line) => line.mcName,
  line: (line) => [
    ...publicationRows(line),
    ...halfRows(fieldRow('cg.voyagePurchase.verifyQuantity', line.verifyQuantity, { ifMissing: '' })),
    fieldRow('cg.sparePurchase.remark', line.remark, { ifMissing: '' }),
    filesRow('cg.oilPurchase.appendix', line.appendixId),
  ],
})
