import { shallowRef, watch } from 'vue'
import { type Envelope, rowsOf } from '../../api/request'
import { type LocationNode, supplyDeviceInfo } from '../../api/spares'
import { t } from '../../i18n'
import { ownCompany } from '../../utils/options'
import type { TreeEntry } from '../common/DrillDownTreePicker.vue'

/**
 * A tree that each ship has of its own. What comes late for one is never offered for another; what didn't come can be
 * asked for again.
 */
export function useShipTree(
  ship: () => string | number | null | undefined,
  read: (vesselId: string) => Promise<TreeEntry[]>,
) {
  const tree = shallowRef<TreeEntry[]>([])
  async function load() {
    const vesselId = ship()
    tree.value = []
    const entries = vesselId ? await read(String(vesselId)) : []
    if (vesselId === ship()) tree.value = entries
  }
  watch(ship, () => load().catch(() => {}), { immediate: true })
  return { tree, load }
}

/** The entry that stands for all the others. Without others there is none. */
const withAll = (entries: TreeEntry[], text: string, isLast?: boolean) => {
  if (!entries.length) return []
  const all = { text: t(text), value: '' }
  return isLast ? [...entries, all] : [all, ...entries]
}

/** The devices of a ship by their kinds. Lists of the stock offer all of them last, the others first. */
export async function readDevices(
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
  return withAll(entries, 'wb.report.allEquipment', isLast)
}

/** The places in the stores of a ship. */
export async function readLocations(asked: Promise<Envelope<LocationNode[]>>, isLast?: boolean) {
  const entries = rowsOf((await asked).data).map(({ id, locationId, locationName, children }) => ({
    text: locationName ?? '',
    value: locationId ?? id ?? '',
    children,
  }))
  return withAll(entries, 'bj.location.allLocation', isLast)
}
