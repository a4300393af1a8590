import { equals, filterRows, pageOf } from '../../answers.ts'
import type { Area } from '../../area.ts'
import type { Account } from '../../fleet/company.ts'

/** The company with its people, ships, departments and roles. */
export const people: Area = (endpoints, { company, companies, depts, roles, staff }) => {
  const staffRecord = ({ role, dept, ...account }: Account) => ({
    compId: company.compId,
    staffId: account.staffId,
    staffName: account.staffName,
    staffNameEn: account.staffNameEn,
    staffAccount: account.username,
    staffMobilePhone: account.staffMobilePhone,
    staffHeadimg: '',
    majorRole: role,
    majorRoleId: role.roleId,
    deptId: dept.deptId,
    deptName: dept.deptName,
    vessels: account.vessels,
  })
  endpoints.get('/staff/query/getCurrentUserInfo', (_query, account) => staffRecord(account))
  endpoints.get('/staff/query/vesselListByCompId', (_query, { vessels }) => vessels)
  endpoints.get('/staff/query/deptListByCompId', (query) =>
    filterRows(depts, query, { vesselBankFlag: equals('vesselBankFlag') }),
  )
  endpoints.get('/staff/query/getDeptPageByCompId', (query) => pageOf(depts, query))

  const crewOf = (vesselId: unknown) => staff.filter((account) => account.ship?.vesselId === vesselId)
  endpoints.get('/staff/query/staffListByVesselId', ({ vesselId }) => crewOf(vesselId).map(staffRecord))
  endpoints.get('/staff/query/staffListByVesselAndDeptId', ({ vesselId, deptId }) =>
    crewOf(vesselId)
      .filter((member) => member.dept.deptId === deptId)
      .map(staffRecord),
  )

  endpoints.get('/vessel/query/getUserVesselListByStatus', (query, { vessels }) =>
    filterRows(vessels, query, {
      vesselStatus: equals('vesselStatus'),
      // Any value means: only ships with an MMSI.
      mmsiCode: (ship) => Boolean(ship.mmsiCode),
    }),
  )

  endpoints.get('/company/query/companyInfo', () => company)
  endpoints.get('/company/query/getCompanyList', () => companies)

  endpoints.get('/commonDeptRole/query/getVesselDeptByCompId', () =>
    depts.filter((dept) => dept.vesselBankFlag === 'V'),
  )
  // The spelling is the server's.
  endpoints.get('/commonDeptRole/query/getVessleRoleByCompId', () =>
    roles.filter((role) => role.vesselBankFlag === 'V'),
  )
  endpoints.get('/commonDeptRole/query/getRoleListByDeptId', ({ deptId }) =>
    roles.filter((role) => role.deptId === deptId),
  )
}
