import type { CharteredVoyage, PortFreightRateLine, ShippingCompany } from '../../api/dispatch'
import { t } from '../../i18n'
import { type FieldRow, fieldRow } from '../common/rows/fields'

/** Figures under a name, with those that belong to them below. */
export interface Figures {
  name: string
  figures: FieldRow[]
  children?: Figures[]
}

// Where there is no figure stands a 0.
const voyage = (one: CharteredVoyage): Figures => ({
  name: one.vesselName ?? '',
  figures: [
    fieldRow('dispatch.domesticTradeChartering.voyageNo', one.voyageNo),
    fieldRow('dispatch.domesticTradeChartering.freightVolume2', one.freightVolume || 0),
    fieldRow('dispatch.domesticTradeChartering.month', one.executionMonth, { ifMissing: '' }),
    fieldRow('dispatch.domesticTradeChartering.freightPrice', one.freightRate || 0),
    fieldRow('dispatch.domesticTradeChartering.totalFreight2', one.freightTotal || 0),
    fieldRow('dispatch.domesticTradeChartering.freightRate', one.weightAverageFreightRateTotal || 0),
  ],
})
export const chartered = (company: ShippingCompany): Figures => ({
  name: company.shipSupply || '--',
  figures: [
    fieldRow('dispatch.domesticTradeChartering.freightVolume', company.freightVolumeTotal || 0),
    fieldRow('dispatch.domesticTradeChartering.averagePrice', company.averagePrice || 0),
    fieldRow('dispatch.domesticTradeChartering.freight', company.freightTotal || 0),
    fieldRow('dispatch.domesticTradeChartering.freightRateNoUnit', company.weightingAveragePriceTotal || 0),
  ],
  children: company.children?.map(voyage),
})

/** The figures of a port, by the Chinese names under which they come. */
const ofPort = {
  '泊位船舶（艘）': 'dispatch.portInfoAndFreighTrate.berthingShip',
  '锚地船舶（艘）': 'dispatch.portInfoAndFreighTrate.anchorageShip',
  '预抵船舶（艘）': 'dispatch.portInfoAndFreighTrate.preArrivalShip',
  '库存（万吨）': 'dispatch.portInfoAndFreighTrate.stock',
}
const averages = [
  'dispatch.portInfoAndFreighTrate.cumulative',
  'dispatch.portInfoAndFreighTrate.annual',
  'dispatch.portInfoAndFreighTrate.lastMonth',
]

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
        ...averages.map(t),
        ...daysIn(lines[0]).map((_, day) => `${month}-${String(day + 1).padStart(2, '0')}`),
      ]
    : []
  const ofType = (type: string) => lines.filter((line) => String(line.type) === type)

  const portLines = ofType('1')
  const ports = [...new Set(portLines.map((line) => line.portName))].map((portName) => {
    const own = portLines.filter((line) => line.portName === portName)
    const figures = Object.entries(ofPort).map(([category, label]) => {
      const line = own.filter((one) => one.category === category).at(-1)
      return { label, values: line ? valuesIn(line) : [] }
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
            fieldRow(label, period < values.length ? values[period] || undefined : '0'),
          ),
        })),
      }),
    ),
    market: names.map(
      (name, period): Figures => ({
        name,
        figures: market.map(({ label, values }) => fieldRow(label, values[period] || undefined)),
      }),
    ),
  }
}
