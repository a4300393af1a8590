import { equals, notAfter, notBefore } from '../../answers.ts'
import type { Area } from '../../area.ts'
import { dateInDays, documentNumber, voyageNumber } from '../../dates.ts'
import { newDocuments } from '../../documents.ts'
import { state, toStatusName } from '../../states.ts'
import { bilingual, comma } from '../../words.ts'

const states = {
  draft: toStatusName(state('1', '待提交', 'To be submitted')),
  returned: toStatusName(state('3', '已退回', 'Returned')),
  /** The first approver can change the quantities, the second one can only approve or return them. */
  granting: toStatusName(state('4', '审核中', 'In approval')),
  confirming: toStatusName(state('5', '复核中', 'In final approval')),
  approved: toStatusName(state('10', '已批准', 'Approved')),
  arranged: toStatusName(state('6', '待加装', 'Bunkering arranged')),
  underWay: toStatusName(state('7', '加装中', 'Bunkering')),
  done: toStatusName(state('8', '已完成', 'Completed')),
}
/** The states of approved samples. */
const laterStates = [states.approved, states.arranged, states.underWay, states.done, states.done]

const tons = bilingual('吨', 't')
const anchorage = bilingual('舟山秀山东锚地', 'Xiushan East anchorage, Zhoushan')

const tank = (id: string, oilTankName: string, safeTankVolume: number, stockNumber: number) => ({
  id,
  oilTankName,
  safeTankVolume,
  stockNumber,
})
const newOils = (index: number) => [
  {
    id: `oil-${index}-1`,
    oilName: bilingual('低硫重质燃料油', 'Very low sulphur fuel oil'),
    oilNameEn: 'Very low sulphur fuel oil',
    oilMarkReal: 'RMG 380',
    oilUnitName: tons,
    totalStockNumber: 412.6,
    applyNumber: 1250.5 - 50 * index,
    approvalNumber: null as number | null,
    lastBunkeringDate: dateInDays(-38 - 20 * index),
    recordMemo: index
      ? ''
      : bilingual(
          '含硫量不高于 0.5%，靠泊后先做兼容性试验，再与舱内存油混装。',
          'Sulphur at most 0.5 %. Test the compatibility after berthing, before it is mixed with the oil in the tanks.',
        ),
    oilTankDetails: [
      tank(`tank-${index}-1`, bilingual('1 号燃油舱（左）', 'Fuel oil tank 1 (port)'), 850.5, 208.3),
      tank(`tank-${index}-2`, bilingual('1 号燃油舱（右）', 'Fuel oil tank 1 (starboard)'), 850.5, 204.3),
      tank(`tank-${index}-3`, bilingual('燃油沉淀舱', 'Fuel oil settling tank'), 48, 0),
    ],
  },
  {
    id: `oil-${index}-2`,
    oilName: bilingual('船用轻柴油', 'Marine gas oil'),
    oilNameEn: 'Marine gas oil',
    oilMarkReal: 'DMA',
    oilUnitName: tons,
    totalStockNumber: 36,
    applyNumber: 80 - index,
    approvalNumber: null,
    lastBunkeringDate: '',
    recordMemo: '',
    oilTankDetails: [tank(`tank-${index}-4`, bilingual('轻柴油舱', 'Gas oil tank'), 130, 36)],
  },
]

/** The fields of an arranged bunkering. */
const arrangement = (index: number) => ({
  notifier: bilingual('采购员 王磊', 'Buyer Wang Lei'),
  noticeDate: dateInDays(-12 * index),
  bunkeringDate: dateInDays(3 - 12 * index),
  bunkeringAddress: anchorage,
  oilSupplierName: bilingual('海汇船用燃料（舟山）有限公司', 'Haihui Marine Fuels (Zhoushan)'),
  oilSupplierNameEn: 'Haihui Marine Fuels (Zhoushan)',
  bargeName: bilingual('海汇油 16', 'Haihui Oil 16'),
  shipRefuelingContact: bilingual('林国栋', 'Lin Guodong'),
  shipRefuelingContactTel: '13800000007',
})

export const bunkering: Area = (endpoints, fleet) => {
  const applications = newDocuments(fleet, {
    businessCode: 'OIL-APPLY-APPROVE',
    title: bilingual('加油申请', 'Bunker requisition'),
    count: 24,
    hoursApart: 12 * 24,
    createSample: ({ index, applicant, date }) => ({
      oilNameAndMark: newOils(index)
        .map((oil) => `${oil.oilName} ${oil.oilMarkReal}`)
        .join(comma),
      billNo: documentNumber('JY', date, 90 - index),
      voyageNumber: voyageNumber(date, 30 - index),
      applicant: applicant.signature,
      applyDate: date,
      estimateBunkeringDate: dateInDays(6 - 12 * index),
      estimateBunkeringAddress: anchorage,
      recordMemo: index
        ? ''
        : bilingual(
            '本次加满燃油舱，按每天约 20 吨计算可用两个月；如遇大风改在宁波加装。',
            'Fill the tanks: at some 20 t a day this lasts for two months. In a gale, at Ningbo instead.',
          ),
      appendixArray:
        index % 3
          ? ''
          : fleet.files.addSamples(
              bilingual('油舱测量记录.xls', 'Tank soundings.xls'),
              bilingual('加油计划.pdf', 'Bunkering plan.pdf'),
            ),
      budgetSubject: 'fuel-oil',
      oilDetails: newOils(index),
    }),
    summary: ({ oilDetails }) =>
      oilDetails
        .map((oil) => `${oil.oilName} ${oil.approvalNumber ?? oil.applyNumber} ${oil.oilUnitName}`)
        .join(comma),
    stateFields(documentState, approverIndex) {
      if (documentState !== 'waiting') return states[documentState]
      return approverIndex
        ? { ...states.confirming, approveStatus: '待复核', approveStatusEn: 'Awaiting final approval' }
        : { ...states.granting, approveStatus: '待审核', approveStatusEn: 'Awaiting approval' }
    },
    afterApproval: (index) => ({
      ...laterStates[index % laterStates.length],
      ...(index % laterStates.length && arrangement(index)),
    }),
  })
  for (const application of applications.all.slice(5))
    for (const oil of application.oilDetails) oil.approvalNumber = oil.applyNumber

  endpoints.get('/oilApply/query/getOilApplyStatusList', () => Object.values(states))
  endpoints.get(
    '/oilApply/query/getOilApplyPage',
    applications.list('statusType', {
      statusFlag: equals('statusFlag'),
      beginDate: notBefore('applyDate'),
      endDate: notAfter('applyDate'),
    }),
  )
  endpoints.get('/oilApply/query/getOilApplyDetail', applications.detail('oilBunkeringApplyId'))
  endpoints.post('/oilApply/api/saveOilApply', applications.save)
}
