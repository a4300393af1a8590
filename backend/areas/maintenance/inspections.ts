import {
  byId,
  equals,
  filterRows,
  includesKeyword,
  notAfter,
  notBefore,
  pageOf,
  type RequestFields,
  rowsIn,
  text,
} from '../../answers.ts'
import type { Area } from '../../area.ts'
import { dateInDays, documentNumber } from '../../dates.ts'
import type { Account, Fleet } from '../../fleet/index.ts'
import { assertState } from '../../fleet/workflow.ts'
import { bilingual, colon } from '../../words.ts'

const templates = [
  {
    id: 'safety-month',
    templateName: bilingual('机舱月度安全检查', 'Monthly safety inspection of the engine room'),
    checkTypeCode: 'safety',
    deptId: 'engine',
  },
  {
    id: 'safety-boats',
    templateName: bilingual('救生设备周检', 'Weekly inspection of life-saving appliances'),
    checkTypeCode: 'safety',
    deptId: 'deck',
  },
  {
    id: 'pollution',
    templateName: bilingual('防污染设备检查', 'Inspection of pollution prevention equipment'),
    checkTypeCode: 'pollution',
    deptId: 'engine',
  },
  {
    id: 'hull-holds',
    templateName: bilingual('货舱水密检查', 'Weathertightness of the holds'),
    checkTypeCode: 'hull',
    deptId: 'deck',
  },
]

const checkTypes: Record<string, string> = {
  safety: bilingual('安全检查', 'Safety inspection'),
  pollution: bilingual('防污染检查', 'Pollution prevention inspection'),
  hull: bilingual('船体结构检查', 'Hull inspection'),
}

/** The checks of all templates, each with the remark if it has failed. */
const checks = [
  {
    checkTypeCode: '1',
    checkTypeName: bilingual('机舱', 'Engine room'),
    items: [
      [
        bilingual(
          '灭火器在位，压力正常，检查标签在有效期内',
          'Extinguishers in place, with pressure, their labels in date',
        ),
        bilingual(
          '机舱二层左舷 2 号灭火器压力偏低，已换上备用瓶，空瓶待到港后送检充装。',
          'Extinguisher 2 on the second deck, port side, has little pressure. A spare one is in its place; it will be filled in the next port.',
        ),
      ],
      [
        bilingual(
          '应急消防泵起动正常，出水压力达到要求',
          'Emergency fire pump starts and gives its pressure',
        ),
        bilingual('出水压力偏低，已申请更换叶轮。', 'The pressure is too low; a new impeller is requested.'),
      ],
    ],
  },
  {
    checkTypeCode: '2',
    checkTypeName: bilingual('甲板', 'Deck'),
    items: [
      [
        bilingual('舱口围板无裂纹，密封条完好', 'Hatch coamings without cracks, seals whole'),
        bilingual('2 号舱密封条老化，已申请更换。', 'The seal of hold 2 is worn; a new one is requested.'),
      ],
    ],
  },
]

interface State {
  status: string
  desk?: 'filler' | 'captain' | 'office'
  /** The code of the task. */
  businessCode: string
  /** The status of the task. It tells the client to open the form. */
  taskStatus?: 'RETURN' | 'TO_BE_MORE'
  title: string
}
const states: Record<string, State> = {
  '05': {
    status: bilingual('已保存，待提交', 'Saved, to be submitted'),
    desk: 'filler',
    businessCode: 'MAINTAIN-CHECKREPORT',
    taskStatus: 'TO_BE_MORE',
    title: bilingual('检查性报告待填写', 'Inspection report to be filled in'),
  },
  10: {
    status: bilingual('已提交，待确认', 'Submitted, to be confirmed'),
    desk: 'captain',
    businessCode: 'MAINTAIN-CHECKREPORT-CONFIRM',
    title: bilingual('检查性报告待确认', 'Inspection report to be confirmed'),
  },
  15: {
    status: bilingual('已确认，待提交', 'Confirmed, to be submitted'),
    desk: 'captain',
    businessCode: 'MAINTAIN-CHECKREPORT-SUBMIT',
    title: bilingual('检查性报告待提交岸基', 'Inspection report to be submitted ashore'),
  },
  20: {
    status: bilingual('已提交，待批复', 'Submitted, to be approved'),
    desk: 'office',
    businessCode: 'MAINTAIN-CHECKREPORT-REPLY',
    title: bilingual('检查性报告待批复', 'Inspection report awaits a reply'),
  },
  '06': {
    status: bilingual('已退回，待修改', 'Returned, to be modified'),
    desk: 'filler',
    businessCode: 'MAINTAIN-CHECKREPORT-EDIT',
    taskStatus: 'RETURN',
    title: bilingual('检查性报告待修改', 'Inspection report to be changed'),
  },
  60: {
    status: bilingual('已完成', 'Completed'),
    businessCode: 'MAINTAIN-CHECKREPORT-MSG',
    title: bilingual('检查性报告已批复', 'Inspection report replied to'),
  },
}

/** The samples for which there are tasks. */
const samplesWithTasks = [
  ['maintain-checkreport', '05'],
  ['maintain-checkreport-edit', '06'],
  ['maintain-checkreport-confirm', '10'],
  ['maintain-checkreport-submit', '15'],
  ['maintain-checkreport-reply', '20'],
  ['maintain-checkreport-msg', '60'],
]

/** The checks of a template, with sample answers if given. */
const checksOf = (templateId: string, answers?: { checker: Account; index: number }) =>
  checks.map(({ items, ...group }, index) => ({
    ...group,
    detailList: items.map(([checkContent, fault], item) => {
      const isChecked = answers && (answers.index + index + item) % 4 !== 3
      const checkResult = isChecked ? String((answers.index + item + 1) % 3) : ''
      const { role, staffId, staffName } = answers?.checker ?? {}
      return {
        id: `${templateId}-${group.checkTypeCode}-${item}`,
        checkContent,
        checkerStaffId: isChecked ? staffId : '',
        checkerDutyName: isChecked ? `${role?.roleName}  ${staffName}` : '',
        checkResult,
        remark: checkResult === '0' ? fault : null,
        appendixIds: '',
      }
    }),
  }))

function newReport({ ships, depts, officer, files }: Fleet, index: number) {
  const [id, statusFlag] = samplesWithTasks[index] ?? [`inspection-${index}`, index % 5 ? '60' : '20']
  const ship = ships[index < 14 ? 0 : index % ships.length]
  const template = templates[index % templates.length]
  const filler = officer(ship.vesselId, 'chiefEngineer')
  return {
    id,
    reportCode: documentNumber('JC', dateInDays(-1 - 4 * index), 96 - index),
    statusFlag,
    status: states[statusFlag].status,
    vesselId: ship.vesselId,
    vesselName: ship.vesselName,
    deptId: template.deptId,
    deptName: byId(depts, template.deptId, 'deptId').deptName,
    checkTypeCode: template.checkTypeCode,
    checkTypeName: checkTypes[template.checkTypeCode],
    templateId: template.id,
    templateName: template.templateName,
    fillerDutyId: filler.role.roleId,
    // Empty, so that the user has to fill it in.
    fillerDutyName: index === 0 ? '' : filler.signature,
    filler: filler.username,
    replyPerson: '',
    fillDate: dateInDays(-1 - 4 * index),
    checkDate: index === 0 ? '' : dateInDays(-2 - 4 * index),
    appendixIds:
      index % 3
        ? files.addSamples(
            bilingual('检查照片.png', 'Inspection.png'),
            bilingual('检查记录.pdf', 'Record.pdf'),
          )
        : '',
    detailInfoList: checksOf(template.id, { checker: filler, index }),
  }
}
type Report = ReturnType<typeof newReport>

/** Inspections by checklist. The ship fills them in, confirms and submits them, and the office replies. */
export const inspections: Area = (endpoints, fleet) => {
  const reports = Array.from({ length: 24 }, (_, index) => newReport(fleet, index))

  endpoints.get('/maintainCheckedTemplate/query/getTemplateDatas', (query) =>
    filterRows(templates, query, { checkTypeCode: equals('checkTypeCode'), deptId: equals('deptId') }),
  )
  endpoints.get('/maintainCheckedReport/query/getTemplateById', ({ templateId }) =>
    checksOf(byId(templates, templateId).id),
  )

  const assigneeOf = ({ statusFlag, vesselId, filler }: Report) =>
    ({ filler, captain: fleet.officer(vesselId, 'captain').username, office: 'chenlixin', nobody: '' })[
      states[statusFlag].desk ?? 'nobody'
    ]
  endpoints.get('/maintainCheckedReport/query/getPageByCondition', (query, account) => {
    const found = pageOf(reports, query, {
      vesselId: equals('vesselId'),
      searchType: (report) => assigneeOf(report) === account.username,
      checkTypeCode: equals('checkTypeCode'),
      statusFlag: equals('statusFlag'),
      fillerDutyId: equals('fillerDutyId'),
      fillStartDate: notBefore('fillDate'),
      fillEndDate: notAfter('fillDate'),
      searchKeyword: includesKeyword('reportCode'),
    })
    return { ...found, records: found.records.map(({ detailInfoList, ...report }) => report) }
  })
  endpoints.get('/maintainCheckedReport/query/getInfoById', ({ id }) => byId(reports, id))

  /** Changes the state and returns the content of the next task or message. */
  function setState(report: Report, statusFlag: string, hoursAgo?: number) {
    const { status, businessCode, title } = states[statusFlag]
    Object.assign(report, { statusFlag, status })
    const messageContent = `${report.vesselName}${colon}${report.templateName}`
    return { businessId: report.id, businessCode, messageTitle: title, messageContent, hoursAgo }
  }
  /** Changes the state and gives the next user a task. When the report is finished, its author gets a message. */
  function passOn(report: Report, statusFlag: string, hoursAgo?: number) {
    const item = setState(report, statusFlag, hoursAgo)
    const assignee = assigneeOf(report)
    fleet.workflow.assign(
      report.id,
      assignee ? { assignee, ...item, status: states[statusFlag].taskStatus } : undefined,
    )
    if (!assignee) fleet.messages.send(report.filler, item)
  }
  function returnReport(report: Report, account: Account, reason: string, hoursAgo?: number) {
    fleet.workflow.returnDocument(account, report.filler, setState(report, '06', hoursAgo), reason)
  }
  for (const [index, [id, statusFlag]] of samplesWithTasks.entries()) {
    const report = byId(reports, id)
    const captain = fleet.officer(report.vesselId, 'captain')
    const hoursAgo = 3 * index + 2
    if (statusFlag !== '06') passOn(report, statusFlag, hoursAgo)
    else returnReport(report, captain, bilingual('请补充检查照片', 'Please add photographs'), hoursAgo)
  }

  let lastAddedId = 0
  /**
   * Gives ids to new checks, and keeps the checks that other users have added since the client loaded the report.
   * `seen` is the last id that the client knows. The client sends it back.
   */
  function mergeAddedChecks(request: RequestFields, former: Report['detailInfoList']) {
    const groups = rowsIn<Report['detailInfoList'][number] & { seen?: number; isNewAdd?: boolean }>(
      request.detailInfoList,
    )
    for (const [groupIndex, group] of groups.entries()) {
      // Other users can't have added checks to a new group.
      const { detailList, isNewAdd, seen = isNewAdd ? lastAddedId : 0 } = group
      const others = rowsIn<(typeof detailList)[number]>(former[groupIndex]?.detailList)
      for (const check of detailList) check.id ||= `added-${++lastAddedId}`
      // For a check of the template, `Number` returns NaN, and the comparison is false.
      detailList.push(...others.filter(({ id }) => Number(id.replace('added-', '')) > seen))
      group.seen = lastAddedId
    }
  }
  endpoints.post('/maintainCheckedReport/api/saveOrSubmitReport', (body, account) => {
    let report = reports.find((report) => report.id === body.id)
    if (!report) {
      const reportCode = documentNumber('JC', dateInDays(), 73 + reports.length)
      const id = `inspection-${reports.length}`
      report = { ...newReport(fleet, 0), id, reportCode, filler: account.username }
      reports.unshift(report)
    }
    const { id, reportCode, statusFlag } = report
    assertState(statusFlag, '05', '06')
    mergeAddedChecks(body, body.templateId === report.templateId ? report.detailInfoList : [])
    const checkTypeName = checkTypes[text(body.checkTypeCode)] ?? body.checkTypeName
    Object.assign(report, body, { id, reportCode, checkTypeName, fillerDutyId: account.role.roleId })
    passOn(report, body.wetherSubmit === true ? '10' : '05')
    return id
  })

  /** Throws if the report is in another state. */
  function findInState(id: unknown, ...allowedStates: string[]) {
    const report = byId(reports, id)
    assertState(report.statusFlag, ...allowedStates)
    return report
  }
  endpoints.post('/maintainCheckedReport/api/confirmReport', ({ id }) => passOn(findInState(id, '10'), '15'))
  endpoints.post('/maintainCheckedReport/api/submitReportToLand', ({ id }) =>
    passOn(findInState(id, '15'), '20'),
  )
  // This endpoint returns code 200 for a failure, too. Only the message differs.
  endpoints.post('/maintainCheckedReport/api/replyReport', (body, _account, context) => {
    const report = byId(reports, body.id)
    const isDue = report.statusFlag === '20'
    if (isDue) passOn(report, '60')
    return context.json({ code: '200', data: null, message: isDue ? 'Success' : 'Fail' })
  })
  // The request doesn't contain the state. A ship account can't return a report that the office has.
  endpoints.post('/maintainCheckedReport/api/returnReport', ({ id, replyContent }, account) =>
    returnReport(findInState(id, '10', '15', ...(account.ship ? [] : ['20'])), account, text(replyContent)),
  )
}
