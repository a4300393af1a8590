import type { Envelope } from '../../api/request'
import { type CompanyQuery, type StatusEntry, staff } from '../../api/shared'
import { currentUser, userInfo } from '../../app/account'
import { byLanguage } from '../../i18n'
import { allOption, loadOptions, option } from '../../utils/options'

/** The query fields for the user's company. */
export const userCompany = () => ({ compId: currentUser().compId ?? '' })

export const statusOptions = (load: (company: CompanyQuery) => Promise<Envelope<StatusEntry[]>>) =>
  loadOptions(
    () => load(userCompany()),
    (row) => option(byLanguage(row.status, row.statusEn), row.statusFlag),
    allOption('safety.common.allStatus'),
  )

/** Departments on ships for a ship account, departments ashore for a shore account. */
export const deptOptions = () =>
  loadOptions(
    () => staff.deptListByCompId({ ...userCompany(), vesselBankFlag: userInfo().vesselBankFlag }),
    (dept) => option(byLanguage(dept.deptName, dept.deptNameEn), dept.deptId),
    allOption('safety.common.allDepts'),
  )
