import {
  wasteMaterialsEnquiryInfo,
  wasteMaterialsOfferInfo,
  wasteMaterialsRegisterInfo,
} from '../../api/waste'
import { byLanguage } from '../../i18n'
import { moneyFormat } from '../../utils/money'
import { documentOf } from '../common/documents/documentOf'
import { type FieldRow, halves, known, sent } from '../common/rows/fields'
import { described, period, received } from './items'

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
        known('waste.wasteRegister.ship', info?.vesselName),
        known('waste.wasteRegister.registrant', info?.registerUser),
        known('waste.wasteRegister.registrationDate', info?.registerDate),
        known('waste.wasteRegister.title', info?.registerTitle),
        known('waste.common.remarks', info?.remark),
      ],
      info?.appendixFlag,
    ),
    {
      title: 'waste.wasteApply.registerInfo',
      groups: details?.map((item) => ({
        lines: [
          {
            title: known('', item.materialsName),
            rows: [...described(item), known('waste.common.remarks', item.itemRemark)],
          },
        ],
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
        known('waste.wasteRegister.ship', info?.vesselName),
        known('waste.wasteInquiry.maker', info?.makeUser),
        known('waste.wasteInquiry.makeDate', info?.makeDate),
        known('waste.wasteInquiry.startEndDate', period(info?.inquiryStartDate, info?.inquiryEndDate)),
        known('waste.common.remarks', info?.remark),
      ],
      info?.appendixFlag,
    ),
    {
      title: 'waste.wasteInquiry.providerInfo',
      groups: (supplierDetails ?? []).map((provider) => ({
        lines: [
          {
            title: received('', provider.supplierName),
            rows: [
              ...halves(
                { label: 'waste.wasteInquiry.quotation', value: moneyFormat(provider.totalOffer) },
                sent('waste.common.status', byLanguage(provider.status, provider.statusEn)),
              ),
              received('waste.common.remarks', provider.remark),
            ],
          },
        ],
      })),
    },
    {
      title: 'waste.wasteInquiry.inquiryInfo',
      groups: (details ?? []).map((item) => ({
        lines: [
          {
            title: received('', item.materialsName),
            rows: [...described(item, received, received), received('waste.common.remarks', item.itemRemark)],
          },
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
        known('waste.wasteOffer.shipName', info?.vesselNames),
        known('waste.wasteOffer.provider', info?.supplierName),
        known('waste.wasteOffer.validity', info?.offerValidityDate),
        known('waste.wasteOffer.settlement', info?.settlementModeValue),
        known('waste.wasteOffer.currency', info?.currencyValue),
        known('waste.wasteOffer.startStopDate', period(info?.startInquiryDate, info?.endInquiryDate)),
        known('waste.wasteOffer.Invoice', info?.invoiceTypeValue),
        known('waste.wasteOffer.freight', info?.freightOther),
        known('waste.common.remarks', info?.remark),
      ],
      info?.appendixIds,
    ),
    {
      title: 'waste.wasteOffer.offerDetails',
      groups: (details ?? []).map((ship) => ({
        head: [
          known('waste.wasteOffer.shipName', ship.vesselName),
          {
            label: 'waste.wasteOffer.offerTotal',
            value: moneyFormat(ship.offerTotal),
            unit: info?.currencyValue,
            sum: true,
          },
        ],
        lines: (ship.children ?? []).map((item) => ({
          title: known('', item.wasteMaterialName),
          rows: [
            ...halves(
              known('waste.wasteRegister.years', item.serviceLife),
              known('waste.common.unit', item.unitValue),
              known('waste.common.number', item.numQuantity),
              { label: 'waste.common.file', files: item.appendixIds },
              { label: 'waste.wasteOffer.offer', value: moneyFormat(item.offerAmount) },
              { label: 'waste.wasteOffer.Subtotal', value: moneyFormat(item.subtotal) },
            ),
            known('waste.wasteRegister.reason', item.scrapReason),
            known('waste.common.remarks', item.remark),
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
