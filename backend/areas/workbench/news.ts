import { byId, equals, pageOf } from '../../answers.ts'
import type { Area } from '../../area.ts'
import { dateInDays } from '../../dates.ts'
import { picture } from '../../fleet/sampleFiles.ts'
import { bilingual } from '../../words.ts'

interface Article {
  id: string
  title: string
  indexNumber: string
  releaseTime: string
  sourceName: string
  documentNumber: string
}
/** Articles of the company have a category. Articles collected from other sites have a type and a subtype. */
type Published = Article & { typeId: string }
type Collected = Article & { uuid: string; typeCode: string; subTypeCode: string }

/** The titles by category: company, branches and industry. */
const published = {
  '1d49b42db55840b0ac3a22867fba1855': [
    bilingual('船队主机可靠性年度分析', 'Reliability of the main engines, yearly analysis'),
    bilingual('备件消耗趋势分析', 'Consumption of spare parts'),
    bilingual('节油措施效果评估', 'What saved fuel, and how much'),
  ],
  '452ceac2417f457487fbe91fb0a33709': [
    bilingual('北辰 23 轮增压器故障处理经过', 'Turbocharger failure on Beichen 23'),
    bilingual('南屿 5 轮舵机异响排查', 'Noise in the steering gear of Nanyu 5'),
  ],
  '1d1aa3816ef647169b9e08f94520e94a': [
    bilingual('船用低硫燃油市场月报', 'Low-sulphur fuel market, monthly'),
    bilingual('智能机舱技术综述', 'The intelligent engine room, an overview'),
  ],
}

const collected: { [typeCode: string]: { [subTypeCode: string]: string[] } } = {
  notice: {
    crew_management: [
      bilingual('船员适任考试安排', 'Examinations for certificates of competency'),
      bilingual('船员体检机构名单更新', 'Approved medical examiners'),
      bilingual('海员证办理流程调整', "Changes in issuing seafarers' passports"),
    ],
    ship_survey: [bilingual('船舶法定检验规则修改通报', 'Rules for statutory surveys amended')],
    ship_supervision: [bilingual('港口国监督集中检查活动', 'Concentrated inspection campaign')],
    navigation_management: [bilingual('长江口航路调整公告', 'Routeing changed off Changjiang Kou')],
    risk_management: [bilingual('危险货物申报新要求', 'Declaring dangerous goods')],
    comp_management: [bilingual('航运公司安全管理体系审核计划', 'Audits of safety management systems')],
    accident_investigation: [bilingual('水上交通事故调查报告公开', 'Accident reports published')],
    other: [bilingual('节假日值班安排', 'Duty over the holidays')],
  },
  lessons_accident: {
    collision_case: [
      bilingual('雾航中货船与渔船碰撞', 'Cargo ship and fishing boat collide in fog'),
      bilingual('狭水道追越碰撞', 'Collision while overtaking in a narrow channel'),
      bilingual('锚地走锚碰撞', 'Collision after dragging anchor'),
    ],
    grounding_accident: [bilingual('进港航道搁浅', 'Grounding in the approach channel')],
    collision_accident: [bilingual('近岸航行触礁', 'Stranding on a reef close to the shore')],
    touch_accident: [bilingual('靠泊触碰码头', 'Contact with the quay while berthing')],
    fir_explosion_accidents: [bilingual('机舱分油机间火灾', 'Fire in the purifier room')],
    windstorm_accident: [bilingual('台风中断缆漂航', 'Adrift in a typhoon after the lines parted')],
    self_sinking_accident: [bilingual('货舱进水自沉', 'Foundering after a hold flooded')],
    other: [bilingual('救生艇释放伤人', 'Injury while releasing a lifeboat')],
  },
  safety_knowledge: {
    severe_weather: [
      bilingual('大风浪中船舶操纵', 'Ship handling in heavy weather'),
      bilingual('台风路径与避离', 'Typhoon tracks, and keeping clear'),
      bilingual('能见度不良时的瞭望', 'Lookout in restricted visibility'),
    ],
    water_safety: [bilingual('救生衣的正确穿着', 'Wearing a lifejacket')],
    crew_safety: [bilingual('高处与舷外作业', 'Working aloft and overside')],
    ship_safety: [bilingual('固定灭火系统的日常检查', 'Checking fixed fire-extinguishing systems')],
    environmental_safety: [bilingual('油污水处理与记录', 'Oily water: treatment and records')],
  },
}

/** Turns three titles into twelve articles, so that the list has more than one page. */
const expandTitles = (titles: string[]) =>
  titles.length < 3
    ? titles
    : Array.from({ length: 4 }, (_issue, index) =>
        titles.map((title) => bilingual(`${title}（${4 - index}）`, `${title} (${4 - index})`)),
      ).flat()

const article = (id: string, title: string, index: number): Article => ({
  id,
  title,
  indexNumber: `SY-${String(index + 1).padStart(4, '0')}`,
  releaseTime: dateInDays(-4 * index),
  sourceName: index % 2 ? '' : bilingual('航安资讯', 'Maritime Safety News'),
  documentNumber:
    index % 3
      ? ''
      : bilingual(
          `安监〔${dateInDays().slice(0, 4)}〕${index + 1} 号`,
          `Safety ${index + 1}/${dateInDays().slice(0, 4)}`,
        ),
})

/** An article with typical problems: it is too wide, and has scripts and links that the client must not run. */
const fogReport = (title: string) => `
<h2 style="color: #c00; font-size: 40px">${title}</h2>
<script>document.body.dataset.hacked = 'script'</script>
<p onclick="document.body.dataset.hacked = 'click'">${bilingual('事发时海面有雾，能见度不足一海里。当班驾驶员未按规定鸣放雾号，也未及时通知船长。', 'There was fog, with less than a mile of visibility. The officer of the watch gave no fog signals and did not call the master in time.')}</p>
<p><img src="data:image/png;base64,${picture(1200, 200).toString('base64')}" width="1200" alt="${bilingual('现场照片', 'At the scene')}"></p>
<table border="1" width="1600">
<tr><th>${bilingual('时间', 'Time')}</th><th>${bilingual('经过', 'What happened')}</th><th>${bilingual('航向', 'Course')}</th><th>${bilingual('航速', 'Speed')}</th><th>${bilingual('能见度', 'Visibility')}</th><th>${bilingual('值班人员', 'On watch')}</th><th>${bilingual('采取的措施', 'Action taken')}</th></tr>
<tr><td>03:10</td><td>${bilingual('进入雾区', 'Entered the fog')}</td><td>215°</td><td>11.5 ${bilingual('节', 'kn')}</td><td>0.8 ${bilingual('海里', 'nm')}</td><td>${bilingual('二副、值班水手', 'Second officer, lookout')}</td><td>${bilingual('无', 'None')}</td></tr>
<tr><td>03:42</td><td>${bilingual('雷达发现回波', 'Echo on the radar')}</td><td>215°</td><td>11.5 ${bilingual('节', 'kn')}</td><td>0.5 ${bilingual('海里', 'nm')}</td><td>${bilingual('二副', 'Second officer')}</td><td>${bilingual('小幅转向', 'Small alteration')}</td></tr>
</table>
<p>${bilingual('详见', 'See the ')}<a href="http://example.com/report">${bilingual('事故调查报告', 'investigation report')}</a>${bilingual('，或', ' or ')}<a href="javascript:document.body.dataset.hacked = 'link'">${bilingual('点此查看', 'read it here')}</a>${bilingual('。', '.')}</p>
<iframe src="http://example.com/"></iframe>`

const contentOf = ({ title }: Article) =>
  title.includes('雾')
    ? fogReport(title)
    : `<h2>${title}</h2><p>${bilingual('请各船和各部门组织学习，并结合实际情况落实。', 'All ships and departments are asked to read this and to act on it.')}</p>`

export const news: Area = (endpoints) => {
  const own: Published[] = Object.entries(published).flatMap(([typeId, titles]) =>
    expandTitles(titles).map((title, index) => ({
      ...article(`${typeId.slice(0, 4)}-${index + 1}`, title, index),
      typeId,
    })),
  )
  const others: Collected[] = Object.entries(collected).flatMap(([typeCode, subjects]) =>
    Object.entries(subjects).flatMap(([subTypeCode, titles]) =>
      expandTitles(titles).map((title, index) => {
        const uuid = `${typeCode}-${subTypeCode}-${index + 1}`
        return { ...article(uuid, title, index), uuid, typeCode, subTypeCode }
      }),
    ),
  )

  endpoints.get('/announcementIssue/query/page', (query) => pageOf(own, query, { typeId: equals('typeId') }))
  endpoints.get('/announcementIssue/query/annoInfo', ({ id }) => {
    const found = byId(own, id)
    return { ...found, content: contentOf(found) }
  })
  endpoints.get('/announcement/reptile/common/data/query/page', (query) =>
    pageOf(others, query, { typeCode: equals('typeCode'), subTypeCode: equals('subTypeCode') }),
  )
  endpoints.get('/announcement/reptile/common/data/query/detail', ({ uuid }) => {
    const found = byId(others, uuid)
    return { ...found, content: contentOf(found) }
  })
}
