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

/** Opens the picker, selects the values one after the other, and returns the events after confirming. */
async function pick(
  props: { pickIndex?: number; parentIdx?: number },
  values: string[] = [],
  confirmsAtOnce = false,
) {
  document.body.replaceChildren()
  const picker = mount(CascadePicker, { props: { cityList, showPicker: true, ...props } })
  const tap = (selector: string, text = '') =>
    [...document.querySelectorAll<HTMLElement>(selector)]
      .find((element) => element.textContent?.endsWith(text))
      ?.click()
  for (const value of values) {
    await flushPromises()
    tap('.van-picker-column__item', ` ${value}`)
  }
  if (!confirmsAtOnce) await flushPromises()
  tap('.van-picker__confirm')
  await flushPromises()
  const events = picker.emitted()
  picker.unmount()
  return events
}

it.each([
  { values: [], id: '1,11,111' },
  { values: ['2'], id: '2,21' },
  { values: ['2', '22'], id: '2,22,221' },
  { values: ['3'], id: '3,31,311' },
  { values: ['3', '312'], id: '3,31,312' },
  { values: ['4'], id: '4' },
  { values: ['4', '1', '12'], id: '1,12' },
])(
  'returns $id after selecting $values, even if confirmed before the columns are updated',
  async ({ values, id }) => {
    const text = id.replace(/\d+/g, 'no. $&').replaceAll(',', '/')
    const expected = { confim: [[{ id, text, showPicker: false }]] }
    expect(await pick({ pickIndex: 999 }, values)).toEqual(expected)
    expect(await pick({ pickIndex: 999 }, values, true)).toEqual(expected)
  },
)

it('returns the line that the choice is for', async () => {
  expect(await pick({})).toMatchObject({ confim: [[{ index: 0, parentIdx: 0 }]] })
  expect(await pick({ pickIndex: 2, parentIdx: 5 })).toMatchObject({ confim: [[{ index: 5, parentIdx: 2 }]] })
})
