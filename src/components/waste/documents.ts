import {
  wasteMaterialsEnquiryInfo,
  wasteMaterialsOfferInfo,
  wasteMaterialsRegisterInfo,
} from '../../api/waste'
import { byLanguage } from '../../i18n'
import { moneyFormat } from '../../utils/money'
import { defineDocument, groupPerRow } from '../common/documents/defineDocument'
import { type FieldRow, fieldRow, filesRow, halfRows } from '../common/rows/fields'
import { itemRows, period } from './items'

const basicSheet = (facts: FieldRow[], ids?: string | null) => ({
  title: 'waste.common.basicInfo',
  facts,
  files: { label: 'waste.common.file', ids },
})

/** A register of a ship's waste materials. */
export const RegisterDetail = defineDocument({
  title: 'waste.wasteRegister.registerDetail',
  load: (id) => wasteMaterialsRegisterInfo.getOneById({ id }),
  keys: ({ info, taskId }) => ({ id: info?.id, workflowId: info?.workflowId, taskId }),
  about: ({ info }) => [info?.vesselName, info?.registerNo],
  sheets: ({ info, details }) => [
    basicSheet(
      [
        fieldRow('waste.wasteRegister.ship', info?.vesselName),
        fieldRow('waste.wasteRegister.registrant', info?.registerUser),
        fieldRow('waste.wasteRegister.registrationDate', info?.registerDate),
        fieldRow('waste.wasteRegister.title', info?.registerTitle),
        fieldRow('waste.common.remarks', info?.remark),
      ],
      info?.appendixFlag,
    ),
    {
      title: 'waste.wasteApply.registerInfo',
      groups: groupPerRow(details, (item) => ({
        title: fieldRow('', item.materialsName),
        rows: [...itemRows(item), fieldRow('waste.common.remarks', item.itemRemark)],
      })),
    },
  ],
})

export const InquiryDetail = defineDocument({
  title: 'waste.wasteInquiry.inquiryDetail',
  load: (id) => wasteMaterialsEnquiryInfo.getEnquiryInfo({ id }),
  keys: (_enquiry, id) => ({ id }),
  sheets: ({ info, supplierDetails, details }) => [
    basicSheet(
      [
        fieldRow('waste.wasteRegister.ship', info?.vesselName),
        fieldRow('waste.wasteInquiry.maker', info?.makeUser),
        fieldRow('waste.wasteInquiry.makeDate', info?.makeDate),
        fieldRow('waste.wasteInquiry.startEndDate', period(info?.inquiryStartDate, info?.inquiryEndDate)),
        fieldRow('waste.common.remarks', info?.remark),
      ],
      info?.appendixFlag,
    ),
    {
      title: 'waste.wasteInquiry.providerInfo',
      groups: groupPerRow(supplierDetails, (provider) => ({
        title: fieldRow('', provider.supplierName, { ifEmpty: '' }),
        rows: [
          ...halfRows(
            fieldRow('waste.wasteInquiry.quotation', moneyFormat(provider.totalOffer)),
            fieldRow('waste.common.status', byLanguage(provider.status, provider.statusEn), {
              ifMissing: '',
            }),
          ),
          fieldRow('waste.common.remarks', provider.remark, { ifEmpty: '' }),
        ],
      })),
    },
    {
      title: 'waste.wasteInquiry.inquiryInfo',
      groups: groupPerRow(details, (item) => ({
        title: fieldRow('', item.materialsName, { ifEmpty: '' }),
        rows: [
          ...halfRows(
            fieldRow('waste.wasteRegister.years', item.durableYear, { ifEmpty: '' }),
            fieldRow('waste.common.unit', item.unit, { ifEmpty: '' }),
            fieldRow('waste.common.number', item.quantity),
            filesRow('waste.common.file', item.appendixFlag),
          ),
          fieldRow('waste.wasteRegister.reason', item.scrapReason, { ifEmpty: '' }),
          fieldRow('waste.common.remarks', item.itemRemark, { ifEmpty: '' }),
        ],
      })),
    },
  ],
})

export const OfferDetail = defineDocument({
  title: 'waste.wasteOffer.offerDetail',
  load: (id) => wasteMaterialsOfferInfo.getOneById({ id }),
  sheets: ({ info, details }) => [
    basicSheet(
      [
        fieldRow('waste.wasteOffer.shipName', info?.vesselNames),
        fieldRow('waste.wasteOffer.provider', info?.supplierName),
        fieldRow('waste.wasteOffer.validity', info?.offerValidityDate),
        fieldRow('waste.wasteOffer.settlement', info?.settlementModeValue),
        fieldRow('waste.wasteOffer.currency', info?.currencyValue),
        fieldRow('waste.wasteOffer.startStopDate', period(info?.startInquiryDate, info?.endInquiryDate)),
        fieldRow('waste.wasteOffer.Invoice', info?.invoiceTypeValue),
        fieldRow('waste.wasteOffer.freight', info?.freightOther, { ifZero: '--' }),
        fieldRow('waste.common.remarks', info?.remark),
      ],
      info?.appendixIds,
    ),
    {
      title: 'waste.wasteOffer.offerDetails',
      groups: (details ?? []).map((ship) => ({
        head: [
          fieldRow('waste.wasteOffer.shipName', ship.vesselName),
          fieldRow('waste.wasteOffer.offerTotal', moneyFormat(ship.offerTotal), {
            unit: info?.currencyValue,
            isTotal: true,
          }),
        ],
        lines: (ship.children ?? []).map((item) => ({
          title: fieldRow('', item.wasteMaterialName),
          rows: [
            ...halfRows(
              fieldRow('waste.wasteRegister.years', item.serviceLife),
              fieldRow('waste.common.unit', item.unitValue),
              fieldRow('waste.common.number', item.numQuantity, { ifZero: '--' }),
              filesRow('waste.common.file', item.appendixIds),
              fieldRow('waste.wasteOffer.offer', moneyFormat(item.offerAmount)),
              fieldRow('waste.wasteOffer.Subtotal', moneyFormat(item.subtotal)),
            ),
            fieldRow('waste.wasteRegister.reason', item.scrapReason),
            fieldRow('waste.common.remarks', item.remark),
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
