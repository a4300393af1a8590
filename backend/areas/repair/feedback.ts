import { equals, text } from '../../answers.ts'
import type { Area } from '../../area.ts'
import { dateInDays, documentNumber } from '../../dates.ts'
import { newDocuments } from '../../documents.ts'
import { assertState } from '../../fleet/workflow.ts'
import { bilingual, colon } from '../../words.ts'
import { jobOf, repairStateOf, yardsOf } from './jobs.ts'
import { repairStates } from './lookups.ts'

const businessCode = 'REPAIR-QUALITY-FEEDBACK'
const voyageRepair = bilingual('航修', 'Voyage repair')

/** The ships' feedback on repairs. The captain submits it to the office. */
export const qualityFeedback: Area = (endpoints, fleet) => {
  const { workflow, histories, files } = fleet
  const yards = yardsOf(fleet)
  const feedbacks = newDocuments(fleet, {
    businessCode,
    title: bilingual('修理质量反馈', 'Repair quality feedback'),
    count: 14,
    createSample({ index, ship: next, date }) {
      // The unsubmitted one belongs to the ship of the sample accounts.
      const ship = index === 3 ? fleet.ships[0] : next
      const applicant = fleet.officer(ship.vesselId, 'chiefEngineer')
      const isLong = index % 4 === 0
      return {
        vesselId: ship.vesselId,
        vesselName: ship.vesselName,
        feedbackNo: documentNumber('FK', date, 90 - index),
        deptId: '2',
        deptName: applicant.dept.deptName,
        repairType: voyageRepair,
        projectName: jobOf(index + 1).project,
        shipyardName: yards[index % yards.length].shipyardName,
        repairStartDate: dateInDays(-12 - 4 * index),
        repairEnDate: dateInDays(-9 - 4 * index),
        totalDays: index % 3 ? 3 : 0,
        fillUserName: applicant.signature,
        fillDate: date,
        remark: '',
        appendixFlag: isLong ? files.addSamples(bilingual('振动曲线.png', 'Vibration.png')) : '',
        feedbackDetails: isLong
          ? [
              {
                id: `content-${index}`,
                feedbackContent: bilingual(
                  '增压器修后振动偏大',
                  'The turbocharger vibrates since the repair',
                ),
                description: bilingual(
                  '主机 85% 负荷时涡轮端振动 7.1 mm/s，修前为 3.2 mm/s；降到 70% 负荷后恢复正常。',
                  'At 85 % load the turbine end vibrates at 7.1 mm/s, before the repair 3.2 mm/s; at 70 % it is normal again.',
                ),
              },
            ]
          : [],
        feedbackReasons: isLong
          ? [
              {
                id: `reason-${index}`,
                faultReason: bilingual('转子动平衡未复测', 'The balance of the rotor was not checked again'),
                managementMeasure: bilingual(
                  '要求船厂提供动平衡报告',
                  'Ask the yard for the balancing record',
                ),
              },
            ]
          : [],
        technicalAbility: 3 + (index % 3),
        repairEfficiency: 4,
        serviceAttitude: 5 - (index % 2),
      }
    },
    summary: ({ projectName }) => projectName,
    stateFields: (state) => (state === 'draft' ? repairStates.toSubmit : repairStateOf(state)),
  })

  type Feedback = (typeof feedbacks.all)[number]
  const inboxItem = ({ id, vesselName, projectName }: Feedback, state: string) => ({
    businessCode,
    businessId: id,
    messageTitle: bilingual('修理质量反馈', 'Repair quality feedback') + state,
    messageContent: `${vesselName}${colon}${projectName}`,
  })
  const unsubmitted = feedbacks.all[3]
  workflow.assign(unsubmitted.id, {
    assignee: 'zhouhaitao',
    ...inboxItem(unsubmitted, bilingual('待提交岸基', ' to be submitted ashore')),
  })

  endpoints.get(
    '/repairQualityFeedbackInfo/query/getPageByCondition',
    feedbacks.list('statusFlagArr', {
      deptId: equals('deptId'),
      statusFlag: equals('statusFlag'),
    }),
  )
  endpoints.get('/repairQualityFeedbackInfo/query/getFeedbackInfo', feedbacks.detail())
  endpoints.get('/repairQualityFeedbackInfo/query/getBillOperateHis', ({ id }) => histories.operationsOf(id))
  /** Throws if the captain has already submitted or returned it. */
  function findUnsubmitted(id: unknown) {
    const feedback = feedbacks.find(id)
    assertState(Object(feedback).statusFlag, repairStates.toSubmit.statusFlag)
    return feedback
  }
  endpoints.post('/repairQualityFeedbackInfo/api/submitFeedbackInfo', ({ id }, account) =>
    feedbacks.submitToOffice(findUnsubmitted(id), account),
  )
  endpoints.post('/repairQualityFeedbackInfo/api/returnFeedbackInfo', ({ id, returnReason }, account) => {
    const feedback = findUnsubmitted(id)
    Object.assign(feedback, repairStates.returned)
    const { username } = fleet.officer(feedback.vesselId, 'chiefEngineer')
    workflow.returnDocument(
      account,
      username,
      inboxItem(feedback, bilingual('已退回', ' returned')),
      text(returnReason),
    )
  })
}
