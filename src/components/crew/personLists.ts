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
import { openScreen } from '../../app/navigation'
import { byLanguage, t } from '../../i18n'
import type { Query } from '../common/lists/usePagedList'
import { type FieldRow, fieldRow, filesRow, halfRows } from '../common/rows/fields'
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
  openScreen(evaluateTypeValue === '下船评价' ? 'DisembarkDetail' : 'ExaminationDetail', { id })

export const personLists = {
  service: list({
    title: 'crewManage.library.service',
    ask: crewSeafarerServiceQualificationInfo.getPageBySeafarerService,
    heading: (row) => row.taskName,
    rows: (row) => [
      ...halfRows(
        fieldRow('crewManage.sailing.taskNumber', row.taskNo),
        fieldRow('crewManage.service.shipName', row.vesselName),
        fieldRow('crewManage.sailing.taskStartTime', row.onBoardDate),
        fieldRow('crewManage.sailing.taskEndTime', row.downBoardDate),
        fieldRow('crew.crewLibrary.onDutyName', row.onDutyName),
        fieldRow('crew.crewLibrary.shipPosition', row.dutyName),
      ),
      fieldRow('crewManage.sailing.taskTimes', row.timeLong || 0, { unit: t('common.day') }),
    ],
  }),

  certificates: list<CrewCertificateRecord>({
    title: 'crewManage.library.certificate',
    ask: crewSeafarerCertificateInfo.getPageBySefarerId,
    heading: (row) => row.certificateName,
    rows: (row) => [
      ...halfRows(
        fieldRow('crewManage.cert.crtCoding', row.certificateNo),
        fieldRow('crewManage.cert.issuingPlace', row.issueAddress),
        fieldRow('crewManage.cert.issuingDate', row.issueDate),
        fieldRow('crewManage.cert.maturityDate', row.expireDate),
      ),
      filesRow('crewManage.common.file', row.fileAddress, { count: row.fileNum || 0 }),
      fieldRow('crewManage.common.remarks', row.remark),
    ],
    certificate: (row) => row,
  }),

  family: list({
    title: 'crewManage.library.familyInfo',
    ask: crewSeafarerFamilyInfo.getPageBySeafarerFamily,
    heading: (row) => row.memberName,
    rows: (row) => [
      ...halfRows(
        fieldRow('crewManage.familyInformation.relationship', row.relations),
        fieldRow('crewManage.familyInformation.birthday', row.birthday),
        fieldRow('crewManage.familyInformation.job', row.occupation),
        fieldRow('crewManage.familyInformation.tel', row.callPhone),
      ),
      fieldRow('crewManage.familyInformation.address', row.contactAddress),
    ],
  }),

  interviews: list<CrewInterviewRow>({
    title: 'crewManage.library.assessInfo',
    ask: crewInterviewInfo.getPageByCondition,
    heading: (row) => row.interviewPersons,
    rows: (row) =>
      halfRows(
        fieldRow('crewManage.assessInfo.sendShip', row.intendedShipName),
        fieldRow('crewManage.assessInfo.applyPosition', row.dutyName),
        fieldRow('crewManage.assessInfo.interviewDate', row.interviewDates),
        fieldRow('crewManage.common.status', byLanguage(row.status, row.statusEn)),
      ),
    opens: ({ id }) => openScreen('AssessDetail', { id }),
  }),

  evaluations: list<CrewEvaluationRow>({
    title: 'crewManage.library.evaluation',
    ask: crewRegularAssessmentInfo.getPageBySeafarerId,
    query: ownCompany,
    heading: (row) => row.assessmentName,
    rows: (row) =>
      halfRows(
        fieldRow('crew.crewLibrary.onDutyName', row.dutyName),
        fieldRow('crew.crewLibrary.department', row.deptName),
        fieldRow('crew.evalManagement.table.fraction', row.mark),
        fieldRow('crew.evalManagement.table.level', level(row.grade), { ifMissing: '' }),
        fieldRow('crewManage.evaluation.appraisalDate', row.assessmentDate),
      ),
    opens: openEvaluation,
  }),
}
