import { equals, filterRows, pageOf, text } from '../../answers.ts'
import type { Area } from '../../area.ts'
import { dateInDays } from '../../dates.ts'
import { bilingual } from '../../words.ts'
import { billOf, coalPorts } from './bills.ts'

const tradeTypes = ['外贸程租', '内贸程租', '外贸期租', '内贸期租']

/** How long ships stayed in port: waiting for cargo and for a berth, and at work there. */
const reasons = { 2: ['等货耗时', '等泊耗时', '装货耗时'], 3: ['等泊耗时', '卸货耗时'] }
const daysFor = { 2: [0.8, 1.65, 1.2], 3: [2.1, 1.45] }
const round = (figure: number) => Math.round(figure * 100) / 100

/** What the free market brings in, and where ships lose their time. */
export const statistics: Area = (endpoints, fleet) => {
  const contracts = Array.from({ length: 16 }, (_, index) => {
    const tradeType = tradeTypes[index % 4]
    const hire = tradeType.endsWith('期租')
    const totalMoney = 2782625.5 - 10000 * index
    return {
      ...billOf(fleet, 'market', index),
      shipOwnerId: fleet.companies[index % fleet.companies.length].compId,
      tradeType,
      billType: hire ? '期租' : '程租',
      freightTotal: index === 1 ? 0 : 2955000 - 10000 * index,
      totalMoney,
      agent: index % 2 ? '' : bilingual('海信船舶经纪', 'Haixin Shipbrokers'),
      voyInfoList: [0, 1].slice(index % 2).map((place) => ({
        id: `${index}-${place}`,
        voyNo: `V26${30 + place}`,
        deliveryPort: hire ? coalPorts[place] : '',
        startDate: dateInDays(-40 + 15 * place),
        loadingPart: coalPorts[place],
        dischargePart: coalPorts[3 + place],
        redeliveryPort: '',
        endDate: place ? '' : dateInDays(-26),
        goods: bilingual('动力煤', 'Steam coal'),
        billOfLad: 46850.2,
        dailyHire: 98500,
        operatingTime: `${dateInDays(-40 + 15 * place)} ~ ${dateInDays(-26 + 15 * place)}`,
        ...(hire && {
          dailyRentInfoList: [
            { dailyHire: 98500, operatingTime: `${dateInDays(-40)} ~ ${dateInDays(-33)}` },
            { dailyHire: 95000, operatingTime: `${dateInDays(-33)} ~ ${dateInDays(-26)}` },
          ],
        }),
      })),
      rentCalculationInfoHisList: [
        {
          id: '1',
          costItem: hire ? bilingual('第 1 期', 'Instalment 1') : bilingual('海运费', 'Ocean freight'),
          lender: 1477500,
        },
        {
          id: '2',
          costItem: hire ? bilingual('第 2 期', 'Instalment 2') : bilingual('滞期费', 'Demurrage'),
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
  const at = '/businessStatisticsLoadingCharges/query'
  endpoints.get(`${at}/getFreeMarketStatisticsPageByCondition`, (asked) => pageOf(contracts, asked, filters))
  endpoints.get(`${at}/getFreeMarketStatisticsTotalMoney`, (asked) =>
    filterRows(contracts, asked, filters)
      .reduce((total, { totalMoney }) => total + totalMoney, 0)
      .toFixed(2),
  )

  /** The days for each reason in a month or a year, a little different each time, and their sum. */
  const stays = (portTypeId: unknown, period: string) => {
    const port = text(portTypeId) === '3' ? 3 : 2
    const drift = 1 + (Number(period.replace('-', '')) % 7) / 20
    const days = daysFor[port].map((figure) => round(figure * drift))
    return { kinds: reasons[port], days, total: round(days.reduce((sum, figure) => sum + figure, 0)) }
  }
  const monthBefore = (month: string) => {
    const [year, number] = month.split('-').map(Number)
    return number > 1 ? `${year}-${String(number - 1).padStart(2, '0')}` : `${year - 1}-12`
  }
  endpoints.get(`${at}/getPortLoadingTimeList`, ({ portTypeId, endDate }) => {
    const month = stays(portTypeId, text(endDate))
    const year = stays(portTypeId, text(endDate).slice(0, 4))
    const percent = (figure: number, total: number) => round((100 * figure) / total)
    return [
      {
        timeType: '总耗时',
        yearTime: year.total,
        yearPercent: 100,
        monthTime: month.total,
        monthPercent: 100,
      },
      ...month.kinds.map((timeType, place) => ({
        timeType,
        yearTime: year.days[place],
        yearPercent: percent(year.days[place], year.total),
        monthTime: month.days[place],
        monthPercent: percent(month.days[place], month.total),
      })),
    ]
  })
  endpoints.get(`${at}/getMonthOnMonth`, ({ portTypeId, endDate }) => {
    const { kinds, days, total } = stays(portTypeId, monthBefore(text(endDate)))
    return { timeTypes: ['总耗时', ...kinds], lastSourceList: days, totalTime: total }
  })
  endpoints.get(`${at}/getMonthPortLoadingTimeList`, ({ portTypeId, endDate }) => {
    const [year, month] = text(endDate).split('-').map(Number)
    const months = Array.from(
      { length: month },
      (_, index) => `${year}-${String(index + 1).padStart(2, '0')}`,
    )
    return [String(year - 1), ...months].map((period) => {
      const { days, total } = stays(portTypeId, period)
      return { nowSourceList: days, totalTime: total }
    })
  })
}
