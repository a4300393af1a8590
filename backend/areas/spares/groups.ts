import { type RequestFields, text } from '../../answers.ts'
import { deviceOf, materialTypes } from '../../fleet/stores.ts'

const emptyDeliveryFields = { accepter: null, shipSupplyDate: null, shipSupplyPlace: null }

/** Groups lines by device, in the order of the first line of each device. */
export const byDevice = <Line extends { parentDeviceId: string }>(lines: Line[]) =>
  [...new Set(lines.map((line) => line.parentDeviceId))].map((parentDeviceId) => {
    const { deviceName, deviceModel, leaveFacCode, manufacturer } = deviceOf(parentDeviceId)
    const details = lines.filter((line) => line.parentDeviceId === parentDeviceId)
    return {
      parentDeviceId,
      deviceName,
      deviceModel,
      leaveFacCode,
      manufacturer,
      ...emptyDeliveryFields,
      details,
    }
  })

/** Groups lines by type of material. */
export const byType = <Line extends { maTypeId: string }>(lines: Line[]) =>
  materialTypes.flatMap(({ maTypeId, maTypeName }) => {
    const details = lines.filter((line) => line.maTypeId === maTypeId)
    return details.length ? [{ maTypeId, maTypeName, ...emptyDeliveryFields, details }] : []
  })

/** The `info` part of a document that the client sends. */
export const sentInfo = ({ info }: RequestFields): RequestFields => Object(info)
export const sentId = (request: RequestFields, key: string) => text(sentInfo(request)[key])
