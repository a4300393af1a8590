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
import { levelText } from './states'

/** A list about one crew member. */
export interface PersonList<Row> {
  title: string
  load: (query: Query) => Promise<Envelope<PageResult<Row>>>
  query?: () => Query
  heading: (row: Row) => string | null | undefined
  rows: (row: Row) => FieldRow[]
  onTap?: (row: Row) => void
  /** The certificate whose state is shown below the rows. */
  certificate?: (row: Row) => CrewCertificateRecord
}
const definePersonList = <Row>(entry: PersonList<Row>) => entry

/** The server only sends the Chinese name of the evaluation type. */
const openEvaluation = ({ id, evaluateTypeValue }: CrewEvaluationRow) =>
  openScreen(evaluateTypeValue === '下船评价' ? 'DisembarkDetail' : 'ExaminationDetail', { id })

export const personLists = {
  service: definePersonList({
    title: 'crewManage.library.service',
    load: crewSeafarerServiceQualificationInfo.getPageBySeafarerService,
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

  certificates: definePersonList<CrewCertificateRecord>({
    title: 'crewManage.library.certificate',
    load: crewSeafarerCertificateInfo.getPageBySefarerId,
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

  family: definePersonList({
    title: 'crewManage.library.familyInfo',
    load: crewSeafarerFamilyInfo.getPageBySeafarerFamily,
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

  interviews: definePersonList<CrewInterviewRow>({
    title: 'crewManage.library.assessInfo',
    load: crewInterviewInfo.getPageByCondition,
    heading: (row) => row.interviewPersons,
    rows: (row) =>
      halfRows(
        fieldRow('crewManage.assessInfo.sendShip', row.intendedShipName),
        fieldRow('crewManage.assessInfo.applyPosition', row.dutyName),
        fieldRow('crewManage.assessInfo.interviewDate', row.interviewDates),
        fieldRow('crewManage.common.status', byLanguage(row.status, row.statusEn)),
      ),
    onTap: ({ id }) => openScreen('AssessDetail', { id }),
  }),

  evaluations: definePersonList<CrewEvaluationRow>({
    title: 'crewManage.library.evaluation',
    load: crewRegularAssessmentInfo.getPageBySeafarerId,
    query: ownCompany,
    heading: (row) => row.assessmentName,
    rows: (row) =>
      halfRows(
        fieldRow('crew.crewLibrary.onDutyName', row.dutyName),
        fieldRow('crew.crewLibrary.department', row.deptName),
        fieldRow('crew.evalManagement.table.fraction', row.mark),
        fieldRow('crew.evalManagement.table.level', levelText(row.grade), { ifMissing: '' }),
        fieldRow('crewManage.evaluation.appraisalDate', row.assessmentDate),
      ),
    onTap: openEvaluation,
  }),
}
