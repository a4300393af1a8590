/*
 * Defines three bill documents: two for hire over periods and one for the result of a voyage. Each
 * definition gives defineDocument a loader, which gets the id of the bill, and a sheets function,
 * which turns the answer into tabs of rows. The two hire bills share one factory, so a change to
 * its tabs affects both; they differ in title, request and the unit of days. Parts missing from an
 * answer are replaced by empty values or skipped, so the tabs can still be built. Nearly all
 * amounts come ready from the server; the lost rent and the daily fuel consumption are worked out
 * here.
 */
import {
  businessOtherPeriodRentCostInfo,
  businessPeriodRentCostInfo,
  businessVoyageRentchengCostInfo,
  type RentPeriod,
} from '../../api/business'
import { openScreen } from '../../app/navigation'
import { t } from '../../i18n'
import { moneyFormat, sumOf, toNumber } from '../../utils/money'
import type { Group } from '../common/documents/DocumentPage.vue'
import { defineDocument } from '../common/documents/defineDocument'
import { type FieldRow, fieldRow, halfRows, yesOrNo } from '../common/rows/fields'
import { amountRow } from './amounts'
import { accountSheet, basicSheet } from './sheets'

/** The periods on hire or off hire, with their totals. */
const periodGroup = (heading: string, periods: RentPeriod[], totals: FieldRow[]): Group => ({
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

/** A bill for hire. Only those of chartered ships show the unit of days. */
const defineTimeRentDocument = ({
  title,
  load,
  dayUnit,
}: {
  title: string
  /**
   * Typed after one of the two requests. The other has to fit the same signature, because a single
   * sheets function reads both answers.
   */
  load: typeof businessPeriodRentCostInfo.getPeriodRentCostInfoById
  /**
   * The key of a text, not the text itself. Without it the totals of days are passed on with no
   * unit.
   */
  dayUnit?: string
}) =>
  defineDocument({
    title,
    // The inner load is the function from the arguments, not this property, so the call doesn't
    // recurse. It wraps the plain id in the object that the request expects.
    load: (id) => load({ id }),
    // The periods and their totals come in periodCurrentRentView, while the lines of the
    // calculation are a separate list beside it.
    sheets({ info, periodCurrentRentView, periodRentCalculationInfoList, accountInfo }) {
      // If the view is null or missing, the empty object makes all four totals undefined instead
      // of throwing.
      const { rentDays, rents, stopRentDays, currentRent } = periodCurrentRentView ?? {}
      // Picks the periods of one type: '1' fills the group of rent time, '2' that of stopped rent.
      // The type is compared as a string, so 1 and '1' both match. A period with another type
      // appears in neither group, and a missing list gives empty groups.
      const periods = (rentType: string) =>
        (periodCurrentRentView?.periodCurrentRentInfoList ?? []).filter(
          (period) => String(period.rentType) === rentType,
        )
      // Unlike the other totals, this one isn't read from the answer but computed from the periods
      // of type '2'. For periods of the types 2, 1, 2, the lossRent of the first and the third go
      // into it.
      const lostRent = sumOf(periods('2').map(({ lossRent }) => lossRent))
      // Translated here rather than in the definitions below, so the text is looked up when the
      // tabs are built and not when the module loads. With no key, unit stays undefined.
      const unit = dayUnit && t(dayUnit)
      // The tabs in their order: basic information, rent, calculation and account. In the rent
      // tab, the unit goes only to the two totals of days, not to the days of a single period. A
      // current rent that is absent or the number 0 leaves the closing total without a value. If
      // the list of calculations is missing, the lines of that tab are undefined rather than an
      // empty list.
      return [
        basicSheet(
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
            periodGroup('business.timeRentIncome.rentTime', periods('1'), [
              amountRow('business.timeRentIncome.totalDays', rentDays, unit),
              amountRow('business.timeRentIncome.totalRentMoney', rents),
            ]),
            periodGroup('business.timeRentIncome.stopRentTime', periods('2'), [
              amountRow('business.timeRentIncome.totalDays', stopRentDays, unit),
              amountRow('business.timeRentIncome.totalLoseRentMoney', lostRent),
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
                amountRow('business.timeRentIncome.calculationWay', line.parameter),
                amountRow('business.timeRentIncome.borrow', line.debtor),
                amountRow('business.timeRentIncome.loan', line.lender),
              ),
              fieldRow('business.timeRentIncome.comment', line.remark),
            ],
          })),
        },
        accountSheet(accountInfo),
      ]
    },
  })

/**
 * Passes no dayUnit, so the totals of days have no unit.
 */
export const TimeRentIncomeDetail = defineTimeRentDocument({
  title: 'business.title.timeRentIncomeDetail',
  load: businessPeriodRentCostInfo.getPeriodRentCostInfoById,
})
/**
 * Same tabs as above, filled from another request, and with the unit after both totals of days.
 */
export const ForeignTradeTimeRentDetail = defineTimeRentDocument({
  title: 'business.title.foreignTradeTimeRentDetail',
  load: businessOtherPeriodRentCostInfo.getPeriodRentCostInfoById,
  dayUnit: 'business.timeStatistics.dayUnit',
})

/** The costs and the income of a voyage. */
export const DistanceRentCostDetail = defineDocument({
  title: 'business.title.distanceRentCostDetail',
  // Only the id is sent; the answer holds the voyage in info and a record for each fuel in
  // details.
  load: (id) => businessVoyageRentchengCostInfo.getVoyageRentchengCostInfoById({ id }),
  opens: ['RefuelList'],
  // The fuel records have no duration of their own that is used here, so the daily consumption
  // combines both parts of the answer: the fuel from details and the length of the voyage from
  // info.
  sheets({ info, details }) {
    // Looked up once, since it serves both alone, as for the loaded cargo, and within the units of
    // the daily consumption and the fuel price.
    const tonne = t('oil.common.ton')
    // With this fallback the rows below can read the fields directly. If there is no voyage, they
    // get undefined values and the tabs keep their shape.
    const voyage = info ?? {}
    // In the fuel tab, the daily consumption is the fuel of the voyage divided by its total time:
    // 300 tonnes in 12 days give 25. The check before the division matters: if the time converts
    // to 0, the row gets that 0 instead of Infinity or NaN. The unit of the price joins the
    // currency of the voyage and the tonne, and begins with the slash if the currency is missing.
    return [
      basicSheet(
        [
          fieldRow('business.distanceRentCost.ship', voyage.vesselName),
          fieldRow('business.distanceRentCost.voyageNo', voyage.voyNo),
          fieldRow('business.distanceRentCost.contractsNo', voyage.contractNo),
          fieldRow('business.distanceRentCost.tenant', voyage.rentHome),
          fieldRow('business.distanceRentCost.goodsName', voyage.goodsName),
          fieldRow('business.distanceRentCost.currency', voyage.currency),
          fieldRow('business.distanceRentCost.loadPort', voyage.loadPort),
          fieldRow('business.distanceRentCost.unloadPort', voyage.unloadPort),
          fieldRow('business.distanceRentCost.makePeople', voyage.makeUser),
          fieldRow('business.distanceRentCost.makeDate', voyage.makeDate),
          fieldRow('business.distanceRentCost.comment', voyage.remark),
        ],
        voyage.appendixId,
      ),
      {
        title: 'business.title.voyageTime',
        facts: [
          fieldRow('business.distanceRentCost.voyageStartTime', voyage.voyageStartDate),
          fieldRow('business.distanceRentCost.voyageEndTime', voyage.voyageEndDate),
          fieldRow('business.distanceRentCost.totalVoyageTime', voyage.voyageTotalTime, { ifZero: '--' }),
        ],
      },
      {
        title: 'business.title.oilCost',
        lines: details?.map((fuel) => ({
          title: fieldRow('', fuel.fuelName),
          rows: [
            amountRow(
              'business.distanceRentCost.oilDay',
              toNumber(voyage.voyageTotalTime) &&
                toNumber(fuel.voyageFuel) / toNumber(voyage.voyageTotalTime),
              `${tonne}/${t('business.timeStatistics.dayUnit')}`,
            ),
            amountRow('business.distanceRentCost.price', fuel.unitPrice, `${voyage.currency ?? ''}/${tonne}`),
            amountRow('business.distanceRentCost.voyageOil', fuel.voyageFuel, tonne),
            amountRow('business.distanceRentCost.totalFee', fuel.costTotal),
          ],
        })),
        action: {
          text: 'business.distanceRentCost.refuel',
          // Passes the ship, not the voyage, so the screen learns nothing about which voyage it
          // was opened from. Its name also stands in opens above; keep the two the same.
          run: () => openScreen('RefuelList', { vesselId: voyage.vesselId ?? '' }),
        },
      },
      {
        title: 'business.title.portFee',
        facts: [
          fieldRow('business.distanceRentCost.loadPortFee', voyage.loadCharges, { ifZero: '--' }),
          fieldRow('business.distanceRentCost.unloadPortFee', voyage.unloadCharges, { ifZero: '--' }),
          fieldRow('business.distanceRentCost.totalPortFee', voyage.chargesTotal, { ifZero: '--' }),
        ],
      },
      {
        title: 'business.title.freightIncome',
        facts: [
          amountRow('business.distanceRentCost.realLoad', voyage.actualLoadTon, tonne),
          amountRow('business.distanceRentCost.deficitCapsule', voyage.deficitTon, tonne),
          amountRow('business.distanceRentCost.charging', voyage.billTon, tonne),
          amountRow('business.distanceRentCost.freightPrice', voyage.freightUnitPrice),
          amountRow('business.distanceRentCost.deficitCapsuleFreight', voyage.deficitFreight),
          amountRow('business.distanceRentCost.lateFee', voyage.demurrage),
          amountRow('business.distanceRentCost.dispatchMoney', voyage.quickFee),
          amountRow('business.distanceRentCost.totalFreight', voyage.freightTotal),
          amountRow('business.distanceRentCost.totalIncome', voyage.incomeTotal),
        ],
      },
      {
        title: 'business.title.voyageIncome',
        facts: [
          amountRow('business.distanceRentCost.otherCost', voyage.otherCosts),
          amountRow('business.distanceRentCost.voyageCost', voyage.voyageCostTotal),
          amountRow('business.distanceRentCost.voyageIncome', voyage.voyageProfit),
          amountRow('business.distanceRentCost.rentDay', voyage.dailyRentLevel),
        ],
      },
    ]
  },
})
