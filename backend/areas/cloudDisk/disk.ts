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

export const disk: Area = (endpoints, { files }) => {
  let folders: Folder[] = []
  let diskFiles: DiskFile[] = []
  let count = 0

  function addFolder(name: string, parentFolderId = '', hoursAgo = 0) {
    const id = `folder-${++count}`
    folders.push({ id, folderId: id, name, parentFolderId, createDate: timeHoursAgo(hoursAgo) })
    return id
  }
  /** Adds an attachment. Its name is stored without the extension. */
  function addFile(folderId: string, appendixId: string, hoursAgo = 0) {
    const { appendixName, appendixPath, appendixSize } = files.byId(appendixId)
    const [zh, en] = bothLanguages(appendixName)
    const extension = /\.[^.]*$/.exec(zh)?.[0] ?? ''
    const withoutExtension = (name: string) => name.slice(0, name.length - extension.length)
    diskFiles.push({
      fileId: `file-${++count}`,
      folderId,
      fileName: zh === en ? withoutExtension(zh) : bilingual(withoutExtension(zh), withoutExtension(en)),
      fileInfoType: extension,
      appendixId,
      filePath: appendixPath,
      createDate: timeHoursAgo(hoursAgo),
      fileSize: appendixSize,
    })
    return diskFiles[diskFiles.length - 1]
  }

  const ship = addFolder(bilingual('澜沧 7 机务资料', 'Lancang 7 technical files'), '', 30)
  const manuals = addFolder(bilingual('设备说明书', 'Equipment manuals'), '', 400)
  addFolder(bilingual('空文件夹', 'Empty folder'), '', 900)
  const certificates = addFolder(bilingual('船舶证书扫描件', 'Scanned ship certificates'), ship, 380)
  const docking = addFolder(bilingual('坞修照片', 'Docking photographs'), ship, 670)
  addFolder(bilingual('船底板', 'Bottom plating'), docking, 660)

  const report = bilingual('第一季度安全检查报告.pdf', 'Safety inspection report, first quarter.pdf')
  const pages = Array.from({ length: 50 }, (_, index) => `Safety inspection, page ${index + 1} of 50`)
  addFile(ship, files.add(report, pdf(...pages)), 20)
  const samples = [
    bilingual('舵机间进油阀.png', 'Oil inlet valve in the steering gear room.png'),
    bilingual('主甲板克令吊钢丝绳更换后.png', 'Wire rope of the deck crane after its replacement.png'),
    bilingual('轮机部备件盘点.xls', 'Stocktaking of engine spares.xls'),
    bilingual('船长交接清单.doc', "Master's handover list.doc"),
    bilingual('现场情况说明.txt', 'Notes from the site.txt'),
    bilingual(
      '澜沧 7 轮第一航次主机六号缸缸套磨损测量记录及更换建议（机务部复核后的最终版本）.doc',
      'Wear of the liner of cylinder 6 on the first voyage, with what is advised, as checked by the office.doc',
    ),
  ]
  samples.forEach((name, index) => {
    addFile(ship, files.addSamples(name), 30 + 40 * index)
  })
  // The server sends some files without a path, and some types with a suffix.
  addFile(
    ship,
    files.add(bilingual('艉部船壳.png', 'Hull at the stern.png'), picture(1200, 900)),
    300,
  ).filePath = undefined
  addFile(ship, files.addSamples(bilingual('会议纪要.pdf', 'Minutes.pdf')), 310).fileInfoType = '.pdf文件'
  for (let number = 1; number <= 16; number++)
    addFile(
      ship,
      files.addSamples(bilingual(`测量记录 ${number}.xls`, `Measurements ${number}.xls`)),
      320 + number,
    )
  addFile(certificates, files.addSamples(bilingual('国籍证书.pdf', 'Certificate of registry.pdf')), 385)
  addFile(manuals, files.addSamples(bilingual('主机说明书.pdf', 'Main engine manual.pdf')), 410)

  const normalizeParentId = (id: unknown) => (text(id) === '-1' ? '' : text(id))
  function assertNameIsFree(parentFolderId: string, name: string, ownId = '') {
    const isTaken = (folder: Folder) =>
      folder.parentFolderId === parentFolderId && folder.id !== ownId && equals('name')(folder, name)
    if (folders.some(isTaken))
      throw new ApiError('DISK_001', bilingual('文件夹名称已存在', 'A folder of this name exists already'))
  }
  const sorted = <Row extends { createDate: string }>(
    rows: Row[],
    nameOf: (row: Row) => string,
    sortField: unknown,
  ) =>
    rows.sort((a, b) =>
      sortField === 'fileName'
        ? nameOf(a).localeCompare(nameOf(b), 'zh')
        : b.createDate.localeCompare(a.createDate),
    )

  endpoints.get('/cloudDiskFolder/query/getDiskFolderList', ({ parentFolderId, fileName, orderColumn }) => {
    const inFolder = folders.filter((folder) => folder.parentFolderId === normalizeParentId(parentFolderId))
    const found = inFolder.filter((folder) => includesKeyword('name')(folder, text(fileName)))
    return sorted(found, ({ name }) => name, orderColumn)
  })
  endpoints.get('/cloudDiskFolder/query/getDiskFilePage', (query) => {
    const inFolder = diskFiles.filter(({ folderId }) => folderId === query.folderId)
    const files = sorted(inFolder, ({ fileName }) => fileName, query.orderColunm)
    return {
      ...pageOf(files, query, { fileName: includesKeyword('fileName', 'fileInfoType') }),
      current: Number(query.currentPage),
    }
  })
  endpoints.post('/cloudDiskFolder/api/createDiskFolder', ({ parentFolderId, name }) => {
    assertNameIsFree(normalizeParentId(parentFolderId), text(name))
    addFolder(text(name), normalizeParentId(parentFolderId))
  })
  endpoints.post('/cloudDiskFolder/api/renameDiskFolder', ({ folderId, name, parentFolderId }) => {
    assertNameIsFree(normalizeParentId(parentFolderId), text(name), text(folderId))
    byId(folders, folderId).name = text(name)
  })
  endpoints.post('/cloudDiskFolder/api/renameDiskFile', ({ fileId, fileName }) => {
    byId(diskFiles, fileId, 'fileId').fileName = text(fileName)
  })

  function removeFolder(id: string) {
    for (const subfolder of folders.filter(({ parentFolderId }) => parentFolderId === id))
      removeFolder(subfolder.id)
    folders = folders.filter((folder) => folder.id !== id)
    diskFiles = diskFiles.filter(({ folderId }) => folderId !== id)
  }
  endpoints.post('/cloudDiskFolder/api/deleteDiskItems', (items) => {
    for (const { id, type } of rowsIn<Item>(items))
      if (type === 'FOLDER') removeFolder(id)
      else diskFiles = diskFiles.filter(({ fileId }) => fileId !== id)
  })
  endpoints.post('/cloudDiskFolder/api/moveDiskItems', (items) => {
    for (const { id, type, parentFolderId } of rowsIn<Item>(items)) {
      const targetId = normalizeParentId(parentFolderId)
      if (type === 'FILE') {
        byId(diskFiles, id, 'fileId').folderId = targetId
        continue
      }
      const folder = byId(folders, id)
      assertNameIsFree(targetId, bothLanguages(folder.name)[0], id)
      folder.parentFolderId = targetId
    }
  })
  endpoints.post('/cloudDiskFolder/api/addDiskFiles', ({ appendixIds, folderId }) => {
    for (const id of rowsIn<string>(appendixIds)) addFile(text(folderId), id)
  })
}
