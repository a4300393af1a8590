import { randomUUID } from 'node:crypto'
import { ApiError, byId, equals, includesKeyword, notAfter, notBefore, pageOf, text } from '../../answers.ts'
import type { Area } from '../../area.ts'
import { dateInDays } from '../../dates.ts'
import type { Account } from '../../fleet/index.ts'
import { bilingual } from '../../words.ts'
import { periods } from './lookups.ts'

const checkObjects = {
  bridge: bilingual('驾驶台', 'Bridge'),
  engineRoom: bilingual('机舱', 'Engine room'),
  deck: bilingual('甲板', 'Deck'),
}

const subjects = {
  fire: {
    item: bilingual('消防设备', 'Fire-fighting equipment'),
    checks: [
      bilingual(
        '灭火器在位，压力正常，检查标签在有效期内',
        'Extinguishers in place, pressure normal, inspection tags in date',
      ),
      bilingual(
        '消防水带无破损，水枪齐全，接头密封良好',
        'Hoses undamaged, nozzles complete, couplings tight',
      ),
      bilingual('应急消防泵起动正常，出水压力达到要求', 'Emergency fire pump starts, pressure as required'),
    ],
  },
  rescue: {
    item: bilingual('救生设备', 'Life-saving appliances'),
    checks: [
      bilingual('救生艇艇机起动正常，燃油充足', 'Lifeboat engine starts, enough fuel'),
      bilingual('救生圈自亮浮灯有效', 'Lifebuoy lights work'),
    ],
  },
  watch: {
    item: bilingual('值班', 'Watch'),
    checks: [
      bilingual('航行灯、号灯显示正常', 'Navigation lights work'),
      bilingual('值班人员休息时间符合要求，交接班记录完整', 'Rest hours kept, handover recorded in full'),
    ],
  },
}

interface Template {
  inspectionItems: string
  inspectionKey: string
  subjects: (keyof typeof subjects)[]
}
const dutyTemplates: Template[] = [
  {
    inspectionItems: bilingual('每日值班检查', 'Daily watch check'),
    inspectionKey: 't0001',
    subjects: ['watch'],
  },
  {
    inspectionItems: bilingual('每周设备检查', 'Weekly equipment check'),
    inspectionKey: 't0002',
    subjects: ['fire', 'watch'],
  },
  {
    inspectionItems: bilingual('每月安全检查', 'Monthly safety check'),
    inspectionKey: 't0003',
    subjects: ['fire', 'rescue'],
  },
]
const shipTemplates: Template[] = [
  {
    inspectionItems: bilingual('船舶季度安全自查', "Vessel's quarterly safety check"),
    inspectionKey: 't0004',
    subjects: ['fire', 'rescue'],
  },
  {
    inspectionItems: bilingual('船舶季度防污染自查', "Vessel's quarterly pollution check"),
    inspectionKey: 't0004',
    subjects: ['watch'],
  },
]

/** The days between two inspections, by `inspectionKey`. */
const intervals: Record<string, number> = { t0001: 1, t0002: 7, t0003: 30, t0004: 91 }

interface Inspection {
  id: string
  functionFlag: string
  vesselId?: string
  checkObjectId?: string
  inspectionItems: string
  inspectionDate: string
  statusFlag: string
  [field: string]: unknown
}

const saved = {
  statusFlag: '01',
  status: bilingual('待提交', 'To be submitted'),
  statusEn: 'To be submitted',
}
const submitted = { statusFlag: '02', status: bilingual('已提交', 'Submitted'), statusEn: 'Submitted' }

/** The checklists that the crew works through on watch and each quarter. */
export const selfInspections: Area = (endpoints, fleet) => {
  const { company, histories, files, officer, person } = fleet

  function newInspection(template: Template | undefined, owner: object, daysAgo = 0) {
    if (!template) throw new ApiError('ISM_003', '模板不存在')
    const { inspectionItems, inspectionKey } = template
    const responsible = person('sunweimin').signature
    const item = (check: string) => ({
      id: randomUUID(),
      item: check,
      person: responsible,
      inspectionResult: '',
      inspectionUser: '',
      inspectionDate: '',
      inspectionDateAfter: dateInDays(-daysAgo - intervals[inspectionKey]),
      remarks: '',
      appendixFileUrl: '',
    })
    return {
      id: null,
      compId: company.compId,
      inspectionItems,
      inspectionKey,
      inspectionFrequency: periods.find(([key]) => key === inspectionKey)?.[1],
      inspectionDate: '',
      makeDate: '',
      makeUser: '',
      remarks: '',
      appendixFileUrl: '',
      approveStatus: '',
      approveStatusEn: '',
      ...owner,
      children: template.subjects.map((name) => ({
        item: subjects[name].item,
        children: subjects[name].checks.map(item),
      })),
    }
  }

  /** `vesselId` is empty for a check by the office. */
  const checkObjectFields = (checkObjectId: string, vesselId: string) => ({
    templateType: '1',
    vesselId,
    checkObjectId,
    checkObject: Object.entries(checkObjects).find(([id]) => id === checkObjectId)?.[1],
  })
  const shipFields = (vesselId: string) => ({
    templateType: '2',
    vesselId,
    vesselName: byId(fleet.ships, vesselId, 'vesselId').vesselName,
  })
  const findTemplate = (templates: Template[], name: unknown) =>
    templates.find((template) => equals('inspectionItems')(template, text(name)))

  /** A sample inspection in which all checks but the second were passed. */
  function newSample(
    inspection: ReturnType<typeof newInspection>,
    index: number,
    period: string,
    daysAgo: number,
    inspector: Account,
  ): Inspection {
    const isOpen = index < 2
    const isShipCheck = 'vesselName' in inspection
    const checks = inspection.children.flatMap((subject) => subject.children)
    checks.forEach((check, checkIndex) => {
      if (isOpen && checkIndex > 1) return
      const isFaulty = checkIndex === 1
      Object.assign(check, {
        inspectionResult: isFaulty ? '3' : '1',
        inspectionUser: inspector.signature,
        inspectionDate: dateInDays(-daysAgo),
        ...(isFaulty && {
          remarks: isShipCheck
            ? bilingual(
                '左舷 2 号消防箱水带接头渗水，已申请更换。',
                'Hose coupling at port box No 2 leaks, replacement requested.',
              )
            : bilingual(
                '二副休息不足 10 小时，已调整值班。',
                'Second officer had less than 10 hours of rest, watches changed.',
              ),
          appendixFileUrl: files.addSamples(
            isShipCheck ? bilingual('水带接头.png', 'Coupling.png') : bilingual('值班表.png', 'Watches.png'),
          ),
        }),
      })
    })
    const id = `inspection-${isShipCheck ? 'ship' : 'watch'}-${index}`
    histories.addOperation(id, inspector, '保存', 'Saved', { hoursAgo: 24 * daysAgo + 2 })
    if (!isOpen) histories.addOperation(id, inspector, '提交', 'Submitted', { hoursAgo: 24 * daysAgo + 1 })
    return {
      ...inspection,
      ...(isOpen ? saved : submitted),
      ...(index === 2 && {
        approveStatus: bilingual('待岸基确认', 'Awaiting the office'),
        approveStatusEn: 'Awaiting the office',
      }),
      id,
      functionFlag: isShipCheck ? '2' : '1',
      inspectionDate: period,
      makeDate: dateInDays(-daysAgo),
      makeUser: inspector.signature,
      remarks: index % 3 ? '' : bilingual('检查时船舶在锚地。', 'Checked at anchor.'),
    }
  }

  const quarters = ['第一季度', '第二季度', '第三季度', '第四季度']
  const [year, month, day] = dateInDays().split('-').map(Number)
  /** Returns the stored name of a past quarter, such as "2026年第一季度". */
  function quarterName(quartersAgo: number) {
    const number = year * 4 + Math.floor((month - 1) / 3) - quartersAgo
    return `${Math.floor(number / 4)}年${quarters[number % 4]}`
  }
  /** Returns the number of days since the last days of a past quarter. */
  const daysSinceQuarter = (quartersAgo: number) => ((month - 1) % 3) * 30 + day + 91 * (quartersAgo - 1) + 6
  const inspections: Inspection[] = [
    ...Array.from({ length: 14 }, (_, index) => {
      // Each of the three places was checked every day, until yesterday.
      const daysAgo = 1 + Math.floor(index / 3)
      const inspection = newInspection(
        dutyTemplates[0],
        checkObjectFields(Object.keys(checkObjects)[index % 3], 'lancang7'),
        daysAgo,
      )
      return newSample(inspection, index, dateInDays(-daysAgo), daysAgo, person('zhaoqihang'))
    }),
    ...Array.from({ length: 13 }, (_, index) => {
      const ship = fleet.ships[index % 4 ? (index % 3) + 1 : 0]
      const quartersAgo = 1 + Math.floor(index / 4)
      const daysAgo = daysSinceQuarter(quartersAgo)
      const inspection = newInspection(shipTemplates[0], shipFields(ship.vesselId), daysAgo)
      return newSample(
        inspection,
        index,
        quarterName(quartersAgo),
        daysAgo,
        officer(ship.vesselId, 'captain'),
      )
    }),
  ]

  const checkObjectRows = Object.entries(checkObjects).map(([checkObjectId, checkObject]) => ({
    checkObjectId,
    checkObject,
  }))
  endpoints.get('/crewSelfInspectionInfo/query/getDeptInfo', () => checkObjectRows)
  endpoints.get('/ismTemplateInfo/query/getDeptInfo', () => checkObjectRows)
  endpoints.get('/ismTemplateInfo/query/getItems', () => dutyTemplates)
  endpoints.get('/ismTemplateInfo/query/getTemplateItem', () => shipTemplates)
  endpoints.get('/crewSelfInspectionInfo/query/getTemplate', ({ checkObjectId, inspectionItems, vesselId }) =>
    newInspection(
      findTemplate(dutyTemplates, inspectionItems),
      checkObjectFields(text(checkObjectId), text(vesselId)),
    ),
  )
  endpoints.get('/crewSelfInspectionInfo/query/getTemplateShip', ({ vesselId, inspectionItems }) =>
    newInspection(findTemplate(shipTemplates, inspectionItems), shipFields(text(vesselId))),
  )

  endpoints.get('/crewSelfInspectionInfo/query/getListByCondition', (query) => {
    const kind = text(query.functionFlag) || '1'
    const ofKind = inspections.filter((inspection) => inspection.functionFlag === kind)
    const found = pageOf(ofKind, query, {
      searchType: (inspection, value) => value !== '1' || inspection.statusFlag === saved.statusFlag,
      vesselId: equals('vesselId'),
      checkObjectId: equals('checkObjectId'),
      inspectionKey: equals('inspectionKey'),
      inspectionDate: equals('inspectionDate'),
      searchStartDate: notBefore('makeDate'),
      searchEndDate: notAfter('makeDate'),
      searchKeyword: includesKeyword('checkObject', 'inspectionDate', 'makeUser', 'inspectionItems'),
    })
    return { ...found, records: found.records.map(({ children, ...row }) => row) }
  })
  endpoints.get('/crewSelfInspectionInfo/query/getInfoById', ({ id }) => byId(inspections, id))

  endpoints.post('/crewSelfInspectionInfo/api/save', (body, account) => {
    const record = body as Inspection
    const ownerOf = (inspection: Inspection) => `${inspection.vesselId} ${inspection.checkObjectId}`
    const existing = inspections.find(
      (inspection) =>
        ownerOf(inspection) === ownerOf(record) &&
        equals('inspectionItems')(inspection, record.inspectionItems) &&
        inspection.inspectionDate === record.inspectionDate,
    )
    if (existing) return `NG,${existing.id}`
    const id = randomUUID()
    inspections.unshift({ ...record, id, ...saved })
    histories.addOperation(id, account, '保存', 'Saved')
    return id
  })
  const findUnsubmitted = (id: unknown) => {
    const record = byId(inspections, id)
    if (record.statusFlag !== saved.statusFlag) throw new ApiError('ISM_004', '该检查已提交')
    return record
  }
  endpoints.post('/crewSelfInspectionInfo/api/saveEdit', (body, account) => {
    const record = Object.assign(findUnsubmitted(body.id), body)
    histories.addOperation(record.id, account, '修改', 'Changed')
    return record.id
  })
  endpoints.post('/crewSelfInspectionInfo/api/submit', ({ id }, account) => {
    const record = Object.assign(findUnsubmitted(id), submitted)
    histories.addOperation(record.id, account, '提交', 'Submitted')
  })
  endpoints.get('/txFileOperationHis/query/getOperationHis', ({ billId }) => histories.operationsOf(billId))
}
