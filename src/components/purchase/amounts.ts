import type { PurchaseLine } from '../../api/purchase'
import { twoDecimals } from '../../utils/money'

type Figure = string | number | null | undefined

/** The product of two figures; nothing when one of them is missing or zero. */
export const product = (quantity: Figure, price: Figure) => Number(quantity) * Number(price) || undefined

/** An amount in another currency; nothing without a rate. */
export const converted = (amount: Figure, rate: Figure) =>
  Number(rate) ? Number(amount ?? 0) / Number(rate) : undefined

/** An amount with two decimals; nothing stays nothing. */
export const printed = (amount: number | undefined) =>
  amount === undefined ? undefined : twoDecimals(amount)

const isMissing = (figures: Figure[]) => figures.some((figure) => figure == null || figure === '')

/** A quoted price as it is paid: a discount of 95 leaves 95 % of it. Nothing while either is missing. */
export const discounted = (price: Figure, discount: Figure) =>
  isMissing([price, discount]) ? undefined : twoDecimals((Number(price) * Number(discount)) / 100)

/** What a quoted line comes to. The discount is divided first, as suppliers see it: 95 % of 6.1 is 28.97 for five. */
export const quotedTotal = (price: Figure, quantity: Figure, discount: Figure = 100) =>
  isMissing([price, quantity, discount])
    ? undefined
    : twoDecimals(Number(price) * (Number(discount) / 100) * Number(quantity))

const sum = (amounts: number[]) => amounts.reduce((total, amount) => total + amount, 0)

/** What the lines of an order cost: the products are added as they are and rounded once. */
export const orderTotal = (lines?: PurchaseLine[] | null) =>
  twoDecimals(sum((lines ?? []).map((line) => product(line.verifyQuantity, line.unitPrice) ?? 0)))

/** What the lines of a statement cost: each product is rounded by itself. Nothing for a group without lines. */
export function statementTotal(lines?: PurchaseLine[] | null) {
  if (!lines?.length) return
  const products = lines.map((line) =>
    Number(twoDecimals(product(line.inStoreQuantity, line.unitPrice) ?? 0)),
  )
  return addedUp(products)
}

/** A sum of rounded amounts, without what binary figures leave behind them. */
export const addedUp = (amounts: (number | undefined)[]) =>
  Number(twoDecimals(sum(amounts.map((one) => one ?? 0))))
