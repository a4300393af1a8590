/*
 * Tests when the map component posts the list of ships to its embedded page. The test controls
 * both sides: it triggers the load event of the frame and answers the request for ships by hand,
 * in either order. Messages are captured by a fake window of the frame, and a failed fetch stands
 * for a page that can't be reached.
 */
import { flushPromises, mount } from '@vue/test-utils'
import { expect, it, vi } from 'vitest'
import { vessel } from '../../api/shared'
import { i18n } from '../../i18n'
import Fleet from './Map.vue'

vi.mock('../../settings', () => ({ settings: { server: '/pb/', fleetMap: 'https://map.example' } }))

it('sends the ships to the map when both have loaded, and again when the map reloads', async () => {
  vi.useFakeTimers()
  const fetch = vi.fn(async () => new Response())
  vi.stubGlobal('fetch', fetch)
  // Replaced at each request by the function that resolves it, so calling answer completes the
  // latest request.
  let answer = (_ships?: object[]) => {}
  vi.spyOn(vessel, 'getUserVesselListByStatus').mockImplementation(
    () =>
      new Promise((resolve) => {
        answer = (data) => resolve({ data })
      }),
  )
  const postMessage = vi.fn()
  vi.spyOn(HTMLIFrameElement.prototype, 'contentWindow', 'get').mockReturnValue({
    postMessage,
  } as unknown as Window)
  // Lets pending promises and 50 ms of fake time pass, then empties the record of calls, so each
  // check sees only the messages since the previous one.
  async function sentMessages() {
    await flushPromises()
    vi.advanceTimersByTime(50)
    await flushPromises()
    return postMessage.mock.calls.splice(0)
  }
  const messageWith = (shipList: object[]) => [[{ type: 'all', shipList }, 'https://map.example']]
  const mountMap = () => mount(Fleet, { global: { plugins: [i18n] } })
  const ships = [{ mmsiCode: '413', vesselName: '澜沧 7', vesselId: 's1', vesselNameEn: 'Lancang 7' }]

  const frameFirst = mountMap()
  expect(frameFirst.find('iframe').attributes('src')).toBe('https://map.example/#/ShipMapComponent?la=en')
  await frameFirst.find('iframe').trigger('load')
  expect(await sentMessages()).toEqual([])
  answer(ships)
  expect(await sentMessages()).toEqual(messageWith([{ mmsi: '413', name: '澜沧 7', id: 's1' }]))
  await frameFirst.find('iframe').trigger('load')
  expect(await sentMessages()).toHaveLength(1)

  const shipsFirst = mountMap()
  // An answer without data still counts as loaded: the map then gets an empty list.
  answer()
  expect(await sentMessages()).toEqual([])
  await shipsFirst.find('iframe').trigger('load')
  expect(await sentMessages()).toEqual(messageWith([]))

  // If the page can't be reached, the user can try again.
  fetch.mockRejectedValueOnce(new TypeError('offline'))
  const unreachable = mountMap()
  await unreachable.find('iframe').trigger('load')
  answer(ships)
  expect(await sentMessages()).toEqual([])
  expect(unreachable.find('iframe').exists()).toBe(false)
  // The failure has removed the frame, so a new one has to load after the retry before anything is
  // sent.
  await unreachable.find('button.van-button').trigger('click')
  await unreachable.find('iframe').trigger('load')
  answer(ships)
  expect(await sentMessages()).toHaveLength(1)
})
