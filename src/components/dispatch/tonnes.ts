import { t } from '../../i18n'
import { type FieldRow, fact } from '../common/rows/fields'

/** Tonnes of cargo. Their unit stands also where there are none. */
export const tonnes = (label: string, value: unknown): FieldRow =>
  fact(label, value || '--', { unit: t('dispatch.logbook.unit').trim() })
