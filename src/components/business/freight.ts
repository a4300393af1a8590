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
import { documentOf } from '../common/documents/documentOf'
import { type FieldRow, fact, halves } from '../common/rows/fields'
import { amount } from './amounts'
import { accountOf, basic } from './sheets'

const tonne = () => t('oil.common.ton')
const day = () => t('business.timeStatistics.dayUnit')
const per = (currency: string, unit: string) => `${currency}/${unit}`

interface FreightKind {
  title: string
  ask: typeof businessForeignTradeCostInfo.getForeignTradeCostInfoById
  parameterTitle: string
}
/** Bills for the freight of one voyage. */
const freight = ({
  title,
  ask,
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
  documentOf({
    title,
    ask: (id) => ask({ id }),
    sheets({ info, parameterInfo, costCalculationInfoList, accountInfo }) {
      const currency = info?.currency ?? ''
      return [
        basic(
          [
            fact('business.foreignTradeFreight.makePeople', info?.makeUser, { none }),
            fact('business.foreignTradeFreight.makeDate', info?.makeDate, { none }),
            fact('business.foreignTradeFreight.ship', info?.vesselName, { none }),
            fact('business.foreignTradeFreight.voyageNo', info?.voyNo, { none }),
            fact('business.foreignTradeFreight.contractNo', info?.contractNo, { none }),
            fact('business.foreignTradeFreight.shipowner', info?.shipOwner, { none }),
            fact('business.foreignTradeFreight.tenant', info?.rentHome, { none }),
            fact('business.foreignTradeFreight.currency', info?.currency, { none }),
            fact('business.foreignTradeFreight.freightType', info?.freightType, { none }),
            fact('business.foreignTradeFreight.comment', info?.remark, { none }),
          ],
          info?.appendixId,
        ),
        { title: parameterTitle, facts: parameters(parameterInfo ?? {}, currency) },
        {
          title: 'business.title.freightMath',
          lines: costCalculationInfoList?.map((row) => ({
            title: fact('', row.costDescription),
            rows: [
              fact('business.foreignTradeFreight.formula', row.calculationFormula, { none }),
              ...halves(
                amount('business.foreignTradeFreight.borrow', row.debtor, unit?.(currency)),
                amount('business.foreignTradeFreight.loan', row.lender, unit?.(currency)),
              ),
              fact('business.foreignTradeFreight.comment', row.remark),
            ],
          })),
        },
        accountOf(accountInfo),
      ]
    },
  })

export const ForeignTradeFreightDetail = freight({
  title: 'business.title.foreignTradeFreightDetail',
  ask: businessForeignTradeCostInfo.getForeignTradeCostInfoById,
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
    fact('business.foreignTradeFreight.exchangeRate', one.localRate, { zero: '--' }),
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
      fact('business.distanceRentIncome.collectionRatio', one.collectionRatio, { zero: '--' }),
      fact('business.distanceRentIncome.deficitVolume', one.deficitVolume, { zero: '--', unit: tonne() }),
      amount('business.distanceRentIncome.deficitFreight', one.deficitFreight, currency),
      amount('business.distanceRentIncome.totalFreight', one.freightTotal, currency),
      amount('business.distanceRentIncome.paid', one.pay, currency),
      amount('business.distanceRentIncome.lateFee', one.demurrage, currency),
      amount('business.distanceRentIncome.dispatchMoney', one.dispatchCost, currency),
      fact('business.distanceRentIncome.exchangeRate', one.localRate, { zero: '--' }),
    ],
  })

export const DistanceRentIncomeDetail = marketFreight({
  title: 'business.title.distanceRentIncomeDetail',
  ask: businessMarketRentchengCostInfo.getMarketRentchengCostInfoById,
  parameterTitle: 'business.title.mathParams',
})
export const ForeignTradeDistanceRentDetail = marketFreight({
  title: 'business.title.foreignTradeDistanceRentDetail',
  ask: businessOtherRentchengCostInfo.getMarketRentchengCostInfoById,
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
  documentOf({
    title,
    ask: (id) => businessDomesticTradeCostInfo.getDomesticTradeCostInfoById({ id }),
    sheets({ info, domesticTradeVoyageDetails, parameterInfo, costTotalInfo, accountInfo }) {
      const currency = info?.currency ?? ''
      const shares = costs(costTotalInfo ?? {})
      return [
        basic(
          [
            fact('business.domesticTradeFreight.ship', info?.vesselName, { none: '' }),
            fact('business.domesticTradeFreight.voyageNo', info?.voyNo, { none: '' }),
            fact('business.domesticTradeFreight.contractNo', info?.contractNo, { none: '' }),
            fact('business.domesticTradeFreight.tenant', info?.rentHome, { none: '' }),
            fact('business.domesticTradeFreight.shipowner', info?.shipOwner, { none: '' }),
            fact('business.domesticTradeFreight.loadPort', info?.loadPort, { none: '' }),
            fact('business.domesticTradeFreight.unloadPort', info?.unloadPort, { none: '' }),
            fact('business.domesticTradeFreight.freightVolume', info?.freightVolume, { none: '' }),
            fact('business.domesticTradeFreight.freightPrice', info?.settlementRate, { none: '' }),
            fact('business.domesticTradeFreight.oilLinkagePrice', info?.fuelLinkagePrice, { none: '' }),
            fact('business.domesticTradeFreight.currency', info?.currency, { none: '' }),
            fact('business.domesticTradeFreight.makePeople', info?.makeUser, { none: '' }),
            fact('business.domesticTradeFreight.makeDate', info?.makeDate, { none: '' }),
            fact('business.domesticTradeFreight.comment', info?.remark, { none: '' }),
          ],
          info?.appendixId,
        ),
        {
          title: 'business.title.voyageInfo',
          lines: domesticTradeVoyageDetails?.map((row) => ({
            title: fact('business.domesticTradeFreight.voyageDynamic', row.navigationDynamics),
            rows: [
              ...halves(
                fact('business.domesticTradeFreight.portType', row.portType, { none: '' }),
                fact('business.domesticTradeFreight.portName', row.portName, { none: '' }),
              ),
              fact('business.domesticTradeFreight.time', row.businessTime, { none: '' }),
              fact('business.domesticTradeFreight.comment', row.remark, { none: '' }),
            ],
          })),
        },
        {
          title: 'business.title.mathParams',
          facts: [
            fact('business.domesticTradeFreight.loadTime', parameterInfo?.loadTime, { unit: day() }),
            fact('business.domesticTradeFreight.unloadTime', parameterInfo?.unloadTime, { unit: day() }),
            fact('business.domesticTradeFreight.totalTime', parameterInfo?.handTotal, { unit: day() }),
            fact('business.domesticTradeFreight.allowTime', parameterInfo?.allowableTime, { unit: day() }),
            fact('business.domesticTradeFreight.efficiencyTime', parameterInfo?.efficiencyTime, {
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
