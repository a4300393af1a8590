/** A semaphore: runs at most `limit` tasks at once and queues the others. */
export function limitConcurrency(limit: number) {
  let free = limit
  const waiting: (() => void)[] = []
  return async <Result>(task: () => Promise<Result>) => {
    if (free) free--
    else await new Promise<void>((resolve) => waiting.push(resolve))
    try {
      return await task()
    } finally {
      const next = waiting.shift()
      if (next) next()
      else free++
    }
  }
}
