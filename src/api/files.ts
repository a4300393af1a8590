import type { AxiosProgressEvent } from 'axios'
import { type Envelope, get, post, request, requestFile, type ServerRecord } from './request'

// Attachments, the file server and the object store.

/** A stored file, as the client sends it to save an attachment. */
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

export type Appendix = ServerRecord<{
  appendixId: string
  appendixName: string
  appendixPath: string
  appendixSize: string
  createDate: string
  compId: string
}>

export type StoredFile = ServerRecord<
  Pick<AppendixRecord, 'appendixName' | 'appendixPath' | 'appendixSize'> & {
    /** The file's URL if it isn't on the file server. */
    url: string
  }
>

export type Progress = (progress: AxiosProgressEvent) => void

export const appendix = {
  getFileList: get<Appendix[], { appendixIds: string }>('/appendix/query/getFileList'),
  saveFiles: post<string[], { newAppendixs: AppendixRecord[]; oldAppendixIds?: string }>(
    '/appendix/api/saveFiles',
  ),
  /** The `name` decides whether an HTML or JSON answer is the file itself or an error. */
  singleDownLoadFile: (
    appendixId: string,
    name: string,
    onDownloadProgress?: Progress,
    signal?: AbortSignal,
    size?: number,
  ) =>
    requestFile(
      { url: '/appendix/api/singleDownLoadFile', params: { appendixId }, onDownloadProgress, signal, size },
      name,
    ),
  uploadFiles: (form: FormData, onUploadProgress?: Progress, signal?: AbortSignal) =>
    request<Envelope<StoredFile>>({
      url: '/appendix/api/uploadFiles',
      method: 'post',
      data: form,
      onUploadProgress,
      signal,
    }),
}

export type StoreAccess = ServerRecord<{ bucket: string; endpoint: string }>
export type StoreCredentials = ServerRecord<{
  accessKeyId: string
  accessKeySecret: string
  securityToken: string
}>

export const file = {
  accessConfig: get<StoreAccess, never>('/file/query/accessConfig'),
  interimCredentials: get<StoreCredentials, never>('/file/query/interimCredentials'),
}

export const system = {
  getComanyMgrUrl: get<ServerRecord<{ pcUrl: string }>, never>('/system/query/getComanyMgrUrl'),
}
