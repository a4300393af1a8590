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

const patience = 120_000

/** Waits for a piece of the client that is being fetched. One that doesn't come would hold the user up for good. */
export async function inTime<Piece>(fetched: Promise<Piece>) {
  let timer: ReturnType<typeof setTimeout> | undefined
  const tooLong = new Promise<never>((_, refuse) => {
    timer = setTimeout(() => refuse(new Error('a piece of the client is late')), patience)
  })
  return Promise.race([fetched, tooLong]).finally(() => clearTimeout(timer))
}
