import { t } from '../../i18n'

const openingRules: Record<string, string> = {
  1: '随时打开',
  2: '联合密码打开',
  3: '全部报价或到期打开',
}

/** The rule for when the quotations of an enquiry can be opened and compared. */
export const openingRuleOf = ({ openParityWay }: { openParityWay?: string | null }) =>
  t(openingRules[openParityWay ?? ''] ?? '')
