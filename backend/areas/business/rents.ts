import { byId, text } from '../../answers.ts'
import type { Area } from '../../area.ts'
import { dateInDays, documentNumber, timeHoursAgo, voyageNumber } from '../../dates.ts'
import { bilingual } from '../../words.ts'
import { coalPorts, listBills, newBill, payeeFields } from './bills.ts'

/** Bills for time charters, and the costs of voyage charters. */
export const rents: Area = (endpoints, fleet) => {
  const kinds = [
    { path: 'businessPeriodRentCostInfo', isOwnShip: true },
    { path: 'businessOtherPeriodRentCostInfo', isOwnShip: false },
  ]
  for (const { path, isOwnShip } of kinds) {
    const dailyHireFor = (index: number) => 98500 - 500 * index
    const all = Array.from({ length: 9 }, (_, index) => ({
      ...newBill(fleet, path, index, isOwnShip),
      initVoyNo: voyageNumber(dateInDays(-2 - 9 * index), 30 - index),
      endVoyNo: index ? voyageNumber(dateInDays(-2 - 9 * index), 32 - index) : '',
      periodRentNo: documentNumber('QZ', dateInDays(-2 - 9 * index), 40 - index),
      contractNature: ['收入', '支出'][index % 2],
      rent: 28.25 * dailyHireFor(index),
      status: index ? bilingual('已确认', 'Confirmed') : bilingual('待确认', 'To be confirmed'),
      approveStatus: index ? '' : bilingual('审核中', 'In approval'),
      ifLast: index % 3 ? 0 : 1,
      handShipPlace: coalPorts[index % 5],
      handShipTimeLt: timeHoursAgo(24 * (34 + 9 * index)),
      handShipTimeGmt: timeHoursAgo(24 * (34 + 9 * index) + 8),
      returnShipPlace: index ? coalPorts[(index + 2) % 5] : '',
      returnShipTimeLt: index ? timeHoursAgo(24 * (4 + 9 * index)) : '',
      returnShipTimeGmt: index ? timeHoursAgo(24 * (4 + 9 * index) + 8) : '',
      localRate: 1,
    }))
    endpoints.get(`/${path}/query/getPageByCondition`, listBills(all, 'contractNature'))
    endpoints.get(`/${path}/query/getPeriodRentCostInfoById`, ({ id }) => {
      const info = byId(all, id)
      const index = all.indexOf(info)
      const dailyRent = dailyHireFor(index)
      /** Type "1": days on hire, "2": off-hire days, which are deducted. */
      const period = (rentType: '1' | '2', days: number, endedDaysAgo: number) => ({
        rentType,
        dailyRent,
        startTime: timeHoursAgo(24 * (days + endedDaysAgo + 9 * index)),
        endTime: timeHoursAgo(24 * (endedDaysAgo + 9 * index)),
        days,
        rent: rentType === '1' ? days * dailyRent : 0,
        lossRent: rentType === '2' ? days * dailyRent : 0,
      })
      return {
        info,
        periodCurrentRentView: {
          rentDays: 30,
          rents: 30 * dailyRent,
          stopRentDays: 1.75,
          currentRent: 28.25 * dailyRent,
          periodCurrentRentInfoList: [
            period('1', 15, 19),
            period('2', 1.25, 22),
            period('1', 15, 4),
            period('2', 0.5, 6),
          ],
        },
        periodRentCalculationInfoList: [
          {
            id: '1',
            costItem: bilingual('租金', 'Hire'),
            base: `${dailyRent}`,
            parameter: 30,
            debtor: 30 * dailyRent,
            lender: null,
            remark: '',
          },
          {
            id: '2',
            costItem: bilingual('停租扣减', 'Off-hire deduction'),
            base: `${dailyRent}`,
            parameter: 1.75,
            debtor: 0,
            lender: 1.75 * dailyRent,
            remark: bilingual('主机检修，双方确认', 'Main engine repair, agreed by both'),
          },
        ],
        accountInfo: payeeFields(index),
      }
    })
  }

  const voyages = Array.from({ length: 11 }, (_, index) => ({
    ...newBill(fleet, 'voyage-cost', index),
    voyageRentchengNo: documentNumber('HC', dateInDays(-2 - 9 * index), 50 - index),
    goodsName: bilingual('动力煤', 'Steam coal'),
    loadPort: coalPorts[index % 3],
    unloadPort: coalPorts[3 + (index % 2)],
    status: index ? bilingual('已确认', 'Confirmed') : bilingual('待确认', 'To be confirmed'),
    approveStatus: index ? '' : bilingual('审核中', 'In approval'),
    voyageStartDate: dateInDays(-15 - 9 * index),
    voyageEndDate: dateInDays(-3 - 9 * index),
    voyageTotalTime: index === 1 ? 0 : 12,
    loadCharges: 86500,
    unloadCharges: 91200.5,
    chargesTotal: 177700.5,
    actualLoadTon: 46850.2,
    deficitTon: 35.5,
    billTon: 46885.7,
    freightUnitPrice: 32.4,
    deficitFreight: 1150.2,
    demurrage: 0,
    quickFee: 22500,
    freightTotal: 1519096.68,
    incomeTotal: 1541596.68,
    otherCosts: 38000,
    voyageCostTotal: 1586197.7,
    voyageProfit: -44601.02,
    dailyRentLevel: index === 1 ? 0 : -3716.75,
  }))
  endpoints.get('/businessVoyageRentchengCostInfo/query/getPageByCondition', listBills(voyages))
  endpoints.get('/businessVoyageRentchengCostInfo/query/getVoyageRentchengCostInfoById', ({ id }) => ({
    info: byId(voyages, id),
    details: [
      {
        id: '1',
        fuelName: bilingual('重油', 'Heavy fuel oil'),
        voyageFuel: 300,
        unitPrice: 4150,
        costTotal: 1245000,
      },
      {
        id: '2',
        fuelName: bilingual('轻油', 'Marine gas oil'),
        voyageFuel: 18.4,
        unitPrice: 6820.5,
        costTotal: 125497.2,
      },
    ],
  }))

  endpoints.get('/purchaseOilSettleInfo/query/getOilSettleInfos', ({ vesselId }) =>
    fleet.ships
      .filter((ship) => ship.vesselId === text(vesselId) && ship !== fleet.ships.at(-1))
      .flatMap((_, index) => [
        {
          id: `${text(vesselId)}-${index}`,
          voyageNumber: voyageNumber(dateInDays(-16), 40),
          oilName: bilingual('重油 180CST', 'Heavy fuel oil 180 CST'),
          applyFuelDate: dateInDays(-16),
          purchaseQuantity: 420,
          unitPrice: 4150,
          currency: 'CNY',
          subTotal: 1743000,
        },
        {
          id: `${text(vesselId)}-${index}-1`,
          voyageNumber: '',
          oilName: bilingual('轻油', 'Marine gas oil'),
          applyFuelDate: dateInDays(-41),
          purchaseQuantity: 35.5,
          unitPrice: null,
          currency: 'CNY',
          subTotal: '',
        },
      ]),
  )
}
