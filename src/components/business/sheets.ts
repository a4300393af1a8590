import type { PaymentAccountRecord } from '../../api/business'
import type { Sheet } from '../common/documents/DocumentPage.vue'
import type { FieldRow } from '../common/rows/fields'
import { plain } from './cells'

/** The first sheet of a document, with its attachments. */
export const basic = (facts: FieldRow[], ids?: string | null): Sheet => ({
  title: 'business.title.basicInformation',
  facts,
  files: { label: 'business.tenancy.file', ids },
})

/** The last one: whom to call, who is paid and through which bank. */
export const accountOf = (account?: PaymentAccountRecord | null): Sheet => ({
  title: 'business.title.accountInfo',
  facts: plain('tenancy', { contacts: account?.contacts, contact: account?.contactNumber }),
  groups: [
    {
      heading: 'business.tenancy.payee',
      facts: plain('tenancy', {
        name: account?.payeeName,
        swift: account?.payeeSwift,
        address: account?.payeeAddress,
      }),
    },
    {
      heading: 'business.tenancy.receivingBank',
      facts: plain('tenancy', {
        accountNumber: account?.receiveAccountNumber,
        openingBank: account?.receiveOpenBank,
        address: account?.receiveAddress,
      }),
    },
  ],
})
