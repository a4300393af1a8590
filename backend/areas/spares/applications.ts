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
import { dateInDays, documentNumber } from '../../dates.ts'
import type { Account } from '../../fleet/company.ts'
import type { Fleet } from '../../fleet/index.ts'
import { type Spare, spareOf, units } from '../../fleet/stores.ts'
import { assertState } from '../../fleet/workflow.ts'
import { state, toStateOption } from '../../states.ts'
import { bilingual, joinList } from '../../words.ts'
import { byDevice, sentId, sentInfo } from './groups.ts'
import { newShipWorkflow, stateOf } from './shipWorkflow.ts'

/** The states in the order of the workflow. */
const states = {
  draft: state('1', '待提交', 'To be submitted'),
  incomplete: state('11', '待完善', 'To be completed'),
  confirm: state('3', '待确认', 'To be confirmed'),
  submit: state('7', '待提交岸基', 'To be submitted ashore'),
  waiting: state('8', '审核中', 'In approval'),
  approved: state('9', '已批准', 'Approved'),
  return: state('12', '已退回', 'Returned'),
}
/** The states in which the ship has to do something. */
const shipStates = ['1', '11', '3', '7', '12']

/** Titles of sample applications with their parts: code, quantity and price, if known. */
const requestedParts = [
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

/** The samples for which the ship has tasks. */
const samplesWithTasks: [applId: string, step: keyof typeof states][] = [
  ['sparepart-sp-appl', 'incomplete'],
  ['sparepart-appl-return', 'return'],
  ['sparepart-appl-confirm', 'confirm'],
  ['sparepart-appl-submit', 'submit'],
  ['spasparepartappl_news', 'approved'],
]
const applicants = ['linguodong', 'hujianping', 'luozhiyuan', 'songliqun', 'handong']

const newLine = (fleet: Fleet, vesselId: string, { deviceId, ...spare }: Spare) => ({
  ...spare,
  id: randomUUID() as string,
  parentDeviceId: deviceId,
  storeQuantity:
    fleet.stock.spares.find((stored) => stored.vesselId === vesselId && stored.spId === spare.spId)
      ?.storeQuantity ?? 0,
  applQuantity: null as number | null,
  applyUnitPrice: null as number | null,
  verifyQuantity: null as number | null,
  inStoreQuantity: null as number | null,
  outStoreQuantity: null,
  displayFlag: '1',
  remark: '',
  appendixId: '',
})
type Line = ReturnType<typeof newLine>

function newApplication(
  { company }: Fleet,
  applicant: Account & Required<Pick<Account, 'ship'>>,
  applId: string,
  lines: Line[],
  fields: object,
) {
  const { vesselId, vesselName } = applicant.ship
  const info = {
    applId,
    applNo: '',
    compId: company.compId,
    vesselId,
    vesselName,
    deptId: applicant.dept.deptId,
    deptNo: applicant.dept.deptName,
    applUserName: applicant.signature,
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
    ...fields,
  }
  return { info, details: byDevice(lines), applicant }
}
export type Application = ReturnType<typeof newApplication>

function newSample(fleet: Fleet, index: number) {
  const { files, person } = fleet
  const applicant = person(applicants[index < 8 ? 0 : index % applicants.length])
  if (!applicant.ship) throw new Error(`${applicant.username} has no ship`)
  const [applId, step] = samplesWithTasks[index] ?? [
    `spare-application-${index}`,
    index % 6 === 4 ? 'draft' : 'waiting',
  ]
  const { vesselId } = applicant.ship
  const requests = Array.from(
    { length: index % 4 === 2 ? 2 : 1 },
    (_, requestIndex) =>
      requestedParts[(index + Math.floor(index / 5) + 3 * requestIndex) % requestedParts.length],
  )
  const lines = requests.flatMap(({ parts }) =>
    parts.map(([code, applQuantity, applyUnitPrice], partIndex) => ({
      ...newLine(fleet, vesselId, spareOf(code)),
      applQuantity,
      applyUnitPrice,
      verifyQuantity: applQuantity,
      remark:
        code === 'HR32-0321'
          ? bilingual('与排气阀配对研磨后供船', 'To be lapped in pairs with the valves')
          : '',
      appendixId: partIndex ? '' : files.addSamples(bilingual('图纸.pdf', 'Drawing.pdf')),
    })),
  )
  const isLong = index % 3 === 2
  return newApplication(fleet, { ...applicant, ship: applicant.ship }, applId, lines, {
    applNo: step === 'draft' ? '' : documentNumber('BJ', dateInDays(-2 * index), 412 - 6 * index),
    applOperateDate: dateInDays(-2 * index),
    applTypeId: isLong ? '2' : '1',
    title: requests[0].about,
    demandDate: dateInDays(35 - index),
    demandPlace: bilingual('舟山港老塘山港区', 'Laotangshan, Zhoushan'),
    remark: isLong
      ? bilingual(
          '现有备件仅够一次更换，下一航次为远洋航线，请在开航前两天送到船上。',
          'What is aboard is enough for one replacement only. The next voyage is an ocean one: please deliver two days before departure.',
        )
      : '',
    appendixId: isLong
      ? files.addSamples(bilingual('磨损照片.png', 'Wear.png'), bilingual('测量记录.xls', 'Measurements.xls'))
      : '',
    ...stateOf(states[step]),
  })
}

/** Creates the receipt for an approved application. */
export type CreateReceipt = (application: Application) => void

/** The ships' applications for spare parts. */
export function applications(endpoints: Endpoints, fleet: Fleet, createReceipt: CreateReceipt) {
  const { workflow, histories } = fleet
  const shipWorkflow = newShipWorkflow<Application['info']>(fleet, {
    code: 'APPL',
    officeCode: 'SPAREPART-SP-APPL',
    idField: 'applId',
    title: bilingual('备件申请', 'Spare parts requisition'),
    states,
    onStateChange({ info }, documentState, approverIndex) {
      // The first approver can still change the lines.
      info.firstAuditFlag = documentState === 'waiting' && approverIndex === 0 ? '1' : '0'
      if (documentState === 'approved' && all.length) createReceipt(find(info.applId))
    },
  })

  let all: Application[] = []
  const samples = Array.from({ length: 34 }, (_, index) => newSample(fleet, index))
  samples.forEach((application, index) => {
    const { status, vesselId } = application.info
    const captain = fleet.officer(vesselId, 'captain')
    if (status === '8')
      shipWorkflow.submitToOffice(application, captain, {
        hoursAgo: 30 * (index - 5) + 2,
        approvals: index < 9 ? 0 : index < 12 ? 1 : 2,
      })
    if (status === '3' || status === '12') shipWorkflow.assignToCaptain(application, 'confirm', 5 * index)
    if (status === '7') shipWorkflow.assignToCaptain(application, 'submit', 5 * index)
    if (status === '12')
      shipWorkflow.returnToApplicant(
        application,
        captain,
        bilingual('请补充照片', 'Please add photographs'),
        5 * index,
      )
  })
  all = samples

  /** The names of the devices. */
  const content = ({ details }: Application) => joinList(details.map((group) => group.deviceName))
  const find = (applId: unknown) => {
    const application = all.find(({ info }) => info.applId === text(applId))
    if (!application) throw new ApiError('404', '记录不存在')
    return application
  }

  const isTaskOf = ({ applId, status }: Application['info'], account: Account) =>
    account.ship ? shipStates.includes(status) : Boolean(workflow.taskFor(applId, account))
  endpoints.get('/sparepartApplInfo/query/selectPage', (query, account) => {
    const infos = all.map((application) => ({ ...application.info, deviceName: content(application) }))
    return pageOf(infos, query, {
      vesselId: equals('vesselId'),
      deptId: equals('deptId'),
      searchKeyword: includesKeyword('applNo', 'deviceName', 'title', 'applUserName'),
      queryType: (info, value) => (value === '1') === isTaskOf(info, account),
      bdate: notBefore('applOperateDate'),
      edate: notAfter('applOperateDate'),
      queryStatus: equals('statusName'),
    })
  })
  endpoints.get('/sparepartApplInfo/query/getStatus', () => Object.values(states).map(toStateOption))
  endpoints.get('/sparepartApplInfo/query/getOneById', ({ id }, account) => {
    const { info, details } = find(id)
    return { info, details, taskId: workflow.taskFor(id, account) }
  })
  endpoints.get('/sparepartApplInfo/query/getBillOperateHis', ({ id }) => histories.operationsOf(id))

  /** Saves the user's changes. Throws if the state has changed since the user loaded the application. */
  function save(request: RequestFields, account: Account) {
    const application = find(sentId(request, 'applId'))
    const { applId, status } = application.info
    assertState(status, sentInfo(request).status)
    workflow.assertCanEdit(applId, account)
    Object.assign(application.info, sentInfo(request))
    const groups = rowsIn<{ parentDeviceId: string; details: Partial<Line>[] }>(request.details)
    application.details = byDevice(
      groups.flatMap(({ parentDeviceId, details }) => {
        const { vesselId } = application.info
        return rowsIn<Spare & Line>(details).map((sent) => ({
          ...newLine(fleet, vesselId, sent),
          ...sent,
          // Until the approval starts, the quantity to approve is the quantity applied for.
          ...(shipStates.includes(status) && { verifyQuantity: sent.applQuantity }),
          id: sent.id ?? randomUUID(),
          parentDeviceId,
        }))
      }),
    )
    return application
  }
  endpoints.post('/sparepartApplInfo/api/saveAdd', (body, account) => {
    const info = sentInfo(body)
    const ship = byId(account.vessels, info.vesselId, 'vesselId')
    const applId = randomUUID()
    const lines = rowsIn<Spare & Line>(body.details).map(({ applQuantity, ...row }) => ({
      ...newLine(fleet, ship.vesselId, { ...row, deviceId: row.parentDeviceId }),
      applQuantity: applQuantity ?? null,
      // The server saves a missing price as 0.
      applyUnitPrice: 0,
    }))
    const applicant = { ...account, ship }
    all.unshift(newApplication(fleet, applicant, applId, lines, { ...info, applId }))
    return applId
  })
  endpoints.post('/sparepartApplInfo/api/saveAddByEdit', ({ applId, spareList }, account) => {
    const application = find(applId)
    workflow.assertCanEdit(applId, account)
    const added = rowsIn<Spare>(spareList).map((spare) => ({
      ...newLine(fleet, application.info.vesselId, {
        ...spare,
        spId: randomUUID(),
        partsDeviceName: '',
        ...Object.values(units).find((unit) => unit.measurementUnitId === spare.measurementUnitId),
      }),
      displayFlag: '2',
    }))
    application.details = byDevice([...application.details.flatMap((group) => group.details), ...added])
  })
  endpoints.post('/sparepartApplInfo/api/saveDiscard', (body) => {
    const discarded = find(sentId(body, 'applId'))
    assertState(discarded.info.status, states.draft.statusFlag)
    all = all.filter((application) => application !== discarded)
  })
  endpoints.post('/sparepartApplInfo/api/updatePur', (body, account) => void save(body, account))

  endpoints.post('/sparepartApplInfo/api/apply', (body, account) => {
    const application = save(body, account)
    const { info } = application
    info.applNo ||= documentNumber('BJ', dateInDays(), 412 + all.length)
    histories.addOperation(info.applId, account, '提交', 'Submitted')
    shipWorkflow.assignToCaptain(application, 'confirm')
  })
  endpoints.post('/sparepartApplInfo/api/confirm', (body, account) => {
    const application = save(body, account)
    histories.addOperation(application.info.applId, account, '确认', 'Confirmed', { result: '1' })
    shipWorkflow.assignToCaptain(application, 'submit')
  })
  endpoints.post('/sparepartApplInfo/api/submitToWorkflow', (body, account) =>
    shipWorkflow.submitToOffice(save(body, account), account),
  )
  endpoints.post('/sparepartApplInfo/api/back', (body, account) =>
    shipWorkflow.returnToApplicant(find(sentId(body, 'applId')), account, text(body.auditMind)),
  )
}
