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
import type { Group, Line, Sheet } from '../common/documents/DocumentPage.vue'
import { type FieldRow, halves, known, priced, sent, some, yesOrNo } from '../common/rows/fields'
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
      title: sent('', part.project ?? part.projectName),
      rows: [],
      children: (part.children ?? []).map((item) => ({
        ...line(item),
        children: (item.children ?? []).map((below) => line(below, true)),
      })),
    })),
  }))

/** What was done offline has no tree: a card for each kind of work. */
const cards = (lines: RepairItem[] | null | undefined, line: (item: RepairItem) => Line): Group[] =>
  (lines ?? []).map((item) => ({ lines: [line(item)] }))

/** A sum at the foot. Its amount and its currency may each be missing. */
const total = (title: string, amount?: string | number | null, currency?: string | null) => ({
  title,
  value: some(amount),
  unit: currency || '--',
})

const category = ({ projectType }: RepairItem) => known('route.plantRepairApply.projectCategory', projectType)

const wanted = (item: RepairItem): Line => ({
  title: sent('route.plantRepairApply.engineeringProject', item.project),
  rows: [
    sent('route.plantRepairApply.RepairInstructions', item.repairSpecifications),
    ...halves(
      sent('route.plantRepairApply.measurementUnit', item.unit),
      sent('route.plantRepairApply.quantity', item.quantity),
    ),
    { label: 'route.plantRepairApply.appendix', files: item.appendixFlag },
    sent('route.plantRepairApply.remark', item.itemRemark),
  ],
})
const wantedItems = ({ details }: RepairBillRecord): Sheet => ({
  title: items,
  groups: tree(details, (kind) => [category(kind)], wanted),
})

/** What is to be done with its price. Quotations show what is absent in another way than budgets. */
const offered =
  (own: typeof sent) =>
  (item: RepairItem): Line => ({
    title: own('route.plantRepairApply.engineeringProject', item.project),
    rows: [
      own('route.plantRepairApply.RepairInstructions', item.repairSpecifications),
      ...halves(
        own('route.plantRepairApply.measurementUnit', item.unit),
        known('route.plantRepairquotation.unitPrice', item.unitPrice),
        known('route.plantRepairquotation.subtotal', item.subtotal),
        own('route.plantRepairApply.quantity', item.quantity),
      ),
      { label: 'route.plantRepairApply.appendix', files: item.appendixFlag },
      own('route.plantRepairApply.remark', item.itemRemark),
    ],
  })

/** What a yard is told of the ship. */
export const particulars = (info: RepairHeader | null = {}): FieldRow[] => [
  { label: 'route.plantRepairApply.grossTon', value: info?.totalTon },
  { label: 'route.plantRepairApply.deadweightTon', value: info?.cleanTon },
  { label: 'route.plantRepairApply.lightDisplacementTon', value: info?.lightTon },
  { label: 'route.plantRepairApply.summerDeadweightTon', value: info?.summerTonnage },
  { label: 'route.plantRepairApply.overallLength', value: info?.totalLength },
  { label: 'route.plantRepairApply.perpendiculars', value: info?.lengthBetweenPerpendiculars },
  { label: 'route.plantRepairApply.moldedBreadth', value: info?.typeWidth },
  { label: 'route.plantRepairApply.mouldedDepth', value: info?.typeDepth },
  { label: 'route.plantRepairApply.designedDraft', value: info?.designedDraft },
  { label: 'route.plantRepairApply.maximumDraft', value: info?.summerDraught },
  { label: 'route.plantRepairApply.heightAboveKeel', value: info?.heightAboveKeel },
  { label: 'route.plantRepairApply.heavyOilTankVolume', value: info?.foHoldCapacity },
  { label: 'route.plantRepairApply.lightOilTankVolume', value: info?.doHoldCapacity },
  { label: 'route.plantRepairApply.freshWaterTank', value: info?.freshWaterHoldCapacity },
  { label: 'route.plantRepairApply.ballastCapacity', value: info?.ballastCapacity },
  { label: 'route.plantRepairApply.hostModel', value: info?.mainModel },
  { label: 'route.plantRepairApply.MCR', value: info?.mcr },
  { label: 'route.plantRepairApply.propeller', value: info?.propeller },
  { label: 'route.plantRepairApply.auxiliaryEngine', value: info?.auxiliaryEngine },
  { label: 'route.plantRepairApply.INMARSATF', value: info?.inmarsatF },
  { label: 'route.plantRepairApply.FAX', value: info?.fax },
  { label: 'route.plantRepairApply.INMARSAT', value: info?.inmarsatC },
  { label: 'route.plantRepairApply.MAIL', value: info?.email },
]

/** The particulars stand in the document itself or in a record of their own. */
const ship = (header: RepairHeader = {}): Sheet => ({
  title: 'route.plantRepairApply.basicInformationShip',
  facts: particulars({ ...header, ...header.vesselInfo }),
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
          { label: 'route.plantRepairApply.vesselName', value: info.vesselName },
          { label: 'route.plantRepairApply.deptName', value: info.deptName },
          { label: 'route.plantRepairApply.makeAdult', value: info.producerName },
          { label: 'route.plantRepairApply.makeDate', value: info.singleDate },
          { label: 'route.plantRepairApply.year', value: info.applyYear },
          { label: 'route.plantRepairApply.remark', value: info.remark },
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
          { label: 'route.plantRepairproject.vesselName', value: info.vesselName },
          { label: 'route.plantRepairproject.year', value: info.applyYear },
          { label: 'route.plantRepairproject.makeAdult', value: info.producerName },
          { label: 'route.plantRepairproject.makeDate', value: info.singleDate },
          { label: 'route.plantRepairproject.projectName', value: info.projectName },
          { label: 'route.plantRepairproject.commencementQuotation', value: info.quoteStartDate },
          { label: 'route.plantRepairproject.closingQuotation', value: info.quoteEndDate },
          {
            label: 'route.plantRepairproject.whetherComparison',
            // Yards quote online unless the project says otherwise.
            value: yesOrNo(!['0', ''].includes(String(info.onlineOffer))),
          },
          { label: 'route.plantRepairproject.priceComparisonForm', value: info.openWay },
          { label: 'route.plantRepairproject.remark', value: info.remark },
        ],
        files: { label: 'route.plantRepairproject.appendix', ids: info.appendixFlag },
      },
      ship(info),
      {
        title: 'route.plantRepairproject.shipyardInfo',
        groups: (project.shipyardDetails ?? []).map((yard) => ({
          lines: [
            {
              title: known('route.plantRepairproject.shipyardName', yard.shipyardName),
              rows: [
                ...halves(
                  known('route.plantRepairproject.linkman', yard.linkmanName),
                  known('route.plantRepairproject.mobilePhone', yard.linkmanPhone),
                ),
                known('route.plantRepairproject.mailbox', yard.shipyardEmailAddress),
                known('route.plantRepairproject.addressShipyard', yard.linkmanAddress),
              ],
            },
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
  unlogged: true,
  sheets: (quotation) => {
    const info = inParts.header(quotation)
    return [
      {
        title: basic,
        facts: [
          { label: 'route.plantRepairquotation.vesselName', value: info.vesselName },
          { label: 'route.plantRepairquotation.makeAdult', value: info.makeUser },
          { label: 'route.plantRepairquotation.makeDate', value: day(info.makeDate) },
          { label: 'route.plantRepairquotation.commencementQuotation', value: day(info.offerStartDate) },
          { label: 'route.plantRepairquotation.closingQuotation', value: day(info.offerEndDate) },
          { label: 'route.plantRepairquotation.repairUnit', value: info.shipyardName },
          { label: 'route.plantRepairquotation.paymentMethod', value: info.payMethod },
          { label: 'route.plantRepairquotation.discount', value: percent(info.discount) },
          { label: 'route.plantRepairquotation.currency', value: info.currency },
          { label: 'route.plantRepairquotation.remark', value: info.remark },
        ],
        files: { label: 'route.plantRepairquotation.appendix', ids: info.appendixFlag },
      },
      {
        title: 'route.plantRepairquotation.quotationDetail',
        groups: tree(quotation.details, (kind) => [category(kind)], offered(known)),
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
      halves(category(kind), {
        ...known('route.plantRepairProBudget.offerCombined', kind.totalPrice),
        sum: true,
      })
    return [
      {
        title: basic,
        facts: [
          { label: 'route.plantRepairProBudget.vesselName', value: budget.vesselName },
          { label: 'route.plantRepairProBudget.year', value: budget.applyYear },
          { label: 'route.plantRepairProBudget.projectName', value: budget.projectName },
          { label: 'route.plantRepairProBudget.repairUnit', value: budget.shipyardName },
          { label: 'route.plantRepairProBudget.engineeringContract', value: budget.contractName },
          { label: 'route.plantRepairProBudget.currency', value: budget.currency },
          {
            label: 'route.plantRepairProBudget.scheduleStartDateRepairs',
            value: budget.planIntoFactoryDate,
          },
          { label: 'route.plantRepairProBudget.ScheduleDateRepairs', value: budget.planOutFactoryDate },
          { label: 'route.plantRepairProBudget.makeAdult', value: budget.manager },
          { label: 'route.plantRepairProBudget.makeDate', value: budget.singleDate },
          { label: 'route.plantRepairProBudget.discount', value: percent(budget.discount) },
          { label: 'route.plantRepairProBudget.remark', value: budget.remark },
        ],
        files: { label: 'route.plantRepairProBudget.appendix', ids: budget.appendixFlag },
      },
      {
        title: items,
        groups: isSet(budget.onlineFlag)
          ? tree(budget.budgetDetails, head, offered(sent))
          : cards(budget.budgetItems, (item) => ({
              title: known('route.plantRepairProBudget.projectType', item.projectType),
              rows: [
                known('route.plantRepairProBudget.money', item.money),
                known('route.plantRepairProBudget.remark', item.itemRemark),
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
  sheets: (acceptance) => {
    const info = inParts.header(acceptance)
    const line = (item: RepairItem): Line => ({
      title: sent('route.plantRepairCheck.engineeringProject', item.projectName),
      rows: [
        sent('route.plantRepairCheck.RepairInstructions', item.repairSpecifications),
        ...halves(
          known('route.plantRepairCheck.plannedQuantity', item.planQuantity),
          known('route.plantRepairCheck.realQuantity', item.quantity),
          completion('route.plantRepairSettlement.completionState', item),
          known('route.plantRepairCheck.completionDate', item.completionDate),
          known('route.plantRepairCheck.dateAcceptance', item.acceptanceDate),
          known('route.plantRepairCheck.acceptor', item.acceptanceUser),
          sent('route.plantRepairCheck.measurementUnit', item.unit),
          { label: 'route.plantRepairCheck.appendix', files: item.appendixFlag },
        ),
        sent('route.plantRepairCheck.remark', item.remark),
      ],
    })
    return [
      {
        title: basic,
        facts: [
          { label: 'route.plantRepairCheck.vesselName', value: info.vesselName },
          { label: 'route.plantRepairCheck.dept', value: info.deptName },
          { label: 'route.plantRepairCheck.projectName', value: info.projectName },
          { label: 'route.plantRepairCheck.acceptancePlace', value: info.acceptanceLocation },
          { label: 'route.plantRepairCheck.shipyard', value: info.shipyardName },
          { label: 'route.plantRepairCheck.actualRepairStartDate', value: info.actualRepairStartDate },
          { label: 'route.plantRepairCheck.actualRepairEndDate', value: info.actualRepairEndDate },
          { label: 'route.plantRepairCheck.remark', value: info.remark },
        ],
        files: { label: 'route.plantRepairCheck.appendix', ids: info.appendixFlag },
      },
      {
        title: items,
        groups: isSet(info.onlineFlag)
          ? tree(acceptance.details, (kind) => [category(kind)], line)
          : cards(acceptance.acceptanceItems, (item) => ({
              title: known('route.plantRepairProBudget.projectType', item.projectType),
              rows: [
                known('route.plantRepairCheck.RepairInstructions', item.repairSpecifications),
                { label: 'route.plantRepairCheck.appendix', files: item.appendixFlag },
              ],
            })),
      },
    ]
  },
})

export const plantRepairSettlementDetail = repairDocument({
  ...inParts,
  title: 'route.plantRepairSettlement.plantRepairSettlementDetail',
  ask: repairYardSettlementInfo.getSettlementOnlineInfo,
  looks: {
    // What was done offline stands in a record of its own.
    async offline({ info }, id) {
      if (isSet(info?.onlineFlag)) return
      return (await repairYardSettlementInfo.getSettlementInfo({ id })).data?.details
    },
  },
  sheets: (settlement, { offline }) => {
    const info = inParts.header(settlement)
    const line = (item: RepairItem, isBelow?: boolean): Line => {
      const own = isBelow ? known : sent
      return {
        title: own('route.plantRepairSettlement.engineeringProject', item.project),
        rows: [
          own('route.plantRepairSettlement.RepairInstructions', item.repairSpecifications),
          ...halves(
            known('route.plantRepairSettlement.measurementUnit', item.unit),
            known('route.plantRepairSettlement.realQuantity', item.actualQuantity),
            known('route.plantRepairSettlement.unitPrice', item.unitPrice),
            known('route.plantRepairSettlement.checkRatifyunitPrice', item.verifyUnitPrice),
            known('route.plantRepairSettlement.subtotal', item.subtotal),
            completion('route.plantRepairSettlement.completionState', item),
          ),
          known('route.plantRepairSettlement.completionDate', item.completionDate),
          known('route.plantRepairSettlement.remark', item.itemRemark),
          sent('route.plantRepairSettlement.acceptanceInformation', item.acceptanceNo),
        ],
      }
    }
    const head = (kind: RepairItem) =>
      halves(category(kind), {
        ...priced('route.plantRepairSettlement.amountTotal', kind.totalPrice, info.currency),
        sum: true,
      })
    return [
      {
        title: basic,
        facts: [
          { label: 'route.plantRepairSettlement.vesselName', value: info.vesselName },
          { label: 'route.plantRepairSettlement.currency', value: info.currency },
          { label: 'route.plantRepairSettlement.shipyard', value: info.shipyardName },
          { label: 'route.plantRepairSettlement.makeAdult', value: info.fillUser },
          { label: 'route.plantRepairSettlement.makeDate', value: info.singleDate },
          { label: 'route.plantRepairSettlement.remark', value: info.remark },
        ],
        files: { label: 'route.plantRepairCheck.appendix', ids: info.appendixFlag },
      },
      {
        title: items,
        groups: isSet(info.onlineFlag)
          ? tree(settlement.details, head, line)
          : cards(offline, (item) => ({
              title: known('route.plantRepairSettlement.projectCategory', item.projectType),
              rows: [
                known('route.plantRepairSettlement.money', item.money),
                known('route.plantRepairSettlement.remark', item.itemRemark),
              ],
            })),
        totals: [total('route.plantRepairSettlement.aggregateAmount', info.totalAmount, info.currency)],
      },
    ]
  },
})
