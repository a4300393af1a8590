import { maintainCheckedTemplate, maintainDeviceType } from '../../api/maintenance'
import {
  repairVoyageAcceptanceInfo,
  repairVoyageRepairBudgetInfo,
  repairYardAcceptanceInfo,
  repairYardBudgetInfo,
  repairYardSettlementInfo,
  type Shipyard,
} from '../../api/repair'
import { rowsOf } from '../../api/request'
import {
  type CostSubject,
  commonDeptRole,
  company,
  enums,
  financeCostSubject,
  parameterCompany,
  type Role,
  type ServiceProvider,
  servicerMerchantInfo,
  staff,
} from '../../api/shared'
import { byLanguage } from '../../i18n'
import { allOption, loadOptions, type OptionItem, option, storedOption } from '../../utils/options'
import { ownCompany } from '../account'

// Departments, roles, parameters of a company, and its business partners.

const depts = (compId: string, vesselBankFlag: 'V' | 'B', ...first: OptionItem[]) =>
  loadOptions(
    () => staff.deptListByCompId({ compId, vesselBankFlag }),
    (dept) => storedOption(dept.deptName, dept.deptNameEn, dept.deptId),
    ...first,
  )

export const getShipDeptOptions = () => depts(ownCompany().compId, 'V')
export const getShipDeptFilterOptions = () => depts(ownCompany().compId, 'V', allOption('sp.common.allDept'))
export const getShoreDeptOptions = (compId: string) => depts(compId, 'B')
export const getShoreDeptFilterOptions = (compId: string) =>
  depts(compId, 'B', allOption('systemModular.systemFunction.dept'))
export const getApplicableDeptOptions = (compId: string) =>
  depts(compId, 'B', allOption('systemModular.systenFile.applyDept'))

const roleOption = (role: Role) => storedOption(role.roleName, role.roleNameEn, role.roleId)

export const getVesselRoleOptions = (compId: string) =>
  loadOptions(() => commonDeptRole.getVessleRoleByCompId({ compId }), roleOption)
export const getDeptRoleOptions = (deptId: string) =>
  loadOptions(() => commonDeptRole.getRoleListByDeptId({ deptId }), roleOption)

const parameters = (compId: string, constCode: string, ...first: OptionItem[]) =>
  loadOptions(
    () => parameterCompany.parameterTenant({ compId, constCode }),
    (parameter) => storedOption(parameter.parameterValue, parameter.parameterValueEn, parameter.parameterKey),
    ...first,
  )

export const getWorkWayOptions = (compId: string) => parameters(compId, 'WORK_WAY')
export const getDeviceLevelOptions = (compId: string) => parameters(compId, 'DEVICE_LEVEL')
export const getServiceTypeFilterOptions = () =>
  parameters(ownCompany().compId, 'SERVICER_SERVICE_TYPE', allOption('route.alltypeservice'))

/** Only inspections of kind 1 have types. "MAITAIN" is the server's spelling. */
const checkTypes = (kind: number, compId: string, ...first: OptionItem[]) =>
  kind === 1 ? parameters(compId, 'MAITAIN_CHECK_TYPE', ...first) : first

export const getCheckTypeOptions = (kind: number, compId: string) => checkTypes(kind, compId)
export const getCheckTypeFilterOptions = (kind: number, compId: string) =>
  checkTypes(kind, compId, allOption('wb.common.allType'))

export const getCheckTemplateOptions = (checkTypeCode: string, vesselId: string, deptId: string) =>
  loadOptions(
    () => maintainCheckedTemplate.getTemplateDatas({ checkTypeCode, vesselId, deptId }),
    (template) => option(template.templateName, template.id),
  )

export const getDeviceTypeOptions = (vesselId: string) =>
  loadOptions(
    () => maintainDeviceType.getPageByCondition({ vesselId, deleteFlag: '0', orderColunm: 'serialNumber' }),
    (type) => option(type.typeName, type.id),
  )

export const getSeafarerStatusOptions = () =>
  loadOptions(
    () => enums.getEnumsList({ ...ownCompany(), enumCode: 'SEAFARER_STATUS' }),
    (status) => option(byLanguage(status.enumValue, status.enumEnValue), status.enumKey),
    allOption('crewManage.option.allStatus'),
  )

export const getShipownerOptions = () =>
  loadOptions(
    () => company.getCompanyList(ownCompany()),
    (owner) => option(byLanguage(owner.compName, owner.compNameEn), owner.compId),
    allOption('business.common.allShipowner'),
  )

const providerOption = (provider: ServiceProvider) => option(provider.servicerName, provider.servicerId)

export const getVendorOptions = () =>
  loadOptions(
    () => servicerMerchantInfo.getBankListByCondition({ enabled: '1', serviceType: '1' }),
    providerOption,
  )

const yardOption = (yard: Shipyard) => option(yard.shipyardName, yard.shipyardId)

/** By the kind of the repair list. */
const shipyards: Partial<Record<string, () => OptionItem[]>> = {
  1: () => loadOptions(() => repairVoyageRepairBudgetInfo.getShipyardList(ownCompany()), yardOption),
  2: () => loadOptions(() => repairVoyageAcceptanceInfo.getShipyardList(ownCompany()), yardOption),
  3: () =>
    loadOptions(
      () =>
        servicerMerchantInfo.getPageByCondition({
          serviceType: 5,
          enabled: 1,
          searchKeyword: '',
          currentPage: 1,
          pageSize: 10,
        }),
      providerOption,
    ),
  11: () => loadOptions(() => repairYardBudgetInfo.getShipyardList(ownCompany()), yardOption),
  21: () => loadOptions(() => repairYardAcceptanceInfo.getShipyardList(ownCompany()), yardOption),
  31: () => loadOptions(() => repairYardSettlementInfo.getShipyardList(ownCompany()), yardOption),
}

export const getShipyardOptions = (kind: string) => shipyards[kind]?.() ?? []

/** The currency for the totals of a company's documents. Without `compId` it is that of the user's company. */
export async function getCompanyCurrency(compId?: string | null) {
  const { data } = await company.companyInfo({ compId: compId || ownCompany().compId })
  return data?.organizationMonetaryValue
}

interface SubjectBranch {
  text: string
  value: string
  children?: SubjectBranch[]
}
/** The cost subjects of a year as a tree for pickers. `key` is the field that the document stores. */
export async function getCostSubjects(subjectYear: string, key: 'id' | 'subjectNo') {
  const branch = (subject: CostSubject): SubjectBranch => ({
    text: subject.subjectName ?? '',
    value: subject[key] ?? '',
    children: subject.children?.map(branch),
  })
  const query = { ...ownCompany(), subjectType: 0, subjectYear }
  return rowsOf((await financeCostSubject.getListByCondition(query)).data).map(branch)
}
