import { text } from '../../answers.ts'
import type { Area } from '../../area.ts'
import { constantRow, type Entries } from '../../entries.ts'
import { bilingual } from '../../words.ts'

const lists: { [constCode: string]: Entries } = {
  ISSUE_DEPT: [
    ['class', '华航船级社', 'Huahang Classification Society'],
    ['msa', '海事管理机构', 'Maritime authority'],
    ['port-health', '口岸卫生检疫机构', 'Port health authority'],
  ],
  CRT_TYPE: [
    ['statutory', '法定证书', 'Statutory certificate'],
    ['class', '船级证书', 'Class certificate'],
    ['equipment', '设备证书', 'Equipment certificate'],
  ],
  SURVEY_ITEM: [
    ['annual', '年度检验', 'Annual survey'],
    ['intermediate', '中间检验', 'Intermediate survey'],
    ['renewal', '换证检验', 'Renewal survey'],
    ['bottom', '船底外部检查', 'Bottom inspection'],
  ],
}

/** Returns the bilingual text for a key, or an empty string for an unknown key. */
export function parameterName(constCode: string, key: unknown) {
  const entry = lists[constCode].find(([entryKey]) => entryKey === text(key))
  return entry ? bilingual(entry[1], entry[2]) : ''
}

/** The option lists of certificates: issuers, types and surveyed items. */
export const parameters: Area = (endpoints) => {
  endpoints.get('/certificateParameter/query/getListByCondition', ({ constCode }) => {
    const records = (lists[text(constCode)] ?? []).map(constantRow)
    return { records, total: records.length }
  })
}
