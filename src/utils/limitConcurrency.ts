/** A semaphore: so many pieces of work run at a time, the others wait for their turn. */
export function limitConcurrency(free: number) {
  const waiting: (() => void)[] = []
  return async <Answer>(work: () => Promise<Answer>) => {
    if (free) free--
    else await new Promise<void>((go) => waiting.push(go))
    try {
      return await work()
    } finally {
      const next = waiting.shift()
      if (next) next()
      else free++
    }
  }
}
