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
import { completionRow, flatRecord, isSet, nestedRecord, percent, repairDocument } from './documents'

const basicTab = 'route.plantRepairApply.basicInfo'
const itemsTab = 'route.plantRepairApply.detailsRepairItems'
const day = (time?: string | null) => time?.slice(0, 10)

/** A group for each project type, with folding parts that hold the items and their child items. */
const groupPerProjectType = (
  types: RepairItem[] | null | undefined,
  head: (type: RepairItem) => FieldRow[],
  toLine: (item: RepairItem, isChild?: boolean) => Line,
): Group[] =>
  (types ?? []).map((type) => ({
    head: head(type),
    parts: (type.children ?? []).map((part) => ({
      title: fieldRow('', part.project ?? part.projectName),
      rows: [],
      children: (part.children ?? []).map((item) => ({
        ...toLine(item),
        children: (item.children ?? []).map((child) => toLine(child, true)),
      })),
    })),
  }))

const total = (title: string, amount?: string | number | null, currency?: string | null) => ({
  title,
  value: amount || undefined,
  unit: currency || '--',
})

const categoryRow = ({ projectType }: RepairItem) =>
  fieldRow('route.plantRepairApply.projectCategory', projectType)

const requestedItem = (item: RepairItem): Line => ({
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
const requestedItemsSheet = ({ details }: RepairBillRecord): Sheet => ({
  title: itemsTab,
  groups: groupPerProjectType(details, (type) => [categoryRow(type)], requestedItem),
})

/** An item with its price. Quotations and budgets differ in how they show missing values. */
const pricedItem =
  (placeholders: { ifMissing?: string; ifZero?: string }) =>
  (item: RepairItem): Line => ({
    title: fieldRow('route.plantRepairApply.engineeringProject', item.project),
    rows: [
      fieldRow('route.plantRepairApply.RepairInstructions', item.repairSpecifications, {
        ifMissing: placeholders.ifMissing,
      }),
      ...halfRows(
        fieldRow('route.plantRepairApply.measurementUnit', item.unit, { ifMissing: placeholders.ifMissing }),
        fieldRow('route.plantRepairquotation.unitPrice', item.unitPrice, { ifZero: '--' }),
        fieldRow('route.plantRepairquotation.subtotal', item.subtotal, { ifZero: '--' }),
        fieldRow('route.plantRepairApply.quantity', item.quantity, placeholders),
      ),
      filesRow('route.plantRepairApply.appendix', item.appendixFlag),
      fieldRow('route.plantRepairApply.remark', item.itemRemark, { ifMissing: placeholders.ifMissing }),
    ],
  })

/** The technical data of a ship, from `vesselInfo` or else from the document itself. */
export function shipParticulars(header: RepairHeader = {}): FieldRow[] {
  const filledEntries = Object.entries(header.vesselInfo ?? {}).filter(([, value]) => value)
  const ship: RepairHeader = { ...header, ...Object.fromEntries(filledEntries) }
  return [
    fieldRow('route.plantRepairApply.grossTon', ship.totalTon),
    fieldRow('route.plantRepairApply.deadweightTon', ship.cleanTon),
    fieldRow('route.plantRepairApply.lightDisplacementTon', ship.lightTon),
    fieldRow('route.plantRepairApply.summerDeadweightTon', ship.summerTonnage),
    fieldRow('route.plantRepairApply.overallLength', ship.totalLength),
    fieldRow('route.plantRepairApply.perpendiculars', ship.lengthBetweenPerpendiculars),
    fieldRow('route.plantRepairApply.moldedBreadth', ship.typeWidth),
    fieldRow('route.plantRepairApply.mouldedDepth', ship.typeDepth),
    fieldRow('route.plantRepairApply.designedDraft', ship.designedDraft),
    fieldRow('route.plantRepairApply.maximumDraft', ship.summerDraught),
    fieldRow('route.plantRepairApply.heightAboveKeel', ship.heightAboveKeel),
    fieldRow('route.plantRepairApply.heavyOilTankVolume', ship.foHoldCapacity),
    fieldRow('route.plantRepairApply.lightOilTankVolume', ship.doHoldCapacity),
    fieldRow('route.plantRepairApply.freshWaterTank', ship.freshWaterHoldCapacity),
    fieldRow('route.plantRepairApply.ballastCapacity', ship.ballastCapacity),
    fieldRow('route.plantRepairApply.hostModel', ship.mainModel),
    fieldRow('route.plantRepairApply.MCR', ship.mcr),
    fieldRow('route.plantRepairApply.propeller', ship.propeller),
    fieldRow('route.plantRepairApply.auxiliaryEngine', ship.auxiliaryEngine),
    fieldRow('route.plantRepairApply.INMARSATF', ship.inmarsatF),
    fieldRow('route.plantRepairApply.FAX', ship.fax),
    fieldRow('route.plantRepairApply.INMARSAT', ship.inmarsatC),
    fieldRow('route.plantRepairApply.MAIL', ship.email),
  ]
}
const shipSheet = (header?: RepairHeader): Sheet => ({
  title: 'route.plantRepairApply.basicInformationShip',
  facts: shipParticulars(header).map(({ label, value }) => fieldRow(label, value, { ifZero: '--' })),
})

export const plantRepairApplyDetail = repairDocument({
  ...nestedRecord,
  title: 'route.plantRepairApply.plantRepairApplyDetail',
  load: repairYardApplyInfo.getOneById,
  sheets: (application) => {
    const info = nestedRecord.header(application)
    return [
      {
        title: basicTab,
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
      shipSheet(info),
      requestedItemsSheet(application),
    ]
  },
})

export const plantRepairProjectDetail = repairDocument({
  ...nestedRecord,
  title: 'route.plantRepairproject.plantRepairprojectDetail',
  load: repairYardProjectInfo.getProjectInfo,
  sheets: (project) => {
    const info = nestedRecord.header(project)
    return [
      {
        title: basicTab,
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
      shipSheet(info),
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
      requestedItemsSheet(project),
    ]
  },
})

export const plantRepairQuotationDetail = repairDocument({
  ...nestedRecord,
  title: 'route.plantRepairquotation.plantRepairQuotationDetail',
  load: repairYardOfferInfo.getOneById,
  loadOperations: null,
  sheets: (quotation) => {
    const info = nestedRecord.header(quotation)
    return [
      {
        title: basicTab,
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
        groups: groupPerProjectType(
          quotation.details,
          (type) => [categoryRow(type)],
          pricedItem({ ifZero: '--' }),
        ),
        totals: [
          total('route.plantRepairquotation.totalAmount', info.totalPrice, info.currency),
          total('route.plantRepairquotation.amountAfterDiscount', info.discountTotalPrice, info.currency),
        ],
      },
    ]
  },
})

export const plantRepairProBudgetDetail = repairDocument({
  ...flatRecord,
  title: 'route.plantRepairProBudget.plantRepairprojectBDetail',
  load: repairYardBudgetInfo.getBudgetInfo,
  sheets: (budget) => {
    const head = (type: RepairItem) =>
      halfRows(
        categoryRow(type),
        fieldRow('route.plantRepairProBudget.offerCombined', type.totalPrice, {
          ifZero: '--',
          isTotal: true,
        }),
      )
    return [
      {
        title: basicTab,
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
        title: itemsTab,
        groups: isSet(budget.onlineFlag)
          ? groupPerProjectType(budget.budgetDetails, head, pricedItem({ ifMissing: '' }))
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
  ...nestedRecord,
  title: 'route.plantRepairCheck.plantRepairCheckDetail',
  load: repairYardAcceptanceInfo.getAcceptanceInfo,
  // Only that form shows the yard's costs, which the first approver enters.
  openDecision(id) {
    replaceScreen('acceptanceCheckForm', { parentsType: 'cx', id })
  },
  sheets: (acceptance) => {
    const info = nestedRecord.header(acceptance)
    const line = (item: RepairItem): Line => ({
      title: fieldRow('route.plantRepairCheck.engineeringProject', item.projectName),
      rows: [
        fieldRow('route.plantRepairCheck.RepairInstructions', item.repairSpecifications, { ifMissing: '' }),
        ...halfRows(
          fieldRow('route.plantRepairCheck.plannedQuantity', item.planQuantity, { ifZero: '--' }),
          fieldRow('route.plantRepairCheck.realQuantity', item.quantity, { ifZero: '--' }),
          completionRow('route.plantRepairSettlement.completionState', item),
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
        title: basicTab,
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
        title: itemsTab,
        groups: isSet(info.onlineFlag)
          ? groupPerProjectType(acceptance.details, (type) => [categoryRow(type)], line)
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
  ...nestedRecord,
  title: 'route.plantRepairSettlement.plantRepairSettlementDetail',
  async load(query) {
    const answer = await repairYardSettlementInfo.getSettlementOnlineInfo(query)
    if (!answer.data || isSet(answer.data.info?.onlineFlag)) return answer
    // Offline settlements have their lines in another record.
    const { data } = await repairYardSettlementInfo.getSettlementInfo(query)
    return { data: { ...answer.data, details: data?.details } }
  },
  sheets: (settlement) => {
    const info = nestedRecord.header(settlement)
    const line = (item: RepairItem, isChild?: boolean): Line => {
      const placeholder = isChild ? '--' : ''
      return {
        title: fieldRow('route.plantRepairSettlement.engineeringProject', item.project),
        rows: [
          fieldRow('route.plantRepairSettlement.RepairInstructions', item.repairSpecifications, {
            ifMissing: placeholder,
          }),
          ...halfRows(
            fieldRow('route.plantRepairSettlement.measurementUnit', item.unit),
            fieldRow('route.plantRepairSettlement.realQuantity', item.actualQuantity, { ifZero: '--' }),
            fieldRow('route.plantRepairSettlement.unitPrice', item.unitPrice, { ifZero: '--' }),
            fieldRow('route.plantRepairSettlement.checkRatifyunitPrice', item.verifyUnitPrice, {
              ifZero: '--',
            }),
            fieldRow('route.plantRepairSettlement.subtotal', item.subtotal, { ifZero: '--' }),
            completionRow('route.plantRepairSettlement.completionState', item),
          ),
          fieldRow('route.plantRepairSettlement.completionDate', item.completionDate),
          fieldRow('route.plantRepairSettlement.remark', item.itemRemark),
          fieldRow('route.plantRepairSettlement.acceptanceInformation', item.acceptanceNo, { ifMissing: '' }),
        ],
      }
    }
    const head = (type: RepairItem) =>
      halfRows(
        categoryRow(type),
        priceRow('route.plantRepairSettlement.amountTotal', type.totalPrice, info.currency, {
          isTotal: true,
        }),
      )
    return [
      {
        title: basicTab,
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
        title: itemsTab,
        groups: isSet(info.onlineFlag)
          ? groupPerProjectType(settlement.details, head, line)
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
