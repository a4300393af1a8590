import {
  type CrewCertificateRecord,
  type CrewEvaluationRow,
  type CrewInterviewRow,
  crewInterviewInfo,
  crewRegularAssessmentInfo,
  crewSeafarerCertificateInfo,
  crewSeafarerFamilyInfo,
  crewSeafarerServiceQualificationInfo,
} from '../../api/crew'
import type { Envelope, PageResult } from '../../api/request'
import { open } from '../../app/visits'
import { byLanguage, t } from '../../i18n'
import { ownCompany } from '../../utils/options'
import type { Query } from '../common/lists/usePagedList'
import { type FieldRow, halves } from '../common/rows/fields'
import { level } from './states'

/** One list of what is known of a person. */
export interface PersonList<Row> {
  title: string
  ask: (query: Query) => Promise<Envelope<PageResult<Row>>>
  query?: () => Query
  heading: (row: Row) => string | null | undefined
  rows: (row: Row) => FieldRow[]
  opens?: (row: Row) => void
  /** The certificate whose state stands at the foot. */
  certificate?: (row: Row) => CrewCertificateRecord
}
const list = <Row>(one: PersonList<Row>) => one

/** An evaluation opens the screen of its kind. The server knows the kinds by their Chinese words. */
const openEvaluation = ({ id, evaluateTypeValue }: CrewEvaluationRow) =>
  open(evaluateTypeValue === '下船评价' ? 'DisembarkDetail' : 'ExaminationDetail', { id })

export const personLists = {
  service: list({
    title: 'crewManage.library.service',
    ask: crewSeafarerServiceQualificationInfo.getPageBySeafarerService,
    heading: (row) => row.taskName,
    rows: (row) => [
      ...halves(
        { label: 'crewManage.sailing.taskNumber', value: row.taskNo },
        { label: 'crewManage.service.shipName', value: row.vesselName },
        { label: 'crewManage.sailing.taskStartTime', value: row.onBoardDate },
        { label: 'crewManage.sailing.taskEndTime', value: row.downBoardDate },
        { label: 'crew.crewLibrary.onDutyName', value: row.onDutyName },
        { label: 'crew.crewLibrary.shipPosition', value: row.dutyName },
      ),
      { label: 'crewManage.sailing.taskTimes', value: row.timeLong || 0, unit: t('common.day') },
    ],
  }),

  certificates: list<CrewCertificateRecord>({
    title: 'crewManage.library.certificate',
    ask: crewSeafarerCertificateInfo.getPageBySefarerId,
    heading: (row) => row.certificateName,
    rows: (row) => [
      ...halves(
        { label: 'crewManage.cert.crtCoding', value: row.certificateNo },
        { label: 'crewManage.cert.issuingPlace', value: row.issueAddress },
        { label: 'crewManage.cert.issuingDate', value: row.issueDate },
        { label: 'crewManage.cert.maturityDate', value: row.expireDate },
      ),
      { label: 'crewManage.common.file', files: row.fileAddress, value: row.fileNum || 0 },
      { label: 'crewManage.common.remarks', value: row.remark },
    ],
    certificate: (row) => row,
  }),

  family: list({
    title: 'crewManage.library.familyInfo',
    ask: crewSeafarerFamilyInfo.getPageBySeafarerFamily,
    heading: (row) => row.memberName,
    rows: (row) => [
      ...halves(
        { label: 'crewManage.familyInformation.relationship', value: row.relations },
        { label: 'crewManage.familyInformation.birthday', value: row.birthday },
        { label: 'crewManage.familyInformation.job', value: row.occupation },
        { label: 'crewManage.familyInformation.tel', value: row.callPhone },
      ),
      { label: 'crewManage.familyInformation.address', value: row.contactAddress },
    ],
  }),

  interviews: list<CrewInterviewRow>({
    title: 'crewManage.library.assessInfo',
    ask: crewInterviewInfo.getPageByCondition,
    heading: (row) => row.interviewPersons,
    rows: (row) =>
      halves(
        { label: 'crewManage.assessInfo.sendShip', value: row.intendedShipName },
        { label: 'crewManage.assessInfo.applyPosition', value: row.dutyName },
        { label: 'crewManage.assessInfo.interviewDate', value: row.interviewDates },
        { label: 'crewManage.common.status', value: byLanguage(row.status, row.statusEn) },
      ),
    opens: ({ id }) => open('AssessDetail', { id }),
  }),

  evaluations: list<CrewEvaluationRow>({
    title: 'crewManage.library.evaluation',
    ask: crewRegularAssessmentInfo.getPageBySeafarerId,
    query: ownCompany,
    heading: (row) => row.assessmentName,
    rows: (row) =>
      halves(
        { label: 'crew.crewLibrary.onDutyName', value: row.dutyName },
        { label: 'crew.crewLibrary.department', value: row.deptName },
        { label: 'crew.evalManagement.table.fraction', value: row.mark },
        { label: 'crew.evalManagement.table.level', value: level(row.grade), empty: '' },
        { label: 'crewManage.evaluation.appraisalDate', value: row.assessmentDate },
      ),
    opens: openEvaluation,
  }),
}
