import { beforeEach, expect, it } from 'vitest'
import { codesAt, hasPermission, permissionBelow, permissionIf } from './permission'

const grant = (tree: unknown) => localStorage.setItem('rules', JSON.stringify(tree))
beforeEach(() =>
  grant([
    null,
    { name: 'spares', children: [null, { name: 'apply', children: [{ name: 'add' }, { name: 'toVoid' }] }] },
    { name: 'crew', children: [{ name: 'apply', children: null }] },
  ]),
)

it('finds a code at any depth, and for a path only the codes directly below it', () => {
  expect(['add', 'crew', 'remove'].map(permissionIf)).toEqual([true, true, false])
  expect(['add', 'crew'].map(permissionBelow)).toEqual([true, false])
  expect(codesAt('spares', 'apply')).toEqual(['add', 'toVoid'])
  expect(codesAt('crew', 'apply')).toEqual([])
  expect(codesAt('apply')).toEqual([])
})

it('hides an element only if there is a tree without its code', () => {
  const display = (value: string) => {
    const element = document.createElement('button')
    const hide = typeof hasPermission === 'object' ? hasPermission.mounted : undefined
    hide?.(element, { value } as never, {} as never, null)
    return element.style.display
  }
  expect([display('add'), display('remove')]).toEqual(['', 'none'])
  grant('garbled')
  expect(permissionIf('add')).toBeUndefined()
  expect(display('add')).toBe('')
})
