import { matching, same } from '../../answers.ts'
import type { Area } from '../../area.ts'

const templates = [
  { id: 'safety-month', templateName: '机舱月度安全检查', checkTypeCode: 'safety', deptId: 'engine' },
  { id: 'safety-boats', templateName: '救生设备周检', checkTypeCode: 'safety', deptId: 'deck' },
  { id: 'pollution', templateName: '防污染设备检查', checkTypeCode: 'pollution', deptId: 'engine' },
  { id: 'hull-holds', templateName: '货舱水密检查', checkTypeCode: 'hull', deptId: 'deck' },
]

/** Inspections by checklist. */
export const inspections: Area = (endpoints) => {
  endpoints.get('/maintainCheckedTemplate/query/getTemplateDatas', (asked) =>
    matching(templates, asked, { checkTypeCode: same('checkTypeCode'), deptId: same('deptId') }),
  )
}
