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

/** The texts of the language in use. What the login screen shows is there at once. */
const texts = shallowRef<Texts>(firstTexts[language])
export function addTexts(more: Texts) {
  texts.value = { ...texts.value, ...more }
}

/** A name that somebody gave, such as that of a folder: it stands as it is, though a text may be called the same. */
export interface GivenName {
  given: string
}
export const givenName = (name?: string | null): GivenName => ({ given: name ?? '' })

/**
 * The text of a key in the language of this run: a dotted one, or a Chinese text that is its own key. A word of the
 * server has none if it turns out to be a figure.
 */
export function t(key: string | GivenName) {
  if (typeof key === 'object' && key) return key.given
  const text =
    texts.value[key] ??
    String(key)
      .split('.')
      .reduce<unknown>((group, name) => Object(group)[name], texts.value)
  return typeof text === 'string' ? text : String(key)
}
/** Gives every template its `$t`. */
export const i18n = {
  install(app: App) {
    app.config.globalProperties.$t = t
  },
}
/** A word that the server sends in Chinese only, as the user reads it. */
export const serverWord = (word?: string | null) => word && t(word)

/** Several texts that make one: in English only the first keeps its capital. */
export const phrase = (first: string, ...others: string[]) =>
  t(first) +
  others.map((key) => t(key).replace(/^ ?[A-Z](?=[a-z])/, (letter) => letter.toLowerCase())).join('')

/** A unit behind its figure. Those that are words have a singular in English. */
export const unitOf = (figure: unknown, unit: string) =>
  String(figure) === '1' ? unit.replace(/(day|voyage)s$/, '$1') : unit

// The kit has words of its own on its buttons.
if (language === 'en') Locale.use('en-US', english)

/** The whole catalogue of the language in use. */
export const allTexts = memoizeAsync(async () => {
  const { default: all } = await (language === 'en' ? import('./en.json') : import('./zh.json'))
  addTexts(all)
})
