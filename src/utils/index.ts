import { showToast } from 'vant'
import { t } from '../i18n'
import { settings } from '../settings'
import { moneyFormat, moneyFormatFour } from './money'
import { readJson } from './storage'

const tokens: Record<string, string> = { '': 'message.message1', fail: 'message.message2' }

export const utils = {
  /** A short notice: that it worked, with "fail" that it didn't, or the text itself. */
  toast: (text = '') => showToast(t(tokens[text] ?? text)),
  moneyFormat,
  moneyFormatFour,
  /** The current year as filters show it. */
  doHandleYear: () => `${new Date().getFullYear()}${t('waste.common.year')}`,
  getQuarter: () => String(Math.floor(new Date().getMonth() / 3) + 1),
  /** Whether the phone works online: as it is set there, else as the deployment is. */
  onlineStatus: () => readJson<boolean>('isOnline') ?? settings.online,
}

/** True for what counts as nothing: absent, 0, an empty text or an empty list. */
export const isNull = (value: unknown) =>
  !value || (typeof value === 'object' && 'length' in value && value.length === 0)
