import type { RepairHeader, RepairItem } from '../../api/repair'
import type { Figure } from '../../api/shared'

/** Where a record holds such values. */
type Holding<Value, Part> = {
  [Key in keyof Part]-?: Part[Key] extends Value | null | undefined ? Key : never
}[keyof Part]
export type TextIn<Part> = Holding<string, Part>
export type FigureIn<Part> = Holding<Figure, Part>

/** What can be said in a part of a bill, how it is filled in, and where the record holds it. */
type Said<Entry, Field> = Entry extends string
  ? {
      label: string
      entry: Entry
      field: Field
      /** What the user is told when it is empty; without it that doesn't matter. */
      required?: string
    }
  : never
/** What is chosen from a list has a text and a key. */
export type ChosenField<Part> = Said<
  'ship' | 'dept' | 'provider' | 'projectType' | 'unit' | 'completion',
  TextIn<Part>
> & { key: TextIn<Part> }
type FieldOf<Part> =
  Said<'text' | 'date' | 'files', TextIn<Part>> | Said<'number' | 'shown', FigureIn<Part>> | ChosenField<Part>

export type HeadField = FieldOf<RepairHeader>
export type ItemField = FieldOf<RepairItem> | Said<'device', 'deviceName'> | Said<'spares', 'spDetails'>

/** The head or an item: the pieces that draw and check fields take either. */
export type BillPart = RepairHeader & RepairItem
export type BillField = HeadField | ItemField
