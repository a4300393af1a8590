import { defineComponent, h } from 'vue'
import type { MaterialLine, SpareLine } from '../../api/spares'
import StockList from './StockList.vue'
import { materialStock, spareStock } from './stocks'

export const SpareStock = defineComponent({
  name: 'SpareStock',
  render: () => h(StockList<SpareLine>, { kind: spareStock }),
})
export const MaterialInventory = defineComponent({
  name: 'MaterialInventory',
  render: () => h(StockList<MaterialLine>, { kind: materialStock }),
})
