import { crewStatistics, type QuarterFigures } from '../../api/crew'
import type { Envelope } from '../../api/request'
import { t } from '../../i18n'
import type { RouteName } from '../../routes'
import type { Query } from '../common/lists/usePagedList'
import { type FieldRow, fieldRow } from '../common/rows/fields'

/** What tells the statistics of a year apart, quarter by quarter. */
export interface StatisticKind {
  title: string
  ask: (query: Query) => Promise<Envelope<QuarterFigures[]>>
  /** The field of the request that names the ship. */
  ship: 'vesselIds' | 'vesselId'
  /** The figures of the whole year, under headings where they have one. */
  year: (all: QuarterFigures) => { heading?: string; figures: FieldRow[] }[]
  quarter: (of: QuarterFigures, number: string) => FieldRow[]
  /** The screen of one quarter, ship by ship. */
  opens: RouteName
}

// A figure that the server doesn't send is 0.
export const returns: StatisticKind = {
  title: 'crewManage.title.returnRate',
  ask: crewStatistics.getBackCrewStatistics,
  ship: 'vesselIds',
  year: (all) => [
    {
      figures: [
        fieldRow('crewManage.statistics.totalStandard', all.manningNum || 0, {
          unit: t('crewManage.statistics.unitPeople').trim(),
        }),
      ],
    },
  ],
  quarter: (of, number) => [
    fieldRow('crewManage.statistics.returnees', of[`backNum${number}`] || 0),
    fieldRow('crewManage.statistics.cadreReturnees', of[`topBackNum${number}`] || 0),
    fieldRow('crewManage.statistics.cadreReturnRate', of[`topBackRate${number}`] || 0, { unit: '%' }),
    fieldRow('crewManage.statistics.overallReturnRate', of[`backRate${number}`] || 0, { unit: '%' }),
  ],
  opens: 'ReturnDetail',
}

export const completions: StatisticKind = {
  title: 'crewManage.title.completionRate',
  ask: crewStatistics.getCrewContractStatistics,
  ship: 'vesselId',
  year: (all) => [
    { figures: [fieldRow('crewManage.statistics.total', all.contractRate || 0, { unit: '%' })] },
    {
      heading: 'crewManage.statistics.taxRate',
      figures: [
        fieldRow('crewManage.statistics.totalCompleted', all.contractNum || 0),
        fieldRow('crewManage.statistics.noCompleted', all.unNum || 0),
        fieldRow('crewManage.statistics.vacationTotal', all.num || 0),
      ],
    },
  ],
  quarter: (of, number) => [
    fieldRow('crewManage.statistics.contractNum', of[`contractNum${number}`] || 0),
    fieldRow('crewManage.statistics.unNum', of[`unNum${number}`] || 0),
    fieldRow('crewManage.statistics.num', of[`num${number}`] || 0),
  ],
  opens: 'CompletionDetail',
}

export const quarters: Record<string, string> = {
  1: 'crewManage.statistics.firstQuarter',
  2: 'crewManage.statistics.secondQuarter',
  3: 'crewManage.statistics.thirdQuarter',
  4: 'crewManage.statistics.fourthQuarter',
}
