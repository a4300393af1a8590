import { flushPromises } from '@vue/test-utils'
import { expect, it } from 'vitest'
import { effectScope } from 'vue'
import type { Envelope } from '../../../api/request'
import { useLookup } from './useLookup'
import { useRecord } from './useRecord'

interface Order {
  id: string
  currencyId?: string
}

/** A document whose server answers when the test says so, with the name behind one of its keys. */
async function opened() {
  const asked: { give: (order?: Order) => Promise<void>; refuse: () => Promise<void> }[] = []
  const named: ((name: string) => Promise<void>)[] = []
  const answer = <Data>(done: (data: Data) => void) => {
    return async (data: Data) => {
      done(data)
      await flushPromises()
    }
  }
  const screen = effectScope().run(() => {
    const record = useRecord<Order>(
      () =>
        new Promise<Envelope<Order>>((done, refuse) =>
          asked.push({
            give: answer((data?: Order) => done({ data })),
            refuse: answer(() => refuse({})) as never,
          }),
        ),
      ({ id }) => ({ id }),
    )
    const currency = useLookup(
      () => record.data,
      () => new Promise<string>((done) => named.push(answer(done))),
    )
    return { record, currency }
  })
  if (!screen) throw new Error('no screen')
  return { ...screen, asked, named }
}

it('is complete once the names that are looked up for it have come', async () => {
  const { record, currency, asked, named } = await opened()
  expect([record.loading, record.complete, record.keys]).toEqual([true, false, { id: undefined }])
  await asked[0].give({ id: '1' })
  expect([record.loading, record.complete, record.keys]).toEqual([false, false, { id: '1' }])
  await named[0]('USD')
  expect([record.complete, currency.value]).toEqual([true, 'USD'])
})

it('keeps what is on show while it is renewed, and nothing of it when it is loaded', async () => {
  const { record, currency, asked, named } = await opened()
  await asked[0].give({ id: '1' })
  await named[0]('USD')
  record.tab = 'lines'

  record.renew()
  await flushPromises()
  expect([record.data, record.complete]).toEqual([{ id: '1' }, true])
  await asked[1].refuse()
  expect([record.data, record.refused]).toEqual([{ id: '1' }, false])
  record.renew()
  await asked[2].give({ id: '1', currencyId: 'EUR' })
  expect([record.data?.currencyId, currency.value, record.complete, record.tab]).toEqual([
    'EUR',
    'USD',
    true,
    'lines',
  ])
  await named[1]('EUR')
  expect(currency.value).toBe('EUR')

  record.load()
  expect([record.data, currency.value, record.loading]).toEqual([undefined, undefined, true])
  await asked[3].refuse()
  expect([record.data, record.refused]).toEqual([undefined, true])
})

it('has no holes among its lines, and keeps figures that stand at their place', async () => {
  const { record, currency, asked, named } = await opened()
  const lines = [null, { parts: [{ name: 'ring' }, null], months: [1, null, 3] }]
  await asked[0].give({ id: '1', lines } as Order)
  expect(record.data).toEqual({ id: '1', lines: [{ parts: [{ name: 'ring' }], months: [1, null, 3] }] })
  // Nor has what is looked up for it, such as lines that stand in a record of their own.
  await named[0]([null, { name: 'hull' }] as never)
  expect(currency.value).toEqual([{ name: 'hull' }])
})

it('takes the newest answer only, and an answer without a document for a refusal', async () => {
  const { record, asked } = await opened()
  record.load()
  await asked[1].give({ id: 'new' })
  await asked[0].give({ id: 'old' })
  expect(record.data?.id).toBe('new')
  record.load()
  await asked[2].give()
  expect(record.refused).toBe(true)
})
