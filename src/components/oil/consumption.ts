import type { LubeOilConsumption, VoyageConsumption } from '../../api/oilStatistics'
import { spoken, t } from '../../i18n'
import { type FieldRow, fact } from '../common/rows/fields'

/** Some figures under a heading. The server knows the periods behind them by the key. */
export interface Block {
  heading: string
  key: string
  figures: FieldRow[]
}

const figure = (label: string, value: unknown) => fact(t(`oil.oilStatistics.${label}`), value, { zero: '--' })
/** Three amounts, then the rate of each. */
const rated = (labels: string[], amounts: unknown[], rates: unknown[]) => [
  ...labels.map((label, place) => figure(label, amounts[place])),
  ...labels.map((label, place) =>
    fact(t(`oil.oilStatistics.${label}`) + t('oil.oilStatistics.rate'), rates[place], { zero: '--' }),
  ),
]
const oils = (heavy: unknown, light: unknown) => [
  fact('FO', heavy, { zero: '--' }),
  fact('DO', light, { zero: '--' }),
]

const speeds = ['fullSpeed', 'slowSpeed', 'total']
const places = ['sail', 'anchorAnchor', 'total']

/** The oils of the engines themselves, of which a ship uses some every day. */
const daily = ['主机汽缸油', '主机机油', '副机机油']
const lubeOil = (oil: LubeOilConsumption): Block => ({
  heading: spoken(oil.oilName) ?? '',
  key: oil.oilNameId ?? '',
  figures: [
    figure('number', oil.quantity),
    figure('unitPrice', oil.unitPrice),
    figure('amount', oil.amount),
    ...(daily.some((name) => oil.oilName?.includes(name)) ? [figure('daily', oil.dailyConsumeRate)] : []),
  ],
})

/** What a ship has burnt, by engine and way of sailing, and each lube oil that it has used. */
export function blocksOf(of: VoyageConsumption): Block[] {
  const fixed = {
    mainEngine: rated(
      speeds,
      [of.mainFoFullConsume, of.mainFoLowConsume, of.mainFoTotalConsume],
      [of.mainFoFullConsumeRate, of.mainFoLowConsumeRate, of.mainFoTotalConsumeRate],
    ),
    auxiliaryEngineFo: rated(
      places,
      [of.auxFoVoyageConsume, of.auxFoBerthConsume, of.auxFoTotalConsume],
      [of.auxFoVoyageConsumeRate, of.auxFoBerthConsumeRate, of.auxFoTotalConsumeRate],
    ),
    auxiliaryEngineDo: rated(
      places,
      [of.auxDoVoyageConsume, of.auxDoBerthConsume, of.auxDoTotalConsume],
      [of.auxDoVoyageConsumeRate, of.auxDoBerthConsumeRate, of.auxDoTotalConsumeRate],
    ),
    auxiliaryBoiler: [
      ...oils(of.auxiliaryBoilerFoConsume, of.auxiliaryBoilerDoConsume),
      figure('auxiliaryBoilerFo', of.auxiliaryBoilerFoConsumeRate),
      figure('auxiliaryBoilerDo', of.auxiliaryBoilerDoConsumeRate),
    ],
    thisVoyage: oils(of.thisVoyageFoTotalConsume, of.thisVoyageDoTotalConsume),
    constantSpeed: oils(of.constantSailingFoConsume, of.constantSailingDoConsume),
    anchor: oils(of.berthFoConsume, of.berthDoConsume),
    slowTrain: oils(of.slowFoConsume, of.slowDoConsume),
  }
  return [
    ...Object.entries(fixed).map(([heading, figures], place) => ({
      heading: t(`oil.oilStatistics.${heading}`),
      key: String(place + 1),
      figures,
    })),
    ...(of.coStatistics ?? []).map(lubeOil),
  ]
}
