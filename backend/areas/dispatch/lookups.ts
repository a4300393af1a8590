import type { Area } from '../../area.ts'
import { approvalStates, state, toStateOption } from '../../states.ts'
import { bilingual } from '../../words.ts'

export const reportTypes = [
  ['departure', '离港报', 'Departure report'],
  ['noon', '中午报', 'Noon report'],
  ['anchorage', '抵锚地报', 'Arrival at anchorage'],
  ['anchored', '锚泊安全日报', 'Daily report at anchor'],
  ['berthing', '靠泊报', 'Berthing report'],
  ['port', '在港作业日报', 'Daily port report'],
  ['area', '重点航区航行报', 'Critical area report'],
  ['bunkering', '加油报', 'Bunkering report'],
  ['special', '特殊情况报', 'Special report'],
  ['delivery', '交船报', 'Delivery report'],
  ['redelivery', '还船报', 'Redelivery report'],
].map(([billTypeId, billName, billNameEn]) => ({ billTypeId, billName, billNameEn }))

export const supplyStates = {
  draft: state('0', '待提交', 'To be submitted'),
  waiting: state('1', '待初审', 'To be reviewed'),
  underWay: state('2', '审核中', 'In approval'),
  returned: state('3', '已退回', 'Returned'),
  approved: state('4', '已批准', 'Approved'),
}

export const plants = [
  ['zhoushan', '舟山电厂', 'Zhoushan Power Plant'],
  ['jiaxing', '嘉兴电厂', 'Jiaxing Power Plant'],
  ['taizhou', '台州第二电厂', 'Taizhou Power Plant 2'],
  ['wenzhou', '温州电厂', 'Wenzhou Power Plant'],
].map(([id, powerPlantName, powerPlantNameEn]) => ({ id, powerPlantName, powerPlantNameEn }))

/** Three loading ports and a discharging port. */
export const ports = [
  bilingual('秦皇岛', 'Qinhuangdao'),
  bilingual('黄骅港', 'Huanghua'),
  bilingual('曹妃甸', 'Caofeidian'),
  bilingual('舟山', 'Zhoushan'),
]

/** Returns a month such as "2026-03". */
export function month(offset: number) {
  const now = new Date()
  return new Date(now.getFullYear(), now.getMonth() + offset, 15).toLocaleDateString('sv-SE').slice(0, 7)
}

/** The power plants, and the other option lists of the dispatchers. */
export const dispatchLookups: Area = (endpoints) => {
  for (const kind of ['DynamicReport', 'LogAbstract', 'VoyageCommand'])
    endpoints.get(`/dispatch${kind}Info/query/getStatusList`, () => Object.values(approvalStates))
  endpoints.get('/dispatchDynamicReportInfo/query/getBillTypeList', () => reportTypes)
  endpoints.get('/dispatchPowerPlantInfo/query/getPowerPlantInfo', () => plants)
  endpoints.get('/navigationApplyPur/query/getStatusListBy', () =>
    Object.values(supplyStates).map(toStateOption),
  )
}
