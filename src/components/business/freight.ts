import {
  businessDomesticTradeCostInfo,
  businessForeignTradeCostInfo,
  businessMarketRentchengCostInfo,
  businessOtherRentchengCostInfo,
  type DomesticTradeCostTotals,
  type FreightParameters,
} from '../../api/business'
import { t } from '../../i18n'
import { moneyFormat, sumOf } from '../../utils/money'
import { defineDocument } from '../common/documents/defineDocument'
import { type FieldRow, fieldRow, halfRows } from '../common/rows/fields'
import { amountRow } from './amounts'
import { accountSheet, basicSheet } from './sheets'

const tonne = () => t('oil.common.ton')
const day = () => t('business.timeStatistics.dayUnit')
const per = (currency: string, unit: string) => `${currency}/${unit}`

interface FreightKind {
  title: string
  load: typeof businessForeignTradeCostInfo.getForeignTradeCostInfoById
  parameterTitle: string
}
/** A bill for the freight of one voyage. */
const defineFreightDocument = ({
  title,
  load,
  ifMissing,
  parameters,
  parameterTitle,
  unit,
}: FreightKind & {
  /** Is shown for missing values of the bill. */
  ifMissing?: string
  parameters: (info: FreightParameters, currency: string) => FieldRow[]
  /** The unit of the amounts in the calculation. */
  unit?: (currency: string) => string
}) =>
  defineDocument({
    title,
    load: (id) => load({ id }),
    sheets({ info, parameterInfo, costCalculationInfoList, accountInfo }) {
      const currency = info?.currency ?? ''
      return [
        basicSheet(
          [
            fieldRow('business.foreignTradeFreight.makePeople', info?.makeUser, { ifMissing }),
            fieldRow('business.foreignTradeFreight.makeDate', info?.makeDate, { ifMissing }),
            fieldRow('business.foreignTradeFreight.ship', info?.vesselName, { ifMissing }),
            fieldRow('business.foreignTradeFreight.voyageNo', info?.voyNo, { ifMissing }),
            fieldRow('business.foreignTradeFreight.contractNo', info?.contractNo, { ifMissing }),
            fieldRow('business.foreignTradeFreight.shipowner', info?.shipOwner, { ifMissing }),
            fieldRow('business.foreignTradeFreight.tenant', info?.rentHome, { ifMissing }),
            fieldRow('business.foreignTradeFreight.currency', info?.currency, { ifMissing }),
            fieldRow('business.foreignTradeFreight.freightType', info?.freightType, { ifMissing }),
            fieldRow('business.foreignTradeFreight.comment', info?.remark, { ifMissing }),
          ],
          info?.appendixId,
        ),
        { title: parameterTitle, facts: parameters(parameterInfo ?? {}, currency) },
        {
          title: 'business.title.freightMath',
          lines: costCalculationInfoList?.map((row) => ({
            title: fieldRow('', row.costDescription),
            rows: [
              fieldRow('business.foreignTradeFreight.formula', row.calculationFormula, { ifMissing }),
              ...halfRows(
                amountRow('business.foreignTradeFreight.borrow', row.debtor, unit?.(currency)),
                amountRow('business.foreignTradeFreight.loan', row.lender, unit?.(currency)),
              ),
              fieldRow('business.foreignTradeFreight.comment', row.remark),
            ],
          })),
        },
        accountSheet(accountInfo),
      ]
    },
  })

export const ForeignTradeFreightDetail = defineFreightDocument({
  title: 'business.title.foreignTradeFreightDetail',
  load: businessForeignTradeCostInfo.getForeignTradeCostInfoById,
  ifMissing: '',
  parameterTitle: 'business.title.feeParams',
  parameters: (info, currency) => [
    amountRow('business.foreignTradeFreight.freightBill', info.freightRate, per(currency, tonne())),
    amountRow('business.foreignTradeFreight.freightVolume', info.freightVolume, tonne()),
    amountRow('business.foreignTradeFreight.collectionRatio', info.collectionRatio, '%'),
    amountRow('business.foreignTradeFreight.deficitVolume', info.deficitTon, tonne()),
    amountRow('business.foreignTradeFreight.deficitFreight', info.deficitFreight),
    amountRow('business.foreignTradeFreight.totalFreight', info.freightTotal),
    amountRow('business.foreignTradeFreight.paid', info.pay),
    amountRow('business.foreignTradeFreight.lateFee', info.demurrage),
    amountRow('business.foreignTradeFreight.dispatchMoney', info.dispatchCost),
    fieldRow('business.foreignTradeFreight.exchangeRate', info.localRate, { ifZero: '--' }),
  ],
  unit: (currency) => currency,
})

/** On the free market, own ships and chartered ones have the same kind of bill, from different endpoints. */
const defineMarketFreight = (kind: FreightKind) =>
  defineFreightDocument({
    ...kind,
    parameters: (info, currency) => [
      amountRow('business.distanceRentIncome.freightBill', info.freightRate, per(currency, tonne())),
      amountRow('business.distanceRentIncome.freightVolume', info.freightVolume, tonne()),
      fieldRow('business.distanceRentIncome.collectionRatio', info.collectionRatio, { ifZero: '--' }),
      fieldRow('business.distanceRentIncome.deficitVolume', info.deficitVolume, {
        ifZero: '--',
        unit: tonne(),
      }),
      amountRow('business.distanceRentIncome.deficitFreight', info.deficitFreight, currency),
      amountRow('business.distanceRentIncome.totalFreight', info.freightTotal, currency),
      amountRow('business.distanceRentIncome.paid', info.pay, currency),
      amountRow('business.distanceRentIncome.lateFee', info.demurrage, currency),
      amountRow('business.distanceRentIncome.dispatchMoney', info.dispatchCost, currency),
      fieldRow('business.distanceRentIncome.exchangeRate', info.localRate, { ifZero: '--' }),
    ],
  })

export const DistanceRentIncomeDetail = defineMarketFreight({
  title: 'business.title.distanceRentIncomeDetail',
  load: businessMarketRentchengCostInfo.getMarketRentchengCostInfoById,
  parameterTitle: 'business.title.mathParams',
})
export const ForeignTradeDistanceRentDetail = defineMarketFreight({
  title: 'business.title.foreignTradeDistanceRentDetail',
  load: businessOtherRentchengCostInfo.getMarketRentchengCostInfoById,
  parameterTitle: 'business.title.feeParams',
})

/** The costs of a domestic voyage, by their labels. */
const costsByLabel = (totals: DomesticTradeCostTotals) => ({
  'business.domesticTradeFreight.basicFreight': totals.basicFreight,
  'business.domesticTradeFreight.efficiencyLinkageFreight': totals.efficiencyLinkageFreight,
  'business.domesticTradeFreight.oilLinkageFreight': totals.fuelLinkageCost,
  'business.domesticTradeFreight.moveShipFreight': totals.removalCost,
  'business.domesticTradeFreight.changePortFreight': totals.changePortCost,
  'business.domesticTradeFreight.unloadingFreight': totals.reductionLoadCost,
  'business.domesticTradeFreight.navigationAroundFreight': totals.enduranceCost,
  'business.domesticTradeFreight.otherFreight': totals.otherCost,
})

/** A bill for domestic coal transport. Those of own ships and of chartered ones only differ in the title. */
const defineDomesticTradeFreight = (title: string) =>
  defineDocument({
    title,
    load: (id) => businessDomesticTradeCostInfo.getDomesticTradeCostInfoById({ id }),
    sheets({ info, domesticTradeVoyageDetails, parameterInfo, costTotalInfo, accountInfo }) {
      const currency = info?.currency ?? ''
      const costs = costsByLabel(costTotalInfo ?? {})
      return [
        basicSheet(
          [
            fieldRow('business.domesticTradeFreight.ship', info?.vesselName, { ifMissing: '' }),
            fieldRow('business.domesticTradeFreight.voyageNo', info?.voyNo, { ifMissing: '' }),
            fieldRow('business.domesticTradeFreight.contractNo', info?.contractNo, { ifMissing: '' }),
            fieldRow('business.domesticTradeFreight.tenant', info?.rentHome, { ifMissing: '' }),
            fieldRow('business.domesticTradeFreight.shipowner', info?.shipOwner, { ifMissing: '' }),
            fieldRow('business.domesticTradeFreight.loadPort', info?.loadPort, { ifMissing: '' }),
            fieldRow('business.domesticTradeFreight.unloadPort', info?.unloadPort, { ifMissing: '' }),
            fieldRow('business.domesticTradeFreight.freightVolume', info?.freightVolume, { ifMissing: '' }),
            fieldRow('business.domesticTradeFreight.freightPrice', info?.settlementRate, { ifMissing: '' }),
            fieldRow('business.domesticTradeFreight.oilLinkagePrice', info?.fuelLinkagePrice, {
              ifMissing: '',
            }),
            fieldRow('business.domesticTradeFreight.currency', info?.currency, { ifMissing: '' }),
            fieldRow('business.domesticTradeFreight.makePeople', info?.makeUser, { ifMissing: '' }),
            fieldRow('business.domesticTradeFreight.makeDate', info?.makeDate, { ifMissing: '' }),
            fieldRow('business.domesticTradeFreight.comment', info?.remark, { ifMissing: '' }),
          ],
          info?.appendixId,
        ),
        {
          title: 'business.title.voyageInfo',
          lines: domesticTradeVoyageDetails?.map((row) => ({
            title: fieldRow('business.domesticTradeFreight.voyageDynamic', row.navigationDynamics),
            rows: [
              ...halfRows(
                fieldRow('business.domesticTradeFreight.portType', row.portType, { ifMissing: '' }),
                fieldRow('business.domesticTradeFreight.portName', row.portName, { ifMissing: '' }),
              ),
              fieldRow('business.domesticTradeFreight.time', row.businessTime, { ifMissing: '' }),
              fieldRow('business.domesticTradeFreight.comment', row.remark, { ifMissing: '' }),
            ],
          })),
        },
        {
          title: 'business.title.mathParams',
          facts: [
            fieldRow('business.domesticTradeFreight.loadTime', parameterInfo?.loadTime, { unit: day() }),
            fieldRow('business.domesticTradeFreight.unloadTime', parameterInfo?.unloadTime, { unit: day() }),
            fieldRow('business.domesticTradeFreight.totalTime', parameterInfo?.handTotal, { unit: day() }),
            fieldRow('business.domesticTradeFreight.allowTime', parameterInfo?.allowableTime, {
              unit: day(),
            }),
            fieldRow('business.domesticTradeFreight.efficiencyTime', parameterInfo?.efficiencyTime, {
              unit: day(),
            }),
            amountRow('business.domesticTradeFreight.rates', parameterInfo?.rate, per(currency, day())),
            amountRow(
              'business.domesticTradeFreight.linkageFreight',
              parameterInfo?.linkageTariff,
              per(currency, tonne()),
            ),
          ],
        },
        {
          title: 'business.title.totalFreight',
          facts: Object.entries(costs).map(([label, cost]) => amountRow(label, cost, currency)),
          totals: [
            {
              title: 'business.domesticTradeFreight.totalFee',
              value: moneyFormat(sumOf(Object.values(costs))),
              unit: currency,
            },
          ],
        },
        accountSheet(accountInfo),
      ]
    },
  })

export const OwnDomesticTradeFreightDetail = defineDomesticTradeFreight(
  'business.title.domesticTradeFreightDetail',
)
export const ForeignDomesticTradeFreightDetail = defineDomesticTradeFreight(
  'business.title.foreignDomesticTradeFreightDetail',
)
