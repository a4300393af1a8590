/*
 * Requests ready-made statistics on shore power, quarterly operation, slow steaming, consumption
 * and stock, so the types mainly list figures to display. Most requests are plain get calls that
 * differ in path and answer type. The breakdown by key is the exception: its field names are data
 * and their order matters, so it goes through request with a parser of its own.
 */
import { type OrderedFields, parseInFieldOrder } from './parseInFieldOrder'
import { type Envelope, get, request, type ServerRecord } from './request'
import type { Company, Figure } from './shared'

// Statistics of oil consumption, stock and savings. The server calculates all figures.

type ShorePowerSaving = ServerRecord<{
  vesselName: string
  useNumber: Figure
  shorePowerUsage: Figure
  useShorePowerTime: Figure
  averageDailyPowerConsume: Figure
  electricHeaterUseTime: Figure
  auxFuelEconomy: Figure
  boilerFuelEconomy: Figure
  totalFuelEconomy: Figure
  fuelEconomy: Figure
  cutCarbonDioxideEmission: Figure
  serviceCondition: string
}>

/** The totals of all ships, and the figures of each ship in `savings`. */
type ShorePowerSummary = ServerRecord<{
  /**
   * Each total is named after a figure of ShorePowerSaving with Sum added, such as fuelEconomySum
   * for fuelEconomy, so a new figure needs a field in both types. The text serviceCondition has
   * the same name in both.
   */
  useNumberSum: Figure
  shorePowerUsageSum: Figure
  useShorePowerTimeSum: Figure
  averageDailyPowerConsumeSum: Figure
  electricHeaterUseTimeSum: Figure
  auxFuelEconomySum: Figure
  boilerFuelEconomySum: Figure
  totalFuelEconomySum: Figure
  fuelEconomySum: Figure
  cutCarbonDioxideEmissionSum: Figure
  serviceCondition: string
  savings: ShorePowerSaving[]
}>

export const oilHorePowerSaving = {
  getSummary: get<ShorePowerSummary>('/oilHorePowerSaving/query/getSummary'),
}

type QuarterlySummary = ServerRecord<{
  vesselName: string
  finishVoyageNum: Figure
  finishCargoQuantity: Figure
  foConsumption: Figure
  doConsumption: Figure
  notOperationDays: Figure
  airworthinessRate: Figure
  damageCargo: Figure
}>

export const oilQuarterOperatingStatistic = {
  getCompanyList: get<Company[]>('/oilQuarterOperatingStatistic/query/getCompanyList'),
  getSummaryViews: get<QuarterlySummary[]>('/oilQuarterOperatingStatistic/query/getSummaryViews'),
}

type SlowSteamingSummary = ServerRecord<{
  vesselName: string
  totalVoyageNum: Figure
  slowVoyageNum: Figure
  slowVoyageMainAverage: Figure
  slowSaveOil: Figure
  slowVoyageAverageTheory: Figure
  slowVoyageAverageActual: Figure
  voyageAverageSaveOil: Figure
  addHours: Figure
  slowAddHours: Figure
}>

export const oilSlowSaveFuel = {
  getSummaries: get<SlowSteamingSummary[]>('/oilSlowSaveFuel/query/getSummaries'),
}

export type LubeOilConsumption = ServerRecord<{
  oilName: string
  oilNameId: string
  quantity: Figure
  unitPrice: Figure
  amount: Figure
  dailyConsumeRate: Figure
}>

/** A ship's consumption on a voyage or in a year. */
export type VoyageConsumption = ServerRecord<{
  /**
   * Totals arrive beside their parts, so adding up all the fields would count consumption twice.
   */
  mainFoFullConsume: Figure
  mainFoLowConsume: Figure
  mainFoTotalConsume: Figure
  mainFoFullConsumeRate: Figure
  mainFoLowConsumeRate: Figure
  mainFoTotalConsumeRate: Figure
  auxFoVoyageConsume: Figure
  auxFoBerthConsume: Figure
  auxFoTotalConsume: Figure
  auxFoVoyageConsumeRate: Figure
  auxFoBerthConsumeRate: Figure
  auxFoTotalConsumeRate: Figure
  auxDoVoyageConsume: Figure
  auxDoBerthConsume: Figure
  auxDoTotalConsume: Figure
  auxDoVoyageConsumeRate: Figure
  auxDoBerthConsumeRate: Figure
  auxDoTotalConsumeRate: Figure
  auxiliaryBoilerFoConsume: Figure
  auxiliaryBoilerDoConsume: Figure
  auxiliaryBoilerFoConsumeRate: Figure
  auxiliaryBoilerDoConsumeRate: Figure
  thisVoyageFoTotalConsume: Figure
  thisVoyageDoTotalConsume: Figure
  constantSailingFoConsume: Figure
  constantSailingDoConsume: Figure
  berthFoConsume: Figure
  berthDoConsume: Figure
  slowFoConsume: Figure
  slowDoConsume: Figure
  /**
   * In listFields, so normalizeLists turns a value that isn't an array into null.
   */
  coStatistics: LubeOilConsumption[]
}>

/** The periods of a year with their items. */
type ConsumptionBreakdown = OrderedFields<OrderedFields<Figure | null> | null>

export const oilVoyageConsumptionStatistic = {
  getInfo: get<VoyageConsumption[]>('/oilVoyageConsumptionStatistic/query/getInfo'),
  // Uses request because the answer needs its own transformResponse, which replaces the JSON
  // parsing of axios and so receives the raw text. Data such as {"2102": null, "2101": {}} becomes
  // [["2102", null], ["2101", []]]; a plain object would put 2101 first. The envelope around it is
  // still an object. An answer that isn't JSON comes through as text.
  getInfoByKey: (params: { vesselId: string; year: string; key: string }) =>
    request<Envelope<ConsumptionBreakdown>>({
      url: '/oilVoyageConsumptionStatistic/query/getInfoByKey',
      params,
      transformResponse: parseInFieldOrder,
    }),
  getThisVoyageInfo: get<VoyageConsumption, { voyageNumber: string; year: string; vesselId: string }>(
    '/oilVoyageConsumptionStatistic/query/getThisVoyageInfo',
  ),
  getVoyageNumber: get<string[]>('/oilVoyageConsumptionStatistic/query/getVoyageNumber'),
}

/** A ship's stock in a month. */
export type OilStock = ServerRecord<{
  vesselName: string
  month: string
  /**
   * One entry per oil, so a table by oil has to match entries by oilNameId across ships and months
   * instead of by position.
   */
  stockpileStatistics: ServerRecord<{
    oilNameId: string
    oilNameCn: string
    oilNameEn: string
    stockpileOilConsume: Figure
  }>[]
}>

export const oilYearStockpileStatistic = {
  getStatisticList: get<OilStock[]>('/oilYearStockpileStatistic/query/getStatisticList'),
}
