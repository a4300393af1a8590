import { t } from '../../i18n'
import { type FieldRow, fieldRow } from '../common/rows/fields'

/** Tonnes of cargo. Their unit stands also where there are none. */
export const tonnes = (label: string, value: unknown): FieldRow =>
  fieldRow(label, value || '--', { unit: t('dispatch.logbook.unit').trim() })
