import type { PurchaseLine } from '../../api/purchase'
import { figureOf, sumOf } from '../../utils/money'

type Figure = string | number | null | undefined

/** An amount with two decimals. Purchases are reckoned with the figure as it is stored: 1.005 gives 1.00. */
export const rounded = (amount: Figure) => figureOf(amount).toFixed(2)

/** The product of two figures; nothing when one of them is missing or zero. */
export const product = (quantity: Figure, price: Figure) => figureOf(quantity) * figureOf(price) || undefined

/** An amount in another currency; nothing without a rate. */
export const converted = (amount: Figure, rate: Figure) =>
  figureOf(rate) ? figureOf(amount) / figureOf(rate) : undefined

/** An amount with two decimals; nothing stays nothing. */
export const printed = (amount: number | undefined) => (amount === undefined ? undefined : rounded(amount))

const isMissing = (figures: Figure[]) => figures.some((figure) => figure == null || figure === '')

/** A quoted price as it is paid: a discount of 95 leaves 95 % of it. Nothing while either is missing. */
export const discounted = (price: Figure, discount: Figure) =>
  isMissing([price, discount]) ? undefined : rounded((figureOf(price) * figureOf(discount)) / 100)

/** What a quoted line comes to. The discount is divided first, as suppliers see it: 95 % of 6.1 is 28.97 for five. */
export const quotedTotal = (price: Figure, quantity: Figure, discount: Figure = 100) =>
  isMissing([price, quantity, discount])
    ? undefined
    : rounded(figureOf(price) * (figureOf(discount) / 100) * figureOf(quantity))

/** What the lines of an order cost: the products are added as they are and rounded once. */
export const orderTotal = (lines?: PurchaseLine[] | null) =>
  rounded(sumOf((lines ?? []).map((line) => product(line.verifyQuantity, line.unitPrice))))

/** What the lines of a statement cost: each product is rounded by itself. Nothing for a group without lines. */
export function statementTotal(lines?: PurchaseLine[] | null) {
  if (!lines?.length) return
  const products = lines.map((line) => rounded(product(line.inStoreQuantity, line.unitPrice)))
  return addedUp(products)
}

/** A sum of rounded amounts, without what binary figures leave behind them. */
export const addedUp = (amounts: Figure[]) => Number(rounded(sumOf(amounts)))
