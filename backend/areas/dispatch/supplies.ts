import type { Area } from '../../area.ts'
import { state, word } from '../../states.ts'

const states = [
  state('1', '待初审', 'To be reviewed'),
  state('2', '审核中', 'In approval'),
  state('3', '已退回', 'Returned'),
  state('4', '已批准', 'Approved'),
]

/** The ships' applications for charts and nautical books. */
export const supplies: Area = (endpoints) => {
  endpoints.get('/navigationApplyPur/query/getStatusListBy', () => states.map(word))
}
