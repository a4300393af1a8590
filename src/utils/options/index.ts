export * from './company'
export * from './entries'
export * from './ships'
export * from './statuses'
