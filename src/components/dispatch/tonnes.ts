import { t } from '../../i18n'
import { type FieldRow, fieldRow } from '../common/rows/fields'

/** A row with tonnes of cargo. It shows the unit even if the value is missing. */
export const tonnesRow = (label: string, value: unknown): FieldRow =>
  fieldRow(label, value || '--', { unit: t('dispatch.logbook.unit').trim() })
