import { type PageResult, read, type Sent, write } from './request'

// The folders and files of the company's cloud disk. The root has the empty text as its id, and "-1" as a parent.

export type DiskFolderItem = Sent<{ id: string; folderId: string; name: string; createDate: string }>

export type DiskFileItem = Sent<{
  fileId: string
  /** Without its ending, which is the type. */
  fileName: string
  /** A point and the ending, at times with the word "文件" behind it. */
  fileInfoType: string
  appendixId: string
  filePath: string
  createDate: string
  fileSize: string
}>

/** A folder or a file that something is done with. */
export interface DiskItem {
  id: string
  type: 'FOLDER' | 'FILE'
}

interface FolderQuery {
  parentFolderId: string
  fileName?: string
  orderBy?: string
  orderColumn?: string
}

interface FileQuery {
  folderId: string
  currentPage: number
  pageSize: number
  fileName?: string
  fileInfoType?: string
  updateTimeStart?: string
  updateTimeEnd?: string
  /** The server spells it so. */
  orderColunm?: string
  order?: string
}

export const cloudDiskFolder = {
  getDiskFolderList: read<DiskFolderItem[], FolderQuery>('/cloudDiskFolder/query/getDiskFolderList'),
  getDiskFilePage: read<PageResult<DiskFileItem>, FileQuery>('/cloudDiskFolder/query/getDiskFilePage'),
  createDiskFolder: write<unknown, { parentFolderId: string; name: string }>(
    '/cloudDiskFolder/api/createDiskFolder',
  ),
  renameDiskFolder: write<unknown, { folderId: string; name: string; parentFolderId: string }>(
    '/cloudDiskFolder/api/renameDiskFolder',
  ),
  renameDiskFile: write<unknown, { fileId: string; fileName: string }>('/cloudDiskFolder/api/renameDiskFile'),
  deleteDiskItems: write<unknown, DiskItem[]>('/cloudDiskFolder/api/deleteDiskItems'),
  moveDiskItems: write<unknown, (DiskItem & { parentFolderId: string })[]>(
    '/cloudDiskFolder/api/moveDiskItems',
  ),
  addDiskFiles: write<unknown, { appendixIds: string[]; folderId: string; compId: string; filePath: string }>(
    '/cloudDiskFolder/api/addDiskFiles',
  ),
}
