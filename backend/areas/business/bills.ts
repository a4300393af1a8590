import { equals, notAfter, notBefore, pageOf } from '../../answers.ts'
import type { Handler } from '../../area.ts'
import { dateInDays, documentNumber, voyageNumber } from '../../dates.ts'
import type { Fleet } from '../../fleet/index.ts'
import { bilingual } from '../../words.ts'

export const coalPorts = [
  bilingual('秦皇岛', 'Qinhuangdao'),
  bilingual('黄骅港', 'Huanghua'),
  bilingual('曹妃甸', 'Caofeidian'),
  bilingual('舟山', 'Zhoushan'),
  bilingual('嘉兴', 'Jiaxing'),
]
const charterers = [
  bilingual('北方煤炭运销', 'Northern Coal Trading'),
  bilingual('沿海电力燃料（浙江）有限公司上海分公司', 'Coastal Power Fuels (Zhejiang), Shanghai Branch'),
  bilingual('远图航运', 'Yuantu Shipping'),
]
const shipowners = [bilingual('海源船东公司', 'Haiyuan Shipowners'), bilingual('青屿航运', 'Qingyu Shipping')]

/** The payee's details. Some bills have empty fields. */
export const payeeFields = (index: number) => ({
  contacts: bilingual('贺明珠', 'He Mingzhu'),
  contactNumber: index % 3 ? '' : '0574-5550 0182',
  payeeName: bilingual('澜港船舶管理有限公司', 'Langang Ship Management'),
  payeeSwift: index % 2 ? null : 'LGBKCNXX',
  payeeAddress: bilingual('浙江省舟山市定海区临港二路 18 号', '18 Lingang 2nd Road, Dinghai, Zhoushan'),
  receiveAccountNumber: '6200 0000 0001 8826',
  receiveOpenBank: bilingual('舟山商业银行临港支行', 'Zhoushan Commercial Bank, Lingang Branch'),
  receiveAddress: '',
})

const charteredShips = [bilingual('海鸥 3', 'Seagull 3'), bilingual('银帆 21', 'Silver Sail 21')]

/** The fields that all chartering bills have. The newest bill has index 0. */
export function newBill({ ships, files, person }: Fleet, kind: string, index: number, isOwnShip = true) {
  const ship = ships[index % ships.length]
  return {
    id: index ? `${kind}-${index}` : kind,
    vesselId: isOwnShip ? ship.vesselId : '',
    vesselName: isOwnShip ? ship.vesselName : charteredShips[index % charteredShips.length],
    voyNo: voyageNumber(dateInDays(-2 - 9 * index), 40 - index),
    contractNo: index % 4 === 3 ? '' : documentNumber('ZY', dateInDays(-12 - 9 * index), 118 - index),
    currency: 'CNY',
    makeUser: person('chenlixin').staffName,
    makeDate: dateInDays(-2 - 9 * index),
    rentHome: charterers[index % charterers.length],
    shipOwner: shipowners[index % shipowners.length],
    remark: index
      ? ''
      : bilingual(
          '租家要求随账单附上装卸时间事实记录的原件扫描件，差额在下一期结算。',
          'The charterer asks for a scan of the original statement of facts with the bill. Differences are settled next time.',
        ),
    appendixId: index ? '' : files.addSamples('运费账单.pdf', '装卸时间事实记录.png'),
  }
}

/** Creates the handler of a list. `fields` are the filters that only this list has. */
export const listBills =
  <Row extends object>(rows: Row[], ...fields: string[]): Handler =>
  (request) =>
    pageOf(rows, request, {
      vesselId: equals('vesselId'),
      startMakeDate: notBefore('makeDate'),
      endMakeDate: notAfter('makeDate'),
      ...Object.fromEntries(fields.map((field) => [field, equals(field)])),
    })
