import { byId, equals, includesKeyword, pageOf } from '../../answers.ts'
import type { Endpoints } from '../../area.ts'
import { addDays } from '../../dates.ts'
import type { Fleet } from '../../fleet/index.ts'
import { bilingual } from '../../words.ts'
import { countJobs, daysBetween, dueOn, newJob } from './jobs.ts'
import type { Report } from './reports.ts'

const levels = [bilingual('船员自修', 'By the crew'), bilingual('岸基协助', 'With help from ashore')]

/** What is planned on every ship. Returns a function that updates the plan of a work order once the office has agreed. */
export function plans(endpoints: Endpoints, fleet: Fleet) {
  const planned = Array.from({ length: countJobs(fleet) }, (_, index) => newJob(fleet, index)).filter(
    ({ workWayKey }) => workWayKey !== '3',
  )
  const all = planned.map((job, index) => {
    const tolerance = Math.ceil(Number(job.maintainPeriod) / 10)
    return {
      ...job,
      id: `plan-${job.vesselId}-${job.deviceId}`,
      workOrderNo: `JH-${1001 + index}`,
      workLevelValue: levels[index % 2],
      frontTalerance: tolerance,
      backTalerance: tolerance,
      taleranceUnit: job.periodUnit,
      relationReportIds:
        index % 2
          ? ''
          : fleet.files.samples(
              bilingual('检修标准.pdf', 'Overhaul standard.pdf'),
              bilingual('测量记录表.xls', 'Measurements.xls'),
            ),
    }
  })

  endpoints.get('/maintainWorkOrderPlan/query/getPlanPageByCondition', (asked) =>
    pageOf(all, asked, {
      vesselId: equals('vesselId'),
      orderType: ({ orderType }) => orderType !== '',
      searchType: ({ orderType }) => orderType !== '',
      deptId: equals('deptId'),
      deviceManagerId: equals('deviceManagerId'),
      workWayKey: equals('workWayKey'),
      searchKeyword: includesKeyword('deviceName', 'workOrderNo'),
    }),
  )
  endpoints.get('/maintainWorkOrderPlan/query/getDetailInfoById', ({ id }) => byId(all, id))

  return ({ vesselId, deviceId, workWayKey, statusFlag, planDate, finishDate }: Report) => {
    const plan = all.find((one) => one.vesselId === vesselId && one.deviceId === deviceId)
    if (plan?.workWayKey !== workWayKey) return
    const next = (date: string) =>
      dueOn(addDays(date, daysBetween(deviceId, workWayKey, plan.maintainPeriod)))
    // What was put off has a new date, and what was cancelled is left out this time.
    if (statusFlag === '00') Object.assign(plan, dueOn(planDate))
    if (statusFlag === '65') Object.assign(plan, next(planDate))
    if (statusFlag === '60')
      Object.assign(plan, { lastFinishDate: finishDate, overhaulRunTime: 0, ...next(finishDate) })
  }
}
