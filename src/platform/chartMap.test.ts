import { expect, it, vi } from 'vitest'
import { shipChartMap } from './chartMap'

it('shows one chart at a time, with one track and any number of ships', async () => {
  const shown = new Set<unknown>()
  const createLayer = (name: string) => {
    const layer = { name, addTo: () => shown.add(layer), remove: () => shown.delete(layer) }
    return layer
  }
  window.seaChart = {
    map() {
      const map = {
        name: 'chart',
        setMapType: vi.fn(),
        removeLayer: (layer: unknown) => shown.delete(layer),
        remove: (): unknown => shown.delete(map),
      }
      shown.add(map)
      return map
    },
    shipMarker: (ship) => createLayer(`ship ${Object(ship).id}`),
    shipTrack: (mmsi) => createLayer(`track ${mmsi}`),
  }
  const names = () => [...shown].map((item) => Object(item).name).sort()
  vi.spyOn(document.head, 'append').mockImplementation((script) => {
    queueMicrotask(() => (script as HTMLScriptElement).onload?.(new Event('load')))
  })

  const chart = shipChartMap()
  await chart.init()
  await chart.init()
  expect(document.head.append).toHaveBeenCalledTimes(1)
  expect(shipChartMap()).toBe(chart)
  chart.displayShipTrace('1', 0, 60)
  chart.displayShipTrace('2', 0, 60)
  chart.displayShipLocation({ id: 1 })
  chart.displayShipLocation({ id: 2 })
  chart.displayShipLocationRemove()
  chart.displayShipLocationRemove()
  expect(names()).toEqual(['chart', 'ship 1', 'track 2'])
})
