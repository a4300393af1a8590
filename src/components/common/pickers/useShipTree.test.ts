import { expect, it, vi } from 'vitest'
import { effectScope, nextTick, ref } from 'vue'
import { useShipTree } from './useShipTree'

it("never offers one ship's places for another, however late they come", async () => {
  const answers: Record<string, () => void> = {}
  const read = (vesselId: string) =>
    new Promise<{ text: string; value: string }[]>((answer) => {
      answers[vesselId] = () => answer([{ text: `store of ${vesselId}`, value: vesselId }])
    })
  const ship = ref('first')
  const places = effectScope(true).run(() => useShipTree(() => ship.value, read))
  const names = async () => {
    await nextTick()
    return places?.tree.value.map((entry) => entry.text)
  }
  ship.value = 'second'
  await nextTick()
  answers.second()
  expect(await names()).toEqual(['store of second'])
  answers.first()
  expect(await names()).toEqual(['store of second'])
  ship.value = ''
  expect(await names()).toEqual([])
})

it('is asked for once while it is on its way, and again when it was refused', async () => {
  const read = vi.fn(async () => [{ text: 'store', value: 's' }])
  read.mockRejectedValueOnce(new Error('refused'))
  const places = effectScope(true).run(() => useShipTree(() => 'ship', read))
  await expect(places?.load()).rejects.toThrow('refused')
  expect(read).toHaveBeenCalledTimes(1)
  await places?.load()
  expect(places?.tree.value).toHaveLength(1)
})

it("waits for another ship's when that is chosen meanwhile, and tells no failure of the former one", async () => {
  const refusals: Record<string, () => void> = {}
  const read = (vesselId: string) =>
    new Promise<never>((_, refuse) => {
      refusals[vesselId] = () => refuse(new Error(vesselId))
    })
  const ship = ref('first')
  const places = effectScope(true).run(() => useShipTree(() => ship.value, read))
  const told = vi.fn()
  places?.load().catch(told)
  ship.value = 'second'
  await nextTick()
  refusals.first()
  await new Promise((go) => setTimeout(go))
  expect(told).not.toHaveBeenCalled()
  refusals.second()
  await expect.poll(() => told.mock.calls).toEqual([[new Error('second')]])
})
