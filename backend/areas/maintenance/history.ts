import { byId, equals, type Filters, includesKeyword, pageOf } from '../../answers.ts'
import type { Endpoints } from '../../area.ts'
import { addDays } from '../../dates.ts'
import type { Fleet } from '../../fleet/index.ts'
import { bilingual } from '../../words.ts'
import { countJobs } from './jobs.ts'
import { newReport, type Report } from './reports.ts'

const deviceLevels: Record<string, string> = {
  1: bilingual('关键设备', 'Critical'),
  2: bilingual('重要设备', 'Important'),
  3: bilingual('一般设备', 'Ordinary'),
}

/**
 * The reports of the last three cycles, the newest first. Some jobs were postponed. Unplanned jobs were cancelled
 * twice.
 */
export const formerJobs = (fleet: Fleet) =>
  [1, 2, 3]
    .flatMap((cycle) =>
      Array.from({ length: countJobs(fleet) }, (_, index) => {
        const isCancelled = cycle < 3 && newReport(fleet, index).workWayKey === '3'
        const report = newReport(fleet, index, isCancelled ? '65' : '60', cycle)
        return {
          ...report,
          delayFlag: (index + cycle) % 5 === 4 ? '1' : '0',
          lastReplyHis:
            index % 4
              ? {
                  operateUserName: fleet.person('chenlixin').signature,
                  operateDate: addDays(report.planDate, 2),
                  operateOpinion:
                    index % 2 ? '' : bilingual('同意，注意跟踪磨损', 'Agreed. Keep an eye on the wear.'),
                }
              : null,
        }
      }),
    )
    .sort((a, b) => b.planDate.localeCompare(a.planDate))
    .map((report, index) => ({
      ...report,
      workOrderNo: `GD-${report.planDate.slice(0, 4)}-${String(172 - index).padStart(4, '0')}`,
    }))

const isDone = ({ statusFlag }: Report) => ['60', '65'].includes(statusFlag)
const outcomes: Record<string, (report: Report) => boolean> = {
  1: ({ delayFlag, cancelFlag }) => delayFlag !== '1' && cancelFlag !== '1',
  2: ({ delayFlag }) => delayFlag === '1',
  3: ({ delayFlag, cancelFlag }) => delayFlag !== '1' && cancelFlag === '1',
}
const filters: Filters<Report> = {
  complateSituation: (report, outcome) => outcomes[outcome](report),
  searchType: (report, outcome) => outcomes[outcome](report),
  vesselId: equals('vesselId'),
  deptId: equals('deptId'),
  deviceManagerId: equals('deviceManagerId'),
  workWayKey: equals('workWayKey'),
  deviceLevelFlag: equals('deviceLevelFlag'),
  searchKeyword: includesKeyword('deviceName', 'workOrderNo'),
}

/** The history of all completed and cancelled work orders. */
export function registerHistory(endpoints: Endpoints, all: () => Report[]) {
  endpoints.get('/maintainWorkOrderHistory/query/getPageByCondition', (query) => {
    const { records, total } = pageOf(all().filter(isDone), query, filters)
    const withLevel = (job: Report) => ({ ...job, deviceLevel: deviceLevels[job.deviceLevelFlag] })
    return { records: records.map(withLevel), total }
  })
  endpoints.get('/maintainWorkOrderHistory/query/getDetailInfoById', ({ id }) => byId(all(), id))
}
