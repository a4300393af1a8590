import {
  businessOtherPeriodRentCostInfo,
  businessPeriodRentCostInfo,
  businessVoyageRentchengCostInfo,
  type RentPeriod,
} from '../../api/business'
import { open } from '../../app/visits'
import { t } from '../../i18n'
import type { Group } from '../common/documents/DocumentPage.vue'
import { documentOf } from '../common/documents/documentOf'
import { fact, halves, yesOrNo } from '../common/rows/fields'
import { type Cell, dashed, money } from './cells'
import { accountOf, basic } from './sheets'

/** The time on hire, or off hire: its totals, then each period of it. */
const periodsOf = (heading: string, periods: RentPeriod[], totals: Record<string, Cell>): Group => ({
  heading,
  head: halves(...dashed('timeRentIncome', totals)),
  lines: periods.map((period) => ({
    title: dashed('timeRentIncome', { dayRentMoney: period.dailyRent })[0],
    rows: [
      ...dashed('timeRentIncome', { startTime: period.startTime, endTime: period.endTime }),
      ...halves(...dashed('timeRentIncome', { rentDays: period.days, sumRentMoney: period.rent })),
      ...dashed('timeRentIncome', { sumLoseRentMoney: period.lossRent }),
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
      const lost = periods('2').reduce((total, { lossRent }) => total + (Number(lossRent) || 0), 0)
      const unit = dayUnit && t(dayUnit)
      return [
        basic(
          dashed('timeRentIncome', {
            ship: info?.vesselName,
            firstVoyageNo: info?.initVoyNo,
            contractNo: info?.contractNo,
            tenant: info?.rentHome,
            shipowner: info?.shipOwner,
            currency: info?.currency,
            isLast: yesOrNo(!['0', ''].includes(String(info?.ifLast))),
            givePlace: info?.handShipPlace,
            giveTimeLT: info?.handShipTimeLt,
            giveTimeGMT: info?.handShipTimeGmt,
            overVoyageNo: info?.endVoyNo,
            returnPlace: info?.returnShipPlace,
            returnTimeLT: info?.returnShipTimeLt,
            returnTimeGMT: info?.returnShipTimeGmt,
            makePeople: info?.makeUser,
            makeDate: info?.makeDate,
            exchangeRate: info?.localRate,
            comment: info?.remark,
          }),
          info?.appendixId,
        ),
        {
          title: 'business.title.rentMoney',
          groups: [
            periodsOf('business.timeRentIncome.rentTime', periods('1'), {
              totalDays: money(rentDays, unit),
              totalRentMoney: money(rents),
            }),
            periodsOf('business.timeRentIncome.stopRentTime', periods('2'), {
              totalDays: money(stopRentDays, unit),
              totalLoseRentMoney: money(lost),
            }),
          ],
          totals: [{ title: 'business.timeRentIncome.timeRent', value: money(currentRent).value as string }],
        },
        {
          title: 'business.title.rentMoneyCalculation',
          lines: periodRentCalculationInfoList?.map((line) => ({
            title: fact('', line.costItem),
            rows: [
              ...halves(
                ...dashed('timeRentIncome', {
                  formula: line.base,
                  calculationWay: money(line.parameter),
                  borrow: money(line.debtor),
                  loan: money(line.lender),
                }),
              ),
              ...dashed('timeRentIncome', { comment: line.remark }),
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
    const cells = (values: Parameters<typeof dashed>[1]) => dashed('distanceRentCost', values)
    return [
      basic(
        cells({
          ship: one.vesselName,
          voyageNo: one.voyNo,
          contractsNo: one.contractNo,
          tenant: one.rentHome,
          goodsName: one.goodsName,
          currency: one.currency,
          loadPort: one.loadPort,
          unloadPort: one.unloadPort,
          makePeople: one.makeUser,
          makeDate: one.makeDate,
          comment: one.remark,
        }),
        one.appendixId,
      ),
      {
        title: 'business.title.voyageTime',
        facts: cells({
          voyageStartTime: one.voyageStartDate,
          voyageEndTime: one.voyageEndDate,
          totalVoyageTime: one.voyageTotalTime,
        }),
      },
      {
        title: 'business.title.oilCost',
        lines: details?.map((fuel) => ({
          title: fact('', fuel.fuelName),
          rows: cells({
            oilDay: money(
              Number(one.voyageTotalTime) ? Number(fuel.voyageFuel) / Number(one.voyageTotalTime) : 0,
              `${tonne}/${t('business.timeStatistics.dayUnit')}`,
            ),
            price: money(fuel.unitPrice, `${one.currency ?? ''}${tonne}`),
            voyageOil: money(fuel.voyageFuel, tonne),
            totalFee: money(fuel.costTotal),
          }),
        })),
        action: {
          text: 'business.distanceRentCost.refuel',
          run: () => open('RefuelList', { vesselId: one.vesselId ?? '' }),
        },
      },
      {
        title: 'business.title.portFee',
        facts: cells({
          loadPortFee: one.loadCharges,
          unloadPortFee: one.unloadCharges,
          totalPortFee: one.chargesTotal,
        }),
      },
      {
        title: 'business.title.freightIncome',
        facts: cells({
          realLoad: money(one.actualLoadTon, tonne),
          deficitCapsule: money(one.deficitTon, tonne),
          charging: money(one.billTon, tonne),
          freightPrice: money(one.freightUnitPrice),
          deficitCapsuleFreight: money(one.deficitFreight),
          lateFee: money(one.demurrage),
          dispatchMoney: money(one.quickFee),
          totalFreight: money(one.freightTotal),
          totalIncome: money(one.incomeTotal),
        }),
      },
      {
        title: 'business.title.voyageIncome',
        facts: cells({
          otherCost: money(one.otherCosts),
          voyageCost: money(one.voyageCostTotal),
          voyageIncome: money(one.voyageProfit),
          rentDay: money(one.dailyRentLevel),
        }),
      },
    ]
  },
})
