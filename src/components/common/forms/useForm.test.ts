import { flushPromises, mount } from '@vue/test-utils'
import { expect, it, vi } from 'vitest'
import { defineComponent, h, reactive, ref } from 'vue'
import { addTexts, i18n } from '../../../i18n'
import NumberBox from './NumberBox.vue'
import TextBox from './TextBox.vue'
import { numberErrorOf, requireValue, useForm } from './useForm'

// Otherwise Vant closes a toast after the test environment has been destroyed.
vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] })

addTexts({
  common: { required: ' is missing', geZero: ' must be whole' },
  必须为大于等于0的数字: ' must be a figure',
})

function open() {
  const record = reactive<{ name?: string | null; days?: string | number | null }>({ name: ' ', days: '1.5' })
  const request = vi.fn(async () => ({}))
  const showError = vi.fn()
  let send = async () => {}
  const screen = defineComponent(() => {
    const form = useForm()
    send = async () => {
      const checks = () => [!record.days && 'Never']
      await form.send(request, { kind: 'save', checks, showError, screensToClose: 0 })
    }
    return () => [
      h(TextBox, {
        label: 'Name',
        required: true,
        modelValue: record.name,
        'onUpdate:modelValue': (typed) => (record.name = typed),
      }),
      h(NumberBox, { label: 'Days', rule: 'geZero', modelValue: record.days }),
    ]
  })
  const page = mount(screen, { global: { plugins: [i18n] } })
  return {
    record,
    request,
    shownErrors: () => showError.mock.calls.splice(0).flat(),
    fieldErrors: () => page.findAll('.van-field__error-message').map((error) => error.text()),
    send: () => send().then(flushPromises),
  }
}

it('shows the first error, marks the invalid fields, and sends nothing until all are valid', async () => {
  const form = open()
  expect(form.fieldErrors()).toEqual([])
  await form.send()
  expect(form.shownErrors()).toEqual(['Name is missing'])
  expect(form.fieldErrors()).toEqual(['is missing', 'must be whole'])
  form.record.name = 'Pump'
  await flushPromises()
  expect(form.fieldErrors()).toEqual(['must be whole'])
  await form.send()
  expect(form.shownErrors()).toEqual(['Days must be whole'])
  expect(form.fieldErrors()).toEqual(['must be whole'])
  form.record.days = ''
  await form.send()
  expect(form.shownErrors()).toEqual(['Never'])
  expect(form.request).not.toHaveBeenCalled()
  form.record.days = '0'
  await form.send()
  expect(form.request).toHaveBeenCalledOnce()
})

it('checks required fields in screen order, with the message of the field, the form or the label', async () => {
  const errors: string[] = []
  const record = reactive<Record<string, string>>({ kind: 'x' })
  const box = (label: string, props: object = {}) =>
    h(TextBox, { label, required: true, modelValue: record[label], ...props })
  const send = [() => {}, () => {}]
  const sheet = defineComponent(() => {
    const form = useForm()
    send[1] = () => form.check([], (message) => errors.push(message))
    return () => box('own')
  })
  mount(
    defineComponent(() => {
      const form = useForm('The form lacks something')
      send[0] = () =>
        form.check([requireValue('days', '', 'days is missing')], (message) => errors.push(message))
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
  expect(errors).toEqual(['The form lacks something', 'Who was it?', 'days is missing', 'own is missing'])
})

it.each([
  ['nonNegative', ' 0 12 12.345', '-1 .5 1. 1.2.3 1,200 1e3 x'],
  ['geZero', ' 0 12', '-1 1.5 1e3 x'],
  ['gtZero', ' 1 12', '0 1.0 x'],
  ['gtZeroDigit', ' 1 0.5 0.05', '0 0.00 1.234 1. x'],
] as const)('the rule %s accepts "%s" and rejects "%s"', (rule, valid, invalid) => {
  const hasError = (numbers: string) => numbers.split(' ').map((text) => Boolean(numberErrorOf(text, rule)))
  expect(new Set(hasError(valid))).toEqual(new Set([false]))
  expect(new Set(hasError(invalid))).toEqual(new Set([true]))
})

it.each([
  ['1.5', { rule: 'geZero' }, 'Days must be whole'],
  ['-3', {}, 'Days must be a figure'],
  ['12345678.95', {}, undefined],
  ['12345678.95', { maxlength: 10 }, 'Days can have 10 characters at most'],
] as const)(
  'keeps "%s" as typed in a field with %o, and shows the error: %s',
  async (typed, props, expected) => {
    // Without a rule, a value from the server isn't checked.
    const record = reactive({ days: '1,234,567.89' })
    const errors: string[] = []
    let check = async () => {}
    const screen = defineComponent(() => {
      const form = useForm()
      check = async () => void (await form.check([], (message) => errors.push(message)))
      return () =>
        h(NumberBox, {
          label: 'Days',
          modelValue: record.days,
          'onUpdate:modelValue': (value) => (record.days = String(value)),
          ...props,
        })
    })
    const page = mount(screen, { global: { plugins: [i18n] } })
    if (!('rule' in props)) await check()
    expect(errors).toEqual([])
    await page.find('input').setValue(typed)
    await check()
    expect(record.days).toBe(typed)
    expect(page.find('input').element.value).toBe(typed)
    expect(errors).toEqual(expected ? [expected] : [])
  },
)

it('does not cut a text from the server that is too long or has line breaks', async () => {
  const text = ref('a long name\nof two lines')
  const box = mount(
    () =>
      h(TextBox, {
        label: 'Name',
        isName: true,
        maxlength: 5,
        modelValue: text.value,
        'onUpdate:modelValue': (value) => (text.value = value ?? ''),
      }),
    { global: { plugins: [i18n] } },
  )
  await flushPromises()
  expect(text.value).toBe('a long name\nof two lines')
  const field = box.find('textarea')
  await field.setValue('a long name\nof two')
  expect(text.value).toBe('a long name\nof two')
  await field.setValue('Pump')
  await field.setValue('Pumps\nof')
  expect(text.value).toBe('Pumps')
})
