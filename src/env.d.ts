interface ImportMetaEnv {
  readonly VITE_SERVER?: string
  readonly VITE_ORGANISATION?: string
  readonly VITE_ORGANISATION_EN?: string
  readonly VITE_STORE_REGION?: string
  readonly VITE_OIL_COMPANY_ID?: string
  readonly VITE_ONLINE?: string
  readonly VITE_MAP_SCRIPT?: string
  readonly VITE_MAP_KEY?: string
  readonly VITE_FLEET_MAP?: string
  readonly VITE_DASHBOARD_BASE_URL?: string
  readonly VITE_DASHBOARD_TOKENS?: string
  readonly VITE_NEWS_CATEGORIES?: string
}

declare module 'virtual:first-texts' {
  const texts: Record<'zh' | 'en', Record<string, Record<string, string>>>
  export default texts
}
