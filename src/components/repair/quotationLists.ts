import { defineComponent, h } from 'vue'
import { repairVoyageOfferInfo, repairYardOfferInfo } from '../../api/repair'
import { getRepairStatusOptions, getUserVesselOptions, ownCompany } from '../../utils/options'
import { some } from '../common/fields'
import QuotationList from './QuotationList.vue'
import { documentTitle, repairCard } from './repairLists'

const filters = (kind: number) => () => ({
  vesselId: getUserVesselOptions(),
  statusFlag: getRepairStatusOptions(kind, ownCompany().compId),
})

export const VoyageRepairQuotation = defineComponent({
  keptFor: ['VoyageRepairQuotationDetail'],
  render: () =>
    h(QuotationList, {
      entry: {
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
          { label: 'route.voyageRepairApply.project', value: row.project, empty: '' },
          { label: 'route.voyageRepairQuotation.offerEndDate', value: row.offerEndDate, empty: '' },
          { label: 'route.voyageRepairQuotation.days', value: row.days, empty: '' },
        ],
      },
      offer: (offer) => [
        { label: 'route.voyageRepairQuotation.shipyardName', value: offer.shipyardName, empty: '' },
        { label: 'route.voyageRepairQuotation.offerNo', value: offer.offerNo, empty: '' },
        { label: 'cg.sparePurchase.status', value: offer.statusName, empty: '' },
      ],
      opens: 'VoyageRepairQuotationDetail',
    }),
})

export const plantRepairQuotation = defineComponent({
  keptFor: ['plantRepairQuotationDetail'],
  render: () =>
    h(QuotationList, {
      entry: {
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
      },
      offer: (offer) => [
        { label: 'route.plantRepairquotation.shipyard', value: offer.shipyardName },
        { label: 'route.plantRepairquotation.quotationNo', value: offer.offerNo },
        { label: 'route.plantRepairquotation.status', value: offer.statusName },
      ],
      opens: 'plantRepairQuotationDetail',
    }),
})
