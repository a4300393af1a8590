import type { Context } from 'hono'
import type { RequestFields } from './answers.ts'
import type { Account, Fleet } from './fleet/index.ts'

export type Handler = (request: RequestFields, account: Account, context: Context) => unknown
type PublicHandler = (request: RequestFields, context: Context) => unknown

/** Registers endpoints below "/pb". The return value of a handler becomes the `data` of the response. */
export interface Endpoints {
  get(path: string, answer: Handler): void
  post(path: string, answer: Handler): void
  /** For requests without a login. */
  postPublic(path: string, answer: PublicHandler): void
}

/** A part of the API: creates its sample records and registers its endpoints. All areas share the fleet. */
export type Area = (endpoints: Endpoints, fleet: Fleet) => void
