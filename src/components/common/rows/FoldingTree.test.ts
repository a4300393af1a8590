import { mount } from '@vue/test-utils'
import { expect, it } from 'vitest'
import { h } from 'vue'
import FoldingTree from './FoldingTree.vue'

interface Cost {
  name: string
  children?: Cost[]
}

it('keeps items open below a closed parent, and with `single` opens only one at the first level', async () => {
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
  const openItems = () => tree.findAll('[aria-expanded=true]').map((title) => title.text())

  await tap('Crew')
  await tap('Crew 1')
  await tap('Repair')
  expect(openItems()).toEqual(['Crew 1', 'Repair'])
  await tap('Crew')
  expect(openItems()).toEqual(['Crew', 'Crew 1'])
})
