import { beforeEach, expect, it, vi } from 'vitest'
import type { RouteName } from '../../routes'
import { businessCodeRoutes, taskLink } from './taskLink'

const openScreen = vi.hoisted(() => vi.fn())
vi.mock('../../app/navigation', async (original) => ({ ...(await original<object>()), openScreen }))
const notify = vi.hoisted(() => vi.fn())
vi.mock('vant', async (original) => ({ ...(await original<object>()), showNotify: notify }))
beforeEach(() => {
  vi.clearAllMocks()
})

/** The screen and its props for document "7", by business code. */
const screens = {
  'CIRCULAR-MANAGEMENT-RECEIVE': 'NoticeDetail?id=7',
  'CIRCULAR-MANAGEMENT-POSTED': 'NoticeDetail?id=7',
  'CERTIFICATE-CRTWARNING': 'CertChange?id=7',
  'CERTIFICATE-CRTDELAY': 'CertChange?id=7',
  'CERTIFICATE-SURVEYWARNING': 'CertCheckComplete?surveyId=7&about=text',
  'CERTIFICATE-SURVEYDELAY': 'CertCheckComplete?surveyId=7&about=text',
  'REPAIR-SELF-ACCEPTANCE': 'acceptanceCheckForm?parentsType=zx&id=7',
  'REPAIR-VOYAGE-ACCEPTANCE': 'acceptanceCheckForm?parentsType=hx&id=7',
  'REPAIR-YARD-ACCEPTANCE': 'acceptanceCheckForm?parentsType=cx&id=7',
  'REPAIR-SELF-APPLY': 'applyForm?parentsType=zx&id=7',
  'REPAIR-VOYAGE-APPL': 'applyForm?parentsType=hx&id=7',
  'REPAIR-YARD-APPLY': 'applyForm?parentsType=cx&id=7',
  'REPAIR-YARD-PROJECT': 'engineeringForm?parentsType=cx&id=7',
  'REPAIR-VOYAGE-PROJECT': 'VoyageRepairEngineerDetail?id=7',
  'REPAIR-VOYAGE-PARITY': 'VoyageRepairParityDetail?id=7',
  'REPAIR-VOYAGE-SETTLEMENT': 'VoyageRepairSettlementDetail?id=7',
  'REPAIR-YARD-PARITY': 'plantRepairParityDetail?id=7',
  'REPAIR-YARD-SETTLEMENT': 'plantRepairSettlementDetail?id=7',
  'REPAIR-FINAL-REPORT': 'RepairSummarizeDetail?id=7',
  'REPAIR-QUALITY-FEEDBACK': 'QualityFeedbackDetail?id=7',
  'PURCHASE-SP-BILL': 'spareStatementDetail?billId=7',
  'PURCHASE-SP-PURCHAS': 'sparePurchaseDetail?purchaseId=7',
  'PURCHASE-SP-PARITY': 'spareParityDetail?enquiryId=7',
  'PURCHASE-MA-BILL': 'materialStatementDetail?billId=7',
  'PURCHASE-MA-PURCHAS': 'materialPurchaseDetail?purchaseId=7',
  'PURCHASE-MA-PARITY': 'MaterialParityDetail?enquiryId=7',
  'PURCHASE-MAP-BILL': 'voyageStatementDetail?billId=7',
  'PURCHASE-MAP-PURCHAS': 'voyagePurchaseDetail?purchaseId=7',
  'PURCHASE-MAP-PARITY': 'voyageParityDetail?enquiryId=7',
  'OIL-PURCHASE-SETTLE-CODE': 'OilStatementDetail?id=7',
  'OIL-PURCHASE-MATERIALS-PURCHASE': 'OilPurchaseDetail?id=7',
  'OIL-PURCHASE-PARITY-CODE': 'OilParityDetail?id=7',
  'OIL-APPLY-APPROVE': 'ApplyDetail?id=7',
  'MAINTAIN-WORKORDER': 'maintenanceReportList?id=7',
  'MAINTAIN-WORKORDER-REPLY': 'maintenanceReportList?id=7',
  'MAINTAIN-WORKORDER-SUBMIT': 'maintenanceReportList?id=7',
  'MAINTAIN-WORKORDER-CONFIRM': 'maintenanceReportList?id=7',
  'MAINTAIN-CHECKREPORT-SUBMIT': 'MaintainCheckDetail?id=7',
  'MAINTAIN-CHECKREPORT-CONFIRM': 'MaintainCheckDetail?id=7',
  'MAINTAIN-CHECKREPORT-REPLY': 'MaintainCheckDetail?id=7',
  'MAINTAIN-CHECKREPORT-MSG': 'MaintainCheckDetail?id=7',
  'MAINTAIN-CHECKREPORT': 'MaintainCheckDetail?id=7',
  'MAINTAIN-CHECKREPORT-EDIT': 'MaintainCheckDetail?id=7',
  'SPAREPART-APPL-SUBMIT': 'SparesApplyDetail?id=7',
  SPASPAREPARTAPPL_NEWS: 'SparesApplyDetail?id=7',
  'SPAREPART-APPL-CONFIRM': 'SparesApplyEdit?id=7',
  'SPAREPART-APPL-RETURN': 'SparesApplyEdit?id=7',
  'SPAREPART-SP-APPL': 'SparesApplyDetail?id=7',
  'SPAREPART-IN-STORE': 'SparesInStoreEdit?id=7',
  'SPAREPART-IN-STORE-SUBMIT': 'SparesInStoreDetail?id=7',
  'SPAREPART-SP-CHECK': 'inventoryVerificationDetail?id=7',
  'SPAREPART-CHECK-SUBMIT': 'inventoryVerificationDetail?id=7',
  'SPAREPART-CHECK-RETURN': 'inventoryVerificationDetail?id=7',
  'SPAREPART-CHECK-CONFIRM': 'inventoryVerificationDetail?id=7',
  'MATERIEL-MAT-APPL': 'MaterialApplyDetail?id=7',
  'MATERIEL-MAT-CHECK': 'MaterialInventoryVerificationDetail?id=7',
  'NAVIGATION-APPLY': 'NavigationApplyDetail?id=7',
  'CREW-INTERVIEW': 'AssessDetail?id=7',
  'CREW-REWARDS-PUNISHMENTS': 'RewardsDetail?id=7',
  'CREW-BATCHSHIFTS': 'ScheduleDetail?id=7',
  CREW_TRAINING_RECORD: 'TrainingDetail?id=7',
  CREW_REGULAR_ASSESSMENT: 'RegularAssessmentDetail?id=7',
  'SAFETY-ATTEND-BOARD-INSPECT': 'InBoardView?id=7',
  'WASTE-MATERIALS-REGISTER': 'RegisterDetail?id=7',
  'WASTE-MATERIALS-APPLY': 'WasteApplyDetail?id=7',
  'WASTE-MATERIALS-PARITY': 'PriceratioDetail?id=7',
  'DISPATCH-SHIP-SCHEDUL-PLAN': 'ShipSchedulingDetail?id=7',
  ISM_FOLLOWTHETAPE: 'systemPhotoUploadList?',
}
it('opens the right screen for each business code, with the id in the right prop', () => {
  const opened = Object.keys(businessCodeRoutes).map((businessCode) => {
    taskLink({ businessCode, businessId: '7', messageContent: 'text', noticeTaskStatus: 'NEED_HANDLE' })
    const [name, args] = openScreen.mock.lastCall as [RouteName, Record<string, string>]
    return [businessCode, `${name}?${new URLSearchParams(args)}`]
  })
  expect(Object.fromEntries(opened)).toEqual(screens)
})

it.each([
  ['MAINTAIN-CHECKREPORT', 'TO_BE_MORE', ['MaintainCheckEdit', { id: '7' }]],
  ['SPAREPART-SP-APPL', 'RETURN', ['SparesApplyEdit', { id: '7' }]],
])('%s with status %s opens %j', (businessCode, noticeTaskStatus, opened) => {
  taskLink({ businessCode, businessId: '7', noticeTaskStatus })
  expect(openScreen.mock.calls).toEqual([opened])
})

it('opens nothing for unknown codes, and only shows a notice for feedback on spare parts', () => {
  for (const businessCode of [null, '', 'constructor', 'NEWER-THAN-THIS-CLIENT']) taskLink({ businessCode })
  expect(notify).not.toHaveBeenCalled()
  taskLink({ businessCode: 'SPAREPART-FB-ADD', businessId: '7' })
  expect(notify).toHaveBeenCalledTimes(1)
  expect(openScreen).not.toHaveBeenCalled()
})
