import { byId, equals, notAfter, notBefore, pageOf } from '../../answers.ts'
import type { Area } from '../../area.ts'
import { addDays, dateInDays, documentNumber } from '../../dates.ts'
import { newDocuments } from '../../documents.ts'
import type { Fleet } from '../../fleet/index.ts'
import { deviceOf } from '../../fleet/stores.ts'
import { bilingual } from '../../words.ts'
import { newLine, newOffers, officeWriter, repairStateOf, sumOf, type Work, work, yardsOf } from './jobs.ts'
import { repairStates } from './lookups.ts'
import { consumeSpares, newShipWorkflow, postAll } from './shipWorkflow.ts'

const count = 8
const set = bilingual('套', 'set')

/** The work of a docking: types of work, their parts, and the items of each part. */
const docking: { typeId: string; parts: { project: string; works: (Work & { below?: Work[] })[] }[] }[] = [
  {
    typeId: 'dock',
    parts: [
      {
        project: bilingual('进出坞及坞内服务', 'Docking and services in the dock'),
        works: [
          work('dock', bilingual('进出坞', 'In and out of the dock'), '', bilingual('次', 'time'), 1, 186000),
        ],
      },
      {
        project: bilingual('舵桨系统', 'Rudder and propeller'),
        works: [
          {
            ...work(
              'dock',
              bilingual('艉轴密封装置换新', 'New stern tube seals'),
              bilingual(
                '拆检艉轴前后密封，换新密封圈及 O 形圈，做 0.5 bar 气密试验',
                'Open the forward and aft seals, renew the seal and O-rings, test with air at 0.5 bar',
              ),
              set,
              1,
              86500,
              {
                files: [bilingual('艉轴图纸.pdf', 'Stern tube.pdf'), bilingual('密封.png', 'Seal.png')],
                state: '1',
              },
            ),
            below: [
              work(
                'dock',
                bilingual('艉轴衬套测量', 'Measuring the stern tube bush'),
                bilingual(
                  '测量间隙四点，提交记录',
                  'Measure the clearance at four points and hand in the record',
                ),
                bilingual('次', 'time'),
                1,
                3200,
                { remark: bilingual('船级社到场', 'The class attends'), state: '1' },
              ),
            ],
          },
          work(
            'dock',
            bilingual('舵叶渗漏修补', 'Repair of the leaking rudder'),
            '',
            bilingual('米', 'm'),
            6,
            1450,
            {
              state: '1',
            },
          ),
        ],
      },
    ],
  },
  {
    typeId: 'engine',
    parts: [
      {
        project: bilingual('主机', 'Main engine'),
        works: [work('engine', bilingual('曲轴臂距差测量', 'Crankshaft deflection'), '', set, 1, null)],
      },
    ],
  },
]

const worksIn = (parts: (typeof docking)[number]['parts']) =>
  parts.flatMap(({ works }) => works.flatMap((item) => [item, ...(item.below ?? [])]))
const allWorks = docking.flatMap(({ parts }) => worksIn(parts))
const total = sumOf(allWorks)

const newTree = (fleet: Fleet, { acceptanceNo = '', yard = 0, isPriced = false } = {}) =>
  docking.map((kind, kindIndex) => ({
    ...newLine(fleet, work(kind.typeId, '', '', '', 1, null), `kind-${kindIndex}`),
    totalPrice: sumOf(worksIn(kind.parts), yard),
    projectCost: isPriced ? sumOf(worksIn(kind.parts)) : '',
    children: kind.parts.map(({ project, works }, index) => ({
      id: `part-${kindIndex}-${index}`,
      project,
      projectName: project,
      deviceId: 'engine',
      deviceName: deviceOf('engine').deviceName,
      projectCost: isPriced ? sumOf(worksIn([{ project, works }])) : '',
      projectCostAdd: '',
      children: works.map((item, number) => ({
        ...newLine(fleet, item, `item-${kindIndex}-${index}-${number}`, yard),
        acceptanceNo,
        children: (item.below ?? []).map((subItem) => ({
          ...newLine(fleet, subItem, `below-${kindIndex}-${index}-${number}`, yard),
          acceptanceNo,
        })),
      })),
    })),
  }))

/** Documents that were handled offline only have the costs by type of work. */
const newCards = (fleet: Fleet) =>
  docking.map((kind, index) => {
    const { projectType } = newLine(fleet, work(kind.typeId, '', '', '', 1, null), '')
    return {
      id: `card-${index}`,
      projectType,
      money: sumOf(worksIn(kind.parts)),
      repairSpecifications: bilingual('按合同附件执行', 'As the annex of the contract says'),
      appendixFlag: '',
      itemRemark: index ? '' : bilingual('线下谈判价', 'Negotiated offline'),
    }
  })

const particulars = {
  totalTon: 33511,
  cleanTon: 19142,
  lightTon: 11350,
  summerTonnage: 57000,
  totalLength: 189.99,
  lengthBetweenPerpendiculars: 185,
  typeWidth: 32.26,
  typeDepth: 18,
  designedDraft: 11.3,
  summerDraught: 12.8,
  heightAboveKeel: 0,
  foHoldCapacity: 2050,
  doHoldCapacity: 210,
  freshWaterHoldCapacity: 380,
  ballastCapacity: 18200,
  mainModel: 'HR6320ZC',
  mcr: '8200 kW / 108 rpm',
  propeller: bilingual('定距桨，4 叶', 'Fixed pitch, 4 blades'),
  auxiliaryEngine: 'HR6170D × 2',
  inmarsatF: '',
  fax: '',
  inmarsatC: '441300001',
  email: 'master@example.com',
}

/** The states of applications have the usual names, but other codes. */
const applicationStates = {
  draft: repairStates.draft,
  waiting: { ...repairStates.waiting, statusFlag: '7' },
  returned: { ...repairStates.returned, statusFlag: '11' },
  approved: { ...repairStates.approved, statusFlag: '9' },
}

/** Repairs in a shipyard, from the ship's application to the settlement. */
export const yardRepairs: Area = (endpoints, fleet) => {
  const { files } = fleet
  const yards = yardsOf(fleet)
  const { shipyardId, shipyardName } = yards[0]
  const summary = ({ projectName }: { projectName: string }) => projectName
  const jobFields = (index: number) => ({
    applyYear: String(new Date().getFullYear()),
    projectName: bilingual('特别检验进坞修理', 'Docking for the special survey'),
    remark: index ? '' : bilingual('进坞前完成洗舱和除气。', 'Tanks are washed and gas-free before docking.'),
  })
  const currency = bilingual('人民币', 'CNY')
  const filters = {
    shipyardId: equals('shipyardId'),
    deptId: equals('deptId'),
    statusFlag: equals('statusFlag'),
    status: equals('status'),
    startDate: notBefore('singleDate'),
    endDate: notAfter('singleDate'),
  }
  const isOnline = (index: number) => index % 2 === 0

  const applications = newDocuments(fleet, {
    businessCode: 'REPAIR-YARD-APPLY',
    title: bilingual('厂修申请单', 'Yard repair application'),
    count,
    createSample: ({ index, applicant, date }) => ({
      ...jobFields(index),
      ...particulars,
      applicationNo: documentNumber('CX-SQ', date, 90 - index),
      deptId: applicant.dept.deptId,
      deptName: applicant.dept.deptName,
      producerName: applicant.signature,
      singleDate: date,
      appendixFlag: files.addSamples(bilingual('修理清单.xls', 'Repair list.xls')),
      details: newTree(fleet),
    }),
    summary,
    stateFields: (state) => applicationStates[state],
  })
  endpoints.get(
    '/repairYardApplyInfo/query/getPageBy',
    applications.list('queryType', {
      deptId: equals('deptId'),
      queryStatus: equals('status'),
      startMakeDate: notBefore('singleDate'),
      endMakeDate: notAfter('singleDate'),
    }),
  )
  endpoints.get('/repairYardApplyInfo/query/getOneById', applications.infoAndDetails())
  const applicationWorkflow = newShipWorkflow(fleet, applications, applicationStates.returned)
  postAll(endpoints, 'repairYardApplyInfo', {
    apply: applicationWorkflow.submitToOffice,
    back: applicationWorkflow.returnToEngineer,
    discard: applicationWorkflow.discard,
    removeDetails: applicationWorkflow.removeItem,
  })

  const projects = newDocuments(fleet, {
    businessCode: 'REPAIR-YARD-PROJECT',
    title: bilingual('厂修工程单', 'Yard repair project'),
    count,
    applicant: officeWriter,
    createSample: ({ index, applicant, date }) => ({
      ...jobFields(index),
      vesselInfo: particulars,
      projectNo: documentNumber('CX-GC', date, 90 - index),
      producerName: applicant.signature,
      singleDate: date,
      quoteStartDate: dateInDays(1 - 3 * index),
      quoteEndDate: dateInDays(12 - 3 * index),
      onlineOffer: isOnline(index) ? 1 : 0,
      openWay: isOnline(index) ? bilingual('到期自动打开', 'Opened at the deadline') : '',
      appendixFlag: '',
      details: newTree(fleet),
    }),
    summary,
    stateFields: repairStateOf,
  })
  endpoints.get('/repairYardProjectInfo/query/getPageByCondition', projects.list('statusFlagArr', filters))
  endpoints.get('/repairYardProjectInfo/query/getProjectInfo', (query, account, context) => ({
    ...Object(projects.infoAndDetails()(query, account, context)),
    shipyardDetails: yards,
  }))

  const offers = (index: number) => newOffers(fleet, 'yard-offer', index, allWorks)
  const enquiries = projects.all.map(({ id, vesselId, vesselName, projectName, projectNo }, index) => ({
    id,
    vesselId,
    vesselName,
    project: projectName,
    projectNo,
    offerEndDate: `${dateInDays(12 - 3 * index)} 18:00:00`,
    days: Math.max(12 - 3 * index, 0),
    statusFlag: '3',
    detailList: offers(index),
  }))
  endpoints.get('/repairYardOfferInfo/query/getPageByCondition', (query) =>
    pageOf(enquiries, query, { vesselId: equals('vesselId'), statusFlag: equals('statusFlag') }),
  )
  endpoints.get('/repairYardOfferInfo/query/getOneById', ({ id }) => {
    const all = enquiries.flatMap(({ detailList, vesselName, offerEndDate }) =>
      detailList.map((offer, yard) => ({ ...offer, vesselName, offerEndDate, yard })),
    )
    const { yard, ...offer } = byId(all, id)
    const info = {
      ...offer,
      makeUser: yards[yard].linkmanName,
      makeDate: `${dateInDays(-1)} 10:20:30`,
      offerStartDate: `${dateInDays(-8)} 08:00:00`,
    }
    return { info, details: newTree(fleet, { yard }), taskId: '' }
  })

  const comparisons = newDocuments(fleet, {
    businessCode: 'REPAIR-YARD-PARITY',
    title: bilingual('厂修比价单', 'Yard repair price comparison'),
    count,
    applicant: officeWriter,
    createSample: ({ index, applicant, date }) => ({
      ...jobFields(index),
      projectNo: documentNumber('CX-GC', date, 90 - index),
      makeUser: applicant.signature,
      makeDate: date,
      openParityWay: isOnline(index) ? bilingual('到期自动打开', 'Opened at the deadline') : '',
      parityResult: bilingual(
        '北湾船厂报价低，坞期可保证。',
        'Beiwan Shipyard is cheaper and has a dock free.',
      ),
      details: offers(index),
    }),
    summary,
    stateFields: repairStateOf,
  })
  endpoints.get('/repairYardParityInfo/query/getPageBy', comparisons.list('statusFlagArr', filters))
  endpoints.get('/repairYardParityInfo/query/getOneById', comparisons.infoAndDetails())

  const costFields = (index: number) => ({
    shipyardId,
    shipyardName,
    currency,
    totalAmount: total,
    onlineFlag: isOnline(index),
  })

  const budgets = newDocuments(fleet, {
    businessCode: 'REPAIR-YARD-BUDGET',
    title: bilingual('厂修工程预算单', 'Yard repair budget'),
    count,
    applicant: officeWriter,
    createSample: ({ index, applicant, date }) => ({
      ...jobFields(index),
      ...costFields(index),
      budgetNo: documentNumber('CX-YS', date, 90 - index),
      contractName: bilingual('厂修合同', 'Yard repair contract'),
      planIntoFactoryDate: addDays(date, 30),
      planOutFactoryDate: addDays(date, 52),
      manager: applicant.signature,
      singleDate: date,
      discount: 0,
      discountTotalPrice: total,
      appendixFlag: '',
      budgetDetails: newTree(fleet),
      budgetItems: newCards(fleet),
    }),
    summary,
    stateFields: repairStateOf,
  })
  endpoints.get('/repairYardBudgetInfo/query/getPageByCondition', budgets.list('statusFlagArr', filters))
  endpoints.get('/repairYardBudgetInfo/query/getBudgetInfo', budgets.detail())

  const acceptances = newDocuments(fleet, {
    businessCode: 'REPAIR-YARD-ACCEPTANCE',
    title: bilingual('厂修验收单', 'Yard repair acceptance'),
    count,
    unsubmittedIndex: 6,
    createSample({ index, applicant, date }) {
      // The first approver enters the costs.
      const details = newTree(fleet, { isPriced: [1, 5, 7].includes(index) })
      return {
        ...jobFields(index),
        ...costFields(index),
        acceptanceNo: documentNumber('CX-YSD', date, 90 - index),
        deptId: applicant.dept.deptId,
        deptName: applicant.dept.deptName,
        singleDate: date,
        makeDate: date,
        createDate: `${date} 08:30:00`,
        costDetails: details.map(({ projectTypeId, projectType, projectCost }) => ({
          projectTypeId,
          projectType,
          projectCost,
          projectCostAdd: '',
          remark: '',
        })),
        acceptanceLocation: bilingual('北湾船厂 2 号坞', 'Beiwan Shipyard, dock 2'),
        actualRepairStartDate: addDays(date, -20),
        actualRepairEndDate: addDays(date, -1),
        appendixFlag: '',
        details,
      }
    },
    summary,
    onApproved: (repaired) => consumeSpares(fleet, repaired),
    stateFields: (state, approverIndex) =>
      state === 'waiting' && !approverIndex
        ? { ...repairStates.first, firstAuditFlag: '2' }
        : { ...repairStateOf(state), firstAuditFlag: '' },
  })
  endpoints.get(
    '/repairYardAcceptanceInfo/query/getPageByCondition',
    acceptances.list('statusFlagArr', filters),
  )
  endpoints.get('/repairYardAcceptanceInfo/query/getAcceptanceInfo', (query, account, context) => ({
    ...Object(acceptances.infoAndDetails()(query, account, context)),
    acceptanceItems: newCards(fleet),
  }))

  const acceptanceWorkflow = newShipWorkflow(fleet, acceptances)
  acceptanceWorkflow.assignToEngineer(acceptances.all[6])
  postAll(endpoints, 'repairYardAcceptanceInfo', {
    updateBudgetInfo: (request, account) => void acceptanceWorkflow.save(request, account),
    confirm: acceptanceWorkflow.submitToCaptain,
    submitAcceptanceInfo: acceptanceWorkflow.submitToOffice,
    returnAcceptanceInfo: acceptanceWorkflow.returnToEngineer,
    deleteItem: acceptanceWorkflow.removeItem,
  })

  const settlements = newDocuments(fleet, {
    businessCode: 'REPAIR-YARD-SETTLEMENT',
    title: bilingual('厂修结算单', 'Yard repair settlement'),
    count,
    // Its acceptance hasn't been submitted, either.
    unsubmittedIndex: 6,
    applicant: officeWriter,
    createSample: ({ index, applicant, date }) => ({
      ...jobFields(index),
      ...costFields(index),
      settlementNo: documentNumber('CX-JS', date, 90 - index),
      fillUser: applicant.signature,
      singleDate: date,
      appendixFlag: files.addSamples(bilingual('发票.pdf', 'Invoice.pdf')),
      details: newTree(fleet, { acceptanceNo: acceptances.all[index].acceptanceNo }),
    }),
    summary,
    stateFields: repairStateOf,
  })
  endpoints.get(
    '/repairYardSettlementInfo/query/getPageByCondition',
    settlements.list('statusFlagArr', filters),
  )
  endpoints.get('/repairYardSettlementInfo/query/getSettlementOnlineInfo', settlements.infoAndDetails())
  endpoints.get('/repairYardSettlementInfo/query/getSettlementInfo', ({ id }) => {
    settlements.find(id)
    return { details: newCards(fleet) }
  })
}
