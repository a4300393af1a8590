import { safetyShipPipeSupervision, safetyShippingPlan } from '../../api/safety'
import { defineScreen } from '../common/frames/defineScreen'
import CollectionFolder from './CollectionFolder.vue'
import CollectionList from './CollectionList.vue'
import type { Collection } from './FolderLevel.vue'

const supervision: Collection = {
  title: 'safety.title.shipManageSupervise',
  billId: 'SHIP_SUPERVISION',
  load: safetyShipPipeSupervision.getInfo,
  folder: 'ManageView',
}
export const ManageList = defineScreen(CollectionList, { collection: supervision }, [supervision.folder])
export const ManageView = defineScreen(CollectionFolder, { collection: supervision })

const plans: Collection = {
  title: 'safety.title.shipPlan',
  billId: 'SHIP_PLAN',
  load: safetyShippingPlan.getInfo,
  folder: 'PlanView',
}
export const PlanList = defineScreen(CollectionList, { collection: plans }, [plans.folder])
export const PlanView = defineScreen(CollectionFolder, { collection: plans })
