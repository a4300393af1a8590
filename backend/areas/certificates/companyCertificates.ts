import type { Area } from '../../area.ts'
import { dateInDays } from '../../dates.ts'
import { bilingual } from '../../words.ts'
import { newRegister, newSample } from './register.ts'

const names = [
  ['符合证明', 'Document of Compliance'],
  ['企业法人营业执照', 'Business Licence'],
  ['国内水路运输经营许可证', 'Domestic Waterway Transport Licence'],
  ['国际船舶管理经营资格登记证', 'International Ship Management Registration'],
  ['海员外派机构资质证书', 'Seafarer Manning Agency Licence'],
  ['质量管理体系认证证书', 'Quality Management System Certificate'],
  ['环境管理体系认证证书', 'Environmental Management System Certificate'],
  ['职业健康安全管理体系认证证书', 'Occupational Health and Safety Management System Certificate'],
] as const

/** The certificates of the company, not of its ships. */
export const companyCertificates: Area = (endpoints, fleet) => {
  const samples = names.map((name, index) => {
    const daysLeft = index === 1 ? null : [52, 0, -9, 410, 700, 230, 365, 1020][index]
    return newSample(`company-certificate-${index}`, name, daysLeft, {
      crtNo: `LG-${1180 + 37 * index}`,
      crtTypeId: 'statutory',
      issueDeptId: index % 3 ? 'msa' : 'class',
      responsibilityDepartmentId: ['technical', 'shipping', 'crewing'][index % 3],
      savePlace: bilingual('公司档案室', 'Company archive'),
      remark:
        index % 3
          ? ''
          : bilingual('正本存放于公司，各船持副本。', 'The original is kept ashore; the ships have copies.'),
      appendixFileUrls: fleet.files.addSamples(bilingual('证书扫描件.pdf', 'Scanned certificate.pdf')),
    })
  })
  const register = newRegister(fleet, 'succes', samples)
  for (const certificate of samples.slice(0, 3))
    register.addFormerVersion({
      ...certificate,
      id: `${certificate.id}-1`,
      version: 1,
      startDate: dateInDays(-3650),
      endDate: certificate.endDate && dateInDays(-1824),
      replacementCost: certificate.endDate ? '3200' : null,
      currencyId: certificate.endDate ? 'CNY' : '',
    })

  endpoints.get('/certificateCompany/query/getCrtListByCondition', register.list)
  endpoints.get('/certificateCompany/query/getCrtByPk', register.byId)
  endpoints.get('/certificateCompany/query/getCrtChangeHistorys', register.history)
}
