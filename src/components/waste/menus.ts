import {
  IconClipboardList,
  IconClipboardText,
  IconMessageQuestion,
  IconScale,
  IconTag,
} from '@tabler/icons-vue'
import { defineMenu } from '../common/frames/defineMenu'

export const WasteHome = defineMenu('waste.title.wasteTitle', ['wasteMaterials'], {
  WasteRegister: { title: 'waste.title.wasteRegister', icon: IconClipboardList, opens: 'RegisterList' },
  WasteApply: { title: 'waste.title.wasteApply', icon: IconClipboardText, opens: 'ApplyList' },
  WasteEnquiry: { title: 'waste.title.wasteInquiry', icon: IconMessageQuestion, opens: 'InquiryList' },
  WasteOfferInfo: { title: 'waste.title.wasteOffer', icon: IconTag, opens: 'OfferList' },
  WasteParityInfo: { title: 'waste.title.wastePriceratio', icon: IconScale, opens: 'PriceratioList' },
})
