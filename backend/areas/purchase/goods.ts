import { text } from '../../answers.ts'
import type { Fleet } from '../../fleet/index.ts'
import { deviceOf, materialOf, spareOf } from '../../fleet/stores.ts'
import { bilingual, joinList } from '../../words.ts'

/** A line of a purchase. `fields` depend on the kind of goods. */
const part = (quantity: number | null, unitPrice: number | null, fields: { [field: string]: string }) => ({
  applQuantity: quantity,
  verifyQuantity: quantity,
  inStoreQuantity: quantity,
  unitPrice,
  bargainPrice: unitPrice,
  ...fields,
})
export type Group = { [field: string]: string | object[] } & { partList: ReturnType<typeof part>[] }

/** Multiplies all prices, for another supplier or currency. */
export const withPrices = (groups: Group[], factor: number) =>
  groups.map((group) => ({
    ...group,
    partList: group.partList.map((line) => {
      const unitPrice = line.unitPrice && Number((line.unitPrice * factor).toFixed(2))
      return { ...line, unitPrice, bargainPrice: unitPrice }
    }),
  }))

const spares = ({ files }: Fleet): Group[] => [
  {
    ...deviceOf('starting-air-1'),
    partList: [
      part(8, 630, { ...spareOf('KY60-V2-0031'), subjectId: 'maintenance,spares,spares-auxiliary' }),
    ],
  },
  {
    ...deviceOf('engine'),
    partList: [
      part(12, 486.5, {
        ...spareOf('HR32-0412'),
        brandName: bilingual('恒锐', 'Hengrui'),
        enquiryBrandName: bilingual('恒锐', 'Hengrui'),
        appendixId: files.addSamples(
          bilingual('活塞环图纸.pdf', 'Piston ring drawing.pdf'),
          bilingual('船级社证书.png', 'Class certificate.png'),
        ),
        subjectId: 'maintenance,spares,spares-main',
        remark: bilingual('附船级社证书', 'With class certificate'),
      }),
      part(24, 18.2, {
        ...spareOf('HR32-0207'),
        subjectName: bilingual('机务费/主机备件', 'Technical/Main engine spares'),
      }),
      part(2, null, {
        ...spareOf('HR32-0905'),
        remark: bilingual('随船上旧件比对后报价', 'To be quoted after comparison with the old part aboard'),
      }),
    ],
  },
]

const materials = ({ files }: Fleet): Group[] => [
  {
    maTypeName: bilingual('缆索', 'Ropes'),
    partList: [
      part(6, 8234.5, {
        ...materialOf('WL-210103'),
        brandName: bilingual('海牛', 'Sea Bull'),
        maDescription: bilingual(
          '两端带 1.8 m 琵琶头，附出厂拉力试验报告',
          "With 1.8 m eyes at both ends and the maker's tensile test report",
        ),
        appendixId: files.addSamples(bilingual('拉力试验报告.pdf', 'Tensile test report.pdf')),
        subjectId: 'maintenance,stores,stores-deck',
      }),
    ],
  },
  {
    maTypeName: bilingual('劳保用品', 'Protective equipment'),
    partList: [
      part(11, 4.6, materialOf('WL-190201')),
      part(2, 6.5, {
        ...materialOf('WL-190377'),
        subjectName: bilingual('劳动保护费', 'Occupational safety'),
      }),
      part(null, 35, {
        ...materialOf('WL-190215'),
        remark: bilingual('数量待船上确认', 'Quantity to be confirmed aboard'),
      }),
    ],
  },
]

const publications = ({ files }: Fleet): Group[] => [
  {
    mcTypeName: bilingual('海图', 'Charts'),
    partList: [
      part(2, 46.5, {
        mcName: bilingual('长江口至舟山群岛', 'Changjiang Kou to Zhoushan Qundao'),
        mcNumber: '13100',
        measurementUnit: bilingual('张', 'sheet'),
        publishVersion: '2023',
        applVersion: '2026',
        reason: bilingual('旧版已作废', 'The former edition is withdrawn'),
        mapDescription: bilingual('改正至最新一期航海通告', 'Corrected to the latest notices to mariners'),
        subjectId: 'operation,charts',
        appendixId: files.addSamples(bilingual('改正目录.xls', 'List of corrections.xls')),
      }),
      part(1, null, {
        mcName: bilingual('台湾海峡北部', 'Taiwan Strait, northern part'),
        mcNumber: '14180',
        measurementUnit: bilingual('张', 'sheet'),
        applVersion: '2026',
      }),
    ],
  },
  {
    mcTypeName: bilingual('航海图书', 'Nautical books'),
    partList: [
      part(1, 128, {
        mcName: bilingual('航海天文历', 'Nautical almanac'),
        mcNumber: 'T-501',
        measurementUnit: bilingual('册', 'volume'),
        reason: bilingual('年度更新', 'Yearly renewal'),
      }),
    ],
  },
]

/** The names of the devices or types of goods. */
export const contentOf = (groups: Group[]) =>
  joinList(
    groups.map(({ deviceName, maTypeName, mcTypeName }) => text(deviceName ?? maTypeName ?? mcTypeName)),
  )

export type Goods = (typeof kindsOfGoods)[number]
/**
 * The kinds of goods, with their names in URLs and task codes, and the suppliers that send quotations. The first one has
 * got the sample orders.
 */
export const kindsOfGoods = [
  {
    code: 'SP',
    path: 'Sp',
    word: bilingual('备件', 'Spare parts'),
    groupsIn: spares,
    bidders: [
      bilingual('恒迹轮机配件（南通）有限公司', 'Hengji Engine Parts (Nantong)'),
      bilingual('南屿动力设备有限公司', 'Nanyu Power Equipment'),
      bilingual('东岬海事服务', 'Dongjia Maritime Services'),
    ],
    transFee: 380,
    contractTypeId: '1',
    count: 24,
    hoursAgo: 2,
  },
  {
    code: 'MA',
    path: 'Ma',
    word: bilingual('物料', 'Material'),
    groupsIn: materials,
    bidders: [
      bilingual('东屿船舶用品', 'Dongyu Ship Supplies'),
      bilingual('永晟五金', 'Yongsheng Hardware'),
      bilingual('东岬海事服务', 'Dongjia Maritime Services'),
    ],
    transFee: 380,
    contractTypeId: '2',
    count: 8,
    hoursAgo: 9,
  },
  {
    code: 'MAP',
    path: 'Map',
    word: bilingual('航海资料', 'Publications'),
    groupsIn: publications,
    bidders: [
      bilingual('图海航海资料', 'Tuhai Nautical Charts'),
      bilingual('海图书社（上海）', 'Chart House (Shanghai)'),
      bilingual('东岬海事服务', 'Dongjia Maritime Services'),
    ],
    transFee: 12,
    contractTypeId: '3',
    count: 6,
    hoursAgo: 54,
  },
]

export const totalOf = (groups: Group[]) =>
  groups
    .flatMap(({ partList }) => partList)
    .reduce((total, line) => total + Number(line.verifyQuantity) * Number(line.unitPrice), 0)
    .toFixed(2)
