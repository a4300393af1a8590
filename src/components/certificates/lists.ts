import { IconAlertOctagon, IconAlertTriangle } from '@tabler/icons-vue'
import { type CertificateRecord, certificate, certificateCompany } from '../../api/certificates'
import { ownCompany } from '../../app/account'
import { byLanguage, t } from '../../i18n'
import { choices } from '../../utils/options'
import { defineList } from '../common/lists/defineList'
import type { PanelRange } from '../common/lists/FilterPanel.vue'
import { type ListConfig, listConfig } from '../common/lists/TableList.vue'
import { fieldRow, halfRows } from '../common/rows/fields'
import { getDeptFilterOptions, getIssuerFilterOptions, getShipFilterOptions } from './options'

/** The fields that both lists send. */
const baseQuery = () => ({
  crtName: '',
  companyId: ownCompany().compId,
  issueDeptIdArr: '',
  crtStatus: '',
  endDateStart: '',
  endDateEnd: '',
  surveyDateStart: '',
  surveyDateEnd: '',
})
const expiryRange: PanelRange<'endDateStart' | 'endDateEnd'> = {
  title: 'zs.common.maturityDate',
  from: 'endDateStart',
  to: 'endDateEnd',
  keepsOnCancel: true,
}

/** What both lists have in common. The icon marks certificates that are due for renewal or survey. */
const commonOptions = {
  endText: '',
  heading: (row: CertificateRecord) => byLanguage(row.crtName, row.crtNameEn),
  icon({ crtWarning, surveyWarning }: CertificateRecord) {
    const isDue = (level: string) => crtWarning === `${level}Change` || surveyWarning === `${level}Check`
    if (isDue('danger')) return { icon: IconAlertOctagon, label: 'crewManage.crews.overDate', isLate: true }
    return isDue('warning') ? { icon: IconAlertTriangle, label: 'common.earlyWarn' } : undefined
  },
  args: ({ id, crtId }: CertificateRecord) => ({ id, crtId }),
} satisfies Partial<ListConfig<CertificateRecord>>

/** A certificate without a date never expires. */
const expiryRow = ({ endDate }: CertificateRecord) =>
  fieldRow('zs.common.maturityDate', endDate ?? t('zs.common.neverExpires'))

export const shipCertificates = listConfig({
  ...commonOptions,
  title: 'route.certificate',
  load: certificate.getCrtListByCondition,
  query: () => ({ ...baseQuery(), vesselIdArr: '', total: 0, orderColunm: '' }),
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
      expiryRange,
      { title: 'zs.common.surveyDate', from: 'surveyDateStart', to: 'surveyDateEnd', keepsOnCancel: true },
    ],
  }),
  rows: (row) => [
    fieldRow('zs.common.vesselName', row.vesselName),
    fieldRow('zs.common.crtCoding', row.crtNo),
    fieldRow('zs.common.crtType', row.crtType),
    fieldRow('zs.common.issuingAgency', row.issueDept),
    ...halfRows(expiryRow(row), fieldRow('zs.common.surveyDate', row.surveyDate)),
    fieldRow('zs.common.remark', row.remark),
  ],
  opens: 'CertDetail',
})

export const CorporationCharterList = defineList({
  ...commonOptions,
  title: 'route.corporationcharter',
  load: certificateCompany.getCrtListByCondition,
  query: () => ({ ...baseQuery(), responsibilityDepartmentId: '', orderColunm: 'crtName' }),
  filters: () => ({
    responsibilityDepartmentId: getDeptFilterOptions(),
    crtStatus: choices({
      'zs.common.allstatus': '',
      'zs.common.change': 'change',
      // The server's spelling for company certificates.
      'zs.common.normal': 'succes',
    }),
    issueDeptIdArr: getIssuerFilterOptions(),
  }),
  panel: () => ({ ranges: [expiryRange] }),
  rows: (row) => [
    ...halfRows(
      fieldRow('责任部门', row.responsibilityDepartment),
      fieldRow('zs.common.crtCoding', row.crtNo),
      fieldRow('zs.common.issuingAgency', row.issueDept),
      fieldRow('zs.common.crtType', row.crtType),
    ),
    expiryRow(row),
    fieldRow('zs.common.remark', row.remark),
  ],
  opens: 'CorporationCharterDetail',
})
