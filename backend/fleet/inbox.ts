import { randomUUID } from 'node:crypto'
import { timeHoursAgo } from '../dates.ts'

/** The content of a task or a message. */
export interface InboxItem {
  /** The kind of document and sometimes its next step, such as "SPAREPART-APPL-SUBMIT". */
  businessCode: string
  /** The id of the document. */
  businessId: string
  messageTitle: string
  messageContent: string
  /** 0 by default. */
  hoursAgo?: number
}

interface StoredItem extends Omit<InboxItem, 'hoursAgo'> {
  id: string
  username: string
  businessType: string
  showTime: string
  createDate: string
}
interface Task extends StoredItem {
  noticeTaskStatus: string
}
interface Message extends StoredItem {
  messageStatus: 'TO_BE_VIEWED' | 'VIEWED'
}

/** The first word of the code, except for one code with another spelling. */
const areaOf = (businessCode: string) =>
  businessCode.startsWith('SPASPAREPART') ? 'SPAREPART' : businessCode.split(/[-_]/)[0]

function newItem(username: string, { hoursAgo, ...item }: InboxItem): StoredItem {
  const createdAt = timeHoursAgo(hoursAgo)
  return {
    ...item,
    id: randomUUID(),
    username,
    businessType: areaOf(item.businessCode),
    showTime: createdAt,
    createDate: createdAt,
  }
}

/** The client can't open these documents from the inbox. Users find them in their lists. */
const hiddenCodes = ['CREW-EVALUATE', 'REPAIR-VOYAGE-BUDGET', 'REPAIR-YARD-BUDGET']
/** The client can only show these documents, so there are messages about them, but no tasks. */
const messageOnlyCodes = [
  'CREW_REGULAR_ASSESSMENT',
  'CREW_TRAINING_RECORD',
  'MAINTAIN-CHECKREPORT-MSG',
  'REPAIR-YARD-PROJECT',
  'SPASPAREPARTAPPL_NEWS',
]
const isVisibleTo = (username: string) => (item: StoredItem) =>
  item.username === username && !hiddenCodes.includes(item.businessCode)

const newestFirst = (a: StoredItem, b: StoredItem) => b.showTime.localeCompare(a.showTime)

export function newTasks() {
  let tasks: Task[] = []
  return {
    /** Adds a task and returns its id. It replaces the user's former task with the same document and code. */
    add(username: string, item: InboxItem, noticeTaskStatus = 'NEED_HANDLE') {
      const task = { ...newItem(username, item), noticeTaskStatus }
      const isReplaced = (existing: Task) =>
        existing.username === username &&
        existing.businessId === item.businessId &&
        existing.businessCode === item.businessCode
      tasks = [task, ...tasks.filter((existing) => !isReplaced(existing))]
      return task.id
    },
    removeFor(businessId: string) {
      tasks = tasks.filter((task) => task.businessId !== businessId)
    },
    withCode: (businessCode: string) => tasks.filter((task) => task.businessCode === businessCode),
    forUser: (username: string) =>
      tasks
        .filter(isVisibleTo(username))
        .filter(({ businessCode }) => !messageOnlyCodes.includes(businessCode))
        .sort(newestFirst),
  }
}

export function newMessages() {
  const messages: Message[] = []
  return {
    /** Sends a message. Samples that are older than a day are read already. */
    send(username: string, item: InboxItem) {
      const messageStatus = (item.hoursAgo ?? 0) > 24 ? 'VIEWED' : 'TO_BE_VIEWED'
      messages.push({ ...newItem(username, item), messageStatus })
    },
    forUser: (username: string) => messages.filter(isVisibleTo(username)).sort(newestFirst),
  }
}
