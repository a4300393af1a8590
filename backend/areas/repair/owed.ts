import { rowsIn, text } from '../../answers.ts'
import type { Area } from '../../area.ts'
import type { Fleet } from '../../fleet/index.ts'
import { bothLanguages } from '../../words.ts'
import { itemsIn } from './shipWay.ts'

interface Register {
  /** The kind of repair as filters send it, and as people read it. */
  type: string
  name: string
  acceptances: { vesselId: string; vesselName: string; details: object[] }[]
}

/** The acceptance checks of each fleet, in which repairs may have been left undone. */
const registers = new WeakMap<Fleet, Register[]>()
export function registerAcceptances(fleet: Fleet, register: Register) {
  registers.set(fleet, [...(registers.get(fleet) ?? []), register])
}

/** What acceptance checks have left undone, by ship and device, until somebody says that it is repaired. */
export const owedRepairs: Area = (endpoints, fleet) => {
  const all = () =>
    (registers.get(fleet) ?? []).flatMap(({ type, name, acceptances }) =>
      acceptances.flatMap((bill) =>
        bill.details.map((device) => ({
          ...device,
          type,
          vesselId: bill.vesselId,
          vesselName: bill.vesselName,
          children: itemsIn([device])
            .slice(1)
            .filter((item) => item.repairSummaryFlag === '1')
            .map((item) => ({
              ...item,
              // A repair by the crew has other names for these.
              project: item.project || item.projectName,
              repairSpecifications: item.repairSpecifications || item.specification,
              unit: item.unit || item.unitValue,
              id: `${text(Object(bill).id)}/${item.id}`,
              repairType: name,
              acceptanceNo: Object(bill).acceptanceNo ?? Object(bill).acceptNo,
            })),
        })),
      ),
    )

  endpoints.get('/repairSummaryInfo/api/getInfos', ({ vesselId, repairTypeKey, searchKeyword }) => {
    const isFound = (item: object) =>
      ['acceptanceNo', 'project'].some((field) =>
        bothLanguages(text(item[field as keyof typeof item])).some((word) =>
          word.includes(text(searchKeyword)),
        ),
      )
    return all()
      .filter((device) => !vesselId || device.vesselId === vesselId)
      .filter((device) => !repairTypeKey || device.type === repairTypeKey)
      .map((device) => ({ ...device, children: device.children.filter(isFound) }))
      .filter((device) => device.children.length)
  })
  endpoints.post('/repairSummaryInfo/api/complete', (asked) => {
    const repaired = rowsIn<{ id: string }>(Object.values(asked)).map(({ id }) => id)
    for (const { acceptances } of registers.get(fleet) ?? [])
      for (const bill of acceptances)
        for (const item of itemsIn(bill.details))
          if (repaired.includes(`${text(Object(bill).id)}/${item.id}`)) item.repairSummaryFlag = ''
  })
}
