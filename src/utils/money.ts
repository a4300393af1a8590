/** Slightly more than 0.5, so that 1.005, which is stored as 1.00499…, is rounded up. */
const half = 0.50000000001

/** Converts an amount to a number, also "1,200.00"; 0 if it isn't one. */
export function toNumber(value: unknown) {
  const number = Number(String(value ?? '').replace(/[$,]/g, ''))
  return Number.isFinite(number) ? number : 0
}
export const sumOf = (amounts: unknown[]) =>
  amounts.reduce<number>((sum, amount) => sum + toNumber(amount), 0)

function formatAmount(value: unknown, decimals: number) {
  const figure = toNumber(value)
  const scale = 10 ** decimals
  const units = Math.floor(Math.abs(figure) * scale + half)
  const whole = String(Math.floor(units / scale)).replace(/\B(?=(\d{3})+$)/g, ',')
  return `${figure < 0 ? '-' : ''}${whole}.${String(units % scale).padStart(decimals, '0')}`
}

/** Formats an amount with thousands separators and two decimals, rounded half up; "0.00" if it isn't a number. */
export const moneyFormat = (value: unknown) => formatAmount(value, 2)
export const moneyFormatFour = (value: unknown) => formatAmount(value, 4)

/** Like `moneyFormat`, without thousands separators. */
export const twoDecimals = (value: unknown) => moneyFormat(value).replaceAll(',', '')

/** Whether the only comma in a number is ambiguous: in locales with a decimal comma, "1,250" may also mean 1250. */
export const hasAmbiguousComma = (text: unknown) =>
  (0.5).toLocaleString().includes(',') && /^[^,]*,[^.,]*$/.test(String(text))

/**
 * Replaces a typed decimal comma by a point: in some locales the phone's number keys have only a comma. A pasted "1,250"
 * is ambiguous and stays, as does a comma that was in the previous value.
 */
export function normalizeDecimalComma(text: string, previous: unknown) {
  const typed = text.trim()
  const isPasted = /\.|^\D*[1-9]\d{0,2},\d{3}\D*$/.test(typed)
  return hasAmbiguousComma(typed) && !isPasted && !String(previous).includes(',')
    ? typed.replace(',', '.')
    : typed
}
