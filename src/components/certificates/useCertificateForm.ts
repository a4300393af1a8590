import { type CertificateRecord, funcClickInfo } from '../../api/certificates'
import { type Envelope, withoutErrorDialog } from '../../api/request'
import { ownCompany, userInfo } from '../../app/account'
import { useForm } from '../common/forms/useForm'
import type { Action } from '../common/steps/ActionBar.vue'
import { assertNotStale, type SendKind } from '../common/steps/takeStep'
import { neverExpires } from './validity'

/** The codes of the forms for the server's usage statistics. */
const formCodes = { newCertificate: 1, renewal: 2, survey: 3 }

export function countUse(form: keyof typeof formCodes) {
  const use = { ...ownCompany(), userId: userInfo().userId ?? '', funcType: formCodes[form], clickCount: 1 }
  withoutErrorDialog(() => funcClickInfo.saveFuncClickInfo(use)).catch(() => {})
}

/** The form of a certificate. Adding one is sent as `new`, a renewal as `step`. */
export function useCertificateForm(
  save: (certificate: CertificateRecord) => Promise<Envelope<unknown>>,
  certificate: () => CertificateRecord,
  kind: SendKind = 'new',
): Action[] {
  const form = useForm()

  /** Removes a date that was chosen before the user ticked "never expires". */
  const withoutUnusedDate = (data: CertificateRecord) => ({
    ...data,
    ...(neverExpires(data) ? { usefulLife: 1, endDate: '' } : { usefulLife: 0 }),
  })
  return [
    {
      text: 'button.save',
      run: () =>
        form.send(
          async () => {
            // Otherwise a form that is still open on a second phone could renew the certificate again.
            await assertNotStale()
            return save(withoutUnusedDate(certificate()))
          },
          { kind, onSuccess: 'showMessage.saveSuccessfully', onRejected: 'showMessage.failToSave' },
        ),
    },
  ]
}
