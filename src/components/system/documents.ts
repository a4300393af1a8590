import { defineComponent, h } from 'vue'
import type { FileTemplateRecord } from '../../api/system'
import type { RouteName } from '../../routes'
import DocumentList, { type DocumentKind } from './DocumentList.vue'
import { changes, circulation, myReports, templatesIn, warnings } from './documentKinds'

/** The kind is made when the screen opens: it depends on the user and the language. */
const listOfKind = <Row>(kind: () => DocumentKind<Row>, keepAliveFor?: RouteName[]) =>
  defineComponent({
    keepAliveFor,
    setup() {
      const made = kind()
      return () => h(DocumentList<Row>, { kind: made })
    },
  })

export const systemMyForm = listOfKind(myReports)
export const fileChangeList = listOfKind(changes, ['fileChangeHistory', 'fileLookSituation'])
export const systemWran = listOfKind(warnings)
export const systemCirculation = listOfKind(circulation, ['fileChangeHistory'])

export const systemFileList = defineComponent({
  requiredArgs: ['id'],
  props: { id: { type: String, required: true }, newName: String },
  setup({ id, newName }) {
    const kind = templatesIn(id, newName)
    return () => h(DocumentList<FileTemplateRecord>, { kind })
  },
})
