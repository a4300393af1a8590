import {
  crewBatchShiftsPlanInfo,
  crewEvaluateInfo,
  crewEvaluateLeaveInfo,
  crewRegularAssessmentInfo,
  crewRewardsPunishmentsInfo,
  crewVoyageManagementInfo,
} from '../../api/crew'
import { open } from '../../app/visits'
import { byLanguage, t } from '../../i18n'
import { moneyFormat } from '../../utils/money'
import { ownCompany } from '../../utils/options'
import type { Group, Line, Sheet } from '../common/documents/DocumentPage.vue'
import { documentOf } from '../common/documents/documentOf'
import { type FieldRow, halves, isEmpty, some } from '../common/rows/fields'
import { assessed, crewName, statusRow } from './rows'
import { behaviour, examined, level } from './states'

/** The first sheet of each, with its attachments; the server counts some of them itself. */
const basic = (facts: FieldRow[], ids?: string | null, count?: number | null): Sheet => ({
  title: 'crewManage.common.basicInfo',
  facts,
  files: { label: 'crewManage.common.file', ids, count },
})
/** The lines of a sheet that stays blank without any. */
const groupOf = (lines?: Line[]): Group[] | undefined => (lines?.length ? [{ lines }] : undefined)

export const RewardsDetail = documentOf({
  title: 'crewManage.shipRewards.rewardsDetail',
  ask: (id) => crewRewardsPunishmentsInfo.getOneById({ id }),
  keys: ({ info, taskId }) => ({ id: info?.id, workflowId: info?.workflowId, taskId }),
  about: ({ info }) => [info?.vesselName, info?.rewardsDate],
  sheets: ({ info, details }) => [
    basic(
      [
        { label: 'crewManage.shipRewards.onShip', value: info?.vesselName },
        { label: 'crewManage.shipRewards.rewardsType', value: info?.rewardsType },
        { label: 'crewManage.shipRewards.startDate', value: info?.evaluateStartDate },
        { label: 'crewManage.shipRewards.endDate', value: info?.evaluateEndDate },
        { label: 'crewManage.shipRewards.captain', value: info?.captain },
        { label: 'crewManage.shipRewards.engineer', value: info?.chiefEngineer },
        { label: 'crewManage.shipRewards.filledBy', value: info?.registerUser },
        { label: 'crewManage.shipRewards.rewardsDate', value: info?.rewardsDate },
        { label: 'crewManage.common.remarks', value: info?.remark },
      ],
      info?.appendixFlag,
    ),
    {
      title: 'crewManage.shipRewards.contentInfo',
      groups: details?.length
        ? details.map((group) => ({
            head: [
              {
                label: 'crewManage.shipRewards.evaluationNo',
                value: group.evaluateOrderNo,
                tap: () => open('DisembarkDetail', { id: group.evaluateId }),
              },
              { label: 'crewManage.shipRewards.assessDate', value: group.evaluateDate },
            ],
            lines: group.children?.map((one) => ({
              title: { label: 'crewManage.shipRewards.name', value: one.seafarerName },
              rows: [
                ...halves(
                  { label: 'crewManage.shipRewards.post', value: one.dutyName, empty: '' },
                  { label: 'crewManage.shipRewards.rewardAmount', value: moneyFormat(one.rewardsAmount) },
                  { label: 'crewManage.shipRewards.embarkDate', value: one.onBroadDate, empty: '' },
                  { label: 'crewManage.shipRewards.disembarkDate', value: one.downBroadDate, empty: '' },
                ),
                { label: 'crewManage.common.remarks', value: one.remark },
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

export const DisembarkDetail = documentOf({
  title: 'crewManage.evaluation.disembarkDetail',
  ask: (id) => crewEvaluateLeaveInfo.getInfoById({ id }),
  keys: ({ id }) => ({ id }),
  sheets: (evaluation) => [
    basic(
      [
        { label: 'crewManage.evaluation.whereShip', value: evaluation.onShipName },
        { label: 'crewManage.evaluation.batchNo', value: evaluation.batchNo },
        { label: 'crewManage.evaluation.appraisalDate', value: evaluation.evaluateDate },
        { label: 'crewManage.common.remarks', value: evaluation.remark },
      ],
      evaluation.appendixUrl,
      evaluation.appendixNum,
    ),
    {
      title: 'crewManage.evaluation.contentInfo',
      groups: groupOf(
        evaluation.evaluateLeaveDetailInfo?.map((one) => ({
          title: { label: 'crewManage.shipRewards.name', value: one.seafarerName },
          rows: [
            ...halves(
              { label: 'crewManage.evaluation.post', value: one.dutyName, empty: '' },
              { label: 'crewManage.crews.shipDays', value: one.onBroadDays, empty: '' },
              { label: 'crewManage.shipRewards.embarkDate', value: one.onBroadDate, empty: '' },
              { label: 'crewManage.shipRewards.disembarkDate', value: one.downBroadDate, empty: '' },
              {
                label: 'crewManage.evaluation.isComplete',
                value: isEmpty(one.contractResult)
                  ? ''
                  : t(`crewManage.common.${String(one.contractResult) === '0' ? 'no' : 'yes'}`),
                empty: '',
              },
              { label: 'crewManage.evaluation.performance', ...behaviour(one.workBehavior), empty: '' },
            ),
            { label: 'crewManage.evaluation.isContinue', value: one.continuedUse, empty: '' },
          ],
        })),
      ),
    },
  ],
})

export const ExaminationDetail = documentOf({
  title: 'crewManage.evaluation.examinationDetail',
  ask: (id) => crewEvaluateInfo.getInfoById({ id }),
  keys: ({ id, workflowId, taskId }) => ({ id, workflowId, taskId }),
  about: (examination) => [examination.onShipName, examination.seafarerName],
  sheets: ({ evaluateDetailInfos: items, confirmRoleName, ...examination }) => [
    basic(
      [
        { label: 'crewManage.shipRewards.crewName', value: examination.seafarerName },
        { label: 'crewManage.evaluation.whereShip', value: examination.onShipName },
        { label: 'crewManage.evaluation.shipPosition', value: examination.dutyName },
        { label: 'crewManage.shipRewards.startDate', value: examination.evaluateStartDate },
        { label: 'crewManage.shipRewards.endDate', value: examination.evaluateEndDate },
        { label: 'crewManage.common.remarks', value: examination.remark, empty: '- -' },
      ],
      examination.appendixUrl,
      examination.appendixNum,
    ),
    {
      title: 'crewManage.evaluation.contentInfo',
      facts: [
        ...(items?.length
          ? [
              { label: 'crewManage.evaluation.examinationUser', value: confirmRoleName },
              { label: 'crewManage.evaluation.appraisalDate', value: examination.evaluateDate },
            ]
          : []),
        ...(items ?? []).map((item) => ({
          label: item.dynamicData ?? '',
          ...examined(item.evaluateResult),
          empty: '- -',
        })),
        {
          label: (confirmRoleName ?? '') + t('crewManage.evaluation.evaluateOpinion'),
          value: examination.evaluateOpinionFirst,
        },
        { label: 'crewManage.evaluation.evaluateOpinion', value: examination.evaluateOpinionSecond },
      ],
    },
  ],
})

export const ScheduleDetail = documentOf({
  title: 'crewManage.allocate.detail',
  ask: (id) => crewBatchShiftsPlanInfo.getBatchShiftsInfoById({ ...ownCompany(), id }),
  keys: ({ id, workFlowId, taskId }) => ({ id, workflowId: workFlowId, taskId }),
  about: (plan) => [plan.vesselName, plan.batchNo],
  sheets: (plan) => [
    {
      title: 'crewManage.common.basicInfo',
      facts: [
        { label: 'crewManage.allocate.shipName', value: plan.vesselName },
        { label: 'crewManage.allocate.allocateDate', value: plan.changeDate },
        { label: 'crewManage.allocate.allocateUser', value: plan.shiftsUser },
        { label: 'crewManage.common.remarks', value: plan.remark },
      ],
    },
    {
      title: 'crewManage.allocate.contentInfo',
      groups:
        groupOf(
          plan.detailInfos?.map((one) => ({
            title: { label: 'crewManage.allocate.post', value: one.dutyNameOn },
            rows: [
              ...halves(
                { label: 'crewManage.allocate.handOver', value: one.seafarerNameDown },
                { label: 'crewManage.allocate.takeOver', value: one.seafarerNameOn },
                { label: 'crewManage.allocate.downDate', value: one.disembarkationDate },
                { label: 'crewManage.allocate.upDate', value: one.embarkationDate },
                { label: 'crewManage.allocate.downPlace', value: one.disembarkationPlace },
                { label: 'crewManage.allocate.upPlace', value: one.embarkationPlace },
                { label: 'crewManage.allocate.downReason', value: one.downReason },
                { label: 'crewManage.allocate.planDownDate', value: one.planDisembarkationDate },
              ),
              { label: 'crewManage.common.remarks', value: one.remarks },
              {
                label: 'crewManage.allocate.access',
                value: byLanguage(one.interviewStatus, one.interviewStatusEn),
                tap: one.interviewId ? () => open('AssessDetail', { id: one.interviewId }) : undefined,
              },
            ],
          })),
        ) ?? [],
    },
  ],
  opens: ['AssessDetail'],
})

export const RegularAssessmentDetail = documentOf({
  title: 'route.regularAssessmentDetail',
  ask: (id) => crewRegularAssessmentInfo.getInfoById({ id }),
  sheets: ({ applyInfo, applyDetailInfos }) => [
    basic(
      [
        ...assessed(applyInfo ?? {}),
        { label: 'crew.evalManagement.table.regularDept', value: applyInfo?.deptName },
        { label: 'crew.evalManagement.table.regularDate', value: applyInfo?.assessmentDate },
        { label: 'crew.evalManagement.table.evaluationStartDate', value: applyInfo?.startDate },
        { label: 'crew.evalManagement.table.evaluationEndDate', value: applyInfo?.endDate },
        { label: 'crew.evalManagement.table.remark', value: applyInfo?.remark },
      ],
      applyInfo?.appendixFileUrl,
    ),
    {
      title: 'crew.evalManagement.table.regularExam',
      groups:
        groupOf(
          applyDetailInfos?.map((one) => ({
            title: crewName(one),
            rows: halves(
              { label: 'crew.crewLibrary.crewTypes', value: one.seafarerType },
              { label: 'crew.crewLibrary.onDutyName', value: one.dutyName },
              { label: 'annualTraining.fraction', value: one.mark },
              { label: 'crew.evalManagement.table.level', value: level(one.grade) },
            ),
          })),
        ) ?? [],
    },
  ],
})

export const SailingDetail = documentOf({
  title: '出航管理详情',
  ask: (id) => crewVoyageManagementInfo.getInfoById({ id }),
  sheets: ({ applyInfo: task, applyDetailInfos }) => [
    basic(
      [
        { label: 'crewManage.sailing.taskNumber', value: task?.taskNo },
        statusRow(task),
        { label: 'crewManage.sailing.taskName', value: task?.taskName },
        { label: 'crewManage.sailing.name0fVessel', value: task?.vesselName },
        { label: 'crewManage.sailing.voyageNo', value: task?.voyageNo },
        { label: 'crewManage.sailing.taskStartTime', value: task?.startDate },
        { label: 'crewManage.sailing.taskEndTime', value: task?.endDate },
        { label: 'crewManage.sailing.numberOfCrew', value: some(task?.numberPeople) },
        { label: 'crewManage.sailing.teamLeader', value: task?.teamLeader },
      ],
      task?.appendixFileUrl,
    ),
    {
      title: 'crewManage.sailing.sailor',
      groups: groupOf(
        applyDetailInfos?.map((one) => ({
          title: crewName(one),
          rows: halves(
            { label: 'crew.crewLibrary.onDutyName', value: one.onDutyName },
            { label: 'crew.crewLibrary.shipPosition', value: one.dutyName },
          ),
        })),
      ),
    },
  ],
})
