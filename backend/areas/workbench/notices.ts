import {
  byId,
  equals,
  filterRows,
  includesKeyword,
  notAfter,
  notBefore,
  pageOf,
  text,
} from '../../answers.ts'
import type { Area } from '../../area.ts'
import { dateInDays } from '../../dates.ts'
import type { Fleet } from '../../fleet/index.ts'
import { bilingual } from '../../words.ts'

/** A circular notice. Each ship and each department has its own copy with its own status. */
interface Notice {
  id: string
  /** The id of the ship or department. */
  vesselDeptId: string
  theme: string
  circularCode: string
  typeId: string
  circularTypeName: string
  deptName: string
  dateOfIssue: string
  validityPeriod: string
  remarks: string
  /** The receiver has to attach a proof of study. */
  learnFeedback: boolean
  statusId: string
  status: string
  attachmentPath: string
  receiveAttachmentPath: string | null
}

const categories = [
  {
    id: 'safety',
    parameterValue: bilingual('安全通函', 'Safety circular'),
    parameterValueEn: 'Safety circular',
  },
  {
    id: 'technical',
    parameterValue: bilingual('技术通函', 'Technical circular'),
    parameterValueEn: 'Technical circular',
  },
  { id: 'crew', parameterValue: bilingual('船员通知', 'Crew notice'), parameterValueEn: 'Crew notice' },
]

const statuses = {
  waiting: ['1', bilingual('待接收', 'Not received')],
  received: ['2', bilingual('已接收', 'Received')],
  returned: ['0', bilingual('已退回', 'Returned')],
}
type Status = keyof typeof statuses
const statusFields = (status: Status) => {
  const [statusId, words] = statuses[status]
  return { statusId, status: words }
}

const samples: [theme: string, typeId: string, deptName: string, status: Status, learnFeedback?: boolean][] =
  [
    [
      bilingual('关于加强船舶防抗大风工作的通知', 'Preparing ships for gales'),
      'safety',
      bilingual('航运部', 'Shipping Department'),
      'waiting',
      true,
    ],
    [
      bilingual('主机滑油消耗异常情况的技术通报', 'Abnormal lubricating oil consumption of main engines'),
      'technical',
      bilingual('技术部', 'Technical Department'),
      'waiting',
    ],
    [
      bilingual('进入封闭处所作业安全要求', 'Safety when entering enclosed spaces'),
      'safety',
      bilingual('航运部', 'Shipping Department'),
      'waiting',
      true,
    ],
    [
      bilingual('关于开展船舶防污染专项自查的通知', 'Self-inspection on pollution prevention'),
      'safety',
      bilingual('技术部', 'Technical Department'),
      'received',
      true,
    ],
    [
      bilingual('船员换班及体检安排', 'Crew changes and medical examinations'),
      'crew',
      bilingual('船员部', 'Crewing Department'),
      'received',
    ],
    [
      bilingual('低硫燃油转换操作规程修订', 'Changeover to low-sulphur fuel, revised procedure'),
      'technical',
      bilingual('技术部', 'Technical Department'),
      'received',
    ],
    [
      bilingual('舷梯与引水梯系固检查要求', 'Checking the rigging of gangways and pilot ladders'),
      'safety',
      bilingual('航运部', 'Shipping Department'),
      'returned',
    ],
    [
      bilingual('关于更新船员适任证书信息的通知', 'Updating the records of certificates of competency'),
      'crew',
      bilingual('船员部', 'Crewing Department'),
      'received',
    ],
    [
      bilingual('压载水处理装置滤器清洗周期调整', 'Cleaning interval of ballast water filters changed'),
      'technical',
      bilingual('技术部', 'Technical Department'),
      'received',
    ],
    [
      bilingual('甲板防滑注意事项', 'Slippery decks'),
      'safety',
      bilingual('航运部', 'Shipping Department'),
      'received',
    ],
    [
      bilingual('应急消防泵月度效用试验要求', 'Monthly test of the emergency fire pump'),
      'technical',
      bilingual('技术部', 'Technical Department'),
      'received',
    ],
    [
      bilingual('关于规范船员伙食账目的通知', 'Keeping the accounts of provisions'),
      'crew',
      bilingual('船员部', 'Crewing Department'),
      'received',
    ],
    [
      bilingual('锚泊值班与走锚预防', 'Anchor watch and dragging anchors'),
      'safety',
      bilingual('航运部', 'Shipping Department'),
      'received',
    ],
  ]

const newNotices = (files: Fleet['files']) =>
  samples.map(([theme, typeId, deptName, status, learnFeedback = false], index) => {
    const number = String(samples.length - index).padStart(3, '0')
    return {
      theme,
      circularCode: `TH-${dateInDays(-9 * index).slice(0, 4)}-${number}`,
      typeId,
      circularTypeName: categories.find((category) => category.id === typeId)?.parameterValue ?? '',
      deptName,
      dateOfIssue: dateInDays(-9 * index),
      validityPeriod: dateInDays(180 - 9 * index),
      remarks:
        index % 3
          ? ''
          : bilingual(
              '请组织全体人员学习，并按要求反馈。',
              'Please have all hands study this, and report back as asked.',
            ),
      learnFeedback,
      ...statusFields(status),
      attachmentPath: files.addSamples(
        `${theme}.pdf`,
        bilingual('附表.xls', 'Annex.xls'),
        bilingual('示例照片.png', 'Example.png'),
      ),
      receiveAttachmentPath:
        learnFeedback && status === 'received'
          ? files.addSamples(bilingual('学习签到.png', 'Attendance.png'))
          : null,
    }
  })

const filters = {
  typeId: equals('typeId'),
  vesselDeptId: equals('vesselDeptId'),
  startDate: notBefore('dateOfIssue'),
  endDate: notAfter('dateOfIssue'),
  searchKeyword: includesKeyword('theme', 'circularCode'),
}

export const notices: Area = (endpoints, { ships, depts, staff, files, tasks, messages }) => {
  const receivers = [...ships.map((ship) => ship.vesselId), ...depts.map((dept) => dept.deptId)]
  const sampleNotices = newNotices(files)
  const circulars: Notice[] = receivers.flatMap((vesselDeptId) =>
    sampleNotices.map((notice, index) => ({
      ...notice,
      id: `${vesselDeptId}-notice-${index + 1}`,
      vesselDeptId,
    })),
  )

  for (const { username, ship, dept } of staff) {
    const ownNotices = circulars.filter((notice) => notice.vesselDeptId === (ship?.vesselId ?? dept.deptId))
    for (const { id, theme, deptName, dateOfIssue } of ownNotices.filter(
      (notice) => notice.statusId === '1',
    )) {
      const hoursAgo = (Date.parse(dateInDays()) - Date.parse(dateOfIssue)) / 3_600_000
      const inboxItem = {
        businessId: id,
        messageTitle: theme,
        messageContent: bilingual(`${deptName}发布`, `Issued by the ${deptName}`),
        hoursAgo,
      }
      tasks.add(username, { businessCode: 'CIRCULAR-MANAGEMENT-RECEIVE', ...inboxItem })
      messages.send(username, { businessCode: 'CIRCULAR-MANAGEMENT-POSTED', ...inboxItem })
    }
  }

  endpoints.get('/newsParameterCompany/query/getParameterCompanyCircularCategory', () => categories)
  endpoints.get('/txCircularManagementReceive/query/queryCircularManagementReceiveList', (query) =>
    pageOf(circulars, query, { ...filters, statusId: equals('statusId') }),
  )
  endpoints.get('/txCircularManagementReceive/query/status/group/numbers', (query) => {
    const found = filterRows(circulars, query, filters)
    const count = (status: Status) => found.filter((notice) => notice.statusId === statuses[status][0]).length
    return {
      map: { 'Wait Receive': count('waiting'), Received: count('received'), Returned: count('returned') },
    }
  })
  endpoints.get('/txCircularManagementReceive/query/getReceiveDetail', ({ id }) => byId(circulars, id))
  endpoints.post('/txCircularManagementReceive/api/receiveInfos', ({ id }) => {
    Object.assign(byId(circulars, id), statusFields('received'))
    tasks.removeFor(text(id))
  })
  endpoints.post(
    '/txCircularManagementReceive/api/saveCircularManagementInfo',
    ({ id, receiveAttachmentPath }) => {
      byId(circulars, id).receiveAttachmentPath = text(receiveAttachmentPath) || null
    },
  )
}
