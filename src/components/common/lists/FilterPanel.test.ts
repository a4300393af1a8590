import { mount } from '@vue/test-utils'
import { expect, it } from 'vitest'
import { i18n } from '../../../i18n'
import FilterPanel, { type Panel } from './FilterPanel.vue'
import PickField from './PickField.vue'

const entries = (...values: string[]) => values.map((value) => ({ text: value, value }))
const picks: Panel['picks'] = [
  { title: 'dept', field: 'dept', options: entries('deck', 'engine') },
  { title: 'person', field: 'person', options: { per: 'dept', options: (dept) => entries(`${dept} chief`) } },
  { title: 'level', field: 'level', options: entries('1', '2'), stays: true },
]

function show() {
  const panel = mount(FilterPanel, { props: { picks }, global: { plugins: [i18n] } })
  const fields = () => panel.findAllComponents(PickField)
  const [reset, confirm] = panel.findAll('.nv-decide > *')
  return {
    pick: async (place: number, value: string) => fields()[place].vm.$emit('update:modelValue', value),
    shown: () => fields().map((field) => field.props('modelValue')),
    reset: () => reset.trigger('click'),
    confirm: () => confirm.trigger('click'),
    async openAgain() {
      panel.vm.open()
      await panel.vm.$nextTick()
    },
    sent: () => [panel.emitted('confirm')?.flat().at(-1), panel.emitted('reset')?.flat().at(-1)],
  }
}

it('opens with what was confirmed last, and empties what hangs on a changed choice', async () => {
  const panel = show()
  await panel.pick(0, 'deck')
  await panel.pick(1, 'deck chief')
  await panel.confirm()
  await panel.pick(0, 'engine')
  expect(panel.shown()).toEqual(['engine', '', ''])
  await panel.pick(2, '2')
  await panel.openAgain()
  expect(panel.shown()).toEqual(['deck', 'deck chief', '2'])
  expect(panel.sent()).toEqual([{ dept: 'deck', person: 'deck chief', level: '' }, undefined])
})

it('stays reset when it is opened again, and tells so', async () => {
  const panel = show()
  await panel.pick(0, 'deck')
  await panel.confirm()
  await panel.reset()
  expect(panel.shown()).toEqual(['', '', ''])
  await panel.openAgain()
  expect(panel.shown()).toEqual(['', '', ''])
  expect(panel.sent()[1]).toEqual({ dept: '', person: '', level: '' })
})

it("sends and resets what the screen's own controls have chosen", async () => {
  const panel = mount(FilterPanel, {
    props: { picks: picks.slice(0, 1) },
    slots: {
      default: `<template #default="own"><i @click="own.choose('quarter', '2026-1')">{{ own.chosen.quarter }}</i></template>`,
    },
    global: { plugins: [i18n] },
  })
  const own = panel.find('i')
  const [reset, confirm] = panel.findAll('.nv-decide > *')
  await own.trigger('click')
  expect(own.text()).toBe('2026-1')
  await confirm.trigger('click')
  await reset.trigger('click')
  await confirm.trigger('click')
  expect(panel.emitted('confirm')?.flat()).toEqual([
    { dept: '', quarter: '2026-1' },
    { dept: '', quarter: '' },
  ])
})
