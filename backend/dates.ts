/** The Swedish way to write a time is the server's. */
const written = new Intl.DateTimeFormat('sv-SE', { dateStyle: 'short', timeStyle: 'medium' })

const start = Date.now()

/**
 * The time so many hours ago, as "2026-03-18 14:05:00": the samples are as old as they say on whatever day they are
 * shown. What has been stays where it was, however often it is asked for.
 */
export const timeHoursAgo = (hoursAgo = 0) =>
  written.format((hoursAgo > 0 ? start : Date.now()) - hoursAgo * 3_600_000)

/** The day so many days from today, as "2026-03-18"; past days are negative. */
export const dateInDays = (fromToday = 0) => written.format(Date.now() + fromToday * 86_400_000).slice(0, 10)

/** The day so many days after another. */
export const addDays = (date: string, days: number) =>
  new Date(Date.parse(date) + days * 86_400_000).toISOString().slice(0, 10)
