import { ApiError, equals, pageOf, rowsIn, text } from '../../answers.ts'
import type { Area } from '../../area.ts'
import { dateInDays, documentNumber } from '../../dates.ts'
import { newDocuments } from '../../documents.ts'
import type { Fleet } from '../../fleet/index.ts'
import { changeStock } from '../../fleet/stores.ts'
import { assertState } from '../../fleet/workflow.ts'
import { bilingual, joinList } from '../../words.ts'
import { byDevice, byType, sentId } from './groups.ts'
import { countStates } from './lookups.ts'
import { newShipWorkflow, stateOf } from './shipWorkflow.ts'

const [, confirm, submit, waiting, approved] = countStates
const states = { confirm, submit, waiting, approved, return: countStates[0] }

/** The samples for which the ship has tasks. */
const samplesWithTasks: [checkId: string, step: keyof typeof states, title: string][] = [
  ['sparepart-check-confirm', 'confirm', bilingual('主机备件盘点', 'Main engine spare parts count')],
  ['sparepart-check-submit', 'submit', bilingual('季度备件盘点', 'Quarterly spare parts count')],
  ['sparepart-check-return', 'return', bilingual('机舱备件库盘点', 'Engine store count')],
  ['sparepart-sp-check', 'waiting', bilingual('全船备件盘点', 'Spare parts count of the whole ship')],
]

/** In every third line the counted quantity differs by one. */
const countFields = (storeQuantity: number, index: number) => {
  const changeQuantity = index % 3 === 1 ? (storeQuantity ? -1 : 1) : 0
  return {
    storeQuantity,
    inventoryQuantity: storeQuantity + changeQuantity,
    changeQuantity,
    remark: changeQuantity ? bilingual('领用时漏记', 'Taken without being booked') : '',
  }
}

function newCheck(fleet: Fleet, index: number) {
  const [checkId, step, title] = samplesWithTasks[index] ?? [
    `spare-check-${index}`,
    'approved',
    bilingual('季度备件盘点', 'Quarterly spare parts count'),
  ]
  const ship = fleet.ships[index < 3 ? 0 : index % fleet.ships.length]
  const applicant = fleet.officer(ship.vesselId, 'chiefEngineer')
  const lines = fleet.stock.spares
    .filter(({ vesselId }, spareIndex) => vesselId === ship.vesselId && spareIndex % 3 === index % 3)
    .map(({ deviceId, storeQuantity, ...spare }, lineIndex) => ({
      ...spare,
      ...countFields(storeQuantity, lineIndex),
      parentDeviceId: deviceId,
    }))
  const info = {
    checkId,
    checkNo: documentNumber('PD', dateInDays(-4 * index), 96 - 3 * index),
    compId: fleet.company.compId,
    vesselId: ship.vesselId,
    vesselName: ship.vesselName,
    deptName: applicant.dept.deptName,
    title,
    checkDate: dateInDays(-4 * index),
    checkUserName: applicant.signature,
    checkContent: joinList(lines.map((line) => line.spName)),
    remark: '',
    appendixId: index % 2 ? '' : fleet.files.addSamples(bilingual('盘点照片.png', 'Count.png')),
    workFlowId: '',
    approveStatus: '',
    approveStatusEn: '',
    ...stateOf(states[step]),
  }
  return { info, details: byDevice(lines), applicant, step }
}
type Check = ReturnType<typeof newCheck>

/**
 * Adds the counted differences to the stock. It doesn't set the counted quantities, because the stock may have changed
 * since the count.
 */
function correctStock(
  stored: Fleet['stock']['spares'] | Fleet['stock']['materials'],
  counts: { details: { id: string; changeQuantity: number }[] }[],
) {
  for (const { id, changeQuantity } of counts.flatMap((group) => group.details)) {
    const row = stored.find((stockRow) => stockRow.id === id)
    if (row) changeStock(row, changeQuantity)
  }
}

/** Stock checks of spare parts and materials. The approval corrects the stock. */
export const checks: Area = (endpoints, fleet) => {
  const { workflow, histories } = fleet
  const shipWorkflow = newShipWorkflow<Check['info']>(fleet, {
    code: 'CHECK',
    officeCode: 'SPAREPART-SP-CHECK',
    idField: 'checkId',
    title: bilingual('备件盘点', 'Spare parts stock check'),
    states,
    onStateChange({ info }, state) {
      const check = all?.find((check) => check.info === info)
      if (state !== 'approved' || !check) return
      correctStock(fleet.stock.spares, check.details)
    },
  })
  let all: Check[] | undefined
  const samples = Array.from({ length: 14 }, (_, index) => newCheck(fleet, index))
  samples.forEach((check, index) => {
    const { step, info } = check
    const captain = fleet.officer(info.vesselId, 'captain')
    const hoursAgo = 9 * index + 2
    if (step === 'waiting') shipWorkflow.submitToOffice(check, captain, { hoursAgo })
    else if (step === 'approved')
      shipWorkflow.submitToOffice(check, captain, { hoursAgo: 90 * index, approvals: 2 })
    else shipWorkflow.assignToCaptain(check, step === 'submit' ? step : 'confirm', hoursAgo)
    if (step === 'return')
      shipWorkflow.returnToApplicant(
        check,
        captain,
        bilingual('B 区请重新清点', 'Please count section B again'),
        hoursAgo,
      )
  })
  all = samples
  const find = (checkId: unknown) => {
    const check = samples.find(({ info }) => info.checkId === text(checkId))
    if (!check) throw new ApiError('404', '记录不存在')
    return check
  }

  endpoints.get('/sparepartCheckStoreInfo/query/getPageBy', (query, account) => {
    const infos = samples.map(({ info }) => info)
    return pageOf(infos, query, {
      vesselId: equals('vesselId'),
      queryStatus: equals('statusName'),
      queryType: workflow.assigneeFilter(account, 'checkId'),
    })
  })
  endpoints.get('/sparepartCheckStoreInfo/query/getOneById', ({ id }, account) => {
    const { info, details } = find(id)
    return { info, details, taskId: workflow.taskFor(id, account) }
  })
  endpoints.get('/sparepartCheckStoreInfo/query/getBillOperateHis', ({ id }) => histories.operationsOf(id))

  endpoints.post('/sparepartCheckStoreInfo/api/confirm', (body, account) => {
    const check = find(sentId(body, 'checkId'))
    assertState(check.info.status, states.confirm.statusFlag)
    check.details = rowsIn(body.details)
    histories.addOperation(check.info.checkId, account, '确认', 'Confirmed', { result: '1' })
    shipWorkflow.assignToCaptain(check, 'submit')
  })
  endpoints.post('/sparepartCheckStoreInfo/api/submit', (body, account) => {
    const check = find(sentId(body, 'checkId'))
    assertState(check.info.status, states.submit.statusFlag)
    shipWorkflow.submitToOffice(check, account)
  })
  endpoints.post('/sparepartCheckStoreInfo/api/back', (body, account) =>
    shipWorkflow.returnToApplicant(find(sentId(body, 'checkId')), account, text(body.auditMind)),
  )

  const materials = newDocuments(fleet, {
    businessCode: 'MATERIEL-MAT-CHECK',
    title: bilingual('物料盘点', 'Material stock check'),
    count: 11,
    idField: 'checkId',
    workflowIdField: 'workFlowId',
    createSample({ index, ship, applicant, date }) {
      const stored = fleet.stock.materials.filter(({ vesselId }) => vesselId === ship.vesselId)
      const lines = stored.map(({ storeQuantity, ...material }, lineIndex) => ({
        ...material,
        ...countFields(storeQuantity, lineIndex + index),
        brandName: lineIndex % 2 ? '' : bilingual('海固', 'Haigu'),
      }))
      return {
        checkNo: documentNumber('WP', date, 71 - 2 * index),
        title:
          index % 2
            ? bilingual('季度物料盘点', 'Quarterly material count')
            : bilingual('全船物料盘点', 'Material count of the whole ship'),
        deptName: applicant.dept.deptName,
        checkDate: date,
        checkUserName: applicant.signature,
        checkContent: joinList(lines.map((line) => line.materialName)),
        remark: '',
        appendixId: '',
        details: byType(lines),
      }
    },
    summary: (check) => check.title,
    onApproved: ({ details }) => correctStock(fleet.stock.materials, details),
    stateFields: (state) =>
      stateOf(states[state === 'draft' ? 'confirm' : state === 'returned' ? 'return' : state]),
  })
  endpoints.get(
    '/supplyMaterielCheckStoreInfo/query/getPageBy',
    materials.list('queryType', { queryStatus: equals('statusName') }),
  )
  endpoints.get('/supplyMaterielCheckStoreInfo/query/getOneById', materials.infoAndDetails('id'))
}
