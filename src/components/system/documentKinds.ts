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

/** Whether a report is filled in from a template. */
const runs = () => choices({ 'systemModular.systenFile.yes': '2', 'systemModular.systenFile.no': '1' })

/** The templates in a folder. They are those of the user's own company, whoever's folder it is. */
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
      resets: true,
      picks: [{ title: 'systemModular.systenFile.isRun', field: 'fileTemplateType', options: runs() }],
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
    file: (row) => ({ id: row.filePathId, address: row.filePath }),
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
      resets: true,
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
    file: (row) => ({ id: row.filePathId, address: row.filePath }),
  }) satisfies DocumentKind<MyReportRecord>

/** What waits for the user, what they follow, and all, with the numbers of the first two. */
function handling(ask: DocumentKind<FileOperationRecord>['load'], all: string) {
  const totals = reactive<Record<string, number>>({ 1: 0, 2: 0 })
  let latest: Query
  const counted = (key: string, value: string) => ({
    get text() {
      return `${t(key)} (${totals[value]})`
    },
    value,
  })
  return {
    options: [
      ...choices({ 'wb.report.all': all }),
      counted('wb.report.pending', '1'),
      counted('cg.oilPurchase.track', '2'),
    ],
    count(query: Query) {
      latest = query
      for (const searchType of Object.keys(totals))
        dataOrUndefined(ask({ ...query, searchType })).then((page) => {
          if (page && query === latest) totals[searchType] = Number(page.total ?? 0)
        })
    },
  }
}

/** What was done with a document, and its attachments. */
const traces = ({ operationHisResponseList, appendixId }: FileOperationRecord): FieldRow[] =>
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

const reception = ({ receiveHisList }: FileOperationRecord): Step => ({
  text: 'systemModular.fileChange.lookSituation',
  run: () => openScreen('fileLookSituation', { dataList: receiveHisList ?? [] }),
})
/** Whoever has no task for it has nothing to decide, whatever its state. */
function decisions({ taskId, vesselDepartmentName, fileName }: FileOperationRecord): Step[] {
  if (!taskId) return []
  const about = [vesselDepartmentName, fileName].filter(Boolean).join(byLanguage('，', ', '))
  return [
    { text: 'systemModular.fileChange.return', run: () => openScreen('ReturnReason', { taskId, about }) },
    { text: 'systemModular.fileChange.shenhe', run: () => openScreen('AuditOpinion', { taskId, about }) },
  ]
}

/** Changes to documents, which the office approves and sends to the ships. */
export function changes() {
  const ask = txFileOperationInfo.getFileOperationInfoWaitDealWithByPage
  const { options, count } = handling(ask, '0')
  const steps: { [statusFlag: string]: (row: FileOperationRecord) => Step[] } = {
    1010: (row) => (permissionIf('IsmFileChangeApprove') ? decisions(row) : []),
    1004: ({ id, templateId }) =>
      permissionIf('IsmFileChangeSend')
        ? [
            {
              text: 'systemModular.fileChange.send',
              asks: 'systemModular.fileChange.isSureSend',
              send: () => txFileOperationInfo.sendShip({ id: templateId ?? '', opid: id ?? '' }),
              onSuccess: 'systemModular.fileChange.success',
            },
          ]
        : [],
    // The server knows this state by its word.
    1005: (row) => (row.status === '待接收' ? [] : [reception(row)]),
    1006: (row) => [reception(row)],
  }
  return {
    title: 'systemModular.fileChange.fileChange',
    load: ask,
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
      resets: true,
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
    count,
    heading: (row) => row.fileName,
    rows: (row) => [
      fieldRow('systemModular.fileChange.shipDept', row.vesselDepartmentName),
      fieldRow('systemModular.fileChange.changeTime', row.uploadDate),
      ...halfRows(
        fieldRow('systemModular.fileChange.changePeople', row.creater),
        fieldRow('systemModular.fileChange.isRun', yesOrNo(row.fileReportTypeName === '操作文档')),
      ),
      ...traces(row),
    ],
    state,
    steps: (row) => steps[row.statusFlag ?? '']?.(row) ?? [],
    file: (row) => ({ id: row.filePathId, address: row.filePath }),
  } satisfies DocumentKind<FileOperationRecord>
}

/** Reports that are overdue. Whoever has to fill one in can be urged. */
export const warnings = () =>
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
      resets: true,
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
        asks: 'systemModular.systemFunction.isSureUrging',
        send: () => txFileOperationInfo.promptFillOperation({ id: id ?? '' }),
        onSuccess: 'systemModular.systemFunction.success',
        onRefused: 'systemModular.systemFunction.faile',
        repeats: true,
      },
    ],
    isOverdue,
    file: (row) => ({ id: row.filePathId }),
  }) satisfies DocumentKind<FileOperationRecord>

/** Reports on their way between ships and office: they are received, approved and archived. */
export function circulation() {
  const { compId } = ownCompany()
  const ask = txFileOperationInfo.selectFileOperationChangeInfoByPage
  const { options, count } = handling(ask, '')
  const steps: { [statusFlag: string]: (row: FileOperationRecord) => Step[] } = {
    1010: decisions,
    1007: ({ id }) => [
      {
        text: 'systemModular.systemFunction.save',
        asks: 'systemModular.systemFunction.isSureSave',
        send: () => txFileOperationInfo.archive({ id: id ?? '' }),
        onSuccess: 'systemModular.systemFunction.successSave',
        onRefused: 'systemModular.systemFunction.faileSave',
      },
    ],
    1005: ({ id }) => [
      {
        text: 'systemModular.systemFunction.recive',
        asks: 'systemModular.systemFunction.isSureReceive',
        send: () => txFileOperationInfo.receive({ id: id ?? '' }),
        onSuccess: 'systemModular.systemFunction.successReceive',
        onRefused: 'systemModular.systemFunction.faileReceive',
      },
    ],
  }
  return {
    title: 'systemModular.systemFunction.roamForm',
    load: ask,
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
      resets: true,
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
        { title: 'systemModular.systemFunction.isRun', field: 'fileTemplateType', options: runs() },
      ],
      ranges: [
        { title: 'systemModular.systemFunction.createdDate', from: 'createStartDate', to: 'createEndDate' },
      ],
    },
    count,
    heading: (row) => row.fileName,
    rows: (row) => [
      ...halfRows(
        fieldRow('systemModular.systemFunction.shipDepts', row.vesselDepartmentName),
        fieldRow('systemModular.systemFunction.sponsor', row.creater),
      ),
      fieldRow('systemModular.systemFunction.createTime', row.uploadDate),
      fieldRow('systemModular.systemFunction.lastWriteTime', row.lastReportDate),
      ...traces(row),
    ],
    state,
    steps: (row) => [
      ...(steps[row.statusFlag ?? '']?.(row) ?? []),
      ...(row.receiveHisList ? [reception(row)] : []),
    ],
    isOverdue,
    // What is in force or archived isn't opened from here.
    file: (row) => ({ id: ['1003', '1008'].includes(row.statusFlag ?? '') ? '' : row.filePathId }),
  } satisfies DocumentKind<FileOperationRecord>
}
