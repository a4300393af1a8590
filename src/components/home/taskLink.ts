import { showNotify } from 'vant'
import 'vant/es/notify/style'
import type { NoticeTaskRecord } from '../../api/workbench'
import { openScreen } from '../../app/navigation'
import { t } from '../../i18n'
import type { RouteName } from '../../routes'

interface TaskTarget {
  screen: RouteName
  /** The prop that takes the document's id: `id` by default, null for a list. */
  idProp?: string | null
  /** Is opened instead of `screen` when the document was returned for editing. */
  editScreen?: RouteName
  /** The kind of repair: self, voyage or yard repair. */
  parentsType?: 'zx' | 'hx' | 'cx'
  /** The screen also gets the text of the task, because its record doesn't name the ship. */
  showsTaskText?: true
}

/** The screen that a task or a message opens, by its business code. */
export const businessCodeRoutes: Record<string, TaskTarget> = {
  'CIRCULAR-MANAGEMENT-RECEIVE': { screen: 'NoticeDetail' },
  'CIRCULAR-MANAGEMENT-POSTED': { screen: 'NoticeDetail' },
  'CERTIFICATE-CRTWARNING': { screen: 'CertChange' },
  'CERTIFICATE-CRTDELAY': { screen: 'CertChange' },
  'CERTIFICATE-SURVEYWARNING': { screen: 'CertCheckComplete', idProp: 'surveyId', showsTaskText: true },
  'CERTIFICATE-SURVEYDELAY': { screen: 'CertCheckComplete', idProp: 'surveyId', showsTaskText: true },
  'REPAIR-SELF-ACCEPTANCE': { screen: 'acceptanceCheckForm', parentsType: 'zx' },
  'REPAIR-VOYAGE-ACCEPTANCE': { screen: 'acceptanceCheckForm', parentsType: 'hx' },
  'REPAIR-YARD-ACCEPTANCE': { screen: 'acceptanceCheckForm', parentsType: 'cx' },
  'REPAIR-SELF-APPLY': { screen: 'applyForm', parentsType: 'zx' },
  'REPAIR-VOYAGE-APPL': { screen: 'applyForm', parentsType: 'hx' },
  'REPAIR-YARD-APPLY': { screen: 'applyForm', parentsType: 'cx' },
  'REPAIR-YARD-PROJECT': { screen: 'engineeringForm', parentsType: 'cx' },
  'REPAIR-VOYAGE-PROJECT': { screen: 'VoyageRepairEngineerDetail' },
  'REPAIR-VOYAGE-PARITY': { screen: 'VoyageRepairParityDetail' },
  'REPAIR-VOYAGE-SETTLEMENT': { screen: 'VoyageRepairSettlementDetail' },
  'REPAIR-YARD-PARITY': { screen: 'plantRepairParityDetail' },
  'REPAIR-YARD-SETTLEMENT': { screen: 'plantRepairSettlementDetail' },
  'REPAIR-FINAL-REPORT': { screen: 'RepairSummarizeDetail' },
  'REPAIR-QUALITY-FEEDBACK': { screen: 'QualityFeedbackDetail' },
  'PURCHASE-SP-BILL': { screen: 'spareStatementDetail', idProp: 'billId' },
  'PURCHASE-SP-PURCHAS': { screen: 'sparePurchaseDetail', idProp: 'purchaseId' },
  'PURCHASE-SP-PARITY': { screen: 'spareParityDetail', idProp: 'enquiryId' },
  'PURCHASE-MA-BILL': { screen: 'materialStatementDetail', idProp: 'billId' },
  'PURCHASE-MA-PURCHAS': { screen: 'materialPurchaseDetail', idProp: 'purchaseId' },
  'PURCHASE-MA-PARITY': { screen: 'MaterialParityDetail', idProp: 'enquiryId' },
  'PURCHASE-MAP-BILL': { screen: 'voyageStatementDetail', idProp: 'billId' },
  'PURCHASE-MAP-PURCHAS': { screen: 'voyagePurchaseDetail', idProp: 'purchaseId' },
  'PURCHASE-MAP-PARITY': { screen: 'voyageParityDetail', idProp: 'enquiryId' },
  'OIL-PURCHASE-SETTLE-CODE': { screen: 'OilStatementDetail' },
  'OIL-PURCHASE-MATERIALS-PURCHASE': { screen: 'OilPurchaseDetail' },
  'OIL-PURCHASE-PARITY-CODE': { screen: 'OilParityDetail' },
  'OIL-APPLY-APPROVE': { screen: 'ApplyDetail' },
  'MAINTAIN-WORKORDER': { screen: 'maintenanceReportList' },
  'MAINTAIN-WORKORDER-REPLY': { screen: 'maintenanceReportList' },
  'MAINTAIN-WORKORDER-SUBMIT': { screen: 'maintenanceReportList' },
  'MAINTAIN-WORKORDER-CONFIRM': { screen: 'maintenanceReportList' },
  'MAINTAIN-CHECKREPORT-SUBMIT': { screen: 'MaintainCheckDetail' },
  'MAINTAIN-CHECKREPORT-CONFIRM': { screen: 'MaintainCheckDetail' },
  'MAINTAIN-CHECKREPORT-REPLY': { screen: 'MaintainCheckDetail' },
  'MAINTAIN-CHECKREPORT-MSG': { screen: 'MaintainCheckDetail' },
  'MAINTAIN-CHECKREPORT': { screen: 'MaintainCheckDetail', editScreen: 'MaintainCheckEdit' },
  'MAINTAIN-CHECKREPORT-EDIT': { screen: 'MaintainCheckDetail', editScreen: 'MaintainCheckEdit' },
  'SPAREPART-APPL-SUBMIT': { screen: 'SparesApplyDetail' },
  SPASPAREPARTAPPL_NEWS: { screen: 'SparesApplyDetail' },
  'SPAREPART-APPL-CONFIRM': { screen: 'SparesApplyEdit' },
  'SPAREPART-APPL-RETURN': { screen: 'SparesApplyEdit' },
  'SPAREPART-SP-APPL': { screen: 'SparesApplyDetail', editScreen: 'SparesApplyEdit' },
  'SPAREPART-IN-STORE': { screen: 'SparesInStoreEdit' },
  'SPAREPART-IN-STORE-SUBMIT': { screen: 'SparesInStoreDetail' },
  'SPAREPART-SP-CHECK': { screen: 'inventoryVerificationDetail' },
  'SPAREPART-CHECK-SUBMIT': { screen: 'inventoryVerificationDetail' },
  'SPAREPART-CHECK-RETURN': { screen: 'inventoryVerificationDetail' },
  'SPAREPART-CHECK-CONFIRM': { screen: 'inventoryVerificationDetail' },
  'MATERIEL-MAT-APPL': { screen: 'MaterialApplyDetail' },
  'MATERIEL-MAT-CHECK': { screen: 'MaterialInventoryVerificationDetail' },
  'NAVIGATION-APPLY': { screen: 'NavigationApplyDetail' },
  'CREW-INTERVIEW': { screen: 'AssessDetail' },
  'CREW-REWARDS-PUNISHMENTS': { screen: 'RewardsDetail' },
  'CREW-BATCHSHIFTS': { screen: 'ScheduleDetail' },
  CREW_TRAINING_RECORD: { screen: 'TrainingDetail' },
  CREW_REGULAR_ASSESSMENT: { screen: 'RegularAssessmentDetail' },
  'SAFETY-ATTEND-BOARD-INSPECT': { screen: 'InBoardView' },
  'WASTE-MATERIALS-REGISTER': { screen: 'RegisterDetail' },
  'WASTE-MATERIALS-APPLY': { screen: 'WasteApplyDetail' },
  'WASTE-MATERIALS-PARITY': { screen: 'PriceratioDetail' },
  'DISPATCH-SHIP-SCHEDUL-PLAN': { screen: 'ShipSchedulingDetail' },
  ISM_FOLLOWTHETAPE: { screen: 'systemPhotoUploadList', idProp: null },
}

/** All these screens, for the `keepAliveFor` of the lists that open them. */
export const documentScreens = Object.values(businessCodeRoutes).flatMap(
  ({ screen, editScreen = screen }) => [screen, editScreen],
)

/** Feedback on spare parts can only be handled on a computer. */
export const desktopOnlyCodes = [
  'SPAREPART-FB-ADD',
  'SPAREPART-FB-AUDIT-CONFIRM',
  'SPAREPART-FB-AUDIT-SUBMIT',
  'SPAREPART-FB-CONFIRM',
  'SPAREPART-FB-RETURN',
  'SPAREPART-FB-SUBMIT',
  'SPAREPART-FEEDBACK-WORKFLOW',
]

const isReturned = (status?: string | null) => status === 'RETURN' || status === 'TO_BE_MORE'

/** Opens the document that a task or a message is about. */
export function taskLink({ businessCode, businessId, noticeTaskStatus, messageContent }: NoticeTaskRecord) {
  if (!businessCode) return
  if (desktopOnlyCodes.includes(businessCode)) {
    showNotify({ type: 'warning', message: t('请到电脑端进行该业务的操作。') })
  }
  const target = Object.hasOwn(businessCodeRoutes, businessCode)
    ? businessCodeRoutes[businessCode]
    : undefined
  if (!target) return
  const { screen, idProp = 'id', editScreen, parentsType, showsTaskText } = target
  openScreen(editScreen && isReturned(noticeTaskStatus) ? editScreen : screen, {
    ...(parentsType && { parentsType }),
    ...(idProp && { [idProp]: businessId }),
    ...(showsTaskText && { about: messageContent }),
  })
}
