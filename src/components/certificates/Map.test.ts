import { flushPromises, mount } from '@vue/test-utils'
import { expect, it, vi } from 'vitest'
import { vessel } from '../../api/shared'
import { i18n } from '../../i18n'
import Fleet from './Map.vue'

vi.mock('../../settings', () => ({ settings: { server: '/pb/', fleetMap: 'https://map.example' } }))

it('tells the map the ships as soon as both are there, and again when it loads anew', async () => {
  vi.useFakeTimers()
  const reach = vi.fn(async () => new Response())
  vi.stubGlobal('fetch', reach)
  let answer = (_ships?: object[]) => {}
  vi.spyOn(vessel, 'getUserVesselListByStatus').mockImplementation(
    () =>
      new Promise((done) => {
        answer = (data) => done({ data })
      }),
  )
  const tell = vi.fn()
  vi.spyOn(HTMLIFrameElement.prototype, 'contentWindow', 'get').mockReturnValue({
    postMessage: tell,
  } as unknown as Window)
  async function moment() {
    await flushPromises()
    vi.advanceTimersByTime(50)
    await flushPromises()
    return tell.mock.calls.splice(0)
  }
  const told = (shipList: object[]) => [[{ type: 'all', shipList }, 'https://map.example']]
  const open = () => mount(Fleet, { global: { plugins: [i18n] } })
  const ships = [{ mmsiCode: '413', vesselName: '澜沧 7', vesselId: 's1', vesselNameEn: 'Lancang 7' }]

  const frameFirst = open()
  expect(frameFirst.find('iframe').attributes('src')).toBe('https://map.example/#/ShipMapComponent?la=en')
  await frameFirst.find('iframe').trigger('load')
  expect(await moment()).toEqual([])
  answer(ships)
  expect(await moment()).toEqual(told([{ mmsi: '413', name: '澜沧 7', id: 's1' }]))
  await frameFirst.find('iframe').trigger('load')
  expect(await moment()).toHaveLength(1)

  const shipsFirst = open()
  answer()
  expect(await moment()).toEqual([])
  await shipsFirst.find('iframe').trigger('load')
  expect(await moment()).toEqual(told([]))

  // A page that can't be reached is said to be so, and tried again.
  reach.mockRejectedValueOnce(new TypeError('offline'))
  const unreachable = open()
  await unreachable.find('iframe').trigger('load')
  answer(ships)
  expect(await moment()).toEqual([])
  expect(unreachable.find('iframe').exists()).toBe(false)
  await unreachable.find('button.van-button').trigger('click')
  await unreachable.find('iframe').trigger('load')
  answer(ships)
  expect(await moment()).toHaveLength(1)
})
