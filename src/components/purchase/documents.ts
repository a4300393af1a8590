import { defineScreen } from '../common/frames/defineScreen'
import OrderDetail from './OrderDetail.vue'
import { orderKinds } from './orderKinds'
import StatementDetail from './StatementDetail.vue'
import { statementKinds } from './statementKinds'

export const sparePurchaseDetail = defineScreen(OrderDetail, { kind: orderKinds.spares })
export const materialPurchaseDetail = defineScreen(OrderDetail, { kind: orderKinds.materials })
export const voyagePurchaseDetail = defineScreen(OrderDetail, { kind: orderKinds.publications })
export const spareStatementDetail = defineScreen(StatementDetail, { kind: statementKinds.spares })
export const materialStatementDetail = defineScreen(StatementDetail, { kind: statementKinds.materials })
export const voyageStatementDetail = defineScreen(StatementDetail, { kind: statementKinds.publications })
