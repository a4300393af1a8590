import { mentions, page, same } from '../../answers.ts'
import type { Area } from '../../area.ts'
import { day, time } from '../../dates.ts'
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

/** The running hours of the devices, and how they came together. */
export const timers: Area = (endpoints, { ships, roles, officer }) => {
  const chief = roles.find(({ roleId }) => roleId === 'chiefEngineer')
  const all = ships.flatMap(({ vesselId }, place) =>
    counted.map(([deviceId, totalRunningTime, averageRunningTime, readAgo], index) => ({
      id: `timer-${vesselId}-${deviceId}`,
      vesselId,
      deviceName: deviceOf(deviceId).deviceName,
      principalId: chief?.roleId,
      principalName: chief?.roleName,
      timerStartupDate: day(-2100 - 30 * place),
      clockRecordDate: readAgo === null ? null : day(-readAgo),
      totalRunningTime: totalRunningTime + 100 * place,
      averageRunningTime,
      // The last one has none yet: nobody has read it.
      warnTime: readAgo === null ? null : index ? 7 : 0,
    })),
  )
  const isLate = ({ clockRecordDate, warnTime }: (typeof all)[number]) =>
    clockRecordDate !== null && clockRecordDate < day(-(warnTime ?? 0))

  endpoints.get('/maintainDeviceTimerInfo/query/getPageByCondition', (asked) =>
    page(all, asked, {
      vesselId: same('vesselId'),
      principalId: same('principalId'),
      ifWarn: (timer, wanted) => wanted === '0' || isLate(timer),
      searchKeyword: mentions('deviceName'),
    }),
  )

  const updates = [0, 7, 14].flatMap((weeks) =>
    all
      .filter(({ clockRecordDate }) => clockRecordDate)
      .map(({ vesselId, deviceName, principalName, averageRunningTime }, index) => {
        return {
          vesselId,
          deviceName,
          principalName,
          operateTime: time(24 * weeks + 5 + index),
          recordUserName: officer(vesselId, 'chiefEngineer').signature,
          increaseRunningTime: Number(((averageRunningTime ?? 0) * 7).toFixed(1)),
          clockRecordDate: time(24 * weeks + 5 + index).slice(0, 10),
          averageRunningTime,
        }
      }),
  )
  endpoints.get('/maintainDeviceTimerUpdateHis/query/getReportPageByCondition', (asked) =>
    page(updates, asked, { vesselId: same('vesselId'), searchKeyword: mentions('deviceName') }),
  )
}
