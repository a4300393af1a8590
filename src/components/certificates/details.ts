/*
 * Describes the detail pages of certificates as data: which request loads the certificate, which
 * groups of rows show it and which tabs list its surveys or earlier versions. There is one
 * description for certificates of ships and one for those of the company, both of the type
 * CertificateKind. The functions at the top build the rows that both share or that need a
 * conversion. Each tab has its own request and turns every row of the result into a heading and
 * rows.
 */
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
import { type FieldRow, fieldRow, filesRow, halfRows, priceRow, yesOrNo } from '../common/rows/fields'
import { neverExpires } from './validity'

/** A tab with a list, such as the surveys of a certificate. */
interface CertificateTab<Row> {
  title: string
  load: (query: Query) => Promise<Envelope<PageResult<Row>>>
  /** Further fields of the request, besides the id of the certificate. */
  query?: (certificate: CertificateRecord) => Query
  /**
   * This and rows are written as methods on purpose: TypeScript compares the parameters of methods
   * less strictly than those of function properties. That lets tabs for different types of rows
   * stand in one CertificateTab<object>[].
   */
  heading(row: Row): string | null | undefined
  rows(row: Row): FieldRow[]
}

/** The differences between certificates of ships and of the company. */
export interface CertificateKind {
  title: string
  load: (query: { id: string }) => Promise<Envelope<CertificateRecord>>
  /** The rows, in groups. */
  facts: (certificate: CertificateRecord) => FieldRow[][]
  /**
   * The type of the rows is lost here, so a tab written directly in the list has to annotate the
   * parameter of its rows function.
   */
  tabs: CertificateTab<object>[]
}

/**
 * The date is an argument because callers show different fields, endDate or validTime. The text
 * replaces whatever the field contains if the certificate never expires.
 */
const dateOrNeverExpires = (row: CertificateRecord, date: unknown) =>
  neverExpires(row) ? t('zs.common.neverExpires') : date

const daysRow = (label: string, value: unknown): FieldRow =>
  fieldRow(label, value, { unit: t('common.day'), ifZero: '--' })
/**
 * The flag counts as set for both 1 and '1'; any other value, even a missing one, is shown as no.
 */
const commonlyUsedRow = ({ commonUseFlag }: CertificateRecord): FieldRow =>
  fieldRow('zs.common.commonlyUsed', yesOrNo(String(commonUseFlag) === '1'))

/**
 * The Chinese names serve as keys of the texts. The undefined in the type makes callers handle an
 * unknown number.
 */
const surveyTypes: Record<string, string | undefined> = { 1: '四次年检', 2: '其他类型' }
/**
 * A testTypeId of 2, as number or string, gives the translation of 其他类型. With 3 or no value
 * nothing is found, and undefined is returned without calling t.
 */
function surveyType({ testTypeId }: CertificateRecord) {
  const type = surveyTypes[String(testTypeId)]
  return type && t(type)
}

const nameOf = (row: CertificateRecord) => byLanguage(row.crtName, row.crtNameEn)
/** The rows of an earlier version. */
const versionRows = (row: CertificateRecord, expiry: unknown) => [
  fieldRow('zs.common.crtCoding', row.crtNo),
  ...halfRows(
    fieldRow('zs.common.issuingAgency', row.issueDept),
    fieldRow('zs.common.storagePlace', row.savePlace),
    fieldRow('zs.common.issuingDate', row.startDate),
    fieldRow('zs.common.maturityDate', expiry, { ifZero: '--' }),
  ),
  priceRow('zs.common.replacementCost', row.replacementCost, row.currency),
  filesRow('ht.accessory', row.appendixFileUrls),
]

/**
 * Exported on its own besides being the first tab of a ship's certificate; the company's
 * certificates have no such tab.
 */
export const surveys: CertificateTab<CertificateSurveyRecord> = {
  title: '检验信息',
  load: certificateSurvey.getCrtSurveyListByCondition,
  // Sends the version of the opened certificate along with its id, or an empty string if it has
  // none.
  query: ({ version }) => ({ version: version ?? '', showPage: 'true' }),
  heading: (row) => row.surveyItem,
  rows: (row) => [
    fieldRow('zs.common.InspectionAgency', row.surveyBody),
    ...halfRows(
      daysRow('zs.common.windowPeriodBefore', row.windowPeriodFront),
      daysRow('zs.common.windowPeriodAfter', row.windowPeriodBack),
      fieldRow('zs.common.surveyDate', row.surveyDate),
      fieldRow('zs.crtDetail.surveyFinishDate', row.surveyFinishDate),
      priceRow('zs.crtDetail.surveyCost', row.surveyCost, row.currency),
      fieldRow('zs.crtDetail.inspector', row.surveyPrincipal),
    ),
    fieldRow('common.remark', row.remark),
  ],
}

/**
 * Its date of maturity goes through dateOrNeverExpires, while the tab of earlier versions passes
 * on the plain endDate.
 */
export const shipCertificate: CertificateKind = {
  title: 'route.shipcertificateDetail',
  load: certificate.getCrtByPk,
  facts: (row) => [
    [
      fieldRow('zs.common.chineseName', row.crtName),
      fieldRow('zs.common.englishName', row.crtNameEn),
      fieldRow('zs.common.shipName', row.vesselName),
      fieldRow('zs.common.credentialNumber', row.crtNo),
    ],
    [
      fieldRow('zs.common.crtType', row.crtType),
      fieldRow('zs.common.issuingAgency', row.issueDept),
      fieldRow('zs.common.placeOfIssue', row.issuePlace),
      fieldRow('zs.common.issuingDate', row.startDate),
    ],
    [
      fieldRow('zs.common.maturityDate', dateOrNeverExpires(row, row.endDate), { ifMissing: '' }),
      daysRow('zs.common.windowPeriodBefore', row.windowPeriodFront),
      daysRow('zs.common.windowPeriodAfter', row.windowPeriodBack),
    ],
    [
      fieldRow('zs.common.manufacturer', row.manufacturer),
      fieldRow('zs.common.certificateInsType', surveyType(row)),
      fieldRow('zs.common.initialAnnualInspection', row.firstAnnualInspectionDate),
      fieldRow('common.type', row.model),
      fieldRow('common.count', row.amount, { ifZero: '--' }),
      commonlyUsedRow(row),
      fieldRow('zs.common.storagePlace', row.savePlace),
      fieldRow('zs.common.responsibleDepartment', row.responsibilityDepartment),
      fieldRow('common.remark', row.remark),
    ],
  ],
  tabs: [
    surveys,
    {
      title: '换证历史',
      load: certificate.getCrtChangeHistorys,
      // Unlike the same tab for the company, which adds no fields, this request also needs the
      // version.
      query: ({ version }) => ({ version: version ?? '', total: 0 }),
      heading: nameOf,
      // The expiry is passed in separately because the two kinds differ: here the date is shown as
      // stored, even for a version that never expires.
      rows: (row: CertificateRecord) => versionRows(row, row.endDate),
    },
  ],
}

export const companyCertificate: CertificateKind = {
  title: 'route.companycertificateDetail',
  load: certificateCompany.getCrtByPk,
  // Shows a validity period besides the date of maturity. For a certificate that never expires,
  // both rows carry the same text.
  facts: (row) => [
    [
      fieldRow('zs.common.crtName', row.crtName),
      fieldRow('zs.common.englishName', row.crtNameEn),
      fieldRow('zs.common.responsibleDepartment', row.responsibilityDepartment),
      fieldRow('zs.common.credentialNumber', row.crtNo),
    ],
    [
      fieldRow('zs.common.crtType', row.crtType),
      fieldRow('zs.common.issuingAgency', row.issueDept),
      fieldRow('zs.common.issuingDate', row.startDate),
    ],
    [
      fieldRow('zs.common.maturityDate', dateOrNeverExpires(row, row.endDate), { ifMissing: '' }),
      fieldRow('zs.common.validityPeriod', dateOrNeverExpires(row, row.validTime), { ifMissing: '' }),
      daysRow('zs.common.windowPeriodBefore', row.windowPeriodFront),
      daysRow('zs.common.windowPeriodAfter', row.windowPeriodBack),
      commonlyUsedRow(row),
      fieldRow('zs.common.storagePlace', row.savePlace),
    ],
    [fieldRow('common.count', row.amount, { ifZero: '--' })],
  ],
  tabs: [
    {
      title: '换证历史',
      load: certificateCompany.getCrtChangeHistorys,
      heading: nameOf,
      // Each earlier version is checked by its own record, not by the opened certificate, so the
      // list can mix dates and the text for no expiry.
      rows: (row: CertificateRecord) => versionRows(row, dateOrNeverExpires(row, row.endDate)),
    },
  ],
}
