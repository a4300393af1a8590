/** A little above a half, so that an amount such as 1.005, stored just below it, still goes up. */
const half = 0.50000000001

function amount(value: unknown, decimals: number) {
  const read = Number(String(value ?? '').replace(/[$,]/g, ''))
  const figure = Number.isFinite(read) ? read : 0
  const scale = 10 ** decimals
  const units = Math.floor(Math.abs(figure) * scale + half)
  const whole = String(Math.floor(units / scale)).replace(/\B(?=(\d{3})+$)/g, ',')
  return `${figure < 0 ? '-' : ''}${whole}.${String(units % scale).padStart(decimals, '0')}`
}

/** An amount with thousands separators and two decimals, rounded half up; 0.00 for what is no number. */
export const moneyFormat = (value: unknown) => amount(value, 2)
export const moneyFormatFour = (value: unknown) => amount(value, 4)

/** An amount with two decimals and no separators, rounded as it is stored: 1.005 gives 1.00. */
export const twoDecimals = (value: unknown) => {
  const figure = Number(value ?? 0)
  return Number.isFinite(figure) ? figure.toFixed(2) : '0.00'
}
