import { t } from '../../i18n'

const openings: Record<string, string> = {
  1: '随时打开',
  2: '联合密码打开',
  3: '全部报价或到期打开',
}

/** When the quotations for an enquiry may be compared. */
export const openingOf = ({ openParityWay }: { openParityWay?: string | null }) =>
  t(openings[openParityWay ?? ''] ?? '')
