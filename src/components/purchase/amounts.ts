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
