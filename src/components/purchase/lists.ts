import { defineComponent, h } from 'vue'
import DocumentList from './DocumentList.vue'
import { documentKinds } from './documentKinds'

const listOf = (name: keyof typeof documentKinds) => {
  const kind = documentKinds[name]
  return defineComponent({ name, keptFor: [kind.detail], render: () => h(DocumentList, { kind }) })
}

export const OilPurchaseList = listOf('OilPurchaseList')
export const OilStatementList = listOf('OilStatementList')
export const sparePurchaseList = listOf('sparePurchaseList')
export const spareStatementList = listOf('spareStatementList')
export const materialPurchaseList = listOf('materialPurchaseList')
export const materialStatementList = listOf('materialStatementList')
export const voyagePurchaseList = listOf('voyagePurchaseList')
export const voyageStatementList = listOf('voyageStatementList')
