export * from './documents'
export {
  inventoryVerification,
  MaterialApply,
  MaterialInStore,
  MaterialInventoryVerification,
  SparesApply,
  SparesInStore,
} from './lists'
export { default as MaterialApplyDetail } from './MaterialApplyDetail.vue'
export { default as MaterialInventoryStatistics } from './MaterialInventoryStatistics.vue'
export * from './menus'
export { default as SparesApplyAdd } from './SparesApplyAdd.vue'
export { default as SparesApplyDetail } from './SparesApplyDetail.vue'
export { default as SparesApplyEdit } from './SparesApplyEdit.vue'
export { default as SparesInStoreDetail } from './SparesInStoreDetail.vue'
export { default as SparesInStoreEdit } from './SparesInStoreEdit.vue'
export { default as SparesStatistics } from './SparesStatistics.vue'
export * from './stockLists'
