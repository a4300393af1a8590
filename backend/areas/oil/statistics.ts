import { ApiError, equals, filterRows, text } from '../../answers.ts'
import type { Area } from '../../area.ts'
import { bilingual } from '../../words.ts'
import { oils } from './lookups.ts'

/** Changes a figure by up to 20 %, always in the same way for the same keys. */
const vary = (figure: number, ...keys: unknown[]) => {
  const seed = [...keys.join()].reduce((sum, letter) => (31 * sum + (letter.codePointAt(0) ?? 0)) % 997, 0)
  return Number((figure * (0.8 + (seed % 5) / 10)).toFixed(2))
}

/** The consumption of a voyage by field. */
const usualConsumption = {
  mainFoFullConsume: 312.6,
  mainFoLowConsume: 73.9,
  mainFoTotalConsume: 386.5,
  mainFoFullConsumeRate: 21.4,
  mainFoLowConsumeRate: 12.8,
  mainFoTotalConsumeRate: 18.9,
  auxFoVoyageConsume: 28.4,
  auxFoBerthConsume: 14.2,
  auxFoTotalConsume: 42.6,
  auxFoVoyageConsumeRate: 1.6,
  auxFoBerthConsumeRate: 1.1,
  auxFoTotalConsumeRate: 1.4,
  auxDoVoyageConsume: 0,
  auxDoBerthConsume: 3.1,
  auxDoTotalConsume: 3.1,
  auxDoVoyageConsumeRate: 0,
  auxDoBerthConsumeRate: 0.3,
  auxDoTotalConsumeRate: 0.3,
  auxiliaryBoilerFoConsume: 6.8,
  auxiliaryBoilerDoConsume: 0,
  auxiliaryBoilerFoConsumeRate: 0.4,
  auxiliaryBoilerDoConsumeRate: 0,
  thisVoyageFoTotalConsume: 435.9,
  thisVoyageDoTotalConsume: 3.1,
  constantSailingFoConsume: 22.9,
  constantSailingDoConsume: 1.2,
  berthFoConsume: 4.6,
  berthDoConsume: 0.8,
  slowFoConsume: 14.1,
}
const lubeOils = [
  { oilNameId: 'cylinder', oilName: '主机汽缸油', quantity: 1860, unitPrice: 14.5, dailyConsumeRate: 20.7 },
  { oilNameId: 'system', oilName: '主机机油', quantity: 420, unitPrice: 13.2, dailyConsumeRate: 4.6 },
  { oilNameId: 'hydraulic', oilName: bilingual('液压油', 'Hydraulic oil'), quantity: 60, unitPrice: 18 },
]

const voyagesIn = (year: unknown) =>
  Array.from({ length: 9 }, (_, index) => `${text(year).slice(2)}0${index + 1}`)
/** Two voyages, but three in the first quarter. */
const voyagesInQuarter = (year: unknown, quarter: unknown) =>
  voyagesIn(year).filter((_, index) => Math.max(1, Math.ceil(index / 2)) === Number(quarter))

/** Whether a field is a consumption per day or hour. */
const isRate = (field: string) => /Rate$|^(constant|berth|slow)/.test(field)

/** The total consumption of some voyages, but the average of the rates. */
const fuelConsumption = (voyages: string[], vesselId: unknown): { [field: string]: number } =>
  Object.fromEntries(
    Object.entries(usualConsumption).map(([field, figure]) => {
      const sum = voyages.reduce((total, voyage) => total + vary(figure, vesselId, voyage), 0)
      return [field, Number((isRate(field) ? sum / voyages.length : sum).toFixed(2))]
    }),
  )
const lubeOilConsumption = (voyages: string[]) =>
  lubeOils.map((oil) => {
    const quantity = oil.quantity * voyages.length
    return { ...oil, quantity, amount: quantity * oil.unitPrice }
  })
const consumption = (voyages: string[], vesselId: unknown) => ({
  ...fuelConsumption(voyages, vesselId),
  coStatistics: lubeOilConsumption(voyages),
})

const [atSea, inPort, total] = [
  bilingual('航行耗', 'At sea'),
  bilingual('停泊耗', 'In port'),
  bilingual('合计耗', 'Total'),
]
/** The fields of each block by name. The client requests a block by its number, starting with 1. */
const blocks: { [item: string]: string }[] = [
  {
    [bilingual('全速耗', 'Full speed')]: 'mainFoFullConsume',
    [bilingual('慢速耗', 'Slow speed')]: 'mainFoLowConsume',
    [total]: 'mainFoTotalConsume',
  },
  { [atSea]: 'auxFoVoyageConsume', [inPort]: 'auxFoBerthConsume', [total]: 'auxFoTotalConsume' },
  { [atSea]: 'auxDoVoyageConsume', [inPort]: 'auxDoBerthConsume', [total]: 'auxDoTotalConsume' },
  { FO: 'auxiliaryBoilerFoConsume', DO: 'auxiliaryBoilerDoConsume' },
  { FO: 'thisVoyageFoTotalConsume', DO: 'thisVoyageDoTotalConsume' },
  { FO: 'constantSailingFoConsume', DO: 'constantSailingDoConsume' },
  { FO: 'berthFoConsume', DO: 'berthDoConsume' },
  { FO: 'slowFoConsume' },
]

/** Statistics about consumption, stock and savings, from 2020 on. */
export const oilStatistics: Area = (endpoints, { companies, ships }) => {
  const hasFigures = (year: unknown) => Number(year) >= 2020 && Number(year) <= new Date().getFullYear()
  /** Returns the ships with these ids, or all ships without ids. */
  const shipsWithIds = (ids: unknown) => {
    const selectedIds = text(ids).split(';').filter(Boolean)
    return ships.filter((ship) => !selectedIds.length || selectedIds.includes(ship.vesselId))
  }
  /** Ships belong to the two companies in turn. */
  const shipsOfCompanies = (ids: unknown) => {
    const selectedIds = text(ids).split(';').filter(Boolean)
    return ships.filter(
      (_, index) => !selectedIds.length || selectedIds.includes(companies[index % 2].compId),
    )
  }

  endpoints.get('/oilVoyageConsumptionStatistic/query/getInfo', ({ vesselId, year }) =>
    hasFigures(year) ? [consumption(voyagesIn(year), vesselId)] : [],
  )
  endpoints.get('/oilVoyageConsumptionStatistic/query/getVoyageNumber', ({ year }) =>
    hasFigures(year) ? voyagesIn(year) : [],
  )
  endpoints.get(
    '/oilVoyageConsumptionStatistic/query/getThisVoyageInfo',
    ({ vesselId, year, voyageNumber }) => {
      if (!voyagesIn(year).includes(text(voyageNumber))) throw new ApiError('404', '航次不存在')
      return consumption([text(voyageNumber)], vesselId)
    },
  )
  endpoints.get('/oilVoyageConsumptionStatistic/query/getInfoByKey', ({ vesselId, year, key }) => {
    const items = (voyages: string[]) => {
      const oil = lubeOilConsumption(voyages).find(({ oilNameId }) => oilNameId === key)
      if (oil)
        return { [bilingual('数量', 'Quantity')]: oil.quantity, [bilingual('金额', 'Amount')]: oil.amount }
      const figures = fuelConsumption(voyages, vesselId)
      const block = Object.entries(blocks[Number(key) - 1])
      return Object.fromEntries(block.map(([name, field]) => [name, figures[field]]))
    }
    // The latest voyage comes first. `bilingual` keeps this order: an object sorts keys that are plain numbers to the
    // front.
    const periods = (voyages: string[]) =>
      voyages.map((voyage) => [bilingual(voyage, voyage), items([voyage])] as const).reverse()
    const voyages = voyagesIn(year)
    const [first, second] = [voyages.slice(0, 5), voyages.slice(5)]
    return Object.fromEntries([
      ...periods(second),
      ['下半年累计', items(second)],
      ...periods(first),
      ['上半年累计', items(first)],
    ])
  })

  endpoints.get('/oilYearStockpileStatistic/query/getStatisticList', (query) => {
    const { statisticYear } = query
    if (!hasFigures(statisticYear)) return []
    const rows = ships.flatMap(({ vesselId, vesselName }, index) =>
      // One ship joined the fleet in autumn.
      (index === 1 ? ['12'] : ['06', '12']).map((month) => ({
        vesselId,
        vesselName,
        month: `${statisticYear}-${month}`,
        stockpileStatistics: [
          ...oils.map((oil, oilIndex) => ({
            oilNameId: oil.id,
            oilNameCn: oil.oilName,
            oilNameEn: oil.oilName,
            stockpileOilConsume:
              oilIndex === 1 && month === '06' ? 0 : vary(412.6 / (oilIndex + 1), vesselId, month),
          })),
          {
            oilNameId: 'former',
            oilNameCn: bilingual('旧油品', 'Former oil'),
            oilNameEn: '',
            stockpileOilConsume: 1,
          },
        ],
      })),
    )
    return filterRows(rows, query, { vesselId: equals('vesselId'), statisticMonth: equals('month') })
  })

  endpoints.get('/oilHorePowerSaving/query/getSummary', ({ vesselId, startMonth, endMonth }) => {
    const figures = {
      useNumber: 6,
      shorePowerUsage: 18450,
      useShorePowerTime: 212.5,
      averageDailyPowerConsume: 2083.8,
      electricHeaterUseTime: 36,
      auxFuelEconomy: 4.1,
      boilerFuelEconomy: 0,
      totalFuelEconomy: 4.1,
      fuelEconomy: 0.22,
      cutCarbonDioxideEmission: 12.8,
    }
    const chosenShips = text(startMonth) <= text(endMonth) ? shipsWithIds(vesselId) : []
    const sums = Object.entries(figures).map(([field, figure]) => [
      `${field}Sum`,
      ['fuelEconomy', 'averageDailyPowerConsume'].includes(field)
        ? figure
        : Number((figure * chosenShips.length).toFixed(1)),
    ])
    const savings = chosenShips.map(({ vesselName }, index) => ({
      ...figures,
      vesselName,
      serviceCondition: index
        ? ''
        : bilingual(
            '舟山、宁波两港靠泊超过 6 小时均接用岸电；秦皇岛泊位接口不符，未使用。',
            'At Zhoushan and Ningbo whenever the ship berths for more than 6 hours. At Qinhuangdao the plug does not fit.',
          ),
    }))
    return { ...Object.fromEntries(sums), serviceCondition: '', savings }
  })

  endpoints.get('/oilQuarterOperatingStatistic/query/getSummaryViews', ({ compId, year, quarter }) =>
    (hasFigures(year) ? shipsOfCompanies(compId) : []).map(({ vesselId, vesselName }, index) => {
      const voyages = voyagesInQuarter(year, quarter)
      const { thisVoyageFoTotalConsume, thisVoyageDoTotalConsume } = fuelConsumption(voyages, vesselId)
      return {
        vesselName,
        finishVoyageNum: voyages.length,
        finishCargoQuantity: 47_500 * voyages.length,
        foConsumption: thisVoyageFoTotalConsume,
        doConsumption: thisVoyageDoTotalConsume,
        notOperationDays: index * 1.5,
        airworthinessRate: index === 2 ? null : 98 - index,
        damageCargo: index === 1 ? 12.6 : 0,
      }
    }),
  )
  endpoints.get('/oilSlowSaveFuel/query/getSummaries', ({ compId, voyageYear, quarter }) =>
    (hasFigures(voyageYear) ? shipsOfCompanies(compId) : []).map(({ vesselName }) => ({
      vesselName,
      totalVoyageNum: voyagesInQuarter(voyageYear, quarter).length,
      slowVoyageNum: 1,
      slowVoyageMainAverage: 82,
      slowSaveOil: 6.4,
      slowVoyageAverageTheory: 31.2,
      slowVoyageAverageActual: 24.8,
      voyageAverageSaveOil: 6.4,
      addHours: 36,
      slowAddHours: 6,
    })),
  )
}
