import { computed } from 'vue'
import type { Sent } from '../../api/request'
import { type Args, open } from '../../app/visits'
import { today } from '../../utils/dates'
import { getCostSubjects } from '../../utils/options'
import type { Action } from './ActionBar.vue'
import type { CascadePickResult } from './CascadePicker.vue'
import { useLookup } from './useLookup'

type Paid = Sent<{ subjectName: string }>
interface Audited {
  info?: (Paid & Sent<{ firstAuditFlag: string | number; applOperateDate: string }>) | null
  taskId?: string | null
}

/**
 * The first approver of an application says what each of its lines is paid from, and may correct them. All of it reaches
 * the server with the approval.
 */
export function useFirstAudit(
  application: () => Audited | undefined,
  lines: () => Paid[],
  /** What is saved before the approval; nothing when the application can't be approved as it stands. */
  handOver: () => Args | undefined,
) {
  const info = () => application()?.info ?? undefined
  const taskId = () => application()?.taskId

  const isOpen = computed(() => Number(info()?.firstAuditFlag) === 1 && Boolean(taskId()))
  const subjects = useLookup(info, ({ applOperateDate }) =>
    getCostSubjects((applOperateDate || today()).slice(0, 4)),
  )
  function payAllFrom({ id: subjectId, text: subjectName }: CascadePickResult) {
    for (const one of [info() ?? {}, ...lines()]) Object.assign(one, { subjectId, subjectName })
  }

  const decide = (pageflag: 0 | 1, about: string, saved?: Args) =>
    open('returnReason', { about, pageflag, taskid: taskId(), ...saved })
  function approve(about: string) {
    const saved = handOver()
    if (saved) decide(1, about, saved)
  }
  const actions = computed((): Action[] =>
    taskId()
      ? [
          { text: 'button.noapprove', run: (about) => decide(0, about) },
          { text: 'button.approve', run: approve },
        ]
      : [],
  )
  return { isOpen, subjects, payAllFrom, actions }
}
