import { get, type PageResult, post, type ServerRecord } from './request'

// The folders and files of the company's cloud disk. The root has the empty text as its id, and "-1" as a parent.

export type DiskFolderItem = ServerRecord<{ id: string; folderId: string; name: string; createDate: string }>

export type DiskFileItem = ServerRecord<{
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
  getDiskFolderList: get<DiskFolderItem[], FolderQuery>('/cloudDiskFolder/query/getDiskFolderList'),
  getDiskFilePage: get<PageResult<DiskFileItem>, FileQuery>('/cloudDiskFolder/query/getDiskFilePage'),
  createDiskFolder: post<unknown, { parentFolderId: string; name: string }>(
    '/cloudDiskFolder/api/createDiskFolder',
  ),
  renameDiskFolder: post<unknown, { folderId: string; name: string; parentFolderId: string }>(
    '/cloudDiskFolder/api/renameDiskFolder',
  ),
  renameDiskFile: post<unknown, { fileId: string; fileName: string }>('/cloudDiskFolder/api/renameDiskFile'),
  deleteDiskItems: post<unknown, DiskItem[]>('/cloudDiskFolder/api/deleteDiskItems'),
  moveDiskItems: post<unknown, (DiskItem & { parentFolderId: string })[]>(
    '/cloudDiskFolder/api/moveDiskItems',
  ),
  addDiskFiles: post<unknown, { appendixIds: string[]; folderId: string; compId: string; filePath: string }>(
    '/cloudDiskFolder/api/addDiskFiles',
  ),
}
