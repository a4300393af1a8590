export * from './documents'
export * from './lists'
