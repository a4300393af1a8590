import {
  type RepairBillRecord,
  type RepairHeader,
  type RepairItem,
  repairYardAcceptanceInfo,
  repairYardApplyInfo,
  repairYardBudgetInfo,
  repairYardOfferInfo,
  repairYardProjectInfo,
  repairYardSettlementInfo,
} from '../../api/repair'
import { replace } from '../../app/visits'
import type { Group, Line, Sheet } from '../common/documents/DocumentPage.vue'
import { cards } from '../common/documents/documentOf'
import { attached, type FieldRow, fact, halves, priced, yesOrNo } from '../common/rows/fields'
import { completion, inOnePiece, inParts, isSet, percent, repairDocument } from './documents'

const basic = 'route.plantRepairApply.basicInfo'
const items = 'route.plantRepairApply.detailsRepairItems'
const day = (time?: string | null) => time?.slice(0, 10)

/** The work by its kinds: each has parts that fold, in them what is to be done, and what belongs to that. */
const tree = (
  kinds: RepairItem[] | null | undefined,
  head: (kind: RepairItem) => FieldRow[],
  line: (item: RepairItem, isBelow?: boolean) => Line,
): Group[] =>
  (kinds ?? []).map((kind) => ({
    head: head(kind),
    parts: (kind.children ?? []).map((part) => ({
      title: fact('', part.project ?? part.projectName),
      rows: [],
      children: (part.children ?? []).map((item) => ({
        ...line(item),
        children: (item.children ?? []).map((below) => line(below, true)),
      })),
    })),
  }))

/** A sum at the foot. Its amount and its currency may each be missing. */
const total = (title: string, amount?: string | number | null, currency?: string | null) => ({
  title,
  value: amount || undefined,
  unit: currency || '--',
})

const category = ({ projectType }: RepairItem) => fact('route.plantRepairApply.projectCategory', projectType)

const wanted = (item: RepairItem): Line => ({
  title: fact('route.plantRepairApply.engineeringProject', item.project),
  rows: [
    fact('route.plantRepairApply.RepairInstructions', item.repairSpecifications, { none: '' }),
    ...halves(
      fact('route.plantRepairApply.measurementUnit', item.unit, { none: '' }),
      fact('route.plantRepairApply.quantity', item.quantity, { none: '' }),
    ),
    attached('route.plantRepairApply.appendix', item.appendixFlag),
    fact('route.plantRepairApply.remark', item.itemRemark, { none: '' }),
  ],
})
const wantedItems = ({ details }: RepairBillRecord): Sheet => ({
  title: items,
  groups: tree(details, (kind) => [category(kind)], wanted),
})

/** What is to be done with its price. Quotations show what is absent in another way than budgets. */
const offered =
  (blank: { none?: string; zero?: string }) =>
  (item: RepairItem): Line => ({
    title: fact('route.plantRepairApply.engineeringProject', item.project),
    rows: [
      fact('route.plantRepairApply.RepairInstructions', item.repairSpecifications, { none: blank.none }),
      ...halves(
        fact('route.plantRepairApply.measurementUnit', item.unit, { none: blank.none }),
        fact('route.plantRepairquotation.unitPrice', item.unitPrice, { zero: '--' }),
        fact('route.plantRepairquotation.subtotal', item.subtotal, { zero: '--' }),
        fact('route.plantRepairApply.quantity', item.quantity, blank),
      ),
      attached('route.plantRepairApply.appendix', item.appendixFlag),
      fact('route.plantRepairApply.remark', item.itemRemark, { none: blank.none }),
    ],
  })

/** What a yard is told of a ship: each field stands in the document itself or in a record of its own. */
export function particulars(header: RepairHeader = {}): FieldRow[] {
  const set = Object.entries(header.vesselInfo ?? {}).filter(([, value]) => value)
  const own: RepairHeader = { ...header, ...Object.fromEntries(set) }
  return [
    fact('route.plantRepairApply.grossTon', own.totalTon),
    fact('route.plantRepairApply.deadweightTon', own.cleanTon),
    fact('route.plantRepairApply.lightDisplacementTon', own.lightTon),
    fact('route.plantRepairApply.summerDeadweightTon', own.summerTonnage),
    fact('route.plantRepairApply.overallLength', own.totalLength),
    fact('route.plantRepairApply.perpendiculars', own.lengthBetweenPerpendiculars),
    fact('route.plantRepairApply.moldedBreadth', own.typeWidth),
    fact('route.plantRepairApply.mouldedDepth', own.typeDepth),
    fact('route.plantRepairApply.designedDraft', own.designedDraft),
    fact('route.plantRepairApply.maximumDraft', own.summerDraught),
    fact('route.plantRepairApply.heightAboveKeel', own.heightAboveKeel),
    fact('route.plantRepairApply.heavyOilTankVolume', own.foHoldCapacity),
    fact('route.plantRepairApply.lightOilTankVolume', own.doHoldCapacity),
    fact('route.plantRepairApply.freshWaterTank', own.freshWaterHoldCapacity),
    fact('route.plantRepairApply.ballastCapacity', own.ballastCapacity),
    fact('route.plantRepairApply.hostModel', own.mainModel),
    fact('route.plantRepairApply.MCR', own.mcr),
    fact('route.plantRepairApply.propeller', own.propeller),
    fact('route.plantRepairApply.auxiliaryEngine', own.auxiliaryEngine),
    fact('route.plantRepairApply.INMARSATF', own.inmarsatF),
    fact('route.plantRepairApply.FAX', own.fax),
    fact('route.plantRepairApply.INMARSAT', own.inmarsatC),
    fact('route.plantRepairApply.MAIL', own.email),
  ]
}
const ship = (header?: RepairHeader): Sheet => ({
  title: 'route.plantRepairApply.basicInformationShip',
  facts: particulars(header).map(({ label, value }) => fact(label, value, { zero: '--' })),
})

export const plantRepairApplyDetail = repairDocument({
  ...inParts,
  title: 'route.plantRepairApply.plantRepairApplyDetail',
  ask: repairYardApplyInfo.getOneById,
  sheets: (application) => {
    const info = inParts.header(application)
    return [
      {
        title: basic,
        facts: [
          fact('route.plantRepairApply.vesselName', info.vesselName),
          fact('route.plantRepairApply.deptName', info.deptName),
          fact('route.plantRepairApply.makeAdult', info.producerName),
          fact('route.plantRepairApply.makeDate', info.singleDate),
          fact('route.plantRepairApply.year', info.applyYear),
          fact('route.plantRepairApply.remark', info.remark),
        ],
        files: { label: 'route.plantRepairApply.appendix', ids: info.appendixFlag },
      },
      ship(info),
      wantedItems(application),
    ]
  },
})

export const plantRepairProjectDetail = repairDocument({
  ...inParts,
  title: 'route.plantRepairproject.plantRepairprojectDetail',
  ask: repairYardProjectInfo.getProjectInfo,
  sheets: (project) => {
    const info = inParts.header(project)
    return [
      {
        title: basic,
        facts: [
          fact('route.plantRepairproject.vesselName', info.vesselName),
          fact('route.plantRepairproject.year', info.applyYear),
          fact('route.plantRepairproject.makeAdult', info.producerName),
          fact('route.plantRepairproject.makeDate', info.singleDate),
          fact('route.plantRepairproject.projectName', info.projectName),
          fact('route.plantRepairproject.commencementQuotation', info.quoteStartDate),
          fact('route.plantRepairproject.closingQuotation', info.quoteEndDate),
          fact(
            'route.plantRepairproject.whetherComparison', // Yards quote online unless the project says otherwise.
            yesOrNo(!['0', ''].includes(String(info.onlineOffer))),
          ),
          fact('route.plantRepairproject.priceComparisonForm', info.openWay),
          fact('route.plantRepairproject.remark', info.remark),
        ],
        files: { label: 'route.plantRepairproject.appendix', ids: info.appendixFlag },
      },
      ship(info),
      {
        title: 'route.plantRepairproject.shipyardInfo',
        groups: cards(project.shipyardDetails, (yard) => ({
          title: fact('route.plantRepairproject.shipyardName', yard.shipyardName),
          rows: [
            ...halves(
              fact('route.plantRepairproject.linkman', yard.linkmanName),
              fact('route.plantRepairproject.mobilePhone', yard.linkmanPhone),
            ),
            fact('route.plantRepairproject.mailbox', yard.shipyardEmailAddress),
            fact('route.plantRepairproject.addressShipyard', yard.linkmanAddress),
          ],
        })),
      },
      wantedItems(project),
    ]
  },
})

export const plantRepairQuotationDetail = repairDocument({
  ...inParts,
  title: 'route.plantRepairquotation.plantRepairQuotationDetail',
  ask: repairYardOfferInfo.getOneById,
  operations: null,
  sheets: (quotation) => {
    const info = inParts.header(quotation)
    return [
      {
        title: basic,
        facts: [
          fact('route.plantRepairquotation.vesselName', info.vesselName),
          fact('route.plantRepairquotation.makeAdult', info.makeUser),
          fact('route.plantRepairquotation.makeDate', day(info.makeDate)),
          fact('route.plantRepairquotation.commencementQuotation', day(info.offerStartDate)),
          fact('route.plantRepairquotation.closingQuotation', day(info.offerEndDate)),
          fact('route.plantRepairquotation.repairUnit', info.shipyardName),
          fact('route.plantRepairquotation.paymentMethod', info.payMethod),
          fact('route.plantRepairquotation.discount', percent(info.discount)),
          fact('route.plantRepairquotation.currency', info.currency),
          fact('route.plantRepairquotation.remark', info.remark),
        ],
        files: { label: 'route.plantRepairquotation.appendix', ids: info.appendixFlag },
      },
      {
        title: 'route.plantRepairquotation.quotationDetail',
        groups: tree(quotation.details, (kind) => [category(kind)], offered({ zero: '--' })),
        totals: [
          total('route.plantRepairquotation.totalAmount', info.totalPrice, info.currency),
          total('route.plantRepairquotation.amountAfterDiscount', info.discountTotalPrice, info.currency),
        ],
      },
    ]
  },
})

export const plantRepairProBudgetDetail = repairDocument({
  ...inOnePiece,
  title: 'route.plantRepairProBudget.plantRepairprojectBDetail',
  ask: repairYardBudgetInfo.getBudgetInfo,
  sheets: (budget) => {
    const head = (kind: RepairItem) =>
      halves(
        category(kind),
        fact('route.plantRepairProBudget.offerCombined', kind.totalPrice, { zero: '--', sum: true }),
      )
    return [
      {
        title: basic,
        facts: [
          fact('route.plantRepairProBudget.vesselName', budget.vesselName),
          fact('route.plantRepairProBudget.year', budget.applyYear),
          fact('route.plantRepairProBudget.projectName', budget.projectName),
          fact('route.plantRepairProBudget.repairUnit', budget.shipyardName),
          fact('route.plantRepairProBudget.engineeringContract', budget.contractName),
          fact('route.plantRepairProBudget.currency', budget.currency),
          fact('route.plantRepairProBudget.scheduleStartDateRepairs', budget.planIntoFactoryDate),
          fact('route.plantRepairProBudget.ScheduleDateRepairs', budget.planOutFactoryDate),
          fact('route.plantRepairProBudget.makeAdult', budget.manager),
          fact('route.plantRepairProBudget.makeDate', budget.singleDate),
          fact('route.plantRepairProBudget.discount', percent(budget.discount)),
          fact('route.plantRepairProBudget.remark', budget.remark),
        ],
        files: { label: 'route.plantRepairProBudget.appendix', ids: budget.appendixFlag },
      },
      {
        title: items,
        groups: isSet(budget.onlineFlag)
          ? tree(budget.budgetDetails, head, offered({ none: '' }))
          : cards(budget.budgetItems, (item) => ({
              title: fact('route.plantRepairProBudget.projectType', item.projectType),
              rows: [
                fact('route.plantRepairProBudget.money', item.money, { zero: '--' }),
                fact('route.plantRepairProBudget.remark', item.itemRemark),
              ],
            })),
        totals: [
          total('route.plantRepairProBudget.totalAmount', budget.totalAmount, budget.currency),
          total('route.plantRepairProBudget.amountAfterDiscount', budget.discountTotalPrice, budget.currency),
        ],
      },
    ]
  },
})

export const plantRepairAcceptanceDetail = repairDocument({
  ...inParts,
  title: 'route.plantRepairCheck.plantRepairCheckDetail',
  ask: repairYardAcceptanceInfo.getAcceptanceInfo,
  // The yard's costs stand there alone, and who decides first enters them.
  decidedOn(id) {
    replace('acceptanceCheckForm', { parentsType: 'cx', id })
  },
  sheets: (acceptance) => {
    const info = inParts.header(acceptance)
    const line = (item: RepairItem): Line => ({
      title: fact('route.plantRepairCheck.engineeringProject', item.projectName),
      rows: [
        fact('route.plantRepairCheck.RepairInstructions', item.repairSpecifications, { none: '' }),
        ...halves(
          fact('route.plantRepairCheck.plannedQuantity', item.planQuantity, { zero: '--' }),
          fact('route.plantRepairCheck.realQuantity', item.quantity, { zero: '--' }),
          completion('route.plantRepairSettlement.completionState', item),
          fact('route.plantRepairCheck.completionDate', item.completionDate),
          fact('route.plantRepairCheck.dateAcceptance', item.acceptanceDate),
          fact('route.plantRepairCheck.acceptor', item.acceptanceUser),
          fact('route.plantRepairCheck.measurementUnit', item.unit, { none: '' }),
          attached('route.plantRepairCheck.appendix', item.appendixFlag),
        ),
        fact('route.plantRepairCheck.remark', item.remark, { none: '' }),
      ],
    })
    return [
      {
        title: basic,
        facts: [
          fact('route.plantRepairCheck.vesselName', info.vesselName),
          fact('route.plantRepairCheck.dept', info.deptName),
          fact('route.plantRepairCheck.projectName', info.projectName),
          fact('route.plantRepairCheck.acceptancePlace', info.acceptanceLocation),
          fact('route.plantRepairCheck.shipyard', info.shipyardName),
          fact('route.plantRepairCheck.actualRepairStartDate', info.actualRepairStartDate),
          fact('route.plantRepairCheck.actualRepairEndDate', info.actualRepairEndDate),
          fact('route.plantRepairCheck.remark', info.remark),
        ],
        files: { label: 'route.plantRepairCheck.appendix', ids: info.appendixFlag },
      },
      {
        title: items,
        groups: isSet(info.onlineFlag)
          ? tree(acceptance.details, (kind) => [category(kind)], line)
          : cards(acceptance.acceptanceItems, (item) => ({
              title: fact('route.plantRepairProBudget.projectType', item.projectType),
              rows: [
                fact('route.plantRepairCheck.RepairInstructions', item.repairSpecifications),
                attached('route.plantRepairCheck.appendix', item.appendixFlag),
              ],
            })),
      },
    ]
  },
})

export const plantRepairSettlementDetail = repairDocument({
  ...inParts,
  title: 'route.plantRepairSettlement.plantRepairSettlementDetail',
  async ask(query) {
    const answer = await repairYardSettlementInfo.getSettlementOnlineInfo(query)
    if (!answer.data || isSet(answer.data.info?.onlineFlag)) return answer
    // What was done offline stands in a record of its own.
    const { data } = await repairYardSettlementInfo.getSettlementInfo(query)
    return { data: { ...answer.data, details: data?.details } }
  },
  sheets: (settlement) => {
    const info = inParts.header(settlement)
    const line = (item: RepairItem, isBelow?: boolean): Line => {
      const none = isBelow ? '--' : ''
      return {
        title: fact('route.plantRepairSettlement.engineeringProject', item.project),
        rows: [
          fact('route.plantRepairSettlement.RepairInstructions', item.repairSpecifications, { none }),
          ...halves(
            fact('route.plantRepairSettlement.measurementUnit', item.unit),
            fact('route.plantRepairSettlement.realQuantity', item.actualQuantity, { zero: '--' }),
            fact('route.plantRepairSettlement.unitPrice', item.unitPrice, { zero: '--' }),
            fact('route.plantRepairSettlement.checkRatifyunitPrice', item.verifyUnitPrice, { zero: '--' }),
            fact('route.plantRepairSettlement.subtotal', item.subtotal, { zero: '--' }),
            completion('route.plantRepairSettlement.completionState', item),
          ),
          fact('route.plantRepairSettlement.completionDate', item.completionDate),
          fact('route.plantRepairSettlement.remark', item.itemRemark),
          fact('route.plantRepairSettlement.acceptanceInformation', item.acceptanceNo, { none: '' }),
        ],
      }
    }
    const head = (kind: RepairItem) =>
      halves(
        category(kind),
        priced('route.plantRepairSettlement.amountTotal', kind.totalPrice, info.currency, { sum: true }),
      )
    return [
      {
        title: basic,
        facts: [
          fact('route.plantRepairSettlement.vesselName', info.vesselName),
          fact('route.plantRepairSettlement.currency', info.currency),
          fact('route.plantRepairSettlement.shipyard', info.shipyardName),
          fact('route.plantRepairSettlement.makeAdult', info.fillUser),
          fact('route.plantRepairSettlement.makeDate', info.singleDate),
          fact('route.plantRepairSettlement.remark', info.remark),
        ],
        files: { label: 'route.plantRepairCheck.appendix', ids: info.appendixFlag },
      },
      {
        title: items,
        groups: isSet(info.onlineFlag)
          ? tree(settlement.details, head, line)
          : cards(settlement.details, (item) => ({
              title: fact('route.plantRepairSettlement.projectCategory', item.projectType),
              rows: [
                fact('route.plantRepairSettlement.money', item.money, { zero: '--' }),
                fact('route.plantRepairSettlement.remark', item.itemRemark),
              ],
            })),
        totals: [total('route.plantRepairSettlement.aggregateAmount', info.totalAmount, info.currency)],
      },
    ]
  },
})
