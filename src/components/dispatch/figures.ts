import type { CharteredVoyage, PortFreightRateLine, ShippingCompany } from '../../api/dispatch'
import { t } from '../../i18n'
import { type FieldRow, fact, isEmpty } from '../common/rows/fields'

/** Figures under a name, with those that belong to them below. */
export interface Figures {
  name: string
  figures: FieldRow[]
  children?: Figures[]
}

/** A figure of the chartering statistics: where there is none stands a 0. */
export const counted = (name: string, value: unknown): FieldRow =>
  fact(`dispatch.domesticTradeChartering.${name}`, isEmpty(value) ? 0 : value)
const voyage = (one: CharteredVoyage): Figures => ({
  name: one.vesselName ?? '',
  figures: [
    fact('dispatch.domesticTradeChartering.voyageNo', one.voyageNo),
    counted('freightVolume2', one.freightVolume),
    fact('dispatch.domesticTradeChartering.month', one.executionMonth, { none: '' }),
    counted('freightPrice', one.freightRate),
    counted('totalFreight2', one.freightTotal),
    counted('freightRate', one.weightAverageFreightRateTotal),
  ],
})
export const chartered = (company: ShippingCompany): Figures => ({
  name: company.shipSupply || '--',
  figures: [
    counted('freightVolume', company.freightVolumeTotal),
    counted('averagePrice', company.averagePrice),
    counted('freight', company.freightTotal),
    counted('freightRateNoUnit', company.weightingAveragePriceTotal),
  ],
  children: company.children?.map(voyage),
})

/** The figures of a port, by the Chinese names under which they come. */
const ofPort = {
  '泊位船舶（艘）': 'berthingShip',
  '锚地船舶（艘）': 'anchorageShip',
  '预抵船舶（艘）': 'preArrivalShip',
  '库存（万吨）': 'stock',
}
const averages = ['cumulative', 'annual', 'lastMonth']

const daysIn = (line: PortFreightRateLine) => (line.dailyValue ?? '').split(',')
/** What a line has for each period: the three averages, then one day after the other. */
const valuesIn = (line: PortFreightRateLine) => [
  line.averageWeightingCumulative,
  line.averageWeightingYear,
  line.averageWeightingLastMonth,
  ...daysIn(line),
]

/**
 * The lines of a month turned round: for each period, what the ports and the market had then. The first line tells how
 * many days there are.
 */
export function periodsOf(month: string, lines: PortFreightRateLine[]) {
  const names = lines.length
    ? [
        ...averages.map((name) => t(`dispatch.portInfoAndFreighTrate.${name}`)),
        ...daysIn(lines[0]).map((_, day) => `${month}-${String(day + 1).padStart(2, '0')}`),
      ]
    : []
  const ofType = (type: string) => lines.filter((line) => String(line.type) === type)

  const portLines = ofType('1')
  const ports = [...new Set(portLines.map((line) => line.portName))].map((portName) => {
    const own = portLines.filter((line) => line.portName === portName)
    const figures = Object.entries(ofPort).map(([category, name]) => {
      const line = own.filter((one) => one.category === category).at(-1)
      return { label: `dispatch.portInfoAndFreighTrate.${name}`, values: line ? valuesIn(line) : [] }
    })
    return { name: portName || '--', figures }
  })
  const market = ofType('2').map((line) => ({ label: line.portName ?? '', values: valuesIn(line) }))

  return {
    ports: names.map(
      (name, period): Figures => ({
        name,
        figures: [],
        children: ports.map((port) => ({
          name: port.name,
          // Nobody told of it: that counts as 0. A figure that was left blank is unknown.
          figures: port.figures.map(({ label, values }) =>
            fact(label, period < values.length ? values[period] || undefined : '0'),
          ),
        })),
      }),
    ),
    market: names.map(
      (name, period): Figures => ({
        name,
        figures: market.map(({ label, values }) => fact(label, values[period] || undefined)),
      }),
    ),
  }
}
