import { equals, notAfter, notBefore, pageOf } from '../../answers.ts'
import type { Area } from '../../area.ts'

const filters = {
  businessType: equals('businessType'),
  createDateStart: notBefore('createDate'),
  createDateEnd: notAfter('createDate'),
}

export const inbox: Area = (endpoints, { tasks, messages }) => {
  endpoints.get('/noticeTask/query/noticeTasks', (query, { username }) =>
    pageOf(tasks.forUser(username), query, filters),
  )
  endpoints.get('/noticeTask/query/businessTypeAmount', (_query, { username }) => {
    const amounts = new Map<string, number>()
    for (const { businessType } of tasks.forUser(username))
      amounts.set(businessType, (amounts.get(businessType) ?? 0) + 1)
    return [...amounts].map(([businessType, amount]) => ({ businessType, amount: String(amount) }))
  })

  endpoints.get('/notice/query/noticeNumber', (_query, { username }) => ({
    news: messages.forUser(username).filter((message) => message.messageStatus === 'TO_BE_VIEWED').length,
  }))
  endpoints.get('/noticeNews/query/noticeNews', (query, { username }) =>
    // `showTime` is when the user opened the list. Newer messages would move rows from one page to the next.
    pageOf(messages.forUser(username), query, {
      ...filters,
      showTime: (message, visitStart) => new Date(message.showTime) <= new Date(visitStart),
    }),
  )
  endpoints.get('/noticeNews/query/noticeNew', ({ id }, { username }) => {
    const message = messages.forUser(username).find((message) => message.id === id)
    if (message) message.messageStatus = 'VIEWED'
  })
}
