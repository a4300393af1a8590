import { notAfter, notBefore, pageOf, text } from '../../answers.ts'
import type { Area } from '../../area.ts'
import { dateInDays } from '../../dates.ts'
import { bilingual, inLanguage } from '../../words.ts'

interface Entry {
  id: string
  parentId: string
  billId: string
  fileName: string
  fileInfoType: string
  filePath: string
  createDate: string
  fileSize: string | null
}

/** Subfolders by their names, or a list of files. The name "" is for files next to subfolders. */
interface Folder {
  [name: string]: Folder | string[]
}
const reports = (count: number) =>
  Array.from({ length: count }, (_, index) =>
    bilingual(`监督记录 ${index + 1}.pdf`, `Supervision record ${index + 1}.pdf`),
  )

const samples: { [billId: string]: Folder } = {
  SHIP_SUPERVISION: {
    [bilingual('澜沧 7', 'Lancang 7')]: {
      [bilingual('登轮监督', 'Supervision on board')]: {
        [bilingual('上半年', 'First half of the year')]: reports(25),
        [bilingual('下半年', 'Second half of the year')]: [],
      },
      [bilingual('整改回执', 'Corrective action')]: [
        bilingual('回执.doc', 'Reply.doc'),
        bilingual('甲板.png', 'Deck.png'),
      ],
    },
    [bilingual('北辰 23', 'Beichen 23')]: reports(3),
    '': [
      bilingual(
        '船管监督工作办法（含船东代表登轮安排、费用分担和信息报送要求）.pdf',
        'Supervision of the ship managers, with visits of the owner, sharing of costs and reporting.pdf',
      ),
      bilingual('检查计划.xls', 'Plan of inspections.xls'),
      bilingual('机舱.png', 'Engine room.png'),
    ],
  },
  SHIP_PLAN: {
    [bilingual('修船计划', 'Repairs')]: reports(12),
    [bilingual('检验计划', 'Surveys')]: { [bilingual('特别检验', 'Special surveys')]: reports(2) },
    '': [bilingual('年度船舶计划.xls', "The year's plans.xls")],
  },
}

export const collections: Area = (endpoints, { files, ships }) => {
  const entries: Entry[] = []
  const add = (entry: Pick<Entry, 'parentId' | 'billId' | 'fileName' | 'fileInfoType'>, file?: string) => {
    const [stored] = file ? files.withIds(file) : []
    const id = `entry-${entries.length}`
    entries.push({
      ...entry,
      id,
      filePath: stored?.appendixPath ?? '',
      createDate: dateInDays(-3 * entries.length),
      fileSize: stored?.appendixSize ?? null,
    })
    return id
  }
  function fill(billId: string, parentId: string, content: Folder | string[]) {
    if (Array.isArray(content))
      for (const fileName of content) {
        const fileInfoType = inLanguage('zh', fileName).split('.').at(-1) ?? ''
        add({ billId, parentId, fileName, fileInfoType }, files.addSamples(fileName))
      }
    else
      for (const [fileName, inside] of Object.entries(content))
        fill(billId, fileName ? add({ billId, parentId, fileName, fileInfoType: '1' }) : parentId, inside)
  }
  for (const [billId, content] of Object.entries(samples)) fill(billId, '', content)

  for (const group of ['safetyShipPipeSupervision', 'safetyShippingPlan'])
    endpoints.get(`/${group}/query/getInfo`, (query) => {
      const matching = entries.filter(
        (entry) => entry.billId === query.billId && entry.parentId === text(query.parentId),
      )
      return pageOf(matching, query, {
        // A folder with the name of a ship belongs to this ship.
        vesselId: ({ fileName }, ownShipId) =>
          ships.every((ship) => ship.vesselId === ownShipId || ship.vesselName !== fileName),
        startDate: notBefore('createDate'),
        endDate: notAfter('createDate'),
      })
    })
}
