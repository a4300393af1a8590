import {
  businessDomesticTradeCostInfo,
  businessForeignTradeCostInfo,
  businessMarketRentchengCostInfo,
  businessOtherRentchengCostInfo,
  type DomesticTradeCostTotals,
  type FreightParameters,
} from '../../api/business'
import { t } from '../../i18n'
import { moneyFormat } from '../../utils/money'
import { documentOf } from '../common/documents/documentOf'
import { type FieldRow, fact, halves } from '../common/rows/fields'
import { dashed, money, plain } from './cells'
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
  cells,
  parameters,
  parameterTitle,
  unit,
}: FreightKind & {
  /** How their facts show what is absent. */
  cells: typeof plain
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
          cells('foreignTradeFreight', {
            makePeople: info?.makeUser,
            makeDate: info?.makeDate,
            ship: info?.vesselName,
            voyageNo: info?.voyNo,
            contractNo: info?.contractNo,
            shipowner: info?.shipOwner,
            tenant: info?.rentHome,
            currency: info?.currency,
            freightType: info?.freightType,
            comment: info?.remark,
          }),
          info?.appendixId,
        ),
        { title: parameterTitle, facts: parameters(parameterInfo ?? {}, currency) },
        {
          title: 'business.title.freightMath',
          lines: costCalculationInfoList?.map((row) => ({
            title: fact('', row.costDescription),
            rows: [
              ...cells('foreignTradeFreight', { formula: row.calculationFormula }),
              ...halves(
                ...dashed('foreignTradeFreight', {
                  borrow: money(row.debtor, unit?.(currency)),
                  loan: money(row.lender, unit?.(currency)),
                }),
              ),
              ...dashed('foreignTradeFreight', { comment: row.remark }),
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
  cells: plain,
  parameterTitle: 'business.title.feeParams',
  parameters: (one, currency) =>
    dashed('foreignTradeFreight', {
      freightBill: money(one.freightRate, per(currency, tonne())),
      freightVolume: money(one.freightVolume, tonne()),
      collectionRatio: money(one.collectionRatio, '%'),
      deficitVolume: money(one.deficitTon, tonne()),
      deficitFreight: money(one.deficitFreight),
      totalFreight: money(one.freightTotal),
      paid: money(one.pay),
      lateFee: money(one.demurrage),
      dispatchMoney: money(one.dispatchCost),
      exchangeRate: one.localRate,
    }),
  unit: (currency) => currency,
})

/** On the free market own ships and chartered ones have the same bills, from two sources. */
const marketFreight = (own: FreightKind) =>
  freight({
    ...own,
    cells: dashed,
    parameters: (one, currency) =>
      dashed('distanceRentIncome', {
        freightBill: money(one.freightRate, per(currency, tonne())),
        freightVolume: money(one.freightVolume, tonne()),
        collectionRatio: one.collectionRatio,
        deficitVolume: { value: one.deficitVolume || undefined, unit: tonne() },
        deficitFreight: money(one.deficitFreight, currency),
        totalFreight: money(one.freightTotal, currency),
        paid: money(one.pay, currency),
        lateFee: money(one.demurrage, currency),
        dispatchMoney: money(one.dispatchCost, currency),
        exchangeRate: one.localRate,
      }),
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
  basicFreight: one.basicFreight,
  efficiencyLinkageFreight: one.efficiencyLinkageFreight,
  oilLinkageFreight: one.fuelLinkageCost,
  moveShipFreight: one.removalCost,
  changePortFreight: one.changePortCost,
  unloadingFreight: one.reductionLoadCost,
  navigationAroundFreight: one.enduranceCost,
  otherFreight: one.otherCost,
})
const sum = (values: unknown[]) => values.reduce((total: number, value) => total + (Number(value) || 0), 0)

/** Coal along the coast: own ships and chartered ones differ in the title alone. */
const domesticTradeFreight = (title: string) =>
  documentOf({
    title,
    ask: (id) => businessDomesticTradeCostInfo.getDomesticTradeCostInfoById({ id }),
    sheets({ info, domesticTradeVoyageDetails, parameterInfo, costTotalInfo, accountInfo }) {
      const currency = info?.currency ?? ''
      const shares = costs(costTotalInfo ?? {})
      const days = (value: unknown) => ({ value, unit: day() })
      return [
        basic(
          plain('domesticTradeFreight', {
            ship: info?.vesselName,
            voyageNo: info?.voyNo,
            contractNo: info?.contractNo,
            tenant: info?.rentHome,
            shipowner: info?.shipOwner,
            loadPort: info?.loadPort,
            unloadPort: info?.unloadPort,
            freightVolume: info?.freightVolume,
            freightPrice: info?.settlementRate,
            oilLinkagePrice: info?.fuelLinkagePrice,
            currency: info?.currency,
            makePeople: info?.makeUser,
            makeDate: info?.makeDate,
            comment: info?.remark,
          }),
          info?.appendixId,
        ),
        {
          title: 'business.title.voyageInfo',
          lines: domesticTradeVoyageDetails?.map((row) => ({
            title: fact('business.domesticTradeFreight.voyageDynamic', row.navigationDynamics, { none: '' }),
            rows: [
              ...halves(...plain('domesticTradeFreight', { portType: row.portType, portName: row.portName })),
              ...plain('domesticTradeFreight', { time: row.businessTime, comment: row.remark }),
            ],
          })),
        },
        {
          title: 'business.title.mathParams',
          facts: dashed('domesticTradeFreight', {
            loadTime: days(parameterInfo?.loadTime),
            unloadTime: days(parameterInfo?.unloadTime),
            totalTime: days(parameterInfo?.handTotal),
            allowTime: days(parameterInfo?.allowableTime),
            efficiencyTime: days(parameterInfo?.efficiencyTime),
            rates: money(parameterInfo?.rate, per(currency, day())),
            linkageFreight: money(parameterInfo?.linkageTariff, per(currency, tonne())),
          }),
        },
        {
          title: 'business.title.totalFreight',
          facts: Object.entries(shares).flatMap(([name, share]) =>
            dashed('domesticTradeFreight', { [name]: money(share, currency) }),
          ),
          totals: [
            {
              title: 'business.domesticTradeFreight.totalFee',
              value: moneyFormat(sum(Object.values(shares))),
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
