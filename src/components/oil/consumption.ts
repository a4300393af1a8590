import type { LubeOilConsumption, VoyageConsumption } from '../../api/oilStatistics'
import { t, translateServerText } from '../../i18n'
import { type FieldRow, fieldRow } from '../common/rows/fields'

/** The consumption of one oil or engine. The `key` is for loading its figures by period. */
export interface ConsumptionBlock {
  heading: string
  key: string
  figures: FieldRow[]
}

const figureRow = (label: string, value: unknown) => fieldRow(label, value, { ifZero: '--' })
/** Three amounts, followed by their rates. */
const amountsAndRates = (labels: string[], amounts: unknown[], rates: unknown[]) => [
  ...labels.map((label, index) => figureRow(label, amounts[index])),
  ...labels.map((label, index) =>
    fieldRow(t(label) + t('oil.oilStatistics.rate'), rates[index], { ifZero: '--' }),
  ),
]
const oilRows = (heavy: unknown, light: unknown) => [
  fieldRow('FO', heavy, { ifZero: '--' }),
  fieldRow('DO', light, { ifZero: '--' }),
]

const speeds = ['oil.oilStatistics.fullSpeed', 'oil.oilStatistics.slowSpeed', 'oil.oilStatistics.total']
const shipStates = ['oil.oilStatistics.sail', 'oil.oilStatistics.anchorAnchor', 'oil.oilStatistics.total']

/** Engine oils, which also have a daily consumption. */
const engineOils = ['主机汽缸油', '主机机油', '副机机油']
const lubeOilBlock = (oil: LubeOilConsumption): ConsumptionBlock => ({
  heading: translateServerText(oil.oilName) ?? '',
  key: oil.oilNameId ?? '',
  figures: [
    figureRow('oil.oilStatistics.number', oil.quantity),
    figureRow('oil.oilStatistics.unitPrice', oil.unitPrice),
    figureRow('oil.oilStatistics.amount', oil.amount),
    ...(engineOils.some((name) => oil.oilName?.includes(name))
      ? [figureRow('oil.oilStatistics.daily', oil.dailyConsumeRate)]
      : []),
  ],
})

/** Returns a block for each engine, each way of sailing and each lubricating oil. */
export function blocksOf(consumption: VoyageConsumption): ConsumptionBlock[] {
  const fixedBlocks = {
    'oil.oilStatistics.mainEngine': amountsAndRates(
      speeds,
      [consumption.mainFoFullConsume, consumption.mainFoLowConsume, consumption.mainFoTotalConsume],
      [
        consumption.mainFoFullConsumeRate,
        consumption.mainFoLowConsumeRate,
        consumption.mainFoTotalConsumeRate,
      ],
    ),
    'oil.oilStatistics.auxiliaryEngineFo': amountsAndRates(
      shipStates,
      [consumption.auxFoVoyageConsume, consumption.auxFoBerthConsume, consumption.auxFoTotalConsume],
      [
        consumption.auxFoVoyageConsumeRate,
        consumption.auxFoBerthConsumeRate,
        consumption.auxFoTotalConsumeRate,
      ],
    ),
    'oil.oilStatistics.auxiliaryEngineDo': amountsAndRates(
      shipStates,
      [consumption.auxDoVoyageConsume, consumption.auxDoBerthConsume, consumption.auxDoTotalConsume],
      [
        consumption.auxDoVoyageConsumeRate,
        consumption.auxDoBerthConsumeRate,
        consumption.auxDoTotalConsumeRate,
      ],
    ),
    'oil.oilStatistics.auxiliaryBoiler': [
      ...oilRows(consumption.auxiliaryBoilerFoConsume, consumption.auxiliaryBoilerDoConsume),
      figureRow('oil.oilStatistics.auxiliaryBoilerFo', consumption.auxiliaryBoilerFoConsumeRate),
      figureRow('oil.oilStatistics.auxiliaryBoilerDo', consumption.auxiliaryBoilerDoConsumeRate),
    ],
    'oil.oilStatistics.thisVoyage': oilRows(
      consumption.thisVoyageFoTotalConsume,
      consumption.thisVoyageDoTotalConsume,
    ),
    'oil.oilStatistics.constantSpeed': oilRows(
      consumption.constantSailingFoConsume,
      consumption.constantSailingDoConsume,
    ),
    'oil.oilStatistics.anchor': oilRows(consumption.berthFoConsume, consumption.berthDoConsume),
    'oil.oilStatistics.slowTrain': oilRows(consumption.slowFoConsume, consumption.slowDoConsume),
  }
  return [
    ...Object.entries(fixedBlocks).map(([heading, figures], index) => ({
      heading: t(heading),
      key: String(index + 1),
      figures,
    })),
    ...(consumption.coStatistics ?? []).map(lubeOilBlock),
  ]
}
