const given = import.meta.env

/** What a deployment sets at build time, as environment variables of the build. None of it is secret. */
export const settings = {
  /** Where the server's API is; its path ends in "/pb/". */
  server: given.VITE_SERVER || '/pb/',
  /** The organisation that the home screen's header names. */
  organisation: given.VITE_ORGANISATION || '澜港船舶管理',
  /** The region of the object store that keeps the certificates' files. */
  storeRegion: given.VITE_STORE_REGION || 'oss-cn-hangzhou',
  /** The company whose statuses the filters of oil purchases offer. */
  oilCompanyId: given.VITE_OIL_COMPANY_ID || '',
  /** The key of the chart map. */
  mapKey: given.VITE_MAP_KEY || '',
  /** The page that shows the fleet on a map. */
  fleetMap: given.VITE_FLEET_MAP || '',
}
