import type { AxiosProgressEvent, AxiosRequestConfig } from 'axios'
import { whenOverdue } from '../keepAnswer'
import { inContainer, onIphone } from '../platform/container'

const patience = 60_000
/** The bytes that a slow link still carries in a millisecond. */
const slowest = 10

/** What is sent or asked for, and how many bytes are to come, where that is known. */
export type Moving = AxiosRequestConfig & { size?: number }

/**
 * How long nothing may have been heard of it. A phone's container tells nothing of a file that it sends before it has
 * arrived, and an iPhone's nothing of one that it fetches.
 */
export function patienceFor({ data, responseType, size }: Moving) {
  if (inContainer && data instanceof File) return patience + data.size / slowest
  if (onIphone && responseType === 'blob') return size ? patience + size / slowest : 10 * patience
  return patience
}

/** A request may take as long as it goes on. One that has stood still for a minute is given up. */
export async function whileItMoves<Answer>(
  what: Moving,
  send: (what: AxiosRequestConfig) => Promise<Answer>,
) {
  const stop = new AbortController()
  what.signal?.addEventListener?.('abort', () => stop.abort())
  let isStuck = false
  let moved = () => {}
  function wait() {
    moved()
    moved = whenOverdue(patienceFor(what), () => {
      isStuck = true
      stop.abort()
    })
  }
  let sofar = 0
  const hear = (tell?: (progress: AxiosProgressEvent) => void) => (progress: AxiosProgressEvent) => {
    if (progress.loaded !== sofar) wait()
    sofar = progress.loaded
    tell?.(progress)
  }

  wait()
  try {
    return await send({
      ...what,
      timeout: 0,
      signal: stop.signal,
      onUploadProgress: hear(what.onUploadProgress),
      onDownloadProgress: hear(what.onDownloadProgress),
    })
  } catch (failure) {
    throw isStuck ? Object.assign(new Error('nothing has moved for a minute'), { request: true }) : failure
  } finally {
    moved()
  }
}
