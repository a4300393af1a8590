import {
  businessTenancyManagerInfo,
  type Tenancy,
  type TenancyAbstractRecord,
  type TenancyRecord,
  type TenancyVoyageRow,
} from '../../api/business'
import { halves } from '../common/fields'
import { plain } from './cells'
import { accountTab, type DetailKind, type Part } from './detailKind'

/** Contracts for coal along the coast, for other voyages, and for a time differ in what they agree on. */
type Layout = 'coast' | 'voyage' | 'time'
const layoutOf = ({ charterMode, businessType, tradeType }: TenancyRecord): Layout => {
  if (charterMode === '期租') return 'time'
  return businessType === '电煤' && tradeType === '内贸' ? 'coast' : 'voyage'
}

const terms: Record<Layout, (one: TenancyAbstractRecord) => Part> = {
  coast: (one) => ({
    facts: plain('tenancy', {
      currency: one.currency,
      profitAndLossRate: one.tonProportion,
      moveShipFreight: one.removalCost,
      changePortFreight: one.changePortCost,
      unloadingFreight: one.reductionLoadCost,
      navigationAroundFreight: one.enduranceCost,
      hangKongTime: one.hkWaterwayTime,
    }),
  }),
  voyage: (one) => ({
    facts: [
      ...plain('tenancy', { currency: one.currency }),
      ...plain('marketStatistics', { agent: one.agent }),
    ],
  }),
  time: (one) => ({
    facts: plain('tenancy', {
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
function voyageParts(sent: TenancyVoyageRow[], layout: Layout): Part[] {
  const voyages = voyagesIn(sent).map(({ voyage, ports }) => {
    const [title] = plain('tenancy', { ship: voyage.vesselName })
    return { title, rows: voyageRows(voyage, layout), ports }
  })
  if (layout === 'coast') return [{ lines: voyages }]
  return voyages.map(({ title, rows, ports }) => ({
    head: [title, ...rows],
    lines: ports.map((port) => ({
      title: plain('tenancy', { portType: port.portType })[0],
      rows: plain('tenancy', { loadRate: port.loadRate, portName: port.portName, comment: port.remark }),
    })),
  }))
}

/** A contract. What is known of it from the list already tells how its tabs look. */
export function tenancyKind(known: TenancyRecord): DetailKind<Tenancy> {
  const layout = layoutOf(known)
  return {
    title: 'business.title.tenancyDetail',
    ask: businessTenancyManagerInfo.getTenancyManagerInfoById,
    tabs: ({ info, tenancyAbstractInfo, tenancyAccountInfo, tenancyVoyageDetailView }) => [
      {
        title: 'business.title.basicInformation',
        parts: [
          {
            facts: plain('tenancy', {
              makePeople: info?.makeUser,
              makeDate: info?.makeDate,
              contractType: info?.contractType,
              contractNo: info?.contractNo,
              contractSignDate: info?.contractSignDate,
              tenant: info?.rentHome,
              shipowner: info?.shipowner,
              contractNature: info?.contractNature,
              operation: info?.managementMode,
              businessType: info?.businessType,
              tradeType: info?.tradeType,
              charteringWay: info?.charterMode,
              comment: info?.remark,
            }),
          },
          { files: info?.appendixId },
        ],
      },
      { title: 'business.title.tenancyInfo', parts: [terms[layout](tenancyAbstractInfo ?? {})] },
      layout === 'time'
        ? { title: 'business.title.payWay', parts: [{ text: info?.paymentMode }] }
        : {
            title: 'business.title.voyageInfo',
            parts: voyageParts(tenancyVoyageDetailView ?? [], layout),
          },
      accountTab(tenancyAccountInfo),
    ],
  }
}
