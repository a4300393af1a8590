// Sample texts exist in Chinese and English. One string holds both translations between marker characters, so that it
// can be joined, filtered and sorted like any string. Responses contain only the language of the client.

export type Language = 'zh' | 'en'

const [chineseStart, englishStart, end] = ['\uE000', '\uE001', '\uE002']
const capital = new RegExp(`${englishStart}([A-Z])(?=[a-z])`, 'g')
const bilingualText = new RegExp(`${chineseStart}(.*?)${englishStart}(.*?)${end}`, 'gs')

export const inLanguage = (language: Language, text: string) =>
  text.replace(bilingualText, (_both, chinese, english) => (language === 'en' ? english : chinese))

/**
 * A sample text in both languages. Values that the client compares, such as the name of a state, are plain Chinese
 * strings, with a second field for English.
 */
export const bilingual = (chinese: string, english: string) =>
  `${chineseStart}${inLanguage('zh', chinese)}${englishStart}${inLanguage('en', english)}${end}`

/** Returns the Chinese and the English text. */
export const bothLanguages = (text: string) => [inLanguage('zh', text), inLanguage('en', text)]

/** The fields with the texts of option lists. A form sends these texts back in fields with other names. */
const optionTextFields = ['constValue', 'parameterValue']

/** The client joins the levels of a cost subject with "/", and somebody's role and name with two spaces. */
const nameSeparators = /(\/| {2})/

/**
 * Makes the texts that a client sends back bilingual again. Otherwise a record saved in English would have no Chinese.
 * Most texts are only recognised in the field in which they were sent. `names` and the texts of option lists are
 * recognised in every field.
 */
export function newTranslationMemory(names: string[]) {
  const bilingualTexts = new Map<string, string>()
  const remember = (text: string, field = '') => {
    for (const translation of bothLanguages(text)) bilingualTexts.set(`${field}:${translation}`, text)
  }
  for (const name of names) remember(name)
  return {
    /** A replacer for `JSON.stringify`. */
    rememberSent(field: string, value: unknown) {
      if (typeof value === 'string' && value.includes(chineseStart))
        remember(value, optionTextFields.includes(field) ? '' : field)
      return value
    },
    /** A reviver for `JSON.parse`. */
    restoreReceived(field: string, value: unknown) {
      if (typeof value !== 'string') return value
      const find = (text: string) => bilingualTexts.get(`${field}:${text}`) ?? bilingualTexts.get(`:${text}`)
      const parts = value.split(nameSeparators).map((part) => (nameSeparators.test(part) ? part : find(part)))
      return find(value) ?? (parts.every(Boolean) ? parts.join('') : value)
    },
  }
}

export const colon = bilingual('：', ': ')
export const comma = bilingual('、', ', ')
/** Joins names into a list. In English only the first one keeps its capital letter. */
export const joinList = (items: string[]) =>
  items
    .map((item, index) =>
      index ? item.replace(capital, (_start, letter) => englishStart + letter.toLowerCase()) : item,
    )
    .join(comma)
