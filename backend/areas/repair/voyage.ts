import { byId, from, page, same, until } from '../../answers.ts'
import type { Area } from '../../area.ts'
import { day } from '../../dates.ts'
import { newDocuments } from '../../documents.ts'
import { say } from '../../words.ts'
import { ashore, jobOf, newDevice, newOffers, numbered, stand, sumOf, yardsOf } from './jobs.ts'
import { remember } from './owed.ts'
import { costOf, newShipWay, postAll, useUp } from './shipWay.ts'

const count = 12
const berth = say('舟山港老塘山港区 5 号泊位', 'Berth 5, Laotangshan, Zhoushan')
const online = say('在线比价，到期自动打开', 'Online, opened at the deadline')

/** Repairs during a voyage, from the ship's application to the shipyard's statement. */
export const voyageRepairs: Area = (endpoints, fleet) => {
  const { files } = fleet
  const yards = yardsOf(fleet)
  const about = ({ project }: { project: string }) => project
  /** The work of a repair, whose documents are the same in all that they aren't asked for. */
  const job = (index: number) => ({ project: jobOf(index).project, projectName: jobOf(index).project })
  const offers = (index: number) => newOffers(fleet, 'voyage-offer', index, jobOf(index).works)

  const applications = newDocuments(fleet, {
    businessCode: 'REPAIR-VOYAGE-APPL',
    title: say('航修申请单', 'Voyage repair application'),
    count,
    write: ({ index, by, date }) => ({
      ...job(index),
      applicationNo: numbered('HX-SQ', index),
      deptId: by.dept.deptId,
      deptName: by.dept.deptName,
      applyUser: by.signature,
      applicationDate: date,
      contactInfo: index % 3 === 1 ? '' : by.staffMobilePhone,
      shipDocks: berth,
      hopeRepairStartDate: day(5 - 2 * index),
      hopeRepairEnDate: day(9 - 2 * index),
      spAmount: costOf({ details: [newDevice(fleet, index)] }),
      remark: index
        ? ''
        : say(
            '渗漏每天约 200 升，航行中已堵管两根。请安排有锅炉资质的船厂，本航次靠泊时间只有四天。',
            'Some 200 litres leak a day and two tubes are plugged already. The yard needs a licence for boilers; the ship berths for four days only.',
          ),
      appendixFlag: index ? '' : files.samples(say('现场照片.png', 'On the spot.png')),
      details: [newDevice(fleet, index)],
    }),
    about,
    stand,
  })
  endpoints.get(
    '/repairVoyageRepairApplyInfo/query/getPageByCondition',
    applications.list('statusFlagArr', {
      deptId: same('deptId'),
      statusFlag: same('statusFlag'),
      hopeRepairStartDate: from('applicationDate'),
      hopeRepairEnDate: until('applicationDate'),
    }),
  )
  endpoints.get('/repairVoyageRepairApplyInfo/query/getRepairVoyageRepairApplyInfo', applications.parts())
  const applied = newShipWay(fleet, applications)
  postAll(endpoints, 'repairVoyageRepairApplyInfo', {
    submitReportAudit: applied.handOn,
    returnReport: applied.giveBack,
    discardVoyageApplInfo: applied.discard,
    deleteApplyItem: applied.removeItem,
  })

  const projects = newDocuments(fleet, {
    businessCode: 'REPAIR-VOYAGE-PROJECT',
    title: say('航修工程单', 'Voyage repair project'),
    count,
    by: ashore,
    write: ({ index, by, date }) => ({
      ...job(index),
      applicationNo: numbered('HX-GC', index),
      makeUserName: by.signature,
      makeDate: date,
      expectedRepairStartDate: day(1 - 2 * index),
      expectedRepairEnDate: day(4 - 2 * index),
      onlineOffer: index % 2 ? 0 : 1,
      openWay: index % 2 ? '' : online,
      remark: '',
      appendixFlag: files.samples(say('工程说明.doc', 'Specification.doc')),
      repairShipyardEnquiryInfos: yards,
      repairVoyageRepairProjectItems: [newDevice(fleet, index)],
    }),
    about,
    stand,
  })
  endpoints.get(
    '/repairVoyageRepairProjectInfo/query/getPageByCondition',
    projects.list('statusFlagArr', {
      statusFlag: same('statusFlag'),
      searchStartDate: from('makeDate'),
      searchEndDate: until('makeDate'),
    }),
  )
  endpoints.get('/repairVoyageRepairProjectInfo/query/getProjectInfo', projects.detail())

  const enquiries = projects.all.map(({ id, vesselId, vesselName, project, applicationNo }, index) => ({
    id,
    vesselId,
    vesselName,
    project,
    projectNo: applicationNo,
    offerEndDate: `${day(4 - 2 * index)} 18:00:00`,
    days: Math.max(4 - 2 * index, 0),
    statusFlag: index ? '3' : '1',
    detailList: offers(index),
  }))
  endpoints.get('/repairVoyageOfferInfo/query/getPageByCondition', (asked) =>
    page(enquiries, asked, { vesselId: same('vesselId'), statusFlag: same('statusFlag') }),
  )
  endpoints.get('/repairVoyageOfferInfo/query/getOneById', ({ id }) => {
    const all = enquiries.flatMap(({ detailList, vesselName }, index) =>
      detailList.map((offer, place) => ({ ...offer, vesselName, index, place })),
    )
    const { index, place, ...offer } = byId(all, id)
    const info = {
      ...offer,
      makeUser: yards.find((yard) => yard.shipyardId === offer.shipyardId)?.linkmanName,
      makeDate: day(2 - 2 * index),
      offerStartDate: day(1 - 2 * index),
      offerEndDate: day(4 - 2 * index),
      remark: '',
    }
    return { info, details: [newDevice(fleet, index, place)] }
  })

  const comparisons = newDocuments(fleet, {
    businessCode: 'REPAIR-VOYAGE-PARITY',
    title: say('航修比价单', 'Voyage repair price comparison'),
    count,
    by: ashore,
    write: ({ index, by, date }) => ({
      ...job(index),
      projectNo: numbered('HX-GC', index),
      makeUser: by.signature,
      makeDate: date,
      openParityWay: online,
      parityResult: say(
        '北湾船厂报价最低，工期与船期相符，建议采纳。',
        'Beiwan Shipyard is the cheapest and can do it while the ship berths: take it.',
      ),
      details: offers(index),
    }),
    about,
    stand,
  })
  endpoints.get(
    '/repairVoyageParityInfo/query/getPageBy',
    comparisons.list('statusFlagArr', { status: same('status') }),
  )
  endpoints.get('/repairVoyageParityInfo/query/getOneById', comparisons.parts())

  const made = {
    shipyardId: same('shipyardId'),
    deptId: same('deptId'),
    statusFlag: same('statusFlag'),
  }
  const { shipyardId, shipyardName } = yards[0]
  const money = (index: number) => ({
    shipyardId,
    shipyardName,
    currency: say('人民币', 'CNY'),
    totalAmount: sumOf(jobOf(index).works),
    onlineFlag: index % 2 ? 0 : 1,
  })

  const budgets = newDocuments(fleet, {
    businessCode: 'REPAIR-VOYAGE-BUDGET',
    title: say('航修工程预算单', 'Voyage repair budget'),
    count,
    by: ashore,
    write: ({ index, by, date }) => ({
      ...job(index),
      ...money(index),
      budgetNo: numbered('HX-YS', index),
      fillName: by.signature,
      fillDate: date,
      contractName: index % 3 ? '' : say('航修框架合同（2026）', 'Frame contract for voyage repairs (2026)'),
      planStartDate: day(5 - 2 * index),
      planEndDate: day(9 - 2 * index),
      discount: null,
      discountTotalPrice: sumOf(jobOf(index).works),
      remark: '',
      appendixFlag: '',
      budgetItems: newDevice(fleet, index).children,
    }),
    about,
    stand,
  })
  endpoints.get(
    '/repairVoyageRepairBudgetInfo/query/getPageByCondition',
    budgets.list('statusFlagArr', { ...made, startDate: from('fillDate'), endDate: until('fillDate') }),
  )
  endpoints.get('/repairVoyageRepairBudgetInfo/query/getBudgetInfo', budgets.detail())

  const acceptances = newDocuments(fleet, {
    businessCode: 'REPAIR-VOYAGE-ACCEPTANCE',
    title: say('航修验收单', 'Voyage repair acceptance'),
    count,
    aboard: 6,
    write: ({ index, by, date }) => ({
      ...job(index),
      acceptanceNo: numbered('HX-YSD', index),
      shipyardId,
      shipyardName,
      deptId: by.dept.deptId,
      deptName: by.dept.deptName,
      makeDate: date,
      acceptanceAddress: berth,
      otherAmount: index % 2 ? '' : 380.5,
      costDescription: index % 2 ? '' : say('交通艇', 'Launch'),
      spAmount: costOf({ details: [newDevice(fleet, index)], otherAmount: index % 2 ? 0 : 380.5 }),
      actualRepairStartDate: day(-4 - 2 * index),
      actualRepairEnDate: day(-1 - 2 * index),
      remark: '',
      appendixFlag: files.samples(say('验收记录.pdf', 'Acceptance record.pdf')),
      details: [newDevice(fleet, index)],
    }),
    about,
    approved: (repaired) => useUp(fleet, repaired),
    stand,
  })
  endpoints.get(
    '/repairVoyageAcceptanceInfo/query/getPageByCondition',
    acceptances.list('statusFlagArr', { ...made, startDate: from('makeDate'), endDate: until('makeDate') }),
  )
  endpoints.get('/repairVoyageAcceptanceInfo/query/getAcceptanceInfo', acceptances.parts())
  const accepted = newShipWay(fleet, acceptances)
  accepted.toEngineer(acceptances.all[6])
  postAll(endpoints, 'repairVoyageAcceptanceInfo', {
    saveAcceptanceInfo: (asked, account) => void accepted.save(asked, account),
    confirmAcceptanceReport: accepted.submit,
    submitAcceptanceReportAudit: accepted.handOn,
    returnAcceptanceInfo: accepted.giveBack,
    deleteApplyItem: accepted.removeItem,
  })
  remember(fleet, { type: 'VOYAGE', name: say('航修', 'Voyage repair'), acceptances: acceptances.all })

  const settlements = newDocuments(fleet, {
    businessCode: 'REPAIR-VOYAGE-SETTLEMENT',
    title: say('航修结算单', 'Voyage repair settlement'),
    count,
    by: ashore,
    write: ({ index, by, date }) => ({
      ...job(index),
      ...money(index),
      // What wasn't done isn't paid.
      totalAmount: costOf({ details: [newDevice(fleet, index)] }),
      settlementNo: numbered('HX-JS', index),
      fillUser: by.signature,
      singleDate: date,
      remark: '',
      appendixFlag: files.samples(say('发票.pdf', 'Invoice.pdf')),
      settlementDetailList: newDevice(fleet, index).children.map((line) => ({
        ...line,
        acceptanceId: acceptances.all[index].id,
        acceptanceNo: acceptances.all[index].acceptanceNo,
      })),
    }),
    about,
    stand,
  })
  endpoints.get(
    '/repairVoyageSettlementInfo/query/getPageByCondition',
    settlements.list('statusFlagArr', {
      ...made,
      startDate: from('singleDate'),
      endDate: until('singleDate'),
    }),
  )
  endpoints.get('/repairVoyageSettlementInfo/query/getSettlementInfo', settlements.detail())
}
