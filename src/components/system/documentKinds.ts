import { reactive } from 'vue'
import { dataOrUndefined } from '../../api/request'
import { staff } from '../../api/shared'
import {
  type FileOperationRecord,
  type FileTemplateRecord,
  type MyReportRecord,
  txFileOperationInfo,
  txFileTemplateInfo,
} from '../../api/system'
import { ownCompany } from '../../app/account'
import { openScreen } from '../../app/navigation'
import {
  getApplicableDeptOptions,
  getApplicableVesselOptions,
  getFileChangeStatusOptions,
  getFileOperationStatusOptions,
  getShoreDeptFilterOptions,
  getShoreDeptOptions,
  getSystemFileVesselOptions,
  getUserVesselOptions,
} from '../../app/options'
import { permissionIf } from '../../app/permission'
import { byLanguage, t } from '../../i18n'
import { choices, loadOptions, option } from '../../utils/options'
import type { Query } from '../common/lists/usePagedList'
import { type FieldRow, fieldRow, filesRow, halfRows, yesOrNo } from '../common/rows/fields'
import type { DocumentKind, Step } from './DocumentList.vue'

/** Whether reports are filled in from a template. */
const isRunOptions = () =>
  choices({ 'systemModular.systenFile.yes': '2', 'systemModular.systenFile.no': '1' })

/** The templates in a folder. The query names the user's own company, even in a folder of another one. */
export function templatesIn(folderId: string, title = 'systemModular.systenFile.file') {
  const { compId } = ownCompany()
  return {
    title,
    load: txFileTemplateInfo.getFileTemplateInfoByPage,
    query: {
      compId,
      folderId,
      vesselId: '',
      deptId: '',
      searchKeyword: '',
      fileTemplateType: '',
      uploadStartTime: '',
      // The server spells it so.
      uploadEndtTime: '',
      orderColunm: '',
      order: '',
    },
    filters: { vesselId: getApplicableVesselOptions(compId), deptId: getApplicableDeptOptions(compId) },
    panel: {
      reloadsOnReset: true,
      picks: [
        { title: 'systemModular.systenFile.isRun', field: 'fileTemplateType', options: isRunOptions() },
      ],
      ranges: [
        { title: 'systemModular.systenFile.onLoadDate', from: 'uploadStartTime', to: 'uploadEndtTime' },
      ],
    },
    heading: (row) => row.templateName,
    rows: (row) => [
      fieldRow('systemModular.systenFile.changeTime', row.uploadDate),
      fieldRow('systemModular.systenFile.uploaderPeople', row.uploadUserName),
      fieldRow('systemModular.systenFile.process', row.reviewProcessNames),
      fieldRow('systemModular.systenFile.shipDept', row.deptVesselName),
      fieldRow('systemModular.systenFile.changeHistory', row.fileTemplateLogList?.length ?? 0, {
        onTap: () => openScreen('systemChangeHistory', { dataList: row.fileTemplateLogList ?? [] }),
      }),
    ],
    file: (row) => ({ id: row.filePathId, url: row.filePath }),
  } satisfies DocumentKind<FileTemplateRecord>
}

export const myReports = () =>
  ({
    title: 'systemModular.systemFunction.myForm',
    load: txFileOperationInfo.getMyReportByPage,
    query: {
      vesselId: '',
      deptId: '',
      statusFlag: '',
      fileTemplateType: '',
      searchKeyword: '',
      createStartDate: '',
      createEndDate: '',
    },
    panel: {
      reloadsOnReset: true,
      ranges: [
        {
          title: 'systemModular.systemFunction.lastFillingDate',
          from: 'createStartDate',
          to: 'createEndDate',
        },
      ],
    },
    heading: (row) => row.templateName,
    rows: (row) => [
      fieldRow('systemModular.systemFunction.shipDept', row.deptVesselName),
      fieldRow('systemModular.systemFunction.lastWritTime', row.lastFillDate),
      fieldRow('systemModular.systemFunction.lastChangeTime', row.lastReportDate),
      fieldRow('systemModular.systemFunction.writCycle', row.reportCycle),
    ],
    file: (row) => ({ id: row.filePathId, url: row.filePath }),
  }) satisfies DocumentKind<MyReportRecord>

/** The filter "all / pending / tracked", and a function that loads the totals shown in its last two options. */
function searchTypeFilter(load: DocumentKind<FileOperationRecord>['load'], all: string) {
  const totals = reactive<Record<string, number>>({ 1: 0, 2: 0 })
  let latestQuery: Query
  const optionWithTotal = (key: string, value: string) => ({
    get text() {
      return `${t(key)} (${totals[value]})`
    },
    value,
  })
  return {
    options: [
      ...choices({ 'wb.report.all': all }),
      optionWithTotal('wb.report.pending', '1'),
      optionWithTotal('cg.oilPurchase.track', '2'),
    ],
    loadTotals(query: Query) {
      latestQuery = query
      for (const searchType of Object.keys(totals))
        dataOrUndefined(load({ ...query, searchType })).then((page) => {
          if (page && query === latestQuery) totals[searchType] = Number(page.total ?? 0)
        })
    },
  }
}

/** The history of a document, and its attachments. */
const historyAndFiles = ({ operationHisResponseList, appendixId }: FileOperationRecord): FieldRow[] =>
  halfRows(
    fieldRow('systemModular.fileChange.history', operationHisResponseList?.length || '', {
      onTap: operationHisResponseList?.length
        ? () => openScreen('fileChangeHistory', { dataList: operationHisResponseList })
        : null,
    }),
    filesRow('systemModular.fileChange.file', appendixId),
  )
const state = (row: FileOperationRecord) => fieldRow('systemModular.fileChange.status', row.status)
const isOverdue = (row: FileOperationRecord) => row.statusFlag === '1001'

const receiptStep = ({ receiveHisList }: FileOperationRecord): Step => ({
  text: 'systemModular.fileChange.lookSituation',
  run: () => openScreen('fileLookSituation', { dataList: receiveHisList ?? [] }),
})
/** Returns no steps without a task: then this user can't approve the document, whatever its status. */
function approvalSteps({ taskId, vesselDepartmentName, fileName }: FileOperationRecord): Step[] {
  if (!taskId) return []
  const about = [vesselDepartmentName, fileName].filter(Boolean).join(byLanguage('，', ', '))
  return [
    { text: 'systemModular.fileChange.return', run: () => openScreen('ReturnReason', { taskId, about }) },
    { text: 'systemModular.fileChange.shenhe', run: () => openScreen('AuditOpinion', { taskId, about }) },
  ]
}

/** Changes to documents, which the office approves and sends to the ships. */
export function documentChanges() {
  const load = txFileOperationInfo.getFileOperationInfoWaitDealWithByPage
  const { options, loadTotals } = searchTypeFilter(load, '0')
  const steps: { [statusFlag: string]: (row: FileOperationRecord) => Step[] } = {
    1010: (row) => (permissionIf('IsmFileChangeApprove') ? approvalSteps(row) : []),
    1004: ({ id, templateId }) =>
      permissionIf('IsmFileChangeSend')
        ? [
            {
              text: 'systemModular.fileChange.send',
              question: 'systemModular.fileChange.isSureSend',
              send: () => txFileOperationInfo.sendShip({ id: templateId ?? '', opid: id ?? '' }),
              onSuccess: 'systemModular.fileChange.success',
            },
          ]
        : [],
    // "待接收" means that nobody has received it yet. Only the Chinese text shows it.
    1005: (row) => (row.status === '待接收' ? [] : [receiptStep(row)]),
    1006: (row) => [receiptStep(row)],
  }
  return {
    title: 'systemModular.fileChange.fileChange',
    load,
    query: {
      ...ownCompany(),
      searchType: '1',
      vesselId: '',
      deptId: '',
      statusFlag: '',
      createStartDate: '',
      createEndDate: '',
      fileTemplateType: '',
      searchKeyword: '',
    },
    filters: { searchType: options, vesselId: getUserVesselOptions() },
    panel: {
      reloadsOnReset: true,
      picks: [
        {
          title: 'finance.common.dept',
          field: 'deptId',
          options: loadOptions(
            () => staff.deptListByCompId(ownCompany()),
            (dept) => option(dept.deptName, dept.deptId),
          ),
        },
        {
          title: 'systemModular.fileChange.status',
          field: 'statusFlag',
          options: getFileChangeStatusOptions(),
        },
      ],
      ranges: [
        { title: 'systemModular.fileChange.changeTime', from: 'changeStartDate', to: 'changeEndDate' },
      ],
    },
    loadTotals,
    heading: (row) => row.fileName,
    rows: (row) => [
      fieldRow('systemModular.fileChange.shipDept', row.vesselDepartmentName),
      fieldRow('systemModular.fileChange.changeTime', row.uploadDate),
      ...halfRows(
        fieldRow('systemModular.fileChange.changePeople', row.creater),
        fieldRow('systemModular.fileChange.isRun', yesOrNo(row.fileReportTypeName === '操作文档')),
      ),
      ...historyAndFiles(row),
    ],
    state,
    steps: (row) => steps[row.statusFlag ?? '']?.(row) ?? [],
    file: (row) => ({ id: row.filePathId, url: row.filePath }),
  } satisfies DocumentKind<FileOperationRecord>
}

/** Overdue reports. The user can send a reminder to those who have to fill one in. */
export const overdueReports = () =>
  ({
    title: 'systemModular.systemFunction.warn',
    load: txFileOperationInfo.getFileOperationInfoWarnByPage,
    query: {
      vesselId: '',
      deptId: '',
      createStartDate: '',
      createEndDate: '',
      orderColunm: '',
      order: '',
      searchKeyword: '',
    },
    filters: {
      vesselId: getSystemFileVesselOptions(),
      deptId: getShoreDeptFilterOptions(ownCompany().compId),
    },
    panel: {
      reloadsOnReset: true,
      ranges: [
        { title: 'systemModular.systemFunction.writeDate', from: 'createStartDate', to: 'createEndDate' },
      ],
    },
    heading: (row) => row.fileName,
    rows: (row) => [
      ...halfRows(
        fieldRow('systemModular.systemFunction.shipDepts', row.vesselDepartmentName),
        fieldRow('systemModular.systemFunction.reportCycle', row.cycleNumName),
      ),
      fieldRow('systemModular.systemFunction.lastWritTime', row.lastReportDate),
      fieldRow('systemModular.systemFunction.writPeople', row.creater),
    ],
    steps: ({ id }) => [
      {
        text: 'systemModular.systemFunction.urging',
        question: 'systemModular.systemFunction.isSureUrging',
        send: () => txFileOperationInfo.promptFillOperation({ id: id ?? '' }),
        onSuccess: 'systemModular.systemFunction.success',
        onRejected: 'systemModular.systemFunction.faile',
        isRepeatable: true,
      },
    ],
    isOverdue,
    file: (row) => ({ id: row.filePathId }),
  }) satisfies DocumentKind<FileOperationRecord>

/** Reports that ships and the office exchange: they are received, approved and archived. */
export function circulation() {
  const { compId } = ownCompany()
  const load = txFileOperationInfo.selectFileOperationChangeInfoByPage
  const { options, loadTotals } = searchTypeFilter(load, '')
  const steps: { [statusFlag: string]: (row: FileOperationRecord) => Step[] } = {
    1010: approvalSteps,
    1007: ({ id }) => [
      {
        text: 'systemModular.systemFunction.save',
        question: 'systemModular.systemFunction.isSureSave',
        send: () => txFileOperationInfo.archive({ id: id ?? '' }),
        onSuccess: 'systemModular.systemFunction.successSave',
        onRejected: 'systemModular.systemFunction.faileSave',
      },
    ],
    1005: ({ id }) => [
      {
        text: 'systemModular.systemFunction.recive',
        question: 'systemModular.systemFunction.isSureReceive',
        send: () => txFileOperationInfo.receive({ id: id ?? '' }),
        onSuccess: 'systemModular.systemFunction.successReceive',
        onRejected: 'systemModular.systemFunction.faileReceive',
      },
    ],
  }
  return {
    title: 'systemModular.systemFunction.roamForm',
    load,
    query: {
      searchType: '1',
      vesselId: '',
      deptId: '',
      statusFlag: '',
      fileTemplateType: '',
      createStartDate: '',
      createEndDate: '',
      searchKeyword: '',
    },
    filters: { searchType: options, vesselId: getApplicableVesselOptions(compId) },
    panel: {
      reloadsOnReset: true,
      picks: [
        {
          title: 'systemModular.systemFunction.applicableDept',
          field: 'deptId',
          options: getShoreDeptOptions(compId),
        },
        {
          title: 'systemModular.fileChange.status',
          field: 'statusFlag',
          options: getFileOperationStatusOptions(),
        },
        { title: 'systemModular.systemFunction.isRun', field: 'fileTemplateType', options: isRunOptions() },
      ],
      ranges: [
        { title: 'systemModular.systemFunction.createdDate', from: 'createStartDate', to: 'createEndDate' },
      ],
    },
    loadTotals,
    heading: (row) => row.fileName,
    rows: (row) => [
      ...halfRows(
        fieldRow('systemModular.systemFunction.shipDepts', row.vesselDepartmentName),
        fieldRow('systemModular.systemFunction.sponsor', row.creater),
      ),
      fieldRow('systemModular.systemFunction.createTime', row.uploadDate),
      fieldRow('systemModular.systemFunction.lastWriteTime', row.lastReportDate),
      ...historyAndFiles(row),
    ],
    state,
    steps: (row) => [
      ...(steps[row.statusFlag ?? '']?.(row) ?? []),
      ...(row.receiveHisList ? [receiptStep(row)] : []),
    ],
    isOverdue,
    // Files in force (1003) and archived ones (1008) can't be opened from here.
    file: (row) => ({ id: ['1003', '1008'].includes(row.statusFlag ?? '') ? '' : row.filePathId }),
  } satisfies DocumentKind<FileOperationRecord>
}
