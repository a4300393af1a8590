import { certificateParameter } from '../../api/certificates'
import { staff, vessel } from '../../api/shared'
import { ownCompany } from '../../app/account'
import { allOption, loadOptions, type OptionItem, storedOption } from '../../utils/options'

// Options of the filters and forms. Records store the Chinese names.

const parameterOptions = (constCode: string, ...first: OptionItem[]) =>
  loadOptions(
    () => certificateParameter.getListByCondition({ ...ownCompany(), constCode }),
    (entry) => storedOption(entry.constValue, entry.constValueEn, entry.constKey),
    ...first,
  )
/** The bodies that issue certificates. They also carry out surveys. */
export const getIssuerOptions = () => parameterOptions('ISSUE_DEPT')
export const getIssuerFilterOptions = () => parameterOptions('ISSUE_DEPT', allOption('签发机构'))
export const getCertificateTypeOptions = () => parameterOptions('CRT_TYPE')
export const getSurveyItemOptions = () => parameterOptions('SURVEY_ITEM')

const shipOptions = (query?: { vesselStatus: string }, ...first: OptionItem[]) =>
  loadOptions(
    () => vessel.getUserVesselListByStatus(query),
    (ship) => storedOption(ship.vesselName, ship.vesselNameEn, ship.vesselId),
    ...first,
  )
export const getShipOptions = () => shipOptions({ vesselStatus: 'UNDER_CONTROL' })
export const getShipFilterOptions = () => shipOptions(undefined, allOption('zs.common.allShips'))

const deptOptions = (query?: { compId: string }, ...first: OptionItem[]) =>
  loadOptions(
    () => staff.deptListByCompId(query),
    (dept) => storedOption(dept.deptName, dept.deptNameEn, dept.deptId),
    ...first,
  )
export const getDeptOptions = () => deptOptions(ownCompany())
export const getDeptFilterOptions = () => deptOptions(undefined, allOption('责任部门'))
