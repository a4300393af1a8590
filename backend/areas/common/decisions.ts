import { text } from '../../answers.ts'
import type { Area } from '../../area.ts'

export const decisions: Area = (endpoints, fleet) => {
  endpoints.post('/workflow/api/handle', ({ taskId, approved, auditMind }, account) =>
    fleet.workflow.decide(text(taskId), account, {
      approved: approved === true,
      auditMind: text(auditMind),
    }),
  )
}
