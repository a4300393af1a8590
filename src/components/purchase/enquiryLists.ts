import {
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
import { listOf } from '../common/lists/listOf'
import type { ListEntry } from '../common/lists/TableList.vue'
import type { Query } from '../common/lists/usePagedList'
import { type FieldRow, fact, halves, headed } from '../common/rows/fields'
import { openingOf } from './openings'

// What ships need on its way to an order: enquiries, the quotations that come for them, and their comparison.

/** What tells the lists for different goods apart. */
type Own<Row> = Pick<ListEntry<Row>, 'title' | 'ask' | 'opens'>

const newestFirst = { orderColunm: 'makeDate', order: 'desc' }
const shipAndStatus = (kind: number) => () => ({
  vesselId: getUserVesselOptions(),
  status: getPurchaseStatusOptions(kind),
})

const goodsEnquiries = (
  kind: number,
  order: Query,
  own: Own<EnquiryRow> & { content: (row: EnquiryRow) => FieldRow; status: string },
) =>
  listOf({
    ...own,
    query: () => ({ ...ownCompany(), vesselId: '', status: '', ...order }),
    filters: shipAndStatus(kind),
    heading: (row) => row.title,
    rows: (row) => [
      ...halves(
        fact('cg.oilPurchase.vesselName', row.vesselName, { none: '' }),
        fact('cg.oilPurchase.makeUserName', row.makeUserName, { none: '' }),
        fact('cg.oilPurchase.enquiryNo', row.enquiryNo, { none: '' }),
        fact('cg.oilPurchase.makeDate', row.makeDate, { none: '' }),
      ),
      own.content(row),
    ],
    state: (row) => fact(own.status, row.statusName, { none: '' }),
    args: ({ enquiryId }) => ({ id: enquiryId }),
  })

export const SpareInquiryList = goodsEnquiries(1, newestFirst, {
  title: () => phrase('cg.sparePurchase.spare', 'cg.sparePurchase.inquirySheet'),
  ask: purSpEnquiryInfo.selectPage,
  content: (row) => fact('cg.sparePurchase.applyContent', row.deviceName),
  status: 'cg.oilPurchase.status',
  opens: 'SpareInquiryDetail',
})
export const MaterialInquiryList = goodsEnquiries(
  11,
  {},
  {
    title: 'cg.materialPurchase.materialInquiry',
    ask: purMaEnquiryInfo.selectPage,
    content: (row) => fact('cg.materialPurchase.applyContent', row.deviceName, { none: '' }),
    status: 'cg.sparePurchase.status',
    opens: 'MaterialInquiryDetail',
  },
)
export const VoyageInquiryList = goodsEnquiries(21, newestFirst, {
  title: 'cg.voyagePurchase.mapInquiry',
  ask: purMapEnquiryInfo.selectPage,
  content: (row) => fact('cg.materialPurchase.applyContent', row.deviceName, { none: '' }),
  status: 'cg.sparePurchase.status',
  opens: 'VoyageInquiryDetail',
})

/** The server is told a status only once somebody has chosen one, and another field for it is always empty. */
const oilQuery = () => ({ ...ownCompany(), vesselId: '', statusFlag: '' })

export const OilInquiryList = listOf({
  title: () => phrase('cg.oilPurchase.oil', 'cg.oilPurchase.inquirySheet'),
  ask: purchaseOilEnquiryInfo.getPageByCondition,
  query: oilQuery,
  filters: shipAndStatus(31),
  heading: (row) => row.oilNameAndMark,
  rows: (row) => [
    ...halves(
      fact('cg.oilPurchase.vesselName', row.vesselName, { none: '' }),
      fact('cg.oilPurchase.makeUserName', row.makeUser, { none: '' }),
      fact('cg.oilPurchase.enquiryNo', row.enquiryNo, { none: '' }),
      fact('cg.oilPurchase.makeDate', row.makeDate, { none: '' }),
    ),
    fact('cg.oilPurchase.voyageNo', row.voyageNumber),
  ],
  state: (row) => fact('cg.oilPurchase.status', row.statusName, { none: '' }),
  opens: 'OilInquiryDetail',
})

const goodsQuotations = (kind: number, order: Query, own: Own<QuotedEnquiryRow>) =>
  listOf({
    ...own,
    query: () => ({ ...ownCompany(), vesselId: '', status: '', ...order }),
    filters: shipAndStatus(kind),
    heading: (row) => row.vesselName,
    rows: (row) => [
      ...halves(
        fact('cg.oilPurchase.enquiryNo', row.enquiryNo, { none: '' }),
        fact('cg.sparePurchase.surplusDay', getDeadlineText(row.inquiryEffectiveEnd), { none: '' }),
      ),
      fact('cg.oilPurchase.inquiryEnd', row.inquiryEffectiveEnd, { none: '' }),
    ],
    parts: (row) =>
      rowsOf(row.quotesVendorList).map((quotation) => ({
        rows: [
          fact('cg.sparePurchase.supplier', quotation.vendorName, { none: '' }),
          fact('cg.oilPurchase.quotationNo', quotation.quotesNo, { none: '' }),
          ...halves(
            fact(
              'cg.sparePurchase.linkman',
              `${quotation.linkMan ?? ''} ${quotation.mobileNumber ?? ''}`.trim(),
              { none: '' },
            ),
            fact('cg.sparePurchase.status', quotation.statusName, { none: '' }),
          ),
        ],
        args: { id: quotation.quotesId },
      })),
  })

export const SpareQuotationList = goodsQuotations(2, newestFirst, {
  title: 'cg.sparePurchase.spareQuotation',
  ask: purSpQuotesInfo.selectPage,
  opens: 'SpareQuotationDetail',
})
export const MaterialQuotationList = goodsQuotations(
  2,
  {},
  {
    title: 'cg.materialPurchase.materialQuotation',
    ask: purMaQuotesInfo.selectPage,
    opens: 'MaterialQuotationDetail',
  },
)
export const VoyageQuotationList = goodsQuotations(22, newestFirst, {
  title: 'cg.voyagePurchase.mapQuotation',
  ask: purMapQuotesInfo.selectPage,
  opens: 'VoyageQuotationDetail',
})

export const OilQuotationList = listOf({
  title: () => phrase('cg.oilPurchase.oil', 'cg.oilPurchase.quotation'),
  ask: purchaseOilOfferInfo.getPageBy,
  query: oilQuery,
  filters: shipAndStatus(42),
  heading: (row) => row.oilNameAndMark,
  rows: (row) =>
    halves(
      fact('cg.oilPurchase.vesselName', row.vesselName, { none: '' }),
      fact('cg.oilPurchase.voyageNo', row.voyageNumber, { none: '' }),
      fact('cg.oilPurchase.enquiryNo', row.enquiryNo, { none: '' }),
      fact('cg.oilPurchase.quotationSurplusDay', row.days, { none: '' }),
    ),
  parts: (row) =>
    rowsOf(row.detailList).map((offer) => ({
      rows: [
        fact('cg.oilPurchase.oilSupplier', offer.vendorName),
        ...halves(fact('cg.oilPurchase.quotationNo', offer.offerNo), fact('route.state', offer.statusName)),
      ],
      args: { id: offer.id },
    })),
  opens: 'OilQuotationDetail',
})

const handled = { queryType: '1', vesselId: '', status: '' }

/** The comparisons for all goods but oil. */
const goodsComparisons = (kind: number, content: string, own: Own<EnquiryRow>) =>
  listOf({
    ...own,
    query: () => ({ ...ownCompany(), ...handled, appType: 'app' }),
    filters: () => ({ queryType: getPendingTrackAllOptions(), ...shipAndStatus(kind)() }),
    heading: (row) => headed('cg.spareParity.parityNo', row.enquiryNo),
    rows: (row) => [
      ...halves(
        fact('cg.spareParity.vesselName', row.vesselName),
        fact('cg.spareParity.openComparison', openingOf(row) || row.openParityWay),
        fact('cg.spareParity.makeUserName', row.makeUserName),
        fact('cg.spareParity.makeDate', row.makeDate),
      ),
      fact(content, row.deviceName),
    ],
    state: (row) => fact('cg.sparePurchase.status', row.statusName),
    args: ({ enquiryId }) => ({ enquiryId }),
  })

export const spareParityList = goodsComparisons(3, 'cg.spareParity.purchaseContent', {
  title: 'cg.spareParity.spareParityList',
  ask: purSpParityInfo.selectPage,
  opens: 'spareParityDetail',
})
export const MaterialParityList = goodsComparisons(13, 'cg.spareParity.purchaseContent', {
  title: 'cg.materialParity.materialParityList',
  ask: purMaParityInfo.selectPage,
  opens: 'MaterialParityDetail',
})
export const voyageParityList = goodsComparisons(33, 'cg.voyageParity.purchaseContent', {
  title: 'cg.voyageParity.voyageParityList',
  ask: purMapParityInfo.selectPage,
  opens: 'voyageParityDetail',
})

export const OilParityList = listOf({
  title: 'cg.oilParity.oilParityList',
  ask: purchaseOilParityInfo.getPageBy,
  query: () => ({ ...ownCompany(), statusFlagArr: '1', vesselId: '', statusFlag: '', appType: 'app' }),
  filters: () => ({
    statusFlagArr: getPendingTrackAllOptions(),
    vesselId: getUserVesselOptions(),
    statusFlag: getPurchaseStatusOptions(23),
  }),
  heading: (row) => row.oilNameAndMark,
  rows: (row) =>
    halves(
      fact('cg.oilParity.parityNo', row.enquiryNo),
      fact('cg.oilParity.vesselName', row.vesselName),
      fact('cg.oilParity.voyageNo', row.voyageNumber),
      fact('cg.oilParity.openComparison', openingOf(row) || row.openParityWay),
      fact('cg.oilParity.makeUserName', row.makeUser),
      fact('cg.oilParity.makeDate', row.makeDate),
    ),
  state: (row) => fact('cg.sparePurchase.status', row.status),
  opens: 'OilParityDetail',
})
