import { matching, same } from '../../answers.ts'
import type { Area } from '../../area.ts'
import { say } from '../../words.ts'

const templates = [
  {
    id: 'safety-month',
    templateName: say('机舱月度安全检查', 'Monthly safety inspection of the engine room'),
    checkTypeCode: 'safety',
    deptId: 'engine',
  },
  {
    id: 'safety-boats',
    templateName: say('救生设备周检', 'Weekly inspection of life-saving appliances'),
    checkTypeCode: 'safety',
    deptId: 'deck',
  },
  {
    id: 'pollution',
    templateName: say('防污染设备检查', 'Inspection of pollution prevention equipment'),
    checkTypeCode: 'pollution',
    deptId: 'engine',
  },
  {
    id: 'hull-holds',
    templateName: say('货舱水密检查', 'Weathertightness of the holds'),
    checkTypeCode: 'hull',
    deptId: 'deck',
  },
]

/** Inspections by checklist. */
export const inspections: Area = (endpoints) => {
  endpoints.get('/maintainCheckedTemplate/query/getTemplateDatas', (asked) =>
    matching(templates, asked, { checkTypeCode: same('checkTypeCode'), deptId: same('deptId') }),
  )
}
