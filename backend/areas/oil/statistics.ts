import { ApiError, equals, filterRows, text } from '../../answers.ts'
import type { Area } from '../../area.ts'
import { bilingual } from '../../words.ts'
import { oils } from './lookups.ts'

/** A figure that differs from ship to ship and from year to year, and stays the same when it is asked for again. */
const vary = (figure: number, ...by: unknown[]) => {
  const seed = [...by.join()].reduce((sum, letter) => (31 * sum + (letter.codePointAt(0) ?? 0)) % 997, 0)
  return Number((figure * (0.8 + (seed % 5) / 10)).toFixed(2))
}

/** The fields of the figures, each with a common value. Some ships burn no light oil at all. */
const burnt = {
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

/** What is burnt in a day or an hour. */
const isRate = (field: string) => /Rate$|^(constant|berth|slow)/.test(field)

/** What a ship has burnt on some voyages together, and at which rates on average. */
const burntOn = (voyages: string[], vesselId: unknown): { [field: string]: number } =>
  Object.fromEntries(
    Object.entries(burnt).map(([field, figure]) => {
      const sum = voyages.reduce((total, voyage) => total + vary(figure, vesselId, voyage), 0)
      return [field, Number((isRate(field) ? sum / voyages.length : sum).toFixed(2))]
    }),
  )
const lubeOilsOn = (voyages: string[]) =>
  lubeOils.map((oil) => {
    const quantity = oil.quantity * voyages.length
    return { ...oil, quantity, amount: quantity * oil.unitPrice }
  })
const consumption = (voyages: string[], vesselId: unknown) => ({
  ...burntOn(voyages, vesselId),
  coStatistics: lubeOilsOn(voyages),
})

const [atSea, inPort, total] = [
  bilingual('航行耗', 'At sea'),
  bilingual('停泊耗', 'In port'),
  bilingual('合计耗', 'Total'),
]
/** The figures of each block, in the order of the keys that the client has for them. */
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

/** What the fleet burns, has on board and saves. Nothing is known of the years before 2020. */
export const oilStatistics: Area = (endpoints, { companies, ships }) => {
  const isKnown = (year: unknown) => Number(year) >= 2020 && Number(year) <= new Date().getFullYear()
  /** The ships that one of several ids names; all of them when there is none. */
  const among = (ids: unknown) => {
    const wanted = text(ids).split(';').filter(Boolean)
    return ships.filter((ship) => !wanted.length || wanted.includes(ship.vesselId))
  }
  /** Every other ship belongs to the owner that the company manages it for. */
  const ofCompanies = (ids: unknown) => {
    const wanted = text(ids).split(';').filter(Boolean)
    return ships.filter((_, index) => !wanted.length || wanted.includes(companies[index % 2].compId))
  }

  endpoints.get('/oilVoyageConsumptionStatistic/query/getInfo', ({ vesselId, year }) =>
    isKnown(year) ? [consumption(voyagesIn(year), vesselId)] : [],
  )
  endpoints.get('/oilVoyageConsumptionStatistic/query/getVoyageNumber', ({ year }) =>
    isKnown(year) ? voyagesIn(year) : [],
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
      const oil = lubeOilsOn(voyages).find(({ oilNameId }) => oilNameId === key)
      if (oil)
        return { [bilingual('数量', 'Quantity')]: oil.quantity, [bilingual('金额', 'Amount')]: oil.amount }
      const figures = burntOn(voyages, vesselId)
      const block = Object.entries(blocks[Number(key) - 1])
      return Object.fromEntries(block.map(([name, field]) => [name, figures[field]]))
    }
    // The latest voyage comes first. Written in both languages, a number isn't sorted before other names.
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

  endpoints.get('/oilYearStockpileStatistic/query/getStatisticList', (asked) => {
    const { statisticYear } = asked
    if (!isKnown(statisticYear)) return []
    const rows = ships.flatMap(({ vesselId, vesselName }, index) =>
      // One ship was taken over in autumn.
      (index === 1 ? ['12'] : ['06', '12']).map((month) => ({
        vesselId,
        vesselName,
        month: `${statisticYear}-${month}`,
        stockpileStatistics: [
          ...oils.map((oil, place) => ({
            oilNameId: oil.id,
            oilNameCn: oil.oilName,
            oilNameEn: oil.oilName,
            stockpileOilConsume:
              place === 1 && month === '06' ? 0 : vary(412.6 / (place + 1), vesselId, month),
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
    return filterRows(rows, asked, { vesselId: equals('vesselId'), statisticMonth: equals('month') })
  })

  endpoints.get('/oilHorePowerSaving/query/getSummary', ({ vesselId, startMonth, endMonth }) => {
    const used = {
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
    const chosen = text(startMonth) <= text(endMonth) ? among(vesselId) : []
    const sums = Object.entries(used).map(([field, figure]) => [
      `${field}Sum`,
      ['fuelEconomy', 'averageDailyPowerConsume'].includes(field)
        ? figure
        : Number((figure * chosen.length).toFixed(1)),
    ])
    const savings = chosen.map(({ vesselName }, index) => ({
      ...used,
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
    (isKnown(year) ? ofCompanies(compId) : []).map(({ vesselId, vesselName }, index) => ({
      vesselName,
      finishVoyageNum: 14 - index,
      finishCargoQuantity: vary(162400, vesselId, year, quarter),
      foConsumption: vary(386.5, vesselId, year, quarter),
      doConsumption: vary(42.8, vesselId, year, quarter),
      notOperationDays: index * 1.5,
      airworthinessRate: index === 2 ? null : 98 - index,
      damageCargo: index === 1 ? 12.6 : 0,
    })),
  )
  endpoints.get('/oilSlowSaveFuel/query/getSummaries', ({ compId, voyageYear, quarter }) =>
    (isKnown(voyageYear) ? ofCompanies(compId) : []).map(({ vesselId, vesselName }, index) => ({
      vesselName,
      totalVoyageNum: 14 - index,
      slowVoyageNum: 6 - index,
      slowVoyageMainAverage: 82,
      slowSaveOil: vary(38.4, vesselId, voyageYear, quarter),
      slowVoyageAverageTheory: 31.2,
      slowVoyageAverageActual: 24.8,
      voyageAverageSaveOil: 6.4,
      addHours: 36,
      slowAddHours: 6,
    })),
  )
}
