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
import { replaceScreen } from '../../app/navigation'
import type { Group, Line, Sheet } from '../common/documents/DocumentPage.vue'
import { groupPerRow } from '../common/documents/defineDocument'
import { type FieldRow, fieldRow, filesRow, halfRows, priceRow, yesOrNo } from '../common/rows/fields'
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
      title: fieldRow('', part.project ?? part.projectName),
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

const category = ({ projectType }: RepairItem) =>
  fieldRow('route.plantRepairApply.projectCategory', projectType)

const wanted = (item: RepairItem): Line => ({
  title: fieldRow('route.plantRepairApply.engineeringProject', item.project),
  rows: [
    fieldRow('route.plantRepairApply.RepairInstructions', item.repairSpecifications, { ifMissing: '' }),
    ...halfRows(
      fieldRow('route.plantRepairApply.measurementUnit', item.unit, { ifMissing: '' }),
      fieldRow('route.plantRepairApply.quantity', item.quantity, { ifMissing: '' }),
    ),
    filesRow('route.plantRepairApply.appendix', item.appendixFlag),
    fieldRow('route.plantRepairApply.remark', item.itemRemark, { ifMissing: '' }),
  ],
})
const wantedItems = ({ details }: RepairBillRecord): Sheet => ({
  title: items,
  groups: tree(details, (kind) => [category(kind)], wanted),
})

/** What is to be done with its price. Quotations show what is absent in another way than budgets. */
const offered =
  (absent: { ifMissing?: string; ifZero?: string }) =>
  (item: RepairItem): Line => ({
    title: fieldRow('route.plantRepairApply.engineeringProject', item.project),
    rows: [
      fieldRow('route.plantRepairApply.RepairInstructions', item.repairSpecifications, {
        ifMissing: absent.ifMissing,
      }),
      ...halfRows(
        fieldRow('route.plantRepairApply.measurementUnit', item.unit, { ifMissing: absent.ifMissing }),
        fieldRow('route.plantRepairquotation.unitPrice', item.unitPrice, { ifZero: '--' }),
        fieldRow('route.plantRepairquotation.subtotal', item.subtotal, { ifZero: '--' }),
        fieldRow('route.plantRepairApply.quantity', item.quantity, absent),
      ),
      filesRow('route.plantRepairApply.appendix', item.appendixFlag),
      fieldRow('route.plantRepairApply.remark', item.itemRemark, { ifMissing: absent.ifMissing }),
    ],
  })

/** What a yard is told of a ship: each field stands in the document itself or in a record of its own. */
export function particulars(header: RepairHeader = {}): FieldRow[] {
  const set = Object.entries(header.vesselInfo ?? {}).filter(([, value]) => value)
  const own: RepairHeader = { ...header, ...Object.fromEntries(set) }
  return [
    fieldRow('route.plantRepairApply.grossTon', own.totalTon),
    fieldRow('route.plantRepairApply.deadweightTon', own.cleanTon),
    fieldRow('route.plantRepairApply.lightDisplacementTon', own.lightTon),
    fieldRow('route.plantRepairApply.summerDeadweightTon', own.summerTonnage),
    fieldRow('route.plantRepairApply.overallLength', own.totalLength),
    fieldRow('route.plantRepairApply.perpendiculars', own.lengthBetweenPerpendiculars),
    fieldRow('route.plantRepairApply.moldedBreadth', own.typeWidth),
    fieldRow('route.plantRepairApply.mouldedDepth', own.typeDepth),
    fieldRow('route.plantRepairApply.designedDraft', own.designedDraft),
    fieldRow('route.plantRepairApply.maximumDraft', own.summerDraught),
    fieldRow('route.plantRepairApply.heightAboveKeel', own.heightAboveKeel),
    fieldRow('route.plantRepairApply.heavyOilTankVolume', own.foHoldCapacity),
    fieldRow('route.plantRepairApply.lightOilTankVolume', own.doHoldCapacity),
    fieldRow('route.plantRepairApply.freshWaterTank', own.freshWaterHoldCapacity),
    fieldRow('route.plantRepairApply.ballastCapacity', own.ballastCapacity),
    fieldRow('route.plantRepairApply.hostModel', own.mainModel),
    fieldRow('route.plantRepairApply.MCR', own.mcr),
    fieldRow('route.plantRepairApply.propeller', own.propeller),
    fieldRow('route.plantRepairApply.auxiliaryEngine', own.auxiliaryEngine),
    fieldRow('route.plantRepairApply.INMARSATF', own.inmarsatF),
    fieldRow('route.plantRepairApply.FAX', own.fax),
    fieldRow('route.plantRepairApply.INMARSAT', own.inmarsatC),
    fieldRow('route.plantRepairApply.MAIL', own.email),
  ]
}
const ship = (header?: RepairHeader): Sheet => ({
  title: 'route.plantRepairApply.basicInformationShip',
  facts: particulars(header).map(({ label, value }) => fieldRow(label, value, { ifZero: '--' })),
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
          fieldRow('route.plantRepairApply.vesselName', info.vesselName),
          fieldRow('route.plantRepairApply.deptName', info.deptName),
          fieldRow('route.plantRepairApply.makeAdult', info.producerName),
          fieldRow('route.plantRepairApply.makeDate', info.singleDate),
          fieldRow('route.plantRepairApply.year', info.applyYear),
          fieldRow('route.plantRepairApply.remark', info.remark),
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
          fieldRow('route.plantRepairproject.vesselName', info.vesselName),
          fieldRow('route.plantRepairproject.year', info.applyYear),
          fieldRow('route.plantRepairproject.makeAdult', info.producerName),
          fieldRow('route.plantRepairproject.makeDate', info.singleDate),
          fieldRow('route.plantRepairproject.projectName', info.projectName),
          fieldRow('route.plantRepairproject.commencementQuotation', info.quoteStartDate),
          fieldRow('route.plantRepairproject.closingQuotation', info.quoteEndDate),
          fieldRow(
            'route.plantRepairproject.whetherComparison', // Yards quote online unless the project says otherwise.
            yesOrNo(!['0', ''].includes(String(info.onlineOffer))),
          ),
          fieldRow('route.plantRepairproject.priceComparisonForm', info.openWay),
          fieldRow('route.plantRepairproject.remark', info.remark),
        ],
        files: { label: 'route.plantRepairproject.appendix', ids: info.appendixFlag },
      },
      ship(info),
      {
        title: 'route.plantRepairproject.shipyardInfo',
        groups: groupPerRow(project.shipyardDetails, (yard) => ({
          title: fieldRow('route.plantRepairproject.shipyardName', yard.shipyardName),
          rows: [
            ...halfRows(
              fieldRow('route.plantRepairproject.linkman', yard.linkmanName),
              fieldRow('route.plantRepairproject.mobilePhone', yard.linkmanPhone),
            ),
            fieldRow('route.plantRepairproject.mailbox', yard.shipyardEmailAddress),
            fieldRow('route.plantRepairproject.addressShipyard', yard.linkmanAddress),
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
          fieldRow('route.plantRepairquotation.vesselName', info.vesselName),
          fieldRow('route.plantRepairquotation.makeAdult', info.makeUser),
          fieldRow('route.plantRepairquotation.makeDate', day(info.makeDate)),
          fieldRow('route.plantRepairquotation.commencementQuotation', day(info.offerStartDate)),
          fieldRow('route.plantRepairquotation.closingQuotation', day(info.offerEndDate)),
          fieldRow('route.plantRepairquotation.repairUnit', info.shipyardName),
          fieldRow('route.plantRepairquotation.paymentMethod', info.payMethod),
          fieldRow('route.plantRepairquotation.discount', percent(info.discount)),
          fieldRow('route.plantRepairquotation.currency', info.currency),
          fieldRow('route.plantRepairquotation.remark', info.remark),
        ],
        files: { label: 'route.plantRepairquotation.appendix', ids: info.appendixFlag },
      },
      {
        title: 'route.plantRepairquotation.quotationDetail',
        groups: tree(quotation.details, (kind) => [category(kind)], offered({ ifZero: '--' })),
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
      halfRows(
        category(kind),
        fieldRow('route.plantRepairProBudget.offerCombined', kind.totalPrice, {
          ifZero: '--',
          isTotal: true,
        }),
      )
    return [
      {
        title: basic,
        facts: [
          fieldRow('route.plantRepairProBudget.vesselName', budget.vesselName),
          fieldRow('route.plantRepairProBudget.year', budget.applyYear),
          fieldRow('route.plantRepairProBudget.projectName', budget.projectName),
          fieldRow('route.plantRepairProBudget.repairUnit', budget.shipyardName),
          fieldRow('route.plantRepairProBudget.engineeringContract', budget.contractName),
          fieldRow('route.plantRepairProBudget.currency', budget.currency),
          fieldRow('route.plantRepairProBudget.scheduleStartDateRepairs', budget.planIntoFactoryDate),
          fieldRow('route.plantRepairProBudget.ScheduleDateRepairs', budget.planOutFactoryDate),
          fieldRow('route.plantRepairProBudget.makeAdult', budget.manager),
          fieldRow('route.plantRepairProBudget.makeDate', budget.singleDate),
          fieldRow('route.plantRepairProBudget.discount', percent(budget.discount)),
          fieldRow('route.plantRepairProBudget.remark', budget.remark),
        ],
        files: { label: 'route.plantRepairProBudget.appendix', ids: budget.appendixFlag },
      },
      {
        title: items,
        groups: isSet(budget.onlineFlag)
          ? tree(budget.budgetDetails, head, offered({ ifMissing: '' }))
          : groupPerRow(budget.budgetItems, (item) => ({
              title: fieldRow('route.plantRepairProBudget.projectType', item.projectType),
              rows: [
                fieldRow('route.plantRepairProBudget.money', item.money, { ifZero: '--' }),
                fieldRow('route.plantRepairProBudget.remark', item.itemRemark),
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
  openDecision(id) {
    replaceScreen('acceptanceCheckForm', { parentsType: 'cx', id })
  },
  sheets: (acceptance) => {
    const info = inParts.header(acceptance)
    const line = (item: RepairItem): Line => ({
      title: fieldRow('route.plantRepairCheck.engineeringProject', item.projectName),
      rows: [
        fieldRow('route.plantRepairCheck.RepairInstructions', item.repairSpecifications, { ifMissing: '' }),
        ...halfRows(
          fieldRow('route.plantRepairCheck.plannedQuantity', item.planQuantity, { ifZero: '--' }),
          fieldRow('route.plantRepairCheck.realQuantity', item.quantity, { ifZero: '--' }),
          completion('route.plantRepairSettlement.completionState', item),
          fieldRow('route.plantRepairCheck.completionDate', item.completionDate),
          fieldRow('route.plantRepairCheck.dateAcceptance', item.acceptanceDate),
          fieldRow('route.plantRepairCheck.acceptor', item.acceptanceUser),
          fieldRow('route.plantRepairCheck.measurementUnit', item.unit, { ifMissing: '' }),
          filesRow('route.plantRepairCheck.appendix', item.appendixFlag),
        ),
        fieldRow('route.plantRepairCheck.remark', item.remark, { ifMissing: '' }),
      ],
    })
    return [
      {
        title: basic,
        facts: [
          fieldRow('route.plantRepairCheck.vesselName', info.vesselName),
          fieldRow('route.plantRepairCheck.dept', info.deptName),
          fieldRow('route.plantRepairCheck.projectName', info.projectName),
          fieldRow('route.plantRepairCheck.acceptancePlace', info.acceptanceLocation),
          fieldRow('route.plantRepairCheck.shipyard', info.shipyardName),
          fieldRow('route.plantRepairCheck.actualRepairStartDate', info.actualRepairStartDate),
          fieldRow('route.plantRepairCheck.actualRepairEndDate', info.actualRepairEndDate),
          fieldRow('route.plantRepairCheck.remark', info.remark),
        ],
        files: { label: 'route.plantRepairCheck.appendix', ids: info.appendixFlag },
      },
      {
        title: items,
        groups: isSet(info.onlineFlag)
          ? tree(acceptance.details, (kind) => [category(kind)], line)
          : groupPerRow(acceptance.acceptanceItems, (item) => ({
              title: fieldRow('route.plantRepairProBudget.projectType', item.projectType),
              rows: [
                fieldRow('route.plantRepairCheck.RepairInstructions', item.repairSpecifications),
                filesRow('route.plantRepairCheck.appendix', item.appendixFlag),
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
        title: fieldRow('route.plantRepairSettlement.engineeringProject', item.project),
        rows: [
          fieldRow('route.plantRepairSettlement.RepairInstructions', item.repairSpecifications, {
            ifMissing: none,
          }),
          ...halfRows(
            fieldRow('route.plantRepairSettlement.measurementUnit', item.unit),
            fieldRow('route.plantRepairSettlement.realQuantity', item.actualQuantity, { ifZero: '--' }),
            fieldRow('route.plantRepairSettlement.unitPrice', item.unitPrice, { ifZero: '--' }),
            fieldRow('route.plantRepairSettlement.checkRatifyunitPrice', item.verifyUnitPrice, {
              ifZero: '--',
            }),
            fieldRow('route.plantRepairSettlement.subtotal', item.subtotal, { ifZero: '--' }),
            completion('route.plantRepairSettlement.completionState', item),
          ),
          fieldRow('route.plantRepairSettlement.completionDate', item.completionDate),
          fieldRow('route.plantRepairSettlement.remark', item.itemRemark),
          fieldRow('route.plantRepairSettlement.acceptanceInformation', item.acceptanceNo, { ifMissing: '' }),
        ],
      }
    }
    const head = (kind: RepairItem) =>
      halfRows(
        category(kind),
        priceRow('route.plantRepairSettlement.amountTotal', kind.totalPrice, info.currency, {
          isTotal: true,
        }),
      )
    return [
      {
        title: basic,
        facts: [
          fieldRow('route.plantRepairSettlement.vesselName', info.vesselName),
          fieldRow('route.plantRepairSettlement.currency', info.currency),
          fieldRow('route.plantRepairSettlement.shipyard', info.shipyardName),
          fieldRow('route.plantRepairSettlement.makeAdult', info.fillUser),
          fieldRow('route.plantRepairSettlement.makeDate', info.singleDate),
          fieldRow('route.plantRepairSettlement.remark', info.remark),
        ],
        files: { label: 'route.plantRepairCheck.appendix', ids: info.appendixFlag },
      },
      {
        title: items,
        groups: isSet(info.onlineFlag)
          ? tree(settlement.details, head, line)
          : groupPerRow(settlement.details, (item) => ({
              title: fieldRow('route.plantRepairSettlement.projectCategory', item.projectType),
              rows: [
                fieldRow('route.plantRepairSettlement.money', item.money, { ifZero: '--' }),
                fieldRow('route.plantRepairSettlement.remark', item.itemRemark),
              ],
            })),
        totals: [total('route.plantRepairSettlement.aggregateAmount', info.totalAmount, info.currency)],
      },
    ]
  },
})
