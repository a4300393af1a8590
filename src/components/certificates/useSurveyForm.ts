import { showSuccessToast } from 'vant'
import { type CertificateSurveyRecord, certificateSurvey } from '../../api/certificates'
import { replaceScreen } from '../../app/navigation'
import { leaveScreen } from '../../app/popups'
import { t } from '../../i18n'
import { useForm } from '../common/forms/useForm'
import type { Levels } from '../common/frames/useLevels'
import { assertNotStale } from '../common/steps/takeStep'
import { showSurveysNext } from './nextTab'

/** What the fields of a planned survey are called. */
export interface SurveyLabels {
  item: string
  body: string
  date: string
  before: string
  after: string
}

/** A survey that is still to be filled in. */
export const newSurvey = (
  of: Pick<CertificateSurveyRecord, 'crtId' | 'version'>,
): CertificateSurveyRecord => ({
  surveyItemId: '',
  surveyItem: '',
  surveyBodyId: '',
  surveyBody: '',
  surveyDate: '',
  windowPeriodFront: '',
  windowPeriodBack: '',
  remark: '',
  ...of,
})

/** How surveys are saved. Some callers want the list of certificates to follow in place of the form. */
export function useSurveyForm(thenToList?: string) {
  const form = useForm()
  showSurveysNext()
  const toList = () => replaceScreen('CertList')
  function saved() {
    showSuccessToast(t('showMessage.saveSuccessfully'))
    toList()
  }
  const levels: Levels | undefined = thenToList
    ? { isNested: true, up: () => leaveScreen(toList) }
    : undefined

  return {
    /** For the arrow of the frame. */
    levels,
    save: (surveys: Parameters<typeof certificateSurvey.saveCrtSurvey>[0]) =>
      form.send(
        async () => {
          // The server would complete a survey once more.
          await assertNotStale()
          return certificateSurvey.saveCrtSurvey(surveys)
        },
        {
          kind: surveys?.nextSurvey ? 'step' : 'new',
          onRefused: 'showMessage.failToSave',
          onSuccess: thenToList ? saved : 'showMessage.saveSuccessfully',
        },
      ),
  }
}
