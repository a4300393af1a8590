import { moneyFormat } from '../../utils/money'
import { fieldRow } from '../common/rows/fields'

/**
 * Adds thousands separators and keeps the decimals of the server; a missing amount is 0.00. Port charges and demurrage
 * are shown like this, all other amounts with `moneyFormat`.
 */
export function amountAsSent(value?: string | number | null) {
  const text = String(value ?? '').replaceAll(',', '')
  const figure = Number(text)
  if (!figure) return '0.00'
  const whole = String(Math.trunc(Math.abs(figure))).replace(/\B(?=(\d{3})+$)/g, ',')
  return `${figure < 0 ? '-' : ''}${whole}.${text.split('.')[1] ?? '00'}`
}

/** A row with an amount of money, a volume or a rate. 0 is shown as missing. */
export const amountRow = (label: string, value?: string | number | null, unit?: string | null) =>
  fieldRow(label, value && moneyFormat(value), { ifZero: '--', unit })
