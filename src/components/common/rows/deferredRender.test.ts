import { mount } from '@vue/test-utils'
import { expect, it, vi } from 'vitest'
import { type Component, defineComponent, h } from 'vue'
import { renderAllDeferred, useDeferredRender } from './deferredRender'

/** The names of the rendered parts, in their order. */
const rendered = new Set<string>()
/** A part of a document. Its lines are parts, too. */
const Part: Component = defineComponent({
  props: { name: { type: String, required: true }, lines: { type: Number, default: 0 } },
  setup({ name, lines }) {
    const isDue = useDeferredRender()
    return () => {
      if (!isDue.value) return
      rendered.add(name)
      return Array.from({ length: lines }, (_, index) => h(Part, { name: `${name}${index}` }))
    }
  },
})
function open(...names: string[]) {
  rendered.clear()
  return mount(() => names.map((name) => h(Part, { name, lines: 30 })))
}
const withLines = (name: string) => [name, ...Array.from({ length: 30 }, (_, index) => `${name}${index}`)]

it('renders the first lines of a long document at once and the others from top to bottom', async () => {
  open('a', 'b')
  expect(rendered.size).toBeGreaterThan(5)
  expect(rendered.size).toBeLessThan(20)
  await vi.waitFor(() => expect(rendered.size).toBe(62))
  expect([...rendered]).toEqual([...withLines('a'), ...withLines('b')])
})

it('can render all parts at once, without those of an unmounted document', async () => {
  open('a').unmount()
  open('b', 'c')
  await renderAllDeferred()
  expect([...rendered].sort()).toEqual([...withLines('b'), ...withLines('c')].sort())
})
