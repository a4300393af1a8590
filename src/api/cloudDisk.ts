import { get, type PageResult, post, type ServerRecord } from './request'

// The company's cloud disk. The id of the root folder is an empty string. To rename or move something there, the server
// expects "-1" as `parentFolderId`.

export type DiskFolderItem = ServerRecord<{ id: string; folderId: string; name: string; createDate: string }>

export type DiskFileItem = ServerRecord<{
  fileId: string
  /** Without the extension, which is in `fileInfoType`. */
  fileName: string
  /** The extension with its dot, sometimes followed by "文件". */
  fileInfoType: string
  appendixId: string
  filePath: string
  createDate: string
  fileSize: string
}>

/** A folder or file to move or delete. */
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
  /** Misspelt by the server. */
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
