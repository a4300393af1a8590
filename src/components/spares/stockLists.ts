import type { MaterialLine, SpareLine } from '../../api/spares'
import { defineScreen } from '../common/frames/defineScreen'
import StockList from './StockList.vue'
import { materialStock, spareStock } from './stocks'

export const SpareStock = defineScreen(StockList<SpareLine>, { kind: spareStock })
export const MaterialInventory = defineScreen(StockList<MaterialLine>, { kind: materialStock })
