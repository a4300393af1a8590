import { certificateParameter } from '../../api/certificates'
import { staff, vessel } from '../../api/shared'
import { ownCompany } from '../../app/account'
import { allOption, loadOptions, type OptionItem, storedOption } from '../../utils/options'

// What certificates and surveys are filtered by and filled in with. Records keep the Chinese names.

const parameters = (constCode: string, ...first: OptionItem[]) =>
  loadOptions(
    () => certificateParameter.getListByCondition({ ...ownCompany(), constCode }),
    (one) => storedOption(one.constValue, one.constValueEn, one.constKey),
    ...first,
  )
/** Who issues certificates also surveys. */
export const getIssuerOptions = () => parameters('ISSUE_DEPT')
export const getIssuerFilterOptions = () => parameters('ISSUE_DEPT', allOption('签发机构'))
export const getCertificateTypeOptions = () => parameters('CRT_TYPE')
export const getSurveyItemOptions = () => parameters('SURVEY_ITEM')

const ships = (query?: { vesselStatus: string }, ...first: OptionItem[]) =>
  loadOptions(
    () => vessel.getUserVesselListByStatus(query),
    (ship) => storedOption(ship.vesselName, ship.vesselNameEn, ship.vesselId),
    ...first,
  )
export const getShipOptions = () => ships({ vesselStatus: 'UNDER_CONTROL' })
export const getShipFilterOptions = () => ships(undefined, allOption('zs.common.allShips'))

const depts = (query?: { compId: string }, ...first: OptionItem[]) =>
  loadOptions(
    () => staff.deptListByCompId(query),
    (dept) => storedOption(dept.deptName, dept.deptNameEn, dept.deptId),
    ...first,
  )
export const getDeptOptions = () => depts(ownCompany())
export const getDeptFilterOptions = () => depts(undefined, allOption('责任部门'))
