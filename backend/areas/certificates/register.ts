import {
  byId,
  equals,
  includesKeyword,
  notAfter,
  notBefore,
  pageOf,
  type RequestFields,
  text,
} from '../../answers.ts'
import { dateInDays } from '../../dates.ts'
import type { Fleet } from '../../fleet/index.ts'
import { bilingual } from '../../words.ts'
import { parameterName } from './parameters.ts'

export interface Certificate {
  id: string
  crtId: string
  version: number
  crtName: string
  crtNameEn: string
  startDate: string
  /** `null` if it never expires. */
  endDate: string | null
  [field: string]: unknown
}

const currencies: Record<string, string | undefined> = {
  CNY: bilingual('人民币', 'CNY'),
  USD: bilingual('美元', 'USD'),
}

/** Returns "danger…" for an overdue date, "warning…" within 90 days, otherwise an empty string. */
function urgency(date: string, action: 'Change' | 'Check') {
  if (!date || date > dateInDays(90)) return ''
  return date < dateInDays() ? `danger${action}` : `warning${action}`
}

/**
 * Certificates with their former versions and surveys. `validStatus` is the status of a certificate without a warning.
 */
export function newRegister({ company, ships, depts }: Fleet, validStatus: string, samples: Certificate[]) {
  let current = samples
  const former: Certificate[] = []
  const surveys: RequestFields[] = []

  /** Adds the names for the keys in the record. */
  const withNames = (record: RequestFields) => ({
    ...record,
    vesselName: ships.find((ship) => ship.vesselId === record.vesselId)?.vesselName ?? '',
    crtType: parameterName('CRT_TYPE', record.crtTypeId),
    issueDept: parameterName('ISSUE_DEPT', record.issueDeptId),
    responsibilityDepartment:
      depts.find((dept) => dept.deptId === record.responsibilityDepartmentId)?.deptName ?? '',
    currency: currencies[text(record.currencyId)] ?? '',
  })
  const surveyWithNames = (survey: RequestFields) => ({
    ...survey,
    surveyItem: parameterName('SURVEY_ITEM', survey.surveyItemId),
    surveyBody: parameterName('ISSUE_DEPT', survey.surveyBodyId),
    currency: currencies[text(survey.currencyId)] ?? '',
  })
  const openSurvey = ({ crtId }: Certificate) =>
    surveys.find((survey) => survey.crtId === crtId && !survey.surveyFinishDate)

  function withStatus(certificate: Certificate) {
    const survey = openSurvey(certificate)
    const crtWarning = urgency(text(certificate.endDate), 'Change')
    const surveyWarning = urgency(text(survey?.surveyDate), 'Check')
    return {
      ...certificate,
      ...withNames(certificate),
      crtWarning,
      surveyWarning,
      crtStatus: crtWarning ? 'change' : surveyWarning ? 'check' : validStatus,
      surveyDate: survey?.surveyDate ?? null,
      crtSurvey: survey ? surveyWithNames(survey) : null,
    }
  }
  /** A row without a date matches no date range. */
  const onlyIfSet = (field: string, matches: typeof notBefore) => (row: object, value: string) =>
    Boolean(row[field as keyof typeof row]) && matches(field)(row, value)

  return {
    list: (request: RequestFields) =>
      pageOf(current.map(withStatus), request, {
        crtName: includesKeyword('crtName', 'crtNameEn'),
        vesselIdArr: equals('vesselId'),
        // The company's certificates have no ship, and all users see them.
        vesselId: (certificate, id) => !certificate.vesselName || equals('vesselId')(certificate, id),
        responsibilityDepartmentId: equals('responsibilityDepartmentId'),
        issueDeptIdArr: equals('issueDeptId'),
        crtStatus: equals('crtStatus'),
        endDateStart: onlyIfSet('endDate', notBefore),
        endDateEnd: onlyIfSet('endDate', notAfter),
        surveyDateStart: onlyIfSet('surveyDate', notBefore),
        surveyDateEnd: onlyIfSet('surveyDate', notAfter),
      }),
    /** The message about a certificate that was renewed since opens its former version. */
    byId: ({ id }: RequestFields) => withStatus(byId([...current, ...former], id)),
    history: (request: RequestFields) => pageOf(former, request, { crtId: equals('crtId') }),
    surveys: (request: RequestFields) =>
      pageOf(surveys.map(surveyWithNames), request, { crtId: equals('crtId'), version: equals('version') }),
    survey: ({ surveyId }: RequestFields) => surveyWithNames(byId(surveys, surveyId, 'surveyId')),

    add(record: RequestFields) {
      const crtId = `crt-${current.length + former.length + 1}`
      current = [
        { ...(record as Certificate), ...defaultFields(record), id: `${crtId}-1`, crtId, version: 1 },
        ...current,
      ]
    },
    /** Replaces a certificate by a new version. */
    addVersion(record: RequestFields) {
      const old = byId(current, record.id)
      const version = old.version + 1
      const renewed = { ...old, ...record, ...defaultFields(record), id: `${old.crtId}-${version}`, version }
      former.unshift({ ...old, ...withNames(old) })
      current = current.map((certificate) => (certificate === old ? renewed : certificate))
    },
    addFormerVersion: (certificate: Certificate) =>
      former.push({ ...certificate, ...withNames(certificate) }),

    saveSurvey(record: RequestFields) {
      const surveyId = text(record.surveyId) || `survey-${surveys.length + 1}`
      const existing = surveys.find((survey) => survey.surveyId === surveyId)
      if (existing) return Object.assign(existing, record)
      surveys.unshift({ surveyFinishDate: null, ...record, surveyId })
    },
  }

  function defaultFields(record: RequestFields) {
    return { compId: company.compId, endDate: text(record.endDate) || null }
  }
}

export const newSample = (
  id: string,
  [crtName, crtNameEn]: readonly [string, string],
  /** `null` if it never expires. */
  daysLeft: number | null,
  fields: object,
): Certificate => ({
  id,
  crtId: `crt-${id}`,
  version: 2,
  compId: 'langang',
  crtName,
  crtNameEn,
  startDate: dateInDays((daysLeft ?? 400) - 1826),
  usefulLife: daysLeft === null ? '1' : '0',
  endDate: daysLeft === null ? null : dateInDays(daysLeft),
  validTime: daysLeft === null ? '' : bilingual('5 年', '5 years'),
  windowPeriodFront: daysLeft === null ? '' : '90',
  windowPeriodBack: '',
  amount: '1',
  commonUseFlag: '1',
  savePlace: bilingual('船长室文件柜', "Master's filing cabinet"),
  remark: '',
  appendixFileUrls: '',
  ...fields,
})
