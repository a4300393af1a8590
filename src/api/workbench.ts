import { read, write } from './request'

// Tasks, messages, news and circular notices.

export const announcementIssue = {
  annoInfo: read('/announcementIssue/query/annoInfo'),
  page: read('/announcementIssue/query/page'),
}

export const announcementReptileCommonData = {
  detail: read('/announcement/reptile/common/data/query/detail'),
  page: read('/announcement/reptile/common/data/query/page'),
}

export const newsParameterCompany = {
  getParameterCompanyCircularCategory: read('/newsParameterCompany/query/getParameterCompanyCircularCategory'),
}

export const notice = {
  noticeNumber: read('/notice/query/noticeNumber'),
}

export const noticeNews = {
  noticeNew: read('/noticeNews/query/noticeNew'),
  noticeNews: read('/noticeNews/query/noticeNews'),
}

export const noticeTask = {
  businessTypeAmount: read('/noticeTask/query/businessTypeAmount'),
  noticeTasks: read('/noticeTask/query/noticeTasks'),
}

export const txCircularManagementReceive = {
  getReceiveDetail: read('/txCircularManagementReceive/query/getReceiveDetail'),
  queryCircularManagementReceiveList: read('/txCircularManagementReceive/query/queryCircularManagementReceiveList'),
  receiveInfos: write('/txCircularManagementReceive/api/receiveInfos'),
  saveCircularManagementInfo: write('/txCircularManagementReceive/api/saveCircularManagementInfo'),
  statusGroupNumbers: read('/txCircularManagementReceive/query/status/group/numbers'),
}
