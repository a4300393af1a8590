import type { RepairHeader } from '../../api/repair'
import { currentUser } from '../../app/account'

/** A repair by the crew, during a voyage, or in a yard. */
export type RepairKind = 'zx' | 'hx' | 'cx'

/** What the user may do with a bill: fill it in, hand it on, or decide on it. */
export type Stage = 'draft' | 'handing' | 'decision'

interface Turn {
  /** The states in which a bill waits for it. */
  at: string[]
  right: string
}
export interface Turns {
  draft: Turn
  handing: Turn
  /** Whether the bill is with the office, so that a task decides. */
  isWithOffice: (info: RepairHeader) => boolean
}

const at =
  (...states: string[]) =>
  ({ statusFlag }: RepairHeader) =>
    states.includes(String(statusFlag))

export const applicationTurns: Record<RepairKind, Turns> = {
  zx: {
    draft: { at: ['1', '7'], right: 'RepairSelfApplyInfo.Add' },
    handing: { at: ['3'], right: 'RepairSelfApplyInfo.Confirm' },
    isWithOffice: at('9'),
  },
  hx: {
    draft: { at: ['1', '7'], right: 'RepairVoyageAppl.Make' },
    handing: { at: ['3'], right: 'RepairVoyageAppl.Confirm' },
    isWithOffice: at('9'),
  },
  cx: {
    draft: { at: ['1', '11'], right: 'repairYardApplyInfo.add' },
    handing: { at: ['3', '5'], right: 'repairYardApplyInfo.submit' },
    isWithOffice: at('7'),
  },
}

/** The shore's first auditor enters what the yard's work costs. */
export const isFirstAudit = ({ firstAuditFlag }: RepairHeader) => String(firstAuditFlag) === '2'

export const acceptanceTurns: Record<RepairKind, Turns> = {
  zx: {
    draft: { at: ['1', '7'], right: 'RepairSelfAcceptance.Make' },
    handing: { at: ['3'], right: 'RepairSelfAcceptance.Submit' },
    isWithOffice: at('9'),
  },
  hx: {
    draft: { at: ['1', '7'], right: 'RepairVoyageAcceptance.Make' },
    handing: { at: ['3'], right: 'RepairVoyageAcceptance.Submit' },
    isWithOffice: at('9'),
  },
  cx: {
    draft: { at: ['1', '7'], right: 'repairYardAcceptance.make' },
    handing: { at: ['3'], right: 'repairYardAcceptance.submit' },
    isWithOffice: (info) => at('5', '9')(info) || isFirstAudit(info),
  },
}

/** Whose turn a bill is at, if it is this user's. */
export function stageOf(
  turns: Turns,
  info: RepairHeader,
  taskId: string | null | undefined,
  grants: (right: string) => boolean,
): Stage | undefined {
  const isAt = (turn: Turn) => turn.at.includes(String(info.statusFlag)) && grants(turn.right)
  if (isAt(turns.draft)) return 'draft'
  if (isAt(turns.handing)) return 'handing'
  return taskId && turns.isWithOffice(info) ? 'decision' : undefined
}

/** The server knows them by these words, in both languages. */
export const completionStates = ['已完成', '未完成', '部分完成']

/** What the attachments of all bills are saved as. */
export const repairFiles = (vesselId?: string | null) => ({
  appendixType: 'B',
  fromTableName: 'certificate_info',
  modelId: '',
  vesselId,
  uid: currentUser().staffId ?? undefined,
})
