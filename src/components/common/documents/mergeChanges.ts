import { toRaw } from 'vue'
import { rowsOf } from '../../../api/request'
import { idsIn } from '../files/useFiles'

type Fields = Record<string, unknown>
const isFields = (value: unknown): value is Fields => Object(value) === value && !Array.isArray(value)
const isLines = (value: unknown): value is Fields[] => Array.isArray(value) && value.every(isFields)
const textOf = (value: unknown) => String(value ?? '')

/** The common ancestor of the merge: what each object of a document contained when it came from the server. */
const ancestors = new WeakMap<object, Fields>()
/** Lists are copied, so that lines which the user deletes are still known. */
const copyOf = (value: unknown) => (Array.isArray(value) ? [...value] : value)

/** Remembers a document, or a part of it, as the server sent it. Call it before the user edits the object. */
export function rememberAncestor<Value>(value: Value): Value {
  if (Array.isArray(value)) value.forEach(rememberAncestor)
  else if (isFields(value)) {
    for (const part of Object.values(value)) rememberAncestor(part)
    ancestors.set(
      value,
      Object.fromEntries(Object.entries(value).map(([field, part]) => [field, copyOf(part)])),
    )
  }
  return value
}

/** Marks a field that the user changed and sent. It stays theirs: a request without an answer may have arrived. */
const sent = Symbol('sent')

/**
 * A three-way merge into `mine`, the document in the form: fields that the user hasn't changed take the server's value.
 * Where both have changed the same field, the user's value wins.
 */
export function mergeChanges(mine: Fields, theirs: Fields) {
  const ancestor = ancestors.get(toRaw(mine)) ?? {}
  for (const field of new Set([...Object.keys(theirs), ...Object.keys(mine)])) {
    const [current, original, server] = [mine[field], ancestor[field], theirs[field]]
    if (isLines(current))
      ancestor[field] = mergeLines(current, rowsOf(original as Fields[]), rowsOf(server as Fields[]))
    else if (isFields(current) && isFields(server)) mergeChanges(current, server)
    else if (textOf(current) === textOf(original)) {
      mine[field] = rememberAncestor(server)
      ancestor[field] = copyOf(server)
    } else if (/appendix/i.test(field)) [mine[field], ancestor[field]] = mergeFiles(current, original, server)
    else ancestor[field] = sent
  }
}

/** Merges comma-separated attachment ids, so that files which either person added or deleted stay so. */
function mergeFiles(mine: unknown, ancestor: unknown, theirs: unknown) {
  const [current, original, server] = [mine, ancestor, theirs].map(idsIn)
  const remaining = server.filter((id) => current.includes(id) || !original.includes(id))
  const added = current.filter((id) => !original.includes(id))
  return [
    [...remaining, ...added],
    [...original, ...server],
  ].map((ids) => [...new Set(ids)].join())
}

/** Merges the lines of a list in place, and returns the new ancestor of the list. */
function mergeLines(mine: Fields[], ancestor: Fields[], theirs: Fields[]) {
  const known = [...ancestor]
  const matches = matchLines(ancestor, theirs)
  for (const line of mine.map((item) => toRaw(item))) {
    if (ancestor.includes(line)) continue
    const arrived = theirs.find((other) => !matches.includes(other) && hasArrived(line, other))
    if (arrived) {
      known.push(line)
      matches.push(arrived)
    } else rememberAncestor(line)
  }
  const remaining = mine.filter((line) => {
    const match = matches[known.indexOf(toRaw(line))]
    if (match) mergeChanges(line, match)
    return match || !ancestor.includes(toRaw(line))
  })
  const added = theirs.filter((line) => !matches.includes(line))
  mine.splice(0, mine.length, ...remaining, ...added.map(rememberAncestor))
  return [...known.filter((_, index) => matches[index]), ...added]
}

/**
 * Whether the server's line is a new one of the user's, which was sent before without an answer. The server may fill in
 * what was empty, leave out fields, and format figures in its own way. A blank line is somebody else's.
 */
function hasArrived(line: Fields, other: Fields): boolean {
  const sentLine = ancestors.get(line)
  return (
    sentLine !== undefined &&
    Object.entries(sentLine).every(([field, value]) => {
      const stored = other[field]
      if (isLines(value))
        return value.every((part) => rowsOf(stored as Fields[]).some((row) => hasArrived(part, row)))
      if (field === 'id' || !textOf(value) || stored == null) return true
      return textOf(value) === textOf(stored) || Number(value) === Number(stored)
    })
  )
}

/** Finds the server's version of each line. A line without one has been deleted by somebody else. */
function matchLines(lines: Fields[], theirs: Fields[]) {
  const byId = lines.map((line) => theirs.find((other) => isSameLine(line, other)))
  // Some servers give all lines new ids at each save. These are matched by their index, as are lines without an id.
  const isRenumbered = !byId.some(Boolean)
  return byId.map((match, index) => {
    const isDeleted = !isRenumbered && (lines[index].id || idsBelow(lines[index]).length)
    return match || isDeleted || byId.includes(theirs[index]) ? match : theirs[index]
  })
}
/** Groups may have no id of their own: then they are the same if they share a line. */
function isSameLine(line: Fields, other: Fields) {
  if (line.id && other.id) return line.id === other.id
  const ids = idsBelow(line)
  return idsBelow(other).some((id) => ids.includes(id))
}
const idsBelow = (line: Fields) =>
  Object.values(line).flatMap((part) => (isLines(part) ? part.flatMap(({ id }) => id || []) : []))
