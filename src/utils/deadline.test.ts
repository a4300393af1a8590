import { afterEach, expect, it, vi } from 'vitest'
import { loadTexts } from '../i18n'
import { Format } from './dates'
import { getDeadlineText, getOfferDeadlineText } from './deadline'

afterEach(() => vi.useRealTimers())

it('shows the remaining days for goods and for ship offers', async () => {
  await loadTexts()
  vi.useFakeTimers({ now: new Date(2026, 2, 18, 12) })
  const after = (hours: number) => Format(new Date(Date.now() + hours * 3_600_000), 'yyyy-MM-dd hh:mm:ss')
  const texts = (hours: number) => [getDeadlineText(after(hours)), getOfferDeadlineText(after(hours))]
  expect([68, 30, 2, 0, -1].map(texts)).toEqual([
    ['2 days', '2 days'],
    ['1 day', '1 day'],
    ['Ends today', '0 days'],
    ['Ends today', '0 days'],
    ['Closed', 'Closed'],
  ])
  expect([getDeadlineText('soon'), getOfferDeadlineText(null)]).toEqual(['', ''])
})
