import type { Way } from './MenuPage.vue'
import RoleMenu from './RoleMenu.vue'
import { screenOf } from './screenOf'

/** A menu whose ways are shown to those whose tree grants their code at this place. */
export const menuOf = (title: string, at: string[], ways: Record<string, Way>) =>
  screenOf(RoleMenu, { title, cells: Object.entries(ways).map(([code, way]) => ({ ...way, at, code })) })
