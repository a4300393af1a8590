import { equals, notAfter, notBefore, pageOf } from '../../answers.ts'
import type { Area } from '../../area.ts'

const filters = {
  businessType: equals('businessType'),
  createDateStart: notBefore('createDate'),
  createDateEnd: notAfter('createDate'),
}

/** The user's tasks and messages. */
export const inbox: Area = (endpoints, { tasks, messages }) => {
  endpoints.get('/noticeTask/query/noticeTasks', (asked, { username }) =>
    pageOf(tasks.for(username), asked, filters),
  )
  endpoints.get('/noticeTask/query/businessTypeAmount', (_asked, { username }) => {
    const amounts = new Map<string, number>()
    for (const { businessType } of tasks.for(username))
      amounts.set(businessType, (amounts.get(businessType) ?? 0) + 1)
    return [...amounts].map(([businessType, amount]) => ({ businessType, amount: String(amount) }))
  })

  endpoints.get('/notice/query/noticeNumber', (_asked, { username }) => ({
    news: messages.for(username).filter((message) => message.messageStatus === 'TO_BE_VIEWED').length,
  }))
  endpoints.get('/noticeNews/query/noticeNews', (asked, { username }) =>
    // The pages of one visit show what there was when it began.
    pageOf(messages.for(username), asked, {
      ...filters,
      showTime: (message, visit) => new Date(message.showTime) <= new Date(visit),
    }),
  )
  endpoints.get('/noticeNews/query/noticeNew', ({ id }, { username }) => {
    const message = messages.for(username).find((one) => one.id === id)
    if (message) message.messageStatus = 'VIEWED'
  })
}
