import { IconAlertOctagon, IconAlertTriangle } from '@tabler/icons-vue'
import { type CertificateRecord, certificate, certificateCompany } from '../../api/certificates'
import { ownCompany } from '../../app/account'
import { byLanguage, t } from '../../i18n'
import { choices } from '../../utils/options'
import { defineList } from '../common/lists/defineList'
import type { ListEntry } from '../common/lists/TableList.vue'
import { fieldRow, halfRows } from '../common/rows/fields'
import { getDeptFilterOptions, getIssuerFilterOptions, getShipFilterOptions } from './options'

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
const expiry = { title: 'zs.common.maturityDate', from: 'endDateStart', to: 'endDateEnd', keeps: true }

/** What both lists show alike. Certificates that are due for renewal or survey stand out. */
const common = {
  endText: '',
  heading: (row: CertificateRecord) => byLanguage(row.crtName, row.crtNameEn),
  icon({ crtWarning, surveyWarning }: CertificateRecord) {
    const isDue = (level: string) => crtWarning === `${level}Change` || surveyWarning === `${level}Check`
    if (isDue('danger')) return { icon: IconAlertOctagon, says: 'crewManage.crews.overDate', isLate: true }
    return isDue('warning') ? { icon: IconAlertTriangle, says: 'common.earlyWarn' } : undefined
  },
  args: ({ id, crtId }: CertificateRecord) => ({ id, crtId }),
} satisfies Partial<ListEntry<CertificateRecord>>

/** Only what never expires has no date at all. */
const expires = ({ endDate }: CertificateRecord) =>
  fieldRow('zs.common.maturityDate', endDate ?? t('zs.common.neverExpires'))

export const shipCertificates: ListEntry<CertificateRecord> = {
  ...common,
  title: 'route.certificate',
  load: certificate.getCrtListByCondition,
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
  panel: () => ({
    ranges: [
      expiry,
      { title: 'zs.common.surveyDate', from: 'surveyDateStart', to: 'surveyDateEnd', keeps: true },
    ],
  }),
  rows: (row) => [
    fieldRow('zs.common.vesselName', row.vesselName),
    fieldRow('zs.common.crtCoding', row.crtNo),
    fieldRow('zs.common.crtType', row.crtType),
    fieldRow('zs.common.issuingAgency', row.issueDept),
    ...halfRows(expires(row), fieldRow('zs.common.surveyDate', row.surveyDate)),
    fieldRow('zs.common.remark', row.remark),
  ],
  opens: 'CertDetail',
}

export const CorporationCharterList = defineList<CertificateRecord>({
  ...common,
  title: 'route.corporationcharter',
  load: certificateCompany.getCrtListByCondition,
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
  panel: () => ({ ranges: [expiry] }),
  rows: (row) => [
    ...halfRows(
      fieldRow('责任部门', row.responsibilityDepartment),
      fieldRow('zs.common.crtCoding', row.crtNo),
      fieldRow('zs.common.issuingAgency', row.issueDept),
      fieldRow('zs.common.crtType', row.crtType),
    ),
    expires(row),
    fieldRow('zs.common.remark', row.remark),
  ],
  opens: 'CorporationCharterDetail',
})
