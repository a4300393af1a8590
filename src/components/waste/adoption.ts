/** The status from which on offers have been chosen, and that in which the choice is approved. */
const [chosen, approved] = [5003, 5005]

/** The tag for the offer for one ship's waste. Returns undefined before offers have been chosen. */
export function adoptionOf(selected: unknown, statusFlag: unknown) {
  const status = Number(statusFlag)
  if (!(status >= chosen)) return
  if (['', '0', 'false'].includes(String(selected ?? '')))
    return { text: 'waste.wastePriceratio.takeNo', state: '' }
  return status === approved
    ? { text: 'waste.wastePriceratio.takeYes', state: 'is-done' }
    : { text: 'waste.wastePriceratio.takeWait', state: 'is-partly' }
}
