import { nextTick, toRaw, watch } from 'vue'
import { rowsOf } from '../../../api/request'
import { idsIn } from '../files/useFiles'
import type { RecordOf } from './useRecord'

type Fields = Record<string, unknown>
const isFields = (value: unknown): value is Fields => Object(value) === value && !Array.isArray(value)
const isLines = (value: unknown): value is Fields[] => Array.isArray(value) && value.every(isFields)
const textOf = (value: unknown) => String(value ?? '')

/** How each part of a document was read. Its lists hold the same lines, whatever the user has written into them. */
const read = new WeakMap<object, Fields>()
function noted(value: unknown): unknown {
  if (Array.isArray(value)) return value.map(noted)
  if (isFields(value))
    read.set(value, Object.fromEntries(Object.entries(value).map(([field, part]) => [field, noted(part)])))
  return value
}
/** What has been sent once stays the user's, also when they change it back: it may have arrived. */
const own = Symbol('own')

const idsBelow = (line: Fields) =>
  Object.values(line).flatMap((part) => (isLines(part) ? part.flatMap(({ id }) => id || []) : []))
/** The same lines as others have them, by their ids. A group may have none but those of its lines. */
function sameIn(theirs: Fields[], lines: Fields[]) {
  const found = lines.map((line) => {
    const ids = idsBelow(line)
    return theirs.find((one) =>
      line.id && one.id ? line.id === one.id : idsBelow(one).some((id) => ids.includes(id)),
    )
  })
  // What has no id goes by its place, and all do where the server has numbered them anew.
  const isNumbered = (line: Fields) => found.some(Boolean) && (line.id || idsBelow(line).length)
  return found.map(
    (one, place) =>
      one ?? (isNumbered(lines[place]) || found.includes(theirs[place]) ? undefined : theirs[place]),
  )
}

/**
 * A three-way merge into the document on the screen: a field that the user hasn't changed since it was read (`was`) takes
 * what the server has by now (`theirs`), any other keeps the user's (`mine`).
 */
function takeIn(now: Fields, stored: Fields) {
  const before = read.get(toRaw(now)) ?? {}
  for (const field of Object.keys({ ...stored, ...now })) {
    const [mine, was, theirs] = [now[field], before[field], stored[field]]
    if (isLines(mine)) before[field] = takeLines(mine, rowsOf(was as Fields[]), rowsOf(theirs as Fields[]))
    else if (isFields(mine) && isFields(theirs)) takeIn(mine, theirs)
    else if (textOf(mine) === textOf(was)) {
      now[field] = theirs
      before[field] = noted(theirs)
    } else if (/appendix/i.test(field)) {
      now[field] = joined(idsIn(mine), idsIn(was), idsIn(theirs)).join()
      // Never the same as what the user has.
      before[field] = `${textOf(theirs)},`
    } else before[field] = own
  }
}
function takeLines(mine: Fields[], was: Fields[], theirs: Fields[]) {
  const same = sameIn(theirs, was)
  const fresh = mine.map((line) => toRaw(line)).filter((line) => !was.includes(line))
  // Lines that were sent before and not answered for may be among the others: they would be there twice.
  const added = fresh.some((line) => read.has(line)) ? [] : theirs.filter((line) => !same.includes(line))
  noted(fresh)
  const left = mine.filter((line) => {
    const place = was.indexOf(toRaw(line))
    const stored = same[place]
    if (stored) takeIn(line, stored)
    return stored || place < 0
  })
  mine.splice(0, mine.length, ...left, ...added)
  return [...was.filter((_, place) => same[place]), ...added.map(noted)]
}
/** The files that were sent from here: one that the user has deleted since may have arrived. */
const sent = new Set<string>()
/** The files of both, without those that either has deleted. */
function joined(mine: string[], was: string[], theirs: string[]) {
  const isLeft = (id: string) =>
    was.includes(id) ? mine.includes(id) && theirs.includes(id) : mine.includes(id) || !sent.has(id)
  const files = [...new Set([...theirs, ...mine])].filter(isLeft)
  for (const id of files) sent.add(id)
  return files
}

/**
 * For a document that several people fill in, each on their own phone. Returns the merge that its form awaits
 * before it is sent: it goes out whole, and would put back what the others have entered since it was read.
 */
export function useShared<Data extends object>(record: RecordOf<Data>) {
  watch(
    () => record.data,
    (now) => noted(toRaw(now)),
    { flush: 'sync' },
  )
  return async () => {
    const stored = await record.latest()
    takeIn(record.data as Fields, stored as Fields)
    // What is added up from it follows.
    await nextTick()
  }
}
