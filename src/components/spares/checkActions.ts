import { type SpareLine, sparepartCheckStoreInfo } from '../../api/spares'
import { operator } from '../../app/account'
import { openScreen } from '../../app/navigation'
import { codesAt } from '../../app/permission'
import { waitForOptions } from '../../utils/options'
import type { Action } from '../common/steps/ActionBar.vue'
import { showAlert } from '../common/steps/dialogs'
import { StaleDocumentError, takeStep } from '../common/steps/takeStep'
import { type Bill, getUnitOptions, placeOf, unitOf } from './bills'

const send = (work: () => Promise<unknown>) =>
  takeStep(work, { kind: 'step', onRefused: () => showAlert('message.message2') })

/** What may be done with a count of spare parts: aboard while it is on its way ashore, and by who approves it. */
export function checkActions({ info, taskId }: Bill): Action[] {
  const rights = codesAt('sparepart', 'supplySparepartStoreInfo', 'supplySparepartCheckStoreInfo')
  const may = (status: string, action: string) =>
    info?.status === status && rights.includes(`supplySparepartCheckStoreInfo.${action}`)
  const [submits, affirms] = [may('5', 'submit'), may('3', 'confirm')]

  /** It goes out whole, as the server has it by now: it may have been returned and corrected since it was read. */
  async function bill(more: (line: SpareLine) => SpareLine = () => ({})) {
    const { data } = await sparepartCheckStoreInfo.getOneById({ id: info?.checkId ?? '' })
    if (!data || data.info?.status !== info?.status) throw new StaleDocumentError()
    const details = (data.details ?? []).map((group) => {
      const lines = (group.details ?? []).map((line) => ({
        ...line,
        locationId: placeOf(line),
        ...more(line),
      }))
      return { ...group, details: lines, children: lines }
    })
    return { info: data.info, details, taskId: '', auditMind: '', operateUser: operator() }
  }
  const submit = () => send(async () => sparepartCheckStoreInfo.submit(await bill()))
  const affirm = () =>
    send(async () => {
      const units = getUnitOptions()
      await waitForOptions(units).catch(() => {})
      return sparepartCheckStoreInfo.confirm(await bill((line) => ({ measurementUnit: unitOf(line, units) })))
    })

  const decide =
    (page: 'ReturnReason' | 'AuditOpinion'): Extract<Action, { run: unknown }>['run'] =>
    (about) =>
      openScreen(page, { taskId, about })
  const officeReturns = { text: 'button.noapprove', run: decide('ReturnReason') }
  const shipReturns = {
    text: 'button.noapprove',
    giveBack: (auditMind: string) =>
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
    ...(taskId ? [officeReturns] : []),
    ...(submits ? [taskId ? officeReturns : shipReturns] : []),
    ...(affirms ? [shipReturns] : []),
    ...(taskId ? [{ text: 'button.approve', run: decide('AuditOpinion') }] : []),
    ...(submits ? [{ text: 'button.submitShoreBased', run: submit }] : []),
    ...(affirms ? [{ text: 'button.affirm', run: affirm }] : []),
  ]
}
