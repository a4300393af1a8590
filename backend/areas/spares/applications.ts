import { type Asked, byId, from, mentions, page, rowsIn, same, text, until } from '../../answers.ts'
import type { Area } from '../../area.ts'
import { day } from '../../dates.ts'
import type { Account } from '../../fleet/company.ts'
import type { Fleet } from '../../fleet/index.ts'
import { deviceOf, spareOf } from '../../fleet/stores.ts'
import type { Standing } from '../../fleet/workflow.ts'
import { colon, comma, say } from '../../words.ts'

const state = (status: string, statusName: string, statusNameEn: string) => ({
  status,
  statusName,
  statusNameEn,
})
/** The states of an application in the order of its way. */
const states = [
  state('1', '待提交', 'To be submitted'),
  state('11', '待完善', 'To be completed'),
  state('3', '待确认', 'To be confirmed'),
  state('7', '待提交岸基', 'To be submitted ashore'),
  state('8', '审核中', 'In approval'),
  state('9', '已批准', 'Approved'),
  state('12', '已退回', 'Returned'),
]
/** What waits for somebody aboard. */
const withShip = ['1', '11', '3', '7', '12']

/** A line about a spare part of the stock. */
const part = (
  spCode: string,
  applQuantity: number,
  applyUnitPrice: number | null,
  more: { storeQuantity?: number; inStoreQuantity?: number; outStoreQuantity?: number; remark?: string } = {},
) => ({
  id: '',
  ...spareOf(spCode),
  storeQuantity: 0,
  applQuantity,
  applyUnitPrice,
  verifyQuantity: applQuantity,
  inStoreQuantity: null,
  outStoreQuantity: null,
  remark: '',
  appendixId: '',
  ...more,
})

/** Each device with what is asked for it. */
const devices = [
  {
    about: say('冷却水泵轴封', 'Shaft seal of the cooling pump'),
    device: deviceOf('cooling-pump-2'),
    parts: [part('CLB-1503', 2, 460, { storeQuantity: 1 })],
  },
  {
    about: say('空压机阀片', 'Valve plates of the air compressor'),
    device: deviceOf('starting-air-1'),
    parts: [part('KY60-V2-0031', 8, 630), part('KY60-V2-0034', 16, null)],
  },
  {
    about: say('主机排气阀 2 只', 'Two exhaust valves of the main engine'),
    device: deviceOf('engine'),
    parts: [
      part('HR32-0318', 2, 5820.5, { storeQuantity: 1, inStoreQuantity: 4, outStoreQuantity: 3 }),
      part('HR32-0321', 2, 1.2, {
        remark: say('与排气阀配对研磨后供船', 'To be lapped in with the exhaust valves before delivery'),
      }),
    ],
  },
  {
    about: say('发电机调压板', 'Voltage regulator of the generator'),
    device: deviceOf('generator-2'),
    parts: [part('HR17-AVR-02', 1, 12.5)],
  },
  {
    about: say('分油机摩擦片', 'Clutch lining of the purifier'),
    device: deviceOf('purifier-1'),
    parts: [part('FY25-0611', 4, 318, { storeQuantity: 2 })],
  },
]

/** Those that the ship has tasks for, with what each stands at. */
const awaited = [
  ['sparepart-sp-appl', '11'],
  ['sparepart-appl-return', '12'],
  ['sparepart-appl-confirm', '3'],
  ['sparepart-appl-submit', '7'],
  ['spasparepartappl_news', '9'],
]
const applicants = ['linguodong', 'hujianping', 'luozhiyuan', 'songliqun', 'handong']
const approvers = ['chenlixin', 'gaomingyuan']

function newApplication(fleet: Fleet, index: number) {
  const { company, files, person } = fleet
  const [applId, status] = awaited[index] ?? [`spare-application-${index}`, index % 6 === 4 ? '1' : '8']
  const by = person(applicants[index < 8 ? 0 : index % applicants.length])
  const wanted = Array.from(
    { length: index % 4 === 2 ? 2 : 1 },
    (_, place) => devices[(index + Math.floor(index / 5) + 3 * place) % devices.length],
  )
  const info = {
    applId,
    applNo: status === '1' ? '' : `BJ-2026-${String(412 - 6 * index).padStart(4, '0')}`,
    compId: company.compId,
    vesselId: by.ship?.vesselId,
    vesselName: by.ship?.vesselName,
    deptId: by.dept.deptId,
    deptNo: by.dept.deptName,
    applUserName: `${by.role.roleName} ${by.staffName}`,
    applOperateDate: day(-2 * index),
    applTypeId: index % 3 === 2 ? '2' : '1',
    title: wanted[0].about,
    deviceName: wanted.map(({ device }) => device.deviceName).join(comma),
    demandDate: day(35 - index),
    demandPlace: say('舟山港老塘山港区', 'Laotangshan, Port of Zhoushan'),
    remark:
      index % 3 === 2
        ? say(
            '现有备件仅够一次更换，下一航次为远洋航线，请在开航前两天送到船上。',
            'What is left is enough for one renewal, and an ocean voyage is next. Please deliver two days before departure.',
          )
        : '',
    subjectId: 'maintenance,spares',
    subjectName: say('船舶维护费/备件费', 'Ship maintenance/Spare parts'),
    appendixId:
      index % 3 === 2
        ? files.samples(say('磨损照片.png', 'Wear.png'), say('测量记录.xls', 'Measurements.xls'))
        : '',
    workFlowId: '',
    firstAuditFlag: '0',
    approveStatus: '',
    approveStatusEn: '',
    ...byId(states, status, 'status'),
  }
  const details = wanted.map(
    ({ device: { deviceId, deviceName, deviceModel, leaveFacCode, manufacturer }, parts }, place) => ({
      parentDeviceId: deviceId,
      deviceName,
      deviceModel,
      leaveFacCode,
      manufacturer,
      accepter: null,
      shipSupplyDate: null,
      shipSupplyPlace: null,
      details: parts.map((line, number) => ({
        ...line,
        id: `${applId}-${place}-${number}`,
        appendixId: number ? '' : files.samples(say('图纸.pdf', 'Drawing.pdf')),
      })),
    }),
  )
  return { info, details, by }
}
type Application = ReturnType<typeof newApplication>

const stands: Record<Standing, string> = { waiting: '8', returned: '12', approved: '9' }

/** Lays an application before the office. Its first approver may still write on its lines. */
function handIn({ workflow }: Fleet, { info, by }: Application, hoursAgo?: number, approvals?: number) {
  let isFirst = true
  info.workFlowId = workflow.start({
    businessKey: info.applId,
    businessCode: 'SPAREPART-SP-APPL',
    title: say('备件申请', 'Spare parts application'),
    content: `${info.vesselName}${colon}${info.title}`,
    by: by.username,
    steps: approvers,
    hoursAgo,
    approvals,
    moved(standing) {
      const waits = standing === 'waiting'
      Object.assign(info, {
        firstAuditFlag: waits && isFirst ? '1' : '0',
        approveStatus: waits ? '待审核' : '',
        approveStatusEn: waits ? 'Awaiting approval' : '',
        ...byId(states, stands[standing], 'status'),
      })
      isFirst = false
    },
  })
}

/** What the ships apply for: spare parts. */
export const applications: Area = (endpoints, fleet) => {
  const { workflow, histories } = fleet
  const applications = Array.from({ length: 34 }, (_, index) => newApplication(fleet, index))
  applications.forEach((application, index) => {
    const { status } = application.info
    if (status === '8') handIn(fleet, application, 30 * (index - 5) + 2, index < 9 ? 0 : index < 12 ? 1 : 2)
  })
  const infos = applications.map(({ info }) => info)
  const find = (applId: unknown) => {
    const info = byId(infos, applId, 'applId')
    return applications[infos.indexOf(info)]
  }

  const waitsFor = ({ applId, status }: Application['info'], account: Account) =>
    account.ship ? withShip.includes(status) : Boolean(workflow.taskFor(applId, account))
  endpoints.get('/sparepartApplInfo/query/selectPage', (asked, account) => {
    const own = infos.filter(({ vesselId }) => account.vessels.some((ship) => ship.vesselId === vesselId))
    return page(own, asked, {
      vesselId: same('vesselId'),
      deptId: same('deptId'),
      searchKeyword: mentions('applNo', 'deviceName', 'title', 'applUserName'),
      queryType: (info, handling) => (handling === '1') === waitsFor(info, account),
      bdate: from('applOperateDate'),
      edate: until('applOperateDate'),
      queryStatus: same('statusName'),
    })
  })
  endpoints.get('/sparepartApplInfo/query/getStatus', () =>
    states.map(({ statusName, statusNameEn }) => ({ value: statusName, valueEn: statusNameEn })),
  )
  endpoints.get('/sparepartApplInfo/query/getOneById', ({ id }, account) => {
    const { info, details } = find(id)
    return { info, details, taskId: workflow.taskFor(id, account) }
  })
  endpoints.get('/sparepartApplInfo/query/getBillOperateHis', ({ id }) => histories.operationsOf(id))

  const named = (info: unknown) => find(rowsIn<Application['info']>([info])[0].applId)
  /** Keeps an application as the user has edited it. */
  function keep({ info, details }: Asked) {
    const application = named(info)
    application.details = rowsIn(details)
    return application
  }
  endpoints.post('/sparepartApplInfo/api/updatePur', (asked) => {
    keep(asked)
  })
  endpoints.post('/sparepartApplInfo/api/submitToWorkflow', (asked) => handIn(fleet, keep(asked)))
  endpoints.post('/sparepartApplInfo/api/back', (asked, account) => {
    const { info, by } = named(asked.info)
    Object.assign(info, byId(states, '12', 'status'))
    histories.note(info.applId, account, '退回', 'Returned', {
      reason: text(asked.auditMind),
      result: '0',
    })
    workflow.pass(info.applId, {
      to: by.username,
      status: 'RETURN',
      businessCode: 'SPAREPART-APPL-RETURN',
      messageTitle: say('备件申请已退回', 'Spare parts application returned'),
      messageContent: `${info.vesselName}${colon}${info.title}`,
    })
  })
}
