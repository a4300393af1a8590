import { showSuccessToast, showToast } from 'vant'
import { dataOf } from '../../api/request'
import { crewSelfInspectionInfo, type SelfInspectionRecord } from '../../api/system'
import { back, replace } from '../../app/visits'
import { t } from '../../i18n'
import { useForm } from '../common/forms/useForm'
import { sure } from '../common/steps/sure'
import { itemsOf, needsRemarks } from './checks'
import { type InspectionKind, inspectionScreen } from './inspectionKinds'

/** Saves and submits a checklist. `again` reads one that was there before anew when it has been saved. */
export function useChecklist(kind: InspectionKind, again?: () => unknown) {
  const form = useForm()
  const isNew = !again

  const toSave = (record: SelfInspectionRecord) => [
    // Only that of a ship may lack its period once it is stored.
    !record.inspectionDate &&
      (isNew || kind.functionFlag === '1') &&
      (kind.functionFlag === '1' ? '请选择检查日期' : '请选择检查季度'),
    itemsOf(record).some((item) => needsRemarks(item) && !item.remarks) &&
      "检查结果为'部分合格'或'不合格'时，请填写备注",
  ]
  const toSubmit = (record: SelfInspectionRecord) => [
    isNew &&
      !record.inspectionDate &&
      t('common.selected') + t('systemModular.systemSecurity.inspectionDate'),
    !record.makeDate && t('common.selected') + t('systemModular.systemSecurity.orderDate'),
    itemsOf(record).some((item) => !item.inspectionResult) && '请填写所有检查结果后提交',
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
    if (submits) {
      if (!(await form.check(toSubmit(record), showToast))) return
      if (!(await sure('cw.annualBudget.message02', 'showMessage.hint'))) return
    }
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
        return {}
      },
      { checks: toSave(record), tell: showToast, done: () => {}, screens: 0 },
    )
    if (outcome?.twin) return offer(outcome.twin, record)
    if (outcome) showSuccessToast(t(submits ? 'showMessage.submitSuccess' : 'showMessage.saveSuccessfully'))
    if (outcome && submits) back()
    // What has been saved is no new one any more, also when its submission was refused.
    else if (isNew && id) replace(kind.opens.edit, { id })
    else if (outcome) again?.()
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
