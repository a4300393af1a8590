import { byId, equals, notAfter, notBefore, pageOf, type RequestFields, text } from '../../answers.ts'
import { dateInDays } from '../../dates.ts'
import type { Fleet } from '../../fleet/index.ts'
import { bilingual } from '../../words.ts'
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

const currencies: Record<string, string | undefined> = {
  CNY: bilingual('人民币', 'CNY'),
  USD: bilingual('美元', 'USD'),
}

/** How soon something is to be done: what is overdue is a danger, what comes within 90 days a warning. */
function urgency(date: string, what: 'Change' | 'Check') {
  if (!date || date > dateInDays(90)) return ''
  return date < dateInDays() ? `danger${what}` : `warning${what}`
}

/** Certificates with their former versions and their surveys. `normal` is the word for one that is in order. */
export function newRegister({ company, ships, depts }: Fleet, normal: string, samples: Certificate[]) {
  let valid = samples
  const former: Certificate[] = []
  const surveys: RequestFields[] = []

  /** Records name things by their keys; the names beside them are told in both languages. */
  const named = (record: RequestFields) => ({
    ...record,
    vesselName: ships.find((one) => one.vesselId === record.vesselId)?.vesselName ?? '',
    crtType: nameIn('CRT_TYPE', record.crtTypeId),
    issueDept: nameIn('ISSUE_DEPT', record.issueDeptId),
    responsibilityDepartment:
      depts.find((one) => one.deptId === record.responsibilityDepartmentId)?.deptName ?? '',
    currency: currencies[text(record.currencyId)] ?? '',
  })
  const surveyed = (survey: RequestFields) => ({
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
  const dated = (field: string, matches: typeof notBefore) => (row: object, value: string) =>
    Boolean(row[field as keyof typeof row]) && matches(field)(row, value)

  return {
    list: (asked: RequestFields) =>
      pageOf(valid.map(shown), asked, {
        vesselIdArr: equals('vesselId'),
        // Those of the company are everybody's.
        vesselId: (one, id) => !one.vesselName || equals('vesselId')(one, id),
        responsibilityDepartmentId: equals('responsibilityDepartmentId'),
        issueDeptIdArr: equals('issueDeptId'),
        crtStatus: equals('crtStatus'),
        endDateStart: dated('endDate', notBefore),
        endDateEnd: dated('endDate', notAfter),
        surveyDateStart: dated('surveyDate', notBefore),
        surveyDateEnd: dated('surveyDate', notAfter),
      }),
    one: ({ id }: RequestFields) => shown(byId(valid, id)),
    history: (asked: RequestFields) => pageOf(former, asked, { crtId: equals('crtId') }),
    surveys: (asked: RequestFields) =>
      pageOf(surveys.map(surveyed), asked, { crtId: equals('crtId'), version: equals('version') }),
    survey: ({ surveyId }: RequestFields) => surveyed(byId(surveys, surveyId, 'surveyId')),

    /** Takes in a new certificate. */
    add(record: RequestFields) {
      const crtId = `crt-${valid.length + former.length + 1}`
      valid = [
        { ...(record as Certificate), ...dates(record), id: `${crtId}-1`, crtId, version: 1 },
        ...valid,
      ]
    },
    /** Puts a new version in the place of the one that the record names. */
    renew(record: RequestFields) {
      const old = byId(valid, record.id)
      const version = old.version + 1
      const renewed = { ...old, ...record, ...dates(record), id: `${old.crtId}-${version}`, version }
      former.unshift({ ...old, ...named(old) })
      valid = valid.map((one) => (one === old ? renewed : one))
    },
    /** Notes a former version of a sample. */
    formerly: (one: Certificate) => former.push({ ...one, ...named(one) }),

    saveSurvey(record: RequestFields) {
      const surveyId = text(record.surveyId) || `survey-${surveys.length + 1}`
      const known = surveys.find((one) => one.surveyId === surveyId)
      if (known) return Object.assign(known, record)
      surveys.unshift({ surveyFinishDate: null, ...record, surveyId })
    },
  }

  function dates(record: RequestFields) {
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
  startDate: dateInDays((left ?? 400) - 1826),
  usefulLife: left === null ? '1' : '0',
  endDate: left === null ? null : dateInDays(left),
  validTime: left === null ? '' : bilingual('5 年', '5 years'),
  windowPeriodFront: left === null ? '' : '90',
  windowPeriodBack: '',
  amount: '1',
  commonUseFlag: '1',
  savePlace: bilingual('船长室文件柜', "Master's filing cabinet"),
  remark: '',
  appendixFileUrls: '',
  ...more,
})
