import { byId, equals, notAfter, notBefore, pageOf } from '../../answers.ts'
import type { Area } from '../../area.ts'
import { dateInDays, documentNumber } from '../../dates.ts'
import { bilingual } from '../../words.ts'
import { coalPorts, newBill, payeeFields } from './bills.ts'

const indexes = [
  ['coast', bilingual('沿海煤炭运价指数', 'Coastal coal freight')],
  ['qinhuangdao', bilingual('秦皇岛至上海（4～5 万吨）', 'Qinhuangdao to Shanghai (40,000 to 50,000 t)')],
  ['panamax', bilingual('巴拿马型租金', 'Panamax hire')],
]

const weekday = (fromToday: number) => {
  const format = (language: string) =>
    new Date(dateInDays(fromToday)).toLocaleDateString(language, { weekday: 'long', timeZone: 'UTC' })
  return bilingual(format('zh-CN'), format('en-US'))
}

/** Demurrage, port charges and the freight indexes. */
export const ports: Area = (endpoints, fleet) => {
  const stays = Array.from({ length: 13 }, (_, index) => {
    const { contractNo, voyNo, rentHome, appendixId, ...bill } = newBill(fleet, 'demurrage', index)
    const isLate = index % 2 === 0
    return {
      ...bill,
      billNo: documentNumber('ZQ', bill.makeDate, 30 - index),
      voyageNumber: voyNo,
      contract: contractNo,
      charterer: rentHome,
      portTypeId: ['2', '3', ''][index % 3],
      portName: coalPorts[index % 5],
      country: bilingual('中国', 'China'),
      costTypeId: isLate ? '0' : '1',
      costType: isLate ? bilingual('滞期', 'Demurrage') : bilingual('速遣', 'Despatch'),
      freight: isLate ? 22500 : -11250.25,
      statusFlag: '1',
      status: bilingual('已完成', 'Completed'),
      demurrageRate: 45000,
      dispatchRate: '22500.5',
      goods: bilingual('动力煤', 'Steam coal'),
      freightVolume: isLate ? '45833.3' : '42916.7',
      loadingRate: isLate ? 40000 : 20000,
      appendFlag: appendixId,
      allowTakeUpTime: isLate ? '1d 03:30' : '2d 03:30',
      realTakeUpTime: '1d 15:30',
      demurrageTime: isLate ? '0d 12:00' : '',
      dispatchTime: isLate ? '' : '0d 12:00',
      demurrageFee: isLate ? 22500 : 0,
      dispatchFee: isLate ? null : '-11250.25',
    }
  })
  endpoints.get('/businessDemurrageInfo/query/getPageByCondition', (query) =>
    pageOf(stays, query, {
      vesselId: equals('vesselId'),
      costTypeId: equals('costTypeId'),
      portTypeId: equals('portTypeId'),
      startDate: notBefore('makeDate'),
      endDate: notAfter('makeDate'),
    }),
  )
  endpoints.get('/businessDemurrageInfo/query/getOneById', ({ id }) => {
    const info = byId(stays, id)
    const daysAgo = 9 * stays.indexOf(info)
    const account = payeeFields(0)
    return {
      info: {
        ...info,
        linkMan: account.contacts,
        linkPhone: account.contactNumber,
        payee: account.payeeName,
        payeeSwift: account.payeeSwift,
        payeeAdress: account.payeeAddress,
        bankAccount: account.receiveAccountNumber,
        bankName: account.receiveOpenBank,
        bankAdress: account.receiveAddress,
      },
      timeDetails: [
        [9, '14:10', bilingual('抵达锚地', 'Arrived at the anchorage'), ''],
        [
          9,
          '16:00',
          bilingual('递交准备就绪通知书', 'Notice of readiness tendered'),
          bilingual('港方次日接受', 'Accepted the next day'),
        ],
        [5, '07:30', bilingual('靠妥', 'All fast'), ''],
      ].map(([days, clock, navigationDynamics, remark], index) => ({
        id: String(index),
        navigationDynamics,
        navigationTime: `${dateInDays(-daysAgo - Number(days))} ${clock}:00`,
        remark,
      })),
      details: [0, 1, 2].map((index) => ({
        id: String(index),
        feeTime: dateInDays(index - 8 - daysAgo),
        week: weekday(index - 8 - daysAgo),
        startTime: index ? '00:00' : '08:30',
        endTime: '24:00',
        rate: index === 1 ? 0 : 100,
        consumeTime: ['0d 15:30', '', '1d 00:00'][index],
        totalTime: ['0d 15:30', '0d 15:30', '1d 15:30'][index],
        remark: index === 1 ? bilingual('大风，除外', 'Gale, excepted') : '',
      })),
    }
  })

  const charges = Array.from({ length: 12 }, (_, index) => {
    const { voyNo, ...bill } = newBill(fleet, 'port-charges', index)
    const isOpen = index % 3 === 0
    return {
      ...bill,
      voyageNumber: voyNo,
      totalPrice: 177700.5,
      taxTotalPrice: 177700.5,
      exchangeRate: 1,
      statusFlag: isOpen ? '6000' : '6003',
      status: isOpen ? bilingual('待确认', 'To be confirmed') : bilingual('已完成', 'Completed'),
    }
  })
  endpoints.get('/businessPortChargesInfo/query/getPageByCondition', (query) =>
    pageOf(charges, query, {
      vesselId: equals('vesselId'),
      statusFlag: equals('statusFlag'),
      startDate: notBefore('makeDate'),
      endDate: notAfter('makeDate'),
    }),
  )
  endpoints.get('/businessPortChargesInfo/query/getOneById', ({ id }) => ({
    info: byId(charges, id),
    details: [
      {
        id: '1',
        portName: coalPorts[0],
        portType: bilingual('装货港', 'Loading'),
        agentName: bilingual('秦港船务代理', 'Qingang Shipping Agency'),
        childs: [
          { itemName: bilingual('代理费', 'Agency fee'), fee: 8500 },
          { itemName: bilingual('引航费', 'Pilotage'), fee: '36200.5' },
          { itemName: bilingual('拖轮费（含夜间附加）', 'Tugs (with night surcharge)') },
        ],
        total: '44700.5',
        appendixFlag: fleet.files.addSamples('代理账单.pdf'),
        comment: '',
      },
      {
        id: '2',
        portName: coalPorts[3],
        portType: bilingual('卸货港', 'Discharge'),
        agentName: '',
        total: 133000,
        comment: bilingual('费用待代理补充明细', 'The agent is still to send the items'),
      },
    ],
  }))

  endpoints.get('/businessShippingIndex/query/getShippingIndex', () =>
    indexes.map(([id, itemName]) => ({ id, itemName })),
  )
  endpoints.get('/businessShippingIndexInfo/query/getShippingIndex', ({ startDate, endDate }) => {
    const row = (id: string, compId: string, indexDate: string, index: number) => ({
      id,
      compId,
      indexDate,
      remark: index ? '' : bilingual('大风后运力偏紧', 'Tonnage is short after the gale'),
      details: [
        { itemId: 'coast', index: 712.4 + index },
        { itemId: 'qinhuangdao', index: index === 1 ? 0 : 24.6 },
        ...(index === 2 ? [] : [{ itemId: 'panamax', index: 13250 }]),
      ],
    })
    const weeklyDates = Array.from({ length: 12 }, (_, week) => `${dateInDays(-7 * week - 1)} 00:00:00`)
    const requestedDates = weeklyDates.filter(
      (date) => date.slice(0, 10) >= String(startDate) && date.slice(0, 10) <= String(endDate),
    )
    if (!requestedDates.length) return []
    return [
      row('average', '', '', 3),
      ...requestedDates.map((date, index) => row(`index-${date}`, fleet.company.compId, date, index)),
    ]
  })
}
