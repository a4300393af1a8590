import { from, page, same, until } from '../../answers.ts'
import type { Area } from '../../area.ts'
import { day, time } from '../../dates.ts'
import { say } from '../../words.ts'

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
  folder('manual', say('安全管理手册', 'Safety management manual')),
  folder(
    'procedures',
    say('程序文件', 'Procedures'),
    folder('navigation', say('航行安全', 'Navigational safety')),
    folder(
      'emergency',
      say('应急程序', 'Emergency procedures'),
      folder('emergency-ship', say('船舶应急', 'On board')),
      folder('emergency-shore', say('岸基应急', 'Ashore')),
    ),
  ),
  folder('forms', say('记录表格', 'Forms')),
]

/** The folders of the safety management system, the templates in them, and the reports that the user fills in. */
export const folders: Area = (endpoints, { company, ships, depts, files, person }) => {
  endpoints.get('/txFileTypeInfo/query/findTreeList', ({ compId }) =>
    compId === company.compId ? tree : tree.slice(0, 1),
  )

  const author = person('gaomingyuan')
  const templates = Array.from({ length: 25 }, (_, index) => {
    const templateName = say(`航行值班检查表 ${index + 1}`, `Navigational watch checklist ${index + 1}`)
    const ship = ships[index % ships.length]
    return {
      folderId: index < 23 ? 'navigation' : 'emergency-ship',
      vesselId: index % 2 ? ship.vesselId : '',
      deptId: depts[2 + (index % 4)].deptId,
      templateName,
      uploadDate: time(30 + 100 * index),
      uploadUserName: index === 3 ? null : author.staffName,
      reviewProcessNames: say('二副 → 船长 → 技术部经理', 'Second Officer → Captain → Technical Manager'),
      deptVesselName: index % 2 ? ship.vesselName : say('全部船舶', 'All vessels'),
      fileTemplateType: index % 3 ? '2' : '1',
      fileTemplateLogList:
        index % 4 === 1
          ? null
          : [2, 1].map((version) => ({
              templateName: `${templateName} V${version}`,
              modifyUserName: author.staffName,
              modifyDate: day(-90 * (3 - version)),
              appendix: version > 1 ? files.samples(say('修改说明.doc', 'Reasons.doc')) : '',
              appendixSize: version > 1 ? 1 : null,
            })),
      filePathId: files.samples(`${templateName}.pdf`),
      filePath: '',
    }
  })
  /** What is for all ships is for each of them, too. */
  const ofShip = (row: { vesselId: string }, ship: string) => !row.vesselId || row.vesselId === ship
  endpoints.get('/txFileTemplateInfo/query/getFileTemplateInfoByPage', (asked) =>
    page(templates, asked, {
      folderId: same('folderId'),
      vesselId: ofShip,
      deptId: same('deptId'),
      fileTemplateType: same('fileTemplateType'),
      uploadStartTime: from('uploadDate'),
      uploadEndtTime: until('uploadDate'),
    }),
  )

  const reports = templates.slice(0, 14).map((template, index) => ({
    templateName: template.templateName,
    vesselId: template.vesselId,
    deptVesselName: template.deptVesselName,
    lastFillDate: index === 1 ? '' : day(-7 * index - 1),
    lastReportDate: day(-7 * index),
    reportCycle: index % 2 ? say('每周', 'Weekly') : say('每月', 'Monthly'),
    filePathId: template.filePathId,
    filePath: '',
  }))
  endpoints.get('/txFileOperationInfo/query/getMyReportByPage', (asked) =>
    page(reports, asked, {
      vesselId: ofShip,
      createStartDate: from('lastFillDate'),
      createEndDate: until('lastFillDate'),
    }),
  )
}
