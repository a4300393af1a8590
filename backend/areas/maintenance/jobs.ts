import { byId } from '../../answers.ts'
import { dateInDays } from '../../dates.ts'
import type { Fleet } from '../../fleet/index.ts'
import { deviceOf } from '../../fleet/stores.ts'
import { bilingual } from '../../words.ts'
import { timerOf } from './timers.ts'

/** A job: the device, what is to be done and how it is planned, every so many hours or days or only once. */
const jobs = [
  [
    'cylinder-2',
    bilingual(
      '吊缸检修：测量缸套磨损，更换活塞环，检查连杆大端轴承',
      "Overhaul the cylinder: measure the liner's wear, renew the piston rings, inspect the big-end bearing",
    ),
    '1',
    8000,
  ],
  [
    'emergency-generator',
    bilingual(
      '启动试验：蓄电池启动和液压启动各一次，带负荷运行 30 分钟',
      'Starting test: once by battery, once by hydraulics, then 30 minutes under load',
    ),
    '2',
    7,
  ],
  [
    'steering-gear',
    bilingual('更换液压油，清洗油箱和滤器', 'Renew the hydraulic oil, clean tank and filters'),
    '2',
    365,
  ],
  [
    'windlass-brake',
    bilingual('更换刹车片，调整间隙', 'Renew the brake lining, adjust the clearance'),
    '3',
    null,
  ],
  [
    'turbocharger',
    bilingual('清洗压气机端，检查轴承油位', 'Wash the compressor side, check the bearing oil level'),
    '1',
    500,
  ],
  [
    'injectors-1',
    bilingual('拆检喷油器，校验启阀压力', 'Inspect the injectors, test the opening pressure'),
    '1',
    2000,
  ],
  [
    'lifeboat',
    bilingual('降放试验，检查吊艇索和脱钩装置', 'Lowering test, inspect falls and release gear'),
    '2',
    90,
  ],
] as const
const workWays: Record<string, string> = {
  1: bilingual('定时', 'By running hours'),
  2: bilingual('定期', 'Periodic'),
  3: bilingual('临时', 'Interim'),
}

/** After how many days a job is due again. What nobody had planned comes up three times a year. */
export const daysBetween = (deviceId: string, workWayKey: string, maintainPeriod: number | null) =>
  Math.round(
    workWayKey === '1'
      ? Number(maintainPeriod) / Number(timerOf(deviceId)?.averageRunningTime)
      : (maintainPeriod ?? 120),
  )

/** When a job is due, and whether lists warn of it. */
export const dueOn = (planDate: string) => ({
  planDate,
  orderType: planDate < dateInDays() ? 'delay' : planDate < dateInDays(7) ? 'warn' : '',
})

/** How many jobs there are on all ships. */
export const countJobs = ({ ships }: Fleet) => ships.length * jobs.length

/**
 * The fields that the plan of a job and its work orders have in common. `index` counts through the jobs of the first
 * ship, then those of the next one. `round` is 0 for the date that is due now, 1 for the one before it.
 */
export function newJob({ ships, depts, roles }: Fleet, index: number, round = 0) {
  const place = Math.floor(index / jobs.length)
  const { vesselId, vesselName } = ships[place]
  const [deviceId, planContent, workWayKey, maintainPeriod] = jobs[index % jobs.length]
  const { deviceName, deviceTypeId } = deviceOf(deviceId)
  const onDeck = ['deck', 'safety'].includes(deviceTypeId) && deviceId !== 'steering-gear'
  const dept = byId(depts, onDeck ? 'deck' : 'engine', 'deptId')
  const manager = byId(roles, onDeck ? 'chiefOfficer' : 'chiefEngineer', 'roleId')
  const timerInfo = workWayKey === '1' ? timerOf(deviceId, place) : undefined
  const days = daysBetween(deviceId, workWayKey, maintainPeriod)
  const dueIn = 2 * (index % jobs.length) - 2 - place - round * days
  return {
    vesselId,
    vesselName,
    deptId: dept.deptId,
    deptName: dept.deptName,
    deviceId,
    deviceName,
    deviceManagerId: manager.roleId,
    deviceManagerName: manager.roleName,
    workWayKey,
    workWayValue: workWays[workWayKey],
    planContent,
    maintainPeriod,
    periodUnit: timerInfo ? 'H' : maintainPeriod ? bilingual('天', 'days') : '',
    lastFinishDate: maintainPeriod ? dateInDays(dueIn - days) : '',
    overhaulRunTime: timerInfo
      ? Math.round(Number(timerInfo.averageRunningTime) * (days - (round ? 0 : dueIn)))
      : null,
    timerInfo,
    ...dueOn(dateInDays(dueIn)),
  }
}
