import type { Context } from 'hono'
import type { RequestFields } from './answers.ts'
import type { Account, Fleet } from './fleet/index.ts'

export type Handler = (asked: RequestFields, account: Account, context: Context) => unknown
type PublicHandler = (asked: RequestFields, context: Context) => unknown

/** What an area registers its endpoints with. What a function gives back becomes the `data` of the answer. */
export interface Endpoints {
  get(path: string, answer: Handler): void
  post(path: string, answer: Handler): void
  /** Takes a POST without a login. */
  postOpen(path: string, answer: PublicHandler): void
}

/** A part of the API: registers its endpoints, over the fleet that all areas share and sample records of its own. */
export type Area = (endpoints: Endpoints, fleet: Fleet) => void
