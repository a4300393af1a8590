import { byId } from '../../answers.ts'
import type { Area } from '../../area.ts'
import { timeHoursAgo } from '../../dates.ts'
import { bilingual } from '../../words.ts'
import { accountOf, billOf, coalPorts, listOfBills } from './bills.ts'

/** Confirmed bills have the state 2003. */
const states = [
  {
    statusFlag: '2001',
    status: bilingual('待确认', 'To be confirmed'),
    approveStatus: bilingual('审核中', 'In approval'),
  },
  { statusFlag: '2003', status: bilingual('已确认', 'Confirmed'), approveStatus: '' },
]

/** Bills for the freight of single voyages. */
export const freight: Area = (endpoints, fleet) => {
  const kinds = [
    { path: 'businessForeignTradeCostInfo', detail: 'getForeignTradeCostInfoById', own: true },
    { path: 'businessMarketRentchengCostInfo', detail: 'getMarketRentchengCostInfoById', own: true },
    { path: 'businessOtherRentchengCostInfo', detail: 'getMarketRentchengCostInfoById', own: false },
  ]
  for (const { path, detail, own } of kinds) {
    const freightRate = 38.5
    const all = Array.from({ length: 14 }, (_, index) => ({
      ...billOf(fleet, path, index, own),
      foreignTradeNo: `YF2026${String(60 - index).padStart(3, '0')}`,
      marketRentchengNo: `CZ2026${String(60 - index).padStart(3, '0')}`,
      freightTypeId: index % 2 ? '2' : '1',
      freightType: index % 2 ? 'BALANCE FREIGHT' : 'OCEAN FREIGHT',
      freight: index === 2 ? 0 : freightRate * (47640 - 1000 * index),
      ...states[index % 3 ? 1 : 0],
    }))
    endpoints.get(`/${path}/query/getPageByCondition`, listOfBills(all, 'freightTypeId'))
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
        accountInfo: accountOf(all.indexOf(info)),
      }
    })
  }

  // Along the coast own ships and chartered ones have lists of their own, but one detail.
  const domestic = (own: boolean) =>
    Array.from({ length: own ? 12 : 7 }, (_, index) => ({
      ...billOf(fleet, own ? 'domestic-own' : 'domestic-chartered', index, own),
      contractNature: own || index === 1 ? '' : ['收入', '支出'][index % 2],
      totalCost: (46850.2 - 300 * index) * (32.4 + 1.35) - 67500,
      loadPort: coalPorts[index % 3],
      unloadPort: coalPorts[3 + (index % 2)],
      freightVolume: 46850.2 - 300 * index,
      settlementRate: 32.4,
      fuelLinkagePrice: index % 2 ? null : 4380,
    }))
  const [owned, chartered] = [domestic(true), domestic(false)]
  endpoints.get('/businessDomesticTradeCostInfo/query/getPageByCondition', listOfBills(owned))
  endpoints.get(
    '/businessOtherTradeCostInfo/query/getPageByCondition',
    listOfBills(chartered, 'contractNature'),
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
      domesticTradeVoyageDetails: events.map(([navigationDynamics, portType, portName, ago], place) => ({
        id: String(place),
        navigationDynamics,
        portType,
        portName,
        businessTime: timeHoursAgo(ago + 24 * 9 * index),
        remark: '',
      })),
      parameterInfo: {
        loadTime: 2.5,
        unloadTime: 0,
        handTotal: 2.5,
        allowableTime: 4,
        efficiencyTime: null,
        rate: 45000,
        linkageTariff: 1.35,
      },
      // What a voyage didn't have stands as nothing, in each of the ways that the server has for it.
      costTotalInfo: {
        basicFreight: info.freightVolume * 32.4,
        efficiencyLinkageFreight: -67500,
        fuelLinkageCost: info.freightVolume * 1.35,
        removalCost: '',
        changePortCost: null,
        reductionLoadCost: 0,
      },
      accountInfo: accountOf(info.id.length),
    }
  })
}
