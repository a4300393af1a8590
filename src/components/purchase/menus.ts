import { IconBook2, IconDroplet, IconPackage, IconSettings, IconShip } from '@tabler/icons-vue'
import { defineComponent, h } from 'vue'
import { codesAt } from '../../app/permission'
import type { RouteName } from '../../routes'
import { defineMenu } from '../common/frames/defineMenu'
import MenuPage, { type MenuEntry } from '../common/frames/MenuPage.vue'

const purchases: Record<string, MenuEntry> = {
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

/** The menu of all kinds of purchases. Their rights are in two branches of the rights tree, so this checks both. */
export const NavigationBar = defineComponent({
  setup() {
    const granted = [...codesAt('purchase'), ...codesAt('procurement')]
    const entries = Object.entries(purchases).flatMap(([code, entry]) =>
      granted.includes(code) ? entry : [],
    )
    return () => h(MenuPage, { title: 'route.procurement', entries })
  },
})

export const PurchaseChartering = defineMenu('route.purchaseChartering', ['purchase', 'PurchaseChartering'], {
  CharteringInquiry: { title: 'route.inquiryList', opens: 'inquiryList' },
  CharteringQuotation: { title: 'route.quotationList', opens: 'quotationList' },
})

/** The documents of a purchase, in the order of the workflow. Each menu has its own rights and lists for them. */
const documentTitles = [
  'cg.oilPurchase.inquirySheet',
  'cg.oilPurchase.quotation',
  'cg.oilPurchase.priceList',
  'cg.oilPurchase.purchasingOrder',
  'cg.oilPurchase.settlementBill',
]
const definePurchaseMenu = (title: string, path: string[], lists: Record<string, RouteName>) => {
  const entries = Object.entries(lists).map(([code, opens], index) => [
    code,
    { title: documentTitles[index], opens },
  ])
  return defineMenu(title, path, Object.fromEntries(entries))
}

export const OilPurchaseMenu = definePurchaseMenu(
  'route.procurementOfOil',
  ['purchase', 'oilPurchaseManage'],
  {
    oilPurchaseEnquiryInfo: 'OilInquiryList',
    oilPurchaseOfferInfo: 'OilQuotationList',
    oilPurchaseParityInfo: 'OilParityList',
    oilPurchasePurchasInfo: 'OilPurchaseList',
    oilPurchaseSettleInfo: 'OilStatementList',
  },
)
export const SparePurchaseMenu = definePurchaseMenu(
  'cg.sparePurchase.sparePurchase',
  ['procurement', 'sparepart'],
  {
    purSpEnquiryInfo: 'SpareInquiryList',
    purSpQuotesInfo: 'SpareQuotationList',
    purSpParityInfo: 'spareParityList',
    purSpPurchasInfo: 'sparePurchaseList',
    purSpBillInfo: 'spareStatementList',
  },
)
export const MaterialPurchaseMenu = definePurchaseMenu(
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
export const VoyagePurchaseMenu = definePurchaseMenu(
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
