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
import { deviceOf, materialOf, materialTypes, placeOf, spareOf } from '../../fleet/stores.ts'
import { assertState } from '../../fleet/workflow.ts'
import { bilingual, colon } from '../../words.ts'
import { formerJobs, registerHistory } from './history.ts'
import { countJobs, dueOn } from './jobs.ts'
import { awaited, type Desk, newInterimReport, newReport, type Report, stateOf, tasksOf } from './reports.ts'

const used = (outStoreQuantity: number, storeQuantity: number) => ({
  outStoreQuantity,
  storeQuantity,
  ...placeOf('engine-store-A-3'),
})
const sparesUsed = [
  {
    deviceName: deviceOf('engine').deviceName,
    details: [
      { ...spareOf('HR32-0412'), ...used(1, 6) },
      { ...spareOf('HR32-0207'), ...used(2, 2) },
    ],
  },
  {
    deviceName: deviceOf('turbocharger').deviceName,
    details: [{ ...spareOf('TC-0031'), ...used(1, 4) }],
  },
]
const materialsUsed = [
  {
    maTypeName: byId(materialTypes, 'cleaning', 'maTypeId').maTypeName,
    details: [
      { ...materialOf('WL-190377'), ...used(0.2, 0.3) },
      { ...materialOf('WL-190402'), ...used(2, 12) },
    ],
  },
]

/** The reports on planned jobs: filled in aboard, confirmed, handed ashore and replied to. */
export function workOrders(endpoints: Endpoints, fleet: Fleet, updatePlan: (order: Report) => void) {
  const { staff, workflow } = fleet
  const reports = Array.from({ length: countJobs(fleet) }, (_, index) => newReport(fleet, index))
  const former = formerJobs(fleet)

  /** Whose turn it is, by the name of the account. */
  function holderOf({ statusFlag, vesselId, deviceManagerId }: Report) {
    const { desk } = stateOf(statusFlag)
    if (desk === 'office') return 'chenlixin'
    const role = desk === 'executor' ? deviceManagerId : 'captain'
    const holder = staff.find((one) => one.ship?.vesselId === vesselId && one.role.roleId === role)
    return desk && holder?.username
  }

  endpoints.get('/maintainWorkOrderReport/query/getReportPageByCondition', (asked, account) =>
    pageOf(reports, asked, {
      searchType: (report) => holderOf(report) === account.username,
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
  registerHistory(endpoints, () => [...reports, ...former])

  /** Steps of delays and cancellations, the newest first, by the report. */
  const delays = new Map(
    [...reports, ...former]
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

  /** A report, if it is on one of these desks. */
  function due(id: unknown, ...desks: Desk[]) {
    const report = byId(reports, id)
    assertState(stateOf(report.statusFlag).desk, ...desks)
    return report
  }
  /** Puts a report into a state. */
  function put(report: Report, statusFlag: string, { signature }: Account, opinion: unknown = '') {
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
  /** Makes a report the task of whose turn it is. */
  function lay(report: Report, hoursAgo?: number) {
    const { desk } = stateOf(report.statusFlag)
    const to = holderOf(report)
    if (!desk || !to) return workflow.pass(report.id)
    const [businessCode, messageTitle] = tasksOf[desk]
    workflow.pass(report.id, { to, businessCode, messageTitle, messageContent: contentOf(report), hoursAgo })
  }
  awaited.forEach((id, index) => {
    lay(byId(reports, id), 3 * index + 1)
  })

  const fill = (asked: RequestFields, account: Account) => {
    const report = due(asked.id, 'executor')
    Object.assign(report, {
      executionUser: text(asked.executionUser),
      finishDate: text(asked.finishDate),
      executionContent: text(asked.executionContent),
      appendixIds: text(asked.appendixIds),
      fillUserId: account.userId,
    })
    put(report, asked.wetherSubmit === true ? '10' : '05', account)
    lay(report)
  }
  endpoints.post('/maintainWorkOrderReport/api/saveExecutionOrder', fill)
  endpoints.post('/maintainWorkOrderReport/api/saveAddTempOrder', (asked, account) => {
    const report = asked.id ? due(asked.id, 'executor') : newInterimReport(fleet, reports.length)
    const { id, workOrderNo, statusFlag } = report
    // Until it is handed in, it may turn out to be about another ship or device.
    const { deviceName, parentDeviceId } = deviceOf(asked.deviceId)
    Object.assign(report, asked, { id, workOrderNo, statusFlag, deviceName, parentDeviceId })
    if (!asked.id) reports.unshift(report)
    fill(report, account)
    return id
  })

  const passOn =
    (desk: Desk) =>
    ({ workOrders, operateOpinion }: RequestFields, account: Account) => {
      for (const report of rowsIn<Report>(workOrders).map(({ id }) => due(id, desk))) {
        put(report, stateOf(report.statusFlag).next ?? report.statusFlag, account, operateOpinion)
        // What was put off is due 15 days later, as was asked for.
        if (report.statusFlag === '00') Object.assign(report, dueOn(addDays(report.planDate, 15)))
        updatePlan(report)
        lay(report)
      }
    }
  endpoints.post('/maintainWorkOrderReport/api/saveConfirm', passOn('confirmer'))
  endpoints.post('/maintainWorkOrderReport/api/saveSubmit', passOn('submitter'))
  endpoints.post('/maintainWorkOrderReport/api/saveReply', passOn('office'))
  endpoints.post(
    '/maintainWorkOrderReport/api/workFlowReturn',
    ({ id, statusFlag, operateReason }, account) => {
      const report = due(id, 'confirmer', 'submitter', 'office')
      assertState(report.statusFlag, statusFlag)
      put(report, '06', account, operateReason)
      const { username } =
        staff.find(({ userId }) => userId === report.fillUserId) ??
        fleet.officer(report.vesselId, 'chiefEngineer')
      const returned = {
        businessId: report.id,
        businessCode: 'MAINTAIN-WORKORDER',
        messageTitle: bilingual('工单报告已退回', 'Work order report returned'),
        messageContent: contentOf(report),
      }
      workflow.giveBack(account, username, returned, text(operateReason), holderOf(report))
    },
  )

  endpoints.get('/supplySparepartOutStoreInfo/query/getOneById', () => ({ details: sparesUsed }))
  endpoints.get('/supplyMaterielOutStoreInfo/query/getOneById', () => ({ details: materialsUsed }))
}
