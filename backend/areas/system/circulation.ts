import { ApiError, byId, equals, notAfter, notBefore, pageOf, text } from '../../answers.ts'
import type { Area } from '../../area.ts'
import { dateInDays, timeHoursAgo } from '../../dates.ts'
import type { Account } from '../../fleet/index.ts'
import { type State, state } from '../../states.ts'
import { bilingual, colon } from '../../words.ts'
import { newArchive } from './archive.ts'
import { fileStates } from './lookups.ts'

interface Operation {
  id: string
  fileName: string
  /** The ship or department that it is for; a change is for all of them. */
  ownerId: string
  statusFlag: string
  status: string
  /** The change that a report has come with. */
  changeId?: string
  receiveHisList?: { ownerId: string; deptVesselName: string; status: string; updateDate: string }[]
  operationHisResponseList: object[]
  [field: string]: unknown
}

const names = [
  bilingual('船舶应急部署表', 'Muster list'),
  bilingual('封闭处所进入许可证', 'Permit to enter enclosed spaces'),
  bilingual('热工作业许可证', 'Hot work permit'),
  bilingual('防台风措施检查表', 'Typhoon precautions checklist'),
  bilingual('压载水管理记录', 'Ballast water management record'),
  bilingual(
    '船岸应急联系程序及年度联合演习评估报告（含附录一至附录四）',
    'Ship and shore emergency contact procedure with the assessment of the yearly joint drill (appendices 1 to 4)',
  ),
  bilingual('引航员登离船检查表', 'Pilot transfer checklist'),
]

/** The documents of the safety management system on their way between office and ships. */
export const circulation: Area = (endpoints, fleet) => {
  const { company, ships, files, workflow, person, officer, messages } = fleet
  const { overdue, approving, sending, receiving, received, archiving, archived, effective } = fileStates
  const archive = newArchive(fleet)
  const office = person('gaomingyuan')

  const note = (by: Account, operateHis: string, hoursAgo = 0) => ({
    dealMsg: '',
    operateHis,
    operateUserName: by.signature,
    operateDate: timeHoursAgo(hoursAgo),
  })
  /** The client knows one of these words, so that it stays as it is. */
  const standing = ({ statusFlag, status, statusEn }: State) => ({
    statusFlag,
    status: statusFlag === receiving.statusFlag ? status : bilingual(status, statusEn),
  })
  const enter = (operation: Operation, now: State) => Object.assign(operation, standing(now))

  function write(id: string, index: number, now: State, more: object = {}): Operation {
    const fileName = names[index % names.length]
    return {
      id,
      templateId: `template-${index % names.length}`,
      fileName,
      ownerId: '',
      vesselDepartmentName: bilingual('全部船舶', 'All vessels'),
      uploadDate: timeHoursAgo(5 + 70 * index),
      creater: office.staffName,
      fileReportTypeName: index % 3 ? '操作文档' : '管理文档',
      lastReportDate: dateInDays(-35 - index),
      cycleNumName: bilingual('每月', 'Monthly'),
      ...standing(now),
      operationHisResponseList:
        index % 4 === 3 ? [] : [note(office, bilingual('提交', 'Submitted'), 5 + 70 * index)],
      appendixId:
        index % 2
          ? ''
          : files.samples(
              bilingual('修改说明.doc', 'Reasons.doc'),
              bilingual('对照表.xls', 'Comparison.xls'),
            ),
      filePathId: files.samples(`${fileName}.pdf`),
      filePath: '',
      ...more,
    }
  }

  const receipt = (now: State, hoursAgo?: number) =>
    ships.map((ship) => ({
      ownerId: ship.vesselId,
      deptVesselName: ship.vesselName,
      status: standing(now).status,
      updateDate: hoursAgo === undefined ? '' : timeHoursAgo(hoursAgo),
    }))
  const changes = [approving, sending, approving, receiving, received, effective, overdue].map((now, index) =>
    write(`change-${index}`, index, now),
  )
  changes[3].receiveHisList = receipt(receiving)
  changes[4].receiveHisList = receipt(received, 200)
  for (let index = changes.length; index < 24; index++)
    changes.push(write(`change-${index}`, index, effective, { creater: index % 5 ? office.staffName : null }))

  const aboard = (index: number, now: State, more: object = {}) => {
    const ship = ships[index % 3]
    return write(`report-${index}`, index, now, {
      ownerId: ship.vesselId,
      vesselDepartmentName: ship.vesselName,
      ...more,
    })
  }
  const reports = [receiving, archiving, approving, overdue, archived, effective].map((now, index) =>
    aboard(index, now),
  )
  for (let index = reports.length; index < 15; index++) reports.push(aboard(index, archived))
  const late = Array.from({ length: 13 }, (_, index) =>
    aboard(index, index < 4 ? overdue : receiving, {
      id: `late-${index}`,
      creater: officer(ships[index % 3].vesselId, index % 2 ? 'chiefEngineer' : 'captain').staffName,
      ...(index === 2 && { filePathId: '', lastReportDate: '' }),
    }),
  )

  /** What has to be approved. The first is the technical manager's to decide. */
  for (const [operation, after, steps, businessKey] of [
    [changes[0], sending, ['chenlixin'], 'ism-file-circulation'],
    [changes[2], sending, ['gaomingyuan'], 'ism-file-change'],
    [reports[2], archiving, ['chenlixin'], 'ism-file-report'],
  ] as const) {
    operation.id = businessKey
    workflow.start({
      businessKey,
      businessCode: 'ISM-FILE-CIRCULATION',
      title: bilingual('体系文件', 'System document'),
      content: () => `${operation.vesselDepartmentName}${colon}${operation.fileName}`,
      by: 'shenyuqing',
      steps: [...steps],
      hoursAgo: 6,
      moved: (now) => {
        if (now === 'approved') enter(operation, after)
        if (now === 'returned') enter(operation, state('1002', '已退回', 'Returned'))
      },
    })
  }

  /** Whether it is this user's turn. */
  const waitsFor = (account: Account) => (operation: Operation) => {
    const isOwn = account.ship ? account.ship.vesselId === operation.ownerId : false
    const turns: { [statusFlag: string]: boolean } = {
      [approving.statusFlag]: Boolean(workflow.taskFor(operation.id, account)),
      [sending.statusFlag]: !account.ship,
      [receiving.statusFlag]: isOwn,
      [archiving.statusFlag]: !account.ship,
    }
    return turns[operation.statusFlag] ?? false
  }
  const listed = (operations: Operation[], asked: Record<string, unknown>, account: Account) => {
    const isMine = waitsFor(account)
    const seen = operations.filter(
      ({ ownerId }) => !account.ship || !ownerId || ownerId === account.ship.vesselId,
    )
    const found = pageOf(seen, asked, {
      searchType: (one, wanted) => wanted === '0' || (wanted === '1') === isMine(one),
      vesselId: (one, wanted) => !one.ownerId || one.ownerId === wanted,
      deptId: equals('ownerId'),
      statusFlag: equals('statusFlag'),
      fileTemplateType: (one, wanted) => (wanted === '2') === (one.fileReportTypeName === '操作文档'),
      changeStartDate: notBefore('uploadDate'),
      changeEndDate: notAfter('uploadDate'),
      createStartDate: notBefore('uploadDate'),
      createEndDate: notAfter('uploadDate'),
    })
    const withTask = (one: Operation) => {
      const taskId = workflow.taskFor(one.id, account)
      // Only who decides is offered to.
      const isElsewhere = one.statusFlag === approving.statusFlag && !taskId
      return {
        ...one,
        taskId,
        ...(isElsewhere && { statusFlag: '1009', status: bilingual('审批中', 'In approval') }),
      }
    }
    return { ...found, records: found.records.map(withTask) }
  }

  endpoints.get('/txFileOperationInfo/query/getFileOperationInfoWaitDealWithByPage', (asked, account) =>
    listed(changes, asked, account),
  )
  endpoints.get('/txFileOperationInfo/query/selectFileOperationChangeInfoByPage', (asked, account) =>
    listed(reports, asked, account),
  )
  endpoints.get('/txFileOperationInfo/query/getFileOperationInfoWarnByPage', (asked, account) =>
    listed(late, { ...asked, searchType: '' }, account),
  )

  const at = (operations: Operation[], id: unknown, standing: State) => {
    const operation = byId(operations, id)
    if (operation.statusFlag !== standing.statusFlag) throw new ApiError('ISM_001', '文件状态已变更')
    return operation
  }
  endpoints.post('/txFileOperationInfo/api/sendShip', ({ id, opid }, account) => {
    const change = at(changes, opid, sending)
    if (change.templateId !== id) throw new ApiError('ISM_002', '模板不存在')
    enter(change, receiving).receiveHisList = receipt(receiving)
    change.operationHisResponseList.unshift(note(account, bilingual('发送', 'Sent')))
    const sent = ships.map((ship) => ({
      ...change,
      id: `${change.id}-${ship.vesselId}`,
      changeId: change.id,
      ownerId: ship.vesselId,
      vesselDepartmentName: ship.vesselName,
      uploadDate: timeHoursAgo(),
      operationHisResponseList: [...change.operationHisResponseList],
      receiveHisList: undefined,
    }))
    reports.unshift(...sent)
  })
  endpoints.post('/txFileOperationInfo/api/receive', ({ id }, account) => {
    const report = at(reports, id, receiving)
    enter(report, archiving)
    report.operationHisResponseList.unshift(note(account, bilingual('接收', 'Received')))
    const change = changes.find((one) => one.id === report.changeId)
    const mine = change?.receiveHisList?.find((one) => one.ownerId === report.ownerId)
    if (!change || !mine) return
    Object.assign(mine, { status: standing(received).status, updateDate: timeHoursAgo() })
    const isEverywhere = change.receiveHisList?.every((one) => one.updateDate)
    if (isEverywhere) enter(change, received)
    else change.status = bilingual('部分接收', 'Partly received')
  })
  endpoints.post('/txFileOperationInfo/api/archive', ({ id }, account) => {
    const report = at(reports, id, archiving)
    enter(report, archived)
    report.operationHisResponseList.unshift(note(account, bilingual('存档', 'Archived')))
    const { ownerId, fileName, operationHisResponseList, appendixId, filePathId } = report
    archive.put(ownerId, fileName, { operationHisResponseList, appendixId, filePathId })
  })
  endpoints.get('/txFileOperationInfo/query/promptFillOperation', ({ id }) => {
    const report = byId(late, id)
    const { username } = officer(report.ownerId, 'captain')
    messages.tell(username, {
      businessCode: 'ISM-FILE-CIRCULATION',
      businessId: report.id,
      messageTitle: bilingual('体系报表催办', 'Report overdue'),
      messageContent: `${report.vesselDepartmentName}${colon}${report.fileName}`,
    })
  })

  endpoints.get('/txFileArchiveInfo/query/getArchiveInfoShipDeptList', ({ compId }, account) =>
    archive.owners(account).slice(0, text(compId) === company.compId ? undefined : 2),
  )
  endpoints.get('/txFileArchiveInfo/query/getArchiveInfoByPage', archive.page)
}
