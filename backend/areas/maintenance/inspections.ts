import { randomUUID } from 'node:crypto'
import { type Asked, byId, matching, same, text } from '../../answers.ts'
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

/** What every template asks for. */
const checks = [
  {
    checkTypeCode: '1',
    checkTypeName: say('机舱', 'Engine room'),
    items: [
      say(
        '灭火器在位，压力正常，检查标签在有效期内',
        'Extinguishers in place, with pressure, their labels in date',
      ),
      say('应急消防泵起动正常，出水压力达到要求', 'Emergency fire pump starts and gives its pressure'),
    ],
  },
  {
    checkTypeCode: '2',
    checkTypeName: say('甲板', 'Deck'),
    items: [say('舱口围板无裂纹，密封条完好', 'Hatch coamings without cracks, seals whole')],
  },
]

/** Inspections by checklist. */
export const inspections: Area = (endpoints) => {
  const reports = new Map<string, Asked>()
  endpoints.get('/maintainCheckedTemplate/query/getTemplateDatas', (asked) =>
    matching(templates, asked, { checkTypeCode: same('checkTypeCode'), deptId: same('deptId') }),
  )
  endpoints.get('/maintainCheckedReport/query/getTemplateById', ({ templateId }) => {
    byId(templates, templateId)
    return checks.map(({ items, ...group }) => ({
      ...group,
      detailList: items.map((checkContent, index) => ({
        id: `${templateId}-${group.checkTypeCode}-${index}`,
        checkContent,
        checkerStaffId: '',
        checkerDutyName: '',
        checkResult: '',
        remark: '',
        appendixIds: '',
      })),
    }))
  })
  endpoints.post('/maintainCheckedReport/api/saveOrSubmitReport', (asked) => {
    const id = text(asked.id) || randomUUID()
    reports.set(id, { ...asked, id })
    return id
  })
  endpoints.get('/maintainCheckedReport/query/getInfoById', ({ id }) => reports.get(text(id)))
}
