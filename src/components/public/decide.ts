import { type Ref, ref } from 'vue'
import { type WorkflowHandleRequest, workflow } from '../../api/approval'
import { coveredVisit } from '../../app/navigation'
import { memoizeAsync } from '../../async'
import { assertNotStale, takeStep } from '../common/steps/takeStep'

/** What the page says. Only a return must say why. */
const approval = {
  title: 'cg.applydetails.auditOpinion',
  placeholder: 'crew.interviewManagement.message.reviewAudit',
  decision: 'button.approve',
}
const refusal = {
  title: 'cg.applydetails.returnReason',
  placeholder: 'crew.interviewManagement.message.returnReason',
  decision: 'button.noapprove',
  required: true,
}

/** What the user has written about each task of a screen: it is there again when they come back to it. */
const opinions = new WeakMap<object, Record<string, Ref<string>>>()

/**
 * A page on which the user decides about the document below it. What has to be saved first is saved once, whatever
 * becomes of the decision: by the next try the document may be on another desk. Both are left together.
 */
export function useDecision(taskId: string, approves: boolean, save?: () => Promise<unknown>) {
  const texts = opinions.get(coveredVisit.value ?? {}) ?? {}
  if (coveredVisit.value) opinions.set(coveredVisit.value, texts)
  const key = `${taskId} ${approves}`
  texts[key] ??= ref('')
  const saveOnce = memoizeAsync(async () => {
    if (!save) return
    await assertNotStale(coveredVisit.value)
    await save()
  })
  const decide = (decision: Omit<WorkflowHandleRequest, 'taskId' | 'approved'>) =>
    takeStep(
      async () => {
        await saveOnce()
        await workflow.handle({ ...decision, taskId, approved: approves })
      },
      { kind: 'step', screensToClose: 2 },
    )
  return { text: texts[key], words: approves ? approval : refusal, decide }
}
