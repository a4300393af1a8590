import { settings } from '../../settings'

/** In the order of the menu and of `dashboardShareTokens`. */
const titles = ['bigData.crew', 'bigData.ship', 'bigData.wb', 'bigData.bj']

export const dashboards = titles.map((title, index) => ({
  title,
  url: `${settings.dashboardShareBaseUrl}share.html?shareToken=${settings.dashboardShareTokens[index] ?? ''}#share/display`,
}))
