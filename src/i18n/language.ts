export type Language = 'zh' | 'en'

/** What a cookie keeps; nothing when that can't be read. */
export function cookie(name: string) {
  const found = document.cookie.split('; ').find((one) => one.startsWith(`${name}=`))
  try {
    return found && decodeURIComponent(found.slice(name.length + 1))
  } catch {
    return
  }
}

/** The language that the cookie keeps, else the device's; Chinese when it speaks neither. */
export function detectLanguage(): Language {
  const chosen = cookie('language')
  if (chosen === 'en' || chosen === 'zh') return chosen
  return navigator.language.toLowerCase().includes('en') ? 'en' : 'zh'
}

/** The language of this run. Nothing changes it afterwards. */
export const language = detectLanguage()

/** The Chinese or the English of two fields of a record; the Chinese one also where the English one is empty. */
export const byLanguage = <Text>(chinese: Text, english: Text): Text =>
  language === 'en' && english ? english : chinese
