import { t } from '../../../i18n'
import type { PeriodFilter } from './usePagedList'

export const thisYear = () => String(new Date().getFullYear())

/** A dropdown for a year. It can't be cleared. */
export const yearFilter = (): PeriodFilter => ({ by: 'year', title: (year) => year + t('oil.common.year') })

/** The month names in charts. The catalogue really spells "Apri". */
const months = [
  'dispatch.foreignCharteringTransportPower.January',
  'dispatch.foreignCharteringTransportPower.February',
  'dispatch.foreignCharteringTransportPower.March',
  'dispatch.foreignCharteringTransportPower.Apri',
  'dispatch.foreignCharteringTransportPower.May',
  'dispatch.foreignCharteringTransportPower.June',
  'dispatch.foreignCharteringTransportPower.July',
  'dispatch.foreignCharteringTransportPower.August',
  'dispatch.foreignCharteringTransportPower.September',
  'dispatch.foreignCharteringTransportPower.October',
  'dispatch.foreignCharteringTransportPower.November',
  'dispatch.foreignCharteringTransportPower.December',
]
export const monthNames = () => months.map(t)
