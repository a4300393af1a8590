import { byId, equals, notAfter, notBefore, pageOf } from '../../answers.ts'
import type { Area } from '../../area.ts'
import { dateInDays, documentNumber, timeHoursAgo, voyageNumber } from '../../dates.ts'
import type { Fleet } from '../../fleet/index.ts'
import { approvalStates } from '../../states.ts'
import { bilingual, comma } from '../../words.ts'
import { ports, reportTypes } from './lookups.ts'

const newestStates = [approvalStates.waiting, approvalStates.draft, approvalStates.approved]

/** The fields that all these records have. The newest record has index 0. */
function newRecord({ ships, person, files, histories }: Fleet, kind: string, index: number) {
  const ship = ships[index % ships.length]
  const dispatcher = person('hezhiqiang')
  const id = `${kind}-${index}`
  histories.addOperation(id, dispatcher, '提交', 'Submitted', { hoursAgo: 2 + 60 * index })
  return {
    id,
    vesselId: ship.vesselId,
    vesselName: ship.vesselName,
    voyNo: index === 2 ? '' : voyageNumber(dateInDays(-3 * index), 52 - index),
    makeUser: dispatcher.staffName,
    makeDate: dateInDays(-3 * index),
    remark:
      index % 3
        ? ''
        : bilingual('靠泊前 24 小时更新预抵时间。', 'Update the time of arrival 24 hours before berthing.'),
    appendixId: index % 3 ? '' : files.addSamples(bilingual('附件.pdf', 'Attachment.pdf')),
    ...(newestStates[index] ?? approvalStates.approved),
    approveStatus: index ? '' : '待审核',
    approveStatusEn: index ? '' : 'Awaiting approval',
  }
}

const contact = (index: number) => ({
  id: `contact-${index}`,
  contacts: [
    bilingual('谢文涛', 'Xie Wentao'),
    bilingual('罗静', 'Luo Jing'),
    bilingual('方志军', 'Fang Zhijun'),
  ][index % 3],
  position: index % 2 ? '' : bilingual('船代主管', 'Agency supervisor'),
  tel: '0580-2087731',
  mobile: index % 2 ? '' : '13800000088',
  mail: 'operations@dongyu-agency.example',
  remark: index ? '' : bilingual('夜间请拨打手机', 'Call the mobile number at night'),
})

/** A value of a ship's report. */
const value = (columnName: string, columnNameEn: string, columnValue: string | number, dwTitle = '') => ({
  id: columnName,
  columnName,
  columnNameEn,
  columnValue,
  dwTitle,
})
const shipValues = [
  value('载货量', 'Cargo on board', 46850.2, 't'),
  value('艏吃水', 'Draught forward', 11.2, 'm'),
  value('艉吃水', 'Draught aft', 11.65, 'm'),
  value('航速', 'Speed', 12.5, 'kn'),
  value('距下港', 'Distance to go', '', 'nm'),
]
const fuels = [
  value('低硫燃料油存量', 'Low-sulphur fuel oil', 412.6, 't'),
  value('轻柴油存量', 'Marine gas oil', 58, 't'),
  value('淡水存量', 'Fresh water', 120, 't'),
]
const bunkers = [
  [value('油品', 'Grade', 'RMG380'), value('订购量', 'Quantity ordered', 350, 't')],
  [
    value('实际加装量', 'Quantity received', 348.7, 't'),
    value('加油船', 'Barge', bilingual('蓝汀 6', 'Lanting 6')),
  ],
]
const reason = value(
  '情况说明',
  'What happened',
  bilingual(
    '主机 3 号缸排温偏高，停车检查喷油器并更换，历时 2 小时 40 分，期间船舶漂航，已通报海事和公司值班室。',
    'High exhaust temperature on main engine cylinder 3: stopped for 2 h 40 min to renew the injector. The ship drifted; the authorities and the office were told.',
  ),
)
const valuesOf = (billName: string) => {
  if (billName === '加油报') return bunkers
  return [shipValues, ['特殊情况报', '交船报', '还船报'].includes(billName) ? [reason] : fuels]
}

/** Voyage instructions, logbook abstracts, the ships' reports and minutes of meetings. */
export const reports: Area = (endpoints, fleet) => {
  const newRecords = <Fields extends object>(
    kind: string,
    count: number,
    newFields: (index: number) => Fields,
  ) =>
    Array.from({ length: count }, (_, index) => ({ ...newRecord(fleet, kind, index), ...newFields(index) }))
  const filters = {
    vesselId: equals('vesselId'),
    statusFlag: equals('statusFlag'),
    startDate: notBefore('makeDate'),
    endDate: notAfter('makeDate'),
  }

  const instructions = newRecords('instruction', 23, (index) => ({
    goodsName:
      index % 4
        ? bilingual('动力煤', 'Steam coal')
        : bilingual('进口动力煤（印尼）', 'Imported steam coal (Indonesia)'),
  })).map((instruction) => ({ ...instruction, status: bilingual(instruction.status, instruction.statusEn) }))
  endpoints.get('/dispatchVoyageCommandInfo/query/getPageByCondition', (query) =>
    pageOf(instructions, query, filters),
  )
  endpoints.get('/dispatchVoyageCommandInfo/query/getVoyageCommandInfoById', ({ voyCommandId }) => {
    const info = byId(instructions, voyCommandId)
    const isEmpty = instructions.indexOf(info) === 1
    return {
      info,
      contractVoyageCommandDetails: isEmpty
        ? []
        : [
            {
              id: '1',
              projectName: bilingual('装卸率', 'Loading and discharging rates'),
              projectExplain: bilingual(
                '装 12000 吨/天，卸 10000 吨/天，节假日除外，除非已使用',
                '12,000 t a day loading, 10,000 t a day discharging, holidays excepted unless used',
              ),
            },
            {
              id: '2',
              projectName: bilingual('滞期费', 'Demurrage'),
              projectExplain: bilingual('45000 元/天，速遣减半', 'CNY 45,000 a day, half despatch'),
            },
          ],
      agentVoyageCommandDetails: isEmpty
        ? []
        : ['1', 2].map((loadingUnloadingFlag, index) => ({
            ...contact(index),
            loadingUnloadingFlag,
            compName: index
              ? bilingual('东屿船务代理', 'Dongyu Shipping Agency')
              : bilingual('渤海湾船舶代理有限公司', 'Bohai Bay Ship Agency'),
            address: index ? '' : bilingual('秦皇岛市海港区东港路 16 号', '16 Donggang Road, Qinhuangdao'),
          })),
      contactsVoyageCommandDetails: isEmpty ? [] : [contact(2), contact(1)],
      matterVoyageCommandDetails: isEmpty
        ? []
        : [
            {
              id: '1',
              projectExplain: bilingual(
                '进港前核对吃水限制，留足富余水深。',
                'Check the draught limit before entering and keep the under-keel clearance.',
              ),
            },
            {
              id: '2',
              projectExplain: bilingual(
                '装货期间每 4 小时报告一次进度，遇雨停装须记录起止时间。',
                'Report the progress every 4 hours while loading; note when rain stops the work and when it goes on.',
              ),
            },
          ],
    }
  })

  const abstracts = newRecords('abstract', 14, (index) => ({
    goods: bilingual('动力煤', 'Steam coal'),
    billOfLad: index === 1 ? null : 46850.2 - 100 * index,
    profitAndLossTon: index % 3 ? -12.4 : 0,
    ifShifting: bilingual('否', 'No'),
    ifChangePort: index % 4 ? bilingual('否', 'No') : bilingual('是', 'Yes'),
    ifLoadShed: bilingual('否', 'No'),
    ifNavigationAround: index % 2 ? null : bilingual('否', 'No'),
    ifHkWaterway: bilingual('否', 'No'),
    mawanBerth: index % 5 ? '' : '5#',
    ifPeriodVoy: index % 3 ? 0 : '1',
    contractNo: documentNumber('ZY', dateInDays(-12 - 9 * index), 118 - index),
    voyageStartDate: timeHoursAgo(24 * (3 * index + 12)),
    voyageEndDate: index ? timeHoursAgo(24 * (3 * index + 1)) : '',
  }))
  endpoints.get('/dispatchLogAbstractInfo/query/getPageByCondition', (query) =>
    pageOf(abstracts, query, filters),
  )
  endpoints.get('/dispatchLogAbstractInfo/query/getLogAbstractInfoById', ({ logAbstractId }) => {
    const info = byId(abstracts, logAbstractId)
    const details = [
      ['04:10', bilingual('抵锚地', 'Anchored'), 0, bilingual('等泊', 'Waiting for a berth')],
      ['08:20', bilingual('靠泊', 'Berthed'), 0, ''],
      ['19:45', bilingual('装货完毕', 'Loading completed'), 0, bilingual('水尺计重', 'By draught survey')],
      ['16:30', bilingual('离港', 'Departed'), 3, ''],
    ].map(([clock, navigationDynamics, port, dynamicDescription], index) => ({
      id: String(index),
      navigationDynamics,
      portType: port ? bilingual('卸货港', 'Discharging port') : bilingual('装货港', 'Loading port'),
      portName: ports[Number(port)],
      dynamicDescription,
      time: `${dateInDays(2 * index - 10 - 3 * abstracts.indexOf(info))} ${clock}:00`,
      situationDescription: index === 1 ? bilingual('引航员 06:40 登轮', 'Pilot aboard at 06:40') : '',
    }))
    return { info, details }
  })

  const movements = newRecords('movement', 26, (index) => {
    const { billTypeId, billName, billNameEn } = reportTypes[(index + 8) % reportTypes.length]
    const isMoored = index % 3 === 1
    return {
      billTypeId,
      billName,
      billNameEn,
      vesselStatus: isMoored ? '停泊' : '航行',
      vesselStatusEn: isMoored ? 'Moored' : 'Under way',
      voyageNo: voyageNumber(dateInDays(-3 * index), 52 - index),
      reportDate: timeHoursAgo(72 * index + 2),
      reportUser: fleet.officer(fleet.ships[index % fleet.ships.length].vesselId, 'captain').staffName,
      timeZong: index % 4 ? '+0800' : '',
    }
  })
  endpoints.get('/dispatchDynamicReportInfo/query/getPageByCondition', (query) =>
    pageOf(movements, query, { ...filters, billTypeId: equals('billTypeId') }),
  )
  endpoints.get('/dispatchDynamicReportInfo/query/getDynamicReportInfoById', ({ reportId }) => {
    const info = byId(movements, reportId)
    return { info, details: valuesOf(info.billName).map((details) => ({ details })) }
  })

  const minutes = newRecords('minutes', 12, (index) => ({
    meetingTheme:
      index === 2
        ? ''
        : index % 2
          ? bilingual('电煤保供调度周会', 'Weekly meeting on coal supply')
          : bilingual('大风防抗部署会', 'Getting ready for the gale'),
    meetingNo: documentNumber('HY', dateInDays(-7 * index), 48 - index),
    meetingPlace: index === 1 ? '' : bilingual('公司 12 楼调度中心', 'Dispatch centre, 12th floor'),
    hostUser: fleet.person('gaomingyuan').staffName,
    noteUser: fleet.person('hezhiqiang').staffName,
    recordDate: dateInDays(-7 * index),
  }))
  endpoints.get('/dispatchMeetingRecordInfo/query/getPageByCondition', (query) =>
    pageOf(minutes, query, { startDate: notBefore('recordDate'), endDate: notAfter('recordDate') }),
  )
  endpoints.get('/dispatchMeetingRecordInfo/query/getMeetingRecordInfoById', ({ meetingId }) => ({
    info: byId(minutes, meetingId),
    meetingContentDetail: [
      {
        id: '1',
        reportDepartment: bilingual('航运部', 'Shipping Department'),
        reportMatters: bilingual(
          '本周 4 艘船在北方港口等泊，平均等泊 2.1 天；泽远 16 轮预计推迟 1 天抵达舟山电厂。',
          'Four ships wait for berths in the north, 2.1 days on average. Zeyuan 16 will reach the Zhoushan plant a day late.',
        ),
        leaderWorkArrange: bilingual(
          '与港口协调优先靠泊，必要时调整装煤船序，并于周五前向电厂书面说明。',
          'Ask the port for priority, change the loading sequence if need be, and explain it to the plant in writing by Friday.',
        ),
        remark: '',
      },
      {
        id: '2',
        reportDepartment: bilingual('机务部', 'Technical Department'),
        reportMatters: bilingual('两艘船坞修计划已确认。', 'Two dockings have been confirmed.'),
        leaderWorkArrange: '',
        remark: bilingual('见附件', 'See the attachment'),
      },
    ],
    meetingParticipatDetail: [
      {
        id: '1',
        participatDepartment: bilingual('航运部', 'Shipping Department'),
        participatUser: [fleet.person('hezhiqiang'), fleet.person('shenyuqing')]
          .map((member) => member.staffName)
          .join(comma),
        remark: '',
      },
      {
        id: '2',
        participatDepartment: bilingual('机务部', 'Technical Department'),
        participatUser: fleet.person('chenlixin').staffName,
        remark: bilingual('视频参会', 'By video'),
      },
    ],
  }))
}
