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
import { open } from '../../app/visits'
import type { Group, Line } from '../common/documents/DocumentPage.vue'
import { cards } from '../common/documents/documentOf'
import { attached, fact, halves, yesOrNo } from '../common/rows/fields'
import { completion, inOnePiece, inParts, isSet, percent, repairDocument } from './documents'
import { byProjectType, totalOf } from './settlement'

const basic = 'route.shipRepair.basicInfo'
const items = 'route.voyageRepairApply.repairDetail'
const files = (ids?: string | null) => ({ label: 'route.shipRepair.appendix', ids })

const nameOf = ({ project }: RepairItem) => fact('route.voyageRepairApply.project', project, { none: '' })
const alone = ({ project }: RepairItem) => fact('', project, { none: '' })
const specified = ({ repairSpecifications }: RepairItem) =>
  fact('route.voyageRepairApply.repairSpecifications', repairSpecifications, { none: '' })
/** What kind of work it is, and what it is counted in. */
const counted = ({ projectType, unit }: RepairItem) =>
  halves(
    fact('route.voyageRepairApply.projectType', projectType, { none: '' }),
    fact('route.voyageRepairApply.unit', unit, { none: '' }),
  )
/** What the office makes of a price that was quoted online. */
const checkedPrice = ({ onlineFlag }: RepairBill, { verifyUnitPrice }: RepairItem) =>
  isSet(onlineFlag) ? [fact('route.voyageRepairSettlement.checkPrice', verifyUnitPrice, { none: '' })] : []

/** The lines under the devices that they are about. */
const byDevice = (devices: RepairItem[] | null | undefined, line: (item: RepairItem) => Line): Group[] =>
  (devices ?? []).map((device) => ({
    head: halves(
      fact('route.voyageRepairApply.deviceName', device.deviceName),
      fact('route.voyageRepairApply.unitType', device.deviceModel ?? device.unitType),
      fact('route.voyageRepairApply.specification', device.leaveFacCode ?? device.specification),
      fact('route.voyageRepairApply.manufacturer', device.manufacturer),
    ),
    lines: (device.children ?? []).map(line),
  }))

const wanted = (item: RepairItem): Line => ({
  title: nameOf(item),
  rows: [
    specified(item),
    ...counted(item),
    ...halves(
      fact('route.voyageRepairApply.quantity', item.quantity, { none: '' }),
      attached('route.shipRepair.appendix', item.appendixFlag),
    ),
    fact('route.shipRepair.remark', item.itemRemark, { none: '' }),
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
        fact('route.shipRepair.vesselName', info?.vesselName),
        fact('route.shipRepair.dept', info?.deptName),
        fact('route.voyageRepairApply.applyUser', info?.applyUser),
        fact('route.voyageRepairApply.applicationDate', info?.applicationDate),
        fact('route.voyageRepairApply.applierContacts', info?.contactInfo),
        fact('route.voyageRepairApply.shipDocks', info?.shipDocks),
        fact('route.voyageRepairApply.hopeRepairStartDate', info?.hopeRepairStartDate),
        fact('route.voyageRepairApply.hopeRepairEnDate', info?.hopeRepairEnDate),
        fact('route.shipRepair.remark', info?.remark),
      ],
      files: files(info?.appendixFlag),
    },
    { title: items, groups: byDevice(details, wanted) },
  ],
})

const yard = (one: InvitedYard): Line => ({
  title: fact('route.voyageRepairEngineer.shipyardName', one.shipyardName),
  rows: [
    ...halves(
      fact('route.voyageRepairEngineer.linkmanName', one.linkmanName, { none: '' }),
      fact('route.voyageRepairEngineer.linkmanPhone', one.linkmanPhone, { none: '' }),
    ),
    fact('route.voyageRepairEngineer.shipyardEmailAddress', one.shipyardEmailAddress, { none: '' }),
    fact('route.voyageRepairEngineer.linkmanAddress', one.linkmanAddress, { none: '' }),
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
        fact('route.shipRepair.vesselName', project.vesselName),
        fact('route.voyageRepairApply.project', project.projectName),
        fact('route.shipRepair.makeUserName', project.makeUserName),
        fact('route.shipRepair.makeDate', project.makeDate),
        fact('route.voyageRepairEngineer.expectedRepairStartDate', project.expectedRepairStartDate),
        fact('route.voyageRepairEngineer.expectedRepairEnDate', project.expectedRepairEnDate),
        fact('route.voyageRepairEngineer.onlineOffer', yesOrNo(isSet(project.onlineOffer))),
        fact('route.voyageRepairEngineer.openWay', project.openWay),
        fact('route.shipRepair.remark', project.remark),
      ],
      files: files(project.appendixFlag),
    },
    {
      title: 'route.voyageRepairEngineer.shipyardInformation',
      groups: cards(project.repairShipyardEnquiryInfos, yard),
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
        fact('route.shipRepair.vesselName', info?.vesselName),
        fact('route.shipRepair.makeUserName', info?.makeUser),
        fact('route.shipRepair.makeDate', info?.makeDate),
        fact('route.voyageRepairEngineer.expectedRepairStartDate', info?.offerStartDate),
        fact('route.voyageRepairEngineer.expectedRepairEnDate', info?.offerEndDate),
        fact('route.voyageRepairQuotation.shipyardName', info?.shipyardName),
        fact('route.voyageRepairQuotation.payMethod', info?.payMethod),
        fact('route.voyageRepairQuotation.discount', percent(info?.discount)),
        fact('route.voyageRepairQuotation.currency', info?.currency),
        fact('route.shipRepair.remark', info?.remark),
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
          ...halves(
            fact('route.voyageRepairApply.quantity', item.quantity, { none: '' }),
            fact('route.voyageRepairQuotation.unitPrice', item.unitPrice, { none: '' }),
            fact('route.voyageRepairQuotation.subtotal', item.subtotal, { none: '' }),
            attached('cg.oilPurchase.appendix', item.appendixIds),
          ),
          fact('cg.sparePurchase.remark', item.itemRemark, { none: '' }),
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
        fact('route.shipRepair.vesselName', budget.vesselName),
        fact('route.shipRepair.makeUserName', budget.fillName),
        fact('route.shipRepair.makeDate', budget.fillDate),
        fact('route.voyageRepairQuotation.currency', budget.currency),
        fact('route.voyageRepairQuotation.shipyardName', budget.shipyardName),
        fact('route.voyageRepairEngineerBudget.engineerContract', budget.contractName),
        fact('route.voyageRepairEngineerBudget.planStartDate', budget.planStartDate),
        fact('route.voyageRepairEngineerBudget.planEndDate', budget.planEndDate),
        fact('route.voyageRepairQuotation.discount', percent(budget.discount)),
        fact('route.shipRepair.remark', budget.remark),
      ],
      files: files(budget.appendixFlag),
    },
    {
      title: items,
      groups: cards(budget.budgetItems, (item) => ({
        title: nameOf(item),
        rows: [
          specified(item),
          ...counted(item),
          ...halves(
            fact('route.voyageRepairApply.quantity', item.quantity, { none: '' }),
            fact('route.voyageRepairQuotation.unitPrice', item.unitPrice, { none: '' }),
            ...checkedPrice(budget, item),
            fact('route.voyageRepairQuotation.subtotal', item.subtotal, { none: '' }),
            attached('route.shipRepair.appendix', item.appendixFlag),
          ),
          fact('route.shipRepair.remark', item.remark, { none: '' }),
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
        fact('route.shipRepair.vesselName', info?.vesselName),
        fact('route.shipRepair.dept', info?.deptName),
        fact('route.voyageRepairApply.project', info?.projectName),
        fact('route.voyageRepairCheck.acceptancePlace', info?.acceptanceAddress),
        fact('route.voyageRepairQuotation.shipyardName', info?.shipyardName),
        fact('route.voyageRepairCheck.actualRepairStartDate', info?.actualRepairStartDate),
        fact('route.voyageRepairCheck.actualRepairEndDate', info?.actualRepairEnDate),
        // Nobody approves what they can't see the cost of.
        ...(taskId ? [fact('金额合计', info?.spAmount)] : []),
        fact('route.shipRepair.remark', info?.remark),
      ],
      files: files(info?.appendixFlag),
    },
    {
      title: items,
      groups: cards(
        details?.flatMap((device) => device.children ?? []),
        (item) => ({
          title: nameOf(item),
          rows: [
            specified(item),
            ...counted(item),
            ...halves(
              fact('route.voyageRepairCheck.planQuantity', item.planQuantity, { none: '' }),
              fact('route.voyageRepairCheck.actualQuantity', item.actualQuantity, { none: '' }),
              completion('route.voyageRepairCheck.finishStatus', item),
              fact('route.voyageRepairCheck.finishDate', item.completionDate, { none: '' }),
              fact('route.voyageRepairCheck.acceptancePerson', item.acceptanceUser, { none: '' }),
              fact('route.voyageRepairCheck.acceptanceDate', item.acceptDate, { none: '' }),
            ),
            fact('route.shipRepair.remark', item.remark, { none: '' }),
            attached('route.shipRepair.appendix', item.appendixFlag),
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
          ...halves(
            fact('route.voyageRepairCheck.actualQuantity', item.actualQuantity, { none: '' }),
            fact('route.voyageRepairQuotation.unitPrice', item.unitPrice, { none: '' }),
            ...checkedPrice(settlement, item),
            fact('route.voyageRepairQuotation.subtotal', item.amountMoney, { none: '' }),
            completion('route.voyageRepairCheck.finishStatus', item),
            fact('route.voyageRepairCheck.finishDate', item.completionDate, { none: '' }),
          ),
          fact('route.voyageRepairSettlement.checkAcceptanceInfo', item.acceptanceNo, {
            none: '',
            tap: acceptanceId ? () => open('VoyageRepairAcceptanceDetail', { id: acceptanceId }) : undefined,
          }),
          fact('route.shipRepair.remark', item.remark, { none: '' }),
        ],
      }
    }
    return [
      {
        title: basic,
        facts: [
          fact('route.shipRepair.vesselName', settlement.vesselName),
          fact('route.voyageRepairQuotation.currency', currency),
          fact('route.voyageRepairQuotation.shipyardName', settlement.shipyardName),
          fact('route.shipRepair.makeUserName', settlement.fillUser),
          fact('route.shipRepair.makeDate', settlement.singleDate),
          fact('route.shipRepair.remark', settlement.remark),
        ],
        files: files(settlement.appendixFlag),
      },
      {
        title: items,
        groups: byProjectType(settlement.settlementDetailList).map((lines) => ({
          head: halves(
            fact('route.voyageRepairApply.projectType', lines[0].projectType),
            fact('route.voyageRepairSettlement.amount', totalOf(lines), { unit: currency, sum: true }),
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
