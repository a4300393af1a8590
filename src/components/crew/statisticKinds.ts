import { crewStatistics, type QuarterFigures } from '../../api/crew'
import type { Envelope } from '../../api/request'
import { t } from '../../i18n'
import type { RouteName } from '../../routes'
import type { Query } from '../common/lists/usePagedList'
import { type FieldRow, fieldRow } from '../common/rows/fields'

/** A statistic with the figures of each quarter of a year. */
export interface StatisticKind {
  title: string
  load: (query: Query) => Promise<Envelope<QuarterFigures[]>>
  /** The field of the request for the ship. */
  shipField: 'vesselIds' | 'vesselId'
  /** The totals of the year, in groups. */
  year: (totals: QuarterFigures) => { heading?: string; figures: FieldRow[] }[]
  quarter: (figures: QuarterFigures, quarter: string) => FieldRow[]
  /** The screen with the figures of one quarter for each ship. */
  opens: RouteName
}

// Missing figures count as 0.
export const returns: StatisticKind = {
  title: 'crewManage.title.returnRate',
  load: crewStatistics.getBackCrewStatistics,
  shipField: 'vesselIds',
  year: (totals) => [
    {
      figures: [
        fieldRow('crewManage.statistics.totalStandard', totals.manningNum || 0, {
          unit: t('crewManage.statistics.unitPeople').trim(),
        }),
      ],
    },
  ],
  quarter: (figures, quarter) => [
    fieldRow('crewManage.statistics.returnees', figures[`backNum${quarter}`] || 0),
    fieldRow('crewManage.statistics.cadreReturnees', figures[`topBackNum${quarter}`] || 0),
    fieldRow('crewManage.statistics.cadreReturnRate', figures[`topBackRate${quarter}`] || 0, { unit: '%' }),
    fieldRow('crewManage.statistics.overallReturnRate', figures[`backRate${quarter}`] || 0, { unit: '%' }),
  ],
  opens: 'ReturnDetail',
}

export const completions: StatisticKind = {
  title: 'crewManage.title.completionRate',
  load: crewStatistics.getCrewContractStatistics,
  shipField: 'vesselId',
  year: (totals) => [
    { figures: [fieldRow('crewManage.statistics.total', totals.contractRate || 0, { unit: '%' })] },
    {
      heading: 'crewManage.statistics.taxRate',
      figures: [
        fieldRow('crewManage.statistics.totalCompleted', totals.contractNum || 0),
        fieldRow('crewManage.statistics.noCompleted', totals.unNum || 0),
        fieldRow('crewManage.statistics.vacationTotal', totals.num || 0),
      ],
    },
  ],
  quarter: (figures, quarter) => [
    fieldRow('crewManage.statistics.contractNum', figures[`contractNum${quarter}`] || 0),
    fieldRow('crewManage.statistics.unNum', figures[`unNum${quarter}`] || 0),
    fieldRow('crewManage.statistics.num', figures[`num${quarter}`] || 0),
  ],
  opens: 'CompletionDetail',
}

export const quarters: Record<string, string> = {
  1: 'crewManage.statistics.firstQuarter',
  2: 'crewManage.statistics.secondQuarter',
  3: 'crewManage.statistics.thirdQuarter',
  4: 'crewManage.statistics.fourthQuarter',
}
