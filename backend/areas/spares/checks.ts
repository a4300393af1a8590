import { ApiError, equals, pageOf, rowsIn, text } from '../../answers.ts'
import type { Area } from '../../area.ts'
import { dateInDays } from '../../dates.ts'
import { newDocuments } from '../../documents.ts'
import type { Fleet } from '../../fleet/index.ts'
import { book } from '../../fleet/stores.ts'
import { assertState } from '../../fleet/workflow.ts'
import { bilingual, joinList } from '../../words.ts'
import { byDevice, byType, idIn } from './groups.ts'
import { countStates } from './lookups.ts'
import { newShipWorkflow, stateOf } from './shipWay.ts'

const [, confirm, submit, waiting, approved] = countStates
const states = { confirm, submit, waiting, approved, return: countStates[0] }

/** Those that the ship has tasks for. */
const awaited: [checkId: string, step: keyof typeof states, title: string][] = [
  ['sparepart-check-confirm', 'confirm', bilingual('主机备件盘点', 'Main engine spare parts count')],
  ['sparepart-check-submit', 'submit', bilingual('第一季度备件盘点', 'First-quarter spare parts count')],
  ['sparepart-check-return', 'return', bilingual('机舱备件库盘点', 'Engine store count')],
  ['sparepart-sp-check', 'waiting', bilingual('年中备件盘点', 'Mid-year spare parts count')],
]

/** Every few things are one more or less than the books say. */
const counted = (storeQuantity: number, index: number) => {
  const changeQuantity = index % 3 === 1 ? (storeQuantity ? -1 : 1) : 0
  return {
    storeQuantity,
    inventoryQuantity: storeQuantity + changeQuantity,
    changeQuantity,
    remark: changeQuantity ? bilingual('领用时漏记', 'Taken without being booked') : '',
  }
}

function newCheck(fleet: Fleet, index: number) {
  const [checkId, step, title] = awaited[index] ?? [
    `spare-check-${index}`,
    'approved',
    bilingual('季度备件盘点', 'Quarterly spare parts count'),
  ]
  const ship = fleet.ships[index < 3 ? 0 : index % fleet.ships.length]
  const by = fleet.officer(ship.vesselId, 'chiefEngineer')
  const lines = fleet.stock.spares
    .filter(({ vesselId }, place) => vesselId === ship.vesselId && place % 3 === index % 3)
    .map(({ deviceId, storeQuantity, ...spare }, place) => ({
      ...spare,
      ...counted(storeQuantity, place),
      parentDeviceId: deviceId,
    }))
  const info = {
    checkId,
    checkNo: `PD-2026-${String(96 - 3 * index).padStart(4, '0')}`,
    compId: fleet.company.compId,
    vesselId: ship.vesselId,
    vesselName: ship.vesselName,
    deptName: by.dept.deptName,
    title,
    checkDate: dateInDays(-4 * index),
    checkUserName: by.signature,
    checkContent: joinList(lines.map((line) => line.spName)),
    remark: '',
    appendixId: index % 2 ? '' : fleet.files.samples(bilingual('盘点照片.png', 'Count.png')),
    workFlowId: '',
    approveStatus: '',
    approveStatusEn: '',
    ...stateOf(states[step]),
  }
  return { info, details: byDevice(lines), by, step }
}
type Check = ReturnType<typeof newCheck>

/** Puts right in the books what a count has found. What came or went since the count stays booked. */
function settle(
  stored: Fleet['stock']['spares'] | Fleet['stock']['materials'],
  counts: { details: { id: string; changeQuantity: number }[] }[],
) {
  for (const { id, changeQuantity } of counts.flatMap((group) => group.details)) {
    const row = stored.find((one) => one.id === id)
    if (row) book(row, changeQuantity)
  }
}

/** The counts of what lies in the stores of the ships. They reach the books when the office approves them. */
export const checks: Area = (endpoints, fleet) => {
  const { workflow, histories } = fleet
  const way = newShipWorkflow<Check['info']>(fleet, {
    code: 'CHECK',
    officeCode: 'SPAREPART-SP-CHECK',
    key: 'checkId',
    title: bilingual('备件盘点', 'Spare parts stock check'),
    states,
    moved({ info }, standing) {
      const check = all?.find((one) => one.info === info)
      if (standing !== 'approved' || !check) return
      settle(fleet.stock.spares, check.details)
    },
  })
  let all: Check[] | undefined
  const samples = Array.from({ length: 14 }, (_, index) => newCheck(fleet, index))
  samples.forEach((check, index) => {
    const { step, info } = check
    const captain = fleet.officer(info.vesselId, 'captain')
    const hoursAgo = 9 * index + 2
    if (step === 'waiting') way.handIn(check, captain, { hoursAgo })
    else if (step === 'approved') way.handIn(check, captain, { hoursAgo: 90 * index, approvals: 2 })
    else way.lay(check, step === 'submit' ? step : 'confirm', hoursAgo)
    if (step === 'return')
      way.giveBack(check, captain, bilingual('B 区请重新清点', 'Please count section B again'), hoursAgo)
  })
  all = samples
  const find = (checkId: unknown) => {
    const check = samples.find(({ info }) => info.checkId === text(checkId))
    if (!check) throw new ApiError('404', '记录不存在')
    return check
  }

  endpoints.get('/sparepartCheckStoreInfo/query/getPageBy', (asked, account) => {
    const infos = samples.map(({ info }) => info)
    return pageOf(infos, asked, {
      vesselId: equals('vesselId'),
      queryStatus: equals('statusName'),
      queryType: workflow.handling(account, 'checkId'),
    })
  })
  endpoints.get('/sparepartCheckStoreInfo/query/getOneById', ({ id }, account) => {
    const { info, details } = find(id)
    return { info, details, taskId: workflow.taskFor(id, account) }
  })
  endpoints.get('/sparepartCheckStoreInfo/query/getBillOperateHis', ({ id }) => histories.operationsOf(id))

  endpoints.post('/sparepartCheckStoreInfo/api/confirm', (asked, account) => {
    const check = find(idIn(asked, 'checkId'))
    assertState(check.info.status, states.confirm.statusFlag)
    check.details = rowsIn(asked.details)
    histories.note(check.info.checkId, account, '确认', 'Confirmed', { result: '1' })
    way.lay(check, 'submit')
  })
  endpoints.post('/sparepartCheckStoreInfo/api/submit', (asked, account) => {
    const check = find(idIn(asked, 'checkId'))
    assertState(check.info.status, states.submit.statusFlag)
    way.handIn(check, account)
  })
  endpoints.post('/sparepartCheckStoreInfo/api/back', (asked, account) =>
    way.giveBack(find(idIn(asked, 'checkId')), account, text(asked.auditMind)),
  )

  const materials = newDocuments(fleet, {
    businessCode: 'MATERIEL-MAT-CHECK',
    title: bilingual('物料盘点', 'Material stock check'),
    count: 11,
    key: 'checkId',
    workflowKey: 'workFlowId',
    write({ index, ship, by, date }) {
      const stored = fleet.stock.materials.filter(({ vesselId }) => vesselId === ship.vesselId)
      const lines = stored.map(({ storeQuantity, ...material }, place) => ({
        ...material,
        ...counted(storeQuantity, place + index),
        brandName: place % 2 ? '' : bilingual('海固', 'Haigu'),
      }))
      return {
        checkNo: `WP-2026-${String(71 - 2 * index).padStart(4, '0')}`,
        title:
          index % 2
            ? bilingual('季度物料盘点', 'Quarterly material count')
            : bilingual('年中物料盘点', 'Mid-year material count'),
        deptName: by.dept.deptName,
        checkDate: date,
        checkUserName: by.signature,
        checkContent: joinList(lines.map((line) => line.materialName)),
        remark: '',
        appendixId: '',
        details: byType(lines),
      }
    },
    about: (check) => check.title,
    approved: ({ details }) => settle(fleet.stock.materials, details),
    stand: (standing) =>
      stateOf(states[standing === 'draft' ? 'confirm' : standing === 'returned' ? 'return' : standing]),
  })
  endpoints.get(
    '/supplyMaterielCheckStoreInfo/query/getPageBy',
    materials.list('queryType', { queryStatus: equals('statusName') }),
  )
  endpoints.get('/supplyMaterielCheckStoreInfo/query/getOneById', materials.parts('id'))
}
