import { byId, equals, pageOf, text } from '../../answers.ts'
import type { Area } from '../../area.ts'
import { dateInDays, documentNumber } from '../../dates.ts'
import type { Fleet } from '../../fleet/index.ts'
import { bilingual, comma } from '../../words.ts'
import { candidates } from './roster.ts'

const states = {
  planned: { statusFlag: '1', status: '待面试', statusEn: 'To be interviewed' },
  returned: { statusFlag: '2', status: '已退回', statusEn: 'Returned' },
  waiting: { statusFlag: '3', status: '面试中', statusEn: 'Interviewing' },
  approved: { statusFlag: '4', status: '已录用', statusEn: 'Hired' },
}

const emptyApproval = { approveStatus: '', approveStatusEn: '' }

const topics = [
  bilingual('专业知识', 'Professional knowledge'),
  bilingual('实操能力', 'Practical skills'),
  bilingual('英语水平（日常会话与航海通信）', 'English (conversation and communication at sea)'),
  bilingual('安全意识', 'Safety awareness'),
  bilingual('沟通协作', 'Communication and cooperation'),
  bilingual('综合评价', 'Overall assessment'),
]

/** An interview with a level for each topic, and a text for the last one. */
const newInterview = (interviewPerson: string, interviewDate: string, ...levels: string[]) => ({
  interviewPerson,
  interviewDate,
  interviewDutyId: '',
  interviewWay: bilingual('视频', 'Video call'),
  serviceDetail: topics.map((itemName, index) => ({
    itemCode: `MS-${index + 1}`,
    itemName,
    itemData: levels[index] ?? '',
  })),
})
const newFirstInterview = (index: number) =>
  newInterview(
    bilingual('船员部经理 沈雨晴', 'Crew Manager Shen Yuqing'),
    dateInDays(-4 - 9 * index),
    '高',
    '中',
    index % 2 ? '低' : '一般',
    '高',
    bilingual('良好', 'Good'),
    bilingual(
      '基础扎实，熟悉散货船装卸；英语听力尚可，口语需要在船上继续练习。',
      'Solid basics, knows the cargo work of bulk carriers. Understands English; speaking needs practice aboard.',
    ),
  )
const newSecondInterview = (index: number) =>
  newInterview(
    bilingual('技术部经理 陈立新', 'Technical Manager Chen Lixin'),
    dateInDays(-2 - 9 * index),
    '高',
    '高',
    '中',
    '高',
    '中',
    bilingual('同意录用。', 'Agreed to hire.'),
  )

/** The newest applications, which are still in approval. */
const openInterviews = [
  {
    approvers: ['chenlixin', 'gaomingyuan'],
    interviews: [newFirstInterview(0), newInterview('', '', '', '中')],
  },
  {
    approvers: ['gaomingyuan', 'chenlixin'],
    approvals: 1,
    interviews: [newFirstInterview(1), newSecondInterview(1)],
  },
  { approvers: ['chenlixin', 'gaomingyuan'], interviews: [newFirstInterview(2)] },
]

function newRecruitment({ workflow, files, ships }: Fleet, index: number) {
  const [chineseName, englishName, dutyName] = candidates[index]
  const seafarerName = bilingual(chineseName, englishName)
  const ship = ships[index % ships.length]
  const interview = {
    id: index ? `interview-${index}` : 'crew-interview',
    interviewNo: documentNumber('MS', dateInDays(-4 - 9 * index), 100 - index),
    seafarerId: `seafarer-${index}`,
    seafarerName,
    intendedShipId: ship.vesselId,
    intendedShipName: ship.vesselName,
    dutyName,
    onBroadDate: dateInDays(20 - 9 * index),
    crewSourceValue:
      index % 3 ? bilingual('船员服务机构推荐', 'Crewing agency') : bilingual('社会招聘', 'Open recruitment'),
    remark: index
      ? ''
      : bilingual(
          '持有效适任证书，曾在同类型散货船任职 26 个月；希望与原船长同船，最早可于下月中旬上船。',
          'Holds a valid certificate of competency, 26 months on bulk carriers of this type. Would like to sail with the former captain; can join from the middle of next month.',
        ),
    appendixFileUrl:
      index % 4
        ? ''
        : files.addSamples(
            bilingual('适任证书.png', 'Certificate of competency.png'),
            bilingual('服务资历.pdf', 'Sea service.pdf'),
            bilingual('体检报告.pdf', 'Medical report.pdf'),
          ),
    expectedSalary: 21500,
    workflowId: '',
    firstStep: '',
    ...emptyApproval,
    detailInfos: openInterviews[index]?.interviews ?? [newFirstInterview(index), newSecondInterview(index)],
    ...states.planned,
  }
  // The last applicant has had no interview.
  if (index === candidates.length - 1) return { ...interview, detailInfos: [] }

  const { approvers = ['chenlixin', 'gaomingyuan'], approvals = 0 } = openInterviews[index] ?? {
    approvals: 2,
  }
  interview.workflowId = workflow.start({
    businessKey: interview.id,
    businessCode: 'CREW-INTERVIEW',
    title: bilingual('船员面试', 'Crew interview'),
    content: () =>
      bilingual(
        `${seafarerName}应聘${ship.vesselName}${dutyName}`,
        `${seafarerName} applies as ${dutyName}, ${ship.vesselName}`,
      ),
    applicant: 'shenyuqing',
    approvers,
    hoursAgo: 15 + 24 * 9 * index,
    approvals,
    onStateChange(state) {
      const isFirst = !interview.firstStep
      const [approveStatus, approveStatusEn] = isFirst
        ? ['待复试', 'Awaiting second interview']
        : ['待审批', 'Awaiting approval']
      Object.assign(interview, states[state], { firstStep: isFirst ? '1' : '0' })
      Object.assign(interview, state === 'waiting' ? { approveStatus, approveStatusEn } : emptyApproval)
    },
  })
  return interview
}

/** The interviews of applicants, which are also the steps of their approval. */
export const interviews: Area = (endpoints, fleet) => {
  const { workflow } = fleet
  const interviews = candidates.map((_candidate, index) => newRecruitment(fleet, index))
  endpoints.get('/crewInterviewInfo/query/getPageByCondition', (query, account) => {
    const rows = interviews.map(({ detailInfos, ...interview }) => ({
      ...interview,
      interviewPersons: detailInfos.flatMap((detail) => detail.interviewPerson || []).join(comma),
      interviewDates: detailInfos.flatMap((detail) => detail.interviewDate || []).join(comma),
    }))
    return pageOf(rows, query, {
      statusFlagArr: workflow.assigneeFilter(account),
      vesselId: equals('intendedShipId'),
      intendedShipId: equals('intendedShipId'),
      seafarerId: equals('seafarerId'),
      interviewStartDate: ({ interviewDates }, date) =>
        interviewDates.split(comma).some((interviewDate) => interviewDate >= date),
      interviewEndDate: ({ interviewDates }, date) =>
        interviewDates.split(comma).some((interviewDate) => interviewDate && interviewDate <= date),
    })
  })
  endpoints.get('/crewInterviewInfo/query/getInfoById', ({ id }, account) => ({
    ...byId(interviews, id),
    taskId: workflow.taskFor(id, account),
  }))
  endpoints.post('/crewInterviewInfo/api/saveCrewInterviewInfo', (body, account) => {
    const interview = byId(interviews, text(body.id))
    workflow.assertCanEdit(interview.id, account)
    Object.assign(interview, body)
  })
}
