import { randomUUID } from 'node:crypto'
import { byId, equals, includesKeyword, notAfter, notBefore, pageOf } from '../../answers.ts'
import type { Area } from '../../area.ts'
import { dateInDays } from '../../dates.ts'
import { bilingual, colon } from '../../words.ts'

const observations = [
  bilingual('舷梯安全网系固不牢，已重新绑扎。', 'Gangway net was loose, fastened again.'),
  bilingual('机舱花铁板缺两颗螺丝。', 'Two screws of an engine-room floor plate are missing.'),
  bilingual(
    '甲板作业人员未系安全带，已当场制止并组织全体甲板人员重新学习高处作业规定；作业许可证补签后继续施工。',
    'Deck hands worked aloft without harness. Stopped at once, rules for work aloft repeated with all of them; went on after the permit had been signed.',
  ),
]

/** Observations with photos that the crew has recorded. */
export const photos: Area = (endpoints, { company, ships, depts, files, officer, tasks }) => {
  const records = Array.from({ length: 13 }, (_, index) => {
    const dept = depts[index % 2]
    const ship = ships[index % ships.length]
    return {
      id: `photo-${index}`,
      compId: company.compId,
      deptId: dept.deptId,
      deptName: dept.deptName,
      positionId: ship.vesselId,
      positionName: ship.vesselName,
      item: index === 4 ? '' : observations[index % observations.length],
      noteTakeId: '',
      noteTake: officer(ship.vesselId, 'captain').signature,
      noteDate: dateInDays(-4 * index),
      appendixFileUrl: index === 5 ? '' : files.addSamples(bilingual('现场.png', 'On site.png')),
    }
  })

  const [{ positionName, item }] = records
  tasks.add('chenlixin', {
    businessCode: 'ISM_FOLLOWTHETAPE',
    businessId: 'ism_followthetape',
    messageTitle: bilingual('随拍随传有新记录', 'New photo record'),
    messageContent: `${positionName}${colon}${item}`,
    hoursAgo: 5,
  })

  endpoints.get('/ismFollowTheTape/query/vesselListByCompId', (_query, { vessels }) => vessels)
  endpoints.get('/ismFollowTheTape/query/getListByCondition', (query) =>
    pageOf(records, query, {
      vesselId: equals('positionId'),
      deptId: equals('deptId'),
      searchStartDate: notBefore('noteDate'),
      searchEndDate: notAfter('noteDate'),
      searchKeyword: includesKeyword('noteTake'),
    }),
  )
  endpoints.post('/ismFollowTheTape/api/save', (body) => {
    const id = randomUUID()
    records.unshift({ ...(body as (typeof records)[number]), id })
    return id
  })
  endpoints.post('/ismFollowTheTape/api/saveEdit', (body) => Object.assign(byId(records, body.id), body).id)
}
