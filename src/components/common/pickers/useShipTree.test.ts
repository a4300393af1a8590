import { expect, it, vi } from 'vitest'
import { effectScope, nextTick, ref } from 'vue'
import { useShipTree } from './useShipTree'

it("never shows one ship's tree for another, even if its answer arrives late", async () => {
  const answers: Record<string, () => void> = {}
  const load = (vesselId: string) =>
    new Promise<{ text: string; value: string }[]>((resolve) => {
      answers[vesselId] = () => resolve([{ text: `store of ${vesselId}`, value: vesselId }])
    })
  const ship = ref('first')
  const shipTree = effectScope(true).run(() => useShipTree(() => ship.value, load))
  const texts = async () => {
    await nextTick()
    return shipTree?.tree.value.map((entry) => entry.text)
  }
  ship.value = 'second'
  await nextTick()
  answers.second()
  expect(await texts()).toEqual(['store of second'])
  answers.first()
  expect(await texts()).toEqual(['store of second'])
  ship.value = ''
  expect(await texts()).toEqual([])
})

it('loads the tree only once at a time, and again after a failure', async () => {
  const load = vi.fn(async () => [{ text: 'store', value: 's' }])
  load.mockRejectedValueOnce(new Error('offline'))
  const shipTree = effectScope(true).run(() => useShipTree(() => 'ship', load))
  await expect(shipTree?.load()).rejects.toThrow('offline')
  expect(load).toHaveBeenCalledTimes(1)
  await shipTree?.load()
  expect(shipTree?.tree.value).toHaveLength(1)
})

it("waits for the new ship's tree when the ship changes, and ignores a failure for the old one", async () => {
  const failRequest: Record<string, () => void> = {}
  const load = (vesselId: string) =>
    new Promise<never>((_, reject) => {
      failRequest[vesselId] = () => reject(new Error(vesselId))
    })
  const ship = ref('first')
  const shipTree = effectScope(true).run(() => useShipTree(() => ship.value, load))
  const onFailure = vi.fn()
  shipTree?.load().catch(onFailure)
  ship.value = 'second'
  await nextTick()
  failRequest.first()
  await new Promise((resolve) => setTimeout(resolve))
  expect(onFailure).not.toHaveBeenCalled()
  failRequest.second()
  await expect.poll(() => onFailure.mock.calls).toEqual([[new Error('second')]])
})
