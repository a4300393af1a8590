import type { Directive } from 'vue'
import type { MenuRuleNode } from '../api/account'
import { rowsOf } from '../api/request'
import { readJson } from '../utils/storage'

/** The tree of what the user may do; nothing when none is stored. */
export function rules() {
  const tree = readJson<MenuRuleNode[]>('rules')
  return Array.isArray(tree) ? rowsOf(tree) : undefined
}

const grants = (nodes: MenuRuleNode[], code: string): boolean =>
  nodes.some((node) => node.name === code || grants(rowsOf(node.children), code))

/** Whether the user's tree holds a code, at any depth. Without a tree it grants nothing. */
export function permissionIf(code: string) {
  const tree = rules()
  return tree && grants(tree, code)
}

/** The same for a code that counts only below the functions, which stand at the top of the tree. */
export const permissionBelow = (code: string) =>
  (rules() ?? []).some((top) => grants(rowsOf(top.children), code))

/**
 * The codes at one place of the user's tree: the children of the nodes that the path names. The same code elsewhere
 * grants nothing there.
 */
export function codesAt(...path: string[]) {
  const childrenOf = (nodes: MenuRuleNode[], name: string) =>
    nodes.filter((node) => node.name === name).flatMap((node) => rowsOf(node.children))
  return path.reduce(childrenOf, rules() ?? []).map((node) => node.name)
}

/**
 * Takes an element out of sight and reach when its code isn't granted; without a tree every element stays. It is
 * hidden rather than removed, since the framework still places its neighbours by it.
 */
export const hasPermission: Directive<HTMLElement, string> = { mounted: hide, updated: hide }
function hide(element: HTMLElement, { value }: { value: string }) {
  if (permissionIf(value) === false) element.style.setProperty('display', 'none', 'important')
}
