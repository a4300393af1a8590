import { randomUUID } from 'node:crypto'
import {
  ApiError,
  byId,
  equals,
  includesKeyword,
  notAfter,
  notBefore,
  pageOf,
  type RequestFields,
  rowsIn,
  text,
} from '../../answers.ts'
import type { Endpoints } from '../../area.ts'
import { dateInDays } from '../../dates.ts'
import type { Account } from '../../fleet/company.ts'
import type { Fleet } from '../../fleet/index.ts'
import { type Spare, spareOf, units } from '../../fleet/stores.ts'
import { assertState } from '../../fleet/workflow.ts'
import { state, word } from '../../states.ts'
import { bilingual, joinList } from '../../words.ts'
import { byDevice, idIn, sentInfo } from './groups.ts'
import { newShipWorkflow, stateOf } from './shipWay.ts'

/** The states of an application in the order of its way. */
const states = {
  draft: state('1', '待提交', 'To be submitted'),
  incomplete: state('11', '待完善', 'To be completed'),
  confirm: state('3', '待确认', 'To be confirmed'),
  submit: state('7', '待提交岸基', 'To be submitted ashore'),
  waiting: state('8', '审核中', 'In approval'),
  approved: state('9', '已批准', 'Approved'),
  return: state('12', '已退回', 'Returned'),
}
/** What waits for somebody aboard. */
const withShip = ['1', '11', '3', '7', '12']

/** What is asked for: the part's code, how many of it, and at what price as far as that is known. */
const wishes = [
  { about: bilingual('冷却水泵轴封', 'Shaft seal of the cooling pump'), parts: [['CLB-1503', 2, 460]] },
  {
    about: bilingual('空压机阀片', 'Valve plates of the air compressor'),
    parts: [
      ['KY60-V2-0031', 8, 630],
      ['KY60-V2-0034', 16, null],
    ],
  },
  {
    about: bilingual('主机排气阀 2 只', 'Two exhaust valves of the main engine'),
    parts: [
      ['HR32-0318', 2, 5820.5],
      ['HR32-0321', 2, 1260],
    ],
  },
  {
    about: bilingual('发电机调压板', 'Voltage regulator of the generator'),
    parts: [['HR17-AVR-02', 1, 6850]],
  },
  { about: bilingual('分油机摩擦片', 'Clutch lining of the purifier'), parts: [['FY25-0611', 4, 318]] },
] as const

/** Those that the ship has tasks for, with what each stands at. */
const awaited: [applId: string, step: keyof typeof states][] = [
  ['sparepart-sp-appl', 'incomplete'],
  ['sparepart-appl-return', 'return'],
  ['sparepart-appl-confirm', 'confirm'],
  ['sparepart-appl-submit', 'submit'],
  ['spasparepartappl_news', 'approved'],
]
const applicants = ['linguodong', 'hujianping', 'luozhiyuan', 'songliqun', 'handong']

const line = (fleet: Fleet, vesselId: string, { deviceId, ...spare }: Spare) => ({
  ...spare,
  id: randomUUID() as string,
  parentDeviceId: deviceId,
  storeQuantity:
    fleet.stock.spares.find((one) => one.vesselId === vesselId && one.spId === spare.spId)?.storeQuantity ??
    0,
  applQuantity: null as number | null,
  applyUnitPrice: null as number | null,
  verifyQuantity: null as number | null,
  inStoreQuantity: null,
  outStoreQuantity: null,
  displayFlag: '1',
  remark: '',
  appendixId: '',
})
type Line = ReturnType<typeof line>

function newApplication(
  { company }: Fleet,
  by: Account & Required<Pick<Account, 'ship'>>,
  applId: string,
  lines: Line[],
  more: object,
) {
  const { vesselId, vesselName } = by.ship
  const info = {
    applId,
    applNo: '',
    compId: company.compId,
    vesselId,
    vesselName,
    deptId: by.dept.deptId,
    deptNo: by.dept.deptName,
    applUserName: by.signature,
    applOperateDate: dateInDays(),
    applTypeId: '1',
    title: '',
    deviceName: '',
    demandDate: '',
    demandPlace: '',
    remark: '',
    subjectId: 'maintenance,spares',
    subjectName: bilingual('船舶维护费/备件费', 'Ship maintenance/Spare parts'),
    appendixId: '',
    workFlowId: '',
    firstAuditFlag: '0',
    approveStatus: '',
    approveStatusEn: '',
    ...stateOf(states.draft),
    ...more,
  }
  return { info, details: byDevice(lines), by }
}
export type Application = ReturnType<typeof newApplication>

function sample(fleet: Fleet, index: number) {
  const { files, person } = fleet
  const by = person(applicants[index < 8 ? 0 : index % applicants.length])
  if (!by.ship) throw new Error(`${by.username} has no ship`)
  const [applId, step] = awaited[index] ?? [
    `spare-application-${index}`,
    index % 6 === 4 ? 'draft' : 'waiting',
  ]
  const { vesselId } = by.ship
  const wanted = Array.from(
    { length: index % 4 === 2 ? 2 : 1 },
    (_, place) => wishes[(index + Math.floor(index / 5) + 3 * place) % wishes.length],
  )
  const lines = wanted.flatMap(({ parts }) =>
    parts.map(([code, applQuantity, applyUnitPrice], place) => ({
      ...line(fleet, vesselId, spareOf(code)),
      applQuantity,
      applyUnitPrice,
      verifyQuantity: applQuantity,
      remark:
        code === 'HR32-0321'
          ? bilingual('与排气阀配对研磨后供船', 'To be lapped in pairs with the valves')
          : '',
      appendixId: place ? '' : files.samples(bilingual('图纸.pdf', 'Drawing.pdf')),
    })),
  )
  const isLong = index % 3 === 2
  return newApplication(fleet, { ...by, ship: by.ship }, applId, lines, {
    applNo: step === 'draft' ? '' : `BJ-2026-${String(412 - 6 * index).padStart(4, '0')}`,
    applOperateDate: dateInDays(-2 * index),
    applTypeId: isLong ? '2' : '1',
    title: wanted[0].about,
    demandDate: dateInDays(35 - index),
    demandPlace: bilingual('舟山港老塘山港区', 'Laotangshan, Zhoushan'),
    remark: isLong
      ? bilingual(
          '现有备件仅够一次更换，下一航次为远洋航线，请在开航前两天送到船上。',
          'What is aboard is enough for one replacement only. The next voyage is an ocean one: please deliver two days before departure.',
        )
      : '',
    appendixId: isLong
      ? files.samples(bilingual('磨损照片.png', 'Wear.png'), bilingual('测量记录.xls', 'Measurements.xls'))
      : '',
    ...stateOf(states[step]),
  })
}

/** The ship gets what the office has approved for it. */
export type Deliver = (application: Application) => void

/** What the ships apply for: spare parts. What the office approves is delivered. */
export function applications(endpoints: Endpoints, fleet: Fleet, deliver: Deliver) {
  const { workflow, histories } = fleet
  const way = newShipWorkflow<Application['info']>(fleet, {
    code: 'APPL',
    officeCode: 'SPAREPART-SP-APPL',
    key: 'applId',
    title: bilingual('备件申请', 'Spare parts requisition'),
    states,
    moved({ info }, standing, turn) {
      // The first approver may still write on its lines.
      info.firstAuditFlag = standing === 'waiting' && turn === 0 ? '1' : '0'
      if (standing === 'approved' && all.length) deliver(find(info.applId))
    },
  })

  let all: Application[] = []
  const samples = Array.from({ length: 34 }, (_, index) => sample(fleet, index))
  samples.forEach((application, index) => {
    const { status, vesselId } = application.info
    const captain = fleet.officer(vesselId, 'captain')
    if (status === '8')
      way.handIn(application, captain, {
        hoursAgo: 30 * (index - 5) + 2,
        approvals: index < 9 ? 0 : index < 12 ? 1 : 2,
      })
    if (status === '3' || status === '12') way.lay(application, 'confirm', 5 * index)
    if (status === '7') way.lay(application, 'submit', 5 * index)
    if (status === '12')
      way.giveBack(application, captain, bilingual('请补充照片', 'Please add photographs'), 5 * index)
  })
  all = samples

  /** What an application is about is told by the devices that it names. */
  const content = ({ details }: Application) => joinList(details.map((group) => group.deviceName))
  const find = (applId: unknown) => {
    const application = all.find(({ info }) => info.applId === text(applId))
    if (!application) throw new ApiError('404', '记录不存在')
    return application
  }

  const waitsFor = ({ applId, status }: Application['info'], account: Account) =>
    account.ship ? withShip.includes(status) : Boolean(workflow.taskFor(applId, account))
  endpoints.get('/sparepartApplInfo/query/selectPage', (asked, account) => {
    const infos = all.map((application) => ({ ...application.info, deviceName: content(application) }))
    return pageOf(infos, asked, {
      vesselId: equals('vesselId'),
      deptId: equals('deptId'),
      searchKeyword: includesKeyword('applNo', 'deviceName', 'title', 'applUserName'),
      queryType: (info, handling) => (handling === '1') === waitsFor(info, account),
      bdate: notBefore('applOperateDate'),
      edate: notAfter('applOperateDate'),
      queryStatus: equals('statusName'),
    })
  })
  endpoints.get('/sparepartApplInfo/query/getStatus', () => Object.values(states).map(word))
  endpoints.get('/sparepartApplInfo/query/getOneById', ({ id }, account) => {
    const { info, details } = find(id)
    return { info, details, taskId: workflow.taskFor(id, account) }
  })
  endpoints.get('/sparepartApplInfo/query/getBillOperateHis', ({ id }) => histories.operationsOf(id))

  /** Keeps an application as the user has edited it, unless it has gone on since. New lines find their way to their device. */
  function keep(asked: RequestFields, account: Account) {
    const application = find(idIn(asked, 'applId'))
    const { applId, status } = application.info
    assertState(status, sentInfo(asked).status)
    workflow.mustHave(applId, account)
    Object.assign(application.info, sentInfo(asked))
    const groups = rowsIn<{ parentDeviceId: string; details: Partial<Line>[] }>(asked.details)
    application.details = byDevice(
      groups.flatMap(({ parentDeviceId, details }) => {
        const { vesselId } = application.info
        return rowsIn<Spare & Line>(details).map((sent) => ({
          ...line(fleet, vesselId, sent),
          ...sent,
          // What the ship hands ashore is what it asks for in the end.
          ...(withShip.includes(status) && { verifyQuantity: sent.applQuantity }),
          id: sent.id ?? randomUUID(),
          parentDeviceId,
        }))
      }),
    )
    return application
  }
  endpoints.post('/sparepartApplInfo/api/saveAdd', (asked, account) => {
    const info = sentInfo(asked)
    const ship = byId(account.vessels, info.vesselId, 'vesselId')
    const applId = randomUUID()
    const lines = rowsIn<Spare & Line>(asked.details).map(({ applQuantity, ...row }) => ({
      ...line(fleet, ship.vesselId, { ...row, deviceId: row.parentDeviceId }),
      applQuantity: applQuantity ?? null,
      // The server has no empty price.
      applyUnitPrice: 0,
    }))
    const by = { ...account, ship }
    all.unshift(newApplication(fleet, by, applId, lines, { ...info, applId }))
    return applId
  })
  endpoints.post('/sparepartApplInfo/api/saveAddByEdit', ({ applId, spareList }, account) => {
    const application = find(applId)
    workflow.mustHave(applId, account)
    const added = rowsIn<Spare>(spareList).map((spare) => ({
      ...line(fleet, application.info.vesselId, {
        ...spare,
        spId: randomUUID(),
        partsDeviceName: '',
        ...Object.values(units).find((unit) => unit.measurementUnitId === spare.measurementUnitId),
      }),
      displayFlag: '2',
    }))
    application.details = byDevice([...application.details.flatMap((group) => group.details), ...added])
  })
  endpoints.post('/sparepartApplInfo/api/saveDiscard', (asked) => {
    const discarded = find(idIn(asked, 'applId'))
    assertState(discarded.info.status, states.draft.statusFlag)
    all = all.filter((one) => one !== discarded)
  })
  endpoints.post('/sparepartApplInfo/api/updatePur', (asked, account) => void keep(asked, account))

  endpoints.post('/sparepartApplInfo/api/apply', (asked, account) => {
    const application = keep(asked, account)
    const { info } = application
    info.applNo ||= `BJ-2026-${String(412 + all.length)}`
    histories.note(info.applId, account, '提交', 'Submitted')
    way.lay(application, 'confirm')
  })
  endpoints.post('/sparepartApplInfo/api/confirm', (asked, account) => {
    const application = keep(asked, account)
    histories.note(application.info.applId, account, '确认', 'Confirmed', { result: '1' })
    way.lay(application, 'submit')
  })
  endpoints.post('/sparepartApplInfo/api/submitToWorkflow', (asked, account) =>
    way.handIn(keep(asked, account), account),
  )
  endpoints.post('/sparepartApplInfo/api/back', (asked, account) =>
    way.giveBack(find(idIn(asked, 'applId')), account, text(asked.auditMind)),
  )
}
