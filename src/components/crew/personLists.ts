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
import { ownCompany } from '../../app/account'
import { open } from '../../app/visits'
import { byLanguage, t } from '../../i18n'
import type { Query } from '../common/lists/usePagedList'
import { attached, type FieldRow, fact, halves } from '../common/rows/fields'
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
        fact('crewManage.sailing.taskNumber', row.taskNo),
        fact('crewManage.service.shipName', row.vesselName),
        fact('crewManage.sailing.taskStartTime', row.onBoardDate),
        fact('crewManage.sailing.taskEndTime', row.downBoardDate),
        fact('crew.crewLibrary.onDutyName', row.onDutyName),
        fact('crew.crewLibrary.shipPosition', row.dutyName),
      ),
      fact('crewManage.sailing.taskTimes', row.timeLong || 0, { unit: t('common.day') }),
    ],
  }),

  certificates: list<CrewCertificateRecord>({
    title: 'crewManage.library.certificate',
    ask: crewSeafarerCertificateInfo.getPageBySefarerId,
    heading: (row) => row.certificateName,
    rows: (row) => [
      ...halves(
        fact('crewManage.cert.crtCoding', row.certificateNo),
        fact('crewManage.cert.issuingPlace', row.issueAddress),
        fact('crewManage.cert.issuingDate', row.issueDate),
        fact('crewManage.cert.maturityDate', row.expireDate),
      ),
      attached('crewManage.common.file', row.fileAddress, { count: row.fileNum || 0 }),
      fact('crewManage.common.remarks', row.remark),
    ],
    certificate: (row) => row,
  }),

  family: list({
    title: 'crewManage.library.familyInfo',
    ask: crewSeafarerFamilyInfo.getPageBySeafarerFamily,
    heading: (row) => row.memberName,
    rows: (row) => [
      ...halves(
        fact('crewManage.familyInformation.relationship', row.relations),
        fact('crewManage.familyInformation.birthday', row.birthday),
        fact('crewManage.familyInformation.job', row.occupation),
        fact('crewManage.familyInformation.tel', row.callPhone),
      ),
      fact('crewManage.familyInformation.address', row.contactAddress),
    ],
  }),

  interviews: list<CrewInterviewRow>({
    title: 'crewManage.library.assessInfo',
    ask: crewInterviewInfo.getPageByCondition,
    heading: (row) => row.interviewPersons,
    rows: (row) =>
      halves(
        fact('crewManage.assessInfo.sendShip', row.intendedShipName),
        fact('crewManage.assessInfo.applyPosition', row.dutyName),
        fact('crewManage.assessInfo.interviewDate', row.interviewDates),
        fact('crewManage.common.status', byLanguage(row.status, row.statusEn)),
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
        fact('crew.crewLibrary.onDutyName', row.dutyName),
        fact('crew.crewLibrary.department', row.deptName),
        fact('crew.evalManagement.table.fraction', row.mark),
        fact('crew.evalManagement.table.level', level(row.grade), { none: '' }),
        fact('crewManage.evaluation.appraisalDate', row.assessmentDate),
      ),
    opens: openEvaluation,
  }),
}
