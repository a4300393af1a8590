import { showSuccessToast } from 'vant'
import { type CertificateSurveyRecord, certificateSurvey } from '../../api/certificates'
import { leave } from '../../app/popups'
import { replace } from '../../app/visits'
import { t } from '../../i18n'
import { useForm } from '../common/forms/useForm'
import type { Levels } from '../common/frames/useLevels'
import { mustStand } from '../common/steps/takeStep'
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
  const toList = () => replace('CertList')
  function saved() {
    showSuccessToast(t('showMessage.saveSuccessfully'))
    toList()
  }
  const levels: Levels | undefined = thenToList ? { below: true, up: () => leave(toList) } : undefined

  return {
    /** For the arrow of the frame. */
    levels,
    save: (surveys: Parameters<typeof certificateSurvey.saveCrtSurvey>[0]) =>
      form.send(
        async () => {
          // The server would complete a survey once more.
          await mustStand()
          return certificateSurvey.saveCrtSurvey(surveys)
        },
        {
          kind: surveys?.nextSurvey ? 'step' : 'new',
          refused: 'showMessage.failToSave',
          done: thenToList ? saved : 'showMessage.saveSuccessfully',
        },
      ),
  }
}
