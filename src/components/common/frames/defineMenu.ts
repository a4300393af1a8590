import { defineScreen } from './defineScreen'
import type { Way } from './MenuPage.vue'
import RoleMenu from './RoleMenu.vue'

/** A menu whose ways are shown to those whose tree grants their code at this place. */
export const defineMenu = (title: string, at: string[], ways: Record<string, Way>) =>
  defineScreen(RoleMenu, { title, cells: Object.entries(ways).map(([code, way]) => ({ ...way, at, code })) })
