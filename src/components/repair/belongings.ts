import type { RepairItem } from '../../api/repair'
import { rowsOf } from '../../api/request'
import { askToConfirm } from '../common/steps/dialogs'

// A device belongs to one ship, and the spare parts that its repair uses up to one device.

const noDevice: RepairItem = {
  deviceId: '',
  deviceName: '',
  deviceModel: '',
  manufacturer: '',
  leaveFacCode: '',
  specification: '',
}

const withAllBelow = (items?: RepairItem[] | null): RepairItem[] =>
  rowsOf(items).flatMap((item) => [item, ...withAllBelow(item.children)])
const usingSpares = (items?: RepairItem[] | null) =>
  withAllBelow(items).filter(({ spDetails }) => spDetails?.length)

function removeSpares(items: RepairItem[]) {
  for (const item of items) {
    item.spDetails = []
    if (item.spCost) item.spCost = ''
  }
}

/** Gives an item another device, unless the user thinks better of it: its spare parts don't go along. */
export async function changeDevice(item: RepairItem, device: RepairItem) {
  const using = device.deviceId === item.deviceId ? [] : usingSpares([item])
  if (using.length && !(await askToConfirm('更换设备将清除已选的备件及其费用，是否继续？'))) return
  removeSpares(using)
  Object.assign(item, device)
}

/** Takes the devices of the former ship out of what is repaired, and tells whether the user wants that. */
export async function removeDevicesOfShip(items?: RepairItem[] | null) {
  const found = withAllBelow(items).filter(({ deviceId }) => deviceId)
  const using = usingSpares(items)
  if (
    (found.length || using.length) &&
    !(await askToConfirm('更换船舶将清除已选的设备、备件及其费用，是否继续？'))
  )
    return false
  removeSpares(using)
  for (const item of found) Object.assign(item, noDevice)
  return true
}
