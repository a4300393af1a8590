import { byId, from, mentions, page, same, until } from '../../answers.ts'
import type { Area } from '../../area.ts'
import { day } from '../../dates.ts'
import { comma, say } from '../../words.ts'

const submitted = { statusFlag: '1', status: say('待提交', 'To be submitted') }
const completed = { statusFlag: '3', status: say('已完成', 'Completed') }
const people = [
  ['陈海生', 'Chen Haisheng', '大副', 'Chief Officer'],
  ['许文涛', 'Xu Wentao', '水手长', 'Bosun'],
  ['方建国', 'Fang Jianguo', '电机员', 'Electrician'],
  ['尼古拉斯·费尔南德斯-桑托斯', 'Nicholas Fernandez-Santos', '大管轮', 'Second Engineer'],
  ['丁浩然', 'Ding Haoran', '水手', 'Seaman'],
].map(([name, english, duty, dutyEn]) => ({ seafarerName: say(name, english), dutyName: say(duty, dutyEn) }))

/** The ways to examine: without a result, with one, and with a score beside it. */
const ways = [
  ['crewParameterxt1003', say('笔试', 'Written test')],
  ['crewParameterxt1002', say('实操', 'Practical test')],
  ['crewParameterxt1001', say('不考核', 'None')],
]
const trainings = [
  ['security', say('保安培训', 'Security training'), say('船舶保安意识培训', 'Security awareness training')],
  ['safety', say('安全培训', 'Safety training'), say('封闭处所进入演练', 'Drill: entering enclosed spaces')],
  ['skills', say('技能培训', 'Skills training'), say('分油机拆装', 'Overhaul of the separator')],
]

/** What is kept of assessments, training and voyages. Nothing of it is decided on the phone. */
export const crewRecords: Area = (endpoints, { files, ships, depts, person }) => {
  const sheet = (index: number) => (index % 3 ? '' : files.samples(say('签到表.png', 'Attendance.png')))
  const filters = {
    statusFlag: same('statusFlag'),
    searchStartDate: from('startDate'),
    searchEndDate: until('startDate'),
  }

  const regular = Array.from({ length: 24 }, (_, index) => {
    const dept = depts[index % 2]
    const results = index === 1 ? [] : people.slice(index % 3)
    return {
      ...(index === 0 || index % 5 === 4 ? submitted : completed),
      id: index ? `regular-assessment-${index}` : 'crew_regular_assessment',
      assessmentName: index
        ? say(`第 ${1 + (index % 4)} 季度平时考核`, `Regular assessment, quarter ${1 + (index % 4)}`)
        : say('第一季度平时考核', 'First quarter'),
      deptId: dept.deptId,
      deptName: dept.deptName,
      count: results.length || null,
      assessmentDate: day(-10 - 13 * index),
      startDate: day(-100 - 13 * index),
      endDate: day(-11 - 13 * index),
      remark: index % 2 ? '' : say('成绩计入年度考核。', 'Counts for the annual assessment.'),
      appendixFileUrl: sheet(index),
      results: results.map((one, place) => ({
        ...one,
        seafarerType: place === 1 ? '' : say('自有船员', 'Own crew'),
        mark: place === 2 ? null : 95.5 - 9 * place,
        grade: String(1 + place),
      })),
    }
  })
  endpoints.get('/crewRegularAssessmentInfo/query/getListByCondition', (asked) =>
    page(regular, asked, {
      deptId: same('deptId'),
      statusFlag: same('statusFlag'),
      searchKeyword: mentions('assessmentName'),
      searchStartDate: from('assessmentDate'),
      searchEndDate: until('assessmentDate'),
    }),
  )
  endpoints.get('/crewRegularAssessmentInfo/query/getInfoById', ({ id }) => {
    const { results, ...applyInfo } = byId(regular, id)
    return { applyInfo, applyDetailInfos: results }
  })

  const annual = Array.from({ length: 7 }, (_, index) => {
    const year = new Date().getFullYear() - 1 - index
    return {
      ...(index ? completed : submitted),
      id: `annual-assessment-${index}`,
      assessmentName: say(`${year} 年度船员考核`, `Annual assessment ${year}`),
      deptName: index ? depts[index % 2].deptName : '',
      count: index ? 42 + index : null,
      assessmentDate: `${year}-12-20`,
      annualResult: index ? say('优秀 8 人，合格 34 人', 'Excellent: 8, passed: 34') : '',
      remark: '',
      appendixFileUrl: sheet(index),
    }
  })
  endpoints.get('/crewAnnualAssessmentInfo/query/getListByCondition', (asked) =>
    page(annual, asked, {
      statusFlag: same('statusFlag'),
      searchKeyword: mentions('assessmentName'),
      searchStartDate: from('assessmentDate'),
      searchEndDate: until('assessmentDate'),
    }),
  )
  endpoints.get('/crewAnnualAssessmentInfo/query/getInfoById', ({ id }) => byId(annual, id))

  const voyages = Array.from({ length: 21 }, (_, index) => {
    const ship = ships[index % ships.length]
    const group = index === 2 ? [] : people.slice(0, 2 + (index % 4))
    return {
      ...(index % 6 ? completed : submitted),
      id: `voyage-task-${index}`,
      vesselId: ship.vesselId,
      vesselName: ship.vesselName,
      voyageNo: `V26${String(40 - index)}`,
      taskNo: `CH2026-${String(121 - index).padStart(4, '0')}`,
      taskName: index
        ? say('秦皇岛至舟山电煤运输', 'Coal from Qinhuangdao to Zhoushan')
        : say(
            '秦皇岛至舟山电煤运输，返航途中在宁波锚地更换三名船员并补给淡水',
            'Coal from Qinhuangdao to Zhoushan; on the way back three people change at Ningbo anchorage, and fresh water is taken',
          ),
      startDate: day(4 - 8 * index),
      endDate: index ? day(11 - 8 * index) : '',
      numberPeople: group.length || null,
      teamLeader: index % 4 ? person('zhouhaitao').staffName : '',
      appendixFileUrl: sheet(index),
      group: group.map((one) => ({ ...one, onDutyName: one.dutyName })),
    }
  })
  endpoints.get('/crewVoyageManagementInfo/query/getListByCondition', (asked) =>
    page(voyages, asked, { ...filters, vesselId: same('vesselId'), searchKeyword: mentions('taskNo') }),
  )
  endpoints.get('/crewVoyageManagementInfo/query/getInfoById', ({ id }) => {
    const { group, ...applyInfo } = byId(voyages, id)
    return { applyInfo, applyDetailInfos: group }
  })

  const records = Array.from({ length: 22 }, (_, index) => {
    const [trainingRecordTypeId, trainingRecordType, trainingTitle] = trainings[index % trainings.length]
    const [checkTypeId, checkType] = ways[index % ways.length]
    const trainees = people.slice(index % 2)
    return {
      ...(index % 5 ? completed : submitted),
      id: index ? `training-${index}` : 'crew_training_record',
      trainingTitle,
      trainingRecordTypeId,
      trainingRecordType,
      trainingDate: day(-3 - 6 * index),
      seafarerNames: trainees.map((one) => one.seafarerName).join(comma),
      trainingUser: person('shenyuqing').staffName,
      trainingPlace: index % 2 ? '' : say('公司培训室', "The company's training room"),
      trainingType: say('集中授课', 'Class'),
      trainingDuration: say('4 小时', '4 hours'),
      checkTypeId,
      checkType,
      remark: '',
      appendixFileUrl: sheet(index),
      trainingContent: say(
        '一、保安等级及应对措施；\n二、登轮人员查验；\n三、可疑物品处置流程。',
        '1. Security levels and what they ask for\n2. Checking who comes aboard\n3. What to do about suspicious objects',
      ),
      evaluation:
        index % 2
          ? ''
          : say(
              '整体掌握良好，两人需要补考。',
              'Well understood on the whole; two people sit the test again.',
            ),
      trainees: trainees.map((one, place) => ({
        ...one,
        deptName: place === 1 ? '' : depts[place % 2].deptName,
        mark: place === 3 ? null : 96 - 13 * place,
        result: ['1', '1', '2', ''][place] ?? '1',
      })),
    }
  })
  endpoints.get('/crewTrainingRecordInfo/query/getListByCondition', (asked) =>
    page(records, asked, {
      statusFlag: same('statusFlag'),
      trainingRecordTypeId: same('trainingRecordTypeId'),
      checkTypeId: same('checkTypeId'),
      searchKeyword: mentions('seafarerNames'),
      startDate: from('trainingDate'),
      endDate: until('trainingDate'),
    }),
  )
  endpoints.get('/crewTrainingRecordInfo/query/getInfoById', ({ id }) => {
    const { trainees, ...applyInfo } = byId(records, id)
    return { applyInfo, applyDetailInfos: trainees }
  })
}
