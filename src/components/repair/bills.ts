import type { RepairHeader } from '../../api/repair'
import { currentUser } from '../../app/account'

/** `zx`: by the crew, `hx`: during a voyage, `cx`: in a shipyard. */
export type RepairKind = 'zx' | 'hx' | 'cx'

/** What the user can do with a bill: fill it in, forward it to the office, or approve it. */
export type Stage = 'draft' | 'forward' | 'approval'

interface StageRule {
  /** The values of `statusFlag` at which a bill is in this stage. */
  states: string[]
  right: string
}
export interface StageRules {
  draft: StageRule
  forward: StageRule
  /** Whether the bill is with the office, where only users with a task decide on it. */
  isWithOffice: (info: RepairHeader) => boolean
}

const hasState =
  (...states: string[]) =>
  ({ statusFlag }: RepairHeader) =>
    states.includes(String(statusFlag))

export const applicationStages: Record<RepairKind, StageRules> = {
  zx: {
    draft: { states: ['1', '7'], right: 'RepairSelfApplyInfo.Add' },
    forward: { states: ['3'], right: 'RepairSelfApplyInfo.Confirm' },
    isWithOffice: hasState('9'),
  },
  hx: {
    draft: { states: ['1', '7'], right: 'RepairVoyageAppl.Make' },
    forward: { states: ['3'], right: 'RepairVoyageAppl.Confirm' },
    isWithOffice: hasState('9'),
  },
  cx: {
    draft: { states: ['1', '11'], right: 'repairYardApplyInfo.add' },
    forward: { states: ['3', '5'], right: 'repairYardApplyInfo.submit' },
    isWithOffice: hasState('7'),
  },
}

/** The office's first approver enters the costs of a yard repair. */
export const isFirstAudit = ({ firstAuditFlag }: RepairHeader) => String(firstAuditFlag) === '2'

export const acceptanceStages: Record<RepairKind, StageRules> = {
  zx: {
    draft: { states: ['1', '7'], right: 'RepairSelfAcceptance.Make' },
    forward: { states: ['3'], right: 'RepairSelfAcceptance.Submit' },
    isWithOffice: hasState('9'),
  },
  hx: {
    draft: { states: ['1', '7'], right: 'RepairVoyageAcceptance.Make' },
    forward: { states: ['3'], right: 'RepairVoyageAcceptance.Submit' },
    isWithOffice: hasState('9'),
  },
  cx: {
    draft: { states: ['1', '7'], right: 'repairYardAcceptance.make' },
    forward: { states: ['3'], right: 'repairYardAcceptance.submit' },
    isWithOffice: (info) => hasState('5', '9')(info) || isFirstAudit(info),
  },
}

/** The stage that a bill is in for this user, or undefined if they can only read it. */
export function stageOf(
  rules: StageRules,
  info: RepairHeader,
  taskId: string | null | undefined,
  hasRight: (right: string) => boolean,
): Stage | undefined {
  const applies = (rule: StageRule) => rule.states.includes(String(info.statusFlag)) && hasRight(rule.right)
  if (applies(rules.draft)) return 'draft'
  if (applies(rules.forward)) return 'forward'
  return taskId && rules.isWithOffice(info) ? 'approval' : undefined
}

/** The server stores these Chinese texts, whatever the user's language. */
export const completionStates = ['已完成', '未完成', '部分完成']

/** The fields that the attachments of all bills are stored with. */
export const repairFiles = (vesselId?: string | null) => ({
  appendixType: 'B',
  fromTableName: 'certificate_info',
  modelId: '',
  vesselId,
  uid: currentUser().staffId ?? undefined,
})
