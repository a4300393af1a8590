import { defineComponent, h, type PropType } from 'vue'
import { rowsOf } from '../../api/request'
import type { FileOperationHistoryRow, FileTemplateChangeRow } from '../../api/system'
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
  heading: (row) => ({ label: 'systemModular.systenFile.fileName', value: row.templateName }),
  rows: (row) => [
    { label: 'systemModular.systenFile.changePeople', value: row.modifyUserName },
    { label: 'systemModular.systenFile.changeDate', value: row.modifyDate },
    { label: 'crewManage.common.file', files: row.appendix, value: row.appendixSize ?? 0 },
  ],
})

const operations = (title: string, opinion: string) =>
  historyOf<FileOperationHistoryRow>({
    title,
    heading: (row) => ({ label: opinion, value: row.dealMsg }),
    rows: (row) => [
      { label: 'systemModular.fileChange.operationHistory', value: row.operateHis },
      { label: 'systemModular.fileChange.operationPeople', value: row.operateUserName },
      { label: 'systemModular.fileChange.operationTime', value: row.operateDate },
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
