import { byId, page, same } from '../../answers.ts'
import type { Area } from '../../area.ts'
import { day } from '../../dates.ts'
import { picture } from '../../fleet/sampleFiles.ts'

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
  '1d49b42db55840b0ac3a22867fba1855': ['船队主机可靠性年度分析', '备件消耗趋势分析', '节油措施效果评估'],
  '452ceac2417f457487fbe91fb0a33709': ['北辰 23 轮增压器故障处理经过', '南屿 5 轮舵机异响排查'],
  '1d1aa3816ef647169b9e08f94520e94a': ['船用低硫燃油市场月报', '智能机舱技术综述'],
}

const collected: { [typeCode: string]: { [subTypeCode: string]: string[] } } = {
  notice: {
    crew_management: ['船员适任考试安排', '船员体检机构名单更新', '海员证办理流程调整'],
    ship_survey: ['船舶法定检验规则修改通报'],
    ship_supervision: ['港口国监督集中检查活动'],
    navigation_management: ['长江口航路调整公告'],
    risk_management: ['危险货物申报新要求'],
    comp_management: ['航运公司安全管理体系审核计划'],
    accident_investigation: ['水上交通事故调查报告公开'],
    other: ['节假日值班安排'],
  },
  lessons_accident: {
    collision_case: ['雾航中货船与渔船碰撞', '狭水道追越碰撞', '锚地走锚碰撞'],
    grounding_accident: ['进港航道搁浅'],
    collision_accident: ['近岸航行触礁'],
    touch_accident: ['靠泊触碰码头'],
    fir_explosion_accidents: ['机舱分油机间火灾'],
    windstorm_accident: ['台风中断缆漂航'],
    self_sinking_accident: ['货舱进水自沉'],
    other: ['救生艇释放伤人'],
  },
  safety_knowledge: {
    severe_weather: ['大风浪中船舶操纵', '台风路径与避离', '能见度不良时的瞭望'],
    water_safety: ['救生衣的正确穿着'],
    crew_safety: ['高处与舷外作业'],
    ship_safety: ['固定灭火系统的日常检查'],
    environmental_safety: ['油污水处理与记录'],
  },
}

/** A subject with three titles has twelve articles, so that its list runs over more than one page. */
const issuesOf = (titles: string[]) =>
  titles.length < 3
    ? titles
    : Array.from({ length: 4 }, (_issue, index) => titles.map((title) => `${title}（${4 - index}）`)).flat()

const article = (id: string, title: string, index: number): Article => ({
  id,
  title,
  indexNumber: `SY-${String(index + 1).padStart(4, '0')}`,
  releaseTime: day(-4 * index),
  // Not every article says where it comes from.
  sourceName: index % 2 ? '' : '航安资讯',
  documentNumber: index % 3 ? '' : `安监〔${day().slice(0, 4)}〕${index + 1} 号`,
})

/** An article as people paste them together: too wide, and with things in it that must not act. */
const contentOf = ({ title }: Article) => `
<h2 style="color: #c00; font-size: 40px">${title}</h2>
<script>document.body.dataset.hacked = 'script'</script>
<p onclick="document.body.dataset.hacked = 'click'">事发时海面有雾，能见度不足一海里。当班驾驶员未按规定鸣放雾号，也未及时通知船长。</p>
<p><img src="data:image/png;base64,${picture(1200, 200).toString('base64')}" width="1200" alt="现场照片"></p>
<table border="1" width="1600">
<tr><th>时间</th><th>经过</th><th>航向</th><th>航速</th><th>能见度</th><th>值班人员</th><th>采取的措施</th></tr>
<tr><td>03:10</td><td>进入雾区</td><td>215°</td><td>11.5 节</td><td>0.8 海里</td><td>二副、值班水手</td><td>无</td></tr>
<tr><td>03:42</td><td>雷达发现回波</td><td>215°</td><td>11.5 节</td><td>0.5 海里</td><td>二副</td><td>小幅转向</td></tr>
</table>
<p>详见<a href="http://example.com/report">事故调查报告</a>，或<a href="javascript:document.body.dataset.hacked = 'link'">点此查看</a>。</p>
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
