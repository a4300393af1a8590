import { from, page, same, until } from '../../answers.ts'
import { day, time } from '../../dates.ts'
import type { Account, Fleet } from '../../fleet/index.ts'
import { say } from '../../words.ts'

/** A folder ("1") or a report in the archive of a ship or department. */
interface Entry {
  id: string
  parentDirId: string
  fileFlag: '0' | '1'
  parentDirName: string
  modifyDate?: string
  [field: string]: unknown
}

const kinds = [
  ['emergency', say('应急演练', 'Emergency drills'), say('消防演习记录', 'Fire drill record')],
  [
    'bridge',
    say('驾驶台资源管理', 'Bridge resource management'),
    say('驾驶台交接班记录', 'Bridge handover record'),
  ],
  ['pollution', say('防污染', 'Pollution prevention'), say('油类记录簿检查表', 'Oil record book checklist')],
]

/** Reports that have been filled in, by ship, kind and year. */
export function newArchive({ ships, depts, files, person }: Fleet) {
  const entries: Entry[] = []
  const thisYear = Number(day().slice(0, 4))
  const shore = depts.filter((dept) => dept.vesselBankFlag === 'B')
  const owners = [
    ...ships.map((ship) => ({ id: ship.vesselId, fileName: ship.vesselName })),
    ...shore.map((dept) => ({ id: dept.deptId, fileName: dept.deptName })),
  ]

  const folder = (id: string, parentDirId: string, parentDirName: string) =>
    entries.push({ id, parentDirId, parentDirName, fileFlag: '1', modifyDate: day(-3), fileSize: 1284.5 })

  /** Puts a report first in its folder. */
  function add(parentDirId: string, parentDirName: string, more: object = {}) {
    entries.unshift({
      id: `report-${entries.length}`,
      parentDirId,
      parentDirName,
      fileFlag: '0',
      fileSize: '86.4',
      reporterName: person('zhouhaitao').signature,
      reportDate: day(-2),
      archiveDate: day(),
      operationHisResponseList: [],
      appendixId: '',
      appendixSize: 0,
      filePathId: files.samples(`${parentDirName}.pdf`),
      filePath: '',
      ...more,
    })
  }

  for (const { id } of owners)
    for (const [kind, name, report] of kinds) {
      folder(`${id}-${kind}`, id, name)
      if (id !== 'lancang7') continue
      for (const year of [thisYear, thisYear - 1]) {
        const within = `${id}-${kind}-${year}`
        folder(within, `${id}-${kind}`, say(`${year} 年`, String(year)))
        const count = kind === 'emergency' && year === thisYear ? 12 : 2
        for (let index = count; index; index--)
          add(within, say(`第 ${index} 次`, `No ${index} `) + report, {
            reportDate: day(-14 * index),
            archiveDate: day(-14 * index + 2),
            ...(index % 2 && {
              operationHisResponseList: [
                {
                  dealMsg: say('内容完整，同意存档。', 'Complete, may be archived.'),
                  operateHis: say('审核通过', 'Approved'),
                  operateUserName: person('gaomingyuan').staffName,
                  operateDate: time(24 * 14 * index - 48),
                },
              ],
              appendixId: files.samples(say('现场照片.png', 'On site.png')),
              appendixSize: 1,
            }),
            ...(index === 2 && { reporterName: null, fileSize: null }),
          })
      }
    }

  return {
    /** Whose reports there are; aboard only those of the own ship. */
    owners: ({ ship }: Account) => owners.filter(({ id }) => !ship || id === ship.vesselId),
    /** A report that has come to the end of its way. */
    put: (ownerId: string, name: string, more: object) => add(`${ownerId}-emergency-${thisYear}`, name, more),
    page: (asked: Parameters<typeof page>[1]) =>
      page(entries, asked, {
        parentDirId: same('parentDirId'),
        updateStartTime: from('modifyDate'),
        updateEndTime: until('modifyDate'),
        archiveStartTime: from('archiveDate'),
        archiveEndTime: until('archiveDate'),
      }),
  }
}
