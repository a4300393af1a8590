import { byId, equals, notAfter, notBefore, pageOf } from '../../answers.ts'
import type { Area } from '../../area.ts'
import { dateInDays, documentNumber } from '../../dates.ts'
import { newDocuments } from '../../documents.ts'
import { approvalStates } from '../../states.ts'
import { bilingual, comma } from '../../words.ts'
import { newRoster } from './roster.ts'

/** The people who join a ship. The third one is still being interviewed. */
const reliefs = [
  bilingual('陆志诚', 'Lu Zhicheng'),
  bilingual('汪建军', 'Wang Jianjun'),
  bilingual('顾承泽', 'Gu Chengze'),
  bilingual('姚志强', 'Yao Zhiqiang'),
  bilingual('陶思远', 'Tao Siyuan'),
  bilingual('孟凡林', 'Meng Fanlin'),
  bilingual('杜明远', 'Du Mingyuan'),
  bilingual('贺立新', 'He Lixin'),
]
const anchorage = bilingual('舟山锚地', 'Zhoushan anchorage')
const crewManager = 'shenyuqing'

/** Crew changes, evaluations and rewards. */
export const crewDocuments: Area = (endpoints, fleet) => {
  const { files, ships, histories, tasks } = fleet
  const crewOf = (ship: (typeof ships)[number]) => fleet.staff.filter((account) => account.ship === ship)
  const stateFields = (state: 'draft' | 'waiting' | 'returned' | 'approved') => approvalStates[state]

  const plans = newDocuments(fleet, {
    businessCode: 'CREW-BATCHSHIFTS',
    title: bilingual('换班计划', 'Crew change plan'),
    count: ships.length,
    workflowIdField: 'workFlowId',
    applicant: crewManager,
    createSample: ({ index, ship, applicant, date }) => {
      const duties = index
        ? [index % 2 ? 'chiefEngineer' : 'captain']
        : ['captain', 'chiefEngineer', 'secondOfficer']
      const changes = duties.map((duty, changeIndex) => ({
        leaving: fleet.officer(ship.vesselId, duty),
        relief: reliefs[index ? index + 2 : changeIndex],
        interviewId: changeIndex === 2 ? 'crew-interview' : '',
      }))
      return {
        batchNo: documentNumber('HB', date, 60 - index),
        shiftsUser: applicant.signature,
        seafarerOn: changes.map(({ relief }) => relief).join(comma),
        seafarerDown: changes.map(({ leaving }) => leaving.staffName).join(comma),
        changeDate: dateInDays(5 - 2 * index),
        remark: index
          ? ''
          : bilingual(
              '靠泊后 4 小时内完成交接，交通艇已预订；接班船员须携带适任证书和健康证明原件。',
              'Hand over within 4 hours of berthing; the launch is booked. Those who join bring their certificates in the original.',
            ),
        detailInfos: changes.map(({ leaving, relief, interviewId }, changeIndex) => ({
          dutyNameOn: leaving.role.roleName,
          seafarerNameDown: leaving.staffName,
          seafarerNameOn: relief,
          disembarkationDate: dateInDays(6 - 2 * index),
          disembarkationPlace: anchorage,
          embarkationDate: dateInDays(5 - 2 * index),
          embarkationPlace: changeIndex ? '' : anchorage,
          downReason:
            changeIndex === 1
              ? bilingual('家庭原因', 'Family reasons')
              : bilingual('合同期满', 'End of contract'),
          planDisembarkationDate: dateInDays(10 - 2 * index),
          remarks: changeIndex ? '' : bilingual('同船交接两天', 'Two days together aboard'),
          interviewId,
          interviewStatus: interviewId && '面试中',
          interviewStatusEn: interviewId && 'Interviewing',
        })),
      }
    },
    summary: ({ batchNo }) => batchNo,
    stateFields,
  })
  endpoints.get(
    '/crewBatchShiftsPlanInfo/query/getPageByCondition',
    plans.list('statusFlag', {
      vesselIdArr: equals('vesselId'),
      status: equals('status'),
      changeStartDate: notBefore('changeDate'),
      changeEndDate: notAfter('changeDate'),
    }),
  )
  endpoints.get('/crewBatchShiftsPlanInfo/query/getBatchShiftsInfoById', plans.detail())

  endpoints.get('/crewStatistics/query/getCrewBatchShiftsPlanInfo', ({ vesselId, years }) =>
    plans.all.filter((plan) => plan.vesselId === vesselId && plan.batchNo.includes(`-${years}-`)),
  )
  endpoints.get('/crewStatistics/query/getHistoryPageByCondition', ({ batchId }) => {
    const { detailInfos } = plans.find(batchId)
    const records = detailInfos.map((detail) => ({
      seafarerName: detail.seafarerNameOn,
      dutyName: detail.dutyNameOn,
      onBoardDate: detail.embarkationDate,
      onBoardPlace: detail.embarkationPlace,
    }))
    return { records, total: records.length }
  })

  const evaluations = Array.from({ length: 26 }, (_, index) => {
    const ship = ships[index % ships.length]
    const people = crewOf(ship)
      .slice(0, 1 + (index % 4))
      .map(({ staffName, role }, personIndex) => ({
        seafarerName: staffName,
        dutyName: role.roleName,
        onBroadDays: 206 + personIndex,
        onBroadDate: dateInDays(-200 - 30 * index),
        downBroadDate: dateInDays(6 - 30 * index + personIndex),
        contractResult: [personIndex ? '0' : '1', '1', null][(index + personIndex) % 3],
        workBehavior: String(1 + ((index + personIndex) % 5)),
        continuedUse: personIndex === 2 ? '' : bilingual('续用', 'To be re-engaged'),
      }))
    const id = `leave-evaluation-${index}`
    const hoursAgo = 24 * (5 + 30 * index)
    histories.addOperation(id, fleet.person(crewManager), '创建', 'Created', { hoursAgo })
    if (index > 3)
      histories.addOperation(id, fleet.person(crewManager), '完成评价', 'Evaluated', {
        hoursAgo: hoursAgo - 20,
      })
    const { statusFlag, ...words } = [
      { statusFlag: '1', status: '待考评', statusEn: 'To be evaluated' },
      { statusFlag: '2', status: '待提交', statusEn: 'To be submitted' },
      { statusFlag: '3', status: '已完成', statusEn: 'Completed' },
    ][index < 3 ? 0 : index < 5 ? 1 : 2]
    return {
      id,
      batchNo: documentNumber('XC', dateInDays(-5 - 30 * index), 40 - index),
      orderNo: documentNumber('PJ', dateInDays(-5 - 30 * index), 140 - index),
      onShipId: ship.vesselId,
      onShipName: ship.vesselName,
      seafarerName: people.map((person) => person.seafarerName).join(comma),
      evaluateDate: dateInDays(-5 - 30 * index),
      remark:
        index % 2 ? '' : bilingual('下船前由船长完成评价。', 'Evaluated by the captain before they left.'),
      appendixUrl: index % 3 ? '' : files.addSamples(bilingual('评价表.pdf', 'Evaluation.pdf')),
      appendixNum: index % 3 ? null : 1,
      approveStatus: '',
      approveStatusEn: '',
      statusFlag,
      ...words,
      evaluateLeaveDetailInfo: people,
    }
  })
  endpoints.get('/crewEvaluateLeaveInfo/query/getDisembarkationPageByCondition', (query) =>
    pageOf(evaluations, query, {
      vesselId: equals('onShipId'),
      onShipId: equals('onShipId'),
      statusFlag: equals('statusFlag'),
      evaluateStartDate: notBefore('evaluateDate'),
      evaluateEndDate: notAfter('evaluateDate'),
    }),
  )
  endpoints.get('/crewEvaluateLeaveInfo/query/getInfoById', ({ id }) => byId(evaluations, id))

  const rewards = newDocuments(fleet, {
    businessCode: 'CREW-REWARDS-PUNISHMENTS',
    title: bilingual('奖惩单', 'Reward or penalty'),
    count: 19,
    applicant: crewManager,
    createSample: ({ index, ship, applicant, date }) => {
      const shipEvaluations = [evaluations[index], evaluations[index + ships.length]]
      const groups = index % 5 === 3 ? [] : shipEvaluations.slice(0, 1 + (index % 2))
      const details = groups.map((group) => ({
        evaluateId: group.id,
        evaluateOrderNo: group.orderNo,
        evaluateDate: group.evaluateDate,
        children: group.evaluateLeaveDetailInfo.map((person, personIndex) => ({
          ...person,
          rewardsAmount: personIndex === 1 ? null : 1234.5 + 500 * personIndex,
          remark: personIndex ? '' : bilingual('大风期间坚守岗位', 'Stayed at his post in a gale'),
        })),
      }))
      const people = details.flatMap((detail) => detail.children)
      return {
        captain: fleet.officer(ship.vesselId, 'captain').staffName,
        chiefEngineer: fleet.officer(ship.vesselId, 'chiefEngineer').staffName,
        seafarerNames: [...new Set(people.map((person) => person.seafarerName))].join(comma),
        rewardsDate: date,
        rewardsType: bilingual('奖励', 'Reward'),
        evaluateStartDate: shipEvaluations[1].evaluateDate,
        evaluateEndDate: shipEvaluations[0].evaluateDate,
        registerUser: applicant.signature,
        remark: index ? '' : bilingual('抗风表现突出奖励', 'Reward for good work in a gale'),
        appendixFlag: index % 3 ? '' : files.addSamples(bilingual('船长报告.pdf', "Captain's report.pdf")),
        rewardsAmount: people.reduce((sum, person) => sum + (person.rewardsAmount ?? 0), 0),
        details,
      }
    },
    summary: ({ rewardsDate }) => rewardsDate,
    stateFields,
  })
  endpoints.get(
    '/crewRewardsPunishmentsInfo/query/getPageByCondition',
    rewards.list('statusFlagArr', { status_flag: equals('status') }),
  )
  endpoints.get('/crewRewardsPunishmentsInfo/query/getOneById', rewards.infoAndDetails())

  const examinations = newDocuments(fleet, {
    businessCode: 'CREW-EVALUATE',
    title: bilingual('季度考核', 'Quarterly assessment'),
    count: 22,
    // Each of the six ships has one every quarter.
    hoursApart: 15 * 24,
    applicant: crewManager,
    createSample: ({ index, ship, date }) => {
      const { staffName, role } = crewOf(ship)[index % 2]
      return {
        seafarerName: staffName,
        onShipId: ship.vesselId,
        onShipName: ship.vesselName,
        dutyName: role.roleName,
        evaluateDate: date,
        evaluateStartDate: dateInDays(-92 - 15 * index),
        evaluateEndDate: dateInDays(-2 - 15 * index),
        remark: '',
        appendixUrl: index % 2 ? '' : files.addSamples(bilingual('考核表.xls', 'Assessment.xls')),
        appendixNum: index % 2 ? 0 : 1,
        confirmRoleName: bilingual('船长', 'Captain'),
        evaluateOpinionFirst: bilingual(
          '工作主动，能独立值班；文书记录还需更及时。',
          'Shows initiative and can stand a watch alone. Records should be kept more promptly.',
        ),
        evaluateOpinionSecond: index ? bilingual('同意船长意见。', 'Agreed.') : '',
        evaluateDetailInfos:
          index % 7 === 5
            ? []
            : [
                [
                  bilingual(
                    '遵守公司规章制度和安全操作规程',
                    'Keeps to the rules and to safe working practice',
                  ),
                  'A',
                ],
                [bilingual('设备维护保养', 'Maintenance'), 'B'],
                [bilingual('应急反应', 'Response to emergencies'), 'D'],
                // The server sends these words in Chinese in both languages.
                [bilingual('团队协作', 'Teamwork'), '好'],
                [bilingual('英语交流', 'English'), '一般'],
                [bilingual('培训表现', 'Training'), ''],
              ].map(([dynamicData, evaluateResult]) => ({ dynamicData, evaluateResult })),
      }
    },
    summary: ({ seafarerName }) => seafarerName,
    stateFields,
  })
  // The inbox has no tasks for these documents.
  for (const { id } of examinations.all) tasks.removeFor(`${id}`)
  endpoints.get(
    '/crewEvaluateInfo/query/getPageByCondition',
    examinations.list('statusFlagArr', {
      onShipId: equals('onShipId'),
      evaluateStartDate: notBefore('evaluateDate'),
      evaluateEndDate: notAfter('evaluateDate'),
    }),
  )
  endpoints.get('/crewEvaluateInfo/query/getInfoById', examinations.detail())

  // The evaluations of a person have two kinds, which the client distinguishes by their Chinese names.
  const kinds = [
    {
      evaluateTypeValue: '下船评价',
      assessmentName: bilingual('下船评价', 'Sign-off evaluation'),
      mark: 92,
      grade: '1',
      documents: evaluations,
    },
    {
      evaluateTypeValue: '季度考核',
      assessmentName: bilingual('季度考核', 'Quarterly assessment'),
      mark: 78.5,
      grade: '3',
      documents: examinations.all,
    },
  ]
  const people = newRoster(fleet)
  endpoints.get('/crewRegularAssessmentInfo/query/getPageBySeafarerId', (query) => {
    const { seafarerName, crtDutyName, deptName } = byId(people, query.seafarerId, 'seafarerId')
    const rows = kinds.flatMap(({ documents, ...kind }) =>
      documents
        .filter((document) => document.seafarerName.includes(seafarerName))
        .map(({ id, evaluateDate }) => ({
          ...kind,
          id,
          assessmentDate: evaluateDate,
          dutyName: crtDutyName,
          deptName,
        })),
    )
    return pageOf(rows, query)
  })
}
