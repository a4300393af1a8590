import { defineScreen } from '../common/frames/defineScreen'
import InspectionAdd from './InspectionAdd.vue'
import InspectionDetail from './InspectionDetail.vue'
import InspectionEdit from './InspectionEdit.vue'
import { inspectionKinds } from './inspectionKinds'

const { onDuty, ship } = inspectionKinds

export const beOnDutySecurityAdd = defineScreen(InspectionAdd, { kind: onDuty })
export const beOnDutySecurityEdit = defineScreen(InspectionEdit, { kind: onDuty })
export const beOnDutySecurityDetail = defineScreen(InspectionDetail, { kind: onDuty })
export const shipSelfSecurityAdd = defineScreen(InspectionAdd, { kind: ship })
export const shipSelfSecurityEdit = defineScreen(InspectionEdit, { kind: ship })
export const shipSelfSecurityDetail = defineScreen(InspectionDetail, { kind: ship })
