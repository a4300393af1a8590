import { randomUUID } from 'node:crypto'
import { text } from '../../answers.ts'
import type { Area } from '../../area.ts'
import { serviceTypes } from '../../fleet/providers.ts'

// What a company sets up for itself, and what its lists and forms offer.

type Entries = readonly (readonly [key: string, value: string, english: string])[]

const parameters: { [constCode: string]: Entries } = {
  WORK_WAY: [
    ['1', '定时', 'By running hours'],
    ['2', '定期', 'Periodic'],
    ['3', '临时', 'Interim'],
  ],
  DEVICE_LEVEL: [
    ['1', '关键设备', 'Critical'],
    ['2', '重要设备', 'Important'],
    ['3', '一般设备', 'Ordinary'],
  ],
  // The server spells this one so.
  MAITAIN_CHECK_TYPE: [
    ['safety', '安全检查', 'Safety inspection'],
    ['pollution', '防污染检查', 'Pollution prevention inspection'],
    ['hull', '船体结构检查', 'Hull inspection'],
  ],
  CURRENCY: [
    ['CNY', '人民币', 'CNY'],
    ['USD', '美元', 'USD'],
  ],
  INVOICE_FLAG: [
    ['1', '增值税专用发票', 'Special VAT invoice'],
    ['2', '增值税普通发票', 'Ordinary VAT invoice'],
    ['3', '形式发票', 'Proforma invoice'],
  ],
  SETTLEMENT_FLAG: [
    ['1', '月结', 'Monthly'],
    ['2', '货到付款', 'On delivery'],
    ['3', '预付', 'In advance'],
  ],
  SERVICER_SERVICE_TYPE: serviceTypes,
}

const enumerations: { [enumCode: string]: Entries } = {
  SEAFARER_STATUS: [
    ['ONTHEJOB', '在船', 'On board'],
    ['ON_LEAVE', '公休', 'On leave'],
    ['STANDBY', '待派', 'Standby'],
    ['TRAINING', '培训', 'In training'],
  ],
}

/** The lists that users add to. */
const dropDowns = {
  MEASUREMENT_UNIT: ['件', '套', '只', '千克', '升', '米'],
  // The server spells this one so.
  NAVAGATION_METER: ['张', '册', '份'],
  CHECK_TEMP_CONTENT_TYPE: ['机舱', '甲板', '驾驶台', '生活区'],
}

/** What stands for one state of a purchase document; `handling` is "1" while it waits for somebody, "2" after that. */
const state = (status: string, statusName: string, statusNameEn: string, handling: '1' | '2') => ({
  status,
  statusName,
  statusNameEn,
  handling,
})
/** The states of the purchase documents, by the kind of document. */
export const purchaseStates = {
  enquiry: [
    state('1', '待询价', 'To be sent', '1'),
    state('2', '询价中', 'Enquiring', '2'),
    state('3', '已截止', 'Closed', '2'),
  ],
  quotes: [
    state('1', '待报价', 'To be quoted', '1'),
    state('2', '已报价', 'Quoted', '2'),
    state('3', '未中标', 'Not chosen', '2'),
  ],
  parity: [
    state('1', '待比价', 'To be compared', '1'),
    state('2', '审核中', 'In approval', '1'),
    state('3', '已退回', 'Returned', '1'),
    state('4', '已完成', 'Completed', '2'),
  ],
  purchas: [
    state('1', '待提交', 'To be submitted', '1'),
    state('2', '审核中', 'In approval', '1'),
    state('3', '已退回', 'Returned', '1'),
    state('4', '待供货', 'To be delivered', '2'),
    state('5', '已完成', 'Completed', '2'),
  ],
  bill: [
    state('1', '待提交', 'To be submitted', '1'),
    state('2', '审核中', 'In approval', '1'),
    state('3', '已退回', 'Returned', '1'),
    state('4', '待付款', 'To be paid', '2'),
    state('5', '已付款', 'Paid', '2'),
  ],
}

const subject = (id: string, subjectName: string, ...children: object[]) => ({ id, subjectName, children })
const costSubjects = [
  subject(
    'maintenance',
    '船舶维护费',
    subject(
      'spares',
      '备件费',
      subject('spares-main', '主机备件'),
      subject('spares-auxiliary', '副机备件'),
      subject('spares-deck', '甲板机械备件'),
    ),
    subject('stores', '物料费', subject('stores-deck', '甲板物料'), subject('stores-engine', '机舱物料')),
    subject('repairs', '修理费', subject('repairs-voyage', '航修费'), subject('repairs-yard', '厂修费')),
  ),
  subject(
    'operation',
    '营运费用',
    subject('fuel', '燃润料费', subject('fuel-oil', '燃油费'), subject('fuel-lube', '润滑油费')),
    subject('charts', '航海资料费'),
  ),
]

export const lookups: Area = (endpoints) => {
  endpoints.get('/parameterCompany/query/parameterTenant', ({ constCode }) =>
    (parameters[text(constCode)] ?? []).map(([parameterKey, parameterValue, parameterValueEn]) => ({
      parameterKey,
      parameterValue,
      parameterValueEn,
    })),
  )
  endpoints.get('/enums/query/getEnumsList', ({ enumCode }) =>
    (enumerations[text(enumCode)] ?? []).map(([enumKey, enumValue, enumEnValue]) => ({
      enumKey,
      enumValue,
      enumEnValue,
    })),
  )

  let entries = Object.entries(dropDowns).flatMap(([constCode, values]) =>
    values.map((constValue, index) => ({
      id: `${constCode}-${index + 1}`,
      constCode,
      constKey: String(index + 1),
      constValue,
    })),
  )
  endpoints.get('/customDropDown/query/customDropDown', ({ constCode }) =>
    entries.filter((entry) => entry.constCode === constCode),
  )
  endpoints.post('/customDropDown/api/saveAdd', (asked) => {
    const id = text(asked.id) || randomUUID()
    const entry = {
      id,
      constCode: text(asked.constCode),
      constKey: text(asked.constKey) || id,
      constValue: text(asked.constValue),
    }
    entries = asked.id ? entries.map((one) => (one.id === id ? entry : one)) : [...entries, entry]
  })
  endpoints.post('/customDropDown/api/saveDelete', ({ id }) => {
    entries = entries.filter((entry) => entry.id !== id)
  })

  endpoints.get('/purchaseParameterStatus/query/selectList', ({ queryMode, queryType }) => {
    const states = Object.entries(purchaseStates).find(([kind]) => kind === queryMode)?.[1] ?? []
    const handling = text(queryType)
    return handling === '1' || handling === '2' ? states.filter((one) => one.handling === handling) : states
  })
  endpoints.get('/financeCostSubject/query/getListByCondition', () => costSubjects)
}
