import { reactive, toRaw } from 'vue'
import { idsIn } from '../files/useFiles'

/*
 * A three-way merge into the document of a form. What differs between the form and the last version from the server was
 * changed by the user. What differs between that version and the latest one was changed by somebody else.
 */

type Fields = Record<string, unknown>
const isFields = (value: unknown): value is Fields => Object(value) === value && !Array.isArray(value)
const isLines = (value: unknown): value is Fields[] => Array.isArray(value) && value.every(isFields)
const linesIn = (value: unknown) => (isLines(value) ? value.map(toRaw) : [])
/** The lines of all lists. */
const linesOf = (fields: Fields = {}) => Object.values(fields).flatMap(linesIn)
const hasFileIds = (field: string) => /appendix|attachment/i.test(field)
/** The server may add zeros to a number: 95 and 95.00 are the same. */
const textOf = (value: unknown) => String(value ?? '').replace(/^(\d+(\.\d*[1-9])?)\.?0*$/, '$1')

/** What each object of a form contained at one time: the document itself, its parts, and the lines of its lists. */
type Version = Map<Fields, Fields>
/** Adds an object of the form, and all that it contains, to a version. */
export function remember(fields: Fields, version: Version = new Map()) {
  // Lists are copied, so that lines which the user deletes are still known.
  const copy = Object.entries(fields).map(([field, value]) => [
    field,
    isLines(value) ? linesIn(value) : value,
  ])
  version.set(fields, Object.fromEntries(copy))
  for (const part of [...Object.values(fields).filter(isFields), ...linesOf(fields)])
    remember(toRaw(part), version)
  return version
}

export interface FormerVersions {
  /** The last version from the server. */
  stored: Version
  /** What was sent without getting an answer. The server may have it. */
  sent: Version
}

/** Merges the server's latest version into the form's. If both have changed the same field, the user's value stays. */
export function mergeChanges(mine: Fields, theirs: Fields, former: FormerVersions) {
  const form = reactive(mine)
  const stored = former.stored.get(mine) ?? {}
  const sent = former.sent.get(mine) ?? stored
  const latest = { ...theirs }
  for (const field of new Set([...Object.keys(theirs), ...Object.keys(mine)])) {
    const [own, other] = [form[field], theirs[field]]
    const versions = [own, stored[field], sent[field], other]
    // The server may have given a new line another id.
    if (field === 'id') form[field] = other || own
    else if (isFields(own) && isFields(other)) mergeChanges(toRaw(own), other, former)
    else if (isLines(own ?? other) && isLines(other ?? own)) {
      const lines = mergeLines(versions.map(linesIn), former)
      latest[field] = lines.latest
      if (isLines(own)) own.splice(0, own.length, ...lines.merged)
      else form[field] = lines.merged
    } else {
      const merged = hasFileIds(field) ? mergeIds(versions.map(idsIn)) : mergeValue(versions)
      if (textOf(merged) !== textOf(own)) form[field] = merged
    }
  }
  former.stored.set(mine, latest)
}

const mergeValue = ([mine, stored, sent, theirs]: unknown[]) =>
  textOf(mine) === textOf(stored) && textOf(theirs) !== textOf(sent) ? theirs : mine

function mergeIds([mine, stored, sent, theirs]: string[][]) {
  const remaining = mine.filter((id) => theirs.includes(id) || !stored.includes(id))
  const added = theirs.filter((id) => ![...mine, ...stored, ...sent].includes(id))
  return [...remaining, ...added].join()
}

/** Returns the merged lines, and the server's latest ones. */
function mergeLines([mine, stored, sent, theirs]: Fields[][], former: FormerVersions) {
  const known = [...new Set([...mine, ...stored, ...sent])]
  // In the order in which they were sent: otherwise a nearly blank line could match the server's version of a line before
  // it that the user has deleted.
  const latest = matchLines([...new Set([...sent, ...known])], theirs, former)
  const remaining = known.filter((line) => {
    const other = theirs[latest.indexOf(line)]
    const isMine = mine.includes(line)
    if (isMine && other) {
      mergeChanges(line, other, former)
      return true
    }
    const isNew = isMine && !stored.includes(line)
    if (isNew) return true
    // One person has deleted the line. A group, which has no id, stays if another person has added lines to it.
    if (line.id) return false
    const emptied = Object.fromEntries(
      Object.entries(line).map(([field, value]) => [field, isLines(value) ? [] : value]),
    )
    if (!isMine) Object.assign(line, emptied)
    mergeChanges(line, other ?? emptied, former)
    return linesOf(line).length > 0
  })
  const added = latest.filter((line) => !known.includes(line))
  for (const line of added) remember(line, former.stored)
  return { merged: [...remaining, ...added], latest }
}

/** Returns the server's lines, but the form's own object for each line that it knows. */
function matchLines(known: Fields[], theirs: Fields[], former: FormerVersions) {
  const latest = [...theirs]
  for (const isSame of [hasSameId, isSameSpare, hasSameContents])
    for (const [index, other] of theirs.entries())
      if (latest[index] === other)
        latest[index] = known.find((line) => isSame(line, other, former) && !latest.includes(line)) ?? other
  return latest
}

/** Two people may add the same part. A new consumed part has the id of the stock until the server gives it one of its own. */
const isSameSpare = (line: Fields, other: Fields, { stored }: FormerVersions) =>
  !stored.has(line) && Boolean(line.spId) && line.spId === other.spId

/** Groups are the same if they have had a line in common. */
function hasSameId(line: Fields, other: Fields, { stored }: FormerVersions) {
  if (line.id && other.id) return line.id === other.id
  const ids = linesOf(stored.get(line)).map(({ id }) => id)
  return linesOf(other).some(({ id }) => id && ids.includes(id))
}

/**
 * Recognises a new line that was sent without getting an answer. The server may have given it an id, filled in what was
 * empty, left out fields, and formatted numbers in its own way.
 */
function hasSameContents(line: Fields, other: Fields, former: FormerVersions): boolean {
  const isSameValue = (value: unknown, latest: unknown) =>
    isLines(value)
      ? value.some((part) => linesIn(latest).some((row) => hasSameContents(part, row, former)))
      : textOf(value) === textOf(latest)
  /** The server may store an empty number as 0. */
  const isFilledIn = (value: unknown) => !['', '0'].includes(textOf(value))
  // Only an unanswered request can have changed the id of a line that had one.
  const versions = line.id ? [former.sent] : [former.sent, former.stored]
  return versions.some((version) => {
    const known = version.get(line) ?? {}
    // Both have filled in what was empty then: these are two lines.
    const isAnother = Object.entries(line).some(
      ([field, value]) =>
        !textOf(known[field]) &&
        isFilledIn(value) &&
        isFilledIn(other[field]) &&
        !isSameValue(value, other[field]),
    )
    const values = Object.entries(known).filter(
      ([field, value]) => field !== 'id' && textOf(value) && other[field] != null,
    )
    const plain = values.filter(([, value]) => !isLines(value))
    // Lists only count in a line that contains nothing else.
    const compared = plain.length ? plain : values
    return (
      !isAnother &&
      compared.length > 0 &&
      compared.every(([field, value]) => isSameValue(value, other[field]))
    )
  })
}
