import { ApiError, byId, equals, includesKeyword, pageOf, rowsIn, text } from '../../answers.ts'
import type { Area } from '../../area.ts'
import { timeHoursAgo } from '../../dates.ts'
import { pdf, picture } from '../../fleet/sampleFiles.ts'
import { bilingual, bothLanguages } from '../../words.ts'

interface Folder {
  id: string
  folderId: string
  name: string
  parentFolderId: string
  createDate: string
}
interface DiskFile {
  fileId: string
  folderId: string
  fileName: string
  fileInfoType: string
  appendixId: string
  filePath?: string
  createDate: string
  fileSize: string
}
interface Item {
  id: string
  type: 'FOLDER' | 'FILE'
  parentFolderId?: string
}

/** The folders and files of the company's cloud disk. */
export const disk: Area = (endpoints, { files }) => {
  let folders: Folder[] = []
  let stored: DiskFile[] = []
  let count = 0

  function addFolder(name: string, parentFolderId = '', hoursAgo = 0) {
    const id = `folder-${++count}`
    folders.push({ id, folderId: id, name, parentFolderId, createDate: timeHoursAgo(hoursAgo) })
    return id
  }
  /** Files an attachment under its name without the ending. */
  function addFile(folderId: string, appendixId: string, hoursAgo = 0) {
    const { appendixName, appendixPath, appendixSize } = files.byId(appendixId)
    const [zh, en] = bothLanguages(appendixName)
    const ending = /\.[^.]*$/.exec(zh)?.[0] ?? ''
    const bare = (name: string) => name.slice(0, name.length - ending.length)
    stored.push({
      fileId: `file-${++count}`,
      folderId,
      fileName: zh === en ? bare(zh) : bilingual(bare(zh), bare(en)),
      fileInfoType: ending,
      appendixId,
      filePath: appendixPath,
      createDate: timeHoursAgo(hoursAgo),
      fileSize: appendixSize,
    })
    return stored[stored.length - 1]
  }

  const ship = addFolder(bilingual('澜沧 7 机务资料', 'Lancang 7 technical files'), '', 30)
  const manuals = addFolder(bilingual('设备说明书', 'Equipment manuals'), '', 400)
  addFolder(bilingual('空文件夹', 'Empty folder'), '', 900)
  const certificates = addFolder(bilingual('船舶证书扫描件', 'Scanned ship certificates'), ship, 380)
  const docking = addFolder(bilingual('坞修照片', 'Docking photographs'), ship, 670)
  addFolder(bilingual('2026 年 2 月', 'February 2026'), docking, 660)

  const report = bilingual('第一季度安全检查报告.pdf', 'Safety inspection report, first quarter.pdf')
  const pages = Array.from({ length: 50 }, (_, index) => `Safety inspection, page ${index + 1} of 50`)
  addFile(ship, files.add(report, pdf(...pages)), 20)
  const samples = [
    bilingual('舵机间进油阀.png', 'Oil inlet valve in the steering gear room.png'),
    bilingual('主甲板克令吊钢丝绳更换后.png', 'Wire rope of the deck crane after its replacement.png'),
    bilingual('2026年3月轮机部备件盘点.xls', 'Stocktaking of engine spares, March 2026.xls'),
    bilingual('船长交接清单.doc', "Master's handover list.doc"),
    bilingual('现场情况说明.txt', 'Notes from the site.txt'),
    bilingual(
      '澜沧 7 轮第一航次主机六号缸缸套磨损测量记录及更换建议（机务部复核后的最终版本）.doc',
      'Wear of the liner of cylinder 6 on the first voyage, with what is advised, as checked by the office.doc',
    ),
  ]
  samples.forEach((name, index) => {
    addFile(ship, files.samples(name), 30 + 40 * index)
  })
  // A picture whose path has to be looked up, and a type with the word behind it.
  addFile(
    ship,
    files.add(bilingual('艉部船壳.png', 'Hull at the stern.png'), picture(1200, 900)),
    300,
  ).filePath = undefined
  addFile(ship, files.samples(bilingual('会议纪要.pdf', 'Minutes.pdf')), 310).fileInfoType = '.pdf文件'
  for (let number = 1; number <= 16; number++)
    addFile(
      ship,
      files.samples(bilingual(`测量记录 ${number}.xls`, `Measurements ${number}.xls`)),
      320 + number,
    )
  addFile(certificates, files.samples(bilingual('国籍证书.pdf', 'Certificate of registry.pdf')), 385)
  addFile(manuals, files.samples(bilingual('主机说明书.pdf', 'Main engine manual.pdf')), 410)

  const parentOf = (id: unknown) => (text(id) === '-1' ? '' : text(id))
  function checkName(parentFolderId: string, name: string, own = '') {
    const isTaken = (one: Folder) =>
      one.parentFolderId === parentFolderId && one.id !== own && equals('name')(one, name)
    if (folders.some(isTaken))
      throw new ApiError('DISK_001', bilingual('文件夹名称已存在', 'A folder of this name exists already'))
  }
  const sorted = <Row extends { createDate: string }>(
    rows: Row[],
    nameOf: (row: Row) => string,
    by: unknown,
  ) =>
    rows.sort((one, other) =>
      by === 'fileName'
        ? nameOf(one).localeCompare(nameOf(other), 'zh')
        : other.createDate.localeCompare(one.createDate),
    )

  endpoints.get('/cloudDiskFolder/query/getDiskFolderList', ({ parentFolderId, fileName, orderColumn }) => {
    const within = folders.filter((folder) => folder.parentFolderId === parentOf(parentFolderId))
    const found = within.filter((folder) => includesKeyword('name')(folder, text(fileName)))
    return sorted(found, ({ name }) => name, orderColumn)
  })
  endpoints.get('/cloudDiskFolder/query/getDiskFilePage', (asked) => {
    const within = stored.filter(({ folderId }) => folderId === asked.folderId)
    const files = sorted(within, ({ fileName }) => fileName, asked.orderColunm)
    return {
      ...pageOf(files, asked, { fileName: includesKeyword('fileName', 'fileInfoType') }),
      current: Number(asked.currentPage),
    }
  })
  endpoints.post('/cloudDiskFolder/api/createDiskFolder', ({ parentFolderId, name }) => {
    checkName(parentOf(parentFolderId), text(name))
    addFolder(text(name), parentOf(parentFolderId))
  })
  endpoints.post('/cloudDiskFolder/api/renameDiskFolder', ({ folderId, name, parentFolderId }) => {
    checkName(parentOf(parentFolderId), text(name), text(folderId))
    byId(folders, folderId).name = text(name)
  })
  endpoints.post('/cloudDiskFolder/api/renameDiskFile', ({ fileId, fileName }) => {
    byId(stored, fileId, 'fileId').fileName = text(fileName)
  })

  function removeFolder(id: string) {
    for (const inner of folders.filter(({ parentFolderId }) => parentFolderId === id)) removeFolder(inner.id)
    folders = folders.filter((folder) => folder.id !== id)
    stored = stored.filter(({ folderId }) => folderId !== id)
  }
  endpoints.post('/cloudDiskFolder/api/deleteDiskItems', (items) => {
    for (const { id, type } of rowsIn<Item>(items))
      if (type === 'FOLDER') removeFolder(id)
      else stored = stored.filter(({ fileId }) => fileId !== id)
  })
  endpoints.post('/cloudDiskFolder/api/moveDiskItems', (items) => {
    for (const { id, type, parentFolderId } of rowsIn<Item>(items)) {
      const into = parentOf(parentFolderId)
      if (type === 'FILE') {
        byId(stored, id, 'fileId').folderId = into
        continue
      }
      const folder = byId(folders, id)
      checkName(into, bothLanguages(folder.name)[0], id)
      folder.parentFolderId = into
    }
  })
  endpoints.post('/cloudDiskFolder/api/addDiskFiles', ({ appendixIds, folderId }) => {
    for (const id of rowsIn<string>(appendixIds)) addFile(text(folderId), id)
  })
}
