import type { CharteredVoyage, PortFreightRateLine, ShippingCompany } from '../../api/dispatch'
import { t } from '../../i18n'
import { type FieldRow, fieldRow } from '../common/rows/fields'

/** Figures with a name, such as those of a company, and children, such as its voyages. */
export interface Figures {
  name: string
  figures: FieldRow[]
  children?: Figures[]
}

// Missing figures are shown as 0.
const voyageFigures = (voyage: CharteredVoyage): Figures => ({
  name: voyage.vesselName ?? '',
  figures: [
    fieldRow('dispatch.domesticTradeChartering.voyageNo', voyage.voyageNo),
    fieldRow('dispatch.domesticTradeChartering.freightVolume2', voyage.freightVolume || 0),
    fieldRow('dispatch.domesticTradeChartering.month', voyage.executionMonth, { ifMissing: '' }),
    fieldRow('dispatch.domesticTradeChartering.freightPrice', voyage.freightRate || 0),
    fieldRow('dispatch.domesticTradeChartering.totalFreight2', voyage.freightTotal || 0),
    fieldRow('dispatch.domesticTradeChartering.freightRate', voyage.weightAverageFreightRateTotal || 0),
  ],
})
export const companyFigures = (company: ShippingCompany): Figures => ({
  name: company.shipSupply || '--',
  figures: [
    fieldRow('dispatch.domesticTradeChartering.freightVolume', company.freightVolumeTotal || 0),
    fieldRow('dispatch.domesticTradeChartering.averagePrice', company.averagePrice || 0),
    fieldRow('dispatch.domesticTradeChartering.freight', company.freightTotal || 0),
    fieldRow('dispatch.domesticTradeChartering.freightRateNoUnit', company.weightingAveragePriceTotal || 0),
  ],
  children: company.children?.map(voyageFigures),
})

/** The labels of a port's figures, by the Chinese name of their category. */
const portLabels = {
  '泊位船舶（艘）': 'dispatch.portInfoAndFreighTrate.berthingShip',
  '锚地船舶（艘）': 'dispatch.portInfoAndFreighTrate.anchorageShip',
  '预抵船舶（艘）': 'dispatch.portInfoAndFreighTrate.preArrivalShip',
  '库存（万吨）': 'dispatch.portInfoAndFreighTrate.stock',
}
const averageLabels = [
  'dispatch.portInfoAndFreighTrate.cumulative',
  'dispatch.portInfoAndFreighTrate.annual',
  'dispatch.portInfoAndFreighTrate.lastMonth',
]

const dailyValues = (line: PortFreightRateLine) => (line.dailyValue ?? '').split(',')
/** The values of a line for each period: the three averages, then the days. */
const valuesByPeriod = (line: PortFreightRateLine) => [
  line.averageWeightingCumulative,
  line.averageWeightingYear,
  line.averageWeightingLastMonth,
  ...dailyValues(line),
]

/**
 * The server sends a line for each category. This returns the figures of the ports and the market by period instead.
 * The first line determines the number of days.
 */
export function groupByPeriod(month: string, lines: PortFreightRateLine[]) {
  const periodNames = lines.length
    ? [
        ...averageLabels.map(t),
        ...dailyValues(lines[0]).map((_, day) => `${month}-${String(day + 1).padStart(2, '0')}`),
      ]
    : []
  const ofType = (type: string) => lines.filter((line) => String(line.type) === type)

  const portLines = ofType('1')
  const ports = [...new Set(portLines.map((line) => line.portName))].map((portName) => {
    const ownLines = portLines.filter((line) => line.portName === portName)
    const figures = Object.entries(portLabels).map(([category, label]) => {
      const line = ownLines.filter((candidate) => candidate.category === category).at(-1)
      return { label, values: line ? valuesByPeriod(line) : [] }
    })
    return { name: portName || '--', figures }
  })
  const market = ofType('2').map((line) => ({ label: line.portName ?? '', values: valuesByPeriod(line) }))

  return {
    ports: periodNames.map(
      (name, period): Figures => ({
        name,
        figures: [],
        children: ports.map((port) => ({
          name: port.name,
          // A period without a value counts as 0. An empty value is unknown.
          figures: port.figures.map(({ label, values }) =>
            fieldRow(label, period < values.length ? values[period] || undefined : '0'),
          ),
        })),
      }),
    ),
    market: periodNames.map(
      (name, period): Figures => ({
        name,
        figures: market.map(({ label, values }) => fieldRow(label, values[period] || undefined)),
      }),
    ),
  }
}
