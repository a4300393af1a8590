import type { MaterialLine, SpareLine } from '../../api/spares'
import { screenOf } from '../common/frames/screenOf'
import StockList from './StockList.vue'
import { materialStock, spareStock } from './stocks'

export const SpareStock = screenOf(StockList<SpareLine>, { kind: spareStock })
export const MaterialInventory = screenOf(StockList<MaterialLine>, { kind: materialStock })
