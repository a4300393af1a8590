import { applications } from './applications.ts'
import { receipts } from './receipts.ts'

export const spares = [applications, receipts]
