import { type Envelope, rowsOf } from '../../api/request'
import { type LocationNode, supplyDeviceInfo } from '../../api/spares'
import { ownCompany } from '../../app/account'
import { withAllEntry } from '../common/pickers/useShipTree'

/** The devices of a ship, grouped by type. `isLast` puts the entry for all devices at the end instead of the start. */
export async function loadDevices(
  vesselId: string,
  { isLast, ...filters }: { isLast?: boolean; subjectType?: '0'; locationFlag?: '0' } = {},
) {
  const { data } = await supplyDeviceInfo.spDeviceTree({
    ...ownCompany(),
    vesselId,
    ...filters,
    deviceStatusFlag: '1',
  })
  const entries = rowsOf(data).map(({ id, deviceTypeId, deviceTypeName, children }) => ({
    text: deviceTypeName ?? '',
    value: deviceTypeId ?? id ?? '',
    children,
  }))
  return withAllEntry(entries, 'wb.report.allEquipment', isLast)
}

/** The storage locations of a ship. */
export async function loadLocations(request: Promise<Envelope<LocationNode[]>>, isLast?: boolean) {
  const entries = rowsOf((await request).data).map(({ id, locationId, locationName, children }) => ({
    text: locationName ?? '',
    value: locationId ?? id ?? '',
    children,
  }))
  return withAllEntry(entries, 'bj.location.allLocation', isLast)
}
