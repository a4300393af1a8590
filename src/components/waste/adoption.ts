/** From this status on it is known which offers are taken; at the last one they have been. */
const [chosen, taken] = [5003, 5005]

/** Whether the offer for one ship's waste is taken, in a word with its colour; nothing while that is open. */
export function adoption(selected: unknown, statusFlag: unknown) {
  const status = Number(statusFlag)
  if (!(status >= chosen)) return
  if (['', '0', 'false'].includes(String(selected ?? '')))
    return { text: 'waste.wastePriceratio.takeNo', state: '' }
  return status === taken
    ? { text: 'waste.wastePriceratio.takeYes', state: 'is-done' }
    : { text: 'waste.wastePriceratio.takeWait', state: 'is-partly' }
}
