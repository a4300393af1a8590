import { defineComponent, h } from 'vue'
import { oilQuarterOperatingStatistic, oilSlowSaveFuel } from '../../api/oilStatistics'
import { byLanguage, t } from '../../i18n'
import { Format } from '../../utils/dates'
import { filledBy, option } from '../../utils/entries'
import { GLOBAL } from '../../utils/global'
import type { ListEntry } from '../common/lists/listOf'
import TableList from '../common/lists/TableList.vue'
import { thisYear, yearFilter } from '../common/lists/years'
import FigureList from '../common/rows/FigureList.vue'
import { type FieldRow, fact } from '../common/rows/fields'

type Summary<Row> = Pick<ListEntry<Row>, 'title' | 'ask' | 'blank'> & {
  /** The field of the request that holds the year. */
  year: string
  figures: (row: Row) => FieldRow[]
}

/** What each ship has done in a quarter, for some of the companies or all. */
const summaryOf = <Row extends { vesselName?: string | null }>({ year, figures, ...own }: Summary<Row>) => {
  const entry: ListEntry<Row> = {
    ...own,
    query: () => ({ compId: '', [year]: thisYear(), quarter: Format(new Date(), 'q') }),
    filters: () => ({
      compId: {
        several: filledBy(
          () => oilQuarterOperatingStatistic.getCompanyList(),
          (company) => option(byLanguage(company.compName, company.compNameEn), company.compId),
        ),
        none: 'business.common.allCom',
      },
      [year]: yearFilter(),
      quarter: GLOBAL.quarterOptions,
    }),
    unpaged: true,
    end: '',
    heading: (row) => row.vesselName,
    rows: () => [],
  }
  return defineComponent({
    render: () =>
      h(
        TableList<Row, undefined>,
        { entry },
        { default: ({ row }: { row: Row }) => h(FigureList, { figures: figures(row) }) },
      ),
  })
}

const figure = (label: string, value: unknown, unit?: string): FieldRow =>
  fact(`oil.oilStatistics.${label}`, value, { unit: unit && t(`oil.oilStatistics.${unit}`) })
const burnt = (oil: string, value: unknown) => ({
  ...figure('', value, 'unit'),
  label: `${oil} ${t('oil.oilStatistics.consume')}`,
})

export const QuarterlyList = summaryOf({
  title: 'oil.title.quarterlyOperation',
  ask: oilQuarterOperatingStatistic.getSummaryViews,
  year: 'year',
  figures: (ship) => [
    figure('complete', ship.finishVoyageNum),
    figure('cargo', ship.finishCargoQuantity, 'unit'),
    burnt('F.O', ship.foConsumption),
    burnt('D.O', ship.doConsumption),
    figure('days', ship.notOperationDays),
    figure('airworthiness', ship.airworthinessRate, 'percent'),
    figure('damage', ship.damageCargo),
  ],
})

export const ReductionList = summaryOf({
  title: 'oil.title.speedReduction',
  ask: oilSlowSaveFuel.getSummaries,
  year: 'voyageYear',
  blank: true,
  figures: (ship) => [
    figure('totalNumber', ship.totalVoyageNum),
    figure('deceleration', ship.slowVoyageNum),
    figure('mainAverage', ship.slowVoyageMainAverage, 'rpm'),
    figure('fuelSaving', ship.slowSaveOil, 'unit'),
    figure('fullSpeedConsumption', ship.slowVoyageAverageTheory, 'unit'),
    figure('actual', ship.slowVoyageAverageActual, 'unit'),
    figure('averageFuelSaving', ship.voyageAverageSaveOil, 'unit'),
    figure('increase', ship.addHours, 'hour'),
    figure('increaseTime', ship.slowAddHours, 'hour'),
  ],
})
