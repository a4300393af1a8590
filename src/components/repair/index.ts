// There are two sets of screens for the same repair documents:
// - The menu `RepairHome` leads to `dataList` and to the forms `applyForm`, `acceptanceCheckForm` and `engineeringForm`.
//   Their code calls a document a bill (`useBill.ts`, `BillPage.vue`).
// - `voyageDocuments.ts`, `yardDocuments.ts` and `comparisons.ts` show the documents of the whole workflow for reading and
//   approval. Some open from tasks; their lists and `workflowMenus.ts` are only reached by their URLs.

export { default as acceptanceCheckForm } from './acceptanceCheckForm.vue'
export { default as applyForm } from './applyForm.vue'
export * from './billMenus'
export * from './comparisons'
export { default as dataList } from './dataList.vue'
export { default as engineeringForm } from './engineeringForm.vue'
export { default as equiStatistics } from './equiStatistics.vue'
export * from './feedbackLists'
export { default as plantRepairAcceptanceAdd } from './plantRepairAcceptanceAdd.vue'
export { default as QualityFeedbackDetail } from './QualityFeedbackDetail.vue'
export * from './quotationLists'
export { default as RepairHome } from './RepairHome.vue'
export { default as RepairSummarizeDetail } from './RepairSummarizeDetail.vue'
export { default as summaryRepaired } from './summaryRepaired.vue'
export { default as unitsStatistics } from './unitsStatistics.vue'
export * from './voyageDocuments'
export * from './voyageLists'
export * from './workflowMenus'
export * from './yardDocuments'
export * from './yardLists'
