import firstTexts from 'virtual:first-texts'
import { Locale } from 'vant/es/locale'
import { createI18n } from 'vue-i18n'
import { keepAnswer } from '../keepAnswer'
import { language } from './language'

export { byLanguage, language } from './language'

interface Messages {
  [key: string]: string | Messages
}

export const i18n = createI18n<false>({
  legacy: false,
  locale: language,
  missingWarn: false,
  fallbackWarn: false,
  // The catalogues hold plain texts, in which nothing is filled in.
  messageCompiler: (text) => () => String(text),
  // Texts that have no key of their own stand in the English catalogue under their Chinese.
  messageResolver: (texts, key) => {
    const text = Object(texts)[key] ?? key.split('.').reduce((group, name) => Object(group)[name], texts)
    return typeof text === 'string' ? text : null
  },
  // What the login screen shows is there at once.
  messages: firstTexts,
})

/** The text of a key in the language of this run: a dotted one, or a Chinese text that is its own key. */
export const t = (key: string) => i18n.global.t(key)
/** A word that the server sends in Chinese only, as the user reads it. */
export const spoken = (word?: string | null) => word && t(word)

/** Several texts that make one: in English only the first keeps its capital. */
export const phrase = (first: string, ...others: string[]) =>
  t(first) +
  others.map((key) => t(key).replace(/^ ?[A-Z](?=[a-z])/, (letter) => letter.toLowerCase())).join('')

/** A unit behind its figure. Those that are words have a singular in English. */
export const unitOf = (figure: unknown, unit: string) =>
  String(figure) === '1' ? unit.replace(/(day|voyage)s$/, '$1') : unit

/** The whole catalogue of the language in use. */
export const allTexts = keepAnswer(async () => {
  const [{ default: texts }, kit] = await (language === 'en'
    ? Promise.all([import('./en.json'), import('vant/es/locale/lang/en-US')])
    : Promise.all([import('./zh.json')]))
  i18n.global.setLocaleMessage<Messages>(language, texts)
  if (kit) Locale.use('en-US', kit.default)
})
