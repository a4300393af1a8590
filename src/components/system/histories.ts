import { defineComponent, h, type PropType } from 'vue'
import { rowsOf } from '../../api/request'
import type { FileOperationHistoryRow, FileTemplateChangeRow } from '../../api/system'
import { attached, fact } from '../common/rows/fields'
import EntryList, { type EntryKind } from './EntryList.vue'

/** These screens are handed what they show. */
const historyOf = <Entry>(kind: EntryKind<Entry>) =>
  defineComponent({
    needs: ['dataList'],
    props: { dataList: { type: Array as PropType<Entry[]>, required: true } },
    render() {
      return h(EntryList<Entry>, { kind, entries: rowsOf(this.dataList) })
    },
  })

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
