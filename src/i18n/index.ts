import firstTexts from 'virtual:first-texts'
import { Locale } from 'vant/es/locale'
import english from 'vant/es/locale/lang/en-US'
import { type App, shallowRef } from 'vue'
import { memoizeAsync } from '../async'
import { language } from './language'

export { byLanguage, language } from './language'

interface Texts {
  [key: string]: string | Texts
}
declare module 'vue' {
  interface ComponentCustomProperties {
    $t: typeof t
  }
}

/** The texts of the current language; at first only those of the login screen. */
const texts = shallowRef<Texts>(firstTexts[language])
export function addTexts(more: Texts) {
  texts.value = { ...texts.value, ...more }
}

/** A text that users have entered, such as the name of a folder. It is shown as it is, even if it is also a key. */
export interface UntranslatedText {
  text: string
}
export const untranslated = (name?: string | null): UntranslatedText => ({ text: name ?? '' })

/**
 * Translates a key: either a dotted one or a Chinese text. An unknown key is returned as a string, since the server may
 * send a number in place of a text.
 */
export function t(key: string | UntranslatedText) {
  if (typeof key === 'object' && key) return key.text
  const text =
    texts.value[key] ??
    String(key)
      .split('.')
      .reduce<unknown>((group, name) => Object(group)[name], texts.value)
  return typeof text === 'string' ? text : String(key)
}
export const i18n = {
  install(app: App) {
    app.config.globalProperties.$t = t
  },
}
/** Translates a text that the server sends in Chinese only. */
export const translateServerText = (word?: string | null) => word && t(word)

/** Joins texts. In English only the first one keeps its capital letter. */
export const phrase = (first: string, ...others: string[]) =>
  t(first) +
  others.map((key) => t(key).replace(/^ ?[A-Z](?=[a-z])/, (letter) => letter.toLowerCase())).join('')

/** The unit for a number: "days" becomes "day" after 1. */
export const unitOf = (figure: unknown, unit: string) =>
  String(figure) === '1' ? unit.replace(/(day|voyage)s$/, '$1') : unit

// The texts of Vant's own buttons; its default is Chinese.
if (language === 'en') Locale.use('en-US', english)

/** Loads all texts of the current language. */
export const loadTexts = memoizeAsync(async () => {
  const { default: catalogue } = await (language === 'en' ? import('./en.json') : import('./zh.json'))
  addTexts(catalogue)
})
