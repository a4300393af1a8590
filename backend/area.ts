import type { Context } from 'hono'
import type { Asked } from './answers.ts'
import type { Account, Fleet } from './fleet/index.ts'

export type Answer = (asked: Asked, account: Account, context: Context) => unknown
type OpenAnswer = (asked: Asked, context: Context) => unknown

/** What an area registers its endpoints with. What a function gives back becomes the `data` of the answer. */
export interface Endpoints {
  get(path: string, answer: Answer): void
  post(path: string, answer: Answer): void
  /** Takes a POST without a login. */
  postOpen(path: string, answer: OpenAnswer): void
}

/** A part of the API: registers its endpoints, over the fleet that all areas share and sample records of its own. */
export type Area = (endpoints: Endpoints, fleet: Fleet) => void
