import {
  ApiError,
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
import type { Account, Fleet } from '../../fleet/index.ts'
import { changeStock, deviceOf, locationFields, type Spare, spareOf } from '../../fleet/stores.ts'
import { assertState } from '../../fleet/workflow.ts'
import { bilingual, colon, joinList } from '../../words.ts'
import type { Application, CreateReceipt } from './applications.ts'
import { byDevice, sentId, sentInfo } from './groups.ts'
import { receiptStates } from './lookups.ts'
import { stateOf } from './shipWorkflow.ts'

/** The states in which the ship has to do something. */
const openStates = ['60', '63', '65']

/** A line of which nothing has been received. */
const newLine = (
  spare: Omit<Spare, 'deviceId'>,
  parentDeviceId: string,
  quantity: number,
  price?: number,
) => ({
  ...spare,
  id: `${spare.spId}-ordered`,
  parentDeviceId,
  verifyQuantity: quantity,
  purchaseQuantity: quantity,
  notInStoreQuantity: quantity,
  inStoreQuantity: null as number | string | null,
  unitPrice: price ?? null,
  locationId: null as string | null,
  locationName: '',
  shipSupplyFlag: '0',
  remark: '',
  description: '',
  appendixId: '',
})
type Line = ReturnType<typeof newLine>

function newReceipt(
  { company }: Fleet,
  applicant: Account,
  inStoreId: string,
  lines: Line[],
  fields: object = {},
) {
  const info = {
    inStoreId,
    inStoreNo: '',
    compId: company.compId,
    vesselId: text(applicant.ship?.vesselId),
    vesselName: text(applicant.ship?.vesselName),
    deptId: applicant.dept.deptId,
    deptName: applicant.dept.deptName,
    applUserName: applicant.signature,
    vendorId: '',
    vendorName: '',
    supplyPlace: '',
    supplyDate: '',
    submitFlag: '',
    acceptUserId: '',
    acceptUser: '',
    acceptRemark: '',
    remark: '',
    appendixId: '',
    status: '60',
    workFlowId: '',
    approveStatus: '',
    approveStatusEn: '',
    ...fields,
  }
  return { info, applicant, details: byDevice(lines) }
}
type Receipt = ReturnType<typeof newReceipt> & { application?: Application }
type Stored = Fleet['stock']['spares'][number]

const newSampleLine = (code: string, quantity: number, price?: number) => {
  const { deviceId, ...spare } = spareOf(code)
  return newLine(spare, deviceId, quantity, price)
}
/** The line after everything has been received. */
const asReceived = (line: Line): Line => ({
  ...line,
  ...locationFields('engine-store-B-1'),
  inStoreQuantity: line.purchaseQuantity,
  notInStoreQuantity: 0,
  shipSupplyFlag: '2',
})

function newSamples(fleet: Fleet) {
  const { files, person, providers } = fleet
  const goods = [
    [newSampleLine('HR32-0412', 12, 486.5), newSampleLine('HR32-0905', 2, 1320)],
    [newSampleLine('HR32-0207', 6, 95)],
    [newSampleLine('HR17-AVR-02', 1, 6850), newSampleLine('CLB-1503', 2, 460)],
    [newSampleLine('FY25-0611', 4, 318)],
  ]
  const vendorFields = {
    vendorId: providers[3].servicerId,
    vendorName: providers[3].servicerName,
    supplyPlace: bilingual('舟山港老塘山港区 5 号泊位', 'Laotangshan, Zhoushan, berth 5'),
  }
  const acceptanceFields = {
    submitFlag: '1',
    acceptUser: person('linguodong').staffName,
    acceptRemark: bilingual('签收单随船队信件寄回公司', 'The signed receipt goes back with the mail'),
  }
  return Array.from({ length: 18 }, (_, index) => {
    const statuses = ['60', '65', '63', '67', '60', '61']
    const status = statuses[index % statuses.length]
    const [id, username] = [
      ['sparepart-in-store', 'linguodong'],
      ['sparepart-in-store-submit', 'linguodong'],
    ][index] ?? [`spare-receipt-${index}`, ['linguodong', 'hujianping', 'luozhiyuan'][index % 3]]
    const isDone = ['65', '67'].includes(status)
    const lines = goods[index % goods.length].map((line, lineIndex) =>
      isDone || (status === '63' && !lineIndex) ? asReceived(line) : line,
    )
    return newReceipt(fleet, person(username), id, lines, {
      inStoreNo: documentNumber('GC', dateInDays(-3 - index), 208 - 5 * index),
      status,
      ...(index % 2 || isDone ? vendorFields : {}),
      ...(isDone ? { ...acceptanceFields, supplyDate: dateInDays(-3 - index) } : {}),
      ...(status === '67'
        ? { appendixId: files.addSamples(bilingual('签收单.pdf', 'Signed receipt.pdf')) }
        : {}),
    })
  })
}

/** The receipt of spare parts into the ships' stock. Returns a function that creates the receipt for an application. */
export function receipts(endpoints: Endpoints, fleet: Fleet): CreateReceipt {
  const { workflow, histories, stock, officer } = fleet
  const all: Receipt[] = newSamples(fleet)
  const find = (inStoreId: unknown) => {
    const receipt = all.find(({ info }) => info.inStoreId === text(inStoreId))
    if (!receipt) throw new ApiError('404', '记录不存在')
    return receipt
  }
  const linesIn = (details: Receipt['details']) =>
    details.flatMap(({ parentDeviceId, details }) => details.map((line) => ({ ...line, parentDeviceId })))
  const content = ({ details }: Receipt) =>
    joinList(details.flatMap((group) => group.details.map((line) => line.spName)))
  const infoWithState = (receipt: Receipt) => {
    const state = receiptStates.find(({ statusFlag }) => statusFlag === receipt.info.status)
    return { ...receipt.info, ...(state && stateOf(state)), deviceName: content(receipt) }
  }

  /** Gives a task to the next user, or to nobody when the receipt is finished. */
  function assignTask(receipt: Receipt, hoursAgo?: number) {
    const { inStoreId, vesselId, vesselName, status } = receipt.info
    const isWithCaptain = status === '65'
    const next = isWithCaptain ? officer(vesselId, 'captain') : receipt.applicant
    const task = {
      assignee: next.username,
      businessCode: isWithCaptain ? 'SPAREPART-IN-STORE-SUBMIT' : 'SPAREPART-IN-STORE',
      messageTitle: isWithCaptain
        ? bilingual('备件入库待确认', 'Spare parts receipt to be confirmed')
        : bilingual('备件待入库', 'Spare parts to be received'),
      messageContent: `${vesselName}${colon}${content(receipt)}`,
      hoursAgo,
    }
    workflow.assign(inStoreId, openStates.includes(status) ? task : undefined)
  }
  all.forEach((receipt, index) => {
    assignTask(receipt, 7 * index + 4)
  })

  endpoints.get('/supplySparepartInStoreInfo/query/selectPage', (query) =>
    pageOf(all.map(infoWithState), query, {
      vesselId: equals('vesselId'),
      deptId: equals('deptId'),
      queryType: ({ status }) => openStates.includes(status),
      queryStatus: equals('statusName'),
      bDate: notBefore('supplyDate'),
      eDate: notAfter('supplyDate'),
      searchKeyword: includesKeyword('inStoreNo', 'deviceName', 'acceptUser'),
    }),
  )
  endpoints.get('/supplySparepartInStoreInfo/query/selectDetail', ({ inStoreId }) => {
    const receipt = find(inStoreId)
    return {
      info: infoWithState(receipt),
      details: receipt.details,
      taskId: '',
      auditMind: '',
      appendixFileUrls: '',
    }
  })
  endpoints.get('/supplySparepartInStoreInfo/query/getBillOperateHis', ({ id }) => histories.operationsOf(id))

  function putInStock(vesselId: string, line: Line, quantity: number) {
    // A part that was entered by hand isn't in the stock yet.
    const { parentDeviceId: deviceId, locationId, locationName, ...spare } = line
    const isSame = (row: Stored) => row.vesselId === vesselId && row.spId === line.spId
    if (!stock.spares.some(isSame)) {
      const device = { ...deviceOf(deviceId), deviceId, deptId: 'engine' }
      const emptyStock = { storeQuantity: 0, instoreQuantity: 0, outstoreQuantity: 0 }
      stock.spares.push({ ...device, ...spare, vesselId, ...emptyStock, ...locationFields('') })
    }
    for (const row of stock.spares.filter(isSame)) {
      changeStock(row, quantity)
      Object.assign(row, { locationId, locationName })
    }
  }
  /** Shows in the application what has been received for it. */
  function updateApplication({ application }: Receipt, spId: string, quantity: number) {
    for (const line of application?.details.flatMap((group) => group.details) ?? []) {
      if (line.spId !== spId) continue
      line.inStoreQuantity = Number(line.inStoreQuantity) + quantity
      line.storeQuantity += quantity
    }
  }
  /** Finds the receipt of the request and saves the sent `info`. Throws if the receipt is in another state. */
  function findOpen(request: RequestFields, ...allowedStates: string[]) {
    const receipt = find(sentId(request, 'inStoreId'))
    const { status } = receipt.info
    assertState(status, ...allowedStates)
    Object.assign(receipt.info, sentInfo(request), { status })
    return receipt
  }
  endpoints.post('/supplySparepartInStoreInfo/api/inStore', (body, account) => {
    const savedLines = new Map(
      linesIn(find(sentId(body, 'inStoreId')).details).map((line) => [line.id, line]),
    )
    const sent = linesIn(rowsIn(body.details))
    // Another user may have received some of it since the client loaded the receipt.
    for (const line of sent) assertState(line.notInStoreQuantity, savedLines.get(line.id)?.notInStoreQuantity)
    const receipt = findOpen(body, '60', '63')
    const { info } = receipt
    receipt.details = byDevice(
      sent.map((line) => {
        const receivedQuantity = Number(line.inStoreQuantity)
        const stored = { ...line, ...locationFields(text(line.locationId).split(',').at(-1) ?? '') }
        if (receivedQuantity) {
          putInStock(info.vesselId, stored, receivedQuantity)
          updateApplication(receipt, line.spId, receivedQuantity)
        }
        return {
          ...stored,
          inStoreQuantity: Number(savedLines.get(line.id)?.inStoreQuantity) + receivedQuantity,
          // Rounded like the quantities in responses, because the client sends them back for the check above.
          notInStoreQuantity: Math.max(Number((line.notInStoreQuantity - receivedQuantity).toFixed(6)), 0),
          description: line.remark,
        }
      }),
    )
    const isComplete = receipt.details.every((group) =>
      group.details.every((line) => !line.notInStoreQuantity),
    )
    info.status = !isComplete ? '63' : info.submitFlag === '1' ? '65' : '67'
    const [done, doneEn] = isComplete ? ['入库', 'Received'] : ['部分入库', 'Partly received']
    histories.addOperation(info.inStoreId, account, done, doneEn, { result: '1' })
    assignTask(receipt)
  })
  endpoints.post('/supplySparepartInStoreInfo/api/forceClose', (body, account) => {
    const receipt = findOpen(body, '60', '63')
    receipt.info.status = '61'
    const reason = text(body.auditMind)
    histories.addOperation(receipt.info.inStoreId, account, '强制关闭', 'Closed by force', {
      reason,
      result: '0',
    })
    assignTask(receipt)
  })
  endpoints.post('/supplySparepartInStoreInfo/api/submitBill', (body, account) => {
    const receipt = findOpen(body, '65')
    receipt.info.status = '67'
    histories.addOperation(receipt.info.inStoreId, account, '确认', 'Confirmed', { result: '1' })
    assignTask(receipt)
  })

  return (application) => {
    const { info, details, applicant } = application
    const lines = details.flatMap((group) =>
      group.details.map(({ verifyQuantity, applyUnitPrice, ...spare }) =>
        newLine(spare, group.parentDeviceId, Number(verifyQuantity), Number(applyUnitPrice)),
      ),
    )
    const inStoreNo = documentNumber('GC', dateInDays(), 208 + all.length)
    const id = `receipt-${info.applId}`
    const receipt = { ...newReceipt(fleet, applicant, id, lines, { inStoreNo }), application }
    all.unshift(receipt)
    assignTask(receipt)
  }
}
