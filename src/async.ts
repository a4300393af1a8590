/** Memoizes a promise: the work runs once, unless it fails or its answer doesn't `last`. Then the next call tries again. */
export function memoizeAsync<Answer>(work: () => Promise<Answer>, lasts = (_answer: Answer) => true) {
  let answer: Promise<Answer> | undefined
  const forget = () => {
    answer = undefined
  }
  return () => {
    if (!answer) {
      answer = work()
      answer.then((came) => lasts(came) || forget(), forget)
    }
    return answer
  }
}

/**
 * A timeout that a sleeping phone doesn't set off; returns what cancels it. A phone that wakes runs its timers first and
 * only then hears what has come meanwhile, so the last sixth is a timer of its own.
 */
export function startTimeout(patience: number, giveUp: () => void) {
  const last = patience / 6
  let timer = setTimeout(() => {
    timer = setTimeout(giveUp, last)
  }, patience - last)
  return () => clearTimeout(timer)
}

/** A timeout that begins anew at each progress: `moved` tells of one, `over` cancels it. */
export function startStallTimeout(patience: number, giveUp: () => void) {
  let over = () => {}
  const moved = () => {
    over()
    over = startTimeout(patience, giveUp)
  }
  moved()
  return { moved, over: () => over() }
}

/** The same promise, which fails when it takes longer than `patience` milliseconds. */
export async function withTimeout<Awaited>(awaited: Promise<Awaited>, patience: number) {
  let came = () => {}
  const tooLong = new Promise<never>((_, refuse) => {
    came = startTimeout(patience, () => refuse(new Error('it is overdue')))
  })
  return Promise.race([awaited, tooLong]).finally(() => came())
}
