import {
  crewBatchShiftsPlanInfo,
  crewEvaluateInfo,
  crewEvaluateLeaveInfo,
  crewRegularAssessmentInfo,
  crewRewardsPunishmentsInfo,
  crewVoyageManagementInfo,
} from '../../api/crew'
import { ownCompany } from '../../app/account'
import { openScreen } from '../../app/navigation'
import { byLanguage, phrase, t } from '../../i18n'
import { moneyFormat } from '../../utils/money'
import type { Sheet } from '../common/documents/DocumentPage.vue'
import { defineDocument, singleGroup } from '../common/documents/defineDocument'
import { type FieldRow, fieldRow, halfRows, isEmpty, yesOrNo } from '../common/rows/fields'
import { assessmentRows, crewName, statusRow } from './rows'
import { behaviourRow, examResultRow, levelText } from './states'

/** The first tab of a document, with its attachments. For some documents the server sends their number. */
const basicSheet = (facts: FieldRow[], ids?: string | null, count?: number | null): Sheet => ({
  title: 'crewManage.common.basicInfo',
  facts,
  files: { label: 'crewManage.common.file', ids, count },
})

export const RewardsDetail = defineDocument({
  title: 'crewManage.shipRewards.rewardsDetail',
  load: (id) => crewRewardsPunishmentsInfo.getOneById({ id }),
  keys: ({ info, taskId }) => ({ id: info?.id, workflowId: info?.workflowId, taskId }),
  about: ({ info }) => [info?.vesselName, info?.rewardsDate],
  sheets: ({ info, details }) => [
    basicSheet(
      [
        fieldRow('crewManage.shipRewards.onShip', info?.vesselName),
        fieldRow('crewManage.shipRewards.rewardsType', info?.rewardsType),
        fieldRow('crewManage.shipRewards.startDate', info?.evaluateStartDate),
        fieldRow('crewManage.shipRewards.endDate', info?.evaluateEndDate),
        fieldRow('crewManage.shipRewards.captain', info?.captain),
        fieldRow('crewManage.shipRewards.engineer', info?.chiefEngineer),
        fieldRow('crewManage.shipRewards.filledBy', info?.registerUser),
        fieldRow('crewManage.shipRewards.rewardsDate', info?.rewardsDate),
        fieldRow('crewManage.common.remarks', info?.remark),
      ],
      info?.appendixFlag,
    ),
    {
      title: 'crewManage.shipRewards.contentInfo',
      groups: details?.length
        ? details.map((group) => ({
            head: [
              fieldRow('crewManage.shipRewards.evaluationNo', group.evaluateOrderNo, {
                onTap: group.evaluateId
                  ? () => openScreen('DisembarkDetail', { id: group.evaluateId })
                  : undefined,
              }),
              fieldRow('crewManage.shipRewards.assessDate', group.evaluateDate),
            ],
            lines: group.children?.map((line) => ({
              title: fieldRow('crewManage.shipRewards.name', line.seafarerName),
              rows: [
                ...halfRows(
                  fieldRow('crewManage.shipRewards.post', line.dutyName, { ifMissing: '' }),
                  fieldRow('crewManage.shipRewards.rewardAmount', moneyFormat(line.rewardsAmount)),
                  fieldRow('crewManage.shipRewards.embarkDate', line.onBroadDate, { ifMissing: '' }),
                  fieldRow('crewManage.shipRewards.disembarkDate', line.downBroadDate, { ifMissing: '' }),
                ),
                fieldRow('crewManage.common.remarks', line.remark),
              ],
            })),
          }))
        : undefined,
      totals: [
        {
          title: 'crewManage.shipRewards.totalAmount',
          value: info?.rewardsAmount,
          unit: t('crewManage.shipRewards.unit').trim(),
        },
      ],
    },
  ],
  opens: ['DisembarkDetail'],
})

export const DisembarkDetail = defineDocument({
  title: 'crewManage.evaluation.disembarkDetail',
  load: (id) => crewEvaluateLeaveInfo.getInfoById({ id }),
  keys: ({ id }) => ({ id }),
  sheets: (evaluation) => [
    basicSheet(
      [
        fieldRow('crewManage.evaluation.whereShip', evaluation.onShipName),
        fieldRow('crewManage.evaluation.batchNo', evaluation.batchNo),
        fieldRow('crewManage.evaluation.appraisalDate', evaluation.evaluateDate),
        fieldRow('crewManage.common.remarks', evaluation.remark),
      ],
      evaluation.appendixUrl,
      evaluation.appendixNum,
    ),
    {
      title: 'crewManage.evaluation.contentInfo',
      lines: evaluation.evaluateLeaveDetailInfo?.map((line) => ({
        title: fieldRow('crewManage.shipRewards.name', line.seafarerName),
        rows: [
          ...halfRows(
            fieldRow('crewManage.evaluation.post', line.dutyName, { ifMissing: '' }),
            fieldRow('crewManage.crews.shipDays', line.onBroadDays, { ifMissing: '' }),
            fieldRow('crewManage.shipRewards.embarkDate', line.onBroadDate, { ifMissing: '' }),
            fieldRow('crewManage.shipRewards.disembarkDate', line.downBroadDate, { ifMissing: '' }),
            fieldRow(
              'crewManage.evaluation.isComplete',
              isEmpty(line.contractResult) ? '' : yesOrNo(String(line.contractResult) !== '0'),
              { ifMissing: '' },
            ),
            behaviourRow(line.workBehavior),
          ),
          fieldRow('crewManage.evaluation.isContinue', line.continuedUse, { ifMissing: '' }),
        ],
      })),
    },
  ],
})

export const ExaminationDetail = defineDocument({
  title: 'crewManage.evaluation.examinationDetail',
  load: (id) => crewEvaluateInfo.getInfoById({ id }),
  keys: ({ id, workflowId, taskId }) => ({ id, workflowId, taskId }),
  about: (examination) => [examination.onShipName, examination.seafarerName],
  sheets: ({ evaluateDetailInfos: items, confirmRoleName, ...examination }) => [
    basicSheet(
      [
        fieldRow('crewManage.shipRewards.crewName', examination.seafarerName),
        fieldRow('crewManage.evaluation.whereShip', examination.onShipName),
        fieldRow('crewManage.evaluation.shipPosition', examination.dutyName),
        fieldRow('crewManage.shipRewards.startDate', examination.evaluateStartDate),
        fieldRow('crewManage.shipRewards.endDate', examination.evaluateEndDate),
        fieldRow('crewManage.common.remarks', examination.remark),
      ],
      examination.appendixUrl,
      examination.appendixNum,
    ),
    {
      title: 'crewManage.evaluation.contentInfo',
      facts: [
        ...(items?.length
          ? [
              fieldRow('crewManage.evaluation.examinationUser', confirmRoleName),
              fieldRow('crewManage.evaluation.appraisalDate', examination.evaluateDate),
            ]
          : []),
        ...(items ?? []).map((item) => examResultRow(item.dynamicData ?? '', item.evaluateResult)),
        fieldRow(
          confirmRoleName
            ? phrase(confirmRoleName, 'crewManage.evaluation.evaluateOpinion')
            : 'crewManage.evaluation.evaluateOpinion',
          examination.evaluateOpinionFirst,
        ),
        fieldRow('crewManage.evaluation.evaluateOpinion', examination.evaluateOpinionSecond),
      ],
    },
  ],
})

export const ScheduleDetail = defineDocument({
  title: 'crewManage.allocate.detail',
  load: (id) => crewBatchShiftsPlanInfo.getBatchShiftsInfoById({ ...ownCompany(), id }),
  keys: ({ id, workFlowId, taskId }) => ({ id, workflowId: workFlowId, taskId }),
  about: (plan) => [plan.vesselName, plan.batchNo],
  sheets: (plan) => [
    {
      title: 'crewManage.common.basicInfo',
      facts: [
        fieldRow('crewManage.allocate.shipName', plan.vesselName),
        fieldRow('crewManage.allocate.allocateDate', plan.changeDate),
        fieldRow('crewManage.allocate.allocateUser', plan.shiftsUser),
        fieldRow('crewManage.common.remarks', plan.remark),
      ],
    },
    {
      title: 'crewManage.allocate.contentInfo',
      groups: singleGroup(
        plan.detailInfos?.map((line) => ({
          title: fieldRow('crewManage.allocate.post', line.dutyNameOn),
          rows: [
            ...halfRows(
              fieldRow('crewManage.allocate.handOver', line.seafarerNameDown),
              fieldRow('crewManage.allocate.takeOver', line.seafarerNameOn),
              fieldRow('crewManage.allocate.downDate', line.disembarkationDate),
              fieldRow('crewManage.allocate.upDate', line.embarkationDate),
              fieldRow('crewManage.allocate.downPlace', line.disembarkationPlace),
              fieldRow('crewManage.allocate.upPlace', line.embarkationPlace),
              fieldRow('crewManage.allocate.downReason', line.downReason),
              fieldRow('crewManage.allocate.planDownDate', line.planDisembarkationDate),
            ),
            fieldRow('crewManage.common.remarks', line.remarks),
            fieldRow('crewManage.allocate.access', byLanguage(line.interviewStatus, line.interviewStatusEn), {
              onTap: line.interviewId
                ? () => openScreen('AssessDetail', { id: line.interviewId })
                : undefined,
            }),
          ],
        })),
      ),
    },
  ],
  opens: ['AssessDetail'],
})

export const RegularAssessmentDetail = defineDocument({
  title: 'route.regularAssessmentDetail',
  load: (id) => crewRegularAssessmentInfo.getInfoById({ id }),
  sheets: ({ applyInfo, applyDetailInfos }) => [
    basicSheet(
      [
        ...assessmentRows(applyInfo ?? {}),
        fieldRow('crew.evalManagement.table.regularDept', applyInfo?.deptName),
        fieldRow('crew.evalManagement.table.regularDate', applyInfo?.assessmentDate),
        fieldRow('crew.evalManagement.table.evaluationStartDate', applyInfo?.startDate),
        fieldRow('crew.evalManagement.table.evaluationEndDate', applyInfo?.endDate),
        fieldRow('crew.evalManagement.table.remark', applyInfo?.remark),
      ],
      applyInfo?.appendixFileUrl,
    ),
    {
      title: 'crew.evalManagement.table.regularExam',
      groups: singleGroup(
        applyDetailInfos?.map((line) => ({
          title: crewName(line),
          rows: halfRows(
            fieldRow('crew.crewLibrary.crewTypes', line.seafarerType),
            fieldRow('crew.crewLibrary.onDutyName', line.dutyName),
            fieldRow('annualTraining.fraction', line.mark),
            fieldRow('crew.evalManagement.table.level', levelText(line.grade)),
          ),
        })),
      ),
    },
  ],
})

export const SailingDetail = defineDocument({
  title: '出航管理详情',
  load: (id) => crewVoyageManagementInfo.getInfoById({ id }),
  sheets: ({ applyInfo: task, applyDetailInfos }) => [
    basicSheet(
      [
        fieldRow('crewManage.sailing.taskNumber', task?.taskNo),
        statusRow(task),
        fieldRow('crewManage.sailing.taskName', task?.taskName),
        fieldRow('crewManage.sailing.name0fVessel', task?.vesselName),
        fieldRow('crewManage.sailing.voyageNo', task?.voyageNo),
        fieldRow('crewManage.sailing.taskStartTime', task?.startDate),
        fieldRow('crewManage.sailing.taskEndTime', task?.endDate),
        fieldRow('crewManage.sailing.numberOfCrew', task?.numberPeople, { ifZero: '--' }),
        fieldRow('crewManage.sailing.teamLeader', task?.teamLeader),
      ],
      task?.appendixFileUrl,
    ),
    {
      title: 'crewManage.sailing.sailor',
      lines: applyDetailInfos?.map((line) => ({
        title: crewName(line),
        rows: halfRows(
          fieldRow('crew.crewLibrary.onDutyName', line.onDutyName),
          fieldRow('crew.crewLibrary.shipPosition', line.dutyName),
        ),
      })),
    },
  ],
})
