import { byId } from '../answers.ts'
import { bilingual } from '../words.ts'

// All ships have the same devices and storerooms, but each has its own stock.

export const deviceTypes = [
  { id: 'propulsion', typeName: bilingual('主推进装置', 'Main propulsion') },
  { id: 'power', typeName: bilingual('发电设备', 'Power generation') },
  { id: 'auxiliary', typeName: bilingual('辅助机械', 'Auxiliary machinery') },
  { id: 'deck', typeName: bilingual('甲板机械', 'Deck machinery') },
  { id: 'safety', typeName: bilingual('救生消防设备', 'Life-saving and fire-fighting') },
]

const device = (
  deviceTypeId: string,
  deviceId: string,
  deviceName: string,
  [deviceModel = '', leaveFacCode = '', manufacturer = '']: string[] = [],
  parentDeviceId = '-1',
) => ({
  id: deviceId,
  deviceId,
  deviceTypeId,
  deviceName,
  deviceModel,
  leaveFacCode,
  manufacturer,
  parentDeviceId,
})

const hengrui = bilingual('恒锐船机', 'Hengrui Marine Engines')

/** Devices and their parts, which have a `parentDeviceId`. */
export const devices = [
  device('propulsion', 'engine', bilingual('主机', 'Main engine'), ['HR6320ZC', 'M20181107', hengrui]),
  device('propulsion', 'cylinder-2', bilingual('主机 2 号缸', 'Main engine, cylinder 2'), [], 'engine'),
  device('propulsion', 'turbocharger', bilingual('主机增压器', 'Main engine turbocharger'), [], 'engine'),
  device('power', 'emergency-generator', bilingual('应急发电机', 'Emergency generator')),
  device('power', 'generator-1', bilingual('1 号发电柴油机', 'Generator engine 1'), [
    'HR6170D',
    'G2018-2215',
    hengrui,
  ]),
  device(
    'power',
    'injectors-1',
    bilingual('1 号发电柴油机喷油器', 'Generator engine 1, injectors'),
    [],
    'generator-1',
  ),
  device('power', 'generator-2', bilingual('2 号发电柴油机', 'Generator engine 2'), [
    'HR6170D',
    'G2018-2216',
    hengrui,
  ]),
  device('auxiliary', 'cooling-pump-2', bilingual('2 号主机冷却水泵', 'Main engine cooling pump 2'), [
    'CLB150-32',
    'P2018-0713',
    bilingual('恒泉泵业', 'Hengquan Pumps'),
  ]),
  device('auxiliary', 'starting-air-1', bilingual('1 号空压机', 'Air compressor 1'), [
    'KY-60/30',
    'K2018-0455',
  ]),
  device('auxiliary', 'purifier-1', bilingual('1 号燃油分油机', 'Fuel oil purifier 1'), [
    'FY-2500',
    'F2018-0092',
    bilingual('海澄分离设备', 'Haicheng Separators'),
  ]),
  device('deck', 'steering-gear', bilingual('舵机', 'Steering gear')),
  device('deck', 'windlass', bilingual('锚机', 'Windlass')),
  device('deck', 'windlass-brake', bilingual('锚机刹车', 'Windlass brake'), [], 'windlass'),
  device('safety', 'lifeboat', bilingual('右舷救生艇', 'Starboard lifeboat')),
]
export type Device = (typeof devices)[number]
export const deviceOf = (deviceId: unknown) => byId(devices, deviceId)

/** The ids are the keys of the option list "MEASUREMENT_UNIT". */
export const units = {
  piece: { measurementUnitId: '1', measurementUnit: bilingual('件', 'pc') },
  set: { measurementUnitId: '2', measurementUnit: bilingual('套', 'set') },
  kilogram: { measurementUnitId: '3', measurementUnit: bilingual('千克', 'kg') },
  litre: { measurementUnitId: '4', measurementUnit: bilingual('升', 'l') },
  pair: { measurementUnitId: '5', measurementUnit: bilingual('副', 'pair') },
  rope: { measurementUnitId: '6', measurementUnit: bilingual('根', 'length') },
}

const spare = (
  deviceId: string,
  spCode: string,
  spName: string,
  partsDeviceName: string,
  more: { [field: string]: string } = {},
) => ({
  spId: spCode,
  spCode,
  spName,
  partsDeviceName,
  drawNumber: '',
  specification: '',
  ...units.piece,
  deviceId,
  ...more,
})

const cover = bilingual('气缸盖', 'Cylinder cover')
const valves = bilingual('气阀', 'Valves')

export const spares = [
  spare(
    'engine',
    'HR32-0412',
    bilingual('第一道活塞环', 'First piston ring'),
    bilingual('活塞组件', 'Piston'),
    {
      drawNumber: '6320-04-12A',
      specification: 'Φ320×8',
    },
  ),
  spare(
    'engine',
    'HR32-0207',
    bilingual('缸套水封圈', 'Cylinder liner sealing ring'),
    bilingual('气缸套', 'Cylinder liner'),
    {
      drawNumber: '6320-02-07',
      specification: 'Φ356×5.5',
    },
  ),
  spare(
    'engine',
    'HR32-0905',
    bilingual('高压油管', 'High-pressure fuel pipe'),
    bilingual('燃油系统', 'Fuel system'),
  ),
  spare('engine', 'HR32-0318', bilingual('排气阀', 'Exhaust valve'), cover, {
    drawNumber: '6320-03-18B',
    specification: 'Φ128×412',
  }),
  spare('engine', 'HR32-0321', bilingual('排气阀座圈', 'Exhaust valve seat'), cover),
  spare(
    'turbocharger',
    'TC-0031',
    bilingual(
      '压气机端密封垫片（耐高温石墨复合型）',
      'Compressor-side gasket (heat-resistant graphite compound)',
    ),
    bilingual('压气机', 'Compressor'),
  ),
  spare(
    'generator-2',
    'HR17-AVR-02',
    bilingual('自动电压调节板', 'Automatic voltage regulator board'),
    bilingual('励磁装置', 'Exciter'),
  ),
  spare(
    'cooling-pump-2',
    'CLB-1503',
    bilingual('机械密封', 'Mechanical seal'),
    bilingual('泵轴', 'Pump shaft'),
    {
      specification: 'Φ45',
    },
  ),
  spare(
    'starting-air-1',
    'KY60-V2-0031',
    bilingual(
      '高压级进排气组合阀（带密封垫片及专用拆装工具）',
      'High-pressure suction and delivery valve (with gaskets and special tool)',
    ),
    valves,
    { drawNumber: 'KY60-30-07', ...units.set },
  ),
  spare('starting-air-1', 'KY60-V2-0034', bilingual('阀片弹簧', 'Valve plate spring'), valves),
  spare(
    'purifier-1',
    'FY25-0611',
    bilingual('离合器摩擦片', 'Clutch lining'),
    bilingual('传动装置', 'Drive'),
  ),
  spare('windlass-brake', 'MJ-0107', bilingual('刹车带', 'Brake band'), bilingual('刹车', 'Brake')),
  spare(
    'steering-gear',
    'DJ-2507',
    bilingual('高压软管', 'High-pressure hose'),
    bilingual('液压管系', 'Hydraulic pipes'),
    {
      specification: 'DN25',
    },
  ),
  spare('lifeboat', 'JS-0042', bilingual('吊艇索', 'Boat fall'), bilingual('吊艇架', 'Davit'), {
    specification: 'Φ18×96 m',
  }),
]
export type Spare = (typeof spares)[number]
export const spareOf = (spCode: string) => byId(spares, spCode, 'spCode')

const materialType = (maTypeId: string, maTypeName: string, maTypeNameEn: string) => ({
  maTypeId,
  maTypeName: bilingual(maTypeName, maTypeNameEn),
  maTypeNameEn,
})
export const materialTypes = [
  materialType('ropes', '缆索', 'Ropes'),
  materialType('protection', '劳保用品', 'Protective equipment'),
  materialType('cleaning', '清洁用品', 'Cleaning materials'),
]

const material = (
  maTypeId: string,
  materialCode: string,
  materialName: string,
  unit: (typeof units)[keyof typeof units],
  specification = '',
) => ({ maId: materialCode, materialCode, materialName, specification, maTypeId, ...unit })

export const materials = [
  material(
    'ropes',
    'WL-210103',
    bilingual('八股丙纶系泊缆绳', 'Eight-strand mooring rope'),
    units.rope,
    'Φ64×220 m',
  ),
  material('protection', 'WL-190201', bilingual('防滑手套', 'Non-slip gloves'), units.pair),
  material('protection', 'WL-190215', bilingual('防化围裙', 'Chemical apron'), units.piece),
  material('cleaning', 'WL-190377', bilingual('擦机布', 'Wiping rags'), units.kilogram),
  material('cleaning', 'WL-190402', bilingual('除碳剂', 'Carbon remover'), units.litre),
]
export const materialOf = (materialCode: string) => byId(materials, materialCode, 'materialCode')

interface Location {
  id: string
  locationId: string
  locationName: string
  children: Location[]
}
const location = (id: string, locationName: string, ...children: Location[]): Location => ({
  id,
  locationId: id,
  locationName,
  children,
})
const shelves = (id: string, ...rows: string[]) =>
  rows.map((row) =>
    location(
      `${id}-${row}`,
      bilingual(`${row} 区`, `Section ${row}`),
      ...[1, 2, 3].map((level) =>
        location(`${id}-${row}-${level}`, bilingual(`${level} 层`, `Shelf ${level}`)),
      ),
    ),
  )
/** The storerooms with their sections and shelves. The last one has no sections. */
export const locations = [
  location('engine-store', bilingual('机舱备件库', 'Engine store'), ...shelves('engine-store', 'A', 'B')),
  location('bosun-store', bilingual('水手长物料间', "Bosun's store"), ...shelves('bosun-store', 'A')),
  location('control-room', bilingual('集控室', 'Control room')),
]

/** Returns the ids and the names from the room down to the shelf, in the format of the records. */
export function locationFields(shelfId: string) {
  const findPath = (siblings: Location[]): Location[] => {
    const next = siblings.find((location) => shelfId === location.id || shelfId.startsWith(`${location.id}-`))
    return next ? [next, ...findPath(next.children)] : []
  }
  const path = findPath(locations)
  return {
    locationId: path.map((location) => location.locationId).join(),
    locationName: path.map((location) => location.locationName).join('>'),
  }
}

/** The quantity in stock, and how much was added and removed this month. */
interface StockQuantities {
  storeQuantity: number
  instoreQuantity: number
  outstoreQuantity: number
}

/** Adds to the stock or, with a negative `change`, removes from it. The stock never gets negative. */
export function changeStock(quantities: StockQuantities, change: number) {
  const actualChange = Math.max(change, -quantities.storeQuantity)
  quantities.storeQuantity += actualChange
  quantities[actualChange > 0 ? 'instoreQuantity' : 'outstoreQuantity'] += Math.abs(actualChange)
}

/** The stock of all ships. Some items are out of stock, and some have no location yet. */
export function newStock(vesselIds: string[]) {
  const shelfIds = ['engine-store-A-3', 'engine-store-B-1', 'control-room', '']
  const quantitiesOf = (storeQuantity: number, index: number): StockQuantities => ({
    storeQuantity,
    instoreQuantity: Math.min(storeQuantity, index % 4),
    outstoreQuantity: index % 3,
  })
  const forEachShip = <Row>(row: (vesselId: string, ship: number) => Row[]) => vesselIds.flatMap(row)
  return {
    spares: forEachShip((vesselId, ship) =>
      spares.map((spare, index) => ({
        ...deviceOf(spare.deviceId),
        ...spare,
        id: `${vesselId}-${spare.spCode}`,
        vesselId,
        deptId: ['deck', 'safety'].includes(deviceOf(spare.deviceId).deviceTypeId) ? 'deck' : 'engine',
        // The sample repairs need spare parts that every ship has in stock.
        ...quantitiesOf((index * 5 + ship * 5) % 13, index),
        ...locationFields(shelfIds[index % shelfIds.length]),
      })),
    ),
    materials: forEachShip((vesselId, ship) =>
      materials.map((material, index) => ({
        ...material,
        id: `${vesselId}-${material.materialCode}`,
        vesselId,
        deptId: material.maTypeId === 'cleaning' ? 'engine' : 'deck',
        ...quantitiesOf((index * 4 + ship * 3) % 11, index),
        ...locationFields(index % 2 ? 'bosun-store-A-2' : 'bosun-store-A-1'),
      })),
    ),
  }
}
