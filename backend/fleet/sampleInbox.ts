import type { Fleet } from './index.ts'

type Row = [businessCode: string, title: string, about: string, status?: 'RETURN' | 'TO_BE_MORE']

/**
 * One task and one message of every kind there is. Each document has its code in lower case as its id: a task of
 * "PURCHASE-SP-BILL" is about the document "purchase-sp-bill". An area takes a task over by giving its document that
 * id and starting a workflow for it, or by giving the task anew with the document's own texts.
 */
const ashore: Row[] = [
  ['PURCHASE-SP-PURCHAS', '备件采购单待审核', '主机高压油泵柱塞副 4 套'],
  ['REPAIR-VOYAGE-PARITY', '航修比价单待审核', '废气锅炉水管检修'],
  ['CERTIFICATE-CRTWARNING', '船舶证书即将到期', '国际防止空气污染证书'],
  ['OIL-APPLY-APPROVE', '加油申请待审核', '低硫燃料油 380 吨'],
  ['MATERIEL-MAT-APPL', '物料申请待审核', '甲板部第二季度物料'],
  ['CREW-INTERVIEW', '船员面试待审核', '二副应聘面试'],
  ['PURCHASE-SP-PARITY', '备件比价单待审核', '发电柴油机缸盖总成'],
  ['PURCHASE-SP-BILL', '备件结算单待审核', '分油机备件一批'],
  // The client doesn't list this one.
  ['SERVICER-EVALUATION', '服务商待评价', '东屿船舶用品'],
  ['DISPATCH-SHIP-SCHEDUL-PLAN', '排船计划待审核', '下月电煤运输排船计划'],
  ['NAVIGATION-APPLY', '航海资料申请待审核', '新版海图及航路指南'],
  ['REPAIR-VOYAGE-PROJECT', '航修工程单待审核', '克令吊钢丝绳更换'],
  ['REPAIR-VOYAGE-SETTLEMENT', '航修结算单待审核', '主机增压器解体保养'],
  ['REPAIR-VOYAGE-APPL', '航修申请单待审核', '压载泵机械密封渗漏'],
  ['REPAIR-VOYAGE-ACCEPTANCE', '航修验收单待审核', '雷达磁控管更换'],
  ['REPAIR-YARD-APPLY', '厂修申请单待审核', '特别检验进坞修理'],
  ['REPAIR-YARD-PROJECT', '厂修工程单待审核', '船壳除锈油漆工程'],
  ['REPAIR-YARD-PARITY', '厂修比价单待审核', '特别检验进坞修理'],
  ['REPAIR-YARD-ACCEPTANCE', '厂修验收单待审核', '艉轴密封换新'],
  ['REPAIR-YARD-SETTLEMENT', '厂修结算单待审核', '上坞修理工程结算'],
  ['REPAIR-FINAL-REPORT', '修理总结待审核', '年度厂修总结报告'],
  ['REPAIR-QUALITY-FEEDBACK', '修理质量反馈待审核', '增压器修后振动偏大'],
  ['PURCHASE-MA-PARITY', '物料比价单待审核', '缆绳与油漆'],
  ['PURCHASE-MA-PURCHAS', '物料采购单待审核', '系泊缆绳 6 根'],
  ['PURCHASE-MA-BILL', '物料结算单待审核', '劳保用品一批'],
  ['PURCHASE-MAP-PARITY', '航海资料比价单待审核', '年度海图改正服务'],
  ['PURCHASE-MAP-PURCHAS', '航海资料采购单待审核', '航海天文历'],
  ['PURCHASE-MAP-BILL', '航海资料结算单待审核', '电子海图年费'],
  ['OIL-PURCHASE-PARITY-CODE', '油品比价单待审核', '船用轻柴油 120 吨'],
  ['OIL-PURCHASE-MATERIALS-PURCHASE', '油品采购单待审核', '气缸油 20 桶'],
  ['OIL-PURCHASE-SETTLE-CODE', '油品结算单待审核', '低硫燃料油 350 吨'],
  ['CREW-REWARDS-PUNISHMENTS', '奖惩单待审核', '防台表现突出奖励'],
  ['CREW-BATCHSHIFTS', '换班计划待审核', '下月换班 6 人'],
  ['CREW_TRAINING_RECORD', '培训记录待审核', '船舶保安意识培训'],
  ['CREW_REGULAR_ASSESSMENT', '平时考核待审核', '第一季度平时考核'],
  ['SAFETY-ATTEND-BOARD-INSPECT', '登轮检查待审核', '防污染专项登轮检查'],
  ['WASTE-MATERIALS-REGISTER', '废旧物资登记待审核', '更换下的旧缆绳'],
  ['WASTE-MATERIALS-APPLY', '废旧物资申请待审核', '废旧铜件处理'],
  ['WASTE-MATERIALS-PARITY', '废旧物资比价单待审核', '废钢 3.2 吨'],
  ['MATERIEL-MAT-CHECK', '物料盘点待审核', '年中物料盘点'],
  ['SPAREPART-SP-CHECK', '备件盘点待审核', '年中备件盘点'],
  ['CERTIFICATE-CRTDELAY', '船舶证书已过期', '船舶卫生控制证书'],
  ['CERTIFICATE-SURVEYWARNING', '证书检验窗口将至', '货船构造安全证书年度检验'],
  ['CERTIFICATE-SURVEYDELAY', '证书检验已超期', '载重线证书年度检验'],
  ['SPAREPART-FB-ADD', '备件反馈待填写', '燃油滤器滤芯尺寸不符'],
  ['SPAREPART-FB-SUBMIT', '备件反馈待提交', '缸套内径超差'],
  ['SPAREPART-FB-CONFIRM', '备件反馈待确认', '活塞环包装破损'],
  ['SPAREPART-FB-RETURN', '备件反馈已退回', '轴承型号不符'],
  ['SPAREPART-FB-AUDIT-SUBMIT', '备件反馈待审核', '喷油嘴雾化不良'],
  ['SPAREPART-FB-AUDIT-CONFIRM', '备件反馈审核待确认', '水泵叶轮材质不符'],
  ['SPAREPART-FEEDBACK-WORKFLOW', '备件反馈待审批', '增压器轴承寿命偏短'],
  ['ISM-FILE-CIRCULATION', '体系文件待接收', '船舶应急部署表修订'],
  ['ISM_FOLLOWTHETAPE', '随拍随传有新记录', '舷梯安全网系固不牢'],
]

/** What the ship's own people have to do as well, each on the ship of who is named. */
const aboard: { [username: string]: Row[] } = {
  linguodong: [
    ['MAINTAIN-WORKORDER', '工单报告待填写', '主机 2 号缸吊缸检修'],
    ['SPAREPART-IN-STORE', '备件待入库', '燃油滤器滤芯 12 只'],
    ['MAINTAIN-CHECKREPORT-EDIT', '检查性报告待修改', '机舱月度安全检查', 'RETURN'],
    ['SPAREPART-APPL-RETURN', '备件申请已退回', '空压机阀片', 'RETURN'],
    ['SPAREPART-CHECK-RETURN', '备件盘点已退回', '机舱备件库盘点', 'RETURN'],
    ['REPAIR-SELF-APPLY', '自修申请单待确认', '生活污水泵自修'],
    ['REPAIR-SELF-ACCEPTANCE', '自修验收单待确认', '舱底泵自修验收'],
    ['MAINTAIN-CHECKREPORT', '检查性报告待填写', '救生设备周检', 'TO_BE_MORE'],
    ['SPAREPART-SP-APPL', '备件申请待完善', '冷却水泵轴封', 'TO_BE_MORE'],
  ],
  zhouhaitao: [
    ['MAINTAIN-WORKORDER-CONFIRM', '工单报告待确认', '应急发电机启动试验'],
    ['MAINTAIN-WORKORDER-SUBMIT', '工单报告待提交岸基', '舵机液压油更换'],
    ['MAINTAIN-WORKORDER-REPLY', '工单报告待批复', '锚机刹车片更换'],
    ['MAINTAIN-CHECKREPORT-CONFIRM', '检查性报告待确认', '消防设备月检'],
    ['MAINTAIN-CHECKREPORT-SUBMIT', '检查性报告待提交岸基', '防污染设备检查'],
    ['MAINTAIN-CHECKREPORT-REPLY', '检查性报告待批复', '货舱水密检查'],
    ['MAINTAIN-CHECKREPORT-MSG', '检查性报告已批复', '系泊设备检查'],
    ['SPAREPART-APPL-CONFIRM', '备件申请待确认', '主机排气阀 2 只'],
    ['SPAREPART-APPL-SUBMIT', '备件申请待提交岸基', '发电机调压板'],
    ['SPASPAREPARTAPPL_NEWS', '备件申请已批准', '分油机摩擦片'],
    ['SPAREPART-IN-STORE-SUBMIT', '备件入库待确认', '喷油器偶件 6 套'],
    ['SPAREPART-CHECK-CONFIRM', '备件盘点待确认', '甲板备件盘点'],
    ['SPAREPART-CHECK-SUBMIT', '备件盘点待提交岸基', '第一季度备件盘点'],
  ],
}

/** Gives the technical manager one of everything, and the ship's people what is theirs. */
export function fillInbox({ tasks, messages, ships, person }: Fleet) {
  const fill = (username: string, rows: [Row, vesselName: string][]) =>
    rows.forEach(([[businessCode, messageTitle, about, status], vesselName], index) => {
      const businessId = businessCode.toLowerCase()
      const messageContent = `${vesselName}：${about}`
      const matter = { businessCode, businessId, messageTitle, messageContent, hoursAgo: 3 * index + 1 }
      tasks.give(username, matter, status)
      messages.tell(username, matter)
    })

  const all = ashore.map((row, index): [Row, string] => [row, ships[index % ships.length].vesselName])
  for (const [username, rows] of Object.entries(aboard)) {
    const own = rows.map((row): [Row, string] => [row, person(username).ship?.vesselName ?? ''])
    fill(username, own)
    all.push(...own)
  }
  fill('chenlixin', all)
}
