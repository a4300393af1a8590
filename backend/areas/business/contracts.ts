import { byId, equals, notAfter, notBefore, pageOf } from '../../answers.ts'
import type { Area } from '../../area.ts'
import { dateInDays, voyageNumber } from '../../dates.ts'
import { bilingual } from '../../words.ts'
import { coalPorts, newBill, payeeFields } from './bills.ts'

const kinds = [
  ['自有船', '电煤', '内贸', '程租'],
  ['自有船', '电煤', '外贸', '程租'],
  ['自有船', '市场', '外贸', '期租'],
  ['外租船', '电煤', '内贸', '程租'],
  ['外租船', '电煤', '外贸', '期租'],
  ['自有船', '市场', '内贸', '程租'],
]

export const contracts: Area = (endpoints, fleet) => {
  const all = Array.from({ length: 23 }, (_, index) => {
    const [managementMode, businessType, tradeType, charterMode] = kinds[index % kinds.length]
    const bill = newBill(fleet, 'tenancy', index, managementMode === '自有船')
    return {
      ...bill,
      managementMode,
      businessType,
      tradeType,
      charterMode,
      contractSignDate: dateInDays(-12 - 9 * index),
      contractType: bilingual('标准合同', 'Standard form'),
      shipowner: bill.shipOwner,
      contractNature: bilingual('收入合同', 'Income'),
      paymentMode: bilingual(
        '租金每 15 天预付一次，于每期首日前 3 个银行工作日汇至船东指定账户；还船前最后一期按预计还船时间支付，多退少补。',
        'Hire is paid 15 days in advance, 3 banking days before each period begins. The last period is paid up to the expected redelivery and settled afterwards.',
      ),
    }
  })
  const termsFor = (info: (typeof all)[number]) => ({
    vesselName: info.vesselName,
    currency: info.currency,
    agent: bilingual('海信船舶经纪', 'Haixin Shipbrokers'),
    heavyOilUnitPrice: 4150,
    lightOilUnitPrice: 6820.5,
    chartererCommission: '3.75%',
    brokerageCommission: '1.25%',
    cevCost: 1500,
    scavengCost: 5000,
    middleScavengCost: 600,
    noLoadReward: 0,
    deliveryStartDate: dateInDays(8),
    deliveryEndDate: dateInDays(18),
    dailyRent: 98500,
    tonProportion: '±5%',
    removalCost: 20000,
    changePortCost: 35000,
    reductionLoadCost: null,
    enduranceCost: 12000,
    hkWaterwayTime: bilingual('2 小时', '2 hours'),
  })
  /** The first voyage has three ports, the second one. */
  const portCallsFor = (info: (typeof all)[number]) =>
    [0, 0, 0, 1].map((voyage, index) => ({
      id: `voyage-${voyage}`,
      vesselName: info.vesselName,
      voyNo: voyageNumber(dateInDays(), 40 + voyage),
      goodsName: bilingual('动力煤', 'Steam coal'),
      preparationTime: bilingual('96 小时', '96 hours'),
      freightRate: 38.5,
      demurrageRate: 45000,
      quickDispatchRate: 22500,
      portType: index % 3 ? bilingual('卸货港', 'Discharge') : bilingual('装货港', 'Loading'),
      loadRate: index ? bilingual('12000 吨/天', '12,000 t a day') : '',
      portName: coalPorts[index],
      remark: index ? '' : bilingual('等泊时间计入装卸时间', 'Waiting for a berth counts as laytime'),
    }))

  endpoints.get('/businessTenancyManagerInfo/query/getPageByCondition', (query) =>
    pageOf(all, query, {
      vesselId: equals('vesselId'),
      managementMode: equals('managementMode'),
      businessType: equals('businessType'),
      charterMode: equals('charterMode'),
      tradeType: equals('tradeType'),
      startSignDate: notBefore('contractSignDate'),
      endSignDate: notAfter('contractSignDate'),
      // The list for purchasers sends the same dates under these names.
      startMakeDate: notBefore('contractSignDate'),
      endMakeDate: notAfter('contractSignDate'),
    }),
  )
  endpoints.get('/businessTenancyManagerInfo/query/getTenancyManagerInfoById', ({ id }) => {
    const info = byId(all, id)
    return {
      info,
      tenancyAbstractInfo: termsFor(info),
      tenancyAccountInfo: payeeFields(all.indexOf(info)),
      tenancyVoyageDetailView: info.charterMode === '程租' ? portCallsFor(info) : [],
    }
  })
}
