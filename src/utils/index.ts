import { showToast } from 'vant'
import { t } from '../i18n'
import { settings } from '../settings'
import { moneyFormat, moneyFormatFour } from './money'
import { readJson } from './storage'

const messageKeys: Record<string, string> = { '': 'message.message1', fail: 'message.message2' }

export const utils = {
  /** Shows a toast: "succeeded" without an argument, "failed" for "fail", otherwise the text. */
  toast: (text = '') => showToast(t(messageKeys[text] ?? text)),
  moneyFormat,
  moneyFormatFour,
  /** The current year as text, as in filters. */
  doHandleYear: () => `${new Date().getFullYear()}${t('waste.common.year')}`,
  getQuarter: () => String(Math.floor(new Date().getMonth() / 3) + 1),
  /** Whether lists of system documents load further pages: the setting on this phone, otherwise that of the build. */
  onlineStatus: () => readJson<boolean>('isOnline') ?? settings.online,
}

/** True for null, undefined, false, 0, an empty string and an empty array. */
export const isNull = (value: unknown) =>
  !value || (typeof value === 'object' && 'length' in value && value.length === 0)
