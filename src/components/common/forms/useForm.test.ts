import { flushPromises, mount } from '@vue/test-utils'
import { expect, it, vi } from 'vitest'
import { defineComponent, h, reactive } from 'vue'
import { i18n } from '../../../i18n'
import NumberBox from './NumberBox.vue'
import TextBox from './TextBox.vue'
import { must, useForm } from './useForm'

i18n.global.mergeLocaleMessage(i18n.global.locale.value, {
  common: { required: ' is missing', geZero: ' must be whole' },
})

function open() {
  const record = reactive<{ name?: string | null; days?: string | number | null }>({ name: ' ', days: '1.5' })
  const work = vi.fn(async () => ({}))
  const tell = vi.fn()
  let send = async () => {}
  const screen = defineComponent(() => {
    const form = useForm()
    send = async () => {
      const checks = [!record.days && 'Never', must('Days', record.days, 'geZero')]
      await form.send(work, { checks, tell, screens: 0 })
    }
    return () => [
      h(TextBox, {
        label: 'Name',
        required: true,
        modelValue: record.name,
        'onUpdate:modelValue': (typed) => (record.name = typed),
      }),
      h(NumberBox, { label: 'Days', modelValue: record.days }),
    ]
  })
  const page = mount(screen, { global: { plugins: [i18n] } })
  return {
    record,
    work,
    told: () => tell.mock.calls.splice(0).flat(),
    marks: () => page.findAll('.van-field__error-message').map((mark) => mark.text()),
    send: () => send().then(flushPromises),
  }
}

it('tells the first thing that is wrong, marks the fields, and sends nothing until all is right', async () => {
  const form = open()
  expect(form.marks()).toEqual([])
  await form.send()
  expect(form.told()).toEqual(['Name is missing'])
  expect(form.marks()).toEqual(['is missing'])
  form.record.name = 'Pump'
  await flushPromises()
  expect(form.marks()).toEqual([])
  await form.send()
  expect(form.told()).toEqual(['Days must be whole'])
  expect(form.marks()).toEqual(['must be whole'])
  form.record.days = ''
  await form.send()
  expect(form.told()).toEqual(['Never'])
  expect(form.work).not.toHaveBeenCalled()
  form.record.days = '0'
  await form.send()
  expect(form.work).toHaveBeenCalledOnce()
})

it('asks required fields in the order of the screen, in the words of the field, the form or the label', async () => {
  const told: string[] = []
  const record = reactive<Record<string, string>>({ kind: 'x' })
  const box = (label: string, props: object = {}) =>
    h(TextBox, { label, required: true, modelValue: record[label], ...props })
  const send = [() => {}, () => {}]
  const sheet = defineComponent(() => {
    const form = useForm()
    send[1] = () => form.check([], (message) => told.push(message))
    return () => box('own')
  })
  mount(
    defineComponent(() => {
      const form = useForm('The form lacks something')
      send[0] = () => form.check([must('days', '-', 'geZero')], (message) => told.push(message))
      return () => [
        record.kind && box('late'),
        box('worded', { required: 'Who was it?' }),
        box('free', { required: false, starred: true }),
        box('days', { required: false }),
        box('last'),
        h(sheet),
      ]
    }),
    { global: { plugins: [i18n] } },
  )
  record.kind = ''
  await flushPromises()
  record.kind = 'y'
  for (const filled of ['', 'late', 'worded']) {
    record[filled] = '-'
    await send[0]()
  }
  await send[1]()
  expect(told).toEqual(['The form lacks something', 'Who was it?', 'days must be whole', 'own is missing'])
})

it.each([
  ['required', 'x 0', ' '],
  ['geZero', ' 0 12', '-1 1.5 x'],
  ['gtZero', ' 1 12', '0 1.0 x'],
  ['gtZeroDigit', ' 1 0.5 0.05', '0 0.00 1.234 1. x'],
] as const)('a figure that must be %s can be "%s", not "%s"', (rule, good, bad) => {
  const fails = (figures: string) => figures.split(' ').map((figure) => Boolean(must('', figure, rule)))
  expect(new Set(fails(good))).toEqual(new Set([false]))
  expect(new Set(fails(bad))).toEqual(new Set([true]))
})

it.each([
  ['', '1250', '1250'],
  ['1250.5', '1250.55', '1250.55'],
  ['1250.55', '1250.555', '1250.55'],
  // What the server sent is longer than can be typed: it stays, and can become shorter.
  ['123456789.1234', '123456789.12345', '123456789.1234'],
  ['123456789.1234', '123456789.123', '123456789.123'],
  ['123456789', '1234567890', '1234567890'],
  ['1234567890', '12345678901', '1234567890'],
])('a figure of %s to which %s is typed becomes %s', async (former, typed, then) => {
  let figure: unknown = former
  const box = mount(NumberBox, {
    props: {
      label: '',
      modelValue: former,
      'onUpdate:modelValue': (now) => (figure = now),
    },
    global: { plugins: [i18n] },
  })
  await flushPromises()
  expect(figure).toBe(former)
  await box.find('input').setValue(typed)
  expect(figure).toBe(then)
  expect(box.find('input').element.value).toBe(then)
})
