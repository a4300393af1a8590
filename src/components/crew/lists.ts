import { crewInterviewInfo } from '../../api/crew'
import { aboard } from '../../app/account'
import { GLOBAL } from '../../utils/global'
import { getUserVesselOptions, ownCompany } from '../../utils/options'
import { halves, stateRow } from '../common/fields'
import { listOf } from '../common/listOf'

export const AssessList = listOf({
  title: 'crewManage.title.recruitAssess',
  ask: crewInterviewInfo.getPageByCondition,
  query: () => ({
    ...ownCompany(),
    statusFlagArr: '1',
    // A ship's account starts with its first ship.
    intendedShipId: aboard() ? (getUserVesselOptions()[0]?.value ?? '') : '',
    interviewStartDate: '',
    interviewEndDate: '',
  }),
  filters: () => ({ statusFlagArr: GLOBAL.handleOptions, intendedShipId: getUserVesselOptions() }),
  panel: () => ({
    resets: true,
    ranges: [
      { title: 'crewManage.screenCondition.reviewDate', from: 'interviewStartDate', to: 'interviewEndDate' },
    ],
  }),
  end: 'crewManage.message.finishedText',
  heading: (row) => row.seafarerName,
  rows: (row) =>
    halves(
      { label: 'crewManage.assessInfo.sendShip', value: row.intendedShipName, empty: '' },
      { label: 'crewManage.assessInfo.applyPosition', value: row.dutyName, empty: '' },
      { label: 'crewManage.assessInfo.interviewer', value: row.interviewPersons, empty: '' },
      { label: 'crewManage.assessInfo.interviewDate', value: row.interviewDates, empty: '' },
    ),
  state: (row) => stateRow('crewManage.common.status', row),
  opens: 'AssessDetail',
})
