import { businessDemurrageInfo, businessPortChargesInfo, type DemurrageRecord } from '../../api/business'
import { givenName, t } from '../../i18n'
import { defineDocument } from '../common/documents/defineDocument'
import { fieldRow, filesRow, halfRows } from '../common/rows/fields'
import { amountAsSent } from './amounts'
import { accountOf, basic } from './sheets'

/** Every port that isn't one of loading is one of discharge. */
export const portType = ({ portTypeId }: DemurrageRecord) =>
  t(String(portTypeId) === '2' ? 'business.common.loadPort' : 'business.common.unloadPort')

/** Money for a stay in port that was too long, or short. */
export const LateAndDispatchMoneyDetail = defineDocument({
  title: 'business.title.lateAndDispatchMoneyDetail',
  load: (id) => businessDemurrageInfo.getOneById({ id }),
  sheets({ info, details, timeDetails }) {
    const one = info ?? {}
    const daily = `${one.currency ?? ''}/${t('business.timeStatistics.dayUnit')}`
    return [
      basic(
        [
          fieldRow('business.lateAndDispatchMoney.ship', one.vesselName, { ifMissing: '' }),
          fieldRow('business.lateAndDispatchMoney.voyageNo', one.voyageNumber, { ifMissing: '' }),
          fieldRow('business.lateAndDispatchMoney.contractNo', one.contract, { ifMissing: '' }),
          fieldRow('business.lateAndDispatchMoney.tenant', one.charterer, { ifMissing: '' }),
          fieldRow('business.lateAndDispatchMoney.shipowner', one.shipOwner, { ifMissing: '' }),
          fieldRow('business.lateAndDispatchMoney.portType', portType(one), { ifMissing: '' }),
          fieldRow('business.lateAndDispatchMoney.port', one.portName, { ifMissing: '' }),
          fieldRow('business.lateAndDispatchMoney.country', one.country, { ifMissing: '' }),
          fieldRow('business.lateAndDispatchMoney.currency', one.currency, { ifMissing: '' }),
          fieldRow('business.lateAndDispatchMoney.lateMoneyRate', amountAsSent(one.demurrageRate), {
            unit: daily,
          }),
          fieldRow('business.lateAndDispatchMoney.dispatchMoneyRate', amountAsSent(one.dispatchRate), {
            unit: daily,
          }),
          fieldRow('business.lateAndDispatchMoney.goods', one.goods, { ifMissing: '' }),
          fieldRow('business.lateAndDispatchMoney.freightVolume', amountAsSent(one.freightVolume), {
            unit: 'MT',
          }),
          fieldRow('business.lateAndDispatchMoney.loadRate', amountAsSent(one.loadingRate), { unit: 'MT' }),
          fieldRow('business.lateAndDispatchMoney.makePeople', one.makeUser, { ifMissing: '' }),
          fieldRow('business.lateAndDispatchMoney.makeDate', one.makeDate, { ifMissing: '' }),
          fieldRow('business.lateAndDispatchMoney.freightType', one.costType, { ifMissing: '' }),
          fieldRow('business.lateAndDispatchMoney.comment', one.remark, { ifMissing: '' }),
        ],
        one.appendFlag,
      ),
      {
        title: 'business.title.timeInfo',
        lines: timeDetails?.map((row) => ({
          title: fieldRow('business.foreignDomesticTradeFreight.voyageDynamic', row.navigationDynamics),
          rows: [
            fieldRow('business.lateAndDispatchMoney.time', row.navigationTime),
            fieldRow('business.lateAndDispatchMoney.comment', row.remark),
          ],
        })),
      },
      {
        title: 'business.title.expensesDetail',
        lines: details?.map((row) => ({
          title: fieldRow('business.lateAndDispatchMoney.date', row.feeTime),
          rows: [
            fieldRow('business.lateAndDispatchMoney.week', row.week),
            fieldRow('business.lateAndDispatchMoney.startDate', row.startTime),
            fieldRow('business.lateAndDispatchMoney.endDate', row.endTime),
            fieldRow('business.lateAndDispatchMoney.rate', row.rate, { ifZero: '--' }),
            fieldRow('business.lateAndDispatchMoney.wasteTime', row.consumeTime),
            fieldRow('business.lateAndDispatchMoney.totalTime', row.totalTime),
            fieldRow('business.lateAndDispatchMoney.comment', row.remark),
          ],
        })),
      },
      {
        title: 'business.title.expensesSummary',
        facts: [
          fieldRow('business.lateAndDispatchMoney.allowTime', one.allowTakeUpTime, { ifMissing: '' }),
          fieldRow('business.lateAndDispatchMoney.realTime', one.realTakeUpTime, { ifMissing: '' }),
          fieldRow('business.lateAndDispatchMoney.lateTime', one.demurrageTime, { ifMissing: '' }),
          fieldRow('business.lateAndDispatchMoney.dispatchTime', one.dispatchTime, { ifMissing: '' }),
          fieldRow('business.lateAndDispatchMoney.lateMoney', amountAsSent(one.demurrageFee)),
          fieldRow('business.lateAndDispatchMoney.dispatchMoney', amountAsSent(one.dispatchFee)),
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
export const PortChargesDetail = defineDocument({
  title: 'business.title.portChargesDetail',
  load: (id) => businessPortChargesInfo.getOneById({ id }),
  sheets: ({ info, details }) => [
    {
      title: 'business.title.basicInformation',
      facts: [
        fieldRow('business.portCharges.shipName', info?.vesselName, { ifMissing: '' }),
        fieldRow('business.portCharges.voyageNo', info?.voyageNumber, { ifMissing: '' }),
        fieldRow('business.portCharges.currency', info?.currency, { ifMissing: '' }),
        fieldRow('business.portCharges.makePeople', info?.makeUser, { ifMissing: '' }),
        fieldRow('business.portCharges.makeDate', info?.makeDate, { ifMissing: '' }),
        fieldRow('business.portCharges.exchangeRate', info?.exchangeRate, { ifMissing: '' }),
        fieldRow('business.portCharges.comment', info?.remark, { ifMissing: '' }),
      ],
    },
    {
      title: 'business.title.expensesDetail',
      lines: details?.map((port) => ({
        title: fieldRow('business.portCharges.port', port.portName),
        rows: [
          fieldRow('business.portCharges.portType', port.portType),
          fieldRow('business.portCharges.agentName', port.agentName),
          ...halfRows(
            ...(port.childs ?? []).map((item) => fieldRow(givenName(item.itemName), amountAsSent(item.fee))),
          ),
          fieldRow('business.portCharges.totalCharge', amountAsSent(port.total), { isTotal: true }),
          filesRow('business.portCharges.file', port.appendixFlag),
          fieldRow('business.portCharges.comment', port.comment),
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
