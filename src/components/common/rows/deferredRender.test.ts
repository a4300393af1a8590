import { mount } from '@vue/test-utils'
import { expect, it, vi } from 'vitest'
import { type Component, defineComponent, h } from 'vue'
import { renderAllDeferred, useDeferredRender } from './deferredRender'

/** What has been drawn, in that order. */
const drawn = new Set<string>()
/** A part of a document, with lines that are parts as well. */
const Part: Component = defineComponent({
  props: { name: { type: String, required: true }, lines: { type: Number, default: 0 } },
  setup({ name, lines }) {
    const isDue = useDeferredRender()
    return () => {
      if (!isDue.value) return
      drawn.add(name)
      return Array.from({ length: lines }, (_, at) => h(Part, { name: `${name}${at}` }))
    }
  },
})
function open(...names: string[]) {
  drawn.clear()
  return mount(() => names.map((name) => h(Part, { name, lines: 30 })))
}
const whole = (name: string) => [name, ...Array.from({ length: 30 }, (_, at) => `${name}${at}`)]

it('draws the first lines of a long document at once, and the others from top to bottom', async () => {
  open('a', 'b')
  expect(drawn.size).toBeGreaterThan(5)
  expect(drawn.size).toBeLessThan(20)
  await vi.waitFor(() => expect(drawn.size).toBe(62))
  expect([...drawn]).toEqual([...whole('a'), ...whole('b')])
})

it('draws at once what a form is to be checked for, and nothing of a document that has been left', async () => {
  open('a').unmount()
  open('b', 'c')
  await renderAllDeferred()
  expect([...drawn].sort()).toEqual([...whole('b'), ...whole('c')].sort())
})
