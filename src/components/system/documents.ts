import { defineComponent, h } from 'vue'
import type { FileTemplateRecord } from '../../api/system'
import type { RouteName } from '../../routes'
import DocumentList, { type DocumentKind } from './DocumentList.vue'
import { circulation, documentChanges, myReports, overdueReports, templatesIn } from './documentKinds'

/** Calls `createKind` when the screen opens, since the result depends on the user and the language. */
const defineDocumentList = <Row>(createKind: () => DocumentKind<Row>, keepAliveFor?: RouteName[]) =>
  defineComponent({
    keepAliveFor,
    setup() {
      const kind = createKind()
      return () => h(DocumentList<Row>, { kind })
    },
  })

export const systemMyForm = defineDocumentList(myReports)
export const fileChangeList = defineDocumentList(documentChanges, ['fileChangeHistory', 'fileLookSituation'])
export const systemWran = defineDocumentList(overdueReports)
export const systemCirculation = defineDocumentList(circulation, ['fileChangeHistory'])

export const systemFileList = defineComponent({
  requiredArgs: ['id'],
  props: { id: { type: String, required: true }, newName: String },
  setup({ id, newName }) {
    const kind = templatesIn(id, newName)
    return () => h(DocumentList<FileTemplateRecord>, { kind })
  },
})
