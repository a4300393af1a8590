import { byId, equals, includesKeyword, notAfter, notBefore, type RequestFields } from '../../answers.ts'
import type { Area } from '../../area.ts'
import { dateInDays } from '../../dates.ts'
import { newDocuments } from '../../documents.ts'
import type { Account, Fleet } from '../../fleet/index.ts'
import { spareOf } from '../../fleet/stores.ts'
import { bilingual } from '../../words.ts'
import { documentNumber, jobOf, newDevice, stateFor } from './jobs.ts'
import { repairStates } from './lookups.ts'
import { registerAcceptances } from './owed.ts'
import { bothStateNames, consumeSpares, costOf, newShipWorkflow, postAll } from './shipWay.ts'

/** A repair by the crew: what it uses up of the ship's stock, and in the steering gear also its parts. */
function newSelfDevice(fleet: Fleet, index: number, vesselId: string) {
  const device = newDevice(fleet, index)
  const [first, ...others] = device.children
  const part = {
    ...first,
    id: `${first.id}-part`,
    ...{ project: bilingual('更换进油管接头', 'New joint of the oil inlet'), quantity: 2, repairNum: 2 },
    projectName: bilingual('更换进油管接头', 'New joint of the oil inlet'),
    spCost: null,
    appendixFlag: '',
    appendixIds: '',
    children: [],
  }
  const { storeQuantity } = byId(fleet.stock.spares, `${vesselId}-HR32-0905`)
  const spDetails = [{ ...spareOf('HR32-0905'), id: 'spare', storeQuantity, outStoreQuantity: '2' }]
  return { ...device, children: [{ ...first, spDetails, spCost: 2640, children: [part] }, ...others] }
}

/** Repairs by the crew: the ship applies for them, and says afterwards what was done. */
export const selfRepairs: Area = (endpoints, fleet) => {
  const { files, ships, officer } = fleet
  const about = ({ projectName }: { projectName: string }) => projectName
  const filters = {
    deptId: equals('deptId'),
    statusFlag: equals('statusFlag'),
    startDate: notBefore('applicationDate'),
    endDate: notAfter('applicationDate'),
  }
  /** What is still aboard belongs to the ship whose people have accounts. */
  const write = (index: number, ship: Fleet['ships'][number], date: string) => {
    const { vesselId, vesselName } = [3, 4].includes(index) ? ships[0] : ship
    const by = officer(vesselId, 'chiefEngineer')
    const details = [newSelfDevice(fleet, index, vesselId)]
    return {
      vesselId,
      vesselName,
      projectName: jobOf(index).project,
      deptId: by.dept.deptId,
      deptName: by.dept.deptName,
      applyUser: by.signature,
      applicationDate: date,
      spAmount: costOf({ details }),
      remark: '',
      details,
    }
  }

  const applications = newDocuments(fleet, {
    businessCode: 'REPAIR-SELF-APPLY',
    title: bilingual('自修申请单', 'Crew repair application'),
    count: 12,
    write: ({ index, ship, date }) => ({
      ...write(index, ship, date),
      applyNo: documentNumber('ZX-SQ', index),
      applicationNo: documentNumber('ZX-SQ', index),
      appendixIds: index ? '' : files.samples(bilingual('现场照片.png', 'On the spot.png')),
    }),
    about,
    stand: (state) => bothStateNames(stateFor(state)),
    approved: (repaired) => accept(repaired),
  })
  const applied = newShipWorkflow(fleet, applications)
  applied.toCaptain(applications.all[3])

  const acceptances = newDocuments(fleet, {
    businessCode: 'REPAIR-SELF-ACCEPTANCE',
    title: bilingual('自修验收单', 'Crew repair acceptance'),
    count: 12,
    write: ({ index, ship, date }) => ({
      ...write(index, ship, date),
      applyNo: documentNumber('ZX-YSD', index),
      acceptNo: documentNumber('ZX-YSD', index),
      makeDate: date,
      appendixIds: '',
    }),
    about,
    stand: (state) => bothStateNames(stateFor(state)),
    approved: (repaired) => consumeSpares(fleet, repaired),
  })
  const accepted = newShipWorkflow(fleet, acceptances)
  accepted.toCaptain(acceptances.all[3])
  registerAcceptances(fleet, {
    type: 'SELF',
    name: bilingual('自修', 'Crew repair'),
    acceptances: acceptances.all,
  })

  let count = 0
  /** What the office has approved is repaired, and then accepted. */
  function accept(repaired: ReturnType<typeof write>) {
    const id = `self-${++count}`
    const number = `ZX-YSD-2026-${100 + count}`
    const bill = Object.assign(structuredClone(repaired) as (typeof acceptances.all)[number], {
      ...{ id, workflowId: '', applyNo: number, acceptNo: number, makeDate: dateInDays() },
    })
    acceptances.all.unshift(bill)
    accepted.toEngineer(bill)
  }

  function begin({ info, details }: RequestFields, account: Account) {
    const id = `self-${++count}`
    const number = `ZX-SQ-2026-${100 + count}`
    const bill = {
      ...applications.all[0],
      ...{ workflowId: '', approveStatus: '', approveStatusEn: '' },
      ...Object(info),
      id,
      projectName: '',
      applyNo: number,
      applicationNo: number,
      details: [],
    }
    applications.all.unshift(bill)
    fleet.histories.note(id, account, '新增', 'Written')
    return { info: { ...bill, details: undefined }, details }
  }
  postAll(endpoints, 'repairSelfApplyInfo', {
    saveAdd: (asked, account) => {
      const bill = applied.save(begin(asked, account), account)
      applied.toEngineer(bill)
      return bill.id
    },
    submit: (asked, account) => {
      const known = Object(asked.info).id ? asked : begin(asked, account)
      applied.submit(known, account)
    },
    saveEdit: (asked, account) => void applied.save(asked, account),
    apply: applied.submit,
    confirm: applied.handOn,
    back: applied.giveBack,
    discard: applied.discard,
    removeDetail: applied.removeItem,
  })
  const keyword = includesKeyword('applyNo', 'projectName', 'applyUser')
  endpoints.get(
    '/repairSelfApplyInfo/query/getPageByCondition',
    applications.list('statusFlagArr', { ...filters, searchKeyword: keyword }),
  )
  endpoints.get('/repairSelfApplyInfo/query/getInfoById', applications.parts())

  postAll(endpoints, 'repairSelfAcceptanceInfo', {
    saveEdit: (asked, account) => void accepted.save(asked, account),
    // The step of the captain has the same endpoint as that of the chief engineer.
    confirm: (asked, account) => {
      const isWithCaptain = Object(asked.info).statusFlag === repairStates.ashore.statusFlag
      return (isWithCaptain ? accepted.handOn : accepted.submit)(asked, account)
    },
    back: accepted.giveBack,
    removeDetail: accepted.removeItem,
  })
  endpoints.get(
    '/repairSelfAcceptanceInfo/query/getPageByCondition',
    acceptances.list('statusFlagArr', { ...filters, searchKeyword: keyword }),
  )
  endpoints.get('/repairSelfAcceptanceInfo/query/getInfoById', acceptances.parts())
}
