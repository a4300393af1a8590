import { byId, from, matching, mentions, page, same, text, until } from '../../answers.ts'
import type { Area } from '../../area.ts'
import { day } from '../../dates.ts'
import type { Fleet } from '../../fleet/index.ts'

/** A circular notice as one of those who get it has it: each ship and each department ashore has a copy of its own. */
interface Notice {
  id: string
  /** The ship or the department. */
  vesselDeptId: string
  theme: string
  circularCode: string
  typeId: string
  circularTypeName: string
  deptName: string
  dateOfIssue: string
  validityPeriod: string
  remarks: string
  /** Asks for proof of study before it can be received. */
  learnFeedback: boolean
  statusId: string
  status: string
  attachmentPath: string
  receiveAttachmentPath: string | null
}

const categories = [
  { id: 'safety', parameterValue: '安全通函', parameterValueEn: 'Safety circular' },
  { id: 'technical', parameterValue: '技术通函', parameterValueEn: 'Technical circular' },
  { id: 'crew', parameterValue: '船员通知', parameterValueEn: 'Crew notice' },
]

const statuses = { waiting: ['1', '待接收'], received: ['2', '已接收'], returned: ['0', '已退回'] } as const
type Status = keyof typeof statuses
const standing = (status: Status) => {
  const [statusId, words] = statuses[status]
  return { statusId, status: words }
}

const samples: [theme: string, typeId: string, deptName: string, status: Status, learnFeedback?: boolean][] =
  [
    ['关于加强台风季节船舶防抗台工作的通知', 'safety', '航运部', 'waiting', true],
    ['主机滑油消耗异常情况的技术通报', 'technical', '技术部', 'waiting'],
    ['进入封闭处所作业安全要求', 'safety', '航运部', 'waiting', true],
    ['关于开展船舶防污染专项自查的通知', 'safety', '技术部', 'received', true],
    ['船员换班及体检安排', 'crew', '船员部', 'received'],
    ['低硫燃油转换操作规程修订', 'technical', '技术部', 'received'],
    ['舷梯与引水梯系固检查要求', 'safety', '航运部', 'returned'],
    ['关于更新船员适任证书信息的通知', 'crew', '船员部', 'received'],
    ['压载水处理装置滤器清洗周期调整', 'technical', '技术部', 'received'],
    ['冬季航行防冻防滑注意事项', 'safety', '航运部', 'received'],
    ['应急消防泵月度效用试验要求', 'technical', '技术部', 'received'],
    ['关于规范船员伙食账目的通知', 'crew', '船员部', 'received'],
    ['锚泊值班与走锚预防', 'safety', '航运部', 'received'],
  ]

const newNotices = (files: Fleet['files']) =>
  samples.map(([theme, typeId, deptName, status, learnFeedback = false], index) => {
    const number = String(samples.length - index).padStart(3, '0')
    return {
      theme,
      circularCode: `TH-${day(-9 * index).slice(0, 4)}-${number}`,
      typeId,
      circularTypeName: categories.find((one) => one.id === typeId)?.parameterValue ?? '',
      deptName,
      dateOfIssue: day(-9 * index),
      validityPeriod: day(180 - 9 * index),
      remarks: index % 3 ? '' : '请组织全体人员学习，并按要求反馈。',
      learnFeedback,
      ...standing(status),
      attachmentPath: files.samples(`${theme}.pdf`, '附表.xls', '示例照片.png'),
      receiveAttachmentPath: learnFeedback && status === 'received' ? files.samples('学习签到.png') : null,
    }
  })

const filters = {
  typeId: same('typeId'),
  vesselDeptId: same('vesselDeptId'),
  startDate: from('dateOfIssue'),
  endDate: until('dateOfIssue'),
  searchKeyword: mentions('theme', 'circularCode'),
}

/** Circular notices and their receipt. */
export const notices: Area = (endpoints, { ships, depts, staff, files, tasks, messages }) => {
  const receivers = [...ships.map((ship) => ship.vesselId), ...depts.map((dept) => dept.deptId)]
  const sent = newNotices(files)
  const circulars: Notice[] = receivers.flatMap((vesselDeptId) =>
    sent.map((notice, index) => ({ ...notice, id: `${vesselDeptId}-notice-${index + 1}`, vesselDeptId })),
  )

  for (const { username, ship, dept } of staff) {
    const own = circulars.filter((one) => one.vesselDeptId === (ship?.vesselId ?? dept.deptId))
    for (const { id, theme, deptName, dateOfIssue } of own.filter((one) => one.statusId === '1')) {
      const hoursAgo = (Date.parse(day()) - Date.parse(dateOfIssue)) / 3_600_000
      const matter = { businessId: id, messageTitle: theme, messageContent: `${deptName}发布`, hoursAgo }
      tasks.give(username, { businessCode: 'CIRCULAR-MANAGEMENT-RECEIVE', ...matter })
      messages.tell(username, { businessCode: 'CIRCULAR-MANAGEMENT-POSTED', ...matter })
    }
  }

  endpoints.get('/newsParameterCompany/query/getParameterCompanyCircularCategory', () => categories)
  endpoints.get('/txCircularManagementReceive/query/queryCircularManagementReceiveList', (asked) =>
    page(circulars, asked, { ...filters, statusId: same('statusId') }),
  )
  endpoints.get('/txCircularManagementReceive/query/status/group/numbers', (asked) => {
    const found = matching(circulars, asked, filters)
    const count = (status: Status) => found.filter((one) => one.statusId === statuses[status][0]).length
    return {
      map: { 'Wait Receive': count('waiting'), Received: count('received'), Returned: count('returned') },
    }
  })
  endpoints.get('/txCircularManagementReceive/query/getReceiveDetail', ({ id }) => byId(circulars, id))
  endpoints.post('/txCircularManagementReceive/api/receiveInfos', ({ id }) => {
    Object.assign(byId(circulars, id), standing('received'))
    tasks.settle(text(id))
  })
  endpoints.post(
    '/txCircularManagementReceive/api/saveCircularManagementInfo',
    ({ id, receiveAttachmentPath }) => {
      byId(circulars, id).receiveAttachmentPath = text(receiveAttachmentPath) || null
    },
  )
}
