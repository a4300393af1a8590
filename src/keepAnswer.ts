/** Does a piece of work once and keeps its answer, if it `lasts`; after any other, or a failure, the next call tries again. */
export function keepAnswer<Answer>(work: () => Promise<Answer>, lasts = (_answer: Answer) => true) {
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

/** Gives up what has stood still for so long: it says each time that it has `moved`, and when it is `over`. */
export function whenStill(patience: number, giveUp: () => void) {
  let over = () => {}
  const moved = () => {
    over()
    over = whenOverdue(patience, giveUp)
  }
  moved()
  return { moved, over: () => over() }
}

/** Waits for what would hold the user up for good if it didn't come. */
export async function inTime<Awaited>(awaited: Promise<Awaited>, patience: number) {
  let came = () => {}
  const tooLong = new Promise<never>((_, refuse) => {
    came = whenOverdue(patience, () => refuse(new Error('it is overdue')))
  })
  return Promise.race([awaited, tooLong]).finally(() => came())
}
