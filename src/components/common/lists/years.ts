import { t } from '../../../i18n'
import type { Period } from './usePagedList'

export const thisYear = () => String(new Date().getFullYear())

/** The dropdown of a year, in which one always is chosen. */
export const yearFilter = (): Period => ({ by: 'year', title: (year) => year + t('oil.common.year') })

/** The months of a year, as charts name them. The catalogue spells one of its keys so. */
export const monthNames = () =>
  'January February March Apri May June July August September October November December'
    .split(' ')
    .map((name) => t(`dispatch.foreignCharteringTransportPower.${name}`))
