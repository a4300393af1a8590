import { crewStatistics, type QuarterFigures } from '../../api/crew'
import type { Envelope } from '../../api/request'
import { t } from '../../i18n'
import type { RouteName } from '../../routes'
import type { Query } from '../common/lists/usePagedList'
import { type FieldRow, fact } from '../common/rows/fields'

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

/** A figure that the server doesn't send is 0. */
export const figure = (name: string, value: QuarterFigures[string], unit?: string): FieldRow =>
  fact(`crewManage.statistics.${name}`, value || 0, {
    unit: unit && t(`crewManage.statistics.${unit}`).trim(),
  })

export const returns: StatisticKind = {
  title: 'crewManage.title.returnRate',
  ask: crewStatistics.getBackCrewStatistics,
  ship: 'vesselIds',
  year: (all) => [{ figures: [figure('totalStandard', all.manningNum, 'unitPeople')] }],
  quarter: (of, number) => [
    figure('returnees', of[`backNum${number}`]),
    figure('cadreReturnees', of[`topBackNum${number}`]),
    figure('cadreReturnRate', of[`topBackRate${number}`], 'percent'),
    figure('overallReturnRate', of[`backRate${number}`], 'percent'),
  ],
  opens: 'ReturnDetail',
}

export const completions: StatisticKind = {
  title: 'crewManage.title.completionRate',
  ask: crewStatistics.getCrewContractStatistics,
  ship: 'vesselId',
  year: (all) => [
    { figures: [figure('total', all.contractRate, 'percent')] },
    {
      heading: 'crewManage.statistics.taxRate',
      figures: [
        figure('totalCompleted', all.contractNum),
        figure('noCompleted', all.unNum),
        figure('vacationTotal', all.num),
      ],
    },
  ],
  quarter: (of, number) => [
    figure('contractNum', of[`contractNum${number}`]),
    figure('unNum', of[`unNum${number}`]),
    figure('num', of[`num${number}`]),
  ],
  opens: 'CompletionDetail',
}

export const quarters: Record<string, string> = {
  1: 'crewManage.statistics.firstQuarter',
  2: 'crewManage.statistics.secondQuarter',
  3: 'crewManage.statistics.thirdQuarter',
  4: 'crewManage.statistics.fourthQuarter',
}
