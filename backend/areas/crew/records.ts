import { byId, equals, includesKeyword, notAfter, notBefore, pageOf } from '../../answers.ts'
import type { Area } from '../../area.ts'
import { dateInDays, documentNumber, voyageNumber } from '../../dates.ts'
import { bilingual, comma } from '../../words.ts'

const submitted = { statusFlag: '1', status: bilingual('待提交', 'To be submitted') }
const completed = { statusFlag: '3', status: bilingual('已完成', 'Completed') }
const people = [
  ['陈海生', 'Chen Haisheng', '大副', 'Chief Officer'],
  ['许文涛', 'Xu Wentao', '水手长', 'Bosun'],
  ['方建国', 'Fang Jianguo', '电机员', 'Electrician'],
  ['尼古拉斯·费尔南德斯-桑托斯', 'Nicholas Fernandez-Santos', '大管轮', 'Second Engineer'],
  ['丁浩然', 'Ding Haoran', '水手', 'Seaman'],
].map(([name, english, duty, dutyEn]) => ({
  seafarerName: bilingual(name, english),
  dutyName: bilingual(duty, dutyEn),
}))

const checkMethods = [
  ['crewParameterxt1003', bilingual('笔试', 'Written test')],
  ['crewParameterxt1002', bilingual('实操', 'Practical test')],
  ['crewParameterxt1001', bilingual('不考核', 'None')],
]
const trainings = [
  [
    'security',
    bilingual('保安培训', 'Security training'),
    bilingual('船舶保安意识培训', 'Security awareness training'),
  ],
  [
    'safety',
    bilingual('安全培训', 'Safety training'),
    bilingual('封闭处所进入演练', 'Drill: entering enclosed spaces'),
  ],
  ['skills', bilingual('技能培训', 'Skills training'), bilingual('分油机拆装', 'Overhaul of the separator')],
]

/** Records of assessments, training and voyages. They have no approval. */
export const crewRecords: Area = (endpoints, { files, ships, depts, staff, person, officer }) => {
  const attendanceFile = (index: number) =>
    index % 3 ? '' : files.addSamples(bilingual('签到表.png', 'Attendance.png'))
  const filters = {
    statusFlag: equals('statusFlag'),
    searchStartDate: notBefore('startDate'),
    searchEndDate: notAfter('startDate'),
  }

  const regular = Array.from({ length: 24 }, (_, index) => {
    const dept = depts[index % 2]
    const results = index === 1 ? [] : people.slice(index % 3)
    return {
      ...(index === 0 || index % 5 === 4 ? submitted : completed),
      id: index ? `regular-assessment-${index}` : 'crew_regular_assessment',
      assessmentName: bilingual('季度平时考核', 'Quarterly regular assessment'),
      deptId: dept.deptId,
      deptName: dept.deptName,
      count: results.length || null,
      assessmentDate: dateInDays(-10 - 13 * index),
      startDate: dateInDays(-100 - 13 * index),
      endDate: dateInDays(-11 - 13 * index),
      remark: index % 2 ? '' : bilingual('成绩计入年度考核。', 'Counts for the annual assessment.'),
      appendixFileUrl: attendanceFile(index),
      results: results.map((result, resultIndex) => ({
        ...result,
        seafarerType: resultIndex === 1 ? '' : bilingual('自有船员', 'Own crew'),
        mark: resultIndex === 2 ? null : 95.5 - 9 * resultIndex,
        grade: String(1 + resultIndex),
      })),
    }
  })
  endpoints.get('/crewRegularAssessmentInfo/query/getListByCondition', (query) =>
    pageOf(regular, query, {
      deptId: equals('deptId'),
      statusFlag: equals('statusFlag'),
      searchKeyword: includesKeyword('assessmentName'),
      searchStartDate: notBefore('assessmentDate'),
      searchEndDate: notAfter('assessmentDate'),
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
      assessmentName: bilingual(`${year} 年度船员考核`, `Annual assessment ${year}`),
      deptName: index ? depts[index % 2].deptName : '',
      count: index ? 42 + index : null,
      assessmentDate: `${year}-12-20`,
      annualResult: index
        ? bilingual(`优秀 8 人，合格 ${34 + index} 人`, `Excellent: 8, passed: ${34 + index}`)
        : '',
      remark: '',
      appendixFileUrl: attendanceFile(index),
    }
  })
  endpoints.get('/crewAnnualAssessmentInfo/query/getListByCondition', (query) =>
    pageOf(annual, query, {
      statusFlag: equals('statusFlag'),
      searchKeyword: includesKeyword('assessmentName'),
      searchStartDate: notBefore('assessmentDate'),
      searchEndDate: notAfter('assessmentDate'),
    }),
  )
  endpoints.get('/crewAnnualAssessmentInfo/query/getInfoById', ({ id }) => byId(annual, id))

  const voyages = Array.from({ length: 21 }, (_, index) => {
    const ship = ships[index % ships.length]
    const group =
      index === 2 ? [] : staff.filter((account) => account.ship === ship).slice(0, 2 + (index % 4))
    return {
      ...(index % 6 ? completed : submitted),
      id: `voyage-task-${index}`,
      vesselId: ship.vesselId,
      vesselName: ship.vesselName,
      voyageNo: voyageNumber(dateInDays(4 - 8 * index), 40 - index),
      taskNo: documentNumber('CH', dateInDays(4 - 8 * index), 121 - index),
      taskName: index
        ? bilingual('秦皇岛至舟山电煤运输', 'Coal from Qinhuangdao to Zhoushan')
        : bilingual(
            '秦皇岛至舟山电煤运输，返航途中在宁波锚地更换三名船员并补给淡水',
            'Coal from Qinhuangdao to Zhoushan; on the way back three people change at Ningbo anchorage, and fresh water is taken',
          ),
      startDate: dateInDays(4 - 8 * index),
      endDate: index ? dateInDays(8 - 8 * index) : '',
      numberPeople: group.length || null,
      teamLeader: index % 4 ? officer(ship.vesselId, 'captain').staffName : '',
      appendixFileUrl: attendanceFile(index),
      group: group.map(({ staffName, role }) => ({
        seafarerName: staffName,
        dutyName: role.roleName,
        onDutyName: role.roleName,
      })),
    }
  })
  endpoints.get('/crewVoyageManagementInfo/query/getListByCondition', (query) =>
    pageOf(voyages, query, {
      ...filters,
      vesselId: equals('vesselId'),
      searchKeyword: includesKeyword('taskNo'),
    }),
  )
  endpoints.get('/crewVoyageManagementInfo/query/getInfoById', ({ id }) => {
    const { group, ...applyInfo } = byId(voyages, id)
    return { applyInfo, applyDetailInfos: group }
  })

  const records = Array.from({ length: 22 }, (_, index) => {
    const [trainingRecordTypeId, trainingRecordType, trainingTitle] = trainings[index % trainings.length]
    const [checkTypeId, checkType] = checkMethods[index % checkMethods.length]
    const trainees = people.slice(index % 2)
    return {
      ...(index % 5 ? completed : submitted),
      id: index ? `training-${index}` : 'crew_training_record',
      trainingTitle,
      trainingRecordTypeId,
      trainingRecordType,
      trainingDate: dateInDays(-3 - 6 * index),
      seafarerNames: trainees.map((trainee) => trainee.seafarerName).join(comma),
      trainingUser: person('shenyuqing').staffName,
      trainingPlace: index % 2 ? '' : bilingual('公司培训室', "The company's training room"),
      trainingType: bilingual('集中授课', 'Class'),
      trainingDuration: bilingual('4 小时', '4 hours'),
      checkTypeId,
      checkType,
      remark: '',
      appendixFileUrl: attendanceFile(index),
      trainingContent: bilingual(
        '一、保安等级及应对措施；\n二、登轮人员查验；\n三、可疑物品处置流程。',
        '1. Security levels and what they ask for\n2. Checking who comes aboard\n3. What to do about suspicious objects',
      ),
      evaluation:
        index % 2
          ? ''
          : bilingual(
              '整体掌握良好，两人需要补考。',
              'Well understood on the whole; two people sit the test again.',
            ),
      trainees: trainees.map((trainee, traineeIndex) => ({
        ...trainee,
        deptName: traineeIndex === 1 ? '' : depts[traineeIndex % 2].deptName,
        mark: traineeIndex === 3 ? null : 96 - 13 * traineeIndex,
        result: ['1', '1', '2', ''][traineeIndex] ?? '1',
      })),
    }
  })
  endpoints.get('/crewTrainingRecordInfo/query/getListByCondition', (query) =>
    pageOf(records, query, {
      statusFlag: equals('statusFlag'),
      trainingRecordTypeId: equals('trainingRecordTypeId'),
      checkTypeId: equals('checkTypeId'),
      searchKeyword: includesKeyword('seafarerNames'),
      startDate: notBefore('trainingDate'),
      endDate: notAfter('trainingDate'),
    }),
  )
  endpoints.get('/crewTrainingRecordInfo/query/getInfoById', ({ id }) => {
    const { trainees, ...applyInfo } = byId(records, id)
    return { applyInfo, applyDetailInfos: trainees }
  })
}
