import { screenOf } from '../common/frames/screenOf'
import InspectionAdd from './InspectionAdd.vue'
import InspectionDetail from './InspectionDetail.vue'
import InspectionEdit from './InspectionEdit.vue'
import { inspectionKinds } from './inspectionKinds'

const { onDuty, ship } = inspectionKinds

export const beOnDutySecurityAdd = screenOf(InspectionAdd, { kind: onDuty })
export const beOnDutySecurityEdit = screenOf(InspectionEdit, { kind: onDuty })
export const beOnDutySecurityDetail = screenOf(InspectionDetail, { kind: onDuty })
export const shipSelfSecurityAdd = screenOf(InspectionAdd, { kind: ship })
export const shipSelfSecurityEdit = screenOf(InspectionEdit, { kind: ship })
export const shipSelfSecurityDetail = screenOf(InspectionDetail, { kind: ship })
