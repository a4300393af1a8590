import { type Asked, byId, from, page, same, text, until } from '../../answers.ts'
import { day } from '../../dates.ts'
import type { Fleet } from '../../fleet/index.ts'
import { say } from '../../words.ts'
import { nameIn } from './parameters.ts'

export interface Certificate {
  id: string
  crtId: string
  version: number
  crtName: string
  crtNameEn: string
  startDate: string
  /** Nothing when it never expires. */
  endDate: string | null
  [field: string]: unknown
}

const currencies: Record<string, string | undefined> = { CNY: say('人民币', 'CNY'), USD: say('美元', 'USD') }

/** How soon something is to be done: what is overdue is a danger, what comes within 90 days a warning. */
function urgency(date: string, what: 'Change' | 'Check') {
  if (!date || date > day(90)) return ''
  return date < day() ? `danger${what}` : `warning${what}`
}

/** Certificates with their former versions and their surveys. `normal` is the word for one that is in order. */
export function newRegister({ company, ships, depts }: Fleet, normal: string, samples: Certificate[]) {
  let valid = samples
  const former: Certificate[] = []
  const surveys: Asked[] = []

  /** Records name things by their keys; the names beside them are told in both languages. */
  const named = (record: Asked) => ({
    ...record,
    vesselName: ships.find((one) => one.vesselId === record.vesselId)?.vesselName ?? '',
    crtType: nameIn('CRT_TYPE', record.crtTypeId),
    issueDept: nameIn('ISSUE_DEPT', record.issueDeptId),
    responsibilityDepartment:
      depts.find((one) => one.deptId === record.responsibilityDepartmentId)?.deptName ?? '',
    currency: currencies[text(record.currencyId)] ?? '',
  })
  const surveyed = (survey: Asked) => ({
    ...survey,
    surveyItem: nameIn('SURVEY_ITEM', survey.surveyItemId),
    surveyBody: nameIn('ISSUE_DEPT', survey.surveyBodyId),
    currency: currencies[text(survey.currencyId)] ?? '',
  })
  const openSurvey = ({ crtId }: Certificate) =>
    surveys.find((one) => one.crtId === crtId && !one.surveyFinishDate)

  function shown(one: Certificate) {
    const survey = openSurvey(one)
    const crtWarning = urgency(text(one.endDate), 'Change')
    const surveyWarning = urgency(text(survey?.surveyDate), 'Check')
    return {
      ...one,
      ...named(one),
      crtWarning,
      surveyWarning,
      crtStatus: crtWarning ? 'change' : surveyWarning ? 'check' : normal,
      surveyDate: survey?.surveyDate ?? null,
      crtSurvey: survey ? surveyed(survey) : null,
    }
  }
  /** What has no date lies in no range. */
  const dated = (field: string, matches: typeof from) => (row: object, value: string) =>
    Boolean(row[field as keyof typeof row]) && matches(field)(row, value)

  return {
    list: (asked: Asked) =>
      page(valid.map(shown), asked, {
        vesselIdArr: same('vesselId'),
        // Those of the company are everybody's.
        vesselId: (one, id) => !one.vesselName || same('vesselId')(one, id),
        responsibilityDepartmentId: same('responsibilityDepartmentId'),
        issueDeptIdArr: same('issueDeptId'),
        crtStatus: same('crtStatus'),
        endDateStart: dated('endDate', from),
        endDateEnd: dated('endDate', until),
        surveyDateStart: dated('surveyDate', from),
        surveyDateEnd: dated('surveyDate', until),
      }),
    one: ({ id }: Asked) => shown(byId(valid, id)),
    history: (asked: Asked) => page(former, asked, { crtId: same('crtId') }),
    surveys: (asked: Asked) =>
      page(surveys.map(surveyed), asked, { crtId: same('crtId'), version: same('version') }),
    survey: ({ surveyId }: Asked) => surveyed(byId(surveys, surveyId, 'surveyId')),

    /** Takes in a new certificate. */
    add(record: Asked) {
      const crtId = `crt-${valid.length + former.length + 1}`
      valid = [
        { ...(record as Certificate), ...dates(record), id: `${crtId}-1`, crtId, version: 1 },
        ...valid,
      ]
    },
    /** Puts a new version in the place of the one that the record names. */
    renew(record: Asked) {
      const old = byId(valid, record.id)
      const version = old.version + 1
      const renewed = { ...old, ...record, ...dates(record), id: `${old.crtId}-${version}`, version }
      former.unshift({ ...old, ...named(old) })
      valid = valid.map((one) => (one === old ? renewed : one))
    },
    /** Notes a former version of a sample. */
    formerly: (one: Certificate) => former.push({ ...one, ...named(one) }),

    saveSurvey(record: Asked) {
      const surveyId = text(record.surveyId) || `survey-${surveys.length + 1}`
      const known = surveys.find((one) => one.surveyId === surveyId)
      if (known) return Object.assign(known, record)
      surveys.unshift({ surveyFinishDate: null, ...record, surveyId })
    },
  }

  function dates(record: Asked) {
    return { compId: company.compId, endDate: text(record.endDate) || null }
  }
}

/** What nearly all samples have in common. */
export const sample = (
  id: string,
  [crtName, crtNameEn]: readonly [string, string],
  /** In how many days it expires; nothing when it never does. */
  left: number | null,
  more: object,
): Certificate => ({
  id,
  crtId: `crt-${id}`,
  version: 2,
  compId: 'langang',
  crtName,
  crtNameEn,
  startDate: day((left ?? 400) - 1826),
  usefulLife: left === null ? '1' : '0',
  endDate: left === null ? null : day(left),
  validTime: left === null ? '' : say('5 年', '5 years'),
  windowPeriodFront: left === null ? '' : '90',
  windowPeriodBack: '',
  amount: '1',
  commonUseFlag: '1',
  savePlace: say('船长室文件柜', "Master's filing cabinet"),
  remark: '',
  appendixFileUrls: '',
  ...more,
})
