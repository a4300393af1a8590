import {
  wasteMaterialsEnquiryInfo,
  wasteMaterialsOfferInfo,
  wasteMaterialsRegisterInfo,
} from '../../api/waste'
import { byLanguage } from '../../i18n'
import { moneyFormat } from '../../utils/money'
import { cards, documentOf } from '../common/documents/documentOf'
import { attached, type FieldRow, fact, halves } from '../common/rows/fields'
import { described, period } from './items'

const basic = (facts: FieldRow[], ids?: string | null) => ({
  title: 'waste.common.basicInfo',
  facts,
  files: { label: 'waste.common.file', ids },
})

/** What a ship has no use for any more. */
export const RegisterDetail = documentOf({
  title: 'waste.wasteRegister.registerDetail',
  ask: (id) => wasteMaterialsRegisterInfo.getOneById({ id }),
  keys: ({ info, taskId }) => ({ id: info?.id, workflowId: info?.workflowId, taskId }),
  about: ({ info }) => [info?.vesselName, info?.registerNo],
  sheets: ({ info, details }) => [
    basic(
      [
        fact('waste.wasteRegister.ship', info?.vesselName),
        fact('waste.wasteRegister.registrant', info?.registerUser),
        fact('waste.wasteRegister.registrationDate', info?.registerDate),
        fact('waste.wasteRegister.title', info?.registerTitle),
        fact('waste.common.remarks', info?.remark),
      ],
      info?.appendixFlag,
    ),
    {
      title: 'waste.wasteApply.registerInfo',
      groups: cards(details, (item) => ({
        title: fact('', item.materialsName),
        rows: [...described(item), fact('waste.common.remarks', item.itemRemark)],
      })),
    },
  ],
})

/** What service providers were asked to offer for. */
export const InquiryDetail = documentOf({
  title: 'waste.wasteInquiry.inquiryDetail',
  ask: (id) => wasteMaterialsEnquiryInfo.getEnquiryInfo({ id }),
  keys: (_enquiry, id) => ({ id }),
  sheets: ({ info, supplierDetails, details }) => [
    basic(
      [
        fact('waste.wasteRegister.ship', info?.vesselName),
        fact('waste.wasteInquiry.maker', info?.makeUser),
        fact('waste.wasteInquiry.makeDate', info?.makeDate),
        fact('waste.wasteInquiry.startEndDate', period(info?.inquiryStartDate, info?.inquiryEndDate)),
        fact('waste.common.remarks', info?.remark),
      ],
      info?.appendixFlag,
    ),
    {
      title: 'waste.wasteInquiry.providerInfo',
      groups: cards(supplierDetails, (provider) => ({
        title: fact('', provider.supplierName, { blank: '' }),
        rows: [
          ...halves(
            fact('waste.wasteInquiry.quotation', moneyFormat(provider.totalOffer)),
            fact('waste.common.status', byLanguage(provider.status, provider.statusEn), { none: '' }),
          ),
          fact('waste.common.remarks', provider.remark, { blank: '' }),
        ],
      })),
    },
    {
      title: 'waste.wasteInquiry.inquiryInfo',
      groups: cards(details, (item) => ({
        title: fact('', item.materialsName, { blank: '' }),
        rows: [
          ...halves(
            fact('waste.wasteRegister.years', item.durableYear, { blank: '' }),
            fact('waste.common.unit', item.unit, { blank: '' }),
            fact('waste.common.number', item.quantity),
            attached('waste.common.file', item.appendixFlag),
          ),
          fact('waste.wasteRegister.reason', item.scrapReason, { blank: '' }),
          fact('waste.common.remarks', item.itemRemark, { blank: '' }),
        ],
      })),
    },
  ],
})

/** What a service provider offers for the waste of one or several ships. */
export const OfferDetail = documentOf({
  title: 'waste.wasteOffer.offerDetail',
  ask: (id) => wasteMaterialsOfferInfo.getOneById({ id }),
  sheets: ({ info, details }) => [
    basic(
      [
        fact('waste.wasteOffer.shipName', info?.vesselNames),
        fact('waste.wasteOffer.provider', info?.supplierName),
        fact('waste.wasteOffer.validity', info?.offerValidityDate),
        fact('waste.wasteOffer.settlement', info?.settlementModeValue),
        fact('waste.wasteOffer.currency', info?.currencyValue),
        fact('waste.wasteOffer.startStopDate', period(info?.startInquiryDate, info?.endInquiryDate)),
        fact('waste.wasteOffer.Invoice', info?.invoiceTypeValue),
        fact('waste.wasteOffer.freight', info?.freightOther, { zero: '--' }),
        fact('waste.common.remarks', info?.remark),
      ],
      info?.appendixIds,
    ),
    {
      title: 'waste.wasteOffer.offerDetails',
      groups: (details ?? []).map((ship) => ({
        head: [
          fact('waste.wasteOffer.shipName', ship.vesselName),
          fact('waste.wasteOffer.offerTotal', moneyFormat(ship.offerTotal), {
            unit: info?.currencyValue,
            sum: true,
          }),
        ],
        lines: (ship.children ?? []).map((item) => ({
          title: fact('', item.wasteMaterialName),
          rows: [
            ...halves(
              fact('waste.wasteRegister.years', item.serviceLife),
              fact('waste.common.unit', item.unitValue),
              fact('waste.common.number', item.numQuantity, { zero: '--' }),
              attached('waste.common.file', item.appendixIds),
              fact('waste.wasteOffer.offer', moneyFormat(item.offerAmount)),
              fact('waste.wasteOffer.Subtotal', moneyFormat(item.subtotal)),
            ),
            fact('waste.wasteRegister.reason', item.scrapReason),
            fact('waste.common.remarks', item.remark),
          ],
        })),
      })),
      totals: [
        {
          title: 'waste.wastePriceratio.offerTotal',
          value: moneyFormat(info?.offerTotal),
          unit: info?.offerTotal == null ? '' : info.currencyValue,
        },
      ],
    },
  ],
})
