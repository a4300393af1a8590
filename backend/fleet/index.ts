import { bilingual } from '../words.ts'
import { newCompany, newDepts, newRoles, newShips, newStaff } from './company.ts'
import { newFiles } from './files.ts'
import { newHistories } from './histories.ts'
import { newMessages, newTasks } from './inbox.ts'
import { newLogins } from './logins.ts'
import { newProviders } from './providers.ts'
import { fillInbox } from './sampleInbox.ts'
import { newStock } from './stores.ts'
import { newWorkflow } from './workflow.ts'

export type { Account } from './company.ts'

/** The data that all areas share: the company, its ships and people, their tasks, messages and files. */
export type Fleet = ReturnType<typeof newFleet>

export function newFleet() {
  const company = newCompany()
  /** The company, and an owner whose ships it manages. */
  const companies = [
    company,
    {
      compId: 'haiyuan',
      compName: bilingual('海源船东公司', 'Haiyuan Shipowners'),
      compNameEn: 'Haiyuan Shipowners',
    },
  ]
  const ships = newShips()
  const depts = newDepts()
  const roles = newRoles(depts)
  const staff = newStaff(ships, depts, roles)
  const person = (username: string) => {
    const account = staff.find((account) => account.username === username)
    if (!account) throw new Error(`the company has no ${username}`)
    return account
  }
  const officer = (vesselId: string | undefined, roleId: string) => {
    const account = staff.find(
      (account) => account.ship?.vesselId === vesselId && account.role.roleId === roleId,
    )
    if (!account) throw new Error(`${vesselId} has no ${roleId}`)
    return account
  }
  const providers = newProviders()
  const tasks = newTasks()
  const messages = newMessages()
  const histories = newHistories()

  const fleet = {
    company,
    companies,
    ships,
    depts,
    roles,
    staff,
    person,
    officer,
    logins: newLogins(),
    providers,
    stock: newStock(ships.map((ship) => ship.vesselId)),
    /** The names that documents contain, in fields of different names. */
    names: [
      ...depts.map((dept) => dept.deptName),
      ...roles.map((role) => role.roleName),
      ...staff.flatMap(({ staffName, signature }) => [staffName, signature]),
      ...providers.map((provider) => provider.servicerName),
    ],
    tasks,
    messages,
    histories,
    workflow: newWorkflow({ tasks, messages, histories, person }),
    files: newFiles(company.compId),
  }
  return { ...fleet, sendSampleMessages: fillInbox(fleet) }
}
