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
import { defineDocument, singleGroup } from '../common/documents/defineDocument'
import { withoutStepResults } from '../common/documents/withoutStepResults'
import { defineList } from '../common/lists/defineList'
import { fieldRow, halfRows, labelledHeading, yesOrNo } from '../common/rows/fields'

// Chartering a ship for a cargo: enquiries, and the quotations for them.

export const inquiryList = defineList({
  title: 'route.charterInquiry',
  load: purchaseCharteringEnquiryInfo.getPageByCondition,
  query: () => ({ ...ownCompany(), companyId: '', statusFlag: '' }),
  filters: () => ({ statusFlag: getStatusOptions(purchaseCharteringEnquiryInfo.getStatusList) }),
  endText: '',
  heading: (row) => labelledHeading('询价单号', row.enquiryNo),
  rows: (row) => [
    fieldRow('route.loadingPort', row.loadPort),
    fieldRow('route.portDischarge', row.dischargePort),
    ...halfRows(fieldRow('route.makeDate', row.makeDate), fieldRow('route.makeUserName', row.makeUser)),
    fieldRow('route.cargoQuantity', row.cargoQuantity, { ifZero: '--' }),
  ],
  state: (row) => fieldRow('route.state', row.status),
  opens: 'inquiryDetail',
})

export const quotationList = defineList({
  title: 'route.charterQuotation',
  load: purchaseCharteringQuotationInfo.getPageByCondition,
  query: () => ({ ...ownCompany(), companyId: '', queryStatus: '' }),
  filters: () => ({ queryStatus: getStatusOptions(purchaseCharteringQuotationInfo.getStatusByCompId) }),
  endText: '',
  heading: (row) => labelledHeading('询价单号', row.inquiryNo),
  rows: (row) => [
    fieldRow('route.loadingPort', row.loadPort),
    fieldRow('route.portDischarge', row.dischargePort),
    ...halfRows(
      fieldRow('route.cargoQuantity', row.cargoQuantity, { ifZero: '--' }),
      fieldRow('route.remainingDaysQuotation', getOfferDeadlineText(row.offerEndDate)),
    ),
  ],
  parts: (row) =>
    rowsOf(row.children).map((quotation) => ({
      rows: [
        fieldRow('route.quotationNo', quotation.quotationNo),
        fieldRow('route.supplier', quotation.supplierName),
        fieldRow('route.state', quotation.status),
      ],
      args: { id: quotation.id },
    })),
  opens: 'quotationDetail',
})

const period = (from?: string | null, to?: string | null) => `${from || '--'}~${to || '--'}`

const cargoRows = (document: Partial<CharterQuotation>) => [
  fieldRow('route.descriptionGoods', document.cargoName),
  fieldRow('route.cargoQuantity', document.cargoQuantity, { ifZero: '--' }),
  fieldRow('route.loadingPort', document.loadPort),
  fieldRow('route.portDischarge', document.dischargePort),
]
const clauseRows = (document: Partial<CharterQuotation>) => [
  fieldRow('route.draftrestriction', document.draftLimitation, { ifZero: '--' }),
  fieldRow('route.termsShipment', document.loadDischargeClause),
]

export const inquiryDetail = defineDocument<CharterEnquiry>({
  title: 'route.charterInquiryDetail',
  load: (enquiryId) => purchaseCharteringEnquiryInfo.getPurchaseInfoById({ enquiryId }),
  keys: ({ charteringInfo }) => ({ id: charteringInfo?.id }),
  loadOperations: (id) => withoutStepResults(billOperateHis.commonBillOperateHis({ id })),
  sheets({ charteringInfo, charteringDetail }) {
    const info = charteringInfo ?? {}
    return [
      {
        title: '基本信息',
        facts: [
          fieldRow('route.companyName', info.compName),
          fieldRow('route.makeUserName', info.makeUser),
          ...cargoRows(info),
          fieldRow('route.dateOffer', period(info.offerStartDate, info.offerEndDate)),
          fieldRow('route.laydays', period(info.laydaysStart, info.laydaysEnd)),
          ...clauseRows(info),
          fieldRow('route.interestRate', info.intentionFare, { ifZero: '--' }),
          fieldRow('common.remark', info.remark),
        ],
        files: { label: 'common.appends', ids: info.appendixId, mayBeDeleted: true },
      },
      {
        title: '服务商信息',
        groups: singleGroup(
          charteringDetail?.map((offer) => ({
            title: fieldRow('', offer.supplier),
            rows: [
              fieldRow('route.totalOffer', offer.totalOffer, { ifZero: '--' }),
              fieldRow('route.state', offer.status),
              fieldRow('common.remark', offer.remark),
            ],
          })),
        ),
      },
      { title: '船舶要求', text: info.shipRequired },
    ]
  },
})

const day = (time?: string | null) => time?.slice(0, 10)

export const quotationDetail = defineDocument<CharterQuotation>({
  title: 'route.charterQuotationDetail',
  load: (id) => purchaseCharteringQuotationInfo.getOneById({ id }),
  keys: ({ id }) => ({ id }),
  loadOperations: (id) => withoutStepResults(billOperateHis.commonBillOperateHis({ id })),
  sheets: (quotation) => [
    {
      title: '基本信息',
      facts: [
        fieldRow('route.companyName', quotation.compName),
        fieldRow('route.service', quotation.supplierName),
        ...cargoRows(quotation),
        fieldRow('route.dateOffer', period(day(quotation.offerStartDate), day(quotation.offerEndDate))),
        fieldRow('route.laydays', period(day(quotation.laydaysStart), day(quotation.laydaysEnd))),
        ...clauseRows(quotation),
        fieldRow('route.whetherApplicableShips', yesOrNo(String(quotation.suitableVesselFlag) === '1')),
        fieldRow('route.shipsName', quotation.vesselName),
        fieldRow('route.transFee', quotation.freight, { ifZero: '--' }),
        fieldRow('route.demurrageDispatchRate', quotation.despatchRate, { ifZero: '--' }),
        fieldRow('route.currency', quotation.currencyValue),
        fieldRow('common.remark', quotation.remark),
      ],
      files: { label: 'common.appends', ids: quotation.appendixId, mayBeDeleted: true },
    },
    { title: '船舶要求', text: quotation.shipRequired },
  ],
})
