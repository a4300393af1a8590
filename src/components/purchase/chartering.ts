import { billOperateHis } from '../../api/approval'
import {
  type CharterEnquiry,
  type CharterQuotation,
  purchaseCharteringEnquiryInfo,
  purchaseCharteringQuotationInfo,
} from '../../api/purchase'
import { rowsOf } from '../../api/request'
import { ownCompany } from '../../app/account'
import { getStatusOptions } from '../../app/options'
import { getOfferDeadlineText } from '../../utils/deadline'
import { documentOf, ungrouped } from '../common/documents/documentOf'
import { withoutResults } from '../common/documents/withoutResults'
import { listOf } from '../common/lists/listOf'
import { fact, halves, headed, yesOrNo } from '../common/rows/fields'

// Ships are sought for a cargo: enquiries for them, and what is asked for the voyage.

export const inquiryList = listOf({
  title: 'route.charterInquiry',
  ask: purchaseCharteringEnquiryInfo.getPageByCondition,
  query: () => ({ ...ownCompany(), companyId: '', statusFlag: '' }),
  filters: () => ({ statusFlag: getStatusOptions(purchaseCharteringEnquiryInfo.getStatusList) }),
  end: '',
  heading: (row) => headed('询价单号', row.enquiryNo),
  rows: (row) => [
    fact('route.loadingPort', row.loadPort),
    fact('route.portDischarge', row.dischargePort),
    ...halves(fact('route.makeDate', row.makeDate), fact('route.makeUserName', row.makeUser)),
    fact('route.cargoQuantity', row.cargoQuantity, { zero: '--' }),
  ],
  state: (row) => fact('route.state', row.status),
  opens: 'inquiryDetail',
})

export const quotationList = listOf({
  title: 'route.charterQuotation',
  ask: purchaseCharteringQuotationInfo.getPageByCondition,
  query: () => ({ ...ownCompany(), companyId: '', queryStatus: '' }),
  filters: () => ({ queryStatus: getStatusOptions(purchaseCharteringQuotationInfo.getStatusByCompId) }),
  end: '',
  heading: (row) => headed('询价单号', row.inquiryNo),
  rows: (row) => [
    fact('route.loadingPort', row.loadPort),
    fact('route.portDischarge', row.dischargePort),
    ...halves(
      fact('route.cargoQuantity', row.cargoQuantity, { zero: '--' }),
      fact('route.remainingDaysQuotation', getOfferDeadlineText(row.offerEndDate)),
    ),
  ],
  parts: (row) =>
    rowsOf(row.children).map((quotation) => ({
      rows: [
        fact('route.quotationNo', quotation.quotationNo),
        fact('route.supplier', quotation.supplierName),
        fact('route.state', quotation.status),
      ],
      args: { id: quotation.id },
    })),
  opens: 'quotationDetail',
})

/** A span of days, of which either end may be open. */
const span = (from?: string | null, to?: string | null) => `${from || '--'}~${to || '--'}`

/** What the ship must carry from where to where. */
const cargo = (one: Partial<CharterQuotation>) => [
  fact('route.descriptionGoods', one.cargoName),
  fact('route.cargoQuantity', one.cargoQuantity, { zero: '--' }),
  fact('route.loadingPort', one.loadPort),
  fact('route.portDischarge', one.dischargePort),
]
const clauses = (one: Partial<CharterQuotation>) => [
  fact('route.draftrestriction', one.draftLimitation, { zero: '--' }),
  fact('route.termsShipment', one.loadDischargeClause),
]

export const inquiryDetail = documentOf<CharterEnquiry>({
  title: 'route.charterInquiryDetail',
  ask: (enquiryId) => purchaseCharteringEnquiryInfo.getPurchaseInfoById({ enquiryId }),
  keys: ({ charteringInfo }) => ({ id: charteringInfo?.id }),
  operations: (id) => withoutResults(billOperateHis.commonBillOperateHis({ id })),
  sheets({ charteringInfo, charteringDetail }) {
    const info = charteringInfo ?? {}
    return [
      {
        title: '基本信息',
        facts: [
          fact('route.companyName', info.compName),
          fact('route.makeUserName', info.makeUser),
          ...cargo(info),
          fact('route.dateOffer', span(info.offerStartDate, info.offerEndDate)),
          fact('route.laydays', span(info.laydaysStart, info.laydaysEnd)),
          ...clauses(info),
          fact('route.interestRate', info.intentionFare, { zero: '--' }),
          fact('common.remark', info.remark),
        ],
        files: { label: 'common.appends', ids: info.appendixId, mayBeGone: true },
      },
      {
        title: '服务商信息',
        groups: ungrouped(
          charteringDetail?.map((offer) => ({
            title: fact('', offer.supplier),
            rows: [
              fact('route.totalOffer', offer.totalOffer, { zero: '--' }),
              fact('route.state', offer.status),
              fact('common.remark', offer.remark),
            ],
          })),
        ),
      },
      { title: '船舶要求', text: info.shipRequired },
    ]
  },
})

const day = (time?: string | null) => time?.slice(0, 10)

export const quotationDetail = documentOf<CharterQuotation>({
  title: 'route.charterQuotationDetail',
  ask: (id) => purchaseCharteringQuotationInfo.getOneById({ id }),
  keys: ({ id }) => ({ id }),
  operations: (id) => withoutResults(billOperateHis.commonBillOperateHis({ id })),
  sheets: (quotation) => [
    {
      title: '基本信息',
      facts: [
        fact('route.companyName', quotation.compName),
        fact('route.service', quotation.supplierName),
        ...cargo(quotation),
        fact('route.dateOffer', span(day(quotation.offerStartDate), day(quotation.offerEndDate))),
        fact('route.laydays', span(day(quotation.laydaysStart), day(quotation.laydaysEnd))),
        ...clauses(quotation),
        fact('route.whetherApplicableShips', yesOrNo(String(quotation.suitableVesselFlag) === '1')),
        fact('route.shipsName', quotation.vesselName),
        fact('route.transFee', quotation.freight, { zero: '--' }),
        fact('route.demurrageDispatchRate', quotation.despatchRate, { zero: '--' }),
        fact('route.currency', quotation.currencyValue),
        fact('common.remark', quotation.remark),
      ],
      files: { label: 'common.appends', ids: quotation.appendixId, mayBeGone: true },
    },
    { title: '船舶要求', text: quotation.shipRequired },
  ],
})
