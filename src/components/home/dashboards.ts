import { settings } from '../../settings'

/** The dashboards, in the order of their menu. */
const titles = ['bigData.crew', 'bigData.ship', 'bigData.wb', 'bigData.bj']

export const dashboards = titles.map((title, index) => ({
  title,
  address: `${settings.dashboardShareBaseUrl}share.html?shareToken=${settings.dashboardShareTokens[index] ?? ''}#share/display`,
}))
