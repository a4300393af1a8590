import { byId, equals, notAfter, notBefore, pageOf } from '../../answers.ts'
import type { Area } from '../../area.ts'
import { dateInDays, documentNumber } from '../../dates.ts'
import { newDocuments } from '../../documents.ts'
import { bilingual } from '../../words.ts'
import { jobOf, newDevice, newOffers, officeWriter, repairStateOf, sumOf, yardsOf } from './jobs.ts'
import { consumeSpares, newShipWorkflow, postAll, totalCostOf } from './shipWorkflow.ts'
import { registerAcceptances } from './unfinished.ts'

const count = 12
const berth = bilingual('舟山港老塘山港区 5 号泊位', 'Berth 5, Laotangshan, Zhoushan')
const online = bilingual('在线比价，到期自动打开', 'Online, opened at the deadline')

/** Repairs during a voyage, from the ship's application to the settlement with the shipyard. */
export const voyageRepairs: Area = (endpoints, fleet) => {
  const { files } = fleet
  const yards = yardsOf(fleet)
  const summary = ({ project }: { project: string }) => project
  const jobFields = (index: number) => ({ project: jobOf(index).project, projectName: jobOf(index).project })
  const offers = (index: number) => newOffers(fleet, 'voyage-offer', index, jobOf(index).works)

  const applications = newDocuments(fleet, {
    businessCode: 'REPAIR-VOYAGE-APPL',
    title: bilingual('航修申请单', 'Voyage repair application'),
    count,
    createSample: ({ index, applicant, date }) => ({
      ...jobFields(index),
      applicationNo: documentNumber('HX-SQ', date, 90 - index),
      deptId: applicant.dept.deptId,
      deptName: applicant.dept.deptName,
      applyUser: applicant.signature,
      applicationDate: date,
      contactInfo: index % 3 === 1 ? '' : applicant.staffMobilePhone,
      shipDocks: berth,
      hopeRepairStartDate: dateInDays(5 - 2 * index),
      hopeRepairEnDate: dateInDays(9 - 2 * index),
      spAmount: totalCostOf({ details: [newDevice(fleet, index)] }),
      remark: index
        ? ''
        : bilingual(
            '渗漏每天约 200 升，航行中已堵管两根。请安排有锅炉资质的船厂，本航次靠泊时间只有四天。',
            'Some 200 litres leak a day and two tubes are plugged already. The yard needs a licence for boilers; the ship berths for four days only.',
          ),
      appendixFlag: index ? '' : files.addSamples(bilingual('现场照片.png', 'On the spot.png')),
      details: [newDevice(fleet, index)],
    }),
    summary,
    stateFields: repairStateOf,
  })
  endpoints.get(
    '/repairVoyageRepairApplyInfo/query/getPageByCondition',
    applications.list('statusFlagArr', {
      deptId: equals('deptId'),
      statusFlag: equals('statusFlag'),
      hopeRepairStartDate: notBefore('applicationDate'),
      hopeRepairEnDate: notAfter('applicationDate'),
    }),
  )
  endpoints.get(
    '/repairVoyageRepairApplyInfo/query/getRepairVoyageRepairApplyInfo',
    applications.infoAndDetails(),
  )
  const applicationWorkflow = newShipWorkflow(fleet, applications)
  postAll(endpoints, 'repairVoyageRepairApplyInfo', {
    submitReportAudit: applicationWorkflow.submitToOffice,
    returnReport: applicationWorkflow.returnToEngineer,
    discardVoyageApplInfo: applicationWorkflow.discard,
    deleteApplyItem: applicationWorkflow.removeItem,
  })

  const projects = newDocuments(fleet, {
    businessCode: 'REPAIR-VOYAGE-PROJECT',
    title: bilingual('航修工程单', 'Voyage repair project'),
    count,
    applicant: officeWriter,
    createSample: ({ index, applicant, date }) => ({
      ...jobFields(index),
      applicationNo: documentNumber('HX-GC', date, 90 - index),
      makeUserName: applicant.signature,
      makeDate: date,
      expectedRepairStartDate: dateInDays(1 - 2 * index),
      expectedRepairEnDate: dateInDays(4 - 2 * index),
      onlineOffer: index % 2 ? 0 : 1,
      openWay: index % 2 ? '' : online,
      remark: '',
      appendixFlag: files.addSamples(bilingual('工程说明.doc', 'Specification.doc')),
      repairShipyardEnquiryInfos: yards,
      repairVoyageRepairProjectItems: [newDevice(fleet, index)],
    }),
    summary,
    stateFields: repairStateOf,
  })
  endpoints.get(
    '/repairVoyageRepairProjectInfo/query/getPageByCondition',
    projects.list('statusFlagArr', {
      statusFlag: equals('statusFlag'),
      searchStartDate: notBefore('makeDate'),
      searchEndDate: notAfter('makeDate'),
    }),
  )
  endpoints.get('/repairVoyageRepairProjectInfo/query/getProjectInfo', projects.detail())

  const enquiries = projects.all.map(({ id, vesselId, vesselName, project, applicationNo }, index) => ({
    id,
    vesselId,
    vesselName,
    project,
    projectNo: applicationNo,
    offerEndDate: `${dateInDays(4 - 2 * index)} 18:00:00`,
    days: Math.max(4 - 2 * index, 0),
    statusFlag: index ? '3' : '1',
    detailList: offers(index),
  }))
  endpoints.get('/repairVoyageOfferInfo/query/getPageByCondition', (query) =>
    pageOf(enquiries, query, { vesselId: equals('vesselId'), statusFlag: equals('statusFlag') }),
  )
  endpoints.get('/repairVoyageOfferInfo/query/getOneById', ({ id }) => {
    const all = enquiries.flatMap(({ detailList, vesselName }, index) =>
      detailList.map((offer, yard) => ({ ...offer, vesselName, index, yard })),
    )
    const { index, yard, ...offer } = byId(all, id)
    const info = {
      ...offer,
      makeUser: yards.find((yard) => yard.shipyardId === offer.shipyardId)?.linkmanName,
      makeDate: dateInDays(2 - 2 * index),
      offerStartDate: dateInDays(1 - 2 * index),
      offerEndDate: dateInDays(4 - 2 * index),
      remark: '',
    }
    return { info, details: [newDevice(fleet, index, yard)] }
  })

  const comparisons = newDocuments(fleet, {
    businessCode: 'REPAIR-VOYAGE-PARITY',
    title: bilingual('航修比价单', 'Voyage repair price comparison'),
    count,
    applicant: officeWriter,
    createSample: ({ index, applicant, date }) => ({
      ...jobFields(index),
      projectNo: documentNumber('HX-GC', date, 90 - index),
      makeUser: applicant.signature,
      makeDate: date,
      openParityWay: online,
      parityResult: bilingual(
        '北湾船厂报价最低，工期与船期相符，建议采纳。',
        'Beiwan Shipyard is the cheapest and can do it while the ship berths: take it.',
      ),
      details: offers(index),
    }),
    summary,
    stateFields: repairStateOf,
  })
  endpoints.get(
    '/repairVoyageParityInfo/query/getPageBy',
    comparisons.list('statusFlagArr', { status: equals('status') }),
  )
  endpoints.get('/repairVoyageParityInfo/query/getOneById', comparisons.infoAndDetails())

  const commonFilters = {
    shipyardId: equals('shipyardId'),
    deptId: equals('deptId'),
    statusFlag: equals('statusFlag'),
  }
  const { shipyardId, shipyardName } = yards[0]
  const costFields = (index: number) => ({
    shipyardId,
    shipyardName,
    currency: bilingual('人民币', 'CNY'),
    totalAmount: sumOf(jobOf(index).works),
    onlineFlag: index % 2 ? 0 : 1,
  })

  const budgets = newDocuments(fleet, {
    businessCode: 'REPAIR-VOYAGE-BUDGET',
    title: bilingual('航修工程预算单', 'Voyage repair budget'),
    count,
    applicant: officeWriter,
    createSample: ({ index, applicant, date }) => ({
      ...jobFields(index),
      ...costFields(index),
      budgetNo: documentNumber('HX-YS', date, 90 - index),
      fillName: applicant.signature,
      fillDate: date,
      contractName: index % 3 ? '' : bilingual('航修框架合同', 'Frame contract for voyage repairs'),
      planStartDate: dateInDays(5 - 2 * index),
      planEndDate: dateInDays(9 - 2 * index),
      discount: null,
      discountTotalPrice: sumOf(jobOf(index).works),
      remark: '',
      appendixFlag: '',
      budgetItems: newDevice(fleet, index).children,
    }),
    summary,
    stateFields: repairStateOf,
  })
  endpoints.get(
    '/repairVoyageRepairBudgetInfo/query/getPageByCondition',
    budgets.list('statusFlagArr', {
      ...commonFilters,
      startDate: notBefore('fillDate'),
      endDate: notAfter('fillDate'),
    }),
  )
  endpoints.get('/repairVoyageRepairBudgetInfo/query/getBudgetInfo', budgets.detail())

  const acceptances = newDocuments(fleet, {
    businessCode: 'REPAIR-VOYAGE-ACCEPTANCE',
    title: bilingual('航修验收单', 'Voyage repair acceptance'),
    count,
    unsubmittedIndex: 6,
    createSample: ({ index, applicant, date }) => ({
      ...jobFields(index),
      acceptanceNo: documentNumber('HX-YSD', date, 90 - index),
      shipyardId,
      shipyardName,
      deptId: applicant.dept.deptId,
      deptName: applicant.dept.deptName,
      makeDate: date,
      acceptanceAddress: berth,
      otherAmount: index % 2 ? '' : 380.5,
      costDescription: index % 2 ? '' : bilingual('交通艇', 'Launch'),
      spAmount: totalCostOf({ details: [newDevice(fleet, index)], otherAmount: index % 2 ? 0 : 380.5 }),
      actualRepairStartDate: dateInDays(-4 - 2 * index),
      actualRepairEnDate: dateInDays(-1 - 2 * index),
      remark: '',
      appendixFlag: files.addSamples(bilingual('验收记录.pdf', 'Acceptance record.pdf')),
      details: [newDevice(fleet, index)],
    }),
    summary,
    onApproved: (repaired) => consumeSpares(fleet, repaired),
    stateFields: repairStateOf,
  })
  endpoints.get(
    '/repairVoyageAcceptanceInfo/query/getPageByCondition',
    acceptances.list('statusFlagArr', {
      ...commonFilters,
      startDate: notBefore('makeDate'),
      endDate: notAfter('makeDate'),
    }),
  )
  endpoints.get('/repairVoyageAcceptanceInfo/query/getAcceptanceInfo', acceptances.infoAndDetails())
  const acceptanceWorkflow = newShipWorkflow(fleet, acceptances)
  acceptanceWorkflow.assignToEngineer(acceptances.all[6])
  postAll(endpoints, 'repairVoyageAcceptanceInfo', {
    saveAcceptanceInfo: (request, account) => void acceptanceWorkflow.save(request, account),
    confirmAcceptanceReport: acceptanceWorkflow.submitToCaptain,
    submitAcceptanceReportAudit: acceptanceWorkflow.submitToOffice,
    returnAcceptanceInfo: acceptanceWorkflow.returnToEngineer,
    deleteApplyItem: acceptanceWorkflow.removeItem,
  })
  registerAcceptances(fleet, {
    type: 'VOYAGE',
    name: bilingual('航修', 'Voyage repair'),
    acceptances: acceptances.all,
  })

  const settlements = newDocuments(fleet, {
    businessCode: 'REPAIR-VOYAGE-SETTLEMENT',
    title: bilingual('航修结算单', 'Voyage repair settlement'),
    count,
    // Its acceptance hasn't been submitted, either.
    unsubmittedIndex: 6,
    applicant: officeWriter,
    createSample: ({ index, applicant, date }) => ({
      ...jobFields(index),
      ...costFields(index),
      // Only completed work is paid.
      totalAmount: totalCostOf({ details: [newDevice(fleet, index)] }),
      settlementNo: documentNumber('HX-JS', date, 90 - index),
      fillUser: applicant.signature,
      singleDate: date,
      remark: '',
      appendixFlag: files.addSamples(bilingual('发票.pdf', 'Invoice.pdf')),
      settlementDetailList: newDevice(fleet, index).children.map((line) => ({
        ...line,
        acceptanceId: acceptances.all[index].id,
        acceptanceNo: acceptances.all[index].acceptanceNo,
      })),
    }),
    summary,
    stateFields: repairStateOf,
  })
  endpoints.get(
    '/repairVoyageSettlementInfo/query/getPageByCondition',
    settlements.list('statusFlagArr', {
      ...commonFilters,
      startDate: notBefore('singleDate'),
      endDate: notAfter('singleDate'),
    }),
  )
  endpoints.get('/repairVoyageSettlementInfo/query/getSettlementInfo', settlements.detail())
}
