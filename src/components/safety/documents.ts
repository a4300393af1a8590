import {
  type AttendBoardDefectRow,
  safetyAttendBoardInspectInfo,
  safetyMonthlyShipInspectInfo,
  safetyOfficeSpaceInspectInfo,
  safetyWorkPlanInfo,
} from '../../api/safety'
import { byLanguage } from '../../i18n'
import type { Group, Line, Sheet } from '../common/documents/DocumentPage.vue'
import { documentOf } from '../common/documents/documentOf'
import { type FieldRow, halves } from '../common/rows/fields'

/** What a record says of itself, with its attachments. */
const basic = (facts: FieldRow[], ids?: string | null): Sheet => ({
  title: 'safety.tabPage.baseInformation',
  facts,
  files: { label: 'oil.common.file', ids },
})
/** Each finding is a block of its own. */
const blocks = <Row>(rows: Row[] | null | undefined, line: (row: Row) => Line): Group[] =>
  (rows ?? []).map((row) => ({ lines: [line(row)] }))

/** A value for which "--" stands only when it wasn't sent. */
const exact = (label: string, value?: string | null): FieldRow => ({
  label,
  value,
  empty: value === '' ? '' : undefined,
})

export const SafeWorkView = documentOf({
  title: 'safety.title.safeWorkPlanView',
  ask: (id) => safetyWorkPlanInfo.getInfo({ id }),
  sheets: ({ info, details }) => [
    basic(
      [
        exact('safety.col.year', info?.planYear),
        exact('safety.col.creater', info?.makeUser),
        exact('safety.col.setReportTime', info?.fillDate),
        exact('safety.col.LowerTime', info?.issuedDate),
        exact('safety.col.headCharge', info?.generalPrincipal),
        exact('safety.col.comment', info?.remark),
      ],
      info?.appendixIds,
    ),
    {
      title: 'safety.tabPage.monthPlanView',
      groups: blocks(details, (month) => ({
        title: exact('', month.numericalOrder),
        rows: [],
        children: month.childList?.map((item) => ({
          title: { label: '', value: [item.numericalOrder, item.workContent].filter(Boolean).join(' ') },
          rows: [
            exact('safety.col.way', item.workWay),
            exact('safety.col.jbDept', item.transactionDepartment),
            exact('safety.col.charger', item.responsiblePerson),
          ],
        })),
      })),
    },
  ],
})

export const MonthCheckView = documentOf({
  title: 'safety.title.shipMonthView',
  ask: (id) => safetyMonthlyShipInspectInfo.getInfo({ id }),
  keys: (_inspection, id) => ({ id }),
  sheets: ({ info, details }) => [
    basic(
      [
        { label: 'safety.col.shipName', value: byLanguage(info?.vesselName, info?.vesselNameEn) },
        { label: 'safety.col.reporter', value: info?.reporter },
        { label: 'safety.col.checkDate', value: info?.inspectDate },
        { label: 'safety.col.captain', value: info?.captain },
        { label: 'safety.col.title', value: info?.inspectTittle },
        { label: 'safety.col.chiefEngineer', value: info?.chiefEngineer },
        { label: 'safety.col.chiefMate', value: info?.chiefOfficer },
        { label: 'safety.col.comment', value: info?.remark },
      ],
      info?.appendixIds,
    ),
    {
      title: 'safety.tabPage.hiddenDangerView',
      groups: blocks(details, (defect) => ({
        title: { label: '', value: defect.defectDescription },
        rows: [
          { label: 'safety.col.causeAnalysis', value: defect.reasonAnalysis },
          { label: 'safety.col.rectifySndReform', value: defect.rectificationRequest },
          { label: 'safety.col.completeDate', value: defect.completeDate },
          { label: 'safety.col.preventiveMeasure', value: defect.precautionaryMeasures },
          { label: 'safety.col.personLiable', value: defect.chargePerson },
          { label: 'safety.col.completionStatus', files: defect.appendixIds },
        ],
      })),
    },
  ],
})

export const OfficeView = documentOf({
  title: 'safety.title.officeSpaceCheckView',
  ask: (id) => safetyOfficeSpaceInspectInfo.getInfo({ id }),
  keys: (_inspection, id) => ({ id }),
  sheets: ({ info, details }) => [
    basic(
      [
        { label: 'safety.col.checkType', value: info?.inspectType },
        { label: 'safety.col.checkPerson', value: info?.rummager },
        { label: 'safety.col.reporter', value: info?.reporter },
        { label: 'safety.col.checkDate', value: info?.inspectDate },
        { label: 'safety.col.title', value: info?.inspectTittle },
        { label: 'safety.col.comment', value: info?.remark },
      ],
      info?.appendixIds,
    ),
    {
      title: 'safety.tabPage.checkRecord',
      groups: blocks(details, (item) => ({
        title: { label: 'safety.col.checkContent', value: item.inspectContent },
        rows: [
          { label: 'safety.col.checkResult', value: item.inspectResult },
          { label: 'safety.col.questionAnalysis', value: item.problemAnalysis },
          { label: 'safety.col.rectificationSituation', value: item.reorganizeSituation },
          { label: 'safety.col.comment', value: item.itemRemark },
          { label: 'safety.col.file', files: item.appendixIds },
        ],
      })),
    },
  ],
})

/** What the ship has done about a defect is told from the state on in which it is to be put right. */
const correction = (defect: AttendBoardDefectRow): FieldRow[] => [
  {
    label: 'safety.col.rectificationFile',
    files: defect.rectifyAppendixIds,
    filesTitle: 'safety.col.rectifiFileView',
  },
  { label: 'safety.col.rectificationSituation', value: defect.reorganizeSituation },
  { label: 'safety.col.rectificationCompleteTime', value: defect.rectificationCompletionTime },
]

export const InBoardView = documentOf({
  title: 'safety.title.inBoardCheckView',
  ask: (id) => safetyAttendBoardInspectInfo.getInfo({ id }),
  keys: ({ info, taskId }) => ({ id: info?.id, workflowId: info?.workflowId, taskId }),
  about: ({ info }) => [byLanguage(info?.vesselName, info?.vesselNameEn), info?.inspectDate],
  sheets({ info, details }) {
    const isIn = (...states: string[]) => states.includes(String(info?.statusFlag))
    return [
      basic(
        [
          exact('safety.col.visitShipDept', byLanguage(info?.deptName, info?.deptNameEn)),
          { label: 'safety.col.visitShipPerson', value: info?.visitShipPerson },
          exact('safety.col.receiveVisitShip', byLanguage(info?.vesselName, info?.vesselNameEn)),
          { label: 'safety.col.checkDate', value: info?.inspectDate },
          { label: 'safety.col.addReportPerson', value: info?.reporter },
          { label: 'safety.col.title', value: info?.inspectTittle },
          { label: 'safety.col.place', value: info?.inspectSite },
          { label: 'safety.col.comment', value: info?.remark },
        ],
        info?.appendixIds,
      ),
      {
        title: 'safety.tabPage.hiddenDangerView',
        groups: blocks(details, (defect) => ({
          title: { label: '', value: defect.defectDescription },
          rows: [
            ...halves(
              { label: 'safety.col.correctionPeriod', value: defect.correctTerm },
              { label: 'safety.col.responsibleDeptOrPerson', value: defect.responsibleDepartment },
            ),
            { label: 'safety.col.causeAnalysis', value: defect.reasonAnalysis },
            { label: 'safety.col.checkFile', files: defect.appendixIds },
            ...(isIn('11', '13', '19') ? correction(defect) : []),
            ...(isIn('13', '19') ? [{ label: 'safety.col.closeTime', value: defect.closeTime }] : []),
            { label: 'safety.col.comment', value: defect.itemRemark },
          ],
        })),
      },
    ]
  },
})
