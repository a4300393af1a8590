import { type Envelope, type PageResult, read, request, type Sent, write } from './request'

// Tasks, messages, news and circular notices.

/** Something that waits for the user, or a message to them; `businessCode` tells which document it is about. */
export type NoticeTaskRecord = Sent<{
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

/** These kinds are done elsewhere: no list shows them, though the server counts them. */
const elsewhere = ['ISM', 'SERVICER']
export const isOwnTask = ({ businessType }: Pick<NoticeTaskRecord, 'businessType'>) =>
  !elsewhere.includes(businessType ?? '')

/** An article: published ones have an `id`, collected ones a `uuid`. */
export type NewsItem = Sent<{
  id: string
  uuid: string
  title: string
  indexNumber: string
  releaseTime: string
}>
export type NewsArticle = NewsItem & Sent<{ content: string; documentNumber: string; sourceName: string }>

export type CircularNotice = Sent<{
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
  /** Asks for proof of study before it can be received. */
  learnFeedback: boolean
  attachmentPath: string
  receiveAttachmentPath: string
}>

type CircularCategory = Sent<{ id: string; parameterValue: string; parameterValueEn: string }>

export const announcementIssue = {
  annoInfo: read<NewsArticle, { id: string }>('/announcementIssue/query/annoInfo'),
  page: read<PageResult<NewsItem>>('/announcementIssue/query/page'),
}

export const announcementReptileCommonData = {
  detail: read<NewsArticle, { uuid: string }>('/announcement/reptile/common/data/query/detail'),
  page: read<PageResult<NewsItem>>('/announcement/reptile/common/data/query/page'),
}

export const newsParameterCompany = {
  getParameterCompanyCircularCategory: () =>
    request<Envelope<CircularCategory[]>>({
      url: '/newsParameterCompany/query/getParameterCompanyCircularCategory',
      params: { constCode: 'CIRCULAR_NOTICE' },
    }),
}

export const notice = {
  noticeNumber: read<Sent<{ news: number }>, never>('/notice/query/noticeNumber'),
}

export const noticeNews = {
  noticeNew: read<unknown, { id: string }>('/noticeNews/query/noticeNew'),
  noticeNews: read<PageResult<NoticeTaskRecord>>('/noticeNews/query/noticeNews'),
}

export const noticeTask = {
  businessTypeAmount: read<Sent<{ businessType: string; amount: string | number }>[]>(
    '/noticeTask/query/businessTypeAmount',
  ),
  noticeTasks: read<PageResult<NoticeTaskRecord>>('/noticeTask/query/noticeTasks'),
}

export const txCircularManagementReceive = {
  getReceiveDetail: read<CircularNotice, { id: string }>(
    '/txCircularManagementReceive/query/getReceiveDetail',
  ),
  queryCircularManagementReceiveList: read<PageResult<CircularNotice>>(
    '/txCircularManagementReceive/query/queryCircularManagementReceiveList',
  ),
  receiveInfos: write<unknown, { id: string }>('/txCircularManagementReceive/api/receiveInfos'),
  saveCircularManagementInfo: write<unknown, { id: string; receiveAttachmentPath: string }>(
    '/txCircularManagementReceive/api/saveCircularManagementInfo',
  ),
  statusGroupNumbers: read<Sent<{ map: Record<string, number> }>>(
    '/txCircularManagementReceive/query/status/group/numbers',
  ),
}
