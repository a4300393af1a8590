import { commonDeptRole, type Dept, staff, type Vessel } from '../../api/shared'
import { currentUser, ownCompany } from '../../app/account'
import { loadOptions, type OptionItem, storedOption } from '../../utils/options'

// Option lists of ships and departments. A bill stores their Chinese names.

const shipOption = (ship: Vessel) => storedOption(ship.vesselName, ship.vesselNameEn, ship.vesselId)
const deptOption = (dept: Dept) => storedOption(dept.deptName, dept.deptNameEn, dept.deptId)

export const companyShips = (...first: OptionItem[]) =>
  loadOptions(() => staff.vesselListByCompId(ownCompany()), shipOption, ...first)
export const companyDepts = (...first: OptionItem[]) =>
  loadOptions(() => commonDeptRole.getVesselDeptByCompId(ownCompany()), deptOption, ...first)

/** The ship and department of the current user, for ship accounts. */
export const userShip = () => (currentUser().vessels ?? []).slice(0, 1).map(shipOption)
export const userDept = () => [deptOption(currentUser())].filter(({ value }) => value)
