interface ImportMetaEnv {
  readonly VITE_SERVER?: string
  readonly VITE_ORGANISATION?: string
  readonly VITE_STORE_REGION?: string
  readonly VITE_OIL_COMPANY_ID?: string
  readonly VITE_MAP_KEY?: string
  readonly VITE_FLEET_MAP?: string
}

declare module 'virtual:first-texts' {
  const texts: Record<'zh' | 'en', Record<string, Record<string, string>>>
  export default texts
}
