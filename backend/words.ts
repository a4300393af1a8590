// Sample texts exist in Chinese and English. One string holds both, so that it goes into other texts and through
// filters like any string; an answer keeps the language that its client speaks.

export type Language = 'zh' | 'en'

const [chineseStart, englishStart, end] = ['\uE000', '\uE001', '\uE002']
const capital = new RegExp(`${englishStart}([A-Z])(?=[a-z])`, 'g')
const inBoth = new RegExp(`${chineseStart}(.*?)${englishStart}(.*?)${end}`, 'gs')

/** The text as it reads in one of the languages. */
export const inLanguage = (language: Language, text: string) =>
  text.replace(inBoth, (_both, chinese, english) => (language === 'en' ? english : chinese))

/**
 * A sample text in both languages. What the client compares or sends back as a value, such as the word for a state,
 * stays a plain Chinese string with an English one in a field beside it.
 */
export const bilingual = (chinese: string, english: string) =>
  `${chineseStart}${inLanguage('zh', chinese)}${englishStart}${inLanguage('en', english)}${end}`

/** The text in both languages, one after the other. */
export const bothLanguages = (text: string) => [inLanguage('zh', text), inLanguage('en', text)]

/** The fields in which lists tell what may be chosen. It comes back in a field of the form. */
const choices = ['constValue', 'parameterValue']

/** Where a client joins names: on the way down to a cost subject, and between somebody's role and name. */
const nameSeparators = /(\/| {2})/

/**
 * What a client sends back as it has read it is in both languages again: texts by the field in which they were told,
 * these names and what lists offer in any field.
 */
export function newTranslationMemory(names: string[]) {
  const known = new Map<string, string>()
  const learn = (text: string, field = '') => {
    for (const reading of bothLanguages(text)) known.set(`${field}:${reading}`, text)
  }
  for (const name of names) learn(name)
  return {
    /** Goes through what is told, field by field. */
    told(field: string, value: unknown) {
      if (typeof value === 'string' && value.includes(chineseStart))
        learn(value, choices.includes(field) ? '' : field)
      return value
    },
    /** Goes through what comes, field by field. */
    heard(field: string, value: unknown) {
      if (typeof value !== 'string') return value
      const find = (text: string) => known.get(`${field}:${text}`) ?? known.get(`:${text}`)
      const parts = value.split(nameSeparators).map((part) => (nameSeparators.test(part) ? part : find(part)))
      return find(value) ?? (parts.every(Boolean) ? parts.join('') : value)
    },
  }
}

/** What stands between a ship and what is said about it. */
export const colon = bilingual('：', ': ')
/** What stands between the members of a list. */
export const comma = bilingual('、', ', ')
/** Things one after the other: in English only the first keeps its capital. */
export const joinList = (things: string[]) =>
  things
    .map((thing, place) =>
      place ? thing.replace(capital, (_start, letter) => englishStart + letter.toLowerCase()) : thing,
    )
    .join(comma)
