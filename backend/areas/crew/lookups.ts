import type { Area } from '../../area.ts'
import { constantRow, type Entries, optionList } from '../../entries.ts'
import { approvalStates, toStateOption } from '../../states.ts'

const parameters: { [constCode: string]: Entries } = {
  CREW_TYPE: [
    ['own', '自有船员', 'Own crew'],
    ['agency', '劳务派遣', 'Agency crew'],
    ['cadet', '实习生', 'Cadet'],
  ],
  TRAINING_TYPE: [
    ['safety', '安全培训', 'Safety training'],
    ['security', '保安培训', 'Security training'],
    ['skills', '技能培训', 'Skills training'],
  ],
  ASSESSMENT_METHOD: [
    ['crewParameterxt1003', '笔试', 'Written test'],
    ['crewParameterxt1002', '实操', 'Practical test'],
    ['crewParameterxt1001', '不考核', 'None'],
  ],
}

export const reasons: Entries = [
  ['contract', '合同期满', 'End of contract'],
  ['leave', '公休', 'Leave'],
  ['illness', '伤病', 'Illness or injury'],
  ['family', '家庭原因', 'Family reasons'],
]

/** The option lists of the crew functions. */
export const crewLookups: Area = (endpoints, { roles, depts }) => {
  const shipRoles = roles.filter((role) => role.vesselBankFlag === 'V')
  const duties = shipRoles.map(({ roleId, roleName }) => ({
    dutyId: roleId,
    dutyName: roleName,
    aliasName: roleName,
    dataShowContent: roleName,
  }))
  const states = Object.values(approvalStates).map(toStateOption)
  endpoints.get('/crewBatchShiftsPlanInfo/query/getStatusByCompId', () => states)
  endpoints.get('/crewRewardsPunishmentsInfo/query/getStatusByCompId', () => states)
  endpoints.get('/crewParameter/query/getListByCrewParmaeter', optionList(parameters, constantRow))
  endpoints.get('/disembarkReason/query/getDisembarkReasonParameter', () => reasons.map(constantRow))
  endpoints.get('/role/query/getRoleDutyByCompId', () => shipRoles)
  endpoints.get('/dutyParameter/query/getQueryList', () => duties)
  endpoints.get('/crewFisheryCertificatePosition/query/getFisheryInfo', () => duties.slice(0, 3))
  endpoints.get('/crewSeafarerInfo/query/getSeafarerDept', () =>
    depts.filter((dept) => dept.vesselBankFlag === 'V'),
  )
}
