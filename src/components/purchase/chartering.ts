import {
  type CharterEnquiry,
  type CharterQuotation,
  purchaseCharteringEnquiryInfo,
  purchaseCharteringQuotationInfo,
} from '../../api/purchase'
import { rowsOf } from '../../api/request'
import { getOfferDeadlineText } from '../../utils/deadline'
import { getStatusOptions, ownCompany } from '../../utils/options'
import { documentOf } from '../common/documents/documentOf'
import { countFiles } from '../common/files/files'
import { listOf } from '../common/lists/listOf'
import { halves, known, labelled, yesOrNo } from '../common/rows/fields'

// Ships are sought for a cargo: enquiries for them, and what is asked for the voyage.

export const inquiryList = listOf({
  title: 'route.charterInquiry',
  ask: purchaseCharteringEnquiryInfo.getPageByCondition,
  query: () => ({ ...ownCompany(), companyId: '', statusFlag: '' }),
  filters: () => ({ statusFlag: getStatusOptions(purchaseCharteringEnquiryInfo.getStatusList) }),
  end: '',
  heading: (row) => labelled('询价单号') + (row.enquiryNo ?? ''),
  rows: (row) => [
    known('route.loadingPort', row.loadPort),
    known('route.portDischarge', row.dischargePort),
    ...halves(known('route.makeDate', row.makeDate), known('route.makeUserName', row.makeUser)),
    known('route.cargoQuantity', row.cargoQuantity),
  ],
  state: (row) => known('route.state', row.status),
  opens: 'inquiryDetail',
})

export const quotationList = listOf({
  title: 'route.charterQuotation',
  ask: purchaseCharteringQuotationInfo.getPageByCondition,
  query: () => ({ ...ownCompany(), companyId: '', queryStatus: '' }),
  filters: () => ({ queryStatus: getStatusOptions(purchaseCharteringQuotationInfo.getStatusByCompId) }),
  end: '',
  heading: (row) => labelled('询价单号') + (row.inquiryNo ?? ''),
  rows: (row) => [
    known('route.loadingPort', row.loadPort),
    known('route.portDischarge', row.dischargePort),
    ...halves(
      known('route.cargoQuantity', row.cargoQuantity),
      known('route.remainingDaysQuotation', getOfferDeadlineText(row.offerEndDate)),
    ),
  ],
  parts: (row) =>
    rowsOf(row.children).map((quotation) => ({
      rows: [
        known('route.quotationNo', quotation.quotationNo),
        known('route.supplier', quotation.supplierName),
        known('route.state', quotation.status),
      ],
      args: { id: quotation.id },
    })),
  opens: 'quotationDetail',
})

/** A span of days, of which either end may be open. */
const span = (from?: string | null, to?: string | null) => `${from || '--'}~${to || '--'}`

/** What the ship must carry from where to where. */
const cargo = (one: Partial<CharterQuotation>) => [
  known('route.descriptionGoods', one.cargoName),
  known('route.cargoQuantity', one.cargoQuantity),
  known('route.loadingPort', one.loadPort),
  known('route.portDischarge', one.dischargePort),
]
const clauses = (one: Partial<CharterQuotation>) => [
  known('route.draftrestriction', one.draftLimitation),
  known('route.termsShipment', one.loadDischargeClause),
]

export const inquiryDetail = documentOf<CharterEnquiry, { files: number }>({
  title: 'route.charterInquiryDetail',
  ask: (enquiryId) => purchaseCharteringEnquiryInfo.getPurchaseInfoById({ enquiryId }),
  keys: ({ charteringInfo }) => ({ id: charteringInfo?.id }),
  looks: { files: ({ charteringInfo }) => countFiles(charteringInfo?.appendixId) },
  sheets({ charteringInfo, charteringDetail }, { files }) {
    const info = charteringInfo ?? {}
    return [
      {
        title: '基本信息',
        facts: [
          known('route.companyName', info.compName),
          known('route.makeUserName', info.makeUser),
          ...cargo(info),
          known('route.dateOffer', span(info.offerStartDate, info.offerEndDate)),
          known('route.laydays', span(info.laydaysStart, info.laydaysEnd)),
          ...clauses(info),
          known('route.interestRate', info.intentionFare),
          known('common.remark', info.remark),
        ],
        files: { label: 'common.appends', ids: info.appendixId, count: files },
      },
      {
        title: '服务商信息',
        groups: charteringDetail?.length
          ? [
              {
                lines: charteringDetail.map((offer) => ({
                  title: known('', offer.supplier),
                  rows: [
                    known('route.totalOffer', offer.totalOffer),
                    known('route.state', offer.status),
                    known('common.remark', offer.remark),
                  ],
                })),
              },
            ]
          : [],
      },
      { title: '船舶要求', text: info.shipRequired },
    ]
  },
})

const day = (time?: string | null) => time?.slice(0, 10)

export const quotationDetail = documentOf<CharterQuotation, { files: number }>({
  title: 'route.charterQuotationDetail',
  ask: (id) => purchaseCharteringQuotationInfo.getOneById({ id }),
  keys: ({ id }) => ({ id }),
  looks: { files: ({ appendixId }) => countFiles(appendixId) },
  sheets: (quotation, { files }) => [
    {
      title: '基本信息',
      facts: [
        known('route.companyName', quotation.compName),
        known('route.service', quotation.supplierName),
        ...cargo(quotation),
        known('route.dateOffer', span(day(quotation.offerStartDate), day(quotation.offerEndDate))),
        known('route.laydays', span(day(quotation.laydaysStart), day(quotation.laydaysEnd))),
        ...clauses(quotation),
        known('route.whetherApplicableShips', yesOrNo(String(quotation.suitableVesselFlag) === '1')),
        known('route.shipsName', quotation.vesselName),
        known('route.transFee', quotation.freight),
        known('route.demurrageDispatchRate', quotation.despatchRate),
        known('route.currency', quotation.currencyValue),
        known('common.remark', quotation.remark),
      ],
      files: { label: 'common.appends', ids: quotation.appendixId, count: files },
    },
    { title: '船舶要求', text: quotation.shipRequired },
  ],
})
