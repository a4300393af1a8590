import { toValue } from 'vue'
import type { Envelope } from '../../../api/request'
import { savedId } from '../../../utils/savedId'
import type { Action } from '../steps/ActionBar.vue'
import { askToConfirm } from '../steps/dialogs'
import { useForm } from './useForm'

interface Report {
  /** One that is written anew has none until the server has named it. */
  id?: string | null
  appendixIds?: string | null
  appendixFileUrls?: string | null
  wetherSubmit?: true | null
}

/** The steps of a form for a report: it is kept and worked on, or handed in. */
export function useReportForm<Data extends Report>(
  source: Data | (() => Data),
  save: (report: Data) => Promise<Envelope<unknown>>,
  /**
   * Those whose lines the server has to name: once such a report is kept it is read again, and from then on it takes in
   * what others enter.
   */
  lines?: {
    areNew: () => boolean
    follow: (id: string) => Promise<unknown>
    mergeServerChanges: () => Promise<unknown>
  },
): Action[] {
  const form = useForm('showMessage.asteriskRequired')
  let isSaved = false
  /** The files that the server knew of before the report was sent, until it answers. */
  let known: [ids: Report['appendixIds']] | undefined

  async function send(wetherSubmit: true | null) {
    const report = toValue(source)
    // A server that doesn't name the report makes another one of whatever it gets.
    if (isSaved && !report.id && !(await askToConfirm('报告已保存过，再次发送会新增一份。继续吗？'))) return
    known ??= [report.appendixIds]
    await form.send(
      // By then the picked files have been saved.
      async () => {
        const appendixFileUrls = report.appendixIds === known?.[0] ? '' : report.appendixFileUrls
        if (report.id) await lines?.mergeServerChanges()
        const { data } = await save({ ...report, appendixFileUrls, wetherSubmit })
        known = undefined
        isSaved = true
        report.id ||= savedId(data) ?? report.id
        if (!wetherSubmit && report.id) await lines?.follow(report.id)
      },
      {
        kind: !report.id || (!wetherSubmit && lines?.areNew()) ? 'new' : wetherSubmit ? 'step' : 'save',
        ...(wetherSubmit
          ? { onSuccess: 'showMessage.submitSuccess', onRefused: 'showMessage.submitFail' }
          : {
              onSuccess: 'showMessage.saveSuccessfully',
              onRefused: 'showMessage.failToSave',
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
