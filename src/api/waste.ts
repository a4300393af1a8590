import { read } from './request'

// Waste materials.

export const wasteMaterialsEnquiryInfo = {
  getEnquiryInfo: read('/wasteMaterialsEnquiryInfo/query/getEnquiryInfo'),
  getPageByCondition: read('/wasteMaterialsEnquiryInfo/query/getPageByCondition'),
  getStatusList: read('/wasteMaterialsEnquiryInfo/query/getStatusList'),
}

export const wasteMaterialsOfferInfo = {
  getOneById: read('/wasteMaterialsOfferInfo/query/getOneById'),
  getPageBy: read('/wasteMaterialsOfferInfo/query/getPageBy'),
  getStatusByCompId: read('/wasteMaterialsOfferInfo/query/getStatusByCompId'),
}

export const wasteMaterialsParityInfo = {
  getOneById: read('/wasteMaterialsParityInfo/query/getOneById'),
  getPageBy: read('/wasteMaterialsParityInfo/query/getPageBy'),
  getStatusByCompId: read('/wasteMaterialsParityInfo/query/getStatusByCompId'),
}

export const wasteMaterialsRegisterInfo = {
  getOneById: read('/wasteMaterialsRegisterInfo/query/getOneById'),
  getPageByCondition: read('/wasteMaterialsRegisterInfo/query/getPageByCondition'),
  getStatusList: read('/wasteMaterialsRegisterInfo/query/getStatusList'),
}
