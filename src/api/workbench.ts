import { type Envelope, get, type PageResult, post, request, type ServerRecord } from './request'

// Tasks, messages, news and circular notices.

/** A task of the user, or a message to them. `businessCode` is the kind of document. */
export type NoticeTaskRecord = ServerRecord<{
  id: string
  businessId: string
  businessType: string
  businessCode: string
  messageTitle: string
  messageContent: string
  showTime: string
  createDate: string
  noticeTaskStatus: string
  messageStatus: string
}>

/** Tasks of these types are handled outside this client. The server counts them, but no list shows them. */
const externalTaskTypes = ['ISM', 'SERVICER']
export const isListedTask = ({ businessType }: Pick<NoticeTaskRecord, 'businessType'>) =>
  !externalTaskTypes.includes(businessType ?? '')

/** An article: published ones have an `id`, collected ones a `uuid`. */
export type NewsItem = ServerRecord<{
  id: string
  uuid: string
  title: string
  indexNumber: string
  releaseTime: string
}>
export type NewsArticle = NewsItem &
  ServerRecord<{ content: string; documentNumber: string; sourceName: string }>

export type CircularNotice = ServerRecord<{
  id: string
  theme: string
  circularTypeName: string
  circularCode: string
  deptName: string
  dateOfIssue: string
  validityPeriod: string
  remarks: string
  status: string
  statusId: string
  /** Whether the user must attach a proof of study before confirming the receipt. */
  learnFeedback: boolean
  attachmentPath: string
  receiveAttachmentPath: string
}>

type CircularCategory = ServerRecord<{ id: string; parameterValue: string; parameterValueEn: string }>

export const announcementIssue = {
  annoInfo: get<NewsArticle, { id: string }>('/announcementIssue/query/annoInfo'),
  page: get<PageResult<NewsItem>>('/announcementIssue/query/page'),
}

export const announcementReptileCommonData = {
  detail: get<NewsArticle, { uuid: string }>('/announcement/reptile/common/data/query/detail'),
  page: get<PageResult<NewsItem>>('/announcement/reptile/common/data/query/page'),
}

export const newsParameterCompany = {
  getParameterCompanyCircularCategory: () =>
    request<Envelope<CircularCategory[]>>({
      url: '/newsParameterCompany/query/getParameterCompanyCircularCategory',
      params: { constCode: 'CIRCULAR_NOTICE' },
    }),
}

export const notice = {
  noticeNumber: get<ServerRecord<{ news: number }>, never>('/notice/query/noticeNumber'),
}

export const noticeNews = {
  noticeNew: get<unknown, { id: string }>('/noticeNews/query/noticeNew'),
  noticeNews: get<PageResult<NoticeTaskRecord>>('/noticeNews/query/noticeNews'),
}

export const noticeTask = {
  businessTypeAmount: get<ServerRecord<{ businessType: string; amount: string | number }>[]>(
    '/noticeTask/query/businessTypeAmount',
  ),
  noticeTasks: get<PageResult<NoticeTaskRecord>>('/noticeTask/query/noticeTasks'),
}

export const txCircularManagementReceive = {
  getReceiveDetail: get<CircularNotice, { id: string }>(
    '/txCircularManagementReceive/query/getReceiveDetail',
  ),
  queryCircularManagementReceiveList: get<PageResult<CircularNotice>>(
    '/txCircularManagementReceive/query/queryCircularManagementReceiveList',
  ),
  receiveInfos: post<unknown, { id: string }>('/txCircularManagementReceive/api/receiveInfos'),
  saveCircularManagementInfo: post<unknown, { id: string; receiveAttachmentPath: string }>(
    '/txCircularManagementReceive/api/saveCircularManagementInfo',
  ),
  statusGroupNumbers: get<ServerRecord<{ map: Record<string, number> }>>(
    '/txCircularManagementReceive/query/status/group/numbers',
  ),
}
