import { repairFinalReportInfo, repairQualityFeedbackInfo } from '../../api/repair'
import { ownCompany } from '../../app/account'
import {
  getDeckEngineDeptOptions,
  getRepairHandleOptions,
  getRepairStatusOptions,
  getUserVesselOptions,
} from '../../app/options'
import { listOf } from '../common/lists/listOf'
import { fact, halves } from '../common/rows/fields'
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
    fact('route.feedback.feedbackNo', row.feedbackNo),
    ...halves(
      fact('route.shipRepair.dept', row.deptName),
      fact('route.feedback.repairType', row.repairType),
      fact('route.feedback.fillUser', row.fillUserName),
      fact('route.feedback.fillDate', row.fillDate),
    ),
    fact('route.voyageRepairApply.project', row.projectName, { none: '' }),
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
    fact('route.feedback.repairCategory', row.repairType),
    ...halves(fact('route.feedback.fillUser', row.maker), fact('route.feedback.fillDate', row.makeDate)),
    fact(
      'route.feedback.contractPeriod',
      row.contractStartTime && `${row.contractStartTime}~${row.contractEndTime ?? ''}`,
    ),
    fact('route.feedback.repairInstitutions', row.repairInstitutions, { none: '' }),
  ],
  opens: 'RepairSummarizeDetail',
})
