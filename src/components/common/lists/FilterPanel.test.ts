import { mount } from '@vue/test-utils'
import { expect, it } from 'vitest'
import { i18n } from '../../../i18n'
import FilterPanel, { type Panel } from './FilterPanel.vue'
import PickField from './PickField.vue'

const optionsOf = (...values: string[]) => values.map((value) => ({ text: value, value }))
const picks: Panel['picks'] = [
  { title: 'dept', field: 'dept', options: optionsOf('deck', 'engine') },
  {
    title: 'person',
    field: 'person',
    options: { dependsOn: 'dept', options: (dept) => optionsOf(`${dept} chief`) },
  },
  { title: 'level', field: 'level', options: optionsOf('1', '2'), keepsUnconfirmed: true },
]

function mountPanel() {
  const panel = mount(FilterPanel, { props: { picks }, global: { plugins: [i18n] } })
  const fields = () => panel.findAllComponents(PickField)
  const [reset, confirm] = panel.findAll('.nv-decide > *')
  return {
    pick: async (index: number, value: string) => fields()[index].vm.$emit('update:modelValue', value),
    values: () => fields().map((field) => field.props('modelValue')),
    reset: () => reset.trigger('click'),
    confirm: () => confirm.trigger('click'),
    async openAgain() {
      panel.vm.open()
      await panel.vm.$nextTick()
    },
    lastEvents: () => [panel.emitted('confirm')?.flat().at(-1), panel.emitted('reset')?.flat().at(-1)],
  }
}

it('opens with the last confirmed choices, and clears a field when the one it depends on changes', async () => {
  const panel = mountPanel()
  await panel.pick(0, 'deck')
  await panel.pick(1, 'deck chief')
  await panel.confirm()
  await panel.pick(0, 'engine')
  expect(panel.values()).toEqual(['engine', '', ''])
  await panel.pick(2, '2')
  await panel.openAgain()
  expect(panel.values()).toEqual(['deck', 'deck chief', '2'])
  expect(panel.lastEvents()).toEqual([{ dept: 'deck', person: 'deck chief', level: '' }, undefined])
})

it('emits a reset, and is still empty when it is opened again', async () => {
  const panel = mountPanel()
  await panel.pick(0, 'deck')
  await panel.confirm()
  await panel.reset()
  expect(panel.values()).toEqual(['', '', ''])
  await panel.openAgain()
  expect(panel.values()).toEqual(['', '', ''])
  expect(panel.lastEvents()[1]).toEqual({ dept: '', person: '', level: '' })
})

it('includes the fields of additional controls when it emits or resets the choices', async () => {
  const panel = mount(FilterPanel, {
    props: { picks: picks.slice(0, 1) },
    slots: {
      default: `<template #default="slot"><i @click="slot.choose('quarter', '2026-1')">{{ slot.chosen.quarter }}</i></template>`,
    },
    global: { plugins: [i18n] },
  })
  const control = panel.find('i')
  const [reset, confirm] = panel.findAll('.nv-decide > *')
  await control.trigger('click')
  expect(control.text()).toBe('2026-1')
  await confirm.trigger('click')
  await reset.trigger('click')
  await confirm.trigger('click')
  expect(panel.emitted('confirm')?.flat()).toEqual([
    { dept: '', quarter: '2026-1' },
    { dept: '', quarter: '' },
  ])
})
