import { defineComponent, h } from 'vue'
import type { Way } from './MenuPage.vue'
import RoleMenu from './RoleMenu.vue'

/** A menu whose ways are shown to those whose tree grants their code at this place. */
export const menuOf = (title: string, at: string[], ways: Record<string, Way>) => {
  const cells = Object.entries(ways).map(([code, way]) => ({ ...way, at, code }))
  return defineComponent({ render: () => h(RoleMenu, { title, cells }) })
}
