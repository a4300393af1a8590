import { IconBook2, IconDroplet, IconPackage, IconSettings, IconShip } from '@tabler/icons-vue'
import { defineComponent, h } from 'vue'
import { codesAt } from '../../app/permission'
import type { RouteName } from '../../routes'
import { defineMenu } from '../common/frames/defineMenu'
import MenuPage, { type Way } from '../common/frames/MenuPage.vue'

const purchases: Record<string, Way> = {
  sparepart: { title: 'cg.sparePurchase.sparePurchase', icon: IconSettings, opens: 'SparePurchaseMenu' },
  spareMaterial: {
    title: 'cg.materialPurchase.materialPurchase',
    icon: IconPackage,
    opens: 'MaterialPurchaseMenu',
  },
  spareMapper: { title: 'cg.voyagePurchase.voyagePurchase', icon: IconBook2, opens: 'VoyagePurchaseMenu' },
  oilPurchaseManage: { title: 'route.procurementOfOil', icon: IconDroplet, opens: 'OilPurchaseMenu' },
  PurchaseChartering: { title: 'route.purchaseChartering', icon: IconShip, opens: 'PurchaseChartering' },
}

/** What is bought. The tree has its parts in two places; either counts here, but each menu below has one. */
export const NavigationBar = defineComponent({
  setup() {
    const granted = [...codesAt('purchase'), ...codesAt('procurement')]
    const ways = Object.entries(purchases).flatMap(([code, way]) => (granted.includes(code) ? way : []))
    return () => h(MenuPage, { title: 'route.procurement', ways })
  },
})

export const PurchaseChartering = defineMenu('route.purchaseChartering', ['purchase', 'PurchaseChartering'], {
  CharteringInquiry: { title: 'route.inquiryList', opens: 'inquiryList' },
  CharteringQuotation: { title: 'route.quotationList', opens: 'quotationList' },
})

/** The documents that a purchase goes through, in their order. Every menu has its own codes and lists for them. */
const steps = [
  'cg.oilPurchase.inquirySheet',
  'cg.oilPurchase.quotation',
  'cg.oilPurchase.priceList',
  'cg.oilPurchase.purchasingOrder',
  'cg.oilPurchase.settlementBill',
]
const goodsMenu = (title: string, at: string[], lists: Record<string, RouteName>) => {
  const ways = Object.entries(lists).map(([code, opens], step) => [code, { title: steps[step], opens }])
  return defineMenu(title, at, Object.fromEntries(ways))
}

export const OilPurchaseMenu = goodsMenu('route.procurementOfOil', ['purchase', 'oilPurchaseManage'], {
  oilPurchaseEnquiryInfo: 'OilInquiryList',
  oilPurchaseOfferInfo: 'OilQuotationList',
  oilPurchaseParityInfo: 'OilParityList',
  oilPurchasePurchasInfo: 'OilPurchaseList',
  oilPurchaseSettleInfo: 'OilStatementList',
})
export const SparePurchaseMenu = goodsMenu('cg.sparePurchase.sparePurchase', ['procurement', 'sparepart'], {
  purSpEnquiryInfo: 'SpareInquiryList',
  purSpQuotesInfo: 'SpareQuotationList',
  purSpParityInfo: 'spareParityList',
  purSpPurchasInfo: 'sparePurchaseList',
  purSpBillInfo: 'spareStatementList',
})
export const MaterialPurchaseMenu = goodsMenu(
  'cg.materialPurchase.materialPurchase',
  ['procurement', 'spareMaterial'],
  {
    purMaEnquiryInfo: 'MaterialInquiryList',
    purMaQuotesInfo: 'MaterialQuotationList',
    purMaParityInfo: 'MaterialParityList',
    purMaPurchasInfo: 'materialPurchaseList',
    purMaBillInfo: 'materialStatementList',
  },
)
export const VoyagePurchaseMenu = goodsMenu(
  'cg.voyagePurchase.voyagePurchase',
  ['procurement', 'spareMapper'],
  {
    purMapEnquiryInfo: 'VoyageInquiryList',
    purMapQuotesInfo: 'VoyageQuotationList',
    purMapParityInfo: 'voyageParityList',
    purMapPurchasInfo: 'voyagePurchaseList',
    purMapBillInfo: 'voyageStatementList',
  },
)
