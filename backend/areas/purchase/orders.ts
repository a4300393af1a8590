import { byId, page, same, text } from '../../answers.ts'
import type { Area } from '../../area.ts'
import { day, time } from '../../dates.ts'
import type { Fleet } from '../../fleet/index.ts'
import type { Standing } from '../../fleet/workflow.ts'
import { purchaseStates } from './lookups.ts'

/** One thing that is bought, with the fields that its kind of goods has. It is ordered, supplied and billed alike. */
const part = (quantity: number | null, unitPrice: number | null, fields: { [field: string]: string }) => ({
  measurementUnit: '件',
  applQuantity: quantity,
  verifyQuantity: quantity,
  inStoreQuantity: quantity,
  unitPrice,
  bargainPrice: unitPrice,
  ...fields,
})
type Group = { [field: string]: string } | { partList: ReturnType<typeof part>[] }

const spares = ({ files }: Fleet): Group[] => [
  {
    deviceId: 'D-0302',
    deviceName: '1 号空压机',
    deviceModel: 'KY-60/30',
    leaveFacCode: 'K2018-0455',
    manufacturer: '',
    partList: [
      part(8, 630, {
        spName: '高压级进排气组合阀（带密封垫片及专用拆装工具）',
        partsDeviceName: '气阀',
        spCode: 'KY60-V2-0031',
        drawNumber: 'KY60-30-07',
        specification: '',
        measurementUnit: '套',
        subjectId: 'maintenance,spares,spares-auxiliary',
      }),
    ],
  },
  {
    deviceId: 'D-0101',
    deviceName: '主机',
    deviceModel: 'HR6320ZC',
    leaveFacCode: 'M20181107',
    manufacturer: '恒锐船机',
    partList: [
      part(12, 486.5, {
        spName: '第一道活塞环',
        partsDeviceName: '活塞组件',
        spCode: 'HR32-0412',
        drawNumber: '6320-04-12A',
        specification: 'Φ320×8',
        brandName: '恒锐',
        enquiryBrandName: '恒锐',
        appendixId: files.samples('活塞环图纸.pdf', '船级社证书.png'),
        subjectId: 'maintenance,spares,spares-main',
        remark: '附船级社证书',
      }),
      part(24, 18.2, {
        spName: '缸套水封圈',
        partsDeviceName: '气缸套',
        spCode: 'HR32-0207',
        drawNumber: '6320-02-07',
        specification: 'Φ356×5.5',
        subjectName: '机务费/主机备件',
      }),
      part(2, null, { spName: '高压油管', partsDeviceName: '燃油系统', remark: '随船上旧件比对后报价' }),
    ],
  },
]

const materials = ({ files }: Fleet): Group[] => [
  {
    maTypeName: '缆索',
    partList: [
      part(6, 1234.5, {
        materialName: '八股丙纶系泊缆绳',
        materialCode: 'WL-210103',
        specification: 'Φ64×220 m',
        measurementUnit: '根',
        brandName: '海牛',
        maDescription: '两端带 1.8 m 琵琶头，附出厂拉力试验报告',
        appendixId: files.samples('拉力试验报告.pdf'),
        subjectId: 'maintenance,stores,stores-deck',
      }),
    ],
  },
  {
    maTypeName: '劳保用品',
    partList: [
      part(11, 1.1, { materialName: '防滑手套', materialCode: 'WL-190201', measurementUnit: '副' }),
      part(2, 0.1, { materialName: '护目镜擦拭布', materialCode: 'WL-190377', subjectName: '劳动保护费' }),
      part(null, 35, { materialName: '防化围裙', remark: '数量待船上确认' }),
    ],
  },
]

const publications = ({ files }: Fleet): Group[] => [
  {
    mcTypeName: '海图',
    partList: [
      part(2, 46.5, {
        mcName: '长江口至舟山群岛',
        mcNumber: '13100',
        measurementUnit: '张',
        publishVersion: '2023',
        applVersion: '2026',
        reason: '旧版已作废',
        mapDescription: '改正至最新一期航海通告',
        subjectId: 'operation,charts',
        appendixId: files.samples('改正目录.xls'),
      }),
      part(1, null, {
        mcName: '台湾海峡北部',
        mcNumber: '14180',
        measurementUnit: '张',
        applVersion: '2026',
      }),
    ],
  },
  {
    mcTypeName: '航海图书',
    partList: [
      part(1, 128, { mcName: '航海天文历', mcNumber: 'T-501', measurementUnit: '册', reason: '年度更新' }),
    ],
  },
]

const kindsOfGoods = [
  {
    code: 'SP',
    path: 'Sp',
    word: '备件',
    groupsIn: spares,
    contents: [
      '主机、1 号空压机',
      '舵机、锚机、甲板液压系统、吊机钢丝绳及滑轮组、救生艇降落装置、舱口盖密封',
    ],
    vendorName: '恒迹轮机配件（南通）有限公司',
    contractTypeId: '1',
    count: 24,
    hoursAgo: 2,
  },
  {
    code: 'MA',
    path: 'Ma',
    word: '物料',
    groupsIn: materials,
    contents: ['缆索、劳保用品'],
    vendorName: '东屿船舶用品',
    contractTypeId: '2',
    count: 8,
    hoursAgo: 9,
  },
  {
    code: 'MAP',
    path: 'Map',
    word: '航海资料',
    groupsIn: publications,
    contents: ['海图、航海图书'],
    vendorName: '图海航海资料',
    contractTypeId: '3',
    count: 6,
    hoursAgo: 54,
  },
]
type Goods = (typeof kindsOfGoods)[number]

/** An order or the statement that settles one, by the word that the server has for it. */
const documentKinds = {
  purchas: { key: 'purchaseId', path: 'PurchasInfo', word: '采购单', number: 'CG' },
  bill: { key: 'billId', path: 'BillInfo', word: '结算单', number: 'JS' },
}
type DocumentKind = keyof typeof documentKinds

const totalOf = (groups: Group[]) =>
  groups
    .flatMap(({ partList }) => (Array.isArray(partList) ? partList : []))
    .reduce((total, line) => total + Number(line.verifyQuantity) * Number(line.unitPrice), 0)
    .toFixed(2)

/** In dollars, in the company's own currency, or with nothing said about it. */
const currencies = [
  { currencyId: 'USD', exchangeRate: 0.1385 },
  { currencyId: 'CNY', exchangeRate: 1 },
  { currencyId: '', exchangeRate: null },
]

const approvers = ['chenlixin', 'gaomingyuan']

function newDocument(fleet: Fleet, goods: Goods, kind: DocumentKind, index: number) {
  const { company, ships, files, workflow, person } = fleet
  const { key, word, number } = documentKinds[kind]
  const businessCode = `PURCHASE-${goods.code}-${kind.toUpperCase()}`
  const id = [businessCode.toLowerCase(), ...(index ? [index] : [])].join('-')
  const ship = ships[index % ships.length]
  const groups = goods.groupsIn(fleet)
  const deviceList = index % 3 === 2 ? groups.slice(1) : groups
  const hoursAgo = goods.hoursAgo + 50 * index + (kind === 'bill' ? 18 : 0)
  const total = totalOf(deviceList)
  const document = {
    [key]: id,
    compId: company.compId,
    vesselId: ship.vesselId,
    vesselName: ship.vesselName,
    purchaseNo: `${number}-2026-${String(318 - 7 * index).padStart(4, '0')}`,
    billNo: `${number}-2026-${String(318 - 7 * index).padStart(4, '0')}`,
    makeUserName: person('wanglei').staffName,
    makeDate: kind === 'bill' ? time(hoursAgo) : time(hoursAgo).slice(0, 10),
    deviceName: goods.contents[index % goods.contents.length],
    vendorName: goods.vendorName,
    linkMan: index % 2 ? '' : '余晓东',
    telNumber: index % 2 ? '' : '0513-2087731',
    contractFlag: index % 2 ? 0 : 1,
    contractId: index % 2 ? '' : `contract-${goods.contractTypeId}`,
    supplyPlace: '舟山港老塘山港区 5 号泊位',
    quotesValid: day(30 - 2 * index),
    purchaseTypeName: '常规采购',
    transFee: index % 2 ? null : 380,
    ...currencies[index % currencies.length],
    deliveryTerm: '合同签订后 20 天',
    settlementFlag: '1',
    invoiceFlag: index % 2 ? '' : '3',
    deliveryType: '送船',
    remark: index ? '' : '靠泊前送到；包装上注明船名和设备号，易碎件单独装箱并附装箱清单。',
    appendixId: index ? '' : files.samples('采购合同.pdf', '报价单.xls', '装箱照片.png'),
    afterDiscountLower: total,
    totalAmountLower: total,
    deviceList,
    workFlowId: '',
    status: '',
    statusName: '',
    approveStatus: '',
  }

  function stand(status: string, approveStatus = '') {
    const { statusName } = byId(purchaseStates[kind], status, 'status')
    Object.assign(document, { status, statusName: approveStatus || statusName, approveStatus })
  }
  let turn = 0
  function moved(standing: Standing) {
    if (standing === 'waiting') stand('2', `待${person(approvers[turn++]).role.roleName}审核`)
    else stand(standing === 'returned' ? '3' : '4')
  }

  const isDraft = index === 3
  if (isDraft) {
    stand('1')
    return document
  }
  document.workFlowId = workflow.start({
    businessKey: id,
    businessCode,
    title: goods.word + word,
    content: `${ship.vesselName}：${document.deviceName}`,
    by: 'wanglei',
    steps: approvers,
    hoursAgo,
    approvals: index < 2 ? 0 : approvers.length,
    moved,
  })
  if (index > 7) stand('5')
  return document
}

/** Orders and statements for oil, which have fields of their own. */
function newOilDocuments({ ships, person }: Fleet, kind: DocumentKind, firstId: string) {
  const oils = ['低硫燃料油 RMG380', '船用轻柴油 DMA', '气缸油 BN70']
  return Array.from({ length: 7 }, (_, index) => {
    const ship = ships[index % ships.length]
    const { status, statusName } = purchaseStates[kind][Math.min(index + 1, 4)]
    const number = `${documentKinds[kind].number}-Y2026-${String(64 - 3 * index).padStart(3, '0')}`
    return {
      id: index ? `${firstId}-${index}` : firstId,
      oilNameAndMark: oils[index % oils.length],
      vesselId: ship.vesselId,
      vesselName: ship.vesselName,
      voyageNumber: index === 2 ? '' : `V26${String(18 - index).padStart(2, '0')}`,
      makeUser: person('wanglei').staffName,
      makeDate: day(-9 * index),
      purchaseNo: number,
      settleNo: number,
      vendorName: '蓝汀燃料供应',
      totalPrice: index === 1 ? null : 1_463_000 - 1250.5 * index,
      statusFlag: status,
      status: statusName,
    }
  })
}

/** Orders for what the ships need, and the statements that settle them. */
export const orders: Area = (endpoints, fleet) => {
  const { taskFor, handling } = fleet.workflow

  for (const goods of kindsOfGoods)
    for (const kind of ['purchas', 'bill'] as const) {
      const { key, path } = documentKinds[kind]
      const documents = Array.from({ length: goods.count }, (_, index) =>
        newDocument(fleet, goods, kind, index),
      )
      endpoints.get(`/pur${goods.path}${path}/query/selectPage`, (asked, account) =>
        page(documents, asked, {
          queryType: handling(account, key),
          vesselId: same('vesselId'),
          status: same('status'),
        }),
      )
      endpoints.get(`/pur${goods.path}${path}/query/selectDetail`, (asked, account) => ({
        ...byId(documents, asked[key], key),
        taskId: taskFor(asked[key], account),
      }))
    }

  const oilLists = [
    { path: 'purchaseOilPurchasInfo', kind: 'purchas', firstId: 'oil-purchase-materials-purchase' },
    { path: 'purchaseOilSettleInfo', kind: 'bill', firstId: 'oil-purchase-settle-code' },
  ] as const
  for (const { path, kind, firstId } of oilLists) {
    const documents = newOilDocuments(fleet, kind, firstId)
    const handlingOf = new Map(purchaseStates[kind].map(({ status, handling }) => [status, handling]))
    endpoints.get(`/${path}/query/getPageBy`, (asked) =>
      page(documents, asked, {
        statusFlagArr: ({ statusFlag }, wanted) => wanted === '0' || handlingOf.get(statusFlag) === wanted,
        vesselId: same('vesselId'),
        statusFlag: same('statusFlag'),
      }),
    )
  }

  endpoints.get('/purContractTemplateInfo/query/selectPage', (asked) => {
    const templates = kindsOfGoods.map(({ contractTypeId, word }) => ({
      contractId: `contract-${contractTypeId}`,
      contractTypeId,
      contractTitle: `${word}采购合同（2026 版）`,
    }))
    return page(templates, asked, {
      contractTypeId: ({ contractTypeId }, wanted) => contractTypeId === text(wanted),
    })
  })
}
