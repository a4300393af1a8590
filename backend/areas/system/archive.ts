import { equals, notAfter, notBefore, pageOf } from '../../answers.ts'
import { dateInDays } from '../../dates.ts'
import type { Account, Fleet } from '../../fleet/index.ts'
import { bilingual } from '../../words.ts'

/** A folder (`fileFlag` "1") or a report. */
interface Entry {
  id: string
  parentDirId: string
  fileFlag: '0' | '1'
  parentDirName: string
  modifyDate?: string
  [field: string]: unknown
}

const kinds = [
  ['emergency', bilingual('应急演练', 'Emergency drills'), bilingual('消防演习记录', 'Fire drill record')],
  [
    'bridge',
    bilingual('驾驶台资源管理', 'Bridge resource management'),
    bilingual('驾驶台交接班记录', 'Bridge handover record'),
  ],
  [
    'pollution',
    bilingual('防污染', 'Pollution prevention'),
    bilingual('油类记录簿检查表', 'Oil record book checklist'),
  ],
]

/** The archive of reports, in folders by ship, kind and year. */
export function newArchive({ ships, depts, files, person }: Fleet) {
  const entries: Entry[] = []
  const thisYear = Number(dateInDays().slice(0, 4))
  /** The dates of monthly reports, the newest last. */
  const reportDates = Array.from({ length: 24 }, (_, index) => dateInDays(30 * (index - 23)))
  const officeDepts = depts.filter((dept) => dept.vesselBankFlag === 'B')
  const owners = [
    ...ships.map((ship) => ({ id: ship.vesselId, fileName: ship.vesselName })),
    ...officeDepts.map((dept) => ({ id: dept.deptId, fileName: dept.deptName })),
  ]

  const folder = (id: string, parentDirId: string, parentDirName: string) =>
    entries.push({
      id,
      parentDirId,
      parentDirName,
      fileFlag: '1',
      modifyDate: dateInDays(-3),
      fileSize: 1284.5,
    })

  function add(parentDirId: string, parentDirName: string, fields: object = {}) {
    entries.unshift({
      id: `report-${entries.length}`,
      parentDirId,
      parentDirName,
      fileFlag: '0',
      fileSize: '86.4',
      reporterName: person('zhouhaitao').signature,
      reportDate: dateInDays(-2),
      archiveDate: dateInDays(),
      operationHisResponseList: [],
      appendixId: '',
      appendixSize: 0,
      filePathId: files.addSamples(`${parentDirName}.pdf`),
      filePath: '',
      ...fields,
    })
  }

  for (const { id } of owners)
    for (const [kind, name, report] of kinds) {
      folder(`${id}-${kind}`, id, name)
      if (id !== 'lancang7') continue
      for (const year of [thisYear, thisYear - 1]) {
        const yearFolderId = `${id}-${kind}-${year}`
        folder(yearFolderId, `${id}-${kind}`, bilingual(`${year} 年`, String(year)))
        const datesInYear = reportDates.filter((date) => date.startsWith(String(year)))
        for (const [index, date] of datesInYear.entries())
          add(yearFolderId, bilingual(`第 ${index + 1} 次`, `No ${index + 1} `) + report, {
            reportDate: date,
            archiveDate: date,
            ...(index % 2 && {
              operationHisResponseList: [
                {
                  dealMsg: bilingual('内容完整，同意存档。', 'Complete, may be archived.'),
                  operateHis: bilingual('审核通过', 'Approved'),
                  operateUserName: person('gaomingyuan').staffName,
                  operateDate: date,
                },
              ],
              appendixId: files.addSamples(bilingual('现场照片.png', 'On site.png')),
              appendixSize: 1,
            }),
            ...(index === 2 && { reporterName: null, fileSize: null }),
          })
      }
    }

  return {
    /** The ships and departments with reports. A ship account only sees its own ship. */
    owners: ({ ship }: Account) => owners.filter(({ id }) => !ship || id === ship.vesselId),
    addReport: (ownerId: string, name: string, fields: object) =>
      add(`${ownerId}-emergency-${thisYear}`, name, fields),
    page: (request: Parameters<typeof pageOf>[1]) =>
      pageOf(entries, request, {
        parentDirId: equals('parentDirId'),
        updateStartTime: notBefore('modifyDate'),
        updateEndTime: notAfter('modifyDate'),
        archiveStartTime: notBefore('archiveDate'),
        archiveEndTime: notAfter('archiveDate'),
      }),
  }
}
