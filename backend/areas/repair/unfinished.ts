import { rowsIn, text } from '../../answers.ts'
import type { Area } from '../../area.ts'
import type { Fleet } from '../../fleet/index.ts'
import { bothLanguages } from '../../words.ts'
import { itemsIn } from './shipWorkflow.ts'

interface AcceptanceGroup {
  /** The kind of repair: the value of the filter, and its name. */
  type: string
  name: string
  acceptances: { vesselId: string; vesselName: string; details: object[] }[]
}

/** The acceptance documents by fleet. Their items may contain unfinished repairs. */
const acceptanceGroups = new WeakMap<Fleet, AcceptanceGroup[]>()
export function registerAcceptances(fleet: Fleet, group: AcceptanceGroup) {
  acceptanceGroups.set(fleet, [...(acceptanceGroups.get(fleet) ?? []), group])
}

/** The repairs that acceptances list as unfinished, by ship and device, until a user marks them as completed. */
export const unfinishedRepairs: Area = (endpoints, fleet) => {
  const all = () =>
    (acceptanceGroups.get(fleet) ?? []).flatMap(({ type, name, acceptances }) =>
      acceptances.flatMap((document) =>
        document.details.map((device) => ({
          ...device,
          type,
          vesselId: document.vesselId,
          vesselName: document.vesselName,
          children: itemsIn([device])
            .slice(1)
            .filter((item) => item.repairSummaryFlag === '1')
            .map((item) => ({
              ...item,
              // Repairs by the crew have other field names.
              project: item.project || item.projectName,
              repairSpecifications: item.repairSpecifications || item.specification,
              unit: item.unit || item.unitValue,
              id: `${text(Object(document).id)}/${item.id}`,
              repairType: name,
              acceptanceNo: Object(document).acceptanceNo ?? Object(document).acceptNo,
            })),
        })),
      ),
    )

  endpoints.get('/repairSummaryInfo/api/getInfos', ({ vesselId, repairTypeKey, searchKeyword }) => {
    const matchesKeyword = (item: object) =>
      ['acceptanceNo', 'project'].some((field) =>
        bothLanguages(text(item[field as keyof typeof item])).some((word) =>
          word.includes(text(searchKeyword)),
        ),
      )
    return all()
      .filter((device) => !vesselId || device.vesselId === vesselId)
      .filter((device) => !repairTypeKey || device.type === repairTypeKey)
      .map((device) => ({ ...device, children: device.children.filter(matchesKeyword) }))
      .filter((device) => device.children.length)
  })
  endpoints.post('/repairSummaryInfo/api/complete', (body) => {
    const repairedIds = rowsIn<{ id: string }>(Object.values(body)).map(({ id }) => id)
    for (const { acceptances } of acceptanceGroups.get(fleet) ?? [])
      for (const document of acceptances)
        for (const item of itemsIn(document.details))
          if (repairedIds.includes(`${text(Object(document).id)}/${item.id}`)) item.repairSummaryFlag = ''
  })
}
