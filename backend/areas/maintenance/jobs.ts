import { say } from '../../words.ts'

/** A job: the device, what is to be done and how it is planned, every so many hours or days or only once. */
export const jobs = [
  [
    'cylinder-2',
    say(
      '吊缸检修：测量缸套磨损，更换活塞环，检查连杆大端轴承',
      "Overhaul the cylinder: measure the liner's wear, renew the piston rings, inspect the big-end bearing",
    ),
    '1',
    8000,
  ],
  [
    'emergency-generator',
    say(
      '启动试验：蓄电池启动和液压启动各一次，带负荷运行 30 分钟',
      'Starting test: once by battery, once by hydraulics, then 30 minutes under load',
    ),
    '2',
    7,
  ],
  [
    'steering-gear',
    say('更换液压油，清洗油箱和滤器', 'Renew the hydraulic oil, clean tank and filters'),
    '2',
    365,
  ],
  ['windlass-brake', say('更换刹车片，调整间隙', 'Renew the brake lining, adjust the clearance'), '3', null],
  [
    'turbocharger',
    say('清洗压气机端，检查轴承油位', 'Wash the compressor side, check the bearing oil level'),
    '1',
    500,
  ],
  [
    'injectors-1',
    say('拆检喷油器，校验启阀压力', 'Inspect the injectors, test the opening pressure'),
    '1',
    2000,
  ],
  [
    'lifeboat',
    say('降放试验，检查吊艇索和脱钩装置', 'Lowering test, inspect falls and release gear'),
    '2',
    90,
  ],
] as const
export const workWays: Record<string, string> = {
  1: say('定时', 'By running hours'),
  2: say('定期', 'Periodic'),
  3: say('临时', 'Interim'),
}

/** What a device runs in a day, on average. */
export const hoursADay = 18.5
/** After how many days a job is due again. */
export const daysBetween = (workWayKey: string, maintainPeriod: number | null) =>
  Number(maintainPeriod) / (workWayKey === '1' ? hoursADay : 1)
