import type { Envelope, PageResult } from '../../api/request'
import { utils } from '../../utils'
import type { Query } from '../common/lists/usePagedList'

/** Asks for the pages of a list. Offline its first page is all that it has. */
export const pagesOf =
  <Row>(ask: (query: Query) => Promise<Envelope<PageResult<Row>>>) =>
  async (query: Query): Promise<Envelope<PageResult<Row>>> => {
    const answer = await ask(query)
    return utils.onlineStatus() ? answer : { ...answer, data: { ...answer.data, total: 0 } }
  }

/** Where a list may be cut, nothing says that it has come to its end. */
export const endText = () => (utils.onlineStatus() ? 'crewManage.message.finishedText' : '')
