import { byId, from, page, Refusal, same, until } from '../../answers.ts'
import type { Area } from '../../area.ts'
import { day } from '../../dates.ts'
import type { Fleet } from '../../fleet/index.ts'

const state = (statusFlag: string, statusName: string, statusNameEn: string) => ({
  statusFlag,
  statusName,
  statusNameEn,
})
const states = {
  draft: state('1', '待提交', 'To be submitted'),
  returned: state('3', '已退回', 'Returned'),
  /** The first who decides may grant other quantities; the next one takes or returns them as they are. */
  granting: state('4', '审核中', 'In approval'),
  confirming: state('5', '复核中', 'In final approval'),
  approved: state('10', '已批准', 'Approved'),
  arranged: state('6', '待加装', 'Bunkering arranged'),
  underWay: state('7', '加装中', 'Bunkering'),
  done: state('8', '已完成', 'Completed'),
}
/** What has become of those that were approved. */
const after = [states.approved, states.arranged, states.underWay, states.done, states.done]

const noApproval = { approveStatus: '', approveStatusEn: '' }

const tank = (id: string, oilTankName: string, safeTankVolume: number, stockNumber: number) => ({
  id,
  oilTankName,
  safeTankVolume,
  stockNumber,
})
const newOils = (index: number) => [
  {
    id: `oil-${index}-1`,
    oilName: '低硫重质燃料油',
    oilNameEn: 'Very low sulphur fuel oil',
    oilMarkReal: 'RMG 380',
    oilUnitName: '吨',
    totalStockNumber: 412.6,
    applyNumber: 1250.5 - 50 * index,
    approvalNumber: null as number | null,
    lastBunkeringDate: day(-38 - 20 * index),
    recordMemo: index ? '' : '含硫量不高于 0.5%，靠泊后先做兼容性试验，再与舱内存油混装。',
    oilTankDetails: [
      tank(`tank-${index}-1`, '1 号燃油舱（左）', 620.5, 208.3),
      tank(`tank-${index}-2`, '1 号燃油舱（右）', 620.5, 204.3),
      tank(`tank-${index}-3`, '燃油沉淀舱', 48, 0),
    ],
  },
  {
    id: `oil-${index}-2`,
    oilName: '船用轻柴油',
    oilNameEn: 'Marine gas oil',
    oilMarkReal: 'DMA',
    oilUnitName: '吨',
    totalStockNumber: 36,
    applyNumber: 80 + index,
    approvalNumber: null,
    lastBunkeringDate: '',
    recordMemo: '',
    oilTankDetails: [tank(`tank-${index}-4`, '轻柴油舱', 130, 36)],
  },
]

/** How the oil comes aboard, once that is arranged. */
const arrangement = (index: number) => ({
  notifier: '采购员 王磊',
  noticeDate: day(-12 * index),
  bunkeringDate: day(3 - 12 * index),
  bunkeringAddress: '舟山秀山东锚地',
  oilSupplierName: '海汇船用燃料（舟山）有限公司',
  oilSupplierNameEn: 'Haihui Marine Fuels (Zhoushan)',
  bargeName: '海汇油 16',
  shipRefuelingContact: '林国栋',
  shipRefuelingContactTel: '13800000007',
})

function newApplication({ workflow, files, ships, staff }: Fleet, index: number) {
  const ship = ships[index % ships.length]
  const engineer = staff.find((one) => one.ship === ship && one.role.roleId === 'chiefEngineer') ?? staff[0]
  const application = {
    id: index ? `oil-apply-${index}` : 'oil-apply-approve',
    billNo: `JY2026${String(90 - index).padStart(4, '0')}`,
    vesselId: ship.vesselId,
    vesselName: ship.vesselName,
    voyageNumber: `V26${String(30 - index).padStart(2, '0')}`,
    applicant: `${engineer.role.roleName} ${engineer.staffName}`,
    applyDate: day(-12 * index),
    estimateBunkeringDate: day(6 - 12 * index),
    estimateBunkeringAddress: '舟山秀山东锚地',
    recordMemo: index ? '' : '下一航次往返秦皇岛，按 14 天航程加 5 天备用计算；如遇台风改在宁波加装。',
    appendixArray: index % 3 ? '' : files.samples('油舱测量记录.xls', '加油计划.pdf'),
    budgetSubject: 'fuel-oil',
    workflowId: '',
    ...noApproval,
    oilDetails: newOils(index),
    ...states.draft,
  }
  // One has been written and not sent yet.
  if (index === 3) return application

  const takesTurns = index === 1 ? ['gaomingyuan', 'chenlixin'] : ['chenlixin', 'gaomingyuan']
  application.workflowId = workflow.start({
    businessKey: application.id,
    businessCode: 'OIL-APPLY-APPROVE',
    title: '加油申请',
    content: `${ship.vesselName}：低硫重质燃料油 ${application.oilDetails[0].applyNumber} 吨`,
    by: engineer.username,
    steps: takesTurns,
    hoursAgo: 4 + 24 * 12 * index,
    approvals: index < 3 ? index % 2 : 2,
    moved(standing) {
      const isFirst = application.statusFlag === states.draft.statusFlag
      const waiting = isFirst
        ? { ...states.granting, approveStatus: '待审核', approveStatusEn: 'Awaiting approval' }
        : { ...states.confirming, approveStatus: '待复核', approveStatusEn: 'Awaiting final approval' }
      const decided = { ...states[standing === 'returned' ? 'returned' : 'approved'], ...noApproval }
      Object.assign(application, standing === 'waiting' ? waiting : decided)
    },
  })
  if (index < 3) return application
  for (const oil of application.oilDetails) oil.approvalNumber = oil.applyNumber
  const now = after[index % after.length]
  return Object.assign(application, now, now !== states.approved && arrangement(index))
}

/** The ships' applications for oil. */
export const bunkering: Area = (endpoints, fleet) => {
  const { workflow } = fleet
  const applications = Array.from({ length: 24 }, (_, index) => newApplication(fleet, index))

  endpoints.get('/oilApply/query/getOilApplyStatusList', () => Object.values(states))
  endpoints.get('/oilApply/query/getOilApplyPage', (asked, account) => {
    const rows = applications.map(({ oilDetails, ...application }) => ({
      ...application,
      oilNameAndMark: oilDetails.map((one) => `${one.oilName} ${one.oilMarkReal}`).join('、'),
    }))
    return page(rows, asked, {
      statusType: workflow.handling(account),
      vesselId: same('vesselId'),
      statusFlag: same('statusFlag'),
      beginDate: from('applyDate'),
      endDate: until('applyDate'),
    })
  })
  endpoints.get('/oilApply/query/getOilApplyDetail', ({ oilBunkeringApplyId }, account) => ({
    ...byId(applications, oilBunkeringApplyId),
    taskId: workflow.taskFor(oilBunkeringApplyId, account),
  }))
  endpoints.post('/oilApply/api/saveOilApply', (asked, account) => {
    const application = byId(applications, asked.id)
    if (!workflow.taskFor(application.id, account)) throw new Refusal('WORKFLOW_001', '该任务已处理')
    Object.assign(application, asked)
  })
}
