import type { PaymentAccountRecord } from '../../api/business'
import type { Sheet } from '../common/documents/DocumentPage.vue'
import { type FieldRow, fact } from '../common/rows/fields'

/** The first sheet of a document, with its attachments. */
export const basic = (facts: FieldRow[], ids?: string | null): Sheet => ({
  title: 'business.title.basicInformation',
  facts,
  files: { label: 'business.tenancy.file', ids },
})

/** The last one: whom to call, who is paid and through which bank. */
export const accountOf = (account?: PaymentAccountRecord | null): Sheet => ({
  title: 'business.title.accountInfo',
  facts: [
    fact('business.tenancy.contacts', account?.contacts, { none: '' }),
    fact('business.tenancy.contact', account?.contactNumber, { none: '' }),
  ],
  groups: [
    {
      heading: 'business.tenancy.payee',
      facts: [
        fact('business.tenancy.name', account?.payeeName, { none: '' }),
        fact('business.tenancy.swift', account?.payeeSwift, { none: '' }),
        fact('business.tenancy.address', account?.payeeAddress, { none: '' }),
      ],
    },
    {
      heading: 'business.tenancy.receivingBank',
      facts: [
        fact('business.tenancy.accountNumber', account?.receiveAccountNumber, { none: '' }),
        fact('business.tenancy.openingBank', account?.receiveOpenBank, { none: '' }),
        fact('business.tenancy.address', account?.receiveAddress, { none: '' }),
      ],
    },
  ],
})
