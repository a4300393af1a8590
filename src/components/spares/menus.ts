import {
  IconBuildingWarehouse,
  IconChartBar,
  IconClipboardList,
  IconFileText,
  IconPackage,
} from '@tabler/icons-vue'
import { defineMenu } from '../common/frames/defineMenu'

export const SparesManage = defineMenu('route.spareParts', ['sparepart'], {
  spaSparepartAppl: { title: 'sp.common.spApply', icon: IconFileText, opens: 'SparesApply' },
  supplySparepartInStoreInfo: { title: 'sp.common.spShip', icon: IconPackage, opens: 'SparesInStore' },
  supplySparepartStoreInfo: {
    title: 'sp.common.spInventory',
    icon: IconBuildingWarehouse,
    opens: 'SpareStock',
  },
  supplySparePartInfo: {
    title: 'sp.common.spInventoryVerificationL',
    icon: IconClipboardList,
    opens: 'inventoryVerification',
  },
  supplySparepartStoreStatistics: {
    title: 'sp.common.spStatisticsAnalysis',
    icon: IconChartBar,
    opens: 'SparesStatistics',
  },
})

export const MaterialManage = defineMenu('route.deviceManagementMa', ['material'], {
  materielAppl: { title: 'ma.materialAppl', icon: IconFileText, opens: 'MaterialApply' },
  supplyMaterielInStoreInfo: { title: 'ma.materialShip', icon: IconPackage, opens: 'MaterialInStore' },
  supplyMaterielStoreInfo: {
    title: 'ma.maInventory',
    icon: IconBuildingWarehouse,
    opens: 'MaterialInventory',
  },
  supplyMaterielPartInfo: {
    title: 'ma.maInventoryVerification',
    icon: IconClipboardList,
    opens: 'MaterialInventoryVerification',
  },
})
