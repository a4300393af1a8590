import type { CrewCertificateRecord } from '../../api/crew'
import { spoken, t } from '../../i18n'
import type { FieldRow } from '../common/rows/fields'

type Told = Pick<FieldRow, 'value' | 'state'>
const told = (key: string, state?: FieldRow['state']): Told => ({ value: t(key), state })

/** Whether somebody still works for the company. Nothing is told of a state that is neither. */
export function employment(statusKey?: string | null): Told {
  if (statusKey === 'ONTHEJOB') return told('crew.crewLibrary.Onjob', 'done')
  return statusKey === 'RESIGNED' ? told('crew.crewLibrary.QUIT') : {}
}

export function competency(flag?: string | null): Told {
  if (flag === 'OK') return told('crew.crewLibrary.competencyOK', 'done')
  return flag === 'NG' ? told('crew.crewLibrary.competencyNG', 'open') : {}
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
    .map(([, [word, state]]) => told(word, state))

/** When a certificate runs out, or how long ago it did. */
export function due({ statusKey, days }: CrewCertificateRecord): Told {
  const [, state, text, unit] = known(statusKey) ?? []
  if (!text) return {}
  return { value: unit ? `${t(text)}${days ?? ''}${t(unit)}` : t(text), state }
}
export const certificateColour = (statusKey?: string | null) => known(statusKey)?.[1]

/** How well somebody did. The server has words for it in some records and numbers, from the best on, in others. */
const marks: [word: string, key: string, state: FieldRow['state']][] = [
  ['好', 'crewManage.evaluation.good', 'done'],
  ['中', 'crewManage.evaluation.middle', 'flow'],
  ['一般', 'crewManage.evaluation.general', 'partly'],
  ['差', 'crewManage.evaluation.poor', 'open'],
]
export function behaviour(number?: string | null): Told {
  const mark = marks[Number(number) - 1]
  return mark ? told(mark[1], mark[2]) : {}
}

const letters: Record<string, FieldRow['state']> = { A: 'done', B: 'flow', C: 'partly', D: 'open' }
/** A result is a letter, one of the words for a mark, or any other text. */
export function examined(result?: string | null): Told {
  const mark = marks.find(([word]) => word === result)
  // A fair result doesn't stand out.
  if (mark) return told(mark[1], mark[2] === 'partly' ? undefined : mark[2])
  return { value: result, state: letters[result ?? ''] }
}

/** The level of an assessment, "1" being the best. */
const levels: Record<string, string> = {
  1: 'crew.evalManagement.table.level1',
  2: 'crew.evalManagement.table.level2',
  3: 'crew.evalManagement.table.level3',
  4: 'crew.evalManagement.table.level4',
}
export const level = (grade?: string | null) => spoken(levels[grade ?? ''])
