import {
  byId,
  equals,
  includesKeyword,
  notAfter,
  notBefore,
  pageOf,
  type RequestFields,
  rowsIn,
  text,
} from '../../answers.ts'
import type { Endpoints } from '../../area.ts'
import { addDays, dateInDays } from '../../dates.ts'
import type { Account, Fleet } from '../../fleet/index.ts'
import { deviceOf, locationFields, materialOf, materialTypes, spareOf } from '../../fleet/stores.ts'
import { assertState } from '../../fleet/workflow.ts'
import { bilingual, colon } from '../../words.ts'
import { formerJobs, registerHistory } from './history.ts'
import { countJobs, dueFields } from './jobs.ts'
import {
  type Desk,
  deskTasks,
  idsWithTasks,
  newInterimReport,
  newReport,
  type Report,
  stateOf,
} from './reports.ts'

const usedFields = (outStoreQuantity: number, storeQuantity: number) => ({
  outStoreQuantity,
  storeQuantity,
  ...locationFields('engine-store-A-3'),
})
const sparesUsed = [
  {
    deviceName: deviceOf('engine').deviceName,
    details: [
      { ...spareOf('HR32-0412'), ...usedFields(1, 6) },
      { ...spareOf('HR32-0207'), ...usedFields(2, 2) },
    ],
  },
  {
    deviceName: deviceOf('turbocharger').deviceName,
    details: [{ ...spareOf('TC-0031'), ...usedFields(1, 4) }],
  },
]
const materialsUsed = [
  {
    maTypeName: byId(materialTypes, 'cleaning', 'maTypeId').maTypeName,
    details: [
      { ...materialOf('WL-190377'), ...usedFields(0.2, 0.3) },
      { ...materialOf('WL-190402'), ...usedFields(2, 12) },
    ],
  },
]

/** Reports on work orders. The ship fills them in, confirms and submits them, and the office replies. */
export function workOrders(endpoints: Endpoints, fleet: Fleet, updatePlan: (order: Report) => void) {
  const { staff, workflow } = fleet
  const reports = Array.from({ length: countJobs(fleet) }, (_, index) => newReport(fleet, index))
  const formerReports = formerJobs(fleet)

  /** The username of the person who has to take the next step. */
  function assigneeOf({ statusFlag, vesselId, deviceManagerId }: Report) {
    const { desk } = stateOf(statusFlag)
    if (desk === 'office') return 'chenlixin'
    const role = desk === 'executor' ? deviceManagerId : 'captain'
    const assignee = staff.find(
      (account) => account.ship?.vesselId === vesselId && account.role.roleId === role,
    )
    return desk && assignee?.username
  }

  endpoints.get('/maintainWorkOrderReport/query/getReportPageByCondition', (query, account) =>
    pageOf(reports, query, {
      searchType: (report) => assigneeOf(report) === account.username,
      vesselId: equals('vesselId'),
      statusFlag: equals('statusFlag'),
      searchKeyword: includesKeyword('deviceName', 'workOrderNo'),
      deptId: equals('deptId'),
      deviceManagerId: equals('deviceManagerId'),
      deviceTypeKey: equals('deviceTypeKey'),
      parentDeviceId: (report, id) => report.parentDeviceId === id || report.deviceId === id,
      deviceId: equals('deviceId'),
      deviceLevelFlag: equals('deviceLevelFlag'),
      workWayKey: equals('workWayKey'),
      startDate: notBefore('planDate'),
      endDate: notAfter('planDate'),
    }),
  )
  endpoints.get('/maintainWorkOrderReport/query/getDetailInfoById', ({ id }) => byId(reports, id))
  registerHistory(endpoints, () => [...reports, ...formerReports])

  /** The history of postponements and cancellations by report, the newest entry first. */
  const delays = new Map(
    [...reports, ...formerReports]
      .filter((report) => report.delayFlag === '1' || report.cancelFlag === '1')
      .map(({ id, vesselId, planDate, cancelFlag }) => [
        id,
        [
          {
            operateOpinion:
              cancelFlag === '1'
                ? bilingual('申请取消', 'Cancellation requested')
                : bilingual('申请延期', 'Postponement requested'),
            operateDate: [addDays(planDate, -3), dateInDays(-3)].sort()[0],
            operateUserName: fleet.officer(vesselId, 'chiefEngineer').signature,
            operateContent:
              cancelFlag === '1'
                ? bilingual('本次工单取消', 'This work order is cancelled')
                : bilingual('计划日期推迟 15 天', 'Planned date put off by 15 days'),
            operateReason:
              cancelFlag === '1'
                ? ''
                : bilingual(
                    '船舶连续航行，靠泊时间不足，待下一港停泊时执行',
                    'No long enough stay in port; to be done at the next one',
                  ),
          },
          {
            operateOpinion: bilingual('同意', 'Agreed'),
            operateDate: addDays(planDate, -60),
            operateUserName: fleet.person('chenlixin').signature,
            operateContent: bilingual('上次延期 10 天', 'Formerly put off by 10 days'),
            operateReason: bilingual('备件未到船', 'Spare parts had not arrived'),
          },
        ],
      ]),
  )
  endpoints.get('/maintainWorkOrderOperateHis/query/getDelayOrCancelHistories', ({ workOrderId }) =>
    delays.get(text(workOrderId)),
  )

  /** Throws if the report is on another desk. */
  function findOnDesk(id: unknown, ...desks: Desk[]) {
    const report = byId(reports, id)
    assertState(stateOf(report.statusFlag).desk, ...desks)
    return report
  }
  function setState(report: Report, statusFlag: string, { signature }: Account, opinion: unknown = '') {
    const { status } = stateOf(statusFlag)
    if (stateOf(report.statusFlag).desk === 'office')
      report.lastReplyHis = {
        operateUserName: signature,
        operateDate: dateInDays(),
        operateOpinion: text(opinion),
      }
    delays.get(report.id)?.unshift({
      operateOpinion: text(opinion),
      operateDate: dateInDays(),
      operateUserName: signature,
      operateContent: status,
      operateReason: '',
    })
    Object.assign(report, { statusFlag, status })
  }
  const contentOf = ({ vesselName, deviceName }: Report) => `${vesselName}${colon}${deviceName}`
  function assignTask(report: Report, hoursAgo?: number) {
    const { desk } = stateOf(report.statusFlag)
    const assignee = assigneeOf(report)
    if (!desk || !assignee) return workflow.assign(report.id)
    const [businessCode, messageTitle] = deskTasks[desk]
    workflow.assign(report.id, {
      assignee,
      businessCode,
      messageTitle,
      messageContent: contentOf(report),
      hoursAgo,
    })
  }
  idsWithTasks.forEach((id, index) => {
    assignTask(byId(reports, id), 3 * index + 1)
  })

  const saveExecution = (request: RequestFields, account: Account) => {
    const report = findOnDesk(request.id, 'executor')
    Object.assign(report, {
      executionUser: text(request.executionUser),
      finishDate: text(request.finishDate),
      executionContent: text(request.executionContent),
      appendixIds: text(request.appendixIds),
      fillUserId: account.userId,
    })
    setState(report, request.wetherSubmit === true ? '10' : '05', account)
    assignTask(report)
  }
  endpoints.post('/maintainWorkOrderReport/api/saveExecutionOrder', saveExecution)
  endpoints.post('/maintainWorkOrderReport/api/saveAddTempOrder', (body, account) => {
    const report = body.id ? findOnDesk(body.id, 'executor') : newInterimReport(fleet, reports.length)
    const { id, workOrderNo, statusFlag } = report
    // The user can change the ship and the device until the report is submitted.
    const { deviceName, parentDeviceId } = deviceOf(body.deviceId)
    Object.assign(report, body, { id, workOrderNo, statusFlag, deviceName, parentDeviceId })
    if (!body.id) reports.unshift(report)
    saveExecution(report, account)
    return id
  })

  const passOn =
    (desk: Desk) =>
    ({ workOrders, operateOpinion }: RequestFields, account: Account) => {
      for (const report of rowsIn<Report>(workOrders).map(({ id }) => findOnDesk(id, desk))) {
        setState(report, stateOf(report.statusFlag).next ?? report.statusFlag, account, operateOpinion)
        // The office has approved a postponement by 15 days.
        if (report.statusFlag === '00') Object.assign(report, dueFields(addDays(report.planDate, 15)))
        updatePlan(report)
        assignTask(report)
      }
    }
  endpoints.post('/maintainWorkOrderReport/api/saveConfirm', passOn('confirmer'))
  endpoints.post('/maintainWorkOrderReport/api/saveSubmit', passOn('submitter'))
  endpoints.post('/maintainWorkOrderReport/api/saveReply', passOn('office'))
  endpoints.post(
    '/maintainWorkOrderReport/api/workFlowReturn',
    ({ id, statusFlag, operateReason }, account) => {
      const report = findOnDesk(id, 'confirmer', 'submitter', 'office')
      assertState(report.statusFlag, statusFlag)
      setState(report, '06', account, operateReason)
      const { username } =
        staff.find(({ userId }) => userId === report.fillUserId) ??
        fleet.officer(report.vesselId, 'chiefEngineer')
      const item = {
        businessId: report.id,
        businessCode: 'MAINTAIN-WORKORDER',
        messageTitle: bilingual('工单报告已退回', 'Work order report returned'),
        messageContent: contentOf(report),
      }
      workflow.returnDocument(account, username, item, text(operateReason), assigneeOf(report))
    },
  )

  endpoints.get('/supplySparepartOutStoreInfo/query/getOneById', () => ({ details: sparesUsed }))
  endpoints.get('/supplyMaterielOutStoreInfo/query/getOneById', () => ({ details: materialsUsed }))
}
