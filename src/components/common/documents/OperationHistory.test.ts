import { flushPromises, mount } from '@vue/test-utils'
import { expect, it } from 'vitest'
import { i18n } from '../../../i18n'
import OperationHistory from './OperationHistory.vue'

it('shows the result of a step, and the reason unless it passed, for numeric and string results', async () => {
  const steps = [0, '0', 1, '1', null].map((approveResult) => ({ approveResult, verifyRemark: 'why' }))
  const history = mount(OperationHistory, {
    props: { shown: true, load: async () => ({ data: steps as never }) },
    global: { plugins: [i18n] },
  })
  await flushPromises()
  const shown = history
    .findAll('li')
    .map((step) => [step.find('small').exists() && step.find('small').text(), step.text().includes('why')])
  const [failed, passed] = ['[common.notPass]', '[common.pass]']
  expect(shown).toEqual([
    [failed, true],
    [failed, true],
    [passed, false],
    [passed, false],
    [false, true],
  ])
})
