import type { AxiosProgressEvent, AxiosRequestConfig } from 'axios'
import { startStallTimeout } from '../async'
import { isIphone, isNativeApp } from '../platform/nativeApp'

/** The bytes that a slow link still carries in a millisecond, though something else goes on beside them. */
const slowestBytesPerMs = 4

/** How long nothing may have been heard: a minute, and the time for as many bytes as come or go without a word. */
export const timeoutForSize = (untold = 0) => 60_000 + untold / slowestBytesPerMs

/** What a browser takes of a file ahead of the link. */
const browserBuffer = 1_000_000

/** What is sent or asked for, and how many bytes are to come, where that is known. */
export type SizedRequestConfig = AxiosRequestConfig & { size?: number }

/**
 * How long nothing may have been heard of it. A phone's container tells nothing of a file that it sends before it has
 * arrived, and an iPhone's nothing of one that it fetches.
 */
export function stallTimeoutOf({ data, responseType, size }: SizedRequestConfig) {
  if (isIphone && responseType === 'blob') return timeoutForSize(size || 10_000_000)
  const parts: unknown[] = data instanceof FormData ? [...data.values()] : [data]
  const sent = parts.reduce<number>((sum, part) => sum + (part instanceof File ? part.size : 0), 0)
  return timeoutForSize(isNativeApp ? sent : Math.min(sent, browserBuffer))
}

/** A request may take as long as it goes on. One that has stood still for too long is given up. */
export async function sendWithStallTimeout<Answer>(
  what: SizedRequestConfig,
  send: (what: AxiosRequestConfig) => Promise<Answer>,
) {
  const stop = new AbortController()
  what.signal?.addEventListener?.('abort', () => stop.abort())
  if (what.signal?.aborted) stop.abort()
  let isStuck = false
  const { moved, over } = startStallTimeout(stallTimeoutOf(what), () => {
    isStuck = true
    stop.abort()
  })
  let sofar = 0
  const hear = (tell?: (progress: AxiosProgressEvent) => void) => (progress: AxiosProgressEvent) => {
    if (progress.loaded !== sofar) moved()
    sofar = progress.loaded
    tell?.(progress)
  }

  try {
    return await send({
      ...what,
      timeout: 0,
      signal: stop.signal,
      onUploadProgress: hear(what.onUploadProgress),
      onDownloadProgress: hear(what.onDownloadProgress),
    })
  } catch (failure) {
    throw isStuck ? Object.assign(new Error('nothing has moved for too long'), { request: true }) : failure
  } finally {
    over()
  }
}
