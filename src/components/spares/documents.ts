import { defineScreen } from '../common/frames/defineScreen'
import BillDetail from './BillDetail.vue'
import { materialCheck, materialReceipt, spareCheck } from './billKinds'

export const inventoryVerificationDetail = defineScreen(BillDetail, { kind: spareCheck })
export const MaterialInventoryVerificationDetail = defineScreen(BillDetail, { kind: materialCheck })
export const MaterialInStoreDetail = defineScreen(BillDetail, { kind: materialReceipt })
