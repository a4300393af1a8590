import { flushPromises } from '@vue/test-utils'
import { expect, it } from 'vitest'
import { effectScope } from 'vue'
import { waitForPaint } from '../../../utils/idle'
import { loadingMark, useName } from '../rows/useLookup'
import { useRecord } from './useRecord'

interface Order {
  id: string
  currencyId?: string
}

/** Names are requested after the record has been painted. */
const settled = () => flushPromises().then(waitForPaint)

/** A request that the test answers or lets fail. */
interface PendingRequest<Data> {
  answer: (data: Data) => Promise<void>
  fail: () => Promise<void>
}
const addTo = <Data>(requests: PendingRequest<Data>[]) =>
  new Promise<Data>((resolve, reject) =>
    requests.push({
      async answer(data) {
        resolve(data)
        await settled()
      },
      async fail() {
        reject({})
        await settled()
      },
    }),
  )

/** A record, and the name of its currency, which is loaded separately. */
async function openRecord() {
  const requests: PendingRequest<Order | undefined>[] = []
  const nameRequests: PendingRequest<string>[] = []
  const screen = effectScope().run(() => {
    const record = useRecord<Order>(async () => ({ data: await addTo(requests) }), {
      keysOf: ({ id }) => ({ id }),
    })
    const currency = useName(
      () => record.data,
      () => addTo(nameRequests),
    )
    return { record, currency }
  })
  if (!screen) throw new Error('no screen')
  return { ...screen, requests, nameRequests }
}

it('shows the record before its names have loaded, with a placeholder for them', async () => {
  const { record, currency, requests, nameRequests } = await openRecord()
  expect([record.loading, record.keys, currency.value]).toEqual([true, { id: undefined }, undefined])
  await requests[0].answer({ id: '1' })
  expect([record.loading, record.keys, currency.value]).toEqual([false, { id: '1' }, loadingMark])
  await nameRequests[0].answer('USD')
  expect(currency.value).toBe('USD')
  record.refresh()
  await requests[1].answer({ id: '1' })
  await nameRequests[1].fail()
  expect([currency.value, record.hasFailed]).toEqual([undefined, false])
})

it('keeps the data during a refresh, and clears it at a new load', async () => {
  const { record, currency, requests, nameRequests } = await openRecord()
  await requests[0].answer({ id: '1' })
  await nameRequests[0].answer('USD')
  record.tab = 'lines'

  record.refresh()
  await flushPromises()
  expect([record.data, record.loading]).toEqual([{ id: '1' }, false])
  await requests[1].fail()
  expect([record.data, record.hasFailed]).toEqual([{ id: '1' }, false])
  record.refresh()
  await requests[2].answer({ id: '1', currencyId: 'EUR' })
  expect([record.data?.currencyId, currency.value, record.tab]).toEqual(['EUR', 'USD', 'lines'])
  await nameRequests[1].answer('EUR')
  expect(currency.value).toBe('EUR')

  record.load()
  expect([record.data, currency.value, record.loading]).toEqual([undefined, undefined, true])
  await requests[3].fail()
  expect([record.data, record.hasFailed]).toEqual([undefined, true])
})

it('ignores outdated answers, and counts an answer without data as a failure', async () => {
  const { record, requests } = await openRecord()
  record.load()
  await requests[1].answer({ id: 'new' })
  await requests[0].answer({ id: 'old' })
  expect(record.data?.id).toBe('new')
  record.load()
  await requests[2].answer(undefined)
  expect(record.hasFailed).toBe(true)
})
