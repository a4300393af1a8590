import { repairFinalReportInfo, repairQualityFeedbackInfo } from '../../api/repair'
import {
  getDeckEngineDeptOptions,
  getRepairHandleOptions,
  getRepairStatusOptions,
  getUserVesselOptions,
  ownCompany,
} from '../../utils/options'
import { listOf } from '../common/lists/listOf'
import { halves, sent } from '../common/rows/fields'
import { repairCard, repairFilters } from './repairLists'

// What is said of a repair after it is done.

export const QualityFeedback = listOf({
  ...repairCard,
  title: 'route.qualityFeedback',
  ask: repairQualityFeedbackInfo.getPageByCondition,
  query: () => ({
    ...ownCompany(),
    deptId: '',
    vesselId: '',
    statusFlag: '',
    statusFlagArr: '1',
    searchKeyword: '',
    hopeRepairStartDate: '',
    hopeRepairEnDate: '',
    appType: 'app',
  }),
  filters: () => ({
    statusFlagArr: getRepairHandleOptions(),
    vesselId: getUserVesselOptions(),
    deptId: getDeckEngineDeptOptions(),
    statusFlag: getRepairStatusOptions(12, ownCompany().compId),
  }),
  rows: (row) => [
    { label: 'route.feedback.feedbackNo', value: row.feedbackNo },
    ...halves(
      { label: 'route.shipRepair.dept', value: row.deptName },
      { label: 'route.feedback.repairType', value: row.repairType },
      { label: 'route.feedback.fillUser', value: row.fillUserName },
      { label: 'route.feedback.fillDate', value: row.fillDate },
    ),
    sent('route.voyageRepairApply.project', row.projectName),
  ],
  opens: 'QualityFeedbackDetail',
})

export const RepairSummarize = listOf({
  ...repairCard,
  title: 'route.repairReport',
  ask: repairFinalReportInfo.getPageBy,
  query: () => ({
    ...ownCompany(),
    vesselId: '',
    statusFlag: '',
    statusFlagArr: '1',
    searchKeyword: '',
    searchStartDate: '',
    searchEndDate: '',
    appType: 'app',
  }),
  filters: repairFilters(22),
  rows: (row) => [
    { label: 'route.feedback.repairCategory', value: row.repairType },
    ...halves(
      { label: 'route.feedback.fillUser', value: row.maker },
      { label: 'route.feedback.fillDate', value: row.makeDate },
    ),
    {
      label: 'route.feedback.contractPeriod',
      value: row.contractStartTime && `${row.contractStartTime}~${row.contractEndTime ?? ''}`,
    },
    sent('route.feedback.repairInstitutions', row.repairInstitutions),
  ],
  opens: 'RepairSummarizeDetail',
})
