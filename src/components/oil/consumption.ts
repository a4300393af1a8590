import type { LubeOilConsumption, VoyageConsumption } from '../../api/oilStatistics'
import { serverWord, t } from '../../i18n'
import { type FieldRow, fieldRow } from '../common/rows/fields'

/** Some figures under a heading. The server knows the periods behind them by the key. */
export interface Block {
  heading: string
  key: string
  figures: FieldRow[]
}

const figure = (label: string, value: unknown) => fieldRow(label, value, { ifZero: '--' })
/** Three amounts, then the rate of each. */
const rated = (labels: string[], amounts: unknown[], rates: unknown[]) => [
  ...labels.map((label, place) => figure(label, amounts[place])),
  ...labels.map((label, place) =>
    fieldRow(t(label) + t('oil.oilStatistics.rate'), rates[place], { ifZero: '--' }),
  ),
]
const oils = (heavy: unknown, light: unknown) => [
  fieldRow('FO', heavy, { ifZero: '--' }),
  fieldRow('DO', light, { ifZero: '--' }),
]

const speeds = ['oil.oilStatistics.fullSpeed', 'oil.oilStatistics.slowSpeed', 'oil.oilStatistics.total']
const places = ['oil.oilStatistics.sail', 'oil.oilStatistics.anchorAnchor', 'oil.oilStatistics.total']

/** The oils of the engines themselves, of which a ship uses some every day. */
const daily = ['主机汽缸油', '主机机油', '副机机油']
const lubeOil = (oil: LubeOilConsumption): Block => ({
  heading: serverWord(oil.oilName) ?? '',
  key: oil.oilNameId ?? '',
  figures: [
    figure('oil.oilStatistics.number', oil.quantity),
    figure('oil.oilStatistics.unitPrice', oil.unitPrice),
    figure('oil.oilStatistics.amount', oil.amount),
    ...(daily.some((name) => oil.oilName?.includes(name))
      ? [figure('oil.oilStatistics.daily', oil.dailyConsumeRate)]
      : []),
  ],
})

/** What a ship has burnt, by engine and way of sailing, and each lube oil that it has used. */
export function blocksOf(of: VoyageConsumption): Block[] {
  const fixed = {
    'oil.oilStatistics.mainEngine': rated(
      speeds,
      [of.mainFoFullConsume, of.mainFoLowConsume, of.mainFoTotalConsume],
      [of.mainFoFullConsumeRate, of.mainFoLowConsumeRate, of.mainFoTotalConsumeRate],
    ),
    'oil.oilStatistics.auxiliaryEngineFo': rated(
      places,
      [of.auxFoVoyageConsume, of.auxFoBerthConsume, of.auxFoTotalConsume],
      [of.auxFoVoyageConsumeRate, of.auxFoBerthConsumeRate, of.auxFoTotalConsumeRate],
    ),
    'oil.oilStatistics.auxiliaryEngineDo': rated(
      places,
      [of.auxDoVoyageConsume, of.auxDoBerthConsume, of.auxDoTotalConsume],
      [of.auxDoVoyageConsumeRate, of.auxDoBerthConsumeRate, of.auxDoTotalConsumeRate],
    ),
    'oil.oilStatistics.auxiliaryBoiler': [
      ...oils(of.auxiliaryBoilerFoConsume, of.auxiliaryBoilerDoConsume),
      figure('oil.oilStatistics.auxiliaryBoilerFo', of.auxiliaryBoilerFoConsumeRate),
      figure('oil.oilStatistics.auxiliaryBoilerDo', of.auxiliaryBoilerDoConsumeRate),
    ],
    'oil.oilStatistics.thisVoyage': oils(of.thisVoyageFoTotalConsume, of.thisVoyageDoTotalConsume),
    'oil.oilStatistics.constantSpeed': oils(of.constantSailingFoConsume, of.constantSailingDoConsume),
    'oil.oilStatistics.anchor': oils(of.berthFoConsume, of.berthDoConsume),
    'oil.oilStatistics.slowTrain': oils(of.slowFoConsume, of.slowDoConsume),
  }
  return [
    ...Object.entries(fixed).map(([heading, figures], place) => ({
      heading: t(heading),
      key: String(place + 1),
      figures,
    })),
    ...(of.coStatistics ?? []).map(lubeOil),
  ]
}
