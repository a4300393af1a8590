import {
  type AttendBoardDefectRow,
  safetyAttendBoardInspectInfo,
  safetyMonthlyShipInspectInfo,
  safetyOfficeSpaceInspectInfo,
  safetyWorkPlanInfo,
} from '../../api/safety'
import { byLanguage } from '../../i18n'
import type { Sheet } from '../common/documents/DocumentPage.vue'
import { cards, documentOf } from '../common/documents/documentOf'
import { attached, type FieldRow, fact, halves } from '../common/rows/fields'

/** What a record says of itself, with its attachments. */
const basic = (facts: FieldRow[], ids?: string | null): Sheet => ({
  title: 'safety.tabPage.baseInformation',
  facts,
  files: { label: 'oil.common.file', ids },
})

export const SafeWorkView = documentOf({
  title: 'safety.title.safeWorkPlanView',
  ask: (id) => safetyWorkPlanInfo.getInfo({ id }),
  sheets: ({ info, details }) => [
    basic(
      [
        fact('safety.col.year', info?.planYear, { blank: '' }),
        fact('safety.col.creater', info?.makeUser, { blank: '' }),
        fact('safety.col.setReportTime', info?.fillDate, { blank: '' }),
        fact('safety.col.LowerTime', info?.issuedDate, { blank: '' }),
        fact('safety.col.headCharge', info?.generalPrincipal, { blank: '' }),
        fact('safety.col.comment', info?.remark, { blank: '' }),
      ],
      info?.appendixIds,
    ),
    {
      title: 'safety.tabPage.monthPlanView',
      groups: cards(details, (month) => ({
        title: fact('', month.numericalOrder, { blank: '' }),
        rows: [],
        children: month.childList?.map((item) => ({
          title: fact('', [item.numericalOrder, item.workContent].filter(Boolean).join(' ')),
          rows: [
            fact('safety.col.way', item.workWay, { blank: '' }),
            fact('safety.col.jbDept', item.transactionDepartment, { blank: '' }),
            fact('safety.col.charger', item.responsiblePerson, { blank: '' }),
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
        fact('safety.col.shipName', byLanguage(info?.vesselName, info?.vesselNameEn)),
        fact('safety.col.reporter', info?.reporter),
        fact('safety.col.checkDate', info?.inspectDate),
        fact('safety.col.captain', info?.captain),
        fact('safety.col.title', info?.inspectTittle),
        fact('safety.col.chiefEngineer', info?.chiefEngineer),
        fact('safety.col.chiefMate', info?.chiefOfficer),
        fact('safety.col.comment', info?.remark),
      ],
      info?.appendixIds,
    ),
    {
      title: 'safety.tabPage.hiddenDangerView',
      groups: cards(details, (defect) => ({
        title: fact('', defect.defectDescription),
        rows: [
          fact('safety.col.causeAnalysis', defect.reasonAnalysis),
          fact('safety.col.rectifySndReform', defect.rectificationRequest),
          fact('safety.col.completeDate', defect.completeDate),
          fact('safety.col.preventiveMeasure', defect.precautionaryMeasures),
          fact('safety.col.personLiable', defect.chargePerson),
          attached('safety.col.completionStatus', defect.appendixIds),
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
        fact('safety.col.checkType', info?.inspectType),
        fact('safety.col.checkPerson', info?.rummager),
        fact('safety.col.reporter', info?.reporter),
        fact('safety.col.checkDate', info?.inspectDate),
        fact('safety.col.title', info?.inspectTittle),
        fact('safety.col.comment', info?.remark),
      ],
      info?.appendixIds,
    ),
    {
      title: 'safety.tabPage.checkRecord',
      groups: cards(details, (item) => ({
        title: fact('safety.col.checkContent', item.inspectContent),
        rows: [
          fact('safety.col.checkResult', item.inspectResult),
          fact('safety.col.questionAnalysis', item.problemAnalysis),
          fact('safety.col.rectificationSituation', item.reorganizeSituation),
          fact('safety.col.comment', item.itemRemark),
          attached('safety.col.file', item.appendixIds),
        ],
      })),
    },
  ],
})

/** What the ship has done about a defect is told from the state on in which it is to be put right. */
const correction = (defect: AttendBoardDefectRow): FieldRow[] => [
  attached('safety.col.rectificationFile', defect.rectifyAppendixIds, {
    title: 'safety.col.rectifiFileView',
  }),
  fact('safety.col.rectificationSituation', defect.reorganizeSituation),
  fact('safety.col.rectificationCompleteTime', defect.rectificationCompletionTime),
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
          fact('safety.col.visitShipDept', byLanguage(info?.deptName, info?.deptNameEn), { blank: '' }),
          fact('safety.col.visitShipPerson', info?.visitShipPerson),
          fact('safety.col.receiveVisitShip', byLanguage(info?.vesselName, info?.vesselNameEn), {
            blank: '',
          }),
          fact('safety.col.checkDate', info?.inspectDate),
          fact('safety.col.addReportPerson', info?.reporter),
          fact('safety.col.title', info?.inspectTittle),
          fact('safety.col.place', info?.inspectSite),
          fact('safety.col.comment', info?.remark),
        ],
        info?.appendixIds,
      ),
      {
        title: 'safety.tabPage.hiddenDangerView',
        groups: cards(details, (defect) => ({
          title: fact('', defect.defectDescription),
          rows: [
            ...halves(
              fact('safety.col.correctionPeriod', defect.correctTerm),
              fact('safety.col.responsibleDeptOrPerson', defect.responsibleDepartment),
            ),
            fact('safety.col.causeAnalysis', defect.reasonAnalysis),
            attached('safety.col.checkFile', defect.appendixIds),
            ...(isIn('11', '13', '19') ? correction(defect) : []),
            ...(isIn('13', '19') ? [fact('safety.col.closeTime', defect.closeTime)] : []),
            fact('safety.col.comment', defect.itemRemark),
          ],
        })),
      },
    ]
  },
})
