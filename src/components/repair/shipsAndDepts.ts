import { commonDeptRole, type Dept, staff, type Vessel } from '../../api/shared'
import { currentUser, ownCompany } from '../../app/account'
import { loadOptions, type OptionItem, storedOption } from '../../utils/options'

// Whose repairs there are: a bill keeps the Chinese names of its ship and department.

const shipEntry = (ship: Vessel) => storedOption(ship.vesselName, ship.vesselNameEn, ship.vesselId)
const deptEntry = (dept: Dept) => storedOption(dept.deptName, dept.deptNameEn, dept.deptId)

export const companyShips = (...first: OptionItem[]) =>
  loadOptions(() => staff.vesselListByCompId(ownCompany()), shipEntry, ...first)
export const companyDepts = (...first: OptionItem[]) =>
  loadOptions(() => commonDeptRole.getVesselDeptByCompId(ownCompany()), deptEntry, ...first)

/** The ship and the department of a user who is aboard. */
export const userShip = () => (currentUser().vessels ?? []).slice(0, 1).map(shipEntry)
export const userDept = () => [deptEntry(currentUser())].filter(({ value }) => value)
