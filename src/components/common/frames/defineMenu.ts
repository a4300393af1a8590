import { defineScreen } from './defineScreen'
import type { MenuEntry } from './MenuPage.vue'
import RoleMenu from './RoleMenu.vue'

/**
 * Creates a menu screen. Each entry is shown only if the user has the right whose code is its key, at the path `at`.
 */
export const defineMenu = (title: string, at: string[], entries: Record<string, MenuEntry>) =>
  defineScreen(RoleMenu, {
    title,
    cells: Object.entries(entries).map(([code, entry]) => ({ ...entry, at, code })),
  })
