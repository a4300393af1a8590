import { showNotify } from 'vant'
import 'vant/es/notify/style'
import type { NoticeTaskRecord } from '../../api/workbench'
import { openScreen } from '../../app/navigation'
import { t } from '../../i18n'
import type { RouteName } from '../../routes'

interface Way {
  screen: RouteName
  /** The name under which the screen takes the document's id, "id" where it isn't given; null for a screen of many. */
  as?: string | null
  /** The screen for a document that came back for editing. */
  edited?: RouteName
  /** The kind of repair: self, voyage or yard repair. */
  parentsType?: 'zx' | 'hx' | 'cx'
}
const to = (screen: RouteName, more: Omit<Way, 'screen'> = {}): Way => ({ screen, ...more })

/** Where the document of each kind of task or message is shown. */
export const businessCodeRoutes: Record<string, Way> = {
  'CIRCULAR-MANAGEMENT-RECEIVE': to('NoticeDetail'),
  'CIRCULAR-MANAGEMENT-POSTED': to('NoticeDetail'),
  'CERTIFICATE-CRTWARNING': to('CertChange'),
  'CERTIFICATE-CRTDELAY': to('CertChange'),
  'CERTIFICATE-SURVEYWARNING': to('CertCheckComplete', { as: 'surveyId' }),
  'CERTIFICATE-SURVEYDELAY': to('CertCheckComplete', { as: 'surveyId' }),
  'REPAIR-SELF-ACCEPTANCE': to('acceptanceCheckForm', { parentsType: 'zx' }),
  'REPAIR-VOYAGE-ACCEPTANCE': to('acceptanceCheckForm', { parentsType: 'hx' }),
  'REPAIR-YARD-ACCEPTANCE': to('acceptanceCheckForm', { parentsType: 'cx' }),
  'REPAIR-SELF-APPLY': to('applyForm', { parentsType: 'zx' }),
  'REPAIR-VOYAGE-APPL': to('applyForm', { parentsType: 'hx' }),
  'REPAIR-YARD-APPLY': to('applyForm', { parentsType: 'cx' }),
  'REPAIR-YARD-PROJECT': to('engineeringForm', { parentsType: 'cx' }),
  'REPAIR-VOYAGE-PROJECT': to('VoyageRepairEngineerDetail'),
  'REPAIR-VOYAGE-PARITY': to('VoyageRepairParityDetail'),
  'REPAIR-VOYAGE-SETTLEMENT': to('VoyageRepairSettlementDetail'),
  'REPAIR-YARD-PARITY': to('plantRepairParityDetail'),
  'REPAIR-YARD-SETTLEMENT': to('plantRepairSettlementDetail'),
  'REPAIR-FINAL-REPORT': to('RepairSummarizeDetail'),
  'REPAIR-QUALITY-FEEDBACK': to('QualityFeedbackDetail'),
  'PURCHASE-SP-BILL': to('spareStatementDetail', { as: 'billId' }),
  'PURCHASE-SP-PURCHAS': to('sparePurchaseDetail', { as: 'purchaseId' }),
  'PURCHASE-SP-PARITY': to('spareParityDetail', { as: 'enquiryId' }),
  'PURCHASE-MA-BILL': to('materialStatementDetail', { as: 'billId' }),
  'PURCHASE-MA-PURCHAS': to('materialPurchaseDetail', { as: 'purchaseId' }),
  'PURCHASE-MA-PARITY': to('MaterialParityDetail', { as: 'enquiryId' }),
  'PURCHASE-MAP-BILL': to('voyageStatementDetail', { as: 'billId' }),
  'PURCHASE-MAP-PURCHAS': to('voyagePurchaseDetail', { as: 'purchaseId' }),
  'PURCHASE-MAP-PARITY': to('voyageParityDetail', { as: 'enquiryId' }),
  'OIL-PURCHASE-SETTLE-CODE': to('OilStatementDetail'),
  'OIL-PURCHASE-MATERIALS-PURCHASE': to('OilPurchaseDetail'),
  'OIL-PURCHASE-PARITY-CODE': to('OilParityDetail'),
  'OIL-APPLY-APPROVE': to('ApplyDetail'),
  'MAINTAIN-WORKORDER': to('maintenanceReportList'),
  'MAINTAIN-WORKORDER-REPLY': to('maintenanceReportList'),
  'MAINTAIN-WORKORDER-SUBMIT': to('maintenanceReportList'),
  'MAINTAIN-WORKORDER-CONFIRM': to('maintenanceReportList'),
  'MAINTAIN-CHECKREPORT-SUBMIT': to('MaintainCheckDetail'),
  'MAINTAIN-CHECKREPORT-CONFIRM': to('MaintainCheckDetail'),
  'MAINTAIN-CHECKREPORT-REPLY': to('MaintainCheckDetail'),
  'MAINTAIN-CHECKREPORT-MSG': to('MaintainCheckDetail'),
  'MAINTAIN-CHECKREPORT': to('MaintainCheckDetail', { edited: 'MaintainCheckEdit' }),
  'MAINTAIN-CHECKREPORT-EDIT': to('MaintainCheckDetail', { edited: 'MaintainCheckEdit' }),
  'SPAREPART-APPL-SUBMIT': to('SparesApplyDetail'),
  SPASPAREPARTAPPL_NEWS: to('SparesApplyDetail'),
  'SPAREPART-APPL-CONFIRM': to('SparesApplyEdit'),
  'SPAREPART-APPL-RETURN': to('SparesApplyEdit'),
  'SPAREPART-SP-APPL': to('SparesApplyDetail', { edited: 'SparesApplyEdit' }),
  'SPAREPART-IN-STORE': to('SparesInStoreEdit'),
  'SPAREPART-IN-STORE-SUBMIT': to('SparesInStoreDetail'),
  'SPAREPART-SP-CHECK': to('inventoryVerificationDetail'),
  'SPAREPART-CHECK-SUBMIT': to('inventoryVerificationDetail'),
  'SPAREPART-CHECK-RETURN': to('inventoryVerificationDetail'),
  'SPAREPART-CHECK-CONFIRM': to('inventoryVerificationDetail'),
  'MATERIEL-MAT-APPL': to('MaterialApplyDetail'),
  'MATERIEL-MAT-CHECK': to('MaterialInventoryVerificationDetail'),
  'NAVIGATION-APPLY': to('NavigationApplyDetail'),
  'CREW-INTERVIEW': to('AssessDetail'),
  'CREW-REWARDS-PUNISHMENTS': to('RewardsDetail'),
  'CREW-BATCHSHIFTS': to('ScheduleDetail'),
  CREW_TRAINING_RECORD: to('TrainingDetail'),
  CREW_REGULAR_ASSESSMENT: to('RegularAssessmentDetail'),
  'SAFETY-ATTEND-BOARD-INSPECT': to('InBoardView'),
  'WASTE-MATERIALS-REGISTER': to('RegisterDetail'),
  'WASTE-MATERIALS-APPLY': to('WasteApplyDetail'),
  'WASTE-MATERIALS-PARITY': to('PriceratioDetail'),
  'DISPATCH-SHIP-SCHEDUL-PLAN': to('ShipSchedulingDetail'),
  ISM_FOLLOWTHETAPE: to('systemPhotoUploadList', { as: null }),
}

/** The screens of all these documents. The lists that open them stay as they are meanwhile. */
export const documentScreens = Object.values(businessCodeRoutes).flatMap(({ screen, edited = screen }) => [
  screen,
  edited,
])

/** Feedback on spare parts is handled on the computer only. */
const onComputerOnly = [
  'SPAREPART-FB-ADD',
  'SPAREPART-FB-AUDIT-CONFIRM',
  'SPAREPART-FB-AUDIT-SUBMIT',
  'SPAREPART-FB-CONFIRM',
  'SPAREPART-FB-RETURN',
  'SPAREPART-FB-SUBMIT',
  'SPAREPART-FEEDBACK-WORKFLOW',
]

/** Whether a document came back to be edited. */
const isEdited = (status?: string | null) => status === 'RETURN' || status === 'TO_BE_MORE'

/** Opens the document that a task or a message is about. */
export function taskLink({ businessCode, businessId, noticeTaskStatus }: NoticeTaskRecord) {
  if (!businessCode) return
  if (onComputerOnly.includes(businessCode)) {
    showNotify({ type: 'warning', message: t('请到电脑端进行该业务的操作。') })
  }
  const way = Object.hasOwn(businessCodeRoutes, businessCode) ? businessCodeRoutes[businessCode] : undefined
  if (!way) return
  const { screen, as = 'id', edited, parentsType } = way
  openScreen(edited && isEdited(noticeTaskStatus) ? edited : screen, {
    ...(parentsType && { parentsType }),
    ...(as && { [as]: businessId }),
  })
}
