import { cloudDiskFolder, type DiskFileItem, type DiskFolderItem, type DiskItem } from '../../api/cloudDisk'
import { rowsOf } from '../../api/request'
import { memoizeAsync } from '../../async'
import { GLOBAL } from '../../utils/global'
import type { Query } from '../common/lists/usePagedList'

/** A folder or a file as the browser lists it. */
export interface Entry {
  /** Of all entries: a folder and a file may have the same id. */
  key: string
  fileId: string
  type: DiskItem['type']
  fileName: string
  /** A point and the ending; empty for folders. */
  fileInfoType: string
  appendixId?: string | null
  filePath?: string | null
  createDate?: string | null
  fileSize?: string | null
}

const folderEntry = ({ folderId, name, createDate }: DiskFolderItem): Entry => ({
  key: `FOLDER ${folderId}`,
  fileId: folderId ?? '',
  type: 'FOLDER',
  fileName: name ?? '',
  fileInfoType: '',
  createDate,
})
/** Some types come with the word "文件" behind them, in either language. */
const endingOf = (type: string) => (type.includes('文件') ? type.slice(0, -2) : type)

const fileEntry = ({ fileId, fileName, fileInfoType, ...file }: DiskFileItem): Entry => ({
  ...file,
  key: `FILE ${fileId}`,
  fileId: fileId ?? '',
  type: 'FILE',
  fileName: fileName ?? '',
  fileInfoType: endingOf(fileInfoType ?? ''),
})

export const fullName = ({ fileName, fileInfoType }: Entry) => fileName + fileInfoType

/** The orders that the user may choose from, as folders and files are asked for. */
export const orders = {
  'cloudDisk.timeOrder': {
    folders: { orderBy: 'DESC', orderColumn: 'createDate' },
    files: { orderColunm: 'createDate', order: 'descending' },
  },
  'cloudDisk.nameOrder': {
    folders: { orderBy: 'ASC', orderColumn: 'fileName' },
    files: { orderColunm: 'fileName', order: 'ascending' },
  },
}
export type Order = keyof typeof orders

/** Reads what a folder holds: its folders with the first page of its files, then the other pages. */
export function createFolderReader() {
  let findFolders = async (): Promise<Entry[]> => []
  return async (query: Query) => {
    const folderId = String(query.folderId)
    const fileName = String(query.fileName)
    const order = orders[query.order as Order]
    const currentPage = Number(query.currentPage)
    // Each page needs them: where they were refused, the next one asks for them again.
    if (currentPage === 1)
      findFolders = memoizeAsync(async () => {
        const asked = { fileName, ...order.folders, parentFolderId: folderId }
        return rowsOf((await cloudDiskFolder.getDiskFolderList(asked)).data).map(folderEntry)
      })
    const above = await findFolders()
    // The root holds folders only.
    if (!folderId) return { data: { records: above, total: above.length } }
    const { data } = await cloudDiskFolder.getDiskFilePage({
      folderId,
      fileName,
      fileInfoType: '',
      updateTimeStart: '',
      updateTimeEnd: '',
      ...order.files,
      currentPage,
      pageSize: GLOBAL.pageSize,
    })
    const files = rowsOf(data?.records).map(fileEntry)
    const total = above.length + Number(data?.total ?? Number.POSITIVE_INFINITY)
    return { data: { records: currentPage === 1 ? [...above, ...files] : files, total } }
  }
}

/** All files of a folder. */
export async function allFilesIn(folderId: string) {
  const { data } = await cloudDiskFolder.getDiskFilePage({ currentPage: 1, pageSize: 100_000, folderId })
  return rowsOf(data?.records).map(fileEntry)
}

/** The files of some entries: those among them, then what the folders among them hold. */
export async function filesIn(entries: Entry[]) {
  const files = entries.filter(({ type }) => type === 'FILE')
  for (const { fileId, type } of entries) if (type === 'FOLDER') files.push(...(await allFilesIn(fileId)))
  return files
}
