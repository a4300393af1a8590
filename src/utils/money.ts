/** A little above a half, so that an amount such as 1.005, stored just below it, still goes up. */
const half = 0.50000000001

/** What an amount comes to, also one that was sent as "1,200.00"; 0 for what is no number. */
export function figureOf(value: unknown) {
  const read = Number(String(value ?? '').replace(/[$,]/g, ''))
  return Number.isFinite(read) ? read : 0
}
export const sumOf = (amounts: unknown[]) => amounts.reduce<number>((sum, one) => sum + figureOf(one), 0)

function amount(value: unknown, decimals: number) {
  const figure = figureOf(value)
  const scale = 10 ** decimals
  const units = Math.floor(Math.abs(figure) * scale + half)
  const whole = String(Math.floor(units / scale)).replace(/\B(?=(\d{3})+$)/g, ',')
  return `${figure < 0 ? '-' : ''}${whole}.${String(units % scale).padStart(decimals, '0')}`
}

/** An amount with thousands separators and two decimals, rounded half up; 0.00 for what is no number. */
export const moneyFormat = (value: unknown) => amount(value, 2)
export const moneyFormatFour = (value: unknown) => amount(value, 4)

/** The same without separators. */
export const twoDecimals = (value: unknown) => moneyFormat(value).replaceAll(',', '')

/** The last mark is an only comma, where decimals are written with one: it may part them, or thousands. */
export const isUnclear = (figure: unknown) =>
  (0.5).toLocaleString().includes(',') && /^[^,]*,[^.,]*$/.test(String(figure))

/**
 * A figure as the user enters it. Where decimals are written with a comma, a phone's number keys have no point: there the
 * comma that is typed is one. A copied "1,250" can mean either and stays, as does what had its comma before.
 */
export function typedFigure(text: string, before: unknown) {
  const typed = text.trim()
  const isCopied = /\.|^\D*[1-9]\d{0,2},\d{3}\D*$/.test(typed)
  return isUnclear(typed) && !isCopied && !String(before).includes(',') ? typed.replace(',', '.') : typed
}
