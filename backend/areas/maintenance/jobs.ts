import { byId } from '../../answers.ts'
import { dateInDays } from '../../dates.ts'
import type { Fleet } from '../../fleet/index.ts'
import { deviceOf } from '../../fleet/stores.ts'
import { bilingual } from '../../words.ts'
import { timerOf } from './timers.ts'

/** The device, the work, the key of the planning (see `workWays`), and the period in hours or days. */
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

/** The days until a job is due again. Unplanned samples repeat every 120 days. */
export const daysBetween = (deviceId: string, workWayKey: string, maintainPeriod: number | null) =>
  Math.round(
    workWayKey === '1'
      ? Number(maintainPeriod) / Number(timerOf(deviceId)?.averageRunningTime)
      : (maintainPeriod ?? 120),
  )

export const dueFields = (planDate: string) => ({
  planDate,
  orderType: planDate < dateInDays() ? 'delay' : planDate < dateInDays(7) ? 'warn' : '',
})

export const countJobs = ({ ships }: Fleet) => ships.length * jobs.length

/**
 * The common fields of a plan and its work orders. `index` counts the jobs of the first ship, then those of the next
 * one. `cycle` is 0 for the current due date, 1 for the one before it.
 */
export function newJob({ ships, depts, roles }: Fleet, index: number, cycle = 0) {
  const shipIndex = Math.floor(index / jobs.length)
  const { vesselId, vesselName } = ships[shipIndex]
  const [deviceId, planContent, workWayKey, maintainPeriod] = jobs[index % jobs.length]
  const { deviceName, deviceTypeId } = deviceOf(deviceId)
  const onDeck = ['deck', 'safety'].includes(deviceTypeId) && deviceId !== 'steering-gear'
  const dept = byId(depts, onDeck ? 'deck' : 'engine', 'deptId')
  const manager = byId(roles, onDeck ? 'chiefOfficer' : 'chiefEngineer', 'roleId')
  const timerInfo = workWayKey === '1' ? timerOf(deviceId, shipIndex) : undefined
  const days = daysBetween(deviceId, workWayKey, maintainPeriod)
  const daysUntilDue = 2 * (index % jobs.length) - 2 - shipIndex - cycle * days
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
    lastFinishDate: maintainPeriod ? dateInDays(daysUntilDue - days) : '',
    overhaulRunTime: timerInfo
      ? Math.round(Number(timerInfo.averageRunningTime) * (days - (cycle ? 0 : daysUntilDue)))
      : null,
    timerInfo,
    ...dueFields(dateInDays(daysUntilDue)),
  }
}
