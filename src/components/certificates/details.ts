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
import { attached, type FieldRow, fact, halves, priced, yesOrNo } from '../common/rows/fields'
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

const days = (label: string, value: unknown): FieldRow =>
  fact(label, value, { unit: t('common.day'), zero: '--' })
const commonlyUsed = ({ commonUseFlag }: CertificateRecord): FieldRow =>
  fact('zs.common.commonlyUsed', yesOrNo(String(commonUseFlag) === '1'))

const surveyTypes: Record<string, string | undefined> = { 1: '四次年检', 2: '其他类型' }
function surveyType({ testTypeId }: CertificateRecord) {
  const type = surveyTypes[String(testTypeId)]
  return type && t(type)
}

/** An earlier version. */
const nameOf = (row: CertificateRecord) => byLanguage(row.crtName, row.crtNameEn)
const versionRows = (row: CertificateRecord, expiry: unknown) => [
  fact('zs.common.crtCoding', row.crtNo),
  ...halves(
    fact('zs.common.issuingAgency', row.issueDept),
    fact('zs.common.storagePlace', row.savePlace),
    fact('zs.common.issuingDate', row.startDate),
    fact('zs.common.maturityDate', expiry, { zero: '--' }),
  ),
  priced('zs.common.replacementCost', row.replacementCost, row.currency),
  attached('ht.accessory', row.appendixFileUrls),
]

export const surveys: CertificateTab<CertificateSurveyRecord> = {
  title: '检验信息',
  ask: certificateSurvey.getCrtSurveyListByCondition,
  query: ({ version }) => ({ version: version ?? '', showPage: 'true' }),
  heading: (row) => row.surveyItem,
  rows: (row) => [
    fact('zs.common.InspectionAgency', row.surveyBody),
    ...halves(
      days('zs.common.windowPeriodBefore', row.windowPeriodFront),
      days('zs.common.windowPeriodAfter', row.windowPeriodBack),
      fact('zs.common.surveyDate', row.surveyDate),
      fact('zs.crtDetail.surveyFinishDate', row.surveyFinishDate),
      priced('zs.crtDetail.surveyCost', row.surveyCost, row.currency),
      fact('zs.crtDetail.inspector', row.surveyPrincipal),
    ),
    fact('common.remark', row.remark),
  ],
}

export const shipCertificate: CertificateKind = {
  title: 'route.shipcertificateDetail',
  ask: certificate.getCrtByPk,
  facts: (row) => [
    [
      fact('zs.common.chineseName', row.crtName),
      fact('zs.common.englishName', row.crtNameEn),
      fact('zs.common.shipName', row.vesselName),
      fact('zs.common.credentialNumber', row.crtNo),
    ],
    [
      fact('zs.common.crtType', row.crtType),
      fact('zs.common.issuingAgency', row.issueDept),
      fact('zs.common.placeOfIssue', row.issuePlace),
      fact('zs.common.issuingDate', row.startDate),
    ],
    [
      fact('zs.common.maturityDate', unlessEndless(row, row.endDate), { none: '' }),
      days('zs.common.windowPeriodBefore', row.windowPeriodFront),
      days('zs.common.windowPeriodAfter', row.windowPeriodBack),
    ],
    [
      fact('zs.common.manufacturer', row.manufacturer),
      fact('zs.common.certificateInsType', surveyType(row)),
      fact('zs.common.initialAnnualInspection', row.firstAnnualInspectionDate),
      fact('common.type', row.model),
      fact('common.count', row.amount, { zero: '--' }),
      commonlyUsed(row),
      fact('zs.common.storagePlace', row.savePlace),
      fact('zs.common.responsibleDepartment', row.responsibilityDepartment),
      fact('common.remark', row.remark),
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
      fact('zs.common.crtName', row.crtName),
      fact('zs.common.englishName', row.crtNameEn),
      fact('zs.common.responsibleDepartment', row.responsibilityDepartment),
      fact('zs.common.credentialNumber', row.crtNo),
    ],
    [
      fact('zs.common.crtType', row.crtType),
      fact('zs.common.issuingAgency', row.issueDept),
      fact('zs.common.issuingDate', row.startDate),
    ],
    [
      fact('zs.common.maturityDate', unlessEndless(row, row.endDate), { none: '' }),
      fact('zs.common.validityPeriod', unlessEndless(row, row.validTime), { none: '' }),
      days('zs.common.windowPeriodBefore', row.windowPeriodFront),
      days('zs.common.windowPeriodAfter', row.windowPeriodBack),
      commonlyUsed(row),
      fact('zs.common.storagePlace', row.savePlace),
    ],
    [fact('common.count', row.amount, { zero: '--' })],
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
