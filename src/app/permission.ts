import type { Directive } from 'vue'
import type { MenuRuleNode } from '../api/account'
import { rowsOf } from '../api/request'
import { readJson } from '../utils/storage'

/** The tree of the user's permissions; `undefined` if none is stored. */
export function rules() {
  const tree = readJson<MenuRuleNode[]>('rules')
  return Array.isArray(tree) ? rowsOf(tree) : undefined
}

const grants = (nodes: MenuRuleNode[], code: string): boolean =>
  nodes.some((node) => node.name === code || grants(rowsOf(node.children), code))

/** Whether the tree contains a code, at any depth; `undefined` without a tree. */
export function permissionIf(code: string) {
  const tree = rules()
  return tree && grants(tree, code)
}

/** The same without the top level of the tree, which holds the functions themselves. */
export const permissionBelow = (code: string) =>
  (rules() ?? []).some((top) => grants(rowsOf(top.children), code))

/** The codes directly below the node with this path. The same code elsewhere in the tree doesn't count. */
export function codesAt(...path: string[]) {
  const childrenOf = (nodes: MenuRuleNode[], name: string) =>
    nodes.filter((node) => node.name === name).flatMap((node) => rowsOf(node.children))
  return path.reduce(childrenOf, rules() ?? []).map((node) => node.name)
}

/**
 * `v-has-permission`: hides an element if its code isn't granted; without a tree every element stays visible. The element
 * isn't removed: Vue still needs it to insert its neighbours.
 */
export const hasPermission: Directive<HTMLElement, string> = { mounted: hide, updated: hide }
function hide(element: HTMLElement, { value }: { value: string }) {
  if (permissionIf(value) === false) element.style.setProperty('display', 'none', 'important')
}
