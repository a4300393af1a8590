import { defineComponent, h } from 'vue'
import OrderDetail from './OrderDetail.vue'
import { orderKinds } from './orderKinds'
import StatementDetail from './StatementDetail.vue'
import { statementKinds } from './statementKinds'

const orderOf = (name: keyof typeof orderKinds) =>
  defineComponent({
    name,
    needs: ['purchaseId'],
    props: { purchaseId: { type: String, required: true } },
    render() {
      return h(OrderDetail, { kind: orderKinds[name], purchaseId: this.purchaseId })
    },
  })

const statementOf = (name: keyof typeof statementKinds) =>
  defineComponent({
    name,
    needs: ['billId'],
    props: { billId: { type: String, required: true } },
    render() {
      return h(StatementDetail, { kind: statementKinds[name], billId: this.billId })
    },
  })

export const sparePurchaseDetail = orderOf('sparePurchaseDetail')
export const materialPurchaseDetail = orderOf('materialPurchaseDetail')
export const voyagePurchaseDetail = orderOf('voyagePurchaseDetail')
export const spareStatementDetail = statementOf('spareStatementDetail')
export const materialStatementDetail = statementOf('materialStatementDetail')
export const voyageStatementDetail = statementOf('voyageStatementDetail')
