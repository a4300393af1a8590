import { read } from './request'

// Enquiries, quotations, price comparisons, orders, statements and contracts.

export const purchaseCharteringEnquiryInfo = {
  getPageByCondition: read('/purchaseCharteringEnquiryInfo/query/getPageByCondition'),
  getPurchaseInfoById: read('/purchaseCharteringEnquiryInfo/query/getPurchaseInfoById'),
  getStatusList: read('/purchaseCharteringEnquiryInfo/query/getStatusList'),
}

export const purchaseCharteringQuotationInfo = {
  getOneById: read('/purchaseCharteringQuotationInfo/query/getOneById'),
  getPageByCondition: read('/purchaseCharteringQuotationInfo/query/getPageByCondition'),
  getStatusByCompId: read('/purchaseCharteringQuotationInfo/query/getStatusByCompId'),
}

export const purchaseContractInfo = {
  getPageBy: read('/purchaseContractInfo/query/getPageBy'),
}

export const purchaseOilEnquiryInfo = {
  getEnquiryInfo: read('/purchaseOilEnquiryInfo/query/getEnquiryInfo'),
  getPageByCondition: read('/purchaseOilEnquiryInfo/query/getPageByCondition'),
  getStatusList: read('/purchaseOilEnquiryInfo/query/getStatusList'),
}

export const purchaseOilOfferInfo = {
  getOneById: read('/purchaseOilOfferInfo/query/getOneById'),
  getPageBy: read('/purchaseOilOfferInfo/query/getPageBy'),
  getStatusList: read('/purchaseOilOfferInfo/query/getStatusList'),
}

export const purchaseOilParityInfo = {
  getOneById: read('/purchaseOilParityInfo/query/getOneById'),
  getPageBy: read('/purchaseOilParityInfo/query/getPageBy'),
  getStatusList: read('/purchaseOilParityInfo/query/getStatusList'),
}

export const purchaseOilPurchasInfo = {
  getOneById: read('/purchaseOilPurchasInfo/query/getOneById'),
  getPageBy: read('/purchaseOilPurchasInfo/query/getPageBy'),
  getStatusList: read('/purchaseOilPurchasInfo/query/getStatusList'),
}

export const purchaseOilSettleInfo = {
  getOilSettleInfos: read('/purchaseOilSettleInfo/query/getOilSettleInfos'),
  getOneById: read('/purchaseOilSettleInfo/query/getOneById'),
  getPageBy: read('/purchaseOilSettleInfo/query/getPageBy'),
  getStatusList: read('/purchaseOilSettleInfo/query/getStatusList'),
}

export const purContractTemplateInfo = {
  selectPage: read('/purContractTemplateInfo/query/selectPage'),
}

export const purMaBillInfo = {
  selectDetail: read('/purMaBillInfo/query/selectDetail'),
  selectPage: read('/purMaBillInfo/query/selectPage'),
}

export const purMaEnquiryInfo = {
  selectDetail: read('/purMaEnquiryInfo/query/selectDetail'),
  selectPage: read('/purMaEnquiryInfo/query/selectPage'),
}

export const purMaParityInfo = {
  selectDetail: read('/purMaParityInfo/query/selectDetail'),
  selectPage: read('/purMaParityInfo/query/selectPage'),
}

export const purMapBillInfo = {
  selectDetail: read('/purMapBillInfo/query/selectDetail'),
  selectPage: read('/purMapBillInfo/query/selectPage'),
}

export const purMapEnquiryInfo = {
  selectDetail: read('/purMapEnquiryInfo/query/selectDetail'),
  selectPage: read('/purMapEnquiryInfo/query/selectPage'),
}

export const purMapParityInfo = {
  selectDetail: read('/purMapParityInfo/query/selectDetail'),
  selectPage: read('/purMapParityInfo/query/selectPage'),
}

export const purMapPurchasInfo = {
  selectDetail: read('/purMapPurchasInfo/query/selectDetail'),
  selectPage: read('/purMapPurchasInfo/query/selectPage'),
}

export const purMapQuotesInfo = {
  selectDetail: read('/purMapQuotesInfo/query/selectDetail'),
  selectPage: read('/purMapQuotesInfo/query/selectPage'),
}

export const purMaPurchasInfo = {
  selectDetail: read('/purMaPurchasInfo/query/selectDetail'),
  selectPage: read('/purMaPurchasInfo/query/selectPage'),
}

export const purMaQuotesInfo = {
  selectDetail: read('/purMaQuotesInfo/query/selectDetail'),
  selectPage: read('/purMaQuotesInfo/query/selectPage'),
}

export const purSpBillInfo = {
  selectDetail: read('/purSpBillInfo/query/selectDetail'),
  selectPage: read('/purSpBillInfo/query/selectPage'),
}

export const purSpEnquiryInfo = {
  selectDetail: read('/purSpEnquiryInfo/query/selectDetail'),
  selectPage: read('/purSpEnquiryInfo/query/selectPage'),
}

export const purSpParityInfo = {
  selectDetail: read('/purSpParityInfo/query/selectDetail'),
  selectPage: read('/purSpParityInfo/query/selectPage'),
}

export const purSpPurchasInfo = {
  selectDetail: read('/purSpPurchasInfo/query/selectDetail'),
  selectPage: read('/purSpPurchasInfo/query/selectPage'),
}

export const purSpQuotesInfo = {
  selectDetail: read('/purSpQuotesInfo/query/selectDetail'),
  selectPage: read('/purSpQuotesInfo/query/selectPage'),
}
