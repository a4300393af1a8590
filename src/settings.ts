const given = import.meta.env

/** An address that others are put behind, whether or not somebody has typed its last slash. */
const folder = (address = '') => address.replace(/[^/]$/, '$&/')
const listed = (values = '') => values.split(',').map((value) => value.trim())

/** What a deployment sets at build time, as environment variables of the build. Whoever can fetch the client can read it. */
export const settings = {
  /** Where the server's API is; its path ends in "/pb/". What is built for the stand-in server talks to no other. */
  server: (given.MODE !== 'standin' && folder(given.VITE_SERVER)) || '/pb/',
  /** The organisation that the home screen's header names. */
  organisation: given.VITE_ORGANISATION || '澜港船舶管理',
  organisationEn: given.VITE_ORGANISATION_EN || given.VITE_ORGANISATION || 'Langang Ship Management',
  /** The region of the object store that keeps the certificates' files. */
  storeRegion: given.VITE_STORE_REGION || 'oss-cn-hangzhou',
  /** The company whose statuses the filters of oil purchases offer. */
  oilCompanyId: given.VITE_OIL_COMPANY_ID || '',
  /** Whether the lists of system documents go on page by page; otherwise they end with their first page. */
  online: given.VITE_ONLINE === 'true',
  /** The script of the chart map, and the key that it asks for. */
  mapScript: given.VITE_MAP_SCRIPT || '',
  mapKey: given.VITE_MAP_KEY || '',
  /** The page that shows the fleet on a map. */
  fleetMap: given.VITE_FLEET_MAP || '',
  /** Where the dashboards are shared. */
  dashboardShareBaseUrl: folder(given.VITE_DASHBOARD_BASE_URL),
  /** What each of the four dashboards is shared under, comma-separated. */
  dashboardShareTokens: listed(given.VITE_DASHBOARD_TOKENS),
  /** The categories of published articles: of the company, of its branches, of the trade. */
  newsCategories: listed(
    given.VITE_NEWS_CATEGORIES ||
      '1d49b42db55840b0ac3a22867fba1855,452ceac2417f457487fbe91fb0a33709,1d1aa3816ef647169b9e08f94520e94a',
  ),
}
