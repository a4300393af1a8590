import type { CrewCertificateRecord } from '../../api/crew'
import { serverWord, t, unitOf } from '../../i18n'
import { type FieldRow, fieldRow } from '../common/rows/fields'

/** Whether somebody still works for the company. Nothing is told of a state that is neither. */
export function employment(statusKey?: string | null): FieldRow {
  const label = 'crewManage.common.status'
  if (statusKey === 'ONTHEJOB') return fieldRow(label, t('crew.crewLibrary.Onjob'), { state: 'done' })
  return fieldRow(label, statusKey === 'RESIGNED' ? t('crew.crewLibrary.QUIT') : undefined)
}

/** Whether somebody is fit for their duty. */
export function competency(flag?: string | null): FieldRow {
  const label = 'crew.crewLibrary.inadequateWarning'
  if (flag === 'OK') return fieldRow(label, t('crew.crewLibrary.competencyOK'), { state: 'done' })
  return fieldRow(label, flag === 'NG' ? t('crew.crewLibrary.competencyNG') : undefined, {
    state: 'open',
    ifMissing: '',
  })
}

const certificates: Record<string, [word: string, state: FieldRow['state'], due: string, unit?: string]> = {
  NORMAL: ['crewManage.crews.normal', 'done', 'crewManage.cert.normal'],
  EARLYWARNING: ['crewManage.crews.warn', 'partly', 'crewManage.cert.also', 'crewManage.cert.daysDue'],
  OVERDUE: ['crewManage.crews.overDate', 'open', 'crewManage.cert.over', 'crewManage.cert.days'],
}
const known = (key?: string | null) =>
  key && Object.hasOwn(certificates, key) ? certificates[key] : undefined

/** The states that somebody's certificates are in, the best one first. */
export const certificateStates = (keys?: string[] | null) =>
  Object.entries(certificates)
    .filter(([key]) => keys?.includes(key))
    .map(([, [word, state]]) => ({ value: t(word), state }))

/** When a certificate runs out, or how long ago it did. */
export function due({ statusKey, days }: CrewCertificateRecord): FieldRow {
  const [, state, text, unit] = known(statusKey) ?? []
  const value = unit ? `${serverWord(text)}${days ?? ''}${unitOf(days, t(unit))}` : serverWord(text)
  return fieldRow('crewManage.cert.warnInAdvance', value, { state, ifMissing: '' })
}
export const certificateColour = (statusKey?: string | null) => known(statusKey)?.[1]

/** How well somebody did. The server has words for it in some records and numbers, from the best on, in others. */
const marks: [word: string, key: string, state: FieldRow['state']][] = [
  ['好', 'crewManage.evaluation.good', 'done'],
  ['中', 'crewManage.evaluation.middle', 'flow'],
  ['一般', 'crewManage.evaluation.general', 'partly'],
  ['差', 'crewManage.evaluation.poor', 'open'],
]
export function behaviour(number?: string | null): FieldRow {
  const [, word, state] = marks[Number(number) - 1] ?? []
  return fieldRow('crewManage.evaluation.performance', serverWord(word), { state, ifMissing: '' })
}

const letters: Record<string, FieldRow['state']> = { A: 'done', B: 'flow', C: 'partly', D: 'open' }
/** A result is a letter, one of the words for a mark, or any other text. */
export function examined(label: string, result?: string | null): FieldRow {
  const mark = marks.find(([sent]) => sent === result)
  if (!mark) return fieldRow(label, result, { state: letters[result ?? ''] })
  const [, word, state] = mark
  // A fair result doesn't stand out.
  return fieldRow(label, t(word), { state: state === 'partly' ? undefined : state })
}

/** The level of an assessment, "1" being the best. */
const levels: Record<string, string> = {
  1: 'crew.evalManagement.table.level1',
  2: 'crew.evalManagement.table.level2',
  3: 'crew.evalManagement.table.level3',
  4: 'crew.evalManagement.table.level4',
}
export const level = (grade?: string | null) => serverWord(levels[grade ?? ''])
