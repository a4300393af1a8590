import { type CertificateRecord, funcClickInfo } from '../../api/certificates'
import { type Envelope, withoutErrorDialog } from '../../api/request'
import { ownCompany, userInfo } from '../../app/account'
import { useForm } from '../common/forms/useForm'
import type { Action } from '../common/steps/ActionBar.vue'
import { assertNotStale, type SendKind } from '../common/steps/takeStep'
import { neverExpires } from './validity'

/** The forms whose use the server counts. */
const counted = { newCertificate: 1, renewal: 2, survey: 3 }

export function countUse(form: keyof typeof counted) {
  const use = { ...ownCompany(), userId: userInfo().userId ?? '', funcType: counted[form], clickCount: 1 }
  withoutErrorDialog(() => funcClickInfo.saveFuncClickInfo(use)).catch(() => {})
}

/** How a certificate is saved: a new one, or as a step one that is renewed. */
export function useCertificateForm(
  save: (certificate: CertificateRecord) => Promise<Envelope<unknown>>,
  certificate: () => CertificateRecord,
  kind: SendKind = 'new',
): Action[] {
  const form = useForm()

  /** What never expires has no date, also when one was chosen before that was said. */
  const sent = (now: CertificateRecord) => ({
    ...now,
    ...(neverExpires(now) ? { usefulLife: 1, endDate: '' } : { usefulLife: 0 }),
  })
  return [
    {
      text: 'button.save',
      run: () =>
        form.send(
          async () => {
            // A form that stood open on a second phone would renew it once more.
            await assertNotStale()
            return save(sent(certificate()))
          },
          { kind, onSuccess: 'showMessage.saveSuccessfully', onRefused: 'showMessage.failToSave' },
        ),
    },
  ]
}
