const env = import.meta.env

const withTrailingSlash = (url = '') => url.replace(/[^/]$/, '$&/')
const splitByComma = (values = '') => values.split(',').map((value) => value.trim())

/** Set by environment variables at build time. They end up in the client's code, so none may be secret. */
export const settings = {
  /** The URL of the API; its path ends in "/pb/". A build for the stand-in server ignores VITE_SERVER. */
  server: (env.MODE !== 'standin' && withTrailingSlash(env.VITE_SERVER)) || '/pb/',
  /** Shown in the header of the home screen. */
  organisation: env.VITE_ORGANISATION || '澜港船舶管理',
  organisationEn: env.VITE_ORGANISATION_EN || env.VITE_ORGANISATION || 'Langang Ship Management',
  /** The region of the object store for the files of certificates. */
  storeRegion: env.VITE_STORE_REGION || 'oss-cn-hangzhou',
  /** The filters of oil purchases offer the statuses of this company. */
  oilCompanyId: env.VITE_OIL_COMPANY_ID || '',
  /** Whether the lists of system documents load further pages when scrolled; otherwise they show only the first one. */
  online: env.VITE_ONLINE === 'true',
  /** The script of the chart map and its API key. */
  mapScript: env.VITE_MAP_SCRIPT || '',
  mapKey: env.VITE_MAP_KEY || '',
  /** The URL of the page that shows the fleet on a map. */
  fleetMap: env.VITE_FLEET_MAP || '',
  /** The base URL of the shared dashboards. */
  dashboardShareBaseUrl: withTrailingSlash(env.VITE_DASHBOARD_BASE_URL),
  /** The tokens of the four dashboards. */
  dashboardShareTokens: splitByComma(env.VITE_DASHBOARD_TOKENS),
  /** The ids of the news categories: company, branches, industry. */
  newsCategories: splitByComma(
    env.VITE_NEWS_CATEGORIES ||
      '1d49b42db55840b0ac3a22867fba1855,452ceac2417f457487fbe91fb0a33709,1d1aa3816ef647169b9e08f94520e94a',
  ),
}
