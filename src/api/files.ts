import type { AxiosProgressEvent, AxiosRequestConfig } from 'axios'
import { type Envelope, read, request, type Sent, write } from './request'

// Attachments, the file server and the object store.

/** A stored file as the client describes it when it saves an attachment. */
export interface AppendixRecord {
  appendixName: string
  appendixPath: string
  appendixSize: string
  appendixType: string
  fromTableName: string
  vesselId?: string
  uid: string
  url: string
  name: string
  status: string
}

export type Appendix = Sent<{
  appendixId: string
  appendixName: string
  appendixPath: string
  appendixSize: string
  createDate: string
  compId: string
}>

export type StoredFile = Sent<
  Pick<AppendixRecord, 'appendixName' | 'appendixPath' | 'appendixSize'> & {
    /** Where it is to be had, when that isn't the file server. */
    url: string
  }
>

export type Progress = (progress: AxiosProgressEvent) => void

/** How long a file may take, and what gives it up. */
export type Patience = Pick<AxiosRequestConfig, 'timeout' | 'signal'>

export const appendix = {
  getFileList: read<Appendix[], { appendixIds: string }>('/appendix/query/getFileList'),
  saveFiles: write<string[], { newAppendixs: AppendixRecord[]; oldAppendixIds?: string }>(
    '/appendix/api/saveFiles',
  ),
  singleDownLoadFile: (appendixId: string, onDownloadProgress?: Progress, patience?: Patience) =>
    request<Blob>({
      url: '/appendix/api/singleDownLoadFile',
      params: { appendixId },
      responseType: 'blob',
      onDownloadProgress,
      ...patience,
    }),
  uploadFiles: (form: FormData, onUploadProgress?: Progress, patience?: Patience) =>
    request<Envelope<StoredFile>>({
      url: '/appendix/api/uploadFiles',
      method: 'post',
      data: form,
      onUploadProgress,
      ...patience,
    }),
}

export type StoreAccess = Sent<{ bucket: string; endpoint: string }>
export type StoreCredentials = Sent<{ accessKeyId: string; accessKeySecret: string; securityToken: string }>

export const file = {
  accessConfig: read<StoreAccess, never>('/file/query/accessConfig'),
  interimCredentials: read<StoreCredentials, never>('/file/query/interimCredentials'),
}

export const system = {
  getComanyMgrUrl: read<Sent<{ pcUrl: string }>, never>('/system/query/getComanyMgrUrl'),
}
