import {
  businessOtherPeriodRentCostInfo,
  businessPeriodRentCostInfo,
  businessVoyageRentchengCostInfo,
  type RentPeriod,
} from '../../api/business'
import { openScreen } from '../../app/navigation'
import { t } from '../../i18n'
import { figureOf, moneyFormat, sumOf } from '../../utils/money'
import type { Group } from '../common/documents/DocumentPage.vue'
import { defineDocument } from '../common/documents/defineDocument'
import { type FieldRow, fieldRow, halfRows, yesOrNo } from '../common/rows/fields'
import { amount } from './amounts'
import { accountOf, basic } from './sheets'

/** The time on hire, or off hire: its totals, then each period of it. */
const periodsOf = (heading: string, periods: RentPeriod[], totals: FieldRow[]): Group => ({
  heading,
  head: halfRows(...totals),
  lines: periods.map((period) => ({
    title: fieldRow('business.timeRentIncome.dayRentMoney', period.dailyRent, { ifZero: '--' }),
    rows: [
      fieldRow('business.timeRentIncome.startTime', period.startTime),
      fieldRow('business.timeRentIncome.endTime', period.endTime),
      ...halfRows(
        fieldRow('business.timeRentIncome.rentDays', period.days, { ifZero: '--' }),
        fieldRow('business.timeRentIncome.sumRentMoney', period.rent, { ifZero: '--' }),
      ),
      fieldRow('business.timeRentIncome.sumLoseRentMoney', period.lossRent, { ifZero: '--' }),
    ],
  })),
})

/** Bills for hire: those of chartered ships name the unit of their days. */
const timeRent = ({
  title,
  ask: load,
  dayUnit,
}: {
  title: string
  ask: typeof businessPeriodRentCostInfo.getPeriodRentCostInfoById
  dayUnit?: string
}) =>
  defineDocument({
    title,
    load: (id) => load({ id }),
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
            fieldRow('business.timeRentIncome.ship', info?.vesselName),
            fieldRow('business.timeRentIncome.firstVoyageNo', info?.initVoyNo),
            fieldRow('business.timeRentIncome.contractNo', info?.contractNo),
            fieldRow('business.timeRentIncome.tenant', info?.rentHome),
            fieldRow('business.timeRentIncome.shipowner', info?.shipOwner),
            fieldRow('business.timeRentIncome.currency', info?.currency),
            fieldRow('business.timeRentIncome.isLast', yesOrNo(!['0', ''].includes(String(info?.ifLast)))),
            fieldRow('business.timeRentIncome.givePlace', info?.handShipPlace),
            fieldRow('business.timeRentIncome.giveTimeLT', info?.handShipTimeLt),
            fieldRow('business.timeRentIncome.giveTimeGMT', info?.handShipTimeGmt),
            fieldRow('business.timeRentIncome.overVoyageNo', info?.endVoyNo),
            fieldRow('business.timeRentIncome.returnPlace', info?.returnShipPlace),
            fieldRow('business.timeRentIncome.returnTimeLT', info?.returnShipTimeLt),
            fieldRow('business.timeRentIncome.returnTimeGMT', info?.returnShipTimeGmt),
            fieldRow('business.timeRentIncome.makePeople', info?.makeUser),
            fieldRow('business.timeRentIncome.makeDate', info?.makeDate),
            fieldRow('business.timeRentIncome.exchangeRate', info?.localRate, { ifZero: '--' }),
            fieldRow('business.timeRentIncome.comment', info?.remark),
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
            title: fieldRow('', line.costItem),
            rows: [
              ...halfRows(
                fieldRow('business.timeRentIncome.formula', line.base, { ifZero: '--' }),
                amount('business.timeRentIncome.calculationWay', line.parameter),
                amount('business.timeRentIncome.borrow', line.debtor),
                amount('business.timeRentIncome.loan', line.lender),
              ),
              fieldRow('business.timeRentIncome.comment', line.remark),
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
export const DistanceRentCostDetail = defineDocument({
  title: 'business.title.distanceRentCostDetail',
  load: (id) => businessVoyageRentchengCostInfo.getVoyageRentchengCostInfoById({ id }),
  opens: ['RefuelList'],
  sheets({ info, details }) {
    const tonne = t('oil.common.ton')
    const one = info ?? {}
    return [
      basic(
        [
          fieldRow('business.distanceRentCost.ship', one.vesselName),
          fieldRow('business.distanceRentCost.voyageNo', one.voyNo),
          fieldRow('business.distanceRentCost.contractsNo', one.contractNo),
          fieldRow('business.distanceRentCost.tenant', one.rentHome),
          fieldRow('business.distanceRentCost.goodsName', one.goodsName),
          fieldRow('business.distanceRentCost.currency', one.currency),
          fieldRow('business.distanceRentCost.loadPort', one.loadPort),
          fieldRow('business.distanceRentCost.unloadPort', one.unloadPort),
          fieldRow('business.distanceRentCost.makePeople', one.makeUser),
          fieldRow('business.distanceRentCost.makeDate', one.makeDate),
          fieldRow('business.distanceRentCost.comment', one.remark),
        ],
        one.appendixId,
      ),
      {
        title: 'business.title.voyageTime',
        facts: [
          fieldRow('business.distanceRentCost.voyageStartTime', one.voyageStartDate),
          fieldRow('business.distanceRentCost.voyageEndTime', one.voyageEndDate),
          fieldRow('business.distanceRentCost.totalVoyageTime', one.voyageTotalTime, { ifZero: '--' }),
        ],
      },
      {
        title: 'business.title.oilCost',
        lines: details?.map((fuel) => ({
          title: fieldRow('', fuel.fuelName),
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
          run: () => openScreen('RefuelList', { vesselId: one.vesselId ?? '' }),
        },
      },
      {
        title: 'business.title.portFee',
        facts: [
          fieldRow('business.distanceRentCost.loadPortFee', one.loadCharges, { ifZero: '--' }),
          fieldRow('business.distanceRentCost.unloadPortFee', one.unloadCharges, { ifZero: '--' }),
          fieldRow('business.distanceRentCost.totalPortFee', one.chargesTotal, { ifZero: '--' }),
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
