import { t } from '../../i18n'
import { moneyFormat } from '../../utils/money'
import { type FieldRow, fieldRow } from '../common/rows/fields'

/** Settlements are always in yuan, whatever currency they name. */
export const yuan = () => t('finance.unit.yuan').trim()

export const amountRow = (label: string, amount?: number | null): FieldRow =>
  fieldRow(label, moneyFormat(amount), { unit: yuan() })

export const settlementTabs = [
  { title: 'finance.tabPage.baseInformation', slot: 'basic' },
  { title: 'finance.tabPage.statisticsData', slot: 'statistics' },
]
