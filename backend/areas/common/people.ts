import { equals, filterRows, pageOf } from '../../answers.ts'
import type { Area } from '../../area.ts'
import type { Account } from '../../fleet/company.ts'

/** Who belongs to the company: its people, ships, departments and roles. */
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
  endpoints.get('/staff/query/getCurrentUserInfo', (_asked, account) => staffRecord(account))
  endpoints.get('/staff/query/vesselListByCompId', (_asked, { vessels }) => vessels)
  endpoints.get('/staff/query/deptListByCompId', (asked) =>
    filterRows(depts, asked, { vesselBankFlag: equals('vesselBankFlag') }),
  )
  endpoints.get('/staff/query/getDeptPageByCompId', (asked) => pageOf(depts, asked))

  const crewOf = (vesselId: unknown) => staff.filter((one) => one.ship?.vesselId === vesselId)
  endpoints.get('/staff/query/staffListByVesselId', ({ vesselId }) => crewOf(vesselId).map(staffRecord))
  endpoints.get('/staff/query/staffListByVesselAndDeptId', ({ vesselId, deptId }) =>
    crewOf(vesselId)
      .filter((one) => one.dept.deptId === deptId)
      .map(staffRecord),
  )

  endpoints.get('/vessel/query/getUserVesselListByStatus', (asked, { vessels }) =>
    filterRows(vessels, asked, {
      vesselStatus: equals('vesselStatus'),
      // Whatever it says, it asks for the ships that have a code.
      mmsiCode: (ship) => Boolean(ship.mmsiCode),
    }),
  )

  endpoints.get('/company/query/companyInfo', () => company)
  endpoints.get('/company/query/getCompanyList', () => companies)

  endpoints.get('/commonDeptRole/query/getVesselDeptByCompId', () =>
    depts.filter((dept) => dept.vesselBankFlag === 'V'),
  )
  // The server spells this one so.
  endpoints.get('/commonDeptRole/query/getVessleRoleByCompId', () =>
    roles.filter((role) => role.vesselBankFlag === 'V'),
  )
  endpoints.get('/commonDeptRole/query/getRoleListByDeptId', ({ deptId }) =>
    roles.filter((role) => role.deptId === deptId),
  )
}
