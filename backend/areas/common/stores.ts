import { equals, filterRows } from '../../answers.ts'
import type { Area } from '../../area.ts'
import { type Device, devices, deviceTypes, locations, materialTypes } from '../../fleet/stores.ts'

/** Returns `null` for a device without parts, like the server. */
function partsOf({ deviceId }: Device) {
  const parts = devices.filter((device) => device.parentDeviceId === deviceId)
  return parts.length ? parts : null
}

/** The trees of devices and locations, and the types of materials, for forms and filters. */
export const stores: Area = (endpoints) => {
  const tree = deviceTypes.map(({ id, typeName }) => ({
    id,
    deviceTypeId: id,
    typeName,
    deviceTypeName: typeName,
    children: devices
      .filter((device) => device.deviceTypeId === id && device.parentDeviceId === '-1')
      .map((device) => ({ ...device, children: partsOf(device) })),
  }))
  endpoints.get('/supplyDeviceInfo/query/spDeviceTree', () => tree)
  endpoints.get('/maintainDeviceInfo/query/getDeviceInfoPhoneList', () => tree)
  endpoints.get('/supplyDeviceInfo/query/deviceTree', () =>
    deviceTypes.map(({ id, typeName }) => ({ id, label: typeName })),
  )
  endpoints.get('/maintainDeviceType/query/getPageByCondition', () => ({
    records: deviceTypes,
    total: deviceTypes.length,
  }))

  const filters = { deviceTypeId: equals('deviceTypeId'), parentDeviceId: equals('parentDeviceId') }
  endpoints.get('/maintainDeviceInfo/query/getDeviceInfoList', (query) => filterRows(devices, query, filters))
  endpoints.get('/supplyDeviceInfo/query/selectPage', (query) => {
    const records = filterRows(devices, query, filters)
    return { records, total: records.length }
  })

  endpoints.get('/supplyLocationInfo/query/selectList', () => locations)
  endpoints.get('/materialLocationInfo/query/selectList', () => locations)
  endpoints.get('/supplyMaterielTypeInfo/query/selectList', () => materialTypes)
}
