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
import { type FieldRow, fact, halves } from '../common/rows/fields'
import { accountOf, basic } from './sheets'

/** Contracts for coal along the coast, for other voyages, and for a time differ in what they agree on. */
type Layout = 'coast' | 'voyage' | 'time'
const layoutOf = ({ charterMode, businessType, tradeType }: TenancyRecord): Layout => {
  if (charterMode === '期租') return 'time'
  return businessType === '电煤' && tradeType === '内贸' ? 'coast' : 'voyage'
}

const terms: Record<Layout, (one: TenancyAbstractRecord) => FieldRow[]> = {
  coast: (one) => [
    fact('business.tenancy.currency', one.currency, { none: '' }),
    fact('business.tenancy.profitAndLossRate', one.tonProportion, { none: '' }),
    fact('business.tenancy.moveShipFreight', one.removalCost, { none: '' }),
    fact('business.tenancy.changePortFreight', one.changePortCost, { none: '' }),
    fact('business.tenancy.unloadingFreight', one.reductionLoadCost, { none: '' }),
    fact('business.tenancy.navigationAroundFreight', one.enduranceCost, { none: '' }),
    fact('business.tenancy.hangKongTime', one.hkWaterwayTime, { none: '' }),
  ],
  voyage: (one) => [
    fact('business.tenancy.currency', one.currency, { none: '' }),
    fact('business.marketStatistics.agent', one.agent, { none: '' }),
  ],
  time: (one) => [
    fact('business.tenancy.ship', one.vesselName, { none: '' }),
    fact('business.tenancy.currency', one.currency, { none: '' }),
    fact('business.tenancy.heavyOilPrice', one.heavyOilUnitPrice, { none: '' }),
    fact('business.tenancy.lightOilPrice', one.lightOilUnitPrice, { none: '' }),
    fact('business.tenancy.chartererCommission', one.chartererCommission, { none: '' }),
    fact('business.tenancy.economicCommission', one.brokerageCommission, { none: '' }),
    fact('business.tenancy.cevFee', one.cevCost, { none: '' }),
    fact('business.tenancy.cleanFee', one.scavengCost, { none: '' }),
    fact('business.tenancy.middleCleanFee', one.middleScavengCost, { none: '' }),
    fact('business.tenancy.noLoadReward', one.noLoadReward, { none: '' }),
    fact('business.tenancy.returnBeginDate', one.deliveryStartDate, { none: '' }),
    fact('business.tenancy.returnEndDate', one.deliveryEndDate, { none: '' }),
    fact('business.tenancy.dailyRent', one.dailyRent, { none: '' }),
  ],
}

/** The rows come port by port: those of one voyage stand together. */
export const voyagesIn = (rows: TenancyVoyageRow[]) =>
  rows
    .filter((row, place) => !place || row.id !== rows[place - 1].id)
    .map((voyage) => ({ voyage, ports: rows.filter((row) => row.id === voyage.id) }))

const voyageRows = (voyage: TenancyVoyageRow, layout: Layout) =>
  halves(
    fact('business.tenancy.voyageNo', voyage.voyNo, { none: '' }),
    fact('business.tenancy.goodsName', voyage.goodsName, { none: '' }),
    fact('business.tenancy.preparationTime', voyage.preparationTime, { none: '' }),
    ...(layout === 'voyage' ? [fact('business.tenancy.freightBill', voyage.freightRate, { none: '' })] : []),
    fact('business.tenancy.lateFee', voyage.demurrageRate, { none: '' }),
    fact('business.tenancy.dispatchMoney', voyage.quickDispatchRate, { none: '' }),
  )

/** The voyages of a contract. Those along the coast are shown without their ports. */
function voyagesOf(sent: TenancyVoyageRow[], layout: Layout): Pick<Sheet, 'lines' | 'groups'> {
  const voyages = voyagesIn(sent).map(({ voyage, ports }) => {
    const title = fact('business.tenancy.ship', voyage.vesselName, { none: '' })
    return { title, rows: voyageRows(voyage, layout), ports }
  })
  if (layout === 'coast' || !voyages.length) return { lines: voyages }
  return {
    groups: voyages.map(({ title, rows, ports }) => ({
      head: [title, ...rows],
      lines: ports.map((port) => ({
        title: fact('business.tenancy.portType', port.portType),
        rows: [
          fact('business.tenancy.loadRate', port.loadRate, { none: '' }),
          fact('business.tenancy.portName', port.portName, { none: '' }),
          fact('business.tenancy.comment', port.remark, { none: '' }),
        ],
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
            [
              fact('business.tenancy.makePeople', info?.makeUser, { none: '' }),
              fact('business.tenancy.makeDate', info?.makeDate, { none: '' }),
              fact('business.tenancy.contractType', info?.contractType, { none: '' }),
              fact('business.tenancy.contractNo', info?.contractNo, { none: '' }),
              fact('business.tenancy.contractSignDate', info?.contractSignDate, { none: '' }),
              fact('business.tenancy.tenant', info?.rentHome, { none: '' }),
              fact('business.tenancy.shipowner', info?.shipowner, { none: '' }),
              fact('business.tenancy.contractNature', info?.contractNature, { none: '' }),
              fact('business.tenancy.operation', spoken(info?.managementMode), { none: '' }),
              fact('business.tenancy.businessType', spoken(info?.businessType), { none: '' }),
              fact('business.tenancy.tradeType', spoken(info?.tradeType), { none: '' }),
              fact('business.tenancy.charteringWay', spoken(info?.charterMode), { none: '' }),
              fact('business.tenancy.comment', info?.remark, { none: '' }),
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
