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
