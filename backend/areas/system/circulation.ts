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
  /** The ship or department. Missing in changes, which are for all of them. */
  ownerId: string
  statusFlag: string
  status: string
  /** The change from which a report was created. */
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

/** Changes to system documents, which the office sends to the ships, and the ships' reports. */
export const circulation: Area = (endpoints, fleet) => {
  const { company, ships, files, workflow, person, officer, messages } = fleet
  const { overdue, approving, sending, receiving, received, archiving, archived, effective } = fileStates
  const archive = newArchive(fleet)
  const office = person('gaomingyuan')

  const newHistoryEntry = (account: Account, operateHis: string, hoursAgo = 0) => ({
    dealMsg: '',
    operateHis,
    operateUserName: account.signature,
    operateDate: timeHoursAgo(hoursAgo),
  })
  /** The client compares the name of one state, which therefore isn't bilingual. */
  const stateFields = ({ statusFlag, status, statusEn }: State) => ({
    statusFlag,
    status: statusFlag === receiving.statusFlag ? status : bilingual(status, statusEn),
  })
  const setState = (operation: Operation, state: State) => Object.assign(operation, stateFields(state))

  function newOperation(id: string, index: number, state: State, fields: object = {}): Operation {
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
      ...stateFields(state),
      operationHisResponseList:
        index % 4 === 3 ? [] : [newHistoryEntry(office, bilingual('提交', 'Submitted'), 5 + 70 * index)],
      appendixId:
        index % 2
          ? ''
          : files.addSamples(
              bilingual('修改说明.doc', 'Reasons.doc'),
              bilingual('对照表.xls', 'Comparison.xls'),
            ),
      filePathId: files.addSamples(`${fileName}.pdf`),
      filePath: '',
      ...fields,
    }
  }

  const newReceipts = (state: State, hoursAgo?: number) =>
    ships.map((ship) => ({
      ownerId: ship.vesselId,
      deptVesselName: ship.vesselName,
      status: stateFields(state).status,
      updateDate: hoursAgo === undefined ? '' : timeHoursAgo(hoursAgo),
    }))
  const changes = [approving, sending, approving, receiving, received, effective, overdue].map(
    (state, index) => newOperation(`change-${index}`, index, state),
  )
  changes[3].receiveHisList = newReceipts(receiving)
  changes[4].receiveHisList = newReceipts(received, 200)
  for (let index = changes.length; index < 24; index++)
    changes.push(
      newOperation(`change-${index}`, index, effective, { creater: index % 5 ? office.staffName : null }),
    )

  const newReport = (index: number, state: State, fields: object = {}) => {
    const ship = ships[index % 3]
    return newOperation(`report-${index}`, index, state, {
      ownerId: ship.vesselId,
      vesselDepartmentName: ship.vesselName,
      ...fields,
    })
  }
  const reports = [receiving, archiving, approving, overdue, archived, effective].map((state, index) =>
    newReport(index, state),
  )
  for (let index = reports.length; index < 15; index++) reports.push(newReport(index, archived))
  const overdueReports = Array.from({ length: 13 }, (_, index) =>
    newReport(index, index < 4 ? overdue : receiving, {
      id: `late-${index}`,
      creater: officer(ships[index % 3].vesselId, index % 2 ? 'chiefEngineer' : 'captain').staffName,
      ...(index === 2 && { filePathId: '', lastReportDate: '' }),
    }),
  )

  /** Starts the approvals. The technical manager approves the first one. */
  for (const [operation, stateAfterApproval, approvers, businessKey] of [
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
      applicant: 'shenyuqing',
      approvers: [...approvers],
      hoursAgo: 6,
      onStateChange: (documentState) => {
        if (documentState === 'approved') setState(operation, stateAfterApproval)
        if (documentState === 'returned') setState(operation, state('1002', '已退回', 'Returned'))
      },
    })
  }

  const isTaskOf = (account: Account) => (operation: Operation) => {
    const isOwn = account.ship ? account.ship.vesselId === operation.ownerId : false
    const isTaskInState: { [statusFlag: string]: boolean } = {
      [approving.statusFlag]: Boolean(workflow.taskFor(operation.id, account)),
      [sending.statusFlag]: !account.ship,
      [receiving.statusFlag]: isOwn,
      [archiving.statusFlag]: !account.ship,
    }
    return isTaskInState[operation.statusFlag] ?? false
  }
  const listPage = (operations: Operation[], request: Record<string, unknown>, account: Account) => {
    const isMine = isTaskOf(account)
    const visible = operations.filter(
      ({ ownerId }) => !account.ship || !ownerId || ownerId === account.ship.vesselId,
    )
    const found = pageOf(visible, request, {
      searchType: (operation, value) => value === '0' || (value === '1') === isMine(operation),
      vesselId: ({ ownerId }, value) => !ownerId || ownerId === value,
      deptId: equals('ownerId'),
      statusFlag: equals('statusFlag'),
      fileTemplateType: ({ fileReportTypeName }, value) =>
        (value === '2') === (fileReportTypeName === '操作文档'),
      changeStartDate: notBefore('uploadDate'),
      changeEndDate: notAfter('uploadDate'),
      createStartDate: notBefore('uploadDate'),
      createEndDate: notAfter('uploadDate'),
    })
    const withTask = (operation: Operation) => {
      const taskId = workflow.taskFor(operation.id, account)
      // The client offers the approval only for the state `approving`.
      const isWithOtherApprover = operation.statusFlag === approving.statusFlag && !taskId
      return {
        ...operation,
        taskId,
        ...(isWithOtherApprover && { statusFlag: '1009', status: bilingual('审批中', 'In approval') }),
      }
    }
    return { ...found, records: found.records.map(withTask) }
  }

  endpoints.get('/txFileOperationInfo/query/getFileOperationInfoWaitDealWithByPage', (query, account) =>
    listPage(changes, query, account),
  )
  endpoints.get('/txFileOperationInfo/query/selectFileOperationChangeInfoByPage', (query, account) =>
    listPage(reports, query, account),
  )
  endpoints.get('/txFileOperationInfo/query/getFileOperationInfoWarnByPage', (query, account) =>
    listPage(overdueReports, { ...query, searchType: '' }, account),
  )

  const findInState = (operations: Operation[], id: unknown, expectedState: State) => {
    const operation = byId(operations, id)
    if (operation.statusFlag !== expectedState.statusFlag) throw new ApiError('ISM_001', '文件状态已变更')
    return operation
  }
  endpoints.post('/txFileOperationInfo/api/sendShip', ({ id, opid }, account) => {
    const change = findInState(changes, opid, sending)
    if (change.templateId !== id) throw new ApiError('ISM_002', '模板不存在')
    setState(change, receiving).receiveHisList = newReceipts(receiving)
    change.operationHisResponseList.unshift(newHistoryEntry(account, bilingual('发送', 'Sent')))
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
    const report = findInState(reports, id, receiving)
    setState(report, archiving)
    report.operationHisResponseList.unshift(newHistoryEntry(account, bilingual('接收', 'Received')))
    const change = changes.find((change) => change.id === report.changeId)
    const receipt = change?.receiveHisList?.find((receipt) => receipt.ownerId === report.ownerId)
    if (!change || !receipt) return
    Object.assign(receipt, { status: stateFields(received).status, updateDate: timeHoursAgo() })
    const isReceivedByAll = change.receiveHisList?.every((receipt) => receipt.updateDate)
    if (isReceivedByAll) setState(change, received)
    else change.status = bilingual('部分接收', 'Partly received')
  })
  endpoints.post('/txFileOperationInfo/api/archive', ({ id }, account) => {
    const report = findInState(reports, id, archiving)
    setState(report, archived)
    report.operationHisResponseList.unshift(newHistoryEntry(account, bilingual('存档', 'Archived')))
    const { ownerId, fileName, operationHisResponseList, appendixId, filePathId } = report
    archive.addReport(ownerId, fileName, { operationHisResponseList, appendixId, filePathId })
  })
  endpoints.get('/txFileOperationInfo/query/promptFillOperation', ({ id }) => {
    const report = byId(overdueReports, id)
    const { username } = officer(report.ownerId, 'captain')
    messages.send(username, {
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
