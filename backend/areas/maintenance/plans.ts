import { byId, mentions, page, same } from '../../answers.ts'
import type { Endpoints } from '../../area.ts'
import { day, later } from '../../dates.ts'
import type { Fleet } from '../../fleet/index.ts'
import { deviceOf } from '../../fleet/stores.ts'
import { say } from '../../words.ts'
import { daysBetween, hoursADay, jobs, workWays } from './jobs.ts'
import type { Report } from './reports.ts'

const levels = [say('船员自修', 'By the crew'), say('岸基协助', 'With help from ashore')]

const dueOn = (planDate: string) => ({
  planDate,
  orderType: planDate < day() ? 'delay' : planDate < day(10) ? 'warn' : '',
})

/** What is planned on every ship. Some of it is overdue, some falls due soon. Gives what plans a job anew. */
export function plans(endpoints: Endpoints, { ships, depts, roles, files }: Fleet) {
  const planned = jobs.filter(([, , workWayKey]) => workWayKey !== '3')
  const all = ships.flatMap((ship, place) =>
    planned.map(([deviceId, planContent, workWayKey, maintainPeriod], index) => {
      const { deviceName, deviceTypeId } = deviceOf(deviceId)
      const onDeck = deviceTypeId === 'safety'
      const isTimed = workWayKey === '1'
      const dueIn = 9 * index - 6 + 4 * place
      return {
        id: `plan-${ship.vesselId}-${deviceId}`,
        ...dueOn(day(dueIn)),
        vesselId: ship.vesselId,
        vesselName: ship.vesselName,
        deviceName,
        workOrderNo: `JH-${place + 1}${String(index + 1).padStart(3, '0')}`,
        deptId: onDeck ? 'deck' : 'engine',
        deptName: byId(depts, onDeck ? 'deck' : 'engine', 'deptId').deptName,
        deviceManagerId: onDeck ? 'chiefOfficer' : 'chiefEngineer',
        deviceManagerName: byId(roles, onDeck ? 'chiefOfficer' : 'chiefEngineer', 'roleId').roleName,
        workWayKey,
        workWayValue: workWays[workWayKey],
        workLevelValue: levels[index % 2],
        maintainPeriod,
        periodUnit: isTimed ? 'H' : say('天', 'days'),
        frontTalerance: isTimed ? 200 : 3,
        backTalerance: isTimed ? 200 : 3,
        taleranceUnit: isTimed ? 'H' : say('天', 'days'),
        planContent,
        // Nobody has done this one yet.
        lastFinishDate: index === 4 ? null : day(dueIn - daysBetween(workWayKey, maintainPeriod)),
        overhaulRunTime: isTimed ? Math.round(Number(maintainPeriod) - hoursADay * dueIn) : 0,
        relationReportIds:
          index % 2
            ? ''
            : files.samples(
                say('检修标准.pdf', 'Overhaul standard.pdf'),
                say('测量记录表.xls', 'Measurements.xls'),
              ),
      }
    }),
  )

  endpoints.get('/maintainWorkOrderPlan/query/getPlanPageByCondition', (asked) =>
    page(all, asked, {
      vesselId: same('vesselId'),
      orderType: ({ orderType }) => orderType !== '',
      searchType: ({ orderType }) => orderType !== '',
      deptId: same('deptId'),
      deviceManagerId: same('deviceManagerId'),
      workWayKey: same('workWayKey'),
      searchKeyword: mentions('deviceName', 'workOrderNo'),
    }),
  )
  endpoints.get('/maintainWorkOrderPlan/query/getDetailInfoById', ({ id }) => byId(all, id))

  return ({ vesselId, deviceId, workWayKey, finishDate }: Report) => {
    const plan = all.find(({ id }) => id === `plan-${vesselId}-${deviceId}`)
    if (plan?.workWayKey !== workWayKey || finishDate <= (plan.lastFinishDate ?? '')) return
    const next = dueOn(later(finishDate, daysBetween(workWayKey, plan.maintainPeriod)))
    Object.assign(plan, { lastFinishDate: finishDate, overhaulRunTime: 0, ...next })
  }
}
