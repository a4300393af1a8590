/** The Swedish way to write a time is the server's. */
const written = new Intl.DateTimeFormat('sv-SE', { dateStyle: 'short', timeStyle: 'medium' })

/** The time so many hours ago, as "2026-03-18 14:05:00": the samples are as old as they say on whatever day they are shown. */
export const time = (hoursAgo = 0) => written.format(Date.now() - hoursAgo * 3_600_000)

/** The day so many days from today, as "2026-03-18"; past days are negative. */
export const day = (fromToday = 0) => time(-24 * fromToday).slice(0, 10)
