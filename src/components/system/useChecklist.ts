import { showSuccessToast, showToast } from 'vant'
import { mayHaveArrived } from '../../api/request'
import { crewSelfInspectionInfo, type SelfInspectionRecord } from '../../api/system'
import { afterNavigation, goBack, replaceScreen } from '../../app/navigation'
import { leaveScreen } from '../../app/unsavedInput'
import { phrase, t } from '../../i18n'
import { showErrorOnce } from '../../utils/download'
import { savedId } from '../../utils/savedId'
import type { SharedRecord } from '../common/documents/useSharedRecord'
import { requireValue, useForm } from '../common/forms/useForm'
import { askToConfirm, showAlert } from '../common/steps/dialogs'
import { StaleDocumentError, type StepState, showFailed, takeStep } from '../common/steps/takeStep'
import { copyEntries, itemsOf, serializeEntries } from './checks'
import { type InspectionKind, inspectionScreen } from './inspectionKinds'

const orderDate = 'systemModular.systemSecurity.orderDate'

const hasMissingResults = (record: SelfInspectionRecord) =>
  itemsOf(record).some((item) => !item.inspectionResult)

/** Without the id of the checklist in its answer, the server hasn't saved anything. */
function assertSaved(id: unknown) {
  if (!id) throw new Error('the checklist was not saved')
}

/**
 * Saves and submits a checklist. An existing one is shared with others, and `reload` loads it again after a save. Without
 * `existing` the checklist is new.
 */
export function useChecklist(
  kind: InspectionKind,
  existing?: { sharedRecord: SharedRecord; reload: () => Promise<unknown> },
) {
  const isNew = !existing
  /** Whether the checklist has been submitted, by this user or another one. Only known after a failure. */
  let submission: StepState | undefined
  const form = useForm(
    undefined,
    existing && {
      ...existing.sharedRecord,
      merge: () =>
        existing.sharedRecord.merge().catch((failure) => {
          if (failure instanceof StaleDocumentError) submission = 'taken'
          throw failure
        }),
    },
  )

  const checks = (record: SelfInspectionRecord, submits: boolean) => [
    // The period is required even when it is read-only. Only a saved checklist of a ship may lack it.
    !record.inspectionDate && (isNew || kind.functionFlag === '1') && kind.period.missing,
    submits && requireValue(orderDate, record.makeDate, phrase('common.selected', orderDate)),
    submits &&
      hasMissingResults(record) && {
        label: 'systemModular.systemSecurity.inspectionResult',
        message: '请填写所有检查结果后提交',
      },
  ]

  /** The input of new checklists that were sent without getting an answer. The server may have saved them. */
  const unansweredInputs = new Set<string>()
  /**
   * Saves a new checklist. If the period has one already, the server only returns its id, as `NG,<id>`. If that one
   * contains the same input as an unanswered attempt, it is the user's own, and is updated unless it was submitted.
   */
  async function add(record: SelfInspectionRecord) {
    const { save, saveEdit, getInfoById } = crewSelfInspectionInfo
    const input = serializeEntries(record)
    try {
      const { data } = await save(record)
      assertSaved(data)
      const existingId = /^NG,(.+)/.exec(String(data))?.[1]
      const stored = existingId && unansweredInputs.size && (await getInfoById({ id: existingId })).data
      const isEditable = stored && inspectionScreen(kind, stored) === kind.opens.edit
      if (!isEditable || !unansweredInputs.has(serializeEntries(stored)))
        return { id: savedId(data), existingId }
      assertSaved((await saveEdit(copyEntries(stored, record))).data)
      return { id: existingId }
    } catch (failure) {
      if (mayHaveArrived(failure)) unansweredInputs.add(input)
      throw failure
    }
  }

  /** The period has a checklist already. Offers to open that one instead. */
  async function offerExisting(id: string, record: SelfInspectionRecord) {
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

  const stepOptions = (id: string) => ({
    subject: id,
    async checkTaken() {
      const { data } = await crewSelfInspectionInfo.getInfoById({ id })
      submission = 'unknown'
      if (data) submission = inspectionScreen(kind, data) === kind.opens.edit ? 'not taken' : 'taken'
      return submission
    },
  })

  const submit = (id: string) =>
    takeStep(() => crewSelfInspectionInfo.submit({ id }), {
      kind: 'step',
      onSuccess: 'showMessage.submitSuccess',
      // `saveOrSubmit` shows the error of a new checklist on the edit screen.
      onRejected: isNew ? () => {} : undefined,
      ...stepOptions(id),
    })

  async function saveOrSubmit(record: SelfInspectionRecord, submits: boolean) {
    submission = undefined
    let existingId: string | undefined
    const saved = await form.send(
      async () => {
        if (isNew) {
          const added = await add(record)
          existingId = added.existingId
          if (existingId) throw new Error('nothing was saved: there is one already')
          return added
        }
        assertSaved((await crewSelfInspectionInfo.saveEdit(record)).data)
        if (!submits) await existing.reload()
        return record
      },
      {
        kind: isNew ? 'new' : submits ? 'step' : 'save',
        checks: () => checks(record, submits),
        showError: showToast,
        question: submits ? ['cw.annualBudget.message02', 'showMessage.hint'] : undefined,
        onSuccess: () => {},
        onRejected: () => (existingId ? offerExisting(existingId, record) : showFailed()),
        screensToClose: 0,
        ...(record.id && stepOptions(record.id)),
      },
    )
    if (submission === 'taken' && submits) goBack()
    if (!saved) return
    const { id } = saved
    if (!submits) showSuccessToast(t('showMessage.saveSuccessfully'))
    else if (id && ((await submit(id)) || submission === 'taken')) return
    if (!isNew) return
    // It is saved now, even if submitting has failed: the edit screen replaces this one and shows the error.
    if (id) replaceScreen(kind.opens.edit, { id })
    else goBack()
    if (submits)
      afterNavigation(() =>
        showAlert(submission === 'not taken' ? 'showMessage.submitFail' : '服务器失去连接'),
      )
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
          const current = record()
          if (current) saveOrSubmit(current, submits)
        },
      })),
  }
}
