import { defineComponent, h, type PropType } from 'vue'
import {
  businessTenancyManagerInfo,
  type TenancyAbstractRecord,
  type TenancyRecord,
  type TenancyVoyageRow,
} from '../../api/business'
import { spoken } from '../../i18n'
import DocumentPage, { type Sheet } from '../common/documents/DocumentPage.vue'
import { useRecord } from '../common/documents/useRecord'
import { type FieldRow, halves } from '../common/rows/fields'
import { plain } from './cells'
import { accountOf, basic } from './sheets'

/** Contracts for coal along the coast, for other voyages, and for a time differ in what they agree on. */
type Layout = 'coast' | 'voyage' | 'time'
const layoutOf = ({ charterMode, businessType, tradeType }: TenancyRecord): Layout => {
  if (charterMode === '期租') return 'time'
  return businessType === '电煤' && tradeType === '内贸' ? 'coast' : 'voyage'
}

const terms: Record<Layout, (one: TenancyAbstractRecord) => FieldRow[]> = {
  coast: (one) =>
    plain('tenancy', {
      currency: one.currency,
      profitAndLossRate: one.tonProportion,
      moveShipFreight: one.removalCost,
      changePortFreight: one.changePortCost,
      unloadingFreight: one.reductionLoadCost,
      navigationAroundFreight: one.enduranceCost,
      hangKongTime: one.hkWaterwayTime,
    }),
  voyage: (one) => [
    ...plain('tenancy', { currency: one.currency }),
    ...plain('marketStatistics', { agent: one.agent }),
  ],
  time: (one) =>
    plain('tenancy', {
      ship: one.vesselName,
      currency: one.currency,
      heavyOilPrice: one.heavyOilUnitPrice,
      lightOilPrice: one.lightOilUnitPrice,
      chartererCommission: one.chartererCommission,
      economicCommission: one.brokerageCommission,
      cevFee: one.cevCost,
      cleanFee: one.scavengCost,
      middleCleanFee: one.middleScavengCost,
      noLoadReward: one.noLoadReward,
      returnBeginDate: one.deliveryStartDate,
      returnEndDate: one.deliveryEndDate,
      dailyRent: one.dailyRent,
    }),
}

/** The rows come port by port: those of one voyage stand together. */
export const voyagesIn = (rows: TenancyVoyageRow[]) =>
  rows
    .filter((row, place) => !place || row.id !== rows[place - 1].id)
    .map((voyage) => ({ voyage, ports: rows.filter((row) => row.id === voyage.id) }))

const voyageRows = (voyage: TenancyVoyageRow, layout: Layout) =>
  halves(
    ...plain('tenancy', {
      voyageNo: voyage.voyNo,
      goodsName: voyage.goodsName,
      preparationTime: voyage.preparationTime,
      ...(layout === 'voyage' && { freightBill: voyage.freightRate }),
      lateFee: voyage.demurrageRate,
      dispatchMoney: voyage.quickDispatchRate,
    }),
  )

/** The voyages of a contract. Those along the coast are shown without their ports. */
function voyagesOf(sent: TenancyVoyageRow[], layout: Layout): Pick<Sheet, 'lines' | 'groups'> {
  const voyages = voyagesIn(sent).map(({ voyage, ports }) => {
    const [title] = plain('tenancy', { ship: voyage.vesselName })
    return { title, rows: voyageRows(voyage, layout), ports }
  })
  if (layout === 'coast' || !voyages.length) return { lines: voyages }
  return {
    groups: voyages.map(({ title, rows, ports }) => ({
      head: [title, ...rows],
      lines: ports.map((port) => ({
        title: plain('tenancy', { portType: port.portType })[0],
        rows: plain('tenancy', { loadRate: port.loadRate, portName: port.portName, comment: port.remark }),
      })),
    })),
  }
}

/** What is known of a contract from the list already tells how its tabs look. */
export const TenancyDetail = defineComponent({
  needs: ['tenancy'],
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
            plain('tenancy', {
              makePeople: info?.makeUser,
              makeDate: info?.makeDate,
              contractType: info?.contractType,
              contractNo: info?.contractNo,
              contractSignDate: info?.contractSignDate,
              tenant: info?.rentHome,
              shipowner: info?.shipowner,
              contractNature: info?.contractNature,
              operation: spoken(info?.managementMode),
              businessType: spoken(info?.businessType),
              tradeType: spoken(info?.tradeType),
              charteringWay: spoken(info?.charterMode),
              comment: info?.remark,
            }),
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
