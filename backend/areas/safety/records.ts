import { byId, type Filters, from, page, same, until } from '../../answers.ts'
import type { Area, Endpoints } from '../../area.ts'
import { day } from '../../dates.ts'
import { comma, say } from '../../words.ts'

export const several = <Row>(count: number, write: (index: number) => Row) =>
  Array.from({ length: count }, (_, index) => write(index))

/** The list of records that nobody decides on, and each in two parts. */
export function answerRecords<Row extends { id: string; details: object[] }>(
  endpoints: Endpoints,
  group: string,
  rows: Row[],
  filters: Filters<Row>,
) {
  endpoints.get(`/${group}/query/getPageByCondition`, (asked) => page(rows, asked, filters))
  endpoints.get(`/${group}/query/getInfo`, ({ id }) => {
    const { details, ...info } = byId(rows, id)
    return { info, details }
  })
}

const thisYear = Number(day().slice(0, 4))

/** The rules and plans of the company, what it did about typhoons, and who drives its cars. */
export const safetyRecords: Area = (endpoints, { depts, files, person, ships }) => {
  const author = person('chenlixin').staffName

  const rules = [
    say('船舶动火作业安全管理规定', 'Hot work on board'),
    say('进入封闭处所安全管理规定', 'Entering enclosed spaces'),
    say('公司车辆使用和驾驶员管理办法', 'Use of company cars and their drivers'),
    say('防台防汛工作制度', 'Typhoon and flood precautions'),
  ]
  const systems = several(17, (index) => ({
    id: `rule-${index}`,
    systemName: rules[index % rules.length],
    systemNo: `AQ-ZD-${String(index + 1).padStart(2, '0')}`,
    deptId: depts[index % depts.length].deptId,
    deptName: depts[index % depts.length].deptName,
    deptNameEn: depts[index % depts.length].deptNameEn,
    issueDate: day(-400 - 60 * index),
    reviseDate: index % 2 ? '' : day(-20 * index),
    appendixIds:
      index % 3 ? '' : files.samples(say('制度正文.pdf', 'The rule.pdf'), say('附表.xls', 'Forms.xls')),
    remark: index
      ? ''
      : say(
          '本次修订增加了岸基批准的时限，并明确了周末和节假日的值班联系人；旧版同时作废。',
          'This revision sets a limit for the approval ashore and names whom to call at weekends and on holidays. It replaces the former one.',
        ),
  }))
  endpoints.get('/safetySystemInfo/query/getPageByCondition', (asked) =>
    page(systems, asked, {
      deptId: same('deptId'),
      issueStartDate: from('issueDate'),
      issueEndDate: until('issueDate'),
      reviseStartDate: from('reviseDate'),
      reviseEndDate: until('reviseDate'),
    }),
  )

  const work = [
    [say('组织全员安全承诺书签订', 'Everybody signs the safety pledge'), say('会议', 'Meeting')],
    [say('防火防爆专项检查', 'Fire and explosion precautions'), say('现场检查', 'On the spot')],
    [say('台风季前系泊设备检查', 'Mooring gear before the typhoon season'), ''],
  ]
  answerRecords(
    endpoints,
    'safetyWorkPlanInfo',
    several(3, (index) => ({
      id: `work-plan-${index}`,
      planYear: String(thisYear - index),
      planNo: `AQ-JH-${thisYear - index}`,
      makeUser: author,
      fillDate: `${thisYear - index}-01-08`,
      issuedDate: index ? `${thisYear - index}-01-15` : null,
      generalPrincipal: index === 1 ? '' : author,
      remark: '',
      appendixIds: index ? '' : files.samples(say('年度安全工作计划.doc', 'Safety work plan.doc')),
      details: several(12, (month) => ({
        numericalOrder: say(`${month + 1} 月`, `Month ${month + 1}`),
        childList: work.slice(0, (month + 1) % 4).map(([workContent, workWay], place) => ({
          numericalOrder: `${month + 1}.${place + 1}`,
          workContent,
          workWay,
          transactionDepartment: depts[2 + place].deptName,
          responsiblePerson: place ? author : null,
        })),
      })),
    })),
    { planYear: same('planYear') },
  )

  const trainings = several(16, (index) => ({
    id: `training-${index}`,
    planYear: String(thisYear - (index % 4 ? 0 : 1)),
    trainingProject:
      index % 2
        ? say('消防器材使用', 'Use of fire-fighting equipment')
        : say('新员工三级安全教育', 'Safety induction'),
    trainingObjects: say('岸基全体员工', 'Everybody ashore'),
    trainingHours: index === 1 ? null : 4 + (index % 3) * 2,
    trainingTime: say(`${1 + (index % 12)} 月`, `Month ${1 + (index % 12)}`),
    trainingPlace: say('三楼会议室', 'Meeting room, third floor'),
    estimatedCost: index % 3 ? 1.25 + index : 0,
    trainingWay: say('授课和实操', 'Lecture and practice'),
    trainingInstitution: index % 3 ? say('舟山市海安培训中心', "Zhoushan Hai'an Training Centre") : '',
    remark: '',
  }))
  endpoints.get('/safetyTrainingPlanInfo/query/getPageByCondition', (asked) =>
    page(trainings, asked, { planYear: same('planYear') }),
  )

  const typhoons = several(9, (index) => ({
    id: `typhoon-${index}`,
    supervisionYear: String(thisYear - (index > 5 ? 1 : 0)),
    typhoonName: [say('海燕', 'Haiyan'), say('云娜', 'Yunna'), say('白鹿', 'Bailu')][index % 3],
    supervisionMonth: String(9 - (index % 4)),
    effectsShip: ships
      .slice(index % 3, 3)
      .map((ship) => ship.vesselName)
      .join(comma),
    takeSteps: index
      ? say('改道避风', 'Changed course to keep clear')
      : say(
          '提前 48 小时启动三级响应；澜沧 7 改靠马峙锚地抛双锚，北辰 23 推迟离港，其余船舶每四小时报告一次船位和气象。',
          'Response level three 48 hours ahead: Lancang 7 rode it out on two anchors at Mazhi, Beichen 23 left port later, all others reported position and weather every four hours.',
        ),
    remark: '',
    appendixIds: index % 2 ? '' : files.samples(say('防台总结.doc', 'Report.doc')),
  }))
  endpoints.get('/safetyTyphoonSupervision/query/getPageByCondition', (asked) =>
    page(typhoons, asked, { supervisionYear: same('supervisionYear') }),
  )

  const drivers = ['wanglei', 'gaomingyuan', 'shenyuqing'].map((username, index) => ({
    id: `driver-${username}`,
    driverName: person(username).staffName,
    overdueFlag: index === 1 ? 1 : 0,
    birthday: `198${index}-04-1${index}`,
    firstDrivingLicenseTime: `200${index + 4}-07-20`,
    quasiDrivingType: index ? 'C1' : 'A2',
    effectiveDate: day(index === 1 ? -12 : 900),
    licenseNumber: `33090219800412001${index}`,
    privilegedTime: index === 2 ? '' : day(-300),
    appendixIds: index ? '' : files.samples(say('驾驶证.png', 'Licence.png')),
    remark:
      index === 1
        ? say('换证期间不得驾驶公司车辆', 'Not to drive company cars until the licence is renewed')
        : '',
  }))
  endpoints.get('/safetyDriverStatisticInfo/query/getPageByCondition', (asked) => page(drivers, asked))
}
