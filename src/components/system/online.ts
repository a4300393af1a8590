import type { Envelope, PageResult } from '../../api/request'
import { utils } from '../../utils'
import type { Query } from '../common/lists/usePagedList'

/** Wraps the request of a list: in offline mode, the list ends after its first page. */
export const onePageOffline =
  <Row>(load: (query: Query) => Promise<Envelope<PageResult<Row>>>) =>
  async (query: Query): Promise<Envelope<PageResult<Row>>> => {
    const answer = await load(query)
    return utils.onlineStatus() ? answer : { ...answer, data: { ...answer.data, total: 0 } }
  }

/** The text at the end of a list. In offline mode there is none, since the server may have more rows. */
export const endText = () => (utils.onlineStatus() ? 'crewManage.message.finishedText' : '')
