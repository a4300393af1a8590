import type { Area } from './answers.ts'
import { crew } from './crew.ts'
import { dispatch } from './dispatch.ts'
import { histories } from './histories.ts'
import { login } from './login.ts'
import { lookups } from './lookups.ts'
import { maintenance } from './maintenance.ts'
import { news } from './news.ts'
import { notices } from './notices.ts'
import { oil } from './oil.ts'
import { people } from './people.ts'
import { serviceProviders } from './providers.ts'
import { purchase } from './purchase.ts'
import { spares } from './spares.ts'
import { workbench } from './workbench.ts'
import { workflow } from './workflow.ts'

export const areas: Area[] = [
  login,
  people,
  lookups,
  serviceProviders,
  workbench,
  workflow,
  histories,
  notices,
  news,
  dispatch,
  purchase,
  crew,
  oil,
  spares,
  maintenance,
]
