import { byId, equals, type Filters, notAfter, notBefore, pageOf } from '../../answers.ts'
import type { Area, Endpoints } from '../../area.ts'
import { dateInDays } from '../../dates.ts'
import { bilingual, comma } from '../../words.ts'

export const makeRecords = <Row>(count: number, newRecord: (index: number) => Row) =>
  Array.from({ length: count }, (_, index) => newRecord(index))

/** Registers the list and the detail endpoint for records without an approval. */
export function addRecordEndpoints<Row extends { id: string; details: object[] }>(
  endpoints: Endpoints,
  group: string,
  rows: Row[],
  filters: Filters<Row>,
) {
  endpoints.get(`/${group}/query/getPageByCondition`, (query) => pageOf(rows, query, filters))
  endpoints.get(`/${group}/query/getInfo`, ({ id }) => {
    const { details, ...info } = byId(rows, id)
    return { info, details }
  })
}

const thisYear = Number(dateInDays().slice(0, 4))

/** Safety rules and plans, typhoon reports and the drivers of company cars. */
export const safetyRecords: Area = (endpoints, { depts, files, person, ships }) => {
  const author = person('chenlixin').staffName

  const rules = [
    bilingual('船舶动火作业安全管理规定', 'Hot work on board'),
    bilingual('进入封闭处所安全管理规定', 'Entering enclosed spaces'),
    bilingual('公司车辆使用和驾驶员管理办法', 'Use of company cars and their drivers'),
    bilingual('防台防汛工作制度', 'Typhoon and flood precautions'),
  ]
  const systems = makeRecords(17, (index) => ({
    id: `rule-${index}`,
    systemName: rules[index % rules.length],
    systemNo: `AQ-ZD-${String(index + 1).padStart(2, '0')}`,
    deptId: depts[index % depts.length].deptId,
    deptName: depts[index % depts.length].deptName,
    deptNameEn: depts[index % depts.length].deptNameEn,
    issueDate: dateInDays(-400 - 60 * index),
    reviseDate: index % 2 ? '' : dateInDays(-20 * index),
    appendixIds:
      index % 3
        ? ''
        : files.addSamples(bilingual('制度正文.pdf', 'The rule.pdf'), bilingual('附表.xls', 'Forms.xls')),
    remark: index
      ? ''
      : bilingual(
          '本次修订增加了岸基批准的时限，并明确了周末和节假日的值班联系人；旧版同时作废。',
          'This revision sets a limit for the approval ashore and names whom to call at weekends and on holidays. It replaces the former one.',
        ),
  }))
  endpoints.get('/safetySystemInfo/query/getPageByCondition', (query) =>
    pageOf(systems, query, {
      deptId: equals('deptId'),
      issueStartDate: notBefore('issueDate'),
      issueEndDate: notAfter('issueDate'),
      reviseStartDate: notBefore('reviseDate'),
      reviseEndDate: notAfter('reviseDate'),
    }),
  )

  const work = [
    [bilingual('组织全员安全承诺书签订', 'Everybody signs the safety pledge'), bilingual('会议', 'Meeting')],
    [bilingual('防火防爆专项检查', 'Fire and explosion precautions'), bilingual('现场检查', 'On the spot')],
    [bilingual('台风季前系泊设备检查', 'Mooring gear before the typhoon season'), ''],
  ]
  addRecordEndpoints(
    endpoints,
    'safetyWorkPlanInfo',
    makeRecords(3, (index) => ({
      id: `work-plan-${index}`,
      planYear: String(thisYear - index),
      planNo: `AQ-JH-${thisYear - index}`,
      makeUser: author,
      fillDate: `${thisYear - index}-01-08`,
      issuedDate: index ? `${thisYear - index}-01-15` : null,
      generalPrincipal: index === 1 ? '' : author,
      remark: '',
      appendixIds: index ? '' : files.addSamples(bilingual('年度安全工作计划.doc', 'Safety work plan.doc')),
      details: makeRecords(12, (month) => ({
        numericalOrder: bilingual(`${month + 1} 月`, `Month ${month + 1}`),
        childList: work.slice(0, (month + 1) % 4).map(([workContent, workWay], workIndex) => ({
          numericalOrder: `${month + 1}.${workIndex + 1}`,
          workContent,
          workWay,
          transactionDepartment: depts[2 + workIndex].deptName,
          responsiblePerson: workIndex ? author : null,
        })),
      })),
    })),
    { planYear: equals('planYear') },
  )

  const trainings = makeRecords(16, (index) => ({
    id: `training-${index}`,
    planYear: String(thisYear - (index % 4 ? 0 : 1)),
    trainingProject:
      index % 2
        ? bilingual('消防器材使用', 'Use of fire-fighting equipment')
        : bilingual('新员工三级安全教育', 'Safety induction'),
    trainingObjects: bilingual('岸基全体员工', 'Everybody ashore'),
    trainingHours: index === 1 ? null : 4 + (index % 3) * 2,
    trainingTime: bilingual(`${1 + (index % 12)} 月`, `Month ${1 + (index % 12)}`),
    trainingPlace: bilingual('三楼会议室', 'Meeting room, third floor'),
    estimatedCost: index % 3 ? 1.25 + index : 0,
    trainingWay: bilingual('授课和实操', 'Lecture and practice'),
    trainingInstitution: index % 3 ? bilingual('舟山市海安培训中心', "Zhoushan Hai'an Training Centre") : '',
    remark: '',
  }))
  endpoints.get('/safetyTrainingPlanInfo/query/getPageByCondition', (query) =>
    pageOf(trainings, query, { planYear: equals('planYear') }),
  )

  const typhoons = makeRecords(9, (index) => ({
    id: `typhoon-${index}`,
    supervisionYear: dateInDays(-40 * index).slice(0, 4),
    typhoonName: [bilingual('海燕', 'Haiyan'), bilingual('云娜', 'Yunna'), bilingual('白鹿', 'Bailu')][
      index % 3
    ],
    supervisionMonth: String(Number(dateInDays(-40 * index).slice(5, 7))),
    effectsShip: ships
      .slice(index % 3, 3)
      .map((ship) => ship.vesselName)
      .join(comma),
    takeSteps: index
      ? bilingual('改道避风', 'Changed course to keep clear')
      : bilingual(
          '提前 48 小时启动三级响应；澜沧 7 改靠马峙锚地抛双锚，北辰 23 推迟离港，其余船舶每四小时报告一次船位和气象。',
          'Response level three 48 hours ahead: Lancang 7 rode it out on two anchors at Mazhi, Beichen 23 left port later, all others reported position and weather every four hours.',
        ),
    remark: '',
    appendixIds: index % 2 ? '' : files.addSamples(bilingual('防台总结.doc', 'Report.doc')),
  }))
  endpoints.get('/safetyTyphoonSupervision/query/getPageByCondition', (query) =>
    pageOf(typhoons, query, { supervisionYear: equals('supervisionYear') }),
  )

  const drivers = ['wanglei', 'gaomingyuan', 'shenyuqing'].map((username, index) => ({
    id: `driver-${username}`,
    driverName: person(username).staffName,
    overdueFlag: index === 1 ? 1 : 0,
    birthday: `198${index}-04-1${index}`,
    firstDrivingLicenseTime: `200${index + 4}-07-20`,
    quasiDrivingType: index ? 'C1' : 'A2',
    effectiveDate: dateInDays(index === 1 ? -12 : 900),
    licenseNumber: `33090219800412001${index}`,
    privilegedTime: index === 2 ? '' : dateInDays(-300),
    appendixIds: index ? '' : files.addSamples(bilingual('驾驶证.png', 'Licence.png')),
    remark:
      index === 1
        ? bilingual('换证期间不得驾驶公司车辆', 'Not to drive company cars until the licence is renewed')
        : '',
  }))
  endpoints.get('/safetyDriverStatisticInfo/query/getPageByCondition', (query) => pageOf(drivers, query))
}
