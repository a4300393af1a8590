import { mount } from '@vue/test-utils'
import { expect, it } from 'vitest'
import { h } from 'vue'
import FoldingTree from './FoldingTree.vue'

interface Cost {
  name: string
  children?: Cost[]
}

it('remembers what is open below a folded part, and opens one part at a time when told so', async () => {
  const costs = (name: string): Cost => ({
    name,
    children: [{ name: `${name} 1`, children: [{ name: `${name} 1.1` }] }],
  })
  const tree = mount(FoldingTree, {
    props: { nodes: [costs('Crew'), costs('Repair')], single: true },
    slots: { title: ({ node }) => h('h3', (node as Cost).name) },
  })
  const tap = (name: string) =>
    tree
      .findAll('.van-collapse-item__title')
      .find((title) => title.text() === name)
      ?.trigger('click')
  const open = () => tree.findAll('[aria-expanded=true]').map((title) => title.text())

  await tap('Crew')
  await tap('Crew 1')
  await tap('Repair')
  expect(open()).toEqual(['Crew 1', 'Repair'])
  await tap('Crew')
  expect(open()).toEqual(['Crew', 'Crew 1'])
})
