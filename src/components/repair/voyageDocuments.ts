import {
  type InvitedYard,
  type RepairBill,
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
import { completion, inOnePiece, inParts, isSet, percent, repairDocument } from './documents'
import { byProjectType, sumOfLines } from './settlement'

const basic = 'route.shipRepair.basicInfo'
const items = 'route.voyageRepairApply.repairDetail'
const files = (ids?: string | null) => ({ label: 'route.shipRepair.appendix', ids })

const nameOf = ({ project }: RepairItem) =>
  fieldRow('route.voyageRepairApply.project', project, { ifMissing: '' })
const alone = ({ project }: RepairItem) => fieldRow('', project, { ifMissing: '' })
const specified = ({ repairSpecifications }: RepairItem) =>
  fieldRow('route.voyageRepairApply.repairSpecifications', repairSpecifications, { ifMissing: '' })
/** What kind of work it is, and what it is counted in. */
const counted = ({ projectType, unit }: RepairItem) =>
  halfRows(
    fieldRow('route.voyageRepairApply.projectType', projectType, { ifMissing: '' }),
    fieldRow('route.voyageRepairApply.unit', unit, { ifMissing: '' }),
  )
/** What the office makes of a price that was quoted online. */
const checkedPrice = ({ onlineFlag }: RepairBill, { verifyUnitPrice }: RepairItem) =>
  isSet(onlineFlag)
    ? [fieldRow('route.voyageRepairSettlement.checkPrice', verifyUnitPrice, { ifMissing: '' })]
    : []

/** The lines under the devices that they are about. */
const byDevice = (devices: RepairItem[] | null | undefined, line: (item: RepairItem) => Line): Group[] =>
  (devices ?? []).map((device) => ({
    head: halfRows(
      fieldRow('route.voyageRepairApply.deviceName', device.deviceName),
      fieldRow('route.voyageRepairApply.unitType', device.deviceModel ?? device.unitType),
      fieldRow('route.voyageRepairApply.specification', device.leaveFacCode ?? device.specification),
      fieldRow('route.voyageRepairApply.manufacturer', device.manufacturer),
    ),
    lines: (device.children ?? []).map(line),
  }))

const wanted = (item: RepairItem): Line => ({
  title: nameOf(item),
  rows: [
    specified(item),
    ...counted(item),
    ...halfRows(
      fieldRow('route.voyageRepairApply.quantity', item.quantity, { ifMissing: '' }),
      filesRow('route.shipRepair.appendix', item.appendixFlag),
    ),
    fieldRow('route.shipRepair.remark', item.itemRemark, { ifMissing: '' }),
  ],
})

export const VoyageRepairApplyDetail = repairDocument({
  ...inParts,
  title: 'route.voyageRepairApply.voyageRepairApplyDetail',
  ask: repairVoyageRepairApplyInfo.getRepairVoyageRepairApplyInfo,
  sheets: ({ info = {}, details }) => [
    {
      title: basic,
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
    { title: items, groups: byDevice(details, wanted) },
  ],
})

const yard = (one: InvitedYard): Line => ({
  title: fieldRow('route.voyageRepairEngineer.shipyardName', one.shipyardName),
  rows: [
    ...halfRows(
      fieldRow('route.voyageRepairEngineer.linkmanName', one.linkmanName, { ifMissing: '' }),
      fieldRow('route.voyageRepairEngineer.linkmanPhone', one.linkmanPhone, { ifMissing: '' }),
    ),
    fieldRow('route.voyageRepairEngineer.shipyardEmailAddress', one.shipyardEmailAddress, { ifMissing: '' }),
    fieldRow('route.voyageRepairEngineer.linkmanAddress', one.linkmanAddress, { ifMissing: '' }),
  ],
})

export const VoyageRepairEngineerDetail = repairDocument({
  ...inOnePiece,
  title: 'route.voyageRepairEngineer.voyageRepairEngineerDetail',
  ask: repairVoyageRepairProjectInfo.getProjectInfo,
  sheets: (project) => [
    {
      title: basic,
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
      groups: groupPerRow(project.repairShipyardEnquiryInfos, yard),
    },
    { title: items, groups: byDevice(project.repairVoyageRepairProjectItems, wanted) },
  ],
})

export const VoyageRepairQuotationDetail = repairDocument({
  ...inParts,
  // Nobody decides on a quotation: the comparison tells which one is taken.
  keys: () => ({}),
  title: 'route.voyageRepairQuotation.voyageRepairQuotationDetail',
  ask: repairVoyageOfferInfo.getOneById,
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
      groups: byDevice(details, (item) => ({
        title: alone(item),
        rows: [
          specified(item),
          ...counted(item),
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
  ...inOnePiece,
  title: 'route.voyageRepairEngineerBudget.voyageRepairEngineerBudgetDetail',
  ask: repairVoyageRepairBudgetInfo.getBudgetInfo,
  sheets: (budget) => [
    {
      title: basic,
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
      title: items,
      groups: groupPerRow(budget.budgetItems, (item) => ({
        title: nameOf(item),
        rows: [
          specified(item),
          ...counted(item),
          ...halfRows(
            fieldRow('route.voyageRepairApply.quantity', item.quantity, { ifMissing: '' }),
            fieldRow('route.voyageRepairQuotation.unitPrice', item.unitPrice, { ifMissing: '' }),
            ...checkedPrice(budget, item),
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
  ...inParts,
  title: 'route.voyageRepairCheck.voyageRepairCheckDetail',
  ask: repairVoyageAcceptanceInfo.getAcceptanceInfo,
  sheets: ({ info, details, taskId }) => [
    {
      title: basic,
      facts: [
        fieldRow('route.shipRepair.vesselName', info?.vesselName),
        fieldRow('route.shipRepair.dept', info?.deptName),
        fieldRow('route.voyageRepairApply.project', info?.projectName),
        fieldRow('route.voyageRepairCheck.acceptancePlace', info?.acceptanceAddress),
        fieldRow('route.voyageRepairQuotation.shipyardName', info?.shipyardName),
        fieldRow('route.voyageRepairCheck.actualRepairStartDate', info?.actualRepairStartDate),
        fieldRow('route.voyageRepairCheck.actualRepairEndDate', info?.actualRepairEnDate),
        // Nobody approves what they can't see the cost of.
        ...(taskId ? [fieldRow('金额合计', info?.spAmount)] : []),
        fieldRow('route.shipRepair.remark', info?.remark),
      ],
      files: files(info?.appendixFlag),
    },
    {
      title: items,
      groups: groupPerRow(
        details?.flatMap((device) => device.children ?? []),
        (item) => ({
          title: nameOf(item),
          rows: [
            specified(item),
            ...counted(item),
            ...halfRows(
              fieldRow('route.voyageRepairCheck.planQuantity', item.planQuantity, { ifMissing: '' }),
              fieldRow('route.voyageRepairCheck.actualQuantity', item.actualQuantity, { ifMissing: '' }),
              completion('route.voyageRepairCheck.finishStatus', item),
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
  ...inOnePiece,
  title: 'route.voyageRepairSettlement.voyageRepairSettlementDetail',
  ask: repairVoyageSettlementInfo.getSettlementInfo,
  sheets: (settlement) => {
    const { currency } = settlement
    const line = (item: RepairItem): Line => {
      const { acceptanceId } = item
      return {
        title: alone(item),
        rows: [
          specified(item),
          ...counted(item),
          ...halfRows(
            fieldRow('route.voyageRepairCheck.actualQuantity', item.actualQuantity, { ifMissing: '' }),
            fieldRow('route.voyageRepairQuotation.unitPrice', item.unitPrice, { ifMissing: '' }),
            ...checkedPrice(settlement, item),
            fieldRow('route.voyageRepairQuotation.subtotal', item.amountMoney, { ifMissing: '' }),
            completion('route.voyageRepairCheck.finishStatus', item),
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
        title: basic,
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
        title: items,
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
