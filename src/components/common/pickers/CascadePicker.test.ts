import { flushPromises, mount } from '@vue/test-utils'
import { expect, it } from 'vitest'
import CascadePicker, { type CascadeEntry } from './CascadePicker.vue'

const entry = (value: string, ...children: CascadeEntry[]) => ({ text: `no. ${value}`, value, children })
const cityList = [
  entry('1', entry('11', entry('111'), entry('112')), entry('12')),
  entry('2', entry('21', entry('211')), entry('22', entry('221'))),
  entry('3', entry('31', entry('311'), entry('312'))),
  { text: 'no. 4', value: '4' },
]

/** Opens the picker, turns it to the entries one after the other and gives what it sends when it is confirmed. */
async function pick(place: { pickIndex?: number; parentIdx?: number }, turns: string[] = [], atOnce = false) {
  document.body.replaceChildren()
  const picker = mount(CascadePicker, { props: { cityList, showPicker: true, ...place } })
  const tap = (selector: string, text = '') =>
    [...document.querySelectorAll<HTMLElement>(selector)]
      .find((one) => one.textContent?.endsWith(text))
      ?.click()
  for (const value of turns) {
    await flushPromises()
    tap('.van-picker-column__item', ` ${value}`)
  }
  if (!atOnce) await flushPromises()
  tap('.van-picker__confirm')
  await flushPromises()
  const sent = picker.emitted()
  picker.unmount()
  return sent
}

it.each([
  { turns: [], id: '1,11,111' },
  { turns: ['2'], id: '2,21' },
  { turns: ['2', '22'], id: '2,22,221' },
  { turns: ['3'], id: '3,31,311' },
  { turns: ['3', '312'], id: '3,31,312' },
  { turns: ['4'], id: '4' },
  { turns: ['4', '1', '12'], id: '1,12' },
])('turned to $turns it gives $id, also when confirmed before it stands', async ({ turns, id }) => {
  const text = id.replace(/\d+/g, 'no. $&').replaceAll(',', '/')
  const sent = { confim: [[{ id, text, showPicker: false }]] }
  expect(await pick({ pickIndex: 999 }, turns)).toEqual(sent)
  expect(await pick({ pickIndex: 999 }, turns, true)).toEqual(sent)
})

it('hands back the line that the choice is for', async () => {
  expect(await pick({})).toMatchObject({ confim: [[{ index: 0, parentIdx: 0 }]] })
  expect(await pick({ pickIndex: 2, parentIdx: 5 })).toMatchObject({ confim: [[{ index: 5, parentIdx: 2 }]] })
})
