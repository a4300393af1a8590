/**
 * Memoizes a promise: all calls share one run of `work`. After a failure, or a result that `isLasting` rejects, the next
 * call runs it again.
 */
export function memoizeAsync<Result>(work: () => Promise<Result>, isLasting = (_result: Result) => true) {
  let promise: Promise<Result> | undefined
  const forget = () => {
    promise = undefined
  }
  return () => {
    if (!promise) {
      promise = work()
      promise.then((result) => isLasting(result) || forget(), forget)
    }
    return promise
  }
}

/**
 * Like `setTimeout`, but it doesn't fire because a phone was asleep. Returns a function that cancels it.
 * A phone that wakes up runs its overdue timers before it handles the answers that have arrived. So the last sixth of the
 * time is a second timer: an answer can still cancel that one.
 */
export function startTimeout(ms: number, onTimeout: () => void) {
  const lastPart = ms / 6
  let timer = setTimeout(() => {
    timer = setTimeout(onTimeout, lastPart)
  }, ms - lastPart)
  return () => clearTimeout(timer)
}

/** A timeout for work that makes progress: `reset` restarts it, `cancel` stops it. */
export function startStallTimeout(ms: number, onTimeout: () => void) {
  let cancel = () => {}
  const reset = () => {
    cancel()
    cancel = startTimeout(ms, onTimeout)
  }
  reset()
  return { reset, cancel: () => cancel() }
}

/** Rejects if the promise takes longer than `ms` milliseconds. */
export async function withTimeout<Result>(promise: Promise<Result>, ms: number) {
  let cancel = () => {}
  const timeout = new Promise<never>((_, reject) => {
    cancel = startTimeout(ms, () => reject(new Error('timeout')))
  })
  return Promise.race([promise, timeout]).finally(() => cancel())
}
