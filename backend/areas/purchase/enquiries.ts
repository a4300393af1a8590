import { byId, equals, pageOf } from '../../answers.ts'
import type { Endpoints } from '../../area.ts'
import { dateInDays } from '../../dates.ts'
import { newDocuments } from '../../documents.ts'
import type { Fleet } from '../../fleet/index.ts'
import { bilingual } from '../../words.ts'
import { contentOf, type Goods, type Group, priced, totalOf } from './goods.ts'
import { purchaseStates, standingOf } from './lookups.ts'

/** Who quotes: what they add to the usual price, and on which terms they sell. */
const suppliers = [
  {
    vendorName: bilingual('恒锐船舶机械（舟山）有限公司', 'Hengrui Marine Machinery (Zhoushan)'),
    linkMan: bilingual('徐文博', 'Xu Wenbo'),
    mobileNumber: '13900000031',
    markup: 1,
    discount: 100,
    transFee: 380,
    currencyId: 'USD',
    currencyName: bilingual('美元', 'USD'),
    exchangeRate: 0.1385,
    settlementFlag: '2',
    settlementFlagName: bilingual('货到付款', 'On delivery'),
    deliveryTerm: 20,
    deliveryPlace: bilingual('舟山港老塘山港区 5 号泊位', 'Laotangshan berth 5, Port of Zhoushan'),
  },
  {
    vendorName: bilingual('南屿动力设备有限公司', 'Nanyu Power Equipment'),
    linkMan: bilingual('钟小婷', 'Zhong Xiaoting'),
    mobileNumber: '',
    markup: 1.08,
    discount: 100,
    transFee: null,
    currencyId: 'USD',
    currencyName: bilingual('美元', 'USD'),
    exchangeRate: 0.1385,
    settlementFlag: '3',
    settlementFlagName: bilingual('预付', 'In advance'),
    deliveryTerm: 28,
    deliveryPlace: bilingual('舟山', 'Zhoushan'),
  },
  {
    vendorName: bilingual('东岬海事服务', 'Dongjia Maritime Services'),
    linkMan: '',
    mobileNumber: '',
    markup: 1.15,
    discount: 98,
    transFee: 1200,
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

/** The lines of a document, each with an id of its own and what the document adds to them. */
const numbered = <More extends object>(
  id: string,
  groups: Group[],
  more: (at: number, place: number) => More,
) =>
  groups.map((group, at) => ({
    ...group,
    partList: group.partList.map((line, place) => ({
      ...line,
      id: `${id}-${at}-${place}`,
      ...more(at, place),
    })),
  }))

/** The groups of a quotation that a comparison takes. */
const takenOf = <One extends { partList: { id: string }[] }>(
  quotation: { deviceList: One[] },
  deviceList: { partList: { quotesDetailId: string }[] }[],
) =>
  quotation.deviceList.filter(({ partList }, at) =>
    deviceList[at].partList.some((line, place) => line.quotesDetailId === partList[place].id),
  )

const afterDiscount = (total: number, discount: number) => Number(((total * discount) / 100).toFixed(2))

/** What an order is made of when a comparison has been approved: the quotation on whose terms it is. */
export interface Taken {
  billNo: string
  vesselId: string
  vesselName: string
  deviceName: string
  deviceList: Group[]
  [term: string]: unknown
}

/** Enquiries, the quotations for them and their comparison: what leads to an order. */
export function addEnquiries(
  endpoints: Endpoints,
  fleet: Fleet,
  goods: Goods,
  order: (taken: Taken) => void,
) {
  const groups = goods.groupsIn(fleet)
  const files = fleet.files.samples(bilingual('询价说明.pdf', 'Notes on the inquiry.pdf'))
  const [, quoted, left] = purchaseStates.quotes
  const [, asking, closed] = purchaseStates.enquiry
  const stateOf = ({ status, statusName, statusNameEn }: typeof quoted) => ({
    status,
    statusName: bilingual(statusName, statusNameEn),
  })

  /** An enquiry with its quotations. While it is open, not all have come. */
  function newEnquiry(id: string, index: number, ship: Ship, daysLeft: number) {
    const isOpen = daysLeft >= 0
    const enquiry = {
      enquiryNo: `XJ-2026-${String(402 - 7 * index).padStart(4, '0')}`,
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
    const quotesList = suppliers.slice(0, isOpen ? 1 + (index % 2) : 3).map((supplier, place) => {
      const quotesId = `${id}-quotation-${place + 1}`
      const deviceList = numbered(
        quotesId,
        priced(groups, supplier.markup * supplier.exchangeRate),
        () => ({}),
      )
      const total = Number(totalOf(deviceList))
      return {
        ...supplier,
        ...enquiry,
        quotesId,
        quotesNo: `${enquiry.enquiryNo.replace('XJ', 'BJ')}-${place + 1}`,
        vesselName: ship.vesselName,
        demandDate: dateInDays(daysLeft + 25 + 6 * place),
        invoiceFlag: place ? '' : '1',
        quotesValid: dateInDays(daysLeft + 30),
        deliveryType: bilingual('送船', 'Delivered aboard'),
        remark: place ? '' : bilingual('含包装费，附船级社证书', 'Packing included, with class certificates'),
        totalAmountLower: total,
        afterDiscountLower: afterDiscount(total, supplier.discount),
        ...stateOf(!isOpen && place ? left : quoted),
        deviceList,
      }
    })
    fleet.histories.note(id, fleet.person('wanglei'), '发布询价', 'Inquiry published', {
      hoursAgo: 24 * (10 - daysLeft),
    })
    return { ...enquiry, quotesList }
  }

  const comparisons = newDocuments(fleet, {
    businessCode: `PURCHASE-${goods.code}-PARITY`,
    title: `${goods.word}${bilingual('比价单', ' price comparison')}`,
    count: 9,
    key: 'enquiryId',
    workflowKey: 'workFlowId',
    by: 'wanglei',
    write({ id, index, ship }) {
      const enquiry = newEnquiry(id, index + 3, ship, -2 - 3 * index)
      /** The first supplier gets everything; in every third comparison the second one gets the last group. */
      const chosen = (at: number) => enquiry.quotesList[index % 3 === 1 && at === groups.length - 1 ? 1 : 0]
      const deviceList = numbered(id, groups, (at, place) => ({
        quotesDetailId: chosen(at).deviceList[at].partList[place].id,
      }))
      return {
        ...enquiry,
        quotesList: enquiry.quotesList.map((quotation) => {
          const total = Number(totalOf(takenOf(quotation, deviceList)))
          return { ...quotation, selectMongy: afterDiscount(total, quotation.discount) }
        }),
        remark:
          index === 2
            ? ''
            : bilingual(
                '恒锐报价最低，交货期与船期相符，建议采纳。',
                'Hengrui is the cheapest and delivers in time for the ship: to be accepted.',
              ),
        deviceList,
      }
    },
    about: ({ deviceName }) => deviceName,
    stand: (standing) => standingOf('parity', standing),
    approved({ vesselId, vesselName, deviceList, quotesList }) {
      for (const quotation of quotesList) {
        const taken = takenOf(quotation, deviceList)
        if (!taken.length) continue
        const { quotesNo, mobileNumber, deliveryPlace, deliveryTerm, selectMongy } = quotation
        order({
          ...quotation,
          billNo: quotesNo.replace('BJ', 'CG'),
          vesselId,
          vesselName,
          deviceName: contentOf(taken),
          telNumber: mobileNumber,
          supplyPlace: deliveryPlace,
          deliveryTerm: bilingual(`${deliveryTerm} 天`, `${deliveryTerm} days`),
          afterDiscountLower: selectMongy,
          totalAmountLower: selectMongy,
          deviceList: taken,
        })
      }
    },
  })

  /** Those that suppliers still answer, and those whose quotations are compared. */
  const enquiries = [
    ...[3, 1, 0].map((daysLeft, index) => {
      const ship = fleet.ships[index]
      const enquiryId = `pur${goods.path}-enquiry-${index + 1}`.toLowerCase()
      const { vesselId, vesselName } = ship
      const enquiry = newEnquiry(enquiryId, index, ship, daysLeft)
      return { enquiryId, vesselId, vesselName, ...enquiry, remark: '', ...stateOf(asking) }
    }),
    ...comparisons.all.map((comparison) => ({ ...comparison, remark: '', ...stateOf(closed) })),
  ]
  const quotations = enquiries.flatMap((enquiry) => enquiry.quotesList)
  const path = (kind: string, operation: string) => `/pur${goods.path}${kind}Info/query/${operation}`

  const ship = equals('vesselId')
  endpoints.get(path('Enquiry', 'selectPage'), (asked) =>
    pageOf(enquiries, asked, { vesselId: ship, status: equals('status') }),
  )
  endpoints.get(path('Enquiry', 'selectDetail'), ({ enquiryId }) => {
    const { quotesList, ...enquiry } = byId(enquiries, enquiryId, 'enquiryId')
    return { ...enquiry, deviceList: groups, vendorList: quotesList }
  })
  endpoints.get(path('Quotes', 'selectPage'), (asked) => {
    const found = pageOf(enquiries, asked, {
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
