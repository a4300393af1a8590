import { IconBook2, IconDroplet, IconPackage, IconSettings, IconShip } from '@tabler/icons-vue'
import { defineComponent, h } from 'vue'
import { codesAt } from '../../app/permission'
import type { RouteName } from '../../routes'
import MenuPage, { type Way } from '../common/MenuPage.vue'
import RoleMenu from '../common/RoleMenu.vue'

const purchases: (Way & { code: string })[] = [
  {
    code: 'sparepart',
    title: 'cg.sparePurchase.sparePurchase',
    icon: IconSettings,
    opens: 'SparePurchaseMenu',
  },
  {
    code: 'spareMaterial',
    title: 'cg.materialPurchase.materialPurchase',
    icon: IconPackage,
    opens: 'MaterialPurchaseMenu',
  },
  {
    code: 'spareMapper',
    title: 'cg.voyagePurchase.voyagePurchase',
    icon: IconBook2,
    opens: 'VoyagePurchaseMenu',
  },
  {
    code: 'oilPurchaseManage',
    title: 'route.procurementOfOil',
    icon: IconDroplet,
    opens: 'OilPurchaseMenu',
  },
  {
    code: 'PurchaseChartering',
    title: 'route.purchaseChartering',
    icon: IconShip,
    opens: 'PurchaseChartering',
  },
]

/** What is bought. The tree has its parts in two places; either counts here, but each menu below has one. */
export const NavigationBar = defineComponent({
  setup() {
    const granted = [...codesAt('purchase'), ...codesAt('procurement')]
    const ways = purchases.filter(({ code }) => granted.includes(code))
    return () => h(MenuPage, { title: 'route.procurement', ways })
  },
})

type Ways = [title: string, code: string, opens: RouteName][]

const menu = (title: string, at: string[], ways: Ways) =>
  defineComponent({
    render: () =>
      h(RoleMenu, { title, cells: ways.map(([title, code, opens]) => ({ at, title, code, opens })) }),
  })

export const PurchaseChartering = menu(
  'route.purchaseChartering',
  ['purchase', 'PurchaseChartering'],
  [
    ['route.inquiryList', 'CharteringInquiry', 'inquiryList'],
    ['route.quotationList', 'CharteringQuotation', 'quotationList'],
  ],
)

/** The documents that a purchase goes through, in their order. Every menu has its own codes and lists for them. */
const steps = ['inquirySheet', 'quotation', 'priceList', 'purchasingOrder', 'settlementBill']
const goodsMenu = (title: string, at: string[], ways: [code: string, opens: RouteName][]) =>
  menu(
    title,
    at,
    ways.map(([code, opens], step) => [`cg.oilPurchase.${steps[step]}`, code, opens]),
  )

export const OilPurchaseMenu = goodsMenu(
  'route.procurementOfOil',
  ['purchase', 'oilPurchaseManage'],
  [
    ['oilPurchaseEnquiryInfo', 'OilInquiryList'],
    ['oilPurchaseOfferInfo', 'OilQuotationList'],
    ['oilPurchaseParityInfo', 'OilParityList'],
    ['oilPurchasePurchasInfo', 'OilPurchaseList'],
    ['oilPurchaseSettleInfo', 'OilStatementList'],
  ],
)
export const SparePurchaseMenu = goodsMenu(
  'cg.sparePurchase.sparePurchase',
  ['procurement', 'sparepart'],
  [
    ['purSpEnquiryInfo', 'SpareInquiryList'],
    ['purSpQuotesInfo', 'SpareQuotationList'],
    ['purSpParityInfo', 'spareParityList'],
    ['purSpPurchasInfo', 'sparePurchaseList'],
    ['purSpBillInfo', 'spareStatementList'],
  ],
)
export const MaterialPurchaseMenu = goodsMenu(
  'cg.materialPurchase.materialPurchase',
  ['procurement', 'spareMaterial'],
  [
    ['purMaEnquiryInfo', 'MaterialInquiryList'],
    ['purMaQuotesInfo', 'MaterialQuotationList'],
    ['purMaParityInfo', 'MaterialParityList'],
    ['purMaPurchasInfo', 'materialPurchaseList'],
    ['purMaBillInfo', 'materialStatementList'],
  ],
)
export const VoyagePurchaseMenu = goodsMenu(
  'cg.voyagePurchase.voyagePurchase',
  ['procurement', 'spareMapper'],
  [
    ['purMapEnquiryInfo', 'VoyageInquiryList'],
    ['purMapQuotesInfo', 'VoyageQuotationList'],
    ['purMapParityInfo', 'voyageParityList'],
    ['purMapPurchasInfo', 'voyagePurchaseList'],
    ['purMapBillInfo', 'voyageStatementList'],
  ],
)
