import { defineComponent, h, type PropType } from 'vue'
import {
  businessTenancyManagerInfo,
  type TenancyAbstractRecord,
  type TenancyRecord,
  type TenancyVoyageRow,
} from '../../api/business'
import { serverWord } from '../../i18n'
import DocumentPage, { type Sheet } from '../common/documents/DocumentPage.vue'
import { useRecord } from '../common/documents/useRecord'
import { type FieldRow, fieldRow, halfRows } from '../common/rows/fields'
import { accountOf, basic } from './sheets'

/** Contracts for coal along the coast, for other voyages, and for a time differ in what they agree on. */
type Layout = 'coast' | 'voyage' | 'time'
const layoutOf = ({ charterMode, businessType, tradeType }: TenancyRecord): Layout => {
  if (charterMode === '期租') return 'time'
  return businessType === '电煤' && tradeType === '内贸' ? 'coast' : 'voyage'
}

const terms: Record<Layout, (one: TenancyAbstractRecord) => FieldRow[]> = {
  coast: (one) => [
    fieldRow('business.tenancy.currency', one.currency, { ifMissing: '' }),
    fieldRow('business.tenancy.profitAndLossRate', one.tonProportion, { ifMissing: '' }),
    fieldRow('business.tenancy.moveShipFreight', one.removalCost, { ifMissing: '' }),
    fieldRow('business.tenancy.changePortFreight', one.changePortCost, { ifMissing: '' }),
    fieldRow('business.tenancy.unloadingFreight', one.reductionLoadCost, { ifMissing: '' }),
    fieldRow('business.tenancy.navigationAroundFreight', one.enduranceCost, { ifMissing: '' }),
    fieldRow('business.tenancy.hangKongTime', one.hkWaterwayTime, { ifMissing: '' }),
  ],
  voyage: (one) => [
    fieldRow('business.tenancy.currency', one.currency, { ifMissing: '' }),
    fieldRow('business.marketStatistics.agent', one.agent, { ifMissing: '' }),
  ],
  time: (one) => [
    fieldRow('business.tenancy.ship', one.vesselName, { ifMissing: '' }),
    fieldRow('business.tenancy.currency', one.currency, { ifMissing: '' }),
    fieldRow('business.tenancy.heavyOilPrice', one.heavyOilUnitPrice, { ifMissing: '' }),
    fieldRow('business.tenancy.lightOilPrice', one.lightOilUnitPrice, { ifMissing: '' }),
    fieldRow('business.tenancy.chartererCommission', one.chartererCommission, { ifMissing: '' }),
    fieldRow('business.tenancy.economicCommission', one.brokerageCommission, { ifMissing: '' }),
    fieldRow('business.tenancy.cevFee', one.cevCost, { ifMissing: '' }),
    fieldRow('business.tenancy.cleanFee', one.scavengCost, { ifMissing: '' }),
    fieldRow('business.tenancy.middleCleanFee', one.middleScavengCost, { ifMissing: '' }),
    fieldRow('business.tenancy.noLoadReward', one.noLoadReward, { ifMissing: '' }),
    fieldRow('business.tenancy.returnBeginDate', one.deliveryStartDate, { ifMissing: '' }),
    fieldRow('business.tenancy.returnEndDate', one.deliveryEndDate, { ifMissing: '' }),
    fieldRow('business.tenancy.dailyRent', one.dailyRent, { ifMissing: '' }),
  ],
}

/** The rows come port by port: those of one voyage stand together. */
export const voyagesIn = (rows: TenancyVoyageRow[]) =>
  rows
    .filter((row, place) => !place || row.id !== rows[place - 1].id)
    .map((voyage) => ({ voyage, ports: rows.filter((row) => row.id === voyage.id) }))

const voyageRows = (voyage: TenancyVoyageRow, layout: Layout) =>
  halfRows(
    fieldRow('business.tenancy.voyageNo', voyage.voyNo, { ifMissing: '' }),
    fieldRow('business.tenancy.goodsName', voyage.goodsName, { ifMissing: '' }),
    fieldRow('business.tenancy.preparationTime', voyage.preparationTime, { ifMissing: '' }),
    ...(layout === 'voyage'
      ? [fieldRow('business.tenancy.freightBill', voyage.freightRate, { ifMissing: '' })]
      : []),
    fieldRow('business.tenancy.lateFee', voyage.demurrageRate, { ifMissing: '' }),
    fieldRow('business.tenancy.dispatchMoney', voyage.quickDispatchRate, { ifMissing: '' }),
  )

/** The voyages of a contract. Those along the coast are shown without their ports. */
function voyagesOf(sent: TenancyVoyageRow[], layout: Layout): Pick<Sheet, 'lines' | 'groups'> {
  const voyages = voyagesIn(sent).map(({ voyage, ports }) => {
    const title = fieldRow('business.tenancy.ship', voyage.vesselName, { ifMissing: '' })
    return { title, rows: voyageRows(voyage, layout), ports }
  })
  if (layout === 'coast' || !voyages.length) return { lines: voyages }
  return {
    groups: voyages.map(({ title, rows, ports }) => ({
      head: [title, ...rows],
      lines: ports.map((port) => ({
        title: fieldRow('business.tenancy.portType', port.portType),
        rows: [
          fieldRow('business.tenancy.loadRate', port.loadRate, { ifMissing: '' }),
          fieldRow('business.tenancy.portName', port.portName, { ifMissing: '' }),
          fieldRow('business.tenancy.comment', port.remark, { ifMissing: '' }),
        ],
      })),
    })),
  }
}

/** What is known of a contract from the list already tells how its tabs look. */
export const TenancyDetail = defineComponent({
  requiredArgs: ['tenancy'],
  props: { tenancy: { type: Object as PropType<TenancyRecord>, required: true } },
  setup({ tenancy }) {
    const layout = layoutOf(tenancy)
    const record = useRecord(() =>
      businessTenancyManagerInfo.getTenancyManagerInfoById({ id: tenancy.id ?? '' }),
    )
    return () => {
      const { info, tenancyAbstractInfo, tenancyVoyageDetailView, tenancyAccountInfo } = record.data ?? {}
      return h(DocumentPage, {
        title: 'business.title.tenancyDetail',
        record,
        sheets: [
          basic(
            [
              fieldRow('business.tenancy.makePeople', info?.makeUser, { ifMissing: '' }),
              fieldRow('business.tenancy.makeDate', info?.makeDate, { ifMissing: '' }),
              fieldRow('business.tenancy.contractType', info?.contractType, { ifMissing: '' }),
              fieldRow('business.tenancy.contractNo', info?.contractNo, { ifMissing: '' }),
              fieldRow('business.tenancy.contractSignDate', info?.contractSignDate, { ifMissing: '' }),
              fieldRow('business.tenancy.tenant', info?.rentHome, { ifMissing: '' }),
              fieldRow('business.tenancy.shipowner', info?.shipowner, { ifMissing: '' }),
              fieldRow('business.tenancy.contractNature', info?.contractNature, { ifMissing: '' }),
              fieldRow('business.tenancy.operation', serverWord(info?.managementMode), { ifMissing: '' }),
              fieldRow('business.tenancy.businessType', serverWord(info?.businessType), { ifMissing: '' }),
              fieldRow('business.tenancy.tradeType', serverWord(info?.tradeType), { ifMissing: '' }),
              fieldRow('business.tenancy.charteringWay', serverWord(info?.charterMode), { ifMissing: '' }),
              fieldRow('business.tenancy.comment', info?.remark, { ifMissing: '' }),
            ],
            info?.appendixId,
          ),
          { title: 'business.title.tenancyInfo', facts: terms[layout](tenancyAbstractInfo ?? {}) },
          layout === 'time'
            ? {
                title: 'business.title.payWay',
                // Nothing stands where nothing is agreed.
                ...(info?.paymentMode && { text: info.paymentMode }),
              }
            : {
                title: 'business.title.voyageInfo',
                ...voyagesOf(tenancyVoyageDetailView ?? [], layout),
              },
          accountOf(tenancyAccountInfo),
        ],
      })
    }
  },
})
