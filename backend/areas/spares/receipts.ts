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
import { dateInDays } from '../../dates.ts'
import type { Account, Fleet } from '../../fleet/index.ts'
import { book, deviceOf, placeOf, type Spare, spareOf } from '../../fleet/stores.ts'
import { assertState } from '../../fleet/workflow.ts'
import { bilingual, colon, joinList } from '../../words.ts'
import type { Deliver } from './applications.ts'
import { byDevice, idIn, sentInfo } from './groups.ts'
import { receiptStates } from './lookups.ts'
import { stateOf } from './shipWay.ts'

/** The states in which somebody aboard still has something to do. */
const unfinished = ['60', '63', '65']

/** A line about what was bought, none of which has arrived. */
const ordered = (spare: Omit<Spare, 'deviceId'>, parentDeviceId: string, bought: number, price?: number) => ({
  ...spare,
  id: `${spare.spId}-ordered`,
  parentDeviceId,
  verifyQuantity: bought,
  purchaseQuantity: bought,
  notInStoreQuantity: bought,
  inStoreQuantity: null as number | string | null,
  unitPrice: price ?? null,
  locationId: null as string | null,
  locationName: '',
  shipSupplyFlag: '0',
  remark: '',
  description: '',
  appendixId: '',
})
type Line = ReturnType<typeof ordered>

function newReceipt({ company }: Fleet, by: Account, inStoreId: string, lines: Line[], more: object = {}) {
  const info = {
    inStoreId,
    inStoreNo: '',
    compId: company.compId,
    vesselId: text(by.ship?.vesselId),
    vesselName: text(by.ship?.vesselName),
    deptId: by.dept.deptId,
    deptName: by.dept.deptName,
    applUserName: by.signature,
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
    ...more,
  }
  return { info, by, details: byDevice(lines) }
}
type Receipt = ReturnType<typeof newReceipt>
type Stored = Fleet['stock']['spares'][number]

const part = (code: string, bought: number, price?: number) => {
  const { deviceId, ...spare } = spareOf(code)
  return ordered(spare, deviceId, bought, price)
}
/** As it reads after everything has been received. */
const received = (line: Line): Line => ({
  ...line,
  ...placeOf('engine-store-B-1'),
  inStoreQuantity: line.purchaseQuantity,
  notInStoreQuantity: 0,
  shipSupplyFlag: '2',
})

function samples(fleet: Fleet) {
  const { files, person, providers } = fleet
  const goods = [
    [part('HR32-0412', 12, 486.5), part('HR32-0905', 2, 1320)],
    [part('HR32-0207', 6, 95)],
    [part('HR17-AVR-02', 1, 6850), part('CLB-1503', 2, 460)],
    [part('FY25-0611', 4, 318)],
  ]
  const made = {
    vendorId: providers[3].servicerId,
    vendorName: providers[3].servicerName,
    supplyPlace: bilingual('舟山港老塘山港区 5 号泊位', 'Laotangshan, Zhoushan, berth 5'),
  }
  const signed = {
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
    const lines = goods[index % goods.length].map((line, place) =>
      isDone || (status === '63' && !place) ? received(line) : line,
    )
    return newReceipt(fleet, person(username), id, lines, {
      inStoreNo: `GC-2026-${String(208 - 5 * index).padStart(4, '0')}`,
      status,
      ...(index % 2 || isDone ? made : {}),
      ...(isDone ? { ...signed, supplyDate: dateInDays(-3 - index) } : {}),
      ...(status === '67'
        ? { appendixId: files.samples(bilingual('签收单.pdf', 'Signed receipt.pdf')) }
        : {}),
    })
  })
}

/** What arrives aboard and is put on its shelf. Gives what has something delivered. */
export function receipts(endpoints: Endpoints, fleet: Fleet): Deliver {
  const { workflow, histories, stock, officer } = fleet
  const all = samples(fleet)
  const find = (inStoreId: unknown) => {
    const receipt = all.find(({ info }) => info.inStoreId === text(inStoreId))
    if (!receipt) throw new ApiError('404', '记录不存在')
    return receipt
  }
  const linesIn = (details: Receipt['details']) =>
    details.flatMap(({ parentDeviceId, details }) => details.map((line) => ({ ...line, parentDeviceId })))
  const content = ({ details }: Receipt) =>
    joinList(details.flatMap((group) => group.details.map((line) => line.spName)))
  const shown = (receipt: Receipt) => {
    const state = receiptStates.find(({ statusFlag }) => statusFlag === receipt.info.status)
    return { ...receipt.info, ...(state && stateOf(state)), deviceName: content(receipt) }
  }

  /** Tells who has to do something with a receipt as it stands now. */
  function layOut(receipt: Receipt, hoursAgo?: number) {
    const { inStoreId, vesselId, vesselName, status } = receipt.info
    const isWithCaptain = status === '65'
    const next = isWithCaptain ? officer(vesselId, 'captain') : receipt.by
    const task = {
      to: next.username,
      businessCode: isWithCaptain ? 'SPAREPART-IN-STORE-SUBMIT' : 'SPAREPART-IN-STORE',
      messageTitle: isWithCaptain
        ? bilingual('备件入库待确认', 'Spare parts receipt to be confirmed')
        : bilingual('备件待入库', 'Spare parts to be received'),
      messageContent: `${vesselName}${colon}${content(receipt)}`,
      hoursAgo,
    }
    workflow.pass(inStoreId, unfinished.includes(status) ? task : undefined)
  }
  all.forEach((receipt, index) => {
    layOut(receipt, 7 * index + 4)
  })

  endpoints.get('/supplySparepartInStoreInfo/query/selectPage', (asked) =>
    pageOf(all.map(shown), asked, {
      vesselId: equals('vesselId'),
      deptId: equals('deptId'),
      queryType: ({ status }) => unfinished.includes(status),
      queryStatus: equals('statusName'),
      bDate: notBefore('supplyDate'),
      eDate: notAfter('supplyDate'),
      searchKeyword: includesKeyword('inStoreNo', 'deviceName', 'acceptUser'),
    }),
  )
  endpoints.get('/supplySparepartInStoreInfo/query/selectDetail', ({ inStoreId }) => {
    const receipt = find(inStoreId)
    return { info: shown(receipt), details: receipt.details, taskId: '', auditMind: '', appendixFileUrls: '' }
  })
  endpoints.get('/supplySparepartInStoreInfo/query/getBillOperateHis', ({ id }) => histories.operationsOf(id))

  /** Puts what has arrived on its shelf. */
  function store(vesselId: string, line: Line, arrived: number) {
    // The catalogue may not have known it when it was applied for.
    const { parentDeviceId: deviceId, locationId, locationName, ...spare } = line
    const isSame = (one: Stored) => one.vesselId === vesselId && one.spId === line.spId
    if (!stock.spares.some(isSame)) {
      const device = { ...deviceOf(deviceId), deviceId, deptId: 'engine' }
      const none = { storeQuantity: 0, instoreQuantity: 0, outstoreQuantity: 0 }
      stock.spares.push({ ...device, ...spare, vesselId, ...none, ...placeOf('') })
    }
    for (const row of stock.spares.filter(isSame)) {
      book(row, arrived)
      Object.assign(row, { locationId, locationName })
    }
  }
  /** The bill that a request is about, as long as it can still be written. */
  function opened(asked: RequestFields, ...statuses: string[]) {
    const receipt = find(idIn(asked, 'inStoreId'))
    const { status } = receipt.info
    assertState(status, ...statuses)
    Object.assign(receipt.info, sentInfo(asked), { status })
    return receipt
  }
  endpoints.post('/supplySparepartInStoreInfo/api/inStore', (asked, account) => {
    const before = new Map(linesIn(find(idIn(asked, 'inStoreId')).details).map((line) => [line.id, line]))
    const sent = linesIn(rowsIn(asked.details))
    // Somebody else may have received some of it meanwhile.
    for (const line of sent) assertState(line.notInStoreQuantity, before.get(line.id)?.notInStoreQuantity)
    const receipt = opened(asked, '60', '63')
    const { info } = receipt
    receipt.details = byDevice(
      sent.map((line) => {
        const arrived = Number(line.inStoreQuantity)
        const stored = { ...line, ...placeOf(text(line.locationId).split(',').at(-1) ?? '') }
        if (arrived) store(info.vesselId, stored, arrived)
        return {
          ...stored,
          inStoreQuantity: Number(before.get(line.id)?.inStoreQuantity) + arrived,
          // What is still awaited comes back as it was told.
          notInStoreQuantity: Math.max(Number((line.notInStoreQuantity - arrived).toFixed(6)), 0),
          description: line.remark,
        }
      }),
    )
    const isComplete = receipt.details.every((group) =>
      group.details.every((line) => !line.notInStoreQuantity),
    )
    info.status = !isComplete ? '63' : info.submitFlag === '1' ? '65' : '67'
    const [done, doneEn] = isComplete ? ['入库', 'Received'] : ['部分入库', 'Partly received']
    histories.note(info.inStoreId, account, done, doneEn, { result: '1' })
    layOut(receipt)
  })
  endpoints.post('/supplySparepartInStoreInfo/api/forceClose', (asked, account) => {
    const receipt = opened(asked, '60', '63')
    receipt.info.status = '61'
    const reason = text(asked.auditMind)
    histories.note(receipt.info.inStoreId, account, '强制关闭', 'Closed by force', { reason, result: '0' })
    layOut(receipt)
  })
  endpoints.post('/supplySparepartInStoreInfo/api/submitBill', (asked, account) => {
    const receipt = opened(asked, '65')
    receipt.info.status = '67'
    histories.note(receipt.info.inStoreId, account, '确认', 'Confirmed', { result: '1' })
    layOut(receipt)
  })

  return ({ info, details, by }) => {
    const lines = details.flatMap((group) =>
      group.details.map(({ verifyQuantity, applyUnitPrice, ...spare }) =>
        ordered(spare, group.parentDeviceId, Number(verifyQuantity), Number(applyUnitPrice)),
      ),
    )
    const inStoreNo = `GC-2026-${String(208 + all.length).padStart(4, '0')}`
    const receipt = newReceipt(fleet, by, `receipt-${info.applId}`, lines, { inStoreNo })
    all.unshift(receipt)
    layOut(receipt)
  }
}
