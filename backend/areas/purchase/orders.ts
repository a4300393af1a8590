import { byId, page, same, text } from '../../answers.ts'
import type { Area } from '../../area.ts'
import { day, time } from '../../dates.ts'
import type { Fleet } from '../../fleet/index.ts'
import { deviceOf, materialOf, spareOf } from '../../fleet/stores.ts'
import type { Standing } from '../../fleet/workflow.ts'
import { colon, say } from '../../words.ts'
import { purchaseStates } from './lookups.ts'

/** One thing that is bought, with the fields that its kind of goods has. It is ordered, supplied and billed alike. */
const part = (quantity: number | null, unitPrice: number | null, fields: { [field: string]: string }) => ({
  applQuantity: quantity,
  verifyQuantity: quantity,
  inStoreQuantity: quantity,
  unitPrice,
  bargainPrice: unitPrice,
  ...fields,
})
type Group = { [field: string]: string | object[] } & { partList: ReturnType<typeof part>[] }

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
        brandName: say('恒锐', 'Hengrui'),
        enquiryBrandName: say('恒锐', 'Hengrui'),
        appendixId: files.samples(
          say('活塞环图纸.pdf', 'Piston ring drawing.pdf'),
          say('船级社证书.png', 'Class certificate.png'),
        ),
        subjectId: 'maintenance,spares,spares-main',
        remark: say('附船级社证书', 'With class certificate'),
      }),
      part(24, 18.2, {
        ...spareOf('HR32-0207'),
        subjectName: say('机务费/主机备件', 'Technical/Main engine spares'),
      }),
      part(2, null, {
        ...spareOf('HR32-0905'),
        remark: say('随船上旧件比对后报价', 'To be quoted after comparison with the old part aboard'),
      }),
    ],
  },
]

const materials = ({ files }: Fleet): Group[] => [
  {
    maTypeName: say('缆索', 'Ropes'),
    partList: [
      part(6, 1234.5, {
        ...materialOf('WL-210103'),
        brandName: say('海牛', 'Sea Bull'),
        maDescription: say(
          '两端带 1.8 m 琵琶头，附出厂拉力试验报告',
          "With 1.8 m eyes at both ends and the maker's tensile test report",
        ),
        appendixId: files.samples(say('拉力试验报告.pdf', 'Tensile test report.pdf')),
        subjectId: 'maintenance,stores,stores-deck',
      }),
    ],
  },
  {
    maTypeName: say('劳保用品', 'Protective equipment'),
    partList: [
      part(11, 1.1, materialOf('WL-190201')),
      part(2, 0.1, { ...materialOf('WL-190377'), subjectName: say('劳动保护费', 'Occupational safety') }),
      part(null, 35, {
        ...materialOf('WL-190215'),
        remark: say('数量待船上确认', 'Quantity to be confirmed aboard'),
      }),
    ],
  },
]

const publications = ({ files }: Fleet): Group[] => [
  {
    mcTypeName: say('海图', 'Charts'),
    partList: [
      part(2, 46.5, {
        mcName: say('长江口至舟山群岛', 'Changjiang Kou to Zhoushan Qundao'),
        mcNumber: '13100',
        measurementUnit: say('张', 'sheet'),
        publishVersion: '2023',
        applVersion: '2026',
        reason: say('旧版已作废', 'The former edition is withdrawn'),
        mapDescription: say('改正至最新一期航海通告', 'Corrected to the latest notices to mariners'),
        subjectId: 'operation,charts',
        appendixId: files.samples(say('改正目录.xls', 'List of corrections.xls')),
      }),
      part(1, null, {
        mcName: say('台湾海峡北部', 'Taiwan Strait, northern part'),
        mcNumber: '14180',
        measurementUnit: say('张', 'sheet'),
        applVersion: '2026',
      }),
    ],
  },
  {
    mcTypeName: say('航海图书', 'Nautical books'),
    partList: [
      part(1, 128, {
        mcName: say('航海天文历', 'Nautical almanac'),
        mcNumber: 'T-501',
        measurementUnit: say('册', 'volume'),
        reason: say('年度更新', 'Yearly renewal'),
      }),
    ],
  },
]

const kindsOfGoods = [
  {
    code: 'SP',
    path: 'Sp',
    word: say('备件', 'Spare parts'),
    groupsIn: spares,
    contents: [
      say('主机、1 号空压机', 'Main engine, air compressor 1'),
      say(
        '舵机、锚机、甲板液压系统、吊机钢丝绳及滑轮组、救生艇降落装置、舱口盖密封',
        'Steering gear, windlass, deck hydraulics, crane wires and sheaves, lifeboat davits, hatch cover seals',
      ),
    ],
    vendorName: say('恒迹轮机配件（南通）有限公司', 'Hengji Engine Parts (Nantong)'),
    contractTypeId: '1',
    count: 24,
    hoursAgo: 2,
  },
  {
    code: 'MA',
    path: 'Ma',
    word: say('物料', 'Materials'),
    groupsIn: materials,
    contents: [say('缆索、劳保用品', 'Ropes, protective equipment')],
    vendorName: say('东屿船舶用品', 'Dongyu Ship Supplies'),
    contractTypeId: '2',
    count: 8,
    hoursAgo: 9,
  },
  {
    code: 'MAP',
    path: 'Map',
    word: say('航海资料', 'Publications'),
    groupsIn: publications,
    contents: [say('海图、航海图书', 'Charts, nautical books')],
    vendorName: say('图海航海资料', 'Tuhai Nautical Charts'),
    contractTypeId: '3',
    count: 6,
    hoursAgo: 54,
  },
]
type Goods = (typeof kindsOfGoods)[number]

/** An order or the statement that settles one, by the word that the server has for it. */
const documentKinds = {
  purchas: { key: 'purchaseId', path: 'PurchasInfo', word: say('采购单', ' order'), number: 'CG' },
  bill: { key: 'billId', path: 'BillInfo', word: say('结算单', ' statement'), number: 'JS' },
}
type DocumentKind = keyof typeof documentKinds

const totalOf = (groups: Group[]) =>
  groups
    .flatMap(({ partList }) => partList)
    .reduce((total, line) => total + Number(line.verifyQuantity) * Number(line.unitPrice), 0)
    .toFixed(2)

/** In dollars, in the company's own currency, or with nothing said about it. */
const currencies = [
  { currencyId: 'USD', exchangeRate: 0.1385 },
  { currencyId: 'CNY', exchangeRate: 1 },
  { currencyId: '', exchangeRate: null },
]

const awaiting = (role: string) => say(`待${role}审核`, `Awaiting ${role}`)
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
    linkMan: index % 2 ? '' : say('余晓东', 'Yu Xiaodong'),
    telNumber: index % 2 ? '' : '0513-2087731',
    contractFlag: index % 2 ? 0 : 1,
    contractId: index % 2 ? '' : `contract-${goods.contractTypeId}`,
    supplyPlace: say('舟山港老塘山港区 5 号泊位', 'Laotangshan berth 5, Port of Zhoushan'),
    quotesValid: day(30 - 2 * index),
    purchaseTypeName: say('常规采购', 'Ordinary purchase'),
    transFee: index % 2 ? null : 380,
    ...currencies[index % currencies.length],
    deliveryTerm: say('合同签订后 20 天', '20 days after the contract is signed'),
    settlementFlag: '1',
    invoiceFlag: index % 2 ? '' : '3',
    deliveryType: say('送船', 'Delivered aboard'),
    remark: index
      ? ''
      : say(
          '靠泊前送到；包装上注明船名和设备号，易碎件单独装箱并附装箱清单。',
          'To arrive before berthing. Mark the packages with ship and device; pack fragile parts by themselves, with a packing list.',
        ),
    appendixId: index
      ? ''
      : files.samples(
          say('采购合同.pdf', 'Purchase contract.pdf'),
          say('报价单.xls', 'Quotation.xls'),
          say('装箱照片.png', 'Packing.png'),
        ),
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
    if (standing === 'waiting') stand('2', awaiting(person(approvers[turn++]).role.roleName))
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
    title: `${goods.word}${word}`,
    content: `${ship.vesselName}${colon}${document.deviceName}`,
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
  const oils = [
    say('低硫燃料油 RMG380', 'Low-sulphur fuel oil RMG380'),
    say('船用轻柴油 DMA', 'Marine gas oil DMA'),
    say('气缸油 BN70', 'Cylinder oil BN70'),
  ]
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
      vendorName: say('蓝汀燃料供应', 'Lanting Bunkering'),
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
      contractTitle: `${word}${say('采购合同（2026 版）', ', purchase contract (2026)')}`,
    }))
    return page(templates, asked, {
      contractTypeId: ({ contractTypeId }, wanted) => contractTypeId === text(wanted),
    })
  })
}
