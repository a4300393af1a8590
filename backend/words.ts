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
export const say = (chinese: string, english: string) =>
  `${chineseStart}${inLanguage('zh', chinese)}${englishStart}${inLanguage('en', english)}${end}`

/** The text in both languages, one after the other. */
export const readings = (text: string) => [inLanguage('zh', text), inLanguage('en', text)]

/** What stands between a ship and what is said about it. */
export const colon = say('：', ': ')
/** What stands between the members of a list. */
export const comma = say('、', ', ')
/** Things one after the other: in English only the first keeps its capital. */
export const series = (things: string[]) =>
  things
    .map((thing, place) =>
      place ? thing.replace(capital, (_start, letter) => englishStart + letter.toLowerCase()) : thing,
    )
    .join(comma)
