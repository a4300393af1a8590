export * from './documents'
export * from './lists'
export * from './menus'
export { default as RefuelList } from './RefuelList.vue'
