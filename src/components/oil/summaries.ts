import { defineComponent, h } from 'vue'
import { oilQuarterOperatingStatistic, oilSlowSaveFuel } from '../../api/oilStatistics'
import { byLanguage, t } from '../../i18n'
import { Format } from '../../utils/dates'
import { filledBy, option } from '../../utils/entries'
import { GLOBAL } from '../../utils/global'
import TableList, { type ListEntry } from '../common/lists/TableList.vue'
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

const burnt = (oil: string, value: unknown) =>
  fact(`${oil} ${t('oil.oilStatistics.consume')}`, value, { unit: t('oil.oilStatistics.unit') })

export const QuarterlyList = summaryOf({
  title: 'oil.title.quarterlyOperation',
  ask: oilQuarterOperatingStatistic.getSummaryViews,
  year: 'year',
  figures: (ship) => [
    fact('oil.oilStatistics.complete', ship.finishVoyageNum),
    fact('oil.oilStatistics.cargo', ship.finishCargoQuantity, { unit: t('oil.oilStatistics.unit') }),
    burnt('F.O', ship.foConsumption),
    burnt('D.O', ship.doConsumption),
    fact('oil.oilStatistics.days', ship.notOperationDays),
    fact('oil.oilStatistics.airworthiness', ship.airworthinessRate, { unit: t('oil.oilStatistics.percent') }),
    fact('oil.oilStatistics.damage', ship.damageCargo),
  ],
})

export const ReductionList = summaryOf({
  title: 'oil.title.speedReduction',
  ask: oilSlowSaveFuel.getSummaries,
  year: 'voyageYear',
  blank: true,
  figures: (ship) => [
    fact('oil.oilStatistics.totalNumber', ship.totalVoyageNum),
    fact('oil.oilStatistics.deceleration', ship.slowVoyageNum),
    fact('oil.oilStatistics.mainAverage', ship.slowVoyageMainAverage, { unit: t('oil.oilStatistics.rpm') }),
    fact('oil.oilStatistics.fuelSaving', ship.slowSaveOil, { unit: t('oil.oilStatistics.unit') }),
    fact('oil.oilStatistics.fullSpeedConsumption', ship.slowVoyageAverageTheory, {
      unit: t('oil.oilStatistics.unit'),
    }),
    fact('oil.oilStatistics.actual', ship.slowVoyageAverageActual, { unit: t('oil.oilStatistics.unit') }),
    fact('oil.oilStatistics.averageFuelSaving', ship.voyageAverageSaveOil, {
      unit: t('oil.oilStatistics.unit'),
    }),
    fact('oil.oilStatistics.increase', ship.addHours, { unit: t('oil.oilStatistics.hour') }),
    fact('oil.oilStatistics.increaseTime', ship.slowAddHours, { unit: t('oil.oilStatistics.hour') }),
  ],
})
