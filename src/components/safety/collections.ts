import { safetyShipPipeSupervision, safetyShippingPlan } from '../../api/safety'
import { screenOf } from '../common/frames/screenOf'
import CollectionFolder from './CollectionFolder.vue'
import CollectionList from './CollectionList.vue'
import type { Collection } from './FolderLevel.vue'

const supervision: Collection = {
  title: 'safety.title.shipManageSupervise',
  billId: 'SHIP_SUPERVISION',
  ask: safetyShipPipeSupervision.getInfo,
  folder: 'ManageView',
}
export const ManageList = screenOf(CollectionList, { collection: supervision }, [supervision.folder])
export const ManageView = screenOf(CollectionFolder, { collection: supervision })

const plans: Collection = {
  title: 'safety.title.shipPlan',
  billId: 'SHIP_PLAN',
  ask: safetyShippingPlan.getInfo,
  folder: 'PlanView',
}
export const PlanList = screenOf(CollectionList, { collection: plans }, [plans.folder])
export const PlanView = screenOf(CollectionFolder, { collection: plans })
