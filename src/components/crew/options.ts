import { crewParameter, dutyParameter } from '../../api/crew'
import { staff } from '../../api/shared'
import { ownCompany } from '../../app/account'
import { getUserVesselOptions } from '../../app/options'
import { byLanguage } from '../../i18n'
import { allOption, loadOptions, type OptionItem, option } from '../../utils/options'

// What the crewing lists are filtered by.

/** The ship that a list starts with: aboard it is the user's first one, ashore it stands for all. */
export const firstShip = () => getUserVesselOptions()[0]?.value ?? ''

export const getDutyOptions = (...first: OptionItem[]) =>
  loadOptions(
    () => dutyParameter.getQueryList(ownCompany()),
    (duty) => option(duty.aliasName, duty.dutyId),
    ...first,
  )

/** All departments, those of the ships and those ashore. */
export const getDeptOptions = () =>
  loadOptions(
    () => staff.deptListByCompId(ownCompany()),
    (dept) => option(byLanguage(dept.deptName, dept.deptNameEn), dept.deptId),
    allOption('crew.crewLibrary.departmentAll'),
  )

/** A list that the company sets up for itself. Records hold an entry by its key or, in training, by its id. */
export const getCrewOptions = (constCode: string, by: 'constKey' | 'id', ...first: OptionItem[]) =>
  loadOptions(
    () => crewParameter.getListByCrewParmaeter({ ...ownCompany(), constCode }),
    (entry) => option(byLanguage(entry.constValue, entry.constValueEn), entry[by]),
    ...first,
  )
