import { defineComponent, h } from 'vue'
import type { Envelope, PageResult } from '../../api/request'
import { type SupervisionFileRow, safetyShipPipeSupervision, safetyShippingPlan } from '../../api/safety'
import type { RouteName } from '../../routes'
import type { Query } from '../common/lists/usePagedList'
import CollectionFolder from './CollectionFolder.vue'
import CollectionList from './CollectionList.vue'

/** Documents of one kind, in folders. */
export interface Collection {
  title: string
  billId: string
  ask: (query: Query) => Promise<Envelope<PageResult<SupervisionFileRow>>>
  /** The screen of a folder. */
  folder: RouteName
}

const listOfAll = (collection: Collection) =>
  defineComponent({ keptFor: [collection.folder], render: () => h(CollectionList, { collection }) })
const folderIn = (collection: Collection) =>
  defineComponent({
    needs: ['id'],
    props: { id: { type: String, required: true }, title: String },
    render() {
      return h(CollectionFolder, { collection, id: this.id, title: this.title })
    },
  })

const supervision: Collection = {
  title: 'safety.title.shipManageSupervise',
  billId: 'SHIP_SUPERVISION',
  ask: safetyShipPipeSupervision.getInfo,
  folder: 'ManageView',
}
export const ManageList = listOfAll(supervision)
export const ManageView = folderIn(supervision)

const plans: Collection = {
  title: 'safety.title.shipPlan',
  billId: 'SHIP_PLAN',
  ask: safetyShippingPlan.getInfo,
  folder: 'PlanView',
}
export const PlanList = listOfAll(plans)
export const PlanView = folderIn(plans)
