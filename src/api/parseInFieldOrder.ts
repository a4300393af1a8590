/** The fields of a record, in the order in which the server sent them. */
export type OrderedFields<Value> = [name: string, value: Value][]

/** Every text of a JSON answer, with the colon behind it when it names a field. */
const texts = /"[^"\\]*(?:\\.[^"\\]*)*"(\s*:)?/g

/**
 * Reads an answer whose order of fields matters: each record in its `data` becomes a list of names and values. A plain
 * reader puts those first whose names are numbers, such as the voyage "2102". What isn't JSON stays as it is.
 */
export function parseInFieldOrder(answer: string) {
  // With a sign before it no name is a number.
  const signed = answer.replace(texts, (text, colon) => (colon ? `"_${text.slice(1)}` : text))
  const listed = (_name: string, value: unknown) =>
    typeof value === 'object' && value && !Array.isArray(value)
      ? Object.entries(value).map(([name, one]) => [name.slice(1), one])
      : value
  try {
    return Object.fromEntries(JSON.parse(signed, listed))
  } catch {
    return answer
  }
}
