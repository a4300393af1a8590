import { repairVoyageOfferInfo, repairYardOfferInfo } from '../../api/repair'
import { rowsOf } from '../../api/request'
import { byLanguage } from '../../i18n'
import { getRepairStatusOptions, getUserVesselOptions, ownCompany } from '../../utils/options'
import { listOf } from '../common/lists/listOf'
import { sent, some } from '../common/rows/fields'
import { documentTitle, repairCard } from './repairLists'

const filters = (kind: number) => () => ({
  vesselId: getUserVesselOptions(),
  statusFlag: getRepairStatusOptions(kind, ownCompany().compId),
})

export const VoyageRepairQuotation = listOf({
  heading: repairCard.heading,
  title: () => documentTitle('voyageRepair', 'quotation'),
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
    { label: 'route.voyageRepairEngineer.applicationNo', value: row.projectNo },
    sent('route.voyageRepairApply.project', row.project),
    sent('route.voyageRepairQuotation.offerEndDate', row.offerEndDate),
    sent('route.voyageRepairQuotation.days', row.days),
  ],
  parts: (row) =>
    rowsOf(row.detailList).map((offer) => ({
      rows: [
        sent('route.voyageRepairQuotation.shipyardName', offer.shipyardName),
        sent('route.voyageRepairQuotation.offerNo', offer.offerNo),
        sent('cg.sparePurchase.status', byLanguage(offer.statusName, offer.statusNameEn)),
      ],
      args: { id: offer.id },
    })),
  opens: 'VoyageRepairQuotationDetail',
})

export const plantRepairQuotation = listOf({
  heading: repairCard.heading,
  title: () => documentTitle('plantRepair', 'quotation'),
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
    { label: 'route.plantRepairquotation.projectNo', value: row.projectNo },
    { label: 'route.plantRepairquotation.projectName', value: row.project },
    {
      label: 'route.plantRepairquotation.deadlineQuotation',
      value: row.offerEndDate?.slice(0, 10),
    },
    { label: 'route.plantRepairquotation.remainingQuotation', value: some(row.days) },
  ],
  parts: (row) =>
    rowsOf(row.detailList).map((offer) => ({
      rows: [
        { label: 'route.plantRepairquotation.shipyard', value: offer.shipyardName },
        { label: 'route.plantRepairquotation.quotationNo', value: offer.offerNo },
        {
          label: 'route.plantRepairquotation.status',
          value: byLanguage(offer.statusName, offer.statusNameEn),
        },
      ],
      args: { id: offer.id },
    })),
  opens: 'plantRepairQuotationDetail',
})
