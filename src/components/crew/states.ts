import type { CrewCertificateRecord } from '../../api/crew'
import { t, translateServerText, unitOf } from '../../i18n'
import { type FieldRow, fieldRow } from '../common/rows/fields'

/** Whether a person is employed or has resigned. Other states are shown as missing. */
export function employmentRow(statusKey?: string | null): FieldRow {
  const label = 'crewManage.common.status'
  if (statusKey === 'ONTHEJOB') return fieldRow(label, t('crew.crewLibrary.Onjob'), { state: 'done' })
  return fieldRow(label, statusKey === 'RESIGNED' ? t('crew.crewLibrary.QUIT') : undefined)
}

/** Whether a person is competent for their duty. */
export function competencyRow(flag?: string | null): FieldRow {
  const label = 'crew.crewLibrary.inadequateWarning'
  if (flag === 'OK') return fieldRow(label, t('crew.crewLibrary.competencyOK'), { state: 'done' })
  return fieldRow(label, flag === 'NG' ? t('crew.crewLibrary.competencyNG') : undefined, {
    state: 'open',
    ifMissing: '',
  })
}

const certificateStateKinds: Record<
  string,
  [name: string, state: FieldRow['state'], expiry: string, unit?: string]
> = {
  NORMAL: ['crewManage.crews.normal', 'done', 'crewManage.cert.normal'],
  EARLYWARNING: ['crewManage.crews.warn', 'partly', 'crewManage.cert.also', 'crewManage.cert.daysDue'],
  OVERDUE: ['crewManage.crews.overDate', 'open', 'crewManage.cert.over', 'crewManage.cert.days'],
}
const stateKindOf = (key?: string | null) =>
  key && Object.hasOwn(certificateStateKinds, key) ? certificateStateKinds[key] : undefined

/** The different states of a person's certificates, the best one first. */
export const certificateStates = (keys?: string[] | null) =>
  Object.entries(certificateStateKinds)
    .filter(([key]) => keys?.includes(key))
    .map(([, [name, state]]) => ({ value: t(name), state }))

/** In how many days a certificate expires, or how long ago it did. */
export function expiryRow({ statusKey, days }: CrewCertificateRecord): FieldRow {
  const [, state, text, unit] = stateKindOf(statusKey) ?? []
  const value = unit
    ? `${translateServerText(text)}${days ?? ''}${unitOf(days, t(unit))}`
    : translateServerText(text)
  return fieldRow('crewManage.cert.warnInAdvance', value, { state, ifMissing: '' })
}
export const certificateState = (statusKey?: string | null) => stateKindOf(statusKey)?.[1]

/** The grades of an evaluation, from the best. Some records contain the Chinese word, others its position from 1. */
const grades: [word: string, key: string, state: FieldRow['state']][] = [
  ['好', 'crewManage.evaluation.good', 'done'],
  ['中', 'crewManage.evaluation.middle', 'flow'],
  ['一般', 'crewManage.evaluation.general', 'partly'],
  ['差', 'crewManage.evaluation.poor', 'open'],
]
export function behaviourRow(position?: string | null): FieldRow {
  const [, key, state] = grades[Number(position) - 1] ?? []
  return fieldRow('crewManage.evaluation.performance', translateServerText(key), { state, ifMissing: '' })
}

const letterStates: Record<string, FieldRow['state']> = { A: 'done', B: 'flow', C: 'partly', D: 'open' }
/** The result is one of the grades, a letter or any other text. */
export function examResultRow(label: string, result?: string | null): FieldRow {
  const grade = grades.find(([word]) => word === result)
  if (!grade) return fieldRow(label, result, { state: letterStates[result ?? ''] })
  const [, key, state] = grade
  // A fair result isn't highlighted.
  return fieldRow(label, t(key), { state: state === 'partly' ? undefined : state })
}

/** The levels of an assessment; 1 is the best. */
const levels: Record<string, string> = {
  1: 'crew.evalManagement.table.level1',
  2: 'crew.evalManagement.table.level2',
  3: 'crew.evalManagement.table.level3',
  4: 'crew.evalManagement.table.level4',
}
export const levelText = (grade?: string | null) => translateServerText(levels[grade ?? ''])
