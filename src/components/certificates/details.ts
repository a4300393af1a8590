import {
  type CertificateRecord,
  type CertificateSurveyRecord,
  certificate,
  certificateCompany,
  certificateSurvey,
} from '../../api/certificates'
import type { Envelope, PageResult } from '../../api/request'
import { byLanguage, t } from '../../i18n'
import type { Query } from '../common/lists/usePagedList'
import { type FieldRow, halves, known, priced, sent, some, yesOrNo } from '../common/rows/fields'
import { neverExpires } from './validity'

/** A list of what belongs to a certificate. */
interface CertificateTab<Row> {
  title: string
  ask: (query: Query) => Promise<Envelope<PageResult<Row>>>
  /** What is asked for beside the certificate; it may take what the record says. */
  query?: (certificate: CertificateRecord) => Query
  heading(row: Row): string | null | undefined
  rows(row: Row): FieldRow[]
}

/** The certificates of ships or those of the company: where one comes from, and what is shown of it. */
export interface CertificateKind {
  title: string
  ask: (query: { id: string }) => Promise<Envelope<CertificateRecord>>
  /** In groups. */
  facts: (certificate: CertificateRecord) => FieldRow[][]
  tabs: CertificateTab<object>[]
}

const unlessEndless = (row: CertificateRecord, date: unknown) =>
  neverExpires(row) ? t('zs.common.neverExpires') : date

const days = (label: string, value: unknown): FieldRow => ({
  label,
  value: some(value),
  unit: t('common.day'),
})
const commonlyUsed = ({ commonUseFlag }: CertificateRecord): FieldRow => ({
  label: 'zs.common.commonlyUsed',
  value: yesOrNo(String(commonUseFlag) === '1'),
})

const surveyTypes: Record<string, string | undefined> = { 1: '四次年检', 2: '其他类型' }
function surveyType({ testTypeId }: CertificateRecord) {
  const type = surveyTypes[String(testTypeId)]
  return type && t(type)
}

/** An earlier version. */
const nameOf = (row: CertificateRecord) => byLanguage(row.crtName, row.crtNameEn)
const versionRows = (row: CertificateRecord, expiry: unknown) => [
  known('zs.common.crtCoding', row.crtNo),
  ...halves(
    known('zs.common.issuingAgency', row.issueDept),
    known('zs.common.storagePlace', row.savePlace),
    known('zs.common.issuingDate', row.startDate),
    known('zs.common.maturityDate', expiry),
  ),
  priced('zs.common.replacementCost', row.replacementCost, row.currency),
  { label: 'ht.accessory', files: row.appendixFileUrls },
]

const surveys: CertificateTab<CertificateSurveyRecord> = {
  title: '检验信息',
  ask: certificateSurvey.getCrtSurveyListByCondition,
  query: ({ version }) => ({ version: version ?? '', showPage: 'true' }),
  heading: (row) => row.surveyItem,
  rows: (row) => [
    known('zs.common.InspectionAgency', row.surveyBody),
    ...halves(
      priced('zs.common.windowPeriodBefore', row.windowPeriodFront, t('common.day')),
      priced('zs.common.windowPeriodAfter', row.windowPeriodBack, t('common.day')),
      known('zs.common.surveyDate', row.surveyDate),
      known('zs.crtDetail.surveyFinishDate', row.surveyFinishDate),
      priced('zs.crtDetail.surveyCost', row.surveyCost, row.currency),
      known('zs.crtDetail.inspector', row.surveyPrincipal),
    ),
    known('common.remark', row.remark),
  ],
}

export const shipCertificate: CertificateKind = {
  title: 'route.shipcertificateDetail',
  ask: certificate.getCrtByPk,
  facts: (row) => [
    [
      known('zs.common.chineseName', row.crtName),
      known('zs.common.englishName', row.crtNameEn),
      known('zs.common.shipName', row.vesselName),
      known('zs.common.credentialNumber', row.crtNo),
    ],
    [
      known('zs.common.crtType', row.crtType),
      known('zs.common.issuingAgency', row.issueDept),
      known('zs.common.placeOfIssue', row.issuePlace),
      known('zs.common.issuingDate', row.startDate),
    ],
    [
      sent('zs.common.maturityDate', unlessEndless(row, row.endDate)),
      days('zs.common.windowPeriodBefore', row.windowPeriodFront),
      days('zs.common.windowPeriodAfter', row.windowPeriodBack),
    ],
    [
      known('zs.common.manufacturer', row.manufacturer),
      known('zs.common.certificateInsType', surveyType(row)),
      known('zs.common.initialAnnualInspection', row.firstAnnualInspectionDate),
      known('common.type', row.model),
      known('common.count', row.amount),
      commonlyUsed(row),
      known('zs.common.storagePlace', row.savePlace),
      known('zs.common.responsibleDepartment', row.responsibilityDepartment),
      known('common.remark', row.remark),
    ],
  ],
  tabs: [
    surveys,
    {
      title: '换证历史',
      ask: certificate.getCrtChangeHistorys,
      query: ({ version }) => ({ version: version ?? '', total: 0 }),
      heading: nameOf,
      rows: (row: CertificateRecord) => versionRows(row, row.endDate),
    },
  ],
}

export const companyCertificate: CertificateKind = {
  title: 'route.companycertificateDetail',
  ask: certificateCompany.getCrtByPk,
  facts: (row) => [
    [
      known('zs.common.crtName', row.crtName),
      known('zs.common.englishName', row.crtNameEn),
      known('zs.common.responsibleDepartment', row.responsibilityDepartment),
      known('zs.common.credentialNumber', row.crtNo),
    ],
    [
      known('zs.common.crtType', row.crtType),
      known('zs.common.issuingAgency', row.issueDept),
      known('zs.common.issuingDate', row.startDate),
    ],
    [
      sent('zs.common.maturityDate', unlessEndless(row, row.endDate)),
      sent('zs.common.validityPeriod', unlessEndless(row, row.validTime)),
      days('zs.common.windowPeriodBefore', row.windowPeriodFront),
      days('zs.common.windowPeriodAfter', row.windowPeriodBack),
      commonlyUsed(row),
      known('zs.common.storagePlace', row.savePlace),
    ],
    [known('common.count', row.amount)],
  ],
  tabs: [
    {
      title: '换证历史',
      ask: certificateCompany.getCrtChangeHistorys,
      heading: nameOf,
      rows: (row: CertificateRecord) => versionRows(row, unlessEndless(row, row.endDate)),
    },
  ],
}
