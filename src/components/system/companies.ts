import { txFileTemplateInfo } from '../../api/system'
import { userInfo } from '../../app/account'
import { byLanguage } from '../../i18n'
import { loadOptions, option } from '../../utils/options'

/** The companies whose documents the user may look at. */
export const companyOptions = () =>
  loadOptions(
    () => txFileTemplateInfo.getCompInfo({ tenantId: userInfo().tenantId ?? '' }),
    (row) => option(byLanguage(row.compName, row.compNameEn), row.compId),
  )
