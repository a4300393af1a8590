import { toValue } from 'vue'
import type { CheckGroup } from '../../../api/maintenance'
import { type Envelope, rowsOf } from '../../../api/request'
import { byLanguage } from '../../../i18n'
import { savedId } from '../../../utils/savedId'
import type { Action } from '../steps/ActionBar.vue'
import { sure } from '../steps/sure'
import { useForm } from './useForm'

interface Report {
  /** One that is written anew has none until the server has named it. */
  id?: string | null
  detailInfoList?: CheckGroup[] | null
  appendixIds?: string | null
  appendixFileUrls?: string | null
  wetherSubmit?: true | null
}
/** Whether the server has still to name some of its checks. */
const hasNew = ({ detailInfoList }: Report) =>
  rowsOf(detailInfoList).some((group) => rowsOf(group.detailList).some((check) => !check.id))

/** The steps of a form for a report: it is kept and worked on, or handed in. */
export function useReportForm<Data extends Report>(
  source: Data | (() => Data),
  save: (report: Data) => Promise<Envelope<unknown>>,
  /** Reads a report with lines again once it is kept: the server has given them their ids. */
  follow?: (id: string) => Promise<unknown>,
): Action[] {
  const form = useForm('showMessage.asteriskRequired')
  let isSaved = false
  /** The files that the server knew of before the report was sent, until it answers. */
  let known: { ids: Report['appendixIds'] } | undefined

  async function send(wetherSubmit: true | null) {
    const report = toValue(source)
    // A server that doesn't name the report makes another one of whatever it gets.
    const again = byLanguage(
      '报告已保存过，再次发送会新增一份。继续吗？',
      'This report has been saved. Send it as a new one?',
    )
    if (isSaved && !report.id && !(await sure(again))) return
    known ??= { ids: report.appendixIds }
    const { ids } = known
    await form.send(
      // By then the picked files have been saved.
      async () => {
        const appendixFileUrls = report.appendixIds === ids ? '' : report.appendixFileUrls
        const { data } = await save({ ...report, appendixFileUrls, wetherSubmit })
        known = undefined
        isSaved = true
        report.id ||= savedId(data) ?? report.id
        if (!wetherSubmit && report.id) await follow?.(report.id)
      },
      {
        kind: !report.id || (!wetherSubmit && hasNew(report)) ? 'new' : wetherSubmit ? 'step' : 'save',
        ...(wetherSubmit
          ? { done: 'showMessage.submitSuccess', refused: 'showMessage.submitFail' }
          : { done: 'showMessage.saveSuccessfully', refused: 'showMessage.failToSave', screens: 0 }),
      },
    )
  }
  return [
    { text: 'button.save', run: () => send(null) },
    { text: 'button.submit', run: () => send(true) },
  ]
}
