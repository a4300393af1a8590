import { t } from '../../i18n'
import { settings } from '../../settings'
import type { OptionItem } from '../../utils/options'

interface NewsKind {
  title: string
  categories: [text: string, value: string][]
}

const [company, branches, trade] = settings.newsCategories
const publishedCategories: NewsKind['categories'] = [
  ['news.mynewsNav.AllTypes', ''],
  ['news.mynewsNav.CompanyNews', company],
  ['news.mynewsNav.Grassroots', branches],
  ['news.mynewsNav.IndustryNews', trade],
]

/** In the order of the menu. */
export const newsKinds: Record<string, NewsKind> = {
  myNews: { title: 'sp.common.publish', categories: publishedCategories },
  news: { title: 'sp.common.receive', categories: publishedCategories },
  notice: {
    title: 'sp.common.newsNotice',
    categories: [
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
    categories: [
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
    categories: [
      ['news.securityNav.BadWeather', 'severe_weather'],
      ['news.securityNav.WaterSafety', 'water_safety'],
      ['news.securityNav.CrewSafety', 'crew_safety'],
      ['news.securityNav.ShipSafety', 'ship_safety'],
      ['news.securityNav.EHS', 'environmental_safety'],
    ],
  },
}

export function categoryOptions({ categories }: NewsKind): OptionItem[] {
  return categories.map(([text, value]) => ({ text: t(text), value }))
}

/** The company publishes these kinds itself; the others are collected from other websites. */
export const isPublished = (kind: string) => kind === 'myNews' || kind === 'news'
