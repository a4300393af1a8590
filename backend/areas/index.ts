import { business } from './business/index.ts'
import { certificates } from './certificates/index.ts'
import { cloudDisk } from './cloudDisk/index.ts'
import { common } from './common/index.ts'
import { crew } from './crew/index.ts'
import { dispatch } from './dispatch/index.ts'
import { maintenance } from './maintenance/index.ts'
import { oil } from './oil/index.ts'
import { purchase } from './purchase/index.ts'
import { repair } from './repair/index.ts'
import { safety } from './safety/index.ts'
import { spares } from './spares/index.ts'
import { system } from './system/index.ts'
import { waste } from './waste/index.ts'
import { workbench } from './workbench/index.ts'

export const areas = [
  ...common,
  ...workbench,
  ...maintenance,
  ...spares,
  ...certificates,
  ...purchase,
  ...repair,
  ...crew,
  ...system,
  ...safety,
  ...dispatch,
  ...business,
  ...oil,
  ...waste,
  ...cloudDisk,
]
