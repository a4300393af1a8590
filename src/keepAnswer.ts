/** Does a piece of work once and keeps its answer; after a failure the next call tries again. */
export function keepAnswer<Answer>(work: () => Promise<Answer>) {
  let answer: Promise<Answer> | undefined
  return () => {
    answer ??= work().catch((failure) => {
      answer = undefined
      throw failure
    })
    return answer
  }
}

/**
 * Gives up what hasn't come after so long, unless the function that it gives is called before. A phone that wakes, or
 * was busy, hears its clock first and only then what has come meanwhile: the last of the wait begins when it does.
 */
export function whenOverdue(patience: number, giveUp: () => void) {
  const last = patience / 6
  let timer = setTimeout(() => {
    timer = setTimeout(giveUp, last)
  }, patience - last)
  return () => clearTimeout(timer)
}

/** Waits for a piece of the client, or what else would hold the user up for good if it didn't come. */
export async function inTime<Piece>(awaited: Promise<Piece>, patience = 120_000) {
  let came = () => {}
  const tooLong = new Promise<never>((_, refuse) => {
    came = whenOverdue(patience, () => refuse(new Error('it is overdue')))
  })
  return Promise.race([awaited, tooLong]).finally(() => came())
}
