import type { PaymentAccountRecord } from '../../api/business'
import type { Sheet } from '../common/documents/DocumentPage.vue'
import { type FieldRow, fieldRow } from '../common/rows/fields'

/** The first tab of a document, with its attachments. */
export const basicSheet = (facts: FieldRow[], ids?: string | null): Sheet => ({
  title: 'business.title.basicInformation',
  facts,
  files: { label: 'business.tenancy.file', ids },
})

/** The last tab: the contact, the payee and the bank. */
export const accountSheet = (account?: PaymentAccountRecord | null): Sheet => ({
  title: 'business.title.accountInfo',
  facts: [
    fieldRow('business.tenancy.contacts', account?.contacts, { ifMissing: '' }),
    fieldRow('business.tenancy.contact', account?.contactNumber, { ifMissing: '' }),
  ],
  groups: [
    {
      heading: 'business.tenancy.payee',
      facts: [
        fieldRow('business.tenancy.name', account?.payeeName, { ifMissing: '' }),
        fieldRow('business.tenancy.swift', account?.payeeSwift, { ifMissing: '' }),
        fieldRow('business.tenancy.address', account?.payeeAddress, { ifMissing: '' }),
      ],
    },
    {
      heading: 'business.tenancy.receivingBank',
      facts: [
        fieldRow('business.tenancy.accountNumber', account?.receiveAccountNumber, { ifMissing: '' }),
        fieldRow('business.tenancy.openingBank', account?.receiveOpenBank, { ifMissing: '' }),
        fieldRow('business.tenancy.address', account?.receiveAddress, { ifMissing: '' }),
      ],
    },
  ],
})
