import { router } from './visits'

type Outcome<Answer> = { done: true; answer: Answer } | { done: false; failure: unknown }

let sending = false
// Leaving waits for the answer; an expired login doesn't.
router.beforeEach((to) => !sending || to.name === 'Login')

/** Sends one thing at a time: while one is under way, a second call does nothing and gives nothing. */
export async function sendOnce<Answer>(work: () => Promise<Answer>): Promise<Outcome<Answer> | undefined> {
  if (sending) return
  sending = true
  try {
    return { done: true, answer: await work() }
  } catch (failure) {
    return { done: false, failure }
  } finally {
    sending = false
  }
}
