import { screenOf } from '../common/frames/screenOf'
import BillDetail from './BillDetail.vue'
import { materialCheck, materialReceipt, spareCheck } from './billKinds'

export const inventoryVerificationDetail = screenOf(BillDetail, { kind: spareCheck })
export const MaterialInventoryVerificationDetail = screenOf(BillDetail, { kind: materialCheck })
export const MaterialInStoreDetail = screenOf(BillDetail, { kind: materialReceipt })
