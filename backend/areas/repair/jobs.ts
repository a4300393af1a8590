import { dateInDays, documentNumber } from '../../dates.ts'
import type { Fleet } from '../../fleet/index.ts'
import { deviceOf } from '../../fleet/stores.ts'
import type { DocumentState } from '../../fleet/workflow.ts'
import { bilingual } from '../../words.ts'
import { projectTypes, repairStates } from './lookups.ts'

// The sample repairs. Documents with the same index, from application to settlement, are about the same repair.

const hour = bilingual('小时', 'h')
const set = bilingual('套', 'set')
const piece = bilingual('件', 'pc')

/** An item of a repair, with the values for all its documents. */
export const work = (
  typeId: string,
  project: string,
  repairSpecifications: string,
  unit: string,
  quantity: number,
  unitPrice: number | null,
  details: { remark?: string; files?: string[]; state?: string; done?: number } = {},
) => ({ typeId, project, repairSpecifications, unit, quantity, unitPrice, ...details })
export type Work = ReturnType<typeof work>

const jobs = [
  {
    project: bilingual('废气锅炉水管检修', 'Repair of the exhaust gas boiler tubes'),
    deviceId: 'engine',
    works: [
      work(
        'engine',
        bilingual('废气锅炉水管检漏、换管', 'Leak test and renewal of boiler tubes'),
        bilingual(
          '水压试验 1.5 MPa，查明渗漏水管并堵管或换新；换管前须由轮机长到场确认管号和位置。',
          'Pressure test at 1.5 MPa. Plug or renew the leaking tubes, after the chief engineer has confirmed them.',
        ),
        piece,
        12,
        680,
        {
          files: [bilingual('渗漏位置.png', 'Leaks.png'), bilingual('锅炉图纸.pdf', 'Boiler drawing.pdf')],
          state: '1',
        },
      ),
      work(
        'hull',
        bilingual('锅炉外壳焊补', 'Welding of the boiler casing'),
        '',
        bilingual('米', 'm'),
        2.5,
        152.2,
        {
          state: '3',
          done: 1.5,
          remark: bilingual('余下部分下次靠泊时完成', 'The rest follows at the next berth'),
        },
      ),
      work(
        'engine',
        bilingual('循环水泵机封换新', 'New seal of the circulating pump'),
        bilingual('随船备件', "Ship's own spare"),
        set,
        1,
        640,
        { state: '2', done: 0 },
      ),
    ],
  },
  {
    project: bilingual('主机增压器解体保养', 'Overhaul of the main engine turbocharger'),
    deviceId: 'turbocharger',
    works: [
      work(
        'engine',
        bilingual('增压器解体清洗', 'Dismantling and cleaning'),
        bilingual('测量轴承间隙', 'Measure the bearing clearance'),
        set,
        1,
        18600,
        { state: '1' },
      ),
      work('engine', bilingual('转子动平衡', 'Balancing of the rotor'), '', set, 1, 4200.5, { state: '1' }),
    ],
  },
  {
    project: bilingual('舵机液压管系换新', 'New hydraulic pipes of the steering gear'),
    deviceId: 'steering-gear',
    works: [
      work('engine', bilingual('高压软管换新', 'New high-pressure hoses'), 'DN25, 25 MPa', piece, 6, 420, {
        state: '1',
      }),
    ],
  },
  {
    project: bilingual('1 号发电机定子绝缘处理', 'Insulation of generator 1'),
    deviceId: 'generator-1',
    works: [
      work(
        'electrical',
        bilingual('定子清洗、烘干、浸漆', 'Cleaning, drying and varnishing'),
        '',
        set,
        1,
        9800,
      ),
      work('electrical', bilingual('绝缘测量', 'Insulation test'), '', hour, 4, 120),
    ],
  },
]
export const jobOf = (index: number) => jobs[index % jobs.length]

/** Not bilingual: the client compares these words and sends them back. */
const completionWord = (state = '') => ['已完成', '未完成', '部分完成'][Number(state) - 1] ?? ''

const typeName = (typeId: string) => projectTypes.find(([id]) => id === typeId)?.[1] ?? ''

/** The price of a shipyard. The second shipyard is more expensive. */
const priceOf = (yard: number, { unitPrice }: Work) =>
  unitPrice && Number((unitPrice * (1 + 0.08 * yard)).toFixed(2))

/** The total price of a shipyard. */
export const sumOf = (works: Work[], yard = 0) =>
  Number(works.reduce((sum, item) => sum + item.quantity * (priceOf(yard, item) ?? 0), 0).toFixed(2))

/** A line with the fields of all kinds of documents. */
export function newLine({ files }: Fleet, item: Work, id: string, yard = 0) {
  const appendixIds = item.files ? files.addSamples(...item.files) : ''
  const unitPrice = priceOf(yard, item)
  const doneQuantity = item.done ?? item.quantity
  const amountMoney = unitPrice && Number((doneQuantity * unitPrice).toFixed(2))
  const completionDate = item.state === '1' ? dateInDays(-2) : ''
  return {
    id,
    projectTypeId: item.typeId,
    projectType: typeName(item.typeId),
    project: item.project,
    projectName: item.project,
    repairSpecifications: item.repairSpecifications,
    unit: item.unit,
    quantity: item.quantity,
    planQuantity: item.quantity,
    actualQuantity: doneQuantity,
    unitPrice,
    verifyUnitPrice: unitPrice,
    subtotal: unitPrice && Number((item.quantity * unitPrice).toFixed(2)),
    amountMoney,
    spCost: amountMoney,
    specification: item.repairSpecifications,
    unitValue: item.unit,
    repairNum: doneQuantity,
    completionStateId: item.state ?? '',
    completionState: completionWord(item.state),
    completionStatusId: item.state ?? '',
    completionStatus: completionWord(item.state),
    repairSummaryFlag: item.state && item.state !== '1' ? '1' : '',
    completionDate,
    acceptanceDate: completionDate,
    acceptDate: completionDate,
    acceptUserName: completionDate && bilingual('林国栋', 'Lin Guodong'),
    acceptanceUser: completionDate && bilingual('林国栋', 'Lin Guodong'),
    appendixFlag: appendixIds,
    appendixIds,
    itemRemark: item.remark ?? '',
    remark: item.remark ?? '',
  }
}

/** The device with the lines of a repair. Some documents have other field names for the same values. */
export function newDevice(fleet: Fleet, index: number, yard = 0) {
  const { deviceId, works } = jobOf(index)
  const { deviceName, deviceModel, leaveFacCode, manufacturer } = deviceOf(deviceId)
  return {
    deviceId,
    deviceName,
    deviceModel,
    unitType: deviceModel,
    leaveFacCode,
    specification: leaveFacCode,
    manufacturer,
    children: works.map((item, itemIndex) => newLine(fleet, item, `line-${index}-${itemIndex}`, yard)),
  }
}

/** The shipyards that send quotations. The first one gets the order. */
export const yardsOf = ({ providers }: Fleet) =>
  providers
    .filter((provider) => provider.serviceTypeIds.includes('5'))
    .map(({ servicerId, servicerName, address, contactsList: [contact] }) => ({
      id: servicerId,
      shipyardId: servicerId,
      shipyardName: servicerName,
      linkmanName: contact.linkMan,
      linkmanPhone: contact.mobileNumber,
      shipyardEmailAddress: contact.emailAddress,
      linkmanAddress: address,
    }))

/** The username of the person who creates the office's documents. */
export const officeWriter = 'wanglei'

export const repairStateOf = (state: DocumentState | 'draft') => repairStates[state]

/** The quotations of all shipyards. The first one is selected. */
export const newOffers = (fleet: Fleet, kind: string, index: number, works: Work[]) =>
  yardsOf(fleet).map(({ shipyardId, shipyardName }, yard) => {
    const totalPrice = sumOf(works, yard)
    const discountTotalPrice = yard ? Number((totalPrice * 0.95).toFixed(2)) : totalPrice
    return {
      id: `${kind}-${index}-${yard}`,
      shipyardId,
      shipyardName,
      offerNo: documentNumber(`BJ${yard + 1}`, dateInDays(-2 * index), 90 - index),
      statusName: bilingual('已报价', 'Quoted'),
      selectionFlag: yard ? 0 : 1,
      currency: bilingual('人民币', 'CNY'),
      totalPrice,
      discount: yard ? 5 : null,
      discountTotalPrice,
      payMethod: yard ? '' : bilingual('验收后 60 天付款', '60 days after acceptance'),
      repairTotalCost: discountTotalPrice,
      exchangeRate: 1,
      appendixFlag: yard ? '' : fleet.files.addSamples(bilingual('报价单.xls', 'Quotation.xls')),
    }
  })
