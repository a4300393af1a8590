import { showSuccessToast } from 'vant'
import { type CertificateSurveyRecord, certificateSurvey } from '../../api/certificates'
import { replaceScreen } from '../../app/navigation'
import { leaveScreen } from '../../app/unsavedInput'
import { t } from '../../i18n'
import { useForm } from '../common/forms/useForm'
import type { Levels } from '../common/frames/useLevels'
import { assertNotStale } from '../common/steps/takeStep'
import { showSurveysNext } from './nextTab'

/** The labels of the fields in `PlannedSurvey`. */
export interface SurveyLabels {
  item: string
  body: string
  date: string
  before: string
  after: string
}

/** An empty survey. */
export const newSurvey = (
  certificate: Pick<CertificateSurveyRecord, 'crtId' | 'version'>,
): CertificateSurveyRecord => ({
  surveyItemId: '',
  surveyItem: '',
  surveyBodyId: '',
  surveyBody: '',
  surveyDate: '',
  windowPeriodFront: '',
  windowPeriodBack: '',
  remark: '',
  ...certificate,
})

/** The form of a survey. With `opensList`, the list of certificates replaces it at the end. */
export function useSurveyForm(opensList?: string) {
  const form = useForm()
  showSurveysNext()
  const openList = () => replaceScreen('CertList')
  function showSavedAndOpenList() {
    showSuccessToast(t('showMessage.saveSuccessfully'))
    openList()
  }
  const levels: Levels | undefined = opensList
    ? { isNested: true, up: () => leaveScreen(openList) }
    : undefined

  return {
    /** For the back arrow, which then opens the list, too. */
    levels,
    save: (surveys: Parameters<typeof certificateSurvey.saveCrtSurvey>[0]) =>
      form.send(
        async () => {
          // The server would complete the same survey twice.
          await assertNotStale()
          return certificateSurvey.saveCrtSurvey(surveys)
        },
        {
          kind: surveys?.nextSurvey ? 'step' : 'new',
          onRejected: 'showMessage.failToSave',
          onSuccess: opensList ? showSavedAndOpenList : 'showMessage.saveSuccessfully',
        },
      ),
  }
}
