/*
 * Defines the lists of quality feedback and of final repair reports. Both start from the shared
 * `repairCard` and add their own loader, query, filters and rows. The query holds the initial
 * search values, and the filters written out here use the same keys as the query fields they
 * belong to.
 */
import { repairFinalReportInfo, repairQualityFeedbackInfo } from '../../api/repair'
import { ownCompany } from '../../app/account'
import {
  getDeckEngineDeptOptions,
  getRepairHandleOptions,
  getRepairStatusOptions,
  getUserVesselOptions,
} from '../../app/options'
import { defineList } from '../common/lists/defineList'
import { fieldRow, halfRows } from '../common/rows/fields'
import { repairCard, repairFilters } from './repairLists'

// The feedback and final reports on finished repairs.

export const QualityFeedback = defineList({
  ...repairCard,
  title: 'route.qualityFeedback',
  load: repairQualityFeedbackInfo.getPageByCondition,
  // Being a function, it reads the company when it is called, not when the module loads, and
  // returns a new object each time, so changes to one query don't leak into the next.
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
  // Each key must also exist in the query above. The status options depend on the user's company
  // as well, so they too are requested on call.
  filters: () => ({
    statusFlagArr: getRepairHandleOptions(),
    vesselId: getUserVesselOptions(),
    deptId: getDeckEngineDeptOptions(),
    statusFlag: getRepairStatusOptions(12, ownCompany().compId),
  }),
  rows: (row) => [
    fieldRow('route.feedback.feedbackNo', row.feedbackNo),
    ...halfRows(
      fieldRow('route.shipRepair.dept', row.deptName),
      fieldRow('route.feedback.repairType', row.repairType),
      fieldRow('route.feedback.fillUser', row.fillUserName),
      fieldRow('route.feedback.fillDate', row.fillDate),
    ),
    fieldRow('route.voyageRepairApply.project', row.projectName, { ifMissing: '' }),
  ],
  opens: 'QualityFeedbackDetail',
})

export const RepairSummarize = defineList({
  ...repairCard,
  title: 'route.repairReport',
  load: repairFinalReportInfo.getPageBy,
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
  // The contract period needs a start: with a start S and no end it reads `S~`, but without a
  // start the field gets the empty value itself, even if there is an end.
  rows: (row) => [
    fieldRow('route.feedback.repairCategory', row.repairType),
    ...halfRows(
      fieldRow('route.feedback.fillUser', row.maker),
      fieldRow('route.feedback.fillDate', row.makeDate),
    ),
    fieldRow(
      'route.feedback.contractPeriod',
      row.contractStartTime && `${row.contractStartTime}~${row.contractEndTime ?? ''}`,
    ),
    fieldRow('route.feedback.repairInstitutions', row.repairInstitutions, { ifMissing: '' }),
  ],
  opens: 'RepairSummarizeDetail',
})
