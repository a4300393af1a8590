import { repairVoyageOfferInfo, repairYardOfferInfo } from '../../api/repair'
import { rowsOf } from '../../api/request'
import { ownCompany } from '../../app/account'
import { getRepairStatusOptions, getUserVesselOptions } from '../../app/options'
import { byLanguage } from '../../i18n'
import { listOf } from '../common/lists/listOf'
import { fact } from '../common/rows/fields'
import { documentTitle, repairCard } from './repairLists'

const filters = (kind: number) => () => ({
  vesselId: getUserVesselOptions(),
  statusFlag: getRepairStatusOptions(kind, ownCompany().compId),
})

export const VoyageRepairQuotation = listOf({
  heading: repairCard.heading,
  title: () => documentTitle('route.voyageRepair', 'route.quotation'),
  ask: repairVoyageOfferInfo.getPageByCondition,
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
    fact('route.voyageRepairEngineer.applicationNo', row.projectNo),
    fact('route.voyageRepairApply.project', row.project, { none: '' }),
    fact('route.voyageRepairQuotation.offerEndDate', row.offerEndDate, { none: '' }),
    fact('route.voyageRepairQuotation.days', row.days, { none: '' }),
  ],
  parts: (row) =>
    rowsOf(row.detailList).map((offer) => ({
      rows: [
        fact('route.voyageRepairQuotation.shipyardName', offer.shipyardName, { none: '' }),
        fact('route.voyageRepairQuotation.offerNo', offer.offerNo, { none: '' }),
        fact('cg.sparePurchase.status', byLanguage(offer.statusName, offer.statusNameEn), { none: '' }),
      ],
      args: { id: offer.id },
    })),
  opens: 'VoyageRepairQuotationDetail',
})

export const plantRepairQuotation = listOf({
  heading: repairCard.heading,
  title: () => documentTitle('route.plantRepair', 'route.quotation'),
  ask: repairYardOfferInfo.getPageByCondition,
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
    fact('route.plantRepairquotation.projectNo', row.projectNo),
    fact('route.plantRepairquotation.projectName', row.project),
    fact('route.plantRepairquotation.deadlineQuotation', row.offerEndDate?.slice(0, 10)),
    fact('route.plantRepairquotation.remainingQuotation', row.days, { zero: '--' }),
  ],
  parts: (row) =>
    rowsOf(row.detailList).map((offer) => ({
      rows: [
        fact('route.plantRepairquotation.shipyard', offer.shipyardName),
        fact('route.plantRepairquotation.quotationNo', offer.offerNo),
        fact('route.plantRepairquotation.status', byLanguage(offer.statusName, offer.statusNameEn)),
      ],
      args: { id: offer.id },
    })),
  opens: 'plantRepairQuotationDetail',
})
