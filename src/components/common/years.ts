import { t } from '../../i18n'
import type { Period } from './usePagedList'

export const thisYear = () => String(new Date().getFullYear())

/** The dropdown of a year, in which one always is chosen. */
export const yearFilter = (): Period => ({ by: 'year', title: (year) => year + t('oil.common.year') })
