import { type Envelope, rowsOf } from '../../api/request'
import { type LocationNode, supplyDeviceInfo } from '../../api/spares'
import { ownCompany } from '../../app/account'
import { withAllEntry } from '../common/pickers/useShipTree'

/** The devices of a ship by their kinds. Lists of the stock offer all of them last, the others first. */
export async function loadDevices(
  vesselId: string,
  { isLast, ...more }: { isLast?: boolean; subjectType?: '0'; locationFlag?: '0' } = {},
) {
  const { data } = await supplyDeviceInfo.spDeviceTree({
    ...ownCompany(),
    vesselId,
    ...more,
    deviceStatusFlag: '1',
  })
  const entries = rowsOf(data).map(({ id, deviceTypeId, deviceTypeName, children }) => ({
    text: deviceTypeName ?? '',
    value: deviceTypeId ?? id ?? '',
    children,
  }))
  return withAllEntry(entries, 'wb.report.allEquipment', isLast)
}

/** The places in the stores of a ship. */
export async function loadLocations(asked: Promise<Envelope<LocationNode[]>>, isLast?: boolean) {
  const entries = rowsOf((await asked).data).map(({ id, locationId, locationName, children }) => ({
    text: locationName ?? '',
    value: locationId ?? id ?? '',
    children,
  }))
  return withAllEntry(entries, 'bj.location.allLocation', isLast)
}
