import { type RequestFields, text } from '../../answers.ts'
import { deviceOf, materialTypes } from '../../fleet/stores.ts'

/** What nobody has said yet of a group. */
const unsaid = { accepter: null, shipSupplyDate: null, shipSupplyPlace: null }

/** The lines of a bill under the devices that they name, in the order in which these first come. */
export const byDevice = <Line extends { parentDeviceId: string }>(lines: Line[]) =>
  [...new Set(lines.map((line) => line.parentDeviceId))].map((parentDeviceId) => {
    const { deviceName, deviceModel, leaveFacCode, manufacturer } = deviceOf(parentDeviceId)
    const details = lines.filter((line) => line.parentDeviceId === parentDeviceId)
    return { parentDeviceId, deviceName, deviceModel, leaveFacCode, manufacturer, ...unsaid, details }
  })

/** The same for materials, under their types. */
export const byType = <Line extends { maTypeId: string }>(lines: Line[]) =>
  materialTypes.flatMap(({ maTypeId, maTypeName }) => {
    const details = lines.filter((line) => line.maTypeId === maTypeId)
    return details.length ? [{ maTypeId, maTypeName, ...unsaid, details }] : []
  })

/** A bill as the client sends it back, with what somebody wrote into it. */
export const sentInfo = ({ info }: RequestFields): RequestFields => Object(info)
export const idIn = (asked: RequestFields, key: string) => text(sentInfo(asked)[key])
