import { t } from '../../i18n'
import { settings } from '../../settings'
import type { OptionItem } from '../../utils/options'

interface NewsKind {
  title: string
  /** The sorts of its articles: what each is called, and what stands for it. */
  sorts: [text: string, value: string][]
}

const [company, branches, trade] = settings.newsCategories
const published: NewsKind['sorts'] = [
  ['news.mynewsNav.AllTypes', ''],
  ['news.mynewsNav.CompanyNews', company],
  ['news.mynewsNav.Grassroots', branches],
  ['news.mynewsNav.IndustryNews', trade],
]

/** The kinds of articles, in the order of the menu. */
export const newsKinds: Record<string, NewsKind> = {
  myNews: { title: 'sp.common.publish', sorts: published },
  news: { title: 'sp.common.receive', sorts: published },
  notice: {
    title: 'sp.common.newsNotice',
    sorts: [
      ['news.newsNav.CrewMgr', 'crew_management'],
      ['news.newsNav.ShipSurvey', 'ship_survey'],
      ['news.newsNav.ShipSupervision', 'ship_supervision'],
      ['news.newsNav.NavigationMgr', 'navigation_management'],
      ['news.newsNav.RiskMgrAndDefense', 'risk_management'],
      ['news.newsNav.CompanyMgr', 'comp_management'],
      ['news.newsNav.AccidentInvestigation', 'accident_investigation'],
      ['news.newsNav.Other', 'other'],
    ],
  },
  lessons_accident: {
    title: 'sp.common.accident',
    sorts: [
      ['news.accidentNav.Collision', 'collision_case'],
      ['news.accidentNav.Stranded', 'grounding_accident'],
      ['news.accidentNav.HitTheRocks', 'collision_accident'],
      ['news.accidentNav.Touch', 'touch_accident'],
      ['news.accidentNav.FireAndExplosion', 'fir_explosion_accidents'],
      ['news.accidentNav.WindDisaster', 'windstorm_accident'],
      ['news.accidentNav.Wreck', 'self_sinking_accident'],
      ['news.accidentNav.Other', 'other'],
    ],
  },
  safety_knowledge: {
    title: 'sp.common.security',
    sorts: [
      ['news.securityNav.BadWeather', 'severe_weather'],
      ['news.securityNav.WaterSafety', 'water_safety'],
      ['news.securityNav.CrewSafety', 'crew_safety'],
      ['news.securityNav.ShipSafety', 'ship_safety'],
      ['news.securityNav.EHS', 'environmental_safety'],
    ],
  },
}

export function sortsOf({ sorts }: NewsKind): OptionItem[] {
  return sorts.map(([text, value]) => ({ text: t(text), value }))
}

/** Published articles come from the company's own people; the others are collected outside. */
export const isPublished = (kind: string) => kind === 'myNews' || kind === 'news'
