/** The fields of a record in the order in which the server sent them. */
export type OrderedFields<Value> = [name: string, value: Value][]

/** Matches each JSON string, with the colon after it if it is a field name. */
const jsonStrings = /"[^"\\]*(?:\\.[^"\\]*)*"(\s*:)?/g

/**
 * Parses an answer whose field order matters: each record in `data` becomes an array of names and values. `JSON.parse`
 * alone would move numeric names, such as the voyage "2102", to the front. Returns the text itself if it isn't JSON.
 */
export function parseInFieldOrder(answer: string) {
  // With a "_" in front no name is numeric.
  const prefixed = answer.replace(jsonStrings, (text, colon) => (colon ? `"_${text.slice(1)}` : text))
  const toEntries = (_name: string, value: unknown) =>
    typeof value === 'object' && value && !Array.isArray(value)
      ? Object.entries(value).map(([name, field]) => [name.slice(1), field])
      : value
  try {
    return Object.fromEntries(JSON.parse(prefixed, toEntries))
  } catch {
    return answer
  }
}
