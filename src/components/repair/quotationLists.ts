import { repairVoyageOfferInfo, repairYardOfferInfo } from '../../api/repair'
import { rowsOf } from '../../api/request'
import { ownCompany } from '../../app/account'
import { getRepairStatusOptions, getUserVesselOptions } from '../../app/options'
import { byLanguage } from '../../i18n'
import { defineList } from '../common/lists/defineList'
import { fieldRow } from '../common/rows/fields'
import { documentTitle, repairCard } from './repairLists'

const filters = (kind: number) => () => ({
  vesselId: getUserVesselOptions(),
  statusFlag: getRepairStatusOptions(kind, ownCompany().compId),
})

export const VoyageRepairQuotation = defineList({
  heading: repairCard.heading,
  title: () => documentTitle('route.voyageRepair', 'route.quotation'),
  load: repairVoyageOfferInfo.getPageByCondition,
  query: () => ({
    deptId: '',
    vesselId: '',
    statusFlag: '',
    statusFlagArr: '',
    searchKeyword: '',
    appType: 'app',
  }),
  filters: filters(3),
  rows: (row) => [
    fieldRow('route.voyageRepairEngineer.applicationNo', row.projectNo),
    fieldRow('route.voyageRepairApply.project', row.project, { ifMissing: '' }),
    fieldRow('route.voyageRepairQuotation.offerEndDate', row.offerEndDate, { ifMissing: '' }),
    fieldRow('route.voyageRepairQuotation.days', row.days, { ifMissing: '' }),
  ],
  parts: (row) =>
    rowsOf(row.detailList).map((offer) => ({
      rows: [
        fieldRow('route.voyageRepairQuotation.shipyardName', offer.shipyardName, { ifMissing: '' }),
        fieldRow('route.voyageRepairQuotation.offerNo', offer.offerNo, { ifMissing: '' }),
        fieldRow('cg.sparePurchase.status', byLanguage(offer.statusName, offer.statusNameEn), {
          ifMissing: '',
        }),
      ],
      args: { id: offer.id },
    })),
  opens: 'VoyageRepairQuotationDetail',
})

export const plantRepairQuotation = defineList({
  heading: repairCard.heading,
  title: () => documentTitle('route.plantRepair', 'route.quotation'),
  load: repairYardOfferInfo.getPageByCondition,
  query: () => ({
    ...ownCompany(),
    statusFlagArr: '',
    vesselId: '',
    statusFlag: '',
    searchStartDate: '',
    searchEndDate: '',
    searchKeyword: '',
    orderColunm: '',
  }),
  filters: filters(31),
  rows: (row) => [
    fieldRow('route.plantRepairquotation.projectNo', row.projectNo),
    fieldRow('route.plantRepairquotation.projectName', row.project),
    fieldRow('route.plantRepairquotation.deadlineQuotation', row.offerEndDate?.slice(0, 10)),
    fieldRow('route.plantRepairquotation.remainingQuotation', row.days, { ifZero: '--' }),
  ],
  parts: (row) =>
    rowsOf(row.detailList).map((offer) => ({
      rows: [
        fieldRow('route.plantRepairquotation.shipyard', offer.shipyardName),
        fieldRow('route.plantRepairquotation.quotationNo', offer.offerNo),
        fieldRow('route.plantRepairquotation.status', byLanguage(offer.statusName, offer.statusNameEn)),
      ],
      args: { id: offer.id },
    })),
  opens: 'plantRepairQuotationDetail',
})
