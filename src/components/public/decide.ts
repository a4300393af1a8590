import { type Ref, ref } from 'vue'
import { type WorkflowHandleRequest, workflow } from '../../api/approval'
import { coveredVisit } from '../../app/navigation'
import { memoizeAsync } from '../../async'
import { assertNotStale, takeStep } from '../common/steps/takeStep'

/** The texts of the page. Only a return needs a reason. */
const approvalTexts = {
  title: 'cg.applydetails.auditOpinion',
  placeholder: 'crew.interviewManagement.message.reviewAudit',
  decision: 'button.approve',
}
const returnTexts = {
  title: 'cg.applydetails.returnReason',
  placeholder: 'crew.interviewManagement.message.returnReason',
  decision: 'button.noapprove',
  required: true,
}

/** The opinions that were typed on a document's screen, by task, to restore them when the page opens again. */
const opinions = new WeakMap<object, Record<string, Ref<string>>>()

/**
 * Approves or returns the document of the covered screen, then closes both screens. `save` succeeds only once, even if
 * the decision fails and is sent again: by then the document may be with the next approver.
 */
export function useDecision(taskId: string, isApproval: boolean, save?: () => Promise<unknown>) {
  const screenOpinions = opinions.get(coveredVisit.value ?? {}) ?? {}
  if (coveredVisit.value) opinions.set(coveredVisit.value, screenOpinions)
  const key = `${taskId} ${isApproval}`
  screenOpinions[key] ??= ref('')
  const saveOnce = memoizeAsync(async () => {
    if (!save) return
    await assertNotStale(coveredVisit.value)
    await save()
  })
  const decide = (decision: Omit<WorkflowHandleRequest, 'taskId' | 'approved'>) =>
    takeStep(
      async () => {
        await saveOnce()
        await workflow.handle({ ...decision, taskId, approved: isApproval })
      },
      { kind: 'step', screensToClose: 2 },
    )
  return { opinion: screenOpinions[key], texts: isApproval ? approvalTexts : returnTexts, decide }
}
