import { byId, type Filters, mentions, page, same } from '../../answers.ts'
import type { Endpoints } from '../../area.ts'
import { day } from '../../dates.ts'
import { say } from '../../words.ts'
import type { Report } from './reports.ts'

const deviceLevels: Record<string, string> = {
  1: say('关键设备', 'Critical'),
  2: say('重要设备', 'Important'),
  3: say('一般设备', 'Ordinary'),
}

/** How the jobs were done the time before: most as planned, some put off or cancelled, one of them both. */
export const formerJobs = (reports: Report[]) =>
  reports.map((report, index) => ({
    ...report,
    id: `${report.id}-former`,
    workOrderNo: `GD-2025-${String(388 - index).padStart(4, '0')}`,
    statusFlag: '60',
    lastFinishDate: index % 6 ? day(-660 - 3 * index) : '',
    planDate: day(-300 - 3 * index),
    finishDate: index % 5 === 3 ? '' : day(-298 - 3 * index),
    executionUser: say('轮机长、机工 2 人', 'Chief Engineer, 2 motormen'),
    executionContent: say('按计划完成，各项数据正常。', 'Done as planned. All readings are normal.'),
    delayFlag: index % 5 === 1 || index === 3 ? '1' : '0',
    cancelFlag: index % 5 === 3 ? '1' : '0',
    lastReplyHis:
      index % 4
        ? {
            operateUserName: say('技术部经理 陈立新', 'Technical Manager Chen Lixin'),
            operateDate: day(-296 - 3 * index),
            operateOpinion: index % 2 ? '' : say('同意，注意跟踪磨损', 'Agreed. Keep an eye on the wear.'),
          }
        : null,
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
  vesselId: same('vesselId'),
  deptId: same('deptId'),
  deviceManagerId: same('deviceManagerId'),
  workWayKey: same('workWayKey'),
  deviceLevelFlag: same('deviceLevelFlag'),
  searchKeyword: mentions('deviceName', 'workOrderNo'),
}

/** What was ever done to the devices. A report joins it when the office has replied. */
export function registerHistory(endpoints: Endpoints, all: () => Report[]) {
  endpoints.get('/maintainWorkOrderHistory/query/getPageByCondition', (asked) => {
    const { records, total } = page(all().filter(isDone), asked, filters)
    const withLevel = (job: Report) => ({ ...job, deviceLevel: deviceLevels[job.deviceLevelFlag] })
    return { records: records.map(withLevel), total }
  })
  endpoints.get('/maintainWorkOrderHistory/query/getDetailInfoById', ({ id }) => byId(all(), id))
}
