export type Language = 'zh' | 'en'

/** Returns a cookie's value; undefined if it is missing or damaged. */
export function cookie(name: string) {
  const pair = document.cookie.split('; ').find((item) => item.startsWith(`${name}=`))
  try {
    return pair && decodeURIComponent(pair.slice(name.length + 1))
  } catch {
    return
  }
}

/** The language in the cookie, or else that of the device: English, and Chinese for all other languages. */
export function detectLanguage(): Language {
  const chosen = cookie('language')
  if (chosen === 'en' || chosen === 'zh') return chosen
  return navigator.language.toLowerCase().includes('en') ? 'en' : 'zh'
}

/** The current language. It only changes when the page is reloaded. */
export const language = detectLanguage()

/** Returns the value for the current language; the Chinese one if the English one is empty. */
export const byLanguage = <Text>(chinese: Text, english: Text): Text =>
  language === 'en' && english ? english : chinese
