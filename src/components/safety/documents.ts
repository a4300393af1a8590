import {
  type AttendBoardDefectRow,
  safetyAttendBoardInspectInfo,
  safetyMonthlyShipInspectInfo,
  safetyOfficeSpaceInspectInfo,
  safetyWorkPlanInfo,
} from '../../api/safety'
import { byLanguage } from '../../i18n'
import type { Sheet } from '../common/documents/DocumentPage.vue'
import { defineDocument, groupPerRow } from '../common/documents/defineDocument'
import { type FieldRow, fieldRow, filesRow, halfRows } from '../common/rows/fields'

/** The first tab of a document, with its attachments. */
const basicSheet = (facts: FieldRow[], ids?: string | null): Sheet => ({
  title: 'safety.tabPage.baseInformation',
  facts,
  files: { label: 'oil.common.file', ids },
})

export const SafeWorkView = defineDocument({
  title: 'safety.title.safeWorkPlanView',
  load: (id) => safetyWorkPlanInfo.getInfo({ id }),
  sheets: ({ info, details }) => [
    basicSheet(
      [
        fieldRow('safety.col.year', info?.planYear, { ifEmpty: '' }),
        fieldRow('safety.col.creater', info?.makeUser, { ifEmpty: '' }),
        fieldRow('safety.col.setReportTime', info?.fillDate, { ifEmpty: '' }),
        fieldRow('safety.col.LowerTime', info?.issuedDate, { ifEmpty: '' }),
        fieldRow('safety.col.headCharge', info?.generalPrincipal, { ifEmpty: '' }),
        fieldRow('safety.col.comment', info?.remark, { ifEmpty: '' }),
      ],
      info?.appendixIds,
    ),
    {
      title: 'safety.tabPage.monthPlanView',
      groups: groupPerRow(details, (month) => ({
        title: fieldRow('', month.numericalOrder, { ifEmpty: '' }),
        rows: [],
        children: month.childList?.map((item) => ({
          title: fieldRow('', [item.numericalOrder, item.workContent].filter(Boolean).join(' ')),
          rows: [
            fieldRow('safety.col.way', item.workWay, { ifEmpty: '' }),
            fieldRow('safety.col.jbDept', item.transactionDepartment, { ifEmpty: '' }),
            fieldRow('safety.col.charger', item.responsiblePerson, { ifEmpty: '' }),
          ],
        })),
      })),
    },
  ],
})

export const MonthCheckView = defineDocument({
  title: 'safety.title.shipMonthView',
  load: (id) => safetyMonthlyShipInspectInfo.getInfo({ id }),
  keys: (_inspection, id) => ({ id }),
  sheets: ({ info, details }) => [
    basicSheet(
      [
        fieldRow('safety.col.shipName', byLanguage(info?.vesselName, info?.vesselNameEn)),
        fieldRow('safety.col.reporter', info?.reporter),
        fieldRow('safety.col.checkDate', info?.inspectDate),
        fieldRow('safety.col.captain', info?.captain),
        fieldRow('safety.col.title', info?.inspectTittle),
        fieldRow('safety.col.chiefEngineer', info?.chiefEngineer),
        fieldRow('safety.col.chiefMate', info?.chiefOfficer),
        fieldRow('safety.col.comment', info?.remark),
      ],
      info?.appendixIds,
    ),
    {
      title: 'safety.tabPage.hiddenDangerView',
      groups: groupPerRow(details, (defect) => ({
        title: fieldRow('', defect.defectDescription),
        rows: [
          fieldRow('safety.col.causeAnalysis', defect.reasonAnalysis),
          fieldRow('safety.col.rectifySndReform', defect.rectificationRequest),
          fieldRow('safety.col.completeDate', defect.completeDate),
          fieldRow('safety.col.preventiveMeasure', defect.precautionaryMeasures),
          fieldRow('safety.col.personLiable', defect.chargePerson),
          filesRow('safety.col.completionStatus', defect.appendixIds),
        ],
      })),
    },
  ],
})

export const OfficeView = defineDocument({
  title: 'safety.title.officeSpaceCheckView',
  load: (id) => safetyOfficeSpaceInspectInfo.getInfo({ id }),
  keys: (_inspection, id) => ({ id }),
  sheets: ({ info, details }) => [
    basicSheet(
      [
        fieldRow('safety.col.checkType', info?.inspectType),
        fieldRow('safety.col.checkPerson', info?.rummager),
        fieldRow('safety.col.reporter', info?.reporter),
        fieldRow('safety.col.checkDate', info?.inspectDate),
        fieldRow('safety.col.title', info?.inspectTittle),
        fieldRow('safety.col.comment', info?.remark),
      ],
      info?.appendixIds,
    ),
    {
      title: 'safety.tabPage.checkRecord',
      groups: groupPerRow(details, (item) => ({
        title: fieldRow('safety.col.checkContent', item.inspectContent),
        rows: [
          fieldRow('safety.col.checkResult', item.inspectResult),
          fieldRow('safety.col.questionAnalysis', item.problemAnalysis),
          fieldRow('safety.col.rectificationSituation', item.reorganizeSituation),
          fieldRow('safety.col.comment', item.itemRemark),
          filesRow('safety.col.file', item.appendixIds),
        ],
      })),
    },
  ],
})

/** How the ship has corrected a defect. */
const correctionRows = (defect: AttendBoardDefectRow): FieldRow[] => [
  filesRow('safety.col.rectificationFile', defect.rectifyAppendixIds, {
    title: 'safety.col.rectifiFileView',
  }),
  fieldRow('safety.col.rectificationSituation', defect.reorganizeSituation),
  fieldRow('safety.col.rectificationCompleteTime', defect.rectificationCompletionTime),
]

export const InBoardView = defineDocument({
  title: 'safety.title.inBoardCheckView',
  load: (id) => safetyAttendBoardInspectInfo.getInfo({ id }),
  keys: ({ info, taskId }) => ({ id: info?.id, workflowId: info?.workflowId, taskId }),
  about: ({ info }) => [byLanguage(info?.vesselName, info?.vesselNameEn), info?.inspectDate],
  sheets({ info, details }) {
    const hasStatus = (...statuses: string[]) => statuses.includes(String(info?.statusFlag))
    return [
      basicSheet(
        [
          fieldRow('safety.col.visitShipDept', byLanguage(info?.deptName, info?.deptNameEn), { ifEmpty: '' }),
          fieldRow('safety.col.visitShipPerson', info?.visitShipPerson),
          fieldRow('safety.col.receiveVisitShip', byLanguage(info?.vesselName, info?.vesselNameEn), {
            ifEmpty: '',
          }),
          fieldRow('safety.col.checkDate', info?.inspectDate),
          fieldRow('safety.col.addReportPerson', info?.reporter),
          fieldRow('safety.col.title', info?.inspectTittle),
          fieldRow('safety.col.place', info?.inspectSite),
          fieldRow('safety.col.comment', info?.remark),
        ],
        info?.appendixIds,
      ),
      {
        title: 'safety.tabPage.hiddenDangerView',
        groups: groupPerRow(details, (defect) => ({
          title: fieldRow('', defect.defectDescription),
          rows: [
            ...halfRows(
              fieldRow('safety.col.correctionPeriod', defect.correctTerm),
              fieldRow('safety.col.responsibleDeptOrPerson', defect.responsibleDepartment),
            ),
            fieldRow('safety.col.causeAnalysis', defect.reasonAnalysis),
            filesRow('safety.col.checkFile', defect.appendixIds),
            ...(hasStatus('11', '13', '19') ? correctionRows(defect) : []),
            ...(hasStatus('13', '19') ? [fieldRow('safety.col.closeTime', defect.closeTime)] : []),
            fieldRow('safety.col.comment', defect.itemRemark),
          ],
        })),
      },
    ]
  },
})
