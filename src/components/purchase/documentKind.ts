import { defineComponent, h } from 'vue'
import type { OperationHistoryEntry } from '../../api/approval'
import type { Envelope } from '../../api/request'
import type { Sheet } from '../common/DocumentPage.vue'
import type { RecordKeys } from '../common/useRecord'
import PurchaseDocument from './PurchaseDocument.vue'

/** A kind of document: where it comes from and what is shown of it. */
export interface DocumentKind<Data extends object, Found extends object = object> {
  title: string
  ask: (id: string) => Promise<Envelope<Data>>
  about?: (document: Partial<Data>) => [whose?: string | null, number?: string | null]
  /** What its histories know it by; without it there are none. */
  keys?: (document: Partial<Data>, id: string) => RecordKeys
  operations?: (id: string, document?: Data) => Promise<Envelope<OperationHistoryEntry[]>>
  /** What is looked up for it, each by itself, such as the names of its currencies. */
  looks?: { [Name in keyof Found]: (document: Data) => Promise<Found[Name] | null | undefined> }
  sheets: (document: Partial<Data>, found: Partial<Found>) => Sheet[]
}

export const documentOf = <Data extends object, Found extends object = object>(
  kind: DocumentKind<Data, Found>,
) =>
  defineComponent({
    needs: ['id'],
    props: { id: { type: String, required: true } },
    render() {
      return h(PurchaseDocument<Data, Found>, { kind, id: this.id })
    },
  })
