import { type CertificateRecord, certificate, certificateCompany } from '../../api/certificates'
import type { Envelope, PageResult } from '../../api/request'
import { t } from '../../i18n'
import type { RouteName } from '../../routes'
import { choices, ownCompany } from '../../utils/options'
import type { Panel } from '../common/FilterPanel.vue'
import { type FieldRow, halves, known } from '../common/fields'
import type { Choices, Query } from '../common/usePagedList'
import { getDeptFilterOptions, getIssuerFilterOptions, getShipFilterOptions } from './options'

/** A list of certificates: what it asks for, and what it shows of each. */
export interface CertificateList {
  title: string
  ask: (query: Query) => Promise<Envelope<PageResult<CertificateRecord>>>
  query: () => Query
  filters: () => Record<string, Choices>
  ranges: Panel['ranges']
  rows: (certificate: CertificateRecord) => FieldRow[]
  opens: RouteName
}

/** What both lists ask for, every field from the start. */
const query = () => ({
  crtName: '',
  companyId: ownCompany().compId,
  issueDeptIdArr: '',
  crtStatus: '',
  endDateStart: '',
  endDateEnd: '',
  surveyDateStart: '',
  surveyDateEnd: '',
})
const expiry = { title: 'zs.common.maturityDate', from: 'endDateStart', to: 'endDateEnd' }

/** Only what never expires has no date at all. */
const expires = ({ endDate }: CertificateRecord) =>
  known('zs.common.maturityDate', endDate ?? t('zs.common.neverExpires'))

export const shipCertificates: CertificateList = {
  title: 'route.certificate',
  ask: certificate.getCrtListByCondition,
  query: () => ({ ...query(), vesselIdArr: '', total: 0, orderColunm: '' }),
  filters: () => ({
    vesselIdArr: getShipFilterOptions(),
    crtStatus: choices({
      'zs.common.status': '',
      'zs.common.change': 'change',
      'zs.common.check': 'check',
      'zs.common.normal': 'success',
    }),
    issueDeptIdArr: getIssuerFilterOptions(),
  }),
  ranges: [expiry, { title: 'zs.common.surveyDate', from: 'surveyDateStart', to: 'surveyDateEnd' }],
  rows: (row) => [
    known('zs.common.vesselName', row.vesselName),
    known('zs.common.crtCoding', row.crtNo),
    known('zs.common.crtType', row.crtType),
    known('zs.common.issuingAgency', row.issueDept),
    ...halves(expires(row), known('zs.common.surveyDate', row.surveyDate)),
    known('zs.common.remark', row.remark),
  ],
  opens: 'CertDetail',
}

export const companyCertificates: CertificateList = {
  title: 'route.corporationcharter',
  ask: certificateCompany.getCrtListByCondition,
  query: () => ({ ...query(), responsibilityDepartmentId: '', orderColunm: 'crtName' }),
  filters: () => ({
    responsibilityDepartmentId: getDeptFilterOptions(),
    crtStatus: choices({
      'zs.common.allstatus': '',
      'zs.common.change': 'change',
      // The server spells it so for the company's own certificates.
      'zs.common.normal': 'succes',
    }),
    issueDeptIdArr: getIssuerFilterOptions(),
  }),
  ranges: [expiry],
  rows: (row) => [
    ...halves(
      known('责任部门', row.responsibilityDepartment),
      known('zs.common.crtCoding', row.crtNo),
      known('zs.common.issuingAgency', row.issueDept),
      known('zs.common.crtType', row.crtType),
    ),
    expires(row),
    known('zs.common.remark', row.remark),
  ],
  opens: 'CorporationCharterDetail',
}
