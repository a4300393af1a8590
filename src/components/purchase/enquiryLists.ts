import {
  type ComparisonRow,
  type EnquiryRow,
  purchaseOilEnquiryInfo,
  purchaseOilOfferInfo,
  purchaseOilParityInfo,
  purMaEnquiryInfo,
  purMaParityInfo,
  purMapEnquiryInfo,
  purMapParityInfo,
  purMapQuotesInfo,
  purMaQuotesInfo,
  purSpEnquiryInfo,
  purSpParityInfo,
  purSpQuotesInfo,
  type QuotedEnquiryRow,
} from '../../api/purchase'
import { rowsOf } from '../../api/request'
import { ownCompany } from '../../app/account'
import { getPendingTrackAllOptions, getPurchaseStatusOptions, getUserVesselOptions } from '../../app/options'
import { phrase } from '../../i18n'
import { getDeadlineText } from '../../utils/deadline'
import { defineList } from '../common/lists/defineList'
import type { ListConfig } from '../common/lists/TableList.vue'
import type { Query } from '../common/lists/usePagedList'
import { type FieldRow, fieldRow, halfRows, labelledHeading } from '../common/rows/fields'
import { openingRuleOf } from './openingRules'

// The lists of the first three steps of a purchase: enquiries, quotations and price comparisons.

/** How a list differs by the kind of goods. */
type ListOptions<Row> = Pick<ListConfig<Row>, 'title' | 'load' | 'opens'>

const newestFirst = { orderColunm: 'makeDate', order: 'desc' }
/** The filters for the ship and the status. `statusKind` selects the statuses that the server returns. */
const shipAndStatus = (statusKind: number) => () => ({
  vesselId: getUserVesselOptions(),
  status: getPurchaseStatusOptions(statusKind),
})

const defineEnquiryList = (
  statusKind: number,
  order: Query<'orderColunm' | 'order'>,
  options: ListOptions<EnquiryRow> & { content: (row: EnquiryRow) => FieldRow; status: string },
) =>
  defineList({
    ...options,
    query: () => ({ ...ownCompany(), vesselId: '', status: '', ...order }),
    filters: shipAndStatus(statusKind),
    heading: (row) => row.title,
    rows: (row) => [
      ...halfRows(
        fieldRow('cg.oilPurchase.vesselName', row.vesselName, { ifMissing: '' }),
        fieldRow('cg.oilPurchase.makeUserName', row.makeUserName, { ifMissing: '' }),
        fieldRow('cg.oilPurchase.enquiryNo', row.enquiryNo, { ifMissing: '' }),
        fieldRow('cg.oilPurchase.makeDate', row.makeDate, { ifMissing: '' }),
      ),
      options.content(row),
    ],
    state: (row) => fieldRow(options.status, row.statusName, { ifMissing: '' }),
    args: ({ enquiryId }) => ({ id: enquiryId }),
  })

export const SpareInquiryList = defineEnquiryList(1, newestFirst, {
  title: () => phrase('cg.sparePurchase.spare', 'cg.sparePurchase.inquirySheet'),
  load: purSpEnquiryInfo.selectPage,
  content: (row) => fieldRow('cg.sparePurchase.applyContent', row.deviceName),
  status: 'cg.oilPurchase.status',
  opens: 'SpareInquiryDetail',
})
export const MaterialInquiryList = defineEnquiryList(
  11,
  {},
  {
    title: 'cg.materialPurchase.materialInquiry',
    load: purMaEnquiryInfo.selectPage,
    content: (row) => fieldRow('cg.materialPurchase.applyContent', row.deviceName, { ifMissing: '' }),
    status: 'cg.sparePurchase.status',
    opens: 'MaterialInquiryDetail',
  },
)
export const VoyageInquiryList = defineEnquiryList(21, newestFirst, {
  title: 'cg.voyagePurchase.mapInquiry',
  load: purMapEnquiryInfo.selectPage,
  content: (row) => fieldRow('cg.materialPurchase.applyContent', row.deviceName, { ifMissing: '' }),
  status: 'cg.sparePurchase.status',
  opens: 'VoyageInquiryDetail',
})

/** `statusFlag` is always sent empty. */
const oilQuery = () => ({ ...ownCompany(), vesselId: '', statusFlag: '', status: undefined })

export const OilInquiryList = defineList({
  title: () => phrase('cg.oilPurchase.oil', 'cg.oilPurchase.inquirySheet'),
  load: purchaseOilEnquiryInfo.getPageByCondition,
  query: oilQuery,
  filters: shipAndStatus(31),
  heading: (row) => row.oilNameAndMark,
  rows: (row) => [
    ...halfRows(
      fieldRow('cg.oilPurchase.vesselName', row.vesselName, { ifMissing: '' }),
      fieldRow('cg.oilPurchase.makeUserName', row.makeUser, { ifMissing: '' }),
      fieldRow('cg.oilPurchase.enquiryNo', row.enquiryNo, { ifMissing: '' }),
      fieldRow('cg.oilPurchase.makeDate', row.makeDate, { ifMissing: '' }),
    ),
    fieldRow('cg.oilPurchase.voyageNo', row.voyageNumber),
  ],
  state: (row) => fieldRow('cg.oilPurchase.status', row.statusName, { ifMissing: '' }),
  opens: 'OilInquiryDetail',
})

const defineQuotationList = (
  statusKind: number,
  order: Query<'orderColunm' | 'order'>,
  options: ListOptions<QuotedEnquiryRow>,
) =>
  defineList({
    ...options,
    query: () => ({ ...ownCompany(), vesselId: '', status: '', ...order }),
    filters: shipAndStatus(statusKind),
    heading: (row) => row.vesselName,
    rows: (row) => [
      ...halfRows(
        fieldRow('cg.oilPurchase.enquiryNo', row.enquiryNo, { ifMissing: '' }),
        fieldRow('cg.sparePurchase.surplusDay', getDeadlineText(row.inquiryEffectiveEnd), { ifMissing: '' }),
      ),
      fieldRow('cg.oilPurchase.inquiryEnd', row.inquiryEffectiveEnd, { ifMissing: '' }),
    ],
    parts: (row) =>
      rowsOf(row.quotesVendorList).map((quotation) => ({
        rows: [
          fieldRow('cg.sparePurchase.supplier', quotation.vendorName, { ifMissing: '' }),
          fieldRow('cg.oilPurchase.quotationNo', quotation.quotesNo, { ifMissing: '' }),
          ...halfRows(
            fieldRow(
              'cg.sparePurchase.linkman',
              `${quotation.linkMan ?? ''} ${quotation.mobileNumber ?? ''}`.trim(),
              { ifMissing: '' },
            ),
            fieldRow('cg.sparePurchase.status', quotation.statusName, { ifMissing: '' }),
          ),
        ],
        args: { id: quotation.quotesId },
      })),
  })

export const SpareQuotationList = defineQuotationList(2, newestFirst, {
  title: 'cg.sparePurchase.spareQuotation',
  load: purSpQuotesInfo.selectPage,
  opens: 'SpareQuotationDetail',
})
export const MaterialQuotationList = defineQuotationList(
  2,
  {},
  {
    title: 'cg.materialPurchase.materialQuotation',
    load: purMaQuotesInfo.selectPage,
    opens: 'MaterialQuotationDetail',
  },
)
export const VoyageQuotationList = defineQuotationList(22, newestFirst, {
  title: 'cg.voyagePurchase.mapQuotation',
  load: purMapQuotesInfo.selectPage,
  opens: 'VoyageQuotationDetail',
})

export const OilQuotationList = defineList({
  title: () => phrase('cg.oilPurchase.oil', 'cg.oilPurchase.quotation'),
  load: purchaseOilOfferInfo.getPageBy,
  query: oilQuery,
  filters: shipAndStatus(42),
  heading: (row) => row.oilNameAndMark,
  rows: (row) =>
    halfRows(
      fieldRow('cg.oilPurchase.vesselName', row.vesselName, { ifMissing: '' }),
      fieldRow('cg.oilPurchase.voyageNo', row.voyageNumber, { ifMissing: '' }),
      fieldRow('cg.oilPurchase.enquiryNo', row.enquiryNo, { ifMissing: '' }),
      fieldRow('cg.oilPurchase.quotationSurplusDay', row.days, { ifMissing: '' }),
    ),
  parts: (row) =>
    rowsOf(row.detailList).map((offer) => ({
      rows: [
        fieldRow('cg.oilPurchase.oilSupplier', offer.vendorName),
        ...halfRows(
          fieldRow('cg.oilPurchase.quotationNo', offer.offerNo),
          fieldRow('route.state', offer.statusName),
        ),
      ],
      args: { id: offer.id },
    })),
  opens: 'OilQuotationDetail',
})

/** Defines the list of comparisons for any goods except oil. */
const defineComparisonList = (statusKind: number, content: string, options: ListOptions<ComparisonRow>) =>
  defineList({
    ...options,
    query: () => ({ ...ownCompany(), queryType: '1', vesselId: '', status: '', appType: 'app' }),
    filters: () => ({ queryType: getPendingTrackAllOptions(), ...shipAndStatus(statusKind)() }),
    heading: (row) => labelledHeading('cg.spareParity.parityNo', row.enquiryNo),
    rows: (row) => [
      ...halfRows(
        fieldRow('cg.spareParity.vesselName', row.vesselName),
        fieldRow('cg.spareParity.openComparison', openingRuleOf(row) || row.openParityWay),
        fieldRow('cg.spareParity.makeUserName', row.makeUserName),
        fieldRow('cg.spareParity.makeDate', row.makeDate),
      ),
      fieldRow(content, row.deviceName),
    ],
    state: (row) => fieldRow('cg.sparePurchase.status', row.statusName),
    args: ({ enquiryId }) => ({ enquiryId }),
  })

export const spareParityList = defineComparisonList(3, 'cg.spareParity.purchaseContent', {
  title: 'cg.spareParity.spareParityList',
  load: purSpParityInfo.selectPage,
  opens: 'spareParityDetail',
})
export const MaterialParityList = defineComparisonList(13, 'cg.spareParity.purchaseContent', {
  title: 'cg.materialParity.materialParityList',
  load: purMaParityInfo.selectPage,
  opens: 'MaterialParityDetail',
})
export const voyageParityList = defineComparisonList(33, 'cg.voyageParity.purchaseContent', {
  title: 'cg.voyageParity.voyageParityList',
  load: purMapParityInfo.selectPage,
  opens: 'voyageParityDetail',
})

export const OilParityList = defineList({
  title: 'cg.oilParity.oilParityList',
  load: purchaseOilParityInfo.getPageBy,
  query: () => ({ ...ownCompany(), statusFlagArr: '1', vesselId: '', statusFlag: '', appType: 'app' }),
  filters: () => ({
    statusFlagArr: getPendingTrackAllOptions(),
    vesselId: getUserVesselOptions(),
    statusFlag: getPurchaseStatusOptions(23),
  }),
  heading: (row) => row.oilNameAndMark,
  rows: (row) =>
    halfRows(
      fieldRow('cg.oilParity.parityNo', row.enquiryNo),
      fieldRow('cg.oilParity.vesselName', row.vesselName),
      fieldRow('cg.oilParity.voyageNo', row.voyageNumber),
      fieldRow('cg.oilParity.openComparison', openingRuleOf(row) || row.openParityWay),
      fieldRow('cg.oilParity.makeUserName', row.makeUser),
      fieldRow('cg.oilParity.makeDate', row.makeDate),
    ),
  state: (row) => fieldRow('cg.sparePurchase.status', row.status),
  opens: 'OilParityDetail',
})
