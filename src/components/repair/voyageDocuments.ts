import {
  type FlatRepairBill,
  type InvitedYard,
  type RepairItem,
  repairVoyageAcceptanceInfo,
  repairVoyageOfferInfo,
  repairVoyageRepairApplyInfo,
  repairVoyageRepairBudgetInfo,
  repairVoyageRepairProjectInfo,
  repairVoyageSettlementInfo,
} from '../../api/repair'
import { openScreen } from '../../app/navigation'
import type { Group, Line } from '../common/documents/DocumentPage.vue'
import { groupPerRow } from '../common/documents/defineDocument'
import { fieldRow, filesRow, halfRows, yesOrNo } from '../common/rows/fields'
import { completionRow, flatRecord, isSet, nestedRecord, percent, repairDocument } from './documents'
import { byProjectType, sumOfLines } from './settlement'

const basicTab = 'route.shipRepair.basicInfo'
const itemsTab = 'route.voyageRepairApply.repairDetail'
const files = (ids?: string | null) => ({ label: 'route.shipRepair.appendix', ids })

const projectRow = ({ project }: RepairItem) =>
  fieldRow('route.voyageRepairApply.project', project, { ifMissing: '' })
const projectTitle = ({ project }: RepairItem) => fieldRow('', project, { ifMissing: '' })
const specificationRow = ({ repairSpecifications }: RepairItem) =>
  fieldRow('route.voyageRepairApply.repairSpecifications', repairSpecifications, { ifMissing: '' })
const typeAndUnitRows = ({ projectType, unit }: RepairItem) =>
  halfRows(
    fieldRow('route.voyageRepairApply.projectType', projectType, { ifMissing: '' }),
    fieldRow('route.voyageRepairApply.unit', unit, { ifMissing: '' }),
  )
/** Only prices that were quoted online are verified by the office. */
const verifiedPriceRows = ({ onlineFlag }: FlatRepairBill, { verifyUnitPrice }: RepairItem) =>
  isSet(onlineFlag)
    ? [fieldRow('route.voyageRepairSettlement.checkPrice', verifyUnitPrice, { ifMissing: '' })]
    : []

const groupPerDevice = (
  devices: RepairItem[] | null | undefined,
  toLine: (item: RepairItem) => Line,
): Group[] =>
  (devices ?? []).map((device) => ({
    head: halfRows(
      fieldRow('route.voyageRepairApply.deviceName', device.deviceName),
      fieldRow('route.voyageRepairApply.unitType', device.deviceModel ?? device.unitType),
      fieldRow('route.voyageRepairApply.specification', device.leaveFacCode ?? device.specification),
      fieldRow('route.voyageRepairApply.manufacturer', device.manufacturer),
    ),
    lines: (device.children ?? []).map(toLine),
  }))

const requestedItem = (item: RepairItem): Line => ({
  title: projectRow(item),
  rows: [
    specificationRow(item),
    ...typeAndUnitRows(item),
    ...halfRows(
      fieldRow('route.voyageRepairApply.quantity', item.quantity, { ifMissing: '' }),
      filesRow('route.shipRepair.appendix', item.appendixFlag),
    ),
    fieldRow('route.shipRepair.remark', item.itemRemark, { ifMissing: '' }),
  ],
})

export const VoyageRepairApplyDetail = repairDocument({
  ...nestedRecord,
  title: 'route.voyageRepairApply.voyageRepairApplyDetail',
  load: repairVoyageRepairApplyInfo.getRepairVoyageRepairApplyInfo,
  sheets: ({ info = {}, details }) => [
    {
      title: basicTab,
      facts: [
        fieldRow('route.shipRepair.vesselName', info?.vesselName),
        fieldRow('route.shipRepair.dept', info?.deptName),
        fieldRow('route.voyageRepairApply.applyUser', info?.applyUser),
        fieldRow('route.voyageRepairApply.applicationDate', info?.applicationDate),
        fieldRow('route.voyageRepairApply.applierContacts', info?.contactInfo),
        fieldRow('route.voyageRepairApply.shipDocks', info?.shipDocks),
        fieldRow('route.voyageRepairApply.hopeRepairStartDate', info?.hopeRepairStartDate),
        fieldRow('route.voyageRepairApply.hopeRepairEnDate', info?.hopeRepairEnDate),
        fieldRow('route.shipRepair.remark', info?.remark),
      ],
      files: files(info?.appendixFlag),
    },
    { title: itemsTab, groups: groupPerDevice(details, requestedItem) },
  ],
})

const yardLine = (yard: InvitedYard): Line => ({
  title: fieldRow('route.voyageRepairEngineer.shipyardName', yard.shipyardName),
  rows: [
    ...halfRows(
      fieldRow('route.voyageRepairEngineer.linkmanName', yard.linkmanName, { ifMissing: '' }),
      fieldRow('route.voyageRepairEngineer.linkmanPhone', yard.linkmanPhone, { ifMissing: '' }),
    ),
    fieldRow('route.voyageRepairEngineer.shipyardEmailAddress', yard.shipyardEmailAddress, { ifMissing: '' }),
    fieldRow('route.voyageRepairEngineer.linkmanAddress', yard.linkmanAddress, { ifMissing: '' }),
  ],
})

export const VoyageRepairEngineerDetail = repairDocument({
  ...flatRecord,
  title: 'route.voyageRepairEngineer.voyageRepairEngineerDetail',
  load: repairVoyageRepairProjectInfo.getProjectInfo,
  sheets: (project) => [
    {
      title: basicTab,
      facts: [
        fieldRow('route.shipRepair.vesselName', project.vesselName),
        fieldRow('route.voyageRepairApply.project', project.projectName),
        fieldRow('route.shipRepair.makeUserName', project.makeUserName),
        fieldRow('route.shipRepair.makeDate', project.makeDate),
        fieldRow('route.voyageRepairEngineer.expectedRepairStartDate', project.expectedRepairStartDate),
        fieldRow('route.voyageRepairEngineer.expectedRepairEnDate', project.expectedRepairEnDate),
        fieldRow('route.voyageRepairEngineer.onlineOffer', yesOrNo(isSet(project.onlineOffer))),
        fieldRow('route.voyageRepairEngineer.openWay', project.openWay),
        fieldRow('route.shipRepair.remark', project.remark),
      ],
      files: files(project.appendixFlag),
    },
    {
      title: 'route.voyageRepairEngineer.shipyardInformation',
      groups: groupPerRow(project.repairShipyardEnquiryInfos, yardLine),
    },
    { title: itemsTab, groups: groupPerDevice(project.repairVoyageRepairProjectItems, requestedItem) },
  ],
})

export const VoyageRepairQuotationDetail = repairDocument({
  ...nestedRecord,
  // Quotations have no workflow: one is chosen in the price comparison.
  keys: () => ({}),
  title: 'route.voyageRepairQuotation.voyageRepairQuotationDetail',
  load: repairVoyageOfferInfo.getOneById,
  sheets: ({ info, details }) => [
    {
      title: 'oil.oilApply.basicInfo',
      facts: [
        fieldRow('route.shipRepair.vesselName', info?.vesselName),
        fieldRow('route.shipRepair.makeUserName', info?.makeUser),
        fieldRow('route.shipRepair.makeDate', info?.makeDate),
        fieldRow('route.voyageRepairEngineer.expectedRepairStartDate', info?.offerStartDate),
        fieldRow('route.voyageRepairEngineer.expectedRepairEnDate', info?.offerEndDate),
        fieldRow('route.voyageRepairQuotation.shipyardName', info?.shipyardName),
        fieldRow('route.voyageRepairQuotation.payMethod', info?.payMethod),
        fieldRow('route.voyageRepairQuotation.discount', percent(info?.discount)),
        fieldRow('route.voyageRepairQuotation.currency', info?.currency),
        fieldRow('route.shipRepair.remark', info?.remark),
      ],
      files: files(info?.appendixFlag),
    },
    {
      title: 'cg.sparePurchase.quotationDetail',
      groups: groupPerDevice(details, (item) => ({
        title: projectTitle(item),
        rows: [
          specificationRow(item),
          ...typeAndUnitRows(item),
          ...halfRows(
            fieldRow('route.voyageRepairApply.quantity', item.quantity, { ifMissing: '' }),
            fieldRow('route.voyageRepairQuotation.unitPrice', item.unitPrice, { ifMissing: '' }),
            fieldRow('route.voyageRepairQuotation.subtotal', item.subtotal, { ifMissing: '' }),
            filesRow('cg.oilPurchase.appendix', item.appendixIds),
          ),
          fieldRow('cg.sparePurchase.remark', item.itemRemark, { ifMissing: '' }),
        ],
      })),
      totals: [
        { title: 'cg.oilPurchase.totalQuotation', value: info?.totalPrice, unit: info?.currency },
        { title: 'cg.oilPurchase.discountTotal', value: info?.discountTotalPrice, unit: info?.currency },
      ],
    },
  ],
})

export const VoyageRepairProBudgetDetail = repairDocument({
  ...flatRecord,
  title: 'route.voyageRepairEngineerBudget.voyageRepairEngineerBudgetDetail',
  load: repairVoyageRepairBudgetInfo.getBudgetInfo,
  sheets: (budget) => [
    {
      title: basicTab,
      facts: [
        fieldRow('route.shipRepair.vesselName', budget.vesselName),
        fieldRow('route.shipRepair.makeUserName', budget.fillName),
        fieldRow('route.shipRepair.makeDate', budget.fillDate),
        fieldRow('route.voyageRepairQuotation.currency', budget.currency),
        fieldRow('route.voyageRepairQuotation.shipyardName', budget.shipyardName),
        fieldRow('route.voyageRepairEngineerBudget.engineerContract', budget.contractName),
        fieldRow('route.voyageRepairEngineerBudget.planStartDate', budget.planStartDate),
        fieldRow('route.voyageRepairEngineerBudget.planEndDate', budget.planEndDate),
        fieldRow('route.voyageRepairQuotation.discount', percent(budget.discount)),
        fieldRow('route.shipRepair.remark', budget.remark),
      ],
      files: files(budget.appendixFlag),
    },
    {
      title: itemsTab,
      groups: groupPerRow(budget.budgetItems, (item) => ({
        title: projectRow(item),
        rows: [
          specificationRow(item),
          ...typeAndUnitRows(item),
          ...halfRows(
            fieldRow('route.voyageRepairApply.quantity', item.quantity, { ifMissing: '' }),
            fieldRow('route.voyageRepairQuotation.unitPrice', item.unitPrice, { ifMissing: '' }),
            ...verifiedPriceRows(budget, item),
            fieldRow('route.voyageRepairQuotation.subtotal', item.subtotal, { ifMissing: '' }),
            filesRow('route.shipRepair.appendix', item.appendixFlag),
          ),
          fieldRow('route.shipRepair.remark', item.remark, { ifMissing: '' }),
        ],
      })),
      totals: [
        { title: 'cg.oilPurchase.totalQuotation', value: budget.totalAmount, unit: budget.currency },
        { title: 'cg.oilPurchase.discountTotal', value: budget.discountTotalPrice, unit: budget.currency },
      ],
    },
  ],
})

export const VoyageRepairAcceptanceDetail = repairDocument({
  ...nestedRecord,
  title: 'route.voyageRepairCheck.voyageRepairCheckDetail',
  load: repairVoyageAcceptanceInfo.getAcceptanceInfo,
  sheets: ({ info, details, taskId }) => [
    {
      title: basicTab,
      facts: [
        fieldRow('route.shipRepair.vesselName', info?.vesselName),
        fieldRow('route.shipRepair.dept', info?.deptName),
        fieldRow('route.voyageRepairApply.project', info?.projectName),
        fieldRow('route.voyageRepairCheck.acceptancePlace', info?.acceptanceAddress),
        fieldRow('route.voyageRepairQuotation.shipyardName', info?.shipyardName),
        fieldRow('route.voyageRepairCheck.actualRepairStartDate', info?.actualRepairStartDate),
        fieldRow('route.voyageRepairCheck.actualRepairEndDate', info?.actualRepairEnDate),
        // Approvers also see the total cost.
        ...(taskId ? [fieldRow('金额合计', info?.spAmount)] : []),
        fieldRow('route.shipRepair.remark', info?.remark),
      ],
      files: files(info?.appendixFlag),
    },
    {
      title: itemsTab,
      groups: groupPerRow(
        details?.flatMap((device) => device.children ?? []),
        (item) => ({
          title: projectRow(item),
          rows: [
            specificationRow(item),
            ...typeAndUnitRows(item),
            ...halfRows(
              fieldRow('route.voyageRepairCheck.planQuantity', item.planQuantity, { ifMissing: '' }),
              fieldRow('route.voyageRepairCheck.actualQuantity', item.actualQuantity, { ifMissing: '' }),
              completionRow('route.voyageRepairCheck.finishStatus', item),
              fieldRow('route.voyageRepairCheck.finishDate', item.completionDate, { ifMissing: '' }),
              fieldRow('route.voyageRepairCheck.acceptancePerson', item.acceptanceUser, { ifMissing: '' }),
              fieldRow('route.voyageRepairCheck.acceptanceDate', item.acceptDate, { ifMissing: '' }),
            ),
            fieldRow('route.shipRepair.remark', item.remark, { ifMissing: '' }),
            filesRow('route.shipRepair.appendix', item.appendixFlag),
          ],
        }),
      ),
    },
  ],
})

export const VoyageRepairSettlementDetail = repairDocument({
  ...flatRecord,
  title: 'route.voyageRepairSettlement.voyageRepairSettlementDetail',
  load: repairVoyageSettlementInfo.getSettlementInfo,
  sheets: (settlement) => {
    const { currency } = settlement
    const line = (item: RepairItem): Line => {
      const { acceptanceId } = item
      return {
        title: projectTitle(item),
        rows: [
          specificationRow(item),
          ...typeAndUnitRows(item),
          ...halfRows(
            fieldRow('route.voyageRepairCheck.actualQuantity', item.actualQuantity, { ifMissing: '' }),
            fieldRow('route.voyageRepairQuotation.unitPrice', item.unitPrice, { ifMissing: '' }),
            ...verifiedPriceRows(settlement, item),
            fieldRow('route.voyageRepairQuotation.subtotal', item.amountMoney, { ifMissing: '' }),
            completionRow('route.voyageRepairCheck.finishStatus', item),
            fieldRow('route.voyageRepairCheck.finishDate', item.completionDate, { ifMissing: '' }),
          ),
          fieldRow('route.voyageRepairSettlement.checkAcceptanceInfo', item.acceptanceNo, {
            ifMissing: '',
            onTap: acceptanceId
              ? () => openScreen('VoyageRepairAcceptanceDetail', { id: acceptanceId })
              : undefined,
          }),
          fieldRow('route.shipRepair.remark', item.remark, { ifMissing: '' }),
        ],
      }
    }
    return [
      {
        title: basicTab,
        facts: [
          fieldRow('route.shipRepair.vesselName', settlement.vesselName),
          fieldRow('route.voyageRepairQuotation.currency', currency),
          fieldRow('route.voyageRepairQuotation.shipyardName', settlement.shipyardName),
          fieldRow('route.shipRepair.makeUserName', settlement.fillUser),
          fieldRow('route.shipRepair.makeDate', settlement.singleDate),
          fieldRow('route.shipRepair.remark', settlement.remark),
        ],
        files: files(settlement.appendixFlag),
      },
      {
        title: itemsTab,
        groups: byProjectType(settlement.settlementDetailList).map((lines) => ({
          head: halfRows(
            fieldRow('route.voyageRepairApply.projectType', lines[0].projectType),
            fieldRow('route.voyageRepairSettlement.amount', sumOfLines(lines), {
              unit: currency,
              isTotal: true,
            }),
          ),
          lines: lines.map(line),
        })),
        totals: [
          {
            title: 'route.voyageRepairSettlement.totalAmount',
            value: settlement.totalAmount,
            unit: currency,
          },
        ],
      },
    ]
  },
})
