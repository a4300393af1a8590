import type { FileOperationHistoryRow, FileTemplateChangeRow } from '../../api/system'
import { screenOf } from '../common/frames/screenOf'
import { attached, fact } from '../common/rows/fields'
import EntryList, { type EntryKind } from './EntryList.vue'

const historyOf = <Entry>(kind: EntryKind<Entry>) => screenOf(EntryList<Entry>, { kind })

export const systemChangeHistory = historyOf<FileTemplateChangeRow>({
  title: 'systemModular.systenFile.changeHistory',
  heading: (row) => fact('systemModular.systenFile.fileName', row.templateName),
  rows: (row) => [
    fact('systemModular.systenFile.changePeople', row.modifyUserName),
    fact('systemModular.systenFile.changeDate', row.modifyDate),
    attached('crewManage.common.file', row.appendix, { count: row.appendixSize ?? 0 }),
  ],
})

const operations = (title: string, opinion: string) =>
  historyOf<FileOperationHistoryRow>({
    title,
    heading: (row) => fact(opinion, row.dealMsg),
    rows: (row) => [
      fact('systemModular.fileChange.operationHistory', row.operateHis),
      fact('systemModular.fileChange.operationPeople', row.operateUserName),
      fact('systemModular.fileChange.operationTime', row.operateDate),
    ],
  })
export const examineHistory = operations(
  'systemModular.systemFunction.examineHistory',
  'systemModular.systemFunction.examineOpinion',
)
export const fileChangeHistory = operations(
  'systemModular.systenFile.history',
  'systemModular.fileChange.opinion',
)
