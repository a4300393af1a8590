import { crewParameter, dutyParameter } from '../../api/crew'
import { staff } from '../../api/shared'
import { ownCompany } from '../../app/account'
import { getUserVesselOptions } from '../../app/options'
import { byLanguage } from '../../i18n'
import { allOption, loadOptions, type OptionItem, option } from '../../utils/options'

/** The initial ship filter: the user's first ship on a ship account, all ships on a shore account. */
export const firstShip = () => getUserVesselOptions()[0]?.value ?? ''

export const getDutyOptions = (...first: OptionItem[]) =>
  loadOptions(
    () => dutyParameter.getQueryList(ownCompany()),
    (duty) => option(duty.aliasName, duty.dutyId),
    ...first,
  )

/** All departments, on ships and ashore. */
export const getDeptOptions = () =>
  loadOptions(
    () => staff.deptListByCompId(ownCompany()),
    (dept) => option(byLanguage(dept.deptName, dept.deptNameEn), dept.deptId),
    allOption('crew.crewLibrary.departmentAll'),
  )

/** Options that the company defines itself. Records store the key of an entry, training records its id. */
export const getCrewOptions = (constCode: string, valueField: 'constKey' | 'id', ...first: OptionItem[]) =>
  loadOptions(
    () => crewParameter.getListByCrewParmaeter({ ...ownCompany(), constCode }),
    (entry) => option(byLanguage(entry.constValue, entry.constValueEn), entry[valueField]),
    ...first,
  )
