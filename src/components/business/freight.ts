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
import { amount } from './amounts'
import { accountOf, basic } from './sheets'

const tonne = () => t('oil.common.ton')
const day = () => t('business.timeStatistics.dayUnit')
const per = (currency: string, unit: string) => `${currency}/${unit}`

interface FreightKind {
  title: string
  load: typeof businessForeignTradeCostInfo.getForeignTradeCostInfoById
  parameterTitle: string
}
/** Bills for the freight of one voyage. */
const freight = ({
  title,
  load: ask,
  none,
  parameters,
  parameterTitle,
  unit,
}: FreightKind & {
  /** What stands for an absent fact. */
  none?: string
  parameters: (one: FreightParameters, currency: string) => FieldRow[]
  /** What follows an amount of the calculation. */
  unit?: (currency: string) => string
}) =>
  defineDocument({
    title,
    load: (id) => ask({ id }),
    sheets({ info, parameterInfo, costCalculationInfoList, accountInfo }) {
      const currency = info?.currency ?? ''
      return [
        basic(
          [
            fieldRow('business.foreignTradeFreight.makePeople', info?.makeUser, { ifMissing: none }),
            fieldRow('business.foreignTradeFreight.makeDate', info?.makeDate, { ifMissing: none }),
            fieldRow('business.foreignTradeFreight.ship', info?.vesselName, { ifMissing: none }),
            fieldRow('business.foreignTradeFreight.voyageNo', info?.voyNo, { ifMissing: none }),
            fieldRow('business.foreignTradeFreight.contractNo', info?.contractNo, { ifMissing: none }),
            fieldRow('business.foreignTradeFreight.shipowner', info?.shipOwner, { ifMissing: none }),
            fieldRow('business.foreignTradeFreight.tenant', info?.rentHome, { ifMissing: none }),
            fieldRow('business.foreignTradeFreight.currency', info?.currency, { ifMissing: none }),
            fieldRow('business.foreignTradeFreight.freightType', info?.freightType, { ifMissing: none }),
            fieldRow('business.foreignTradeFreight.comment', info?.remark, { ifMissing: none }),
          ],
          info?.appendixId,
        ),
        { title: parameterTitle, facts: parameters(parameterInfo ?? {}, currency) },
        {
          title: 'business.title.freightMath',
          lines: costCalculationInfoList?.map((row) => ({
            title: fieldRow('', row.costDescription),
            rows: [
              fieldRow('business.foreignTradeFreight.formula', row.calculationFormula, { ifMissing: none }),
              ...halfRows(
                amount('business.foreignTradeFreight.borrow', row.debtor, unit?.(currency)),
                amount('business.foreignTradeFreight.loan', row.lender, unit?.(currency)),
              ),
              fieldRow('business.foreignTradeFreight.comment', row.remark),
            ],
          })),
        },
        accountOf(accountInfo),
      ]
    },
  })

export const ForeignTradeFreightDetail = freight({
  title: 'business.title.foreignTradeFreightDetail',
  load: businessForeignTradeCostInfo.getForeignTradeCostInfoById,
  none: '',
  parameterTitle: 'business.title.feeParams',
  parameters: (one, currency) => [
    amount('business.foreignTradeFreight.freightBill', one.freightRate, per(currency, tonne())),
    amount('business.foreignTradeFreight.freightVolume', one.freightVolume, tonne()),
    amount('business.foreignTradeFreight.collectionRatio', one.collectionRatio, '%'),
    amount('business.foreignTradeFreight.deficitVolume', one.deficitTon, tonne()),
    amount('business.foreignTradeFreight.deficitFreight', one.deficitFreight),
    amount('business.foreignTradeFreight.totalFreight', one.freightTotal),
    amount('business.foreignTradeFreight.paid', one.pay),
    amount('business.foreignTradeFreight.lateFee', one.demurrage),
    amount('business.foreignTradeFreight.dispatchMoney', one.dispatchCost),
    fieldRow('business.foreignTradeFreight.exchangeRate', one.localRate, { ifZero: '--' }),
  ],
  unit: (currency) => currency,
})

/** On the free market own ships and chartered ones have the same bills, from two sources. */
const marketFreight = (own: FreightKind) =>
  freight({
    ...own,
    parameters: (one, currency) => [
      amount('business.distanceRentIncome.freightBill', one.freightRate, per(currency, tonne())),
      amount('business.distanceRentIncome.freightVolume', one.freightVolume, tonne()),
      fieldRow('business.distanceRentIncome.collectionRatio', one.collectionRatio, { ifZero: '--' }),
      fieldRow('business.distanceRentIncome.deficitVolume', one.deficitVolume, {
        ifZero: '--',
        unit: tonne(),
      }),
      amount('business.distanceRentIncome.deficitFreight', one.deficitFreight, currency),
      amount('business.distanceRentIncome.totalFreight', one.freightTotal, currency),
      amount('business.distanceRentIncome.paid', one.pay, currency),
      amount('business.distanceRentIncome.lateFee', one.demurrage, currency),
      amount('business.distanceRentIncome.dispatchMoney', one.dispatchCost, currency),
      fieldRow('business.distanceRentIncome.exchangeRate', one.localRate, { ifZero: '--' }),
    ],
  })

export const DistanceRentIncomeDetail = marketFreight({
  title: 'business.title.distanceRentIncomeDetail',
  load: businessMarketRentchengCostInfo.getMarketRentchengCostInfoById,
  parameterTitle: 'business.title.mathParams',
})
export const ForeignTradeDistanceRentDetail = marketFreight({
  title: 'business.title.foreignTradeDistanceRentDetail',
  load: businessOtherRentchengCostInfo.getMarketRentchengCostInfoById,
  parameterTitle: 'business.title.feeParams',
})

/** The parts of what a voyage along the coast costs, by their labels. */
const costs = (one: DomesticTradeCostTotals) => ({
  'business.domesticTradeFreight.basicFreight': one.basicFreight,
  'business.domesticTradeFreight.efficiencyLinkageFreight': one.efficiencyLinkageFreight,
  'business.domesticTradeFreight.oilLinkageFreight': one.fuelLinkageCost,
  'business.domesticTradeFreight.moveShipFreight': one.removalCost,
  'business.domesticTradeFreight.changePortFreight': one.changePortCost,
  'business.domesticTradeFreight.unloadingFreight': one.reductionLoadCost,
  'business.domesticTradeFreight.navigationAroundFreight': one.enduranceCost,
  'business.domesticTradeFreight.otherFreight': one.otherCost,
})

/** Coal along the coast: own ships and chartered ones differ in the title alone. */
const domesticTradeFreight = (title: string) =>
  defineDocument({
    title,
    load: (id) => businessDomesticTradeCostInfo.getDomesticTradeCostInfoById({ id }),
    sheets({ info, domesticTradeVoyageDetails, parameterInfo, costTotalInfo, accountInfo }) {
      const currency = info?.currency ?? ''
      const shares = costs(costTotalInfo ?? {})
      return [
        basic(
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
            amount('business.domesticTradeFreight.rates', parameterInfo?.rate, per(currency, day())),
            amount(
              'business.domesticTradeFreight.linkageFreight',
              parameterInfo?.linkageTariff,
              per(currency, tonne()),
            ),
          ],
        },
        {
          title: 'business.title.totalFreight',
          facts: Object.entries(shares).map(([label, share]) => amount(label, share, currency)),
          totals: [
            {
              title: 'business.domesticTradeFreight.totalFee',
              value: moneyFormat(sumOf(Object.values(shares))),
              unit: currency,
            },
          ],
        },
        accountOf(accountInfo),
      ]
    },
  })

export const OwnDomesticTradeFreightDetail = domesticTradeFreight('business.title.domesticTradeFreightDetail')
export const ForeignDomesticTradeFreightDetail = domesticTradeFreight(
  'business.title.foreignDomesticTradeFreightDetail',
)
