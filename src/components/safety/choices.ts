import type { Envelope } from '../../api/request'
import { type OfCompany, type StatusEntry, staff } from '../../api/shared'
import { currentUser, userInfo } from '../../app/account'
import { byLanguage } from '../../i18n'
import { allOption, loadOptions, option } from '../../utils/options'

// What the lists of safety and finance ask for and are filtered by.

/** The company that the user works for. */
export const usersCompany = () => ({ compId: currentUser().compId ?? '' })

export const statusChoices = (ask: (of: OfCompany) => Promise<Envelope<StatusEntry[]>>) =>
  loadOptions(
    () => ask(usersCompany()),
    (row) => option(byLanguage(row.status, row.statusEn), row.statusFlag),
    allOption('safety.common.allStatus'),
  )

/** The departments of the side that the user is on. */
export const deptChoices = () =>
  loadOptions(
    () => staff.deptListByCompId({ ...usersCompany(), vesselBankFlag: userInfo().vesselBankFlag }),
    (dept) => option(byLanguage(dept.deptName, dept.deptNameEn), dept.deptId),
    allOption('safety.common.allDepts'),
  )
