import { defineScreen } from './defineScreen'
import type { MenuEntry } from './MenuPage.vue'
import RoleMenu from './RoleMenu.vue'

/**
 * Creates a menu screen. The keys of `entries` are codes of rights, and `path` leads to them in the user's tree
 * of rights. Entries without the right are hidden.
 */
export const defineMenu = (title: string, path: string[], entries: Record<string, MenuEntry>) =>
  defineScreen(RoleMenu, {
    title,
    cells: Object.entries(entries).map(([code, entry]) => ({ ...entry, path, code })),
  })
