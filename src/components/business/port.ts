import { businessDemurrageInfo, businessPortChargesInfo, type DemurrageRecord } from '../../api/business'
import { t } from '../../i18n'
import { documentOf } from '../common/documents/documentOf'
import { attached, type FieldRow, halves } from '../common/rows/fields'
import { amountAsSent } from './amounts'
import { dashed, plain, sentMoney } from './cells'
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
        plain('lateAndDispatchMoney', {
          ship: one.vesselName,
          voyageNo: one.voyageNumber,
          contractNo: one.contract,
          tenant: one.charterer,
          shipowner: one.shipOwner,
          portType: portType(one),
          port: one.portName,
          country: one.country,
          currency: one.currency,
          lateMoneyRate: sentMoney(one.demurrageRate, daily),
          dispatchMoneyRate: sentMoney(one.dispatchRate, daily),
          goods: one.goods,
          freightVolume: sentMoney(one.freightVolume, 'MT'),
          loadRate: sentMoney(one.loadingRate, 'MT'),
          makePeople: one.makeUser,
          makeDate: one.makeDate,
          freightType: one.costType,
          comment: one.remark,
        }),
        one.appendFlag,
      ),
      {
        title: 'business.title.timeInfo',
        lines: timeDetails?.map((row) => ({
          title: dashed('foreignDomesticTradeFreight', { voyageDynamic: row.navigationDynamics })[0],
          rows: dashed('lateAndDispatchMoney', { time: row.navigationTime, comment: row.remark }),
        })),
      },
      {
        title: 'business.title.expensesDetail',
        lines: details?.map((row) => ({
          title: plain('lateAndDispatchMoney', { date: row.feeTime })[0],
          rows: dashed('lateAndDispatchMoney', {
            week: row.week,
            startDate: row.startTime,
            endDate: row.endTime,
            rate: row.rate,
            wasteTime: row.consumeTime,
            totalTime: row.totalTime,
            comment: row.remark,
          }),
        })),
      },
      {
        title: 'business.title.expensesSummary',
        facts: plain('lateAndDispatchMoney', {
          allowTime: one.allowTakeUpTime,
          realTime: one.realTakeUpTime,
          lateTime: one.demurrageTime,
          dispatchTime: one.dispatchTime,
          lateMoney: sentMoney(one.demurrageFee),
          dispatchMoney: sentMoney(one.dispatchFee),
        }),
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
      facts: plain('portCharges', {
        shipName: info?.vesselName,
        voyageNo: info?.voyageNumber,
        currency: info?.currency,
        makePeople: info?.makeUser,
        makeDate: info?.makeDate,
        exchangeRate: info?.exchangeRate,
        comment: info?.remark,
      }),
    },
    {
      title: 'business.title.expensesDetail',
      lines: details?.map((port) => ({
        title: plain('portCharges', { port: port.portName })[0],
        rows: [
          ...dashed('portCharges', { portType: port.portType, agentName: port.agentName }),
          ...halves(
            ...(port.childs ?? []).map(
              (item): FieldRow => ({ label: item.itemName ?? '', ...sentMoney(item.fee) }),
            ),
          ),
          { label: 'business.portCharges.totalCharge', ...sentMoney(port.total), sum: true },
          attached('business.portCharges.file', port.appendixFlag),
          ...dashed('portCharges', { comment: port.comment }),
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
