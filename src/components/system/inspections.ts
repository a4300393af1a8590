import { type Component, defineComponent, h } from 'vue'
import type { RouteName } from '../../routes'
import InspectionAdd from './InspectionAdd.vue'
import InspectionDetail from './InspectionDetail.vue'
import InspectionEdit from './InspectionEdit.vue'
import { type InspectionKind, inspectionKinds } from './inspectionKinds'

const { onDuty, ship } = inspectionKinds

const addOf = (kind: InspectionKind) => defineComponent({ render: () => h(InspectionAdd, { kind }) })
const storedOf = (screen: Component<{ kind: InspectionKind; id: string }>, kind: InspectionKind) =>
  defineComponent({
    needs: ['id'],
    keptFor: ['securityHistory'] satisfies RouteName[],
    props: { id: { type: String, required: true } },
    render() {
      return h(screen, { kind, id: this.id })
    },
  })

export const beOnDutySecurityAdd = addOf(onDuty)
export const beOnDutySecurityEdit = storedOf(InspectionEdit, onDuty)
export const beOnDutySecurityDetail = storedOf(InspectionDetail, onDuty)
export const shipSelfSecurityAdd = addOf(ship)
export const shipSelfSecurityEdit = storedOf(InspectionEdit, ship)
export const shipSelfSecurityDetail = storedOf(InspectionDetail, ship)
