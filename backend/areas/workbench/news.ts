import { byId, page, same } from '../../answers.ts'
import type { Area } from '../../area.ts'
import { day } from '../../dates.ts'
import { picture } from '../../fleet/sampleFiles.ts'
import { say } from '../../words.ts'

interface Article {
  id: string
  title: string
  indexNumber: string
  releaseTime: string
  sourceName: string
  documentNumber: string
}
/** What the company published has a category; what was collected elsewhere has a kind and a subject. */
type Published = Article & { typeId: string }
type Collected = Article & { uuid: string; typeCode: string; subTypeCode: string }

/** The categories of the company, of its branches and of the trade. */
const published = {
  '1d49b42db55840b0ac3a22867fba1855': [
    say('船队主机可靠性年度分析', 'Reliability of the main engines, yearly analysis'),
    say('备件消耗趋势分析', 'Consumption of spare parts'),
    say('节油措施效果评估', 'What saved fuel, and how much'),
  ],
  '452ceac2417f457487fbe91fb0a33709': [
    say('北辰 23 轮增压器故障处理经过', 'Turbocharger failure on Beichen 23'),
    say('南屿 5 轮舵机异响排查', 'Noise in the steering gear of Nanyu 5'),
  ],
  '1d1aa3816ef647169b9e08f94520e94a': [
    say('船用低硫燃油市场月报', 'Low-sulphur fuel market, monthly'),
    say('智能机舱技术综述', 'The intelligent engine room, an overview'),
  ],
}

const collected: { [typeCode: string]: { [subTypeCode: string]: string[] } } = {
  notice: {
    crew_management: [
      say('船员适任考试安排', 'Examinations for certificates of competency'),
      say('船员体检机构名单更新', 'Approved medical examiners'),
      say('海员证办理流程调整', "Changes in issuing seafarers' passports"),
    ],
    ship_survey: [say('船舶法定检验规则修改通报', 'Rules for statutory surveys amended')],
    ship_supervision: [say('港口国监督集中检查活动', 'Concentrated inspection campaign')],
    navigation_management: [say('长江口航路调整公告', 'Routeing changed off Changjiang Kou')],
    risk_management: [say('危险货物申报新要求', 'Declaring dangerous goods')],
    comp_management: [say('航运公司安全管理体系审核计划', 'Audits of safety management systems')],
    accident_investigation: [say('水上交通事故调查报告公开', 'Accident reports published')],
    other: [say('节假日值班安排', 'Duty over the holidays')],
  },
  lessons_accident: {
    collision_case: [
      say('雾航中货船与渔船碰撞', 'Cargo ship and fishing boat collide in fog'),
      say('狭水道追越碰撞', 'Collision while overtaking in a narrow channel'),
      say('锚地走锚碰撞', 'Collision after dragging anchor'),
    ],
    grounding_accident: [say('进港航道搁浅', 'Grounding in the approach channel')],
    collision_accident: [say('近岸航行触礁', 'Stranding on a reef close to the shore')],
    touch_accident: [say('靠泊触碰码头', 'Contact with the quay while berthing')],
    fir_explosion_accidents: [say('机舱分油机间火灾', 'Fire in the purifier room')],
    windstorm_accident: [say('台风中断缆漂航', 'Adrift in a typhoon after the lines parted')],
    self_sinking_accident: [say('货舱进水自沉', 'Foundering after a hold flooded')],
    other: [say('救生艇释放伤人', 'Injury while releasing a lifeboat')],
  },
  safety_knowledge: {
    severe_weather: [
      say('大风浪中船舶操纵', 'Ship handling in heavy weather'),
      say('台风路径与避离', 'Typhoon tracks, and keeping clear'),
      say('能见度不良时的瞭望', 'Lookout in restricted visibility'),
    ],
    water_safety: [say('救生衣的正确穿着', 'Wearing a lifejacket')],
    crew_safety: [say('高处与舷外作业', 'Working aloft and overside')],
    ship_safety: [say('固定灭火系统的日常检查', 'Checking fixed fire-extinguishing systems')],
    environmental_safety: [say('油污水处理与记录', 'Oily water: treatment and records')],
  },
}

/** A subject with three titles has twelve articles, so that its list runs over more than one page. */
const issuesOf = (titles: string[]) =>
  titles.length < 3
    ? titles
    : Array.from({ length: 4 }, (_issue, index) =>
        titles.map((title) => say(`${title}（${4 - index}）`, `${title} (${4 - index})`)),
      ).flat()

const article = (id: string, title: string, index: number): Article => ({
  id,
  title,
  indexNumber: `SY-${String(index + 1).padStart(4, '0')}`,
  releaseTime: day(-4 * index),
  // Not every article says where it comes from.
  sourceName: index % 2 ? '' : say('航安资讯', 'Maritime Safety News'),
  documentNumber:
    index % 3
      ? ''
      : say(`安监〔${day().slice(0, 4)}〕${index + 1} 号`, `Safety ${index + 1}/${day().slice(0, 4)}`),
})

/** An article as people paste them together: too wide, and with things in it that must not act. */
const contentOf = ({ title }: Article) => `
<h2 style="color: #c00; font-size: 40px">${title}</h2>
<script>document.body.dataset.hacked = 'script'</script>
<p onclick="document.body.dataset.hacked = 'click'">${say('事发时海面有雾，能见度不足一海里。当班驾驶员未按规定鸣放雾号，也未及时通知船长。', 'There was fog, with less than a mile of visibility. The officer of the watch gave no fog signals and did not call the master in time.')}</p>
<p><img src="data:image/png;base64,${picture(1200, 200).toString('base64')}" width="1200" alt="${say('现场照片', 'At the scene')}"></p>
<table border="1" width="1600">
<tr><th>${say('时间', 'Time')}</th><th>${say('经过', 'What happened')}</th><th>${say('航向', 'Course')}</th><th>${say('航速', 'Speed')}</th><th>${say('能见度', 'Visibility')}</th><th>${say('值班人员', 'On watch')}</th><th>${say('采取的措施', 'Action taken')}</th></tr>
<tr><td>03:10</td><td>${say('进入雾区', 'Entered the fog')}</td><td>215°</td><td>11.5 ${say('节', 'kn')}</td><td>0.8 ${say('海里', 'nm')}</td><td>${say('二副、值班水手', 'Second officer, lookout')}</td><td>${say('无', 'None')}</td></tr>
<tr><td>03:42</td><td>${say('雷达发现回波', 'Echo on the radar')}</td><td>215°</td><td>11.5 ${say('节', 'kn')}</td><td>0.5 ${say('海里', 'nm')}</td><td>${say('二副', 'Second officer')}</td><td>${say('小幅转向', 'Small alteration')}</td></tr>
</table>
<p>${say('详见', 'See the ')}<a href="http://example.com/report">${say('事故调查报告', 'investigation report')}</a>${say('，或', ' or ')}<a href="javascript:document.body.dataset.hacked = 'link'">${say('点此查看', 'read it here')}</a>${say('。', '.')}</p>
<iframe src="http://example.com/"></iframe>`

/** Articles for the safety education of the crews. */
export const news: Area = (endpoints) => {
  const own: Published[] = Object.entries(published).flatMap(([typeId, titles]) =>
    issuesOf(titles).map((title, index) => ({
      ...article(`${typeId.slice(0, 4)}-${index + 1}`, title, index),
      typeId,
    })),
  )
  const others: Collected[] = Object.entries(collected).flatMap(([typeCode, subjects]) =>
    Object.entries(subjects).flatMap(([subTypeCode, titles]) =>
      issuesOf(titles).map((title, index) => {
        const uuid = `${typeCode}-${subTypeCode}-${index + 1}`
        return { ...article(uuid, title, index), uuid, typeCode, subTypeCode }
      }),
    ),
  )

  endpoints.get('/announcementIssue/query/page', (asked) => page(own, asked, { typeId: same('typeId') }))
  endpoints.get('/announcementIssue/query/annoInfo', ({ id }) => {
    const found = byId(own, id)
    return { ...found, content: contentOf(found) }
  })
  endpoints.get('/announcement/reptile/common/data/query/page', (asked) =>
    page(others, asked, { typeCode: same('typeCode'), subTypeCode: same('subTypeCode') }),
  )
  endpoints.get('/announcement/reptile/common/data/query/detail', ({ uuid }) => {
    const found = byId(others, uuid)
    return { ...found, content: contentOf(found) }
  })
}
