import { decisions } from './decisions.ts'
import { histories } from './histories.ts'
import { login } from './login.ts'
import { lookups } from './lookups.ts'
import { people } from './people.ts'
import { serviceProviders } from './providers.ts'
import { stores } from './stores.ts'

export const common = [login, people, lookups, stores, serviceProviders, histories, decisions]
