import { businessDemurrageInfo, businessPortChargesInfo, type DemurrageRecord } from '../../api/business'
import { t, untranslated } from '../../i18n'
import { defineDocument } from '../common/documents/defineDocument'
import { fieldRow, filesRow, halfRows } from '../common/rows/fields'
import { amountAsSent } from './amounts'
import { accountSheet, basicSheet } from './sheets'

/** Any other type than 2 is a port of discharge. */
export const portType = ({ portTypeId }: DemurrageRecord) =>
  t(String(portTypeId) === '2' ? 'business.common.loadPort' : 'business.common.unloadPort')

/** Demurrage or dispatch money, for a longer or shorter stay in port than agreed. */
export const LateAndDispatchMoneyDetail = defineDocument({
  title: 'business.title.lateAndDispatchMoneyDetail',
  load: (id) => businessDemurrageInfo.getOneById({ id }),
  sheets({ info, details, timeDetails }) {
    const bill = info ?? {}
    const perDay = `${bill.currency ?? ''}/${t('business.timeStatistics.dayUnit')}`
    return [
      basicSheet(
        [
          fieldRow('business.lateAndDispatchMoney.ship', bill.vesselName, { ifMissing: '' }),
          fieldRow('business.lateAndDispatchMoney.voyageNo', bill.voyageNumber, { ifMissing: '' }),
          fieldRow('business.lateAndDispatchMoney.contractNo', bill.contract, { ifMissing: '' }),
          fieldRow('business.lateAndDispatchMoney.tenant', bill.charterer, { ifMissing: '' }),
          fieldRow('business.lateAndDispatchMoney.shipowner', bill.shipOwner, { ifMissing: '' }),
          fieldRow('business.lateAndDispatchMoney.portType', portType(bill), { ifMissing: '' }),
          fieldRow('business.lateAndDispatchMoney.port', bill.portName, { ifMissing: '' }),
          fieldRow('business.lateAndDispatchMoney.country', bill.country, { ifMissing: '' }),
          fieldRow('business.lateAndDispatchMoney.currency', bill.currency, { ifMissing: '' }),
          fieldRow('business.lateAndDispatchMoney.lateMoneyRate', amountAsSent(bill.demurrageRate), {
            unit: perDay,
          }),
          fieldRow('business.lateAndDispatchMoney.dispatchMoneyRate', amountAsSent(bill.dispatchRate), {
            unit: perDay,
          }),
          fieldRow('business.lateAndDispatchMoney.goods', bill.goods, { ifMissing: '' }),
          fieldRow('business.lateAndDispatchMoney.freightVolume', amountAsSent(bill.freightVolume), {
            unit: 'MT',
          }),
          fieldRow('business.lateAndDispatchMoney.loadRate', amountAsSent(bill.loadingRate), { unit: 'MT' }),
          fieldRow('business.lateAndDispatchMoney.makePeople', bill.makeUser, { ifMissing: '' }),
          fieldRow('business.lateAndDispatchMoney.makeDate', bill.makeDate, { ifMissing: '' }),
          fieldRow('business.lateAndDispatchMoney.freightType', bill.costType, { ifMissing: '' }),
          fieldRow('business.lateAndDispatchMoney.comment', bill.remark, { ifMissing: '' }),
        ],
        bill.appendFlag,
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
          fieldRow('business.lateAndDispatchMoney.allowTime', bill.allowTakeUpTime, { ifMissing: '' }),
          fieldRow('business.lateAndDispatchMoney.realTime', bill.realTakeUpTime, { ifMissing: '' }),
          fieldRow('business.lateAndDispatchMoney.lateTime', bill.demurrageTime, { ifMissing: '' }),
          fieldRow('business.lateAndDispatchMoney.dispatchTime', bill.dispatchTime, { ifMissing: '' }),
          fieldRow('business.lateAndDispatchMoney.lateMoney', amountAsSent(bill.demurrageFee)),
          fieldRow('business.lateAndDispatchMoney.dispatchMoney', amountAsSent(bill.dispatchFee)),
        ],
      },
      accountSheet({
        contacts: bill.linkMan,
        contactNumber: bill.linkPhone,
        payeeName: bill.payee,
        payeeSwift: bill.payeeSwift,
        payeeAddress: bill.payeeAdress,
        receiveAccountNumber: bill.bankAccount,
        receiveOpenBank: bill.bankName,
        receiveAddress: bill.bankAdress,
      }),
    ]
  },
})

/** The port charges of a voyage. */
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
            ...(port.childs ?? []).map((item) =>
              fieldRow(untranslated(item.itemName), amountAsSent(item.fee)),
            ),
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
