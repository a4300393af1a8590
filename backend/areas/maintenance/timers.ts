import { equals, includesKeyword, pageOf, text } from '../../answers.ts'
import type { Area } from '../../area.ts'
import { addDays, dateInDays } from '../../dates.ts'
import { deviceOf } from '../../fleet/stores.ts'

/** Devices with running hours: the total, the average per day, and the days since the last reading. */
const timerSamples: [deviceId: string, total: number, average: number | null, readAgo: number | null][] = [
  ['engine', 41_260, 18.5, 0],
  ['turbocharger', 12_104.5, 18.5, 1],
  ['generator-1', 22_871, 9.2, 7],
  ['generator-2', 21_990, 8.8, 8],
  ['emergency-generator', 318.4, 0.1, 31],
  ['cooling-pump-2', 30_006, 12, 2],
  ['starting-air-1', 9_412, 3.4, 5],
  ['purifier-1', 0, null, null],
]

const newTimer = (
  index: number,
  [deviceId, total, averageRunningTime, readAgo]: (typeof timerSamples)[number],
) => ({
  deviceName: deviceOf(deviceId).deviceName,
  clockRecordDate: readAgo === null ? null : dateInDays(-readAgo),
  totalRunningTime: total + 100 * index,
  averageRunningTime,
})
/** Returns the timer of a device. A part without its own timer has that of its device. */
export function timerOf(deviceId: string, shipIndex = 0) {
  const { parentDeviceId } = deviceOf(deviceId)
  const row =
    timerSamples.find(([id]) => id === deviceId) ?? timerSamples.find(([id]) => id === parentDeviceId)
  return row && newTimer(shipIndex, row)
}

/** The running hours of the devices, and their history. */
export const timers: Area = (endpoints, { ships, roles, officer }) => {
  const chief = roles.find(({ roleId }) => roleId === 'chiefEngineer')
  const all = ships.flatMap(({ vesselId }, shipIndex) =>
    timerSamples.map((row, index) => ({
      ...newTimer(shipIndex, row),
      id: `timer-${vesselId}-${row[0]}`,
      vesselId,
      principalId: chief?.roleId,
      principalName: chief?.roleName,
      timerStartupDate: dateInDays(-2100 - 30 * shipIndex),
      // The last timer hasn't been read yet.
      warnTime: row[3] === null ? null : index ? 7 : 0,
    })),
  )
  const isLate = ({ clockRecordDate, warnTime }: (typeof all)[number]) =>
    clockRecordDate !== null && clockRecordDate < dateInDays(-(warnTime ?? 0))

  endpoints.get('/maintainDeviceTimerInfo/query/getPageByCondition', (query) =>
    pageOf(all, query, {
      vesselId: equals('vesselId'),
      principalId: equals('principalId'),
      ifWarn: (timer, value) => value === '0' || isLate(timer),
      searchKeyword: includesKeyword('deviceName'),
    }),
  )

  const updates = [0, 7, 14]
    .flatMap((days) =>
      all
        .filter(({ clockRecordDate }) => clockRecordDate)
        .map(({ vesselId, deviceName, principalName, clockRecordDate, averageRunningTime }) => ({
          vesselId,
          deviceName,
          principalName,
          operateTime: `${addDays(text(clockRecordDate), -days)} 00:10:00`,
          recordUserName: officer(vesselId, 'chiefEngineer').signature,
          increaseRunningTime: Number(((averageRunningTime ?? 0) * 7).toFixed(1)),
          clockRecordDate: addDays(text(clockRecordDate), -days),
          averageRunningTime,
        })),
    )
    .sort((a, b) => b.clockRecordDate.localeCompare(a.clockRecordDate))
  endpoints.get('/maintainDeviceTimerUpdateHis/query/getReportPageByCondition', (query) =>
    pageOf(updates, query, { vesselId: equals('vesselId'), searchKeyword: includesKeyword('deviceName') }),
  )
}
