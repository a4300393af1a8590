import { byId } from '../../answers.ts'
import { dateInDays, documentNumber } from '../../dates.ts'
import type { Fleet } from '../../fleet/index.ts'
import { deviceOf, deviceTypes } from '../../fleet/stores.ts'
import { bilingual } from '../../words.ts'
import { newJob } from './jobs.ts'

/** The role that has to take the next step with a report. */
export type Desk = 'executor' | 'confirmer' | 'submitter' | 'office'
/** The states of a report, with the desk that has it and the next state. */
const states = (
  [
    ['00', bilingual('已安排，待执行', 'Arranged, to be carried out'), 'executor', '10'],
    ['05', bilingual('已保存，待提交', 'Saved, to be submitted'), 'executor', '10'],
    ['06', bilingual('已退回，待修改', 'Returned, to be modified'), 'executor', '10'],
    ['07', bilingual('修改中，待提交', 'Being changed, to be submitted'), 'executor', '10'],
    ['10', bilingual('已提交，待确认', 'Submitted, to be confirmed'), 'confirmer', '15'],
    ['15', bilingual('已确认，待提交', 'Confirmed, to be submitted'), 'submitter', '20'],
    ['20', bilingual('已提交，待批复', 'Submitted, to be approved'), 'office', '60'],
    ['25', bilingual('已退回，待修改', 'Returned, to be modified')],
    ['30', bilingual('已延期，待确认', 'Delayed, to be confirmed'), 'confirmer', '35'],
    ['35', bilingual('已延期，待提交', 'Delayed, to be submitted'), 'submitter', '40'],
    ['40', bilingual('已延期，待批复', 'Delayed, to be approved'), 'office', '00'],
    ['45', bilingual('已取消，待确认', 'Cancelled, to be confirmed'), 'confirmer', '50'],
    ['50', bilingual('已取消，待提交', 'Cancelled, to be submitted'), 'submitter', '55'],
    ['55', bilingual('已取消，待批复', 'Cancelled, to be approved'), 'office', '65'],
    ['60', bilingual('已完成', 'Completed')],
    ['65', bilingual('已取消', 'Cancelled')],
  ] as [statusFlag: string, status: string, desk?: Desk, next?: string][]
).map(([statusFlag, status, desk, next]) => ({ statusFlag, status, desk, next }))
export const stateOf = (statusFlag: string) => byId(states, statusFlag, 'statusFlag')

export const deskTasks: Record<Desk, [businessCode: string, title: string]> = {
  executor: ['MAINTAIN-WORKORDER', bilingual('工单报告待填写', 'Work order report to be filled in')],
  confirmer: ['MAINTAIN-WORKORDER-CONFIRM', bilingual('工单报告待确认', 'Work order report to be confirmed')],
  submitter: [
    'MAINTAIN-WORKORDER-SUBMIT',
    bilingual('工单报告待提交岸基', 'Work order report to be submitted ashore'),
  ],
  office: ['MAINTAIN-WORKORDER-REPLY', bilingual('工单报告待批复', 'Work order report awaits a reply')],
}

/** The ids of the samples for which there are tasks. */
export const idsWithTasks = [
  'maintain-workorder',
  'maintain-workorder-confirm',
  'maintain-workorder-submit',
  'maintain-workorder-reply',
]
/** The states of the samples. On the first ship, every desk has some. */
const sampleStates = ['00', '10', '15', '20', '30', '06', '45', '05', '07', '25', '35', '40', '50', '55']

/** The report on a job for the current due date, or for an earlier `cycle`. */
export function newReport(
  fleet: Fleet,
  index: number,
  statusFlag = sampleStates[index % sampleStates.length],
  cycle = 0,
) {
  const job = newJob(fleet, index, cycle)
  const { deviceTypeId, parentDeviceId } = deviceOf(job.deviceId)
  const isDelayed = ['30', '35', '40'].includes(statusFlag)
  const isCancelled = ['45', '50', '55', '65'].includes(statusFlag)
  const isFilled = statusFlag !== '00' && !isDelayed && !isCancelled
  // On the planned date, but not later than yesterday.
  const lastDate = [job.planDate, dateInDays(-1)].sort()[0]
  const finishDate = isFilled ? lastDate : ''
  const daysSince = finishDate ? (Date.parse(dateInDays()) - Date.parse(finishDate)) / 86_400_000 : 0
  const { timerInfo } = job
  return {
    ...job,
    id: cycle ? `work-order-${index}-${cycle}` : (idsWithTasks[index] ?? `work-order-${index}`),
    taskId: '',
    compId: fleet.company.compId,
    workOrderNo: documentNumber('GD', lastDate, 214 - index),
    statusFlag,
    status: stateOf(statusFlag).status,
    orderType: isDelayed ? 'delay' : isFilled || isCancelled ? '' : job.orderType,
    deviceTypeKey: deviceTypeId,
    deviceTypeValue: byId(deviceTypes, deviceTypeId).typeName,
    parentDeviceId,
    deviceLevelFlag: String((index % 3) + 1),
    overhaulTotalRunTime: timerInfo
      ? Math.floor(timerInfo.totalRunningTime - Number(timerInfo.averageRunningTime) * daysSince)
      : null,
    executionUser: isFilled ? `${job.deviceManagerName}${bilingual('、机工 2 人', ', 2 motormen')}` : '',
    finishDate,
    executionContent: isFilled
      ? bilingual(
          '按计划完成，各项数据正常，详见测量记录。',
          'Done as planned. All readings are normal, see the record.',
        )
      : '',
    fillUserId: isFilled ? fleet.officer(job.vesselId, 'chiefEngineer').userId : '',
    delayFlag: isDelayed ? '1' : '0',
    cancelFlag: isCancelled ? '1' : '0',
    canReturn: index !== 2,
    spOutStoreId: isFilled && job.deviceId === 'cylinder-2' ? 'spares-used' : '',
    maOutStoreId: isFilled && timerInfo ? 'materials-used' : '',
    prevWorkOrderIds: isDelayed || isCancelled ? `work-order-${index}-${cycle + 1}` : '',
    relationReportIds:
      index % 3
        ? ''
        : fleet.files.addSamples(
            bilingual('检修标准.pdf', 'Overhaul standard.pdf'),
            bilingual('测量记录表.xls', 'Measurements.xls'),
          ),
    appendixIds: index % 3 ? '' : fleet.files.addSamples(bilingual('缸套照片.png', 'Cylinder liner.png')),
    lastReplyHis: null as null | { operateUserName: string; operateDate: string; operateOpinion: string },
  }
}
export type Report = ReturnType<typeof newReport>

/** A new report on unplanned work. */
export const newInterimReport = (fleet: Fleet, index: number): Report => ({
  ...newReport(fleet, 10, '00'),
  id: `interim-${index}`,
  workOrderNo: documentNumber('LS', dateInDays(), index),
  lastFinishDate: '',
  planContent: '',
  planDate: '',
})
