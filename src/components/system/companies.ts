import { txFileTemplateInfo } from '../../api/system'
import { userInfo } from '../../app/account'
import { byLanguage } from '../../i18n'
import { filledBy, option } from '../../utils/entries'

/** The companies whose documents the user may look at. */
export const companyOptions = () =>
  filledBy(
    () => txFileTemplateInfo.getCompInfo({ tenantId: userInfo().tenantId ?? '' }),
    (row) => option(byLanguage(row.compName, row.compNameEn), row.compId),
  )
