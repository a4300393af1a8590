import { businessDemurrageInfo, businessPortChargesInfo, type DemurrageRecord } from '../../api/business'
import { given, t } from '../../i18n'
import { documentOf } from '../common/documents/documentOf'
import { attached, fact, halves } from '../common/rows/fields'
import { amountAsSent } from './amounts'
import { accountOf, basic } from './sheets'

/** Every port that isn't one of loading is one of discharge. */
export const portType = ({ portTypeId }: DemurrageRecord) =>
  t(String(portTypeId) === '2' ? 'business.common.loadPort' : 'business.common.unloadPort')

/** Money for a stay in port that was too long, or short. */
export const LateAndDispatchMoneyDetail = documentOf({
  title: 'business.title.lateAndDispatchMoneyDetail',
  ask: (id) => businessDemurrageInfo.getOneById({ id }),
  sheets({ info, details, timeDetails }) {
    const one = info ?? {}
    const daily = `${one.currency ?? ''}/${t('business.timeStatistics.dayUnit')}`
    return [
      basic(
        [
          fact('business.lateAndDispatchMoney.ship', one.vesselName, { none: '' }),
          fact('business.lateAndDispatchMoney.voyageNo', one.voyageNumber, { none: '' }),
          fact('business.lateAndDispatchMoney.contractNo', one.contract, { none: '' }),
          fact('business.lateAndDispatchMoney.tenant', one.charterer, { none: '' }),
          fact('business.lateAndDispatchMoney.shipowner', one.shipOwner, { none: '' }),
          fact('business.lateAndDispatchMoney.portType', portType(one), { none: '' }),
          fact('business.lateAndDispatchMoney.port', one.portName, { none: '' }),
          fact('business.lateAndDispatchMoney.country', one.country, { none: '' }),
          fact('business.lateAndDispatchMoney.currency', one.currency, { none: '' }),
          fact('business.lateAndDispatchMoney.lateMoneyRate', amountAsSent(one.demurrageRate), {
            unit: daily,
          }),
          fact('business.lateAndDispatchMoney.dispatchMoneyRate', amountAsSent(one.dispatchRate), {
            unit: daily,
          }),
          fact('business.lateAndDispatchMoney.goods', one.goods, { none: '' }),
          fact('business.lateAndDispatchMoney.freightVolume', amountAsSent(one.freightVolume), {
            unit: 'MT',
          }),
          fact('business.lateAndDispatchMoney.loadRate', amountAsSent(one.loadingRate), { unit: 'MT' }),
          fact('business.lateAndDispatchMoney.makePeople', one.makeUser, { none: '' }),
          fact('business.lateAndDispatchMoney.makeDate', one.makeDate, { none: '' }),
          fact('business.lateAndDispatchMoney.freightType', one.costType, { none: '' }),
          fact('business.lateAndDispatchMoney.comment', one.remark, { none: '' }),
        ],
        one.appendFlag,
      ),
      {
        title: 'business.title.timeInfo',
        lines: timeDetails?.map((row) => ({
          title: fact('business.foreignDomesticTradeFreight.voyageDynamic', row.navigationDynamics),
          rows: [
            fact('business.lateAndDispatchMoney.time', row.navigationTime),
            fact('business.lateAndDispatchMoney.comment', row.remark),
          ],
        })),
      },
      {
        title: 'business.title.expensesDetail',
        lines: details?.map((row) => ({
          title: fact('business.lateAndDispatchMoney.date', row.feeTime),
          rows: [
            fact('business.lateAndDispatchMoney.week', row.week),
            fact('business.lateAndDispatchMoney.startDate', row.startTime),
            fact('business.lateAndDispatchMoney.endDate', row.endTime),
            fact('business.lateAndDispatchMoney.rate', row.rate, { zero: '--' }),
            fact('business.lateAndDispatchMoney.wasteTime', row.consumeTime),
            fact('business.lateAndDispatchMoney.totalTime', row.totalTime),
            fact('business.lateAndDispatchMoney.comment', row.remark),
          ],
        })),
      },
      {
        title: 'business.title.expensesSummary',
        facts: [
          fact('business.lateAndDispatchMoney.allowTime', one.allowTakeUpTime, { none: '' }),
          fact('business.lateAndDispatchMoney.realTime', one.realTakeUpTime, { none: '' }),
          fact('business.lateAndDispatchMoney.lateTime', one.demurrageTime, { none: '' }),
          fact('business.lateAndDispatchMoney.dispatchTime', one.dispatchTime, { none: '' }),
          fact('business.lateAndDispatchMoney.lateMoney', amountAsSent(one.demurrageFee)),
          fact('business.lateAndDispatchMoney.dispatchMoney', amountAsSent(one.dispatchFee)),
        ],
      },
      accountOf({
        contacts: one.linkMan,
        contactNumber: one.linkPhone,
        payeeName: one.payee,
        payeeSwift: one.payeeSwift,
        payeeAddress: one.payeeAdress,
        receiveAccountNumber: one.bankAccount,
        receiveOpenBank: one.bankName,
        receiveAddress: one.bankAdress,
      }),
    ]
  },
})

/** What a voyage cost in its ports. */
export const PortChargesDetail = documentOf({
  title: 'business.title.portChargesDetail',
  ask: (id) => businessPortChargesInfo.getOneById({ id }),
  sheets: ({ info, details }) => [
    {
      title: 'business.title.basicInformation',
      facts: [
        fact('business.portCharges.shipName', info?.vesselName, { none: '' }),
        fact('business.portCharges.voyageNo', info?.voyageNumber, { none: '' }),
        fact('business.portCharges.currency', info?.currency, { none: '' }),
        fact('business.portCharges.makePeople', info?.makeUser, { none: '' }),
        fact('business.portCharges.makeDate', info?.makeDate, { none: '' }),
        fact('business.portCharges.exchangeRate', info?.exchangeRate, { none: '' }),
        fact('business.portCharges.comment', info?.remark, { none: '' }),
      ],
    },
    {
      title: 'business.title.expensesDetail',
      lines: details?.map((port) => ({
        title: fact('business.portCharges.port', port.portName),
        rows: [
          fact('business.portCharges.portType', port.portType),
          fact('business.portCharges.agentName', port.agentName),
          ...halves(...(port.childs ?? []).map((item) => fact(given(item.itemName), amountAsSent(item.fee)))),
          fact('business.portCharges.totalCharge', amountAsSent(port.total), { sum: true }),
          attached('business.portCharges.file', port.appendixFlag),
          fact('business.portCharges.comment', port.comment),
        ],
      })),
      totals: [
        {
          title: 'business.portCharges.totalPortChargesOriginalCoin',
          value: amountAsSent(info?.totalPrice),
        },
        {
          title: 'business.portCharges.totalPortChargesOrganizingLocal',
          value: amountAsSent(info?.taxTotalPrice),
        },
      ],
    },
  ],
})
