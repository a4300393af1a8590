import { t } from '../../../i18n'
import type { PeriodFilter } from './usePagedList'

export const thisYear = () => String(new Date().getFullYear())

/** The dropdown of a year, in which one always is chosen. */
export const yearFilter = (): PeriodFilter => ({ by: 'year', title: (year) => year + t('oil.common.year') })

/** The months of a year, as charts name them. The catalogue spells one of its keys so. */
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
