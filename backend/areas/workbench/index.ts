import { inbox } from './inbox.ts'
import { news } from './news.ts'
import { notices } from './notices.ts'

export const workbench = [inbox, notices, news]
