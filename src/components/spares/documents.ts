import { defineComponent, h } from 'vue'
import BillDetail from './BillDetail.vue'
import { billKinds } from './billKinds'

const billOf = (name: keyof typeof billKinds) =>
  defineComponent({
    name,
    needs: ['id'],
    props: { id: { type: String, required: true } },
    render() {
      return h(BillDetail, { kind: billKinds[name], id: this.id })
    },
  })

export const inventoryVerificationDetail = billOf('inventoryVerificationDetail')
export const MaterialInventoryVerificationDetail = billOf('MaterialInventoryVerificationDetail')
export const MaterialInStoreDetail = billOf('MaterialInStoreDetail')
