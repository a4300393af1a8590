import {
  crewBatchShiftsPlanInfo,
  crewEvaluateInfo,
  crewEvaluateLeaveInfo,
  crewRegularAssessmentInfo,
  crewRewardsPunishmentsInfo,
  crewVoyageManagementInfo,
} from '../../api/crew'
import { ownCompany } from '../../app/account'
import { open } from '../../app/visits'
import { byLanguage, phrase, t } from '../../i18n'
import { moneyFormat } from '../../utils/money'
import type { Sheet } from '../common/documents/DocumentPage.vue'
import { documentOf, ungrouped } from '../common/documents/documentOf'
import { type FieldRow, fact, halves, isEmpty, yesOrNo } from '../common/rows/fields'
import { assessed, crewName, statusRow } from './rows'
import { behaviour, examined, level } from './states'

/** The first sheet of each, with its attachments; the server counts some of them itself. */
const basic = (facts: FieldRow[], ids?: string | null, count?: number | null): Sheet => ({
  title: 'crewManage.common.basicInfo',
  facts,
  files: { label: 'crewManage.common.file', ids, count },
})

export const RewardsDetail = documentOf({
  title: 'crewManage.shipRewards.rewardsDetail',
  ask: (id) => crewRewardsPunishmentsInfo.getOneById({ id }),
  keys: ({ info, taskId }) => ({ id: info?.id, workflowId: info?.workflowId, taskId }),
  about: ({ info }) => [info?.vesselName, info?.rewardsDate],
  sheets: ({ info, details }) => [
    basic(
      [
        fact('crewManage.shipRewards.onShip', info?.vesselName),
        fact('crewManage.shipRewards.rewardsType', info?.rewardsType),
        fact('crewManage.shipRewards.startDate', info?.evaluateStartDate),
        fact('crewManage.shipRewards.endDate', info?.evaluateEndDate),
        fact('crewManage.shipRewards.captain', info?.captain),
        fact('crewManage.shipRewards.engineer', info?.chiefEngineer),
        fact('crewManage.shipRewards.filledBy', info?.registerUser),
        fact('crewManage.shipRewards.rewardsDate', info?.rewardsDate),
        fact('crewManage.common.remarks', info?.remark),
      ],
      info?.appendixFlag,
    ),
    {
      title: 'crewManage.shipRewards.contentInfo',
      groups: details?.length
        ? details.map((group) => ({
            head: [
              fact('crewManage.shipRewards.evaluationNo', group.evaluateOrderNo, {
                tap: group.evaluateId ? () => open('DisembarkDetail', { id: group.evaluateId }) : undefined,
              }),
              fact('crewManage.shipRewards.assessDate', group.evaluateDate),
            ],
            lines: group.children?.map((one) => ({
              title: fact('crewManage.shipRewards.name', one.seafarerName),
              rows: [
                ...halves(
                  fact('crewManage.shipRewards.post', one.dutyName, { none: '' }),
                  fact('crewManage.shipRewards.rewardAmount', moneyFormat(one.rewardsAmount)),
                  fact('crewManage.shipRewards.embarkDate', one.onBroadDate, { none: '' }),
                  fact('crewManage.shipRewards.disembarkDate', one.downBroadDate, { none: '' }),
                ),
                fact('crewManage.common.remarks', one.remark),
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
        fact('crewManage.evaluation.whereShip', evaluation.onShipName),
        fact('crewManage.evaluation.batchNo', evaluation.batchNo),
        fact('crewManage.evaluation.appraisalDate', evaluation.evaluateDate),
        fact('crewManage.common.remarks', evaluation.remark),
      ],
      evaluation.appendixUrl,
      evaluation.appendixNum,
    ),
    {
      title: 'crewManage.evaluation.contentInfo',
      lines: evaluation.evaluateLeaveDetailInfo?.map((one) => ({
        title: fact('crewManage.shipRewards.name', one.seafarerName),
        rows: [
          ...halves(
            fact('crewManage.evaluation.post', one.dutyName, { none: '' }),
            fact('crewManage.crews.shipDays', one.onBroadDays, { none: '' }),
            fact('crewManage.shipRewards.embarkDate', one.onBroadDate, { none: '' }),
            fact('crewManage.shipRewards.disembarkDate', one.downBroadDate, { none: '' }),
            fact(
              'crewManage.evaluation.isComplete',
              isEmpty(one.contractResult) ? '' : yesOrNo(String(one.contractResult) !== '0'),
              { none: '' },
            ),
            behaviour(one.workBehavior),
          ),
          fact('crewManage.evaluation.isContinue', one.continuedUse, { none: '' }),
        ],
      })),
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
        fact('crewManage.shipRewards.crewName', examination.seafarerName),
        fact('crewManage.evaluation.whereShip', examination.onShipName),
        fact('crewManage.evaluation.shipPosition', examination.dutyName),
        fact('crewManage.shipRewards.startDate', examination.evaluateStartDate),
        fact('crewManage.shipRewards.endDate', examination.evaluateEndDate),
        fact('crewManage.common.remarks', examination.remark),
      ],
      examination.appendixUrl,
      examination.appendixNum,
    ),
    {
      title: 'crewManage.evaluation.contentInfo',
      facts: [
        ...(items?.length
          ? [
              fact('crewManage.evaluation.examinationUser', confirmRoleName),
              fact('crewManage.evaluation.appraisalDate', examination.evaluateDate),
            ]
          : []),
        ...(items ?? []).map((item) => examined(item.dynamicData ?? '', item.evaluateResult)),
        fact(
          confirmRoleName
            ? phrase(confirmRoleName, 'crewManage.evaluation.evaluateOpinion')
            : 'crewManage.evaluation.evaluateOpinion',
          examination.evaluateOpinionFirst,
        ),
        fact('crewManage.evaluation.evaluateOpinion', examination.evaluateOpinionSecond),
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
        fact('crewManage.allocate.shipName', plan.vesselName),
        fact('crewManage.allocate.allocateDate', plan.changeDate),
        fact('crewManage.allocate.allocateUser', plan.shiftsUser),
        fact('crewManage.common.remarks', plan.remark),
      ],
    },
    {
      title: 'crewManage.allocate.contentInfo',
      groups: ungrouped(
        plan.detailInfos?.map((one) => ({
          title: fact('crewManage.allocate.post', one.dutyNameOn),
          rows: [
            ...halves(
              fact('crewManage.allocate.handOver', one.seafarerNameDown),
              fact('crewManage.allocate.takeOver', one.seafarerNameOn),
              fact('crewManage.allocate.downDate', one.disembarkationDate),
              fact('crewManage.allocate.upDate', one.embarkationDate),
              fact('crewManage.allocate.downPlace', one.disembarkationPlace),
              fact('crewManage.allocate.upPlace', one.embarkationPlace),
              fact('crewManage.allocate.downReason', one.downReason),
              fact('crewManage.allocate.planDownDate', one.planDisembarkationDate),
            ),
            fact('crewManage.common.remarks', one.remarks),
            fact('crewManage.allocate.access', byLanguage(one.interviewStatus, one.interviewStatusEn), {
              tap: one.interviewId ? () => open('AssessDetail', { id: one.interviewId }) : undefined,
            }),
          ],
        })),
      ),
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
        fact('crew.evalManagement.table.regularDept', applyInfo?.deptName),
        fact('crew.evalManagement.table.regularDate', applyInfo?.assessmentDate),
        fact('crew.evalManagement.table.evaluationStartDate', applyInfo?.startDate),
        fact('crew.evalManagement.table.evaluationEndDate', applyInfo?.endDate),
        fact('crew.evalManagement.table.remark', applyInfo?.remark),
      ],
      applyInfo?.appendixFileUrl,
    ),
    {
      title: 'crew.evalManagement.table.regularExam',
      groups: ungrouped(
        applyDetailInfos?.map((one) => ({
          title: crewName(one),
          rows: halves(
            fact('crew.crewLibrary.crewTypes', one.seafarerType),
            fact('crew.crewLibrary.onDutyName', one.dutyName),
            fact('annualTraining.fraction', one.mark),
            fact('crew.evalManagement.table.level', level(one.grade)),
          ),
        })),
      ),
    },
  ],
})

export const SailingDetail = documentOf({
  title: '出航管理详情',
  ask: (id) => crewVoyageManagementInfo.getInfoById({ id }),
  sheets: ({ applyInfo: task, applyDetailInfos }) => [
    basic(
      [
        fact('crewManage.sailing.taskNumber', task?.taskNo),
        statusRow(task),
        fact('crewManage.sailing.taskName', task?.taskName),
        fact('crewManage.sailing.name0fVessel', task?.vesselName),
        fact('crewManage.sailing.voyageNo', task?.voyageNo),
        fact('crewManage.sailing.taskStartTime', task?.startDate),
        fact('crewManage.sailing.taskEndTime', task?.endDate),
        fact('crewManage.sailing.numberOfCrew', task?.numberPeople, { zero: '--' }),
        fact('crewManage.sailing.teamLeader', task?.teamLeader),
      ],
      task?.appendixFileUrl,
    ),
    {
      title: 'crewManage.sailing.sailor',
      lines: applyDetailInfos?.map((one) => ({
        title: crewName(one),
        rows: halves(
          fact('crew.crewLibrary.onDutyName', one.onDutyName),
          fact('crew.crewLibrary.shipPosition', one.dutyName),
        ),
      })),
    },
  ],
})
