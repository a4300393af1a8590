import { byId } from '../../answers.ts'
import type { Area } from '../../area.ts'
import { dateInDays, documentNumber, timeHoursAgo } from '../../dates.ts'
import { bilingual } from '../../words.ts'
import { coalPorts, listBills, newBill, payeeFields } from './bills.ts'

const states = [
  {
    statusFlag: '2001',
    status: bilingual('待确认', 'To be confirmed'),
    approveStatus: bilingual('审核中', 'In approval'),
  },
  { statusFlag: '2003', status: bilingual('已确认', 'Confirmed'), approveStatus: '' },
]

export const freight: Area = (endpoints, fleet) => {
  const kinds = [
    { path: 'businessForeignTradeCostInfo', detail: 'getForeignTradeCostInfoById', isOwnShip: true },
    { path: 'businessMarketRentchengCostInfo', detail: 'getMarketRentchengCostInfoById', isOwnShip: true },
    { path: 'businessOtherRentchengCostInfo', detail: 'getMarketRentchengCostInfoById', isOwnShip: false },
  ]
  for (const { path, detail, isOwnShip } of kinds) {
    const freightRate = 38.5
    const all = Array.from({ length: 14 }, (_, index) => ({
      ...newBill(fleet, path, index, isOwnShip),
      foreignTradeNo: documentNumber('YF', dateInDays(-2 - 9 * index), 60 - index),
      marketRentchengNo: documentNumber('CZ', dateInDays(-2 - 9 * index), 60 - index),
      freightTypeId: index % 2 ? '2' : '1',
      freightType: index % 2 ? 'BALANCE FREIGHT' : 'OCEAN FREIGHT',
      freight: index === 2 ? 0 : freightRate * (47640 - 1000 * index),
      ...states[index % 3 ? 1 : 0],
    }))
    endpoints.get(`/${path}/query/getPageByCondition`, listBills(all, 'freightTypeId'))
    endpoints.get(`/${path}/query/${detail}`, ({ id }) => {
      const info = byId(all, id)
      const freightVolume = info.freight / freightRate
      return {
        info,
        parameterInfo: {
          freightRate,
          freightVolume,
          collectionRatio: 95,
          deficitTon: 35.5,
          deficitVolume: 35.5,
          deficitFreight: 1366.75,
          freightTotal: info.freight,
          pay: 0,
          demurrage: -12500,
          dispatchCost: null,
          localRate: 1,
        },
        costCalculationInfoList: [
          {
            id: '1',
            costDescription: bilingual('海运费', 'Ocean freight'),
            calculationFormula: `${freightVolume} × ${freightRate} × 95%`,
            debtor: 0.95 * info.freight,
            lender: 0,
            remark: '',
          },
          {
            id: '2',
            costDescription: bilingual('滞期费', 'Demurrage'),
            calculationFormula: '',
            debtor: null,
            lender: 12500,
            remark: bilingual('按装卸时间事实记录结算', 'By the statement of facts'),
          },
        ],
        accountInfo: payeeFields(all.indexOf(info)),
      }
    })
  }

  // In domestic trade, own and chartered ships have separate lists, but the same detail endpoint.
  const domestic = (isOwnShip: boolean) =>
    Array.from({ length: isOwnShip ? 12 : 7 }, (_, index) => ({
      ...newBill(fleet, isOwnShip ? 'domestic-own' : 'domestic-chartered', index, isOwnShip),
      contractNature: isOwnShip || index === 1 ? '' : ['收入', '支出'][index % 2],
      totalCost: (46850.2 - 300 * index) * (32.4 + 1.35) - 67500,
      loadPort: coalPorts[index % 3],
      unloadPort: coalPorts[3 + (index % 2)],
      freightVolume: 46850.2 - 300 * index,
      settlementRate: 32.4,
      fuelLinkagePrice: index % 2 ? null : 4380,
    }))
  const [owned, chartered] = [domestic(true), domestic(false)]
  endpoints.get('/businessDomesticTradeCostInfo/query/getPageByCondition', listBills(owned))
  endpoints.get(
    '/businessOtherTradeCostInfo/query/getPageByCondition',
    listBills(chartered, 'contractNature'),
  )
  endpoints.get('/businessDomesticTradeCostInfo/query/getDomesticTradeCostInfoById', ({ id }) => {
    const info = byId([...owned, ...chartered], id)
    const index = Math.max(owned.indexOf(info), chartered.indexOf(info))
    const events = [
      [
        bilingual('抵达装港锚地', 'Arrived at the anchorage'),
        bilingual('装货港', 'Loading'),
        info.loadPort,
        190,
      ],
      [bilingual('开始装货', 'Loading began'), bilingual('装货港', 'Loading'), info.loadPort, 160],
      [bilingual('卸完离泊', 'Left the berth'), '', info.unloadPort, 20],
    ] as const
    return {
      info,
      domesticTradeVoyageDetails: events.map(
        ([navigationDynamics, portType, portName, hoursAgo], eventIndex) => ({
          id: String(eventIndex),
          navigationDynamics,
          portType,
          portName,
          businessTime: timeHoursAgo(hoursAgo + 24 * 9 * index),
          remark: '',
        }),
      ),
      parameterInfo: {
        loadTime: 2.5,
        unloadTime: 0,
        handTotal: 2.5,
        allowableTime: 4,
        efficiencyTime: null,
        rate: 45000,
        linkageTariff: 1.35,
      },
      // For missing costs the server sends `null` or 0.
      costTotalInfo: {
        basicFreight: info.freightVolume * 32.4,
        efficiencyLinkageFreight: -67500,
        fuelLinkageCost: info.freightVolume * 1.35,
        removalCost: '',
        changePortCost: null,
        reductionLoadCost: 0,
      },
      accountInfo: payeeFields(info.id.length),
    }
  })
}
