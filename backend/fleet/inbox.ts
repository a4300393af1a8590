import { randomUUID } from 'node:crypto'
import { timeHoursAgo } from '../dates.ts'

/** What a task or a message is about. */
export interface Matter {
  /** The kind of document and what it waits for, such as "PURCHASE-SP-BILL". */
  businessCode: string
  /** The document's id. */
  businessId: string
  messageTitle: string
  messageContent: string
  /** How long ago it came; it comes now unless this is given. */
  hoursAgo?: number
}

interface Entry extends Omit<Matter, 'hoursAgo'> {
  id: string
  username: string
  businessType: string
  showTime: string
  createDate: string
}
interface Task extends Entry {
  noticeTaskStatus: string
}
interface Message extends Entry {
  messageStatus: 'TO_BE_VIEWED' | 'VIEWED'
}

/** The area that a code belongs to: its first word, but for one code that is spelled unlike the rest. */
const areaOf = (businessCode: string) =>
  businessCode.startsWith('SPASPAREPART') ? 'SPAREPART' : businessCode.split(/[-_]/)[0]

function entry(username: string, { hoursAgo, ...matter }: Matter): Entry {
  const came = timeHoursAgo(hoursAgo)
  return {
    ...matter,
    id: randomUUID(),
    username,
    businessType: areaOf(matter.businessCode),
    showTime: came,
    createDate: came,
  }
}

/** Who has to deal with these finds them in their own lists: the client opens none of them from the inbox. */
const listedElsewhere = ['REPAIR-VOYAGE-BUDGET', 'REPAIR-YARD-BUDGET']
/** The client only shows these: they are told, and nobody's task. */
const onlyRead = [
  'CREW_REGULAR_ASSESSMENT',
  'CREW_TRAINING_RECORD',
  'MAINTAIN-CHECKREPORT-MSG',
  'REPAIR-YARD-PROJECT',
  'SPASPAREPARTAPPL_NEWS',
]
const isFor = (username: string) => (one: Entry) =>
  one.username === username && !listedElsewhere.includes(one.businessCode)

const newestFirst = (one: Entry, other: Entry) => other.showTime.localeCompare(one.showTime)

/** What waits for whom. */
export function newTasks() {
  let tasks: Task[] = []
  return {
    /** Gives somebody a task about a document, in place of the one they had about it, and tells its id. */
    give(username: string, matter: Matter, noticeTaskStatus = 'NEED_HANDLE') {
      const task = { ...entry(username, matter), noticeTaskStatus }
      const former = (one: Task) =>
        one.username === username &&
        one.businessId === matter.businessId &&
        one.businessCode === matter.businessCode
      tasks = [task, ...tasks.filter((one) => !former(one))]
      return task.id
    },
    /** The document waits for nobody any more. */
    settle(businessId: string) {
      tasks = tasks.filter((task) => task.businessId !== businessId)
    },
    /** The tasks about one kind of document. */
    of: (businessCode: string) => tasks.filter((task) => task.businessCode === businessCode),
    for: (username: string) =>
      tasks
        .filter(isFor(username))
        .filter(({ businessCode }) => !onlyRead.includes(businessCode))
        .sort(newestFirst),
  }
}

/** What people are told. */
export function newMessages() {
  const messages: Message[] = []
  return {
    /** Tells somebody something; what came more than a day ago they have read. */
    tell(username: string, matter: Matter) {
      const messageStatus = (matter.hoursAgo ?? 0) > 24 ? 'VIEWED' : 'TO_BE_VIEWED'
      messages.push({ ...entry(username, matter), messageStatus })
    },
    for: (username: string) => messages.filter(isFor(username)).sort(newestFirst),
  }
}
