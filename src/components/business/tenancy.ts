/*
 * Shows a charter contract as a document with four tabs. The contract passed in from the list
 * determines the layout, and the layout selects the terms of the second tab and the kind of the
 * third: the payment agreement for a time charter, otherwise the voyages. The details are
 * requested by the id of the contract and fill the tabs when they arrive; until then the same tabs
 * are built from empty values. For the voyages, the flat rows of ports are first grouped, then
 * turned into lines or groups depending on the layout.
 */
import { defineComponent, h, type PropType } from 'vue'
import {
  businessTenancyManagerInfo,
  type TenancyAbstractRecord,
  type TenancyRecord,
  type TenancyVoyageRow,
} from '../../api/business'
import { translateServerText } from '../../i18n'
import DocumentPage, { type Sheet } from '../common/documents/DocumentPage.vue'
import { useRecord } from '../common/documents/useRecord'
import { type FieldRow, fieldRow, halfRows } from '../common/rows/fields'
import { accountSheet, basicSheet } from './sheets'

/** The terms differ between contracts for domestic coal transport, for other voyages, and for a period of time. */
type Layout = 'domesticCoal' | 'voyage' | 'time'
/**
 * Compares with the Chinese values as the server sends them, so it needs the untranslated record.
 * A contract that matches nothing, or lacks these fields, gets the layout 'voyage'.
 */
const layoutOf = ({ charterMode, businessType, tradeType }: TenancyRecord): Layout => {
  // Checked first, so a time charter (期租) stays 'time' even if its business type is 电煤 and its
  // trade type 内贸.
  if (charterMode === '期租') return 'time'
  // Both values are needed: 电煤 with a trade type other than 内贸 gets the layout 'voyage'.
  return businessType === '电煤' && tradeType === '内贸' ? 'domesticCoal' : 'voyage'
}

/**
 * The Record type makes the compiler demand an entry for each layout, so a new layout can't be
 * added without its terms. The functions also run before the details have loaded, with an empty
 * contract, and therefore have to cope with every field missing.
 */
const termRows: Record<Layout, (contract: TenancyAbstractRecord) => FieldRow[]> = {
  domesticCoal: (contract) => [
    fieldRow('business.tenancy.currency', contract.currency, { ifMissing: '' }),
    fieldRow('business.tenancy.profitAndLossRate', contract.tonProportion, { ifMissing: '' }),
    fieldRow('business.tenancy.moveShipFreight', contract.removalCost, { ifMissing: '' }),
    fieldRow('business.tenancy.changePortFreight', contract.changePortCost, { ifMissing: '' }),
    fieldRow('business.tenancy.unloadingFreight', contract.reductionLoadCost, { ifMissing: '' }),
    fieldRow('business.tenancy.navigationAroundFreight', contract.enduranceCost, { ifMissing: '' }),
    fieldRow('business.tenancy.hangKongTime', contract.hkWaterwayTime, { ifMissing: '' }),
  ],
  // Short because the freight rate belongs to the single voyages: voyageRows adds it for this
  // layout.
  voyage: (contract) => [
    fieldRow('business.tenancy.currency', contract.currency, { ifMissing: '' }),
    fieldRow('business.marketStatistics.agent', contract.agent, { ifMissing: '' }),
  ],
  // Names the ship here, since this layout has no tab of voyages, where the other layouts show it.
  time: (contract) => [
    fieldRow('business.tenancy.ship', contract.vesselName, { ifMissing: '' }),
    fieldRow('business.tenancy.currency', contract.currency, { ifMissing: '' }),
    fieldRow('business.tenancy.heavyOilPrice', contract.heavyOilUnitPrice, { ifMissing: '' }),
    fieldRow('business.tenancy.lightOilPrice', contract.lightOilUnitPrice, { ifMissing: '' }),
    fieldRow('business.tenancy.chartererCommission', contract.chartererCommission, { ifMissing: '' }),
    fieldRow('business.tenancy.economicCommission', contract.brokerageCommission, { ifMissing: '' }),
    fieldRow('business.tenancy.cevFee', contract.cevCost, { ifMissing: '' }),
    fieldRow('business.tenancy.cleanFee', contract.scavengCost, { ifMissing: '' }),
    fieldRow('business.tenancy.middleCleanFee', contract.middleScavengCost, { ifMissing: '' }),
    fieldRow('business.tenancy.noLoadReward', contract.noLoadReward, { ifMissing: '' }),
    fieldRow('business.tenancy.returnBeginDate', contract.deliveryStartDate, { ifMissing: '' }),
    fieldRow('business.tenancy.returnEndDate', contract.deliveryEndDate, { ifMissing: '' }),
    fieldRow('business.tenancy.dailyRent', contract.dailyRent, { ifMissing: '' }),
  ],
}

/** The server sends a row for each port; those of one voyage follow each other. */
export const groupByVoyage = (rows: TenancyVoyageRow[]) =>
  rows
    .filter((row, index) => !index || row.id !== rows[index - 1].id)
    .map((voyage) => ({ voyage, ports: rows.filter((row) => row.id === voyage.id) }))

/**
 * Gives six rows for the layout 'voyage' and five for domestic coal, which leaves out the freight
 * rate. Spreading an empty array omits that row entirely, so halfRows doesn't receive a gap. The
 * layout 'time' doesn't get here, because its third tab shows the payment agreement.
 */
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

/** The voyages of a contract. Those of domestic coal transport are shown without their ports. */
function voyageSheet(portRows: TenancyVoyageRow[], layout: Layout): Pick<Sheet, 'lines' | 'groups'> {
  // The voyage of a group is the first of its port rows, so the ship, the goods and the rates are
  // read from that row alone; differing values in the later rows aren't shown.
  const voyages = groupByVoyage(portRows).map(({ voyage, ports }) => {
    const title = fieldRow('business.tenancy.ship', voyage.vesselName, { ifMissing: '' })
    // The ports are carried along for the groups below; the rows for domestic coal are built
    // without them.
    return { title, rows: voyageRows(voyage, layout), ports }
  })
  // A contract without voyages also ends here, whatever its layout, and gives an empty list of
  // lines rather than an empty list of groups.
  if (layout === 'domesticCoal' || !voyages.length) return { lines: voyages }
  // Here each voyage is a group, with the ship as the first row of its head, and its ports are the
  // lines. Rows for A/1, A/2 and B/3 give two groups, with two lines and one line.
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

/** Takes the contract from the list, since its type determines the tabs before the details have loaded. */
export const TenancyDetail = defineComponent({
  requiredArgs: ['tenancy'],
  props: { tenancy: { type: Object as PropType<TenancyRecord>, required: true } },
  // Destructuring takes the contract once, when the component is created. If the prop changed
  // later, neither the layout nor the request would follow, so another contract needs a new
  // instance.
  setup({ tenancy }) {
    // Taken from the contract in the list and not from the loaded info, so the tabs don't change
    // their kind when the answer arrives.
    const layout = layoutOf(tenancy)
    const record = useRecord(() =>
      businessTenancyManagerInfo.getTenancyManagerInfoById({ id: tenancy.id ?? '' }),
    )
    return () => {
      // Read within the render function, so each rendering uses the current answer. Before there
      // is one, the fallback leaves all four parts undefined, which the rows below allow for.
      const { info, tenancyAbstractInfo, tenancyVoyageDetailView, tenancyAccountInfo } = record.data ?? {}
      // The type, mode and trade values are shown through translateServerText, while layoutOf
      // needs them untranslated. In the payment tab, spreading an undefined agreement adds no
      // property, so text is then absent.
      return h(DocumentPage, {
        title: 'business.title.tenancyDetail',
        record,
        sheets: [
          basicSheet(
            [
              fieldRow('business.tenancy.makePeople', info?.makeUser, { ifMissing: '' }),
              fieldRow('business.tenancy.makeDate', info?.makeDate, { ifMissing: '' }),
              fieldRow('business.tenancy.contractType', info?.contractType, { ifMissing: '' }),
              fieldRow('business.tenancy.contractNo', info?.contractNo, { ifMissing: '' }),
              fieldRow('business.tenancy.contractSignDate', info?.contractSignDate, { ifMissing: '' }),
              fieldRow('business.tenancy.tenant', info?.rentHome, { ifMissing: '' }),
              fieldRow('business.tenancy.shipowner', info?.shipowner, { ifMissing: '' }),
              fieldRow('business.tenancy.contractNature', info?.contractNature, { ifMissing: '' }),
              fieldRow('business.tenancy.operation', translateServerText(info?.managementMode), {
                ifMissing: '',
              }),
              fieldRow('business.tenancy.businessType', translateServerText(info?.businessType), {
                ifMissing: '',
              }),
              fieldRow('business.tenancy.tradeType', translateServerText(info?.tradeType), { ifMissing: '' }),
              fieldRow('business.tenancy.charteringWay', translateServerText(info?.charterMode), {
                ifMissing: '',
              }),
              fieldRow('business.tenancy.comment', info?.remark, { ifMissing: '' }),
            ],
            info?.appendixId,
          ),
          { title: 'business.title.tenancyInfo', facts: termRows[layout](tenancyAbstractInfo ?? {}) },
          layout === 'time'
            ? {
                title: 'business.title.payWay',
                // Without an agreement the tab is empty.
                ...(info?.paymentMode && { text: info.paymentMode }),
              }
            : {
                title: 'business.title.voyageInfo',
                ...voyageSheet(tenancyVoyageDetailView ?? [], layout),
              },
          accountSheet(tenancyAccountInfo),
        ],
      })
    }
  },
})
