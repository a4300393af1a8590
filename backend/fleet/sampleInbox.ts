import { bilingual, colon } from '../words.ts'
import type { Account, newShips } from './company.ts'
import type { newMessages, newTasks } from './inbox.ts'

/** Without a title, an area creates the task from its document. */
type SampleTask = [businessCode: string, title?: string, content?: string, status?: 'TO_BE_MORE']

/**
 * One task and one message of every kind. The id of the document is the code in lower case: "PURCHASE-SP-BILL" is about
 * the document "purchase-sp-bill".
 */
const officeTasks: SampleTask[] = [
  ['PURCHASE-SP-PURCHAS'],
  ['REPAIR-VOYAGE-PARITY'],
  [
    'CERTIFICATE-CRTWARNING',
    bilingual('船舶证书即将到期', 'Vessel certificate about to expire'),
    bilingual('国际防止空气污染证书', 'International Air Pollution Prevention Certificate'),
  ],
  ['OIL-APPLY-APPROVE'],
  ['MATERIEL-MAT-APPL'],
  ['CREW-INTERVIEW'],
  ['PURCHASE-SP-PARITY'],
  ['PURCHASE-SP-BILL'],
  // The client doesn't show this one.
  [
    'SERVICER-EVALUATION',
    bilingual('服务商待评价', 'Service provider to be evaluated'),
    bilingual('东屿船舶用品', 'Dongyu Ship Supplies'),
  ],
  ['DISPATCH-SHIP-SCHEDUL-PLAN'],
  ['NAVIGATION-APPLY'],
  ['REPAIR-VOYAGE-PROJECT'],
  ['REPAIR-VOYAGE-SETTLEMENT'],
  ['REPAIR-VOYAGE-APPL'],
  ['REPAIR-VOYAGE-ACCEPTANCE'],
  ['REPAIR-YARD-APPLY'],
  ['REPAIR-YARD-PROJECT'],
  ['REPAIR-YARD-PARITY'],
  ['REPAIR-YARD-ACCEPTANCE'],
  ['REPAIR-YARD-SETTLEMENT'],
  ['REPAIR-FINAL-REPORT'],
  ['REPAIR-QUALITY-FEEDBACK'],
  ['PURCHASE-MA-PARITY'],
  ['PURCHASE-MA-PURCHAS'],
  ['PURCHASE-MA-BILL'],
  ['PURCHASE-MAP-PARITY'],
  ['PURCHASE-MAP-PURCHAS'],
  ['PURCHASE-MAP-BILL'],
  ['OIL-PURCHASE-PARITY-CODE'],
  ['OIL-PURCHASE-MATERIALS-PURCHASE'],
  ['OIL-PURCHASE-SETTLE-CODE'],
  ['CREW-REWARDS-PUNISHMENTS'],
  ['CREW-BATCHSHIFTS'],
  [
    'CREW_TRAINING_RECORD',
    bilingual('培训记录待审核', 'Training record for review'),
    bilingual('船舶保安意识培训', 'Security awareness training'),
  ],
  [
    'CREW_REGULAR_ASSESSMENT',
    bilingual('平时考核待审核', 'Regular assessment for review'),
    bilingual('季度平时考核', 'Quarterly regular assessment'),
  ],
  ['SAFETY-ATTEND-BOARD-INSPECT'],
  ['WASTE-MATERIALS-REGISTER'],
  ['WASTE-MATERIALS-APPLY'],
  ['WASTE-MATERIALS-PARITY'],
  ['MATERIEL-MAT-CHECK'],
  ['SPAREPART-SP-CHECK'],
  [
    'CERTIFICATE-CRTDELAY',
    bilingual('船舶证书已过期', 'Vessel certificate expired'),
    bilingual('船舶卫生控制证书', 'Ship Sanitation Control Certificate'),
  ],
  [
    'CERTIFICATE-SURVEYWARNING',
    bilingual('证书检验窗口已开启', 'Survey window open'),
    bilingual('货船构造安全证书年度检验', 'Annual survey, Cargo Ship Safety Construction Certificate'),
  ],
  [
    'CERTIFICATE-SURVEYDELAY',
    bilingual('证书检验已超期', 'Survey overdue'),
    bilingual('载重线证书年度检验', 'Annual survey, Load Line Certificate'),
  ],
  [
    'SPAREPART-FB-ADD',
    bilingual('备件反馈待填写', 'Spare parts feedback to be filled in'),
    bilingual('燃油滤器滤芯尺寸不符', 'Fuel filter cartridges of the wrong size'),
  ],
  [
    'SPAREPART-FB-SUBMIT',
    bilingual('备件反馈待提交', 'Spare parts feedback to be submitted'),
    bilingual('缸套内径超差', 'Cylinder liner out of tolerance'),
  ],
  [
    'SPAREPART-FB-CONFIRM',
    bilingual('备件反馈待确认', 'Spare parts feedback to be confirmed'),
    bilingual('活塞环包装破损', 'Piston rings with damaged packing'),
  ],
  [
    'SPAREPART-FB-RETURN',
    bilingual('备件反馈已退回', 'Spare parts feedback returned'),
    bilingual('轴承型号不符', 'Bearings of the wrong type'),
  ],
  [
    'SPAREPART-FB-AUDIT-SUBMIT',
    bilingual('备件反馈待审核', 'Spare parts feedback for review'),
    bilingual('喷油嘴雾化不良', 'Injector nozzles atomise badly'),
  ],
  [
    'SPAREPART-FB-AUDIT-CONFIRM',
    bilingual('备件反馈审核待确认', 'Spare parts feedback review to be confirmed'),
    bilingual('水泵叶轮材质不符', 'Pump impeller of the wrong material'),
  ],
  [
    'SPAREPART-FEEDBACK-WORKFLOW',
    bilingual('备件反馈待审批', 'Spare parts feedback for review'),
    bilingual('增压器轴承寿命偏短', 'Turbocharger bearings wear out early'),
  ],
  ['ISM-FILE-CIRCULATION'],
  ['ISM_FOLLOWTHETAPE'],
]

/** The tasks of ship accounts by username. The technical manager has them as well. */
const shipTasks: { [username: string]: SampleTask[] } = {
  linguodong: [
    ['MAINTAIN-WORKORDER'],
    ['SPAREPART-IN-STORE'],
    ['REPAIR-SELF-APPLY'],
    ['REPAIR-SELF-ACCEPTANCE'],
    ['MAINTAIN-CHECKREPORT'],
    [
      'SPAREPART-SP-APPL',
      bilingual('备件申请待完善', 'Spare parts requisition to be completed'),
      bilingual('冷却水泵轴封', 'Shaft seal of the cooling pump'),
      'TO_BE_MORE',
    ],
  ],
  zhouhaitao: [
    ['MAINTAIN-WORKORDER-CONFIRM'],
    ['MAINTAIN-WORKORDER-SUBMIT'],
    ['MAINTAIN-WORKORDER-REPLY'],
    ['MAINTAIN-CHECKREPORT-CONFIRM'],
    ['MAINTAIN-CHECKREPORT-SUBMIT'],
    ['MAINTAIN-CHECKREPORT-REPLY'],
    ['SPAREPART-APPL-CONFIRM'],
    ['SPAREPART-APPL-SUBMIT'],
    [
      'SPASPAREPARTAPPL_NEWS',
      bilingual('备件申请已批准', 'Spare parts requisition approved'),
      bilingual('分油机摩擦片', 'Clutch lining of the purifier'),
    ],
    ['SPAREPART-IN-STORE-SUBMIT'],
    ['SPAREPART-CHECK-CONFIRM'],
    ['SPAREPART-CHECK-SUBMIT'],
  ],
}

/**
 * Adds the sample tasks. Returns a function that sends a message about each task. Call it when the areas have created
 * their tasks, because the messages have the same texts.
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
  const sendCallbacks: (() => void)[] = []
  const addTasks = (username: string, rows: [SampleTask, vesselName: string][]) =>
    rows.forEach(([[businessCode, messageTitle = '', content = '', status], vesselName], index) => {
      const businessId = businessCode.toLowerCase()
      const messageContent = `${vesselName}${colon}${content}`
      const item = { businessCode, businessId, messageTitle, messageContent, hoursAgo: 3 * index + 1 }
      if (messageTitle) tasks.add(username, item, status)
      sendCallbacks.push(() => {
        const { messageTitle, messageContent } =
          tasks.withCode(businessCode).find((task) => task.businessId === businessId) ?? item
        messages.send(username, { ...item, messageTitle, messageContent })
      })
    })

  const all = officeTasks.map((row, index): [SampleTask, string] => [
    row,
    ships[index % ships.length].vesselName,
  ])
  for (const [username, rows] of Object.entries(shipTasks)) {
    const tasksOfShip = rows.map((row): [SampleTask, string] => [
      row,
      person(username).ship?.vesselName ?? '',
    ])
    addTasks(username, tasksOfShip)
    all.push(...tasksOfShip)
  }
  addTasks('chenlixin', all)
  return () => {
    for (const send of sendCallbacks) send()
  }
}
