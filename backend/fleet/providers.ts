import { say } from '../words.ts'

export interface Provider {
  servicerId: string
  servicerName: string
  servicerEnName: string
  /** Keys of the company parameter "SERVICER_SERVICE_TYPE", and their names as one text. */
  serviceTypeIds: string[]
  serviceTypeNames: string
  serviceTypeRemark: string
  areaFullName: string
  provValue: string
  cityValue: string
  address: string
  nationalityValue: string
  enabled: number
  evaluationLevelName: string
  qualificationAppendixIds: string
  certificateAppendixIds: string
  contactsList: { linkMan: string; mobileNumber: string; linkManDuty: string; emailAddress: string }[]
  bankList: {
    payeeName: string
    nationalityValue: string
    receiveBankAccount: string
    receiveBankName: string
  }[]
}

export const serviceTypes = [
  ['1', '备件供应', 'Spare parts'],
  ['2', '物料供应', 'Stores'],
  ['3', '油品供应', 'Bunkers and oils'],
  ['4', '航海资料', 'Nautical publications'],
  ['5', '船舶修理', 'Ship repair'],
] as const

/** Who supplies and repairs the ships. */
export const newProviders = (): Provider[] =>
  [
    ['beiwan', '北湾船厂', 'Beiwan Shipyard', '5', '辽宁省', '大连市', '丁建军', '高'],
    ['qinghe', '青河船舶修理', 'Qinghe Ship Repair', '5', '山东省', '青岛市', '潘宏伟', '中'],
    ['dongyu', '东屿船舶用品', 'Dongyu Ship Supplies', '1,2', '上海市', '浦东新区', '蒋文静', '高'],
    ['hengji', '恒迹轮机配件', 'Hengji Engine Parts', '1', '江苏省', '南通市', '余晓东', '高'],
    ['lanting', '蓝汀燃料供应', 'Lanting Bunkering', '3', '浙江省', '舟山市', '叶建平', '中'],
    ['tuhai', '图海航海资料', 'Tuhai Nautical Charts', '4', '天津市', '滨海新区', '苏敏', '高'],
    ['yongsheng', '永晟五金', 'Yongsheng Hardware', '2', '广东省', '广州市', '卢志明', '低'],
  ].map(([id, name, english, types, province, city, contact, level], index) => ({
    servicerId: id,
    servicerName: say(name, english),
    servicerEnName: english,
    serviceTypeIds: types.split(','),
    serviceTypeNames: serviceTypes.flatMap(([key, type]) => (types.includes(key) ? type : [])).join('、'),
    serviceTypeRemark: '',
    areaFullName: province + city,
    provValue: province,
    cityValue: city,
    address: `港湾路 ${index + 1} 号`,
    nationalityValue: '中国',
    enabled: level === '低' ? 0 : 1,
    evaluationLevelName: level,
    qualificationAppendixIds: '',
    certificateAppendixIds: '',
    contactsList: [
      {
        linkMan: contact,
        mobileNumber: `139000000${index + 11}`,
        linkManDuty: '业务经理',
        emailAddress: `${id}@example.com`,
      },
    ],
    bankList: [
      {
        payeeName: name,
        nationalityValue: '中国',
        receiveBankAccount: `6200 0000 0000 000${index + 1}`,
        receiveBankName: `${city}商业银行`,
      },
    ],
  }))
