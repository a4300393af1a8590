import { byId, equals, includesKeyword, pageOf } from '../../answers.ts'
import type { Endpoints } from '../../area.ts'
import { addDays } from '../../dates.ts'
import type { Fleet } from '../../fleet/index.ts'
import { bilingual } from '../../words.ts'
import { countJobs, daysBetween, dueFields, newJob } from './jobs.ts'
import type { Report } from './reports.ts'

const levels = [bilingual('船员自修', 'By the crew'), bilingual('岸基协助', 'With help from ashore')]

/** The plans of all ships. Returns a function that updates the plan when the office has approved a work order. */
export function plans(endpoints: Endpoints, fleet: Fleet) {
  const recurringJobs = Array.from({ length: countJobs(fleet) }, (_, index) => newJob(fleet, index)).filter(
    ({ workWayKey }) => workWayKey !== '3',
  )
  const all = recurringJobs.map((job, index) => {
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
          : fleet.files.addSamples(
              bilingual('检修标准.pdf', 'Overhaul standard.pdf'),
              bilingual('测量记录表.xls', 'Measurements.xls'),
            ),
    }
  })

  endpoints.get('/maintainWorkOrderPlan/query/getPlanPageByCondition', (query) =>
    pageOf(all, query, {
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
    const plan = all.find((plan) => plan.vesselId === vesselId && plan.deviceId === deviceId)
    if (plan?.workWayKey !== workWayKey) return
    const nextDueFields = (date: string) =>
      dueFields(addDays(date, daysBetween(deviceId, workWayKey, plan.maintainPeriod)))
    // 00: postponed, 65: cancelled, so the next cycle is due, 60: completed.
    if (statusFlag === '00') Object.assign(plan, dueFields(planDate))
    if (statusFlag === '65') Object.assign(plan, nextDueFields(planDate))
    if (statusFlag === '60')
      Object.assign(plan, { lastFinishDate: finishDate, overhaulRunTime: 0, ...nextDueFields(finishDate) })
  }
}
