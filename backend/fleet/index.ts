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

/** The company, its ships and people, and what passes between them: what all areas share. */
export type Fleet = ReturnType<typeof newFleet>

export function newFleet() {
  const company = newCompany()
  /** The company itself, and the owners whose ships it manages. */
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
  /** Somebody by the name of their account. */
  const person = (username: string) => {
    const account = staff.find((one) => one.username === username)
    if (!account) throw new Error(`the company has no ${username}`)
    return account
  }
  /** Who has a role aboard a ship. */
  const officer = (vesselId: string | undefined, roleId: string) => {
    const account = staff.find((one) => one.ship?.vesselId === vesselId && one.role.roleId === roleId)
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
    /** What documents call departments, people and suppliers, each under fields of its own. */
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
  return { ...fleet, tellNews: fillInbox(fleet) }
}
