/** Swedish dates have the server's format. */
const serverFormat = new Intl.DateTimeFormat('sv-SE', { dateStyle: 'short', timeStyle: 'medium' })

const serverStart = Date.now()

/**
 * Returns a time such as "2026-03-18 14:05:00". Past times count from the start of the server, so that a sample keeps
 * its time in every response.
 */
export const timeHoursAgo = (hoursAgo = 0) =>
  serverFormat.format((hoursAgo > 0 ? serverStart : Date.now()) - hoursAgo * 3_600_000)

/** Returns a date such as "2026-03-18". Negative numbers are in the past. */
export const dateInDays = (days = 0) => serverFormat.format(Date.now() + days * 86_400_000).slice(0, 10)

export const addDays = (date: string, days: number) =>
  new Date(Date.parse(date) + days * 86_400_000).toISOString().slice(0, 10)

/** Returns a document number such as "BJ-2026-0412", with the year of the document's date. */
export const documentNumber = (prefix: string, date: string, count: number) =>
  `${prefix}-${date.slice(0, 4)}-${String(count).padStart(4, '0')}`

/** Returns a voyage number such as "V2640", with the year of the voyage. */
export const voyageNumber = (date: string, count: number) =>
  `V${date.slice(2, 4)}${String(count).padStart(2, '0')}`
