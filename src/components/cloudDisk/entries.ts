import { cloudDiskFolder, type DiskFileItem, type DiskFolderItem, type DiskItem } from '../../api/cloudDisk'
import { rowsOf } from '../../api/request'
import { memoizeAsync } from '../../async'
import { GLOBAL } from '../../utils/global'
import type { Query } from '../common/lists/usePagedList'

/** A folder or a file, as the list shows it. */
export interface Entry {
  /** Unique in a list, unlike the id: a folder and a file may have the same one. */
  key: string
  fileId: string
  type: DiskItem['type']
  fileName: string
  /** The extension with its dot; empty for folders. */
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
/** For some files the server adds the word "文件" to the extension, in both languages. */
const cleanExtension = (type: string) => (type.includes('文件') ? type.slice(0, -2) : type)

const fileEntry = ({ fileId, fileName, fileInfoType, ...file }: DiskFileItem): Entry => ({
  ...file,
  key: `FILE ${fileId}`,
  fileId: fileId ?? '',
  type: 'FILE',
  fileName: fileName ?? '',
  fileInfoType: cleanExtension(fileInfoType ?? ''),
})

export const fullName = ({ fileName, fileInfoType }: Entry) => fileName + fileInfoType

/** The sort orders, with the parameters for the folder request and the file request. */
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

/** Returns a function that loads a folder page by page. The first page starts with the subfolders. */
export function createFolderLoader() {
  let loadFolders = async (): Promise<Entry[]> => []
  return async (query: Query) => {
    const folderId = String(query.folderId)
    const fileName = String(query.fileName)
    const order = orders[query.order as Order]
    const currentPage = Number(query.currentPage)
    // Each page needs their number for the total. If this request fails, the next page repeats it.
    if (currentPage === 1)
      loadFolders = memoizeAsync(async () => {
        const request = { fileName, ...order.folders, parentFolderId: folderId }
        return rowsOf((await cloudDiskFolder.getDiskFolderList(request)).data).map(folderEntry)
      })
    const folders = await loadFolders()
    // The root only contains folders.
    if (!folderId) return { data: { records: folders, total: folders.length } }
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
    const total = folders.length + Number(data?.total ?? Number.POSITIVE_INFINITY)
    return { data: { records: currentPage === 1 ? [...folders, ...files] : files, total } }
  }
}

/** Loads all files of a folder. */
export async function allFilesIn(folderId: string) {
  const { data } = await cloudDiskFolder.getDiskFilePage({ currentPage: 1, pageSize: 100_000, folderId })
  return rowsOf(data?.records).map(fileEntry)
}

/** Loads the files of a selection: the selected files, then those in the selected folders. */
export async function filesIn(entries: Entry[]) {
  const files = entries.filter(({ type }) => type === 'FILE')
  for (const { fileId, type } of entries) if (type === 'FOLDER') files.push(...(await allFilesIn(fileId)))
  return files
}
