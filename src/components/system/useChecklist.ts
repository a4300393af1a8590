import { showSuccessToast, showToast } from 'vant'
import { dataOf } from '../../api/request'
import { crewSelfInspectionInfo, type SelfInspectionRecord } from '../../api/system'
import { back, replace } from '../../app/visits'
import { t } from '../../i18n'
import { must, useForm } from '../common/forms/useForm'
import { sure } from '../common/steps/sure'
import { itemsOf } from './checks'
import { type InspectionKind, inspectionScreen } from './inspectionKinds'

const orderDate = 'systemModular.systemSecurity.orderDate'

/** Saves and submits a checklist. `again` reads one that was there before anew when it has been saved. */
export function useChecklist(kind: InspectionKind, again?: () => unknown) {
  const form = useForm()
  const isNew = !again

  const checks = (record: SelfInspectionRecord, submits: boolean) => [
    // Where it is only read it may be missing, too; only that of a ship may lack it once it is stored.
    !record.inspectionDate && (isNew || kind.functionFlag === '1') && kind.period.missing,
    submits && must(orderDate, record.makeDate, t('common.selected') + t(orderDate)),
    submits && itemsOf(record).some((item) => !item.inspectionResult) && '请填写所有检查结果后提交',
  ]

  /** The server has a checklist for this period already: the user may go on with that one. */
  async function offer(id: string, record: SelfInspectionRecord) {
    record.inspectionDate = ''
    if (!(await sure('showMessage.repeat'))) return
    const stored = await dataOf(crewSelfInspectionInfo.getInfoById({ id }))
    if (stored) replace(inspectionScreen(kind, stored), { id })
    else showToast(t('common.loadFailed'))
  }

  async function hand(record: SelfInspectionRecord, submits: boolean) {
    if (!(await form.check(checks(record, submits), showToast))) return
    if (submits && !(await sure('cw.annualBudget.message02', 'showMessage.hint'))) return
    let id = ''
    const outcome = await form.send(
      async () => {
        const { save, saveEdit, submit } = crewSelfInspectionInfo
        const { code, data } = await (isNew ? save : saveEdit)(record)
        if (code !== '200' || !data) throw new Error('the checklist was not saved')
        const saved = String(data)
        if (saved.startsWith('NG,')) return { twin: saved.slice(3) }
        id = saved
        if (submits) await submit({ id })
        else await again?.()
        return {}
      },
      { done: () => {}, screens: 0 },
    )
    if (outcome?.twin) return offer(outcome.twin, record)
    if (outcome) showSuccessToast(t(submits ? 'showMessage.submitSuccess' : 'showMessage.saveSuccessfully'))
    if (outcome && submits) back()
    // What has been saved is no new one any more, also when its submission was refused.
    else if (isNew && id) replace(kind.opens.edit, { id })
  }

  return {
    check: form.check,
    actions: (record: () => SelfInspectionRecord | undefined) =>
      [
        { text: 'button.save', submits: false },
        { text: 'button.submit', submits: true },
      ].map(({ text, submits }) => ({
        text,
        run() {
          const now = record()
          if (now) hand(now, submits)
        },
      })),
  }
}
