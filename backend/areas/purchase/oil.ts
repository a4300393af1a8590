import { byId, equals, pageOf } from '../../answers.ts'
import type { Area } from '../../area.ts'
import { dateInDays, documentNumber, voyageNumber } from '../../dates.ts'
import { newDocuments } from '../../documents.ts'
import { bilingual } from '../../words.ts'
import { purchaseStateFields } from './lookups.ts'

const oils = [
  {
    oilName: bilingual('低硫燃料油', 'Low-sulphur fuel oil'),
    oilMarkReal: 'RMG380',
    oilUnitName: bilingual('吨', 't'),
    quantity: 350,
    unitPrice: 598,
    subject: bilingual('燃油费', 'Fuel oil'),
  },
  {
    oilName: bilingual('船用轻柴油', 'Marine gas oil'),
    oilMarkReal: 'DMA',
    oilUnitName: bilingual('吨', 't'),
    quantity: 60,
    unitPrice: 742.455,
    subject: bilingual('燃油费', 'Fuel oil'),
  },
  {
    oilName: bilingual('气缸油', 'Cylinder oil'),
    oilMarkReal: 'BN70',
    oilUnitName: bilingual('桶', 'drum'),
    quantity: 20,
    unitPrice: 486.5,
    subject: '',
  },
]

/** Oil suppliers. `markup` multiplies the usual price, `discount` is the percentage to pay. */
const suppliers = [
  { vendorName: bilingual('蓝汀燃料供应', 'Lanting Bunkering'), markup: 1, discount: 100 },
  {
    vendorName: bilingual('海澄能源（舟山）有限公司', 'Haicheng Energy (Zhoushan)'),
    markup: 1.03,
    discount: 98,
  },
]

/** From the currency of the prices to the company's currency. */
const exchangeRate = 7.2203
const round = (amount: number) => Number(amount.toFixed(2))

/** Oil purchases, from the enquiry to the settlement. */
export const oilPurchases: Area = (endpoints, fleet) => {
  const files = fleet.files.addSamples(
    bilingual('油品检验报告.pdf', 'Oil analysis.pdf'),
    bilingual('供油合同.pdf', 'Bunker contract.pdf'),
  )

  /** The fields that all documents of a purchase have. */
  function newPurchase(
    index: number,
    number: string,
    { markup, discount, vendorName }: (typeof suppliers)[number],
  ) {
    const boughtOils = [oils[index % 3], ...(index % 2 ? [] : [oils[(index + 1) % 3]])]
    const details = boughtOils.map(({ quantity, unitPrice, ...oil }, lineIndex) => {
      const quoted = round(unitPrice * markup)
      const discounted = round((quoted * discount) / 100)
      return {
        ...oil,
        approvalNumber: quantity,
        enquiryQuantity: quantity,
        purchaseQuantity: quantity,
        unitPrice: quoted,
        discountUnitPrice: discounted,
        totalPrice: round(discounted * quantity),
        remark: lineIndex ? '' : bilingual('含硫量不高于 0.5%', 'No more than 0.5 % sulphur'),
        appendixId: lineIndex ? '' : files,
        appendixFlag: lineIndex ? '' : files,
      }
    })
    const payable = round(details.reduce((sum, line) => sum + line.totalPrice, 0))
    const billNo = documentNumber(`${number}-Y`, dateInDays(-9 * index), 64 - 3 * index)
    return {
      oilNameAndMark: boughtOils
        .map((oil) => `${oil.oilName} ${oil.oilMarkReal}`)
        .join(bilingual('、', ', ')),
      voyageNumber: index === 2 ? '' : voyageNumber(dateInDays(-9 * index), 18 - index),
      makeUser: fleet.person('wanglei').staffName,
      makeDate: dateInDays(-9 * index),
      vendorName,
      purchaseType: bilingual('常规采购', 'Ordinary purchase'),
      applyFuelDate: dateInDays(12 - 9 * index),
      applyFuelPlace: index === 1 ? '' : bilingual('舟山锚地', 'Zhoushan anchorage'),
      inquiryEffectiveStart: dateInDays(-9 * index - 12),
      inquiryEffectiveEnd: dateInDays(-9 * index - 5),
      linkPerson: bilingual('叶建平', 'Ye Jianping'),
      linkWay: '0580-2087731',
      offerValidityDate: dateInDays(20 - 9 * index),
      currency: 'USD',
      exchangeRate,
      invoice: bilingual('形式发票', 'Proforma invoice'),
      contractType: index % 2 ? '' : bilingual('油品采购合同（2026 版）', 'Bunker contract (2026)'),
      transFee: index % 2 ? 0 : 1500,
      remark: index
        ? ''
        : bilingual(
            '加油前一天联系代理确认船期。',
            "Confirm the ship's schedule with the agent the day before.",
          ),
      appendixFlag: index ? '' : files,
      purchaseNo: billNo,
      settleNo: billNo,
      enquiryNo: billNo,
      discount,
      taxOrderPrice: round(details.reduce((sum, line) => sum + line.unitPrice * line.purchaseQuantity, 0)),
      discountTotalPrice: payable,
      taxTotalPrice: payable,
      totalPrice: round(payable * exchangeRate),
      details,
    }
  }

  const state =
    (kind: 'oilParity' | 'purchas' | 'bill') =>
    (documentState: Parameters<typeof purchaseStateFields>[1]) => {
      const { status, statusName } = purchaseStateFields(kind, documentState)
      return { statusFlag: status, status: statusName }
    }
  const documents = (kind: 'purchas' | 'bill', businessCode: string, word: string, number: string) =>
    newDocuments(fleet, {
      businessCode,
      title: `${bilingual('油品', 'Oil')}${word}`,
      count: 7,
      hoursApart: 200,
      applicant: 'wanglei',
      createSample: ({ index }) => ({
        ...newPurchase(index, number, suppliers[0]),
        // An order is settled after the delivery.
        ...(kind === 'bill' && { applyFuelDate: dateInDays(-2 - 9 * index) }),
      }),
      summary: ({ oilNameAndMark }) => oilNameAndMark,
      stateFields: state(kind),
    })
  const filters = { statusFlag: equals('statusFlag') }

  const orders = documents(
    'purchas',
    'OIL-PURCHASE-MATERIALS-PURCHASE',
    bilingual('采购单', ' purchase order'),
    'CG',
  )
  endpoints.get('/purchaseOilPurchasInfo/query/getPageBy', orders.list('statusFlagArr', filters))
  endpoints.get('/purchaseOilPurchasInfo/query/getOneById', orders.infoAndDetails())

  const statements = documents('bill', 'OIL-PURCHASE-SETTLE-CODE', bilingual('结算单', ' settlement'), 'JS')
  endpoints.get('/purchaseOilSettleInfo/query/getPageBy', statements.list('statusFlagArr', filters))
  endpoints.get('/purchaseOilSettleInfo/query/getOneById', (query, account, context) => ({
    ...Object(statements.infoAndDetails()(query, account, context)),
    workFlowId: statements.find(query.id).workflowId,
  }))

  const comparisons = newDocuments(fleet, {
    businessCode: 'OIL-PURCHASE-PARITY-CODE',
    title: bilingual('油品比价单', 'Oil price comparison'),
    count: 7,
    hoursApart: 200,
    applicant: 'wanglei',
    createSample: ({ id, index }) => ({
      ...newPurchase(index, 'XJ', suppliers[0]),
      enquiryId: id,
      openParityWay: String((index % 3) + 1),
      parityResult:
        index % 2
          ? ''
          : bilingual('蓝汀价格较低，可按船期供油。', 'Lanting is cheaper and delivers in time.'),
      offers: suppliers.map((supplier, supplierIndex) => {
        const offer = newPurchase(index, `BJ${supplierIndex + 1}`, supplier)
        return {
          ...offer,
          id: `${id}-offer-${supplierIndex + 1}`,
          offerNo: offer.enquiryNo,
          totalPrice: offer.taxOrderPrice,
          orderPrice: supplierIndex ? null : offer.discountTotalPrice,
          statusFlag: supplierIndex ? '11' : '13',
          status: '2',
          statusName: bilingual('已报价', 'Quoted'),
        }
      }),
    }),
    summary: ({ oilNameAndMark }) => oilNameAndMark,
    stateFields: state('oilParity'),
    onApproved({ vesselId, vesselName, enquiryNo, offers }) {
      const order = { ...orders.all[0] }
      const purchaseNo = `${enquiryNo.replace('XJ', 'CG')}-1`
      const { id, statusFlag, status, statusName, ...offerFields } = offers[0]
      Object.assign(order, offerFields, {
        id: `order-${purchaseNo}`.toLowerCase(),
        vesselId,
        vesselName,
        purchaseNo,
        totalPrice: round(offerFields.discountTotalPrice * exchangeRate),
        makeDate: dateInDays(),
      })
      orders.all.unshift(order)
      orders.submitToOffice(order, fleet.person('wanglei'))
    },
  })
  endpoints.get('/purchaseOilParityInfo/query/getPageBy', comparisons.list('statusFlagArr', filters))
  endpoints.get('/purchaseOilParityInfo/query/getOneById', (query, account) => {
    const { offers, details, ...info } = comparisons.find(query.id)
    return {
      info,
      details: offers,
      status: info.statusFlag,
      taskId: fleet.workflow.taskFor(query.id, account),
    }
  })

  // Enquiries whose quotations are being compared are closed.
  const closed = { status: '3', statusName: bilingual('已截止', 'Closed') }
  const enquiries = comparisons.all.map((comparison) => ({
    ...comparison,
    ...closed,
    makeDate: comparison.inquiryEffectiveStart,
  }))
  endpoints.get('/purchaseOilEnquiryInfo/query/getPageByCondition', (query) =>
    pageOf(enquiries, query, { vesselId: equals('vesselId'), status: equals('status') }),
  )
  endpoints.get('/purchaseOilEnquiryInfo/query/getEnquiryInfo', ({ id }) => {
    const { details, offers, ...info } = byId(enquiries, id)
    const supplierDetails = offers.map((offer) => ({ ...offer, totalOffer: offer.taxOrderPrice }))
    return { info, details, supplierDetails }
  })
  endpoints.get('/purchaseOilOfferInfo/query/getPageBy', (query) => {
    const found = pageOf(enquiries, query, {
      vesselId: equals('vesselId'),
      status: ({ offers }, status) => offers.some((offer) => offer.status === status),
    })
    const records = found.records.map(({ offers, ...row }) => ({ ...row, days: 0, detailList: offers }))
    return { ...found, records }
  })
  endpoints.get('/purchaseOilOfferInfo/query/getOneById', ({ id }) => {
    const { details, ...info } = byId(
      enquiries.flatMap(({ offers, vesselName }) => offers.map((offer) => ({ ...offer, vesselName }))),
      id,
    )
    return { info, details, taskId: '' }
  })
}
