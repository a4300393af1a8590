import { byId, text } from '../../answers.ts'
import type { Area } from '../../area.ts'
import { day, time } from '../../dates.ts'
import { say } from '../../words.ts'
import { accountOf, billOf, coalPorts, listOfBills } from './bills.ts'

/** Hire for ships over a time, and what single voyages cost. */
export const rents: Area = (endpoints, fleet) => {
  const kinds = [
    { path: 'businessPeriodRentCostInfo', own: true },
    { path: 'businessOtherPeriodRentCostInfo', own: false },
  ]
  for (const { path, own } of kinds) {
    const all = Array.from({ length: 9 }, (_, index) => ({
      ...billOf(fleet, path, index, own),
      initVoyNo: `V26${30 - index}`,
      endVoyNo: index ? `V26${32 - index}` : '',
      periodRentNo: `QZ2026${String(40 - index).padStart(3, '0')}`,
      contractNature: ['收入', '支出'][index % 2],
      rent: index === 3 ? 0 : 2850450.5 - 1000 * index,
      status: index ? say('已确认', 'Confirmed') : say('待确认', 'To be confirmed'),
      approveStatus: index ? '' : say('审核中', 'In approval'),
      ifLast: index % 3 ? 0 : 1,
      handShipPlace: coalPorts[index % 5],
      handShipTimeLt: time(900 + 100 * index),
      handShipTimeGmt: time(908 + 100 * index),
      returnShipPlace: index ? coalPorts[(index + 2) % 5] : '',
      returnShipTimeLt: index ? time(180 + 100 * index) : '',
      returnShipTimeGmt: index ? time(188 + 100 * index) : '',
      localRate: 1,
    }))
    const period = (rentType: string, days: number, rent: number, lossRent: number) => ({
      rentType,
      dailyRent: 98500,
      startTime: time(24 * (days + 4)),
      endTime: time(96),
      days,
      rent,
      lossRent,
    })
    endpoints.get(`/${path}/query/getPageByCondition`, listOfBills(all, 'contractNature'))
    endpoints.get(`/${path}/query/getPeriodRentCostInfoById`, ({ id }) => {
      const info = byId(all, id)
      return {
        info,
        periodCurrentRentView: {
          rentDays: 30,
          rents: 2955000,
          stopRentDays: 1.75,
          currentRent: 2782625,
          periodCurrentRentInfoList: [
            period('1', 15, 1477500, 0),
            period('2', 1.25, 0, 123125),
            period('1', 15, 1477500, 0),
            period('2', 0.5, 0, 49250),
          ],
        },
        periodRentCalculationInfoList: [
          {
            id: '1',
            costItem: say('租金', 'Hire'),
            base: '98500',
            parameter: 30,
            debtor: 2955000,
            lender: null,
            remark: '',
          },
          {
            id: '2',
            costItem: say('停租扣减', 'Off-hire deduction'),
            base: '98500',
            parameter: 1.75,
            debtor: 0,
            lender: 172375,
            remark: say('主机检修，双方确认', 'Main engine repair, agreed by both'),
          },
        ],
        accountInfo: accountOf(all.indexOf(info)),
      }
    })
  }

  const voyages = Array.from({ length: 11 }, (_, index) => ({
    ...billOf(fleet, 'voyage-cost', index),
    voyageRentchengNo: `HC2026${String(50 - index).padStart(3, '0')}`,
    goodsName: say('动力煤', 'Steam coal'),
    loadPort: coalPorts[index % 3],
    unloadPort: coalPorts[3 + (index % 2)],
    status: index ? say('已确认', 'Confirmed') : say('待确认', 'To be confirmed'),
    approveStatus: index ? '' : say('审核中', 'In approval'),
    voyageStartDate: day(-15 - 9 * index),
    voyageEndDate: day(-3 - 9 * index),
    // One voyage has no days yet.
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
    voyageCostTotal: 1588300.5,
    voyageProfit: -46703.82,
    dailyRentLevel: index === 2 ? 0 : 95340,
  }))
  endpoints.get('/businessVoyageRentchengCostInfo/query/getPageByCondition', listOfBills(voyages))
  endpoints.get('/businessVoyageRentchengCostInfo/query/getVoyageRentchengCostInfoById', ({ id }) => ({
    info: byId(voyages, id),
    details: [
      {
        id: '1',
        fuelName: say('重油', 'Heavy fuel oil'),
        voyageFuel: 300,
        unitPrice: 4150,
        costTotal: 1245000,
      },
      {
        id: '2',
        fuelName: say('轻油', 'Marine gas oil'),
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
          voyageNumber: 'V2640',
          oilName: say('重油 180CST', 'Heavy fuel oil 180 CST'),
          applyFuelDate: day(-16),
          purchaseQuantity: 420,
          unitPrice: 4150,
          currency: 'CNY',
          subTotal: 1743000,
        },
        {
          id: `${text(vesselId)}-${index}-1`,
          voyageNumber: '',
          oilName: say('轻油', 'Marine gas oil'),
          applyFuelDate: day(-41),
          purchaseQuantity: 35.5,
          unitPrice: null,
          currency: 'CNY',
          subTotal: '',
        },
      ]),
  )
}
