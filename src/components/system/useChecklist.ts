import { showSuccessToast, showToast } from 'vant'
import { mayHaveArrived } from '../../api/request'
import { crewSelfInspectionInfo, type SelfInspectionRecord } from '../../api/system'
import { afterNavigation, goBack, replaceScreen } from '../../app/navigation'
import { leaveScreen } from '../../app/popups'
import { phrase, t } from '../../i18n'
import { showErrorOnce } from '../../utils/download'
import { savedId } from '../../utils/savedId'
import { requireValue, useForm } from '../common/forms/useForm'
import { askToConfirm, showAlert } from '../common/steps/dialogs'
import { StaleDocumentError, showFailed, takeStep } from '../common/steps/takeStep'
import { copyEntries, itemsOf, serializeEntries } from './checks'
import { type InspectionKind, inspectionScreen } from './inspectionKinds'

const orderDate = 'systemModular.systemSecurity.orderDate'

const lacksResults = (record: SelfInspectionRecord) => itemsOf(record).some((item) => !item.inspectionResult)

/** Saves and submits a checklist. One that was there before takes in what others have entered, and is read `again`. */
export function useChecklist(
  kind: InspectionKind,
  stored?: Record<'mergeServerChanges' | 'again', () => Promise<unknown>>,
) {
  const form = useForm()
  const isNew = !stored

  const checks = (record: SelfInspectionRecord, submits: boolean) => [
    // Where it is only read it may be missing, too; only that of a ship may lack it once it is stored.
    !record.inspectionDate && (isNew || kind.functionFlag === '1') && kind.period.missing,
    submits && requireValue(orderDate, record.makeDate, phrase('common.selected', orderDate)),
    submits &&
      lacksResults(record) && {
        label: 'systemModular.systemSecurity.inspectionResult',
        message: '请填写所有检查结果后提交',
      },
  ]

  /** What was sent as new and not answered for. */
  const unanswered = new Set<string>()
  /**
   * Saves a new checklist. The server tells of one that it has for this period already: if that holds what a former try
   * has sent it is the user's own, and takes what they have entered since, as long as it hasn't been submitted.
   */
  async function add(record: SelfInspectionRecord) {
    const { save, saveEdit, getInfoById } = crewSelfInspectionInfo
    const sent = serializeEntries(record)
    try {
      const { data } = await save(record)
      const twin = /^NG,(.+)/.exec(String(data))?.[1]
      const stored = twin && unanswered.size && (await getInfoById({ id: twin })).data
      const isOpen = stored && inspectionScreen(kind, stored) === kind.opens.edit
      if (!isOpen || !unanswered.has(serializeEntries(stored))) return { id: savedId(data), twin }
      await saveEdit(copyEntries(stored, record))
      return { id: twin }
    } catch (failure) {
      if (mayHaveArrived(failure)) unanswered.add(sent)
      throw failure
    }
  }

  /** The server has a checklist for this period already: the user may go on with that one. */
  async function offer(id: string, record: SelfInspectionRecord) {
    record.inspectionDate = ''
    if (!(await askToConfirm('showMessage.repeat'))) return
    try {
      const { data } = await crewSelfInspectionInfo.getInfoById({ id })
      if (!data) throw new Error(`the checklist ${id} is gone`)
      leaveScreen(() => replaceScreen(inspectionScreen(kind, data), { id }))
    } catch (failure) {
      showErrorOnce(failure, 'common.loadFailed')
    }
  }

  /** Whether the checklist is out of the user's hands, where that had to be looked at. */
  let isGone: boolean | undefined
  const stepOn = (id: string) => ({
    subject: id,
    async checkTaken() {
      const { data } = await crewSelfInspectionInfo.getInfoById({ id })
      isGone = data ? inspectionScreen(kind, data) !== kind.opens.edit : undefined
      return isGone
    },
  })

  const submit = (id: string) =>
    takeStep(() => crewSelfInspectionInfo.submit({ id }), {
      kind: 'step',
      onSuccess: 'showMessage.submitSuccess',
      // A new one tells it on its next screen.
      onRefused: isNew ? () => {} : undefined,
      ...stepOn(id),
    })

  async function hand(record: SelfInspectionRecord, submits: boolean) {
    // Others may have entered them meanwhile, or submitted the whole checklist.
    if (stored && submits && lacksResults(record)) {
      const merge = () => stored.mergeServerChanges().then(() => true)
      if (!(await takeStep(merge, { kind: 'save', onSuccess: () => {}, screensToClose: 0 }))) return
    }
    if (!(await form.check(checks(record, submits), showToast))) return
    if (submits && !(await askToConfirm('cw.annualBudget.message02', 'showMessage.hint'))) return
    isGone = undefined
    let twin: string | undefined
    const saved = await form.send(
      async () => {
        if (isNew) {
          const added = await add(record)
          twin = added.twin
          if (twin) throw new Error('nothing was saved: there is one already')
          return added
        }
        await stored.mergeServerChanges().catch((failure) => {
          isGone = failure instanceof StaleDocumentError
          throw failure
        })
        await crewSelfInspectionInfo.saveEdit(record)
        if (!submits) await stored.again()
        return record
      },
      {
        kind: isNew ? 'new' : submits ? 'step' : 'save',
        onSuccess: () => {},
        onRefused: () => (twin ? offer(twin, record) : showFailed()),
        screensToClose: 0,
        ...(record.id && stepOn(record.id)),
      },
    )
    if (isGone && submits) goBack()
    if (!saved) return
    const { id } = saved
    if (!submits) showSuccessToast(t('showMessage.saveSuccessfully'))
    else if (id && ((await submit(id)) || isGone)) return
    if (!isNew) return
    // What has been saved is no new one any more, also when it wasn't submitted. That is told where it stands then.
    if (id) replaceScreen(kind.opens.edit, { id })
    else goBack()
    if (submits)
      afterNavigation(() => showAlert(isGone === false ? 'showMessage.submitFail' : '服务器失去连接'))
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
