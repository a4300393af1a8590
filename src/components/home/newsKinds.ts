import { t } from '../../i18n'
import { settings } from '../../settings'
import type { OptionItem } from '../../utils/entries'

interface NewsKind {
  title: string
  /** The sorts of its articles: the last part of the key of each text, and what stands for it. */
  sorts: [group: string, ...[key: string, value: string][]]
}

const [company, branches, trade] = settings.newsCategories
const published: NewsKind['sorts'] = [
  'mynewsNav',
  ['AllTypes', ''],
  ['CompanyNews', company],
  ['Grassroots', branches],
  ['IndustryNews', trade],
]

/** The kinds of articles, in the order of the menu. */
export const newsKinds: Record<string, NewsKind> = {
  myNews: { title: 'sp.common.publish', sorts: published },
  news: { title: 'sp.common.receive', sorts: published },
  notice: {
    title: 'sp.common.newsNotice',
    sorts: [
      'newsNav',
      ['CrewMgr', 'crew_management'],
      ['ShipSurvey', 'ship_survey'],
      ['ShipSupervision', 'ship_supervision'],
      ['NavigationMgr', 'navigation_management'],
      ['RiskMgrAndDefense', 'risk_management'],
      ['CompanyMgr', 'comp_management'],
      ['AccidentInvestigation', 'accident_investigation'],
      ['Other', 'other'],
    ],
  },
  lessons_accident: {
    title: 'sp.common.accident',
    sorts: [
      'accidentNav',
      ['Collision', 'collision_case'],
      ['Stranded', 'grounding_accident'],
      ['HitTheRocks', 'collision_accident'],
      ['Touch', 'touch_accident'],
      ['FireAndExplosion', 'fir_explosion_accidents'],
      ['WindDisaster', 'windstorm_accident'],
      ['Wreck', 'self_sinking_accident'],
      ['Other', 'other'],
    ],
  },
  safety_knowledge: {
    title: 'sp.common.security',
    sorts: [
      'securityNav',
      ['BadWeather', 'severe_weather'],
      ['WaterSafety', 'water_safety'],
      ['CrewSafety', 'crew_safety'],
      ['ShipSafety', 'ship_safety'],
      ['EHS', 'environmental_safety'],
    ],
  },
}

export function sortsOf({ sorts: [group, ...sorts] }: NewsKind): OptionItem[] {
  return sorts.map(([key, value]) => ({ text: t(`news.${group}.${key}`), value }))
}

/** Published articles come from the company's own people; the others are collected outside. */
export const isPublished = (kind: string) => kind === 'myNews' || kind === 'news'
