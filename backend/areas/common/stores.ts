import { equals, filterRows } from '../../answers.ts'
import type { Area } from '../../area.ts'
import { type Device, devices, deviceTypes, locations, materialTypes } from '../../fleet/stores.ts'

/** Nothing, where a device has no parts of its own. */
function partsOf({ deviceId }: Device) {
  const parts = devices.filter((one) => one.parentDeviceId === deviceId)
  return parts.length ? parts : null
}

/** The trees of devices and places aboard that forms and filters pick from. */
export const stores: Area = (endpoints) => {
  const tree = deviceTypes.map(({ id, typeName }) => ({
    id,
    deviceTypeId: id,
    typeName,
    deviceTypeName: typeName,
    children: devices
      .filter((one) => one.deviceTypeId === id && one.parentDeviceId === '-1')
      .map((one) => ({ ...one, children: partsOf(one) })),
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
  endpoints.get('/maintainDeviceInfo/query/getDeviceInfoList', (asked) => filterRows(devices, asked, filters))
  endpoints.get('/supplyDeviceInfo/query/selectPage', (asked) => {
    const records = filterRows(devices, asked, filters)
    return { records, total: records.length }
  })

  endpoints.get('/supplyLocationInfo/query/selectList', () => locations)
  endpoints.get('/materialLocationInfo/query/selectList', () => locations)
  endpoints.get('/supplyMaterielTypeInfo/query/selectList', () => materialTypes)
}
