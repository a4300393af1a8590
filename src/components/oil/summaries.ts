import { defineComponent, h } from 'vue'
import { oilQuarterOperatingStatistic, oilSlowSaveFuel } from '../../api/oilStatistics'
import { byLanguage, t } from '../../i18n'
import { Format } from '../../utils/dates'
import { GLOBAL } from '../../utils/global'
import { loadOptions, option } from '../../utils/options'
import TableList, { type ListConfig } from '../common/lists/TableList.vue'
import { thisYear, yearFilter } from '../common/lists/years'
import FigureList from '../common/rows/FigureList.vue'
import { type FieldRow, fieldRow } from '../common/rows/fields'

type Summary<Row> = Pick<ListConfig<Row>, 'title' | 'load' | 'hidesEmptyState'> & {
  /** The name of the query field for the year. */
  yearField: string
  figures: (row: Row) => FieldRow[]
}

/** Defines a list of quarterly figures by ship, filtered by company. */
const defineSummary = <Row extends { vesselName?: string | null }>({
  yearField,
  figures,
  ...options
}: Summary<Row>) => {
  const config: ListConfig<Row> = {
    ...options,
    query: () => ({ compId: '', [yearField]: thisYear(), quarter: Format(new Date(), 'q') }),
    filters: () => ({
      compId: {
        multiple: loadOptions(
          () => oilQuarterOperatingStatistic.getCompanyList(),
          (company) => option(byLanguage(company.compName, company.compNameEn), company.compId),
        ),
        placeholder: 'business.common.allCom',
      },
      [yearField]: yearFilter(),
      quarter: GLOBAL.quarterOptions,
    }),
    unpaged: true,
    endText: '',
    heading: (row) => row.vesselName,
    rows: () => [],
  }
  return defineComponent({
    render: () =>
      h(
        TableList<Row, undefined>,
        { config },
        { default: ({ row }: { row: Row }) => h(FigureList, { figures: figures(row) }) },
      ),
  })
}

const consumptionRow = (oil: string, value: unknown) =>
  fieldRow(`${oil} ${t('oil.oilStatistics.consume')}`, value, { unit: t('oil.oilStatistics.unit') })

export const QuarterlyList = defineSummary({
  title: 'oil.title.quarterlyOperation',
  load: oilQuarterOperatingStatistic.getSummaryViews,
  yearField: 'year',
  figures: (ship) => [
    fieldRow('oil.oilStatistics.complete', ship.finishVoyageNum),
    fieldRow('oil.oilStatistics.cargo', ship.finishCargoQuantity, { unit: t('oil.oilStatistics.unit') }),
    consumptionRow('F.O', ship.foConsumption),
    consumptionRow('D.O', ship.doConsumption),
    fieldRow('oil.oilStatistics.days', ship.notOperationDays),
    fieldRow('oil.oilStatistics.airworthiness', ship.airworthinessRate, {
      unit: t('oil.oilStatistics.percent'),
    }),
    fieldRow('oil.oilStatistics.damage', ship.damageCargo),
  ],
})

export const ReductionList = defineSummary({
  title: 'oil.title.speedReduction',
  load: oilSlowSaveFuel.getSummaries,
  yearField: 'voyageYear',
  hidesEmptyState: true,
  figures: (ship) => [
    fieldRow('oil.oilStatistics.totalNumber', ship.totalVoyageNum),
    fieldRow('oil.oilStatistics.deceleration', ship.slowVoyageNum),
    fieldRow('oil.oilStatistics.mainAverage', ship.slowVoyageMainAverage, {
      unit: t('oil.oilStatistics.rpm'),
    }),
    fieldRow('oil.oilStatistics.fuelSaving', ship.slowSaveOil, { unit: t('oil.oilStatistics.unit') }),
    fieldRow('oil.oilStatistics.fullSpeedConsumption', ship.slowVoyageAverageTheory, {
      unit: t('oil.oilStatistics.unit'),
    }),
    fieldRow('oil.oilStatistics.actual', ship.slowVoyageAverageActual, { unit: t('oil.oilStatistics.unit') }),
    fieldRow('oil.oilStatistics.averageFuelSaving', ship.voyageAverageSaveOil, {
      unit: t('oil.oilStatistics.unit'),
    }),
    fieldRow('oil.oilStatistics.increase', ship.addHours, { unit: t('oil.oilStatistics.hour') }),
    fieldRow('oil.oilStatistics.increaseTime', ship.slowAddHours, { unit: t('oil.oilStatistics.hour') }),
  ],
})
