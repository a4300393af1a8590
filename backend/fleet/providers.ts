import { bilingual, comma } from '../words.ts'

export interface Provider {
  servicerId: string
  servicerName: string
  servicerEnName: string
  /** Keys of the option list "SERVICER_SERVICE_TYPE". */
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

export const newProviders = (): Provider[] =>
  [
    [
      'beiwan',
      '北湾船厂',
      'Beiwan Shipyard',
      '5',
      bilingual('辽宁省', 'Liaoning'),
      bilingual('大连市', 'Dalian'),
      bilingual('丁建军', 'Ding Jianjun'),
      '高',
    ],
    [
      'qinghe',
      '青河船舶修理',
      'Qinghe Ship Repair',
      '5',
      bilingual('山东省', 'Shandong'),
      bilingual('青岛市', 'Qingdao'),
      bilingual('潘宏伟', 'Pan Hongwei'),
      '中',
    ],
    [
      'dongyu',
      '东屿船舶用品',
      'Dongyu Ship Supplies',
      '1,2',
      bilingual('上海市', 'Shanghai'),
      bilingual('浦东新区', 'Pudong'),
      bilingual('蒋文静', 'Jiang Wenjing'),
      '高',
    ],
    [
      'hengji',
      '恒迹轮机配件',
      'Hengji Engine Parts',
      '1',
      bilingual('江苏省', 'Jiangsu'),
      bilingual('南通市', 'Nantong'),
      bilingual('余晓东', 'Yu Xiaodong'),
      '高',
    ],
    [
      'lanting',
      '蓝汀燃料供应',
      'Lanting Bunkering',
      '3',
      bilingual('浙江省', 'Zhejiang'),
      bilingual('舟山市', 'Zhoushan'),
      bilingual('叶建平', 'Ye Jianping'),
      '中',
    ],
    [
      'tuhai',
      '图海航海资料',
      'Tuhai Nautical Charts',
      '4',
      bilingual('天津市', 'Tianjin'),
      bilingual('滨海新区', 'Binhai'),
      bilingual('苏敏', 'Su Min'),
      '高',
    ],
    [
      'yongsheng',
      '永晟五金',
      'Yongsheng Hardware',
      '2',
      bilingual('广东省', 'Guangdong'),
      bilingual('广州市', 'Guangzhou'),
      bilingual('卢志明', 'Lu Zhiming'),
      '低',
    ],
  ].map(([id, name, english, types, province, city, contact, level], index) => ({
    servicerId: id,
    servicerName: bilingual(name, english),
    servicerEnName: english,
    serviceTypeIds: types.split(','),
    serviceTypeNames: serviceTypes
      .flatMap(([key, type, typeEn]) => (types.includes(key) ? bilingual(type, typeEn) : []))
      .join(comma),
    serviceTypeRemark: '',
    areaFullName: `${province}${bilingual('', ', ')}${city}`,
    provValue: province,
    cityValue: city,
    address: bilingual(`港湾路 ${index + 1} 号`, `${index + 1} Gangwan Road`),
    nationalityValue: bilingual('中国', 'China'),
    enabled: level === '低' ? 0 : 1,
    evaluationLevelName: level,
    qualificationAppendixIds: '',
    certificateAppendixIds: '',
    contactsList: [
      {
        linkMan: contact,
        mobileNumber: `139000000${index + 11}`,
        linkManDuty: bilingual('业务经理', 'Account manager'),
        emailAddress: `${id}@example.com`,
      },
    ],
    bankList: [
      {
        payeeName: bilingual(name, english),
        nationalityValue: bilingual('中国', 'China'),
        receiveBankAccount: `6200 0000 0000 000${index + 1}`,
        receiveBankName: `${city}${bilingual('商业银行', ' Commercial Bank')}`,
      },
    ],
  }))
