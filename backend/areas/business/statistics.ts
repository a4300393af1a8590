import { equals, filterRows, pageOf, text } from '../../answers.ts'
import type { Area } from '../../area.ts'
import { dateInDays, voyageNumber } from '../../dates.ts'
import { bilingual } from '../../words.ts'
import { coalPorts, newBill } from './bills.ts'

const tradeTypes = ['外贸程租', '内贸程租', '外贸期租', '内贸期租']

/** The kinds of time in port, for loading (2) and discharging (3) ports. */
const reasons = { 2: ['等货耗时', '等泊耗时', '装货耗时'], 3: ['等泊耗时', '卸货耗时'] }
const usualDays = { 2: [0.8, 1.65, 1.2], 3: [2.1, 1.45] }
const round = (figure: number) => Math.round(figure * 100) / 100

/** The income from the free market, and the ships' time in port. */
export const statistics: Area = (endpoints, fleet) => {
  const contracts = Array.from({ length: 16 }, (_, index) => {
    const tradeType = tradeTypes[index % 4]
    const isTimeCharter = tradeType.endsWith('期租')
    const totalMoney = 2782625.5 - 10000 * index
    return {
      ...newBill(fleet, 'market', index),
      shipOwnerId: fleet.companies[index % fleet.companies.length].compId,
      tradeType,
      billType: isTimeCharter ? '期租' : '程租',
      freightTotal: index === 1 ? 0 : 2955000 - 10000 * index,
      totalMoney,
      agent: index % 2 ? '' : bilingual('海信船舶经纪', 'Haixin Shipbrokers'),
      voyInfoList: [0, 1].slice(index % 2).map((voyageIndex) => ({
        id: `${index}-${voyageIndex}`,
        voyNo: voyageNumber(dateInDays(-40 + 15 * voyageIndex), 30 + voyageIndex),
        deliveryPort: isTimeCharter ? coalPorts[voyageIndex] : '',
        startDate: dateInDays(-40 + 15 * voyageIndex),
        loadingPart: coalPorts[voyageIndex],
        dischargePart: coalPorts[3 + voyageIndex],
        redeliveryPort: '',
        endDate: voyageIndex ? '' : dateInDays(-26),
        goods: bilingual('动力煤', 'Steam coal'),
        billOfLad: 46850.2,
        dailyHire: 98500,
        operatingTime: `${dateInDays(-40 + 15 * voyageIndex)} ~ ${dateInDays(-26 + 15 * voyageIndex)}`,
        ...(isTimeCharter && {
          dailyRentInfoList: [
            { dailyHire: 98500, operatingTime: `${dateInDays(-40)} ~ ${dateInDays(-33)}` },
            { dailyHire: 95000, operatingTime: `${dateInDays(-33)} ~ ${dateInDays(-26)}` },
          ],
        }),
      })),
      rentCalculationInfoHisList: [
        {
          id: '1',
          costItem: isTimeCharter
            ? bilingual('第 1 期', 'Instalment 1')
            : bilingual('海运费', 'Ocean freight'),
          lender: 1477500,
        },
        {
          id: '2',
          costItem: isTimeCharter ? bilingual('第 2 期', 'Instalment 2') : bilingual('滞期费', 'Demurrage'),
          lender: totalMoney - 1477500,
        },
      ],
    }
  })
  const filters = {
    vesselId: equals('vesselId'),
    shipOwnerId: equals('shipOwnerId'),
    tradeType: equals('tradeType'),
  }
  const path = '/businessStatisticsLoadingCharges/query'
  endpoints.get(`${path}/getFreeMarketStatisticsPageByCondition`, (query) =>
    pageOf(contracts, query, filters),
  )
  endpoints.get(`${path}/getFreeMarketStatisticsTotalMoney`, (query) =>
    filterRows(contracts, query, filters)
      .reduce((total, { totalMoney }) => total + totalMoney, 0)
      .toFixed(2),
  )

  /** The days of each kind in a month or a year, and their sum. */
  const portTime = (portTypeId: unknown, period: string) => {
    const port = text(portTypeId) === '3' ? 3 : 2
    const factor = 1 + (Number(period.replace('-', '')) % 7) / 20
    const days = usualDays[port].map((figure) => round(figure * factor))
    return { kinds: reasons[port], days, total: round(days.reduce((sum, figure) => sum + figure, 0)) }
  }
  const monthBefore = (month: string) => {
    const [year, number] = month.split('-').map(Number)
    return number > 1 ? `${year}-${String(number - 1).padStart(2, '0')}` : `${year - 1}-12`
  }
  endpoints.get(`${path}/getPortLoadingTimeList`, ({ portTypeId, endDate }) => {
    const month = portTime(portTypeId, text(endDate))
    const year = portTime(portTypeId, text(endDate).slice(0, 4))
    const percent = (figure: number, total: number) => round((100 * figure) / total)
    return [
      {
        timeType: '总耗时',
        yearTime: year.total,
        yearPercent: 100,
        monthTime: month.total,
        monthPercent: 100,
      },
      ...month.kinds.map((timeType, index) => ({
        timeType,
        yearTime: year.days[index],
        yearPercent: percent(year.days[index], year.total),
        monthTime: month.days[index],
        monthPercent: percent(month.days[index], month.total),
      })),
    ]
  })
  endpoints.get(`${path}/getMonthOnMonth`, ({ portTypeId, endDate }) => {
    const { kinds, days, total } = portTime(portTypeId, monthBefore(text(endDate)))
    return { timeTypes: ['总耗时', ...kinds], lastSourceList: days, totalTime: total }
  })
  endpoints.get(`${path}/getMonthPortLoadingTimeList`, ({ portTypeId, endDate }) => {
    const [year, month] = text(endDate).split('-').map(Number)
    const months = Array.from(
      { length: month },
      (_, index) => `${year}-${String(index + 1).padStart(2, '0')}`,
    )
    return [String(year - 1), ...months].map((period) => {
      const { days, total } = portTime(portTypeId, period)
      return { nowSourceList: days, totalTime: total }
    })
  })
}
