import { screenOf } from '../common/frames/screenOf'
import OrderDetail from './OrderDetail.vue'
import { orderKinds } from './orderKinds'
import StatementDetail from './StatementDetail.vue'
import { statementKinds } from './statementKinds'

export const sparePurchaseDetail = screenOf(OrderDetail, { kind: orderKinds.spares })
export const materialPurchaseDetail = screenOf(OrderDetail, { kind: orderKinds.materials })
export const voyagePurchaseDetail = screenOf(OrderDetail, { kind: orderKinds.publications })
export const spareStatementDetail = screenOf(StatementDetail, { kind: statementKinds.spares })
export const materialStatementDetail = screenOf(StatementDetail, { kind: statementKinds.materials })
export const voyageStatementDetail = screenOf(StatementDetail, { kind: statementKinds.publications })
