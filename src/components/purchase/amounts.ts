import type { PurchaseLine } from '../../api/purchase'
import { sumOf, toNumber } from '../../utils/money'

type Figure = string | number | null | undefined

/** Two decimals, rounded as a binary number: 1.005 gives "1.00", which differs from `utils/money`. */
export const rounded = (amount: Figure) => toNumber(amount).toFixed(2)

/** Returns undefined if a factor is missing or zero. */
export const product = (quantity: Figure, price: Figure) => toNumber(quantity) * toNumber(price) || undefined

/** Converts an amount to another currency. Returns undefined without a rate. */
export const converted = (amount: Figure, rate: Figure) =>
  toNumber(rate) ? toNumber(amount) / toNumber(rate) : undefined

/** Like `rounded`, but returns undefined for undefined. */
export const roundedIfAny = (amount: number | undefined) =>
  amount === undefined ? undefined : rounded(amount)

const isAnyMissing = (figures: Figure[]) => figures.some((figure) => figure == null || figure === '')

/** A discount of 95 means that 95 % of the price is paid. Returns undefined if either is missing. */
export const discounted = (price: Figure, discount: Figure) =>
  isAnyMissing([price, discount]) ? undefined : rounded((toNumber(price) * toNumber(discount)) / 100)

/** The total of a quoted line. The order of the factors matters for rounding: 5 × 95 % of 6.1 has to be 28.97. */
export const quotedTotal = (price: Figure, quantity: Figure, discount: Figure = 100) =>
  isAnyMissing([price, quantity, discount])
    ? undefined
    : rounded(toNumber(price) * (toNumber(discount) / 100) * toNumber(quantity))

/** The total of an order: only the sum is rounded. */
export const orderTotal = (lines?: PurchaseLine[] | null) =>
  rounded(sumOf((lines ?? []).map((line) => product(line.verifyQuantity, line.unitPrice))))

/** The total of a statement: each line is rounded. Returns undefined if there are no lines. */
export function statementTotal(lines?: PurchaseLine[] | null) {
  if (!lines?.length) return
  const products = lines.map((line) => rounded(product(line.inStoreQuantity, line.unitPrice)))
  return sumOfRounded(products)
}

/** Adds rounded amounts without floating-point errors. */
export const sumOfRounded = (amounts: Figure[]) => Number(rounded(sumOf(amounts)))
