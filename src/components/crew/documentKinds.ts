import {
  type AssessmentRecord,
  type CrewTrainee,
  crewBatchShiftsPlanInfo,
  crewEvaluateInfo,
  crewEvaluateLeaveInfo,
  crewRegularAssessmentInfo,
  crewRewardsPunishmentsInfo,
  crewTrainingRecordInfo,
  crewVoyageManagementInfo,
} from '../../api/crew'
import type { Envelope } from '../../api/request'
import { open } from '../../app/visits'
import { byLanguage, t } from '../../i18n'
import type { RouteName } from '../../routes'
import { moneyFormat } from '../../utils/money'
import { ownCompany } from '../../utils/options'
import { type FieldRow, halves, isEmpty, some } from '../common/fields'
import type { Total } from '../common/TotalList.vue'
import type { RecordKeys } from '../common/useRecord'
import { behaviour, examined, level } from './states'

/** A piece of a document's second tab. */
export interface Block {
  heading?: string
  /** What the lines share. */
  head?: FieldRow[]
  lines?: { title: FieldRow; rows: FieldRow[] }[]
  facts?: FieldRow[]
  text?: string | null
}

/** What tells the documents of crewing apart. */
export interface DocumentKind<Data extends object> {
  title: string
  ask: (id: string) => Promise<Envelope<Data>>
  /** The histories that it has, and whether it is approved here. */
  keys?: (data: Partial<Data>) => RecordKeys
  /** Whose it is, and its number. */
  about?: (data: Partial<Data>) => [string?, string?]
  facts: (data: Partial<Data>) => FieldRow[]
  /** The ids of its attachments, and their number where the server says it. */
  files?: (data: Partial<Data>) => [ids?: string | null, count?: number | null]
  /** The title of its second tab, and what stands there. */
  content: string
  blocks: (data: Partial<Data>) => Block[]
  total?: (data: Partial<Data>) => Total
  /** Says so when the second tab has nothing to show. */
  tellsEmpty?: boolean
  /** The other documents that it opens. */
  opens?: RouteName[]
}
const kind = <Data extends object>(one: DocumentKind<Data>) => one

const status = (value?: string | null): FieldRow => ({ label: 'crewManage.common.status', value })
const person = (value?: string | null): FieldRow => ({ label: 'crew.crewLibrary.nameOfCrew', value })
/** What both kinds of assessments begin with. */
export const assessed = (one: AssessmentRecord): FieldRow[] => [
  status(one.status),
  { label: 'crew.evalManagement.table.regularTitle', value: one.assessmentName },
]

/** The ways to examine that a participant's score or result belongs to. */
const withResult = ['crewParameterxt1002', 'crewParameterxt1003']
const withScore = 'crewParameterxt1003'
const results: Record<string, Pick<FieldRow, 'value' | 'state'>> = {
  1: { value: 'annualTraining.qualified' },
  2: { value: 'annualTraining.unqualified', state: 'open' },
}
const resultRow = (result: CrewTrainee['result']): FieldRow => {
  const { value, state } = results[result ?? ''] ?? {}
  return {
    label: 'annualTraining.assessmentMethodresults',
    value: value && t(String(value)),
    state,
    half: true,
  }
}

export const documentKinds = {
  RewardsDetail: kind({
    title: 'crewManage.shipRewards.rewardsDetail',
    ask: (id) => crewRewardsPunishmentsInfo.getOneById({ id }),
    keys: ({ info, taskId }) => ({ id: info?.id, workflowId: info?.workflowId, taskId }),
    about: ({ info }) => [info?.vesselName ?? '', info?.rewardsDate ?? ''],
    facts: ({ info }) => [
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
    files: ({ info }) => [info?.appendixFlag],
    content: 'crewManage.shipRewards.contentInfo',
    blocks: ({ details }) =>
      (details ?? []).map((group) => ({
        head: [
          {
            label: 'crewManage.shipRewards.evaluationNo',
            value: group.evaluateOrderNo,
            tap: () => open('DisembarkDetail', { id: group.evaluateId }),
          },
          { label: 'crewManage.shipRewards.assessDate', value: group.evaluateDate },
        ],
        lines: (group.children ?? []).map((one) => ({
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
      })),
    total: ({ info }) => ({
      title: 'crewManage.shipRewards.totalAmount',
      value: info?.rewardsAmount,
      unit: t('crewManage.shipRewards.unit').trim(),
    }),
    opens: ['DisembarkDetail'],
  }),

  DisembarkDetail: kind({
    title: 'crewManage.evaluation.disembarkDetail',
    ask: (id) => crewEvaluateLeaveInfo.getInfoById({ id }),
    keys: ({ id }) => ({ id }),
    facts: (one) => [
      { label: 'crewManage.evaluation.whereShip', value: one.onShipName },
      { label: 'crewManage.evaluation.batchNo', value: one.batchNo },
      { label: 'crewManage.evaluation.appraisalDate', value: one.evaluateDate },
      { label: 'crewManage.common.remarks', value: one.remark },
    ],
    files: (one) => [one.appendixUrl, one.appendixNum],
    content: 'crewManage.evaluation.contentInfo',
    blocks: ({ evaluateLeaveDetailInfo }) => [
      {
        lines: (evaluateLeaveDetailInfo ?? []).map((one) => ({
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
              {
                label: 'crewManage.evaluation.performance',
                ...behaviour(one.workBehavior),
                empty: '',
              },
            ),
            { label: 'crewManage.evaluation.isContinue', value: one.continuedUse, empty: '' },
          ],
        })),
      },
    ],
  }),

  ExaminationDetail: kind({
    title: 'crewManage.evaluation.examinationDetail',
    ask: (id) => crewEvaluateInfo.getInfoById({ id }),
    keys: ({ id, workflowId, taskId }) => ({ id, workflowId, taskId }),
    about: (one) => [one.onShipName ?? '', one.seafarerName ?? ''],
    facts: (one) => [
      { label: 'crewManage.shipRewards.crewName', value: one.seafarerName },
      { label: 'crewManage.evaluation.whereShip', value: one.onShipName },
      { label: 'crewManage.evaluation.shipPosition', value: one.dutyName },
      { label: 'crewManage.shipRewards.startDate', value: one.evaluateStartDate },
      { label: 'crewManage.shipRewards.endDate', value: one.evaluateEndDate },
      { label: 'crewManage.common.remarks', value: one.remark, empty: '- -' },
    ],
    files: (one) => [one.appendixUrl, one.appendixNum],
    content: 'crewManage.evaluation.contentInfo',
    blocks: (one) => {
      const items = one.evaluateDetailInfos ?? []
      return [
        ...(items.length
          ? [
              {
                facts: [
                  { label: 'crewManage.evaluation.examinationUser', value: one.confirmRoleName },
                  { label: 'crewManage.evaluation.appraisalDate', value: one.evaluateDate },
                ],
              },
            ]
          : []),
        {
          facts: [
            ...items.map((item) => ({
              label: item.dynamicData ?? '',
              ...examined(item.evaluateResult),
              empty: '- -',
            })),
            {
              label: (one.confirmRoleName ?? '') + t('crewManage.evaluation.evaluateOpinion'),
              value: one.evaluateOpinionFirst,
            },
            { label: 'crewManage.evaluation.evaluateOpinion', value: one.evaluateOpinionSecond },
          ],
        },
      ]
    },
  }),

  ScheduleDetail: kind({
    title: 'crewManage.allocate.detail',
    ask: (id) => crewBatchShiftsPlanInfo.getBatchShiftsInfoById({ ...ownCompany(), id }),
    keys: ({ id, workFlowId, taskId }) => ({ id, workflowId: workFlowId, taskId }),
    about: (plan) => [plan.vesselName ?? '', plan.batchNo ?? ''],
    facts: (plan) => [
      { label: 'crewManage.allocate.shipName', value: plan.vesselName },
      { label: 'crewManage.allocate.allocateDate', value: plan.changeDate },
      { label: 'crewManage.allocate.allocateUser', value: plan.shiftsUser },
      { label: 'crewManage.common.remarks', value: plan.remark },
    ],
    content: 'crewManage.allocate.contentInfo',
    blocks: ({ detailInfos }) => [
      {
        lines: (detailInfos ?? []).map((one) => ({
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
      },
    ],
    tellsEmpty: true,
    opens: ['AssessDetail'],
  }),

  RegularAssessmentDetail: kind({
    title: 'route.regularAssessmentDetail',
    ask: (id) => crewRegularAssessmentInfo.getInfoById({ id }),
    facts: ({ applyInfo }) => [
      ...assessed(applyInfo ?? {}),
      { label: 'crew.evalManagement.table.regularDept', value: applyInfo?.deptName },
      { label: 'crew.evalManagement.table.regularDate', value: applyInfo?.assessmentDate },
      { label: 'crew.evalManagement.table.evaluationStartDate', value: applyInfo?.startDate },
      { label: 'crew.evalManagement.table.evaluationEndDate', value: applyInfo?.endDate },
      { label: 'crew.evalManagement.table.remark', value: applyInfo?.remark },
    ],
    files: ({ applyInfo }) => [applyInfo?.appendixFileUrl],
    content: 'crew.evalManagement.table.regularExam',
    blocks: ({ applyDetailInfos }) => [
      {
        lines: (applyDetailInfos ?? []).map((one) => ({
          title: person(one.seafarerName),
          rows: halves(
            { label: 'crew.crewLibrary.crewTypes', value: one.seafarerType },
            { label: 'crew.crewLibrary.onDutyName', value: one.dutyName },
            { label: 'annualTraining.fraction', value: one.mark },
            { label: 'crew.evalManagement.table.level', value: level(one.grade) },
          ),
        })),
      },
    ],
    tellsEmpty: true,
  }),

  SailingDetail: kind({
    title: '出航管理详情',
    ask: (id) => crewVoyageManagementInfo.getInfoById({ id }),
    facts: ({ applyInfo: task }) => [
      { label: 'crewManage.sailing.taskNumber', value: task?.taskNo },
      status(task?.status),
      { label: 'crewManage.sailing.taskName', value: task?.taskName },
      { label: 'crewManage.sailing.name0fVessel', value: task?.vesselName },
      { label: 'crewManage.sailing.voyageNo', value: task?.voyageNo },
      { label: 'crewManage.sailing.taskStartTime', value: task?.startDate },
      { label: 'crewManage.sailing.taskEndTime', value: task?.endDate },
      { label: 'crewManage.sailing.numberOfCrew', value: some(task?.numberPeople) },
      { label: 'crewManage.sailing.teamLeader', value: task?.teamLeader },
    ],
    files: ({ applyInfo }) => [applyInfo?.appendixFileUrl],
    content: 'crewManage.sailing.sailor',
    blocks: ({ applyDetailInfos }) => [
      {
        lines: (applyDetailInfos ?? []).map((one) => ({
          title: person(one.seafarerName),
          rows: halves(
            { label: 'crew.crewLibrary.onDutyName', value: one.onDutyName },
            { label: 'crew.crewLibrary.shipPosition', value: one.dutyName },
          ),
        })),
      },
    ],
  }),

  TrainingDetail: kind({
    title: 'route.trainingManagementDetail',
    ask: (id) => crewTrainingRecordInfo.getInfoById({ id }),
    facts: ({ applyInfo: training }) => [
      status(training?.status),
      { label: 'annualTraining.title', value: training?.trainingTitle },
      { label: 'annualTraining.trainingType', value: training?.trainingRecordType },
      { label: 'annualTraining.trainingDateTime', value: training?.trainingDate },
      { label: 'annualTraining.trainers', value: training?.trainingUser },
      { label: 'annualTraining.trainingPlace', value: training?.trainingPlace },
      { label: 'annualTraining.trainingmethods', value: training?.trainingType },
      { label: 'annualTraining.trainingLang', value: training?.trainingDuration },
      { label: 'annualTraining.examinationMethods', value: training?.checkType },
      { label: 'annualTraining.remarks', value: training?.remark },
    ],
    files: ({ applyInfo }) => [applyInfo?.appendixFileUrl],
    content: '培训内容及参加人员总结',
    blocks: ({ applyInfo: training, applyDetailInfos }) => {
      const way = training?.checkTypeId ?? ''
      return [
        { heading: 'annualTraining.trainingContent', text: training?.trainingContent },
        {
          heading: 'annualTraining.participants',
          lines: (applyDetailInfos ?? []).map((one) => ({
            title: person(one.seafarerName),
            rows: [
              ...halves(
                { label: 'crew.crewLibrary.onDutyName', value: one.dutyName },
                { label: 'crew.crewLibrary.departmentOf', value: one.deptName },
              ),
              ...(way === withScore
                ? [{ label: 'annualTraining.fraction', value: one.mark, half: true }]
                : []),
              ...(withResult.includes(way) ? [resultRow(one.result)] : []),
            ],
          })),
        },
        { heading: 'annualTraining.trainingSummary', text: training?.evaluation },
      ]
    },
  }),
}
