import type { RepairItem } from '../../api/repair'
import { rowsOf } from '../../api/request'
import { askToConfirm } from '../common/steps/dialogs'

// A device belongs to one ship, and its spare parts belong to the device. So a change clears what no longer matches.

const noDevice: RepairItem = {
  deviceId: '',
  deviceName: '',
  deviceModel: '',
  manufacturer: '',
  leaveFacCode: '',
  specification: '',
}

const withDescendants = (items?: RepairItem[] | null): RepairItem[] =>
  rowsOf(items).flatMap((item) => [item, ...withDescendants(item.children)])
const itemsWithSpares = (items?: RepairItem[] | null) =>
  withDescendants(items).filter(({ spDetails }) => spDetails?.length)

function removeSpares(items: RepairItem[]) {
  for (const item of items) {
    item.spDetails = []
    if (item.spCost) item.spCost = ''
  }
}

/** Sets another device, which removes the item's spare parts. Asks the user first if there are any. */
export async function changeDevice(item: RepairItem, device: RepairItem) {
  const withSpares = device.deviceId === item.deviceId ? [] : itemsWithSpares([item])
  if (withSpares.length && !(await askToConfirm('更换设备将清除已选的备件及其费用，是否继续？'))) return
  removeSpares(withSpares)
  Object.assign(item, device)
}

/** Removes the devices and spare parts of the previous ship. Returns false if the user cancels. */
export async function removeDevicesOfShip(items?: RepairItem[] | null) {
  const withDevice = withDescendants(items).filter(({ deviceId }) => deviceId)
  const withSpares = itemsWithSpares(items)
  if (
    (withDevice.length || withSpares.length) &&
    !(await askToConfirm('更换船舶将清除已选的设备、备件及其费用，是否继续？'))
  )
    return false
  removeSpares(withSpares)
  for (const item of withDevice) Object.assign(item, noDevice)
  return true
}
