import { byId, notAfter, notBefore, pageOf } from '../../answers.ts'
import type { Area } from '../../area.ts'
import { dateInDays } from '../../dates.ts'
import { bilingual, comma } from '../../words.ts'
import { month, ports } from './lookups.ts'

const voyagesPerMonth = [42, 35, 46, 44, 48, 47, 41, 39, 45, 50, 49, 52]

const portFigures = { '泊位船舶（艘）': 12, '锚地船舶（艘）': 31, '预抵船舶（艘）': 18, '库存（万吨）': 486 }
const rates = [
  bilingual('秦皇岛至上海（元/吨）', 'Qinhuangdao to Shanghai (CNY/t)'),
  bilingual('黄骅港至宁波（元/吨）', 'Huanghua to Ningbo (CNY/t)'),
  bilingual('巴拿马型日租金（美元）', 'Panamax hire (USD a day)'),
]
const companies = [
  bilingual('海源船东公司', 'Haiyuan Shipowners'),
  bilingual('沿海电力燃料（浙江）有限公司', 'Coastal Power Fuels (Zhejiang)'),
  bilingual('远图航运', 'Yuantu Shipping'),
]
/** The tons that each company carried in a year, in one voyage of each chartered ship. */
const freightVolume = 93_700
const charteredShips = [bilingual('海鸥 3', 'Seagull 3'), bilingual('银帆 21', 'Silver Sail 21')]

/** Statistics about voyages, ports, freight rates and chartering. */
export const statistics: Area = (endpoints, fleet) => {
  const { staffName } = fleet.person('hezhiqiang')

  /** The number of voyages by month and year. Last June has none. */
  const voyages = (share: number) => (request: { startYear?: unknown; endYear?: unknown }) => {
    const now = new Date()
    const [first, last] = [Number(request.startYear), Number(request.endYear)]
    return voyagesPerMonth.map((number, monthIndex) => ({
      details: Array.from({ length: last - first + 1 }, (_, index) => first + index)
        .filter(
          (year) =>
            new Date(year, monthIndex) <= now && !(monthIndex === 5 && year === now.getFullYear() - 1),
        )
        .map((year) => ({ year: String(year), voyageNumber: Math.round(number * share) + (year % 5) })),
    }))
  }
  endpoints.get('/dispatchShipSchedulPlanInfo/query/getAllShipStatisticsInfo', voyages(1))
  endpoints.get('/dispatchShipSchedulPlanInfo/query/getRentShipStatisticsInfo', voyages(0.4))

  const months = Array.from({ length: 14 }, (_, index) => ({
    id: `ports-${index}`,
    makeMonth: month(-index),
    content: index === 1 ? '' : ports.slice(0, 3).join(comma),
    makeUser: staffName,
    makeDate: dateInDays(-30 * index),
    remark: index ? '' : bilingual('大风期间部分港口封航。', 'Some ports were closed in a gale.'),
  }))
  endpoints.get('/dispatchPortFreightRateStatisticsInfo/query/getPageByCondition', (query) =>
    pageOf(months, query, { startMonth: notBefore('makeMonth'), endMonth: notAfter('makeMonth') }),
  )
  endpoints.get(
    '/dispatchPortFreightRateStatisticsInfo/query/getPortFreightRateStatisticsInfoById',
    ({ id }) => {
      const info = byId(months, id)
      const [year, number] = info.makeMonth.split('-').map(Number)
      const days = new Date(year, number, 0).getDate()
      /** The averages of a figure, and its daily values. Sundays have none. */
      const line = (figure: number) => ({
        averageWeightingCumulative: figure,
        averageWeightingYear: (figure * 1.02).toFixed(1),
        averageWeightingLastMonth: (figure * 0.97).toFixed(1),
        dailyValue: Array.from({ length: days }, (_, index) =>
          new Date(year, number - 1, index + 1).getDay() ? figure + (index % 4) : '',
        ).join(),
      })
      return {
        info,
        details: [
          ...ports.slice(0, 3).flatMap((portName, index) =>
            Object.entries(portFigures)
              // The last port has no stock figure.
              .slice(0, index === 2 ? 3 : 4)
              .map(([category, figure]) => ({ type: 1, portName, category, ...line(figure + 3 * index) })),
          ),
          ...rates.map((portName, index) => ({ type: '2', portName, ...line([38, 41, 14250][index]) })),
        ],
      }
    },
  )

  const thisYear = new Date().getFullYear()
  const years = Array.from({ length: 6 }, (_, index) => ({
    id: `chartering-${index}`,
    sta: index ? '' : 'dangerChange',
    year: thisYear - index,
    content: companies.join(comma),
    makeUser: staffName,
    makeDate: dateInDays(-365 * index),
    remark: '',
    statisticsStartDate: `${thisYear - index}-01-01`,
    statisticsEndDate: index ? `${thisYear - index}-12-31` : dateInDays(),
    trafficVolumeTotal: 3 * freightVolume,
    averagePriceTotal: 40.5,
    freightTotal: 3 * freightVolume * 40.5,
    weightAverageFreightRateTotal: index === 1 ? null : 40.5,
  }))
  endpoints.get('/dispatchTradeRentShipStatisticsInfo/query/getPageByCondition', (query) =>
    pageOf(years, query),
  )
  endpoints.get('/dispatchTradeRentShipStatisticsInfo/query/getTradeRentShipStatisticsInfoById', ({ id }) => {
    const info = byId(years, id)
    return {
      info,
      details: companies.map((shipSupply, companyIndex) => ({
        shipSupplyId: String(companyIndex),
        shipSupply,
        freightVolumeTotal: freightVolume,
        averagePrice: 39.5 + companyIndex,
        freightTotal: freightVolume * (39.5 + companyIndex),
        weightingAveragePriceTotal: companyIndex === 1 ? null : 39.5 + companyIndex,
        // The last company has no voyages.
        children: (companyIndex === 2 ? [] : charteredShips).map((vesselName, ship) => ({
          vesselId: String(ship),
          vesselName,
          voyageNo: ship ? '' : `V${info.year % 100}08`,
          freightVolume: freightVolume / charteredShips.length,
          executionMonth: ship ? null : `${info.year}-03`,
          freightRate: 39.5 + companyIndex,
          freightTotal: (freightVolume / charteredShips.length) * (39.5 + companyIndex),
          weightAverageFreightRateTotal: 39.5 + companyIndex,
        })),
      })),
    }
  })
}
