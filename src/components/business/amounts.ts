import { moneyFormat } from '../../utils/money'
import { fieldRow } from '../common/rows/fields'

/**
 * An amount with thousands separators whose decimals stand as the server wrote them, and 0.00 for none. Settlements
 * with ports are shown so; all others go by `moneyFormat`.
 */
export function amountAsSent(value?: string | number | null) {
  const text = String(value ?? '').replaceAll(',', '')
  const figure = Number(text)
  if (!figure) return '0.00'
  const whole = String(Math.trunc(Math.abs(figure))).replace(/\B(?=(\d{3})+$)/g, ',')
  return `${figure < 0 ? '-' : ''}${whole}.${text.split('.')[1] ?? '00'}`
}

/** An amount of money, a volume or a rate. A 0 counts as absent. */
export const amount = (label: string, value?: string | number | null, unit?: string | null) =>
  fieldRow(label, value && moneyFormat(value), { ifZero: '--', unit })
