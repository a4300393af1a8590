import { equals, includesKeyword, pageOf, text } from '../../answers.ts'
import type { Area } from '../../area.ts'
import { addDays, dateInDays } from '../../dates.ts'
import { deviceOf } from '../../fleet/stores.ts'

/** The devices whose hours are counted: how many they have run, how many a day, and when they were read last. */
const counted: [deviceId: string, total: number, average: number | null, readAgo: number | null][] = [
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
  place: number,
  [deviceId, total, averageRunningTime, readAgo]: (typeof counted)[number],
) => ({
  deviceName: deviceOf(deviceId).deviceName,
  clockRecordDate: readAgo === null ? null : dateInDays(-readAgo),
  totalRunningTime: total + 100 * place,
  averageRunningTime,
})
/** The timer of a device on the ship at this place. A part without one has that of its device. */
export function timerOf(deviceId: string, place = 0) {
  const { parentDeviceId } = deviceOf(deviceId)
  const row = counted.find(([id]) => id === deviceId) ?? counted.find(([id]) => id === parentDeviceId)
  return row && newTimer(place, row)
}

/** The running hours of the devices, and how they came together. */
export const timers: Area = (endpoints, { ships, roles, officer }) => {
  const chief = roles.find(({ roleId }) => roleId === 'chiefEngineer')
  const all = ships.flatMap(({ vesselId }, place) =>
    counted.map((row, index) => ({
      ...newTimer(place, row),
      id: `timer-${vesselId}-${row[0]}`,
      vesselId,
      principalId: chief?.roleId,
      principalName: chief?.roleName,
      timerStartupDate: dateInDays(-2100 - 30 * place),
      // The last one has none yet: nobody has read it.
      warnTime: row[3] === null ? null : index ? 7 : 0,
    })),
  )
  const isLate = ({ clockRecordDate, warnTime }: (typeof all)[number]) =>
    clockRecordDate !== null && clockRecordDate < dateInDays(-(warnTime ?? 0))

  endpoints.get('/maintainDeviceTimerInfo/query/getPageByCondition', (asked) =>
    pageOf(all, asked, {
      vesselId: equals('vesselId'),
      principalId: equals('principalId'),
      ifWarn: (timer, wanted) => wanted === '0' || isLate(timer),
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
    .sort((one, other) => other.clockRecordDate.localeCompare(one.clockRecordDate))
  endpoints.get('/maintainDeviceTimerUpdateHis/query/getReportPageByCondition', (asked) =>
    pageOf(updates, asked, { vesselId: equals('vesselId'), searchKeyword: includesKeyword('deviceName') }),
  )
}
