import { colon, say } from '../words.ts'
import type { Account, newShips } from './company.ts'
import type { newMessages, newTasks } from './inbox.ts'

type Row = [businessCode: string, title: string, about: string, status?: 'TO_BE_MORE']

/**
 * One task and one message of every kind there is. Each document has its code in lower case as its id: a task of
 * "PURCHASE-SP-BILL" is about the document "purchase-sp-bill". An area takes a task over by giving its document that
 * id and starting a workflow for it, or by giving the task anew with the document's own texts.
 */
const ashore: Row[] = [
  [
    'PURCHASE-SP-PURCHAS',
    say('备件采购单待审核', 'Spare parts purchase order for review'),
    say('主机高压油泵柱塞副 4 套', 'Main engine fuel pump plungers, 4 sets'),
  ],
  [
    'REPAIR-VOYAGE-PARITY',
    say('航修比价单待审核', 'Voyage repair price comparison for review'),
    say('废气锅炉水管检修', 'Exhaust gas boiler, water tubes'),
  ],
  [
    'CERTIFICATE-CRTWARNING',
    say('船舶证书即将到期', 'Vessel certificate about to expire'),
    say('国际防止空气污染证书', 'International Air Pollution Prevention Certificate'),
  ],
  [
    'OIL-APPLY-APPROVE',
    say('加油申请待审核', 'Bunker requisition for review'),
    say('低硫燃料油 380 吨', 'Low-sulphur fuel oil, 380 t'),
  ],
  [
    'MATERIEL-MAT-APPL',
    say('物料申请待审核', 'Material requisition for review'),
    say('甲板部第二季度物料', 'Deck materials, second quarter'),
  ],
  [
    'CREW-INTERVIEW',
    say('船员面试待审核', 'Crew interview for review'),
    say('二副应聘面试', 'Applicant for second officer'),
  ],
  [
    'PURCHASE-SP-PARITY',
    say('备件比价单待审核', 'Spare parts price comparison for review'),
    say('发电柴油机缸盖总成', 'Generator engine cylinder cover'),
  ],
  [
    'PURCHASE-SP-BILL',
    say('备件结算单待审核', 'Spare parts settlement for review'),
    say('分油机备件一批', 'Purifier parts'),
  ],
  // The client doesn't list this one.
  [
    'SERVICER-EVALUATION',
    say('服务商待评价', 'Service provider to be evaluated'),
    say('东屿船舶用品', 'Dongyu Ship Supplies'),
  ],
  [
    'DISPATCH-SHIP-SCHEDUL-PLAN',
    say('排船计划待审核', 'Vessel schedule for review'),
    say('下月电煤运输排船计划', "Next month's coal transport"),
  ],
  [
    'NAVIGATION-APPLY',
    say('航海资料申请待审核', 'Publications requisition for review'),
    say('新版海图及航路指南', 'New charts and sailing directions'),
  ],
  [
    'REPAIR-VOYAGE-PROJECT',
    say('航修工程单待审核', 'Voyage repair project for review'),
    say('克令吊钢丝绳更换', 'Crane wires to be renewed'),
  ],
  [
    'REPAIR-VOYAGE-SETTLEMENT',
    say('航修结算单待审核', 'Voyage repair settlement for review'),
    say('主机增压器解体保养', 'Turbocharger overhaul'),
  ],
  [
    'REPAIR-VOYAGE-APPL',
    say('航修申请单待审核', 'Voyage repair application for review'),
    say('压载泵机械密封渗漏', 'Ballast pump seal leaks'),
  ],
  [
    'REPAIR-VOYAGE-ACCEPTANCE',
    say('航修验收单待审核', 'Voyage repair acceptance for review'),
    say('雷达磁控管更换', 'Radar magnetron renewed'),
  ],
  [
    'REPAIR-YARD-APPLY',
    say('厂修申请单待审核', 'Yard repair application for review'),
    say('特别检验进坞修理', 'Docking for special survey'),
  ],
  [
    'REPAIR-YARD-PROJECT',
    say('厂修工程单待审核', 'Yard repair project for review'),
    say('船壳除锈油漆工程', 'Hull blasting and painting'),
  ],
  [
    'REPAIR-YARD-PARITY',
    say('厂修比价单待审核', 'Yard repair price comparison for review'),
    say('特别检验进坞修理', 'Docking for special survey'),
  ],
  [
    'REPAIR-YARD-ACCEPTANCE',
    say('厂修验收单待审核', 'Yard repair acceptance for review'),
    say('艉轴密封换新', 'Stern tube seal renewed'),
  ],
  [
    'REPAIR-YARD-SETTLEMENT',
    say('厂修结算单待审核', 'Yard repair settlement for review'),
    say('上坞修理工程结算', 'Docking repairs'),
  ],
  [
    'REPAIR-FINAL-REPORT',
    say('修理总结待审核', 'Repair report for review'),
    say('年度厂修总结报告', "The year's yard repairs"),
  ],
  [
    'REPAIR-QUALITY-FEEDBACK',
    say('修理质量反馈待审核', 'Repair quality feedback for review'),
    say('增压器修后振动偏大', 'Turbocharger vibrates after the repair'),
  ],
  [
    'PURCHASE-MA-PARITY',
    say('物料比价单待审核', 'Material price comparison for review'),
    say('缆绳与油漆', 'Ropes and paint'),
  ],
  [
    'PURCHASE-MA-PURCHAS',
    say('物料采购单待审核', 'Material purchase order for review'),
    say('系泊缆绳 6 根', 'Mooring ropes, 6 lengths'),
  ],
  [
    'PURCHASE-MA-BILL',
    say('物料结算单待审核', 'Material settlement for review'),
    say('劳保用品一批', 'Protective equipment'),
  ],
  [
    'PURCHASE-MAP-PARITY',
    say('航海资料比价单待审核', 'Publications price comparison for review'),
    say('年度海图改正服务', "The year's chart corrections"),
  ],
  [
    'PURCHASE-MAP-PURCHAS',
    say('航海资料采购单待审核', 'Publications purchase order for review'),
    say('航海天文历', 'Nautical almanac'),
  ],
  [
    'PURCHASE-MAP-BILL',
    say('航海资料结算单待审核', 'Publications settlement for review'),
    say('电子海图年费', 'Electronic charts, yearly fee'),
  ],
  [
    'OIL-PURCHASE-PARITY-CODE',
    say('油品比价单待审核', 'Oil price comparison for review'),
    say('船用轻柴油 120 吨', 'Marine gas oil, 120 t'),
  ],
  [
    'OIL-PURCHASE-MATERIALS-PURCHASE',
    say('油品采购单待审核', 'Oil purchase order for review'),
    say('气缸油 20 桶', 'Cylinder oil, 20 drums'),
  ],
  [
    'OIL-PURCHASE-SETTLE-CODE',
    say('油品结算单待审核', 'Oil settlement for review'),
    say('低硫燃料油 350 吨', 'Low-sulphur fuel oil, 350 t'),
  ],
  [
    'CREW-REWARDS-PUNISHMENTS',
    say('奖惩单待审核', 'Reward or penalty for review'),
    say('防台表现突出奖励', 'Reward for good work in the typhoon'),
  ],
  [
    'CREW-BATCHSHIFTS',
    say('换班计划待审核', 'Crew change plan for review'),
    say('下月换班 6 人', '6 people change next month'),
  ],
  [
    'CREW_TRAINING_RECORD',
    say('培训记录待审核', 'Training record for review'),
    say('船舶保安意识培训', 'Security awareness training'),
  ],
  [
    'CREW_REGULAR_ASSESSMENT',
    say('平时考核待审核', 'Regular assessment for review'),
    say('第一季度平时考核', 'First quarter'),
  ],
  [
    'SAFETY-ATTEND-BOARD-INSPECT',
    say('登轮检查待审核', 'On-board inspection for review'),
    say('防污染专项登轮检查', 'Pollution prevention'),
  ],
  [
    'WASTE-MATERIALS-REGISTER',
    say('废旧物资登记待审核', 'Waste materials register for review'),
    say('更换下的旧缆绳', 'Old mooring ropes'),
  ],
  [
    'WASTE-MATERIALS-APPLY',
    say('废旧物资申请待审核', 'Waste materials application for review'),
    say('废旧铜件处理', 'Old copper parts'),
  ],
  [
    'WASTE-MATERIALS-PARITY',
    say('废旧物资比价单待审核', 'Waste materials price comparison for review'),
    say('废钢 3.2 吨', 'Scrap steel, 3.2 t'),
  ],
  [
    'MATERIEL-MAT-CHECK',
    say('物料盘点待审核', 'Material stock check for review'),
    say('年中物料盘点', 'Mid-year count'),
  ],
  [
    'SPAREPART-SP-CHECK',
    say('备件盘点待审核', 'Spare parts stock check for review'),
    say('年中备件盘点', 'Mid-year count'),
  ],
  [
    'CERTIFICATE-CRTDELAY',
    say('船舶证书已过期', 'Vessel certificate expired'),
    say('船舶卫生控制证书', 'Ship Sanitation Control Certificate'),
  ],
  [
    'CERTIFICATE-SURVEYWARNING',
    say('证书检验窗口将至', 'Survey window about to open'),
    say('货船构造安全证书年度检验', 'Annual survey, Cargo Ship Safety Construction Certificate'),
  ],
  [
    'CERTIFICATE-SURVEYDELAY',
    say('证书检验已超期', 'Survey overdue'),
    say('载重线证书年度检验', 'Annual survey, Load Line Certificate'),
  ],
  [
    'SPAREPART-FB-ADD',
    say('备件反馈待填写', 'Spare parts feedback to be filled in'),
    say('燃油滤器滤芯尺寸不符', 'Fuel filter cartridges of the wrong size'),
  ],
  [
    'SPAREPART-FB-SUBMIT',
    say('备件反馈待提交', 'Spare parts feedback to be submitted'),
    say('缸套内径超差', 'Cylinder liner out of tolerance'),
  ],
  [
    'SPAREPART-FB-CONFIRM',
    say('备件反馈待确认', 'Spare parts feedback to be confirmed'),
    say('活塞环包装破损', 'Piston rings with damaged packing'),
  ],
  [
    'SPAREPART-FB-RETURN',
    say('备件反馈已退回', 'Spare parts feedback returned'),
    say('轴承型号不符', 'Bearings of the wrong type'),
  ],
  [
    'SPAREPART-FB-AUDIT-SUBMIT',
    say('备件反馈待审核', 'Spare parts feedback for review'),
    say('喷油嘴雾化不良', 'Injector nozzles atomise badly'),
  ],
  [
    'SPAREPART-FB-AUDIT-CONFIRM',
    say('备件反馈审核待确认', 'Spare parts feedback review to be confirmed'),
    say('水泵叶轮材质不符', 'Pump impeller of the wrong material'),
  ],
  [
    'SPAREPART-FEEDBACK-WORKFLOW',
    say('备件反馈待审批', 'Spare parts feedback for review'),
    say('增压器轴承寿命偏短', 'Turbocharger bearings wear out early'),
  ],
  [
    'ISM-FILE-CIRCULATION',
    say('体系文件待接收', 'System document to be received'),
    say('船舶应急部署表修订', 'Muster list, revised'),
  ],
  [
    'ISM_FOLLOWTHETAPE',
    say('随拍随传有新记录', 'New photo record'),
    say('舷梯安全网系固不牢', 'Gangway safety net loose'),
  ],
]

/** What the ship's own people have to do as well, each on the ship of who is named. */
const aboard: { [username: string]: Row[] } = {
  linguodong: [
    [
      'MAINTAIN-WORKORDER',
      say('工单报告待填写', 'Work order report to be filled in'),
      say('主机 2 号缸吊缸检修', 'Overhaul of main engine cylinder 2'),
    ],
    [
      'SPAREPART-IN-STORE',
      say('备件待入库', 'Spare parts to be received'),
      say('燃油滤器滤芯 12 只', 'Fuel filter cartridges, 12 pcs'),
    ],
    [
      'REPAIR-SELF-APPLY',
      say('自修申请单待确认', 'Crew repair application to be confirmed'),
      say('生活污水泵自修', 'Sewage pump'),
    ],
    [
      'REPAIR-SELF-ACCEPTANCE',
      say('自修验收单待确认', 'Crew repair acceptance to be confirmed'),
      say('舱底泵自修验收', 'Bilge pump'),
    ],
    [
      'MAINTAIN-CHECKREPORT',
      say('检查性报告待填写', 'Inspection report to be filled in'),
      say('机舱月度安全检查', 'Monthly safety inspection, engine room'),
      'TO_BE_MORE',
    ],
    [
      'SPAREPART-SP-APPL',
      say('备件申请待完善', 'Spare parts requisition to be completed'),
      say('冷却水泵轴封', 'Cooling pump shaft seal'),
      'TO_BE_MORE',
    ],
  ],
  zhouhaitao: [
    [
      'MAINTAIN-WORKORDER-CONFIRM',
      say('工单报告待确认', 'Work order report to be confirmed'),
      say('应急发电机启动试验', 'Emergency generator, starting test'),
    ],
    [
      'MAINTAIN-WORKORDER-SUBMIT',
      say('工单报告待提交岸基', 'Work order report to be submitted ashore'),
      say('舵机液压油更换', 'Steering gear, hydraulic oil renewed'),
    ],
    [
      'MAINTAIN-WORKORDER-REPLY',
      say('工单报告待批复', 'Work order report awaits a reply'),
      say('锚机刹车片更换', 'Windlass, brake lining renewed'),
    ],
    [
      'MAINTAIN-CHECKREPORT-CONFIRM',
      say('检查性报告待确认', 'Inspection report to be confirmed'),
      say('防污染设备检查', 'Pollution prevention equipment'),
    ],
    [
      'MAINTAIN-CHECKREPORT-SUBMIT',
      say('检查性报告待提交岸基', 'Inspection report to be submitted ashore'),
      say('货舱水密检查', 'Weathertightness of the holds'),
    ],
    [
      'MAINTAIN-CHECKREPORT-REPLY',
      say('检查性报告待批复', 'Inspection report awaits a reply'),
      say('机舱月度安全检查', 'Monthly safety inspection, engine room'),
    ],
    [
      'SPAREPART-APPL-CONFIRM',
      say('备件申请待确认', 'Spare parts requisition to be confirmed'),
      say('主机排气阀 2 只', 'Main engine exhaust valves, 2 pcs'),
    ],
    [
      'SPAREPART-APPL-SUBMIT',
      say('备件申请待提交岸基', 'Spare parts requisition to be submitted ashore'),
      say('发电机调压板', 'Generator voltage regulator'),
    ],
    [
      'SPASPAREPARTAPPL_NEWS',
      say('备件申请已批准', 'Spare parts requisition approved'),
      say('分油机摩擦片', 'Purifier clutch lining'),
    ],
    [
      'SPAREPART-IN-STORE-SUBMIT',
      say('备件入库待确认', 'Spare parts receipt to be confirmed'),
      say('喷油器偶件 6 套', 'Injector nozzles, 6 sets'),
    ],
    [
      'SPAREPART-CHECK-CONFIRM',
      say('备件盘点待确认', 'Spare parts stock check to be confirmed'),
      say('甲板备件盘点', 'Deck spares'),
    ],
    [
      'SPAREPART-CHECK-SUBMIT',
      say('备件盘点待提交岸基', 'Spare parts stock check to be submitted ashore'),
      say('第一季度备件盘点', 'First quarter'),
    ],
  ],
}

/**
 * Gives the technical manager one of everything, and the ship's people what is theirs. Gives back what tells them of
 * it, for when the areas have put their documents' own words into the tasks.
 */
export function fillInbox({
  tasks,
  messages,
  ships,
  person,
}: {
  tasks: ReturnType<typeof newTasks>
  messages: ReturnType<typeof newMessages>
  ships: ReturnType<typeof newShips>
  person: (username: string) => Account
}) {
  const news: (() => void)[] = []
  const fill = (username: string, rows: [Row, vesselName: string][]) =>
    rows.forEach(([[businessCode, messageTitle, about, status], vesselName], index) => {
      const businessId = businessCode.toLowerCase()
      const messageContent = `${vesselName}${colon}${about}`
      const matter = { businessCode, businessId, messageTitle, messageContent, hoursAgo: 3 * index + 1 }
      tasks.give(username, matter, status)
      news.push(() => {
        const { messageTitle, messageContent } =
          tasks.of(businessCode).find((task) => task.businessId === businessId) ?? matter
        messages.tell(username, { ...matter, messageTitle, messageContent })
      })
    })

  const all = ashore.map((row, index): [Row, string] => [row, ships[index % ships.length].vesselName])
  for (const [username, rows] of Object.entries(aboard)) {
    const own = rows.map((row): [Row, string] => [row, person(username).ship?.vesselName ?? ''])
    fill(username, own)
    all.push(...own)
  }
  fill('chenlixin', all)
  return () => {
    for (const tell of news) tell()
  }
}
