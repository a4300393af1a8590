import type { FileOperationHistoryRow, FileTemplateChangeRow } from '../../api/system'
import { defineScreen } from '../common/frames/defineScreen'
import { fieldRow, filesRow } from '../common/rows/fields'
import EntryList, { type EntryKind } from './EntryList.vue'

const defineHistory = <Entry>(kind: EntryKind<Entry>) => defineScreen(EntryList<Entry>, { kind })

export const systemChangeHistory = defineHistory<FileTemplateChangeRow>({
  title: 'systemModular.systenFile.changeHistory',
  heading: (row) => fieldRow('systemModular.systenFile.fileName', row.templateName),
  rows: (row) => [
    fieldRow('systemModular.systenFile.changePeople', row.modifyUserName),
    fieldRow('systemModular.systenFile.changeDate', row.modifyDate),
    filesRow('crewManage.common.file', row.appendix, { count: row.appendixSize ?? 0 }),
  ],
})

const defineOperationHistory = (title: string, opinion: string) =>
  defineHistory<FileOperationHistoryRow>({
    title,
    heading: (row) => fieldRow(opinion, row.dealMsg),
    rows: (row) => [
      fieldRow('systemModular.fileChange.operationHistory', row.operateHis),
      fieldRow('systemModular.fileChange.operationPeople', row.operateUserName),
      fieldRow('systemModular.fileChange.operationTime', row.operateDate),
    ],
  })
export const examineHistory = defineOperationHistory(
  'systemModular.systemFunction.examineHistory',
  'systemModular.systemFunction.examineOpinion',
)
export const fileChangeHistory = defineOperationHistory(
  'systemModular.systenFile.history',
  'systemModular.fileChange.opinion',
)
