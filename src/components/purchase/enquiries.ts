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
import { openingRuleOf } from './openingRules'
import { deviceRows, materialRows, period, publicationRows, supplierGroup } from './rows'

/** How enquiries differ by the kind of goods. */
interface EnquiryKind {
  title: string
  load: (query: { enquiryId: string }) => Promise<Envelope<Enquiry>>
  /** The key of its operation history. */
  billType: string
  facts: (enquiry: Enquiry, opening: string, period?: string) => FieldRow[]
  filesLabel: string
  suppliersTitle: string
  groupRows: (group: PurchaseGroup) => FieldRow[]
  lineName: (line: PurchaseLine) => string | null | undefined
  lineRows: (line: PurchaseLine) => FieldRow[]
}

const defineEnquiry = (kind: EnquiryKind) =>
  defineDocument<Enquiry>({
    title: kind.title,
    load: (enquiryId) => kind.load({ enquiryId }),
    keys: (_enquiry, id) => ({ id }),
    loadOperations: (id) => billOperateHis.commonBillOperateHis({ id, billType: kind.billType }),
    sheets: (enquiry) => [
      {
        title: 'oil.oilApply.basicInfo',
        facts: kind.facts(
          enquiry,
          openingRuleOf(enquiry),
          period(enquiry.inquiryEffectiveStart, enquiry.inquiryEffectiveEnd) ?? undefined,
        ),
        files: { label: kind.filesLabel, ids: enquiry.appendixId },
      },
      {
        title: kind.suppliersTitle,
        groups: supplierGroup(
          (enquiry.vendorList ?? []).map((supplier) => ({
            ...supplier,
            name: supplier.vendorName,
            total: supplier.afterDiscountLower,
          })),
        ),
      },
      {
        title: 'cg.voyagePurchase.enquiryDetail',
        groups: (enquiry.deviceList ?? []).map((group) => ({
          head: kind.groupRows(group),
          lines: (group.partList ?? []).map((line) => ({
            title: fieldRow('', kind.lineName(line)),
            rows: kind.lineRows(line),
          })),
        })),
      },
    ],
  })

export const SpareInquiryDetail = defineEnquiry({
  title: 'cg.sparePurchase.spareInquiryDetail',
  load: purSpEnquiryInfo.selectDetail,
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
  filesLabel: 'common.appends',
  suppliersTitle: 'cg.sparePurchase.supplier',
  groupRows: (group) => deviceRows(group, ''),
  lineName: (line) => line.spName,
  lineRows: (line) => [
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

const commonFacts: EnquiryKind['facts'] = (enquiry, opening, period) => [
  fieldRow('cg.sparePurchase.vesselName', enquiry.vesselName),
  fieldRow('cg.materialPurchase.title', enquiry.title),
  fieldRow('cg.materialPurchase.purchaseTypeName', enquiry.purchaseTypeName),
  fieldRow('cg.materialPurchase.openParityWay', opening, { ifMissing: enquiry.openParityWay ? '' : '--' }),
  fieldRow('cg.oilPurchase.inquiryStartEnd', period),
  fieldRow('cg.sparePurchase.demandPlace', enquiry.demandPlace),
  fieldRow('cg.sparePurchase.demandDate', enquiry.demandDate),
  fieldRow('cg.sparePurchase.remark', enquiry.remark),
]

export const MaterialInquiryDetail = defineEnquiry({
  title: 'cg.materialPurchase.materialInquiryDetail',
  load: purMaEnquiryInfo.selectDetail,
  billType: 'PURCHASE-MAT-TYPE-ENQUIRY',
  facts: commonFacts,
  filesLabel: 'cg.oilPurchase.appendix',
  suppliersTitle: 'cg.materialPurchase.supplier',
  groupRows: (group) => [fieldRow('cg.materialPurchase.maTypeName', group.maTypeName)],
  lineName: (line) => line.materialName,
  lineRows: (line) => [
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

export const VoyageInquiryDetail = defineEnquiry({
  title: 'cg.voyagePurchase.mapInquiryDetail',
  load: purMapEnquiryInfo.selectDetail,
  billType: 'PURCHASE-MAP-TYPE-ENQUIRY',
  facts: commonFacts,
  filesLabel: 'cg.oilPurchase.appendix',
  suppliersTitle: 'cg.sparePurchase.supplier',
  groupRows: (group) => [fieldRow('cg.materialPurchase.maTypeName', group.mcTypeName)],
  lineName: (line) => line.mcName,
  lineRows: (line) => [
    ...publicationRows(line),
    ...halfRows(fieldRow('cg.voyagePurchase.verifyQuantity', line.verifyQuantity, { ifMissing: '' })),
    fieldRow('cg.sparePurchase.remark', line.remark, { ifMissing: '' }),
    filesRow('cg.oilPurchase.appendix', line.appendixId),
  ],
})
