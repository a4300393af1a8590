import { shallowMount } from '@vue/test-utils'
import { expect, it } from 'vitest'
import BarChart from './BarChart.vue'
import PieChart from './PieChart.vue'

const texts = (elements: { text(): string }[]) => elements.map((element) => element.text())

it('shows shares with two decimals, and 0% for an empty slice or an empty chart', () => {
  const shares = (...values: (number | string | null)[]) => {
    const slices = values.map((value) => ({ name: 'left', value }))
    return texts(shallowMount(PieChart, { props: { seriesName: 'reason', slices } }).findAll('b'))
  }
  expect(shares(1, '2', 0, null)).toEqual(['33.33%', '66.67%', '0%', '0%'])
  expect(shares('1,250.50', '1,250.50')).toEqual(['50.00%', '50.00%'])
  expect(shares(0, 0)).toEqual(['0%', '0%'])
})

it('has a table for screen readers with the values as the server sent them', () => {
  const series = [
    { name: '2025', values: ['1.50', 0] },
    { name: '2026', values: [2] },
  ]
  const chart = shallowMount(BarChart, { props: { categories: ['Jan', 'Feb'], series, height: 100 } })
  expect(texts(chart.findAll('td'))).toEqual(['1.50', '2', '0', '--'])
})
