import type { AxiosProgressEvent, AxiosRequestConfig } from 'axios'
import { startStallTimeout } from '../async'
import { isIphone, isNativeApp } from '../platform/nativeApp'

/** The throughput that we can expect of a slow link while other requests share it. */
const slowestBytesPerMs = 4

/** How long a transfer may show no progress: a minute, and the time for the bytes that are sent without progress events. */
export const timeoutForSize = (silentBytes = 0) => 60_000 + silentBytes / slowestBytesPerMs

/** Bytes of an upload that a browser buffers, and already reports as sent. */
const browserBufferSize = 1_000_000

/** A request, with the size of the expected answer if it is known. */
export type SizedRequestConfig = AxiosRequestConfig & { size?: number }

/** The native app reports no progress of uploads, and on an iPhone none of downloads either. */
export function stallTimeoutOf({ data, responseType, size }: SizedRequestConfig) {
  if (isIphone && responseType === 'blob') return timeoutForSize(size || 10_000_000)
  const parts: unknown[] = data instanceof FormData ? [...data.values()] : [data]
  const uploadSize = parts.reduce<number>((sum, part) => sum + (part instanceof File ? part.size : 0), 0)
  return timeoutForSize(isNativeApp ? uploadSize : Math.min(uploadSize, browserBufferSize))
}

/** Sends a request without a total timeout. It is aborted when it has made no progress for too long. */
export async function sendWithStallTimeout<Answer>(
  config: SizedRequestConfig,
  send: (config: AxiosRequestConfig) => Promise<Answer>,
) {
  const controller = new AbortController()
  config.signal?.addEventListener?.('abort', () => controller.abort())
  if (config.signal?.aborted) controller.abort()
  let isStalled = false
  const { reset, cancel } = startStallTimeout(stallTimeoutOf(config), () => {
    isStalled = true
    controller.abort()
  })
  let loaded = 0
  const onProgress =
    (listener?: (progress: AxiosProgressEvent) => void) => (progress: AxiosProgressEvent) => {
      if (progress.loaded !== loaded) reset()
      loaded = progress.loaded
      listener?.(progress)
    }

  try {
    return await send({
      ...config,
      timeout: 0,
      signal: controller.signal,
      onUploadProgress: onProgress(config.onUploadProgress),
      onDownloadProgress: onProgress(config.onDownloadProgress),
    })
  } catch (failure) {
    // Like an axios error whose request was sent: `errorMessageOf` then reports a lost connection.
    throw isStalled ? Object.assign(new Error('no progress for too long'), { request: true }) : failure
  } finally {
    cancel()
  }
}
