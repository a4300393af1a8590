import { type CertificateRecord, funcClickInfo } from '../../api/certificates'
import type { Envelope } from '../../api/request'
import { ownCompany, userInfo } from '../../app/account'
import { must, useForm } from '../common/forms/useForm'
import type { Action } from '../common/steps/ActionBar.vue'
import { neverExpires } from './validity'

/** The forms whose use the server counts. */
const counted = { newCertificate: 1, renewal: 2, survey: 3 }

export function countUse(form: keyof typeof counted) {
  const use = { ...ownCompany(), userId: userInfo().userId ?? '', funcType: counted[form], clickCount: 1 }
  funcClickInfo.saveFuncClickInfo(use).catch(() => {})
}

/** A cost may be left out; one that is given needs its currency. */
export const costChecks = (label: string, cost: unknown, currencyId: unknown) => [
  must(label, cost, 'gtZeroDigit'),
  String(cost ?? '') !== '' && must('common.currencyType', currencyId),
]

/** How a certificate is saved, be it new or renewed. */
export function useCertificateForm(
  save: (certificate: CertificateRecord) => Promise<Envelope<unknown>>,
  certificate: () => CertificateRecord,
): Action[] {
  const form = useForm()

  const checks = (now: CertificateRecord) => [
    must('zs.common.windowPeriodBefore', now.windowPeriodFront, 'geZero'),
    must('zs.common.windowPeriodAfter', now.windowPeriodBack, 'geZero'),
    must('common.count', now.amount, 'gtZero'),
    // A new certificate has no cost yet.
    ...costChecks('zs.common.replacementCost', now.replacementCost, now.currencyId),
  ]
  /** What never expires has no date, also when one was chosen before that was said. */
  const sent = (now: CertificateRecord) => ({
    ...now,
    ...(neverExpires(now) ? { usefulLife: 1, endDate: '' } : { usefulLife: 0 }),
  })
  return [
    {
      text: 'button.save',
      run: () =>
        form.send(() => save(sent(certificate())), {
          checks: checks(certificate()),
          done: 'showMessage.saveSuccessfully',
          refused: 'showMessage.failToSave',
        }),
    },
  ]
}
