import { randomUUID } from 'node:crypto'
import { text } from '../../answers.ts'
import type { Area } from '../../area.ts'
import { type Entries, optionList } from '../../entries.ts'
import { serviceTypes } from '../../fleet/providers.ts'
import { units } from '../../fleet/stores.ts'
import { costSubjects } from '../../fleet/subjects.ts'
import { bilingual } from '../../words.ts'

// The option lists that many forms and filters use.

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
  // The spelling is the server's.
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
    ['RESIGNED', '离职', 'Left the company'],
  ],
}

/** Users can add entries to these lists. */
const dropDowns = {
  MEASUREMENT_UNIT: Object.values(units).map((unit) => unit.measurementUnit),
  // The spelling is the server's.
  NAVAGATION_METER: [
    bilingual('张', 'sheet'),
    bilingual('册', 'volume'),
    bilingual('份', 'copy'),
    bilingual('项', 'item'),
    bilingual('件', 'pc'),
  ],
  CHECK_TEMP_CONTENT_TYPE: [
    bilingual('机舱', 'Engine room'),
    bilingual('甲板', 'Deck'),
    bilingual('驾驶台', 'Bridge'),
    bilingual('生活区', 'Accommodation'),
  ],
}

export const lookups: Area = (endpoints) => {
  endpoints.get(
    '/parameterCompany/query/parameterTenant',
    optionList(parameters, ([parameterKey, parameterValue, parameterValueEn]) => ({
      parameterKey,
      parameterValue,
      parameterValueEn,
    })),
  )
  endpoints.get(
    '/enums/query/getEnumsList',
    optionList(
      enumerations,
      ([enumKey, enumValue, enumEnValue]) => ({ enumKey, enumValue, enumEnValue }),
      'enumCode',
    ),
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
  endpoints.post('/customDropDown/api/saveAdd', (body) => {
    const id = text(body.id) || randomUUID()
    const entry = {
      id,
      constCode: text(body.constCode),
      constKey: text(body.constKey) || id,
      constValue: text(body.constValue),
    }
    entries = body.id ? entries.map((entry) => (entry.id === id ? entry : entry)) : [...entries, entry]
  })
  endpoints.post('/customDropDown/api/saveDelete', ({ id }) => {
    entries = entries.filter((entry) => entry.id !== id)
  })

  endpoints.get('/financeCostSubject/query/getListByCondition', () => costSubjects)
}
