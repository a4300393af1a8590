export * from './company'
export * from './ships'
export * from './statuses'
