export type Language = 'zh' | 'en'

export function cookie(name: string) {
  const found = document.cookie.split('; ').find((one) => one.startsWith(`${name}=`))
  return found && decodeURIComponent(found.slice(name.length + 1))
}

/** The language that the cookie keeps, else the device's; Chinese when it speaks neither. */
export function detectLanguage(): Language {
  const kept = cookie('language')
  if (kept === 'en' || kept === 'zh') return kept
  return navigator.language.toLowerCase().includes('en') ? 'en' : 'zh'
}

/** The language of this run. Nothing changes it afterwards. */
export const language = detectLanguage()

/** The Chinese or the English of two fields of a record; the Chinese one also where the English one is empty. */
export const byLanguage = <Text>(chinese: Text, english: Text): Text =>
  language === 'en' && english ? english : chinese
