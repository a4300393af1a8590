import { defineComponent, h } from 'vue'
import OrderDetail from './OrderDetail.vue'
import { type OrderKind, orderKinds } from './orderKinds'
import StatementDetail from './StatementDetail.vue'
import { type StatementKind, statementKinds } from './statementKinds'

const orderOf = (kind: OrderKind) =>
  defineComponent({
    needs: ['purchaseId'],
    props: { purchaseId: { type: String, required: true } },
    render() {
      return h(OrderDetail, { kind, purchaseId: this.purchaseId })
    },
  })

const statementOf = (kind: StatementKind) =>
  defineComponent({
    needs: ['billId'],
    props: { billId: { type: String, required: true } },
    render() {
      return h(StatementDetail, { kind, billId: this.billId })
    },
  })

export const sparePurchaseDetail = orderOf(orderKinds.spares)
export const materialPurchaseDetail = orderOf(orderKinds.materials)
export const voyagePurchaseDetail = orderOf(orderKinds.publications)
export const spareStatementDetail = statementOf(statementKinds.spares)
export const materialStatementDetail = statementOf(statementKinds.materials)
export const voyageStatementDetail = statementOf(statementKinds.publications)
