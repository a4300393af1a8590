import { byId } from '../../answers.ts'
import { day } from '../../dates.ts'
import type { Fleet } from '../../fleet/index.ts'
import { deviceOf, deviceTypes } from '../../fleet/stores.ts'
import { say } from '../../words.ts'
import { daysBetween, hoursADay, jobs, workWays } from './jobs.ts'

/** Who has a report: its executor, who confirms it or hands it ashore, or the office. */
export type Desk = 'executor' | 'confirmer' | 'submitter' | 'office'
/** The states of a report, whose turn it is in each, and where it goes when it is passed on. */
const states = (
  [
    ['00', say('已安排，待执行', 'Arranged, to be carried out'), 'executor', '10'],
    ['05', say('已保存，待提交', 'Saved, to be submitted'), 'executor', '10'],
    ['06', say('已退回，待修改', 'Returned, to be modified'), 'executor', '10'],
    ['07', say('修改中，待提交', 'Being changed, to be submitted'), 'executor', '10'],
    ['10', say('已提交，待确认', 'Submitted, to be confirmed'), 'confirmer', '15'],
    ['15', say('已确认，待提交', 'Confirmed, to be submitted'), 'submitter', '20'],
    ['20', say('已提交，待批复', 'Submitted, to be approved'), 'office', '60'],
    ['25', say('已退回，待修改', 'Returned, to be modified')],
    ['30', say('已延期，待确认', 'Delayed, to be confirmed'), 'confirmer', '35'],
    ['35', say('已延期，待提交', 'Delayed, to be submitted'), 'submitter', '40'],
    ['40', say('已延期，待批复', 'Delayed, to be approved'), 'office', '00'],
    ['45', say('已取消，待确认', 'Cancelled, to be confirmed'), 'confirmer', '50'],
    ['50', say('已取消，待提交', 'Cancelled, to be submitted'), 'submitter', '55'],
    ['55', say('已取消，待批复', 'Cancelled, to be approved'), 'office', '65'],
    ['60', say('已完成', 'Completed')],
    ['65', say('已取消', 'Cancelled')],
  ] as [statusFlag: string, status: string, desk?: Desk, next?: string][]
).map(([statusFlag, status, desk, next]) => ({ statusFlag, status, desk, next }))
export const stateOf = (statusFlag: string) => byId(states, statusFlag, 'statusFlag')

/** The task that each desk gets. */
export const tasksOf: Record<Desk, [businessCode: string, title: string]> = {
  executor: ['MAINTAIN-WORKORDER', say('工单报告待填写', 'Work order report to be filled in')],
  confirmer: ['MAINTAIN-WORKORDER-CONFIRM', say('工单报告待确认', 'Work order report to be confirmed')],
  submitter: [
    'MAINTAIN-WORKORDER-SUBMIT',
    say('工单报告待提交岸基', 'Work order report to be submitted ashore'),
  ],
  office: ['MAINTAIN-WORKORDER-REPLY', say('工单报告待批复', 'Work order report awaits a reply')],
}

/** Those that people have tasks for, with what each stands at. The job of the same place is theirs. */
export const awaited = [
  ['maintain-workorder', '00'],
  ['maintain-workorder-confirm', '10'],
  ['maintain-workorder-submit', '15'],
  ['maintain-workorder-reply', '20'],
]

export function newReport({ company, ships, depts, roles, files, person }: Fleet, index: number) {
  const [id, statusFlag] = awaited[index] ?? [
    `work-order-${index}`,
    states[(index + states.length - awaited.length) % states.length].statusFlag,
  ]
  const [deviceId, planContent, workWayKey, maintainPeriod] = jobs[index % jobs.length]
  const { deviceName, deviceTypeId, parentDeviceId } = deviceOf(deviceId)
  const ship = ships[index < 26 ? 0 : 1 + (index % 4)]
  const onDeck = deviceTypeId === 'deck' && deviceId !== 'steering-gear'
  const dept = byId(depts, onDeck ? 'deck' : 'engine', 'deptId')
  const manager = byId(roles, onDeck ? 'chiefOfficer' : 'chiefEngineer', 'roleId')
  const isTimed = workWayKey === '1'
  const isFilled = !['00', '30', '45'].includes(statusFlag)
  const isDelayed = ['30', '35', '40'].includes(statusFlag)
  const isCancelled = ['45', '50', '55', '65'].includes(statusFlag)
  return {
    id,
    taskId: '',
    compId: company.compId,
    workOrderNo: `GD-2026-${String(214 - index).padStart(4, '0')}`,
    statusFlag,
    status: stateOf(statusFlag).status,
    orderType: isDelayed ? 'delay' : index % 9 === 0 ? 'warn' : '',
    vesselId: ship.vesselId,
    vesselName: ship.vesselName,
    deptId: dept.deptId,
    deptName: dept.deptName,
    deviceTypeKey: deviceTypeId,
    deviceTypeValue: byId(deviceTypes, deviceTypeId).typeName,
    deviceId,
    deviceName,
    parentDeviceId,
    deviceLevelFlag: String((index % 3) + 1),
    deviceManagerId: manager.roleId,
    deviceManagerName: manager.roleName,
    lastFinishDate: maintainPeriod ? day(2 - 2 * index - daysBetween(workWayKey, maintainPeriod)) : '',
    planContent,
    maintainPeriod,
    periodUnit: isTimed ? 'H' : maintainPeriod ? say('天', 'days') : '',
    overhaulRunTime: isTimed ? Number(maintainPeriod) - 80 : null,
    // One report can't be handed in: aboard they have not read its timer yet.
    overhaulTotalRunTime: isTimed && index !== 4 ? 41_260 - 13 * index : null,
    planDate: day(2 - 2 * index),
    executionUser: isFilled ? `${manager.roleName}${say('、机工 2 人', ', 2 motormen')}` : '',
    finishDate: isFilled ? day(-1 - 2 * index) : '',
    executionContent: isFilled
      ? say(
          '按计划完成，各项数据正常，详见测量记录。',
          'Done as planned. All readings are normal, see the record.',
        )
      : '',
    workWayKey,
    workWayValue: workWays[workWayKey],
    fillUserId: isFilled ? person('linguodong').userId : '',
    delayFlag: isDelayed ? '1' : '0',
    cancelFlag: isCancelled ? '1' : '0',
    canReturn: index !== 2,
    spOutStoreId: index % 2 ? '' : 'spares-used',
    maOutStoreId: index % 4 === 1 ? '' : 'materials-used',
    prevWorkOrderIds: isDelayed || isCancelled ? `${id}-former` : '',
    relationReportIds:
      index % 3
        ? ''
        : files.samples(
            say('检修标准.pdf', 'Overhaul standard.pdf'),
            say('测量记录表.xls', 'Measurements.xls'),
          ),
    appendixIds: index % 3 ? '' : files.samples(say('缸套照片.png', 'Cylinder liner.png')),
    timerInfo: isTimed
      ? {
          deviceName: `${deviceName}${say('计时器', ' timer')}`,
          clockRecordDate: day(-1),
          totalRunningTime: 41_260,
          averageRunningTime: hoursADay,
        }
      : null,
    /** What the office said last. */
    lastReplyHis: null as null | { operateUserName: string; operateDate: string; operateOpinion: string },
  }
}
export type Report = ReturnType<typeof newReport>

/** A report on what nobody had planned: a sample of such work, without what is said of its device. */
export const newInterimReport = (fleet: Fleet, index: number): Report => ({
  ...newReport(fleet, 10),
  id: `interim-${index}`,
  workOrderNo: `LS-2026-${index}`,
  statusFlag: '00',
  lastFinishDate: '',
  planContent: '',
  planDate: '',
})
