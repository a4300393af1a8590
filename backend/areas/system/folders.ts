import { equals, notAfter, notBefore, pageOf } from '../../answers.ts'
import type { Area } from '../../area.ts'
import { dateInDays, timeHoursAgo } from '../../dates.ts'
import { bilingual } from '../../words.ts'

interface Folder {
  folderId: string
  fileName: string
  childList: Folder[]
}
const folder = (folderId: string, fileName: string, ...childList: Folder[]): Folder => ({
  folderId,
  fileName,
  childList,
})

const tree = [
  folder('manual', bilingual('安全管理手册', 'Safety management manual')),
  folder(
    'procedures',
    bilingual('程序文件', 'Procedures'),
    folder('navigation', bilingual('航行安全', 'Navigational safety')),
    folder(
      'emergency',
      bilingual('应急程序', 'Emergency procedures'),
      folder('emergency-ship', bilingual('船舶应急', 'On board')),
      folder('emergency-shore', bilingual('岸基应急', 'Ashore')),
    ),
  ),
  folder('forms', bilingual('记录表格', 'Forms')),
]

/** The folders of the safety management system with their templates, and the reports that the user has to fill in. */
export const folders: Area = (endpoints, { company, ships, depts, files, person }) => {
  endpoints.get('/txFileTypeInfo/query/findTreeList', ({ compId }) =>
    compId === company.compId ? tree : tree.slice(0, 1),
  )

  const author = person('gaomingyuan')
  const templates = Array.from({ length: 25 }, (_, index) => {
    const templateName = bilingual(`航行值班检查表 ${index + 1}`, `Navigational watch checklist ${index + 1}`)
    const ship = ships[index % ships.length]
    return {
      folderId: index < 23 ? 'navigation' : 'emergency-ship',
      vesselId: index % 2 ? ship.vesselId : '',
      deptId: depts[2 + (index % 4)].deptId,
      templateName,
      uploadDate: timeHoursAgo(30 + 100 * index),
      uploadUserName: index === 3 ? null : author.staffName,
      reviewProcessNames: bilingual(
        '二副 → 船长 → 技术部经理',
        'Second Officer → Captain → Technical Manager',
      ),
      deptVesselName: index % 2 ? ship.vesselName : bilingual('全部船舶', 'All vessels'),
      fileTemplateType: index % 3 ? '2' : '1',
      fileTemplateLogList:
        index % 4 === 1
          ? null
          : [2, 1].map((version) => ({
              templateName: `${templateName} V${version}`,
              modifyUserName: author.staffName,
              modifyDate: dateInDays(-90 * (3 - version)),
              appendix: version > 1 ? files.addSamples(bilingual('修改说明.doc', 'Reasons.doc')) : '',
              appendixSize: version > 1 ? 1 : null,
            })),
      filePathId: files.addSamples(`${templateName}.pdf`),
      filePath: '',
    }
  })
  /** A record without a ship is for all ships. */
  const isForShip = (row: { vesselId: string }, ship: string) => !row.vesselId || row.vesselId === ship
  endpoints.get('/txFileTemplateInfo/query/getFileTemplateInfoByPage', (query) =>
    pageOf(templates, query, {
      folderId: equals('folderId'),
      vesselId: isForShip,
      deptId: equals('deptId'),
      fileTemplateType: equals('fileTemplateType'),
      uploadStartTime: notBefore('uploadDate'),
      uploadEndtTime: notAfter('uploadDate'),
    }),
  )

  const reports = templates.slice(0, 14).map((template, index) => ({
    templateName: template.templateName,
    vesselId: template.vesselId,
    deptVesselName: template.deptVesselName,
    lastFillDate: index === 1 ? '' : dateInDays(-7 * index - 1),
    lastReportDate: dateInDays(-7 * index),
    reportCycle: index % 2 ? bilingual('每周', 'Weekly') : bilingual('每月', 'Monthly'),
    filePathId: template.filePathId,
    filePath: '',
  }))
  endpoints.get('/txFileOperationInfo/query/getMyReportByPage', (query) =>
    pageOf(reports, query, {
      vesselId: isForShip,
      createStartDate: notBefore('lastFillDate'),
      createEndDate: notAfter('lastFillDate'),
    }),
  )
}
