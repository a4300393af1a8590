import type { PaymentAccountRecord } from '../../api/business'
import type { Envelope } from '../../api/request'
import type { FieldRow } from '../common/fields'
import type { Total } from '../common/TotalList.vue'
import { plain } from './cells'

/** A piece of a tab: facts, lines with what they share above them, attachments or a text, under a heading of its own. */
export interface Part {
  heading?: string
  facts?: FieldRow[]
  head?: FieldRow[]
  lines?: { title: FieldRow; rows: FieldRow[] }[]
  files?: string | null
  text?: string | null
}

export interface DetailTab {
  title: string
  parts: Part[]
  /** Stand at the foot while the tab is on show. */
  totals?: Total[]
  /** Stands in the title bar meanwhile. */
  action?: { text: string; run: () => void }
}

/** What tells the documents of the chartering business apart. */
export interface DetailKind<Data> {
  title: string
  ask: (query: { id: string }) => Promise<Envelope<Data>>
  tabs: (data: Partial<Data>) => DetailTab[]
}

/** The tab that every document ends with: whom to call, who is paid and through which bank. */
export const accountTab = (account?: PaymentAccountRecord | null): DetailTab => ({
  title: 'business.title.accountInfo',
  parts: [
    { facts: plain('tenancy', { contacts: account?.contacts, contact: account?.contactNumber }) },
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
