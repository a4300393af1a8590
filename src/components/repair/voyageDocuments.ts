import {
  type InvitedYard,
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
import { halves, sent, yesOrNo } from '../common/rows/fields'
import { completion, inOnePiece, inParts, isSet, percent, repairDocument } from './documents'
import { byProjectType, totalOf } from './settlement'

const basic = 'route.shipRepair.basicInfo'
const items = 'route.voyageRepairApply.repairDetail'
const files = (ids?: string | null) => ({ label: 'route.shipRepair.appendix', ids })

const nameOf = ({ project }: RepairItem) => sent('route.voyageRepairApply.project', project)
const alone = ({ project }: RepairItem) => sent('', project)
const specified = ({ repairSpecifications }: RepairItem) =>
  sent('route.voyageRepairApply.repairSpecifications', repairSpecifications)
/** What kind of work it is, and what it is counted in. */
const counted = ({ projectType, unit }: RepairItem) =>
  halves(sent('route.voyageRepairApply.projectType', projectType), sent('route.voyageRepairApply.unit', unit))

/** The lines under the devices that they are about. */
const byDevice = (devices: RepairItem[] | null | undefined, line: (item: RepairItem) => Line): Group[] =>
  (devices ?? []).map((device) => ({
    head: halves(
      { label: 'route.voyageRepairApply.deviceName', value: device.deviceName },
      { label: 'route.voyageRepairApply.unitType', value: device.deviceModel ?? device.unitType },
      { label: 'route.voyageRepairApply.specification', value: device.leaveFacCode ?? device.specification },
      { label: 'route.voyageRepairApply.manufacturer', value: device.manufacturer },
    ),
    lines: (device.children ?? []).map(line),
  }))

const wanted = (item: RepairItem): Line => ({
  title: nameOf(item),
  rows: [
    specified(item),
    ...counted(item),
    ...halves(sent('route.voyageRepairApply.quantity', item.quantity), {
      label: 'route.shipRepair.appendix',
      files: item.appendixFlag,
    }),
    sent('route.shipRepair.remark', item.itemRemark),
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
        { label: 'route.shipRepair.vesselName', value: info?.vesselName },
        { label: 'route.shipRepair.dept', value: info?.deptName },
        { label: 'route.voyageRepairApply.applyUser', value: info?.applyUser },
        { label: 'route.voyageRepairApply.applicationDate', value: info?.applicationDate },
        { label: 'route.voyageRepairApply.applierContacts', value: info?.contactInfo },
        { label: 'route.voyageRepairApply.shipDocks', value: info?.shipDocks },
        { label: 'route.voyageRepairApply.hopeRepairStartDate', value: info?.hopeRepairStartDate },
        { label: 'route.voyageRepairApply.hopeRepairEnDate', value: info?.hopeRepairEnDate },
        { label: 'route.shipRepair.remark', value: info?.remark },
      ],
      files: files(info?.appendixFlag),
    },
    { title: items, groups: byDevice(details, wanted) },
  ],
})

const yard = (one: InvitedYard): Line => ({
  title: sent('route.voyageRepairEngineer.shipyardName', one.shipyardName),
  rows: [
    ...halves(
      sent('route.voyageRepairEngineer.linkmanName', one.linkmanName),
      sent('route.voyageRepairEngineer.linkmanPhone', one.linkmanPhone),
    ),
    sent('route.voyageRepairEngineer.shipyardEmailAddress', one.shipyardEmailAddress),
    sent('route.voyageRepairEngineer.linkmanAddress', one.linkmanAddress),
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
        { label: 'route.shipRepair.vesselName', value: project.vesselName },
        { label: 'route.voyageRepairApply.project', value: project.projectName },
        { label: 'route.shipRepair.makeUserName', value: project.makeUserName },
        { label: 'route.shipRepair.makeDate', value: project.makeDate },
        {
          label: 'route.voyageRepairEngineer.expectedRepairStartDate',
          value: project.expectedRepairStartDate,
        },
        { label: 'route.voyageRepairEngineer.expectedRepairEnDate', value: project.expectedRepairEnDate },
        {
          label: 'route.voyageRepairEngineer.onlineOffer',
          value: yesOrNo(isSet(project.onlineOffer)),
        },
        { label: 'route.voyageRepairEngineer.openWay', value: project.openWay },
        { label: 'route.shipRepair.remark', value: project.remark },
      ],
      files: files(project.appendixFlag),
    },
    {
      title: 'route.voyageRepairEngineer.shipyardInformation',
      groups: (project.repairShipyardEnquiryInfos ?? []).map((one) => ({ lines: [yard(one)] })),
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
        { label: 'route.shipRepair.vesselName', value: info?.vesselName },
        { label: 'route.shipRepair.makeUserName', value: info?.makeUser },
        { label: 'route.shipRepair.makeDate', value: info?.makeDate },
        { label: 'route.voyageRepairEngineer.expectedRepairStartDate', value: info?.offerStartDate },
        { label: 'route.voyageRepairEngineer.expectedRepairEnDate', value: info?.offerEndDate },
        { label: 'route.voyageRepairQuotation.shipyardName', value: info?.shipyardName },
        { label: 'route.voyageRepairQuotation.payMethod', value: info?.payMethod },
        { label: 'route.voyageRepairQuotation.discount', value: percent(info?.discount) },
        { label: 'route.voyageRepairQuotation.currency', value: info?.currency },
        { label: 'route.shipRepair.remark', value: info?.remark },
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
            sent('route.voyageRepairApply.quantity', item.quantity),
            sent('route.voyageRepairQuotation.unitPrice', item.unitPrice),
            sent('route.voyageRepairQuotation.subtotal', item.subtotal),
            { label: 'cg.oilPurchase.appendix', files: item.appendixIds },
          ),
          sent('cg.sparePurchase.remark', item.itemRemark),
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
        { label: 'route.shipRepair.vesselName', value: budget.vesselName },
        { label: 'route.shipRepair.makeUserName', value: budget.fillName },
        { label: 'route.shipRepair.makeDate', value: budget.fillDate },
        { label: 'route.voyageRepairQuotation.currency', value: budget.currency },
        { label: 'route.voyageRepairQuotation.shipyardName', value: budget.shipyardName },
        { label: 'route.voyageRepairEngineerBudget.engineerContract', value: budget.contractName },
        { label: 'route.voyageRepairEngineerBudget.planStartDate', value: budget.planStartDate },
        { label: 'route.voyageRepairEngineerBudget.planEndDate', value: budget.planEndDate },
        { label: 'route.voyageRepairQuotation.discount', value: percent(budget.discount, ' ') },
        { label: 'route.shipRepair.remark', value: budget.remark },
      ],
      files: files(budget.appendixFlag),
    },
    {
      title: items,
      groups: (budget.budgetItems ?? []).map((item) => {
        const subtotal = sent('route.voyageRepairQuotation.subtotal', item.subtotal)
        return {
          lines: [
            {
              title: nameOf(item),
              rows: [
                specified(item),
                ...counted(item),
                ...halves(
                  sent('route.voyageRepairApply.quantity', item.quantity),
                  sent('route.voyageRepairQuotation.unitPrice', item.unitPrice),
                  ...(isSet(budget.onlineFlag)
                    ? [sent('route.voyageRepairSettlement.checkPrice', item.verifyUnitPrice), subtotal]
                    : [subtotal]),
                  { label: 'route.shipRepair.appendix', files: item.appendixFlag },
                ),
                sent('route.shipRepair.remark', item.remark),
              ],
            },
          ],
        }
      }),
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
  sheets: ({ info, details }) => [
    {
      title: basic,
      facts: [
        { label: 'route.shipRepair.vesselName', value: info?.vesselName },
        { label: 'route.shipRepair.dept', value: info?.deptName },
        { label: 'route.voyageRepairApply.project', value: info?.projectName },
        { label: 'route.voyageRepairCheck.acceptancePlace', value: info?.acceptanceAddress },
        { label: 'route.voyageRepairQuotation.shipyardName', value: info?.shipyardName },
        { label: 'route.voyageRepairCheck.actualRepairStartDate', value: info?.actualRepairStartDate },
        { label: 'route.voyageRepairCheck.actualRepairEndDate', value: info?.actualRepairEnDate },
        { label: 'route.shipRepair.remark', value: info?.remark },
      ],
      files: files(info?.appendixFlag),
    },
    {
      title: items,
      groups: (details ?? [])
        .flatMap((device) => device.children ?? [])
        .map((item) => ({
          lines: [
            {
              title: nameOf(item),
              rows: [
                specified(item),
                ...counted(item),
                ...halves(
                  sent('route.voyageRepairCheck.planQuantity', item.planQuantity),
                  sent('route.voyageRepairCheck.actualQuantity', item.actualQuantity),
                  completion('route.voyageRepairCheck.finishStatus', item),
                  sent('route.voyageRepairCheck.finishDate', item.completionDate),
                  sent('route.voyageRepairCheck.acceptancePerson', item.acceptanceUser),
                  sent('route.voyageRepairCheck.acceptanceDate', item.acceptDate),
                ),
                sent('route.shipRepair.remark', item.remark),
                { label: 'route.shipRepair.appendix', files: item.appendixFlag },
              ],
            },
          ],
        })),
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
      const state = completion('route.voyageRepairCheck.finishStatus', item)
      const subtotal = sent('route.voyageRepairQuotation.subtotal', item.amountMoney)
      const { acceptanceId } = item
      return {
        title: alone(item),
        rows: [
          specified(item),
          ...counted(item),
          ...halves(
            sent('route.voyageRepairCheck.actualQuantity', item.actualQuantity),
            sent('route.voyageRepairQuotation.unitPrice', item.unitPrice),
            ...(isSet(settlement.onlineFlag)
              ? [sent('route.voyageRepairSettlement.checkPrice', item.verifyUnitPrice), subtotal]
              : [subtotal]),
            state,
            sent('route.voyageRepairCheck.finishDate', item.completionDate),
          ),
          {
            ...sent('route.voyageRepairSettlement.checkAcceptanceInfo', item.acceptanceNo),
            tap: acceptanceId ? () => open('VoyageRepairAcceptanceDetail', { id: acceptanceId }) : undefined,
          },
          sent('route.shipRepair.remark', item.remark),
        ],
      }
    }
    return [
      {
        title: basic,
        facts: [
          { label: 'route.shipRepair.vesselName', value: settlement.vesselName },
          { label: 'route.voyageRepairQuotation.currency', value: currency },
          { label: 'route.voyageRepairQuotation.shipyardName', value: settlement.shipyardName },
          { label: 'route.shipRepair.makeUserName', value: settlement.fillUser },
          { label: 'route.shipRepair.makeDate', value: settlement.singleDate },
          { label: 'route.shipRepair.remark', value: settlement.remark },
        ],
        files: files(settlement.appendixFlag),
      },
      {
        title: items,
        groups: byProjectType(settlement.settlementDetailList).map((lines) => ({
          head: [
            { label: 'route.voyageRepairApply.projectType', value: lines[0].projectType, half: true },
            {
              label: 'route.voyageRepairSettlement.amount',
              value: totalOf(lines),
              unit: currency,
              sum: true,
              half: true,
            },
          ],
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
