import {
  businessOtherPeriodRentCostInfo,
  businessPeriodRentCostInfo,
  businessVoyageRentchengCostInfo,
  type RentPeriod,
} from '../../api/business'
import { open } from '../../app/visits'
import { t } from '../../i18n'
import { figureOf, moneyFormat, sumOf } from '../../utils/money'
import type { Group } from '../common/documents/DocumentPage.vue'
import { documentOf } from '../common/documents/documentOf'
import { type FieldRow, fact, halves, yesOrNo } from '../common/rows/fields'
import { amount } from './amounts'
import { accountOf, basic } from './sheets'

/** The time on hire, or off hire: its totals, then each period of it. */
const periodsOf = (heading: string, periods: RentPeriod[], totals: FieldRow[]): Group => ({
  heading,
  head: halves(...totals),
  lines: periods.map((period) => ({
    title: fact('business.timeRentIncome.dayRentMoney', period.dailyRent, { zero: '--' }),
    rows: [
      fact('business.timeRentIncome.startTime', period.startTime),
      fact('business.timeRentIncome.endTime', period.endTime),
      ...halves(
        fact('business.timeRentIncome.rentDays', period.days, { zero: '--' }),
        fact('business.timeRentIncome.sumRentMoney', period.rent, { zero: '--' }),
      ),
      fact('business.timeRentIncome.sumLoseRentMoney', period.lossRent, { zero: '--' }),
    ],
  })),
})

/** Bills for hire: those of chartered ships name the unit of their days. */
const timeRent = ({
  title,
  ask,
  dayUnit,
}: {
  title: string
  ask: typeof businessPeriodRentCostInfo.getPeriodRentCostInfoById
  dayUnit?: string
}) =>
  documentOf({
    title,
    ask: (id) => ask({ id }),
    sheets({ info, periodCurrentRentView, periodRentCalculationInfoList, accountInfo }) {
      const { rentDays, rents, stopRentDays, currentRent } = periodCurrentRentView ?? {}
      const periods = (rentType: string) =>
        (periodCurrentRentView?.periodCurrentRentInfoList ?? []).filter(
          (period) => String(period.rentType) === rentType,
        )
      const lost = sumOf(periods('2').map(({ lossRent }) => lossRent))
      const unit = dayUnit && t(dayUnit)
      return [
        basic(
          [
            fact('business.timeRentIncome.ship', info?.vesselName),
            fact('business.timeRentIncome.firstVoyageNo', info?.initVoyNo),
            fact('business.timeRentIncome.contractNo', info?.contractNo),
            fact('business.timeRentIncome.tenant', info?.rentHome),
            fact('business.timeRentIncome.shipowner', info?.shipOwner),
            fact('business.timeRentIncome.currency', info?.currency),
            fact('business.timeRentIncome.isLast', yesOrNo(!['0', ''].includes(String(info?.ifLast)))),
            fact('business.timeRentIncome.givePlace', info?.handShipPlace),
            fact('business.timeRentIncome.giveTimeLT', info?.handShipTimeLt),
            fact('business.timeRentIncome.giveTimeGMT', info?.handShipTimeGmt),
            fact('business.timeRentIncome.overVoyageNo', info?.endVoyNo),
            fact('business.timeRentIncome.returnPlace', info?.returnShipPlace),
            fact('business.timeRentIncome.returnTimeLT', info?.returnShipTimeLt),
            fact('business.timeRentIncome.returnTimeGMT', info?.returnShipTimeGmt),
            fact('business.timeRentIncome.makePeople', info?.makeUser),
            fact('business.timeRentIncome.makeDate', info?.makeDate),
            fact('business.timeRentIncome.exchangeRate', info?.localRate, { zero: '--' }),
            fact('business.timeRentIncome.comment', info?.remark),
          ],
          info?.appendixId,
        ),
        {
          title: 'business.title.rentMoney',
          groups: [
            periodsOf('business.timeRentIncome.rentTime', periods('1'), [
              amount('business.timeRentIncome.totalDays', rentDays, unit),
              amount('business.timeRentIncome.totalRentMoney', rents),
            ]),
            periodsOf('business.timeRentIncome.stopRentTime', periods('2'), [
              amount('business.timeRentIncome.totalDays', stopRentDays, unit),
              amount('business.timeRentIncome.totalLoseRentMoney', lost),
            ]),
          ],
          totals: [
            {
              title: 'business.timeRentIncome.timeRent',
              value: currentRent ? moneyFormat(currentRent) : undefined,
            },
          ],
        },
        {
          title: 'business.title.rentMoneyCalculation',
          lines: periodRentCalculationInfoList?.map((line) => ({
            title: fact('', line.costItem),
            rows: [
              ...halves(
                fact('business.timeRentIncome.formula', line.base, { zero: '--' }),
                amount('business.timeRentIncome.calculationWay', line.parameter),
                amount('business.timeRentIncome.borrow', line.debtor),
                amount('business.timeRentIncome.loan', line.lender),
              ),
              fact('business.timeRentIncome.comment', line.remark),
            ],
          })),
        },
        accountOf(accountInfo),
      ]
    },
  })

export const TimeRentIncomeDetail = timeRent({
  title: 'business.title.timeRentIncomeDetail',
  ask: businessPeriodRentCostInfo.getPeriodRentCostInfoById,
})
export const ForeignTradeTimeRentDetail = timeRent({
  title: 'business.title.foreignTradeTimeRentDetail',
  ask: businessOtherPeriodRentCostInfo.getPeriodRentCostInfoById,
  dayUnit: 'business.timeStatistics.dayUnit',
})

/** What a voyage cost, and what was left of it. */
export const DistanceRentCostDetail = documentOf({
  title: 'business.title.distanceRentCostDetail',
  ask: (id) => businessVoyageRentchengCostInfo.getVoyageRentchengCostInfoById({ id }),
  opens: ['RefuelList'],
  sheets({ info, details }) {
    const tonne = t('oil.common.ton')
    const one = info ?? {}
    return [
      basic(
        [
          fact('business.distanceRentCost.ship', one.vesselName),
          fact('business.distanceRentCost.voyageNo', one.voyNo),
          fact('business.distanceRentCost.contractsNo', one.contractNo),
          fact('business.distanceRentCost.tenant', one.rentHome),
          fact('business.distanceRentCost.goodsName', one.goodsName),
          fact('business.distanceRentCost.currency', one.currency),
          fact('business.distanceRentCost.loadPort', one.loadPort),
          fact('business.distanceRentCost.unloadPort', one.unloadPort),
          fact('business.distanceRentCost.makePeople', one.makeUser),
          fact('business.distanceRentCost.makeDate', one.makeDate),
          fact('business.distanceRentCost.comment', one.remark),
        ],
        one.appendixId,
      ),
      {
        title: 'business.title.voyageTime',
        facts: [
          fact('business.distanceRentCost.voyageStartTime', one.voyageStartDate),
          fact('business.distanceRentCost.voyageEndTime', one.voyageEndDate),
          fact('business.distanceRentCost.totalVoyageTime', one.voyageTotalTime, { zero: '--' }),
        ],
      },
      {
        title: 'business.title.oilCost',
        lines: details?.map((fuel) => ({
          title: fact('', fuel.fuelName),
          rows: [
            amount(
              'business.distanceRentCost.oilDay',
              figureOf(one.voyageTotalTime) && figureOf(fuel.voyageFuel) / figureOf(one.voyageTotalTime),
              `${tonne}/${t('business.timeStatistics.dayUnit')}`,
            ),
            amount('business.distanceRentCost.price', fuel.unitPrice, `${one.currency ?? ''}/${tonne}`),
            amount('business.distanceRentCost.voyageOil', fuel.voyageFuel, tonne),
            amount('business.distanceRentCost.totalFee', fuel.costTotal),
          ],
        })),
        action: {
          text: 'business.distanceRentCost.refuel',
          run: () => open('RefuelList', { vesselId: one.vesselId ?? '' }),
        },
      },
      {
        title: 'business.title.portFee',
        facts: [
          fact('business.distanceRentCost.loadPortFee', one.loadCharges, { zero: '--' }),
          fact('business.distanceRentCost.unloadPortFee', one.unloadCharges, { zero: '--' }),
          fact('business.distanceRentCost.totalPortFee', one.chargesTotal, { zero: '--' }),
        ],
      },
      {
        title: 'business.title.freightIncome',
        facts: [
          amount('business.distanceRentCost.realLoad', one.actualLoadTon, tonne),
          amount('business.distanceRentCost.deficitCapsule', one.deficitTon, tonne),
          amount('business.distanceRentCost.charging', one.billTon, tonne),
          amount('business.distanceRentCost.freightPrice', one.freightUnitPrice),
          amount('business.distanceRentCost.deficitCapsuleFreight', one.deficitFreight),
          amount('business.distanceRentCost.lateFee', one.demurrage),
          amount('business.distanceRentCost.dispatchMoney', one.quickFee),
          amount('business.distanceRentCost.totalFreight', one.freightTotal),
          amount('business.distanceRentCost.totalIncome', one.incomeTotal),
        ],
      },
      {
        title: 'business.title.voyageIncome',
        facts: [
          amount('business.distanceRentCost.otherCost', one.otherCosts),
          amount('business.distanceRentCost.voyageCost', one.voyageCostTotal),
          amount('business.distanceRentCost.voyageIncome', one.voyageProfit),
          amount('business.distanceRentCost.rentDay', one.dailyRentLevel),
        ],
      },
    ]
  },
})
