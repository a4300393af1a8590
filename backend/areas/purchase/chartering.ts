import { byId, equals, pageOf } from '../../answers.ts'
import type { Area } from '../../area.ts'
import { dateInDays, documentNumber, timeHoursAgo } from '../../dates.ts'
import { bilingual } from '../../words.ts'
import { charteringStates } from './lookups.ts'

const cargoes = [
  {
    cargoName: bilingual('动力煤', 'Steam coal'),
    tons: 45_000,
    cargoQuantity: bilingual('45000 吨 ±10%', '45,000 t ±10 %'),
    loadPort: bilingual('黄骅港', 'Huanghua'),
    dischargePort: bilingual('舟山港', 'Zhoushan'),
    intentionFare: 38.5,
  },
  {
    cargoName: bilingual('铁矿砂', 'Iron ore'),
    tons: 52_000,
    cargoQuantity: bilingual('52000 吨', '52,000 t'),
    loadPort: bilingual('北仑港', 'Beilun'),
    dischargePort: bilingual('南通港', 'Nantong'),
    intentionFare: null,
  },
]
const owners = [
  [bilingual('远澜航运', 'Yuanlan Shipping'), bilingual('远澜 21', 'Yuanlan 21'), 39.2],
  [bilingual('浦江海运', 'Pujiang Marine'), '', 41],
] as const

/** Enquiries for ships, and the shipowners' quotations. */
export const chartering: Area = (endpoints, { company, person, files, histories }) => {
  const [waiting, quoted, closed] = charteringStates
  const appendixId = files.addSamples(bilingual('货物说明.pdf', 'Cargo declaration.pdf'))

  const enquiries = [70, 30, 2, -5, -300, -700].map((hoursLeft, index) => {
    const id = `charter-enquiry-${index + 1}`
    const buyer = person('wanglei')
    const makeDate = timeHoursAgo(240 - hoursLeft).slice(0, 10)
    const enquiryNo = documentNumber('ZC', makeDate, 31 - 2 * index)
    const enquiry = {
      ...cargoes[index % cargoes.length],
      compName: company.compName,
      makeUser: buyer.staffName,
      makeDate,
      offerStartDate: timeHoursAgo(240 - hoursLeft),
      offerEndDate: timeHoursAgo(-hoursLeft),
      laydaysStart: `${dateInDays(12)} 00:00:00`,
      laydaysEnd: index === 1 ? '' : `${dateInDays(17)} 00:00:00`,
      draftLimitation: index === 1 ? '' : 11.5,
      loadDischargeClause: bilingual(
        'FIO，装卸各 20000 吨/晴天工作日',
        'FIO, 20,000 t per weather working day at each end',
      ),
      remark: index ? '' : bilingual('船龄不超过 15 年', 'No older than 15 years'),
      appendixId: index ? '' : appendixId,
      shipRequired:
        index === 1
          ? ''
          : bilingual(
              '载重吨 5 万吨级，带抓斗；舱口尺寸不小于 18 m × 17 m。\n需提供最近一次港口国监督检查记录。',
              'About 50,000 dwt with grabs; hatches no smaller than 18 m × 17 m.\nThe latest port state control report is needed.',
            ),
    }
    histories.addOperation(id, buyer, '发布询价', 'Inquiry published', { hoursAgo: 240 - hoursLeft })
    const children = owners
      .slice(0, index === 2 ? 0 : 2)
      .map(([supplierName, vesselName, freight], ownerIndex) => {
        const quotationId = `${id}-${ownerIndex + 1}`
        histories.addOperation(quotationId, buyer, '收到报价', 'Quotation received', {
          hoursAgo: 200 - hoursLeft,
        })
        return {
          ...enquiry,
          ...quoted,
          id: quotationId,
          quotationNo: `${enquiryNo}-${ownerIndex + 1}`,
          supplierName,
          suitableVesselFlag: vesselName ? 1 : 0,
          vesselName,
          freight,
          despatchRate: bilingual('滞期 8000 / 遣速 4000 每天', 'Demurrage 8,000, despatch 4,000 a day'),
          currencyValue: company.organizationMonetaryValue,
        }
      })
    const { status, statusEn, statusFlag } = hoursLeft < 0 ? closed : children.length ? quoted : waiting
    return {
      ...enquiry,
      id,
      enquiryNo,
      inquiryNo: enquiryNo,
      status: bilingual(status, statusEn),
      statusFlag,
      children,
    }
  })
  const quotations = enquiries.flatMap(({ children }) =>
    children.map((quotation) => ({ ...quotation, status: bilingual(quotation.status, quotation.statusEn) })),
  )

  endpoints.get('/purchaseCharteringEnquiryInfo/query/getPageByCondition', (query) =>
    pageOf(enquiries, query, { statusFlag: equals('statusFlag') }),
  )
  endpoints.get('/purchaseCharteringEnquiryInfo/query/getPurchaseInfoById', ({ enquiryId }) => {
    const { children, ...charteringInfo } = byId(enquiries, enquiryId)
    const charteringDetail = children.map(({ id, supplierName, freight, tons, status, statusEn }) => ({
      itemId: id,
      supplier: supplierName,
      totalOffer: Math.round(freight * tons),
      status: bilingual(status, statusEn),
    }))
    return { charteringInfo, charteringDetail }
  })
  endpoints.get('/purchaseCharteringQuotationInfo/query/getPageByCondition', (query) => {
    const found = pageOf(enquiries, query, { queryStatus: equals('statusFlag') })
    const records = found.records.map((enquiry) => ({
      ...enquiry,
      children: quotations.filter(({ id }) => id.startsWith(enquiry.id)),
    }))
    return { ...found, records }
  })
  endpoints.get('/purchaseCharteringQuotationInfo/query/getOneById', ({ id }) => byId(quotations, id))
}
