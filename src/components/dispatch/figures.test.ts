import { expect, test } from 'vitest'
import { type Figures, groupByPeriod } from './figures'

const toArray = ({ name, figures, children = [] }: Figures): unknown[] => [
  name,
  ...figures.map(({ label, value }) => [label, value]),
  ...children.map((port) => [port.name, ...port.figures.map(({ value }) => value)]),
]

test('groups the figures of a month by day, and the figures of each port together', () => {
  const averages = {
    averageWeightingCumulative: 5,
    averageWeightingYear: 0,
    averageWeightingLastMonth: '4.2',
  }
  const port = { type: 1, portName: '黄骅港', ...averages }
  const rate = { type: '2', portName: '沿海运价', ...averages }
  const { ports, market } = groupByPeriod('2026-02', [
    { ...port, category: '泊位船舶（艘）', dailyValue: '7,,9' },
    { ...rate, dailyValue: '38,39' },
    { ...port, category: '库存（万吨）', dailyValue: '60,61,62,63' },
    { ...port, portName: '秦皇岛', category: '封航（天）', dailyValue: '1,1,1' },
    { ...rate, dailyValue: '' },
    { ...rate, type: 3, dailyValue: '1,1,1' },
  ])
  expect(ports.slice(1).map(toArray)).toEqual([
    [expect.any(String), ['黄骅港', undefined, '0', '0', undefined], ['秦皇岛', '0', '0', '0', '0']],
    [expect.any(String), ['黄骅港', '4.2', '0', '0', '4.2'], ['秦皇岛', '0', '0', '0', '0']],
    ['2026-02-01', ['黄骅港', '7', '0', '0', '60'], ['秦皇岛', '0', '0', '0', '0']],
    ['2026-02-02', ['黄骅港', undefined, '0', '0', '61'], ['秦皇岛', '0', '0', '0', '0']],
    ['2026-02-03', ['黄骅港', '9', '0', '0', '62'], ['秦皇岛', '0', '0', '0', '0']],
  ])
  expect(market.slice(3).map(toArray)).toEqual([
    ['2026-02-01', ['沿海运价', '38'], ['沿海运价', undefined]],
    ['2026-02-02', ['沿海运价', '39'], ['沿海运价', undefined]],
    ['2026-02-03', ['沿海运价', undefined], ['沿海运价', undefined]],
  ])
  expect(groupByPeriod('2026-02', [])).toEqual({ ports: [], market: [] })
})
