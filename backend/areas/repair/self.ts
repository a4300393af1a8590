import { byId, equals, includesKeyword, notAfter, notBefore, type RequestFields } from '../../answers.ts'
import type { Area } from '../../area.ts'
import { dateInDays, documentNumber } from '../../dates.ts'
import { newDocuments } from '../../documents.ts'
import type { Account, Fleet } from '../../fleet/index.ts'
import { spareOf } from '../../fleet/stores.ts'
import { bilingual } from '../../words.ts'
import { jobOf, newDevice, repairStateOf } from './jobs.ts'
import { repairStates } from './lookups.ts'
import { bothStateNames, consumeSpares, newShipWorkflow, postAll, totalCostOf } from './shipWorkflow.ts'
import { registerAcceptances } from './unfinished.ts'

/** Adds used spare parts and a sub-item to the first item. */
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

/** Repairs by the crew: the applications and the acceptances. */
export const selfRepairs: Area = (endpoints, fleet) => {
  const { files, ships, officer } = fleet
  const summary = ({ projectName }: { projectName: string }) => projectName
  const filters = {
    deptId: equals('deptId'),
    statusFlag: equals('statusFlag'),
    startDate: notBefore('applicationDate'),
    endDate: notAfter('applicationDate'),
  }
  /** Documents that aren't submitted yet belong to the ship of the sample accounts. */
  const newFields = (index: number, ship: Fleet['ships'][number], date: string) => {
    const { vesselId, vesselName } = [3, 4].includes(index) ? ships[0] : ship
    const applicant = officer(vesselId, 'chiefEngineer')
    const details = [newSelfDevice(fleet, index, vesselId)]
    return {
      vesselId,
      vesselName,
      projectName: jobOf(index).project,
      deptId: applicant.dept.deptId,
      deptName: applicant.dept.deptName,
      applyUser: applicant.signature,
      applicationDate: date,
      spAmount: totalCostOf({ details }),
      remark: '',
      details,
    }
  }

  const applications = newDocuments(fleet, {
    businessCode: 'REPAIR-SELF-APPLY',
    title: bilingual('自修申请单', 'Crew repair application'),
    count: 12,
    createSample: ({ index, ship, date }) => ({
      ...newFields(index, ship, date),
      applyNo: documentNumber('ZX-SQ', date, 90 - index),
      applicationNo: documentNumber('ZX-SQ', date, 90 - index),
      appendixIds: index ? '' : files.addSamples(bilingual('现场照片.png', 'On the spot.png')),
    }),
    summary,
    stateFields: (state) => bothStateNames(repairStateOf(state)),
    onApproved: (application) => createAcceptance(application),
  })
  const applicationWorkflow = newShipWorkflow(fleet, applications)
  applicationWorkflow.assignToCaptain(applications.all[3])

  const acceptances = newDocuments(fleet, {
    businessCode: 'REPAIR-SELF-ACCEPTANCE',
    title: bilingual('自修验收单', 'Crew repair acceptance'),
    count: 12,
    createSample: ({ index, ship, date }) => ({
      ...newFields(index, ship, date),
      applyNo: documentNumber('ZX-YSD', date, 90 - index),
      acceptNo: documentNumber('ZX-YSD', date, 90 - index),
      makeDate: date,
      appendixIds: '',
    }),
    summary,
    stateFields: (state) => bothStateNames(repairStateOf(state)),
    onApproved: (acceptance) => consumeSpares(fleet, acceptance),
  })
  const acceptanceWorkflow = newShipWorkflow(fleet, acceptances)
  acceptanceWorkflow.assignToCaptain(acceptances.all[3])
  registerAcceptances(fleet, {
    type: 'SELF',
    name: bilingual('自修', 'Crew repair'),
    acceptances: acceptances.all,
  })

  let count = 0
  /** An approved application creates an acceptance, which the chief engineer fills in after the repair. */
  function createAcceptance(application: ReturnType<typeof newFields>) {
    const id = `self-${++count}`
    const number = documentNumber('ZX-YSD', dateInDays(), 100 + count)
    const document = Object.assign(structuredClone(application) as (typeof acceptances.all)[number], {
      ...{ id, workflowId: '', applyNo: number, acceptNo: number, makeDate: dateInDays() },
    })
    acceptances.all.unshift(document)
    acceptanceWorkflow.assignToEngineer(document)
  }

  function createApplication({ info, details }: RequestFields, account: Account) {
    const id = `self-${++count}`
    const number = documentNumber('ZX-SQ', dateInDays(), 100 + count)
    const document = {
      ...applications.all[0],
      ...{ workflowId: '', approveStatus: '', approveStatusEn: '' },
      ...Object(info),
      id,
      projectName: '',
      applyNo: number,
      applicationNo: number,
      details: [],
    }
    applications.all.unshift(document)
    fleet.histories.addOperation(id, account, '新增', 'Written')
    return { info: { ...document, details: undefined }, details }
  }
  postAll(endpoints, 'repairSelfApplyInfo', {
    saveAdd: (request, account) => {
      const document = applicationWorkflow.save(createApplication(request, account), account)
      applicationWorkflow.assignToEngineer(document)
      return document.id
    },
    submit: (request, account) => {
      const saved = Object(request.info).id ? request : createApplication(request, account)
      applicationWorkflow.submitToCaptain(saved, account)
    },
    saveEdit: (request, account) => void applicationWorkflow.save(request, account),
    apply: applicationWorkflow.submitToCaptain,
    confirm: applicationWorkflow.submitToOffice,
    back: applicationWorkflow.returnToEngineer,
    discard: applicationWorkflow.discard,
    removeDetail: applicationWorkflow.removeItem,
  })
  const keyword = includesKeyword('applyNo', 'projectName', 'applyUser')
  endpoints.get(
    '/repairSelfApplyInfo/query/getPageByCondition',
    applications.list('statusFlagArr', { ...filters, searchKeyword: keyword }),
  )
  endpoints.get('/repairSelfApplyInfo/query/getInfoById', applications.infoAndDetails())

  postAll(endpoints, 'repairSelfAcceptanceInfo', {
    saveEdit: (request, account) => void acceptanceWorkflow.save(request, account),
    // The chief engineer and the captain use the same endpoint.
    confirm: (request, account) => {
      const isWithCaptain = Object(request.info).statusFlag === repairStates.toSubmit.statusFlag
      return (isWithCaptain ? acceptanceWorkflow.submitToOffice : acceptanceWorkflow.submitToCaptain)(
        request,
        account,
      )
    },
    back: acceptanceWorkflow.returnToEngineer,
    removeDetail: acceptanceWorkflow.removeItem,
  })
  endpoints.get(
    '/repairSelfAcceptanceInfo/query/getPageByCondition',
    acceptances.list('statusFlagArr', { ...filters, searchKeyword: keyword }),
  )
  endpoints.get('/repairSelfAcceptanceInfo/query/getInfoById', acceptances.infoAndDetails())
}
