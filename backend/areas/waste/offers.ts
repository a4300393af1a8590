import { byId, equals, notAfter, notBefore, pageOf } from '../../answers.ts'
import type { Area } from '../../area.ts'
import { dateInDays, documentNumber } from '../../dates.ts'
import { newDocuments } from '../../documents.ts'
import { state, toStateOption } from '../../states.ts'
import { bilingual, comma, joinList } from '../../words.ts'
import { newItems } from './items.ts'

const enquiryStates = [
  state('1', '询价中', 'Open'),
  state('2', '已截止', 'Closed'),
  state('3', '待询价', 'To be sent'),
]
const quotedState = state('2', '已报价', 'Quoted')
const waitingState = state('1', '待报价', 'To be quoted')

const comparisonStates = {
  draft: state('5001', '待比价', 'To be compared'),
  returned: state('5002', '已退回', 'Returned'),
  waiting: state('5003', '审核中', 'In approval'),
  approved: state('5005', '已完成', 'Completed'),
}

const currencies = [
  { currencyValue: bilingual('人民币', 'CNY'), exchangeRate: 1 },
  { currencyValue: bilingual('美元', 'USD'), exchangeRate: 7.2203 },
]

/** Enquiries for the waste of two ships, the offers of service providers, and their comparison. */
export const wasteOffers: Area = (endpoints, fleet) => {
  const count = 12
  const providers = fleet.providers.slice(0, 3)
  const buyer = fleet.person('wanglei')
  const shipsOf = (index: number) => [0, 1].map((next) => fleet.ships[(index + next) % fleet.ships.length])
  const batches = Array.from({ length: count }, (_, index) => {
    const ships = shipsOf(index)
    const items = newItems(fleet, index)
    return {
      id: `waste-enquiry-${index}`,
      vesselIds: ships.map((ship) => ship.vesselId),
      vesselName: ships.map((ship) => ship.vesselName).join(comma),
      enquiryNo: documentNumber('FJ-XJ', dateInDays(-3 - 4 * index), 40 - index),
      content: joinList(items.map((item) => item.materialsName)),
      makeUser: buyer.staffName,
      makeDate: dateInDays(-3 - 4 * index),
      inquiryStartDate: dateInDays(-3 - 4 * index),
      inquiryEndDate: index === 2 ? null : dateInDays(4 - 4 * index),
      remark: index
        ? ''
        : bilingual('只收有危废资质的单位报价。', 'Only from companies with a licence for hazardous waste.'),
      appendixFlag: '',
      approveStatus: null,
      approveStatusEn: null,
      ...enquiryStates[index ? 1 : 0],
      items,
    }
  })
  type Batch = (typeof batches)[number]
  const includesShip = ({ vesselIds }: Batch, vesselId: string) => vesselIds.includes(vesselId)

  /** The offers of all providers. The last provider hasn't answered the newest enquiry yet. */
  const offers = batches.flatMap((batch, index) =>
    providers.map((provider, providerIndex) => {
      const isQuoted = index > 0 || providerIndex < 2
      const details = shipsOf(index).map((ship) => {
        const children = batch.items.map((item) => {
          const price = (item.price * (1 - providerIndex / 20)) / currencies[providerIndex % 2].exchangeRate
          const offerAmount = isQuoted ? Number(price.toFixed(2)) : null
          return {
            wasteMaterialName: item.materialsName,
            serviceLife: item.durableYear,
            unitValue: item.unit,
            numQuantity: item.quantity,
            appendixIds: item.appendixFlag,
            offerAmount,
            subtotal: offerAmount && Number((offerAmount * item.quantity).toFixed(2)),
            scrapReason: item.scrapReason,
            remark: '',
          }
        })
        const offerTotal = isQuoted ? children.reduce((sum, child) => sum + (child.subtotal ?? 0), 0) : null
        return { vesselName: ship.vesselName, offerTotal, children }
      })
      const offerTotal = isQuoted ? details.reduce((sum, detail) => sum + (detail.offerTotal ?? 0), 0) : null
      return {
        batch,
        id: `waste-offer-${index}-${providerIndex}`,
        offerNo: documentNumber(`FJ-BJ${providerIndex + 1}`, batch.makeDate, 40 - index),
        supplierName: provider.servicerName,
        ...(isQuoted ? quotedState : waitingState),
        ...currencies[providerIndex % 2],
        offerValidityDate: isQuoted ? dateInDays(27 - 4 * index) : '',
        settlementModeValue: isQuoted ? bilingual('提货前付清', 'Paid before collection') : '',
        invoiceTypeValue: isQuoted ? bilingual('增值税专用发票', 'VAT invoice') : '',
        freightOther: providerIndex ? null : 380,
        offerTotal,
        remark: '',
        appendixIds: providerIndex ? '' : fleet.files.addSamples(bilingual('报价单.pdf', 'Quotation.pdf')),
        details,
      }
    }),
  )
  const offersFor = (batch: Batch) => offers.filter((offer) => offer.batch === batch)
  const estimatedValue = ({ items }: Batch) =>
    items.reduce((sum, item) => sum + item.quantity * item.price, 0)

  endpoints.get('/wasteMaterialsEnquiryInfo/query/getStatusList', () => enquiryStates)
  endpoints.get('/wasteMaterialsEnquiryInfo/query/getPageByCondition', (query) =>
    pageOf(batches, query, {
      vesselId: includesShip,
      statusFlag: equals('statusFlag'),
      startDate: notBefore('makeDate'),
      endDate: notAfter('makeDate'),
    }),
  )
  endpoints.get('/wasteMaterialsEnquiryInfo/query/getEnquiryInfo', ({ id }) => {
    const { items, ...info } = byId(batches, id)
    const supplierDetails = offersFor(byId(batches, id)).map((offer) => ({
      supplierName: offer.supplierName,
      totalOffer: offer.offerTotal,
      status: offer.status,
      statusEn: offer.statusEn,
      remark: offer.remark,
    }))
    return { info, supplierDetails, details: items }
  })

  endpoints.get('/wasteMaterialsOfferInfo/query/getStatusByCompId', () =>
    [waitingState, quotedState].map(toStateOption),
  )
  endpoints.get('/wasteMaterialsOfferInfo/query/getPageBy', (query) => {
    const { records, total } = pageOf(batches, query, {
      vesselId: includesShip,
      queryStatus: (batch, status) => offersFor(batch).some((offer) => offer.status === status),
    })
    const groups = records.map((batch) => ({
      inquiryNo: batch.enquiryNo,
      offerSurplusDate: Math.max(4 - 4 * batches.indexOf(batch), 0),
      children: offersFor(batch).map(({ id, offerNo, supplierName, status, statusEn }) => ({
        id,
        offerNo,
        supplierName,
        status: bilingual(status, statusEn),
        vesselNames: batch.vesselName,
        offerContent: batch.content,
      })),
    }))
    return { records: groups, total }
  })
  endpoints.get('/wasteMaterialsOfferInfo/query/getOneById', ({ id }) => {
    const { batch, details, ...info } = byId(offers, id)
    const { vesselName, inquiryStartDate, inquiryEndDate } = batch
    return {
      info: {
        ...info,
        vesselNames: vesselName,
        startInquiryDate: inquiryStartDate,
        endInquiryDate: inquiryEndDate,
      },
      details,
    }
  })

  const comparisons = newDocuments(fleet, {
    businessCode: 'WASTE-MATERIALS-PARITY',
    title: bilingual('废旧物资比价单', 'Waste materials price comparison'),
    count,
    applicant: 'wanglei',
    createSample: ({ index, applicant, date }) => ({
      vesselNames: batches[index].vesselName,
      inquiryNo: batches[index].enquiryNo,
      makeUser: applicant.staffName,
      makeDate: date,
      organizingCurrencyValue: bilingual('人民币', 'CNY'),
      parityResult: index
        ? ''
        : bilingual(
            '北湾船厂出价最高，且可在靠泊当天提货，建议采纳。',
            'Beiwan Shipyard offers most and collects on the day of berthing: take it.',
          ),
      details: offersFor(batches[index]).map((offer, offerIndex) => ({
        id: offer.id,
        supplierName: offer.supplierName,
        recoveryAmount: offer.offerTotal && Number((offer.offerTotal * offer.exchangeRate).toFixed(2)),
        exchangeRate: offer.exchangeRate,
        offerTotal: offer.offerTotal,
        freightOther: offer.freightOther,
        currencyValue: offer.currencyValue,
        settlementModeValue: offer.settlementModeValue,
        details: offer.details.map((ship) => ({
          vesselName: ship.vesselName,
          countNum: ship.children.length,
          selectionFlag: offerIndex ? 0 : 1,
          wasteValuation: Number((estimatedValue(batches[index]) / offer.exchangeRate).toFixed(2)),
          offerTotal: ship.offerTotal,
        })),
      })),
    }),
    summary: ({ inquiryNo }) => inquiryNo,
    stateFields: (documentState) => comparisonStates[documentState],
  })
  endpoints.get('/wasteMaterialsParityInfo/query/getStatusByCompId', () =>
    Object.values(comparisonStates).map(toStateOption),
  )
  endpoints.get(
    '/wasteMaterialsParityInfo/query/getPageBy',
    comparisons.list('queryType', { queryStatus: equals('status') }),
  )
  endpoints.get('/wasteMaterialsParityInfo/query/getOneById', comparisons.infoAndDetails())
}
