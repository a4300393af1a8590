export * from './depts'
export * from './entries'
export * from './ships'
export * from './statuses'
