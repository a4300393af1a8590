import { type SpareLine, sparepartCheckStoreInfo } from '../../api/spares'
import { operator } from '../../app/account'
import { openScreen } from '../../app/navigation'
import { codesAt } from '../../app/permission'
import { waitForOptions } from '../../utils/options'
import type { Action } from '../common/steps/ActionBar.vue'
import { showAlert } from '../common/steps/dialogs'
import { StaleDocumentError, takeStep } from '../common/steps/takeStep'
import { type Bill, getUnitOptions, locationIdOf, unitOf } from './bills'

const send = (work: () => Promise<unknown>) =>
  takeStep(work, { kind: 'step', onRejected: () => showAlert('message.message2') })

/** The buttons of a stock check: those of the ship until it is submitted to the office, and those of an approver. */
export function checkActions({ info, taskId }: Bill): Action[] {
  const rights = codesAt('sparepart', 'supplySparepartStoreInfo', 'supplySparepartCheckStoreInfo')
  const canDo = (status: string, action: string) =>
    info?.status === status && rights.includes(`supplySparepartCheckStoreInfo.${action}`)
  const [canSubmit, canConfirm] = [canDo('5', 'submit'), canDo('3', 'confirm')]

  /** The request contains the whole document. Its latest version is needed: it may have been corrected meanwhile. */
  async function buildRequest(changeLine: (line: SpareLine) => SpareLine = () => ({})) {
    const { data } = await sparepartCheckStoreInfo.getOneById({ id: info?.checkId ?? '' })
    if (!data || data.info?.status !== info?.status) throw new StaleDocumentError()
    const details = (data.details ?? []).map((group) => {
      const lines = (group.details ?? []).map((line) => ({
        ...line,
        locationId: locationIdOf(line),
        ...changeLine(line),
      }))
      return { ...group, details: lines, children: lines }
    })
    return { info: data.info, details, taskId: '', auditMind: '', operateUser: operator() }
  }
  const submit = () => send(async () => sparepartCheckStoreInfo.submit(await buildRequest()))
  const confirm = () =>
    send(async () => {
      const units = getUnitOptions()
      await waitForOptions(units).catch(() => {})
      return sparepartCheckStoreInfo.confirm(
        await buildRequest((line) => ({ measurementUnit: unitOf(line, units) })),
      )
    })

  const openDecision =
    (page: 'ReturnReason' | 'AuditOpinion'): Extract<Action, { run: unknown }>['run'] =>
    (about) =>
      openScreen(page, { taskId, about })
  const returnAsApprover = { text: 'button.noapprove', run: openDecision('ReturnReason') }
  const returnOnShip = {
    text: 'button.noapprove',
    returnDocument: (auditMind: string) =>
      send(() =>
        sparepartCheckStoreInfo.back({
          taskId: '',
          operateUser: operator(),
          auditMind,
          info: { checkId: info?.checkId },
        }),
      ),
  }
  return [
    ...(taskId ? [returnAsApprover] : []),
    ...(canSubmit ? [taskId ? returnAsApprover : returnOnShip] : []),
    ...(canConfirm ? [returnOnShip] : []),
    ...(taskId ? [{ text: 'button.approve', run: openDecision('AuditOpinion') }] : []),
    ...(canSubmit ? [{ text: 'button.submitShoreBased', run: submit }] : []),
    ...(canConfirm ? [{ text: 'button.affirm', run: confirm }] : []),
  ]
}
