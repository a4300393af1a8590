import { type WorkflowHandleRequest, workflow } from '../../api/approval'
import { takeStep } from '../common/steps/takeStep'

/**
 * Saves what has to be saved first, sends the decision, and goes back past the document to where it was opened from.
 * A failed save sends no decision.
 */
export const decide = (decision: WorkflowHandleRequest, save?: () => Promise<unknown>) =>
  takeStep(
    async () => {
      await save?.()
      await workflow.handle(decision)
    },
    { screens: 2 },
  )
