import { byId, equals, pageOf } from '../../answers.ts'
import type { Endpoints } from '../../area.ts'
import { dateInDays, documentNumber } from '../../dates.ts'
import { newDocuments } from '../../documents.ts'
import type { Fleet } from '../../fleet/index.ts'
import { bilingual } from '../../words.ts'
import { contentOf, type Goods, type Group, totalOf, withPrices } from './goods.ts'
import { purchaseStateFields, purchaseStates } from './lookups.ts'

/** The terms of the suppliers. `markup` multiplies the usual price, `discount` is the percentage to pay. */
const terms = [
  {
    linkMan: bilingual('徐文博', 'Xu Wenbo'),
    mobileNumber: '13900000031',
    markup: 1,
    discount: 100,
    currencyId: 'USD',
    currencyName: bilingual('美元', 'USD'),
    exchangeRate: 0.1385,
    settlementFlag: '2',
    settlementFlagName: bilingual('货到付款', 'On delivery'),
    deliveryTerm: 20,
    deliveryPlace: bilingual('舟山港老塘山港区 5 号泊位', 'Laotangshan berth 5, Port of Zhoushan'),
  },
  {
    linkMan: bilingual('钟小婷', 'Zhong Xiaoting'),
    mobileNumber: '',
    markup: 1.08,
    discount: 100,
    currencyId: 'USD',
    currencyName: bilingual('美元', 'USD'),
    exchangeRate: 0.1385,
    settlementFlag: '3',
    settlementFlagName: bilingual('预付', 'In advance'),
    deliveryTerm: 28,
    deliveryPlace: bilingual('舟山', 'Zhoushan'),
  },
  {
    linkMan: '',
    mobileNumber: '',
    markup: 1.15,
    discount: 98,
    currencyId: 'CNY',
    currencyName: bilingual('人民币', 'CNY'),
    exchangeRate: 1,
    settlementFlag: '1',
    settlementFlagName: bilingual('月结', 'Monthly'),
    deliveryTerm: 15,
    deliveryPlace: bilingual('宁波', 'Ningbo'),
  },
]

const occasions = [
  bilingual('季度补充', 'Quarterly '),
  bilingual('坞修用', 'Dry-docking '),
  bilingual('到港急需', 'Urgent '),
  bilingual('年度', 'Yearly '),
]

type Ship = Fleet['ships'][number]

/** Gives each line an id, and the fields that `fieldsFor` returns for its group and line index. */
const withLineIds = <Fields extends object>(
  id: string,
  groups: Group[],
  fieldsFor: (groupIndex: number, index: number) => Fields,
) =>
  groups.map((group, groupIndex) => ({
    ...group,
    partList: group.partList.map((line, index) => ({
      ...line,
      id: `${id}-${groupIndex}-${index}`,
      ...fieldsFor(groupIndex, index),
    })),
  }))

/** The groups of a quotation that a comparison has selected. */
const acceptedGroups = <QuotationGroup extends { partList: { id: string }[] }>(
  quotation: { deviceList: QuotationGroup[] },
  deviceList: { partList: { quotesDetailId: string }[] }[],
) =>
  quotation.deviceList.filter(({ partList }, groupIndex) =>
    deviceList[groupIndex].partList.some((line, index) => line.quotesDetailId === partList[index].id),
  )

const afterDiscount = (total: number, discount: number) => Number(((total * discount) / 100).toFixed(2))

/** The accepted part of a quotation, from which an order is created. */
export interface AcceptedQuotation {
  billNo: string
  vesselId: string
  vesselName: string
  deviceName: string
  deviceList: Group[]
  [term: string]: unknown
}

/** Enquiries, quotations and price comparisons. An approved comparison creates orders. */
export function addEnquiries(
  endpoints: Endpoints,
  fleet: Fleet,
  goods: Goods,
  createOrder: (accepted: AcceptedQuotation) => void,
) {
  const groups = goods.groupsIn(fleet)
  const files = fleet.files.addSamples(bilingual('询价说明.pdf', 'Notes on the inquiry.pdf'))
  const [, quoted, notChosen] = purchaseStates.quotes
  const [, open, closed] = purchaseStates.enquiry
  const stateOf = ({ status, statusName, statusNameEn }: typeof quoted) => ({
    status,
    statusName: bilingual(statusName, statusNameEn),
  })

  /** An enquiry with its quotations. An open one doesn't have all of them yet. */
  function newEnquiry(id: string, index: number, ship: Ship, daysLeft: number) {
    const isOpen = daysLeft >= 0
    const enquiry = {
      enquiryNo: documentNumber('XJ', dateInDays(daysLeft - 10), 402 - 7 * index),
      title: `${occasions[index % occasions.length]}${goods.word}${bilingual('询价', ' inquiry')}`,
      makeUserName: fleet.person('wanglei').staffName,
      makeDate: dateInDays(daysLeft - 10),
      deviceName: contentOf(groups),
      purchaseType: bilingual('常规采购', 'Ordinary purchase'),
      purchaseTypeName: bilingual('常规采购', 'Ordinary purchase'),
      openParityWay: String((index % 3) + 1),
      inquiryEffectiveStart: dateInDays(daysLeft - 10),
      inquiryEffectiveEnd: `${dateInDays(daysLeft)} 23:59:59`,
      demandPlace: bilingual('舟山港老塘山港区', 'Laotangshan, Port of Zhoushan'),
      demandDate: dateInDays(daysLeft + 25),
      appendixId: index ? '' : files,
    }
    const suppliers = terms.slice(0, isOpen ? 1 + (index % 2) : 3)
    const quotesList = suppliers.map((supplier, supplierIndex) => {
      const quotesId = `${id}-quotation-${supplierIndex + 1}`
      const deviceList = withLineIds(
        quotesId,
        withPrices(groups, supplier.markup * supplier.exchangeRate),
        () => ({}),
      )
      const total = Number(totalOf(deviceList))
      return {
        ...supplier,
        ...enquiry,
        quotesId,
        vendorName: goods.bidders[supplierIndex],
        transFee: supplierIndex === 1 ? null : goods.transFee,
        quotesNo: `${enquiry.enquiryNo.replace('XJ', 'BJ')}-${supplierIndex + 1}`,
        vesselName: ship.vesselName,
        demandDate: dateInDays(daysLeft + 25 + 6 * supplierIndex),
        invoiceFlag: supplierIndex ? '' : '1',
        quotesValid: dateInDays(daysLeft + 30),
        deliveryType: bilingual('送船', 'Delivered aboard'),
        remark: supplierIndex
          ? ''
          : bilingual('含包装费，附船级社证书', 'Packing included, with class certificates'),
        totalAmountLower: total,
        afterDiscountLower: afterDiscount(total, supplier.discount),
        ...stateOf(!isOpen && supplierIndex ? notChosen : quoted),
        deviceList,
      }
    })
    fleet.histories.addOperation(id, fleet.person('wanglei'), '发布询价', 'Inquiry published', {
      hoursAgo: 24 * (10 - daysLeft),
    })
    return { ...enquiry, quotesList }
  }

  const comparisons = newDocuments(fleet, {
    businessCode: `PURCHASE-${goods.code}-PARITY`,
    title: `${goods.word}${bilingual('比价单', ' price comparison')}`,
    count: 9,
    idField: 'enquiryId',
    workflowIdField: 'workFlowId',
    applicant: 'wanglei',
    createSample({ id, index, ship }) {
      const enquiry = newEnquiry(id, index + 3, ship, -2 - 3 * index)
      /** The first supplier, but in every third comparison the second one for the last group. */
      const chosenQuotation = (groupIndex: number) =>
        enquiry.quotesList[index % 3 === 1 && groupIndex === groups.length - 1 ? 1 : 0]
      const deviceList = withLineIds(id, groups, (groupIndex, lineIndex) => ({
        quotesDetailId: chosenQuotation(groupIndex).deviceList[groupIndex].partList[lineIndex].id,
      }))
      return {
        ...enquiry,
        quotesList: enquiry.quotesList.map((quotation) => {
          const total = Number(totalOf(acceptedGroups(quotation, deviceList)))
          return { ...quotation, selectMongy: afterDiscount(total, quotation.discount) }
        }),
        remark:
          index === 2
            ? ''
            : bilingual(
                '第一家报价最低，交货期与船期相符，建议采纳。',
                'The first one is the cheapest and delivers in time for the ship: to be accepted.',
              ),
        deviceList,
      }
    },
    summary: ({ deviceName }) => deviceName,
    stateFields: (state) => purchaseStateFields('parity', state),
    onApproved({ vesselId, vesselName, deviceList, quotesList }) {
      for (const quotation of quotesList) {
        const accepted = acceptedGroups(quotation, deviceList)
        if (!accepted.length) continue
        const { quotesNo, mobileNumber, deliveryPlace, deliveryTerm, selectMongy } = quotation
        createOrder({
          ...quotation,
          billNo: quotesNo.replace('BJ', 'CG'),
          vesselId,
          vesselName,
          deviceName: contentOf(accepted),
          telNumber: mobileNumber,
          supplyPlace: deliveryPlace,
          deliveryTerm: bilingual(`${deliveryTerm} 天`, `${deliveryTerm} days`),
          afterDiscountLower: selectMongy,
          totalAmountLower: selectMongy,
          deviceList: accepted,
        })
      }
    },
  })

  /** Open enquiries, and closed ones whose quotations are compared. */
  const enquiries = [
    ...[3, 1, 0].map((daysLeft, index) => {
      const ship = fleet.ships[index]
      const enquiryId = `pur${goods.path}-enquiry-${index + 1}`.toLowerCase()
      const { vesselId, vesselName } = ship
      const enquiry = newEnquiry(enquiryId, index, ship, daysLeft)
      return { enquiryId, vesselId, vesselName, ...enquiry, remark: '', ...stateOf(open) }
    }),
    ...comparisons.all.map((comparison) => ({ ...comparison, remark: '', ...stateOf(closed) })),
  ]
  const quotations = enquiries.flatMap((enquiry) => enquiry.quotesList)
  const path = (kind: string, operation: string) => `/pur${goods.path}${kind}Info/query/${operation}`

  const ship = equals('vesselId')
  endpoints.get(path('Enquiry', 'selectPage'), (query) =>
    pageOf(enquiries, query, { vesselId: ship, status: equals('status') }),
  )
  endpoints.get(path('Enquiry', 'selectDetail'), ({ enquiryId }) => {
    const { quotesList, ...enquiry } = byId(enquiries, enquiryId, 'enquiryId')
    return { ...enquiry, deviceList: groups, vendorList: quotesList }
  })
  endpoints.get(path('Quotes', 'selectPage'), (query) => {
    const found = pageOf(enquiries, query, {
      vesselId: ship,
      status: ({ quotesList }, status) => quotesList.some((quotation) => quotation.status === status),
    })
    const records = found.records.map(({ quotesList, ...row }) => ({ ...row, quotesVendorList: quotesList }))
    return { ...found, records }
  })
  endpoints.get(path('Quotes', 'selectDetail'), ({ quotesId }) => byId(quotations, quotesId, 'quotesId'))
  endpoints.get(
    path('Parity', 'selectPage'),
    comparisons.list('queryType', { vesselId: ship, status: equals('status') }),
  )
  endpoints.get(path('Parity', 'selectDetail'), comparisons.detail())
}
