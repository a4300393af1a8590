import { toValue } from 'vue'
import type { Envelope } from '../../../api/request'
import { savedId } from '../../../utils/savedId'
import type { SharedRecord } from '../documents/useSharedRecord'
import type { Action } from '../steps/ActionBar.vue'
import { askToConfirm } from '../steps/dialogs'
import { useForm } from './useForm'

interface Report {
  /** A new report has none until it has been saved. */
  id?: string | null
  appendixIds?: string | null
  appendixFileUrls?: string | null
  wetherSubmit?: true | null
}

/** Returns the buttons of a report's form: one saves a draft, the other submits it. */
export function useReportForm<Data extends Report>(
  source: Data | (() => Data),
  save: (report: Data) => Promise<Envelope<unknown>>,
  /**
   * For reports to which the user can add lines. A saved draft is reloaded, since the server gives new lines their ids.
   * `sharedRecord` merges what others have entered.
   */
  addedLines?: {
    hasNew: () => boolean
    reload: (id: string) => Promise<unknown>
    sharedRecord: SharedRecord
  },
): Action[] {
  const form = useForm('showMessage.asteriskRequired', addedLines?.sharedRecord)
  let isSaved = false
  /** The attachments before the first attempt to send. Kept until one succeeds, so that a retry still sees the change. */
  let attachmentsBefore: { ids: Report['appendixIds'] } | undefined

  async function send(wetherSubmit: true | null) {
    const report = toValue(source)
    // The server hasn't returned an id: it would create a second report.
    if (isSaved && !report.id && !(await askToConfirm('报告已保存过，再次发送会新增一份。继续吗？'))) return
    attachmentsBefore ??= { ids: report.appendixIds }
    await form.send(
      // Runs after the picked files have been saved, which changes `appendixIds`.
      async () => {
        const appendixFileUrls = report.appendixIds === attachmentsBefore?.ids ? '' : report.appendixFileUrls
        const { data } = await save({ ...report, appendixFileUrls, wetherSubmit })
        attachmentsBefore = undefined
        isSaved = true
        report.id ||= savedId(data) ?? report.id
        if (!wetherSubmit && report.id) await addedLines?.reload(report.id)
      },
      {
        kind: !report.id || (!wetherSubmit && addedLines?.hasNew()) ? 'new' : wetherSubmit ? 'step' : 'save',
        ...(wetherSubmit
          ? { onSuccess: 'showMessage.submitSuccess', onRejected: 'showMessage.submitFail' }
          : {
              onSuccess: 'showMessage.saveSuccessfully',
              onRejected: 'showMessage.failToSave',
              screensToClose: 0,
            }),
      },
    )
  }
  return [
    { text: 'button.save', run: () => send(null) },
    { text: 'button.submit', run: () => send(true) },
  ]
}
