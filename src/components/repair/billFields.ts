import type { RepairHeader, RepairItem } from '../../api/repair'
import type { Figure } from '../../api/shared'

/** The keys of a record whose values have this type. */
type KeysOfType<Value, Data> = {
  [Key in keyof Data]-?: Data[Key] extends Value | null | undefined ? Key : never
}[keyof Data]
export type TextKey<Data> = KeysOfType<string, Data>
export type NumberKey<Data> = KeysOfType<Figure, Data>

/** A field of a bill: its control, and the key under which the record holds its value. */
type FieldOfType<Type, Field> = Type extends string
  ? {
      label: string
      type: Type
      field: Field
      /** The error message when the field is empty; without one it is optional. */
      required?: string
    }
  : never
/** A choice from an option list: `field` holds its text, `key` its value. */
export type ChoiceField<Data> = FieldOfType<
  'ship' | 'dept' | 'provider' | 'projectType' | 'unit' | 'completion',
  TextKey<Data>
> & { key: TextKey<Data> }
type CommonField<Data> =
  | FieldOfType<'text' | 'date' | 'files', TextKey<Data>>
  | FieldOfType<'number' | 'readonly', NumberKey<Data>>
  | ChoiceField<Data>

export type HeadField = CommonField<RepairHeader>
export type ItemField =
  CommonField<RepairItem> | FieldOfType<'device', 'deviceName'> | FieldOfType<'spares', 'spDetails'>

/** The head or an item of a bill: the same components show both. */
export type BillPart = RepairHeader & RepairItem
export type BillField = HeadField | ItemField
