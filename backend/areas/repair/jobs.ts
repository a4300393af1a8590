import { dateInDays } from '../../dates.ts'
import type { Fleet } from '../../fleet/index.ts'
import { deviceOf } from '../../fleet/stores.ts'
import type { DocumentState } from '../../fleet/workflow.ts'
import { bilingual } from '../../words.ts'
import { projectTypes, repairStates } from './lookups.ts'

// What is repaired. All documents of a chain that have the same index are about the same repair.

const hour = bilingual('小时', 'h')
const set = bilingual('套', 'set')
const piece = bilingual('件', 'pc')

/** One thing to repair, with all that the documents on its way say of it. */
export const work = (
  typeId: string,
  project: string,
  repairSpecifications: string,
  unit: string,
  quantity: number,
  unitPrice: number | null,
  more: { remark?: string; files?: string[]; state?: string; done?: number } = {},
) => ({ typeId, project, repairSpecifications, unit, quantity, unitPrice, ...more })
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
        { state: '2' },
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

/** The client compares and sends back the words themselves. */
const completionWord = (state = '') => ['已完成', '未完成', '部分完成'][Number(state) - 1] ?? ''

const typeName = (typeId: string) => projectTypes.find(([id]) => id === typeId)?.[1] ?? ''

/** The price that one of the shipyards asks: the second one is dearer. */
const askedBy = (yard: number, { unitPrice }: Work) =>
  unitPrice && Number((unitPrice * (1 + 0.08 * yard)).toFixed(2))

/** What some works cost together, as one of the shipyards asks for them. */
export const sumOf = (works: Work[], yard = 0) =>
  Number(works.reduce((sum, one) => sum + one.quantity * (askedBy(yard, one) ?? 0), 0).toFixed(2))

/** A line as every document has it: each reads the fields that it knows. */
export function newLine({ files }: Fleet, one: Work, id: string, yard = 0) {
  const appendixIds = one.files ? files.samples(...one.files) : ''
  const unitPrice = askedBy(yard, one)
  const done = one.done ?? one.quantity
  const amountMoney = unitPrice && Number((done * unitPrice).toFixed(2))
  const completionDate = one.state === '1' ? dateInDays(-2) : ''
  return {
    id,
    projectTypeId: one.typeId,
    projectType: typeName(one.typeId),
    project: one.project,
    projectName: one.project,
    repairSpecifications: one.repairSpecifications,
    unit: one.unit,
    quantity: one.quantity,
    planQuantity: one.quantity,
    actualQuantity: done,
    unitPrice,
    verifyUnitPrice: unitPrice,
    subtotal: unitPrice && Number((one.quantity * unitPrice).toFixed(2)),
    amountMoney,
    spCost: amountMoney,
    specification: one.repairSpecifications,
    unitValue: one.unit,
    repairNum: done,
    completionStateId: one.state ?? '',
    completionState: completionWord(one.state),
    completionStatusId: one.state ?? '',
    completionStatus: completionWord(one.state),
    repairSummaryFlag: one.state && one.state !== '1' ? '1' : '',
    completionDate,
    acceptanceDate: completionDate,
    acceptDate: completionDate,
    acceptUserName: completionDate && bilingual('林国栋', 'Lin Guodong'),
    acceptanceUser: completionDate && bilingual('林国栋', 'Lin Guodong'),
    appendixFlag: appendixIds,
    appendixIds,
    itemRemark: one.remark ?? '',
    remark: one.remark ?? '',
  }
}

/** The lines of a repair under their device, which the documents name in two ways. */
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
    children: works.map((one, place) => newLine(fleet, one, `line-${index}-${place}`, yard)),
  }
}

/** Who repairs: those that are asked for a quotation, the first of them gets the work. */
export const yardsOf = ({ providers }: Fleet) =>
  providers
    .filter((one) => one.serviceTypeIds.includes('5'))
    .map(({ servicerId, servicerName, address, contactsList: [contact] }) => ({
      id: servicerId,
      shipyardId: servicerId,
      shipyardName: servicerName,
      linkmanName: contact.linkMan,
      linkmanPhone: contact.mobileNumber,
      shipyardEmailAddress: contact.emailAddress,
      linkmanAddress: address,
    }))

/** Who writes the documents between the ship's application and the statement. */
export const ashore = 'wanglei'

export const stateFor = (standing: DocumentState | 'draft') => repairStates[standing]

/** A number such as "HX-BJ-2026-031". The newest has the highest. */
export const documentNumber = (letters: string, index: number) =>
  `${letters}-2026-${String(90 - 3 * index).padStart(3, '0')}`

/** Quotations of the yards for one project: the dearer one isn't taken, in spite of its discount. */
export const newOffers = (fleet: Fleet, kind: string, index: number, works: Work[]) =>
  yardsOf(fleet).map(({ shipyardId, shipyardName }, place) => {
    const totalPrice = sumOf(works, place)
    const discountTotalPrice = place ? Number((totalPrice * 0.95).toFixed(2)) : totalPrice
    return {
      id: `${kind}-${index}-${place}`,
      shipyardId,
      shipyardName,
      offerNo: documentNumber(`BJ${place + 1}`, index),
      statusName: bilingual('已报价', 'Quoted'),
      selectionFlag: place ? 0 : 1,
      currency: bilingual('人民币', 'CNY'),
      totalPrice,
      discount: place ? 5 : null,
      discountTotalPrice,
      payMethod: place ? '' : bilingual('验收后 60 天付款', '60 days after acceptance'),
      repairTotalCost: discountTotalPrice,
      exchangeRate: 1,
      appendixFlag: place ? '' : fleet.files.samples(bilingual('报价单.xls', 'Quotation.xls')),
    }
  })
