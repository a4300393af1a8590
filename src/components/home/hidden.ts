import type { NoticeTaskRecord } from '../../api/workbench'

/** These kinds are done elsewhere: no list shows them, though the server counts them. */
const elsewhere = ['ISM', 'SERVICER']

export const isOwnTask = (task: NoticeTaskRecord) => !elsewhere.includes(task.businessType ?? '')
